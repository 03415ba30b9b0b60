/*
 * Lays out the end screens, with one view for each kind of fight. The result helper puts
 * ResultFrame first, so that the view's own children lie on top of it, and gives both the height
 * that heightWith finds for the panel. The number passed to result is therefore the panel height,
 * and children must be placed between contentTop, 464, and the lower edge, 292 plus that number.
 * Shared pieces such as rewards, ways and players are plain descriptions that several views reuse,
 * so changing one changes them all. The army soul view does not use the frame and brings its own
 * panel.
 */
import { row } from "#kit/layout/boxes.ts";
import {
  button,
  buttonComponent,
  component,
  image,
  labelComponent,
  list,
  loader,
  part,
  text,
} from "#kit/layout/layout.ts";
import type { Child } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import type { SeatCell } from "../ArmySoul/cells.ts";
import type { ItemFrame } from "../common/cells.ts";
import type { FacePanel } from "../common/heads.ts";
import type { GoldBar } from "../common/values.ts";
import { contentTop, heightWith, panelTop, type ResultFrame } from "./ResultFrame.ts";

/** A reward whose number counts up. A tap shows its details. */
export const ResultItem = buttonComponent({
  size: [104, 138],
  pivot: [0.5, 0.5],
  children: {
    frame: part<typeof ItemFrame>("common/ItemFrame", [0, 0, 104, 104]),
    markLoader1: loader([-8, -8, 48, 48]),
    markLoader2: loader([64, -8, 48, 48]),
    title: text([48, 5, 48, 26], { size: "label", bold: true, outline: "#0a1020", align: "right" }),
    nameTxt: text([-12, 107, 128, 28], {
      size: "note",
      color: "#b9cbe8",
      align: "center",
      valign: "middle",
      fit: "cut",
    }),
  },
  transitions: { fly: [{ for: 260, from: { scale: 1.3 }, to: { scale: 1 }, ease: "backOut" }] },
});

/** The sign and the best hero. Below them, each kind of fight shows its own results. */
const result = <const Named extends Record<string, Child>>(panel: number, children: Named) =>
  component({
    size: [640, heightWith(panel)],
    passive: true,
    children: {
      frame: part<typeof ResultFrame>("FightSettlement/ResultFrame", [0, 0, 640, heightWith(panel)]),
      ...children,
    },
  });

/**
 * The margins are left, top, right, bottom. The list starts 16 above y and its top margin is 24,
 * so items begin at y + 8, and their marks, which stick out by 8, begin at y. One row fills the
 * box: 24 + 138 + 4 = 166. Four columns need 4 * 104 + 3 * 40 + 60 = 596 of the 600.
 */
const rewards = (y: number, height = 150) =>
  list([20, y - 16, 600, height + 16], {
    item: "FightSettlement/ResultItem",
    flow: "grid",
    columns: 4,
    gap: [40, 12],
    margin: [30, 24, 30, 4],
    select: "none",
    align: "center",
  });

/**
 * Starts hidden and takes the same y as the reward list, so it should be shown only while that
 * list is empty.
 */
const nothing = (y: number) =>
  text([42, y, 556, 130], {
    text: "本次战斗没有额外奖励",
    size: "label",
    color: "#9fb4d6",
    align: "center",
    valign: "middle",
    visible: false,
  });

/**
 * Without "as const" the value "middle" would widen to string and no longer fit the options of
 * text.
 */
const small = { size: "label", color: "#b9cbe8", valign: "middle" } as const;
/**
 * The colour must come after the spread, or the one from small would win.
 */
const strong = { ...small, bold: true, color: "#ffd36a" } as const;

// Level and rewards

const head = contentTop + 12;

/**
 * The head ends at 476 + 92 = 568, just above the reward list at 572. The list ends at 738, which
 * leaves 24 to the lower edge of the panel at 762.
 */
export const FightSettlementExpCopyView = result(470, {
  hero: part<typeof FacePanel>("common/FacePanel", [52, head, 92, 92]),
  labelLv: text([166, head + 6, 300, 36], { ...strong, size: "heading" }),
  pgbExp: part<typeof GoldBar>("common/GoldBar", [166, head + 50, 418, 28]),
  listItem: rewards(panelTop + 296),
  none: nothing(panelTop + 296),
});

/**
 * This name and the two below it refer to the same component object, not to copies, so a change
 * for one kind of fight reaches all four names.
 */
export const FightSettlementExpCopyView_Hook = FightSettlementExpCopyView;
export const FightSettlementExpCopyView_Tower = FightSettlementExpCopyView;
export const FightSettlementExpCopyViewSealKing = FightSettlementExpCopyView;

/**
 * The head is scaled to 0.8, about 74 high, so the rewards can start higher than in the view
 * above: the list runs from 534 to 700, in a panel that ends at 807.
 */
export const FightSettlementSpaceCopyView = result(515, {
  hero: part<typeof FacePanel>("common/FacePanel", [52, contentTop, 92, 92], { scale: 0.8 }),
  labelLv: text([146, contentTop, 300, 34], { ...strong, size: "heading" }),
  pgbExp: part<typeof GoldBar>("common/GoldBar", [146, contentTop + 40, 438, 28]),
  listItem: rewards(panelTop + 258),
  none: nothing(panelTop + 258),
});

export const FightSettlementItemCopyView = result(370, { listItem: rewards(contentTop + 16) });

export const FightSettlementPatrolView = result(410, {
  allDamage: text([40, contentTop + 10, 560, 40], { ...strong, size: "heading", align: "center" }),
  listItem: rewards(contentTop + 62),
});

// A defeat shows ways to become stronger

const way = (picture: string, name: string, words: string) =>
  labelComponent({
    size: [176, 176],
    children: {
      card: image("common/card", [0, 0, 176, 176]),
      sign: image(`FightSettlement/${picture}`, [56, 18, 64, 64]),
      name: text([6, 88, 164, 36], {
        text: name,
        size: "heading",
        bold: true,
        align: "center",
        valign: "middle",
      }),
      words: text([6, 126, 164, 30], { text: words, size: "note", color: "#9fb4d6", align: "center" }),
    },
  });

/**
 * The name of the first card is also the item in both lists of ways. The code that fills a list
 * has to pick the other two cards itself.
 */
export const Way0 = way("heroes", "培养英雄", "升级与进阶");
export const Way1 = way("smithy", "强化装备", "改造中心");
export const Way2 = way("ticket", "招募英雄", "更强的伙伴");

/**
 * Three cards fill the row exactly: 3 * 176 + 2 * 14 = 556. The list does not scroll, so a fourth
 * card would not fit.
 */
const ways = (y: number) =>
  list([42, y, 556, 176], {
    item: "FightSettlement/Way0",
    flow: "row",
    scroll: "none",
    select: "none",
    gap: [14, 0],
  });

const advice = (y: number) =>
  text([40, y, 560, 34], { ...small, text: "提升实力，再战一次！", align: "center" });

export const FightSettlementRecommendCopyView = result(410, {
  advice: advice(contentTop + 4),
  listItem: ways(contentTop + 44),
});

/**
 * The cards end at 684 and the box of the rewards starts at 678. They do not collide, because the
 * first reward begins at 702.
 */
export const FightSettlementRecommendSealKingView = result(564, {
  advice: advice(contentTop + 4),
  listItem: ways(contentTop + 44),
  listaward: rewards(contentTop + 230),
});

// Two players

const [left, right] = row([40, contentTop + 14, 560, 170], [230, 230], 100);

/**
 * Takes one player's column and centres the head in it: for the left column 40 + (230 - 92) / 2 =
 * 109. Name and score follow below at fixed distances, and the height of the box is not used.
 */
const player = ([x, y, width]: Box, color: string) => ({
  face: part<typeof FacePanel>("common/FacePanel", [x + (width - 92) / 2, y, 92, 92]),
  name: text([x, y + 102, width, 34], {
    ...small,
    color,
    size: "heading",
    bold: true,
    align: "center",
    fit: "shrink",
  }),
  score: text([x, y + 138, width, 34], {
    ...strong,
    size: "name",
    rich: true,
    align: "center",
    fit: "shrink",
  }),
});

const self = player(left, "#8fd0ff");
const other = player(right, "#ffab9f");
/**
 * Fills the gap of 100 between the columns, from x 270 to 370.
 */
const versus = text([270, contentTop + 34, 100, 60], {
  text: "VS",
  size: 42,
  bold: true,
  color: "#ffd36a",
  outline: "#0b1220",
  align: "center",
  valign: "middle",
});

/**
 * The scores are left out because description starts at 620, where they would stand, from 616 to
 * 650. A view can show one or the other, and FightSettlementScoreView adds the scores itself.
 */
const players = { face1: self.face, face2: other.face, lblName1: self.name, lblName2: other.name, versus };

const description = text([40, contentTop + 156, 560, 76], {
  ...small,
  size: "heading",
  lineSpacing: 8,
  rich: true,
  align: "center",
});

export const FightSettlementVSCopyView = result(420, {
  ...players,
  descTxt: description,
  listItem: rewards(contentTop + 246),
});
export const FightSettlementChampionFightView = result(420, { ...players, descTxt: description });

/**
 * The icon with its title and reasonTxt lie in the same band, from about 666 to 714, so text in
 * both would overlap.
 */
export const FightSettlementScoreView = result(440, {
  ...players,
  selfScore: self.score,
  otherScore: other.score,
  icon: loader([248, contentTop + 202, 48, 48]),
  title: text([306, contentTop + 202, 160, 48], { ...strong, size: "button" }),
  reasonTxt: text([40, contentTop + 206, 560, 40], {
    ...small,
    size: "name",
    align: "center",
    fit: "shrink",
  }),
});

// The blood dungeon

export const ConditionItem = labelComponent({
  size: [556, 42],
  passive: true,
  controllers: { isActive: ["no", "yes"] },
  children: {
    off: image("FightSettlement/starOff", [8, 4, 34, 34]),
    on: image("FightSettlement/starOn", [8, 4, 34, 34]),
    title: text([56, 0, 490, 42], { ...small, fit: "shrink" }),
  },
  show: { off: { isActive: ["no"] }, on: { isActive: ["yes"] } },
  pages: { isActive: { yes: { title: { color: "#ffe6a3" } } } },
});

/**
 * Room for three conditions: 3 * 42 + 2 * 4 = 134 of 138, and the list does not scroll.
 */
export const FightSettlementSuperBossItemView = result(500, {
  listCondition: list([42, contentTop + 8, 556, 138], {
    item: "FightSettlement/ConditionItem",
    gap: [0, 4],
    scroll: "none",
    select: "none",
  }),
  listItem: rewards(contentTop + 158),
});

// The army soul

const gain = (y: number) => text([240, y, 340, 50], { ...small, lineSpacing: 6, fit: "height" });

/**
 * A loss replaces the words on the ribbon and shows the advice. The loseList is not tied to cType,
 * so what appears there after a win depends on the items it is given. The three gain texts start
 * 60 apart and are 50 high.
 */
export const FightSettlementArmySoulView = component({
  size: [600, 660],
  controllers: { cType: ["win", "loss"] },
  children: {
    panel: image("common/panelGold", [0, 40, 600, 620]),
    ribbon: image("common/ribbon", [130, 0, 340, 76]),
    word: text([160, 0, 280, 70], {
      text: "挑战成功",
      size: "title",
      bold: true,
      color: "#3a1c00",
      align: "center",
      valign: "middle",
    }),
    warCard: part<typeof SeatCell>("ArmySoul/SeatCell", [66, 84, 200, 270], { scale: 0.62 }),
    addRaceTxt: text([240, 92, 340, 30], { ...strong }),
    addAtt0: gain(108),
    addAtt1: gain(168),
    addAtt2: gain(228),
    btnDetail: button("common/BlueButton", [58, 258, 140, 62], {
      title: "统计",
      inside: { title: { size: "heading" } },
    }),
    advice: advice(330),
    loseList: list([22, 372, 556, 176], {
      item: "FightSettlement/Way0",
      flow: "row",
      scroll: "none",
      select: "none",
      gap: [14, 0],
    }),
    yesBtn: button("common/GoldButton", [190, 562, 220, 72], { title: "确定" }),
    timetxt: text([420, 578, 170, 40], { ...small, size: "note" }),
  },
  pages: { cType: { loss: { word: { text: "挑战失败" } } } },
  show: { advice: { cType: ["loss"] } },
});
