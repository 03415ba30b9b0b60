/*
 * Checks the windows of the endless tower by opening them with real layouts, clicking their
 * buttons and reading the texts and controller pages that result. The tests replace the two ways
 * out to the server: send records outgoing messages, and getRank is given an answer by the test
 * that needs one. Everything else flows through the shared MyData, which is filled before a window
 * opens and refreshed through sync while it is open.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MyClient } from "#net/MyClient.ts";
import { net } from "#net/net.ts";
import { code } from "#schema/HP_proto.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { partly } from "#tests/partly.ts";
import { standIn } from "#tests/standIn.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, openWindow, passTime } from "#tests/useLayouts.ts";
import { useGame } from "#tests/useGame.ts";
import type { VacantBuffselect } from "./VacantBuffselect.ts";
import type { VacantRankListRender, VacantRankView, VacantRewardListRender } from "./VacantRankView.ts";
import type { VacantView } from "./VacantView.ts";
import { VacantService } from "./VacantService.ts";
import "./VacantBuffselect.ts";
import "./VacantRankView.ts";
import "./VacantRewardView.ts";
import "./VacantView.ts";

// Takes the place of the fight service for these windows: no enemies, and a power that grows with
// the unit, so unit 3 gives 3000.
standIn(
  "FightService",
  class extends BaseService {
    getMonsterGroupMap = (unit: number) => ({ enemyMap: {}, enemyPower: 1000 * unit });
  },
);

/**
 * Both spies are installed once for all tests. The hook below therefore clears their recorded
 * calls but must not restore them, or messages would go to the real client again.
 */
const send = vi.spyOn(MyClient.inst, "sendMsg").mockReturnValue(0);
const getRank = vi.spyOn(net, "getRank");

beforeAll(() => useGame("Vacant"));
beforeEach(() => {
  vi.clearAllMocks();
  // The nickname differs from the 城主 names of the generated ranking rows, so the player's own row
  // can't be mistaken for one of them.
  MyData.user = Object.assign(new UserData(), {
    id: 7,
    nickname: "夜航星",
    level: 60,
    head: 10_303,
    json: {},
  });
  MyData.endLessBuffSelected = false;
});
afterEach(closeWindows);

/**
 * Imitates an update from the server. The given fields override the defaults because they are
 * spread last. The info must be stored before the reward data is set, and the event comes last so
 * that an open window redraws from finished data.
 */
const sync = (info: object) => {
  MyData.endLessTowerInfo = partly({
    highTowerId: 0,
    dayHighTowerId: 0,
    ingTowerId: 1,
    ingAwardId: 0,
    ...info,
  });
  MyData.setEndlessTowerRewardData();
  EventMgr.dispatch(GameEvent.INITENDLESSTOWER);
};

test("The player must choose a buff, and after six seconds one is chosen at random", async () => {
  const buffs = [101, 203, 302];
  const hero = { cardId: 10_303, lv: 60, star: 5, hp: 0, hpMax: 100, pos: 0 };
  let view = await openWindow<VacantBuffselect>("VacantBuffselect", buffs, [hero]);
  expect(view.option.modalClose).toBe(false);
  // No confirmation follows the tap on buff2, which sends the second id, 203, at once. That is why
  // btnSelect has to be tapped first.
  FairyGUI.click(view.btnSelect);
  FairyGUI.click(view.buff2);
  const choice = { skillId: 203, isAutoChooseSkill: 1 };
  expect(send).toHaveBeenLastCalledWith(code.ENDLESS_TOWER_CHOOSE_SKILL_C, choice, undefined);
  expect(FairyGUI.isOpenUI("VacantBuffselect")).toBe(false);

  // Forgets the message of the first window, so that the checks below count just what the
  // countdown sends.
  send.mockClear();
  view = await openWindow<VacantBuffselect>("VacantBuffselect", buffs, []);
  await passTime(5000);
  expect(view.timeTxt.text).toBe("1秒钟后自动随机选择");
  expect(send).not.toHaveBeenCalled();
  // Brings the total to 6200 ms, just past the six seconds. At 5000 ms one second was left and
  // nothing had been sent.
  await passTime(1200);
  // The pick is random, so the test can only require that it is one of the three offered ids.
  expect(buffs).toContain((send.mock.lastCall![1] as { skillId: number }).skillId);
  expect(send).toHaveBeenCalledOnce();
});

test("The main screen shows the next floor reward, and a tap claims it once the floor is reached", async () => {
  getRank.mockReturnValue(undefined as never);
  vi.spyOn(OpenService.instance, "checkOpen").mockReturnValue(true);
  const lit = vi.spyOn(RedMgr, "updateValue");
  MyData.Endless_isOver = 0;
  sync({});
  const view = await openWindow<VacantView>("VacantView");
  expect([view.myRecordTxt.text, view.rewardTxt.text, view.imgRed.visible]).toEqual([
    "当前没有通关记录",
    "5关达成奖励",
    false,
  ]);
  expect(getRank).not.toHaveBeenCalled();
  // With no floor reached, the tap opens the list of rewards. Further down the same tap sends a
  // claim, because by then floor 15 is within reach.
  FairyGUI.click(view.clickLoader);
  await passTime();
  expect(FairyGUI.isOpenUI("VacantRewardView")).toBe(true);

  // The highest floor ever reached counts, not the highest one of today.
  sync({ highTowerId: 30, dayHighTowerId: 0, ingAwardId: 10 });
  // The reward of floor 10 is taken, so 15 is next, and 15 is below the record of 30. Had today's
  // 0 counted, the red dot would stay dark.
  expect([view.rewardTxt.text, view.imgRed.visible]).toEqual(["15关达成奖励", true]);
  expect(lit).toHaveBeenLastCalledWith("V_COPY_7", true);
  FairyGUI.click(view.clickLoader);
  expect(send).toHaveBeenLastCalledWith(code.ENDLESS_TOWER_REACH_AWARD_C, { awardId: 15 }, undefined);
  sync({ highTowerId: 900, dayHighTowerId: 12, ingAwardId: 900 });
  expect([view.n34.visible, view.imgRed.visible]).toEqual([false, false]);
  expect(VacantService.ins.getTowerReachReward(2)[0]).toMatchObject({ floor: 15 });
});

test("The ranking and its rewards show the player's own place, or that he has none", async () => {
  const rowsOf = (count: number) =>
    Array.from({ length: count }, (_, index) => ({
      Rank: index + 1,
      Name: `城主${index + 1}`,
      FightValue: 50,
    }));
  // The reply comes synchronously, inside the call of getRank, and with the owner as this, so the
  // window has its rows without waiting for a server.
  const answer = (count: number, SelfRank: number) =>
    getRank.mockImplementation(((_type: number, callback: (event: object) => void, owner: object) =>
      callback.call(owner, { params: { RankInfo: rowsOf(count), SelfRank, selfScore: 40 } })) as never);
  // One row more than the list shows: 21 are sent and 20 are expected.
  answer(21, 7);
  const view = await openWindow<VacantRankView>("VacantRankView");
  expect(view.rankList.numItems).toBe(20);
  const own: VacantRankListRender = view.myRankItem;
  expect([own.pages.rank, own.rankText.text, own.nameText.text, own.scoreText.text]).toEqual([
    "other",
    "7",
    "夜航星",
    "40",
  ]);
  FairyGUI.click(view.btnReward);
  await passTime();
  const band: VacantRewardListRender = view.myRewardItem;
  expect([band.pages.rank, band.rankText.text]).toEqual(["other", "7"]);
  // Place 0 stands for no place: the row switches to its "none" page and its reward list is empty.
  band.data = { place: 0 };
  await passTime();
  expect([band.pages.rank, band.rewardList.numItems]).toEqual(["none", 0]);

  // The empty answer must be in place before the tap on btnRank, since the window is expected to
  // show the new ranking after it.
  answer(0, 0);
  FairyGUI.click(view.btnRank);
  await passTime();
  expect([view.imgNull.visible, view.myRankItem.pages.rank]).toEqual([true, "none"]);
});
