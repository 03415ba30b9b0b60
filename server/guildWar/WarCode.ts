/** The reasons for refusals in the guild war, as in `ErrorCode.json`. */
export enum WarCode {
  notOpen = 36_037,
  noData = 36_039,
  hasChanged = 100_150,
  isProtected = 100_151,
  coolsDown = 100_152,
  notTakingPart = 36_043,
  heroServes = 100_153,
  debuffsFull = 100_154,
  helpersFull = 100_155,
  hasHelped = 100_156,
  /** The client closes the map of the war after this code. */
  isOver = 327_927,
}
