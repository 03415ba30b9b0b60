// Progress in the main chapters.
import { optional, required } from "./message.ts";

export const AwardData = () => ({
  id: required.int32(1),
  state: required.int32(2),
});
export interface AwardData extends ReturnType<typeof AwardData> {}

export const MainFbInfo = () => ({
  /**
   * The stage in progress, the first stage not yet cleared; every stage below it is cleared. Keys the table
   * `mainFb`.
   */
  ingFbId: required.int32(1),
  highFbId: required.int32(2),
  /** Idle time accumulated since the last claim, in seconds. */
  onHookAwardTime: required.int32(4),
  lastOnHookTime: required.int64(5),
  /**
   * Claim mark of the first reach-reward track: every row of the table `mainFbReachReward` whose `reached` is
   * at most this value has had its `award` claimed.
   */
  ingAwardId: required.int32(6),
  /** The same mark for the second track, the column `award2`. */
  ingAward2Id: optional.int32(7),
});
export interface MainFbInfo extends ReturnType<typeof MainFbInfo> {}

export const HPMainFbInfoSync = () => ({
  MainFbInfo: required.message(1, MainFbInfo),
});
export interface HPMainFbInfoSync extends ReturnType<typeof HPMainFbInfoSync> {}
