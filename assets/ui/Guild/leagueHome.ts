/*
 * Arranges the league's first page in two groups: the grade with two icon buttons above, and three
 * blocks with results, description and reward below. The lower blocks and their contents share
 * `low`, so they keep their distances to each other when the page's height changes. `value` makes
 * the three season figures from a column number.
 */
import { button, component, image, list, loader, part, text } from "#kit/layout/layout.ts";
import type { GoldBar } from "../common/values.ts";
import { strong } from "../common/looks.ts";

/** The first page of the league: the guild's grade, its season, and the next reward. */

const label = { size: "label", valign: "middle", color: "#cfe0ff" } as const;
/**
 * The three lower blocks end at 618 + 248 = 866, so 6 remain below them.
 */
const [width, height] = [604, 872];
/**
 * Must be on a plate as well as on whatever stands on it; a child without it would part from its
 * plate on a page of another height.
 */
const low = { stick: "bottom" } as const;

/** A value of the season. It takes a third of the card's width. */
const value = (column: number) =>
  text([20 + 192 * column, 412, 180, 40], {
    ...label,
    ...low,
    color: "#eaf1ff",
    align: "center",
    fit: "shrink",
  });

/**
 * The columns of `value` start at 20, 212 and 404. The last ends at 584, which leaves the same
 * margin of 20 as on the left.
 */
export const LeagueHome = component({
  size: [width, height],
  passive: true,
  children: {
    gradePic: loader([162, 6, 280, 284], { stick: "middle" }),
    gradeTxt: text([152, 292, 300, 48], {
      ...strong,
      size: "title",
      align: "center",
      outline: "#0b1220",
      stick: "middle",
    }),
    btnRank: button("Home/HomeIcon", [10, 20, 78, 90], { title: "积分排行", icon: "Guild/leagueRanking" }),
    btnBox: button("Home/HomeIcon", [516, 20, 78, 90], { title: "联赛宝箱", icon: "Guild/leagueBox" }),

    card: image("common/card", [0, 356, width, 112], low),
    guildTxt: text([20, 362, 564, 44], {
      ...strong,
      ...low,
      size: "heading",
      align: "center",
      fit: "shrink",
    }),
    rateTxt: value(0),
    scoreTxt: value(1),
    streakTxt: value(2),

    plate: image("common/hollow", [0, 480, width, 126], low),
    descTxt: text([22, 490, 560, 108], { ...label, ...low, lineSpacing: 14, fit: "height" }),

    panel: image("common/panel", [0, 618, width, 248], low),
    rewardTxt: text([22, 628, 560, 40], { ...strong, ...low, size: "name" }),
    scoreBar: part<typeof GoldBar>("common/GoldBar", [22, 674, 560, 30], low),
    rewardList: list([22, 732, 560, 110], {
      item: "common/ItemCell",
      flow: "row",
      gap: [16, 0],
      scroll: "none",
      select: "none",
      align: "center",
      ...low,
    }),
  },
});
