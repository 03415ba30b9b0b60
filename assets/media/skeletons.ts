import { campColors, magic } from "#assets/art/colors.ts";
import { type Camp, heroLook, skinLook } from "#assets/art/heroLook.ts";
import { artifactUnLock } from "#assets/tables/artifactUnLock.ts";
import { figures, spirits } from "#assets/tables/heroes/otherCards.ts";
import { instructors, instructorSkeleton } from "#assets/tables/heroes/instructors.ts";
import { heroes } from "#assets/tables/heroes/roster.ts";
import { skeletonOf } from "#assets/tables/heroes/rowIds.ts";
import { Skin } from "#assets/tables/Skin.ts";
import type { Resources } from "./resources.ts";
import { effectSkeleton } from "./skeletons/effects/effect.ts";
import { explorationEffects } from "./skeletons/effects/exploration.ts";
import { killCubeEffects } from "./skeletons/effects/killCube.ts";
import { mazeEffects } from "./skeletons/effects/maze.ts";
import { screenEffects } from "./skeletons/effects/screens.ts";
import { weaponEffects } from "./skeletons/effects/weapons.ts";
import { skillEffects } from "./skeletons/effects/skills.ts";
import { heroFigure } from "./skeletons/figure/heroFigure.ts";
import { beast } from "./skeletons/monsters/beast.ts";
import { flyer } from "./skeletons/monsters/flyer.ts";
import { golem } from "./skeletons/monsters/golem.ts";
import { slime } from "./skeletons/monsters/slime.ts";
import { enlarged, type SkeletonSource } from "./skeletons/sheet.ts";
import { weaponFigure } from "./skeletons/superWeapons/weaponFigure.ts";
import { weaponHeight, weapons } from "./skeletons/superWeapons/weapons.ts";

type Sources = Record<string, SkeletonSource>;

const sourcesOf = <Row>(
  rows: readonly Row[],
  make: (row: Row, index: number) => [string, SkeletonSource],
): Sources => Object.fromEntries(rows.map(make));

/** With this scale, the monster of the first fight is twice as tall as the heroes. */
const towering = 1.8;
/** The scale of super weapons in fights. */
const besideFighters = 0.5;

const cards: Sources = {
  ...sourcesOf(heroes, ({ id, camp }) => [skeletonOf(id), heroFigure(heroLook(id, camp))]),
  ...sourcesOf(Skin.rows, ({ shin_id, dragonBones }) => [dragonBones, heroFigure(skinLook(shin_id))]),
  ...sourcesOf(spirits, ({ id, camp }) => [
    skeletonOf(id),
    heroFigure({ ...heroLook(id, (camp || 4) as Camp), headwear: "hood", skin: "#bcd6ff", beard: "none" }),
  ]),
  ...sourcesOf(figures, ({ id }) => [
    skeletonOf(id),
    id < 1_000_000
      ? enlarged(golem(magic), towering)
      : weaponFigure(weapons[id % 1_000_000]!, weaponHeight, besideFighters),
  ]),
};

/** The super weapons for their own screen. */
const superWeapons: Sources = sourcesOf(artifactUnLock.rows, ({ dragonBones }, index) => [
  dragonBones,
  weaponFigure(weapons[index]!, weaponHeight, 1),
]);

/** In the colour of each camp, from "monster_golem_1" to "monster_flyer_6". */
const monsters: Sources = Object.fromEntries(
  Object.entries({ golem, beast, slime, flyer }).flatMap(([kind, make]) =>
    Object.entries(campColors).map(([camp, color]) => [`monster_${kind}_${camp}`, make(color)]),
  ),
);

const teachers = sourcesOf(instructors, ({ id, look }) => [instructorSkeleton(id), heroFigure(look)]);

/** The skeletons that screens use by name. */
const characters: Sources = sourcesOf(
  [
    // The player's own figure on boards and maps
    ["hero_sd", 10_303, "sword"],
    // Examples in the skill editor, and the figures of the quick fight
    ["hero_zcb", 10_301, "rifle"],
    ["hero_ldl", 20_303, "axe"],
    // The heroes that walk through the idle world
    ["guaji_hdkt", 10_405, "rifle"],
    ["guaji_bz", 20_407, "sword"],
    ["guaji_kntk", 50_404, "axe"],
    // The shopkeeper, and the assistant
    ["Yuru_chara", 40_507, "staff"],
    ["ui_xiaomishu", 10_401, "pistol"],
    // The figure on the screen of the unlimited draw
    ["ui_zarvozmjs", 60_505, "staff"],
    // The figure on the screen where a new player chooses a name
    ["ui_qumingmianban", 10_407, "shield"],
  ] as const,
  ([name, hero, weapon]) => [
    name,
    heroFigure({ ...heroLook(hero, Math.floor(hero / 10_000) as Camp), weapon }),
  ],
);

const effects: Sources = {
  ...sourcesOf(Object.entries(skillEffects), ([name, effect]) => [
    name,
    effectSkeleton({ effect: { [name]: effect } }),
  ]),
  ...sourcesOf(
    Object.entries({
      ...screenEffects,
      ...explorationEffects,
      ...weaponEffects,
      ...killCubeEffects,
      ...mazeEffects,
    }),
    ([name, armatures]) => [name, effectSkeleton(armatures)],
  ),
};

/** The weapons of the idle world refer to their effects by number. */
const numberedEffects: Sources = {
  effect_atk2_001: effects.effect_orb!,
  effect_atk2_003: effects.effect_bullet!,
  effect_atk2_014: effects.effect_grenade!,
  effect_atk3_001: effects.effect_hit_shot!,
  effect_atk3_02: effects.effect_hit_shot!,
  effect_atk3_003: effects.effect_hit_blade!,
  effect_atk3_015: effects.effect_blast!,
  effect_atk3_019: effects.effect_hit_blade!,
  effect_atk3_021: effects.effect_hit_magic!,
};

export const resources: Resources = Object.fromEntries(
  Object.entries({
    ...cards,
    ...superWeapons,
    ...monsters,
    ...teachers,
    ...characters,
    ...effects,
    ...numberedEffects,
  }).flatMap(([name, { ske, tex, sheet }]) => [
    [`${name}_ske_json`, ske],
    [`${name}_tex_json`, tex],
    [`${name}_tex_png`, sheet],
  ]),
);
