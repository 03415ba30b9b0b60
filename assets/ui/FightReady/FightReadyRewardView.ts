/*
 * Lays out a dialog with the enemy's two rows and the rewards. Three independent controllers
 * decide whether the power, the record button and the challenge button appear. With a record, the
 * challenge button also moves from the middle to the right, from x 190 to 320, to make room.
 */
import { button, component, image, list, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import { dialogFrame } from "../common/frames.ts";

/**
 * The component and its frame both use this width, but the boxes below are fixed numbers made for
 * 600.
 */
const width = 600;
const heading = { size: "name", bold: true, color: "#9fb4d8", valign: "middle" } as const;
const rank = { flow: "row", gap: [14, 0], scroll: "none" } as const;
/**
 * Mirrors `right`: 60 free outside each button and 40 between them.
 */
const left: Box = [60, 718, 220, 72];
const right: Box = [320, 718, 220, 72];
/**
 * Centred: (600 − 220) / 2 = 190. It has the same y and size as `right`, so the page needs to
 * change only x.
 */
const middle: Box = [190, 718, 220, 72];

/** The enemies of a fight and its rewards. */
export const FightReadyRewardView = component({
  size: [width, 820],
  controllers: { cChallenge: ["open", "closed"], cPower: ["no", "yes"], cRecord: ["no", "yes"] },
  children: {
    frame: dialogFrame([width, 820]),
    lblPower: text([40, 88, 520, 34], {
      text: "敌方战力 {value=0}",
      variables: true,
      size: "button",
      bold: true,
      color: "#ffd36a",
      align: "center",
      valign: "middle",
    }),
    enemies: image("common/hollow", [36, 130, 528, 320]),
    front: text([60, 140, 200, 30], { ...heading, text: "前排" }),
    listFront: list([60, 174, 480, 108], { item: "common/HeroCell", ...rank }),
    back: text([60, 292, 200, 30], { ...heading, text: "后排" }),
    listBack: list([60, 326, 480, 108], { item: "common/HeroCell", ...rank }),
    rewards: image("common/hollow", [36, 466, 528, 230]),
    reward: text([60, 476, 200, 30], { ...heading, text: "通关奖励" }),
    listReward: list([60, 510, 480, 176], {
      item: "common/ItemCell",
      flow: "grid",
      gap: [14, 12],
    }),
    btnRecord: button("common/BlueButton", left, { title: "战斗记录" }),
    btnChallenge: button("common/GoldButton", middle, { title: "挑战" }),
  },
  show: {
    lblPower: { cPower: ["yes"] },
    btnRecord: { cRecord: ["yes"] },
    btnChallenge: { cChallenge: ["open"] },
  },
  pages: { cRecord: { yes: { btnChallenge: { x: right[0] } } } },
});
