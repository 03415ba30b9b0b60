/*
 * Lays out the top bar and the bottom bar of the home screen, with the buttons and amounts inside
 * them. The pieces are joined by name: a bar puts "Home/VipButton" or "Home/MoneyGroup" into a
 * box, and pictures are addressed in the same way. The two kinds of page button share their parts,
 * controllers and lock look, and differ in the raised plate and in their look while not selected.
 * A controller holds the state; `show` and `pages` say what is visible and how it looks in that
 * state.
 */
import { dotKinds, dotPages, quietDot, speakingDot } from "#assets/ui/common/dots.ts";
import type { FacePanel } from "#assets/ui/common/heads.ts";
import { amount, plusBox } from "#assets/ui/common/resourceBar.ts";
import { row } from "#kit/layout/boxes.ts";
import {
  button,
  buttonComponent,
  component,
  holder,
  image,
  labelComponent,
  loader,
  part,
  text,
} from "#kit/layout/layout.ts";

/**
 * Has no size, so each text names its own. `pageParts` writes its size before spreading this, so a
 * size added here would replace that of the page titles.
 */
const number = { bold: true, outline: "#0b1220", outlineWidth: 2, valign: "middle" } as const;

/**
 * The plate's picture is 48 wide and is stretched to 82. The box of the name ends at 52 and that
 * of the title starts at 48, so a longer name would run into the title.
 */
export const VipButton = buttonComponent({
  size: [82, 34],
  children: {
    plate: image("Home/vipPlate", [0, 0, 82, 34]),
    name: text([8, 0, 44, 32], { text: "荣耀", size: "note", bold: true, valign: "middle" }),
    title: text([48, 0, 30, 32], {
      size: "label",
      bold: true,
      color: "#ffe9a8",
      align: "center",
      valign: "middle",
    }),
    imgRed: quietDot(78, 3),
  },
});

/** An amount with a button to get more. */
export const MoneyGroup = labelComponent({
  size: [166, 56],
  children: {
    ...amount,
    btnMoney: button("common/PlusButton", plusBox),
    imgRed: quietDot(155, 13),
  },
});

/** The player and the money. */
export const HomeTopView = component({
  size: [640, 126],
  passive: true,
  children: {
    shade: image("Home/topShade", [0, 0, 640, 134]),
    item: part<typeof FacePanel>("common/FacePanel", [16, 34, 92, 92], { scale: 0.87 }),
    levelPlate: image("common/pillGold", [60, 92, 52, 30]),
    labelLevel: text([60, 92, 52, 29], { ...number, size: "label", align: "center" }),
    clickHead: holder([4, 14, 112, 108]),
    powerSign: image("Home/power", [116, 38, 34, 34]),
    powerHint: text([152, 24, 130, 22], { ...number, text: "最强六人", size: "note", color: "#cfe0ff" }),
    labelFight: text([152, 42, 130, 34], { ...number, size: "button", color: "#ffd36a" }),
    btnVip: button("Home/VipButton", [120, 78, 82, 34]),
    groupMoney: part<typeof MoneyGroup>("Home/MoneyGroup", [292, 26, 166, 56], {
      icon: "ui_1_icon_gold_001_png",
    }),
    groupDiamond: part<typeof MoneyGroup>("Home/MoneyGroup", [466, 26, 166, 56], {
      icon: "ui_1_icon_gem_001_png",
    }),
    redotPlayer: quietDot(99, 40),
  },
});

/** The look of a page button that stands out from the bar. `sign` is the size of its sign. */
const outstanding = (sign: number) =>
  ({
    icon: { x: 46 - sign / 2, y: 56 - sign, width: sign, height: sign, color: "#ffffff" },
    title: { y: 60, size: "heading", color: "#ffffff" },
  }) as const;
/**
 * Can be spread beside `outstanding`, because that sets only `icon` and `title`. The negative y
 * lifts the dot above the button's top edge, onto the raised plate, which begins at -18.
 */
const quiet = { imgRed: { x: 72, y: -14, width: 18, height: 19 } };

/**
 * Both page buttons spread these after `raised`, so the plate lies behind them. The middle of the
 * icon is 24 + 22 = 46, half the button's width, and `outstanding` keeps it: a sign of 54 gets x =
 * 46 - 27 = 19.
 */
const pageParts = {
  icon: loader([24, 20, 44, 44]),
  lockSign: image("common/lock", [54, 40, 28, 28]),
  title: text([0, 66, 92, 32], { size: "label", ...number, align: "center" }),
  imgRed: speakingDot(60, 8),
};
/**
 * `show` and `pages` of both buttons refer to these controllers and their pages by name, so a
 * renamed page must be renamed there too.
 */
const pageKind = {
  size: [92, 118],
  controllers: { button: ["up", "selected"], lock: ["open", "locked"], dot: dotKinds },
  button: { press: "none", sound: "tab" },
} as const;
/**
 * Changes only alpha, while the `button` pages change colour, place and size. The two states can
 * therefore be combined freely, and a locked page stays dim when it is selected.
 */
const lock = {
  open: { icon: { alpha: 1 }, title: { alpha: 1 } },
  locked: { icon: { alpha: 0.45 }, title: { alpha: 0.6 } },
};

/**
 * A page of the bottom bar. The present page stands out. Its dot is small, because the page itself shows where
 * something waits.
 */
export const PageButton = buttonComponent({
  ...pageKind,
  children: { raised: image("Home/raisedBlue", [0, -18, 92, 136]), ...pageParts },
  show: { raised: { button: ["selected"] }, lockSign: { lock: ["locked"] } },
  pages: {
    dot: dotPages,
    lock,
    button: {
      up: { icon: { color: "#a9bede" }, title: { color: "#cfdcf2" } },
      selected: { ...outstanding(54), ...quiet },
    },
  },
});

/** Leads to the idle world, where the player continues his journey. This button always stands out and is golden. */
export const WayOnButton = buttonComponent({
  ...pageKind,
  children: { raised: image("Home/raisedGold", [0, -18, 92, 136]), ...pageParts },
  show: { lockSign: { lock: ["locked"] } },
  pages: {
    dot: dotPages,
    lock,
    button: {
      up: { ...outstanding(62), imgRed: { x: 68, y: -22 } },
      selected: { ...outstanding(62), ...quiet },
    },
  },
});

/**
 * Seven equal shares of 640 are about 91.4 wide, so most left edges are fractions.
 */
const boxes = row([0, 0, 640, 118], Array<"*">(7).fill("*"));
/**
 * Takes only the left edge from the row and rounds it to a whole pixel; the width stays at the
 * button's own 92. `index` must be 0 to 6, otherwise reading the box throws while the module
 * loads.
 */
const page = (index: number, icon: string, title: string, kind = "PageButton") =>
  button(`Home/${kind}`, [Math.round(boxes[index][0]), 0, 92, 118], { icon: `Home/${icon}`, title });

/** The buttons for the seven main pages. */
export const HomeDownView = component({
  size: [640, 118],
  children: {
    bar: image("Home/bar", [0, 0, 640, 118]),
    btnBase: page(0, "home", "主城"),
    btnHero: page(1, "hero", "英雄"),
    btnBag: page(2, "bag", "背包"),
    btnBattle: page(3, "fight", "探索", "WayOnButton"),
    btnTrial: page(4, "tower", "试炼"),
    btnPvp: page(5, "cup", "竞技"),
    btnGuild: page(6, "guild", "军团"),
  },
});
