/*
 * Shows a match between two guilds: a side for each guild, the score between them, and a list of
 * the members of one side. The controllers of `MatchPage` decide whether the match or the empty
 * page is visible, and which outcome stands in the middle. Each row of the list has its own
 * controllers for the background, the remaining stars and the player's relation to the member.
 * `starMarks` and `starShow` belong together: the first creates the images under fixed names, and
 * the second says when those names are visible.
 */
import { row } from "#kit/layout/boxes.ts";
import { button, buttonComponent, component, image, list, part, text } from "#kit/layout/layout.ts";
import type { ChildOptions } from "#kit/layout/source.ts";
import type { FacePanel } from "../common/heads.ts";
import type { EmptyPage } from "../common/frames.ts";
import { strong } from "../common/looks.ts";

/** The page of the league with the match between two guilds. */

const label = { size: "label", valign: "middle", color: "#cfe0ff" } as const;
/**
 * The list, the buttons and the rows are measured from these, so they change together.
 */
const [width, height] = [604, 872];

/**
 * The pages are names, not numbers, so a count has to be turned into a string to choose one.
 * `starShow` uses the same names.
 */
export const starPages = ["0", "1", "2", "3"] as const;

/** The remaining stars of a player, out of three. The controller "star" sets the number. */
export const starMarks = (x: number, y: number, size: number, options: ChildOptions = {}) => {
  // Neighbours stand `size + 2` apart. With x 374 and size 34 the three marks start at 374, 410
  // and 446, and the last ends at 480.
  const mark = (picture: string, index: number) =>
    image(`Guild/${picture}`, [x + (size + 2) * index, y, size, size], options);
  // An empty star and a gold star share each place. The gold ones come later and so lie on top;
  // hiding a gold star uncovers the empty one beneath it.
  return {
    noStar1: mark("leagueNoStar", 0),
    noStar2: mark("leagueNoStar", 1),
    noStar3: mark("leagueNoStar", 2),
    star1: mark("leagueStar", 0),
    star2: mark("leagueStar", 1),
    star3: mark("leagueStar", 2),
  };
};
/**
 * Star n is visible from count n upwards: on page "2" the first two are gold and the third place
 * shows its empty star. The empty stars have no rule here, so a component that wants to hide them
 * adds its own, as `PlayerFightInfoRender` does for "0" to make room for its text.
 */
export const starShow = {
  star1: { star: ["1", "2", "3"] },
  star2: { star: ["2", "3"] },
  star3: { star: ["3"] },
} as const;

/** A guild of the match. A tap shows its members. */
export const LeagueSide = buttonComponent({
  size: [250, 150],
  controllers: { side: ["own", "rival"], chosen: ["no", "yes"] },
  children: {
    card: image("common/card", [0, 0, 250, 150]),
    cardGold: image("common/cardGold", [0, 0, 250, 150]),
    own: image("Guild/ownBanner", [10, 16, 90, 90]),
    rival: image("Guild/rivalBanner", [10, 16, 90, 90]),
    title: text([104, 14, 138, 50], { ...strong, size: "heading", fit: "shrink" }),
    star: image("Guild/leagueStar", [104, 66, 38, 38]),
    starTxt: text([148, 64, 92, 42], { ...strong, size: "title", color: "#ffd36a", fit: "shrink" }),
    hint: text([10, 110, 230, 32], { ...label, size: "note", align: "center", color: "#9fb4d6" }),
  },
  show: {
    card: { chosen: ["no"] },
    cardGold: { chosen: ["yes"] },
    own: { side: ["own"] },
    rival: { side: ["rival"] },
  },
  pages: { side: { own: { hint: { text: "我方成员" } }, rival: { hint: { text: "敌方据点" } } } },
});

/** A member of one of the guilds, with the remaining stars of his stronghold. */
export const PlayerFightInfoRender = component({
  size: [width, 92],
  controllers: { ground: ["even", "odd"], star: starPages, role: ["enemy", "other", "own"] },
  children: {
    card: image("common/card", [0, 0, width, 92]),
    dark: image("common/hollow", [0, 0, width, 92]),
    gold: image("common/cardGold", [0, 0, width, 92]),
    face: part<typeof FacePanel>("common/FacePanel", [12, 8, 92, 92], { scale: 0.8, touchable: false }),
    nameTxt: text([102, 10, 262, 40], { ...strong, size: "heading", fit: "shrink" }),
    powerTxt: text([102, 50, 262, 32], {
      ...label,
      text: "战力 {value=0}",
      variables: true,
      color: "#9fb4d6",
    }),
    ...starMarks(374, 28, 34),
    attackPlate: image("Guild/attackPlate", [530, 15, 60, 62]),
    attackSign: image("Guild/attackSign", [542, 27, 36, 36]),
    ruinTxt: text([374, 26, 110, 38], { ...strong, text: "已攻破", size: "name", color: "#9fb4d6" }),
  },
  show: {
    card: { ground: ["even"], role: ["enemy", "other"] },
    dark: { ground: ["odd"], role: ["enemy", "other"] },
    gold: { role: ["own"] },
    attackPlate: { role: ["enemy"] },
    attackSign: { role: ["enemy"] },
    ...starShow,
    noStar1: { star: ["1", "2", "3"] },
    noStar2: { star: ["1", "2", "3"] },
    noStar3: { star: ["1", "2", "3"] },
    ruinTxt: { star: ["0"] },
  },
  pages: { star: { "0": { face: { grayed: true } } } },
});

/** Text that stands directly on the landscape. */
const news = { ...strong, size: "name", color: "#eaf1ff", outline: "#0b1220" } as const;
/**
 * Two boxes in a strip from 872 - 66 = 806 to 870. The list above ends at 200 + 598 = 798, so 8
 * remain between them.
 */
const [records, defence] = row([0, height - 66, width, 64], ["*", "*"], 20);
/**
 * Keeps both buttons at the lower edge while the list, which sticks to the height, takes up the
 * difference.
 */
const low = { stick: "bottom" } as const;
/**
 * The condition for whatever belongs to a running or finished match. Spreading it and adding
 * `result` narrows it further.
 */
const inMatch = { match: ["fought"] } as const;

/** Stands between the two guilds. */
const between = { ...strong, size: 46, color: "#ffd36a", outline: "#0b1220", align: "center" } as const;

/**
 * `result` matters only while `match` is "fought": "open" shows the remaining attempts, and the
 * three outcomes show the points instead. "open" has no entry under `pages`, so the middle keeps
 * its "VS" until an outcome replaces it. On "awaited" neither the match nor the empty page is
 * visible, and only the two buttons remain. The sides are 250 wide at 0 and 354, which leaves
 * exactly the 104 that the middle text takes.
 */
export const MatchPage = component({
  size: [width, height],
  passive: true,
  controllers: { match: ["none", "awaited", "fought"], result: ["open", "won", "lost", "drawn"] },
  children: {
    ownSide: part<typeof LeagueSide>("Guild/LeagueSide", [0, 0, 250, 150], { on: { side: "own" } }),
    rivalSide: part<typeof LeagueSide>("Guild/LeagueSide", [354, 0, 250, 150], { on: { side: "rival" } }),
    versus: text([250, 40, 104, 70], { ...between, text: "VS" }),
    pointsTxt: text([250, 104, 104, 50], { ...news, size: "note", align: "center", fit: "shrink" }),
    timeTxt: text([4, 158, 330, 36], news),
    timesTxt: text([340, 158, 260, 36], { ...news, align: "right" }),
    memberList: list([0, 200, width, height - 274], {
      item: "Guild/PlayerFightInfoRender",
      gap: [0, 6],
      select: "none",
      stick: "height",
    }),
    noMatch: part<typeof EmptyPage>("common/EmptyPage", [22, 130, 560, 300], {
      icon: "Guild/noMatch",
      title: "现在没有比赛",
      on: { way: "none" },
      stick: "middle",
    }),
    noMatchTxt: text([40, 428, 524, 120], {
      ...label,
      size: "name",
      align: "center",
      lineSpacing: 10,
      fit: "height",
      stick: "middle",
    }),
    btnTZJU: button("common/BlueButton", records!, { title: "挑战记录", ...low }),
    btnFSZR: button("common/BlueButton", defence!, { title: "防守阵容", ...low }),
  },
  show: {
    ownSide: inMatch,
    rivalSide: inMatch,
    versus: inMatch,
    pointsTxt: { ...inMatch, result: ["won", "lost", "drawn"] },
    timeTxt: inMatch,
    timesTxt: { ...inMatch, result: ["open"] },
    memberList: inMatch,
    noMatch: { match: ["none"] },
    noMatchTxt: { match: ["none"] },
  },
  pages: {
    result: {
      won: { versus: { text: "胜" } },
      lost: { versus: { text: "负", color: "#9fb4d6" } },
      drawn: { versus: { text: "平" } },
    },
  },
});
