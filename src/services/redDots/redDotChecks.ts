import { findClass } from "#declarations/classes.ts";
import { guarded } from "#engine/errors.ts";
import { services } from "#shell/start/services.ts";

/** A feature's class, its method that looks at some red dots, and what that is given. */
export type Check = readonly [holder: string, method: string, ...values: unknown[]];

/** Everything that is looked at when the player has come into the game. Where two write one dot, the later one counts. */
export const firstChecks: readonly Check[] = [
  ["GuideDates", "getModuleOpen"],
  ["TrialService", "checkDailyCopyRed"],
  ["ArmyData", "checkRed"],
  ["ArmyData", "checkRewardRed"],
  ["GuildService", "checkRed"],
  ["HeroBagService", "checkHeroBag"],
  ["ActivityService", "checkDailyFirstRechargeRed"],
  ["ActivityService", "checkHeroGiftRed"],
  ["FreeVipDevelopService", "updateFreeVipRed"],
  ["ActivityService", "updateLimitRecruitRed", false, -1],
  ["HeroManagementService", "upCompseRed"],
  ["ActivityService", "checkSignRed"],
  ["ActivityService", "checkMonthCardRed"],
  ["ActivityService", "checkFirstRechargeRed"],
  ["ActivityService", "checkSuperRebateRed"],
  ["ActivityService", "checkChallengeLevelRed"],
  ["ActivityService", "checkExchangeRed"],
  ["ActivityService", "checkScoreRebateRed"],
  ["ActivityService", "checkSuperGiftRed"],
  ["ActivityService", "checkKillCubeRed"],
  ["ArenaService", "checkArmyFightRed"],
  ["ActivityService", "checkLevelFundRed"],
  ["ActivityService", "checkValueFundRed", 1],
  ["ActivityService", "checkValueFundRed", 2],
  ["NewActivityService", "onLineRewardRed"],
  ["NewActivityService", "CheckActivity101Red"],
  ["NewActivityService", "CheckJinCaiActivity"],
  ["NewActivityService", "CheckSuperDiscount"],
  ["NewActivityService", "CheckReChargeRed"],
  ["DailyTaskService", "initTaskRed"],
  ["WarBreakService", "updateWarBreakRed"],
  ["MoneyData", "getBuyMoneyRed"],
  ["BagService", "updateBagMainRed"],
  ["RedData", "watch"],
  ["RedOPData", "checkRed"],
  ["RedPData", "checkRedCount"],
  ["HeroCultivateData", "checkEquipRed"],
  ["TowerData", "checkRed"],
  ["SoldierAssaultService", "checkBtnHistoryRed"],
  ["NewGodWeaponService", "checekGodWeaponRed"],
  ["ActivityService", "checkOpenServerActivityRed"],
  ["ActivityService", "checkOpenServerBoxRed"],
  ["SmithyService", "checkRed"],
  ["MailService", "checkMailRed"],
  ["RankServices", "checkRankRedAll"],
  ["DailyTaskService", "checkRed"],
  ["RechargeService", "getRechargeMainRed"],
  ["GuildWarData", "checkRed"],
  ["RecruitmentService", "getCareerRecruitFreeRed"],
  ["StoryMissionService", "checkBigRewardRed"],
  ["AchievementService", "checkAchievementRed"],
  ["FogTowerData", "checkRed"],
  ["RedData", "checkPreModuleOpen"],
  ["BeStrongData", "checkRed"],
  ["GodWeaponService", "checkCoreRed"],
  ["GodWeaponService", "checkBetaRed"],
  ["SuperBossData", "checkRed"],
  ["RechargeService", "updateRechargeWelfareRed"],
  ["CrossBossService", "checkCrossBossRed"],
  ["ActivityThemeServices", "updateThemeDailyGiftRed"],
  ["ActivityThemeServices", "updateThemeDailyShopRed"],
  ["ActivityThemeServices", "checkThemeScoreGiftRed"],
  ["ThemeBossData", "checkAchieveRed"],
  ["ThemeBossData", "checkTimesRed"],
  ["WishingwellData", "checkBlackMarketRed"],
  ["ResonatingCrystalServices", "checkCellsRed"],
  ["VacantService", "checkVacaRed"],
  ["SkyWarService", "checkSkyWarRed"],
  ["SpaceCopyServices", "checkRed"],
  ["ExpeditionBoxes", "checkRed"],
  ["ActivityQQService", "checkRed"],
  ["AssistantService", "checkRed"],
];

/**
 * Asks a feature, when the game has it: its class, its service, or the one object of its class. A check that fails is
 * logged and keeps no other from its turn.
 */
export function ask(...[name, method, ...values]: Check): unknown {
  const type = findClass(name) as any;
  if (!type) return undefined;
  const single = typeof type.inst === "function" ? type.inst() : type.inst;
  const holder = [type, services.get(type), single].find((one) => typeof one?.[method] === "function");
  let answer: unknown;
  if (holder) guarded(`${name}.${method}`, () => (answer = holder[method](...values)));
  return answer;
}
