/*
 * Checks the row of a daily gift on a small layout built here, with real tables but without a
 * server. Each test gives the row its data and then reads the texts and controller pages, or
 * clicks its buttons and looks at the calls that follow. The network and window functions are
 * replaced by spies, which are restored after each test.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { item } from "#assets/tables/item.ts";
import { languageConfig } from "#assets/tables/languageConfig.ts";
import * as cells from "#assets/ui/common/cells.ts";
import * as buttons from "#assets/ui/common/buttons.ts";
import type { Component } from "#kit/Component.ts";
import { button, component, list, loader, text } from "#kit/layout/layout.ts";
import { packages } from "#kit/packages.ts";
import { net } from "#net/net.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { passTime, useLayouts, useStage } from "#shell/windows/useLayouts.ts";
import { WelfarePackageItemRender } from "./WelfarePackageItemRender.ts";

/**
 * The order matters: the expected arrays below list the page of each controller in this order.
 */
const states = ["contentType", "canbuy", "isLimit", "gettype"];
/**
 * Numbers are given as strings, so the tests also cover the conversions in the row. The reward has
 * two entries, and the last test clicks the second.
 */
const gift = {
  id: "3",
  name: "每日特惠",
  price: "6",
  goodsid: 30301,
  reward: "10000_1001_60,30000_2065_2",
  leftIdTimes: "1",
};

let render: WelfarePackageItemRender;

beforeEach(() => {
  useTables(item, languageConfig);
  useLayouts("common", cells, buttons);
  useLayouts("CommonPlus");
  // The names of the children and controllers must match those the row uses. Each controller has
  // two pages, so a selectedIndex of 1 means yes.
  const Row = component({
    size: [600, 200],
    controllers: Object.fromEntries(states.map((state) => [state, ["no", "yes"]])),
    children: {
      title: loader([0, 0, 100, 40]),
      titleTxt: text([0, 0, 100, 40]),
      tipsTxt: text([0, 0, 100, 40]),
      buyBtn: button("common/GoldButton", [0, 0, 100, 40]),
      getBtn: button("common/BlueButton", [0, 0, 100, 40]),
      proplist: list([0, 50, 600, 104], { item: "common/ItemCell", flow: "row" }),
    },
  });
  useLayouts("Gifts", { Row });
  render = new WelfarePackageItemRender();
  render.skinName = useStage().addChild(packages.create("Gifts/Row"));
});
afterEach(() => void vi.restoreAllMocks());

const pages = () => states.map((state) => render.ui.getController(state)!.selectedIndex);

test("the first three places have titles of their own, any other keeps what it showed", () => {
  const titles = [0, 1, 2, 3].map((index) => {
    // The index is assigned before the data, because setting the data draws the row and the
    // drawing reads the index. One row is used throughout, so place 3 still shows the title of
    // place 2.
    Object.assign(render, { index, data: gift });
    return render.titleTxt.text;
  });
  expect(titles).toEqual(["新手礼包", "高级礼包", "至尊礼包", "至尊礼包"]);
});

// The paid id 3 is a number while the gift's id is the string "3"; the last case passes only if
// the two are compared as numbers.
test.each([
  ["1", [], [0, 0, 0, 0]],
  ["0", [], [0, 1, 0, 0]],
  ["0", [3], [0, 1, 0, 1]],
])("with %s left and %j paid for", (leftIdTimes, hasRewardId, expected) => {
  MyData.Activity303info = { hasRewardId };
  render.data = { ...gift, leftIdTimes };
  expect(pages()).toEqual(expected);
});

test("a gift is bought, fetched and explained", async () => {
  const order = vi.spyOn(net, "genPayOrder").mockReturnValue();
  const open = vi.spyOn(FairyGUI, "open").mockReturnValue();
  // Calls the first function among the arguments at once. The request inside the callback of
  // another is therefore also answered before the click returns.
  const answer =
    (reply: object) =>
    (...args: any[]) =>
      args.find((arg) => typeof arg === "function")(reply);
  const fetch = vi.spyOn(net, "GetSuperGiftsDayReward").mockImplementation(answer({}));
  // The id 7 occurs nowhere else, so finding it in MyData proves that this answer was stored.
  vi.spyOn(net, "GetSuperGiftsDayinfo").mockImplementation(answer({ hasRewardId: [7] }));
  const refresh = vi.fn();
  EventMgr.addEventListener("REFRESH_DAILYGIFTS", refresh, refresh);
  render.data = gift;
  await passTime(100);
  FairyGUI.click(render.buyBtn);
  expect(order).toHaveBeenCalledWith(30301, 6, "每日特惠");
  expect(render.buyBtn.title).toBe("6元");
  FairyGUI.click(render.getBtn);
  expect(fetch.mock.calls[0][0]).toBe(3);
  expect(MyData.Activity303info).toEqual({ hasRewardId: [7] });
  expect(refresh).toHaveBeenCalledOnce();
  FairyGUI.click((render.proplist.children[1] as Component).child("frame")!);
  expect(open).toHaveBeenCalledWith(["ItemTipsView", 2065, 2]);
});
