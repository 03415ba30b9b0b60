/*
 * Runs the league windows against a faked server and a clock that the tests move. Spies replace
 * the outgoing calls and record them, while tell plays the server's part by storing data in MyData
 * and dispatching the event. A typical test opens a window, tells it something, taps or lets time
 * pass, and compares texts, pages and requests. Player, guild data and spies are set anew before
 * each test, and the windows are closed after it.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { day } from "#declarations/days.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import type { TextField } from "#engine/text/TextField.ts";
import { frames } from "#engine/frames.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MyClient } from "#net/MyClient.ts";
import { code } from "#schema/HP_proto.ts";
import { Guild_proto } from "#schema/schema.ts";
import { ResMgr } from "#shell/resources/ResMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, openWindow, passTime } from "#tests/useLayouts.ts";
import "#battle/fights/FightService.ts";
import type { GuildFightReadyView } from "./GuildFightReadyView.ts";
import "./GuildFightReadyView.ts";
import { GuildLeague } from "./GuildLeague.ts";
import type { GuildLeaguegift } from "./GuildLeaguegift.ts";
import "./GuildLeaguegift.ts";
import { recordLine } from "./recordLine.ts";

/**
 * The ids of the two guilds. They follow each other, so own + index gives 3 and then 4 when sides
 * are built from an array.
 */
const [own, rivals] = [3, 4];
const told = vi.spyOn(TipsViewSystem, "show");
const request = vi.spyOn(MyClient.inst, "rpc");
const question = vi.spyOn(MyClient.inst, "sendMsg");
/**
 * The ids of the messages sent since the spy was last cleared, in the order of sending.
 */
const asked = () => question.mock.calls.map(([id]) => id);

const league = (more: object) => ({ ...Guild_proto.HPGetGuildFightDataRet(), boxInfo: [], ...more });
/**
 * Starts from the schema's default values, so that a test names just the fields it depends on.
 */
const member = (playerId: number, guildId: number, pos: number) => ({
  ...Guild_proto.GuildFightPlayerInfo(),
  playerId,
  guildId,
  pos,
  name: `m${playerId}`,
  star: 3,
  cardInfo: [],
});
const guild = (guildId: number) => ({ guildId, name: `g${guildId}`, star: 0 });

/** Stores data from the server and sends its event to the open windows. */
function tell(id: code, params: object): void {
  // Stored before the dispatch, because listeners such as the match page read MyData instead of
  // the event's parameters.
  if (id === code.GUILD_FIGHT_DATA_C) MyData.NewGuildGraInfo = params as never;
  if (id === code.GUILD_FIGHT_PLAYER_INFO_C)
    MyData.NewGuildGraPlayerInfo = (params as { playerInfo: any[] }).playerInfo;
  EventMgr.dispatch(id, params);
}
/**
 * Sets the clock and then sends the match before its players, the order in which MatchPage
 * requests them. The clock is wound back to 30 seconds before the end on every call, so a later
 * call also restarts the countdown.
 */
const tellMatch = () => {
  // Half a minute before eight in the evening in UTC+8
  MyData.loginServerTime = 3000 * day + 12 * 3600 - 30;
  MyData.loginClientTime = frames.now;
  tell(code.GUILD_FIGHT_FIGHT_DATA_C, { fightNum: 2, oneselfInfo: guild(own), objInfo: guild(rivals) });
  // Deliberately out of order: guild 4 has player 9 at position 2 and player 7 at position 1, so a
  // sorted list of rivals is 7, 9. Guild 3 has player 8 alone.
  const playerInfo = [member(9, rivals, 2), member(8, own, 1), member(7, rivals, 1)];
  tell(code.GUILD_FIGHT_PLAYER_INFO_C, { playerInfo, value: 1 });
};

beforeAll(async () => {
  // Loading resources resolves at once with nothing, so no test waits for a file.
  vi.spyOn(ResMgr, "getResAsync").mockResolvedValue(undefined);
  await useGame("Guild", "Home", "FightReady");
});
beforeEach(() => {
  // The player is number 8 in guild 3, which makes player 8 in tellMatch the player's own line.
  MyData.user = Object.assign(new UserData(), { id: 8, unionID: own, nickname: "我", json: {} });
  MyData.NewGuildGraInfo = league({ state: 1 });
  MyData.NewGuildGraPlayerInfo = [];
  // A reset drops the recorded calls and the return values, so the return values are set again to
  // keep the real methods from running.
  told.mockReset().mockReturnValue();
  request.mockReset().mockReturnValue(0 as never);
  question.mockReset().mockReturnValue(0 as never);
});
afterEach(() => closeWindows());

// The two rows lie on either side of a grade boundary: 2499 points fill the bar to 2499 of 2500,
// while 2500 reach the next grade and a full bar without rewards. They also cover the rate without
// any match, 0%, and a rounded one, 1 of 3 as 33.3%.
test.each([
  [{ integralValue: 2499, joinNum: 0 }, "传奇4", "常规赛胜率:0%", "赛季首达获以下奖励", [2499, 2500], 3],
  [{ integralValue: 2500, joinNum: 3, winNum: 1 }, "传奇5", "常规赛胜率:33.3%", "赛季已结束", [100, 100], 0],
])(
  "The league page shows the grade, win rate and season rewards of a guild with %o",
  async (state, grade, rate, caption, bar, rewards) => {
    const { home } = await openWindow<GuildLeague>("GuildLeague");
    tell(code.GUILD_FIGHT_DATA_C, league(state));
    expect([home.gradeTxt.text, home.rateTxt.text, home.rewardTxt.text]).toEqual([grade, rate, caption]);
    expect([home.scoreBar.value, home.scoreBar.max]).toEqual(bar);
    expect(home.rewardList.data).toHaveLength(rewards);
  },
);

test("A league match keeps listing the chosen guild until the player leaves the page", async () => {
  const view = await openWindow<GuildLeague>("GuildLeague");
  const { match } = view;
  MyData.NewGuildGraInfo = league({ state: 0 });
  // Forgets what opening the window has asked for, so that the next check covers the match tab
  // alone.
  question.mockClear();
  view.selectTab(1);
  await passTime();
  // With state 0 no match has started, so the page turns to "none" without a request.
  expect([asked(), match.pages.match]).toEqual([[], "none"]);

  // The state changes while the page shows "none". That makes the page outdated, and it asks for
  // the match and then for the players.
  tell(code.GUILD_FIGHT_DATA_C, league({ state: 1 }));
  expect(asked()).toEqual([code.GUILD_FIGHT_FIGHT_DATA_C, code.GUILD_FIGHT_PLAYER_INFO_C]);
  tellMatch();
  // Reads the data of the list rather than its cells, so the order of the members is checked as
  // well.
  const listed = () => match.memberList.data.map(({ playerId }: { playerId: number }) => playerId);
  expect([listed(), match.timeTxt.text]).toEqual([[7, 9], "联赛剩余时间:00:00:30"]);
  // From here on the player's own guild is chosen. The event and the second tellMatch must not
  // switch the list back to the rivals.
  match.ownSide.emit("touchTap");
  EventMgr.dispatch(GameEvent.GUILDFIGHTPLAYERINFORET);
  tellMatch();
  expect(listed()).toEqual([8]);
  question.mockClear();
  // The player returns after a short absence.
  EventMgr.dispatch(GameEvent.CLIENT_NEW_DAY_UPDATE);
  tell(code.GUILD_FIGHT_DATA_C, league({ state: 1 }));
  tellMatch();
  // Three requests: the league data first, then the match and the players once that data has
  // arrived. The chosen side survives.
  expect([asked()[0], asked().length, listed()]).toEqual([code.GUILD_FIGHT_DATA_C, 3, [8]]);
  // Leaving the tab and coming back does reset the choice, so the rivals 7 and 9 are listed again.
  view.selectTab(0);
  await passTime();
  view.selectTab(1);
  await passTime();
  tellMatch();
  expect(listed()).toEqual([7, 9]);
  // One second more than the 30 that tellMatch leaves, so the countdown surely reaches zero.
  await passTime(31_000);
  expect([match.timeTxt.text, match.timesTxt.visible]).toEqual(["联赛已结束", false]);
  // The opponents can still be looked at, but no longer attacked.
  const rival = match.memberList.cellAt(0)!;
  expect(rival.child("attackSign")!.visible).toBe(false);
});

// Stars count before points: 5 against 4 wins in spite of 10 against 90 points. With equal stars
// the points decide and are shown, and equal points make a draw.
test.each([
  [[5, 10], [4, 90], "won", ""],
  [[5, 10], [5, 11], "lost", "积分\n10:11"],
  [[5, 10], [5, 10], "drawn", "积分\n10:10"],
])("A match that ends with %o against %o stars and points is %s", async (ours, theirs, result, points) => {
  const view = await openWindow<GuildLeague>("GuildLeague");
  view.selectTab(1);
  const sides = [ours, theirs].map(([star, integral], index) => ({ ...guild(own + index), star, integral }));
  const tellResult = () =>
    tell(code.GUILD_FIGHT_FIGHT_DATA_C, { fightNum: 1, oneselfInfo: sides[0], objInfo: sides[1] });
  // Sets the clock and a first match. The result that follows replaces that match with the stars
  // and points of the row.
  tellMatch();
  tellResult();
  // The numbers are already there, but the result stays open as long as time is left.
  expect(view.match.pages.result).toBe("open");
  await passTime(31_000);
  expect([view.match.pages.result, view.match.pointsTxt.text]).toEqual([result, points]);
});

test("A league attack needs an attempt that is left, and is requested only once", async () => {
  const lineups = {
    heroMap: {},
    heroName: "我",
    enemyMap: {},
    enemyPower: 0,
    enemyName: "他",
    fightType: FightTypeEnum.GONG_HUI_ZHAN,
    obj: member(7, rivals, 1),
  };
  // No attempt is left, so the tap below must end in a notice and leave the list of requests
  // empty.
  GuildLeague.fightData = { fightNum: 0 } as never;
  const view = await openWindow<GuildFightReadyView>("GuildFightReadyView", lineups);
  expect(view.strength.labelFight2.text).toBe("???");
  view.btnTZ2.emit("touchTap");
  expect([told.mock.lastCall?.[0], request.mock.calls]).toEqual(["挑战次数已用完", []]);
  GuildLeague.fightData = { fightNum: 1 } as never;
  const { touches } = view.stage!;
  // A point inside the button in stage coordinates. The taps go through the touch handling of the
  // stage, unlike the emitted event above, so a button that is gone or covered would not receive
  // them.
  const { x, y } = view.btnTZ3.toStage(20, 20);
  for (let tap = 0; tap < 2; tap++) {
    touches.begin(x, y);
    touches.end(x, y);
  }
  // Two taps, one request. The third button asks for difficulty 3 against player 7, the obj of the
  // lineups.
  expect(request.mock.calls.map(([id, values]) => [id, values])).toEqual([
    [code.GUILD_FIGHT_FIGHT_C, { objId: 7, difficulty: 3 }],
  ]);
  expect(FairyGUI.isOpenUI("GuildFightReadyView")).toBe(false);
});

test("A league box shows who has claimed it, and cannot be claimed again", async () => {
  const found = (pos: number) => ({
    playerName: `m${pos}`,
    itemType: 10_000,
    itemId: 1001,
    num: 50,
    pos,
  });
  // Three boxes at positions 0 to 2, of which the one at position 1 is already claimed by m1.
  MyData.NewGuildGraInfo = league({ boxNum: 3, boxInfo: [found(1)] });
  const { boxList } = await openWindow<GuildLeaguegift>("GuildLeaguegift");
  const names = () => [0, 1, 2].map((index) => (boxList.cellAt(index)!.child("nameTxt") as TextField).text);
  expect(names()).toEqual(["", "m1", ""]);
  boxList.cellAt(2)!.emit("touchTap");
  // The position in the list is the position sent to the server.
  expect(question.mock.lastCall).toEqual([code.GUILD_FIGHT_BOX_AWARD_C, { pos: 2 }, undefined]);
  // The answer carries a single box, not a list. Box 2 must then show its finder while box 1 keeps
  // its own.
  tell(code.GUILD_FIGHT_BOX_AWARD_C, { boxInfo: found(2) });
  await passTime(1000);
  expect(names()).toEqual(["", "m1", "m2"]);
  // A tap on a claimed box gives a notice.
  boxList.cellAt(1)!.emit("touchTap");
  expect(told.mock.lastCall?.[0]).toBe("宝箱已被领取");
});

/**
 * An attack by the player's own guild with 2 stars. The attacker's name contains a markup tag,
 * which shows whether names are escaped.
 */
const attack = {
  ...Guild_proto.HPGetGuildFightRecordRet_GuildFightRecordInfo(),
  type: 1,
  attackName: "[b]安",
  defName: "波",
  guildName: "山",
  winStar: 2,
  winIntegral: 110,
  guildStar: 9,
  isWin: 1,
};
// The rows run with the text for the attacker. The first names the attacker "我" instead of by
// name. The second is a rival's attack, where the name stays, the colours swap and 0 stars drop
// the part in brackets. An unknown type gives an empty text.
test.each([
  [
    {},
    "[color=#3333ff]我[/color]挑战[color=#ff6633]波[/color]据点成功，获得([color=#9900cc]★★[/color])和[color=#009900]积分110点[/color]，己方军团[color=#009900]山[/color]当前星数为[color=#9900cc]★9[/color]",
  ],
  [
    { type: 2, winStar: 0, isWin: 0, attackName: "安" },
    "敌方军团成员[color=#ff6633]安[/color]挑战[color=#3333ff]波[/color]据点失败，获得[color=#009900]积分110点[/color]，敌方军团[color=#ff6633]山[/color]当前星数为[color=#9900cc]★9[/color]",
  ],
  [{ type: 3 }, ""],
])("The league log describes an attack with %o", (more, text) => {
  expect(recordLine({ ...attack, ...more }, true)).toBe(text);
});
// Uses the text for others, since the one for the attacker would replace the name and prove
// nothing.
test("A player's name in an attack record is not treated as markup", () =>
  expect(recordLine(attack, false)).not.toContain("[b]安"));
