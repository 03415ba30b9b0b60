/*
 * Lays out the dialogs for a single hero: attribute lists, the choice of equipment or of heroes to
 * use up, promotion before and after, skill descriptions and the reset of trainings. Small helpers
 * such as framed, attributeList, stepList and change build the pieces that recur, so an edit to a
 * helper moves each dialog that calls it. Window code supplies the data and sets the controllers,
 * and the show tables turn those pages into visible children. Where two children share a box, the
 * controller page decides which one the player sees.
 */
import { row } from "#kit/layout/boxes.ts";
import { button, buttonComponent, component, image, list, loader, part, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import type { HeroCell } from "../common/cells.ts";
import type { CostLabel } from "../common/costs.ts";
import { dialogFrame, type EmptyPage, type TipsFrame } from "../common/frames.ts";
import { inLineup, strong } from "../common/looks.ts";

/** The dialogs about one hero. */

const framed = (width: number, height: number, title = "") => dialogFrame([width, height], title);
/**
 * Splits a strip into two equal boxes, left first. With 440 across and a gap of 24 each gets (440
 * - 24) / 2 = 208, so they start at x 60 and x 292. Callers may put ! after index 0 or 1, because
 * two stars give two boxes.
 */
const two = (y: number) => row([60, y, 440, 72], ["*", "*"], 24);

// All attributes

export const AttributeRow = component({
  size: [236, 44],
  passive: true,
  children: {
    plate: image("common/hollow", [0, 0, 236, 44]),
    title: text([14, 0, 110, 43], { size: "label", color: "#9fb4d6", valign: "middle" }),
    valTxt: text([110, 0, 114, 43], { size: "label", align: "right", ...strong }),
  },
});

/**
 * Two rows of AttributeRow side by side fill the width exactly: 236 + 16 + 236 = 488. Widening the
 * row or the gap would break the two columns. Each line takes 44 plus a gap of 12, which helps in
 * choosing the height.
 */
const attributeList = (height: number) =>
  list([36, 100, 488, height], {
    item: "HeroCultivate/AttributeRow",
    flow: "grid",
    columns: 2,
    gap: [16, 12],
    select: "none",
  });

/**
 * A height of 440 shows eight lines of two, or 16 attributes, since 8 * 44 + 7 * 12 = 436. The
 * hidden title has no size and takes no room; the heading the player reads comes from the frame.
 */
export const HeroAttView = component({
  size: [560, 590],
  children: {
    frame: framed(560, 590, "属性详情"),
    title: text([0, 0, 0, 0], { visible: false }),
    attsList: attributeList(440),
  },
});

/**
 * A height of 220 shows four lines, or eight attributes, since 4 * 44 + 3 * 12 = 212. The text
 * emptyTxt lies across the list and no controller switches it, so window code has to hide it when
 * the list has entries.
 */
export const BloodAttView = component({
  size: [560, 366],
  children: {
    frame: framed(560, 366, "属性总览"),
    attsList: attributeList(220),
    emptyTxt: text([60, 170, 440, 60], {
      text: "这位英雄还没有穿戴血脉武器",
      size: "name",
      color: "#b9cbe8",
      align: "center",
    }),
  },
});

// Equipment to choose from

export const HeroEquipSelectView = component({
  size: [580, 560],
  tallAs: ["list", "empty"],
  children: {
    frame: framed(580, 560),
    hollow: image("common/hollow", [28, 96, 524, 430]),
    list: list([28, 96, 524, 430], {
      item: "common/ItemCell",
      flow: "grid",
      columns: 4,
      gap: [20, 18],
      margin: [24, 20, 20, 20],
    }),
    empty: part<typeof EmptyPage>("common/EmptyPage", [10, 96, 560, 400], {
      icon: "HeroCultivate/nothingToWear",
      visible: false,
      inside: { btnGoto: { text: "前往探索" } },
    }),
  },
});

// Heroes to use up

export const SelectHeroCell = buttonComponent({
  size: [110, 112],
  controllers: { button: ["up", "selected"], lock: ["locked", "free"], isFight: ["no", "yes"] },
  children: {
    frame: part("common/HeroCell", [3, 2, 104, 104]),
    fight: image("common/flagGold", [1, 38, 58, 28]),
    fightTxt: text([1, 38, 58, 26], inLineup),
    locked: image("common/locked", [24, 20, 56, 60]),
    check: image("common/got", [22, 22, 64, 64]),
    chosen: image("common/chosen", [-4, -5, 118, 118]),
  },
  show: {
    fight: { isFight: ["yes"] },
    fightTxt: { isFight: ["yes"] },
    locked: { lock: ["locked"] },
    check: { button: ["selected"] },
    chosen: { button: ["selected"] },
  },
});

/**
 * Both boxes are 248 wide, (520 - 24) / 2, and start at x 40 and x 312. Each serves two buttons of
 * HeroItemSelectView, one for each page of type.
 */
const [cancelBox, sureBox] = row([40, 610, 520, 72], ["*", "*"], 24);

/**
 * The type controller swaps the pair of buttons: some gives btnOneKey and btnConfirm, none gives
 * btnHeroMgr and btnSummon in the same two boxes. A button missing from show would cover its
 * partner. The list itself stays visible on both pages, so it must be empty when type is none, or
 * its cells would lie under emptyTxt. Several cells can be selected at once, and four fit across:
 * 4 * 110 + 3 * 16 + 2 * 18 = 524 of 544.
 */
export const HeroItemSelectView = component({
  size: [600, 720],
  tallAs: ["list", "emptyTxt"],
  controllers: { type: ["some", "none"], star: ["low", "high"] },
  children: {
    frame: framed(600, 720, "选择材料"),
    countTxt: text([36, 88, 528, 40], { size: "name", color: "#ffd36a", align: "center", ...strong }),
    hollow: image("common/hollow", [28, 134, 544, 456]),
    list: list([28, 134, 544, 456], {
      item: "HeroCultivate/SelectHeroCell",
      free: "common/freeCell",
      flow: "grid",
      columns: 4,
      gap: [16, 16],
      margin: [28, 18, 20, 18],
      select: "multiple",
    }),
    emptyTxt: text([60, 190, 480, 60], {
      text: "没有符合条件的英雄",
      size: "heading",
      color: "#b9cbe8",
      align: "center",
      valign: "middle",
    }),
    btnOneKey: button("common/BlueButton", cancelBox!, { title: "一键放入" }),
    btnConfirm: button("common/GoldButton", sureBox!, { title: "确定" }),
    btnHeroMgr: button("common/BlueButton", cancelBox!, { title: "英雄管理" }),
    btnSummon: button("common/GoldButton", sureBox!, { title: "前往招募" }),
  },
  show: {
    emptyTxt: { type: ["none"] },
    btnOneKey: { type: ["some"] },
    btnConfirm: { type: ["some"] },
    btnHeroMgr: { type: ["none"] },
    btnSummon: { type: ["none"] },
  },
});

// The next promotion

const stepList = (box: Box) =>
  list(box, { item: "HeroCultivate/TextLabel", gap: [0, 8], scroll: "none", select: "none" });

/**
 * The two step lists stand side by side and are read line by line, so entry n of listCur must
 * belong to entry n of listNext. They do not scroll: four lines take 4 * 34 + 3 * 8 = 160 of the
 * 168, and a fifth would need 202.
 */
export const HeroUpStarView = component({
  size: [560, 520],
  children: {
    frame: framed(560, 520, "英雄进阶"),
    levelTxt: text([60, 100, 190, 40], {
      text: "等级上限",
      size: "name",
      color: "#9fb4d6",
      valign: "middle",
    }),
    labelLevel: text([170, 100, 90, 40], { size: "heading", align: "right", ...strong }),
    arrow: image("common/arrow", [284, 96, 48, 48]),
    labelMaxLevel: text([350, 100, 120, 40], { size: "heading", color: "#3ecf8e", ...strong }),
    hollow: image("common/hollow", [40, 154, 480, 188]),
    listCur: stepList([64, 166, 230, 168]),
    listNext: stepList([350, 166, 150, 168]),
    labelCost1: part<typeof CostLabel>("common/CostLabel", [110, 356, 160, 40]),
    labelCost2: part<typeof CostLabel>("common/CostLabel", [310, 356, 160, 40]),
    btnUpStar: button("common/GoldButton", [160, 412, 240, 76], { title: "进阶" }),
  },
});

// The values of a hero before and after a promotion

const change = (y: number, caption: string) =>
  ({
    caption: text([64, y, 100, 44], { text: caption, size: "name", color: "#9fb4d6", valign: "middle" }),
    before: text([170, y, 110, 44], { size: "heading", align: "center", ...strong }),
    arrow: image("common/arrow", [292, y - 2, 48, 48]),
    after: text([352, y, 130, 44], { size: "heading", color: "#3ecf8e", align: "center", ...strong }),
  }) as const;
/**
 * Level stands at y 268 and power at y 324, both inside the hollow that spans 252 to 384. The
 * arrow is 4 taller than the texts and starts 2 higher, so their middles meet: 266 + 24 = 268 + 22
 * = 290.
 */
const [level, power] = [change(268, "等级"), change(324, "战力")];

/**
 * The children of level and power are listed one by one instead of being spread, because both
 * objects use the same keys and the second spread would replace the first. The skill controller
 * shows icon and text together; on the page same, their strip between the hollow and the button
 * stays blank.
 */
export const HeroLvUpView = component({
  size: [560, 590],
  controllers: { skill: ["same", "changed"] },
  children: {
    frame: framed(560, 590, "英雄晋升"),
    heroBefore: part<typeof HeroCell>("common/HeroCell", [110, 112, 104, 104]),
    becomes: image("common/arrow", [252, 140, 56, 56]),
    heroAfter: part<typeof HeroCell>("common/HeroCell", [346, 112, 104, 104]),
    hollow: image("common/hollow", [40, 252, 480, 132]),
    levelTxt: level.caption,
    oldLevelTxt: level.before,
    levelArrow: level.arrow,
    newLevelTxt: level.after,
    powerTxt: power.caption,
    oldPowerTxt: power.before,
    powerArrow: power.arrow,
    newPowerTxt: power.after,
    skillIcon: loader([64, 396, 64, 64]),
    skillTxt: text([144, 396, 360, 64], { size: "name", valign: "middle", fit: "shrink" }),
    btnSure: button("common/GoldButton", [160, 478, 240, 76], { title: "确定" }),
  },
  show: { skillIcon: { skill: ["changed"] }, skillTxt: { skill: ["changed"] } },
});

// The description of a skill

export const SkillLevelRow = component({
  size: [480, 118],
  passive: true,
  children: {
    plate: image("common/hollow", [0, 0, 480, 112]),
    levelTxt: text([14, 10, 70, 32], { size: "label", ...strong }),
    imgStar: loader([10, 50, 80, 36], { sizing: "none", valign: "middle" }),
    descTxt: text([100, 10, 366, 94], { size: "note", lineSpacing: 3, valign: "middle" }),
  },
});

/**
 * One text or a list of levels can describe the skill, and both start at y 122 in the same area.
 * No controller chooses between them, so window code must leave one of them empty or hidden. The
 * list does not scroll, and at this size one row of 118 fits into its 160; two rows take 2 * 118 +
 * 7 = 243 and need a taller window.
 */
export const SkillTipsView = component({
  size: [520, 300],
  children: {
    frame: part<typeof TipsFrame>("common/TipsFrame", [0, 0, 520, 300]),
    icon: loader([22, 22, 84, 84]),
    nameTxt: text([122, 22, 376, 44], { size: "button", ...strong }),
    hint: text([122, 66, 376, 34], { text: "技能效果", size: "note", color: "#9fb4d6", valign: "middle" }),
    descTxt: text([24, 122, 472, 160], { size: "label", lineSpacing: 5 }),
    list: list([20, 122, 480, 160], {
      item: "HeroCultivate/SkillLevelRow",
      gap: [0, 7],
      scroll: "none",
      select: "none",
    }),
  },
});

// Trainings

const asked = (height: number, title: string) => ({
  frame: framed(560, height, title),
  tipsTxt: text([40, 92, 480, 110], { size: "name", lineSpacing: 6, align: "center", valign: "middle" }),
});

/**
 * Cancel takes the left box and confirm the right one, in the same order as in HeroItemSelectView.
 * Both calls of two must get the same y, or the buttons would stand at different heights. From the
 * top, the question ends at 202, the cost runs from 206 to 246, and the buttons from 254 to 326.
 */
export const SoulTupoResetView = component({
  size: [560, 350],
  children: {
    ...asked(350, "重置特训"),
    txt_cost: part<typeof CostLabel>("common/CostLabel", [210, 206, 150, 40]),
    btn_yes: button("common/GoldButton", two(254)[1]!, { title: "确定" }),
    btn_cancel: button("common/BlueButton", two(254)[0]!, { title: "取消" }),
  },
});

/**
 * The width matches attList in SoulDengjieInfoView. The title ends at y 42, exactly where the
 * attribute text begins, so a taller title has to push that text down.
 */
export const SoulInfoRow = component({
  size: [440, 84],
  passive: true,
  children: {
    plate: image("common/hollow", [0, 0, 440, 84]),
    txt_title: text([20, 8, 400, 34], { size: "name", ...strong }),
    txt_attr: text([20, 42, 400, 32], { size: "label", valign: "middle" }),
  },
});

/**
 * Two rows fit without scrolling: 2 * 84 + 12 = 180 of 186. A third would need 276, more than the
 * whole window has.
 */
export const SoulDengjieInfoView = component({
  size: [480, 240],
  children: {
    frame: part<typeof TipsFrame>("common/TipsFrame", [0, 0, 480, 240]),
    attList: list([20, 24, 440, 186], {
      item: "HeroCultivate/SoulInfoRow",
      gap: [0, 12],
      scroll: "none",
      select: "none",
    }),
  },
});
