import { createHash } from "node:crypto";

/** A short text that changes whenever the contents change. */
export function versionOf(contents: Iterable<string | Uint8Array>): string {
  const hash = createHash("sha256");
  for (const content of contents) hash.update(content);
  return hash.digest("hex").slice(0, 8);
}
