/*
 * Lays out two equal rows, each with a card, a text and a button, from helpers that need only the
 * top of the row.
 */
import { button, component, image, text } from "#kit/layout/layout.ts";
import { dialogFrame } from "../common/frames.ts";
import { strong } from "../common/looks.ts";

/**
 * Rows start at 96 and 222; with a height of 112 this leaves 14 between them.
 */
const card = (y: number) => image("common/card", [32, y, 520, 112]);
const right = (y: number) => text([56, y + 10, 320, 84], { ...strong, size: "name" });
/**
 * It has no title here, only a smaller size for one, so the words must be set later.
 */
const way = (y: number) =>
  button("common/GoldButton", [388, y + 22, 148, 66], { inside: { title: { size: "name" } } });

/** The two privileges that improve refreshed tasks. */
export const TaskVIPView = component({
  size: [584, 380],
  children: {
    frame: dialogFrame([584, 380], "情报特权"),
    card1: card(96),
    txt1: right(96),
    actBtn1: way(96),
    card2: card(222),
    txt2: right(222),
    actBtn2: way(222),
  },
});
