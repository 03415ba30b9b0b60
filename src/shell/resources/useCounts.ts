import { resources } from "#engine/resources/resources.ts";
import { log } from "#shell/util/log.ts";

/** How often each resource is held. Pictures of one sheet count together, since they lie in one file. */
const counts = new Map<string, number>();

export function mark(name: string, delta: number): void {
  if (!name) return;
  const file = resources.fileOf(name);
  const count = counts.get(file);
  counts.set(file, count !== undefined && count >= 0 ? count + delta : delta);
}

/** Lowers the count, if there is one. */
export function release(name: string): void {
  const file = resources.fileOf(name);
  const count = counts.get(file);
  if (count) counts.set(file, count - 1);
}

/** Keeps a resource in memory until the returned function is called; only its first call counts. */
export function hold(name: string): () => void {
  if (!name) return () => {};
  mark(name, 1);
  let held = true;
  return () => {
    if (held) mark(name, -1);
    held = false;
  };
}

/** Destroys the resources that were held and no longer are. */
export function destroyUnused(): void {
  for (const [file, count] of counts) {
    if (count > 0 || resources.isLoading(file)) continue;
    log("Released:", file);
    resources.destroy(file);
    counts.delete(file);
  }
}
