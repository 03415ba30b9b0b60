/*
 * Lays out the dialog that lists applications to join a guild, with a refuse and an agree button
 * on each row. The list names its row by the string "Guild/GuildApplyListItemRender", so a rename
 * of that export must change the string too. The empty-page tip lies over the list's area and
 * starts hidden.
 */
import { button, component, image, list, part, text } from "#kit/layout/layout.ts";
import { dialogFrame, type EmptyPage } from "../common/frames.ts";
import type { FacePanel } from "../common/heads.ts";

const smaller = { inside: { title: { size: "heading" } } } as const;

export const GuildApplyListItemRender = component({
  size: [544, 108],
  children: {
    card: image("common/card", [0, 0, 544, 108]),
    face: part<typeof FacePanel>("common/FacePanel", [14, 10, 92, 92], { scale: 0.9 }),
    roleName: text([118, 8, 180, 88], { size: "heading", bold: true, valign: "middle", fit: "shrink" }),
    btnRefused: button("common/SteelButton", [306, 20, 108, 64], { title: "拒绝", ...smaller }),
    btnAgree: button("common/BlueButton", [424, 20, 108, 64], { title: "同意", ...smaller }),
  },
});

/**
 * A row of 544 and two side margins of 8 fill the list's 560 exactly, so a wider row needs a wider
 * list. The list is 760 - 120 = 640 high and ends at 86 + 640 = 726.
 */
const [width, height] = [600, 760];

export const GuildApplyListView = component({
  size: [width, height],
  tallAs: ["memberApplyList", "imgNullTip"],
  children: {
    frame: dialogFrame([width, height], "入团申请"),
    memberApplyList: list([20, 86, 560, height - 120], {
      item: "Guild/GuildApplyListItemRender",
      gap: [0, 6],
      margin: [8, 8, 8, 8],
      select: "none",
    }),
    imgNullTip: part<typeof EmptyPage>("common/EmptyPage", [20, 96, 560, 400], {
      icon: "Guild/noApplicant",
      title: "还没有人申请，去聊天里招募吧",
      visible: false,
      on: { way: "none" },
    }),
  },
});
