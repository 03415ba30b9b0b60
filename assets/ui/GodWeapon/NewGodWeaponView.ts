/*
 * Declares the layout of the weapon screen on a 640 by 1136 canvas. The boxes and small helpers at
 * the top are computed once and then used by the children of the component. The `lock` controller
 * switches between the task list and the panel with tabs, and `type` chooses among the three tabs.
 * Children of different pages share the same area, so `show` has to name the right pages for each
 * of them. `pagesOf` builds those entries.
 */
import { row } from "#kit/layout/boxes.ts";
import { button, component, group, holder, image, list, loader, part, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import type { BlueBar, GoldBar } from "../common/values.ts";
import type { PropertyItem } from "./cells.ts";
import { screenFrame } from "../common/frames.ts";

/**
 * The texts spread this last, so its values win over the same keys written before it. The const
 * assertion keeps "middle" a literal type instead of a plain string.
 */
const strong = { bold: true, outline: "#0b1220", valign: "middle" } as const;
/**
 * Items over the hall, such as the weapon figure, the arrows and the weapon list, use it too. They
 * keep their distance to the panels below when the height of the screen changes.
 */
const low = { stick: "bottom" } as const;

/** Everything below the hall sticks to the lower edge. */
const room: Box = [18, 676, 604, 358];
/**
 * Two gaps of 8 leave 588 units, so each tab is 196 wide.
 */
const tabs = row([18, 680, 604, 58], ["*", "*", "*"], 8);
/**
 * One gap of 12 leaves 568 units, so each half is 284 wide, the design width of PropertyItem.
 */
const [leftLine, rightLine] = row([30, 796, 580, 48], ["*", "*"], 12);
/**
 * The middle cell is skipped here and only reserves room for the arrow. The outer cells get (580 -
 * 56 - 12) / 2 = 256 units each, so the middle runs from 292 to 348 and the arrow, 48 wide at x
 * 296, sits in its centre.
 */
const [refinedBox, , nextBox] = row([30, 760, 580, 110], ["*", 56, "*"], 6);

/**
 * The index must be 0 to 2, since `tabs` has three boxes. The page is typed as a plain string, so
 * it has to be kept equal to a page of the `type` controller by hand.
 */
const tab = (index: number, page: string, title: string) =>
  button("common/TabButton", tabs[index]!, { title, tab: ["type", page], ...low });
const property = (box: Box) => part<typeof PropertyItem>("GodWeapon/PropertyItem", box, low);
const gift = (line: number) => ({
  dot: loader([36, 858 + 36 * line, 28, 28], low),
  words: text([74, 856 + 36 * line, 530, 32], { size: "label", fit: "shrink", ...low, ...strong }),
});
/**
 * The order decides the names below: the first line becomes progress8 and buffLevelText8, the last
 * one progress24 and buffLevelText24.
 */
const [first, second, third] = [0, 1, 2].map(gift);
/**
 * Takes the place and width from the box but fixes the height at 44. The options are spread first,
 * so they can add a key such as `group` but cannot replace the settings listed after them.
 */
const level = (box: Box, options = {}) =>
  text([box[0], box[1], box[2], 44], {
    ...options,
    text: "精炼 {level=0} 级",
    variables: true,
    size: "heading",
    color: "#ffe6a3",
    align: "center",
    ...low,
    ...strong,
  });
/**
 * The offset of 52 clears the level text of 44 with 8 units to spare. The box [30, 760, 256, 110]
 * becomes [30, 812, 256, 48], which ends at 860, still inside the original 870.
 */
const below = ([x, y, width]: Box): Box => [x, y + 52, width, 48];

/**
 * Children without an entry in `show`, such as the weapon list and the name, stay on both pages of
 * `lock`. The costs and `maxText` share y 976 and the same page, so the controllers alone do not
 * choose between them. The same holds for `taskList` and `lockPanel`.
 */
export const NewGodWeaponView = component({
  size: [640, 1136],
  controllers: { lock: ["locked", "open"], type: ["level", "skill", "refine"] },
  children: {
    frame: screenFrame("超级武器", "hangar"),

    // The hall
    bg: loader([0, 0, 640, 640], { sizing: "fill", valign: "bottom", stick: "height" }),
    descLoader: loader([0, 0, 640, 640], { sizing: "fill", stick: "height" }),
    weaponImg: holder([320, 530, 0, 0], { scale: 1.12, ...low }),
    nameImg: loader([20, 84, 72, 72]),
    nameText: text([106, 82, 330, 42], { size: "title", outlineWidth: 4, ...strong }),
    traitText: text([106, 122, 330, 34], { size: "label", color: "#cfe0ff", outlineWidth: 3, ...strong }),
    levelText: text([20, 164, 200, 36], {
      text: "等级 {level=1}",
      variables: true,
      size: "heading",
      color: "#ffffff",
      outlineWidth: 3,
      ...strong,
    }),
    detailBtn: button("common/HelpButton", [561, 86, 60, 62]),
    coreIcon: button("GodWeapon/SideButton", [553, 166, 76, 92], { title: "核源", icon: "GodWeapon/core" }),
    changeBtn: button("GodWeapon/SideButton", [553, 270, 76, 92], {
      title: "重铸",
      icon: "GodWeapon/rebuild",
    }),
    leftBtn: button("common/BackButton", [15, 445, 96, 72], { scale: 0.85, ...low }),
    rightBtn: button("common/NextButton", [543, 445, 96, 72], { scale: 0.85, ...low }),
    weaponList: list([8, 552, 624, 124], {
      item: "GodWeapon/WeaponItem",
      flow: "row",
      gap: [8, 0],
      margin: [11, 12, 11, 6],
      scroll: "horizontal",
      ...low,
    }),

    // Until all weapons are unlocked
    taskTitle: text([26, 678, 150, 36], { text: "解锁任务", size: "name", ...low, ...strong }),
    taskProgress: part<typeof GoldBar>("common/GoldBar", [180, 684, 436, 24], low),
    taskList: list([18, 716, 604, 318], {
      item: "GodWeapon/GodWeaponTaskItem",
      gap: [0, 6],
      margin: [4, 4, 4, 2],
      select: "none",
      ...low,
    }),
    lockPanel: image("common/panel", [18, 740, 604, 230], low),
    lockText: text([30, 748, 580, 208], {
      text: "武器已解锁！\n布阵时选它上场，能量蓄满就会出击。\n集齐五件后，还能升级、强化技能和精炼。",
      size: "heading",
      color: "#cfe0ff",
      align: "center",
      lineSpacing: 14,
      ...low,
      ...strong,
    }),

    // Once all weapons are unlocked
    room: image("common/panel", [room[0], 732, room[2], 296], low),
    infoBtn: tab(0, "level", "等级"),
    skillBtn: tab(1, "skill", "技能"),
    refineBtn: tab(2, "refine", "精炼"),
    progressLevel: part<typeof BlueBar>("common/BlueBar", [32, 754, 576, 28], low),
    powerInfoText: property(leftLine!),
    hpInfoText: property(rightLine!),
    progress8: first!.dot,
    progress16: second!.dot,
    progress24: third!.dot,
    buffLevelText8: first!.words,
    buffLevelText16: second!.words,
    buffLevelText24: third!.words,

    skillItem: part("common/SkillCell", [40, 766, 88, 88], low),
    skillNameText: text([148, 758, 450, 40], { size: "button", ...low, ...strong }),
    skillDescText: text([148, 802, 450, 140], {
      size: "name",
      color: "#cfe0ff",
      lineSpacing: 6,
      fit: "height",
      ...low,
    }),

    labCurRefLv: level(refinedBox!),
    refineInfoItem1: property(below(refinedBox!)),
    g_next_ref: group(),
    arrow: image("GodWeapon/arrow", [296, 808, 48, 48], { group: "g_next_ref", ...low }),
    labNextRefLv: level(nextBox!, { group: "g_next_ref" }),
    refineInfoItem2: property(below(nextBox!)),
    refineNote: text([40, 886, 560, 60], {
      text: "精炼让武器技能的每一次打击更重",
      size: "label",
      color: "#9fb4d6",
      align: "center",
      valign: "middle",
      ...low,
    }),

    resourceGroup: group(),
    resourceItem: part("common/CostLabel", [150, 976, 170, 40], { group: "resourceGroup", ...low }),
    expItem: part("common/CostLabel", [350, 976, 170, 40], { group: "resourceGroup", ...low }),
    maxText: text([60, 976, 520, 40], {
      text: "已达到最高等级",
      size: "name",
      color: "#ffd36a",
      align: "center",
      ...low,
      ...strong,
    }),
    levelUpBtn: button("common/GoldButton", [384, 1042, 236, 76], { title: "升级", ...low }),
  },
  show: {
    ...pagesOf({ lock: ["locked"] }, ["descLoader", "taskTitle", "taskProgress", "taskList", "traitText"]),
    ...pagesOf({ lock: ["locked"] }, ["lockPanel", "lockText"]),
    ...pagesOf({ lock: ["open"] }, ["room", "infoBtn", "skillBtn", "refineBtn", "coreIcon", "changeBtn"]),
    ...pagesOf({ lock: ["open"] }, ["levelText", "levelUpBtn", "resourceItem", "expItem", "maxText"]),
    ...pagesOf({ lock: ["open"], type: ["level"] }, [
      "progressLevel",
      "powerInfoText",
      "hpInfoText",
      "progress8",
      "progress16",
      "progress24",
      "buffLevelText8",
      "buffLevelText16",
      "buffLevelText24",
    ]),
    ...pagesOf({ lock: ["open"], type: ["skill"] }, ["skillItem", "skillNameText", "skillDescText"]),
    ...pagesOf({ lock: ["open"], type: ["refine"] }, [
      "labCurRefLv",
      "refineInfoItem1",
      "arrow",
      "labNextRefLv",
      "refineInfoItem2",
      "refineNote",
    ]),
  },
});

/**
 * Gives each name the same conditions, so the skill names all map to { lock: ["open"], type:
 * ["skill"] }. The results are spread into one object, where a name used in two calls keeps only
 * the later conditions. A child that depends on both controllers therefore needs both in a single
 * call.
 */
function pagesOf<Pages extends object, Name extends string>(pages: Pages, names: readonly Name[]) {
  // The type of Object.fromEntries loses the names, and the cast brings them back. It holds
  // because every name in the list becomes a key.
  return Object.fromEntries(names.map((name) => [name, pages])) as Record<Name, Pages>;
}
