import { guarded } from "#engine/errors.ts";
import { frames } from "#engine/frames.ts";
import type { ResourceType } from "#engine/resources/manifest.ts";
import { resources } from "#engine/resources/resources.ts";
import { log } from "#shell/util/log.ts";
import { AssetLoader } from "./AssetLoader.ts";

export type AssetCallback = (asset: any, source: string) => void;

/** Everything that is loaded by name or address is loaded here. */
export class AssetAdapter {
  /** Assets that replace resources of the same name. */
  static readonly cache: Record<string, unknown> = Object.create(null);
  private static one?: AssetAdapter;

  static get instance(): AssetAdapter {
    return (this.one ??= new AssetAdapter());
  }

  readonly loader = new AssetLoader();

  /** The callback is always called: at once if the asset is loaded, and with nothing if it cannot be loaded. */
  getAsset(source: string, callback: AssetCallback, thisObj?: unknown, type?: ResourceType): void {
    const answer = (asset: unknown) =>
      guarded(`A callback for "${source}"`, () => callback.call(thisObj, asset, source));
    if (source in AssetAdapter.cache) {
      frames.nextFrame(answer, undefined, AssetAdapter.cache[source]);
      return;
    }
    const loaded = resources.get(source);
    if (loaded !== undefined) {
      answer(loaded);
      return;
    }
    void this.getResAsync(source, type).then(answer, (reason) => {
      log("resource load fail:", source, reason);
      answer(undefined);
    });
  }

  async getResAsync(source: string, type?: ResourceType): Promise<any> {
    if (source in AssetAdapter.cache) return AssetAdapter.cache[source];
    return this.loader.getResAsync(source, type);
  }
}

export function getAssets(name: string, callback: AssetCallback, thisObj?: unknown): void {
  AssetAdapter.instance.getAsset(name, callback, thisObj);
}
