/*
 * Ties the red dot checks of many features to the occasions on which they run: all of them, those
 * that depend on time, and those for a changed item. Each entry is a function that looks up its
 * class or service by name only when it runs, so this module imports no feature, and a feature
 * need not be registered until then. Callers pass the chosen entries to `look`, which runs them
 * one after another in the given order.
 */
import { classNamed } from "#declarations/classes.ts";
import { guarded } from "#engine/errors.ts";
import { serviceNamed } from "#shell/start/services.ts";

/** Checks some red dots of a feature. */
export type Check = () => void;

/**
 * The checks for all red dots. They run again and again, so each has to give the same result as after a new login: if
 * a feature has no record, its dot is turned off. If two checks set the same dot, the later one counts.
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

/** Checks for dots that change with time. */
export const frequentChecks: readonly Check[] = [
  () => {
    // While the online reward is not running, the check is skipped and the dot keeps its last
    // state. `allChecks` has the same check without this condition, so a full run makes it in
    // either case.
    const isRunning = serviceNamed("ActivityService").getOnlineReardState();
    if (isRunning) classNamed("NewActivityService").onLineRewardRed();
  },
  () => classNamed("TrialService").updateYinglingFigtRed(),
];

/** Checks to run when an item changes: by the way in which the item is used, and by its id. */
export const checksByUseWay: Readonly<Record<number, Check>> = {
  // The key is the use way of the changed item. A use way that is not listed gives undefined, so a
  // caller has to leave that out before it calls `look`.
  180: () => serviceNamed("NewGodWeaponService").checekGodWeaponRed(),
  // This entry and the next call the same check through two separate functions. If items of both
  // use ways change together, comparing the functions does not reveal the duplicate, and the check
  // runs twice.
  212: () => classNamed("ArmyData").checkRed(),
  213: () => classNamed("ArmyData").checkRed(),
  // `allChecks` calls `checkRed` of this class but does not list `checkBookRed`. Removing this
  // entry would therefore leave no call to it in these tables.
  250: () => classNamed("FogTowerData").checkBookRed(),
};
/**
 * These keys are item ids, not use ways, so the same number would mean something different in the
 * table above. One item can have an entry in both tables, by its id and by its use way.
 */
export const checksByItem: Readonly<Record<number, Check>> = {
  2065: () => serviceNamed("FreeVipDevelopService").updateFreeVipRed(),
  // Items 2077 and 2078 lead to the same check, while 2079 leads to another one of the same
  // service. `allChecks` has both, so these entries only bring them forward to the moment when the
  // item changes.
  2077: () => serviceNamed("GodWeaponService").checkCoreRed(),
  2078: () => serviceNamed("GodWeaponService").checkCoreRed(),
  2079: () => serviceNamed("GodWeaponService").checkBetaRed(),
  // Like the entry after it, this check is not itself listed in `allChecks`, which calls only
  // `checkRed` of the two services.
  20031: () => serviceNamed("SmithyService").updateRefineRed(),
  20061: () => serviceNamed("GuildService").checkGuardRed(true),
};

/** Runs checks. If one fails, that is logged and the others run all the same. */
export function look(...checks: readonly Check[]): void {
  // The check is handed over uncalled, so that `guarded` makes the call and can catch what it
  // throws. That includes a failed lookup of a class or service, which happens inside the check.
  // Calling it here would let the first error end the loop, and the dots of all later checks would
  // stay as they were.
  for (const check of checks) guarded("A look at red dots", check);
}
