/*
 * Runs the ranking windows against a faked server. Each test fills `answers` with replies by
 * message code, opens a window through `RankServices` or `FairyGUI`, lets time pass and then reads
 * the controls or the red dots. The spy on `rpc` replies at once, within the call, so waiting is
 * needed for the windows and not for the server. User data and answers are renewed before each
 * test and windows are closed after it, but `powerWorship` and the red dots are shared by the
 * whole program and live on between tests.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { cardStar } from "#assets/tables/cardStar.ts";
import { faults } from "#engine/errors.ts";
import { useGame } from "#tests/useGame.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { RankType } from "#declarations/social.ts";
import { CardUIModel } from "#home/widgets/CardUIModel.ts";
import { MyClient } from "#net/MyClient.ts";
import { code } from "#schema/HP_proto.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { ResMgr } from "#shell/resources/ResMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, passTime } from "#tests/useLayouts.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { partly } from "#tests/partly.ts";
import "./KingEachRankView.ts";
import type { KingEachRankView } from "./KingEachRankView.ts";
import { KingRankData } from "./KingRankData.ts";
import "./KingRankRewardView.ts";
import type { KingRankRewardView } from "./KingRankRewardView.ts";
import "./NewRankView.ts";
import type { NewRankView } from "./NewRankView.ts";
import "./NewRankWarshipView.ts";
import { powerWorship } from "./powerWorship.ts";
import { RankServices } from "./RankServices.ts";

type Answer = (reply: { retCode: number; params?: object }) => void;
const request = vi.spyOn(MyClient.inst, "rpc");
/** The server's answer to each message, or the code of a refusal. */
let answers: Record<number, object | number>;

const own = 7;
/**
 * Makes rows for ranks 1 to `count`, then for the ranks in `more`: `rowsTo(2, 57)` gives ranks 1,
 * 2 and 57.
 */
const rowsTo = (count: number, ...more: number[]) =>
  [...Array.from({ length: count }, (_, index) => index + 1), ...more].map((Rank) => {
    // Ranks above 20 belong to the player himself; the others get ids from 101, so rank 3 is
    // player 103.
    const PlayerId = Rank > 20 ? own : 100 + Rank;
    return {
      Rank,
      PlayerId,
      Name: `玩家${Rank}`,
      Level: 9,
      FightValue: 1000 - Rank,
      head: 10_510,
      picframe: 1,
    };
  });

beforeAll(async () => {
  // No resource is really loaded, and no notice pops up over the windows.
  vi.spyOn(ResMgr, "getResAsync").mockResolvedValue(undefined);
  vi.spyOn(TipsViewSystem, "show").mockReturnValue();
  await useGame("RankView", "KingRank");
});
beforeEach(() => {
  answers = {};
  // The reset also forgets the calls of earlier tests, which matters where a test compares the
  // full list of requests.
  request.mockReset().mockImplementation((id, _record, onReply, onRefusal) => {
    // A message without an entry succeeds with an empty reply, so a test names only the answers it
    // cares about. A number takes the path of a refusal.
    const answer = answers[Number(id)] ?? {};
    if (typeof answer === "number") (onRefusal as Answer)({ retCode: answer });
    else (onReply as Answer)({ retCode: 0, params: answer });
    return 0 as never;
  });
  MyData.user = Object.assign(new UserData(), { id: own, nickname: "我", level: 30, json: {}, jsonExt: {} });
  MyData.PlayerInfo = partly({ getFirstAwardIds: [] });
  // Without this record `checkRankRed` returns early, so only the tests that set it touch the dots
  // of the pages.
  MyData.redInfo = undefined as never;
});
afterEach(closeWindows);

const opened = <View>(name: string) => FairyGUI.getOpenUI(name)[0] as View;

test("A ranking shows at least 20 places, and the player's own rank even if it is lower", async () => {
  // The reply has 21 rows, the last being the player's own at rank 57. The list must still have
  // 20, with 57 shown apart from it.
  answers[code.PROF_RANK_LIST_C] = { RankInfo: rowsTo(20, 57), SelfRank: 57 };
  RankServices.openRank(RankType.RANK_TYPE_BARRIER);
  await passTime(50);
  const view = opened<NewRankView>("NewRankView");
  expect([view.rankList.data.length, view.myRankText.text, view.noRank.visible]).toEqual([20, "57", false]);

  // Two rows are filled up to 20 places, and an own rank of 0 means unranked: no number, but the
  // `noRank` sign.
  answers[code.PROF_RANK_LIST_C] = { RankInfo: rowsTo(2), SelfRank: 0 };
  RankServices.openRank(RankType.RANK_TYPE_TOWER);
  await passTime(50);
  expect([view.rankList.data.length, view.myRankText.text, view.noRank.visible]).toEqual([20, "", true]);
  // Controls count rows from 0, so this is the third place, the first one without a player.
  expect(FairyGUI.control("NewRankView", "rankList/2/nameText")).toMatchObject({ text: "虚位以待" });
});

test("The podium shows the first three players even if the server sends them late", async () => {
  // The ids match ranks 1 to 3 of `rowsTo`. Rows 0, 100 and 200 of the table give each winner a
  // card of his own.
  const winners = [101, 102, 103].map((playerId, index) => ({
    playerId,
    beWorshipTimes: 0,
    cardStarId: cardStar.rows[100 * index]!.id,
  }));
  // At first the server knows the ranking but sends no heroes for the podium.
  answers = {
    [code.PROF_RANK_LIST_C]: { RankInfo: rowsTo(5) },
    [code.PUSH_WORSHIP]: { worshipIds: [], info: [] },
  };
  RankServices.openIn("NewRankWarshipView", RankType.RANK_TYPE_BATTLEPOWER);
  await passTime(50);
  // The spy starts after the window has opened, so it records just the loads that follow the
  // second answer.
  const load = vi.spyOn(CardUIModel.prototype, "load");
  answers[code.PUSH_WORSHIP] = { worshipIds: [], info: winners };
  // The window takes a new day as a reason to ask for everything again, and so receives the
  // winners.
  EventMgr.dispatch(GameEvent.CLIENT_NEW_DAY_UPDATE);
  await passTime(500);
  const figures = winners.map(
    ({ cardStarId }) => cardStar.rows.find(({ id }) => id === cardStarId)!.dragonBones,
  );
  // The comparison is strict about order and number: first, second, third, with no figure loaded
  // twice.
  expect(load.mock.calls.map(([figure]) => figure)).toEqual(figures);
});

test("The player can worship three others a day, and a refused worship does not count", async () => {
  // Player 101 has been worshipped already, which leaves two of three.
  const info = { RankId: 1, worshipIds: [101], info: [] };
  answers = { [code.PROF_RANK_LIST_C]: { RankInfo: rowsTo(5) }, [code.PUSH_WORSHIP]: info };
  // A plain number, so the server refuses the worship with code 5.
  answers[code.WORSHIP_RANK_AND_GET_AWARD] = 5;
  RankServices.openIn("NewRankWarshipView", RankType.RANK_TYPE_BATTLEPOWER);
  await passTime(50);
  // Row 0 holds player 101, row 1 player 102 and row 3 player 104.
  const button = (row: number) => FairyGUI.control("NewRankWarshipView", `rankList/${row}/btnWorship`)!;
  expect(powerWorship.leftText).toBe("2/3");
  expect([button(0), button(1)]).toMatchObject([
    { title: "已膜拜", enabled: false },
    { title: "膜拜", enabled: true },
  ]);
  FairyGUI.click(button(1));
  // The refusal has come back within the click. The button must be as before, ready for another
  // try.
  expect(button(1)).toMatchObject({ title: "膜拜", enabled: true });

  const all = { ...info, worshipIds: [101, 102, 103] };
  // Both messages need the new state: one answers the worship itself, the other the refresh that
  // the window starts after it.
  Object.assign(answers, { [code.WORSHIP_RANK_AND_GET_AWARD]: all, [code.PUSH_WORSHIP]: all });
  FairyGUI.click(button(1));
  await passTime(50);
  expect(powerWorship.leftText).toBe("0/3");
  // Player 104 has not been worshipped, so the title stays, but with none left the button is
  // disabled.
  expect(button(3)).toMatchObject({ title: "膜拜", enabled: false });
});

test("The reward for being first to reach a goal is claimed once, and clears the ranking's red dot", async () => {
  const first = (awardId: number, PlayerId: number) => ({ awardId, PlayerId, PlayerInfo: null });
  // Nobody has reached the first target, hence id 0, and the player has reached the second. An
  // unreached target must not keep the red dot alight.
  const playerData = [first(190_002, 0), first(190_001, own)];
  // Types 17 and 19 are claimed together, while 8 is a ranking of its own that must survive the
  // claim.
  MyData.redInfo = partly({ rankFristAwardId: [8, 17, 19] });
  answers[code.GET_FIRST_RANK_FIRST_DATA_C] = { playerData };
  answers[code.GET_FIRST_RANK_FIRST_AWARD_C] = { value: 190_001 };
  FairyGUI.open(["KingRankRewardView", [playerData, 19]]);
  await passTime(50);
  const view = opened<KingRankRewardView>("KingRankRewardView");
  const cell = view.rankList.cellAt(0)!;
  const [reward] = (cell.child("rewardList") as never as { data: { data: { count: number } }[] }).data;
  expect(reward!.data.count).toBe(40);
  FairyGUI.click(cell.child("getBtn")!);
  // Award 190001 is of type 19 but is claimed with 17. The data is requested after the award,
  // since the dot depends on what is still unclaimed.
  expect(request.mock.calls.map(([id, record]) => [id, record])).toEqual([
    [code.GET_FIRST_RANK_FIRST_AWARD_C, { rankType: 17, awardId: 190_001 }],
    [code.GET_FIRST_RANK_FIRST_DATA_C, { rankType: 17 }],
  ]);
  // Taking the last reward clears 19 and 17 alike, as both are claimed with 17.
  expect(MyData.redInfo.rankFristAwardId).toEqual([8]);
  RankServices.checkRankRed();
  // The remaining 8 belongs to the first page, so only that page keeps its dot.
  expect([RedMgr.getTips("V_RANK_1"), RedMgr.getTips("V_RANK_2")]).toEqual([true, false]);
});

// Each row has a type, then whether the first and the second page light up. Type 11 is left out of
// the lists by `RankServices`, so its reward lights neither.
test.for([
  [8, true, false],
  [11, false, false],
  [12, false, true],
  [17, false, true],
  [19, false, true],
  [21, false, false],
] as const)("A reward of ranking %i lights the page that lists it", ([type, ...pages]) => {
  MyData.redInfo = partly({ rankFristAwardId: [type] });
  RankServices.checkRankRed();
  expect([RedMgr.getTips("V_RANK_1"), RedMgr.getTips("V_RANK_2")]).toEqual(pages);
});

test("The ranking of a camp has the colour of its king", async () => {
  const colorOf = async (type: number) => {
    // The window is opened directly with its list, without a request to the server.
    FairyGUI.open(["KingEachRankView", { type, list: rowsTo(1) }]);
    await passTime(50);
    return opened<KingEachRankView>("KingEachRankView").tipTxt.color;
  };
  // 12 and 19 belong to different camps, so a colour fixed for all of them would fail here.
  expect([await colorOf(12), await colorOf(19)]).toEqual([0x23ebc9, 0x75b3ff]);
});

test("Rewards for kings keep their red dot until they are claimed, even after broken data", () => {
  const isMarked = () => RedMgr.getTips("V_KING_RANK_3");
  // The message is JSON text that names a camp and a reward, here reward 5 of camp 3.
  KingRankData.addCanReward('{"race":3,"rewardid":5}');
  expect(isMarked()).toBe(true);
  // Marks that reward as claimed. The dot is read again only after the next call.
  MyData.user.json.kingBoxReward = { 3: [5] };
  // The next text cannot be parsed, and the stub keeps the report of that out of the test run.
  vi.spyOn(faults, "report").mockReturnValue();
  // The broken text adds nothing, yet the call must still bring the dot up to date: reward 5 is
  // claimed by now, so it goes out.
  KingRankData.addCanReward("{");
  expect(isMarked()).toBe(false);
});
