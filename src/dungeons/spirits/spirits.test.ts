/*
 * Tests the spirit battlefield from the service to the windows: its hours, the lookup of the best
 * players, the fight in the background, the ranking and the recovery of attacks. A single mock
 * stands in for the network and answers each request at once from the `answers` table, so a test
 * sets up the server by changing `ranked`, `hidden` and `place`. `heard` collects lookups and
 * events in one list, which lets tests check their order. Time moves only as far as the tests push
 * it with `wait` and `passTime`.
 */
import { afterEach, beforeAll, beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { GameEvent } from "#declarations/GameEvent.ts";
import { frames } from "#engine/frames.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MyClient } from "#net/MyClient.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { code } from "#schema/HP_proto.ts";
import type { RankItemInfo } from "#schema/ProfRank_proto.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { ResMgr } from "#shell/resources/ResMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { UserData } from "#shell/start/UserData.ts";
import { logger } from "#shell/util/log.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, passTime } from "#tests/useLayouts.ts";
import { useGame } from "#tests/useGame.ts";
import { TrialService } from "../trials/TrialService.ts";
import "#battle/fights/FightService.ts";
import type { BattleScene } from "#battle/replay/BattleScene.ts";
import "./YinglingFightHurtRankView.ts";
import type { YinglingFightHurtRankView } from "./YinglingFightHurtRankView.ts";
import "./YinglingFightView.ts";
import type { YinglingFightView } from "./YinglingFightView.ts";

type Answer = (reply: { retCode: number; params?: object }) => void;
/**
 * Notices are recorded here and not shown.
 */
const toast = vi.spyOn(TipsViewSystem, "show").mockReturnValue();
const request = vi.spyOn(MyClient.inst, "rpc");

const hour = 3600;
/** The server was opened at five in the morning. */
const opened = Date.UTC(2026, 0, 1, 5) / 1000 - 8 * hour;
/** Sets the clock to this many hours after midnight of a later day. */
function wait(hours: number): void {
  frames.step(0);
  // `opened` is already five in the morning, so 5 is taken off: 16 means eleven hours after it.
  // Values above 24 run into the next day, and 29 is five in the morning there.
  const time = opened + 9 * 24 * hour + (hours - 5) * hour;
  Object.assign(MyData, { curServerTime: time, curClientTime: frames.now });
}

/** The names of the ranked players, and of those whose heroes the server does not show. */
let ranked: string[];
/**
 * A lookup of one of these names is refused.
 */
let hidden: string[];
/** The players that were looked up, and the events of the ranking. */
let heard: string[];

/** The player's own place. If it is further back, the server appends it to the ranking. */
let place: number;
/**
 * The player's id, which the user data and the row named "我" share.
 */
const own = 7;

/**
 * The replies by message id. An entry that returns undefined makes the mock refuse the request.
 */
const answers: Record<string | number, (values: any) => object | undefined> = {
  [code.PROF_RANK_LIST_C]: () => ({
    SelfRank: place,
    selfScore: 0,
    RankInfo: ranked.map((Name, index) => {
      // The damage falls by one per row, so the list is in order. The other ids start at 100 and
      // can't meet the player's own.
      return { Name, PlayerId: Name === "我" ? own : 100 + index, FightValue: 9000 - index };
    }),
  }),
  [code.SEARCH_PLAYER_INFO_C]: ({ PlayerName }) => {
    // Noted before the check, so that refused lookups are heard as well.
    heard.push(PlayerName);
    if (hidden.includes(PlayerName)) return undefined;
    // Every player shows the same hero, by which a later test tells players from the heroes of the
    // table.
    return { PlayerInfo: { CardInfo: [{ DefId: 30_301, StarDefId: 3_030_103, LvDefId: 60 }] } };
  },
  [NetConst.GW_CLIENT_HEROIC_REPORT]: () => ({ jsonInfo: {} }),
  [code.HEROIC_BOSS_DATA_C]: () => ({
    playerInfo: { remainTimes: 2, maxTimes: 6, battleId: 1, race: 1_001_021, occupation: 1_001_131 },
  }),
};

beforeAll(async () => {
  vi.spyOn(ResMgr, "getResAsync").mockResolvedValue(undefined);
  vi.spyOn(logger, "error").mockImplementation(() => {});
  await useGame("YinglingFight", "BattleUI");
  // The feature counts as unlocked, so that the tests of the hours don't depend on the player's
  // progress.
  vi.spyOn(OpenService.instance, "checkOpen").mockReturnValue(true);
  for (const event of [GameEvent.YINGLING_SHOW_INFO, GameEvent.YINGLING_HURT_RANK])
    EventMgr.addEventListener(event, () => heard.push(event), {});
  // Calls back before `rpc` returns, so a whole chain of requests is done when the first call
  // ends. Requests without an entry in the table are refused.
  request.mockImplementation((id, values, onReply, onRefusal) => {
    const params = answers[id]?.(values);
    if (params) (onReply as Answer)({ retCode: 0, params });
    else (onRefusal as Answer | null)?.({ retCode: 1 });
    return 0 as never;
  });
});
beforeEach(() => {
  toast.mockClear();
  [ranked, hidden, heard, place] = [[], [], [], 0];
  MyData.beginTime = opened;
  MyData.user = Object.assign(new UserData(), { id: own, nickname: "我", json: {}, jsonExt: {} });
  MyData.user.json.heroicInfo = { times: 2, resotretime: 0 };
});
// An open screen would carry its timers and listeners into the next test.
afterEach(closeWindows);

test("On a server opened at 5:00, the spirit battlefield is open from 15:00 to 5:00 the next day", () => {
  const isOpen = (hours: number) => {
    wait(hours);
    TrialService.updateYinglingFigtRed();
    const answer = TrialService.yingLingIsOpenByNowTime();
    // The red dot has to agree with the opening hours at each of the times.
    expect(RedMgr.getTips("V_COPY_6")).toBe(answer);
    return answer;
  };
  // The first moment belongs to the opening hours and the last does not: 15 is open, 29 is closed.
  expect([14.999, 15, 23.9, 28.999, 29].map(isOpen)).toEqual([false, true, true, true, false]);
  expect(toast).not.toHaveBeenCalled();
  // The clock still stands at 29, when the battlefield is closed. Only a call with `true` shows a
  // notice about it.
  TrialService.yingLingIsOpenByNowTime(true);
  expect(toast).toHaveBeenCalledWith("每天10:00:00开启副本");
  wait(16);
  // At 16:00 the battlefield is open, so only the missing attacks can turn the dot off.
  MyData.user.json.heroicInfo!.times = 0;
  TrialService.updateYinglingFigtRed();
  expect(RedMgr.getTips("V_COPY_6")).toBe(false);
});

test("The heroes of the top five are requested in order, and from the start again after a failure", () => {
  const { YINGLING_SHOW_INFO: shown, YINGLING_HURT_RANK: told } = GameEvent;
  const ask = () => {
    heard = [];
    TrialService.ins.getYinglingHurtRank();
    return heard;
  };
  // With an empty ranking there is nobody to look up, and both events come at once.
  expect(ask()).toEqual([shown, told]);
  ranked = ["a", "b", "c", "d", "e", "f"];
  hidden = ["c"];
  // The refusal for "c" ends the chain: "d" and "e" are not requested, and the show event stays
  // out. The ranking is still announced.
  expect(ask()).toEqual(["a", "b", "c", told]);
  hidden = [];
  // "a" and "b" are requested again although they were answered before. "f" is sixth and is left
  // out.
  expect(ask()).toEqual(["a", "b", "c", "d", "e", shown, told]);
  expect(TrialService.ins.yinglingShowArr).toHaveLength(5);
});

/**
 * Opens the screen by way of the service, so the opening hours apply. The result is undefined if
 * the screen stayed closed.
 */
const openScreen = async () => {
  TrialService.ins.getYinglingFightInfo();
  await passTime(600);
  return FairyGUI.getOpenUI("YinglingFightView")[0] as YinglingFightView | undefined;
};

test("An endless fight of the best players' heroes plays behind the screen, and pauses under dialogs", async () => {
  wait(16);
  ranked = ["阿一", "阿二"];
  const screen = (await openScreen())!;
  const scene = screen.gh_bg.children[0] as BattleScene;
  // Two players are ranked, so the other three places keep the names from the table.
  expect(scene.heroArr1.map((hero) => hero!.name)).toEqual(["阿一", "阿二", "3号位", "4号位", "5号位"]);
  expect(scene.heroArr1.map((hero) => hero!.heroID === 30_301)).toEqual([true, true, false, false, false]);
  expect(scene.heroArr2.filter(Boolean)).toMatchObject([{ pos: 3, raceWeakness: 1, jobWeakness: 2 }]);

  const [rounds, events] = [vi.fn(), () => scene.report!.eventArr.length];
  scene.on(GameEvent.fightRoundupdate, rounds);
  const first = events();
  await passTime(12_000);
  expect(rounds.mock.calls.length).toBeGreaterThan(1);
  // Each new round is appended and has as many events as the first, so two updates make three
  // times the first length.
  expect(events()).toBe(first * (1 + rounds.mock.calls.length));

  FairyGUI.open("YinglingFightHurtRankView");
  await passTime(6000);
  // Read some seconds after the dialog opened, so that the pause has taken effect. From then on
  // the index must stand still.
  const index = scene.eventIndex;
  await passTime(6000);
  expect(scene.eventIndex).toBe(index);
  FairyGUI.close("YinglingFightHurtRankView");
  await passTime(6000);
  expect(scene.eventIndex).toBeGreaterThan(index);

  // A new ranking starts a new fight.
  EventMgr.dispatch(GameEvent.fightCloseUI);
  // The closed fight makes the screen request the ranking again, and the answer replaces the
  // scene. One child is left because the old scene was disposed of.
  await passTime(100);
  expect([scene.disposed, screen.gh_bg.children.length]).toEqual([true, 1]);
  // Kept in a variable, since the test has to look at the scene after its screen is gone.
  const next = screen.gh_bg.children[0]!;
  screen.close();
  await passTime(600);
  expect(next.disposed).toBe(true);
});

test("The damage ranking lists players in order, and includes the player only at his real place", async () => {
  const names = async (rows: string[], own: number) => {
    [ranked, place] = [rows, own];
    TrialService.ins.getYinglingHurtRank();
    FairyGUI.open("YinglingFightHurtRankView");
    await passTime(600);
    const view = FairyGUI.getOpenUI("YinglingFightHurtRankView")[0] as YinglingFightHurtRankView;
    const shown = (view.hurtList.data as RankItemInfo[]).map(({ Rank, Name }) => `${Rank}${Name}`);
    return [shown, view.pages.noRank, view.pages.isLoader, view.myRankTxt.text];
  };
  // The player's row is third, but his place is 57, so the server only appended it and the list
  // must drop it.
  expect(await names(["a", "b", "我"], 57)).toEqual([["1a", "2b"], "ranked", "number", "57"]);
  // Row and place agree here, so the row stays, and second place earns a medal.
  expect(await names(["a", "我", "b"], 2)).toEqual([["1a", "2我", "3b"], "ranked", "medal", "2"]);
  // The text is "0" even without a place. The page `none` is what marks the player as not ranked.
  expect(await names(["a"], 0)).toEqual([["1a"], "none", "number", "0"]);
});

test("The ranking reopens after a fight that was watched from it, but at no other time", async () => {
  wait(16);
  const start = vi.spyOn(serviceNamed("FightService"), "startFight").mockReturnValue();
  // The service outlives this test, so the real method has to come back.
  onTestFinished(() => start.mockRestore());
  const isBack = async () => {
    // Stands for the return from a fight, after which the screen requests the ranking again.
    EventMgr.dispatch(GameEvent.fightCloseUI);
    await passTime(600);
    return FairyGUI.getOpenUI("YinglingFightHurtRankView").length > 0;
  };
  const watch = async () => {
    FairyGUI.open("YinglingFightHurtRankView");
    await passTime(600);
    TrialService.ins.yinglingFightWatch(100);
    await passTime(600);
  };
  await openScreen();
  // The ranking dialog is not open here, so the answer starts no fight and leaves nothing to
  // reopen.
  TrialService.ins.yinglingFightWatch(100);
  expect([start.mock.calls.length, await isBack()], "it was closed before the answer").toEqual([0, false]);
  await watch();
  expect([start.mock.calls.length, await isBack()]).toEqual([1, true]);
  await watch();
  // Closing the screen clears the mark that the second fight left, so the next visit starts
  // without the dialog.
  FairyGUI.close("YinglingFightView");
  await passTime(600);
  await openScreen();
  expect(await isBack(), "on another visit").toBe(false);
});

test("Attacks recover with time, and the screen closes when the battlefield closes", async () => {
  // Five seconds before the battlefield closes.
  wait(29 - 5 / hour);
  MyData.user.json.heroicInfo!.resotretime = MyData.serverTime + 90;
  const screen = (await openScreen())!;
  // The pattern leaves the seconds open, because some of the 90 have passed when the screen is
  // ready.
  expect(screen.recoveryTxt.text).toMatch(/2\/6.*00:01:\d\d/);
  MyData.user.json.heroicInfo = { times: 9, resotretime: 0 };
  EventMgr.dispatch(GameEvent.YINGLING_PERSONAL_INFO);
  // Nine attacks are shown as the six allowed, and the full count comes without a countdown.
  expect(screen.recoveryTxt.text).toBe("挑战次数 6/6");
  FairyGUI.open("YinglingFightHurtRankView");
  await passTime(5500);
  expect(FairyGUI.getOpenUIList(), "its dialogs, too").toEqual([]);
  // The hours are over by now, so the service answers with a notice and opens no screen.
  expect(await openScreen()).toBeUndefined();
  expect(toast).toHaveBeenCalledWith(expect.stringContaining("活动开启时间为"), true);
});
