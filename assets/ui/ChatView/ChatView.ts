/*
 * Lays out the chat window: the messages, the input line, a panel for sharing things, and the
 * channel tabs. Positions are computed upwards from the bottom edge, from the line to the tabs,
 * the input and the share panel, so a change to one moves those above it. The type controller
 * selects the channel and showTip opens the panel, in which shareType picks the list. The module
 * also builds a small label for each king's text colour from a table.
 */
import { kingTitle } from "#assets/tables/kingTitle.ts";
import { row } from "#kit/layout/boxes.ts";
import {
  button,
  buttonComponent,
  component,
  image,
  input,
  list,
  loader,
  part,
  text,
} from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import { dialogFrame, type EmptyPage } from "../common/frames.ts";

const [width, height] = [620, 1084];
const quiet = "#9fb4d6";

// Things that can be shared

/** A text colour, and the king who may use it. */
const kingColor = (id: number) => {
  // Ids count from 1 and rows from 0. The six exports below call this while the module loads, so
  // the table needs at least six rows; with fewer, taking the fields from undefined would throw at
  // import.
  const { name, colour } = kingTitle.rows[id - 1]!;
  // Turns the number into six hex digits. 255 gives "ff", and the padding makes it "#0000ff";
  // without it, colours with little or no red would come out too short.
  const color = `#${colour.toString(16).padStart(6, "0")}`;
  return component({
    size: [190, 40],
    passive: true,
    children: {
      swatch: image("ChatView/swatch", [0, 4, 32, 32], { color }),
      name: text([44, 0, 146, 40], { text: name, size: "name", bold: true, valign: "middle" }),
    },
  });
};

export const ui_text_liaotian_yanse_001 = kingColor(1);
export const ui_text_liaotian_yanse_002 = kingColor(2);
export const ui_text_liaotian_yanse_003 = kingColor(3);
export const ui_text_liaotian_yanse_004 = kingColor(4);
export const ui_text_liaotian_yanse_005 = kingColor(5);
export const ui_text_liaotian_yanse_006 = kingColor(6);

/**
 * The two check pictures share one box, and the button's state shows one of them. Two of these
 * with a gap of 12 take 544 of the 568 in the share panel.
 */
export const ChatColorRankItem = buttonComponent({
  size: [266, 64],
  controllers: { button: ["up", "selected"] },
  button: { press: "none", sound: "tab" },
  children: {
    card: image("common/card", [0, 0, 266, 64]),
    off: image("common/checkOff", [12, 9, 46, 46]),
    on: image("common/checkOn", [12, 9, 46, 46]),
    iconImg: loader([70, 12, 190, 40], { sizing: "none", align: "left" }),
  },
  show: { off: { button: ["up"] }, on: { button: ["selected"] } },
});

// The window

const inner = 584;
const left = 18;
const line = height - 42;
/**
 * Five tabs of 112 with gaps of 5 fill the width exactly: 5 * 112 + 4 * 5 = 580.
 */
const tabs = row([left + 2, line - 56, inner - 4, 58], [112, 112, 112, 112, 112], 5);
/**
 * The name has to be a page of the type controller.
 */
const tab = (index: number, title: string, name: string) =>
  button("common/TabButton", tabs[index]!, { title, tab: ["type", name], stick: "bottom" });

/**
 * 1042 - 56 - 82 = 904: the input stands above the tabs.
 */
const inputTop = line - 56 - 82;
const listTop = 88;
/**
 * Ends 10 above the input: 88 + 806 = 894. The plate behind the messages uses the same box.
 */
const listBox: Box = [left, listTop, inner, inputTop - listTop - 10];
/**
 * Width of the column of chat partners, taken from the messages in the private channel.
 */
const partners = 112;

const ofPanel = { stick: "bottom" } as const;
const shareHeight = 368;
/**
 * 904 - 368 - 8 = 528, so the panel opens upwards and covers the lower messages, not the input.
 */
const shareTop = inputTop - shareHeight - 8;
const sharePages = row([left + 12, shareTop + 12, 400, 58], [118, 118, 118], 6);
const sharePage = (index: number, title: string, name: string) =>
  button("common/TabButton", sharePages[index]!, { title, tab: ["shareType", name], ...ofPanel });
/**
 * Both share lists use this box, since shareType shows one at a time.
 */
const shareBox: Box = [left + 8, shareTop + 72, inner - 16, shareHeight - 80];

/**
 * The channels where the player can write. "all" is left out, and there a note takes the place of
 * the input.
 */
const speaks = ["world", "cross", "union", "private"] as const;
/**
 * Both conditions count, so the panel stays hidden on "all" even while showTip is "shown".
 */
const sharing = { type: speaks, showTip: ["shown"] } as const;

/**
 * The private page moves the messages right by 112 to make room for the partners, and narrows them
 * by as much. The empty notice moves by half of that, from 30 to 86, which keeps it centred over
 * the remaining messages: 86 + 280 = 130 + 236 = 366.
 */
export const ChatView = component({
  size: [width, height],
  controllers: {
    type: ["all", ...speaks],
    showTip: ["hidden", "shown"],
    // The numbers are the values of `ChatShareType`.
    shareType: ["none", "heroes", "items", "colors"],
  },
  children: {
    frame: dialogFrame([width, height], "聊天"),
    hollow: image("common/hollow", listBox, { stick: "height" }),
    personHeadList: list([left, listTop, partners, listBox[3]], {
      item: "ChatView/PersonChatHeadItem",
      margin: [2, 12, 0, 8],
      gap: [0, 6],
      stick: "height",
    }),
    imgNoneMsg: part<typeof EmptyPage>("common/EmptyPage", [left + 12, 250, 560, 300], {
      title: "还没有人说话",
      icon: "ui://ChatView/silence",
      on: { way: "none" },
      touchable: false,
    }),
    // The latest line stands directly above the input. So it stays visible when a phone opens its keyboard.
    chatList: list(listBox, { select: "none", valign: "bottom", margin: [0, 8, 0, 8], stick: "height" }),

    emojiBtn: button("common/AddButton", [left + 2, inputTop + 3, 60, 62], { stick: "bottom" }),
    inputPlate: image("common/hollow", [left + 70, inputTop, 376, 68], { stick: "bottom" }),
    textInput: input([left + 86, inputTop + 4, 346, 60], {
      hint: "说点什么…",
      size: "heading",
      valign: "middle",
      stick: "bottom",
    }),
    btnSend: button("common/GoldButton", [left + 454, inputTop - 1, 130, 72], {
      title: "发送",
      stick: "bottom",
    }),
    allNote: text([left, inputTop, inner, 68], {
      text: "这里汇集所有频道，选择一个频道就能发言",
      size: "label",
      color: quiet,
      align: "center",
      valign: "middle",
      stick: "bottom",
    }),

    sharePlate: image("common/panelSteel", [left, shareTop, inner, shareHeight], ofPanel),
    heroesTab: sharePage(0, "英雄", "heroes"),
    itemsTab: sharePage(1, "道具", "items"),
    colorsTab: sharePage(2, "颜色", "colors"),
    shareList: list(shareBox, {
      item: "common/ItemCell",
      free: "common/freeCell",
      flow: "grid",
      columns: 5,
      gap: [8, 10],
      margin: [12, 10, 12, 10],
      select: "none",
      ...ofPanel,
    }),
    colorList: list(shareBox, {
      item: "ChatView/ChatColorRankItem",
      flow: "grid",
      columns: 2,
      gap: [12, 12],
      margin: [12, 10, 12, 10],
      select: "multiple",
      ...ofPanel,
    }),

    line: image("common/barSteel", [24, line, width - 48, 6], { stick: "bottom" }),
    allTab: tab(0, "综合", "all"),
    worldTab: tab(1, "世界", "world"),
    crossTab: tab(2, "跨服", "cross"),
    unionTab: tab(3, "军团", "union"),
    privateTab: tab(4, "私聊", "private"),
  },
  show: {
    personHeadList: { type: ["private"] },
    emojiBtn: { type: speaks },
    inputPlate: { type: speaks },
    textInput: { type: speaks },
    btnSend: { type: speaks },
    allNote: { type: ["all"] },
    sharePlate: sharing,
    heroesTab: sharing,
    itemsTab: sharing,
    colorsTab: sharing,
    shareList: { ...sharing, shareType: ["heroes", "items"] },
    colorList: { ...sharing, shareType: ["colors"] },
  },
  pages: {
    type: {
      private: {
        hollow: { x: left + partners, width: inner - partners },
        chatList: { x: left + partners, width: inner - partners },
        imgNoneMsg: { x: left + partners - 44 },
      },
    },
  },
});
