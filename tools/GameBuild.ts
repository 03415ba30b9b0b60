import { readFileSync } from "node:fs";
import type { Failure } from "./failure.ts";
import { root } from "./paths.ts";
import { Resources } from "./resources/Resources.ts";
import { GameScript } from "./script/GameScript.ts";
import { codeFaults } from "./script/codeFaults.ts";

/** Files by their paths as a browser asks for them. */
export type Files = Map<string, string | Uint8Array>;

/** Everything that a browser needs to run the game. */
export class GameBuild {
  files: Files = new Map();
  private readonly resources: Resources;
  private readonly script: GameScript;

  /** A release is small and carries its version in its addresses; without it building is quick. */
  constructor(private readonly release = false) {
    this.resources = new Resources(release);
    this.script = new GameScript(release);
  }

  /**
   * Brings the build up to date and tells what is wrong with the sources. `changed` are the project's files that
   * changed since the last time. What fails stays as it was.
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
