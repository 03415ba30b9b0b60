/*
 * Tests three dialogs of the space copy by tapping their real layouts: the choice of heroes, the
 * question, and the use of supplies. The service's rpc is replaced by a mock, so a test can check
 * what would be sent and play the server's reply itself. Messages to the player are recorded
 * through a spy. Before each test the recorded calls are emptied, and after it the windows are
 * closed.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { HeroBagService } from "#heroes/bag/HeroBagService.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { code } from "#schema/HP_proto.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { MyData } from "#shell/start/MyData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, openWindow, tap } from "#tests/useLayouts.ts";
import { unit } from "#tests/spaceRun.ts";
import { useGame } from "#tests/useGame.ts";
import type { SpaceCopyAnswerView } from "./SpaceCopyAnswerView.ts";
import type { SpaceCopyChooseView } from "./SpaceCopyChooseView.ts";
import { SpaceCopyServices } from "./SpaceCopyServices.ts";
import type { SpaceUseView } from "./SpaceUseView.ts";
import "./SpaceCopyAnswerView.ts";
import "./SpaceCopyChooseView.ts";
import "./SpaceUseView.ts";

const told = vi.spyOn(TipsViewSystem, "show");
const said = () => told.mock.calls.map(([text]) => text);
const request = vi.fn();

beforeAll(async () => {
  await useGame("TrialView");
  // The third argument is dropped, and the reply callback is passed on so that a test can call it.
  vi.spyOn(SpaceCopyServices.instance, "rpc").mockImplementation((...[id, values, , answered]) =>
    request(id, values, answered),
  );
});
beforeEach(() => {
  vi.clearAllMocks();
  // Tips are recorded without being shown.
  told.mockReturnValue();
  Object.assign(SpaceCopyServices.instance, { timeStamp: MyData.serverTime + 1000, copyId: 1 });
});
afterEach(closeWindows);

test("The player takes up to six heroes into the space copy, and removed ones leave no gap", async () => {
  const heroes = Array.from({ length: 8 }, (_, index) => {
    // Camps alternate, so even indexes belong to camp 1 and odd ones to camp 2. With a power of 10
    // each, six heroes make the expected 60.
    return { id: `1_${index}`, defId: 10_405, level: 1, star: 5, power: 10, camp: 1 + (index % 2) };
  });
  vi.spyOn(NewCardService.instance, "getNormalCards").mockReturnValue(heroes as never);
  vi.spyOn(HeroBagService, "inst", "get").mockReturnValue({ GroupSort1: () => 0 } as never);
  const view = await openWindow<SpaceCopyChooseView>("SpaceCopyChooseView");
  await tap(view.battleBtn);
  // The seventh tap goes beyond the limit of six and leads to the second message. The first came
  // from the tap on the battle button with nobody chosen.
  for (let index = 0; index < 7; index++) await tap(view.cardList.cellAt(index));
  expect([said(), view.powerTxt.text]).toEqual([["你还没有选择需要出战的英雄", "已经上阵了6个英雄了"], "60"]);
  // Place 1 is tapped twice: hero 1 leaves, hero 2 moves up into its place and leaves next. Heroes
  // 0, 3, 4 and 5 remain.
  for (const place of [1, 1]) await tap(view.chooseList.cellAt(place));
  expect(view.cardList.getSelection()).toEqual([0, 3, 4, 5]);
  await tap(view.raceList.cellAt(1));
  await tap(view.quickBtn);
  await tap(view.battleBtn);
  // The quick button fills the two free places with 1_1 and 1_7, both of camp 2. It passes over
  // 1_2 of camp 1, so the race filter counts here too.
  const cardIds = ["1_0", "1_3", "1_4", "1_5", "1_1", "1_7"];
  expect(request.mock.calls).toEqual([[code.BRAID_FORMATION_C, { cardIds }, undefined]]);
});

test("A question is answered only once, and the next one opens without a selected answer", async () => {
  const view = await openWindow<SpaceCopyAnswerView>("SpaceCopyAnswerView", { questionId: 1, index: 2 });
  // No answer is selected yet, so this tap gives a message and sends nothing.
  await tap(view.yesBtn);
  await tap(view.answerList.cellAt(0));
  await tap(view.yesBtn);
  const [[id, values, answered]] = request.mock.calls as [[number, object, (reply: object) => void]];
  expect([said(), id, values]).toEqual([
    ["请先选择你的答案"],
    code.BRAID_ANSWER_C,
    { monsterId: 30_003, answerId: 1 },
  ]);
  // Plays the server's reply, with one item as the reward.
  answered({ params: { rewardInfo: { ShowItems: [{ ItemType: 10_000, ItemId: 1002, ItemCount: 5 }] } } });
  expect([view.contTxt.text, view.rewardList.numItems]).toEqual(["恭喜你，答对了！", 1]);
  // After the reply the same button closes the window. The number of requests stays at 1.
  await tap(view.yesBtn);
  expect([FairyGUI.isOpenUI("SpaceCopyAnswerView"), request.mock.calls.length]).toEqual([false, 1]);
  const next = await openWindow<SpaceCopyAnswerView>("SpaceCopyAnswerView", { questionId: 2, index: 1 });
  expect([next.pages.isReward, next.answerList.selectedIndex]).toEqual(["question", -1]);
});

test("Potions need a living hero who is not at full strength, and poison needs a living enemy", async () => {
  const { instance } = SpaceCopyServices;
  // Hero 1 has no life, hero 2 is at full life and energy, and hero 3 is wounded. The list shows
  // them in this order, at the indexes 0 to 2.
  instance.soldiers = new Map([unit(1, 0), unit(2, 100, 200), unit(3, 40)].map((hero) => [hero.seqId, hero]));
  instance.monsters = [unit(1, 100), unit(2, 0)];
  instance.supplyStoreData = new Map([1, 2, 3].map((supply) => [supply, 1]));
  const chosen = async (supply: number, ...taps: number[]) => {
    const view = await openWindow<SpaceUseView>("SpaceUseView", supply);
    for (const index of taps) await tap(view.cardList.cellAt(index));
    await tap(view.yesBtn);
    return view.cardList.selectedIndex;
  };
  // The windows open one after the other, so the messages come in a fixed order. Without a tap,
  // index 1 is selected, the first living hero. In the third case the dead enemy cannot be
  // selected, which leaves -1. In the last case the tap on the dead hero at 0 leaves the selection
  // at 2, and this is the one request that is sent.
  expect([await chosen(1), await chosen(2), await chosen(3, 1), await chosen(1, 2, 0)]).toEqual([
    1, 1, -1, 2,
  ]);
  expect(said()).toEqual(["当前生命已满", "当前能量已满", "选择你要操作的对象"]);
  expect(request.mock.calls.map(([, values]) => values)).toEqual([{ supplyId: 1, targetType: 1, seqId: 3 }]);
});
