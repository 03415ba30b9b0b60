import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { guarded } from "#engine/errors.ts";
import { http } from "#engine/http.ts";
import type { ResourceType } from "#engine/resources/manifest.ts";
import { resources } from "#engine/resources/resources.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { error } from "#shell/util/log.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { AssetAdapter, type AssetCallback } from "./AssetAdapter.ts";
import type { ProgressReporter } from "./AssetLoader.ts";
import { destroyUnused, hold, mark, release } from "./useCounts.ts";

type NamedFile = readonly [name: string, address: string];

interface TextBatch {
  files: NamedFile[];
  callback: () => void;
  thisObj: unknown;
}

const retryDelay = 3000;

/** Loads resources by name and in groups, and counts how often each is in use. */
export class ResMgr {
  private static _ver = "";
  private static readonly txtMap = new Map<string, string>();
  private static batch: TextBatch | null = null;

  static start(ver: string): void {
    this._ver = ver;
  }

  static get ver(): string {
    return this._ver;
  }

  static getUrlFromVer(address: string): string {
    return this._ver ? `${address}?${this._ver}` : address;
  }

  static getUrlOnly(address: string): string {
    return address.split("?")[0];
  }

  // Texts by address

  /** Loads text files one after another; each is tried until it arrives. Only one batch runs at a time. */
  static loadTxt(files: readonly NamedFile[], callback: () => void, thisObj?: unknown): void {
    if (this.batch) {
      error("Still loading:", this.batch.files);
      throw new Error("ak.ResMgr.inst.loadTxt 不能同时加载多次");
    }
    this.batch = { files: [...files], callback, thisObj };
    this.nextTxt();
  }

  private static nextTxt(): void {
    EventMgr.dispatch(GameEvent.load_item_comp);
    const { files, callback, thisObj } = this.batch!;
    const file = files[0];
    if (!file) {
      this.batch = null;
      guarded("The callback of a text batch", () => callback.call(thisObj));
      return;
    }
    const [name, address] = file;
    http.get(address).then(
      (text) => {
        files.shift();
        this.txtMap.set(name, text);
        this.nextTxt();
      },
      (reason) => {
        error("AKResGroupMgr.inst.loadTxt error", reason);
        TimerManager.ins().doTimer(retryDelay, 1, this.nextTxt, this);
      },
    );
  }

  static getTxt(name: string): string | undefined {
    return this.txtMap.get(name);
  }

  // Resources

  /** Counts one use of the group and loads it. */
  static async loadGroup(name: string, priority = 0, reporter?: ProgressReporter): Promise<void> {
    if (resources.keysOf(name)) this.mark(name, 1);
    await AssetAdapter.instance.loader.loadGroup(name, priority, reporter);
  }

  static isGroupLoaded(name: string): boolean {
    return resources.isGroupLoaded(name);
  }

  static getGroupKeys(name: string): readonly string[] {
    return resources.keysOf(name) ?? [];
  }

  static hasRes(name: string): boolean {
    return resources.has(name);
  }

  /** A resource that is loaded already. */
  static getRes<Value = any>(name: string): Value | undefined {
    return resources.get<Value>(name);
  }

  /** Loads a resource. It never fails: if the resource cannot be loaded, the result is nothing. */
  static getResAsync<Value = any>(
    name: string,
    callback?: AssetCallback | null,
    thisObj?: unknown,
    type?: ResourceType,
  ): Promise<Value | undefined> {
    return new Promise((resolve) => {
      const answer: AssetCallback = (asset, source) => {
        resolve(asset);
        callback?.call(thisObj, asset, source);
      };
      AssetAdapter.instance.getAsset(name, answer, undefined, type);
    });
  }

  // Does nothing here: some environments count these uses themselves

  static markGroup(_name: string): void {}
  static releaseTexture(_address: string): void {}
  static onImgLoadComplete(_resource: unknown, _name: string): void {}

  // Use counts

  /** Changes a use count. Prefer `hold`, which cannot be released twice by mistake. */
  static mark(name: string, delta: number): void {
    mark(name, delta);
  }

  static releaseResource(name: string): void {
    release(name);
  }

  /** Keeps a resource in memory until the returned function is called. */
  static hold(name: string): () => void {
    return hold(name);
  }

  /** Destroys the resources that were in use and no longer are. */
  static triggerGC(): void {
    destroyUnused();
  }
}

register("ResMgr", ResMgr);
declare module "#declarations/classes.ts" {
  interface Classes {
    ResMgr: typeof ResMgr;
  }
}
