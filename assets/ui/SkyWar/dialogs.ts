/*
 * Lays out the windows around the sky war: the dice and their result, another player with gifts,
 * the rankings, the settlement after a boss, the damage rewards and the settings for automatic
 * fights. Small components act as list entries and are found by path strings, so renaming one
 * means changing the lists that name it. Texts with braces are templates with default values. The
 * views hold no game logic; they offer named children and controllers that the game fills and
 * sets.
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
import type { ItemCell } from "../common/cells.ts";
import type { CostLabel } from "../common/costs.ts";
import { dialogFrame, EmptyPage } from "../common/frames.ts";
import type { FacePanel } from "../common/heads.ts";
import { rankMarks } from "../common/ranks.ts";

/**
 * Centres by default. Texts that need another side, such as the dice total or the guild score, set
 * "align" after the spread; placed before it, their value would be lost.
 */
const strong = { bold: true, align: "center", valign: "middle" } as const;
/**
 * Leaves "align" out, so texts that need the centre or the right side say so. Points replace the
 * colour with gold in the same way.
 */
const label = { size: "label", valign: "middle", color: "#cfe0ff" } as const;
/**
 * For short rows of rewards that neither scroll nor react to a choice. Three gift drops of 110
 * with gaps of 10 take 350 of the 440 in the gift window; a fourth would need 470.
 */
const plainRow = { flow: "row", gap: [10, 0], scroll: "none", select: "none" } as const;

// Dice

const faces = ["rolling", "one", "two", "three", "four", "five", "six"] as const;

/**
 * The pictures, the pages and the visibility all come from the list of faces. The position in that
 * list is the picture number: "rolling" is die0, "one" is die1 and "six" is die6, so the order
 * must not change. The tumbling turns a full circle at even speed, which hides the seam between
 * two turns.
 */
export const SkyDie = component({
  size: [84, 88],
  controllers: { roll: faces },
  children: Object.fromEntries(
    faces.map((face, index) => [face, image(`SkyWar/die${index}`, [0, 0, 84, 88], { pivot: [0.5, 0.5] })]),
  ),
  show: Object.fromEntries(faces.map((face) => [face, { roll: [face] }])),
  transitions: {
    life: [
      { child: "rolling", for: 500, again: -1, from: { rotation: 0 }, to: { rotation: 360 }, ease: "linear" },
    ],
  },
});

/**
 * Counts places from 0, so "roll1" is place 0. Dice of 84 stand 96 apart, which leaves gaps of 12:
 * x runs 48, 144, 240, 336, 432.
 */
const die = (place: number) => part<typeof SkyDie>("SkyWar/SkyDie", [48 + 96 * place, 110, 84, 88]);

/** A player in a list, with his points. */
export const SkyResultItem = component({
  size: [470, 44],
  children: {
    stripe: image("common/hollow", [0, 0, 470, 40]),
    title: text([14, 0, 320, 40], { ...label, text: "S{server=1}.{name=}", variables: true, fit: "shrink" }),
    score: text([334, 0, 122, 40], { ...label, bold: true, align: "right", color: "#ffd36a" }),
  },
});

/** Every player throws five dice. */
export const SkyWarRollView = component({
  size: [560, 800],
  controllers: { status: ["before", "after"] },
  children: {
    frame: dialogFrame([560, 800], "掷骰夺宝", "GiftFrame"),
    roll1: die(0),
    roll2: die(1),
    roll3: die(2),
    roll4: die(3),
    roll5: die(4),
    sumTxt: text([130, 208, 180, 44], { ...strong, text: "合计", size: "heading", align: "right" }),
    lblRoll: text([320, 208, 110, 44], {
      ...strong,
      text: "0",
      size: "title",
      color: "#ffd36a",
      align: "left",
    }),
    itemReward: part<typeof ItemCell>("common/ItemCell", [60, 264, 104, 104]),
    btnRoll: button("common/GoldButton", [200, 280, 300, 72], { title: "掷骰子" }),
    lblCountdown: text([60, 376, 440, 34], {
      ...label,
      text: "剩余{value=0}秒",
      variables: true,
      align: "center",
    }),
    listHistory: list([45, 418, 470, 340], { item: "SkyWar/SkyResultItem", select: "none" }),
  },
  show: { sumTxt: { status: ["after"] }, lblRoll: { status: ["after"] } },
});

/**
 * Shares its list entry with the history of the roll window. The list is 132 high, exactly three
 * entries of 44.
 */
export const SkyWarRollSettementView = component({
  size: [560, 540],
  children: {
    frame: dialogFrame([560, 540], "掷骰结果", "GiftFrame"),
    lblDesc: text([40, 92, 480, 44], { ...strong, rich: true, size: "name" }),
    itemReward: part<typeof ItemCell>("common/ItemCell", [228, 146, 104, 104]),
    listPlayer: list([45, 266, 470, 132], { item: "SkyWar/SkyResultItem", select: "none" }),
    btnConfirm: button("common/GoldButton", [160, 426, 240, 72], { title: "知道了" }),
  },
});

// Another player in the world

const gift = (x: number, title: string) => button("common/BlueButton", [x, 520, 160, 72], { title });
/**
 * Stands 4 below the gift buttons and starts 26 to the right of their left edge: 206 gives 232 and
 * 382 gives 408. Keep these numbers in step when a button moves.
 */
const price = (x: number) => part<typeof CostLabel>("common/CostLabel", [x, 596, 120, 40]);

/**
 * The figure hangs on a holder without size at 420, 400 and ignores taps, so it cannot take them
 * from the buttons around it. The three buttons at the bottom are 160 wide with gaps of 16. The
 * first has a number of remaining uses below it where the other two have a cost.
 */
export const SkyWarPlayerInfoView = component({
  size: [572, 680],
  children: {
    frame: dialogFrame([572, 680], "勇士"),
    comLook: holder([420, 400, 0, 0], { touchable: false }),
    face: part<typeof FacePanel>("common/FacePanel", [40, 100, 92, 92]),
    nameText: text([146, 100, 250, 44], { ...strong, size: "heading", align: "left", fit: "shrink" }),
    teamText: text([146, 146, 250, 36], { ...label, fit: "shrink" }),
    powerTxt: text([40, 214, 100, 36], { ...label, text: "战力" }),
    fightValueText: text([110, 214, 190, 36], { ...strong, size: "name", align: "left", color: "#ffd36a" }),
    btnInfo: button("common/SteelButton", [40, 270, 200, 66], { title: "查看详情" }),
    hint: text([30, 470, 512, 36], { ...label, text: "为他喝彩，全场都能看见", align: "center" }),
    btn666: button("common/GreenButton", [30, 520, 160, 72], { title: "666" }),
    btnCup: gift(206, "奖杯"),
    btnRocket: gift(382, "火箭"),
    lbl666Ltimes: text([30, 596, 160, 40], {
      ...label,
      text: "剩余{value=0}次",
      variables: true,
      align: "center",
    }),
    lblCupCost: price(232),
    lblRocketCost: price(408),
  },
});

/** A reward that the giver of a present can win himself. */
export const SkyGiftDrop = component({
  size: [110, 150],
  children: {
    item: part<typeof ItemCell>("common/ItemCell", [3, 0, 104, 104]),
    lblRate: text([0, 108, 110, 34], { ...label, text: "{value=0}%", variables: true, align: "center" }),
  },
});

/**
 * The drops are centred in a list whose middle is x 280, the middle of the window, so one or two
 * drops still look balanced. The check button merely holds the player's choice, and nothing in
 * this layout reacts to it.
 */
export const SkyWarGiftView = component({
  size: [560, 560],
  children: {
    frame: dialogFrame([560, 560], "赠送礼物"),
    lblContent: text([40, 96, 480, 44], { ...strong, rich: true, size: "name" }),
    lblContent2: text([40, 144, 480, 40], { ...label, align: "center" }),
    listDrop: list([60, 198, 440, 156], { ...plainRow, item: "SkyWar/SkyGiftDrop", align: "center" }),
    btnWarn: button("common/CheckButton", [172, 372, 260, 50], { title: "本次不再提示" }),
    btnConfirm: button("common/GoldButton", [160, 446, 240, 72], { title: "赠送" }),
  },
});

// Rankings

/** One of the first three players with his figure. */
export const SkyWarRankPlayerItem = component({
  size: [172, 440],
  controllers: { isEmpty: ["no", "yes"] },
  children: {
    card: image("common/card", [0, 0, 172, 440]),
    uiDB: holder([86, 250, 0, 0], { touchable: false }),
    lblName: text([6, 262, 160, 32], {
      ...strong,
      text: "S{server=1}.{name=}",
      variables: true,
      size: "note",
      fit: "shrink",
    }),
    lblScore: text([6, 294, 160, 32], {
      ...strong,
      text: "{value=0}",
      variables: true,
      size: "label",
      color: "#ffd36a",
    }),
    nobody: text([6, 150, 160, 40], { ...strong, text: "虚位以待", size: "label", color: "#7f93b8" }),
    item: part<typeof ItemCell>("common/ItemCell", [40, 334, 104, 104], { scale: 0.88 }),
  },
  show: {
    uiDB: { isEmpty: ["no"] },
    lblName: { isEmpty: ["no"] },
    lblScore: { isEmpty: ["no"] },
    nobody: { isEmpty: ["yes"] },
  },
});

/**
 * Place 0 is the winner and stands 30 higher than the other two. The columns start at 0, 180 and
 * 360, and the last one ends at 532, the width of the page.
 */
const top = (place: number) =>
  part<typeof SkyWarRankPlayerItem>("SkyWar/SkyWarRankPlayerItem", [180 * place, place ? 30 : 0, 172, 440]);

/**
 * The medals are not part of the cards but are placed by hand, 4 to the right of and 8 above each
 * card's corner: the card at 180, 30 has its medal at 184, 22. Moving the cards means moving the
 * medals as well.
 */
export const SkyWarRankPlayerPage = component({
  size: [532, 640],
  children: {
    rank1: top(0),
    rank2: top(1),
    rank3: top(2),
    medal1: image("common/medal1", [4, -8, 60, 60]),
    medal2: image("common/medal2", [184, 22, 60, 60]),
    medal3: image("common/medal3", [364, 22, 60, 60]),
    lblDesc: text([0, 490, 532, 60], { ...label, align: "center" }),
    lblSelfScore: text([0, 560, 532, 44], {
      ...strong,
      text: "我的伤害：{value=0}",
      variables: true,
      size: "name",
    }),
  },
});

/**
 * The order matters: page 1 is the first place, 2 the second and 3 the third, while page 0 stands
 * for the rest. A place beyond the third therefore has to be set to "other".
 */
const medalPages = ["other", "first", "second", "third"] as const;
/**
 * Hides all three medals on "other". It refers to a controller named "c1", so it does not fit the
 * settlement entry, whose controller is "cIndex" and which colours the place number instead.
 */
const medalShow = {
  medal1: { c1: ["first"] },
  medal2: { c1: ["second"] },
  medal3: { c1: ["third"] },
} as const;

/**
 * Used twice: as an entry of the guild list and as the player's own guild below it. The medals
 * that the visibility rules name have to come from the spread rank marks.
 */
export const SkyWarRankGuildListItem = component({
  size: [532, 84],
  controllers: { c1: medalPages },
  children: {
    card: image("common/card", [0, 0, 532, 84]),
    ...rankMarks(14, 12),
    icon: loader([92, 10, 62, 62], { sizing: "fit" }),
    nameText: text([164, 0, 220, 80], {
      ...label,
      text: "{name=} Lv.{lv=1}",
      variables: true,
      fit: "shrink",
    }),
    scoreText: text([384, 0, 134, 80], {
      ...strong,
      text: "{value=0}",
      variables: true,
      size: "name",
      align: "right",
      color: "#ffd36a",
    }),
  },
  show: medalShow,
});

/**
 * The list ends at 530, the line stands at 540 and the own guild fills 552 to 636 of the 640. Five
 * entries of 84 with gaps of 6 fit whole, and a sixth would need 534. The notice is wider than the
 * page, so it starts at -14 to stay centred. It appears on "empty", while the own guild remains
 * visible.
 */
export const SkyWarRankGuildPage = component({
  size: [532, 640],
  controllers: { empty: ["no", "yes"] },
  children: {
    listRank: list([0, 0, 532, 530], { item: "SkyWar/SkyWarRankGuildListItem", gap: [0, 6], select: "none" }),
    emptyPage: part<typeof EmptyPage>("common/EmptyPage", [-14, 100, 560, 320], {
      icon: "SkyWar/noRanks",
      title: "还没有军团出手",
      on: { way: "none" },
    }),
    line: image("common/barSteel", [0, 540, 532, 4]),
    selfRank: part<typeof SkyWarRankGuildListItem>("SkyWar/SkyWarRankGuildListItem", [0, 552, 532, 84]),
  },
  show: { emptyPage: { empty: ["yes"] } },
});

/**
 * The loader has the size of both ranking pages, 532 by 640, so stretching does not distort them.
 * No controller ties the tabs to the loader; the game has to load the page that belongs to the
 * chosen tab.
 */
export const SkyWarRankView = component({
  size: [584, 860],
  children: {
    frame: dialogFrame([584, 860], "战场排行"),
    tab: list([26, 92, 532, 64], {
      item: "common/TabButton",
      flow: "row",
      gap: [8, 0],
      scroll: "none",
      select: "single",
    }),
    page: loader([26, 180, 532, 640], { sizing: "stretch" }),
  },
});

/** A player in the ranking after a boss has been beaten. "cIndex" is his place. */
export const SkySettlementItem = component({
  size: [512, 46],
  controllers: { cIndex: medalPages },
  children: {
    stripe: image("common/hollow", [0, 0, 512, 42]),
    placeTxt: text([10, 0, 46, 42], { ...strong, size: "label" }),
    lblName: text([66, 0, 290, 42], { ...label, fit: "shrink" }),
    lblScore: text([356, 0, 142, 42], {
      ...label,
      text: "{value=0}",
      variables: true,
      align: "right",
      color: "#ffd36a",
    }),
  },
  pages: {
    cIndex: {
      first: { placeTxt: { color: "#ffd36a" } },
      second: { placeTxt: { color: "#c3cede" } },
      third: { placeTxt: { color: "#d08a4e" } },
    },
  },
});

/**
 * Players and guilds use the same entry, and each list has room for six of them: 6 * 46 = 276. The
 * player's own score is a template that takes a number, but the line for the own guild has none
 * and needs its whole text set.
 */
export const SkyWarSettlementView = component({
  size: [572, 900],
  children: {
    frame: dialogFrame([572, 900], "首领倒下！", "GiftFrame"),
    playersTxt: text([32, 88, 300, 32], { ...label, text: "勇士榜" }),
    listPlayer: list([30, 122, 512, 276], { item: "SkyWar/SkySettlementItem", select: "none" }),
    lblSelfScore: text([32, 402, 508, 34], {
      ...label,
      text: "我的伤害：{value=0}",
      variables: true,
      color: "#00dc46",
    }),
    guildsTxt: text([32, 450, 300, 32], { ...label, text: "军团榜" }),
    listGuild: list([30, 484, 512, 276], { item: "SkyWar/SkySettlementItem", select: "none" }),
    lblSelfGuild: text([32, 764, 508, 34], { ...label, color: "#00dc46" }),
    lblCountdown: text([32, 816, 508, 44], {
      ...strong,
      text: "下一位首领将在{value=0}秒后现身",
      variables: true,
      size: "name",
    }),
  },
});

/** The reward for a certain damage to the boss. */
export const SkyBossRewardItem = component({
  size: [500, 92],
  children: {
    card: image("common/card", [0, 0, 500, 92]),
    title: text([14, 0, 200, 88], { ...strong, size: "name", fit: "shrink" }),
    listItem: list([226, 12, 260, 68], { ...plainRow, item: "common/SmallCell", align: "right" }),
  },
});

/**
 * "tallAs" names the list by its key, so both have to be renamed together. Four rewards of 92 with
 * gaps of 8 take 392 of the 460; a fifth would need 492.
 */
export const SkyWarBossRewardView = component({
  size: [560, 600],
  tallAs: ["list"],
  children: {
    frame: dialogFrame([560, 600], "伤害奖励"),
    list: list([30, 96, 500, 460], { item: "SkyWar/SkyBossRewardItem", gap: [0, 8], select: "none" }),
  },
});

/**
 * The notice has no controller and is not hidden at the start, unlike the one in the shops, so it
 * shows as soon as the window opens.
 */
export const SkyWarStarView = component({
  size: [584, 440],
  children: {
    frame: dialogFrame([584, 440], "群星榜"),
    emptyPage: part<typeof EmptyPage>("common/EmptyPage", [12, 104, 560, 320], {
      icon: "SkyWar/noStars",
      title: "星光正在汇聚，敬请期待",
      on: { way: "none" },
    }),
  },
});

// Settings for fights while the player is away

export const SkySwitch = buttonComponent({
  size: [480, 96],
  controllers: { button: ["up", "selected"], cLock: ["locked", "open"] },
  button: { mode: "check", press: "none", sound: "tab" },
  children: {
    card: image("common/card", [0, 0, 480, 96]),
    off: image("common/checkOff", [20, 25, 46, 46]),
    on: image("common/checkOn", [20, 25, 46, 46]),
    title: text([84, 0, 220, 92], { ...strong, size: "heading", align: "left" }),
    lblLock: text([300, 0, 164, 92], {
      ...label,
      text: "荣耀{value=0}级开启",
      variables: true,
      align: "right",
    }),
  },
  show: { off: { button: ["up"] }, on: { button: ["selected"] }, lblLock: { cLock: ["locked"] } },
});

/**
 * Both switches are the same component and get no title here, so the game has to name them. Their
 * "cLock" affects just the text with the required level; the check mark follows the button state
 * on its own.
 */
export const SkyWarHookView = component({
  size: [560, 420],
  children: {
    frame: dialogFrame([560, 420], "挂机设置"),
    hint: text([40, 88, 480, 60], {
      ...label,
      text: "先保存一次出战阵容，再让英雄们自己上阵",
      size: "note",
      align: "center",
    }),
    itemAuto: part<typeof SkySwitch>("SkyWar/SkySwitch", [40, 156, 480, 96]),
    itemOffline: part<typeof SkySwitch>("SkyWar/SkySwitch", [40, 264, 480, 96]),
  },
});
