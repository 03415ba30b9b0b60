/*
 * Tests the plan for composing and three windows of the smithy with the game's own tables. The
 * network and the toasts are replaced by mocks that write to sent and toasts, and these are reset
 * before each test. The window tests set the player's data, open a window, tap its buttons and
 * compare what it shows with what was sent. Answers from the server are imitated by changing the
 * data and dispatching the event by hand.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import "#home/bars/ResourceBarLayer.ts";
import { PopupLabelService } from "#home/notices/PopupLabelService.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MyClient } from "#net/MyClient.ts";
import { code } from "#schema/HP_proto.ts";
import { RuneInfo } from "#schema/Rune_proto.ts";
import { Uint64 } from "#schema/Uint64.ts";
import { BagService } from "#services/items/BagService.ts";
import "#services/money/MoneyService.ts";
import "#services/opening/OpenService.ts";
import { EventMgr, type EventName } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { setDebug } from "#shell/util/log.ts";
import { partly } from "#tests/partly.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, passTime } from "#tests/useLayouts.ts";
import { NewMedalService } from "../medals/NewMedalService.ts";
import "../medals/MedalSelectView.ts";
import "../medals/MedalService.ts";
import type { NewSmithyView } from "./NewSmithyView.ts";
import "./NewSmithyView.ts";
import { planCompose } from "./recipes.ts";
import type { SmithyBreakView } from "./SmithyBreakView.ts";
import "./SmithyBreakView.ts";
import type { SmithyRefineView } from "./SmithyRefineView.ts";
import "./SmithyRefineView.ts";
import { SmithyService } from "./SmithyService.ts";

/**
 * Three neighbouring pieces of one kind. Three of one make one of the next, for 1056 gold at the
 * first step and 1843 at the second.
 */
const [first, second, third] = [40_101, 40_102, 40_103];
const rich = 1_000_000_000;
let toasts: string[];
let sent: [id: number, values: object][];

beforeAll(async () => {
  await useGame("Smithy", "Medal");
});
beforeEach(() => {
  [toasts, sent] = [[], []];
  setDebug(false);
  vi.spyOn(TipsViewSystem, "show").mockImplementation((text) => void toasts.push(text));
  vi.spyOn(PopupLabelService.instance, "showSuccessEffect").mockReturnValue();
  // Both ways of sending go through this function, so sent holds the messages of rpc and sendMsg
  // in one order.
  const send = (id: unknown, values: object) => void sent.push([Number(id), values]);
  vi.spyOn(MyClient.inst, "rpc").mockImplementation(send as never);
  vi.spyOn(MyClient.inst, "sendMsg").mockImplementation(send as never);
  // The empty json means that no track has a level yet, and it gives raise an object to write to.
  MyData.user = Object.assign(new UserData(), { json: {} });
  setGold(rich);
  MyData.PlayerInfo = partly({ SmeltValue: 0 });
});
afterEach(async () => {
  // The windows close before the mocks are removed, so whatever closing them triggers still meets
  // the mocks.
  await closeWindows();
  vi.restoreAllMocks();
});

async function open<View>(name: string): Promise<View> {
  FairyGUI.open(name);
  // The window needs this time to load before it can be looked up and tapped.
  await passTime();
  return FairyGUI.getOpenUI(name)[0] as View;
}
const hold = (...items: [id: number, count: number][]) =>
  BagService.instance.updateItems({
    itemInfos: items.map(([itemID, count]) => ({ itemID, count })),
  } as never);
const setGold = (amount: number) => void (MyData.user.money = Uint64.Create(amount));
const tap = (button: { emit(type: string): unknown }) => button.emit("touchTap");

// With 7 pieces, two groups of three make 2 for 2 * 1056 = 2112, and one piece is left over. With
// 9, the first pass makes 3 and the second turns them into one better piece, which adds 1843. With
// only 1056 gold, the same 9 pieces stop after one. Two of each are too few for any step.
test.each([
  [{ [first]: 7 }, rich, { [second]: 2 }, 2112],
  [{ [first]: 9 }, rich, { [third]: 1 }, 3 * 1056 + 1843],
  [{ [first]: 9 }, 1056, { [second]: 1 }, 1056],
  [{ [first]: 2, [second]: 2 }, rich, {}, 0],
  // Three of the best pieces can't make a better one.
  [{ 40_117: 3 }, rich, {}, 0],
])("Composing all of %o with %i gold gives %o", (owned, gold, map, cost) => {
  // Only map and cost are compared. The pieces taken from the bag, in used, are not checked here.
  expect(planCompose(owned, gold)).toMatchObject({ map, cost });
});

test("The smithy offers to compose as many pieces as the material and the gold allow", async () => {
  hold([first, 10]);
  setGold(0);
  const view = await open<NewSmithyView>("NewSmithyView");
  const shown = () => [view.countText.text, view.cost.value, view.levelUpBtn.enabled];
  expect(shown()).toEqual(["0", 0, false]);
  setGold(2 * 1056);
  // setGold only changes the data. The open window learns of the new amount through this event.
  EventMgr.dispatch(GameEvent.resourceResult);
  expect(shown()).toEqual(["2", 2112, true]);
  // There is enough material for one more than the gold allows.
  for (let taps = 0; taps < 3; taps++) tap(view.addBtn);
  // Ten pieces are enough for three, so the third tap changes nothing. The price of 3168 is above
  // the 2112 gold held, yet the button stays enabled.
  expect(shown()).toEqual(["3", 3168, true]);
  tap(view.reduceBtn);
  tap(view.levelUpBtn);
  expect(sent).toEqual([[code.EQUIP_NEW_COMPOUND_C, { CompoundType: 1, EquipId: second, compoundNum: 2 }]]);
  view.ui!.getController("index")!.selectedIndex = 1;
  expect(shown()).toEqual(["0", 0, false]);
  tap(view.btnAuto);
  expect(toasts).toEqual(["不满足合成条件"]);
});

test("Remodelling always raises the kind of equipment with the lowest level, up to the highest one", async () => {
  // For track 1 the method takes the second value of attr_1, multiplies it by enchant_pro of the
  // tier, divides by 10,000 and cuts off the fraction.
  expect(SmithyService.ins().getItemBreakAddStr(10, 1)).toBe(83);
  // Covers the cost in remodel, which otherwise returns before it sends anything.
  hold([2026, 1000]);
  const view = await open<SmithyBreakView>("SmithyBreakView");
  // Replaces the levels, dispatches the event and waits until the hand has stopped. The result is
  // the index of the next track, the angle and the text of the current level.
  const raise = async (levels: Record<number, number>, event: EventName = GameEvent.SMITHY_BREAK) => {
    MyData.user.json.itemEquipEnchant = levels;
    EventMgr.dispatch(event);
    await passTime();
    return [view.ui!.getController("c1")!.selectedIndex, view.rollImg.rotation, view.txtLv0.text];
  };
  expect(await raise({ 1: 5, 2: 5, 3: 5, 4: 4 })).toEqual([3, 270, "改造等级：4"]);
  // All levels are equal, so the first track is next. The hand has turned on from 270 to 360 and
  // was then set to 0.
  expect(await raise({ 1: 5, 2: 5, 3: 5, 4: 5 })).toEqual([0, 0, "改造等级：5"]);
  tap(view.btnYes);
  // The second tap falls within the pause of 500 milliseconds, so only one message is sent.
  tap(view.btnYes);
  expect(sent).toHaveLength(1);
  await raise({ 1: 110, 2: 110, 3: 110, 4: 105 });
  // btnItem2 shows track 4: level 105 is in the tier that ends at 110. Track 3 on btnItem0 would
  // get 120, but the highest level caps it at 110.
  expect([view.btnItem2.bar.max, view.btnItem0.bar.max]).toEqual([110, 110]);
  // Changes from before a lost connection arrive with the next login.
  await raise({ 1: 110, 2: 110, 3: 110, 4: 110 }, GameEvent.LOGINED);
  expect(view.ui!.getController("c2")!.page).toBe("highest");
});

test("The first medal chosen for refining decides which others can be added", async () => {
  const medals = ["2", "3", "3", "3", "6"].map((kind, index) => {
    return { ...RuneInfo(), id: `${index}`, defId: Number(kind) };
  });
  NewMedalService.instance.updateMedalData({ RuneInfo: medals, isDel: 0 });
  hold([20_031, 100]);
  const view = await open<SmithyRefineView>("SmithyRefineView");
  // Opens the selection for a place and returns the offered ids as one string. The window is
  // closed first and its onClose is called by hand. Without an id the place stays as it was.
  const choose = async (slot: "itemRefine0" | "itemRefine4", id?: string) => {
    tap(view[slot]);
    await passTime();
    const choice = FairyGUI.getOpenUI("MedalSelectView")[0]!;
    const { list, onClose } = choice.data;
    choice.close();
    await passTime();
    if (id) onClose([id]);
    return list.join("");
  };
  tap(view.refineBtn);
  expect(await choose("itemRefine0", "1")).toBe("0123");
  tap(view.refineBtn);
  expect(toasts).toEqual(["至少需要2个勋章才能开始精炼", "至少需要2个勋章才能开始精炼"]);
  // Medal 1 is of kind 3, so medals 0 and 4 drop out, and medal 1 itself already has a place.
  expect(await choose("itemRefine4", "3")).toBe("23");
  expect([view.chanceTxt.text, view.cost.value]).toEqual(["精炼成功几率：25%", 8]);
  tap(view.allRefineBtn);
  // The button adds medal 2, and three medals of kind 3 have a better chance than two.
  expect(view.chanceTxt.text).toBe("精炼成功几率：40%");
  tap(view.allRefineBtn);
  expect(toasts.at(-1)).toBe("已经放入满足条件的最优结果");
  tap(view.refineBtn);
  expect(sent).toEqual([[code.RUNE_COMPOUND_C, { runeIds: ["1", "2", "3"] }]]);
  expect(vi.mocked(MyClient.inst.sendMsg).mock.lastCall?.[2]).toBe("oneAtATime");
  // The used medals disappear from their places when the answer arrives.
  NewMedalService.instance.updateMedalData({ RuneInfo: medals.slice(1, 4), isDel: 1 });
  EventMgr.dispatch(code.RUNE_COMPOUND_C, { runeId: 4 });
  // With the places empty again the kind is 0, so medal 0 of kind 2 is offered.
  expect([view.chanceTxt.text, await choose("itemRefine0")]).toEqual(["", "0"]);
  tap(view.giftBtn);
  expect(toasts.at(-1)).toBe("锻炼值不足");
});
