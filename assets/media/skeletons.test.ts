/*
 * Checks the generated skeletons against what the engine and the fights rely on. The names come
 * from the keys of `resources`, so a new skeleton is covered without a change here. One test
 * builds every armature, one looks at the actions and bones of fighters, and the last poses five
 * heroes frame by frame.
 */
import { describe, expect, test } from "vitest";
import type { SkeletonAtlas, SkeletonFile } from "#engine/skeleton/format.ts";
import { heroLook } from "#assets/art/heroLook.ts";
import { SkeletonData } from "#engine/skeleton/SkeletonData.ts";
import { resources } from "./skeletons.ts";

const names = Object.keys(resources)
  .filter((key) => key.endsWith("_ske_json"))
  .map((key) => key.slice(0, -"_ske_json".length));
/**
 * The prefixes also select the monsters and the figures of the idle world, so these need the full
 * set of actions and bones too.
 */
const fighters = names.filter((name) => /^(hero|monster|guaji)_/.test(name));
const dataOf = (name: string) =>
  new SkeletonData(
    resources[`${name}_ske_json`] as SkeletonFile,
    resources[`${name}_tex_json`] as SkeletonAtlas,
    null,
  );

test("Every armature can be built, and its pictures are on the sheet", () => {
  // Collects the missing pictures of all skeletons first, so that a failure lists them all at
  // once.
  const missing = names.flatMap((name) => {
    const data = dataOf(name);
    return data.file.armatures.flatMap((armature) =>
      data.armature(armature.name).pictures.filter((picture) => !(picture in data.atlas.pictures)),
    );
  });
  expect(missing).toEqual([]);
});

describe("Fighters", () => {
  const attacks = ["atk", "attack_1", "attack_2", "attack_3", "attack_4"];

  test("have all actions and points that fights need, and hit before an attack ends", () => {
    for (const name of fighters) {
      const { animations, boneNames } = dataOf(name).armature();
      // The position matters here, not only the name: "wait" has to be the first animation.
      expect(animations[0].name).toBe("wait");
      expect(animations.map((animation) => animation.name)).toEqual(
        expect.arrayContaining(["walk", "byatk", "die", ...attacks]),
      );
      expect(boneNames).toEqual(
        expect.arrayContaining(["headtop", "top", "body", "front", "bottom", ...attacks]),
      );
      for (const { name: action, events, duration } of animations) {
        if (!attacks.includes(action)) continue;
        // `every` is also true for an empty list, so an attack without a hit has to be ruled out
        // separately.
        expect(events.length).toBeGreaterThan(0);
        expect(events.every((event) => event.name === "hit" && event.time < duration)).toBe(true);
      }
    }
  });

  test.each([
    ["even", 10303],
    ["slim", 10405],
    ["broad", 10302],
    ["stout", 10502],
    ["small", 10101],
  ])("with %s build keep their feet on the ground while standing and walking", (build, id) => {
    // Makes sure that the id still stands for this build. Otherwise a changed look would leave a
    // build untested without notice.
    expect(heroLook(id, 1).build).toBe(build);
    const hero = dataOf(`hero_${id}`).create();
    for (const action of ["wait", "walk"]) {
      for (let frame = 0; frame <= 48; frame += 2) {
        hero.stopAt(action, frame);
        // Y grows downwards, so the larger value belongs to the lower foot. The other foot may be
        // lifted while walking.
        const lowest = Math.max(hero.bone("foot")!.y, hero.bone("farFoot")!.y);
        expect(lowest).toBeGreaterThan(-13);
        expect(lowest).toBeLessThan(-5);
      }
    }
  });
});
