/*
 * Lays out the window of the theme boss, with the day's ranking, and two dialogs that list rewards
 * for damage. In the main window the ranking and its board stretch with the height, while the
 * player's own line and the challenge button keep to the bottom, so extra height goes to the
 * ranking. `isEmp` lays the empty page over the place of the list; the list itself is not switched
 * off. In the achievement rows, `state` keeps the button in place for "ahead" and "waiting" and
 * replaces it with a text once the reward is claimed.
 */
import { button, component, holder, image, list, part, text } from "#kit/layout/layout.ts";
import { dialogFrame, EmptyPage } from "../common/frames.ts";

/**
 * This one includes centring, so a text that spreads it needs an `align` of its own after the
 * spread to be set otherwise.
 */
const strong = { bold: true, outline: "#0b1220", align: "center", valign: "middle" } as const;
/**
 * Has to be spread before a text's own options: `damage` gets its gold colour because `color`
 * follows the spread and replaces the pale one.
 */
const label = { size: "label", valign: "middle", color: "#cfe0ff" } as const;
/**
 * Shared by the line, the two texts under it and the challenge button. They have to stick to the
 * same edge, or a taller window would pull the row apart.
 */
const low = { stick: "bottom" } as const;

/** The boss of a theme: the challenges and the ranking of the day. */
export const ThemeBossView = component({
  size: [640, 948],
  controllers: { isEmp: ["no", "yes"] },
  children: {
    mc: holder([310, 404, 0, 0], { touchable: false }),
    themeHero: holder([96, 410, 0, 0], { touchable: false, scale: 0.72 }),
    heroName: text([436, 88, 186, 50], { ...strong, size: "title", fit: "shrink" }),
    hint: text([436, 140, 186, 64], { ...label, text: "三回合连战\n打出最高伤害", align: "center" }),
    btnAchieve: button("Home/HomeIcon", [444, 216, 78, 90], {
      title: "成就",
      icon: "ThemeBoss/achievements",
    }),
    btnDrop: button("Home/HomeIcon", [536, 216, 78, 90], { title: "奖励", icon: "ThemeBoss/rewards" }),
    btnHelp: button("common/HelpButton", [500, 360, 60, 62]),
    countDesc: text([416, 318, 214, 34], { ...label, rich: true, align: "center" }),
    board: image("common/panel", [20, 434, 600, 412], { stick: "height" }),
    list: list([40, 448, 560, 330], {
      item: "common/PrizedPlace",
      gap: [0, 6],
      select: "none",
      stick: "height",
    }),
    emptyPage: part<typeof EmptyPage>("common/EmptyPage", [40, 456, 560, 320], {
      icon: "ThemeBoss/noRanks",
      title: "今天还没有人挑战，第一名等着你",
      on: { way: "none" },
    }),
    line: image("common/barSteel", [40, 786, 560, 4], low),
    myRank: text([50, 796, 240, 40], { ...low, ...label }),
    damage: text([300, 796, 290, 40], {
      ...low,
      ...label,
      text: "我的最高伤害：{count=0}",
      variables: true,
      align: "right",
      color: "#ffd36a",
    }),
    btnFaight: button("common/GoldButton", [180, 862, 280, 72], { ...low, title: "挑战首领" }),
  },
  show: { emptyPage: { isEmp: ["yes"] } },
});

/** A one-time reward for a certain damage. */
export const ThemeBossAchieveItem = component({
  size: [520, 116],
  controllers: { state: ["ahead", "waiting", "claimed"] },
  children: {
    card: image("common/card", [0, 0, 520, 116]),
    nameTxt: text([18, 6, 340, 34], { ...label, rich: true }),
    list: list([18, 42, 330, 66], {
      item: "common/SmallCell",
      flow: "row",
      gap: [10, 0],
      scroll: "none",
      select: "none",
    }),
    btnReceive: button("common/GoldButton", [366, 22, 138, 66], { title: "领取" }),
    claimed: text([366, 22, 138, 66], { ...strong, text: "已领取", size: "label", color: "#3ecf8e" }),
  },
  show: { btnReceive: { state: ["ahead", "waiting"] }, claimed: { state: ["claimed"] } },
});

/**
 * `tallAs` ties the height of the window to `list`. The 36 left under the list, 720 - 132 - 552,
 * is the room below the rows. Four rows fit in full at the base height, 4 * 116 + 3 * 10 = 494,
 * and a fifth is cut, so the list scrolls from there on.
 */
export const ThemeBossAchieveView = component({
  size: [584, 720],
  tallAs: ["list"],
  children: {
    frame: dialogFrame([584, 720], "伤害成就"),
    damage: text([32, 88, 520, 36], {
      ...label,
      text: "单次最高伤害：{count=0}",
      variables: true,
      align: "center",
      color: "#ffd36a",
    }),
    list: list([32, 132, 520, 552], { item: "ThemeBoss/ThemeBossAchieveItem", gap: [0, 10], select: "none" }),
  },
});

/**
 * The rewards are aligned to the right and end at 240 + 248 = 488, so rows with one reward and
 * rows with several share the same right edge. The inner list neither scrolls nor selects, which
 * leaves dragging to the outer list. The damage text ends at 236, just before the rewards.
 */
export const ThemeBossPreviewItem = component({
  size: [500, 92],
  children: {
    card: image("common/card", [0, 0, 500, 92]),
    countText: text([16, 0, 220, 88], { ...label, rich: true }),
    list: list([240, 12, 248, 68], {
      item: "common/SmallCell",
      flow: "row",
      gap: [8, 0],
      scroll: "none",
      select: "none",
      align: "right",
    }),
  },
});

/** The rewards of a challenge. They depend on the damage. */
export const ThemeBossPreviewView = component({
  size: [560, 660],
  tallAs: ["itemList"],
  children: {
    frame: dialogFrame([560, 660], "伤害奖励"),
    itemList: list([30, 94, 500, 530], {
      item: "ThemeBoss/ThemeBossPreviewItem",
      gap: [0, 8],
      select: "none",
    }),
  },
});
