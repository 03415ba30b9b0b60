// The state of all draws.
import { optional, repeated, required } from "./message.ts";

/** The draw state. */
export const DrawInfo = () => ({
  /** Non-zero: the next single ordinary draw is free. */
  ordinaryFree: required.int32(1),
  /** Non-zero: the next single advanced draw is free. */
  advancedFree: required.int32(2),
  /** The card id of the owned hero whose conversion waits for confirmation; "" or "0" when none waits. */
  convertBaseId: required.string(3),
  /** The hero definition id that the waiting conversion gives. */
  convertId: required.int32(4),
  /** The time-and-space rift. */
  specialDrawInfo: required.message(5, SpecialDrawInfo),
  /**
   * The wish slots of the blood-weapon draw in slot order: for each slot the draw id of the chosen blood
   * weapon, 0 for an empty slot.
   */
  godEquipIds: repeated.int32(6),
  /** The blood-weapon draw score, held against the score thresholds of its boxes. */
  godEquipIntegral: required.int32(7),
  /** The ids of the blood-weapon draw boxes already claimed. */
  godEquipAwards: repeated.int32(8),
});
export interface DrawInfo extends ReturnType<typeof DrawInfo> {}

/** The time-and-space rift. */
export const SpecialDrawInfo = () => ({
  /** The heroes on offer, one entry each; the client orders them by `drawId`. */
  drawPro: repeated.message(1, SpecialDrawInfo_DrawPro),
  /** The price counters of the heroes on offer; the client orders them by `drawId`. */
  drawNum: repeated.message(2, SpecialDrawInfo_DrawNum),
  /** The rift score, held against the score thresholds of its boxes. */
  drawIntegral: optional.int32(3),
  /** The ids of the rift boxes already claimed. */
  getAwardIds: repeated.int32(4),
});
export interface SpecialDrawInfo extends ReturnType<typeof SpecialDrawInfo> {}

export const SpecialDrawInfo_DrawPro = () => ({
  /** The row of the `draw` table that names the hero on offer. */
  drawId: required.int32(1),
  /** The hero's chance in hundredths; the client shows it divided by 100, cut to one decimal. */
  drawPro: required.int32(2),
});
export interface SpecialDrawInfo_DrawPro extends ReturnType<typeof SpecialDrawInfo_DrawPro> {}

export const SpecialDrawInfo_DrawNum = () => ({
  /** The row of the `draw` table of a hero on offer; its last decimal digit, 1 to 6, is the hero's slot. */
  drawId: required.int32(1),
  /**
   * The index of that hero's next price in the rift's currency price list; at or past the end of the list the
   * last price holds.
   */
  drawNum: required.int32(2),
});
export interface SpecialDrawInfo_DrawNum extends ReturnType<typeof SpecialDrawInfo_DrawNum> {}

/** The push of the draw state. */
export const HPDrawInfoSync = () => ({
  DrawInfo: required.message(1, DrawInfo),
});
export interface HPDrawInfoSync extends ReturnType<typeof HPDrawInfoSync> {}
