/*
 * Shows the latest chat lines in a pill that can grow in both directions, each line made of a
 * channel tag and a text. The list creates its rows from "Home/HomeChatItem" by name, and its
 * height of 54 holds two rows of 27.
 */
import { redDot } from "../common/dots.ts";
import { component, image, labelComponent, list, loader, text } from "#kit/layout/layout.ts";

/** The latest messages of the chat. */
export const HomeChat = component({
  size: [620, 64],
  children: {
    plate: image("common/pill", [0, 0, 620, 64], { stick: ["width", "height"] }),
    listChat: list([14, 5, 592, 54], {
      item: "Home/HomeChatItem",
      select: "none",
      stick: ["width", "height"],
    }),
    imgRed: redDot(616),
  },
});

/**
 * The loader does not scale its content, so a tag must be made for 50 by 24. The text is cut at
 * the end of its box.
 */
export const HomeChatItem = labelComponent({
  size: [592, 27],
  children: {
    icon: loader([0, 2, 50, 24], { sizing: "none", align: "left" }),
    title: text([58, 0, 532, 27], { size: "note", rich: true, fit: "cut", valign: "middle" }),
  },
});

/** The name of a channel on the channel's colour. */
const channel = (name: string, color: string) =>
  component({
    size: [50, 24],
    passive: true,
    children: {
      ground: image("Home/tag", [0, 0, 50, 24], { color }),
      name: text([0, 0, 50, 24], { text: name, size: "note", bold: true, align: "center", valign: "middle" }),
    },
  });

/**
 * "Home/tag" is drawn in white, so the colour given here is the one that appears.
 */
export const ui_text_liaotian_shijie = channel("世界", "#2d6dbd");
export const ui_text_liaotian_juntuan = channel("军团", "#1f9a62");
export const ui_text_liaotian_zhaomu = channel("招募", "#c46a1c");
export const ui_text_liaotian_siliao = channel("私聊", "#b0487f");
export const ui_text_liaotian_xitong = channel("系统", "#c23a2e");
export const ui_text_liaotian_kuafu = channel("跨服", "#7b4ff0");
