import { farGround, nearGround, passingGround } from "#assets/art/landscapes.ts";
import { scene, scenes } from "#assets/art/scenes.ts";
import { lands } from "#declarations/lands.ts";
import type { Resources } from "./resources.ts";

const battles = lands.map(({ name }, index) => [
  `battle_bg_${index + 1}_jpg`,
  scene(scenes[name], index + 1),
]);

/** The endless grounds of the idle world. Each land has two layers, and a strip for quick fights. */
const landscapes = lands.slice(0, 8).flatMap(({ name }, index) => {
  const land = index + 1;
  return [
    [`hook_bg_${land}0_jpg`, farGround(scenes[name], land)],
    [`hook_bg_${land}1_png`, nearGround(scenes[name], land)],
    [`hook_fast_0${land}_jpg`, passingGround(scenes[name], land)],
  ];
});

export const resources: Resources = Object.fromEntries([...battles, ...landscapes]);
