/*
 * Lays out the rows of a chat: messages, system notices and the heads of private chats. One
 * function builds both message rows, so a change to it reaches the row and its mirror image alike.
 * Controllers decide which children are shown. In a head, `type` separates a partner from the
 * button that adds one, while `chosen` and `deleteBtn` also need `button` to be "selected".
 */
import type { FacePanel, TitleBadge } from "#assets/ui/common/heads.ts";
import { cellDot } from "../common/dots.ts";
import { button, buttonComponent, component, image, loader, part, text } from "#kit/layout/layout.ts";
import type { Stick } from "#kit/layout/source.ts";

/** The rows of the chat. They are as wide as the list and as high as their message. */

const quiet = "#9fb4d6";
const middle = { valign: "middle" } as const;
/**
 * The mirrored positions are computed from this width, so the x values in `chatItem` hold only for
 * rows that are 584 wide by design.
 */
const width = 584;

/** A message. Those of others stand on the left, the player's own on the right. */
function chatItem(isOwn: boolean) {
  // `from` mirrors a child at the design width, and `stick` ties it to the right edge when the row
  // gets wider. For a scaled part, `from` needs the scaled width: the face is 92 * 0.8, about 74,
  // and the title badge 188 * 0.6, about 113.
  const stick: { stick?: Stick } = isOwn ? { stick: "right" } : {};
  const from = (x: number, size: number) => (isOwn ? width - x - size : x);
  const align = isOwn ? "right" : "left";
  return component({
    size: [width, 120],
    controllers: { soul: ["none", "worn"], glory: ["none", "some"] },
    children: {
      bubble: loader([from(86, 400), 40, 400, 72], { sizing: "stretch" }),
      messageText: text([from(118, 344), 54, 344, 0], {
        size: "name",
        fit: "height",
        lineSpacing: 4,
        rich: true,
      }),
      nameText: text([from(106, 190), 6, 190, 30], {
        size: "label",
        color: quiet,
        align,
        ...middle,
        ...stick,
      }),
      gloryPlate: image("ChatView/glory", [0, 7, 76, 28]),
      gloryLevelText: text([0, 7, 76, 27], {
        size: "note",
        bold: true,
        color: "#ffe9a8",
        align: "center",
        ...middle,
      }),
      soulTitle: text([0, 6, 110, 30], { size: "note", color: "#7fe0b0", ...middle }),
      signLoader: part<typeof TitleBadge>("common/TitleBadge", [from(464, 113), 1, 188, 64], {
        scale: 0.6,
        ...(isOwn ? {} : { stick: "right" }),
      }),
      faceCom: part<typeof FacePanel>("common/FacePanel", [from(14, 74), 8, 92, 92], {
        scale: 0.8,
        ...stick,
      }),
    },
    show: {
      soulTitle: { soul: ["worn"] },
      gloryPlate: { glory: ["some"] },
      gloryLevelText: { glory: ["some"] },
    },
  });
}

export const OtherChatItem = chatItem(false);
/**
 * Mirrored, the bubble starts at 584 - 86 - 400 = 98 and the face at 584 - 14 - 74 = 496.
 */
export const MyChatItem = chatItem(true);

/**
 * The plate keeps its margins of 6 at the sides and 4 above and below while it grows with the
 * text, whose height of 0 is only a start for `fit`.
 */
export const SystemChatItem = component({
  size: [width, 56],
  children: {
    plate: image("ChatView/notice", [6, 4, width - 12, 48], { stick: ["width", "height"] }),
    sign: image("ChatView/megaphone", [14, 11, 34, 34]),
    systemText: text([54, 13, width - 74, 0], {
      size: "name",
      bold: true,
      color: "#cc0000",
      fit: "height",
      rich: true,
      stick: "width",
    }),
  },
});

/** A partner of a private chat, or the button that adds one. */
export const PersonChatHeadItem = buttonComponent({
  size: [108, 128],
  controllers: { button: ["up", "selected"], type: ["partner", "add"] },
  button: { press: "none", sound: "tab" },
  children: {
    chosen: image("common/cardGold", [0, 0, 108, 128]),
    face: part<typeof FacePanel>("common/FacePanel", [17, 14, 92, 92], { scale: 0.8 }),
    nameText: text([2, 94, 104, 28], { size: "note", align: "center", ...middle }),
    imgRed: cellDot(108),
    deleteBtn: button("ChatView/DeleteButton", [52, -6, 60, 60]),
    addFace: image("common/emptyFace", [20, 16, 68, 68], { alpha: 0.5 }),
    addSign: image("common/plus", [32, 28, 44, 44]),
    addText: text([2, 94, 104, 28], {
      text: "更多好友",
      size: "note",
      color: quiet,
      align: "center",
      ...middle,
    }),
  },
  show: {
    chosen: { button: ["selected"], type: ["partner"] },
    face: { type: ["partner"] },
    nameText: { type: ["partner"] },
    deleteBtn: { button: ["selected"], type: ["partner"] },
    addFace: { type: ["add"] },
    addSign: { type: ["add"] },
    addText: { type: ["add"] },
  },
});

/** Deletes a private chat. */
export const DeleteButton = buttonComponent({
  size: [60, 60],
  children: {
    plate: image("common/roundRed", [22, 8, 32, 33]),
    sign: image("common/close", [29, 15, 18, 18]),
  },
});
