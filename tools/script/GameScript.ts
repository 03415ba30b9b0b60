import { type BuildContext, type BuildFailure, context } from "esbuild";
import { type Failure, failuresOf } from "../failure.ts";
import type { Files } from "../GameBuild.ts";
import { root } from "../paths.ts";
import { versionOf } from "../versions.ts";
import { features } from "./features.ts";
import { settings } from "./settings.ts";

/** The game's one script. A second build reads only what has changed. */
export class GameScript {
  files: Files = new Map();
  private inputs = new Set<string>();
  private build: BuildContext<{ write: false; metafile: true }> | undefined;

  constructor(private readonly release: boolean) {}

  /** Tells what is wrong with the sources; then the script stays as it was. */
  async update(changed: readonly string[] = []): Promise<Failure[]> {
    const isPart = (file: string) => file.startsWith("src/") || this.inputs.has(file);
    if (this.inputs.size && !changed.some(isPart)) return [];
    this.build ??= await context({
      entryPoints: ["src/main.ts"],
      outfile: "game.js",
      absWorkingDir: root,
      write: false,
      metafile: true,
      bundle: true,
      format: "iife",
      target: ["chrome110", "safari16.4"],
      minify: this.release,
      sourcemap: this.release ? false : "linked",
      logLevel: "silent",
      plugins: [features, settings(this.release)],
    });
    this.inputs.clear();
    try {
      const { outputFiles, metafile } = await this.build.rebuild();
      this.inputs = new Set(Object.keys(metafile.inputs));
      this.files = new Map(outputFiles.map(({ path, contents }) => [path.slice(root.length), contents]));
      return [];
    } catch (error) {
      return failuresOf(error as BuildFailure);
    }
  }

  get version(): string {
    return versionOf(this.files.values());
  }

  async end(): Promise<void> {
    await this.build?.dispose();
  }
}
