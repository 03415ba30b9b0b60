// Quests. The client uses none of it.
import { repeated, required } from "./message.ts";

/**
 * It has no fields, so the request carries nothing but its own kind.
 */
export const HPGetQuestList = () => ({});
/**
 * The interface shares the function's name and takes its shape from the return type, so a field is
 * added or changed in the function alone.
 */
export interface HPGetQuestList extends ReturnType<typeof HPGetQuestList> {}

export const QuestInfo = () => ({
  Id: required.int32(1),
  QuestState: required.int32(2),
  FinishedCount: required.int32(3),
});
export interface QuestInfo extends ReturnType<typeof QuestInfo> {}

/**
 * `QuestList` holds full `QuestInfo` records, while `FinishedQuestList` holds bare numbers without
 * state or count.
 */
export const HPGetQuestListRet = () => ({
  QuestList: repeated.message(1, QuestInfo),
  FinishedQuestList: repeated.int32(2),
});
export interface HPGetQuestListRet extends ReturnType<typeof HPGetQuestListRet> {}

/**
 * Carries one whole `QuestInfo`; its three fields are all required, so a changed count travels
 * with `Id` and `QuestState`.
 */
export const HPQuestUpdate = () => ({
  Quest: required.message(1, QuestInfo),
});
export interface HPQuestUpdate extends ReturnType<typeof HPQuestUpdate> {}

export const HPGetSingeQuestReward = () => ({
  QuestId: required.int32(1),
});
export interface HPGetSingeQuestReward extends ReturnType<typeof HPGetSingeQuestReward> {}

export const HPGetGroupQuestReward = () => ({
  QuestId: required.int32(1),
});
export interface HPGetGroupQuestReward extends ReturnType<typeof HPGetGroupQuestReward> {}

export const HPQuestPackageUpdate = () => ({
  QuestId: required.int32(1),
});
export interface HPQuestPackageUpdate extends ReturnType<typeof HPQuestPackageUpdate> {}

/**
 * `Quest` is a list of plain numbers here, unlike the single `QuestInfo` of the same name in
 * `HPQuestUpdate`.
 */
export const HPQuestPackageUpdateRet = () => ({
  Quest: repeated.int32(1),
});
export interface HPQuestPackageUpdateRet extends ReturnType<typeof HPQuestPackageUpdateRet> {}
