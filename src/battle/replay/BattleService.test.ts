/*
 * Drives the battle service through whole fights by stepping the frame clock by hand, so seconds
 * of fighting pass within synchronous tests. The services that receive a finished fight are
 * replaced by mocks, and the tests judge a fight by which mock was called, and how often. Clock,
 * mocks and registered services are shared by all tests, while each test gets a new
 * `BattleService`.
 */
import { beforeEach, expect, test, vi } from "vitest";
import type { BattleEvent, BattleReport, ReportUnit } from "#declarations/BattleReport.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { register } from "#declarations/classes.ts";
import { frames } from "#engine/frames.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { services } from "#shell/start/services.ts";
import { askOnce } from "../fights/asking.ts";
import type { FightStartInfo } from "../fights/records.ts";
import { BattleService } from "./BattleService.ts";

const { TOWER_BATTLE, VACANT } = FightTypeEnum;

const showSettlement = vi.fn();
const goOn = vi.fn();

class FightService extends BaseService {
  showSettlement = showSettlement;
  getBattleSceneConfig = () => ({ bg: "", music: "" });
}
class VacantService extends BaseService {
  goOn = goOn;
}
register("FightService", FightService);
register("VacantService", VacantService);
services.setup();

const unit = (pos: number, race = 1): ReportUnit => ({
  heroID: 0,
  pos,
  level: 1,
  race,
  hp: 10,
  hpMax: 10,
  power: 0,
});
/**
 * The single event uses up the list in the first step, so such a fight ends 1000 ms after its loop
 * starts.
 */
const reportOf = (more: Partial<BattleReport> = {}): BattleReport => ({
  roleArr1: [unit(0, 1), unit(1, 2)],
  roleArr2: [unit(0, 2)],
  eventArr: [["win", 1]],
  winTeamID: 1,
  ...more,
});
const infoOf = (type: FightTypeEnum, report = reportOf()): FightStartInfo => ({ type, report, drop: null });

/**
 * Advances in steps of 50 ms, so `pass(700)` makes 14 frames; other times are rounded up to a full
 * step.
 */
const pass = (time: number) => {
  for (let passed = 0; passed < time; passed += 50) frames.step(50);
};

let service: BattleService;
beforeEach(() => {
  vi.clearAllMocks();
  service = new BattleService();
});

test("A fight in the background runs to its end and shows its result", () => {
  const info = infoOf(TOWER_BATTLE);
  const { scene } = service.create(info);
  // A second request for the same type returns the fight that already exists, and the new report
  // is ignored.
  expect(service.create(infoOf(TOWER_BATTLE)).info).toBe(info);
  service.start(TOWER_BATTLE);
  pass(700);
  // 700 ms is still within the walk-in of 800 ms. The 2000 ms in total cover the walk-in and the
  // pause of 1000 ms after the last event.
  expect(scene.running).toBe(false);
  pass(1300);
  expect(showSettlement).toHaveBeenCalledExactlyOnceWith(
    true,
    info.report,
    null,
    TOWER_BATTLE,
    undefined,
    undefined,
  );
  expect(service.getBattle(TOWER_BATTLE)).toBeUndefined();
});

test("A fight goes on if its screen closes before it begins, and a stopped fight shows no result", () => {
  const onWalkedIn = vi.fn();
  const { scene } = service.create(infoOf(TOWER_BATTLE));
  service.start(TOWER_BATTLE, onWalkedIn, {});
  pass(900);
  expect(onWalkedIn).toHaveBeenCalledOnce();
  // With a screen given, the end of the walk-in is reported, but the loop does not start at once.
  expect(scene.running).toBe(false);
  // A screen that is opened again is told as well, because it waits for the same thing.
  service.start(TOWER_BATTLE, onWalkedIn, {});
  expect(onWalkedIn).toHaveBeenCalledTimes(2);
  pass(3000);
  expect(showSettlement).toHaveBeenCalledOnce();

  service.create(infoOf(TOWER_BATTLE));
  service.start(TOWER_BATTLE);
  service.stop(TOWER_BATTLE);
  pass(3000);
  // The one call is still that of the first fight, since the mocks are not cleared within a test.
  expect(showSettlement).toHaveBeenCalledOnce();
});

test("A result is due from the request of a fight on, except in the endless tower", () => {
  const due: boolean[] = [];
  for (const type of [TOWER_BATTLE, VACANT]) askOnce(type, () => due.push(service.isResultDue), true);
  // The first two values were read inside the callbacks of the requests, the third after both,
  // when the earlier request no longer counts.
  expect([...due, service.isResultDue]).toEqual([true, false, false]);
  service.create(infoOf(TOWER_BATTLE));
  expect(service.isResultDue).toBe(true);
});

test("Super weapons and army souls strengthen their sides before the first attack", () => {
  useTables({ name: "armysoul", keys: ["code"], rows: [{ code: 7, race: [2, 5] }] });
  const report = reportOf({
    roleArr1: [unit(0, 1), unit(1, 2), unit(6)],
    soul1: { souls: [{}], soul: 7 },
    soul2: { souls: {}, soul: 0 },
  });
  service.create(infoOf(TOWER_BATTLE, report));
  service.start(TOWER_BATTLE);
  const buff = (pos: number, id: number): BattleEvent => ["addBuff", 1, pos, id];
  // Buff 1003 goes to place 1 alone, because its race 2 is in the soul's list [2, 5] and race 1 is
  // not. The unit in slot 6 gets no buff itself, and "win" stays last.
  expect(report.eventArr).toEqual([
    buff(1, 1003),
    buff(1, 1002),
    buff(0, 1002),
    buff(1, 1001),
    buff(0, 1001),
    ["win", 1],
  ]);
  // A fight left running would go on with the shared clock and could call `showSettlement` during
  // the next test.
  service.stop(TOWER_BATTLE);
});

test("A fight of the endless tower leads to the next one instead of showing a result", () => {
  const info = infoOf(VACANT);
  service.create(info);
  service.start(VACANT);
  pass(2000);
  expect(goOn).toHaveBeenCalledExactlyOnceWith(info);
  expect(showSettlement).not.toHaveBeenCalled();
});
