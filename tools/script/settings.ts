/*
 * Gives the esbuild bundle its settings: when the build loads a settings.json, the plugin answers
 * with the defaults from the root folder, changed first by the local file and then by
 * GAME_SETTINGS, so the environment wins. Broken JSON or an unknown name ends in a Failure that
 * names its origin.
 */
import type { Plugin } from "esbuild";
import { existsSync, readFileSync } from "node:fs";
import { Failure } from "../failure.ts";
import { root } from "../paths.ts";

type Values = Record<string, unknown>;

const local = "settings.local.json";

function mergedSettings(release: boolean): Values {
  const settings = parse("settings.json", readFileSync(`${root}settings.json`, "utf8"));
  const changes = {
    [local]: existsSync(root + local) ? readFileSync(root + local, "utf8") : "{}",
    GAME_SETTINGS: process.env.GAME_SETTINGS || "{}",
  };
  for (const [origin, text] of Object.entries(changes)) {
    const values = parse(origin, text);
    const unknown = Object.keys(values).find((name) => !(name in settings));
    if (unknown) throw new Failure(origin, `there is no setting "${unknown}"`);
    // The check above comes first, so a misspelt name stops a release too, while a known tester
    // setting is dropped from it silently.
    const kept = Object.entries(values).filter(([name]) => !release || !forTesters.includes(name));
    Object.assign(settings, Object.fromEntries(kept));
  }
  return settings;
}

function parse(origin: string, text: string): Values {
  try {
    return JSON.parse(text) as Values;
  } catch (error) {
    throw new Failure(origin, (error as Error).message);
  }
}

/** Settings for testers and developers. A release keeps the defaults. */
const forTesters = ["rechargeUser", "newRoleWords"];

/** Replaces the default settings in the script by those of this build. */
export const settings = (release: boolean): Plugin => ({
  name: "settings",
  setup(build) {
    build.onLoad({ filter: /[\\/]settings\.json$/ }, () => ({
      contents: JSON.stringify(mergedSettings(release)),
      loader: "json",
      watchFiles: [root + local],
    }));
  },
});
