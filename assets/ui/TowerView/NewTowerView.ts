/*
 * Lays out the tower as a scrolling list of floors, together with the window of rewards for
 * climbing it. `towerState` gives a floor one of three looks: "ahead" lies under a veil with a
 * lock and faded rewards, "present" has the cabin and the challenge button, and "cleared" offers
 * the quick run with its price and a red dot. The price consists of three children in `costGroup`,
 * so a single entry in `show` hides them together. In the main view the list grows with the
 * height, while the title, the count and the back button keep to the bottom.
 */
import {
  button,
  buttonComponent,
  component,
  group,
  holder,
  image,
  list,
  loader,
  part,
  text,
} from "#kit/layout/layout.ts";
import { redDot } from "../common/dots.ts";
import { cornerHelp, dialogFrame, headTop, placeGround } from "../common/frames.ts";
import type { AwardBar } from "../ExplorationView/parts.ts";

/**
 * Sets neither `align` nor `color`, so it serves the centred floor number as well as the title of
 * the view.
 */
const strong = { bold: true, outline: "#04161a", valign: "middle" } as const;
/**
 * Colour of the quieter texts: the count below the floors, and the hint and the closing message of
 * the reward window. `allTaken` in that window starts hidden and lies over the area of the list,
 * so it has to be made visible when no reward is left, and the list should then be empty. `tallAs`
 * names both, which lets the window take its height from either.
 */
const pale = "#bfe8da";

/** A floor of the base. The lift stands on the player's present floor. The floors above it are dark. */
export const TowerItemView = component({
  size: [640, 204],
  controllers: { towerState: ["ahead", "present", "cleared"] },
  children: {
    bgImg: loader([0, 0, 640, 204], { sizing: "stretch" }),
    cabin: image("TowerView/cabin", [22, 0, 192, 192]),
    heroGraph: holder([36, 0, 164, 190], { touchable: false }),
    lamp: image("TowerView/lamp", [560, 14, 80, 67]),
    veil: image("TowerView/veil", [0, 0, 640, 188]),
    numberPlate: image("TowerView/number", [232, 14, 132, 44]),
    txtLv: text([236, 14, 124, 40], { ...strong, size: "name", align: "center", fit: "shrink" }),
    listReward: list([232, 76, 268, 84], {
      item: "common/MiddleCell",
      flow: "row",
      gap: [8, 0],
      scroll: "none",
      select: "none",
    }),
    lockSign: image("common/lock", [550, 98, 36, 36]),
    touchloder: loader([0, 0, 220, 190]),
    battleBtn: button("common/GoldButton", [504, 82, 122, 72], { title: "挑战" }),
    fastBtn: button("common/BlueButton", [504, 76, 122, 72], { title: "扫荡" }),
    imgRed: image("common/redDot", [608, 68, 26, 28]),
    costPlate: image("common/pill", [517, 146, 96, 36], { group: "costGroup" }),
    costIcon: loader([522, 148, 32, 32], { url: "money1001_png", group: "costGroup" }),
    itemcost: text([552, 146, 54, 36], { ...strong, size: "label", align: "center", group: "costGroup" }),
    costGroup: group(),
  },
  show: {
    cabin: { towerState: ["present"] },
    heroGraph: { towerState: ["present", "cleared"] },
    lamp: { towerState: ["present", "cleared"] },
    veil: { towerState: ["ahead"] },
    lockSign: { towerState: ["ahead"] },
    touchloder: { towerState: ["present"] },
    battleBtn: { towerState: ["present"] },
    fastBtn: { towerState: ["cleared"] },
    imgRed: { towerState: ["cleared"] },
    costGroup: { towerState: ["cleared"] },
  },
  pages: { towerState: { ahead: { listReward: { alpha: 0.6 } } } },
});

/**
 * Builds a button with a sign on a plate and its title beneath. `sign` is the name of a picture in
 * the TowerView folder, so "rewards" loads "TowerView/rewards"; a name without a picture there is
 * not noticed by the type `string`. The plate is centred, 7 + 64 + 7 = 78, and so is the sign, 17
 * + 44 + 17 = 78. The title starts at 60 and overlaps the foot of the plate by 6. Each button has
 * its own `imgRed`, so the dots can be switched separately.
 */
const signButton = (sign: string, title: string) =>
  buttonComponent({
    size: [78, 92],
    children: {
      plate: image("common/sign", [7, 0, 64, 66]),
      sign: image(`TowerView/${sign}`, [17, 8, 44, 44]),
      title: text([0, 60, 78, 30], { ...strong, text: title, size: "label", align: "center" }),
      imgRed: redDot(74),
    },
  });
/**
 * `NewTowerView` refers to this by the text "TowerView/RewardsButton", so the export name is part
 * of the layout. It also repeats the size, 78 by 92.
 */
export const RewardsButton = signButton("rewards", "奖励");
/**
 * Stands directly beside the rewards button, at 398 + 78 = 476, so a wider `signButton` would make
 * the two overlap.
 */
export const RankingButton = signButton("ranking", "排行");

/** The secret base with its floors. */
export const NewTowerView = component({
  size: [640, 1136],
  children: {
    place: placeGround("tower"),
    arwardBar: part<typeof AwardBar>("ExplorationView/AwardBar", [18, headTop, 372, 68]),
    rewardBtn: button("TowerView/RewardsButton", [398, headTop, 78, 92]),
    rankBtn: button("TowerView/RankingButton", [476, headTop, 78, 92]),
    helpBtn: cornerHelp(),
    towerList: list([0, 120, 640, 800], { item: "TowerView/TowerItemView", select: "none", stick: "height" }),
    btnClose: button("common/BackButton", [18, 934, 96, 72], { stick: "bottom" }),
    title: text([132, 934, 220, 66], { ...strong, text: "神秘基地", size: "title", stick: "bottom" }),
    countPlate: image("common/pill", [362, 946, 260, 46], { stick: "bottom" }),
    countTxt: text([372, 946, 240, 46], {
      ...strong,
      size: "label",
      color: pale,
      align: "center",
      rich: true,
      stick: "bottom",
    }),
  },
});

/** The reward for reaching a certain floor. */
export const TowerRewardItem = component({
  size: [520, 112],
  children: {
    card: image("TowerView/plate", [0, 0, 520, 108]),
    conditionPlate: image("common/pill", [10, 60, 96, 36]),
    lvTxt: text([16, 12, 84, 46], {
      ...strong,
      size: "title",
      color: "#ffd36a",
      align: "center",
      fit: "shrink",
    }),
    conditionTxt: text([14, 60, 88, 35], {
      size: "label",
      bold: true,
      align: "center",
      valign: "middle",
      rich: true,
      fit: "shrink",
    }),
    rewardList: list([110, 26, 280, 58], {
      item: "common/SmallCell",
      flow: "row",
      gap: [8, 0],
      scroll: "none",
      select: "none",
    }),
    getBtn: button("common/GoldButton", [396, 20, 110, 66], {
      title: "领取",
      inside: { title: { size: "name" } },
    }),
  },
});

/** The rewards for climbing. */
export const TowerRewardView = component({
  size: [584, 860],
  tallAs: ["rewardList", "allTaken"],
  children: {
    frame: dialogFrame([584, 860], "通关奖励"),
    hint: text([40, 84, 504, 36], {
      text: "通过指定楼层即可领取",
      size: "label",
      color: pale,
      align: "center",
    }),
    rewardList: list([32, 128, 528, 700], {
      item: "TowerView/TowerRewardItem",
      gap: [0, 6],
      select: "none",
    }),
    allTaken: text([40, 170, 504, 60], {
      text: "所有奖励都已领取",
      size: "heading",
      color: pale,
      align: "center",
      visible: false,
    }),
  },
});
