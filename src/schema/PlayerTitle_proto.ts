// Older titles. The client uses none of it.
import { optional, repeated, required } from "./message.ts";

/**
 * `TitleIds` is a list and `TitleId` a single value; the names differ by one letter, so take care
 * when reading them.
 */
export const TitleInfo = () => ({
  TitleIds: repeated.int32(1),
  TitleId: required.int32(2),
});
export interface TitleInfo extends ReturnType<typeof TitleInfo> {}

/**
 * The ids sit one level down, as `TitleInfo.TitleId`; `TitleChanged` is optional and may be
 * absent.
 */
export const HPTitleInfoSyncS = () => ({
  TitleInfo: required.message(1, TitleInfo),
  TitleChanged: optional.int32(2),
});
export interface HPTitleInfoSyncS extends ReturnType<typeof HPTitleInfoSyncS> {}

export const ChooseTitleId = () => ({
  TitleId: required.int32(1),
});
export interface ChooseTitleId extends ReturnType<typeof ChooseTitleId> {}
