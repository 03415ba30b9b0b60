/*
 * Checks the looks of heroes in two ways: the first test compares the heroes in the roster pair by
 * pair, the second changes one feature at a time and compares the drawings. Both collect offenders
 * in a list, so a failure names them.
 */
import { expect, test } from "vitest";
import { fighterOf } from "#assets/media/skeletons/figure/heroFigure.ts";
import { heroes } from "#assets/tables/heroes/roster.ts";
import { bust } from "./bust.ts";
import { heroLook, type HeroLook } from "./heroLook.ts";

/**
 * Headwear replaces the hairstyle here, so two heroes with the same hat but different hair count
 * as alike in this feature.
 */
const fromAfar = (look: HeroLook) => [
  look.camp,
  look.build,
  look.clothes,
  look.headwear === "none" ? look.hairStyle : look.headwear,
  look.accent,
  look.back,
  look.weapon,
];

test("Any two heroes differ in at least three features that can be seen from a distance", () => {
  const looks = heroes.map(({ id, camp, name }) => ({ name, seen: fromAfar(heroLook(id, camp)) }));
  // `slice` pairs each hero only with later ones, so no pair appears twice.
  const alike = looks.flatMap((one, index) =>
    looks
      .slice(index + 1)
      .filter(({ seen }) => seen.filter((thing, at) => thing !== one.seen[at]).length < 3)
      .map((other) => `${one.name} and ${other.name}`),
  );
  expect(alike).toEqual([]);
});

test("A portrait and its fighter show the same features", () => {
  // Headwear, mark and back are cleared so that they can't hide a change or already match it.
  const plain = { ...heroLook(10_303, 1), headwear: "none", mark: "none", back: "none" } as const;
  const changes: Partial<HeroLook>[] = [
    ...(["slim", "broad", "stout", "small"] as const).map((build) => ({ build })),
    ...(["scar", "glasses", "paint", "eyePatch", "freckles"] as const).map((mark) => ({ mark })),
    ...(["cape", "scarf", "pack", "quiver"] as const).map((back) => ({ back })),
    ...(["coat", "bare", "trousers"] as const).map((clothes) => ({ clothes })),
    ...(["full", "long", "moustache", "goatee"] as const).map((beard) => ({ beard })),
    { accent: "#123456" },
    { headwear: "antlers" },
  ];
  const portrait = (look: HeroLook) => bust(look).svg;
  const fighter = (look: HeroLook) => JSON.stringify(fighterOf(look).parts);
  // One drawing that stays the same is enough to report a change.
  const unseen = changes.filter((change) =>
    [portrait, fighter].some((draw) => draw({ ...plain, ...change }) === draw(plain)),
  );
  expect(unseen).toEqual([]);
});
