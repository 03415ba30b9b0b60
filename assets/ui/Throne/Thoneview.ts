/*
 * Lays out the hall of the thrones, where ten seats are spread over three pages. A seat shows the
 * throne, its holder and, while `protect` says so, a shield with a text. The ten seats exist at
 * once as children of one part, and its `page` controller decides which group is seen, so seats of
 * different pages may share a position. The window around them has a `page` of its own with other
 * names, "0" to "2" for the tabs, so both must be set together to keep tab and seats in step.
 */
import { button, component, holder, image, list, loader, part, text } from "#kit/layout/layout.ts";
import { redDot } from "../common/dots.ts";
import { headTop } from "../common/frames.ts";
import type { FacePanel } from "../common/heads.ts";
import { tabbedFrame, tabStrip } from "../common/tabs.ts";

/**
 * Includes `align: "center"`, so the texts beside the face and the icons set "left" after the
 * spread. `fit: "shrink"` makes long names smaller instead of letting them leave their box.
 */
const clear = { bold: true, outline: "#0b1220", align: "center", valign: "middle", fit: "shrink" } as const;

/** A throne with its holder. */
export const KingSet = component({
  size: [290, 372],
  controllers: { protect: ["free", "protected"] },
  children: {
    throne: loader([15, 20, 260, 268]),
    heroGraph: holder([145, 244, 0, 0], { touchable: false }),
    nameBack: image("common/pill", [25, 250, 240, 46]),
    title: text([35, 251, 220, 42], { ...clear, size: "heading", color: "#ffe6a3" }),
    face: part<typeof FacePanel>("common/FacePanel", [26, 302, 92, 92], { scale: 0.66 }),
    nameTxt: text([98, 298, 180, 32], { ...clear, size: "name", align: "left" }),
    power: image("Throne/power", [98, 332, 28, 28]),
    fightTxt: text([130, 329, 148, 32], { ...clear, size: "name", color: "#ffd36a", align: "left" }),
    shield: image("Throne/shield", [26, 360, 30, 30]),
    protectTxt: text([60, 360, 220, 30], { ...clear, size: "note", color: "#8fc0ff", align: "left" }),
  },
  show: { shield: { protect: ["protected"] }, protectTxt: { protect: ["protected"] } },
});

/**
 * Repeats the size of `KingSet`, so a change there has to be made here as well.
 */
const seat = (x: number, y: number) => part<typeof KingSet>("Throne/KingSet", [x, y, 290, 372]);
/**
 * Two seats side by side leave 8 at the edges and between them: 8 + 290 + 8 = 306, and 306 + 290 +
 * 8 = 604. A single seat is centred at (604 - 290) / 2 = 157.
 */
const [left, middle, right] = [8, 157, 306];
/**
 * The lower row starts one seat height and a gap of 8 further down, 372 + 8, and ends at 752 of
 * 760.
 */
const [upper, lower] = [0, 380];

/**
 * Seats 1 to 3, a single one above a pair.
 */
const onTop = { page: ["top"] } as const;
/**
 * Seats 4 to 6, in the same three positions as the top page.
 */
const inMiddle = { page: ["middle"] } as const;
/**
 * Seats 7 to 10. With four of them the upper row holds a pair too.
 */
const below = { page: ["below"] } as const;

/** All thrones. The first page shows the highest. */
export const ThoneListItem = component({
  size: [604, 760],
  passive: true,
  controllers: { page: ["top", "middle", "below"] },
  children: {
    kingset1: seat(middle, upper),
    kingset2: seat(left, lower),
    kingset3: seat(right, lower),
    kingset4: seat(middle, upper),
    kingset5: seat(left, lower),
    kingset6: seat(right, lower),
    kingset7: seat(left, upper),
    kingset8: seat(right, upper),
    kingset9: seat(left, lower),
    kingset10: seat(right, lower),
  },
  show: {
    kingset1: onTop,
    kingset2: onTop,
    kingset3: onTop,
    kingset4: inMiddle,
    kingset5: inMiddle,
    kingset6: inMiddle,
    kingset7: below,
    kingset8: below,
    kingset9: below,
    kingset10: below,
  },
});

/**
 * The list in the window uses a gap of -24, so each icon covers half of its neighbour. Four icons
 * fill its width exactly: 48 + 3 * 24 = 120. The icons take no touches, which leaves the pill
 * beneath them to react.
 */
export const BuffItem = component({
  size: [48, 48],
  passive: true,
  children: { img: loader([0, 0, 48, 48]) },
});

/**
 * Three titles, to match the 3 given to `ThroneFrame` and the three pages of `Thoneview`.
 */
export const ThroneTabs = tabStrip(["至尊", "霸主", "先锋"], { tabWidth: 130 });
export const ThroneFrame = tabbedFrame("Throne/ThroneTabs", 3, "throne");

/**
 * Common line for the season and the bonus pill. Texts sit 1 lower, and the icons, 48 high against
 * 46 for the pill, start 2 higher.
 */
const top = headTop + 2;

/** The hall of the thrones. */
export const Thoneview = component({
  size: [640, 1136],
  controllers: { buff: ["shown", "none"], page: ["0", "1", "2"] },
  children: {
    frame: part<typeof ThroneFrame>("Throne/ThroneFrame", [0, 0, 640, 1136], {
      inside: { title: { text: "封王" } },
    }),
    seasonBack: image("common/pill", [18, top, 380, 46]),
    seasonTxt: text([34, top + 1, 350, 42], { ...clear, size: "label", color: "#cfe0ff" }),
    buffTouch: image("common/pill", [410, top, 212, 46], { touchable: true }),
    buffTxt: text([424, top + 1, 90, 42], { ...clear, size: "label", text: "鼓舞", align: "left" }),
    bufflist: list([488, top - 2, 120, 48], {
      item: "Throne/BuffItem",
      flow: "row",
      gap: [-24, 0],
      scroll: "none",
      select: "none",
      touchable: false,
    }),
    noBuffTxt: text([484, top + 1, 124, 42], { ...clear, size: "label", text: "暂无", color: "#9fb4d6" }),
    kingset: part<typeof ThoneListItem>("Throne/ThoneListItem", [18, 80, 604, 760], { stick: "middle" }),
    btnSouls: button("common/BlueButton", [224, 1046, 98, 72], { title: "军魂", stick: "bottom" }),
    soulsRed: { ...redDot(98), box: [304, 1038, 26, 28], stick: "bottom" },
    btnrecord: button("common/BlueButton", [330, 1046, 140, 72], { title: "战报", stick: "bottom" }),
    btnlineup: button("common/BlueButton", [482, 1046, 140, 72], { title: "阵容", stick: "bottom" }),
  },
  show: { bufflist: { buff: ["shown"] }, noBuffTxt: { buff: ["none"] } },
});
