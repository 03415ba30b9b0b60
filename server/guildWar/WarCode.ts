/** Why something in the guild war is refused, as `ErrorCode.json` tells it. */
export enum WarCode {
  notOpen = 36_037,
  noData = 36_039,
  hasChanged = 36_040,
  isProtected = 36_041,
  coolsDown = 36_042,
  notTakingPart = 36_043,
  heroServes = 36_044,
  debuffsFull = 36_045,
  helpersFull = 36_047,
  hasHelped = 36_048,
  /** A guild of the league without another one to meet. */
  noMatch = 36_046,
  /** Closes the map of the war. */
  isOver = 327_927,
}
