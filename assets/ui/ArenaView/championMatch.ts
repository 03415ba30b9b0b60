/*
 * Lays out a match in parts that can be placed separately: a head with both players, the lineups
 * under it, and two alternative bars of the same size for the bottom. `MatchLineups` contains the
 * head, while the bars stand alone. In the head, `result` swaps the sign between the players and
 * `pick` marks the side that the player supports.
 */
import { row } from "#kit/layout/boxes.ts";
import { button, component, image, part, text } from "#kit/layout/layout.ts";
import type { Strength } from "../FightReady/choice.ts";
import type { SlotBoard } from "../FightReady/slots.ts";
import type { FacePanel } from "../common/heads.ts";

/** A match of the championship with both lineups, and the player's possible actions. */

const middle = { valign: "middle" } as const;
/**
 * Has no size or colour, so each text must choose them.
 */
const strong = { bold: true, outline: "#0b1220", ...middle } as const;
/**
 * Where a text needs another size, it has to come after this spread, as in `guessTxt`; before it,
 * `label` would win.
 */
const note = { size: "label", color: "#cfe0ff", align: "center", ...middle } as const;

/**
 * Leaves out `align`, so that the right player's mark can be aligned to the right. When the mark
 * appears at y 56, the page of `pick` moves that player's name from y 24 up to 6 to make room.
 */
const picked = { text: "我支持", size: "label", color: "#ffd36a", ...strong } as const;

/** The two players of a match, with the result for the left one. */
export const FightHead = component({
  size: [604, 100],
  controllers: { result: ["none", "won", "lost"], pick: ["none", "left", "right"] },
  children: {
    plate: image("common/hollow", [0, 0, 604, 100]),
    face1: part<typeof FacePanel>("common/FacePanel", [8, 6, 92, 92], { scale: 0.95 }),
    face2: part<typeof FacePanel>("common/FacePanel", [508, 6, 92, 92], { scale: 0.95 }),
    name1: text([116, 24, 140, 52], { size: "name", fit: "shrink", ...strong }),
    name2: text([348, 24, 140, 52], { size: "name", fit: "shrink", align: "right", ...strong }),
    pick1: text([116, 56, 140, 32], picked),
    pick2: text([348, 56, 140, 32], { align: "right", ...picked }),
    roundTxt: text([252, 6, 100, 30], note),
    versus: image("FightReady/versus", [276, 38, 52, 52]),
    wonTxt: text([252, 34, 100, 60], { text: "胜", size: 44, color: "#ffd36a", align: "center", ...strong }),
    lostTxt: text([252, 34, 100, 60], { text: "负", size: 44, color: "#9fb4d6", align: "center", ...strong }),
  },
  show: {
    versus: { result: ["none"] },
    wonTxt: { result: ["won"] },
    lostTxt: { result: ["lost"] },
    pick1: { pick: ["left"] },
    pick2: { pick: ["right"] },
  },
  pages: { pick: { left: { name1: { y: 6 } }, right: { name2: { y: 6 } } } },
});

/**
 * The head is 604 wide and starts at 18, which centres it in 640. The board begins 18 below it and
 * ends at 738, 10 above the strength bar.
 */
export const MatchLineups = component({
  size: [640, 816],
  passive: true,
  children: {
    board: part<typeof SlotBoard>("FightReady/SlotBoard", [0, 118, 640, 620], { stick: "middle" }),
    strength: part<typeof Strength>("FightReady/Strength", [0, 748, 640, 64], { stick: "bottom" }),
    fightHead: part<typeof FightHead>("ArenaView/FightHead", [18, 0, 604, 100]),
  },
});

/**
 * The button of 244 is centred: 180 remain on each side.
 */
export const OwnMatchBar = component({
  size: [604, 116],
  passive: true,
  controllers: { result: ["none", "won", "lost"] },
  children: {
    noteTxt: text([0, 0, 604, 36], { ...note, fit: "shrink" }),
    btnRecord: button("common/GoldButton", [180, 40, 244, 72], { title: "我的布阵" }),
  },
});

/**
 * Three equal boxes with gaps of 16 between them.
 */
const [left, records, right] = row([0, 40, 604, 72], ["*", "*", "*"], 16);

/**
 * When `guess` is closed, both side buttons go and the middle one stays in its place, so the
 * player's bets can still be opened.
 */
export const GuessBar = component({
  size: [604, 116],
  passive: true,
  controllers: { guess: ["closed", "open"] },
  children: {
    guessTxt: text([0, 0, 604, 36], { ...note, size: "name" }),
    btnLeft: button("common/GoldButton", left!, { title: "左方胜" }),
    myJcBtn: button("common/BlueButton", records!, { title: "我的竞猜" }),
    btnRight: button("common/GoldButton", right!, { title: "右方胜" }),
  },
  show: { btnLeft: { guess: ["open"] }, btnRight: { guess: ["open"] } },
});
