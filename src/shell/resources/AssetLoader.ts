import type { ResourceType } from "#engine/resources/manifest.ts";
import { resources } from "#engine/resources/resources.ts";
import { AssetLoaderQueue } from "./AssetLoaderQueue.ts";

/** The priority of resources, by their folder. Smaller numbers load first. */
const AssetPriorityConfig: Record<string, number> = {
  ui: 1,
  hero: 9,
  "*": 10,
  effect: 11,
  img: 11,
  sound: 11,
};

export interface ProgressReporter {
  onProgress?(done: number, total: number): void;
}

/** Loads single resources in the order of their priority. Groups are loaded at once and are not counted. */
export class AssetLoader {
  private readonly loaderQueue = new AssetLoaderQueue();

  /** A resource of the manifest, or whatever lies at an address. */
  getResAsync(name: string, type?: ResourceType): Promise<any> {
    const place = resources.placeOf(name);
    if (place === undefined || resources.get(name) !== undefined) return resources.load(name, type);
    const folder = place.slice(0, Math.max(place.indexOf("/"), 0));
    const known = Object.hasOwn(AssetPriorityConfig, folder);
    return this.loaderQueue.push(name, AssetPriorityConfig[known ? folder : "*"]);
  }

  getRes = resources.get.bind(resources);
  hasRes = resources.has.bind(resources);
  isGroupLoaded = resources.isGroupLoaded.bind(resources);

  loadGroup(name: string, priority = 0, reporter?: ProgressReporter): Promise<void> {
    return resources.loadGroup(name, priority, (done, total) => reporter?.onProgress?.(done, total));
  }
}
