/*
 * Defines the rows, cells and dialogs for the goals, packets, payouts and records of the red
 * packets. Each export is a function that builds a fresh layout, so a package can make its own
 * components from it. The views take the names of their row and cell components as strings and
 * hand them to their lists, so a list knows its items by name and not by import. Rows are as wide
 * as the lists that hold them, and several list heights are worked out from the row heights. The
 * layouts only declare states and what each one shows; no code here switches them.
 */
import { button, buttonComponent, component, image, list, part, text } from "#kit/layout/layout.ts";
import { cellDot } from "../common/dots.ts";
import { dialogFrame } from "../common/frames.ts";
import type { GoldBar, GreenBar } from "../common/values.ts";
import { strong } from "../common/looks.ts";
import { label } from "./packets.ts";

/** The small dialogs of both kinds of red packets, and their rows. */

const width = 520;
/**
 * The spread stands first so that the keys after it win over those of the shared look. Users
 * override it in the same way: the count in packetRow turns to the left, and the one in targetRow
 * gets a darker color.
 */
const number = { ...strong, size: "heading", color: "#ffd36a", align: "right", fit: "shrink" } as const;
/**
 * The second number of the gap lies between rows that stand one below the other. The list heights
 * below count on these 8 units.
 */
const rows = { gap: [0, 8], select: "none" } as const;

/** A goal that brings a red packet, or the heading of a group of goals. */
export const targetRow = () =>
  component({
    size: [width, 76],
    controllers: { kind: ["task", "section"], fold: ["closed", "open"] },
    children: {
      paper: image("common/paper", [0, 0, width, 76]),
      card: image("common/card", [0, 0, width, 76]),
      targetTxt: text([20, 6, 370, 62], {
        ...strong,
        size: "name",
        color: "#4a3818",
        rich: true,
        lineSpacing: 4,
        fit: "shrink",
      }),
      countTxt: text([396, 6, 106, 62], { ...number, color: "#a05a00" }),
      titleTxt: text([20, 8, 400, 56], { ...strong, size: "heading" }),
      foldSign: image("common/down", [464, 20, 32, 32], { pivot: [0.5, 0.5] }),
    },
    show: {
      paper: { kind: ["task"] },
      card: { kind: ["section"] },
      targetTxt: { kind: ["task"] },
      countTxt: { kind: ["task"] },
      titleTxt: { kind: ["section"] },
      foldSign: { kind: ["section"] },
    },
    pages: { fold: { open: { foldSign: { rotation: 180 } } } },
  });

/** One of the player's packets. */
export const packetRow = () =>
  component({
    size: [width, 64],
    children: {
      card: image("common/card", [0, 0, width, 64]),
      nameTxt: text([20, 4, 160, 52], { ...strong, size: "name", fit: "shrink" }),
      countTxt: text([184, 4, 140, 52], { ...number, align: "left" }),
      timeTxt: text([330, 4, 170, 52], { ...label, align: "right", fit: "shrink" }),
    },
  });

/**
 * A heading is 36 high and its list starts 38 below its top, so 2 units stay free: 90 leads to the
 * list at 128, and 562 to the one at 600.
 */
const heading = (top: number, words: string) => text([34, top, 500, 36], { ...label, text: words });

/**
 * The upper list holds six rows of packetRow exactly: 6 × 64 plus 5 gaps of 8 make 424, which is
 * why it can do without scrolling. Another row height, gap or number of open packets needs a new
 * list height and new places for everything below. The lower list has room for three full rows
 * (208 of 226) and leaves its scrolling at the default, as the queue can be longer.
 */
export const ownPacketsView = (row: string) =>
  component({
    size: [580, 860],
    children: {
      frame: dialogFrame([580, 860], "红包进度"),
      openHead: heading(90, "正在成熟，最多同时六个"),
      openList: list([30, 128, width, 424], { item: row, ...rows, scroll: "none" }),
      waitHead: heading(562, "排队等待，领取一个就开始下一个"),
      waitList: list([30, 600, width, 226], { item: row, ...rows }),
    },
  });

/** An amount of money that the player can have paid out. */
export const moneyCell = () =>
  buttonComponent({
    size: [166, 112],
    controllers: { button: ["up", "selected"] },
    button: { press: "none", sound: "tab" },
    children: {
      card: image("common/card", [0, 0, 166, 112]),
      cardGold: image("common/cardGold", [0, 0, 166, 112]),
      valTxt: text([8, 20, 150, 46], {
        ...strong,
        size: "title",
        color: "#ffd36a",
        align: "center",
        fit: "shrink",
      }),
      moneyBar: part<typeof GoldBar>("common/GoldBar", [16, 70, 134, 22], {
        inside: { title: { alpha: 0 } },
      }),
      newImg: image("common/flagRed", [0, 0, 54, 28]),
      newTxt: text([6, 0, 46, 26], { text: "新人", size: "note", bold: true, valign: "middle" }),
      imgRed: cellDot(166),
    },
    show: { card: { button: ["up"] }, cardGold: { button: ["selected"] } },
  });

/** A condition for paying out an amount, and the button that leads to it. */
export const conditionRow = () =>
  component({
    size: [width, 74],
    controllers: { type: ["open", "reached"] },
    children: {
      card: image("common/card", [0, 0, width, 74]),
      needTxt: text([20, 6, 350, 34], { ...strong, size: "label", fit: "shrink" }),
      bar: part<typeof GreenBar>("common/GreenBar", [20, 42, 350, 20], { inside: { title: { alpha: 0 } } }),
      goBtn: button("common/BlueButton", [386, 5, 122, 62], { inside: { title: { size: "name" } } }),
      okImg: text([386, 5, 122, 60], {
        ...strong,
        text: "已达成",
        size: "name",
        color: "#3ecf8e",
        align: "center",
      }),
    },
    show: { goBtn: { type: ["open"] }, okImg: { type: ["reached"] } },
  });

/**
 * The title appears twice, on the frame and on the button. Both lists have scrolling turned off,
 * so their sizes limit the content: three cells of 166 with two gaps of 11 fill the 520 across,
 * and two lines of 112 with a gap of 12 fill the 236 down, which makes six amounts. Three
 * conditions of 74 with two gaps of 8 fill the 238. The description is set in from its plate by 16
 * at the sides and 10 above and below.
 */
export const moneyView = (title: string, cell: string, row: string) =>
  component({
    size: [580, 936],
    children: {
      frame: dialogFrame([580, 936], title, "GiftFrame"),
      itemList: list([30, 96, width, 236], {
        item: cell,
        flow: "grid",
        columns: 3,
        gap: [11, 12],
        scroll: "none",
        select: "single",
      }),
      conditionList: list([30, 350, width, 238], { item: row, ...rows, scroll: "none" }),
      descPlate: image("common/hollow", [30, 604, width, 208]),
      descTxt: text([46, 614, width - 32, 188], { size: "note", color: "#b9cbe8", fit: "shrink" }),
      moneyBtn: button("common/GoldButton", [170, 832, 240, 72], { title }),
    },
  });

/**
 * The left column ends at 360 and the count starts at 364, so a long name shrinks instead of
 * running into the number.
 */
export const logRow = () =>
  component({
    size: [width, 72],
    children: {
      card: image("common/card", [0, 0, width, 72]),
      nameTxt: text([20, 6, 340, 34], { ...strong, size: "label", fit: "shrink" }),
      timeTxt: text([20, 38, 340, 26], { ...label, size: "note", color: "#9fb4d6" }),
      countTxt: text([364, 6, 136, 56], number),
    },
  });

/**
 * The "empty" state only brings up the text. The list is not hidden by it and covers the same
 * area, so the state has to agree with the number of rows. The names in tallAs are keys of the
 * children and must follow when one is renamed.
 */
export const logView = (row: string) =>
  component({
    size: [580, 820],
    tallAs: ["logList", "emptyTxt"],
    controllers: { empty: ["no", "yes"] },
    children: {
      frame: dialogFrame([580, 820], "红包记录"),
      logList: list([30, 92, width, 696], { item: row, ...rows }),
      emptyTxt: text([30, 170, width, 60], {
        ...label,
        text: "还没有记录，先去抢一个红包吧",
        size: "name",
        align: "center",
      }),
    },
    show: { emptyTxt: { empty: ["yes"] } },
  });
