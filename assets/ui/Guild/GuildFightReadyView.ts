/*
 * Lays out the screen before a league attack: scenery and both lineups above, and a panel below
 * with the two names, the stars, the rewards and three attack buttons of rising difficulty. Each
 * button is the same component set to another page of its kind controller, which picks its
 * background, its stars and its words. The star controller of the screen, its marks and its show
 * table come together from leagueMatch.ts, so the three have to stay in step.
 */
import { row } from "#kit/layout/boxes.ts";
import { button, buttonComponent, component, image, list, loader, part, text } from "#kit/layout/layout.ts";
import type { Strength } from "../FightReady/choice.ts";
import type { SlotBoard } from "../FightReady/slots.ts";
import { starMarks, starPages, starShow } from "./leagueMatch.ts";
import { strong } from "../common/looks.ts";

/**
 * Spread first wherever it is used, so that a later size or colour replaces the one given here, as
 * the button's hint does with "note" and white.
 */
const label = { size: "label", valign: "middle", color: "#cfe0ff" } as const;
/**
 * Ties the lower part of the screen to the bottom edge. A new child of the panel needs it too, or
 * it would not move with the panel on a taller screen.
 */
const low = { stick: "bottom" } as const;

/**
 * The order sets which button gets which kind: attack(0) is easy, attack(1) even and attack(2)
 * hard. They show one, two and three stars. The stars are 34 wide and 36 apart around the middle
 * of 192: star1 alone at 79, star2 and star3 at 61 and 97, or star4, star1 and star5 at 43, 79 and
 * 115. A further kind needs a rectangle, show entries and a page of texts as well.
 */
const kinds = ["easy", "even", "hard"] as const;

/** Begins an attack of a certain difficulty. The harder it is, the more stars it can win. */
export const AttackButton = buttonComponent({
  size: [192, 134],
  controllers: { kind: kinds },
  children: {
    easy: image("common/buttonBlue", [0, 0, 192, 134]),
    even: image("common/buttonGold", [0, 0, 192, 134]),
    hard: image("common/buttonRed", [0, 0, 192, 134]),
    title: text([8, 8, 176, 42], { ...strong, size: "button", align: "center" }),
    star1: image("Guild/leagueStar", [79, 52, 34, 34]),
    star2: image("Guild/leagueStar", [61, 52, 34, 34]),
    star3: image("Guild/leagueStar", [97, 52, 34, 34]),
    star4: image("Guild/leagueStar", [43, 52, 34, 34]),
    star5: image("Guild/leagueStar", [115, 52, 34, 34]),
    hint: text([8, 88, 176, 30], { ...label, size: "note", align: "center", color: "#ffffff" }),
  },
  show: {
    easy: { kind: ["easy"] },
    even: { kind: ["even"] },
    hard: { kind: ["hard"] },
    star1: { kind: ["easy", "hard"] },
    star2: { kind: ["even"] },
    star3: { kind: ["even"] },
    star4: { kind: ["hard"] },
    star5: { kind: ["hard"] },
  },
  pages: {
    kind: {
      easy: { title: { text: "突袭" }, hint: { text: "对手实力八成" } },
      even: { title: { text: "强攻", color: "#3a1c00" }, hint: { text: "对手全力应战", color: "#3a1c00" } },
      hard: { title: { text: "决战" }, hint: { text: "对手实力增两成" } },
    },
  },
});

/**
 * Three equal shares of 604 with two gaps of 14 are (604 - 28) / 3 = 192 wide, the very size of
 * AttackButton, so the buttons are not scaled. They start at 18, 224 and 430.
 */
const attacks = row([18, 892, 604, 134], ["*", "*", "*"], 14);
/**
 * The index picks both the rectangle and the kind, so it must be 0, 1 or 2; the exclamation marks
 * hide a wrong one from the type checker.
 */
const attack = (index: number) =>
  part<typeof AttackButton>("Guild/AttackButton", attacks[index]!, { on: { kind: kinds[index]! }, ...low });

/** The two lineups before an attack in the league. */
export const GuildFightReadyView = component({
  size: [640, 1136],
  controllers: { star: starPages },
  children: {
    ground: image("common/ground", [0, 0, 640, 1136], { stick: ["width", "height"] }),
    bg: loader([0, -360, 640, 1330], { sizing: "none", valign: "top" }),
    air: loader([0, -360, 640, 1330]),
    strength: part<typeof Strength>("FightReady/Strength", [0, 620, 640, 64], low),
    panel: image("common/panel", [-8, 682, 656, 480], low),
    board: part<typeof SlotBoard>("FightReady/SlotBoard", [0, 0, 640, 620], { stick: "middle" }),
    ownTxt: text([20, 692, 280, 40], { ...strong, ...low, size: "heading", fit: "shrink" }),
    enemyTxt: text([340, 692, 280, 40], {
      ...strong,
      ...low,
      size: "heading",
      align: "right",
      fit: "shrink",
    }),
    timesTxt: text([20, 734, 280, 34], { ...label, ...low }),
    ...starMarks(524, 734, 30, low),
    rewardHint: text([20, 792, 130, 40], { ...label, ...low, text: "胜利可得" }),
    rewardList: list([130, 776, 400, 104], {
      item: "common/MiddleCell",
      flow: "row",
      gap: [16, 0],
      scroll: "none",
      select: "none",
      ...low,
    }),
    btnTZ1: attack(0),
    btnTZ2: attack(1),
    btnTZ3: attack(2),
    btnReturn2: button("common/BackButton", [18, 1046, 96, 72], low),
    btnBZ: button("common/BlueButton", [378, 1046, 244, 72], { title: "调整阵容", ...low }),
  },
  show: starShow,
});
