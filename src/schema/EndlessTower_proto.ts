// Progress in the endless tower.
import { required } from "./message.ts";

export const EndlessTowerInfo = () => ({
  /** The player's best floor; 0 means no record yet. */
  highTowerId: required.int32(1),
  /** The best floor reached today. */
  dayHighTowerId: required.int32(2),
  /** The floor in progress. Keys the table `endlessTower`. */
  ingTowerId: required.int32(3),
  /** The highest `floor` of the table `endlessTowerReachReward` whose reward was claimed. */
  ingAwardId: required.int32(4),
  lastChooseSkillId: required.int32(5),
});
export interface EndlessTowerInfo extends ReturnType<typeof EndlessTowerInfo> {}

export const HPEndlessTowerInfoSync = () => ({
  EndlessTowerInfo: required.message(1, EndlessTowerInfo),
});
export interface HPEndlessTowerInfoSync extends ReturnType<typeof HPEndlessTowerInfoSync> {}
