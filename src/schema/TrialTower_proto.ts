// Progress in the trial tower.
import { required } from "./message.ts";

export const TrialTowerInfo = () => ({
  /**
   * The floor in progress, the first floor not yet cleared; every floor below it is cleared. Keys the table
   * `trialTower`.
   */
  ingId: required.int32(1),
  highFbId: required.int32(2),
  /** The highest `floor` of the table `trialTowerReachReward` whose reward was claimed. */
  ingAwardId: required.int32(3),
});
export interface TrialTowerInfo extends ReturnType<typeof TrialTowerInfo> {}

export const HPTrialTowerInfoSync = () => ({
  TrialTowerInfo: required.message(1, TrialTowerInfo),
});
export interface HPTrialTowerInfoSync extends ReturnType<typeof HPTrialTowerInfoSync> {}
