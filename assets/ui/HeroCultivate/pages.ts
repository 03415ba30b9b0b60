/*
 * Lays out the pages for level, stars and training in the area of 604 by 372, together with the
 * cells, bars and buttons they contain. Shared pieces such as panel, level, raising and
 * raisingShown are spread into two versions of the level page, so both keep the same child names
 * and the same rules for what shows. Several buttons occupy one box, and the controllers pick
 * which of them appears. Window code sets those controllers from the hero's state and fills the
 * texts, costs and lists.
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
  progressComponent,
  text,
} from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import type { CostLabel } from "../common/costs.ts";
import { redDot } from "../common/dots.ts";
import { edged, strong } from "../common/looks.ts";

/** The pages of the hero's window: level and promotion, stars, trainings. */

const panel = image("common/panel", [0, 0, 604, 372], { stick: ["width", "height"] });
const quiet = { color: "#9fb4d6", valign: "middle" } as const;
const cost = (box: Box) => part<typeof CostLabel>("common/CostLabel", box);
/**
 * The place of the main button, centred on the page: 172 + 260 / 2 = 302, half of 604. Buttons
 * that share it need show rules that exclude each other.
 */
const action: Box = [172, 284, 260, 76];
/**
 * Uses the shared place unless a caller passes its own box, as the star page does.
 */
const gold = (title: string, box = action) => button("common/GoldButton", box, { title });

/** An attribute with its value. */
export const AttributeItem = component({
  size: [138, 42],
  passive: true,
  children: {
    plate: image("common/hollow", [0, 0, 138, 42]),
    icon: loader([6, 4, 34, 34]),
    title: text([44, 0, 90, 41], { size: "label", ...strong, fit: "shrink" }),
  },
});

/** A skill with its level, or with the condition that unlocks it. */
export const SkillButton = buttonComponent({
  size: [130, 112],
  children: {
    icon: loader([27, 0, 76, 76]),
    // The title has an outline, because beside a hero it stands on his landscape, which can be bright.
    title: text([0, 78, 130, 30], { size: "note", ...edged, align: "center" }),
  },
});

/** The same with more room. */
export const WideAttributeItem = component({
  size: [268, 52],
  passive: true,
  children: {
    plate: image("common/hollow", [0, 0, 268, 52]),
    icon: loader([14, 7, 38, 38]),
    title: text([64, 0, 190, 51], { size: "heading", ...strong, fit: "shrink" }),
  },
});

/**
 * Both level pages take these controllers, and raisingShown refers to the same page names. A
 * renamed page must change in both places, and in the isBook entry under pages.
 */
const onHero = {
  isBook: ["own", "book"],
  maxLevel: ["levels", "cap"],
  maxStar: ["normal", "grown", "star"],
} as const;

/** The level of a hero. */
const level = {
  levelTxt: text([26, 10, 60, 44], { text: "等级", size: "name", ...quiet }),
  labelLevel: text([82, 10, 170, 44], { size: "button", ...strong }),
  attBtn: button("common/SteelButton", [462, 8, 116, 52], {
    title: "属性详情",
    inside: { title: { size: "note" } },
  }),
};

/** The costs and buttons for raising the level. */
const raising = {
  labelCost1: cost([130, 238, 160, 40]),
  labelCost2: cost([326, 238, 160, 40]),
  btnUpLevel: gold("升级"),
  lvUpRed: image("common/redDot", [414, 276, 26, 28], { visible: false }),
  btnUpStar: gold("进阶"),
  goStarBtn: button("common/BlueButton", action, { title: "前往升星" }),
  needTxt: text([60, 238, 484, 40], { text: "升星后可继续培养", size: "label", align: "center", ...quiet }),
  grownTxt: text([60, 264, 484, 60], {
    text: "这位英雄已经登峰造极！",
    size: "heading",
    color: "#ffd36a",
    align: "center",
    ...strong,
  }),
  effect: holder([302, 322, 0, 0], { touchable: false }),
};

/**
 * The conditions of one child must hold together. A hero with own, levels and normal gets
 * btnUpLevel and the costs; with cap instead of levels, btnUpStar takes the place. With star,
 * goStarBtn and needTxt appear, and with grown just grownTxt. On book, none of them shows. Since
 * btnUpLevel does not look at maxStar, star and grown have to come with cap, or btnUpLevel would
 * stay visible in the shared box.
 */
const raisingShown = {
  btnUpLevel: { isBook: ["own"], maxLevel: ["levels"] },
  lvUpRed: { isBook: ["own"], maxStar: ["normal"] },
  btnUpStar: { isBook: ["own"], maxLevel: ["cap"], maxStar: ["normal"] },
  goStarBtn: { isBook: ["own"], maxStar: ["star"] },
  needTxt: { isBook: ["own"], maxStar: ["star"] },
  grownTxt: { isBook: ["own"], maxStar: ["grown"] },
  labelCost1: { isBook: ["own"], maxStar: ["normal"] },
  labelCost2: { isBook: ["own"], maxStar: ["normal"] },
} as const;

/**
 * Four equal boxes of (552 - 3 * 10) / 4 = 130.5, which suits the 130 of SkillButton. They span x
 * 26 to 578, leaving 26 on either side of the page.
 */
const skills = row([26, 112, 552, 112], ["*", "*", "*", "*"], 10);

/**
 * Four attributes fill the list exactly, 4 * 138 + 3 * 4 = 564, and it does not scroll. On the
 * page book, the list moves down by 34 and the skills by 80, ending at 192 + 112 = 304. Those
 * positions overlap the costs and the main button, so they work just because raisingShown hides
 * these for a book hero.
 */
export const NewHeroDetailCultivatePage = component({
  size: [604, 372],
  controllers: onHero,
  children: {
    panel,
    ...level,
    listAttr: list([20, 62, 564, 42], {
      item: "HeroCultivate/AttributeItem",
      flow: "row",
      gap: [4, 0],
      scroll: "none",
      select: "none",
    }),
    skillItem0: button("HeroCultivate/SkillButton", skills[0]!),
    skillItem1: button("HeroCultivate/SkillButton", skills[1]!),
    skillItem2: button("HeroCultivate/SkillButton", skills[2]!),
    skillItem3: button("HeroCultivate/SkillButton", skills[3]!),
    ...raising,
  },
  show: raisingShown,
  pages: {
    // Without costs and buttons, the rest has more room.
    isBook: {
      book: {
        listAttr: { y: 96 },
        skillItem0: { y: 192 },
        skillItem1: { y: 192 },
        skillItem2: { y: 192 },
        skillItem3: { y: 192 },
      },
    },
  },
});

/** The same for a window that shows the skills beside the hero. */
export const HeroDetailCultivatePage = component({
  size: [604, 372],
  controllers: onHero,
  children: {
    panel,
    ...level,
    listAttr: list([26, 78, 552, 124], {
      item: "HeroCultivate/WideAttributeItem",
      flow: "grid",
      columns: 2,
      gap: [16, 14],
      scroll: "none",
      select: "none",
    }),
    ...raising,
  },
  show: raisingShown,
});

/**
 * Builds the current and next text of one line. Names count from 1: compared(0) gives labCurTxt1
 * and labNextTxt1 at y 56, and compared(2) gives labCurTxt3 and labNextTxt3 at y 120. That last
 * line ends at 150, just above labLongDesc at 152, so a fourth would run into it.
 */
const compared = (line: number) => {
  const y = 56 + line * 32;
  return {
    [`labCurTxt${line + 1}`]: text([48, y, 240, 30], { size: "label", color: "#cfe0ff", valign: "middle" }),
    [`labNextTxt${line + 1}`]: text([350, y, 230, 30], { size: "label", color: "#3ecf8e", valign: "middle" }),
  } as Record<string, ReturnType<typeof text>>;
};
/**
 * Computed keys leave the compiler with plain strings, so this cast restores the six exact names.
 * The compiler does not check that they exist: adding or removing a line means changing the
 * spreads and the numbers in the type together.
 */
const labels = { ...compared(0), ...compared(1), ...compared(2) } as Record<
  `lab${"Cur" | "Next"}Txt${1 | 2 | 3}`,
  ReturnType<typeof text>
>;
/**
 * Middle at y 32, the same as for starNumber: 12 + 20 = 18 + 14. The number's box starts 4 further
 * left, so it lies over the first star of the picture.
 */
const starIcon = (x: number) => loader([x, 12, 140, 40], { sizing: "none", align: "left", valign: "middle" });
const starNumber = (x: number) =>
  text([x, 18, 40, 28], { size: "note", bold: true, outline: "#0b1220", align: "center", valign: "middle" });

/**
 * Both controllers must agree before a cost shows. With next and two, both costs appear; with one,
 * labelCost2 alone does, so a single cost must go into the second label. With level,
 * labNeedPlayerLv takes the space of the costs, while btnUpStar stays visible and its tap needs
 * handling there too. On highest, highestTxt replaces the list. The texts from labels follow no
 * controller, so window code has to clear those that do not apply.
 */
export const HeroDetailUpstarPage = component({
  size: [604, 372],
  controllers: { starMax: ["none", "next", "highest"], costCtr: ["two", "one", "none", "level"] },
  children: {
    panel,
    imgStarCurr: starIcon(48),
    currStarTxt: starNumber(44),
    arrow: image("common/arrow", [278, 8, 48, 48]),
    imgStarNext: starIcon(350),
    nextStarTxt: starNumber(346),
    ...labels,
    labLongDesc: text([48, 152, 520, 28], {
      size: "note",
      color: "#ffd36a",
      valign: "middle",
      fit: "shrink",
    }),
    listCardSlot: list([16, 180, 572, 142], {
      item: "common/MaterialCell",
      flow: "row",
      gap: [8, 0],
      margin: [4, 8, 4, 0],
      select: "none",
    }),
    labelCost1: cost([24, 321, 150, 40]),
    labelCost2: cost([178, 321, 150, 40]),
    labNeedPlayerLv: text([24, 326, 320, 40], { size: "label", color: "#ff5a4e", valign: "middle" }),
    btnUpStar: gold("升星", [394, 300, 190, 66]),
    highestTxt: text([60, 160, 484, 60], {
      text: "已达到最高星级",
      size: "button",
      color: "#ffd36a",
      align: "center",
      ...strong,
    }),
  },
  show: {
    arrow: { starMax: ["next"] },
    imgStarNext: { starMax: ["next"] },
    nextStarTxt: { starMax: ["next"] },
    listCardSlot: { starMax: ["next"] },
    labLongDesc: { starMax: ["next"] },
    btnUpStar: { starMax: ["next"] },
    labelCost1: { starMax: ["next"], costCtr: ["two"] },
    labelCost2: { starMax: ["next"], costCtr: ["two", "one"] },
    labNeedPlayerLv: { starMax: ["next"], costCtr: ["level"] },
    highestTxt: { starMax: ["highest"] },
  },
});

/**
 * The position counts, not the name: Gold stands at 2 and at 5, so bars and controller pages are
 * keyed by index. The index must stay within the 0 to 5 that the type of bars lists.
 */
const stages = ["Blue", "Green", "Gold", "Magic", "Red", "Gold"] as const;
/**
 * Leaves 4 on each side of the track: 4 + 236 + 4 = 244 across and 4 + 16 + 4 = 24 down.
 */
const barBox: Box = [4, 4, 236, 16];
/**
 * Stage 3, Magic, becomes bar3 with the picture common/barMagic. The bars lie on one another in
 * the same box, and the show table of TrainBar leaves just the one whose index equals ctrl_color.
 */
const bars = Object.fromEntries(
  stages.map((color, stage) => [`bar${stage}`, image(`common/bar${color}`, barBox, { fill: "right" })]),
) as Record<`bar${0 | 1 | 2 | 3 | 4 | 5}`, ReturnType<typeof image>>;

/** The progress of a training towards its next level. The colour changes with each sixth. */
export const TrainBar = progressComponent({
  size: [244, 24],
  passive: true,
  controllers: { ctrl_color: stages.map((_, stage) => String(stage)) },
  children: {
    track: image("common/barTrack", [0, 0, 244, 24]),
    ...bars,
    title: text([0, -1, 244, 24], {
      size: "note",
      bold: true,
      outline: "#0b1220",
      align: "center",
      valign: "middle",
    }),
  },
  show: Object.fromEntries(stages.map((_, stage) => [`bar${stage}`, { ctrl_color: [String(stage)] }])),
});

/** One of the two trainings. */
export const TrainButton = buttonComponent({
  size: [276, 150],
  controllers: { button: ["up", "selected"] },
  button: { press: "none" },
  children: {
    off: image("common/card", [0, 0, 276, 150]),
    on: image("common/cardGold", [0, 0, 276, 150]),
    icon: loader([16, 14, 56, 56]),
    title: text([84, 10, 180, 62], { size: "name", bold: true, lineSpacing: 2, valign: "middle" }),
    labAttr: text([16, 76, 250, 28], { size: "note", color: "#cfe0ff", valign: "middle" }),
    pgb: part<typeof TrainBar>("HeroCultivate/TrainBar", [16, 110, 244, 24]),
    imgRed: redDot(276),
  },
  show: { off: { button: ["up"] }, on: { button: ["selected"] } },
});

/**
 * The tab entry ties the button to one page of ctrl_select, so page must be a name that
 * HeroDetailTrainPage declares there. The icon number completes a picture name: 201 leads to
 * HeroCultivate/ui_text_attType_201.
 */
const track = (box: Box, icon: string, page: string) =>
  part<typeof TrainButton>("HeroCultivate/TrainButton", box, {
    icon: `HeroCultivate/ui_text_attType_${icon}`,
    tab: ["ctrl_select", page],
  });

/**
 * Choosing a training through ctrl_select is independent of ctrl_type, so window code must set
 * ctrl_type again when the player switches. On open, cost, tenBtn and trainBtn show; on capped,
 * the two texts and tupoBtn, which takes the box of trainBtn; on highest, just highestTxt. The
 * buttons searchBtn and resetBtn stay on all three. The dot imgRed follows no page and starts
 * hidden, so window code must also hide it when trainBtn goes; it overlaps that button's corner,
 * reaching 440 where the button ends at 432.
 */
export const HeroDetailTrainPage = component({
  size: [604, 372],
  controllers: { ctrl_select: ["attack", "life"], ctrl_type: ["open", "capped", "highest"] },
  children: {
    panel,
    attackBtn: track([20, 18, 276, 150], "201", "attack"),
    hpBtn: track([308, 18, 276, 150], "202", "life"),
    txt_cost: cost([232, 186, 170, 40]),
    tenBtn: button("common/CheckButton", [420, 180, 160, 50], { title: "连续十次" }),
    searchBtn: button("common/SteelButton", [24, 296, 130, 62], {
      title: "详情",
      inside: { title: { size: "name" } },
    }),
    resetBtn: button("common/SteelButton", [450, 296, 130, 62], {
      title: "重置",
      inside: { title: { size: "name" } },
    }),
    trainBtn: gold("特训"),
    imgRed: image("common/redDot", [414, 276, 26, 28], { visible: false }),
    txt_tupo_name: text([60, 180, 484, 34], {
      size: "name",
      align: "center",
      valign: "middle",
    }),
    txt_Limit_upper: text([60, 216, 484, 34], {
      size: "label",
      align: "center",
      rich: true,
      valign: "middle",
    }),
    tupoBtn: button("common/BlueButton", action, { title: "前往升级" }),
    highestTxt: text([60, 196, 484, 50], {
      text: "特训已达到最高等级",
      size: "heading",
      color: "#ffd36a",
      align: "center",
      ...strong,
    }),
  },
  show: {
    txt_cost: { ctrl_type: ["open"] },
    tenBtn: { ctrl_type: ["open"] },
    trainBtn: { ctrl_type: ["open"] },
    txt_tupo_name: { ctrl_type: ["capped"] },
    txt_Limit_upper: { ctrl_type: ["capped"] },
    tupoBtn: { ctrl_type: ["capped"] },
    highestTxt: { ctrl_type: ["highest"] },
  },
});

/** An empty page. It stands for a page that another package provides. */
export const BlankPage = component({ size: [604, 372], passive: true, children: {} });

/**
 * Item of the step lists in HeroUpStarView, which refer to it by path. Its height of 34 decides
 * how many steps fit there, and a long title shrinks instead of wrapping.
 */
export const TextLabel = labelComponent({
  size: [260, 34],
  passive: true,
  children: { title: text([0, 0, 260, 34], { size: "name", valign: "middle", fit: "shrink" }) },
});
