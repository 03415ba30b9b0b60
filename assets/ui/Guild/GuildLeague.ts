/*
 * Lays out the guild league screen as four pages in one frame, of which the page controller shows
 * one at a time. The pages are imported as types only, so at run time the path strings alone name
 * them, and the types just check the settings.
 */
import { part, component } from "#kit/layout/layout.ts";
import { footButton, rooms } from "../common/frames.ts";
import { tabbedFrame, tabStrip } from "../common/tabs.ts";
import type { LeagueHome } from "./leagueHome.ts";
import type { MatchPage } from "./leagueMatch.ts";
import type { GradeRewards, PlaceRewards } from "./leagueRewards.ts";

export const LeagueTabs = tabStrip(["联赛", "对战", "段位奖励", "排名奖励"], { tabWidth: 146 });
/**
 * The count of 4 has to agree with the names in LeagueTabs, which stand in the same order as the
 * pages home, match, grades and places.
 */
export const LeagueFrame = tabbedFrame("Guild/LeagueTabs", 4, "league");

const [left, top, width, height] = rooms.whole;
/**
 * Leaves 70 free at the foot for the start button. That button shows only on the home page, but
 * all four pages share this rectangle.
 */
const page = [left, top, width, height - 70] as const;
const tall = { stick: "height" } as const;

/** The guild league: the rank of the player's guild, its match, and the rewards. */
export const GuildLeague = component({
  size: [640, 1136],
  controllers: { page: ["home", "match", "grades", "places"] },
  children: {
    frame: part("Guild/LeagueFrame", [0, 0, 640, 1136], { inside: { title: { text: "军团联赛" } } }),
    home: part<typeof LeagueHome>("Guild/LeagueHome", page, tall),
    match: part<typeof MatchPage>("Guild/MatchPage", page, tall),
    grades: part<typeof GradeRewards>("Guild/GradeRewards", page, tall),
    places: part<typeof PlaceRewards>("Guild/PlaceRewards", page, tall),
    btnStart: footButton("前往对战"),
  },
  show: {
    home: { page: ["home"] },
    match: { page: ["match"] },
    grades: { page: ["grades"] },
    places: { page: ["places"] },
    btnStart: { page: ["home"] },
  },
});
