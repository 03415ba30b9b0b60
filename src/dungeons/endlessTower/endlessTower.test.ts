/*
 * Tests TowerRun without a server or a real fight: batches are passed in by hand, and mocks record
 * the fights started, the results shown and the buffs requested. A fight "ends" when its recorded
 * start data is handed back to goOn, so a test decides how far the replay has got. MyData and the
 * mocks are shared by all tests and reset before each one, while the run is created anew.
 */
import { beforeEach, expect, test, vi } from "vitest";
import type { FightStartInfo } from "#battle/fights/records.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { faults } from "#engine/errors.ts";
import type { RewardInfo } from "#schema/Reward_proto.ts";
import { Battle_proto } from "#schema/schema.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { partly } from "#tests/partly.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { TowerRun } from "./TowerRun.ts";

const { VACANT } = FightTypeEnum;

const startFight = vi.fn<(fight: FightStartInfo) => void>();
const showSettlement = vi.fn();
class FightService extends BaseService {
  startFight = startFight;
  showSettlement = showSettlement;
}
register("FightService", FightService as never);
services.setup();

const open = vi.spyOn(FairyGUI, "open").mockReturnValue();
const requestGetSkill = vi.fn();
/**
 * The names of the windows that count as open. The mock reads this variable at each call, so a
 * test can replace the array halfway.
 */
let windows: string[];
let run: TowerRun;
beforeEach(() => {
  vi.clearAllMocks();
  windows = [];
  vi.spyOn(FairyGUI, "isOpenUI").mockImplementation((name) => windows.includes(name));
  // With `wasHome` set, batches are handled at once instead of waiting for the home screen. With
  // `curFightType` set to the tower, whether a fight is watched depends on `windows` alone.
  Object.assign(MyData, {
    Endless_BattleDataArr: [],
    Endless_BattleData: undefined,
    Endless_isOver: -1,
    endLessBuffSelected: false,
    curFightType: VACANT,
    wasHome: true,
  });
  run = new TowerRun({ requestGetSkill });
});

/**
 * The default report contains the floor, which makes each report unique, as TowerRun compares
 * reports to detect repeated batches. It also lets `floors` tell the fights apart.
 */
const battle = (floor: number, infos = JSON.stringify({ winTeamID: 1, floor }), gold = 0) => ({
  ...Battle_proto.BattleInfoNew(),
  infos,
  fbId: floor,
  RewardInfo: gold
    ? partly<RewardInfo>({ ShowItems: [{ ItemType: 10_000, ItemId: 1002, ItemCount: gold }] })
    : null,
});
const batch = (isOver: number, ...battleInfo: ReturnType<typeof battle>[]) => ({
  towerId: 1,
  battleInfo,
  isOver,
});
/** Ends the replay of the present fight. */
const end = () => run.goOn(startFight.mock.lastCall![0]);
/**
 * For each started fight, its floor and whether it ran in the background.
 */
const floors = () =>
  startFight.mock.calls.map(([{ report, background }]) => [(report as any).floor, background]);

test("The fights of all batches are played in order, followed by a choice of buffs or the result", () => {
  run.take(batch(0, battle(1), battle(2)));
  // Arrives while floor 1 is still being replayed, so it has to wait in the queue.
  run.take(batch(0, battle(3)));
  expect(floors()).toEqual([[1, true]]);
  end();
  // Opened between the second and the third fight, so the third is the first one in the
  // foreground.
  windows = ["FightView"];
  end();
  expect(floors()).toEqual([
    [1, true],
    [2, true],
    [3, false],
  ]);
  expect(requestGetSkill).not.toHaveBeenCalled();
  end();
  expect(requestGetSkill).toHaveBeenCalledOnce();
  // No fight is running when the next batch comes, and then the tower screen counts as watching
  // too.
  windows = ["VacantView"];
  run.take(batch(1, battle(4)));
  expect(floors().at(-1)).toEqual([4, false]);
  end();
  expect(showSettlement).toHaveBeenCalledOnce();
  expect(requestGetSkill).toHaveBeenCalledOnce();
});

test("The result shows the rewards of the whole run", () => {
  const won = JSON.stringify({ winTeamID: 1 });
  const lost = JSON.stringify({ winTeamID: 2 });
  // Two runs in a row: 500 + 20 = 520, then 700 + 20 = 720. A sum kept from the first run would
  // show up in the second.
  for (const gold of [500, 700]) {
    run.take(batch(0, battle(1, won, gold)));
    end();
    // Ends with a lost fight, so its last report differs from those of the batches before and
    // after. Equal ones would be taken for a repetition.
    run.take(batch(1, battle(2, won, 20), battle(3, lost)));
    end();
    end();
  }
  expect(showSettlement.mock.calls.map(([isWon, , drop]) => [isWon, drop[10_000][1002]])).toEqual([
    [false, 520],
    [false, 720],
  ]);
});

test("A batch that the server repeats after a lost connection is played once, and the run goes on", () => {
  const fights = batch(0, battle(1), battle(2));
  run.take(fights);
  // Comes while the first fight is playing, and must neither queue the fights again nor disturb
  // the replay.
  run.take(fights);
  end();
  end();
  expect(floors()).toHaveLength(2);
  expect(requestGetSkill).toHaveBeenCalledOnce();
  // The request for buffs was lost too.
  run.take(fights);
  expect(floors()).toHaveLength(2);
  // The repeated batch adds no fights, but with nothing left to play the run asks for buffs once
  // more.
  expect(requestGetSkill).toHaveBeenCalledTimes(2);
});

test("Fights with unreadable reports are skipped", () => {
  const report = vi.spyOn(faults, "report").mockReturnValue();
  // The broken report "{" is reported as a fault, while the empty one and "null" are passed over
  // silently. With "}" below that makes two faults.
  run.take(batch(0, battle(1, "{"), battle(2, ""), battle(3), battle(4, "null")));
  expect(floors()).toEqual([[3, true]]);
  end();
  expect(requestGetSkill).toHaveBeenCalledOnce();
  run.take(batch(0, battle(5, "}")));
  // A batch without any readable fight must not stall the run, so the request follows at once.
  expect(requestGetSkill).toHaveBeenCalledTimes(2);
  expect(report).toHaveBeenCalledTimes(2);
});

test("The client requests buffs after each batch, unless the server has been told to choose them", () => {
  // The checkbox alone is not enough: the run still asks, as `isAuto` has not been set yet.
  MyData.endLessBuffSelected = true;
  run.take(batch(0, battle(1)));
  end();
  expect(requestGetSkill).toHaveBeenCalledOnce();
  run.isAuto = true;
  run.take(batch(0, battle(2)));
  end();
  expect(requestGetSkill).toHaveBeenCalledOnce();
  // Taking the tick away is enough to make the run ask again, even with `isAuto` still set.
  MyData.endLessBuffSelected = false;
  run.take(batch(0, battle(3)));
  end();
  expect(requestGetSkill).toHaveBeenCalledTimes(2);
  MyData.endLessBuffSelected = true;
  run.take(batch(0, battle(4)));
  // A new login resets `isAuto` during the replay, so the end of this fight leads to a request
  // despite the tick.
  EventMgr.dispatch(GameEvent.ENTER_GAME);
  end();
  expect(requestGetSkill).toHaveBeenCalledTimes(3);
});

test("Fights and buffs that arrive with the login wait for the home screen", () => {
  MyData.wasHome = false;
  run.take(batch(0, battle(1)));
  run.offer({ skillIds: [101, 201, 301], CardStateData: [] });
  expect([startFight, open].map(({ mock }) => mock.calls.length)).toEqual([0, 0]);
  // Releases both the fight and the offer, which were held back until now.
  EventMgr.dispatch(GameEvent.ENTER_HOME);
  expect(startFight).toHaveBeenCalledOnce();
  expect(open).toHaveBeenCalledExactlyOnceWith(["VacantBuffselect", [101, 201, 301], []]);
});
