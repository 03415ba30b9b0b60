// Lineups that the game advises, with their rewards.
import { optional, repeated, required } from "./message.ts";

export const StrongLineUpItem = () => ({
  /** Sent back unchanged in the request that lights this hero. */
  id: required.int32(1),
  /** The hero's definition id (a `card` row key). */
  cardId: required.int32(2),
  /**
   * 0 can be lit now, 1 lit. A hero of the lineup without an entry is shown as not lit and offers no
   * lighting.
   */
  state: optional.int32(3),
});
export interface StrongLineUpItem extends ReturnType<typeof StrongLineUpItem> {}

export const StrongLineUpRet = () => ({
  id: optional.int32(4),
  cardId: optional.int32(5),
  state: optional.int32(6),
});
export interface StrongLineUpRet extends ReturnType<typeof StrongLineUpRet> {}

export const LightedInfo = () => ({
  /** The recommended lineup: a `strongLineup` row key. */
  id: optional.int32(7),
  /** The lineup's heroes that can be or have been lit. */
  Cards: repeated.message(8, StrongLineUpItem),
});
export interface LightedInfo extends ReturnType<typeof LightedInfo> {}

export const StrongLineUps = () => ({
  /** The player's recommended lineups. */
  StrongLineUp: repeated.message(9, LightedInfo),
  value: optional.int32(10),
});
export interface StrongLineUps extends ReturnType<typeof StrongLineUps> {}
