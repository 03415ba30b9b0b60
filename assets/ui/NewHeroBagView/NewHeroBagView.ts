/*
 * Lays out the hero page with its four views, and the dialog that offers more places for heroes.
 * The page is cut into a head, a camp row, a content area and a row of tabs, and the lists of the
 * views lie on top of one another in the content area. The type controller decides which of them
 * is seen, so children may share a place as long as their pages differ. Boxes are computed from
 * these areas, so a change to one height moves what lies below it.
 */
import { column, middle, row } from "#kit/layout/boxes.ts";
import { button, buttonComponent, component, image, list, loader, part, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import { dialogFrame, placeGround, type EmptyPage } from "../common/frames.ts";
import { campTabs } from "../common/heroCards.ts";
import { cellDot } from "../common/dots.ts";

/** The pieces of a hero: how many the player has, and how many he needs. */
export const PieceCell = component({
  size: [108, 138],
  controllers: { c1: ["few", "enough"] },
  children: {
    frame: part("common/ItemCell", [2, 0, 104, 104]),
    pro1: part("common/BlueBar", [2, 110, 104, 24]),
    pro2: part("common/GreenBar", [2, 110, 104, 24]),
    imgRed: cellDot(106),
  },
  show: { pro1: { c1: ["few"] }, pro2: { c1: ["enough"] } },
});

/** A skin with its picture and the attributes that it adds. */
export const SkinCell = buttonComponent({
  size: [284, 330],
  controllers: { active: ["no", "yes"] },
  children: {
    card: image("common/card", [0, 0, 284, 330]),
    bg: loader([10, 10, 264, 236], { sizing: "fill" }),
    shade: image("common/hollow", [8, 250, 268, 66]),
    attr: text([16, 252, 252, 60], {
      size: "label",
      color: "#ffd36a",
      align: "center",
      valign: "middle",
      lineSpacing: 4,
    }),
    veil: image("NewHeroBagView/cardVeil", [2, 2, 280, 322]),
    lock: text([42, 108, 200, 40], {
      text: "未拥有",
      size: "button",
      bold: true,
      color: "#b9cbe8",
      outline: "#0b1220",
      align: "center",
      valign: "middle",
    }),
    imgRed: cellDot(284),
  },
  show: { veil: { active: ["no"] }, lock: { active: ["no"] } },
});

// The page leaves room for the upper and the lower bar of the home screen.
const [head, camps, page, tabs] = column([18, 120, 604, 876], [60, 70, "*", 58], 10);
/**
 * Four equal tabs with 6 between them share the 604 of the row.
 */
const [tab1, tab2, tab3, tab4] = row(tabs, ["*", "*", "*", "*"], 6);
/**
 * The skins have no camp filter, so their list also takes the camp row and the space of 10 below
 * it. It starts at 190 instead of 270 and is 658 + 70 + 10 = 738 high, so it still ends at 928
 * like the page.
 */
const skins: Box = [camps[0], camps[1], camps[2], page[3] + camps[3] + 10];

/**
 * The tabs stay at the lower edge on taller screens, together with the golden line. They get
 * neither a title nor a controller page here, so this declaration does not tie them to the pages
 * of type.
 */
const tab = (box: Box) => button("common/TabButton", box, { stick: "bottom" });
/**
 * Shared look of the texts in the head. "as const" keeps "middle" a literal type, which a plain
 * object would widen to string.
 */
const bold = { bold: true, valign: "middle" } as const;

/**
 * The head holds two sets of children in the same 60 of height: camp name, free places and team
 * buttons for the heroes, or the skin count and its two buttons for the skins. Check the show
 * table before moving one of them. heroList serves both "heroes" and "handbook". It starts 8 above
 * the page and is 8 taller, so its lower edge stays at 928. The lists grow with the screen.
 * "nothing" starts hidden and is missing from the show table, so no page of type brings it up.
 */
export const NewHeroBagView = component({
  size: [640, 1136],
  controllers: { type: ["heroes", "pieces", "handbook", "skins"] },
  children: {
    ground: image("common/ground", [0, 0, 640, 1136], { stick: ["width", "height"] }),
    place: placeGround("heroes"),

    campTxt: text([head[0] + 4, head[1], 150, 60], { size: "button", ...bold }),
    freeCount: text([180, head[1], 110, 60], { size: "name", color: "#9fb4d6", ...bold }),
    addBtn: button("common/PlusButton", [280, head[1], 60, 61]),
    btnSmall: button("common/CheckButton", [346, head[1] + 6, 160, 50]),
    editTeamBtn: button("common/BlueButton", [506, head[1], 116, 60], {
      title: "队伍",
      inside: { title: { size: "name" } },
    }),
    milestoneDes: text([head[0] + 4, head[1], 300, 60], {
      text: "已拥有皮肤 {count=0/0}",
      variables: true,
      size: "button",
      ...bold,
    }),
    skinGiftBtn: button("common/GoldButton", [332, head[1] - 2, 140, 64], {
      title: "皮肤礼包",
      inside: { title: { size: "name" } },
    }),
    milestoneBtn: button("common/BlueButton", [482, head[1] - 2, 140, 64], {
      title: "里程碑",
      inside: { title: { size: "name" } },
    }),

    campList: campTabs([camps[0] + 67, camps[1], 470, 70]),
    heroList: list([46, page[1] - 8, 570, page[3] + 8], {
      item: "common/HeroCard",
      free: "common/freeCell",
      flow: "grid",
      columns: 3,
      gap: [25, 10],
      margin: [9, 10, 0, 10],
      select: "none",
      stick: "height",
    }),
    pieceList: list(page, {
      item: "NewHeroBagView/PieceCell",
      free: "common/freeCell",
      flow: "grid",
      columns: 5,
      gap: [10, 16],
      margin: [12, 12, 12, 12],
      select: "none",
      stick: "height",
    }),
    heroSkinList: list(skins, {
      item: "NewHeroBagView/SkinCell",
      free: "common/freeCell",
      flow: "grid",
      columns: 2,
      gap: [16, 16],
      margin: [10, 10, 10, 10],
      select: "none",
      stick: "height",
    }),
    nothing: part<typeof EmptyPage>("common/EmptyPage", middle(page, 560, 400), {
      icon: "NewHeroBagView/empty",
      stick: "middle",
      visible: false,
    }),

    line: image("common/barGold", [0, 992, 640, 6], { stick: "bottom" }),
    tab1: tab(tab1),
    tab2: tab(tab2),
    tab3: tab(tab3),
    tab4: tab(tab4),
  },
  show: {
    campTxt: { type: ["heroes", "pieces", "handbook"] },
    freeCount: { type: ["heroes", "pieces", "handbook"] },
    addBtn: { type: ["heroes"] },
    btnSmall: { type: ["heroes", "handbook"] },
    editTeamBtn: { type: ["heroes"] },
    milestoneDes: { type: ["skins"] },
    milestoneBtn: { type: ["skins"] },
    skinGiftBtn: { type: ["skins"] },
    campList: { type: ["heroes", "pieces", "handbook"] },
    heroList: { type: ["heroes", "handbook"] },
    pieceList: { type: ["pieces"] },
    heroSkinList: { type: ["skins"] },
  },
});

/** The price for more places. */
export const RoomPrice = buttonComponent({
  size: [134, 66],
  children: {
    plate: image("common/buttonGold", [0, 0, 134, 66]),
    hollow: image("common/price", [9, 6, 116, 44]),
    icon: loader([14, 11, 34, 34]),
    cost: text([50, 5, 68, 44], { size: "name", bold: true, align: "center", valign: "middle" }),
  },
});

/** One of the ways to get more places for heroes. */
export const RoomCell = component({
  size: [516, 112],
  controllers: { type: ["plain", "price"] },
  children: {
    card: image("common/card", [0, 0, 516, 108]),
    icon: loader([18, 18, 72, 72]),
    title: text([106, 16, 250, 36], { size: "heading", bold: true, valign: "middle" }),
    dec: text([106, 54, 260, 32], { size: "note", color: "#9fb4d6", valign: "middle", fit: "shrink" }),
    btn: button("common/BlueButton", [366, 20, 134, 66], {
      title: "前往",
      inside: { title: { size: "name" } },
    }),
    costBtn: part<typeof RoomPrice>("NewHeroBagView/RoomPrice", [366, 20, 134, 66]),
  },
  show: { btn: { type: ["plain"] }, costBtn: { type: ["price"] } },
});

/**
 * The list does not scroll, so its height limits the number of ways. Three cells need 3 * 112 + 2
 * * 10 = 356 of the 370; a fourth would need 478.
 */
export const HeroBagCountView = component({
  size: [572, 500],
  children: {
    frame: dialogFrame([572, 500], "英雄格子不足"),
    list: list([28, 100, 516, 370], {
      item: "NewHeroBagView/RoomCell",
      gap: [0, 10],
      scroll: "none",
      select: "none",
    }),
  },
});
