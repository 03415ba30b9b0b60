import type { Manifest } from "#engine/resources/manifest.ts";
import type { Made } from "./resource.ts";

/** What is shown while the rest is loading. */
const loadingScreens = ["ui/Preload", "ui/LoadingUI", "media/start.ts"];

/**
 * The three manifests by the names under which the game asks for them: what the loading screens need, the tables and
 * data files, and all the rest.
 */
export function makeManifests(units: ReadonlyMap<string, Made>, version: string): Record<string, Manifest> {
  const manifests: Record<string, Manifest> = {};
  for (const name of ["preload", "config", "default"])
    manifests[name] = { version, resources: {}, groups: {} };
  for (const [name, { resources, groups }] of units) {
    const kind = loadingScreens.includes(name) ? "preload" : name === "tables" ? "config" : "default";
    Object.assign(manifests[kind].resources, resources);
    Object.assign(manifests[kind].groups, groups);
  }
  return Object.fromEntries(
    Object.entries(manifests).map(([name, manifest]) => [`${name}.res${version}.json`, manifest]),
  );
}
