/*
 * Lays out a dialog with nested lists: the view lists groups, and a group lists rows of the
 * BonusRow type that the other fight dialogs use. Widths of 440 run through all three levels.
 */
import { component, list, text } from "#kit/layout/layout.ts";
import { dialogFrame } from "../common/frames.ts";

/** The effects that are active in the fight against the super boss itself. */

export const SuperBossBuffGroup = component({
  size: [440, 92],
  passive: true,
  children: {
    title: text([20, 0, 400, 42], { size: "heading", bold: true, valign: "middle" }),
    list: list([0, 42, 440, 46], {
      item: "FightView/BonusRow",
      scroll: "none",
      select: "none",
    }),
  },
});

/**
 * The list ends at 92 + 190 = 282, so the time at 300 stays clear of it. Neither list scrolls.
 */
export const SuperBossBuffView = component({
  size: [500, 360],
  children: {
    frame: dialogFrame([500, 360], "战斗增益"),
    list: list([30, 92, 440, 190], {
      item: "FightView/SuperBossBuffGroup",
      gap: [0, 8],
      scroll: "none",
      select: "none",
    }),
    time: text([30, 300, 440, 40], {
      size: "label",
      color: "#b9cbe8",
      align: "center",
      valign: "middle",
      stick: "bottom",
    }),
  },
});
