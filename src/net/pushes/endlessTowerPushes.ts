/*
 * Keeps the state of the endless tower and runs its battles from a queue. Endless_BattleDataArr
 * holds the battles that wait, and Endless_BattleData holds the one being replayed and so doubles
 * as the busy mark. A bundle starts a replay only if that mark is empty.
 */
import { FightTypeEnum } from "#declarations/battle.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { HPEndlessTowerFightRet } from "#schema/EndlessTowerOpr_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { neighbour } from "../neighbours.ts";
import { outcomeOf } from "../requests/rewards.ts";
import { listen } from "./listen.ts";

const { VACANT } = FightTypeEnum;

export function listenToEndlessTower(): void {
  listen(code.ENDLESS_TOWER_SYNC_S, ({ EndlessTowerInfo }) => {
    MyData.endLessTowerInfo = EndlessTowerInfo;
    MyData.setEndlessTowerRewardData();
    EventMgr.dispatch(GameEvent.INITENDLESSTOWER);
  });
  listen(code.ENDLESS_TOWER_SKILL_PUSH_S, ({ skillIds, CardStateData }) =>
    FairyGUI.open([WindowType.VacantBuffselect, skillIds, CardStateData]),
  );
  listen(code.ENDLESS_TOWER_FIGHT_C, onFights);
}

/** The battles of a run come in bundles and are replayed one after the other. */
function onFights({ battleInfo, isOver }: HPEndlessTowerFightRet): void {
  neighbour("PreloadSystem")?.inst.showSmallLoading(false);
  // Appended rather than replaced, because battles of an earlier bundle may still be waiting. The
  // flag isOver, in contrast, comes from the latest bundle.
  MyData.Endless_BattleDataArr.push(...battleInfo);
  MyData.Endless_isOver = isOver;
  // The end of a replay begins the next one.
  if (!MyData.Endless_BattleData) replayNext();
}

function replayNext(): void {
  // On an empty queue, shift returns undefined, which also clears the busy mark so that the next
  // bundle can start.
  const battle = (MyData.Endless_BattleData = MyData.Endless_BattleDataArr.shift());
  if (!battle) return;
  EventMgr.dispatch(GameEvent.fightRpcComplete);
  // If there is no outcome, the empty list leaves report undefined and the battle is dropped.
  const [report, drop] = outcomeOf(battle) ?? [];
  if (report) {
    const fight = { type: VACANT, report, drop: drop ?? null, info: null, background: !isWatched() };
    neighbour("FightService")?.startFight(fight);
  } else {
    // Nothing would ever end this one.
    MyData.Endless_BattleData = undefined;
  }
}

function isWatched(): boolean {
  // The tower's own window is enough by itself. The fight window counts only while it shows a
  // VACANT fight; otherwise the replay runs in the background.
  if (FairyGUI.isOpenUI(WindowType.VacantView)) return true;
  return FairyGUI.isOpenUI(WindowType.FightView) && MyData.curFightType === VACANT;
}
