/*
 * Lays out a room with two tabs, the crystal page with its cells, and the two dialogs for placing
 * a hero there or taking him out. The room itself is only a frame and a loader, and the crystal
 * page is built to the loader's size of 640 × 956. Lists and parts refer to the other components
 * by names such as "ResonatingCrystal/CellItem", so an export and the strings that mention it must
 * be renamed together. What a cell or dialog shows follows from its controllers, which are
 * declared here but not set.
 */
import { row } from "#kit/layout/boxes.ts";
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
import { tabbedFrame, tabStrip } from "../common/tabs.ts";
import { dialogFrame } from "../common/frames.ts";

/**
 * The two titles, the 2 handed to tabbedFrame and the two pages of InheritanceRoomMainView belong
 * together; another tab means a change in all three.
 */
export const RoomTabs = tabStrip(["英雄共鸣", "英雄契约"], { tabWidth: 170 });
/**
 * Takes the tabs by their component name and not through the constant above, so the compiler does
 * not notice when the two drift apart.
 */
const strip = tabbedFrame("ResonatingCrystal/RoomTabs", 2, "inheritance");
export const RoomFrame = strip;

const strong = { bold: true, outline: "#0b1220", valign: "middle" } as const;

/**
 * The loader is 180 shorter than the room, so a page of 956 leaves the lower strip of the frame
 * uncovered. It also follows the height, and a page has to cope with that through the "stick" of
 * its own children.
 */
export const InheritanceRoomMainView = component({
  size: [640, 1136],
  controllers: { page: ["0", "1"] },
  children: {
    frame: part<typeof RoomFrame>("ResonatingCrystal/RoomFrame", [0, 0, 640, 1136], {
      inside: { title: { text: "传承室" } },
    }),
    viewStack: loader([0, 0, 640, 956], { stick: "height" }),
  },
});

/** The places of the six guardians around the light. Below each guardian stands his level. */
const places = [
  [196, 236],
  [444, 236],
  [84, 376],
  [556, 376],
  [214, 446],
  [426, 446],
] as const;
/**
 * Each place yields two entries: the first gives mcGraph1 at (196, 236) and levelTxt1 in the box
 * [146, 242, 100, 28], centered below it. Object.fromEntries forgets the exact keys, so the cast
 * restores them for the type of the view. The cast is not checked against the places, so a seventh
 * place also needs a 7 in both unions.
 */
const guardians = Object.fromEntries(
  places.flatMap(([x, y], index) => [
    [`mcGraph${index + 1}`, holder([x, y, 0, 0])],
    [`levelTxt${index + 1}`, text([x - 50, y + 6, 100, 28], { size: "label", align: "center", ...strong })],
  ]),
) as Record<`mcGraph${1 | 2 | 3 | 4 | 5 | 6}`, ReturnType<typeof holder>> &
  Record<`levelTxt${1 | 2 | 3 | 4 | 5 | 6}`, ReturnType<typeof text>>;

/**
 * The column and its two texts share the box from 230 to 410 and are thus centered on 320. The
 * guardians stand in pairs around the same axis, for example 84 + 556 = 640, so moving one calls
 * for moving its partner. In the list, five cells of 106 with four gaps of 8 take 562 of the 584,
 * and a sixth column would not fit. The list ends at 938, inside the panel that ends at 950.
 */
export const ResonatingCrystalMainView = component({
  size: [640, 956],
  passive: true,
  children: {
    ground: image("ResonatingCrystal/hall", [0, 0, 640, 540]),
    column: image("ResonatingCrystal/column", [230, 60, 180, 400]),
    lightTxt: text([230, 224, 180, 66], { size: 46, color: "#fff3c9", align: "center", ...strong }),
    lightName: text([230, 284, 180, 30], {
      text: "光柱等级",
      size: "label",
      color: "#cfe0ff",
      align: "center",
      ...strong,
    }),
    ...guardians,
    tipsBtn: button("common/HelpButton", [562, 70, 60, 62]),
    tipsTxt: text([40, 494, 560, 32], { size: "label", color: "#cfe0ff", align: "center", ...strong }),
    panel: image("common/panel", [18, 534, 604, 416], { stick: "height" }),
    gridName: text([40, 546, 100, 46], { text: "共鸣槽", size: "name", ...strong }),
    gridTxt: text([140, 546, 120, 46], { size: "name", color: "#ffd36a", ...strong }),
    addBtn: button("common/BlueButton", [444, 542, 160, 62], {
      title: "解锁",
      inside: { title: { size: "name" } },
    }),
    heroList: list([28, 608, 584, 330], {
      item: "ResonatingCrystal/CellItem",
      flow: "grid",
      columns: 5,
      gap: [8, 12],
      margin: [8, 8, 4, 8],
      select: "none",
      stick: "height",
    }),
  },
});

/** A cell of the room. The states are those of its use. */
export const CellItem = buttonComponent({
  size: [106, 132],
  controllers: { state: ["locked", "forSale", "empty", "full", "cooling"] },
  children: {
    place: image("common/emptyCell", [1, 0, 104, 104]),
    shut: image("ResonatingCrystal/shut", [1, 0, 104, 104]),
    frame: part("common/HeroCell", [1, 0, 104, 104]),
    lock: image("common/locked", [25, 18, 56, 60]),
    plus: image("common/plus", [29, 26, 48, 48]),
    buyTxt: text([0, 104, 106, 28], {
      text: "可解锁",
      size: "note",
      color: "#ffd36a",
      align: "center",
      ...strong,
    }),
    freeTxt: text([0, 104, 106, 28], {
      text: "可放入",
      size: "note",
      color: "#3ecf8e",
      align: "center",
      ...strong,
    }),
    cdText: text([0, 40, 106, 28], { size: "label", color: "#4fd2ff", align: "center", ...strong }),
    coolTxt: text([0, 104, 106, 28], {
      text: "冷却中",
      size: "note",
      color: "#9fb4d6",
      align: "center",
      ...strong,
    }),
  },
  show: {
    place: { state: ["empty"] },
    shut: { state: ["locked", "forSale", "cooling"] },
    frame: { state: ["full"] },
    lock: { state: ["locked"] },
    plus: { state: ["forSale"] },
    buyTxt: { state: ["forSale"] },
    freeTxt: { state: ["empty"] },
    cdText: { state: ["cooling"] },
    coolTxt: { state: ["cooling"] },
  },
});

/**
 * Both dialogs below get their frame here, without naming a kind of frame, so they keep the same
 * default look.
 */
const framed = (width: number, height: number, title: string) => dialogFrame([width, height], title);

/**
 * The three controllers are independent, so a cell can be locked and selected at once. The mark of
 * the selection reaches 4 or so beyond the cell on each side, which the gaps of 14 in the list
 * below leave room for.
 */
export const ResonateHeroItem = buttonComponent({
  size: [110, 110],
  controllers: { button: ["up", "selected"], lock: ["locked", "free"], jiahao: ["no", "yes"] },
  children: {
    frame: part("common/HeroCell", [3, 2, 104, 104]),
    locked: image("common/locked", [26, 20, 56, 60]),
    plus: image("common/plus", [32, 28, 48, 48]),
    chosen: image("common/chosen", [-4, -5, 118, 118]),
  },
  show: {
    locked: { lock: ["locked"] },
    plus: { jiahao: ["yes"] },
    chosen: { button: ["selected"] },
  },
});

/**
 * The hollow and the list share one box and have to be moved or resized together. Four cells of
 * 110 with three gaps of 14 take 482 of the 524 across; the rest is for the margins.
 */
export const ResonateHeroSelectView = component({
  size: [580, 620],
  tallAs: ["list"],
  children: {
    frame: framed(580, 620, "选择英雄"),
    hollow: image("common/hollow", [28, 96, 524, 400]),
    list: list([28, 96, 524, 400], {
      item: "ResonatingCrystal/ResonateHeroItem",
      free: "common/freeCell",
      flow: "grid",
      columns: 4,
      gap: [14, 14],
      margin: [22, 18, 16, 16],
    }),
    confirmBtn: button("common/GoldButton", [170, 516, 240, 74], { title: "放入" }),
  },
});

/**
 * Two equal shares of 460 with 24 between them give 218 for each button. The result is typed as a
 * list of unknown length, hence the "!" where the boxes are used; two widths go in, so two boxes
 * come out.
 */
const [cancelBox, sureBox] = row([50, 348, 460, 72], ["*", "*"], 24);

/**
 * The cells and the level texts are centered on the same axes, 146 for the old state and 414 for
 * the new one, with the arrow halfway at 280. In "placed" the time and the cancel button
 * disappear, and the confirm button moves left from its column to x 161. Both "show" and "pages"
 * have to be adapted when a third type is added.
 */
export const ResonatingCrystalTipsView = component({
  size: [560, 450],
  controllers: { type: ["placed", "leaving"] },
  children: {
    frame: framed(560, 450, "英雄共鸣"),
    oldHeroItem: part("common/HeroCell", [94, 104, 104, 104]),
    arrow: image("common/arrow", [252, 128, 56, 56]),
    newHeroItem: part("common/HeroCell", [362, 104, 104, 104]),
    oldLevelTxt: text([76, 214, 140, 36], { size: "heading", align: "center", ...strong }),
    newLevelTxt: text([344, 214, 140, 36], { size: "heading", color: "#ffd36a", align: "center", ...strong }),
    tipsTxt: text([40, 262, 480, 34], { size: "label", align: "center", valign: "middle" }),
    timeTxt: text([40, 300, 480, 34], { size: "label", rich: true, align: "center", valign: "middle" }),
    btnCancel: button("common/BlueButton", cancelBox!, { title: "取消" }),
    btnConfirm: button("common/GoldButton", sureBox!, { title: "确定" }),
  },
  show: { timeTxt: { type: ["leaving"] }, btnCancel: { type: ["leaving"] } },
  pages: { type: { placed: { btnConfirm: { x: 161 } } } },
});
