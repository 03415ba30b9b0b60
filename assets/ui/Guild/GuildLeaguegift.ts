/*
 * Lays out the dialog of boxes won in a league match and the box itself, which plays a transition
 * as it opens. The cover controller has to stay on shut while that transition runs, because glow
 * and box are hidden on the open page; only afterwards should it turn to open and show the item
 * frame. In the dialog, the state controller swaps the hint and the grid for the empty tip.
 */
import { buttonComponent, component, image, list, part, text } from "#kit/layout/layout.ts";
import type { ItemFrame } from "../common/cells.ts";
import { dialogFrame, type EmptyPage } from "../common/frames.ts";

/**
 * Four boxes of 124 with three gaps of 14 take 538 of the grid's 540. In a box, the glow, the
 * picture and the frame share the centre 62, 54, so scaling around the middle keeps them aligned.
 * In the opening, both swell until 300, then shrink or fade until 550. The later steps give no
 * start values and go on from where the first ones ended, and the picture is left at scale 0.2 and
 * alpha 0.
 */
const [width, height] = [600, 880];

/** A box. It is closed, or shows what a member has found in it. */
export const LeagueBox = buttonComponent({
  size: [124, 144],
  controllers: { cover: ["shut", "open"] },
  children: {
    frame: part<typeof ItemFrame>("common/ItemFrame", [10, 2, 104, 104]),
    plate: image("common/hollow", [10, 2, 104, 104]),
    glow: image("Guild/boxGlow", [2, -6, 120, 120], { pivot: [0.5, 0.5], alpha: 0 }),
    box: image("Guild/box", [14, 6, 96, 96], { pivot: [0.5, 0.5] }),
    nameTxt: text([0, 110, 124, 30], {
      size: "note",
      color: "#cfe0ff",
      align: "center",
      valign: "middle",
      fit: "shrink",
    }),
  },
  show: {
    frame: { cover: ["open"] },
    plate: { cover: ["shut"] },
    glow: { cover: ["shut"] },
    box: { cover: ["shut"] },
  },
  transitions: {
    open: [
      {
        child: "glow",
        for: 300,
        from: { alpha: 0, scale: 0.4 },
        to: { alpha: 1, scale: 1.2 },
        ease: "quadOut",
      },
      {
        child: "box",
        for: 300,
        from: { scale: 1, alpha: 1 },
        to: { scale: 1.15, alpha: 1 },
        ease: "quadOut",
      },
      { child: "box", at: 300, for: 250, to: { scale: 0.2, alpha: 0 }, ease: "quadIn" },
      { child: "glow", at: 300, for: 250, to: { alpha: 0 } },
    ],
  },
});

/** The boxes that the guild has won in a match. */
export const GuildLeaguegift = component({
  size: [width, height],
  tallAs: ["boxList", "emptyPage"],
  controllers: { state: ["boxes", "empty"] },
  children: {
    frame: dialogFrame([width, height], "联赛宝箱", "GiftFrame"),
    hint: text([30, 90, 540, 36], {
      text: "参加过挑战的成员，每人可以打开一个",
      size: "label",
      color: "#9fb4d6",
      align: "center",
      valign: "middle",
    }),
    boxList: list([30, 136, 540, height - 176], {
      item: "Guild/LeagueBox",
      flow: "grid",
      columns: 4,
      gap: [14, 10],
      select: "none",
    }),
    emptyPage: part<typeof EmptyPage>("common/EmptyPage", [20, 96, 560, 300], {
      icon: "Guild/noBox",
      title: "比赛结束后，宝箱会送到这里",
      on: { way: "none" },
    }),
  },
  show: { hint: { state: ["boxes"] }, boxList: { state: ["boxes"] }, emptyPage: { state: ["empty"] } },
});
