// Worship of the first in a ranking.
import { repeated, required } from "./message.ts";

export const HPWorshipInfo = () => ({
  /** The players that the player has already worshipped in this ranking; the screens allow three. */
  worshipIds: repeated.int32(1),
  /** One entry per top-placed player of the ranking. */
  info: repeated.message(3, HPRankInfo),
  /** Which ranking: 1 the fight-value ranking, 2 the championship, 3 the arena. */
  RankId: required.int32(4),
});
export interface HPWorshipInfo extends ReturnType<typeof HPWorshipInfo> {}

export const HPWorshipAndGetAward = () => ({
  /** The player worshipped. */
  beWorshipPlayerId: required.int32(1),
  /** As in `HPWorshipInfo`. */
  RankId: required.int32(2),
});
export interface HPWorshipAndGetAward extends ReturnType<typeof HPWorshipAndGetAward> {}

export const HPRankInfo = () => ({
  playerId: required.int32(1),
  /** How often this player has been worshipped. */
  beWorshipTimes: required.int32(2),
  /** Keys the table `cardStar`, whose row names the hero model shown for the player; 0 shows no model. */
  cardStarId: required.int32(3),
});
export interface HPRankInfo extends ReturnType<typeof HPRankInfo> {}
