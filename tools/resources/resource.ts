import type { ResourceEntry } from "#engine/resources/manifest.ts";
import type { Files } from "../GameBuild.ts";

/** The result of building one group of sources: its files and its entries for the manifests. */
export class Made {
  readonly files: Files = new Map();
  readonly resources: Record<string, ResourceEntry> = {};
  readonly groups: Record<string, string[]> = {};

  add(key: string, entry: ResourceEntry, content: string | Uint8Array): void {
    this.files.set(`resource/${entry.url}`, content);
    this.resources[key] = entry;
  }

  addToGroup(group: string, key: string): void {
    (this.groups[group] ??= []).push(key);
  }
}
