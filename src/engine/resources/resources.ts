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
 * Loads resources and keeps them until they are destroyed. A resource is named by its key in a manifest, by the key of
 * a picture on a sheet, or by its address.
 */
class Resources {
  /** How often a file is asked for again before it counts as missing. */
  retries = 1;
  /** Can change an address right before the file is requested. */
  redirect: (address: string) => string = (address) => address;
  /** The stage whose sharpness decides how finely vector pictures are drawn. */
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

  // Known resources

  /** Adds a manifest whose files lie under the folder `root`. */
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

  /** The keys of all manifests. */
  get keys(): string[] {
    return [...this.entries.keys()];
  }

  /** Whether a manifest has that key. */
  has(key: string): boolean {
    return this.entries.has(key) || this.sheets.has(key);
  }

  /** The name under which the file of a resource is kept; all pictures of a sheet share one. */
  fileOf(name: string): string {
    return this.sheets.get(name) ?? this.keysByAddress.get(name.split("?")[0]) ?? name;
  }

  /** The path of a resource under its root, for example "ui/common.json". */
  placeOf(key: string): string | undefined {
    return this.entries.get(this.fileOf(key))?.url;
  }

  keysOf(group: string): readonly string[] | undefined {
    return this.groups.get(group);
  }

  // Loading

  /** A resource that is already loaded. */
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

  /** `kind` is needed only if the ending of the address does not tell it. */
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
    // Nobody sees a difference above two pixels, and larger sheets would not fit into a phone's graphics memory.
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

  /** Drops a resource, or all resources of a group, and frees their memory. */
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
