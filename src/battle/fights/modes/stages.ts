import { FightTypeEnum } from "#declarations/battle.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { awaitsFirstWin } from "#home/navigation/tutorial.ts";
import { net } from "#net/net.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { challenge, driver, fightAtOnce } from "../challenge.ts";
import { loadAhead } from "../loadAhead.ts";
import type { EnemySide, FightStartInfo } from "../records.ts";

const { HOOK_BATTLE, GUIDE_BATTLE, DAILY_TRIAL, TOWER_BATTLE, SPACE_BATTLE, YING_LING_ZHAN_CHANG, VACANT } =
  FightTypeEnum;

/** The enemies in a table's row; none if there is no such row. */
export const groupOf = (group: number | string | undefined): EnemySide =>
  group ? driver().getMonsterGroupMap(group) : { enemyMap: {}, enemyPower: 0 };

/** The power of some enemies is shown reduced by one. */
export const nearly = ({ enemyMap, enemyPower }: EnemySide): EnemySide => ({
  enemyMap,
  enemyPower: enemyPower - 1,
});

/** Quick fights: one stage after another, without battle screens. */
function fightQuickly(ids: string[]): void {
  driver().saveFightPos(HOOK_BATTLE, ids);
  FairyGUI.open(WindowType.FastFightChapterView);
}

/** The next stage of the chapters. */
export function hookBattle(): void {
  const stage = MyData.user.barrierID;
  const enemies = groupOf(JsonTableMgr.getByKey(ConfigType.mainFb, stage)?.unitId);
  const sceenConfig = driver().getBattleSceneConfig(HOOK_BATTLE, stage);
  challenge({
    type: HOOK_BATTLE,
    enemies,
    lineup: { onFastFight: fightQuickly },
    ask: (_ids, answered) => net.hookBattle(answered),
    start: { sceenConfig },
  });
}

/** The first fight of a new player is known in advance. */
function firstFight(): FightStartInfo | undefined {
  const told = (id: number) => JsonTableMgr.getByKey(ConfigType.common, id)?.common;
  const report = told(190_004);
  return report && { type: GUIDE_BATTLE, report, drop: told(190_005), info: null };
}

export function guideBattle(): void {
  const info = firstFight();
  if (info) driver().startFight(info);
}

/** In milliseconds: the home city loads its own pictures first. */
const afterCity = 3000;

/** Loads the first fight while a new player still reads the story. */
export function loadGuideBattle(): void {
  const load = () => {
    const info = awaitsFirstWin() && firstFight();
    if (info) loadAhead(info);
  };
  TimerManager.ins().doTimer(afterCity, 1, load);
}

export function dailyTrial(row: { unitId: number; type: number | string }): void {
  challenge({
    type: DAILY_TRIAL,
    enemies: groupOf(row.unitId),
    ask: (_ids, answered) => net.dailyBattle(Number(row.type), answered),
  });
}

/** The next floor uses the lineup of the last one. */
export function towerBattle(
  row?: { unitId: number | string } | null,
  nextFloor = false,
  background = false,
): void {
  (nextFloor ? fightAtOnce : challenge)({
    type: TOWER_BATTLE,
    enemies: nextFloor ? undefined : groupOf(row?.unitId),
    ask: (_ids, answered) => net.towerBattle(answered),
    start: { background },
  });
}

export function spaceBattle(card: number): void {
  fightAtOnce({
    type: SPACE_BATTLE,
    ask: (_ids, answered) => serviceNamed("SpaceCopyServices").onSendChallenge(card, answered),
  });
}

export function yingLingBattle(): void {
  const trials = serviceNamed("TrialService");
  challenge({
    type: YING_LING_ZHAN_CHANG,
    enemies: nearly(groupOf(JsonTableMgr.getByKey(ConfigType.heroicBattle, trials.heroicBattleId)?.monster)),
    ask: (_ids, answered) => trials.yinglingFightBattle(answered),
  });
}

/** How many floors below the highest one a run in the endless tower begins. */
const below = 5;

/** The reply contains several fights. The listener of this message starts them. */
export function vacant(): void {
  const floor = Math.max(1, (MyData.endLessTowerInfo?.highTowerId ?? 0) - below);
  challenge({
    type: VACANT,
    enemies: groupOf(JsonTableMgr.getByKey(ConfigType.endlessTower, floor)?.unit),
    ask: () => serviceNamed("VacantService").requestFight(),
  });
}
