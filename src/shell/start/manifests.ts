import { classNamed } from "#declarations/classes.ts";
import { resources } from "#engine/resources/resources.ts";
import { insist } from "#shell/resources/insist.ts";
import { MyConfig } from "./MyConfig.ts";

/** Loads one of the build's manifests: "preload", "config" or "default". */
export function loadManifest(name: string, version = ""): Promise<void> {
  const root = `${MyConfig.resDir}/resource/`;
  // Bypasses caches. Files on the device are never cached.
  const fresh = globalThis.location?.origin === "file://" ? "" : `?v=${Math.random()}`;
  const address = `${root}${name}.res${version}.json${fresh}`;
  return insist(() => resources.loadManifest(address, root), "资源加载失败,请退出重试");
}

/**
 * Whether each table has a file of its own, which comes with the first manifest. Some operators' environments say so.
 */
export const hasSingleTables = (): boolean => Boolean(classNamed("platform").getOption().unmergejson);

/** Loads the manifests of the start screens and of the tables. */
export async function loadFirstManifests(): Promise<void> {
  const { option } = classNamed("platform");
  const manifests = [loadManifest("preload", option.resVersion)];
  if (!hasSingleTables()) manifests.push(loadManifest("config", option.cfgVersion || option.resVersion));
  await Promise.all(manifests);
}
