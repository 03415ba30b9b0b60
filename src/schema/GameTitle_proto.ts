// Titles that the player owns and wears.
import { optional, repeated, required } from "./message.ts";

/** The player's titles, the reply to the title list request. */
export const GameTitleInfo = () => ({
  /** The titles owned; the client keeps their ids, in order, as the owned list. */
  items: repeated.message(1, GameTitleItem),
  /** The title worn; the client keeps it as the current title. */
  useId: required.int32(2),
});
export interface GameTitleInfo extends ReturnType<typeof GameTitleInfo> {}

/** One owned title. */
export const GameTitleItem = () => ({
  /** The title id. */
  id: required.int32(1),
  timeType: required.int32(2),
  remainSec: optional.int32(3),
});
export interface GameTitleItem extends ReturnType<typeof GameTitleItem> {}

export const GameTitleUseReq = () => ({
  id: required.int32(1),
});
export interface GameTitleUseReq extends ReturnType<typeof GameTitleUseReq> {}

/** The request to wear a title, and its reply. */
export const GameTitleUseResp = () => ({
  /**
   * The title to wear; when the reply arrives the client makes the id that it asked for the current title.
   */
  id: required.int32(1),
});
export interface GameTitleUseResp extends ReturnType<typeof GameTitleUseResp> {}

/** The push of newly gained titles. */
export const GameTitleAddResp = () => ({
  /**
   * The client appends each id that is not yet in the owned list, marks every id of the push as a new title,
   * then recomputes the title red dot once.
   */
  items: repeated.message(1, GameTitleItem),
});
export interface GameTitleAddResp extends ReturnType<typeof GameTitleAddResp> {}
