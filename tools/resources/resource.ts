import type { ResourceEntry } from "#engine/resources/manifest.ts";

/** What one group of sources becomes: files under the resource root, and what the manifests tell of them. */
export interface Made {
  files: Record<string, string | Uint8Array>;
  resources: Record<string, ResourceEntry>;
  groups: Record<string, string[]>;
}
