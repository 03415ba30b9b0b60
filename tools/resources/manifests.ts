import type { Manifest } from "#engine/resources/manifest.ts";
import type { Made } from "./resource.ts";

/** Needed while everything else is loading. */
const loadingScreens = ["ui/Preload", "ui/LoadingUI", "media/start.ts"];

/**
 * The three manifests by the names that the game uses: one for the loading screens, one for the tables and data files,
 * and one for everything else.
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
