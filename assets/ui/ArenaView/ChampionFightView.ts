/*
 * Lays out the championship window. The controller page follows the tabs, and content tells
 * whether there is something to show. When it is "empty", WaitingPodium takes the place of the
 * lineups, the bracket or the winners, but the bars of the own match and the bet depend on page
 * alone and stay. Both of these tabs share the same lineups.
 */
import { button, component, image, labelComponent, part, text } from "#kit/layout/layout.ts";
import { headTop } from "../common/frames.ts";
import { tabbedFrame, tabStrip } from "../common/tabs.ts";
import type { BracketPage } from "./championBracket.ts";
import type { GuessBar, MatchLineups, OwnMatchBar } from "./championMatch.ts";
import type { PlacesPage } from "./championPlaces.ts";

export const ChampionTabs = tabStrip(["我的比赛", "竞猜", "对阵表", "排名"], { tabWidth: 146 });
/**
 * The 4 agrees with the four titles above and the four pages of the view.
 */
export const ChampionFrame = tabbedFrame("ArenaView/ChampionTabs", 4, "championship");

const tall = { stick: "height" } as const;
/**
 * For the bars and icons at the foot, which keep their distance from the bottom while the parts
 * with "tall" take up the extra height.
 */
const low = { stick: "bottom" } as const;
/**
 * Places an icon by its index from the left: 0 at 388, 1 at 466 and 2 at 544, which ends at 622. A
 * fourth would run past the width of 640.
 */
const icon = (index: number, title: string, sign: string) =>
  button("Home/HomeIcon", [388 + 78 * index, 1034, 78, 90], { title, icon: `ArenaView/${sign}`, ...low });

/** Replaces the matches when there are none, and gives the reason. */
export const WaitingPodium = labelComponent({
  size: [600, 470],
  passive: true,
  children: {
    picture: image("ArenaView/waitingPodium", [0, 0, 600, 400]),
    title: text([10, 420, 580, 44], { size: "heading", color: "#b9cbe8", align: "center", valign: "middle" }),
  },
});

/** The championship: the player's match, the match on which players bet, the bracket, and the winners. */
export const ChampionFightView = component({
  size: [640, 1136],
  controllers: { page: ["own", "guess", "bracket", "places"], content: ["empty", "shown"] },
  children: {
    frame: part("ArenaView/ChampionFrame", [0, 0, 640, 1136], {
      inside: { title: { text: "冠军对抗赛" } },
    }),
    empty: part<typeof WaitingPodium>("ArenaView/WaitingPodium", [20, 220, 600, 470], { stick: "middle" }),
    lineups: part<typeof MatchLineups>("ArenaView/MatchLineups", [0, headTop, 640, 806], tall),
    own: part<typeof OwnMatchBar>("ArenaView/OwnMatchBar", [18, 836, 604, 116], low),
    guess: part<typeof GuessBar>("ArenaView/GuessBar", [18, 836, 604, 116], low),
    bracket: part<typeof BracketPage>("ArenaView/BracketPage", [18, headTop, 604, 926], tall),
    places: part<typeof PlacesPage>("ArenaView/PlacesPage", [18, headTop, 604, 926], tall),
    btnFightReady: icon(0, "布阵", "defence"),
    myRecord: icon(1, "记录", "records"),
    shopBtn: icon(2, "商店", "shop"),
  },
  show: {
    empty: { content: ["empty"] },
    lineups: { page: ["own", "guess"], content: ["shown"] },
    own: { page: ["own"] },
    guess: { page: ["guess"] },
    bracket: { page: ["bracket"], content: ["shown"] },
    places: { page: ["places"], content: ["shown"] },
  },
});
