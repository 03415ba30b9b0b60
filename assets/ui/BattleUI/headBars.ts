import { energy, good } from "#assets/art/colors.ts";
import {
  component,
  image,
  labelComponent,
  list,
  loader,
  part,
  progressComponent,
  text,
} from "#kit/layout/layout.ts";

/** The bars over the heads of fighters. The middle of a head is at x = 75, its top at y = 20. */

const lifeBox = [2, 2, 82, 11] as const;

export const LifeBar = progressComponent({
  size: [86, 15],
  passive: true,
  children: {
    track: image("BattleUI/lifeTrack", [0, 0, 86, 15]),
    bar: image("BattleUI/lifeFill", lifeBox, { color: good }),
  },
});

/** The shield. It covers the life that it protects. */
export const ShieldBar = progressComponent({
  size: [86, 15],
  passive: true,
  children: { bar: image("BattleUI/energyFill", [2, 2, 82, 5], { color: "#e8f6ff" }) },
});

export const EnergyBar = progressComponent({
  size: [86, 9],
  passive: true,
  children: {
    track: image("BattleUI/energyTrack", [0, 0, 86, 9]),
    bar: image("BattleUI/energyFill", [2, 2, 82, 5], { color: energy }),
  },
});

/** A lasting effect with the number of its layers. */
export const BuffItem = labelComponent({
  size: [22, 22],
  passive: true,
  children: {
    icon: loader([0, 0, 22, 22]),
    title: text([6, 8, 18, 16], { size: 14, bold: true, outline: "#0b1220", align: "right" }),
  },
});

export const headBar = component({
  size: [150, 40],
  passive: true,
  controllers: { showBubble: ["no", "yes"] },
  children: {
    buffList: list([32, -30, 110, 22], {
      item: "BattleUI/BuffItem",
      flow: "row",
      gap: [2, 0],
      scroll: "none",
      select: "none",
      align: "left",
    }),
    life: part<typeof LifeBar>("BattleUI/LifeBar", [32, -6, 86, 15], { value: 100 }),
    shieldBar: part<typeof ShieldBar>("BattleUI/ShieldBar", [32, -6, 86, 15], { value: 0 }),
    energy: part<typeof EnergyBar>("BattleUI/EnergyBar", [32, 8, 86, 9], { value: 0 }),
    xuetiaoEffect: loader([25, 1, 100, 22], { url: "ui://BattleUI/full", sizing: "none", visible: false }),
    race: loader([10, -9, 28, 28]),
    level: text([32, -6, 86, 15], { size: 12 }),
    bubble: image("BattleUI/bubble", [48, -112, 190, 96], { pivot: [0.5, 0.5] }),
    bubbleTxt: text([62, -104, 162, 64], { size: "note", color: "#101a2e", fit: "shrink", valign: "middle" }),
  },
  show: { bubble: { showBubble: ["yes"] }, bubbleTxt: { showBubble: ["yes"] } },
});

/** The energy of a god weapon. It stands beside the weapon, towards the edge of the screen. */
export const WeaponEnergy = progressComponent({
  size: [14, 92],
  passive: true,
  children: {
    track: image("BattleUI/columnTrack", [0, 0, 14, 92]),
    bar: image("BattleUI/columnFill", [3, 3, 8, 86], { color: energy, fill: "up" }),
  },
});

export const WeaponHeadBar = component({
  size: [14, 92],
  passive: true,
  children: { barEn: part<typeof WeaponEnergy>("BattleUI/WeaponEnergy", [-7, -112, 14, 92], { value: 0 }) },
});

const weakness = { size: 16, bold: true, color: "#ffd9a0" } as const;

/** The name and the weaknesses of a fighter in the preview of a fight. They end above the bars. */
export const PreFightHeadBar = component({
  size: [130, 60],
  passive: true,
  controllers: { isHero: ["no", "yes"] },
  children: {
    heroNameTxt: text([0, 14, 130, 28], { size: "label", bold: true, outline: "#0b1220", align: "center" }),
    ground: image("BattleUI/weaknessGround", [-2, -8, 134, 46]),
    campTxt: text([5, -6, 80, 22], weakness),
    raceIcon1: loader([95, -6, 22, 22]),
    raceIcon2: loader([106, -6, 22, 22]),
    jobTxt: text([5, 15, 80, 22], weakness),
    jobIcon1: loader([95, 15, 22, 22]),
  },
  show: {
    heroNameTxt: { isHero: ["yes"] },
    ground: { isHero: ["no"] },
    campTxt: { isHero: ["no"] },
    raceIcon1: { isHero: ["no"] },
    raceIcon2: { isHero: ["no"] },
    jobTxt: { isHero: ["no"] },
    jobIcon1: { isHero: ["no"] },
  },
});
