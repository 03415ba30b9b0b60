/** Why something in the guild war is refused, as `ErrorCode.json` tells it. */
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
  /** A guild of the league without another one to meet. */
  noMatch = 36_046,
  /** Closes the map of the war. */
  isOver = 327_927,
}
