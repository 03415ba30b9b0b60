/*
 * Lays out two pages of rewards. `GradeRewards` is a single list of grades, each row with its own
 * line of rewards. `PlaceRewards` has a strip of grade groups above a list of places, and the
 * chosen group decides which rewards the list is meant to show. The lists take their rows by path
 * strings, so the exported names must match them.
 */
import { buttonComponent, component, image, list, loader, text } from "#kit/layout/layout.ts";
import { placeReward } from "../common/ranks.ts";
import { onGround, strong } from "../common/looks.ts";

/** The rewards of the league: one kind for the guild's grade, one for a member's place in his guild. */

const note = { size: "label", color: "#9fb4d6", valign: "middle" } as const;
/**
 * The rows and both pages use this width, and the long lists run from their top down to `height`.
 */
const [width, height] = [604, 872];

/**
 * Only displays the items: it neither scrolls nor selects, so the box has to be wide enough for
 * the longest line of rewards.
 */
const rewards = (box: readonly [number, number, number, number]) =>
  list(box, {
    item: "common/MiddleCell",
    flow: "row",
    gap: [14, 0],
    scroll: "none",
    select: "none",
  });

/**
 * The texts end at 296 and the rewards start at 316. They end at 592, which leaves 12 to the
 * card's edge.
 */
export const LeagueRankRender = component({
  size: [width, 112],
  children: {
    card: image("common/card", [0, 0, width, 112]),
    gradePic: loader([14, 8, 96, 96]),
    nameTxt: text([126, 18, 170, 40], { ...strong, size: "heading" }),
    scoreTxt: text([126, 58, 170, 32], { ...note, text: "积分 {value=0}", variables: true }),
    rewardList: rewards([316, 15, 276, 82]),
  },
});

export const GradeRewards = component({
  size: [width, height],
  passive: true,
  children: {
    hint: text([4, 0, 596, 36], { ...onGround, text: "赛季结束时，按军团的段位发给每位成员" }),
    gradeList: list([0, 42, width, height - 42], {
      item: "Guild/LeagueRankRender",
      gap: [0, 6],
      select: "none",
      stick: "height",
    }),
  },
});

/**
 * `PlaceRewards` names this export as its item, so it needs the list's full width.
 */
export const RankLeagueItem = placeReward(width);

/** A group of grades. The player taps it to see its rewards. */
export const GradeGroup = buttonComponent({
  size: [80, 62],
  controllers: { button: ["up", "selected"] },
  button: { press: "none" },
  children: {
    off: image("common/card", [0, 0, 80, 62]),
    on: image("common/cardGold", [0, 0, 80, 62]),
    title: text([0, 0, 80, 60], { ...strong, size: "name", color: "#b9cbe8", align: "center" }),
  },
  show: { off: { button: ["up"] }, on: { button: ["selected"] } },
  pages: { button: { selected: { title: { color: "#ffd36a" } } } },
});

/**
 * The strip is as high as a `GradeGroup`, and seven groups fit: 7 × 80 + 6 × 7 = 602 of 604. An
 * eighth would run over the edge, since the strip does not scroll. Unlike the other lists here it
 * leaves selection on, which the groups need for their "selected" page.
 */
export const PlaceRewards = component({
  size: [width, height],
  passive: true,
  children: {
    hint: text([4, 0, 596, 36], { ...onGround, text: "赛季结束时，按个人积分在军团里的排名发放" }),
    groupList: list([0, 42, width, 62], {
      item: "Guild/GradeGroup",
      flow: "row",
      gap: [7, 0],
      scroll: "none",
    }),
    placeList: list([0, 116, width, height - 116], {
      item: "Guild/RankLeagueItem",
      gap: [0, 6],
      select: "none",
      fills: true,
      stick: "height",
    }),
  },
});
