/*
 * Lays out the guild's training ground, from the map of bosses to the rewards for beating them.
 * GuildAdventureView places five boss parts below a row of chapters. AdventureRanking shows a
 * single boss, and its `view` controller switches between a boss that can still be fought and a
 * beaten one. The rows of the ranking declare a `view` of their own with the same two pages, which
 * swaps the damage number for a bar and rewards. Both kinds of ranking row take marks, pages and
 * show rules from the same helper module, and these three belong together.
 */
import { button, type Child, component, holder, image, list, part, text } from "#kit/layout/layout.ts";
import { dialogFrame, EmptyPage, type ScreenFrame } from "../common/frames.ts";
import type { HeroCell } from "../common/cells.ts";
import type { FacePanel } from "../common/heads.ts";
import { rankMarks, rankPages, rankShow } from "../common/ranks.ts";
import type { RedBar } from "../common/values.ts";
import { strong } from "../common/looks.ts";

/**
 * Shared by the plain captions. Where it is spread first, later keys replace its values, as
 * `countTxt` does with the size.
 */
const label = { size: "label", valign: "middle", color: "#cfe0ff" } as const;

/** A boss on the training ground. */
export const GuildAdventureItemRender = component({
  size: [200, 250],
  controllers: { state: ["ahead", "present", "dead"] },
  children: {
    figure: holder([100, 206, 0, 0], { touchable: false }),
    marker: holder([100, -85, 0, 0], { touchable: false }),
    plate: image("common/pill", [40, 210, 120, 38]),
    plateNow: image("common/pillGold", [40, 210, 120, 38]),
    number: text([40, 209, 120, 38], { ...strong, size: "name", align: "center" }),
    statusPlate: image("common/pill", [26, -56, 148, 34]),
    status: text([26, -57, 148, 34], { ...strong, size: "label", align: "center" }),
  },
  show: { plate: { state: ["ahead", "dead"] }, plateNow: { state: ["present"] } },
});

/** The places of the five bosses in a chapter, from the farthest to the nearest. On tall pages the distances are larger. */
const places = [
  [60, 290],
  [370, 270],
  [220, 450, "middle"],
  [30, 665, "bottom"],
  [400, 645, "bottom"],
] as const;
/**
 * The position in `places` gives the number, so the farthest place is boss1 and a reordering would
 * renumber the bosses. The third entry becomes boss3 in the box [220, 450, 200, 250] and sticks to
 * the middle. The first two places have no third value, so their `stick` is undefined.
 */
const bosses = places.map(([x, y, stick], index): [string, Child] => [
  `boss${index + 1}`,
  part("Guild/GuildAdventureItemRender", [x, y, 200, 250], { stick }),
]);

/** The training ground. The whole guild fights its bosses there one after the other. */
export const GuildAdventureView = component({
  size: [640, 1136],
  children: {
    frame: part<typeof ScreenFrame>("common/ScreenFrame", [0, 0, 640, 1136], {
      inside: { title: { text: "实训基地" }, "place/picture": { icon: "ui_di_shixunjidi_jpg" } },
    }),
    listChapter: list([18, 96, 604, 72], {
      item: "common/TabButton",
      flow: "row",
      gap: [8, 0],
      select: "single",
    }),
    ...(Object.fromEntries(bosses) as Record<string, Child>),
    btnHelp: button("common/HelpButton", [562, 1044, 60, 62], { stick: "bottom" }),
  },
});

/** A member in the damage ranking of a boss. */
export const AdventureRankingItemRender = component({
  size: [544, 84],
  controllers: { rank: rankPages, view: ["present", "beaten"] },
  children: {
    card: image("common/card", [0, 0, 544, 84]),
    ...rankMarks(14, 12),
    face: part<typeof FacePanel>("common/FacePanel", [90, 8, 92, 92], { scale: 0.74 }),
    nameTxt: text([170, 4, 190, 40], { ...strong, size: "name", fit: "shrink" }),
    hurtTxt: text([360, 8, 170, 68], { ...strong, size: "heading", color: "#ffd36a", align: "right" }),
    hurtBar: part<typeof RedBar>("common/RedBar", [170, 46, 190, 24]),
    rewardList: list([376, 10, 160, 64], {
      item: "common/SmallCell",
      flow: "row",
      gap: [6, 0],
      select: "none",
      scroll: "none",
      align: "right",
    }),
  },
  show: {
    ...rankShow,
    hurtTxt: { view: ["present"] },
    hurtBar: { view: ["beaten"] },
    rewardList: { view: ["beaten"] },
  },
});

/**
 * The component and its frame both take their size from here, and the lower controls are placed
 * from the height, so a new height moves them along.
 */
const [width, height] = [600, 950];
/**
 * The top of the main buttons, 950 - 116 = 834. The list, the count and the reward button are
 * measured from it: the list starts at 216 and is 558 high, so it ends at 774, just above the
 * reward button at 778.
 */
const foot = height - 116;
/**
 * With x 48 and 334 the two buttons cover 48 to 266 and 334 to 552, which leaves 48 units at
 * either side of the dialog.
 */
const act = (x: number, title: string) => button("common/GoldButton", [x, foot, 218, 72], { title });
/**
 * Uses the same box as `act`, so a paid button covers exactly the place of its free twin. Both
 * twins belong to the "present" page, so `view` does not choose between them. The caption goes to
 * the inner child `name`, not to a title as in `act`.
 */
const paidAct = (x: number, name: string) =>
  button("common/PaidDeedButton", [x, foot, 218, 72], { inside: { name: { text: name } } });

/** One of the bosses, with the ranking of the members by damage. */
export const AdventureRanking = component({
  size: [width, height],
  tallAs: ["listRank", "emptyPage"],
  controllers: { view: ["present", "beaten"], empty: ["no", "yes"] },
  children: {
    frame: dialogFrame([width, height], "实训首领"),
    hero: part<typeof HeroCell>("common/HeroCell", [36, 96, 104, 104]),
    hpBar: part<typeof RedBar>("common/RedBar", [156, 112, 406, 34]),
    rankName: text([156, 156, 120, 36], label),
    rankTxt: text([262, 156, 70, 36], { ...strong, size: "name" }),
    hurtName: text([340, 156, 120, 36], label),
    myHurtTxt: text([446, 156, 120, 36], { ...strong, size: "name", color: "#ffd36a" }),
    listRank: list([28, 216, 544, foot - 276], {
      item: "Guild/AdventureRankingItemRender",
      gap: [0, 6],
      select: "none",
    }),
    emptyPage: part<typeof EmptyPage>("common/EmptyPage", [40, 212, 520, 320], {
      icon: "Guild/noLog",
      title: "还没有人挑战过它，来当第一个吧",
      on: { way: "none" },
    }),
    countTxt: text([32, foot - 50, 330, 40], { ...label, size: "name" }),
    btnAward: button("common/SteelButton", [410, foot - 56, 162, 50], {
      title: "奖励预览",
      inside: { title: { size: "label" } },
    }),
    btnMop: act(48, "扫荡"),
    btnFight: act(334, "挑战"),
    btnMopPaid: paidAct(48, "扫荡"),
    btnFightPaid: paidAct(334, "挑战"),
  },
  show: {
    hpBar: { view: ["present"] },
    countTxt: { view: ["present"] },
    btnMop: { view: ["present"] },
    btnFight: { view: ["present"] },
    btnMopPaid: { view: ["present"] },
    btnFightPaid: { view: ["present"] },
    emptyPage: { empty: ["yes"] },
  },
  // A beaten boss has no attack button, so the button for the rewards moves down.
  pages: { view: { beaten: { btnAward: { y: height - 84 } } } },
});

/** The reward for a range of places. */
export const AdventureRankingAwardItemRender = component({
  size: [500, 92],
  controllers: { rank: rankPages },
  children: {
    card: image("common/card", [0, 0, 500, 92]),
    ...rankMarks(20, 16),
    rewardList: list([130, 10, 356, 72], {
      item: "common/SmallCell",
      flow: "row",
      gap: [10, 0],
      select: "none",
      align: "right",
    }),
  },
  show: rankShow,
});

/**
 * Stacks two reward lists with a caption above each. The first is a single row for one attack. The
 * second holds the rewards by rank in rows of 500, the full width of the list, and ends at 860,
 * which leaves 40 units to the lower edge.
 */
export const AdventureRankingAwardView = component({
  size: [560, 900],
  tallAs: ["listAward"],
  children: {
    frame: dialogFrame([560, 900], "首领奖励"),
    hurtTxt: text([34, 88, 480, 36], { ...label, text: "每次挑战可得" }),
    hurtList: list([34, 128, 480, 110], {
      item: "common/ItemCell",
      flow: "row",
      gap: [10, 0],
      select: "none",
    }),
    rankTxt: text([34, 244, 480, 36], { ...label, text: "首领被击败后，按伤害排名可得" }),
    listAward: list([30, 284, 500, 576], {
      item: "Guild/AdventureRankingAwardItemRender",
      gap: [0, 6],
      select: "none",
    }),
  },
});
