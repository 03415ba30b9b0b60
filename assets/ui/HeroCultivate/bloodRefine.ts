/*
 * Lays out the refining of a blood weapon: the weapon on top, two lists of attribute rows side by
 * side, then costs and buttons. A row has two independent controllers. `type` chooses between a
 * gain, a loss and the lock, with "new" showing none of them, and `color` chooses one of four
 * bars. Rows, bars and locks are found by their paths, so their export names are part of the
 * layout.
 */
import {
  button,
  buttonComponent,
  component,
  image,
  list,
  part,
  progressComponent,
  text,
} from "#kit/layout/layout.ts";
import type { ItemFrame } from "../common/cells.ts";
import type { CostLabel } from "../common/costs.ts";
import { dialogFrame } from "../common/frames.ts";

const strong = { bold: true, outline: "#0b1220", valign: "middle" } as const;

/** A bar that compares a value with the highest possible one. */
const stage = (color: string) =>
  progressComponent({
    size: [226, 26],
    passive: true,
    children: {
      track: image("common/barTrack", [0, 0, 226, 26]),
      bar: image(`common/bar${color}`, [3, 3, 220, 20]),
      title: text([0, 0, 226, 26], { ...strong, size: "note", align: "center" }),
    },
  });
/**
 * The number is the page of `color` in RefineRow on which the bar appears, and the word completes
 * the picture's name, here "common/barGreen". The four differ in nothing else. A further colour
 * needs an export here as well as a page, a child and a `show` entry in the row.
 */
export const RefineStage0 = stage("Green");
export const RefineStage1 = stage("Blue");
export const RefineStage2 = stage("Magic");
export const RefineStage3 = stage("Gold");

/**
 * Shared by the four bars, of which one is visible at a time. Its size repeats that of the stage
 * component, and 12 + 226 + 12 fills the row's width of 250.
 */
const bar = [12, 52, 226, 26] as const;

/** An attribute that can be refined, with its present value or the one after refining. */
export const RefineRow = component({
  size: [250, 92],
  controllers: { type: ["higher", "lower", "saved", "new"], color: ["0", "1", "2", "3"] },
  children: {
    card: image("common/card", [0, 0, 250, 88]),
    labAttr: text([14, 6, 140, 42], { ...strong, size: "name" }),
    labAddValue: text([140, 6, 98, 42], { ...strong, size: "label", color: "#3ecf8e", align: "right" }),
    labSubValue: text([140, 6, 98, 42], { ...strong, size: "label", color: "#ff5a4e", align: "right" }),
    btnLock: button("HeroCultivate/LockButton", [178, -4, 68, 60]),
    progress0: part<typeof RefineStage0>("HeroCultivate/RefineStage0", bar),
    progress1: part<typeof RefineStage1>("HeroCultivate/RefineStage1", bar),
    progress2: part<typeof RefineStage2>("HeroCultivate/RefineStage2", bar),
    progress3: part<typeof RefineStage3>("HeroCultivate/RefineStage3", bar),
  },
  show: {
    labAddValue: { type: ["higher"] },
    labSubValue: { type: ["lower"] },
    btnLock: { type: ["saved"] },
    progress0: { color: ["0"] },
    progress1: { color: ["1"] },
    progress2: { color: ["2"] },
    progress3: { color: ["3"] },
  },
});

/**
 * Used for both lists, so that present and refined values line up row by row. Without scrolling,
 * the height of 190 holds two rows: 2 * 92 + 4 = 188.
 */
const rows = { item: "HeroCultivate/RefineRow", gap: [0, 4], scroll: "none", select: "none" } as const;
/**
 * The costs at 40, 210 and 380 are 150 wide with gaps of 20, and stand below the lists, which end
 * at 274 + 190 = 464.
 */
const cost = (x: number) => part<typeof CostLabel>("common/CostLabel", [x, 490, 150, 40]);
/**
 * Takes the x and the width of 250 of the list below it, so a heading is centred over its column;
 * moving a list means moving its heading.
 */
const heading = (x: number, title: string) =>
  text([x, 230, 250, 36], { ...strong, text: title, size: "name", color: "#9fb4d6", align: "center" });

/** Refines the attributes of a blood weapon. The present ones stand on the left, the result on the right. */
export const BloodWeaponRefineView = component({
  size: [560, 660],
  controllers: { type: ["0", "1", "refine"] },
  children: {
    frame: dialogFrame([560, 660], "血脉洗练"),
    btnHelp: button("common/HelpButton", [34, 92, 60, 62]),
    itemCom: part<typeof RefinedWeapon>("HeroCultivate/RefinedWeapon", [116, 96, 104, 104]),
    labName: text([238, 92, 290, 40], { ...strong, size: "heading", fit: "shrink" }),
    scoreTxt: text([238, 132, 60, 34], { text: "评分", size: "label", color: "#9fb4d6", valign: "middle" }),
    labScore: text([290, 132, 200, 34], { ...strong, size: "name", color: "#ffd36a" }),
    labAttr: text([238, 166, 290, 36], { ...strong, size: "name" }),
    prevTxt: heading(24, "当前属性"),
    nextTxt: heading(286, "洗练结果"),
    listPrev: list([24, 274, 250, 190], rows),
    listNext: list([286, 274, 250, 190], rows),
    labCost1: cost(40),
    labCost2: cost(210),
    labCost3: cost(380),
    btnSave: button("common/BlueButton", [50, 552, 200, 74], { title: "保存" }),
    btnRefine: button("common/GoldButton", [310, 552, 200, 74], { title: "洗练" }),
  },
});

/**
 * May stand below the view that contains it, because the view mentions it only as a type and by
 * its path. Reading the value itself up there would fail while the module loads.
 */
export const RefinedWeapon = component({
  size: [104, 104],
  passive: true,
  children: { frame: part<typeof ItemFrame>("common/ItemFrame", [0, 0, 104, 104]) },
});

/** Locks an attribute, so that refining does not replace it by another kind. */
export const LockButton = buttonComponent({
  size: [68, 60],
  controllers: { button: ["up", "selected"] },
  button: { mode: "check" },
  children: {
    open: image("HeroCultivate/unlocked", [14, 8, 42, 42]),
    shut: image("HeroCultivate/lockedAttribute", [14, 8, 42, 42]),
  },
  show: { open: { button: ["up"] }, shut: { button: ["selected"] } },
});
