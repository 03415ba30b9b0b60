/*
 * Plays through two windows on simulated game data: the dialog that asks how many cores to use,
 * and the window that raises a hero's core. Both tests share one hero, registered once before
 * them, and open windows through `open`. Network calls are mocked, so a test plays the server's
 * answer itself. The steps of the second test depend on their order, because each one starts from
 * the choice that the former left.
 */
import { afterEach, beforeAll, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { NewCardData } from "#declarations/NewCardData.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { net } from "#net/net.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, passTime } from "#tests/useLayouts.ts";
import { holdItems } from "#tests/holdItems.ts";
import type { ShipinUpGradeCountTips } from "./ShipinUpGradeCountTips.ts";
import "./ShipinUpGradeCountTips.ts";
import type { ShipinUpgradeView } from "./ShipinUpgradeView.ts";
import "./ShipinUpgradeView.ts";

/** The first level (worth 10, needs 40), the second (worth 40, needs 120), and the last but one. */
const [first, second, fourth] = [101_001, 101_002, 101_004];
const cardId = "1_1";
const hero = Object.assign(new NewCardData(), { id: cardId, defId: 10_302, looking: first });

beforeAll(async () => {
  await useGame("ItemTipsView", "HeroCultivate");
  MyData.user = Object.assign(new UserData(), { json: {} });
  NewCardService.instance.cards.set(cardId, hero);
});
afterEach(async () => {
  await closeWindows();
  vi.restoreAllMocks();
});

/**
 * Waits after opening, so that the window exists when it is looked up by its name.
 */
async function open<Window>(name: string, data: object): Promise<Window> {
  FairyGUI.open([name, data]);
  await passTime();
  return FairyGUI.getOpenUI(name)[0] as Window;
}

test("The dialog offers only as many cores of a kind as the raised core still needs", async () => {
  holdItems({ [first]: 5, [second]: 5 });
  // The expected start is the missing experience divided by the worth of one core, rounded up, but
  // no more than `left`. With 30 of 40, one core worth 40 is offered for the missing 10. With 0 of
  // 400, 40 cores worth 10 would be needed, so all 5 are offered.
  const cases: [
    itemID: number,
    left: number,
    curExp: number,
    maxExp: number,
    start: number,
    canAdd: boolean,
  ][] = [
    [first, 5, 0, 40, 4, false],
    [first, 5, 0, 400, 5, false], // all of them
    [second, 5, 0, 40, 1, false],
    [second, 5, 30, 40, 1, false],
    [first, 3, 20, 40, 2, true], // two are already chosen
    [first, 3, 60, 80, 2, true], // one of the second level is already chosen
  ];
  for (const [itemID, count, curExp, maxExp, start, canAdd] of cases) {
    const data = { itemID, count, curExp, maxExp };
    const dialog = await open<ShipinUpGradeCountTips>("ShipinUpGradeCountTips", data);
    expect([dialog.count.count.text, dialog.count.add.enabled], JSON.stringify(data)).toEqual([
      String(start),
      canAdd,
    ]);
    dialog.close();
    await passTime();
  }
});

test("Chosen cores fill the bar and are sent together, and then the window shows the raised core", async () => {
  holdItems({ [first]: 5, [second]: 1 });
  const told = vi.spyOn(TipsViewSystem, "show").mockImplementation(() => {});
  const sent = vi.spyOn(net, "cardLookingUp").mockImplementation(() => {});
  const window = await open<ShipinUpgradeView>("ShipinUpgradeView", { cardId, shipinId: first });
  // Taps a cell and confirms the dialog. Without `count` the proposed number stays; otherwise the
  // reduce button is pressed down to it. If the tap opens no dialog, nothing more happens.
  const feed = async (index: number, count?: number) => {
    window.list.dispatch("itemTap", { index, data: window.list.data![index] } as never);
    await passTime();
    const dialog = FairyGUI.getOpenUI("ShipinUpGradeCountTips")[0] as ShipinUpGradeCountTips | undefined;
    if (!dialog) return;
    for (let left = Number(dialog.count.count.text); left > (count ?? left); left--)
      FairyGUI.click(dialog.count.reduce);
    FairyGUI.click(dialog.btnSure);
    await passTime();
  };
  const state = () => [window.bar.value, window.btnUp.enabled];
  expect(state()).toEqual([0, false]);
  // Four cores worth 10 fill the 40, which leaves 1 of 5 in the cell.
  await feed(0);
  expect([state(), window.list.data![0]]).toMatchObject([[40, true], { count: 1, selected: true }]);
  // The bar is full, so this tap brings a message instead of the dialog.
  await feed(1);
  expect(told).toHaveBeenLastCalledWith("经验已足够");
  // Choosing 0 gives all four back, which makes room for the single core worth 40.
  await feed(0, 0);
  expect([state(), window.list.data![0]]).toMatchObject([[0, false], { count: 5, selected: false }]);
  await feed(1);
  FairyGUI.click(window.btnUp);
  // A kind that isn't chosen is still sent, with the amount 0.
  expect(sent.mock.lastCall!.slice(0, 3)).toEqual([cardId, [first, second], [0, 1]]);

  // Stands in for the server's answer, because the mocked request never brings one.
  const become = async (looking: number) => {
    NewCardService.instance.takeAdditions([{ id: cardId, lock: 0, looking, gemLevel: 0, gemType: 0 }]);
    await passTime();
  };
  await become(second);
  expect([window.bar.max, state()]).toEqual([120, [0, false]]);
  // One level is still left here, so the window stays open. It closes only at the next one.
  await become(fourth);
  expect(FairyGUI.getOpenUI("ShipinUpgradeView")).toHaveLength(1);
  await become(fourth + 1);
  expect(FairyGUI.getOpenUI("ShipinUpgradeView")).toHaveLength(0);
});
