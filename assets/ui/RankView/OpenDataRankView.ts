/*
 * Lays out a dialog around an empty holder that takes no touches, with four buttons below it. The
 * holder spans the full width from y 84 to 834, and the buttons start at 838.
 */
import { row } from "#kit/layout/boxes.ts";
import { button, component, holder } from "#kit/layout/layout.ts";
import { dialogFrame } from "../common/frames.ts";

const [width, height] = [600, 960];
/**
 * Each button gets (220 - 12) / 2 = 104, at x 190 and 306, between the arrows that end at 136 and
 * start at 464.
 */
const [setBox, delBox] = row([190, height - 116, 220, 60], ["*", "*"], 12);
const small = { inside: { title: { size: "name" } } } as const;

/** The ranking of the player's friends. The messaging app draws it itself. */
export const OpenDataRankView = component({
  size: [width, height],
  children: {
    frame: dialogFrame([width, height], "好友排行"),
    openDataContent: holder([0, 84, width, height - 210], { touchable: false }),
    btnPrev: button("common/BackButton", [40, height - 122, 96, 72]),
    btnNext: button("common/NextButton", [width - 136, height - 122, 96, 72]),
    btnSet: button("common/SteelButton", setBox!, { title: "加分", ...small }),
    btnDel: button("common/SteelButton", delBox!, { title: "清除", ...small }),
  },
});
