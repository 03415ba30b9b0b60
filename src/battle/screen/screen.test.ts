/*
 * Runs the fight screen together with FightService and BattleService and checks what the player
 * sees, mostly through the round text and the open windows. Each fight test builds a short report,
 * starts it through FightService and lets time go by with passTime. The services are shared by the
 * tests, so a test has to stop or finish its fight and close the screen before the next one
 * begins. The last tests check skip rules, the boss bar, buffs, thrones and treasures without a
 * fight screen.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { buffId } from "#assets/tables/skillBuff.ts";
import type { BattleEvent, BattleReport, ReportUnit } from "#declarations/BattleReport.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { NoticeService } from "#home/notices/NoticeService.ts";
import { packages } from "#kit/packages.ts";
import { ResMgr } from "#shell/resources/ResMgr.ts";
import { mayOpen } from "#shell/start/openChecker.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { UserData } from "#shell/start/UserData.ts";
import { logger } from "#shell/util/log.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { GameWindow } from "#shell/windows/GameWindow.ts";
import { WindowOptionType } from "#shell/windows/WindowOptionType.ts";
import { passTime } from "#tests/useLayouts.ts";
import { FightService } from "../fights/FightService.ts";
import type { FightStartInfo } from "../fights/records.ts";
import { BattleService } from "../replay/BattleService.ts";
import { BossStatusView } from "./BossStatusView.ts";
import { FightData } from "./FightData.ts";
import { throneBonuses } from "./FightPlusDetailView.ts";
import { FightView } from "./FightView.ts";
import { tierOf } from "./treasure.ts";
import { buffsOf } from "./unitRows.ts";

beforeAll(async () => {
  await useGame("Home", "BattleUI", "BossStatus", "FightView", "Door");
});
beforeEach(() => {
  // No picture or skeleton can be loaded here, and each reports an error.
  vi.spyOn(logger, "error").mockImplementation(() => {});
  // Level 9 is one below the level for double speed, which a test below raises to 10.
  MyData.user = Object.assign(new UserData(), { level: 9, vip: 0, head: 10_101, json: {} });
});
afterEach(() => void vi.restoreAllMocks());

class NewTowerView extends GameWindow {
  constructor() {
    super("DoorView", "Door", WindowOptionType.DIALOG);
  }
}
register("NewTowerView", NewTowerView);

const unit = (pos: number): ReportUnit => ({
  heroID: 10_510,
  pos,
  level: 10,
  race: 1,
  hp: 1000,
  hpMax: 1000,
  power: 0,
});
const duel = 302;

/**
 * Four rounds with one bubble each, so that a fight lasts for some seconds and tests can look into
 * the middle of it.
 */
const rounds: BattleEvent[] = [1, 2, 3, 4].flatMap((round): BattleEvent[] => [
  ["round", round],
  ["bubble", 1, 0, "!"],
]);

/**
 * Starts a fight and waits until its screen is open. Callers that set background must not use the
 * result, since no screen opens then.
 */
async function watch(more: Partial<FightStartInfo> = {}): Promise<FightView> {
  const report: BattleReport = {
    roleArr1: [unit(0)],
    roleArr2: [unit(0)],
    eventArr: [...rounds, ["win", 1]],
    winTeamID: 1,
  };
  FightService.instance.startFight({ type: duel as never, report, drop: null, ...more });
  await passTime(300);
  return shownFight();
}

const shownFight = () => FairyGUI.getOpenUI("FightView").find((window) => window instanceof FightView)!;
const running = () => services.get(BattleService).getBattle(duel);

test("A fight goes on while its screen is closed, and a new screen shows its present round", async () => {
  const settle = vi.fn();
  Object.assign(FightService.instance, { showSettlement: settle });
  const first = await watch();
  expect([first.txt_round.text, first.weaponBar.title]).toEqual(["第0回合", "超级武器能量 0%"]);
  await passTime(1500);
  expect(first.txt_round.text).toBe("第1回合");
  FairyGUI.close("FightView");
  await passTime(2200);
  const { scene } = running()!;
  // The closed screen has only detached the scene: it is not disposed of and has played on to
  // round 3.
  expect([scene.disposed, scene.stage, scene.numRound]).toEqual([false, null, 3]);

  FightService.instance.showFight(duel as never);
  await passTime(300);
  const second = shownFight();
  expect(second).not.toBe(first);
  expect([scene.stage !== null, second.txt_round.text]).toEqual([true, "第3回合"]);
  // The first tap skips the rest of the fight; the second has no effect.
  FairyGUI.click(second.btn_jumpOver);
  FairyGUI.click(second.btn_jumpOver);
  await passTime(100);
  expect([settle.mock.calls.length, running()]).toEqual([1, undefined]);
  EventMgr.dispatch(GameEvent.fightCloseUI);
  await passTime(100);
  expect(FairyGUI.isOpenUI("FightView")).toBe(false);
});

test("A screen that loads after its fight has ended repeats neither the fight nor the result", async () => {
  const settle = vi.fn();
  Object.assign(FightService.instance, { showSettlement: settle });
  let come = () => {};
  // Holds back the loading of the window until come is called, long after the fight is over.
  const loaded = new Promise<void>((resolve) => (come = resolve));
  for (const isGivenUp of [false, true]) {
    vi.spyOn(FightView.prototype, "load").mockReturnValue(loaded);
    await watch({ background: true });
    FightService.instance.showFight(duel as never);
    // Ten seconds are more than the four rounds need, so the fight is over before the next step.
    await passTime(10_000);
    expect(running()).toBeUndefined();
    if (isGivenUp) FairyGUI.close("FightView");
    else come();
    await passTime(10_000);
    // The mock counts over both passes, so 2 in the second pass still means one result for each
    // fight.
    expect([settle.mock.calls.length, FairyGUI.isOpenUI("FightView")]).toEqual([isGivenUp ? 2 : 1, false]);
  }
});

test("Opening the fight screen again continues the present fight, or shows another one if given", async () => {
  const settle = vi.fn();
  Object.assign(FightService.instance, { showSettlement: settle });
  const window = await watch();
  const { scene } = running()!;
  // Opened without data, the window keeps the fight it has.
  FairyGUI.open("FightView");
  await passTime(1500);
  FairyGUI.open("FightView");
  await passTime(1500);
  // Had the second opening restarted the fight, it would still be in round 1.
  expect([shownFight(), window.txt_round.text, running()!.scene]).toEqual([window, "第2回合", scene]);

  const tower = 202;
  const report: BattleReport = { roleArr1: [unit(0)], roleArr2: [unit(0)], eventArr: rounds, winTeamID: 1 };
  FairyGUI.open(["FightView", { type: tower, report, drop: null }]);
  await passTime(1800);
  // The same window now shows the second fight, and the scene of the first has left the stage.
  expect([shownFight(), window.txt_round.text, scene.stage]).toEqual([window, "第1回合", null]);
  await passTime(8000);
  // The fourth argument is the type. The first fight also comes to its result, though the screen
  // had turned to another one.
  expect(settle.mock.calls.map(([, , , type]) => type)).toEqual([duel, tower]);
  FairyGUI.close("FightView");
  await passTime(100);
});

test("Opening the window of a mode shows its fight instead while one is running", async () => {
  FairyGUI.setOpenChecker(mayOpen);
  const open = (window: string) => {
    FairyGUI.open(window);
    return passTime(300);
  };
  const tower = 202;
  const report: BattleReport = { roleArr1: [unit(0)], roleArr2: [unit(0)], eventArr: rounds, winTeamID: 1 };
  FightService.instance.startFight({ type: tower, report, drop: null, background: true });
  await open("NewTowerView");
  expect([MyData.curFightType, FairyGUI.isOpenUI("NewTowerView")]).toEqual([tower, false]);
  // With the fight gone, the same window opens normally.
  services.get(BattleService).stop(tower);
  await open("NewTowerView");
  expect(FairyGUI.isOpenUI("NewTowerView")).toBe(true);
  FairyGUI.closeAll();
  await passTime(100);
});

test("A fight runs even if its screen is closed before it opens, and even without pictures", async () => {
  vi.spyOn(packages, "has").mockReturnValue(false);
  vi.spyOn(ResMgr, "loadGroup").mockRejectedValue(new Error("offline"));
  const report: BattleReport = { roleArr1: [unit(0)], roleArr2: [unit(0)], eventArr: rounds, winTeamID: 1 };
  FightService.instance.startFight({ type: duel as never, report, drop: null });
  // Closed at once, before onShow could run, so the fight has to be started by onUnload.
  FairyGUI.close("FightView");
  await passTime(1200);
  expect([running()!.scene.numRound, FairyGUI.isOpenUI("FightView")]).toEqual([1, false]);
  services.get(BattleService).stop(duel);
});

test("A fight starts and can be skipped even if the window with its new buffs cannot be shown", async () => {
  const settle = vi.fn();
  Object.assign(FightService.instance, { showSettlement: settle });
  const window = await watch({ buff: [1] });
  // This tap must do nothing, since the fight still waits for the buff to be seen.
  FairyGUI.click(window.btn_jumpOver);
  expect(window.btnSuperBossBuff.visible).toBe(false);
  // Longer than the delay of 1000 before the buff window. As its class is not loaded, the buff
  // counts as seen and the loop starts.
  await passTime(2000);
  expect([running()!.scene.numRound, window.btnSuperBossBuff.visible]).toEqual([1, true]);
  FairyGUI.close("FightView");
  // The new screen joins a running fight, so the buff no longer blocks the skip.
  FightService.instance.showFight(duel as never);
  await passTime(300);
  expect(settle).not.toHaveBeenCalled();
  FairyGUI.click(shownFight().btn_jumpOver);
  expect(settle).toHaveBeenCalledOnce();
  FairyGUI.close("FightView");
  await passTime(100);
});

test("Double speed is unlocked by the player's level, and the choice is saved", async () => {
  const [warn, keep] = [vi.fn(), vi.spyOn(MyData, "saveSetting").mockImplementation(() => {})];
  vi.spyOn(NoticeService.prototype, "warn").mockImplementation(warn);
  const window = await watch();
  const speed = () => running()!.scene.timeScale;
  FairyGUI.click(window.com_switch);
  // Level 9 is refused: the speed stays 1, nothing is saved, and the notice names level 10.
  expect([speed(), keep.mock.calls.length, warn.mock.calls[0]![0]]).toEqual([
    1,
    0,
    expect.stringContaining("角色等级10"),
  ]);
  MyData.user.level = 10;
  FairyGUI.click(window.com_switch);
  // Only the first two arguments of the save are compared; the second is the choice as text.
  expect([speed(), keep.mock.calls.at(-1)!.slice(0, 2)]).toEqual([2, [2, "1"]]);
  FairyGUI.click(window.com_switch);
  expect([speed(), keep.mock.calls.at(-1)!.slice(0, 2)]).toEqual([1, [2, "0"]]);
  services.get(BattleService).stop(duel);
  FairyGUI.close("FightView");
  await passTime(100);
});

// The numbers go to jumpBattleData in the order type, VIP level, player level, so what is called
// level below is the VIP level. With type 101, player level 20 is enough even at VIP 0, while 19
// is refused even at VIP 5.
test.each([
  ["the level is reached", 101, 0, 20, ""],
  ["a level is missing", 101, 5, 19, "20级开启"],
  ["everybody may", 302, 0, 1, ""],
])("Whether a fight can be skipped: %s", (_, type, level, player, reason) => {
  expect(FightData.inst().jumpBattleData(type, level, player)).toEqual({
    canJumpBattle: !reason,
    str: reason,
  });
});

test("Fights have no skip button without a row in the table, or if their kind is 0", () => {
  expect([101, 201, 301, 602].map((type) => FightData.inst().getJumpType(type))).toEqual([1, 0, 0, 0]);
});

test("The bar of a boss shows its health, its shield and the effects on it", () => {
  const status = new BossStatusView();
  status.skinName = "BossStatus/BossStatusView";
  status.onload();
  const full = status.progressBlood.width;
  const show = (hp: number, shield: number) => {
    status.updateProgressBloods(hp, shield, 8000);
    status.updateProgressShield(shield, 8000);
    const { width, value } = status.progressShield;
    return [status.progressBloodTitle.text, Math.round(((width - 2) / full) * 100), value];
  };
  expect(show(5000, 300)).toEqual(["5000(+300)/8000", 38, 5300]);
  expect(show(8000, 800)).toEqual(["8000(+800)/8000", 10, 8000]);
  // Health above the maximum is written as the maximum, and without a shield the brackets are
  // gone.
  expect(show(9000, 0)[0]).toBe("8000/8000");
  status.updateListBuffer([
    [buffId(46, 2), 3],
    [1, 1],
  ]);
  expect(status.listBuffer.data).toMatchObject([{ id: buffId(46, 2), title: "3" }]);
});

test("Buffs count down their rounds, thrones give bonuses, and treasures have damage tiers", () => {
  const id = buffId(46, 2);
  const hero = { buffArr: [[id, 1]] as [number, number][], buffRoundMap: { [id]: 3 } };
  // With 3 in the round map, the turns left are 5 minus the round: 2 in round 3, 0 in round 5.
  expect([3, 4, 5, 6].map((round) => buffsOf(hero, round)[0]!.leftturn)).toEqual([2, 1, 0, -1]);
  expect(throneBonuses(1).map(({ value }) => value)).toEqual(["15%", "15%"]);
  expect([throneBonuses(0), throneBonuses(11)]).toEqual([[], []]);
  // Reaching a bound counts: 100 is already in tier 1 with the next goal 500. Past the last bound
  // the pair stays the same.
  expect([0, 100, 500, 2000].map((damage) => tierOf(damage, [100, 500, 1000]))).toEqual([
    [0, 100],
    [1, 500],
    [2, 1000],
    [2, 1000],
  ]);
});
