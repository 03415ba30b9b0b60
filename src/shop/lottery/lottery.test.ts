/*
 * Tests the lottery page and its dialogs through the real windows, with only the network call and
 * the payment order replaced. `info` plays the server: requests are answered with it, and `tell`
 * changes it, stores it in `MyData` and fires the push event. The setup before each test closes
 * the windows, restores `info` and opens the page anew, so no test depends on another.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import "#activities/ActivitySuperDisCountView.ts";
import { redNewType } from "#declarations/activities.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { frames } from "#engine/frames.ts";
import type { List } from "#kit/List.ts";
import { MyClient } from "#net/MyClient.ts";
import { net } from "#net/net.ts";
import { code } from "#schema/HP_proto.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { partly } from "#tests/partly.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { closeWindows, passTime } from "#tests/useLayouts.ts";
import "./ActivJuanShop.ts";
import "./dialogs.ts";

const window = "ActivitySuperDisCountView";
const request = vi.spyOn(MyClient.inst, "rpc");
/**
 * Keeps a click on a buy button from starting a payment, and records the arguments.
 */
const order = vi.spyOn(net, "genPayOrder").mockReturnValue();
/**
 * `tell` copies this object and never writes to it, so it can serve as the start of each test.
 */
const start = {
  totalLottery: 250,
  playerLottery: [7, 249],
  activity316Gift: [] as object[],
  inAwardData: [] as object[],
  state: 1,
  isGetAward: 0,
};
/** The server's data about the lottery. */
let info: typeof start;

// `void` drops the result, since vitest would take a returned function for a cleanup step.
beforeAll(async () => void (await useGame("ActivityTimeView", "ActivityWonderfulView")));
beforeEach(async () => {
  await closeWindows();
  info = start;
  // The reply comes synchronously and reads `info` at the time of the call, so requests made after
  // `tell` see the new data.
  request.mockReset().mockImplementation((_id, _values, reply) => {
    (reply as (event: object) => void)?.({ retCode: 0, params: info });
    return 0 as never;
  });
  MyGame.inst.resourceBarLayer = { showResources() {}, addResource() {}, delResource() {} } as never;
  // The server's clock is tied to the current frame time, so the time stays under the test's
  // control.
  Object.assign(MyData, { loginServerTime: 1_700_000_000, loginClientTime: frames.now });
  MyData.user = Object.assign(new UserData(), { level: 40, json: {} });
  MyData.limitActivity = partly({ 316: { ActivityId: 316, LeftTime: -1 } });
  FairyGUI.open([window, 55]);
  await passTime(600);
});

const control = <Found = any>(path: string) => FairyGUI.control(window, `viewStack/${path}`) as Found;
/**
 * Removes the colour tags that `green` adds: "[color=#00FF00]750[/color]" becomes "750".
 */
const plain = (text: string) => text.replaceAll(/\[[^\]]*\]/g, "");
const textOf = (path: string) => plain(control<{ text: string }>(path).text);

/** This data is pushed. */
async function tell(news: Partial<typeof start>): Promise<void> {
  // The data must be stored before the event is sent, because the page's listener reads it from
  // `MyData`.
  MyData.Activity316info = partly((info = { ...info, ...news }));
  EventMgr.dispatch(code.ACTIVITY_316_INFO);
  await passTime(60);
}

test("The lottery shows how many tickets open the next winning place, and sells packs up to their limit", async () => {
  // 1000 - 250 = 750 tickets are left. The third step of 100 ends at 300, so 50 are missing for
  // place 4.
  expect([textOf("ticketnum"), textOf("buynum")]).toEqual([
    "全服剩余抽奖券：750",
    "再购买：50个，开启第4个中奖名额",
  ]);
  FairyGUI.click(control("gift2/btnbuy"));
  expect(order).toHaveBeenCalledExactlyOnceWith(11_002, 30, "福袋30元礼包");
  const buttons = () => [1, 2, 3].map((pack) => control(`gift${pack}/btnbuy`).enabled);
  // The first pack has a limit of 1, so this single purchase uses it up. The others stay on sale.
  await tell({ activity316Gift: [{ giftId: 11_001, num: 1 }] });
  expect([textOf("gift1/numtxt"), buttons()]).toEqual(["限购：0", [false, true, true]]);
  // Selling the last ticket closes the packs that are still below their limit too.
  await tell({ totalLottery: 1000 });
  expect([control("buynum").visible, buttons()]).toEqual([false, [false, false, false]]);
});

test("Winning places open as the whole server buys tickets", async () => {
  // Nothing changes here, but it fills `MyData`, from which the dialog reads.
  await tell({});
  FairyGUI.open("ActivJuanShopGiftMingE");
  await passTime(600);
  const { data } = FairyGUI.control("ActivJuanShopGiftMingE", "itemList") as List;
  const rows = data as { place: number; left: number }[];
  expect(rows.slice(0, 4).map(({ place, left }) => [place, left])).toEqual([
    [2, 0],
    [3, 0],
    [4, 50],
    [5, 150],
  ]);
  expect(rows.at(-1)).toEqual({ place: 11, tickets: 1000, left: 750 });
});

test("After the draw, the owner of a winning ticket can claim the prize once", async () => {
  const winners = [{ lotteryId: 7, playerName: "甲" }];
  await tell({ state: 2, inAwardData: winners });
  const button = control("btngetAward");
  expect([button.visible, button.enabled]).toEqual([true, true]);
  // Forgets the requests made while the page opened, so that only those of the click are compared.
  request.mockClear();
  FairyGUI.click(button);
  // The claim is followed by a request for fresh info, and the order of the two matters here.
  expect(request.mock.calls.map(([id]) => Number(id))).toEqual([
    code.ACTIVITY_316_GET_AWARD,
    code.ACTIVITY_316_INFO,
  ]);
  await tell({ isGetAward: 1 });
  expect(button.enabled).toBe(false);
  // Ticket 7 has won, so a player who holds only ticket 8 sees the losing side.
  await tell({ playerLottery: [8] });
  expect([button.visible, control("lostTxt").visible]).toEqual([false, true]);

  await tell({ inAwardData: [] });
  FairyGUI.open("ActivJuanShopGiftMyNumber");
  await passTime(600);
  const numbers = FairyGUI.control("ActivJuanShopGiftMyNumber", "listcode") as unknown as { text: string };
  expect([control("nobody").visible, numbers.text]).toEqual([true, "本期无人中奖"]);
});

test("The lottery's red dot follows the server's data while the player is online", () => {
  // The type is first lit and then absent from the data, so the dot must also go out again.
  const dots = [[redNewType.activity316], []].map((lit) => {
    MyData.redInfoNew = Object.fromEntries(lit.map((type) => [type, 1]));
    EventMgr.dispatch(GameEvent.NEWREDINFOUPDATE);
    return RedMgr.getTips("V_ACTIVE_316");
  });
  expect(dots).toEqual([true, false]);
});
