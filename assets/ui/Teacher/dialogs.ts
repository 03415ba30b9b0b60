/*
 * Lays out the windows around instructors: raising a talent, the medals, the talent tip, the
 * arrival of a new instructor, and the reward cards after a visit. Each list names its row by a
 * path such as "Teacher/MedalRow", and the row sizes are chosen to fit the list boxes, so a row
 * and its list must be resized together. Controllers switch between elements that share one place,
 * such as two buttons or two texts. On a reward card, `cColor` picks the back, while `type` puts
 * either the sign or the item cell over it; the back itself stays.
 */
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
import type { ItemCell } from "../common/cells.ts";
import type { QuestionFrame } from "../common/dialogs.ts";
import { dialogFrame, dialogTitle } from "../common/frames.ts";

/**
 * `as const` keeps values such as "middle" as literal types, so that the spread still fits the
 * options of `text`. These texts add `align` themselves where they need it.
 */
const strong = { bold: true, outline: "#0b1220", valign: "middle" } as const;

/** A talent that the player can raise, with the benefit of the next level. */
export const TeacherLearnListItem = buttonComponent({
  size: [512, 124],
  children: {
    card: image("common/card", [0, 0, 512, 122]),
    skill: loader([18, 16, 88, 88]),
    lblName: text([124, 18, 180, 40], { size: "heading", ...strong }),
    iconCamp: loader([124, 62, 38, 38]),
    lblCamp: text([168, 62, 130, 38], { size: "label", color: "#9fb4d6", valign: "middle" }),
    lblDesc: text([300, 18, 192, 84], {
      text: "{name=} +{value=}",
      variables: true,
      size: "heading",
      color: "#3ecf8e",
      align: "right",
      ...strong,
    }),
  },
});

/**
 * The list shows exactly four talents without scrolling: 4 * 124 + 3 * 8 = 520. It sticks to the
 * height of the window, so a taller window shows more of them.
 */
export const TeacherLearnView = component({
  size: [572, 690],
  children: {
    frame: part<typeof QuestionFrame>("common/QuestionFrame", [0, 0, 572, 690], {
      inside: { title: { text: "教官升级" } },
    }),
    hint: text([30, 86, 512, 40], {
      text: "选择一项天赋提升1级",
      size: "name",
      color: "#cfe0ff",
      align: "center",
      valign: "middle",
    }),
    list: list([30, 136, 512, 520], { item: "Teacher/TeacherLearnListItem", gap: [0, 8], stick: "height" }),
  },
});

/**
 * `card` has no entry in `show` and stays in place, while `chosen` is laid over it for the
 * selected row. `rank` and `shut` use the same box, so `disabled` must show exactly one of them.
 * The "yes" page of `disabled` also grays the icon and dims the description, so a medal that is
 * not active differs in more than its text. The list of `TeacherMedalView` has room for three
 * rows, 3 * 96 + 2 * 8 = 304 of its 306.
 */
export const MedalRow = buttonComponent({
  size: [512, 96],
  controllers: { button: ["up", "selected"], disabled: ["no", "yes"] },
  button: { press: "none" },
  children: {
    card: image("common/card", [0, 0, 512, 94]),
    chosen: image("common/cardGold", [0, 0, 512, 94]),
    icon: loader([16, 12, 68, 68]),
    lblName: text([100, 10, 200, 38], { size: "heading", ...strong }),
    lblDesc: text([100, 48, 250, 32], { size: "label", color: "#ffd36a", valign: "middle" }),
    rank: text([370, 10, 122, 72], {
      text: "{level=0}级",
      variables: true,
      size: "heading",
      align: "right",
      ...strong,
    }),
    shut: text([370, 10, 122, 72], {
      text: "未激活",
      size: "name",
      color: "#7f93b8",
      align: "right",
      ...strong,
    }),
  },
  show: {
    chosen: { button: ["selected"] },
    rank: { disabled: ["no"] },
    shut: { disabled: ["yes"] },
  },
  pages: { disabled: { yes: { icon: { grayed: true }, lblDesc: { color: "#7f93b8" } } } },
});

/**
 * Three of these fit side by side in `listAttr`: 3 * 160 + 2 * 14 = 508 of 512. A fourth would
 * reach past the edge of the list. Name and value meet at 80 and leave 4 free at either end.
 */
export const MedalTotal = component({
  size: [160, 32],
  passive: true,
  children: {
    name: text([4, 0, 76, 32], { size: "label", valign: "middle" }),
    value: text([80, 0, 76, 32], { size: "label", color: "#ffd36a", align: "right", ...strong }),
  },
});

/**
 * `btnActivite` and `btnUpgrade` lie on the same box, and `cActivited` decides which of them can
 * be seen and pressed. They are still two separate buttons, so each needs its own handler. The
 * medals allow a single selection, whereas the totals below are for reading and allow none. The
 * number in `lblSkillPoint` is a variable with the default 0, so setting the points does not mean
 * rebuilding the Chinese text.
 */
export const TeacherMedalView = component({
  size: [572, 700],
  controllers: { cActivited: ["no", "yes"] },
  children: {
    frame: dialogFrame([572, 700], "教官徽章"),
    lblSkillPoint: text([30, 88, 512, 40], {
      text: "徽章点：{value=0}",
      variables: true,
      size: "heading",
      color: "#ffd36a",
      align: "center",
      ...strong,
    }),
    listMadel: list([30, 136, 512, 306], { item: "Teacher/MedalRow", gap: [0, 8], select: "single" }),
    totalTxt: text([36, 450, 500, 34], {
      text: "徽章总加成（全体英雄）",
      size: "label",
      color: "#4fd2ff",
      ...strong,
    }),
    listAttr: list([30, 486, 512, 36], {
      item: "Teacher/MedalTotal",
      flow: "row",
      gap: [14, 0],
      select: "none",
    }),
    hint: text([30, 530, 512, 34], {
      text: "教官每次升阶和毕业，都会授予3个徽章点",
      size: "note",
      color: "#9fb4d6",
      align: "center",
      valign: "middle",
    }),
    btnActivite: button("common/GoldButton", [166, 580, 240, 74], { title: "激活" }),
    btnUpgrade: button("common/GoldButton", [166, 580, 240, 74], { title: "升级" }),
  },
  show: { btnActivite: { cActivited: ["no"] }, btnUpgrade: { cActivited: ["yes"] } },
});

/**
 * The name takes 4 to 204 and the value 204 to 396, so a long name has no spare room before the
 * number begins.
 */
export const TalentTotal = component({
  size: [400, 34],
  passive: true,
  children: {
    name: text([4, 0, 200, 34], { size: "name", valign: "middle" }),
    value: text([204, 0, 192, 34], { size: "name", color: "#ffd36a", align: "right", ...strong }),
  },
});

/**
 * The box of `listAttr` is exactly one `TalentTotal` high and does not scroll. A talent with two
 * bonuses needs 34 more, which has to come from a taller window: `panel` sticks to the height and
 * grows along, and `hint` keeps its distance from the bottom. At the base height the list ends at
 * 166 and the hint begins at 188.
 */
export const TeacherTalentTipsView = component({
  size: [460, 250],
  children: {
    panel: image("common/panel", [0, 0, 460, 250], { stick: "height" }),
    comSkillIcon: loader([26, 26, 88, 88]),
    labelName: text([132, 24, 300, 44], {
      text: "{name=} {level=0}级",
      variables: true,
      size: "button",
      ...strong,
    }),
    iconCamp: loader([132, 72, 40, 40]),
    labelCamp: text([180, 72, 250, 40], { size: "label", color: "#9fb4d6", valign: "middle" }),
    listAttr: list([30, 132, 400, 34], {
      item: "Teacher/TalentTotal",
      scroll: "none",
      select: "none",
    }),
    hint: text([30, 188, 400, 34], {
      text: "让对应阵营的英雄在战斗中更强",
      size: "note",
      color: "#9fb4d6",
      align: "center",
      valign: "middle",
      stick: "bottom",
    }),
  },
});

/**
 * Every element sticks to the middle, so on a taller screen the group moves as one and the model
 * stays on its stage. An element added without `stick` would drift away from the others. `model`
 * is a point without size: the figure is placed at 320, half the width, and at 740, within the
 * stage that spans 660 to 844.
 */
export const TeacherUnlockView = component({
  size: [640, 1136],
  children: {
    glow: image("Teacher/stage", [20, 660, 600, 184], { stick: "middle" }),
    titleTxt: text([0, 200, 640, 60], {
      text: "新教官到来",
      size: 42,
      align: "center",
      ...strong,
      stick: "middle",
    }),
    model: holder([320, 740, 0, 0], { scale: 1.9, stick: "middle" }),
    lblName: text([0, 860, 640, 56], { size: "title", align: "center", ...strong, stick: "middle" }),
    hintTxt: text([0, 930, 640, 40], {
      text: "拜访时可能遇见，也可以开始研习了",
      size: "name",
      color: "#cfe0ff",
      align: "center",
      ...strong,
      stick: "middle",
    }),
    closeTxt: text([0, 1010, 640, 40], {
      text: "点击屏幕继续",
      size: "label",
      color: "#9fb4d6",
      align: "center",
      ...strong,
      stick: "middle",
    }),
  },
});

/** A card that an instructor gives after a visit. The more satisfied he is, the more precious its back looks. */
export const TeacherVisitRewarRender = component({
  size: [148, 180],
  controllers: { type: ["back", "face"], cColor: ["blue", "violet", "gold"], cM5: ["no", "yes"] },
  children: {
    back0: image("Teacher/back0", [0, 0, 148, 180]),
    back1: image("Teacher/back1", [0, 0, 148, 180]),
    back2: image("Teacher/back2", [0, 0, 148, 180]),
    sign: image("common/help", [38, 50, 72, 72]),
    anim: holder([74, 84, 0, 0]),
    frame: part<typeof ItemCell>("common/ItemCell", [22, 34, 104, 104]),
    five: image("Teacher/five", [-6, 8, 66, 34]),
    fiveTxt: text([-4, 6, 56, 32], { text: "×5", size: "name", align: "center", ...strong }),
  },
  show: {
    back0: { cColor: ["blue"] },
    back1: { cColor: ["violet"] },
    back2: { cColor: ["gold"] },
    sign: { type: ["back"] },
    frame: { type: ["face"] },
    five: { cM5: ["yes"] },
    fiveTxt: { cM5: ["yes"] },
  },
});

/**
 * `dialogTitle` is spread first, so that the `size` and `fit` written after it win. The frame gets
 * no title here because `lblTitle` takes that role, and it shrinks long texts to its 312. Three
 * cards need 3 * 148 + 2 * 20 = 484 and are centred in the 568 of the list; four would need 652
 * and no longer fit. The hint for closing appears just on the page "chosen", together with the
 * text that the reward is in the bag, so a player who still has a card to turn is not invited to
 * leave.
 */
export const TeacherVisitRewardView = component({
  size: [572, 650],
  controllers: { cType: ["choosing", "chosen"] },
  children: {
    frame: part<typeof QuestionFrame>("common/QuestionFrame", [0, 0, 572, 650]),
    lblTitle: text([130, 0, 312, 70], { ...dialogTitle, size: "button", fit: "shrink" }),
    pedestal: image("Teacher/stage", [16, 270, 260, 80]),
    actor: holder([136, 310, 0, 0], { scale: 0.95 }),
    bubble: image("common/card", [256, 130, 290, 112]),
    lblTalk: text([270, 150, 262, 72], { size: "name", lineSpacing: 6, fit: "height" }),
    chooseTxt: text([30, 364, 512, 40], {
      text: "挑一张卡牌翻开",
      size: "name",
      color: "#ffd36a",
      align: "center",
      ...strong,
    }),
    doneTxt: text([30, 364, 512, 40], {
      text: "奖励已放入背包",
      size: "name",
      color: "#3ecf8e",
      align: "center",
      ...strong,
    }),
    list: list([2, 398, 568, 208], {
      item: "Teacher/TeacherVisitRewarRender",
      flow: "row",
      gap: [20, 0],
      margin: [0, 20, 0, 0],
      align: "center",
      select: "none",
    }),
    closeTxt: text([30, 606, 512, 30], {
      text: "点击空白处关闭",
      size: "note",
      color: "#9fb4d6",
      align: "center",
      valign: "middle",
    }),
  },
  show: {
    chooseTxt: { cType: ["choosing"] },
    doneTxt: { cType: ["chosen"] },
    closeTxt: { cType: ["chosen"] },
  },
});
