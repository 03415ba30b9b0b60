// Gift codes.
import { optional, required } from "./message.ts";
import * as Reward_proto from "./Reward_proto.ts";

/** Redeem a gift code that the player typed. */
export const HPUseCdk = () => ({
  /** The code as typed; the client sends nothing when the input is empty. */
  cdkey: required.string(1),
});
export interface HPUseCdk extends ReturnType<typeof HPUseCdk> {}

export const HPUseCdkRet = () => ({
  Cdkey: required.string(1),
  /** 0: the code was accepted. */
  Status: required.int32(2),
  Reward: optional.message(3, Reward_proto.RewardInfo),
});
export interface HPUseCdkRet extends ReturnType<typeof HPUseCdkRet> {}

export const TriggerPlatformRewardRequest = () => ({
  triggerType: required.int32(1),
});
export interface TriggerPlatformRewardRequest extends ReturnType<typeof TriggerPlatformRewardRequest> {}

export const TriggerPlatformRewardResponse = () => ({
  status: required.int32(1),
  cdkey: optional.string(2),
});
export interface TriggerPlatformRewardResponse extends ReturnType<typeof TriggerPlatformRewardResponse> {}
