import { frames } from "#engine/frames.ts";
import { resources } from "#engine/resources/resources.ts";
import type { Armature } from "#engine/skeleton/Armature.ts";
import type { Skeleton } from "#engine/skeleton/Skeleton.ts";
import { skeletons } from "#engine/skeleton/skeletons.ts";

interface Use {
  /** How many displays of the skeleton are shown now. */
  num: number;
  /** When the last display was removed. */
  gctime: number;
}

/** Skeletons are kept for a while, since many are soon shown again. */
const keptFor = 180_000;

const uses = new Map<string, Use>();
const idle = new Map<string, Skeleton[]>();

/** The three files of a skeleton. */
export const filesOf = (name: string) => [`${name}_ske_json`, `${name}_tex_json`, `${name}_tex_png`];

export function markSkeleton(name: string, delta: number): void {
  if (!name) return;
  const use = uses.get(name) ?? { num: 0, gctime: 0 };
  uses.set(name, use);
  use.num += delta;
  if (use.num <= 0) use.gctime = frames.now;
}

export function putDisplayToPool(name: string, display: Skeleton): void {
  display.reset();
  idle.set(name, [...(idle.get(name) ?? []), display]);
}

export function getDisplayFromPool(name: string, armature: Armature): Skeleton | undefined {
  const displays = idle.get(name) ?? [];
  const index = displays.findLastIndex((display) => display.armature === armature);
  return index < 0 ? undefined : displays.splice(index, 1)[0];
}

export function clearDisplayPool(): void {
  for (const display of [...idle.values()].flat()) display.dispose();
  idle.clear();
}

/** Frees the skeletons that nobody has shown for three minutes. */
export function freeSkeletons(): void {
  clearDisplayPool();
  for (const [name, { num, gctime }] of uses) {
    if (num > 0 || frames.now - gctime <= keptFor) continue;
    skeletons.get(name)?.free();
    skeletons.delete(name);
    for (const file of filesOf(name)) resources.destroy(file);
    uses.delete(name);
  }
}
