/** The reasons for refusals in the guild league, as in `ErrorCode.json`. */
export enum LeagueCode {
  matchOver = 100_157,
  /** The guild has not taken part in the latest matches. */
  noMatch = 100_158,
  notTakingPart = 100_159,
}
