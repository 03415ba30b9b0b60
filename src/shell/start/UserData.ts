/** An amount as messages carry it: a `Uint64`. It computes and compares like a number, by `Number(amount)`. */
export interface Amount {
  readonly low: number;
  readonly high: number;
  readonly unsigned: false;
  valueOf(): number;
  toString(radix?: number): string;
  toJSON(): number;
}

/**
 * The blocks that features have in the player's record. Like the records of `PlayerState` each is declared by what it belongs
 * to, or in `net/pushes/attributes/state.ts`. One is missing until the server has something to say in it.
 */
export interface PlayerBlocks {}

/** The single values beside them. */
export interface PlayerExtras {}

/**
 * The player's record, filled by the server's pushes. `json` and `jsonExt` hold the state of the features, each under its
 * own key.
 */
export class UserData {
  id!: number;
  /** The account. */
  uid!: string;
  nickname!: string;
  head!: number;
  level!: number;
  exp!: number;
  vip!: number;
  vipExp!: number;
  battlePower!: number;
  defBattlePower!: number;

  /** The common currency. */
  money!: Amount;
  /** The premium currency, bought and given. */
  diamond!: Amount;
  diamond2!: Amount;
  /** How much was paid so far, in tenths of the unit that is shown. */
  rmb!: number;
  /** Experience for heroes. */
  cardExp!: number;
  offerScore!: number;
  friendValue!: number;
  HonorValue!: number;
  expedition_badge!: number;
  timeSpaceChip!: number;
  vacantPower!: number;
  medalRefineExp!: number;
  warBreak!: number;

  serverID!: number;
  /** The server on which the role was made, when servers were joined since. */
  serverID2!: number;
  /** Seconds: when the role was made, and its last login and logout. */
  genTime!: number;
  loginTime!: number;
  logoutTime!: number;
  loginDays!: number;
  onlineSeconds!: number;

  /** The present stage of the idle chapter. */
  barrierID!: number;
  /** The stage that the idle income is reckoned from. */
  getResBarrierID!: number;
  unionID!: number;
  unionName!: string;
  cardMaxCount!: number;
  upgradeCardMaxCount!: number;
  towerID!: number;
  randCardTime0!: number;
  randCardTime1!: number;
  picframeID!: number;
  picframeTime!: number;

  json!: PlayerBlocks;
  jsonExt!: PlayerExtras;
}
