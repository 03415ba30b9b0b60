/*
 * Lays out five dialogs around souls: a seat to challenge for, the next level of a soul, the
 * exchange of cards, the total benefits, and the notice of a new holder. Small functions build the
 * groups of children that recur, and the views spread or name their results among their own
 * children. Controllers then pick between children that share a place, so the seat dialog shows a
 * button or one of two texts at its foot, depending on its state. Positions are fixed numbers
 * within a dialog, so moving one group means checking its neighbours too.
 */
import { button, component, image, list, loader, part, text } from "#kit/layout/layout.ts";
import type { ItemCell } from "../common/cells.ts";
import type { CostLabel } from "../common/costs.ts";
import { dialogFrame, type EmptyPage } from "../common/frames.ts";
import type { SeatCell, SoulCard } from "./cells.ts";

/**
 * The base for texts in the dialogs, though not in the notice. It sets no horizontal alignment, so
 * the texts that need centring or the right edge ask for it themselves.
 */
const clear = { bold: true, valign: "middle" } as const;
/**
 * For lines whose text may carry markup. The texts for races spread this too but switch `rich` off
 * again, which works because later keys win over spread ones.
 */
const line = { ...clear, size: "name", color: "#cfe0ff", rich: true } as const;
/**
 * For help texts that run over several lines, hence the spacing and the lack of bold.
 */
const faint = { size: "label", color: "#9fb4d6", lineSpacing: 6 } as const;
/**
 * Shared by the three dialogs that are 600 wide. The other two are 560 wide and state their sizes
 * themselves, so a change here does not reach them.
 */
const width = 600;

/** Texts beside a soul's picture: the attributes that it gives, and the heroes who get them. */
const gives = (x: number, y: number) => {
  // Leaves 30 free at the right edge of a 600 wide dialog: x = 254 gives 600 - 254 - 30 = 316, and
  // x = 244 gives 326. The group ends 204 below y, so with y = 164 it stops at 368, just above the
  // first row of values at 374. The keys returned here become names of children, so a view that
  // spreads the group must not use them for anything else.
  const wide = width - x - 30;
  return {
    stateTxt: text([x, y, wide, 34], line),
    raceTxt: text([x, y + 38, wide, 56], { ...line, rich: false, color: "#9fb4d6", fit: "shrink" }),
    addAtt0: text([x, y + 98, wide, 34], line),
    addAtt1: text([x, y + 134, wide, 34], line),
    addAtt2: text([x, y + 170, wide, 34], line),
  };
};

/** A seat: its holder, its benefits, and a button to challenge for it. */
export const ArmySoulStateView = component({
  size: [width, 880],
  controllers: { state: ["open", "protected", "own"] },
  children: {
    frame: dialogFrame([width, 880]),
    soul: part<typeof SeatCell>("ArmySoul/SeatCell", [32, 92, 200, 270], { touchable: false }),
    ...gives(254, 100),
    timeTxt: text([254, 314, 316, 40], { ...clear, size: "heading", color: "#8fc0ff" }),
    lineupPanel: image("common/hollow", [28, 376, 544, 166]),
    lineupTxt: text([44, 384, 512, 36], { ...clear, text: "守护阵容", size: "name", color: "#cfe0ff" }),
    heroList: list([42, 428, 660, 104], {
      item: "common/HeroCell",
      flow: "row",
      gap: [6, 0],
      scroll: "none",
      select: "none",
      scale: 0.79,
      touchable: false,
    }),
    helpTxt: text([36, 556, 528, 210], faint),
    battleBtn: button("common/GoldButton", [180, 784, 240, 72], { title: "挑战" }),
    ownTxt: text([100, 784, 400, 66], { ...clear, text: "这是你的王位", size: "heading", align: "center" }),
    protectedTxt: text([100, 784, 400, 66], {
      ...clear,
      text: "新王刚刚登位，稍后再来",
      size: "heading",
      align: "center",
    }),
  },
  show: {
    battleBtn: { state: ["open"] },
    protectedTxt: { state: ["protected"] },
    ownTxt: { state: ["own"] },
  },
});

/**
 * Builds one row that compares a value now with the value after the next level. The arrow is 34
 * high in a row of 56, so an offset of 11 centres it. At the highest level the arrow and the next
 * value are hidden, while the plate and the current value stay.
 */
const gain = (y: number) => ({
  back: image("common/hollow", [28, y, 544, 56]),
  now: text([100, y, 190, 54], { ...clear, size: "heading" }),
  arrow: image("ArmySoul/next", [290, y + 11, 34, 34]),
  next: text([340, y, 220, 54], { ...clear, size: "heading", color: "#3ecf8e" }),
});
/**
 * The first row covers 374 to 430, which leaves a gap of 8 before the second at 438. The icons are
 * placed separately in the view, 8 below the top of their row, so they have to be moved along with
 * it. Both rows return the same keys, which is why the view gives the pieces their own names
 * instead of spreading them.
 */
const [attack, life] = [gain(374), gain(438)];

/** The next level of a soul. */
export const ArmySoulLvUpView = component({
  size: [width, 680],
  controllers: { level: ["rising", "highest"] },
  children: {
    frame: dialogFrame([width, 680]),
    card: part<typeof SoulCard>("ArmySoul/SoulCard", [40, 96, 180, 250], { touchable: false }),
    gradeTxt: text([244, 96, 326, 34], { ...clear, size: "name", color: "#ffd36a" }),
    levelTxt: text([244, 130, 326, 34], line),
    ...gives(244, 164),
    attackBack: attack.back,
    attackIcon: loader([46, 382, 40, 40]),
    attackTxt: attack.now,
    attackArrow: attack.arrow,
    nextAttackTxt: attack.next,
    lifeBack: life.back,
    lifeIcon: loader([46, 446, 40, 40]),
    lifeTxt: life.now,
    lifeArrow: life.arrow,
    nextLifeTxt: life.next,
    cost0: part<typeof CostLabel>("common/CostLabel", [128, 512, 170, 44]),
    cost1: part<typeof CostLabel>("common/CostLabel", [320, 512, 170, 44]),
    upBtn: button("common/GoldButton", [180, 576, 240, 72], { title: "升级" }),
    highestTxt: text([100, 560, 400, 66], {
      ...clear,
      text: "已达到最高等级",
      size: "heading",
      color: "#ffd36a",
      align: "center",
    }),
  },
  show: {
    attackArrow: { level: ["rising"] },
    nextAttackTxt: { level: ["rising"] },
    lifeArrow: { level: ["rising"] },
    nextLifeTxt: { level: ["rising"] },
    cost0: { level: ["rising"] },
    cost1: { level: ["rising"] },
    upBtn: { level: ["rising"] },
    highestTxt: { level: ["highest"] },
  },
});

/**
 * Starts hidden and has the same box as the empty place behind it, so the place shows until a cell
 * is made visible. The view's `bag` controller does not govern it. With x = 130 and x = 366 the
 * two cells lie 130 from either edge of the dialog, and the arrow sits in the middle between them.
 */
const preview = (x: number) =>
  part<typeof ItemCell>("common/ItemCell", [x, 100, 104, 104], { visible: false });
/**
 * Must keep the same position and size as the preview above it, and must come before it among the
 * children, so that a visible preview covers it.
 */
const place = (x: number) => image("common/emptyCell", [x, 100, 104, 104]);

/** Turns cards of souls into fragments. The fragments can be used for any soul of the same quality. */
export const ArmySoulChangeView = component({
  size: [width, 860],
  tallAs: ["bagList", "nullImg"],
  controllers: { bag: ["some", "empty"] },
  children: {
    frame: dialogFrame([width, 860], "军魂置换"),
    cardPlace: place(130),
    card: preview(130),
    arrow: image("ArmySoul/next", [274, 126, 52, 52]),
    resultPlace: place(366),
    result: preview(366),
    cardTxt: text([72, 210, 220, 34], { ...clear, size: "label", color: "#cfe0ff", align: "center" }),
    resultTxt: text([308, 210, 220, 34], { ...clear, size: "label", color: "#cfe0ff", align: "center" }),
    helpTxt: text([40, 254, 520, 100], faint),
    listBack: image("common/hollow", [26, 360, 548, 386]),
    bagList: list([34, 366, 532, 374], {
      item: "common/ItemCell",
      flow: "grid",
      columns: 4,
      gap: [20, 14],
      margin: [20, 12, 20, 12],
      select: "none",
    }),
    nullImg: part<typeof EmptyPage>("common/EmptyPage", [20, 366, 560, 400], {
      inside: { icon: { icon: "ArmySoul/noCards" }, title: { text: "背包里还没有军魂卡" } },
      on: { way: "none" },
    }),
    changeBtn: button("common/GoldButton", [180, 762, 240, 72], { title: "置换" }),
  },
  show: {
    bagList: { bag: ["some"] },
    changeBtn: { bag: ["some"] },
    nullImg: { bag: ["empty"] },
  },
});

/**
 * One line for a total. With y = 140 and y = 202 the two lines leave 8 free above and below within
 * their common plate, which reaches from 132 to 260. The icons stand 4 below the top of their line
 * and are placed by separate numbers.
 */
const sum = (y: number) => text([96, y, 400, 50], { ...clear, size: "heading" });

/** The total benefits of the player's souls, and his seat. */
export const ArmyDetailView = component({
  size: [560, 560],
  children: {
    frame: dialogFrame([560, 560], "军魂加成"),
    allTxt: text([36, 88, 488, 40], { ...clear, text: "全部英雄", size: "name", color: "#9fb4d6" }),
    allBack: image("common/hollow", [28, 132, 504, 128]),
    attackIcon: loader([46, 144, 40, 40]),
    attackTxt: sum(140),
    lifeIcon: loader([46, 206, 40, 40]),
    lifeTxt: sum(202),
    heldTxt: text([36, 274, 488, 40], { ...clear, text: "占领的王位", size: "name", color: "#9fb4d6" }),
    heldBack: image("common/hollow", [28, 318, 504, 206]),
    nameTxt: text([46, 328, 200, 44], { ...clear, size: "heading" }),
    raceTxt: text([250, 328, 264, 44], {
      ...line,
      rich: false,
      color: "#9fb4d6",
      align: "right",
      fit: "shrink",
    }),
    addAtt0: text([46, 380, 468, 40], line),
    addAtt1: text([46, 424, 468, 40], line),
    addAtt2: text([46, 468, 468, 40], line),
  },
});

/**
 * Adds an outline to the usual look, because these texts lie directly on a picture instead of a
 * dialog frame. The boxes are centred on x = 280, half the width of the view: 110 + 340 / 2 = 280,
 * for example.
 */
const cheer = { bold: true, outline: "#0b1220", align: "center", valign: "middle", fit: "shrink" } as const;

/** Announces that somebody has taken a seat. */
export const ArmyNoticeView = component({
  size: [560, 680],
  children: {
    back: loader([0, 0, 560, 620], { sizing: "none" }),
    newsTxt: text([130, 130, 300, 50], { ...cheer, text: "新王登位", size: "title", color: "#ffd36a" }),
    nameTxt: text([110, 236, 340, 60], { ...cheer, size: "title" }),
    doesTxt: text([130, 306, 300, 44], { ...cheer, text: "占领了王位", size: "name", color: "#cfe0ff" }),
    seatTxt: text([110, 360, 340, 60], { ...cheer, size: "title", color: "#ffd36a" }),
    hint: part("common/TapToClose", [-40, 640, 640, 30]),
  },
});
