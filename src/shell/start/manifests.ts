import { classNamed } from "#declarations/classes.ts";
import { resources } from "#engine/resources/resources.ts";
import { insist } from "#shell/resources/insist.ts";
import { MyConfig } from "./MyConfig.ts";

/** Makes known what one of the build's manifests names: "preload", "config" or "default". */
export function loadManifest(name: string, version = ""): Promise<void> {
  const root = `${MyConfig.resDir}/resource/`;
  // No cache may keep an old one. Files of the device have none.
  const fresh = globalThis.location?.origin === "file://" ? "" : `?v=${Math.random()}`;
  const address = `${root}${name}.res${version}.json${fresh}`;
  return insist(() => resources.loadManifest(address, root), "资源加载失败,请退出重试");
}

/** Surroundings with a bridge of their own may bring a file for each table, with the first manifest. */
export const hasSingleTables = (): boolean => Boolean(classNamed("platform").getOption().unmergejson);

/** What the start screens need, and the tables. */
export async function loadFirstManifests(): Promise<void> {
  const { option } = classNamed("platform");
  const manifests = [loadManifest("preload", option.resVersion)];
  if (!hasSingleTables()) manifests.push(loadManifest("config", option.cfgVersion || option.resVersion));
  await Promise.all(manifests);
}
