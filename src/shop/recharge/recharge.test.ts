/*
 * Runs the real recharge window against a faked server and player, and checks orders, VIP gifts,
 * red dots and the texts of the privileges. `beforeEach` resets the windows, the spies and the
 * player's data, so each test starts from VIP 3 with gift 1 bought. The tests open the window, let
 * game time pass, and then read or tap its controls by path.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { pretend } from "#engine/device.ts";
import { frames } from "#engine/frames.ts";
import type { List } from "#kit/List.ts";
import { MyClient } from "#net/MyClient.ts";
import { net } from "#net/net.ts";
import { code } from "#schema/HP_proto.ts";
import { Uint64 } from "#schema/Uint64.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { partly } from "#tests/partly.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { closeWindows, passTime } from "#tests/useLayouts.ts";
import { privilegeLines } from "./privilegeLines.ts";
import "./RechargeView.ts";

const request = vi.spyOn(MyClient.inst, "rpc");
const order = vi.spyOn(net, "genPayOrder");
/**
 * `Gold` follows the price at ten bars each, so a product made here is listed unless a test
 * overrides its type or its gold.
 */
const product = (ProductId: string, ProductPrice: number, Ratio = 0) => {
  return { ProductType: 0, ProductId, ProductName: "", ProductPrice, Gold: 10 * ProductPrice, Ratio };
};

beforeAll(async () => void (await useGame("RechargeView")));
beforeEach(async () => {
  await closeWindows();
  // Only the last product passes the window's filter: the first has the excluded type 1 and the
  // second has no gold.
  const ShopItems = [
    { ...product("9", 1), ProductType: 1 },
    { ...product("8", 1), Gold: 0 },
    product("2", 6, 3),
  ];
  // Answers at once, within the call, and reports success for each request. Only the shop list has
  // content.
  request.mockReset().mockImplementation((id, _values, reply) => {
    const params = id === code.FETCH_SHOP_LIST_C ? { ShopItems } : {};
    (reply as (event: object) => void)?.({ retCode: 0, params });
    return 0 as never;
  });
  order.mockReset().mockReturnValue();
  Object.assign(MyData, { loginServerTime: 1_700_000_000, loginClientTime: frames.now });
  MyGame.inst.resourceBarLayer = { showResources() {}, addResource() {}, delResource() {} } as never;
  MyData.PlayerInfo = partly({ getVipAwardIds: [1] });
  // The gift's price is measured against `diamond2` here, as `diamond` is 0: 250 is enough for a
  // gift at 200.
  const money = { diamond: Uint64.Create(0), diamond2: Uint64.Create(250), money: Uint64.Create(0) };
  MyData.user = Object.assign(new UserData(), { vip: 3, vipExp: 980, json: {}, ...money });
});

async function openAt(page?: number): Promise<void> {
  FairyGUI.open(page === undefined ? "RechargeView" : ["RechargeView", page]);
  await passTime(400);
}
const control = <Found>(path: string) => FairyGUI.control("RechargeView", path) as Found;
const tap = (path: string) => FairyGUI.click(control(path));

test("The recharge window opens with gold bars, and an order names their total amount", async () => {
  await openAt();
  expect(control<List>("rechargeList").data).toHaveLength(1);
  tap("rechargeList/0");
  // 6 yuan * 10 bars * ratio 3 = 180.
  expect(order).toHaveBeenCalledExactlyOnceWith("2", 6, "180金条");
});

test("The recharge window does not open on Apple's phones", async () => {
  pretend({ system: "iOS" });
  await openAt();
  // Restored before the assertion, so that a failure here doesn't leave the later tests on iOS.
  pretend({ runtime: "web", system: "Android" });
  expect(FairyGUI.isOpenUI("RechargeView")).toBe(false);
});

test("A VIP level's gift is bought once, and its own red dot is on only if the player can pay", async () => {
  await openAt(1);
  const title = () => control<{ title: string }>("privileges/giftBtn").title;
  const dots = () => ["V_VIP_1", "V_VIP_2", "V_VIP_4"].map((dot) => RedMgr.getTips(dot));
  expect([control<List>("privileges/levelList").selectedIndex, title()]).toEqual([2, "200"]);
  // Gift 1 is bought, gift 2 can be paid for, and level 4 is above the player's VIP 3.
  expect(dots()).toEqual([false, true, false]);
  tap("privileges/giftBtn");
  expect(request.mock.lastCall?.slice(0, 2)).toEqual([code.BUY_VIP_AWARD_C, { vipId: 3 }]);
  // The faked answer doesn't change the player's data, so the test does it by hand. The redraw
  // requested by the purchase runs only as time passes, and then sees the new values.
  MyData.PlayerInfo.getVipAwardIds = [1, 3];
  MyData.user.diamond2 = Uint64.Create(50);
  await passTime(100);
  // With 50 bars left no level's own dot is on, but the tab's dot stays on because 2 gifts are
  // bought at VIP 3.
  expect([title(), dots(), RedMgr.getTips("V_RECHARGE_2")]).toEqual(["已购买", [false, false, false], true]);
});

test("A VIP level lists its new and improved privileges in readable units", () => {
  // Row 0 is the level before and row 1 the level under test. Right 1 is new, 101 is unchanged and
  // so left out, 115 shows 86400 / 3600 = 24, and 120 shows 1500 / 10 = 150.
  const rows = [{ vipRights: "1_0,101_5,115_0,120_0" }, { vipRights: "1_1,101_5,115_86400,120_1500" }];
  const rights = Object.entries({ 1: "双倍速度", 101: "背包：格", 115: "收益：小时", 120: "加成" });
  vi.spyOn(JsonTableMgr, "getList").mockReturnValue(rows as never);
  vi.spyOn(JsonTableMgr, "getByKey").mockImplementation(
    (_table, key) => ({ right: Object.fromEntries(rights)[key as string], ratioExp: 1059 }) as never,
  );
  // Removes the colour tags, so that only the visible text is compared.
  const plain = privilegeLines(1).map((line) => line.replaceAll(/\[.*?\]/g, ""));
  // The table lookups are restored before the assertions, so a failure can't leave them faked.
  vi.mocked(JsonTableMgr.getList).mockRestore();
  vi.mocked(JsonTableMgr.getByKey).mockRestore();
  expect(plain.slice(0, 3)).toEqual(["双倍速度", "收益：24小时", "加成：150"]);
  // Three privileges come first, so index 4 is the second income line: 1059 / 10 is rounded down
  // to 105.
  expect(plain[4]).toBe("战场挂机玩家经验获得率：105%");
});
