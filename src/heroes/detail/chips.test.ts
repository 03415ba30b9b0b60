/*
 * Tests three chip dialogs against one card registered in NewCardService. The helper chipIs gives
 * that card a chip level and type, open shows a dialog for it, and both wait with passTime so that
 * the windows have reacted before anything is read. Notices are collected in told instead of being
 * shown, and the bag check is made to succeed, so the results don't depend on held items.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { NewCardData } from "#declarations/NewCardData.ts";
import "#home/bars/ResourceBarLayer.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { net } from "#net/net.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { BagService } from "#services/items/BagService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, passTime } from "#tests/useLayouts.ts";
import type { HeroDetailGemConvertView } from "./HeroDetailGemConvertView.ts";
import "./HeroDetailGemConvertView.ts";
import type { HeroDetailGemTips } from "./HeroDetailGemTips.ts";
import "./HeroDetailGemTips.ts";
import type { HeroDetailGemUpgradeView } from "./HeroDetailGemUpgradeView.ts";
import "./HeroDetailGemUpgradeView.ts";

/**
 * Shared by all tests, so its chip carries over from one to the next. Each test therefore sets the
 * chip before it opens a dialog.
 */
const card = Object.assign(new NewCardData(), { id: "1_1", defId: 10_302 });
/**
 * Chip types: in the expectations below, 1 gives the attack texts and 3 the defence texts.
 */
const [attack, defence] = [1, 3];
let told: string[];

beforeAll(async () => {
  await useGame("HeroCultivate");
  NewCardService.instance.cards.set(card.id, card);
});
beforeEach(() => {
  MyData.user = Object.assign(new UserData(), { json: {} });
  told = [];
  // Restored after each test, so the spies have to be set again before the next one.
  vi.spyOn(TipsViewSystem, "show").mockImplementation((text) => void told.push(String(text)));
  vi.spyOn(BagService.instance, "checkEnough").mockReturnValue(true);
});
afterEach(async () => {
  // The windows close before the spies are restored, so a notice during closing still reaches the
  // mock.
  await closeWindows();
  vi.restoreAllMocks();
});

async function chipIs(gemLevel: number, gemType: number): Promise<void> {
  NewCardService.instance.takeAdditions([{ id: card.id, lock: 0, looking: 0, gemLevel, gemType }]);
  await passTime();
}

async function open<Window>(name: string): Promise<Window> {
  FairyGUI.open([name, { card }]);
  await passTime();
  // Takes the first open window of that name. The cast checks nothing, so the type argument has to
  // fit the name.
  return FairyGUI.getOpenUI(name)[0] as Window;
}

test("A chip of the first level cannot be reset, and one of the last level cannot be raised", async () => {
  // Covers both ends and a level between them: 1 has nothing to reset, and 10 has no next level.
  for (const [level, canReset, canRise] of [
    [1, false, true],
    [2, true, true],
    [10, true, false],
  ] as const) {
    await chipIs(level, attack);
    const { btnReset, btnUpgrade } = await open<HeroDetailGemTips>("HeroDetailGemTips");
    expect([btnReset.touchable, btnUpgrade.touchable], String(level)).toEqual([canReset, canRise]);
  }
});

test("A chip's new attributes are unknown until the server sends them, and can then be saved", async () => {
  await chipIs(2, attack);
  const window = await open<HeroDetailGemConvertView>("HeroDetailGemConvertView");
  // A function, because the texts and the button have to be read again after each event.
  const sides = () => [window.present.gains.text, window.result.gains.text, window.btnSave.visible];
  expect(sides()).toEqual(["攻击+112\n暴击率+2%", "未知属性\n未知属性", false]);
  const offer = async (swapHeroID: string, gemType: number) => {
    // The offer is stored before the event is sent, so that it is in place when the window reacts.
    MyData.user.json.gemClear = { swapHeroID, gemType };
    EventMgr.dispatch(GameEvent.gemClearDataResult);
    await passTime();
  };
  // An offer for another hero must not make saving possible. The type is the same as in the next
  // offer, so the hero id alone makes the difference.
  await offer("1_2", defence);
  expect(window.btnSave.visible).toBe(false);
  await offer(card.id, defence);
  expect(sides()).toEqual(["攻击+112\n暴击率+2%", "防御+28\n免控率+1.6%", true]);
});

test("Raising a chip keeps its type only if the player locks it, and the last level closes the dialog", async () => {
  await chipIs(8, attack);
  // The request is recorded but does nothing, so the chip stays at level 8 until chipIs changes
  // it.
  const sent = vi.spyOn(net, "cardGemUp").mockImplementation(() => {});
  const window = await open<HeroDetailGemUpgradeView>("HeroDetailGemUpgradeView");
  FairyGUI.click(window.btnUpgrade);
  FairyGUI.click(window.ckLock);
  await passTime();
  expect(window.result.gains.text).toContain("攻击+");
  FairyGUI.click(window.btnUpgrade2);
  // The first click came before the lock was set and the second after it, hence the flags 0 and 1
  // in this order.
  expect(sent.mock.calls.map(([, isKept]) => isKept)).toEqual([0, 1]);
  // Level 9 can still be raised, so the dialog stays open. Level 10 is the last, which brings the
  // notice and closes it.
  await chipIs(9, attack);
  expect(FairyGUI.getOpenUI("HeroDetailGemUpgradeView")).toHaveLength(1);
  await chipIs(10, attack);
  expect([told, FairyGUI.getOpenUI("HeroDetailGemUpgradeView").length]).toEqual([["已达到最大等级"], 0]);
});
