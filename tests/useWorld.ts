/*
 * Puts a bare skeleton into the asset cache under the three keys that belong to each name, so that
 * units can be animated in tests without their files.
 */
import type { SkeletonFile } from "#engine/skeleton/format.ts";
import { AssetAdapter } from "#shell/resources/AssetAdapter.ts";

/**
 * The hit falls in the middle: frame 6 of 12, or 8 of 16.
 */
const hit = (length: number) => ({ length, events: [[Math.round(length / 2), "hit"]] as [number, string][] });
const animations = {
  wait: { length: 20, times: 0 },
  walk: { length: 20, times: 0 },
  byatk: { length: 14 },
  die: { length: 30 },
  atk: hit(12),
  attack_1: hit(16),
  attack_2: hit(16),
  attack_3: hit(16),
  attack_4: hit(16),
};

/** A skeleton without pictures that has all animations of units. */
const figure: SkeletonFile = {
  rate: 30,
  armatures: [
    {
      name: "figure",
      bones: [
        { name: "headtop", y: -220 },
        { name: "body", y: -110 },
      ],
      slots: [],
      animations: Object.entries(animations).map(([name, animation]) => ({ name, ...animation })),
    },
  ],
};

/** For tests: lets skeletons with these names load without pictures. */
export function useStandIns(...names: readonly string[]): void {
  // All names share one figure object, so a change to it would show in each of them. The entries
  // stay in the cache afterwards.
  for (const name of names) {
    AssetAdapter.cache[`${name}_ske_json`] = figure;
    AssetAdapter.cache[`${name}_tex_json`] = { pictures: {} };
    AssetAdapter.cache[`${name}_tex_png`] = null;
  }
}
