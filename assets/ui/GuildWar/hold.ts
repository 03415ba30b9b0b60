/*
 * Lays out the dialog for one hold, along with the items its two lists show. Two controllers
 * decide what is visible: "held" switches between the owner's details and the text about a hold
 * without an owner, while "state" switches between helping a friendly hold and attacking an enemy
 * one. Children that exclude each other share the same space, so each needs its rule in "show", or
 * they would lie on top of one another. The lists name their items by path, so renaming an
 * exported item means changing the matching string too.
 */
import { row } from "#kit/layout/boxes.ts";
import { button, component, image, list, loader, part, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import { dialogFrame } from "../common/frames.ts";
import type { FacePanel } from "../common/heads.ts";
import { holdTime } from "./map.ts";

/** The dialog of a hold. */

const [width, height] = [600, 800];
/**
 * Spread first into a text's options, so that keys written after it can override it. "as const"
 * keeps "middle" and "shrink" as literal types instead of widening them to string.
 */
const strong = { bold: true, valign: "middle", fit: "shrink" } as const;
const quiet = "#9fb4d6";

/**
 * The caller chooses only the height. A heading is 32 high, so the one at 296 ends at 328, just
 * above the heroes at 330, and the one at 420 ends at 452, where the first effect begins.
 */
const heading = (y: number, label: string) =>
  text([34, y, 300, 32], { text: label, size: "label", bold: true, color: quiet, valign: "middle" });

/** A place for a team that helps to defend. */
export const GuildWarHelpItem = component({
  size: [262, 118],
  controllers: { team: ["free", "taken"] },
  children: {
    card: image("common/card", [0, 0, 262, 118]),
    title: text([106, 12, 146, 30], { ...strong, size: "label", color: quiet }),
    head: part<typeof FacePanel>("common/FacePanel", [14, 16, 92, 92], { scale: 0.88 }),
    nameTxt: text([106, 42, 146, 30], { ...strong, size: "label" }),
    btnAdd: button("common/AddButton", [26, 26, 60, 62]),
    hint: text([106, 46, 146, 34], { text: "派出队伍", size: "label", color: "#d3e0f8", valign: "middle" }),
    btnBack: button("common/SteelButton", [104, 68, 146, 46], {
      title: "撤回",
      inside: { title: { size: "note" } },
    }),
  },
  show: {
    head: { team: ["taken"] },
    nameTxt: { team: ["taken"] },
    btnAdd: { team: ["free"] },
    hint: { team: ["free"] },
  },
});

/**
 * An effect that the player can put on an enemy's hold. "mine" is the player's choice; "full" cannot be chosen any
 * more.
 */
export const GuildWarBuffItem = component({
  size: [172, 176],
  controllers: { state: ["free", "mine", "full"] },
  children: {
    card: image("common/card", [0, 0, 172, 176]),
    cardMine: image("common/cardGold", [0, 0, 172, 176]),
    icon: loader([14, 12, 60, 60]),
    nameTxt: text([80, 12, 86, 60], { ...strong, size: "label" }),
    btnAdd: button("common/BlueButton", [14, 92, 144, 66], {
      title: "施加",
      inside: { title: { size: "name" } },
    }),
    mineTxt: text([14, 92, 144, 62], {
      text: "已施加",
      size: "name",
      bold: true,
      color: "#ffd36a",
      align: "center",
      valign: "middle",
    }),
  },
  show: { cardMine: { state: ["mine"] }, btnAdd: { state: ["free", "full"] }, mineTxt: { state: ["mine"] } },
});

/**
 * The foot is width - 56 = 544 wide, which leaves 28 on both sides. The cast promises exactly two
 * boxes, so the number of "*" shares must stay at two.
 */
const [left, right] = row([28, 702, width - 56, 72], ["*", "*"], 20) as [Box, Box];
/**
 * Shared by all three buttons at the foot, so that they keep the same distance from the lower edge
 * whichever of them are shown.
 */
const atFoot = { stick: "bottom" } as const;
const effect = (index: number) =>
  text([40 + 176 * (index % 3), 452 + 26 * Math.floor(index / 3), 172, 28], {
    size: "label",
    rich: true,
    valign: "middle",
  });

/**
 * "helpList" and "buffList" take nearly the same place, so "state" must separate them. "buffList"
 * also needs "held": a hold without an owner can be challenged in the state "enemy", but offers no
 * effects to put on it. The "timeBar" and "timeTxt" named in "show" come from the spread of
 * holdTime, so renaming them there breaks these rules. The heroes' list is 640 wide before its
 * scale of 0.82, about 525 on the screen, and so fits the dialog.
 */
export const GuildWarCityView = component({
  size: [width, height],
  controllers: { state: ["ally", "enemy", "own"], held: ["free", "held"] },
  children: {
    frame: dialogFrame([width, height], "据点"),
    card: image("common/card", [28, 92, 544, 196]),
    picture: loader([36, 92, 176, 176]),
    nameTxt: text([222, 104, 338, 32], { ...strong, size: "name" }),
    guildTxt: text([222, 136, 338, 32], { ...strong, size: "label", color: quiet }),
    rewardTxt: text([222, 168, 338, 32], { ...strong, size: "label", color: "#ffd36a" }),
    powerSign: image("GuildWar/sword", [222, 203, 28, 28]),
    powerTxt: text([256, 200, 220, 32], { ...strong, size: "name" }),
    ...holdTime([222, 240, 330, 26]),
    free: text([222, 112, 338, 140], {
      text: "这里还没有主人。\n打败守军，据点就是你的。",
      size: "name",
      lineSpacing: 8,
      valign: "middle",
    }),
    defence: heading(296, "守军"),
    heroList: list([32, 330, 640, 104], {
      item: "common/HeroCell",
      flow: "row",
      gap: [6, 0],
      scroll: "none",
      select: "none",
      scale: 0.82,
    }),
    effects: heading(420, "据点状态"),
    buffTxt0: effect(0),
    buffTxt1: effect(1),
    buffTxt2: effect(2),
    buffTxt3: effect(3),
    buffTxt4: effect(4),
    helpList: list([28, 516, 544, 122], {
      item: "GuildWar/GuildWarHelpItem",
      flow: "row",
      gap: [20, 0],
      scroll: "none",
      select: "none",
    }),
    hint: text([28, 650, 544, 34], {
      text: "援助队会让守军更强，也能分到战功",
      size: "note",
      color: quiet,
      align: "center",
      valign: "middle",
    }),
    buffList: list([28, 512, 544, 176], {
      item: "GuildWar/GuildWarBuffItem",
      flow: "row",
      gap: [14, 0],
      scroll: "none",
      select: "none",
    }),
    btnLeave: button("common/BlueButton", left, { title: "返回", ...atFoot }),
    btnHelp: button("common/GoldButton", right, { title: "呼叫援助", ...atFoot }),
    btnOk: button("common/GoldButton", [170, 702, 260, 72], { title: "挑战", ...atFoot }),
  },
  show: {
    nameTxt: { held: ["held"] },
    guildTxt: { held: ["held"] },
    rewardTxt: { held: ["held"] },
    powerSign: { held: ["held"] },
    powerTxt: { held: ["held"] },
    timeBar: { held: ["held"] },
    timeTxt: { held: ["held"] },
    free: { held: ["free"] },
    helpList: { state: ["ally", "own"] },
    hint: { state: ["ally", "own"] },
    btnLeave: { state: ["ally", "own"] },
    btnHelp: { state: ["ally", "own"] },
    btnOk: { state: ["enemy"] },
    buffList: { state: ["enemy"], held: ["held"] },
  },
});
