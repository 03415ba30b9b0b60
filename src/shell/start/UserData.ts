/** An amount as messages carry it: a `Uint64`. `Number(amount)` converts it, and it can be compared like a number. */
export interface Amount {
  readonly low: number;
  readonly high: number;
  readonly unsigned: false;
  valueOf(): number;
  toString(radix?: number): string;
  toJSON(): number;
}

/**
 * The state of the features within the player's record. Each block is declared by the feature that owns it, or in
 * `net/pushes/attributes/state.ts`. A block is missing until the server sends something for it.
 */
export interface PlayerBlocks {}

/** Single values beside the blocks. */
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
  /** The premium currency: bought, and received for free. */
  diamond!: Amount;
  diamond2!: Amount;
  /** How much the player has paid so far, in tenths of the unit that is shown. */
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
  /** The original server of the role, if servers were merged later. */
  serverID2!: number;
  /** In seconds: when the role was created, and its last login and logout. */
  genTime!: number;
  loginTime!: number;
  logoutTime!: number;
  loginDays!: number;
  onlineSeconds!: number;

  /** The present stage of the idle chapter. */
  barrierID!: number;
  /** The stage that determines the idle income. */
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
