/*
 * Lays out the boss challenge: the page, its ranking dialog, and the cards, boxes and fight button
 * set into them. Parts and list items are named by a string path, while `typeof` in a type
 * argument only tells the compiler what a part contains. The controller `btnXZ` has one page for
 * each difficulty, and the tabs at the foot are bound to it by name. Smaller elements carry their
 * own `c1`, whose pages choose the visible pictures; on the fight button, "paid" also narrows the
 * title from 260 to 130 to make room for the price.
 */
import {
  button,
  buttonComponent,
  component,
  holder,
  image,
  list,
  loader,
  part,
  text,
} from "#kit/layout/layout.ts";
import { swing } from "#kit/layout/movements.ts";
import type { TabButton } from "../common/buttons.ts";
import { dialogFrame, type EmptyPage } from "../common/frames.ts";
import type { FacePanel } from "../common/heads.ts";
import type { PrizedPlace } from "../common/ranks.ts";
import type { GoldBar } from "../common/values.ts";
import { edged, strong } from "../common/looks.ts";

/**
 * Ties the lower block, from the score plate at 456 to the fight button that ends at 938, to the
 * bottom edge, while the bosses keep to the middle. An element added to this block needs it too,
 * or it would part from its plate when the page has another height.
 */
const low = { stick: "bottom" } as const;

/** One of the three bosses of a stage. */
export const ActiveBossItem = buttonComponent({
  size: [122, 130],
  controllers: { c1: ["chosen", "other"] },
  button: { sound: "tab" },
  children: {
    card: image("common/card", [0, 0, 122, 130]),
    cardGold: image("common/cardGold", [0, 0, 122, 130]),
    face: part<typeof FacePanel>("common/FacePanel", [15, 6, 92, 92], { touchable: false }),
    nameTxt: text([4, 98, 114, 28], { ...strong, size: "label", align: "center", fit: "shrink" }),
  },
  show: { card: { c1: ["other"] }, cardGold: { c1: ["chosen"] } },
});

/** A box that opens after a certain number of fights. */
export const ActiveBoxItemRender = buttonComponent({
  size: [112, 104],
  controllers: { c1: ["ahead", "ready", "taken"] },
  children: {
    glow: image("ActivityGroup/boxGlow", [12, -8, 88, 88], { pivot: [0.5, 0.5] }),
    shut: image("ActivityGroup/boxShut", [20, 0, 72, 72]),
    ready: image("ActivityGroup/boxReady", [20, 0, 72, 72]),
    taken: image("ActivityGroup/boxTaken", [20, 0, 72, 72]),
    countTxt: text([0, 72, 112, 28], { ...edged, size: "note", align: "center", fit: "shrink" }),
    imgRed: image("common/redDot", [80, -4, 26, 28]),
  },
  show: {
    glow: { c1: ["ready"] },
    shut: { c1: ["ahead"] },
    ready: { c1: ["ready"] },
    taken: { c1: ["taken"] },
    imgRed: { c1: ["ready"] },
  },
  transitions: {
    life: [swing("glow", 900, { scale: 0.85 }, { scale: 1.1 })],
  },
});

/** Begins a fight. It is free or costs the price that the button shows. */
export const ChallengeButton = buttonComponent({
  size: [300, 76],
  controllers: { c1: ["free", "paid"] },
  button: { sound: "confirm" },
  children: {
    plate: image("common/buttonGold", [0, 0, 300, 76]),
    title: text([20, 2, 260, 64], {
      ...strong,
      text: "挑战首领",
      size: "button",
      color: "#3a1c00",
      align: "center",
    }),
    hollow: image("common/price", [158, 13, 122, 42]),
    price: part("common/CostLabel", [164, 14, 112, 40]),
  },
  pages: { c1: { paid: { title: { width: 130 } } } },
  show: { hollow: { c1: ["paid"] }, price: { c1: ["paid"] } },
});

/**
 * The order counts twice: it gives the pages of `btnXZ`, and `difficultyAt` looks up the page of a
 * tab by its index. The titles are passed separately in the page below and must follow the same
 * order, so index 3 is "hell" here and the fourth title there. A sixth entry would need a sixth
 * tab as well.
 */
const difficulties = ["easy", "normal", "hard", "hell", "endless"] as const;
/**
 * Tabs are 116 wide and begin every 122, which leaves a gap of 6. Index 0 runs from 18 to 134 and
 * index 4 from 506 to 622, so both sides of the 640 keep a margin of 18. The index must lie
 * between 0 and 4: the `!` only quiets the type check, and with 5 the page name would be
 * undefined.
 */
const difficultyAt = (index: number, title: string) =>
  part<typeof TabButton>("common/TabButton", [18 + 122 * index, 504, 116, 58], {
    title,
    tab: ["btnXZ", difficulties[index]!],
    ...low,
  });

/**
 * Stacks the bosses down the left side. With cards 130 high every 140, they start at 56, 196 and
 * 336, and the last ends at 466. A fourth would start at 476 and run into the tabs at 504. The
 * index counts from 0, the names of the children from 1.
 */
const bossAt = (index: number) =>
  part<typeof ActiveBossItem>("ActivityGroup/ActiveBossItem", [18, 56 + 140 * index, 122, 130], {
    stick: "middle",
  });

/** Three bosses at five difficulties, with the rewards and the player's progress. */
export const ActivChallenge = component({
  size: [640, 948],
  passive: true,
  controllers: { btnXZ: difficulties },
  children: {
    ring: image("ActivityGroup/ring", [146, 382, 380, 110], { stick: "middle" }),
    comMode: holder([336, 440, 0, 0], { touchable: false, stick: "middle" }),
    namePlate: image("common/pill", [190, 8, 292, 50], { stick: "middle" }),
    imgBossCamp: loader([200, 9, 48, 48], { stick: "middle" }),
    lblBossName: text([252, 8, 220, 49], { ...edged, size: "heading", fit: "shrink", stick: "middle" }),
    bossItem1: bossAt(0),
    bossItem2: bossAt(1),
    bossItem3: bossAt(2),
    btnRank: button("Home/HomeIcon", [544, 60, 78, 90], {
      title: "排行",
      icon: "ActivityGroup/ranking",
      stick: "middle",
    }),
    btnHelp: button("Home/HomeIcon", [544, 166, 78, 90], {
      title: "规则",
      icon: "ActivityGroup/rules",
      stick: "middle",
    }),
    scorePlate: image("common/pill", [150, 456, 472, 40], low),
    myScoreTxt: text([170, 456, 216, 39], {
      ...strong,
      text: "我的积分：{v=0}",
      variables: true,
      size: "label",
      color: "#ffd36a",
      ...low,
    }),
    myRankTxt: text([390, 456, 216, 39], {
      ...strong,
      text: "我的排名：{v=未上榜}",
      variables: true,
      size: "label",
      align: "right",
      ...low,
    }),
    difficulty0: difficultyAt(0, "简单"),
    difficulty1: difficultyAt(1, "普通"),
    difficulty2: difficultyAt(2, "困难"),
    difficulty3: difficultyAt(3, "炼狱"),
    difficulty4: difficultyAt(4, "无尽"),
    rewardCom: part<typeof VictoryReward>("ActivityGroup/VictoryReward", [18, 568, 604, 92], low),
    boxPlate: image("common/card", [18, 668, 604, 154], low),
    progressTxt: text([36, 676, 110, 30], { ...strong, text: "累计挑战", size: "label", ...low }),
    progress: part<typeof GoldBar>("common/GoldBar", [146, 680, 458, 24], low),
    attackList: list([26, 714, 588, 106], {
      item: "ActivityGroup/ActiveBoxItemRender",
      flow: "row",
      gap: [7, 0],
      scroll: "none",
      select: "none",
      ...low,
    }),
    leftTxt: text([20, 828, 600, 30], { ...edged, size: "label", align: "center", ...low }),
    btnFight: part<typeof ChallengeButton>("ActivityGroup/ChallengeButton", [170, 862, 300, 76], low),
  },
});

/** The rewards for a victory. */
export const VictoryReward = component({
  size: [604, 92],
  children: {
    card: image("common/card", [0, 0, 604, 92]),
    caption: text([18, 0, 130, 90], { ...strong, text: "胜利奖励", size: "name" }),
    rewardList: list([150, 5, 440, 82], {
      item: "common/MiddleCell",
      flow: "row",
      gap: [12, 0],
      scroll: "none",
      select: "none",
    }),
  },
});

/**
 * The component and its frame both take their size from here and so cannot differ. The boxes of
 * the other children are plain numbers made for this width, such as 20 + 560 + 20 = 600 for the
 * list, and have to be changed along with it.
 */
const [rankWidth, rankHeight] = [600, 900];

/** The ranking by points, with the rewards that each place gets at the end. */
export const ActivChallengeRank = component({
  size: [rankWidth, rankHeight],
  tallAs: ["list", "emptyPage"],
  controllers: { isEmpty: ["no", "yes"] },
  children: {
    frame: dialogFrame([rankWidth, rankHeight], "挑战排行"),
    hint: text([30, 84, 540, 30], {
      ...strong,
      text: "活动结束后，奖励按排名由邮件送达",
      size: "label",
      color: "#9fb4d6",
      align: "center",
    }),
    list: list([20, 118, 560, 660], { item: "common/PrizedPlace", gap: [0, 6], select: "none" }),
    emptyPage: part<typeof EmptyPage>("common/EmptyPage", [20, 122, 560, 400], {
      icon: "ActivityGroup/noRanks",
      title: "还没有人挑战，第一名等着你",
      on: { way: "none" },
    }),
    myRankItem: part<typeof PrizedPlace>("common/PrizedPlace", [20, 788, 560, 84]),
  },
  show: { emptyPage: { isEmpty: ["yes"] } },
});
