/*
 * Puts five pages into one component and shows one of them at a time through the controller
 * "page". Most children carry the name of a group, and a rule for that group switches them all
 * together; the two children of the shop have no group and need a rule each. A new child without
 * group or rule would appear on all five pages. HeavenFrame, with the tabs and the title, lies
 * behind the pages and has a controller of its own, "tabIndex", with the same five numbers.
 * Heights assume a page of 1136, and "stick" says which edge or middle a child follows when the
 * height differs.
 */
import { button, component, group, image, list, part, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import { cornerHelp, headTop } from "../common/frames.ts";
import { tabbedFrame, tabStrip } from "../common/tabs.ts";
import type { Podium } from "../CommonPlus/podium.ts";
import { goodsRows, type ShopCounter } from "../Shop/counter.ts";
import type { GoldBar } from "../common/values.ts";
import type { ConditionStar, RankRow, SummonOne, SummonTen, WishItem } from "./cells.ts";
import type { ZoneComView, ZoneLand } from "./map.ts";

/**
 * The order of the labels is the order of the pages "0" to "4" in Heavenstage: dungeon, summoning,
 * suits, ranking, shop. Moving a label means moving the page rules as well. Five tabs of 116 take
 * 580 of the width of 640.
 */
export const HeavenTabs = tabStrip(["副本", "祈愿", "图鉴", "排行", "商店"], { tabWidth: 116 });

/**
 * The path must match the exported HeavenTabs, and the 5 equals its number of labels. Only the
 * children are taken over below; HeavenFrame declares the controllers itself.
 */
const frame = tabbedFrame("HeavenZone/HeavenTabs", 5, "blood");

/** The pages that show money need the space of the title, so "cShowTitle" hides it there. */
export const HeavenFrame = component({
  size: [640, 1136],
  passive: true,
  controllers: { tabIndex: ["0", "1", "2", "3", "4"], cShowTitle: ["money", "title"] },
  children: { ...frame.children },
});

/**
 * It does not shrink long texts. Those that may outgrow their box, such as the conditions and the
 * fight value, add "fit" themselves.
 */
const strong = { bold: true, outline: "#0b1220", valign: "middle" } as const;
/**
 * Holds the lower part of a page together: everything that uses it moves by the same distance on a
 * taller screen, so plates and the texts on them stay aligned.
 */
const low = { stick: "bottom" } as const;
/**
 * The string must equal the key of the group() child in Heavenstage, since the page rule names
 * that key. The group only hides or shows its members together. It does not choose between
 * "findChapterBtn" and "backBtn", which share a box, nor between "paidTxt" and "scRewardList".
 */
const dungeon = { group: "dungeon" } as const;
/**
 * Unlike the other groups it brings a "stick" of its own. Children at the foot therefore spread
 * "low" after it, and the later "bottom" replaces "middle"; in the opposite order they would float
 * with the altar and drift away from the lower edge.
 */
const summon = { group: "summon", stick: "middle" } as const;
/**
 * It sets no "stick", so each child decides for itself: the title stays where it is, while both
 * lists grow with the height.
 */
const suits = { group: "suits" } as const;
/**
 * As with the suits, the children bring their own "stick". The list grows with the height and the
 * player's own line keeps to the bottom, so the two stay apart.
 */
const ranking = { group: "ranking" } as const;

/**
 * Used for the three narrow buttons, 150 wide, whose titles get the size "name" in place of the
 * button's own.
 */
const small = { inside: { title: { size: "name" } } } as const;
/**
 * It takes no group, so the caller spreads the result together with "suits" or "ranking". Without
 * that, both titles would be shown on each page at the same place. The dungeon does not use it,
 * because its title has to leave room for the button at the left.
 */
const heading = (title: string) =>
  text([18, headTop, 604, 56], { ...strong, text: title, size: "title", color: "#eaf1ff", align: "center" });

/**
 * Lines count from 0 and are 40 apart, so the three stars start at 690, 730 and 770. A star is 36
 * high and its text 40, starting 2 higher, so both have their middle at 708 on the first line.
 */
const star = (line: number) =>
  part<typeof ConditionStar>("HeavenZone/ConditionStar", [38, 690 + 40 * line, 36, 36], {
    ...low,
    ...dungeon,
  });
/**
 * Starts at 82, to the right of the star that ends at 38 + 36 = 74, and ends at 612, inside the
 * plate that ends at 622. The third line ends at 808, just above the remaining time at 812. The
 * line must be the same as that of the star beside it: "n25" goes with "star1", "n27" with "star2"
 * and "n29" with "star3".
 */
const condition = (line: number) =>
  text([82, 688 + 40 * line, 530, 40], { ...strong, size: "name", fit: "shrink", ...low, ...dungeon });

/**
 * The four wishes stand in pairs around the altar. With a width of 130 the left ones end at 148
 * and the right ones start at 492, while the altar covers 150 to 490. All of them stick to the
 * middle through "summon", so they move together with it.
 */
const wish = (x: number, y: number) => part<typeof WishItem>("HeavenZone/WishItem", [x, y, 130, 166], summon);

/**
 * The plate behind the star, the bar and the chests. It ends at 628, which leaves 8 above the
 * plate of the stage at 636; the chests, from 532 to 624, have to stay within it.
 */
const boxes: Box = [18, 524, 604, 104];

/** The blood dungeon, the summoning of blood weapons, all suits, the ranking and the shop. */
export const Heavenstage = component({
  size: [640, 1136],
  controllers: { page: ["0", "1", "2", "3", "4"] },
  children: {
    frame: part<typeof HeavenFrame>("HeavenZone/HeavenFrame", [0, 0, 640, 1136], {
      inside: { title: { text: "血脉副本" } },
    }),

    // The dungeon
    zoneLand: part<typeof ZoneLand>("HeavenZone/ZoneLand", [0, 94, 640, 422], {
      ...dungeon,
      stick: "height",
    }),
    zoneCom: part<typeof ZoneComView>("HeavenZone/ZoneComView", [0, 78, 640, 438], {
      ...dungeon,
      stick: "middle",
    }),
    chapterTxt: text([190, headTop, 260, 56], {
      ...strong,
      size: "title",
      align: "center",
      ...dungeon,
    }),
    findChapterBtn: button("common/BlueButton", [18, headTop, 150, 62], {
      title: "章节",
      ...small,
      ...dungeon,
    }),
    backBtn: button("common/BlueButton", [18, headTop, 150, 62], { title: "返回", ...small, ...dungeon }),
    btnHelp: { ...cornerHelp(), ...dungeon },
    boxPlate: image("common/hollow", boxes, { ...low, ...dungeon }),
    boxStar: image("HeavenZone/star", [32, 536, 44, 44], { ...low, ...dungeon }),
    bxTxt: text([20, 580, 84, 34], {
      ...strong,
      size: "name",
      color: "#ffd36a",
      align: "center",
      ...low,
      ...dungeon,
    }),
    bxProgress1: part<typeof GoldBar>("common/GoldBar", [104, 552, 466, 24], {
      ...low,
      ...dungeon,
      inside: { title: { alpha: 0 } },
    }),
    bxList: list([217, 532, 396, 92], {
      item: "HeavenZone/BaoXiangItem",
      flow: "row",
      gap: [71, 0],
      scroll: "none",
      select: "none",
      ...low,
      ...dungeon,
    }),
    stagePlate: image("common/panel", [18, 636, 604, 306], { ...low, ...dungeon }),
    curGroupTxt: text([40, 646, 200, 40], {
      ...strong,
      size: "button",
      ...low,
      ...dungeon,
    }),
    powerIcon: image("HeavenZone/power", [390, 648, 36, 36], { ...low, ...dungeon }),
    powerTxt: text([250, 646, 138, 40], {
      ...strong,
      text: "推荐战力",
      size: "label",
      color: "#9fb4d6",
      align: "right",
      ...low,
      ...dungeon,
    }),
    fightValueTxt: text([430, 646, 176, 40], {
      ...strong,
      size: "button",
      fit: "shrink",
      ...low,
      ...dungeon,
    }),
    star1: star(0),
    star2: star(1),
    star3: star(2),
    n25: condition(0),
    n27: condition(1),
    n29: condition(2),
    paidTxt: text([38, 822, 320, 112], {
      ...strong,
      text: "首通奖励已领取\n再次挑战没有奖励",
      size: "label",
      color: "#9fb4d6",
      lineSpacing: 8,
      ...low,
      ...dungeon,
    }),
    scRewardList: list([38, 822, 320, 112], {
      item: "common/ItemCell",
      flow: "row",
      gap: [8, 0],
      scroll: "none",
      select: "none",
      ...low,
      ...dungeon,
    }),
    leftTimeTxt: text([352, 812, 262, 32], {
      ...strong,
      size: "note",
      color: "#cfe0ff",
      align: "center",
      fit: "shrink",
      ...low,
      ...dungeon,
    }),
    fightBtn: button("common/GoldButton", [374, 846, 228, 82], { title: "挑战", ...low, ...dungeon }),
    dungeon: group(),

    // Summoning
    altar: image("HeavenZone/altar", [150, 112, 340, 340], summon),
    equipCom1: wish(18, 100),
    equipCom2: wish(492, 100),
    equipCom3: wish(18, 290),
    equipCom4: wish(492, 290),
    wishTxt: text([120, 462, 400, 34], {
      ...strong,
      text: "许愿的血脉武器更容易出现",
      size: "label",
      color: "#cfe0ff",
      align: "center",
      ...summon,
    }),
    gailvBtn: button("common/SteelButton", [245, 504, 150, 60], { title: "概率", ...small, ...summon }),
    pointPlate: image("common/hollow", [18, 590, 604, 186], { ...summon, ...low }),
    pointTxt: text([36, 598, 130, 36], {
      ...strong,
      text: "祈愿积分",
      size: "label",
      ...summon,
      ...low,
    }),
    bxProgress2: part<typeof GoldBar>("common/GoldBar", [166, 604, 436, 24], { ...summon, ...low }),
    bxList2: list([62, 660, 540, 100], {
      item: "HeavenZone/BaoXiangItem",
      flow: "row",
      gap: [60, 0],
      margin: [0, 4, 0, 0],
      scroll: "none",
      select: "none",
      ...summon,
      ...low,
    }),
    qyBtn1: part<typeof SummonOne>("HeavenZone/SummonOne", [30, 812, 280, 92], {
      title: "祈愿1次",
      ...summon,
      ...low,
    }),
    qyBtn2: part<typeof SummonTen>("HeavenZone/SummonTen", [330, 812, 280, 92], {
      title: "祈愿10次",
      ...summon,
      ...low,
    }),
    summon: group(),

    // All suits
    suitTitle: { ...heading("血脉图鉴"), ...suits },
    suitNameList: list([18, 84, 126, 856], {
      item: "HeavenZone/SuitNameItem",
      gap: [0, 8],
      select: "single",
      stick: "height",
      ...suits,
    }),
    suitList: list([158, 84, 464, 856], {
      item: "HeavenZone/SuitItem",
      gap: [0, 8],
      select: "none",
      stick: "height",
      ...suits,
    }),
    suits: group(),

    // The ranking
    rankTitle: { ...heading("血脉排行"), ...ranking },
    podium: part<typeof Podium>("CommonPlus/Podium", [18, 62, 604, 404], ranking),
    rankList: list([18, 470, 604, 364], {
      item: "HeavenZone/RankRow",
      gap: [0, 6],
      select: "none",
      stick: "height",
      ...ranking,
    }),
    noRankTxt: text([60, 590, 520, 60], {
      text: "还没有人上榜，第一名等你来拿！",
      size: "name",
      color: "#b9cbe8",
      align: "center",
      ...ranking,
    }),
    myLine: image("common/barGold", [18, 838, 604, 6], { ...low, ...ranking }),
    myRank: part<typeof RankRow>("HeavenZone/RankRow", [18, 848, 604, 96], { ...low, ...ranking }),
    ranking: group(),

    // The shop
    counter: part<typeof ShopCounter>("Shop/ShopCounter", [0, 70, 640, 250]),
    guildShopList: goodsRows([18, 332, 604, 608]),
  },
  show: {
    dungeon: { page: ["0"] },
    summon: { page: ["1"] },
    suits: { page: ["2"] },
    ranking: { page: ["3"] },
    counter: { page: ["4"] },
    guildShopList: { page: ["4"] },
  },
});
