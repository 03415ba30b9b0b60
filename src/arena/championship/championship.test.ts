/*
 * Tests the championship windows from the outside: the views are opened for real, while the
 * requests to the server are caught and answered from a table. A test puts a state into MyData
 * with tell, which also sends the event that the views listen to, and then reads texts and
 * controller pages or taps a button. The answers and the recorded requests start afresh before
 * each test, and windows are closed after it, so the tests don't depend on their order.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { frames } from "#engine/frames.ts";
import { MyClient } from "#net/MyClient.ts";
import { code } from "#schema/HP_proto.ts";
import { Champion_proto } from "#schema/schema.ts";
import { ResMgr } from "#shell/resources/ResMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { partly } from "#tests/partly.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, openWindow, passTime } from "#tests/useLayouts.ts";
import "#battle/fights/FightService.ts";
import type { ChampionFightView } from "./ChampionFightView.ts";
import "./ChampionFightView.ts";
import type { ChampionJCView } from "./ChampionJCView.ts";
import "./ChampionJCView.ts";

/**
 * In seconds, at 08:00 UTC. Times such as championJCTime are in milliseconds, hence the factor
 * 1000 in the tests.
 */
const now = 1_800_000_000;
const me = 7;
const { FightGroup } = Champion_proto;
/**
 * One spy serves all tests. Its behaviour is set again in beforeEach.
 */
const request = vi.spyOn(MyClient.inst, "rpc");
/** The server's answers by the ids of the requests. A number is the code of a refusal. */
let answers: Record<string, object | number>;

/**
 * A match of the bracket. WinId 0 means undecided, and only a decided match has a report: unit(4,
 * 7, 7) was won by the right player and has the report "r4".
 */
const unit = (LeftId: number, RightId: number, WinId = 0) => ({
  ...Champion_proto.AFUnit(),
  LeftId,
  RightId,
  LeftName: `n${LeftId}`,
  RightName: `n${RightId}`,
  WinId,
  reportID: WinId ? `r${LeftId}` : "",
});
/**
 * The player's own match or the one to guess on. Type is the guess in the server's order: 0 for
 * none, 1 for left, 2 for right.
 */
const match = (LeftId: number, RightId: number, Type = 0, WinId = 0) => ({
  ...Champion_proto.AFJCUnit(),
  ...unit(LeftId, RightId, WinId),
  Type,
  LeftcardInfo: [],
  RightcardInfo: [],
  LeftFightValue: LeftId,
  RightFightValue: RightId,
});

/**
 * Replaces the whole state and doesn't add to the last one. What a call leaves out falls back to
 * the defaults here, so Round32 must be passed again wherever it matters.
 */
function tell(more: object): void {
  MyData.championData = partly({
    isFight: 0,
    myFightUnit: null,
    myJingCaiUnit: match(0, 0),
    Group: FightGroup.GROUP_32,
    Round32: [],
    rankList: [],
    ...more,
  });
  EventMgr.dispatch(GameEvent.CHAMPIONDATA);
}

beforeAll(async () => {
  // No resources are loaded. The views get by with the layouts that useGame provides.
  vi.spyOn(ResMgr, "getResAsync").mockResolvedValue(undefined);
  await useGame("ArenaView", "Home", "FightReady", "CommonPlus");
});
beforeEach(() => {
  answers = {};
  // The reset also forgets the recorded calls, so that sent returns only the requests of the
  // current test.
  request.mockReset().mockImplementation((id, _values, reply: any, refused: any) => {
    // An id without an entry gets neither a reply nor a refusal, like a request that is still
    // under way.
    const answer = answers[id as number];
    if (typeof answer === "number") refused({ retCode: answer });
    else if (answer) reply({ retCode: 0, params: answer });
    return 0 as never;
  });
  // Both login times are set together, so that the clock of the server starts at now in each test.
  Object.assign(MyData, { loginServerTime: now, loginClientTime: frames.now, championJCTime: null });
  MyData.championData = undefined;
  MyData.user = Object.assign(new UserData(), { id: me, nickname: "我", json: {} });
});
afterEach(() => closeWindows());

async function openPage(page: number): Promise<ChampionFightView> {
  const view = await openWindow<ChampionFightView>("ChampionFightView");
  view.selectTab(page);
  await passTime();
  return view;
}
async function tap(target: unknown): Promise<void> {
  FairyGUI.click(target as never);
  await passTime();
}
/**
 * The values of all requests with this id, in the order in which they were sent.
 */
const sent = (id: number) => request.mock.calls.filter(([one]) => one === id).map(([, values]) => values);

test("The player's match shows him on the left, and can be watched once it is decided", async () => {
  const view = await openPage(0);
  expect(view.pages.content).toBe("empty");
  // The server has the player on the right here. The expected "n7" in name1 shows that the sides
  // were swapped.
  tell({ isFight: 1, myFightUnit: match(3, me) });
  const { fightHead } = view.lineups;
  const state = () => [fightHead.name1.text, fightHead.pages.result, view.own.btnRecord.title];
  expect([view.pages.content, ...state()]).toEqual(["shown", "n7", "none", "我的布阵"]);
  tell({ isFight: 1, myFightUnit: match(3, me, 0, 3) });
  expect(state()).toEqual(["n7", "lost", "回放录像"]);
  // An empty object is enough for the reply to be called. Without this entry the request would
  // stay unanswered.
  answers[code.ChampionFight_INFO_C] = {};
  // The state is changed without CHAMPIONDATA, so that the view can learn of it only through the
  // closing of FightReadyView.
  MyData.championData!.myFightUnit = match(me, 5) as never;
  EventMgr.dispatch(`${GameEvent.closeUI}FightReadyView`);
  expect(state()).toEqual(["n7", "none", "我的布阵"]);
  tell({ isFight: 1, myFightUnit: match(3, me, 0, 3) });
  await tap(view.own.btnRecord);
  // The report belongs to the match as the server has it, so it is "r3" although player 3 is shown
  // on the right.
  expect(sent(code.ChampionFight_Report_C)).toEqual([{ reportID: "r3" }]);
});

test("The line below the player's match tells how the last one ended and when the next one begins", async () => {
  const view = await openPage(0);
  // All 32 matches are decided, and none has the player in it. Single entries are then replaced to
  // give him a past.
  const Round32 = Array.from({ length: 32 }, () => unit(1, 2, 1));
  const note = (more: object) => {
    tell({ isFight: 1, Round32, ...more });
    return view.own.noteTxt.text;
  };
  expect(note({ isFight: 0 })).toBe("开战前可以随时调整阵容");
  // One minute after now. Shifted by eight hours, as below, this reads "16:01".
  MyData.championJCTime = (1000 * (now + 60)) as never;
  // The server's time of day, in UTC+8.
  const time = new Date(1000 * (now + 60 + 8 * 3600)).toISOString().slice(11, 16);
  expect(note({ myFightUnit: match(me, 5) })).toBe(`下一场${time}开战`);
  // The player won this match of the first round from the right side, so the line must name the
  // opponent on the left.
  Round32[3] = unit(4, me, me);
  expect(note({ myFightUnit: match(me, 5) })).toBe(`上一场战胜了n4，下一场${time}开战`);
  // The final follows after the match for the third place, which the losers of the semi-finals fight.
  Round32[28] = unit(me, 6, me);
  // Index 31 is the final. It has no winner yet, so the semi-final at index 28 remains the
  // player's last match.
  Round32[31] = unit(me, 8);
  const Group = FightGroup.GROUP_3;
  expect(note({ Group, myFightUnit: match(me, 8) })).toBe("上一场战胜了n6，季军赛之后就是决赛");
  // The same semi-final, now lost. The player is no longer in the final, so his next match is the
  // one for the third place, and the line gives its time again.
  Round32[28] = unit(me, 6, 6);
  Round32[31] = unit(6, 8);
  expect(note({ Group, myFightUnit: match(me, 9) })).toBe(`上一场输给了n6，下一场${time}开战`);
});

test("A guess counts once the server has accepted it, and guessing ends with the countdown", async () => {
  const view = await openPage(1);
  // Sixty seconds ahead, which the view must show as 00:01:00.
  MyData.championJCTime = (1000 * (MyData.serverTime + 60)) as never;
  tell({ myJingCaiUnit: match(3, me) });
  const { guess } = view;
  const state = () => [guess.pages.guess, guess.guessTxt.text, view.pages.content];
  expect(state()).toEqual(["open", "竞猜倒计时:00:01:00", "shown"]);

  // The number makes the server refuse the guess. The buttons must then stay usable, because
  // nothing was counted.
  answers[code.ChampionFight_INFO_GUESS_C] = 1;
  await tap(guess.btnLeft);
  expect([guess.pages.guess, guess.btnLeft.enabled]).toEqual(["open", true]);
  // The player is shown on the left, but is on the right in the server's data.
  expect(sent(code.ChampionFight_INFO_GUESS_C)).toEqual([{ LeftId: 3, RightId: me, Type: 2, Score: 0 }]);

  // Type 2 is the right player for the server. That is the player himself, who is shown on the
  // left, so the mark must be on the left too.
  tell({ myJingCaiUnit: match(3, me, 2) });
  expect([...state(), view.lineups.fightHead.pages.pick]).toEqual(["closed", "本轮已竞猜", "shown", "left"]);

  tell({ myJingCaiUnit: match(4, 5) });
  expect(guess.pages.guess).toBe("open");
  // The countdown ended a second ago. The event sent by the next line makes the view notice it.
  MyData.championJCTime = partly(1000 * (now - 1));
  tell({ myJingCaiUnit: match(4, 5) });
  expect(state()).toEqual(["closed", "本轮竞猜已结束", "empty"]);
  // Even with a full bracket, the match must not come back after the time for guessing.
  tell({ myJingCaiUnit: match(4, 5), Round32: Array(32).fill(unit(1, 2, 1)) });
  expect(view.pages.content).toBe("empty");
});

test("The bracket shows one group at a time, and also the last eight once they are known", async () => {
  // The ids tell the index: match 13 has the players 113 and 213, was won by 113 and has the
  // report "r113". The bracket holds 16 matches at 0 to 15, then 8 from 16, 4 from 24, the
  // semi-finals at 28 and 29, the third place at 30 and the final at 31.
  const Round32 = Array.from({ length: 32 }, (_, index) => unit(100 + index, 200 + index, 100 + index));
  // A match without players, which must be shown as "???".
  Round32[12] = Champion_proto.AFUnit() as any;
  // The player lost this quarter-final to player 5. It is the last match of the fourth group.
  Round32[27] = unit(me, 5, 5);
  const view = await openPage(2);
  tell({ Round32, Group: FightGroup.GROUP_16 });
  const { bracket } = view;
  const item = (name: string) => bracket.pklist.ui.child(name) as any;
  const names = () => ["player16_1", "player8_1", "player4_1"].map((name) => item(name).nameTxt.text);
  // The first group starts at the indices 0, 16 and 24. The last eight aren't known in GROUP_16,
  // so their button is hidden.
  expect([names(), bracket.fight4Btn.visible]).toEqual([["n100", "n116", "n124"], false]);
  // Three steps lead from the first group to the fourth, where there is no next one.
  for (let group = 0; group < 3; group++) await tap(bracket.btnNext);
  expect([bracket.groupTxt.text, bracket.btnNext.visible]).toEqual(["D组", false]);
  tell({ Round32, Group: FightGroup.GROUP_8 });
  // The fourth group has the matches 12 to 15, 22 and 23, and 27. The names are those of the left
  // players of 12, 22 and 27.
  expect(names()).toEqual(["???", "n122", "n7"]);
  const own = item("player4_1").pages;
  expect([own.self, own.out, item("xian4_1").visible, item("xian4_2").visible]).toEqual([
    "own",
    "yes",
    false,
    true,
  ]);
  // Players 3 and 4 of the group meet in its second match, which is index 13.
  await tap(item("report16_3_4"));
  await tap(bracket.fight4Btn);
  await tap(item("report4_1_2"));
  expect(sent(code.ChampionFight_Report_C)).toEqual([{ reportID: "r113" }, { reportID: "r131" }]);
  // The last eight use the same items for later rounds, so these now show the matches 24, 28 and
  // 31. That is why report4_1_2 above asked for the final.
  expect(names()).toEqual(["n124", "n128", "n131"]);
});

test("The page of places lists the players of each place, including shared places", async () => {
  // Two players share the tier that ends at 8, and nobody has place 2 or 3.
  const rankList = [1, 4, 8, 8].map((Rank, index) => ({
    ...Champion_proto.AFRank(),
    Rank,
    PlayerId: 20 + index,
    Name: `p${index}`,
  }));
  const view = await openPage(3);
  tell({ rankList });
  const { rewardList, podium } = view.places;
  const rows = [0, 1, 2, 3, 4].map((index) => rewardList.cellAt(index) as any);
  expect(rows.slice(0, 2).map((row) => [row.pages.rank, row.nameTxt.text])).toEqual([
    ["first", "p0"],
    ["other", "p1"],
  ]);
  expect(rows.slice(2).map((row) => [row.tierTxt.text, row.desc.text])).toEqual([
    ["5-8", "p2\np3"],
    ["9-16", ""],
    ["17-32", ""],
  ]);
  // Place 2 has no player, and it must stay empty rather than be filled by the next one.
  expect([podium.place1, podium.place2].map(({ pages }) => pages.state)).toEqual(["taken", "empty"]);
});

test("The list of guesses updates when a match is decided, and marks a reward once it is claimed", async () => {
  const guess = (guessId: number, isGetReward: boolean) => ({
    ...Champion_proto.AFRECORDUnit(),
    guessId,
    LeftName: "a",
    RightName: "b",
    isJCWin: guessId === 1,
    isGetReward,
  });
  answers[code.ChampionFight_GUESS_List_C] = { recordData: [guess(2, true)] };
  const { list } = await openWindow<ChampionJCView>("ChampionJCView");
  // The window has already shown the list with one guess. The event has to make it ask again, or
  // the second row would be missing.
  answers[code.ChampionFight_GUESS_List_C] = { recordData: [guess(1, false), guess(2, true)] };
  EventMgr.dispatch(code.ChampionFight_INFO_S);
  await passTime();
  const titles = () => [0, 1].map((row) => (list.cellAt(row) as any).btnReward.title);
  // A refusal first: the title must not change before the server has accepted the claim.
  answers[code.Championfight_Get_Guess_Reward_C] = 1;
  await tap((list.cellAt(0) as any).btnReward);
  expect(titles()).toEqual(["领 奖", "已领奖"]);
  // The answer names only the guess. The list must mark that row without being fetched again.
  answers[code.Championfight_Get_Guess_Reward_C] = { guessId: 1 };
  await tap((list.cellAt(0) as any).btnReward);
  expect([titles(), (list.cellAt(0) as any).btnReward.enabled]).toEqual([["已领奖", "已领奖"], false]);
});
