import { readFileSync } from "node:fs";
import type { Failure } from "./failure.ts";
import { root } from "./paths.ts";
import { Resources } from "./resources/Resources.ts";
import { GameScript } from "./script/GameScript.ts";
import { codeFaults } from "./script/codeFaults.ts";

/** Files by the path with which a browser requests them. */
export type Files = Map<string, string | Uint8Array>;

/** Everything that a browser needs to run the game. */
export class GameBuild {
  files: Files = new Map();
  private readonly resources: Resources;
  private readonly script: GameScript;

  /** A release is small and has its version in its addresses. Without it, building is faster. */
  constructor(private readonly release = false) {
    this.resources = new Resources(release);
    this.script = new GameScript(release);
  }

  /**
   * Updates the build and returns the errors in the sources. `changed` contains the files that have changed since the
   * last call. Parts with errors stay as they were.
   */
  async update(changed: readonly string[] = []): Promise<Failure[]> {
    const parts = await Promise.all([this.resources.update(changed), this.script.update(changed)]);
    this.files = new Map([...this.startFiles(), ...this.script.files, ...this.resources.files]);
    return [...parts.flat(), ...(await codeFaults(this.resources))];
  }

  /** The page, and the list of scripts that it loads. */
  private startFiles(): Files {
    const { version } = JSON.parse(readFileSync(`${root}package.json`, "utf8")) as { version: string };
    const codeVersion = this.release ? this.script.version : "";
    const versions = JSON.stringify({ version, codeVersion, resVersion: this.resources.version });
    const [game, ...shared] = this.script.first;
    const script = codeVersion ? `${game}?${codeVersion}` : game;
    const page = readFileSync(`${root}index.html`, "utf8")
      .replace("versionConfig = {}", `versionConfig = ${versions}`)
      .replace(/<link.*game\.js.*>/, (link) =>
        [script, ...shared].map((file) => link.replace("game.js", file)).join("\n    "),
      );
    return new Map([
      ["index.html", page],
      [`manifest${codeVersion}.json`, JSON.stringify({ initial: [], game: [script] })],
    ]);
  }

  async end(): Promise<void> {
    await this.script.end();
  }
}
