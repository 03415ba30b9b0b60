import { findClass } from "#declarations/classes.ts";
import { guarded } from "#engine/errors.ts";
import { services } from "#shell/start/services.ts";

/** A feature's class, its method that looks at some red dots, and what that is given. */
export type Check = readonly [holder: string, method: string, ...values: unknown[]];

/** Everything that is looked at when the player has come into the game. Where two write one dot, the later one counts. */
export const firstChecks: readonly Check[] = [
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
  ["ActivityService", "checkFirstRechargeRed"],
  ["ActivityService", "checkSuperRebateRed"],
  ["ActivityService", "checkExchangeRed"],
  ["ActivityService", "checkScoreRebateRed"],
  ["ActivityService", "checkKillCubeRed"],
  ["ArenaService", "checkArmyFightRed"],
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

/** What to look at after a change of an item, by the place where the item is used and by the item itself. */
export const checksByUseWay: Readonly<Record<number, Check>> = {
  180: ["NewGodWeaponService", "checekGodWeaponRed"],
  212: ["ArmyData", "checkRed"],
  213: ["ArmyData", "checkRed"],
  250: ["FogTowerData", "checkBookRed"],
};
export const checksByItem: Readonly<Record<number, Check>> = {
  2065: ["FreeVipDevelopService", "updateFreeVipRed"],
  2077: ["GodWeaponService", "checkCoreRed"],
  2078: ["GodWeaponService", "checkCoreRed"],
  2079: ["GodWeaponService", "checkBetaRed"],
  20031: ["SmithyService", "updateRefineRed"],
  20061: ["GuildService", "checkGuardRed", true],
};

/** Who has a method: a feature's class, its service, or the one object of its class. */
export function holderOf([name, method]: Check): any {
  const type = findClass(name) as any;
  const single = typeof type?.inst === "function" ? type.inst() : type?.inst;
  return type && [type, services.get(type), single].find((one) => typeof one?.[method] === "function");
}

/** Asks a feature, when the game has it. A check that fails is logged and keeps no other from its turn. */
export function ask(...check: Check): unknown {
  const [name, method, ...values] = check;
  const holder = holderOf(check);
  let answer: unknown;
  if (holder) guarded(`${name}.${method}`, () => (answer = holder[method](...values)));
  return answer;
}
