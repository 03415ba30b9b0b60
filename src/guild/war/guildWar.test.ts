/*
 * Runs the windows and the data of the guild war against a fake server. `request` stands in for
 * `MyClient.inst.rpc` and answers from `holds` and `refusal`, which a test sets before it opens a
 * window or dispatches an event. Time is moved on with `passTime`, and the results are read from
 * `GuildWarData`, from the controls of the open windows and from the messages caught by `told` and
 * `errors`. `beforeEach` rebuilds this state, so a test may change the user, the phase or the fake
 * server without undoing it.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { ActivityService } from "#activities/ActivityService.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { GuildWarType as Phase } from "#declarations/sharedWorlds.ts";
import { frames } from "#engine/frames.ts";
import type { TextField } from "#engine/text/TextField.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { List } from "#kit/List.ts";
import { MyClient } from "#net/MyClient.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { partly } from "#tests/partly.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import type { PageWindow } from "#shell/windows/PageWindow.ts";
import { closeWindows, passTime } from "#tests/useLayouts.ts";
import { useGame } from "#tests/useGame.ts";
import "./GuildWarCityPage.ts";
import "./GuildWarCityView.ts";
import "./GuildWarBackTips.ts";
import "./GuildWarDonateLogView.ts";
import "./GuildWarHelpView.ts";
import { GuildWarData } from "./GuildWarData.ts";
import "./GuildWarMainView.ts";
import "./GuildWarOpenView.ts";
import { GuildWarServices } from "./GuildWarServices.ts";
import "./GuildWarTipsView.ts";
import type { Team } from "./records.ts";

/**
 * The server time in seconds at which each test begins. Ages are written as `start` minus a number
 * of seconds.
 */
const start = 1_700_000_000;
/**
 * The ids of the player and his guild. They differ from the defaults 9 and 4 in `hold`, so a hold
 * belongs to a stranger unless a test says otherwise.
 */
const [me, guild] = [7, 3];
const request = vi.spyOn(MyClient.inst, "rpc");
const told = vi.spyOn(TipsViewSystem, "show");
const errors = vi.spyOn(TipsViewSystem, "errorAt");
/** The holds that the server sends. */
let holds: string[];
/** The server's reason to refuse all requests, or 0 if it doesn't. */
let refusal: number;

/**
 * `held` is the number of seconds since the owner took the hold, and `mapBuffer` counts its
 * debuffs by type.
 */
interface Given {
  owner?: number;
  legion?: number;
  held?: number;
  mapBuffer?: Record<number, number>;
  vecAssiant?: object;
}

/** Makes the server's data about a hold. */
function hold(
  id: number,
  { owner = 9, legion = 4, held = 1000, mapBuffer = {}, vecAssiant = {} }: Given = {},
): string {
  // The nickname contains "[b]" on purpose: names are plain text, so a window must show these
  // characters instead of reading them as markup.
  const player = {
    playerID: owner,
    legionID: legion,
    legionName: "暮光",
    level: 50,
    nickname: "[b]星",
    battleEffect: 5,
  };
  // The hold is JSON inside JSON: `info` is a string of its own, and `myBuffer` stands beside it,
  // not in it. A reader has to parse twice.
  const info = { id, createTime: start - held, owner: { player, jsonCard: "[]" }, vecAssiant, mapBuffer };
  return JSON.stringify({ info: JSON.stringify(info), myBuffer: 0 });
}

// `void` drops the result of `useGame`, because Vitest would call a function returned from this
// hook as its cleanup.
beforeAll(async () => void (await useGame("GuildWar", "Home", "ChatView", "RankView", "FightReady")));
beforeEach(async () => {
  // Windows of the last test are closed first, while the data they were opened with is still in
  // place.
  await closeWindows();
  FairyGUI.clearPool();
  holds = [];
  refusal = 0;
  errors.mockReset().mockReturnValue(undefined);
  // The fake server replies before `rpc` returns. Tests can therefore check the data right after
  // an event that causes a request, without passing time.
  request.mockReset().mockImplementation((id, _values, reply, onError) => {
    // A refusal goes to `onError` alone, and `reply` isn't called.
    if (refusal) {
      (onError as (event: object) => void)({ retCode: refusal });
      return 0 as never;
    }
    // Requests with other ids succeed with empty `params`. The total of 29 is just too little to
    // end the preparation, which a test below relies on.
    const known: Record<string, object> = {
      [NetConst.GW_CLIENT_QUERY_LEGION_WAR_HOLD]: { jsonVecHold: holds },
      [NetConst.GW_CLIENT_GET_LEGION_WAR_DONATE]: { nTotal: 29, vecLog: [] },
      [NetConst.GW_CLIENT_GET_LEGION_WAR_REPORT]: { vecReport: [] },
    };
    (reply as (event: object) => void)?.({ retCode: 0, params: known[String(id)] ?? {} });
    return 0 as never;
  });
  told.mockReset().mockReturnValue(undefined as never);
  // Ties the server time `start` to the present frame time, so that the ages given to `hold` are
  // right when a test begins.
  Object.assign(MyData, { loginServerTime: start, loginClientTime: frames.now });
  MyData.user = Object.assign(new UserData(), {
    id: me,
    level: 60,
    unionID: guild,
    unionName: "晨星",
    json: {},
  });
  MyData.myUnionInfo = partly({ level: 1, flag: 1 });
  GuildWarData.parseTargetData([], []);
  // Comes last, when the user and his guild are in place. Tests about other phases call `enter`
  // again.
  enter(Phase.CROSS_LEGION_WAR_BATTLE_BEGIN);
});

/** Starts a phase of the war. */
function enter(cronjob: Phase, unions = [guild]): void {
  // The phase began 100 seconds ago. `unions` lists the guilds that take part, so passing `[99]`
  // turns the player's guild into an outsider.
  const record = { id: 601, conf: { cronjob, createTime: start - 100, unions } };
  ActivityService.instance.updateDynamicActivity(record);
}

// Columns: the phase, the expected result of `getGuildActiveId`, the window for guilds in
// `unions`, and the window for others. An empty name means that nothing opens, as for outsiders
// once the battle has begun.
test.each([
  [Phase.CROSS_LEGION_WAR_NOTICE, 0, "GuildWarOpenView", "GuildWarOpenView"],
  [Phase.CROSS_LEGION_WAR_1_PHASE_BEGIN, 601, "GuildWarOpenView", "GuildWarOpenView"],
  [Phase.CROSS_LEGION_WAR_2_PHASE_BEGIN, 603, "GuildWarOpenView", ""],
  [Phase.CROSS_LEGION_WAR_BATTLE_BEGIN, 602, "GuildWarMainView", ""],
  [Phase.CROSS_LEGION_WAR_2_PHASE_END, 0, "GuildWarOpenView", "GuildWarOpenView"],
])(
  "Guild war phase %i shows the icon %i, and opens %s for its guilds and '%s' for others",
  (phase, icon, own, others) => {
    // Nothing really opens here; the spy just records the request. Its first argument is an array
    // that begins with the name of the window, hence `[0][0]`.
    const open = vi.spyOn(FairyGUI, "open").mockReturnValue(undefined);
    enter(phase);
    expect(GuildWarData.getGuildActiveId()).toBe(icon);
    GuildWarServices.ins.openGuildWar();
    expect(open.mock.lastCall?.[0][0]).toBe(own);
    // Without this, a phase that opens nothing for others would still show the call made for the
    // player's own guild.
    open.mockClear();
    enter(phase, [99]);
    GuildWarServices.ins.openGuildWar();
    expect(open.mock.lastCall?.[0][0] ?? "").toBe(others);
    MyData.myUnionInfo = null as never;
    GuildWarServices.ins.openGuildWar();
    expect(told).toHaveBeenLastCalledWith("请先加入军团");
    // Later tests need the real `open` again.
    open.mockRestore();
  },
);

test("A helping team is free again when the hold it was sent to has changed its owner", () => {
  // Both holds were taken 1000 seconds before `start`, so a team sent earlier than that helped a
  // former owner.
  GuildWarData.parseTargetData([hold(5, { legion: guild }), hold(6, { legion: guild })], []);
  const at = (id: number, holdID: number, ago: number): Team => ({
    id,
    holdID,
    useTime: start - ago,
    upCardArr: [id],
  });
  // `free` is the first of teams 1 and 2 that can be sent, or 0 if both are busy; team 0 doesn't
  // count. A team sent 1003 seconds ago is free, though its heroes are still listed as helping.
  // After 1010 seconds they are not, and neither are those at hold 40, which has no data.
  const cases: [teams: Record<string, Team | null>, free: number, helping: string[]][] = [
    [{}, 1, []],
    [{ 0: at(0, 5, 0), 1: at(1, 6, 10) }, 2, ["1"]],
    [{ 2: at(2, 6, 10) }, 1, ["2"]],
    [{ 1: at(1, 5, 10), 2: at(2, 6, 10) }, 0, ["1", "2"]],
    [{ 1: at(1, 5, 1003), 2: at(2, 6, 10) }, 1, ["1", "2"]],
    [{ 1: at(1, 5, 1010), 2: at(2, 40, 10) }, 1, []],
    [{ 1: null, 2: at(2, 6, 10) }, 1, ["2"]],
  ];
  for (const [vecTeam, free, helping] of cases) {
    MyData.user.json.legionWar = { vecTeam, mapBuffer: {} };
    expect([GuildWarData.getEnableHelpId(), GuildWarData.getHelpIds()]).toEqual([free, helping]);
  }
});

test("Holds bring earnings for each full period, and those of helpers depend on their stars", () => {
  // The numbers fit a period of 300 seconds that pays 1: floor(299 / 300) = 0, floor(300 / 300) =
  // 1 and floor(14399 / 300) = 47. A period thus pays one second after its end.
  expect([300, 301, 14_400].map((seconds) => GuildWarData.getTargetReward(seconds, 1))).toEqual([0, 1, 47]);
  // A team without stars still gets the lowest rate, 15 for the same time.
  expect([0, 9, 99].map((stars) => GuildWarData.getHelpReward(14_400, 1, stars))).toEqual([15, 29, 34]);
});

test("Changed holds are requested together while the map is open, and a lost hold is forgotten", async () => {
  holds = [hold(1, { owner: me, legion: guild }), hold(2)];
  FairyGUI.open("GuildWarMainView");
  await passTime(900);
  expect(GuildWarData.myTarget?.id).toBe(1);
  // The rules open by themselves on a first visit. They are closed here so that the controls of
  // the map can be reached.
  FairyGUI.close("GuildWarTipsView");
  await passTime();
  const reach = (path: string) => FairyGUI.reach(FairyGUI.control("GuildWarMainView", path));
  expect([reach("viewStack/mine/btnGo"), reach("viewStack/btnTeam")]).toEqual([
    expect.anything(),
    expect.anything(),
  ]);

  // Forgets the requests made while the window opened, so that just those caused by `targetUpdate`
  // are counted.
  request.mockClear();
  holds = [hold(1)];
  // Hold 1 is named twice but requested once. The answer gives it to player 9, so `myTarget` is
  // lost. Hold 3 is missing from the answer and gets no entry, while hold 2 wasn't asked for and
  // stays.
  for (const id of [1, 3, 1]) GuildWarServices.ins.targetUpdate(id);
  await passTime(1100);
  const asked = request.mock.calls.filter(([id]) => id === NetConst.GW_CLIENT_QUERY_LEGION_WAR_HOLD);
  expect(asked.map(([, values]) => values)).toEqual([{ vecHoldID: [1, 3] }]);
  expect([GuildWarData.myTarget, Object.keys(GuildWarData.targetInfo)]).toEqual([undefined, ["1", "2"]]);
});

test("The window of a hold shows its owner, and prevents attacks during the protected time", async () => {
  // The hold was taken 200 seconds ago and about 100 seconds of protection remain, so the
  // protected time is 300 seconds. Two debuffs of type 4 appear as 20% less attack.
  GuildWarData.parseTargetData([hold(2, { held: 200, mapBuffer: { 4: 2 } })], []);
  FairyGUI.open(["GuildWarCityView", 2]);
  await passTime(600);
  const textOf = (name: string) =>
    (FairyGUI.control("GuildWarCityView", name) as unknown as { text: string }).text;
  expect([textOf("nameTxt"), textOf("buffTxt0")]).toEqual([
    "占领者：[b]星",
    "[color=#FF3737]攻击-20%[/color]",
  ]);
  FairyGUI.click(FairyGUI.control("GuildWarCityView", "btnOk")!);
  // Either number is right, because part of a second has passed since the window was opened.
  expect(told).toHaveBeenLastCalledWith(expect.stringMatching(/^保护时间中,(99|100)秒后可以挑战$/));

  // The owner changes from player 9 to player 8 while the window is open, which the player is
  // told.
  GuildWarData.parseTargetData([hold(2, { owner: 8, legion: guild, held: 0 })], [2]);
  await passTime(50);
  expect(told).toHaveBeenLastCalledWith("该据点已易主");
  // The second argument names the holds that were asked for. Hold 2 is among them but has no data,
  // so it now counts as a hold without an owner.
  GuildWarData.parseTargetData([], [2]);
  await passTime(50);
  expect(told).toHaveBeenLastCalledWith("据点已经变更为无人占领状态");
});

test("Helping a hold takes six free heroes, and their stars decide the reward", async () => {
  const hero = (id: number, lock = 0) => ({
    id: String(id),
    index: String(id),
    defId: 10_405,
    level: 9,
    camp: 1,
    lock,
  });
  // Hero 2 helps and hero 3 holds, which leaves 1, 4, 5 and 6 free. The spy returns this same
  // array, so heroes pushed to it later are offered too.
  const heroes = [hero(1), hero(2, 1), hero(3, 2), hero(4), hero(5), hero(6)];
  const spies = [
    vi.spyOn(GuildWarData, "getHeroListByType").mockImplementation(() => heroes as never),
    vi
      .spyOn(NewCardService.instance, "getCardDataById")
      .mockImplementation((id) => ({ id, star: 2 }) as never),
  ];
  GuildWarData.parseTargetData([hold(2, { legion: guild })], []);
  GuildWarData.curTargetInfo = GuildWarData.getTargetData(2);
  FairyGUI.open(["GuildWarHelpView", 2]);
  await passTime(600);
  const window = "GuildWarHelpView";
  const tap = (path: string) => FairyGUI.click(FairyGUI.control(window, path)!);
  const shown = () => {
    const tiers = (FairyGUI.control(window, "scoreList") as List).data as { isReached: boolean }[];
    const chosen = (FairyGUI.control(window, "upList") as List).data as { id?: string }[];
    return [chosen.map(({ id }) => id ?? "").join(), tiers.findIndex(({ isReached }) => isReached)];
  };
  // The second cell is hero 2, who is helping elsewhere and can't be chosen.
  tap("heroList/1");
  expect(told).toHaveBeenLastCalledWith("英雄正在援助中");
  tap("btnQuick");
  // Each hero has 2 stars. Four heroes make 8 and reach entry 2 of the rewards; with three they
  // make 6 and reach entry 1.
  expect(shown()).toEqual(["1,4,5,6,,", 2]);
  // Removes hero 4. The heroes behind it move up, so there is no gap in the team.
  tap("upList/1");
  expect(shown()).toEqual(["1,5,6,,,", 1]);
  tap("btnOk");
  expect(told).toHaveBeenLastCalledWith("协助必须要6名英雄");

  // The quick choice keeps 1, 5 and 6 in their places and fills up with free heroes in the order
  // of the list: 4, 7 and 8. Hero 9 finds no place.
  heroes.push(hero(7), hero(8), hero(9));
  tap("btnQuick");
  tap("btnOk");
  const [[, sent]] = request.mock.calls.filter(([id]) => id === NetConst.GW_CLIENT_LEGION_WAR_ASSIANT);
  expect(sent).toEqual({
    nHoldID: 2,
    nPlayerID: 9,
    nAssiantID: 2,
    upCardIndexArr: ["1", "5", "6", "4", "7", "8"],
  });
  // These spies sit on shared services and would give their heroes to later tests.
  for (const spy of spies) spy.mockRestore();
});

test("The preparation ends when the guild has contributed enough", async () => {
  enter(Phase.CROSS_LEGION_WAR_1_PHASE_BEGIN);
  FairyGUI.open("GuildWarOpenView");
  await passTime(600);
  const { pages } = FairyGUI.getOpenUI("GuildWarOpenView")[0].ui!;
  expect([pages.states, GuildWarData.donateValue]).toEqual(["preparing", 29]);
  // Raises the total from 29 to 31, which is enough. The window asks for it again when the data of
  // the guild arrives.
  request.mockImplementation((_id, _values, reply) => {
    (reply as (event: object) => void)({ retCode: 0, params: { nTotal: 31, vecLog: [] } });
    return 0 as never;
  });
  EventMgr.dispatch(GameEvent.unionInfoDataResult);
  expect(pages.states).toBe("qualified");
});

test("An invalid entry in the log of contributions leaves its line empty", async () => {
  // Entries of the log are JSON strings. "null" can be parsed but isn't an object, so it must not
  // stop the entry after it from being shown.
  const donation = JSON.stringify({ time: start, nickname: "星", exp: 5 });
  request.mockImplementation((_id, _values, reply) => {
    (reply as (event: object) => void)({ retCode: 0, params: { nTotal: 5, vecLog: ["null", donation] } });
    return 0 as never;
  });
  FairyGUI.open("GuildWarDonateLogView");
  await passTime();
  const textOf = (index: number) =>
    (FairyGUI.control("GuildWarDonateLogView", `logList/${index}/contTxt`) as TextField).text;
  expect([0, 1].map(textOf)).toEqual(["", expect.stringContaining("星")]);
});

test("The preparation screen reports a refusal only once, and switches to the battle when it begins", async () => {
  const open = () => FairyGUI.getOpenUIList().map(({ className }) => className);
  enter(Phase.CROSS_LEGION_WAR_1_PHASE_END);
  refusal = 36_039;
  FairyGUI.open("GuildWarOpenView");
  // The refusal lasts 11 seconds but is reported once. When it ends, the window gets the total by
  // itself within the next 5 seconds, without being opened again.
  await passTime(11_000);
  expect(errors.mock.calls).toEqual([[36_039]]);
  refusal = 0;
  await passTime(5000);
  expect(GuildWarData.donateValue).toBe(29);

  // The second phase still belongs to the same window. The battle replaces it with the map.
  enter(Phase.CROSS_LEGION_WAR_2_PHASE_BEGIN);
  expect(open()).toContain("GuildWarOpenView");
  enter(Phase.CROSS_LEGION_WAR_BATTLE_BEGIN);
  await passTime(600);
  expect(open()).toContain("GuildWarMainView");
  expect(open()).not.toContain("GuildWarOpenView");
});

test("The war map updates after a lost connection, and all war windows close when the battle ends", async () => {
  FairyGUI.open("GuildWarMainView");
  await passTime(600);
  holds = [hold(2)];
  // The map was opened without holds, so hold 2 can only come from a new request that this event
  // causes.
  EventMgr.dispatch(GameEvent.CLIENT_NEW_DAY_UPDATE);
  expect(Object.keys(GuildWarData.targetInfo)).toEqual(["2"]);
  FairyGUI.open(["GuildWarCityView", 2]);
  await passTime(600);
  // The window of the hold lies over the map at this time, and both have to close.
  enter(Phase.CROSS_LEGION_WAR_BATTLE_END);
  await passTime(600);
  const left = FairyGUI.getOpenUIList().map(({ className }) => className);
  expect(left.filter((name) => name.startsWith("GuildWar"))).toEqual([]);
});

test.each([
  [Phase.CROSS_LEGION_WAR_1_PHASE_BEGIN, "GuildWarOpenView"],
  [Phase.CROSS_LEGION_WAR_BATTLE_BEGIN, "GuildWarMainView"],
])(
  "Leaving the guild in phase %i closes the %s, which then cannot be opened again",
  async (phase, window) => {
    enter(phase);
    GuildWarServices.ins.openGuildWar();
    await passTime(600);
    expect(FairyGUI.isOpenUI(window)).toBe(true);
    // The id has to change before the event, because windows check it when the event arrives.
    MyData.user.unionID = 0;
    EventMgr.dispatch(GameEvent.playerDataResult);
    GuildWarServices.ins.openGuildWar();
    await passTime(600);
    expect(FairyGUI.isOpenUI(window)).toBe(false);
    expect(told).toHaveBeenLastCalledWith("请先加入军团");
  },
);

test("On a quick second visit, the rules are skipped, the map opens, and help cannot be called again", async () => {
  const [main, city] = ["GuildWarMainView", "GuildWarCityView"];
  // Waits until the window has opened and its first requests are answered.
  const visit = async (name: string, ...args: unknown[]) => {
    FairyGUI.open([name, ...args]);
    await passTime(600);
  };
  await visit(main);
  expect(FairyGUI.isOpenUI("GuildWarTipsView")).toBe(true);
  // Leaves the map for another tab. The second visit must show the map again, which the check of
  // `btnTeam` confirms.
  (FairyGUI.getOpenUI(main)[0] as PageWindow).selectTab(2);
  await passTime();
  await closeWindows();
  // Names a hold whose window opens together with the map.
  GuildWarData.openTargetId = 2;
  holds = [hold(2, { owner: me, legion: guild })];
  await visit(main);
  expect(FairyGUI.isOpenUI("GuildWarTipsView")).toBe(false);
  expect(FairyGUI.isOpenUI(city)).toBe(true);
  expect(FairyGUI.control(main, "viewStack/btnTeam")).toBeDefined();

  const call = () => FairyGUI.click(FairyGUI.control(city, "btnHelp")!);
  call();
  expect(told).toHaveBeenLastCalledWith("已发布援助消息");
  // The window is closed and opened again between the two calls, so the wait for help must outlast
  // the window.
  await closeWindows();
  await visit(city, 2);
  call();
  expect(told).toHaveBeenLastCalledWith("请耐心等待援助");
});
