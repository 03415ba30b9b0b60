import { classNamed } from "#declarations/classes.ts";
import { guarded } from "#engine/errors.ts";
import { serviceNamed } from "#shell/start/services.ts";

/** Lets a feature look at some of its red dots. */
export type Check = () => void;

/**
 * A look at every red dot. It happens again and again, so each check says what a new login would say: one that finds no
 * record of its feature puts the dot out. Where two write one dot, the later one counts.
 */
export const allChecks: readonly Check[] = [
  () => classNamed("TrialService").checkDailyCopyRed(),
  () => classNamed("ArmyData").checkRed(),
  () => classNamed("ArmyData").checkRewardRed(),
  () => serviceNamed("GuildService").checkRed(),
  () => serviceNamed("HeroBagService").checkHeroBag(),
  () => classNamed("ActivityService").checkDailyFirstRechargeRed(),
  () => serviceNamed("ActivityService").checkHeroGiftRed(),
  () => serviceNamed("FreeVipDevelopService").updateFreeVipRed(),
  () => classNamed("ActivityService").updateLimitRecruitRed(),
  () => classNamed("HeroManagementService").upCompseRed(),
  () => serviceNamed("ActivityService").checkFirstRechargeRed(),
  () => serviceNamed("ActivityService").checkSuperRebateRed(),
  () => serviceNamed("ActivityService").checkExchangeRed(),
  () => serviceNamed("ActivityService").checkScoreRebateRed(),
  () => classNamed("ActivityService").checkKillCubeRed(),
  () => serviceNamed("ArenaService").checkArmyFightRed(),
  () => classNamed("NewActivityService").onLineRewardRed(),
  () => serviceNamed("NewActivityService").CheckActivity101Red(),
  () => serviceNamed("NewActivityService").CheckJinCaiActivity(),
  () => serviceNamed("NewActivityService").CheckSuperDiscount(),
  () => serviceNamed("NewActivityService").CheckReChargeRed(),
  () => serviceNamed("DailyTaskService").initTaskRed(),
  () => serviceNamed("WarBreakService").updateWarBreakRed(),
  () => classNamed("MoneyData").getBuyMoneyRed(),
  () => classNamed("BagService").updateBagMainRed(),
  () => classNamed("RedData").checkCommissionRed(),
  () => classNamed("RedOPData").checkRed(),
  () => classNamed("RedPData").checkRedCount(),
  () => void classNamed("RedPData").checkMoneyGet(),
  () => classNamed("HeroCultivateData").checkEquipRed(),
  () => classNamed("TowerData").checkRed(),
  () => serviceNamed("SoldierAssaultService").checkBtnHistoryRed(),
  () => serviceNamed("NewGodWeaponService").checekGodWeaponRed(),
  () => serviceNamed("SmithyService").checkRed(),
  () => serviceNamed("MailService").checkMailRed(),
  () => classNamed("RankServices").checkRankRedAll(),
  () => serviceNamed("DailyTaskService").checkRed(),
  () => classNamed("RechargeService").getRechargeMainRed(),
  () => classNamed("GuildWarData").checkRed(),
  () => classNamed("RecruitmentService").getCareerRecruitFreeRed(),
  () => serviceNamed("StoryMissionService").checkBigRewardRed(),
  () => serviceNamed("AchievementService").checkAchievementRed(),
  () => classNamed("FogTowerData").checkRed(),
  () => classNamed("BeStrongData").checkRed(),
  () => serviceNamed("GodWeaponService").checkCoreRed(),
  () => serviceNamed("GodWeaponService").checkBetaRed(),
  () => classNamed("SuperBossData").checkRed(),
  () => classNamed("RechargeService").updateRechargeWelfareRed(),
  () => serviceNamed("CrossBossService").checkCrossBossRed(),
  () => serviceNamed("ActivityThemeServices").updateThemeDailyGiftRed(),
  () => serviceNamed("ActivityThemeServices").updateThemeDailyShopRed(),
  () => serviceNamed("ActivityThemeServices").checkThemeScoreGiftRed(),
  () => classNamed("ThemeBossData").checkAchieveRed(),
  () => classNamed("ThemeBossData").checkTimesRed(),
  () => classNamed("WishingwellData").checkBlackMarketRed(),
  () => classNamed("ResonatingCrystalServices").checkCellsRed(),
  () => serviceNamed("VacantService").checkVacaRed(),
  () => serviceNamed("SkyWarService").checkSkyWarRed(),
  () => serviceNamed("SpaceCopyServices").checkRed(),
  () => classNamed("ExpeditionBoxes").checkRed(),
  () => serviceNamed("ActivityQQService").checkRed(),
  () => serviceNamed("AssistantService").checkRed(),
  () => serviceNamed("ActivityService").checkNonRechargeRed(),
  () => serviceNamed("ActivityService").checkSecondWeekRed(),
];

/** What changes with time. */
export const frequentChecks: readonly Check[] = [
  () => {
    const isRunning = serviceNamed("ActivityService").getOnlineReardState();
    if (isRunning) classNamed("NewActivityService").onLineRewardRed();
  },
  () => classNamed("TrialService").updateYinglingFigtRed(),
];

/** What to look at after a change of an item, by the place where the item is used and by the item itself. */
export const checksByUseWay: Readonly<Record<number, Check>> = {
  180: () => serviceNamed("NewGodWeaponService").checekGodWeaponRed(),
  212: () => classNamed("ArmyData").checkRed(),
  213: () => classNamed("ArmyData").checkRed(),
  250: () => classNamed("FogTowerData").checkBookRed(),
};
export const checksByItem: Readonly<Record<number, Check>> = {
  2065: () => serviceNamed("FreeVipDevelopService").updateFreeVipRed(),
  2077: () => serviceNamed("GodWeaponService").checkCoreRed(),
  2078: () => serviceNamed("GodWeaponService").checkCoreRed(),
  2079: () => serviceNamed("GodWeaponService").checkBetaRed(),
  20031: () => serviceNamed("SmithyService").updateRefineRed(),
  20061: () => serviceNamed("GuildService").checkGuardRed(true),
};

/** A check that fails is logged and keeps no other from its turn. */
export function look(...checks: readonly Check[]): void {
  for (const check of checks) guarded("A look at red dots", check);
}
