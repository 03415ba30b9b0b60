/*
 * Lays out a help dialog whose text is an item of a list, which lets a long text scroll inside a
 * fixed frame.
 */
import { component, list, text } from "#kit/layout/layout.ts";
import { dialogFrame, dialogTitle } from "../common/frames.ts";

/** Explains a screen. A long text scrolls. */
export const HelpTipsView = component({
  size: [580, 640],
  children: {
    frame: dialogFrame([580, 640], ""),
    title: text([150, 0, 280, 70], dialogTitle),
    contentList: list([42, 98, 496, 500], {
      item: "WarnTipsView/HelpContent",
      select: "none",
      stick: "height",
    }),
  },
});

/**
 * The text starts with height 0 and grows with its content. Its width equals that of the list.
 */
export const HelpContent = component({
  size: [496, 60],
  passive: true,
  children: { body: text([0, 0, 496, 0], { size: "name", lineSpacing: 12, fit: "height", rich: true }) },
});
