import { Enumcommon } from "#declarations/Enumcommon.ts";
import { constant } from "#server/services/constants.ts";
import { startingHeroes } from "./newHeroes.ts";

/** The fields of features in a new player's record. The client changes values inside of them, so they must exist. */
export const startingBlocks = () => ({
  clientSetting: {},
  headIDMap: startingHeroes().map(({ DefId }) => DefId),
  modifNicknameCount: 0,
  titleInfo: { current_title: 0, get_titles: [] },
  poorVIP: { level: 0, exp: 0, opened: 0 },
  armySoul: { souls: {}, soulsReward: {}, dailyAwardMap: {} },
  superBossMapInfo: {
    mapInfo: {},
    rewardMap: {},
    totalStar: 0,
    actionPower: constant(Enumcommon.ID_3104),
    nextAddTime: 0,
    buyPower: 0,
  },
  dynamicActivity: {},
});
