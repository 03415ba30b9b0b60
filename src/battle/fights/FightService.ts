/*
 * Gathers the fight functions of all modes in one service, on top of what FightDriver does for
 * each fight. The modes are plain functions in separate modules, attached here as fields, so
 * callers reach them through one object. The modes in turn find this service by its registered
 * name when they show a lineup or start a fight.
 */
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { services } from "#shell/start/services.ts";
import { FightDriver } from "./FightDriver.ts";
import * as bosses from "./modes/bosses.ts";
import * as duels from "./modes/duels.ts";
import * as journeys from "./modes/journeys.ts";
import * as stages from "./modes/stages.ts";
import { showSettlement } from "./settlements.ts";

/** Starts all fights of the game. Each mode has a function of its own. */
export class FightService extends FightDriver {
  static get instance(): FightService {
    // `this` is the class itself here, which serves as the key for the lookup.
    return services.get(this);
  }

  override onStart(): void {
    // The base class first notes which windows are replaced by running fights.
    super.onStart();
    // The listener hears one event only. A later entry to the home screen loads nothing unless
    // `onStart` runs again.
    EventMgr.once(GameEvent.ENTER_HOME, stages.loadGuideBattle, this);
  }

  showSettlement = showSettlement;

  hookBattle = stages.hookBattle;
  guideBattle = stages.guideBattle;
  dailyTrial = stages.dailyTrial;
  towerBattle = stages.towerBattle;
  spaceBattle = stages.spaceBattle;
  yingLingBattle = stages.yingLingBattle;
  vacant = stages.vacant;

  StarBattle = journeys.StarBattle;
  mazeBattle = journeys.mazeBattle;
  expeditionFightReady = journeys.expeditionFightReady;

  jingji = duels.jingji;
  jingjiDefense = duels.jingjiDefense;
  firedPK = duels.firedPK;
  SealKingBattle = duels.SealKingBattle;
  SealKingLineUp = duels.SealKingLineUp;
  armySoulBattle = duels.armySoulBattle;
  guildWarBattle = duels.guildWarBattle;
  gonghuizhanDefense = duels.gonghuizhanDefense;
  championLineup = duels.championLineup;
  mineFight = duels.mineFight;

  hitUnionBoss = bosses.hitUnionBoss;
  mopUnionBoss = bosses.mopUnionBoss;
  friendBoss = bosses.friendBoss;
  activityFight_402 = bosses.activityFight_402;
  BloodDungeonBattle = bosses.BloodDungeonBattle;
  worldBossFight = bosses.worldBossFight;
  crossBossFight = bosses.crossBossFight;
  superBossBattle = bosses.superBossBattle;
  themeBossFight = bosses.themeBossFight;
  skyWar = bosses.skyWar;
  soldierAssaultLineup = duels.soldierAssaultLineup;
}

// `serviceNamed("FightService")` in the modes depends on exactly this name.
register("FightService", FightService);
/**
 * Adds the name to the shared interface, so that lookups by name are typed.
 */
declare module "#declarations/classes.ts" {
  interface Classes {
    FightService: typeof FightService;
  }
}
