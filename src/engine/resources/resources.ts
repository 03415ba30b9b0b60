import { guarded } from "../errors.ts";
import { http } from "../http.ts";
import type { Texture } from "../pixi.ts";
import type { Stage } from "../Stage.ts";
import { partOf } from "../textures.ts";
import { free, kindOf, readers } from "./kinds.ts";
import type { Manifest, ResourceEntry, ResourceType } from "./manifest.ts";
import { WorkLine } from "./WorkLine.ts";

export type Progress = (done: number, total: number) => void;

/**
 * Loads what the manifests name, and whatever else has an address, and keeps it until it is destroyed. Resources go by
 * their key, by the key of a picture on a sheet, or by their address.
 */
class Resources {
  /** How often a file is asked for again before it counts as missing. */
  retries = 1;
  /** Changes addresses right before files are asked for. */
  redirect: (address: string) => string = (address) => address;
  /** Vector pictures are drawn as finely as this stage shows them. */
  stage: Stage | null = null;

  private readonly entries = new Map<string, ResourceEntry>();
  private readonly addresses = new Map<string, string>();
  private readonly keysByAddress = new Map<string, string>();
  private readonly sheets = new Map<string, string>();
  private readonly groups = new Map<string, readonly string[]>();

  private readonly loaded = new Map<string, unknown>();
  private readonly loading = new Map<string, Promise<unknown>>();
  private readonly parts = new Map<string, Texture>();
  private readonly line = new WorkLine(10);

  // What there is

  /** The files of a manifest lie under the folder `root`. */
  async loadManifest(address: string, root: string): Promise<void> {
    this.addManifest(JSON.parse(await http.get(address)) as Manifest, root);
  }

  addManifest({ version, resources, groups }: Manifest, root: string): void {
    for (const [key, entry] of Object.entries(resources)) {
      const path = root + entry.url;
      this.entries.set(key, entry);
      this.addresses.set(key, version ? `${path}?${version}` : path);
      this.keysByAddress.set(path, key);
      for (const part of Object.keys(entry.parts ?? {})) this.sheets.set(part, key);
    }
    for (const [name, keys] of Object.entries(groups)) this.groups.set(name, keys);
  }

  /** All that the manifests name. */
  get keys(): string[] {
    return [...this.entries.keys()];
  }

  /** Whether a manifest knows that key. */
  has(key: string): boolean {
    return this.entries.has(key) || this.sheets.has(key);
  }

  /** The name under which the file behind a resource is kept: pictures of one sheet share it. */
  fileOf(name: string): string {
    return this.sheets.get(name) ?? this.keysByAddress.get(name.split("?")[0]) ?? name;
  }

  /** Where a resource lies under its root, as "ui/common.json". */
  placeOf(key: string): string | undefined {
    return this.entries.get(this.fileOf(key))?.url;
  }

  keysOf(group: string): readonly string[] | undefined {
    return this.groups.get(group);
  }

  // Loading

  /** A resource that is loaded already. */
  get<Value = any>(name: string): Value | undefined {
    const file = this.fileOf(name);
    const value = this.loaded.get(file);
    return (value && this.sheets.has(name) ? this.part(name, file, value as Texture) : value) as Value;
  }

  private part(name: string, sheet: string, texture: Texture): Texture {
    let part = this.parts.get(name);
    const { parts, slices } = this.entries.get(sheet)!;
    if (!part) this.parts.set(name, (part = partOf(texture, parts![name], slices?.[name])));
    return part;
  }

  /** The kind is needed only for addresses that do not tell it by their ending. */
  async load<Value = any>(name: string, kind?: ResourceType): Promise<Value> {
    const file = this.fileOf(name);
    if (!this.loaded.has(file)) {
      let pending = this.loading.get(file);
      if (!pending) {
        pending = this.read(file, kind).finally(() => this.loading.delete(file));
        this.loading.set(file, pending);
      }
      await pending;
    }
    return this.get<Value>(name)!;
  }

  isLoading(name: string): boolean {
    return this.loading.has(this.fileOf(name));
  }

  private async read(file: string, kind: ResourceType = kindOf(file)): Promise<void> {
    const entry = this.entries.get(file);
    const address = this.redirect(this.addresses.get(file) ?? file);
    // Beyond two pixels nobody sees a difference, and large sheets would not fit into a phone's graphics memory.
    const sharpness = Math.min(Math.max(this.stage?.sharpness ?? 1, 1), 2);
    for (let left = this.retries; ; left--) {
      try {
        this.loaded.set(file, await readers[entry?.type ?? kind](address, entry?.size, sharpness));
        return;
      } catch (error) {
        if (left <= 0) throw new Error(`The resource "${file}" could not be loaded`, { cause: error });
      }
    }
  }

  isGroupLoaded(name: string): boolean {
    return this.groups.get(name)?.every((key) => this.loaded.has(this.fileOf(key))) ?? false;
  }

  /** Groups with a smaller priority number load first. */
  async loadGroup(name: string, priority = 0, onProgress?: Progress): Promise<void> {
    const keys = this.groups.get(name);
    if (!keys) throw new Error(`There is no resource group "${name}"`);
    if (this.isGroupLoaded(name)) return;
    let done = 0;
    const load = async (key: string) => {
      await this.line.run(priority, () => this.load(key));
      done++;
      if (onProgress) guarded(`Progress of "${name}"`, () => onProgress(done, keys.length));
    };
    await Promise.all(keys.map(load));
  }

  /** Forgets a resource, or all those of a group, and frees their memory. */
  destroy(name: string): void {
    for (const key of this.groups.get(name) ?? [name]) {
      const file = this.fileOf(key);
      free(this.loaded.get(file));
      this.loaded.delete(file);
      for (const part of Object.keys(this.entries.get(file)?.parts ?? {})) this.parts.delete(part);
    }
  }
}

export const resources = new Resources();
