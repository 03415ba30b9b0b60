/*
 * Defines the dialogs that open around hero management: three confirmations, a sheet of facts
 * about a hero, and a list of further attributes. The confirmations share their size, their list
 * of returned goods and their answer buttons through constants, so a change there reaches several
 * dialogs at once. The hero sheet is composed of small cells that its lists name by path, and the
 * controller `c1` reduces it step by step for heroes with less to show.
 */
import { row } from "#kit/layout/boxes.ts";
import {
  button,
  buttonComponent,
  component,
  holder,
  image,
  labelComponent,
  list,
  loader,
  part,
  text,
} from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import type { EquipSlot } from "../common/heroCards.ts";
import { dialogFrame } from "../common/frames.ts";
import { strong } from "../common/looks.ts";

/**
 * The frame does not learn the size from its component, so each dialog states width and height
 * twice, and the two must agree.
 */
const framed = (width: number, height: number, title: string) => dialogFrame([width, height], title);
/**
 * Four columns in a width of 504, less 32 for the side margins and 48 for the gaps, leave 424, or
 * at most 106 for a cell.
 */
const items = (box: Box) =>
  list(box, {
    item: "common/ItemCell",
    free: "common/freeCell",
    flow: "grid",
    columns: 4,
    gap: [16, 16],
    margin: [20, 16, 16, 16],
    select: "none",
  });
/**
 * Two equal shares: (460 - 24) / 2 = 218 each. The `!` where the boxes are used only satisfies the
 * type checker and tests nothing at run time.
 */
const [cancelBox, sureBox] = row([50, 470, 460, 72], ["*", "*"], 24);
/**
 * Both dismissal dialogs spread the whole pair. The reset dialog takes only `btnCancel`, because
 * its confirming button depends on the kind of reset.
 */
const answers = {
  btnCancel: button("common/BlueButton", cancelBox!, { title: "取消" }),
  btnConfirm: button("common/GoldButton", sureBox!, { title: "确定" }),
};
/**
 * Leaves room for two lines; a line break in the words is kept, as the automatic dismissal uses
 * it.
 */
const question = (words: string) =>
  text([40, 90, 480, 60], { text: words, size: "name", align: "center", lineSpacing: 4, valign: "middle" });
/**
 * The plate and its list repeat the same box, so change both together. The keys become names of
 * children, and `show` rules in the dialogs refer to them.
 */
const returns = { hollow: image("common/hollow", [28, 156, 504, 296]), listItem: items([28, 156, 504, 296]) };

/**
 * Has no controllers: the question, the goods and both answers always stand together.
 */
export const HeroManagementFiredTips = component({
  size: [560, 570],
  children: {
    frame: framed(560, 570, "解雇英雄"),
    content: question("解雇后英雄将离开，并返还以下材料"),
    ...returns,
    ...answers,
  },
});

/**
 * `type` swaps the list for a text in the middle of the plate. The plate itself and both buttons
 * have no rule and stay in either case. The 10 heroes and the 3 stars are plain words in the
 * question, so they must be edited whenever the actual selection changes.
 */
export const HeroManagementAutoFiredTips = component({
  size: [560, 570],
  controllers: { type: ["nothing", "some"] },
  children: {
    frame: framed(560, 570, "一键解雇"),
    content: question("解雇所有闲置的低星英雄，\n每个阵营保留10名3星英雄"),
    ...returns,
    noneTxt: text([40, 280, 480, 44], {
      text: "没有可以解雇的英雄",
      size: "name",
      color: "#9fb4d6",
      align: "center",
      valign: "middle",
    }),
    ...answers,
  },
  show: { listItem: { type: ["some"] }, noneTxt: { type: ["nothing"] } },
});

/**
 * Three buttons share `sureBox`, and the rules leave exactly one. A common reset shows
 * `btnConfirm` when `free` is "yes" and `btnCost` when it is "no"; a super reset shows
 * `btnSuperRebirth` whatever `free` says. A super reset also replaces the plate and its list with
 * `effGraph`. All six rules use the key `rebirthTyoe`, so a new name would have to reach each of
 * them and the controller.
 */
export const HeroManagementRebirthTips = component({
  size: [560, 570],
  controllers: { free: ["yes", "no"], rebirthTyoe: ["common", "super"] },
  children: {
    frame: framed(560, 570, "英雄重生"),
    content: question(""),
    ...returns,
    effGraph: holder([280, 320, 0, 0]),
    btnCancel: answers.btnCancel,
    btnConfirm: button("common/GoldButton", sureBox!, { title: "免费重生" }),
    btnCost: button("common/PriceConfirmButton", sureBox!),
    btnSuperRebirth: button("common/GoldButton", sureBox!, { title: "超级重生" }),
  },
  show: {
    hollow: { rebirthTyoe: ["common"] },
    listItem: { rebirthTyoe: ["common"] },
    effGraph: { rebirthTyoe: ["super"] },
    btnConfirm: { free: ["yes"], rebirthTyoe: ["common"] },
    btnCost: { free: ["no"], rebirthTyoe: ["common"] },
    btnSuperRebirth: { rebirthTyoe: ["super"] },
  },
});

// The most important facts about a hero

export const InfoSkill = buttonComponent({
  size: [120, 106],
  controllers: { state: ["open", "chosen", "locked"] },
  children: {
    icon: loader([24, 0, 72, 72]),
    title: text([0, 74, 120, 28], { size: "note", bold: true, align: "center", valign: "middle" }),
  },
  pages: { state: { locked: { icon: { grayed: true }, title: { color: "#8b94ab" } } } },
});

/**
 * Two of these and a gap of 18 take 482 of the 484 units in `listAttr`, and two rows with a gap of
 * 10 take 94 of 96. So four attributes fit, and that list does not scroll.
 */
export const InfoAttribute = labelComponent({
  size: [232, 42],
  passive: true,
  children: {
    plate: image("common/hollow", [0, 0, 232, 42]),
    icon: loader([8, 4, 34, 34]),
    title: text([52, 0, 170, 41], { size: "label", ...strong }),
  },
});

/**
 * Must keep the size of `StepPlace`, or the reached steps would drift away from the places under
 * them.
 */
export const StepPip = component({
  size: [24, 24],
  passive: true,
  children: { mark: image("HeroManagement/pipOn", [0, 0, 24, 24]) },
});
/**
 * The empty counterpart of `StepPip`, for the row that shows how many steps there are.
 */
export const StepPlace = component({
  size: [24, 24],
  passive: true,
  children: { mark: image("HeroManagement/pipOff", [0, 0, 24, 24]) },
});

/**
 * Both rows get the same box and gap, so the nth pip covers the nth place. Ten items take 10 * 24
 * + 9 * 4 = 276 of the 290 units; an eleventh would not fit, and the row does not scroll.
 */
const pips = (item: string) =>
  list([236, 172, 290, 26], {
    item: `HeroManagement/${item}`,
    flow: "row",
    gap: [4, 0],
    scroll: "none",
    select: "none",
  });
/**
 * Five columns of 96 with four gaps of 9 need 516 of the 524 units. The first four hold equipment
 * and the last one holds the medals.
 */
const places = row([34, 474, 524, 96], [96, 96, 96, 96, 96], 9);
/**
 * Takes only the x from `places`; y and size are repeated here. An index beyond the five places
 * would fail while the module loads, since `!` checks nothing.
 */
const worn = (index: number, icon: string) =>
  part<typeof EquipSlot>("common/EquipSlot", [places[index]![0], 474, 96, 96], { icon: `common/${icon}` });

/**
 * With "own" everything shows. "plain" drops the equipment, the medals and their caption, and
 * "spirit" also drops the steps, attributes and skills, so the name, the power and `btnTip`
 * remain. The number in an equipment name is not its column: `equip4` stands in column 2 and
 * `equip5` in column 3, counted from 0. Both medal slots use the last column, one below the other.
 */
export const HeroManagementHeroInfo = component({
  size: [592, 706],
  controllers: { c1: ["own", "plain", "spirit"] },
  children: {
    frame: framed(592, 706, "英雄信息"),
    heroItem: part("common/ItemCell", [46, 96, 104, 104]),
    nameTxt: text([170, 94, 250, 42], { size: "button", ...strong }),
    powerIcon: image("HeroManagement/power", [170, 136, 34, 34]),
    powerText: text([210, 134, 200, 38], { size: "heading", color: "#ffd36a", ...strong }),
    stepTxt: text([170, 172, 60, 26], { text: "阶级", size: "note", color: "#9fb4d6", valign: "middle" }),
    listStarBg: pips("StepPlace"),
    listStar: pips("StepPip"),
    btnTip: button("common/BlueButton", [430, 100, 120, 60], {
      title: "属性",
      inside: { title: { size: "name" } },
    }),
    listAttr: list([54, 218, 484, 96], {
      item: "HeroManagement/InfoAttribute",
      flow: "grid",
      columns: 2,
      gap: [18, 10],
      scroll: "none",
      select: "none",
    }),
    skillList: list([46, 336, 500, 110], {
      item: "HeroManagement/InfoSkill",
      flow: "row",
      gap: [6, 0],
      scroll: "none",
      select: "none",
    }),
    equip1: worn(0, "weaponPlace"),
    equip2: worn(1, "headPlace"),
    equip4: worn(2, "shoesPlace"),
    equip5: worn(3, "clothesPlace"),
    slot0: part("common/MedalSlot", [places[4]![0], 474, 96, 96]),
    slot1: part("common/MedalSlot", [places[4]![0], 580, 96, 96]),
    wornTxt: text([34, 600, 400, 50], {
      text: "当前穿戴的装备与勋章",
      size: "note",
      color: "#9fb4d6",
      valign: "middle",
    }),
  },
  show: {
    stepTxt: { c1: ["own", "plain"] },
    listStarBg: { c1: ["own", "plain"] },
    listStar: { c1: ["own", "plain"] },
    listAttr: { c1: ["own", "plain"] },
    skillList: { c1: ["own", "plain"] },
    equip1: { c1: ["own"] },
    equip2: { c1: ["own"] },
    equip4: { c1: ["own"] },
    equip5: { c1: ["own"] },
    slot0: { c1: ["own"] },
    slot1: { c1: ["own"] },
    wornTxt: { c1: ["own"] },
  },
});

/**
 * The name ends at 278 and the value starts at 290, so the two columns never meet.
 */
export const RateRow = component({
  size: [460, 42],
  passive: true,
  children: {
    plate: image("common/hollow", [0, 0, 460, 42]),
    attrNameTxt: text([18, 0, 260, 41], { size: "label", color: "#9fb4d6", valign: "middle" }),
    preTxt: text([290, 0, 152, 41], { size: "label", align: "right", ...strong }),
  },
});

/**
 * The list does not scroll. Ten rows of 42 with gaps of 8 take 492 of its 510 units, and an
 * eleventh would be cut off.
 */
export const HeroManagementHighAttr = component({
  size: [520, 650],
  children: {
    frame: framed(520, 650, "高级属性"),
    attrList: list([30, 100, 460, 510], {
      item: "HeroManagement/RateRow",
      gap: [0, 8],
      scroll: "none",
      select: "none",
    }),
  },
});
