// Hero bonds, which the wire calls yokes.
import { optional, repeated, required } from "./message.ts";

export const HPLightHeroYoke = () => ({
  /** The star that opens the bond level to light (one of the `star` list of the `HeroYokeConfig` table). */
  cardStar: required.int32(2),
  /** The hero whose bond is lit: its definition id (a `card` row key). */
  id: required.int32(3),
});
export interface HPLightHeroYoke extends ReturnType<typeof HPLightHeroYoke> {}

export const HeroYokeItem = () => ({
  id: required.int32(1),
  /** A hero definition id that counts for bonds. */
  cardId: required.int32(2),
  /**
   * The star at which that hero counts; a bond level at this star can be lit once every hero the level names
   * is listed with this star.
   */
  star: required.int32(3),
  state: optional.int32(4),
});
export interface HeroYokeItem extends ReturnType<typeof HeroYokeItem> {}

export const LightedOrNotRet = () => ({
  id: optional.int32(1),
  CardId: optional.int32(2),
  star: optional.int32(3),
  state: optional.int32(4),
});
export interface LightedOrNotRet extends ReturnType<typeof LightedOrNotRet> {}

export const LightedInfo = () => ({
  /** The hero's bond levels with their lit state, one entry per level. */
  isActive: repeated.message(1, IsActive),
  /** The hero the bond belongs to: its definition id. */
  id: required.int32(8),
  cards: repeated.message(9, HeroYokeItem),
});
export interface LightedInfo extends ReturnType<typeof LightedInfo> {}

export const Yokes = () => ({
  /** The player's bonds, one entry per hero that has one. */
  yoke: repeated.message(10, LightedInfo),
});
export interface Yokes extends ReturnType<typeof Yokes> {}

export const IsActive = () => ({
  /** The star of the bond level. */
  cardStar: required.int32(1),
  /**
   * 1 lit, 0 not lit. The bond's level is that of its highest lit star: 5 gives level 1, 6 level 2, 8 level
   * 3, 9 level 4, 10 level 5, any other star level 0.
   */
  isActive: required.int32(2),
});
export interface IsActive extends ReturnType<typeof IsActive> {}
