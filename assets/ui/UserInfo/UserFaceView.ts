/*
 * Builds the window in which the player changes his appearance, with four pages for heads, frames,
 * bubbles and models on the same area. The page controller of UserFaceView ties them together: the
 * tab buttons are bound to it, and the show table displays the one part or list that belongs to
 * the current page. Heads and models are page components of their own, while frames and bubbles
 * are plain lists whose rows share a button and a lock. Rows and pages are found by path strings,
 * so renaming an export means changing those strings too.
 */
import type { HeroCell } from "#assets/ui/common/cells.ts";
import type { FacePanel } from "#assets/ui/common/heads.ts";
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
import type { Box } from "#kit/layout/source.ts";
import { dialogFrame } from "../common/frames.ts";

const quiet = "#9fb4d6";
/**
 * Without "as const" the value would widen to string and lose its literal type when it is spread
 * into a text's options.
 */
const middle = { valign: "middle" } as const;
/**
 * Already contains middle, so a text that spreads this needs no valign of its own.
 */
const outlined = { outline: "#0b1220", outlineWidth: 1.5, ...middle } as const;

// Heads

export const FaceListItem = buttonComponent({
  size: [92, 92],
  controllers: { button: ["up", "selected"] },
  children: {
    plate: image("common/faceGround", [0, 0, 92, 92]),
    face: loader([6, 6, 80, 80]),
    chosen: image("common/chosen", [-6, -6, 104, 104]),
    newMark: image("common/newMark", [-6, -6, 32, 32], { visible: false }),
  },
  show: { chosen: { button: ["selected"] } },
});

/**
 * Five cells of 92 and four gaps of 12 make 508, exactly what the margins of 18 leave of 544. A
 * wider cell or gap would no longer fit five to a row.
 */
export const FacePage = component({
  size: [544, 700],
  passive: true,
  children: {
    card: image("common/card", [0, 0, 544, 188]),
    head: part<typeof FacePanel>("common/FacePanel", [46, 30, 92, 92], { scale: 1.3 }),
    nameTxt: text([206, 42, 320, 40], { size: "button", bold: true, ...middle }),
    hint: text([206, 88, 320, 60], {
      text: "招募新英雄，就能换上他们的头像",
      size: "label",
      color: quiet,
      lineSpacing: 6,
      fit: "height",
    }),
    hollow: image("common/hollow", [0, 204, 544, 496]),
    faceList: list([0, 204, 544, 496], {
      item: "UserInfo/FaceListItem",
      free: "common/freeCell",
      flow: "grid",
      columns: 5,
      gap: [12, 16],
      margin: [18, 18, 18, 18],
    }),
  },
});

// Frames and bubbles

/** Puts on something that the player owns. The button also shows whether he wears it. */
export const UseButton = buttonComponent({
  size: [128, 64],
  controllers: { button: ["up", "selected"] },
  children: {
    plate: image("common/buttonBlue", [0, 0, 128, 66]),
    title: text([0, 1, 128, 54], {
      text: "使用",
      size: "heading",
      bold: true,
      outline: "#1c4a85",
      outlineWidth: 1.5,
      align: "center",
      ...middle,
    }),
    mark: image("common/got", [0, 14, 36, 36]),
    using: text([36, 0, 92, 64], { text: "使用中", size: "name", bold: true, color: "#3ecf8e", ...middle }),
  },
  show: {
    plate: { button: ["up"] },
    title: { button: ["up"] },
    mark: { button: ["selected"] },
    using: { button: ["selected"] },
  },
});

/**
 * The right end of a row. selectedBtn and getBtn both use it, which works because one needs an
 * owned thing and the other an unowned one.
 */
const action: Box = [402, 36, 128, 64];

/** The common parts of the cells for frames and bubbles: the button for owned ones, and the lock for others. */
const ownership = {
  selectedBtn: button("UserInfo/UseButton", action),
  lockSign: image("common/lock", [446, 26, 40, 40]),
  lockTxt: text([402, 68, 128, 28], { text: "未获得", size: "label", color: quiet, align: "center" }),
};
/**
 * A piece of a show condition. Spread beside way it narrows the case, since both controllers must
 * then match.
 */
const unowned = { type: ["unowned"] } as const;
const owned = { type: ["owned"] } as const;

/**
 * Three cases share the right end of the row. An owned frame shows selectedBtn, whatever way says.
 * An unowned one shows getBtn when way is "some", and the lock with its text when way is "none".
 */
export const FaceKuangRender = component({
  size: [544, 136],
  controllers: { type: ["unowned", "owned"], way: ["none", "some"] },
  children: {
    card: image("common/card", [0, 0, 544, 136]),
    head: part<typeof FacePanel>("common/FacePanel", [28, 21, 92, 92]),
    nameTxt: text([152, 16, 240, 34], { size: "heading", bold: true, ...outlined }),
    gain: text([152, 52, 240, 28], { size: "note", color: quiet, ...middle }),
    timeTxt: text([152, 84, 240, 28], { size: "note", color: "#cfe0ff", ...middle }),
    ...ownership,
    getBtn: button("common/BlueButton", action, { title: "获取", inside: { title: { size: "heading" } } }),
  },
  show: {
    selectedBtn: owned,
    getBtn: { ...unowned, way: ["some"] },
    lockSign: { ...unowned, way: ["none"] },
    lockTxt: { ...unowned, way: ["none"] },
  },
});

/**
 * Has no way controller, so an unowned bubble always shows the lock. The texts lie on the bubble's
 * own picture, which is stretched to 372 by 108. tone fits the time to that picture: "light" gives
 * a pale plate with dark text, "dark" the reverse. The plate's picture is white, so it takes on
 * the colour set here.
 */
export const ChatBubbleItemRender = component({
  size: [544, 136],
  controllers: { type: ["unowned", "owned"], tone: ["light", "dark"] },
  children: {
    card: image("common/card", [0, 0, 544, 136]),
    bubble: loader([14, 12, 372, 108], { sizing: "stretch" }),
    nameTxt: text([38, 20, 310, 34], { size: "heading", bold: true, ...outlined }),
    gain: text([38, 52, 310, 28], { size: "note", ...outlined }),
    timePlate: image("UserInfo/timePlate", [34, 84, 196, 26]),
    timeTxt: text([44, 83, 176, 26], { size: "note", bold: true, ...middle }),
    ...ownership,
  },
  show: { selectedBtn: owned, lockSign: unowned, lockTxt: unowned },
  pages: {
    tone: {
      light: { timePlate: { color: "#cfdcf2" }, timeTxt: { color: "#5f6473" } },
      dark: { timePlate: { color: "#1a1236" }, timeTxt: { color: "#d9e6f6" } },
    },
  },
});

// Figures

export const UserModelListItemRender = buttonComponent({
  size: [104, 136],
  controllers: { button: ["up", "selected"], state: ["locked", "unlocked", "worn"] },
  children: {
    frame: part<typeof HeroCell>("common/HeroCell", [0, 0, 104, 104]),
    veil: image("common/veil", [0, 0, 104, 104], { alpha: 0.6 }),
    locked: image("common/locked", [66, 62, 36, 38]),
    worn: image("common/got", [66, 66, 36, 36]),
    nameTxt: text([-4, 106, 112, 28], { size: "note", align: "center", ...middle }),
    chosen: image("common/chosen", [-7, -7, 118, 118]),
  },
  show: {
    veil: { state: ["locked"] },
    locked: { state: ["locked"] },
    worn: { state: ["worn"] },
    chosen: { button: ["selected"] },
  },
  pages: { state: { worn: { nameTxt: { color: "#3ecf8e" } }, locked: { nameTxt: { color: quiet } } } },
});

/**
 * While the figure is locked, the cost stands on the left and the button at x 290. Unlocking hides
 * the three cost parts and moves the button to x 162, the centre, since (544 - 220) / 2 = 162. The
 * model holder is a point without size at (272, 262), the middle of the platform drawn in the
 * stage picture, so the two must move together. In the list, 4 * 104 + 3 * 24 = 488 fills what the
 * side margins of 28 leave.
 */
export const ModelPage = component({
  size: [544, 700],
  passive: true,
  controllers: { modelState: ["locked", "unlocked"] },
  children: {
    stage: image("UserInfo/stage", [0, 0, 544, 300]),
    model: holder([272, 262, 0, 0], { touchable: false }),
    curModelTxt: text([20, 14, 300, 32], {
      text: "{modelName}",
      variables: true,
      size: "button",
      bold: true,
      ...outlined,
    }),
    modelLockTxt: text([20, 48, 300, 28], {
      text: "已解锁 {cur}/{max}",
      variables: true,
      size: "label",
      color: quiet,
      ...middle,
    }),
    helpBtn: button("common/HelpButton", [470, 12, 60, 62]),
    costPlate: image("common/pill", [56, 322, 160, 44]),
    costIcon: loader([62, 322, 44, 44]),
    costTxt: text([112, 322, 96, 43], { size: "heading", bold: true, ...middle }),
    actionBtn: button("common/GoldButton", [290, 310, 220, 72]),
    hollow: image("common/hollow", [0, 394, 544, 306]),
    modelList: list([0, 394, 544, 306], {
      item: "UserInfo/UserModelListItemRender",
      flow: "grid",
      columns: 4,
      gap: [24, 12],
      margin: [28, 16, 28, 12],
    }),
  },
  show: {
    costPlate: { modelState: ["locked"] },
    costIcon: { modelState: ["locked"] },
    costTxt: { modelState: ["locked"] },
  },
  pages: { modelState: { unlocked: { actionBtn: { x: 162 } } } },
});

// The window

const [width, height] = [600, 920];
/**
 * Repeats the 544 by 700 size of FacePage and ModelPage; a change there has to be made here too.
 */
const page: Box = [28, 96, 544, 700];
/**
 * Four tabs and three gaps fill the width exactly: 4 * 132 + 3 * 6 = 546.
 */
const tabs = row([27, 822, 546, 58], [132, 132, 132, 132], 6);
/**
 * The index must be 0 to 3, because the "!" silences the check for a place that does not exist.
 * The name must be a page of the page controller; as a plain string parameter it is not checked
 * here.
 */
const tab = (index: number, title: string, name: string) =>
  button("common/TabButton", tabs[index]!, { title, tab: ["page", name] });
const rows = { gap: [0, 10], margin: [8, 8, 8, 8], select: "none" } as const;
const [x, y, pageWidth, pageHeight] = page;
/**
 * Widens the page by 8 on each side, to [20, 88, 560, 716]. The margin of 8 in rows takes this
 * back, so the rows still start at x 28 and y 96, in line with the other pages.
 */
const rowsBox: Box = [x - 8, y - 8, pageWidth + 16, pageHeight + 16];

/**
 * A further page needs a name in the controller, a part or list, its entry in show, and a tab with
 * its place in tabs. The tabs end at 822 + 58 = 880, two past the top of the line at 878, so they
 * stand on it without a gap.
 */
export const UserFaceView = component({
  size: [width, height],
  controllers: { page: ["heads", "frames", "bubbles", "models"] },
  children: {
    frame: dialogFrame([width, height], "更换形象"),
    facePage: part<typeof FacePage>("UserInfo/FacePage", page),
    kuangList: list(rowsBox, { item: "UserInfo/FaceKuangRender", ...rows }),
    bubbleList: list(rowsBox, { item: "UserInfo/ChatBubbleItemRender", ...rows }),
    modelPage: part<typeof ModelPage>("UserInfo/ModelPage", page),
    line: image("common/barGold", [24, 878, 552, 6]),
    infoBtn: tab(0, "头像", "heads"),
    kuangBtn: tab(1, "头像框", "frames"),
    bubbleBtn: tab(2, "聊天框", "bubbles"),
    modelBtn: tab(3, "形象", "models"),
  },
  show: {
    facePage: { page: ["heads"] },
    kuangList: { page: ["frames"] },
    bubbleList: { page: ["bubbles"] },
    modelPage: { page: ["models"] },
  },
});
