/*
 * Lays out two dialogs: one for putting together a team that helps, and one that lists the
 * player's teams. GuildWarSelectItem serves both the row of chosen heroes and the grid to choose
 * from, and its controllers turn the same cell into a hero, a plus sign, a locked place or a
 * chosen one. Rows of six heroes are described at full size and then scaled down, so their boxes
 * look wider than the dialog although the result fits.
 */
import {
  button,
  buttonComponent,
  type Child,
  component,
  image,
  list,
  part,
  text,
} from "#kit/layout/layout.ts";
import type { Box } from "#kit/layout/source.ts";
import type { HeroCell } from "../common/cells.ts";
import { dialogFrame } from "../common/frames.ts";
import { holdTime } from "./map.ts";

/** The player's teams in the war, and the choice of a team that helps. */

const strong = { bold: true, valign: "middle", fit: "shrink" } as const;
/**
 * Used for explanations and secondary values; GuildWarScoreItem starts with it and turns to gold
 * once the number of stars is reached.
 */
const quiet = "#9fb4d6";
/**
 * The cell of a hero and the veil over it must cover exactly the same square. The frame of a
 * chosen hero is meant to stand out, so it does not use this box but reaches 7 beyond it on each
 * side.
 */
const whole: Box = [0, 0, 104, 104];
/** Six heroes fit into a row of the dialog only if they are a little smaller. */
const six = { flow: "row", gap: [6, 0], scroll: "none", select: "none", scale: 0.82 } as const;

/** A hero to choose, or a free place. */
export const GuildWarSelectItem = buttonComponent({
  size: [104, 104],
  controllers: { button: ["up", "selected"], lock: ["locked", "open"], jiahao: ["hero", "plus"] },
  children: {
    hero: part<typeof HeroCell>("common/HeroCell", whole, { touchable: false }),
    plus: image("common/plus", [28, 28, 48, 48], { alpha: 0.8 }),
    veil: image("common/veil", whole),
    locked: image("common/locked", [24, 20, 56, 60]),
    chosen: image("common/chosen", [-7, -7, 118, 118]),
  },
  show: {
    plus: { jiahao: ["plus"] },
    veil: { lock: ["locked"] },
    locked: { lock: ["locked"] },
    chosen: { button: ["selected"] },
  },
});

/** The reward of a team for a number of stars. */
export const GuildWarScoreItem = component({
  size: [102, 70],
  controllers: { reached: ["no", "yes"] },
  children: {
    card: image("common/card", [0, 0, 102, 70]),
    cardGold: image("common/cardGold", [0, 0, 102, 70]),
    starTxt: text([6, 6, 90, 28], { ...strong, size: "label", align: "center" }),
    scoreTxt: text([6, 34, 90, 28], { ...strong, size: "note", color: quiet, align: "center" }),
  },
  show: { cardGold: { reached: ["yes"] } },
  pages: { reached: { yes: { scoreTxt: { color: "#ffd36a" } } } },
});

/**
 * GuildWarTeamView shares only the width; it sets its own height of 800.
 */
const [width, height] = [600, 900];

/**
 * Six cells of 104 with five gaps of 6 need 654, and at a scale of 0.82 this becomes about 536, so
 * the row runs from 32 to 568. In the grid, five cells with four gaps of 5 take 540 of 556. The
 * row has no selection of its own, while the grid allows several heroes at once. Five scores of
 * 102 with gaps of 8 need 542 of 544, so a sixth would not fit into that list, which does not
 * scroll.
 */
export const GuildWarHelpView = component({
  size: [width, height],
  children: {
    frame: dialogFrame([width, height], "派出援助队"),
    upList: list([32, 94, 654, 104], { item: "GuildWar/GuildWarSelectItem", ...six }),
    starLabel: text([34, 190, 420, 36], {
      text: "星级总和越高，收益越多",
      size: "label",
      color: quiet,
      valign: "middle",
    }),
    starTxt: text([470, 188, 96, 40], { ...strong, size: "heading", color: "#ffd36a", align: "right" }),
    scoreList: list([28, 230, 544, 70], {
      item: "GuildWar/GuildWarScoreItem",
      flow: "row",
      gap: [8, 0],
      scroll: "none",
      select: "none",
    }),
    campList: list([28, 316, 400, 62], {
      item: "FightReady/CampFilter",
      flow: "row",
      gap: [6, 0],
      scroll: "none",
      select: "none",
    }),
    btnQuick: button("common/BlueButton", [442, 314, 130, 66], {
      title: "一键上阵",
      inside: { title: { size: "name" } },
    }),
    heroList: list([22, 384, 556, 404], {
      item: "GuildWar/GuildWarSelectItem",
      free: "common/freeCell",
      flow: "grid",
      columns: 5,
      gap: [5, 10],
      margin: [8, 10, 8, 10],
      select: "multiple",
    }),
    btnOk: button("common/GoldButton", [180, 804, 240, 72], { title: "出发" }),
  },
});

/** The places of the heroes, while the team is empty. */
const freePlaces = Object.fromEntries(
  Array.from({ length: 6 }, (_, index): [string, Child] => [
    `free${index}`,
    image("common/freeCell", [16 + 86 * index, 52, 80, 80]),
  ]),
);

/**
 * The free places have no rule in "show" and are drawn before "heroList", so the heroes of a
 * standing team lie over them. Their step of 86 follows the scaled cells: (104 + 6) * 0.78 = 85.8.
 * The scale must stand after the spread of "six", or its 0.82 would win. "tipTxt" overlaps the
 * reward and the buttons, which is why "teamState" never shows them together.
 */
export const GuildWarTeamItem = component({
  size: [544, 220],
  controllers: { teamState: ["stands", "empty"] },
  children: {
    card: image("common/card", [0, 0, 544, 216]),
    title: text([18, 10, 200, 34], { ...strong, size: "name" }),
    holdTxt: text([220, 10, 304, 34], { ...strong, size: "label", color: quiet, align: "right" }),
    ...freePlaces,
    heroList: list([16, 50, 654, 104], { item: "common/HeroCell", ...six, scale: 0.78 }),
    tipTxt: text([18, 146, 508, 50], { size: "label", color: quiet, align: "center", valign: "middle" }),
    rewardTxt: text([18, 142, 250, 30], { ...strong, size: "label", color: "#ffd36a" }),
    ...holdTime([18, 176, 250, 24]),
    btnBack: button("common/SteelButton", [284, 144, 118, 62], { inside: { title: { size: "name" } } }),
    btnGo: button("common/BlueButton", [412, 144, 118, 62], {
      title: "前往",
      inside: { title: { size: "name" } },
    }),
  },
  show: {
    tipTxt: { teamState: ["empty"] },
    holdTxt: { teamState: ["stands"] },
    heroList: { teamState: ["stands"] },
    rewardTxt: { teamState: ["stands"] },
    timeBar: { teamState: ["stands"] },
    timeTxt: { teamState: ["stands"] },
    btnBack: { teamState: ["stands"] },
    btnGo: { teamState: ["stands"] },
  },
});

/**
 * The list does not scroll and has room for three teams: 3 * 220 + 2 * 10 = 680 of 684. A fourth
 * would begin at 690, below its end.
 */
export const GuildWarTeamView = component({
  size: [width, 800],
  children: {
    frame: dialogFrame([width, 800], "我的队伍"),
    teamList: list([28, 92, 544, 684], {
      item: "GuildWar/GuildWarTeamItem",
      gap: [0, 10],
      scroll: "none",
      select: "none",
    }),
  },
});
