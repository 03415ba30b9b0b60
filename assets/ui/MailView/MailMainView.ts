/*
 * Lays out the mail dialog and the rows of its list. A row picks one of four signs in the same
 * box: type alone decides between the two presents, while a plain mail also needs Read to choose
 * its letter. The red dot follows Read only, so a received present can still carry it. In the
 * dialog, type swaps the list for the empty page, and c1 holds the chosen tab without hiding
 * anything.
 */
import { button, component, image, list, part, text } from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import { dialogFrame, type EmptyPage } from "../common/frames.ts";

const quiet = "#9fb4d6";
/**
 * The four signs share this box, so a change of state does not move the picture. It leaves 12 free
 * above and below in a row of 104.
 */
const sign: Box = [16, 12, 80, 80];

/**
 * A mail. Its sign is a present if it has goods, and otherwise a letter. Both look opened when the player is done with
 * them.
 */
export const MailListItem = component({
  size: [544, 104],
  controllers: { type: ["waiting", "received", "plain"], Read: ["no", "yes"] },
  children: {
    card: image("common/card", [0, 0, 544, 104], { staysColored: true }),
    present: image("MailView/box", sign),
    openPresent: image("MailView/openBox", sign),
    letter: image("MailView/letter", sign),
    readLetter: image("MailView/readLetter", sign),
    dot: image("common/redDot", [82, 8, 18, 19]),
    labelTitle: text([114, 16, 416, 36], { size: "heading", bold: true, valign: "middle", fit: "cut" }),
    labelTime: text([114, 58, 200, 28], { size: "label", color: quiet, valign: "middle" }),
    waits: text([320, 58, 206, 28], {
      text: "礼物待领取",
      size: "label",
      color: "#ffd36a",
      align: "right",
      valign: "middle",
    }),
  },
  show: {
    present: { type: ["waiting"] },
    openPresent: { type: ["received"] },
    letter: { type: ["plain"], Read: ["no"] },
    readLetter: { type: ["plain"], Read: ["yes"] },
    dot: { Read: ["no"] },
    waits: { type: ["waiting"] },
  },
});

const [width, height] = [600, 946];
const line = 904;
/**
 * Puts a tab above the line, with its lower edge 2 past the line's top: 904 - 56 + 58 = 906. Tab 0
 * starts at 27 and tab 1 at 213, which leaves 6 between them.
 */
const tab = (index: number): Box => [27 + 186 * index, line - 56, 180, 58];

/**
 * The list is 560 wide and its side margins take 8 each, which leaves exactly the 544 of a
 * MailListItem. Change these widths together.
 */
export const MailMainView = component({
  size: [width, height],
  tallAs: ["listMailList", "empty"],
  controllers: { c1: ["system", "notice"], type: ["list", "empty"] },
  children: {
    frame: dialogFrame([width, height], "邮件"),
    labelMailCount: text([40, 88, 520, 28], {
      text: "共 {count} 封，每封至少保存15天",
      variables: true,
      size: "label",
      color: quiet,
      align: "center",
      valign: "middle",
    }),
    listMailList: list([20, 122, 560, 610], {
      item: "MailView/MailListItem",
      gap: [0, 10],
      margin: [8, 4, 8, 8],
      select: "none",
    }),
    empty: part<typeof EmptyPage>("common/EmptyPage", [20, 126, 560, 400], {
      inside: { icon: { icon: "MailView/empty" }, title: { text: "信箱空空的，邮差正在路上" } },
      on: { way: "none" },
    }),
    btnDelete: button("common/BlueButton", [60, 750, 220, 72], { title: "删除已读" }),
    btnReciveAll: button("common/GoldButton", [320, 750, 220, 72], { title: "全部领取" }),
    line: image("common/barSteel", [24, line, 552, 6]),
    systemBtn: button("common/TabButton", tab(0), { title: "系统", tab: ["c1", "system"] }),
    noticeBtn: button("common/TabButton", tab(1), { title: "公告", tab: ["c1", "notice"] }),
  },
  show: { listMailList: { type: ["list"] }, empty: { type: ["empty"] } },
});
