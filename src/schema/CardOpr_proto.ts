// Operations on heroes.
import { optional, repeated, required } from "./message.ts";

/** Level a hero up. */
export const HPCardLvUp = () => ({
  /** The hero. */
  OprCardId: required.string(1),
  /** The number of levels: the client sends 1 or 5. */
  num: required.int32(2),
});
export interface HPCardLvUp extends ReturnType<typeof HPCardLvUp> {}

export const HPCardLvUpRet = () => ({
  OprCardId: required.string(1),
});
export interface HPCardLvUpRet extends ReturnType<typeof HPCardLvUpRet> {}

/** Raise a hero's star, consuming other heroes. */
export const HPCardStarUp = () => ({
  OprCardId: required.string(1),
  CardCostIds: repeated.string(2),
  OtherCardCostSameIds: repeated.string(3),
  /** The three lists of heroes consumed, as the star-up screen groups them. */
  OtherCardCostUnSameIds: repeated.string(4),
});
export interface HPCardStarUp extends ReturnType<typeof HPCardStarUp> {}

export const HPCardStarUpRet = () => ({
  OprCardId: required.string(1),
});
export interface HPCardStarUpRet extends ReturnType<typeof HPCardStarUpRet> {}

/** Advance a hero's steps. */
export const HPCardStepsUp = () => ({
  OprCardId: required.string(1),
});
export interface HPCardStepsUp extends ReturnType<typeof HPCardStepsUp> {}

export const HPCardStepsUpRet = () => ({
  OprCardId: required.string(1),
});
export interface HPCardStepsUpRet extends ReturnType<typeof HPCardStepsUpRet> {}

/** Rebirth a hero. */
export const HPCardRebirth = () => ({
  OprCardId: required.string(1),
});
export interface HPCardRebirth extends ReturnType<typeof HPCardRebirth> {}

/** Dismiss heroes. */
export const HPCardResolve = () => ({
  cardIds: repeated.string(1),
});
export interface HPCardResolve extends ReturnType<typeof HPCardResolve> {}

export const HPCardExchange = () => ({
  oprCardId: required.string(1),
  objCardIds: repeated.string(2),
});
export interface HPCardExchange extends ReturnType<typeof HPCardExchange> {}

/** Buy more hero slots. */
export const HPCardGridBuy = () => ({});
export interface HPCardGridBuy extends ReturnType<typeof HPCardGridBuy> {}

/** Take the hero-collection reward. */
export const HPCardAwardGet = () => ({
  /** The collection entry to activate. The reply is a `Player_proto.CardAwardInfo`. */
  cardId: required.int32(1),
});
export interface HPCardAwardGet extends ReturnType<typeof HPCardAwardGet> {}

/** Raise a special training. */
export const HPCardHoldIntensify = () => ({
  cardId: required.string(1),
  holdType: required.int32(2),
  /** The client sends 1 when more than one level is asked for, else 0. */
  nums: required.int32(3),
});
export interface HPCardHoldIntensify extends ReturnType<typeof HPCardHoldIntensify> {}

/**
 * The new state of one training entry; the client puts `holdId`, `holdLv`, `holdType` and `attr` in place of
 * the stored hero's entry of the same `holdType`.
 */
export const HPCardHoldIntensifyRet = () => ({
  cardId: optional.string(1),
  holdType: optional.int32(2),
  attr: optional.message(3, AttributeData),
  holdLv: optional.int32(4),
  holdId: optional.int32(5),
});
export interface HPCardHoldIntensifyRet extends ReturnType<typeof HPCardHoldIntensifyRet> {}

/** Reset a special training. */
export const HPCardHoldReset = () => ({
  cardId: required.string(1),
  holdType: required.int32(2),
});
export interface HPCardHoldReset extends ReturnType<typeof HPCardHoldReset> {}

/**
 * The reply to a reset; the client puts a fresh entry in place of the stored hero's entry of the same
 * `holdType`: `holdId` 10000 for kind 201 or 20000 for kind 202, `holdLv` 0, and the reply's `attr`.
 */
export const HPCardHoldResetRet = () => ({
  cardId: optional.string(1),
  holdType: optional.int32(2),
  attr: optional.message(3, AttributeData),
});
export interface HPCardHoldResetRet extends ReturnType<typeof HPCardHoldResetRet> {}

/** One attribute bonus, read as `Card_proto.AttributeData` is. */
export const AttributeData = () => ({
  id: optional.int32(1),
  type: optional.int32(2),
  value: optional.int32(3),
});
export interface AttributeData extends ReturnType<typeof AttributeData> {}
