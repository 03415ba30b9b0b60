/*
 * Runs the comment bar, the service and the runner together in an opened fight, while a replaced
 * network call answers from `earlier`. The fight tests open their window with watch, let time pass
 * and read the comments on the guide layer through running. Service and runner are single
 * instances that outlive a test, so stored comments and switches are cleared after each one. The
 * last two tests need no fight: they drive the runner and the gift animations directly.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import type { BattleEvent, ReportUnit } from "#declarations/BattleReport.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { platform } from "#bridge/platform.ts";
import { FightService } from "#battle/fights/FightService.ts";
import "#battle/replay/BattleService.ts";
import "#battle/screen/FightDetailView.ts";
import type { FightView } from "#battle/screen/FightView.ts";
import "#battle/screen/FightView.ts";
import { Container } from "#engine/Container.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MyClient } from "#net/MyClient.ts";
import { code } from "#schema/HP_proto.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { logger } from "#shell/util/log.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { closeWindows, passTime } from "#tests/useLayouts.ts";
import { MovieQueueManager } from "./MovieQueueManager.ts";
import { BarrageItem } from "./BarrageItem.ts";
import "./BarrageMainView.ts";
import { BarrageMgr } from "./BarrageMgr.ts";
import { BarrageService } from "./BarrageService.ts";

const { SUPER_BOSS, SKY_WAR } = FightTypeEnum;
/** The earlier comments that the server sends. */
let earlier: string[] = [];
const request = vi.spyOn(MyClient.inst, "rpc");
const told = vi.spyOn(TipsViewSystem, "show");

// The empty callback drops the result, because Vitest would call a function returned from this
// hook as a clean-up.
beforeAll(() => useGame("Home", "BattleUI", "BossStatus", "FightView").then(() => {}));
beforeEach(() => {
  vi.spyOn(logger, "error").mockImplementation(() => {});
  // Gives all comments the lowest speed.
  vi.spyOn(Math, "random").mockReturnValue(0);
  told.mockReset().mockReturnValue();
  // The callback runs within the call itself, so the earlier comments are already stored when the
  // request returns.
  request.mockReset().mockImplementation((id, _record, callback) => {
    const params = id === code.GET_BARRAGE_DATA ? { barrages: earlier } : {};
    (callback as (reply: object) => void)?.({ retCode: 0, params });
    return 0 as never;
  });
  MyData.user = Object.assign(new UserData(), { level: 9, vip: 0, head: 10_101, json: {} });
});
afterEach(async () => {
  await closeWindows();
  BarrageService.instance.barrageCacheArr = [];
  BarrageService.instance.barrageStateByCopy = {};
});

const unit: ReportUnit = { heroID: 10_510, pos: 0, level: 10, race: 1, hp: 9, hpMax: 9, power: 0 };
/**
 * The fight has to outlast the waits in a test, which add up to 4.7 seconds in the first one.
 */
const rounds = Array.from({ length: 30 }).flatMap((_, round): BattleEvent[] => [
  ["round", round],
  ["bubble", 1, 0, "!"],
]);

async function watch(type = SUPER_BOSS): Promise<FightView> {
  const report = { roleArr1: [unit], roleArr2: [unit], eventArr: rounds, winTeamID: 1 };
  FightService.instance.startFight({ type, report, drop: null });
  await passTime(400);
  return FairyGUI.getOpenUI("FightView")[0] as FightView;
}

/**
 * Children are listed in the order in which they were added, so the result also shows the order of
 * the comments.
 */
const running = () =>
  MyGame.inst.guideLayer.children.filter((child) => child instanceof BarrageItem).map(({ text }) => text);
const push = (type: number, barrage: string) =>
  EventMgr.dispatch(GameEvent.SHOW_NEW_BARRAGE_MESSAGE, { type, barrage });

test("Comments run one after another during their fight, and end with it", async () => {
  earlier = ["一", "二", "[color=#ff0000]三[/color]"];
  await watch();
  // The service shows the first comment itself because nothing is running yet. The others wait for
  // the runner, which asks for one every 60 ticks of 1000 / 30 ms, so every 2000 ms.
  expect(running()).toEqual(["一"]);
  await passTime(2000);
  await passTime(2000);
  expect(running()).toEqual(["一", "二", "[color=#ff0000]三[/color]"]);
  // Belongs to a fight that isn't watched, so it stays in the store, as the last line of this test
  // confirms.
  push(SKY_WAR, "别处");
  push(SUPER_BOSS, "四");

  // A tap pauses the comments for a moment, but not beyond the end of the fight.
  const [first] = MyGame.inst.guideLayer.children;
  const { x } = first!;
  FairyGUI.click(first!);
  // A tap pauses the movement for 200 ms: after 150 ms the comment still stands, after 300 ms it
  // has moved on.
  await passTime(150);
  expect(first!.x).toBe(x);
  await passTime(150);
  expect(first!.x).toBeLessThan(x);
  FairyGUI.click(first!);
  // Closes the fight within the second pause. When the pause ends, the service finds the runner
  // stopped and must not start it again.
  FairyGUI.close("FightView");
  await passTime(3000);
  push(SUPER_BOSS, "五");
  expect([running(), BarrageMgr.inst._isShow]).toEqual([[], false]);
  expect(BarrageService.instance.barrageCacheArr.map(({ str }) => str)).toEqual(["别处", "四", "五"]);
});

test("Dialogs and the player's own switch hide the comments", async () => {
  earlier = ["一", "二", "三"];
  const { barrageView, btnBuffDetail } = await watch();
  FairyGUI.click(btnBuffDetail);
  await passTime();
  expect(running()).toEqual([]);
  FairyGUI.close("FightDetailView");
  await passTime();
  // The first comment left the store when it was shown, so it doesn't return after the dialog; the
  // next one follows.
  expect(running()).toEqual(["二"]);
  FairyGUI.click(barrageView.btnHide);
  push(SUPER_BOSS, "四");
  expect(running()).toEqual([]);
  FairyGUI.click(barrageView.btnHide);
  // The comment pushed while the switch was off was stored behind this one, and the oldest goes
  // first.
  expect(running()).toEqual(["三"]);
});

test("A player's comment is shortened, checked and sent once, and kept if it could not be checked", async () => {
  earlier = [];
  const { barrageView } = await watch();
  const { textInput, btnSend } = barrageView;
  const sent = () =>
    request.mock.calls.filter(([id]) => id === code.SEND_BARRAGE).map(([, record]) => record);
  const send = async (text: string) => {
    textInput.text = text;
    FairyGUI.click(btnSend);
    // The second tap comes while the first check is still pending and must be ignored, or the
    // comment would be sent twice.
    FairyGUI.click(btnSend);
    await passTime(50);
    return textInput.text;
  };
  await send(" ");
  expect(told).toHaveBeenLastCalledWith("请输入聊天内容");
  expect(await send("啊".repeat(31))).toBe("");
  expect(sent()).toEqual([{ type: SUPER_BOSS, barrage: "啊".repeat(30) }]);
  // No push follows in this test, so the comment can only come from the reply to the sending.
  expect(running()).toEqual(["啊".repeat(30)]);
  vi.spyOn(platform, "checkMsg").mockResolvedValueOnce({ code: 0, content: "" });
  expect(await send("坏话")).toBe("");
  vi.spyOn(platform, "checkMsg").mockRejectedValueOnce(new Error("offline"));
  // Unlike the refused text above, this one stays in the input, because the rejected check skips
  // the line that clears it.
  expect(await send("你好")).toBe("你好");
  expect(told.mock.calls.slice(-2)).toEqual(Array(2).fill(["含有不可使用的词语，请换个说法"]));
  // Neither the refused nor the unchecked comment reached the server.
  expect(sent()).toHaveLength(1);
});

test("The tutorial has its own comments, at most six at a time, until they are stopped", async () => {
  const runner = BarrageMgr.inst;
  runner.startBarrage();
  for (let second = 0; second < 30; second++) {
    await passTime(1000);
    expect(running().length).toBeLessThanOrEqual(6);
  }
  expect(running().length).toBeGreaterThan(0);
  runner.stopBarrage();
  // The limit of six holds only for comments that the runner adds by itself in the tutorial.
  // Direct calls are accepted up to eleven, so the twelfth is dropped.
  for (let index = 0; index < 12; index++) runner.addBarrageItem(String(index), SUPER_BOSS);
  expect(running()).toHaveLength(11);
  runner.stopBarrage();
  expect(running()).toEqual([]);
});

test("Gift animations play side by side or replace all others, and end with their screen", async () => {
  const screen = MyGame.inst.topLayer.addChild(new Container());
  const movies = new MovieQueueManager(screen, 640, 1136);
  movies.showMovie("ui_tqzjb");
  movies.showMovie("ui_tqzjb");
  // Both stand at half of 640 and half of 1136, so neither replaced the other.
  expect(movies.children.map(({ x, y }) => [x, y])).toEqual(Array(2).fill([320, 568]));
  movies.showMovie("ui_tqzhj", true);
  expect(movies.children).toHaveLength(1);
  // Only the parent is removed here; the manager notices that it has left the stage and ends its
  // animation.
  screen.removeFromParent();
  expect(movies.children).toEqual([]);
});
