/*
 * Mirrors a map of file names to contents on disk, starting from a deleted folder and then
 * touching only what differs from the previous map.
 */
import { mkdirSync, rmSync, writeFileSync } from "node:fs";
import { dirname } from "node:path";
import { output } from "./paths.ts";

/** A folder of the build that always holds exactly the files last given to it. */
export class OutputFolder {
  private present = new Map<string, string | Uint8Array>();
  private readonly path: string;

  constructor(name: string) {
    this.path = output + name;
    rmSync(this.path, { recursive: true, force: true });
  }

  write(files: Map<string, string | Uint8Array>): void {
    for (const file of this.present.keys()) if (!files.has(file)) rmSync(this.path + file, { force: true });
    for (const [file, content] of files) {
      // Byte arrays are compared by identity, so a new array with equal bytes is written again.
      if (this.present.get(file) === content) continue;
      mkdirSync(dirname(this.path + file), { recursive: true });
      writeFileSync(this.path + file, content);
    }
    // The map is kept without copying, so each call needs a new map: changes made to this one
    // would go unnoticed.
    this.present = files;
  }
}
