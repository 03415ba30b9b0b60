/*
 * Starts fights against bosses: those of the guild and of friends, those open to everybody, fights
 * in waves, and the sky war. The usual path hands challenge the enemies and an ask function, which
 * sends the request and passes the reply to answered. Where a reply holds several reports,
 * startWaves takes it instead, begins the first and keeps the others in the driver. The world boss
 * and the sky war open the lineup screen themselves, so they test showRunning first and send
 * through askOnce.
 */
import type { BattleReport } from "#declarations/BattleReport.ts";
import { FightReadyPosType, FightTypeEnum } from "#declarations/battle.ts";
import { classIfLoaded, classNamed } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ClientSettingType } from "#declarations/player.ts";
import { net } from "#net/net.ts";
import type { Drop } from "#net/requests/rewards.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { ReadyType } from "../../lineups/records.ts";
import { askOnce } from "../asking.ts";
import { challenge, driver, ownOrUsual, showRunning } from "../challenge.ts";
import type { FightStartInfo, SlotMap } from "../records.ts";
import { groupOf, nearly } from "./stages.ts";

const {
  ActivityFight_402,
  CROSS_BOSS,
  GONG_HUI_BOSS,
  GONG_HUI_XUN_FANG,
  SKY_WAR,
  SUPER_BOSS,
  THEME_BOSS,
  WORLD_BOSS,
} = FightTypeEnum;

// Bosses of the guild and of friends

export function hitUnionBoss(boss: number): void {
  challenge({
    type: GONG_HUI_BOSS,
    enemies: groupOf(JsonTableMgr.getByKey(ConfigType.guildFb, boss)?.unitId),
    ask: (_ids, answered) => net.hitUnionBoss(boss, answered),
  });
}

/** An attack without a battle screen. Its rewards are shown separately. */
export function mopUnionBoss(boss: number): void {
  net.mopUnionBoss(boss, () => {
    TipsViewSystem.show("扫荡成功！");
    net.getUnionFBData();
  });
}

/** A patrol boss of a friend keeps its wounds. */
export function friendBoss(friend: number, stamina: number, group: number): void {
  if (showRunning(GONG_HUI_XUN_FANG)) return;
  // The wounds come from the server, so challenge has to wait for this reply: getMonsterGroupMap
  // needs jsonInfo to build the enemies.
  driver().sendMonsterHpArr([GONG_HUI_XUN_FANG, friend], null, ({ params }) => {
    challenge({
      type: GONG_HUI_XUN_FANG,
      enemies: driver().getMonsterGroupMap(group, params.jsonInfo),
      namesHeroes: true,
      ask: (ids, answered) =>
        net.bossBattle(friend, stamina, ids, 0, (reply) => {
          const [report, drop, consumeHp, jifen] = reply.params.jsonData;
          answered(report, drop, { info: { consumeHp, jifen } });
        }),
    });
  });
}

// Bosses for everybody

export function activityFight_402(id: number): void {
  challenge({
    type: ActivityFight_402,
    enemies: groupOf(JsonTableMgr.getByKey(ConfigType.activity402, id)?.monster),
    ask: (_ids, answered) => serviceNamed("ActivityGroupService").net_402Fight(id, answered),
  });
}

/**
 * The blood dungeon and the super boss share a stored lineup. Each uses only those of its heroes that can fight there.
 */
function sharedLineup(isHired: boolean): SlotMap {
  const isOwn = (id: unknown) => Boolean(NewCardService.instance.getCardDataById(String(id)));
  const slots = Object.entries(driver().loadFightPos(SUPER_BOSS));
  // With isHired false, an own hero gives true !== false and stays, while a hired one gives false
  // !== false and goes; with isHired true it is the reverse. The weapon stays in both cases.
  return Object.fromEntries(slots.filter(([slot, { card }]) => isWeapon(slot) || isOwn(card.id) !== isHired));
}
const isWeapon = (slot: string) => Number(slot) === FightReadyPosType.POS6;

export function BloodDungeonBattle(node: number): void {
  challenge({
    type: SUPER_BOSS,
    enemies: nearly(groupOf(JsonTableMgr.getByKey(ConfigType.bloodDungeon, node)?.unitId)),
    lineup: { heroMap: ownOrUsual(SUPER_BOSS, sharedLineup(false)) },
    ask: (_ids, answered) =>
      serviceNamed("HeavenService").sendBloodFight(node, (report, drop, params) =>
        answered(report, drop, { params }),
      ),
  });
}

/**
 * When the player has chosen a lineup for the world boss, the fight begins at once. The feature itself sends the
 * request.
 */
export function worldBossFight(group: number, ask: () => void): void {
  if (showRunning(WORLD_BOSS)) return;
  if (Object.keys(driver().loadFightPos(WORLD_BOSS)).length) return askOnce(WORLD_BOSS, ask);
  driver().showFightReady({
    ...groupOf(group),
    fightType: WORLD_BOSS,
    heroMap: ownOrUsual(WORLD_BOSS),
    readyType: ReadyType.setting,
    // The request goes out as the callback of the save, when the server has the lineup, because
    // ask carries no ids. An unchanged lineup calls back at once.
    onBattle: (ids: string[]) => askOnce(WORLD_BOSS, () => driver().saveFightPos(WORLD_BOSS, ids, ask)),
  });
}

export function crossBossFight(group: number): void {
  const enemies = groupOf(group);
  challenge({
    type: CROSS_BOSS,
    enemies,
    lineup: { readyType: ReadyType.setting },
    ask: (ids, answered) => serviceNamed("CrossBossService").sendFightCrossBoss(ids, answered),
    start: { bossInfo: driver().getMonsterBossInfo(group) },
  });
}

// Fights in waves

const waves = 3;

/** Plays the waves one after another. The result of a wave starts the next one. */
function startWaves(
  type: FightTypeEnum,
  reports: readonly BattleReport[],
  drop: Drop | null,
  extra: (count: number) => Partial<FightStartInfo>,
): void {
  // Three reports get curCount 1, 2, 3 and isEndMove true, true, false. Two reports get 1, 2 and
  // true, false, while allCount stays 3, so values tied to the last wave are then never filled in.
  // extra is spread last and can override the other fields.
  const [first, ...others] = reports.map((report, index): FightStartInfo => {
    const curCount = index + 1;
    const isEndMove = curCount < reports.length;
    return { type, report, drop, curCount, allCount: waves, isEndMove, ...extra(curCount) };
  });
  // The others are stored before the first fight starts, so that they are in place when it ends.
  // With no reports at all, an empty list replaces any earlier waves, nothing starts, and the
  // event is still sent.
  driver().multipleReportsMap[type] = others;
  if (first) driver().startFight(first);
  EventMgr.dispatch(GameEvent.fightRpcComplete);
}

export function superBossBattle(
  _first: unknown,
  _second: unknown,
  map: number,
  stage: number,
  difficulty: number,
  group: number,
): void {
  const data = classNamed("SuperBossData");
  challenge({
    type: SUPER_BOSS,
    enemies: groupOf(group),
    lineup: {
      heroMap: sharedLineup(true),
      cards: data.getHeroList(),
      readyType: ReadyType.stars,
      maxstar: data.totalStar,
    },
    namesHeroes: true,
    // answered stays unused, because the reply is a list of waves. pointId packs three numbers:
    // stage 2, difficulty 1 and wave 3 give 131072 + 256 + 3 = 131331. Difficulty and count must
    // stay below 256, or they run into the number above them.
    ask: (ids, _answered) =>
      net.superBossBattle(
        map,
        stage,
        difficulty,
        ids,
        (reports: BattleReport[], drop: Drop | null, buff: unknown[] | null) =>
          startWaves(SUPER_BOSS, reports, drop, (count) => ({
            pointId: (stage << 16) | (difficulty << 8) | count,
            bossInfo: count === waves ? data.getBossInfo(data.copyId!, difficulty) : null,
            buff: count === waves ? buff : null,
          })),
      ),
  });
}

export function themeBossFight(): void {
  const data = classIfLoaded("ThemeBossData");
  challenge({
    type: THEME_BOSS,
    enemies: groupOf(data?.getComCfgs()?.monster.at(-1)),
    lineup: { cards: classIfLoaded("GuildWarData")?.getHeroListByType(0, 1) },
    namesHeroes: true,
    // lastHurt is the harm of the waves before this one. With harm [10, 20, 30], waves 1, 2 and 3
    // get 0, 10 and 30. The starting 0 keeps reduce from throwing on the empty list of the first
    // wave.
    ask: (ids, _answered) =>
      net.themeBossBattle(ids, (reports: BattleReport[], drop: Drop | null, harm: number[]) =>
        startWaves(THEME_BOSS, reports, drop, (count) => ({
          bossInfo: count === waves ? data?.getBossInfo() : null,
          lastHurt: harm.slice(0, count - 1).reduce((sum, hurt) => sum + hurt, 0),
        })),
      ),
  });
}

// The sky war

const skyWarCopy = 2;

export function skyWar(boss: number, auto: boolean): void {
  if (showRunning(SKY_WAR)) return;
  if (auto) return attack(driver().loadFightPosIds(SKY_WAR));
  const { enemyMap } = groupOf(JsonTableMgr.getByKey(ConfigType.skyWar, boss)?.monsterGroup);
  driver().showFightReady({
    fightType: SKY_WAR,
    enemyMap,
    heroMap: ownOrUsual(SKY_WAR),
    onBattle(ids: string[]): void {
      const fightsOffline = MyData.getSetting(ClientSettingType.SKY_WAR_OFFINE) === "1";
      if (fightsOffline) net.setCopyOffline(skyWarCopy, ids);
      attack(ids);
    },
  });
}

function attack(ids: string[]): void {
  // Nothing stored gives an empty list, so an automatic attack without a lineup ends here with a
  // message and no request.
  if (!ids.length) return TipsViewSystem.show(lang(805));
  askOnce(SKY_WAR, () => {
    // The request does not wait for this save, since skyBattle carries the ids itself. In an
    // automatic attack they are the ids just loaded, so there is usually nothing to store.
    driver().saveFightPos(SKY_WAR, ids);
    net.skyBattle(0, ids, (report: BattleReport, drop: Drop | null) =>
      driver().startFight({ type: SKY_WAR, report, drop, info: {}, isKingBonus: true }),
    );
  });
}
