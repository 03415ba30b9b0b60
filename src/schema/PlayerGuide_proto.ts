// The older tutorial. The client uses none of it: it keeps its tutorial in the settings.
import { repeated, required } from "./message.ts";

/**
 * An empty message, so it names no guide; compare `HPGuideRet`, which holds a list of ids.
 */
export const HPGuideInfo = () => ({});
export interface HPGuideInfo extends ReturnType<typeof HPGuideInfo> {}

/**
 * Finishing a guide and claiming its reward (`HPGetGuideReward`) are separate messages with the
 * same layout, so the message type has to tell them apart.
 */
export const HPFinishGuideId = () => ({
  guideId: required.int32(1),
});
export interface HPFinishGuideId extends ReturnType<typeof HPFinishGuideId> {}

export const HPGuideRet = () => ({
  guideIds: repeated.int32(1),
});
export interface HPGuideRet extends ReturnType<typeof HPGuideRet> {}

export const HPGetGuideReward = () => ({
  guideId: required.int32(1),
});
export interface HPGetGuideReward extends ReturnType<typeof HPGetGuideReward> {}

/**
 * Repeats the `guideId` but not what was gained, so the reward's contents cannot be read from this
 * reply.
 */
export const HPGetGuideRewardRet = () => ({
  guideId: required.int32(1),
});
export interface HPGetGuideRewardRet extends ReturnType<typeof HPGetGuideRewardRet> {}

export const EnhanceGuideRequest = () => ({});
export interface EnhanceGuideRequest extends ReturnType<typeof EnhanceGuideRequest> {}

/**
 * `result` is a list of texts and may be empty, so check its length before reading an entry.
 */
export const EnhanceGuideResponse = () => ({
  result: repeated.string(1),
});
export interface EnhanceGuideResponse extends ReturnType<typeof EnhanceGuideResponse> {}
