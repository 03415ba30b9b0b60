import { type BuildContext, type BuildFailure, type Plugin, context } from "esbuild";
import { type Failure, failuresOf } from "../failure.ts";
import type { Files } from "../GameBuild.ts";
import { root } from "../paths.ts";
import { versionOf } from "../versions.ts";
import { features } from "./features.ts";
import { settings } from "./settings.ts";

const entry = "game.js";

/** The drawing library can load parts of itself later. The game imports what it needs, so the others are left out. */
const noLaterParts: Plugin = {
  name: "no later parts",
  setup(build) {
    build.onResolve({ filter: /^\./ }, ({ kind, path, importer }) =>
      kind === "dynamic-import" && /[\\/]pixi\.js[\\/]/.test(importer) ? { path, external: true } : undefined,
    );
  },
};

/**
 * The game's scripts: one for the first screens and one for the features. Later builds read only files that have
 * changed.
 */
export class GameScript {
  files: Files = new Map();
  /**
   * The scripts that the page loads, beginning with the game itself. The others are parts that it shares with the
   * features.
   */
  first: string[] = [entry];
  private inputs = new Set<string>();
  private build: BuildContext<{ write: false; metafile: true }> | undefined;

  constructor(private readonly release: boolean) {}

  /** Returns the errors in the sources. If there are any, the scripts stay as they were. */
  async update(changed: readonly string[] = []): Promise<Failure[]> {
    const isPart = (file: string) => file.startsWith("src/") || this.inputs.has(file);
    if (this.inputs.size && !changed.some(isPart)) return [];
    this.build ??= await context({
      entryPoints: { game: "src/main.ts" },
      outdir: ".",
      absWorkingDir: root,
      write: false,
      metafile: true,
      bundle: true,
      format: "esm",
      splitting: true,
      chunkNames: "[name]-[hash]",
      target: ["chrome110", "safari16.4"],
      minify: this.release,
      sourcemap: this.release ? false : "linked",
      logLevel: "silent",
      plugins: [features, noLaterParts, settings(this.release)],
    });
    this.inputs.clear();
    try {
      const { outputFiles, metafile } = await this.build.rebuild();
      const shared = metafile.outputs[entry]!.imports.filter(({ kind }) => kind === "import-statement");
      this.first = [entry, ...shared.map(({ path }) => path)];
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
