/*
 * Lays out the arena window: a frame with four tabs and three pages on the same rectangle, of
 * which the controller shows one. The daily and the weekly tab share RewardPage.
 */
import { column } from "#kit/layout/boxes.ts";
import { component, part } from "#kit/layout/layout.ts";
import { rooms } from "../common/frames.ts";
import { tabbedFrame, tabStrip } from "../common/tabs.ts";
import type { ChallengePage } from "./challenge.ts";
import type { RewardPage } from "./placeRewards.ts";
import type { RankingPage } from "./ranking.ts";

export const ArenaTabs = tabStrip(["挑战", "排行", "每日奖励", "每周奖励"], { tabWidth: 146 });
/**
 * The 4 agrees with the titles above and with the pages of ArmyFightView, which follow the same
 * order.
 */
export const ArenaFrame = tabbedFrame("ArenaView/ArenaTabs", 4, "arena");

/**
 * Cuts a strip of 62 and a gap of 8 off the bottom of the room and keeps only the part above.
 */
const [page] = column(rooms.whole, ["*", 62], 8);
const tall = { stick: "height" } as const;

/** The arena: the opponents, the ranking, and the rewards of the places. */
export const ArmyFightView = component({
  size: [640, 1136],
  controllers: { page: ["challenge", "ranking", "daily", "weekly"] },
  children: {
    frame: part("ArenaView/ArenaFrame", [0, 0, 640, 1136], { inside: { title: { text: "竞技场" } } }),
    challenge: part<typeof ChallengePage>("ArenaView/ChallengePage", page!, tall),
    ranking: part<typeof RankingPage>("ArenaView/RankingPage", page!, tall),
    rewards: part<typeof RewardPage>("ArenaView/RewardPage", page!, tall),
  },
  show: {
    challenge: { page: ["challenge"] },
    ranking: { page: ["ranking"] },
    rewards: { page: ["daily", "weekly"] },
  },
});
