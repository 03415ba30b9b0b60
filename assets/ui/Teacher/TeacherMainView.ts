/*
 * Lays out the teacher's screen and its three kinds of items: talents, attribute lines and medals.
 * Three independent controllers drive the screen: cSpe changes the scenery, cDetail switches the
 * panel between talents and gains, and cStatus picks the message and button at the foot. Children
 * without a show rule, such as the medal row, stay on all pages. The items' transitions end where
 * they began, with the icon at scale 1 and the light at alpha 0, so they can be played again
 * without a reset.
 */
import {
  button,
  buttonComponent,
  type Child,
  component,
  holder,
  image,
  list,
  loader,
  part,
  text,
  type View,
} from "#kit/layout/layout.ts";
import type { CostLabel } from "../common/costs.ts";
import { footButton, placeAir, screenFrame } from "../common/frames.ts";
import type { BlueBar } from "../common/values.ts";

/**
 * Sets neither size nor align, so it can be spread before or after them without replacing either.
 */
const strong = { bold: true, outline: "#0b1220", valign: "middle" } as const;
/**
 * Ties a child to the bottom edge. Nearly everything on the screen takes it, so that these parts
 * keep their distances when the screen is taller than the design; a new child without it would
 * drift away from its neighbours. The scenery instead has "height" as its stick.
 */
const low = { stick: "bottom" } as const;

/** A talent with its present level and the highest possible one at this stage. */
export const TeacherTalentItem = buttonComponent({
  size: [142, 150],
  controllers: { cLock: ["open", "locked"] },
  children: {
    icon: loader([27, 6, 88, 88], { pivot: [0.5, 0.5] }),
    light: image("Teacher/light", [21, 0, 100, 100], { alpha: 0, pivot: [0.5, 0.5] }),
    name: text([0, 94, 142, 28], { size: "note", align: "center", ...strong }),
    title: text([0, 120, 142, 28], {
      text: "{cur=0}/{max=0}",
      variables: true,
      size: "label",
      align: "center",
      ...strong,
    }),
    lock: image("common/locked", [43, 20, 56, 60]),
  },
  show: { title: { cLock: ["open"] }, lock: { cLock: ["locked"] } },
  transitions: {
    t0: [
      { child: "icon", for: 160, to: { scale: 1.25 } },
      { child: "icon", at: 160, for: 240, from: { scale: 1.25 }, to: { scale: 1 } },
      { child: "light", for: 500, from: { alpha: 1, scale: 0.9 }, to: { alpha: 0, scale: 1.5 } },
    ],
    t1: [
      { child: "light", for: 250, from: { alpha: 0, scale: 1.4 }, to: { alpha: 1, scale: 1 } },
      { child: "light", at: 250, for: 250, from: { alpha: 1 }, to: { alpha: 0 } },
    ],
  },
});

/**
 * As wide as each of the two lists that repeat it. The name ends at 154, where the value begins,
 * and the value is aligned to the right so that numbers of different lengths line up.
 */
export const AttributeLine = component({
  size: [270, 34],
  passive: true,
  children: {
    name: text([4, 0, 150, 34], { size: "label", valign: "middle" }),
    value: text([154, 0, 108, 34], { size: "label", color: "#ffd36a", align: "right", ...strong }),
  },
});

/** A medal. It is dark until the player has awakened it. */
export const MedalItem = buttonComponent({
  size: [96, 84],
  controllers: { disabled: ["no", "yes"] },
  children: {
    icon: loader([10, 4, 76, 76], { pivot: [0.5, 0.5] }),
    level: text([46, 52, 44, 28], { size: "label", align: "right", ...strong }),
  },
  pages: { disabled: { yes: { icon: { grayed: true, alpha: 0.6 } } } },
  show: { level: { disabled: ["no"] } },
  transitions: {
    t0: [
      { child: "icon", for: 160, to: { scale: 1.3 } },
      { child: "icon", at: 160, for: 240, from: { scale: 1.3 }, to: { scale: 1 } },
    ],
  },
});

/**
 * Used for both the column and the row of a talent, so the two always agree. More columns would
 * need a smaller step than 146 to stay inside the panel.
 */
const columns = 4;
/**
 * Keeps the type of the item on each generated child, so that code using the view still knows what
 * a talent contains.
 */
type Talent = Child<View<typeof TeacherTalentItem>>;
/**
 * Fills the grid row by row. Index 5 falls in column 1 and row 1, so skill5 stands at x = 30 + 146
 * = 176 and y = 520 + 156 = 676. The last column ends at 610 and the second row at 826, both
 * inside the panel, which ends at 622 and 842. The cast lists the names by hand, because
 * Object.fromEntries knows them only as strings: a change of the length must be repeated there, or
 * the type would promise children that do not exist.
 */
const talents = Object.fromEntries(
  Array.from({ length: 8 }, (_, index) => [
    `skill${index}`,
    part<typeof TeacherTalentItem>(
      "Teacher/TeacherTalentItem",
      [30 + (index % columns) * 146, 520 + Math.floor(index / columns) * 156, 142, 150],
      low,
    ),
  ]),
) as Record<`skill${0 | 1 | 2 | 3 | 4 | 5 | 6 | 7}`, Talent>;

/**
 * Gives every talent the same show rule, taken from the names above so that none is missed. The
 * gains texts and lists begin at the same height in the same panel, so a talent without this rule
 * would lie over them.
 */
const onTalents = Object.fromEntries(Object.keys(talents).map((name) => [name, { cDetail: ["talents"] }]));

/**
 * The names of the pages of cSpe. Each needs its entry in the pages at the end of the view, where
 * "all" stands for camp 0.
 */
const camps = ["all", "1", "2", "3", "4", "5", "6"] as const;
/**
 * Camp 0 has no scenery of its own and borrows that of camp 4: sceneOf(0) and sceneOf(4) both give
 * ui_di_hero_004_jpg, while sceneOf(2) gives ui_di_hero_002_jpg. The zeros are fixed text, so the
 * name has three digits only for camps below 10.
 */
const sceneOf = (camp: number) => ({ scene: { icon: `ui_di_hero_00${camp || 4}_jpg` } });
/**
 * The two prices start at 364 and 494, and with a width of 126 they leave 4 between them. Both
 * follow costTxt, which is aligned to the right and ends at 348, so the row reads as one sentence.
 */
const price = (x: number) => part<typeof CostLabel>("common/CostLabel", [x, 996, 126, 40], low);

/**
 * The foot has one set of children for each page of cStatus, and the sets share the same strip, so
 * a child added there needs a show rule or it will overlap the others. On "waiting" there is a
 * message but no button, and on "perfect" only the closing words. The red dots redMedal and
 * redLearn start hidden and belong to no page, so code has to turn them on and off, also when the
 * status changes. The tabs name cDetail and its pages as strings, which must match the controller.
 * The values in braces, such as {max=9}, are defaults that show until the variable is set.
 */
export const TeacherMainView = component({
  size: [640, 1136],
  controllers: {
    cSpe: camps,
    cDetail: ["talents", "gains"],
    cStatus: ["study", "waiting", "learnedOut", "graduate", "perfect"],
  },
  children: {
    frame: screenFrame("教官", "training"),
    scene: loader([0, 0, 640, 450], { sizing: "fill", valign: "top", stick: "height" }),
    air: placeAir("training"),
    pedestal: image("Teacher/stage", [-14, 344, 380, 116], low),
    model: holder([168, 402, 0, 0], { scale: 1.35, ...low }),
    plate: image("common/panel", [336, 84, 290, 346], low),
    lblName: text([352, 96, 258, 44], { size: "button", fit: "shrink", ...strong, ...low }),
    lblDesc2: text([352, 144, 258, 110], {
      text: "{name=}",
      variables: true,
      size: "label",
      color: "#cfe0ff",
      lineSpacing: 5,
      fit: "height",
      ...low,
    }),
    lblLevel: text([352, 262, 258, 36], {
      text: "{value=1}级",
      variables: true,
      size: "heading",
      ...strong,
      ...low,
    }),
    lessonTxt: text([452, 262, 158, 36], {
      text: "研习进度",
      size: "note",
      color: "#9fb4d6",
      align: "right",
      valign: "middle",
      ...low,
    }),
    pgbLevel: part<typeof BlueBar>("common/BlueBar", [352, 304, 258, 26], low),
    lblGoal: text([352, 338, 258, 76], {
      text: "{max=9}级可以毕业，\n并引荐下一位教官",
      variables: true,
      size: "note",
      color: "#9fb4d6",
      lineSpacing: 4,
      valign: "middle",
      ...low,
    }),

    tabTalents: button("common/TabButton", [18, 452, 130, 58], {
      title: "天赋",
      tab: ["cDetail", "talents"],
      ...low,
    }),
    tabGains: button("common/TabButton", [154, 452, 130, 58], {
      title: "加成",
      tab: ["cDetail", "gains"],
      ...low,
    }),
    panel: image("common/panel", [18, 506, 604, 336], low),
    ...talents,
    allTxt: text([36, 520, 270, 34], {
      text: "全体英雄",
      size: "name",
      color: "#4fd2ff",
      ...strong,
      ...low,
    }),
    campTxt: text([334, 520, 270, 34], { size: "name", color: "#4fd2ff", ...strong, ...low }),
    listAttr1: list([36, 558, 270, 210], { item: "Teacher/AttributeLine", select: "none", ...low }),
    listAttr2: list([334, 558, 270, 210], { item: "Teacher/AttributeLine", select: "none", ...low }),
    fightTxt: text([36, 786, 568, 40], {
      text: "天赋与徽章在每场战斗中生效，不计入战力",
      size: "note",
      color: "#9fb4d6",
      align: "center",
      valign: "middle",
      ...low,
    }),

    medalPlate: image("common/hollow", [18, 850, 604, 96], low),
    medalTxt: text([34, 850, 70, 96], { text: "徽章", size: "name", ...strong, ...low }),
    listMedal: list([110, 856, 330, 84], {
      item: "Teacher/MedalItem",
      flow: "row",
      gap: [12, 0],
      select: "none",
      ...low,
    }),
    medalHint: text([440, 850, 166, 96], {
      text: "点击徽章\n查看与升级",
      size: "note",
      color: "#9fb4d6",
      align: "right",
      lineSpacing: 4,
      valign: "middle",
      ...low,
    }),
    redMedal: image("common/redDot", [82, 862, 26, 28], { visible: false, ...low }),

    costTxt: text([18, 996, 330, 40], {
      text: "研习一次需要",
      size: "label",
      color: "#cfe0ff",
      align: "right",
      valign: "middle",
      ...low,
    }),
    lblCost1: price(364),
    lblCost2: price(494),
    lblDisLearn: text([150, 992, 472, 46], {
      size: "name",
      color: "#ff9a8a",
      align: "right",
      ...strong,
      ...low,
    }),
    stageTxt: text([18, 992, 604, 46], {
      text: "本阶段的天赋已全部学成！升阶后天赋上限提升",
      size: "label",
      color: "#3ecf8e",
      align: "right",
      ...strong,
      ...low,
    }),
    graduateTxt: text([18, 992, 604, 46], {
      text: "学有所成！毕业可得研习券、徽章点，并结识新教官",
      size: "label",
      color: "#3ecf8e",
      align: "right",
      ...strong,
      ...low,
    }),
    perfectTxt: text([230, 1046, 392, 66], {
      text: "教官的本事，已经全部学会",
      size: "heading",
      color: "#ffd36a",
      align: "right",
      ...strong,
      ...low,
    }),
    btnLearn: footButton("研习"),
    btnLearnout: footButton("升阶"),
    btnLearned: footButton("毕业"),
    redLearn: image("common/redDot", [602, 1038, 26, 28], { visible: false, ...low }),
  },
  show: {
    ...onTalents,
    allTxt: { cDetail: ["gains"] },
    campTxt: { cDetail: ["gains"] },
    listAttr1: { cDetail: ["gains"] },
    listAttr2: { cDetail: ["gains"] },
    fightTxt: { cDetail: ["gains"] },
    costTxt: { cStatus: ["study"] },
    lblCost1: { cStatus: ["study"] },
    lblCost2: { cStatus: ["study"] },
    btnLearn: { cStatus: ["study"] },
    lblDisLearn: { cStatus: ["waiting"] },
    stageTxt: { cStatus: ["learnedOut"] },
    btnLearnout: { cStatus: ["learnedOut"] },
    graduateTxt: { cStatus: ["graduate"] },
    btnLearned: { cStatus: ["graduate"] },
    perfectTxt: { cStatus: ["perfect"] },
  },
  pages: {
    cSpe: {
      all: sceneOf(0),
      "1": sceneOf(1),
      "2": sceneOf(2),
      "3": sceneOf(3),
      "4": sceneOf(4),
      "5": sceneOf(5),
      "6": sceneOf(6),
    },
  },
});
