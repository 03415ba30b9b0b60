/*
 * Checks the jumps, shortage notices, confirm questions and picture addresses against small tables
 * and services with fixed answers. Opened windows and toasts both land in the list `heard`, in the
 * order they happen, so one comparison covers what the player would see and in which sequence. The
 * tables are loaded once, while `heard`, the switched-off questions and the user are renewed
 * before each test. Within a test the list grows until it is emptied by hand.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { MoneyType } from "#declarations/MoneyType.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { UserData } from "#shell/start/UserData.ts";
import { logger } from "#shell/util/log.ts";
import { standIn } from "#tests/standIn.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { R } from "./R.ts";
import { Shortage, UIUtils } from "./UIUtils.ts";

let heard: unknown[] = [];

class OpenService extends BaseService {
  /**
   * Module 99 is the only locked one.
   */
  checkOpen = (module: number) => module !== 99;
}
class MoneyService extends BaseService {
  /**
   * The player can afford up to 50 of any currency, so 50 passes and 51 is a shortage.
   */
  isEnough = (_id: number, amount: number) => amount <= 50;
}
class BagService extends BaseService {
  /**
   * Five of every item are held, whatever its id.
   */
  getItemCount = () => 5;
}
class IconService extends BaseService {
  checkIconShow = (icon: number) => icon !== 3;
}
class TipsViewSystem {
  static show = (text: string) => heard.push(text);
}
// The tested code finds these classes by name, so each must be registered under exactly the name
// it asks for.
standIn("OpenService", OpenService);
standIn("MoneyService", MoneyService);
standIn("BagService", BagService);
standIn("IconService", IconService);
standIn("TipsViewSystem", TipsViewSystem);

beforeAll(() => {
  services.setup();
  vi.spyOn(FairyGUI, "open").mockImplementation((target) => void heard.push(target));
  const tables: Record<string, [head: string[], ...rows: unknown[][]]> = {
    Jump: [
      ["id", "jump", "open_id"],
      [1, "view:DoorView,2", 0],
      [2, "view:DoorView", 99],
    ],
    iconInfo: [
      ["id", "click", "parentId", "order", "openid"],
      [1, "view:ActivityView", "0", 2, 0],
      [3, "view:ActivityView", "0", 2, 0],
    ],
    item: [
      ["id", "itemtype", "name", "img"],
      [MoneyType.GOLD, 10000, "金币", "gold"],
      [MoneyType.soldierAssault, 30000, "挑战券", "ticket"],
      [7, 30000, "钥匙", "key"],
    ],
    shopVirtual: [
      ["id", "limit"],
      [MoneyType.soldierAssault, 3],
    ],
    languageConfig: [
      ["id", "language"],
      [347, "${0}不足"],
      [761, "已达购买最大上限"],
    ],
  };
  // Rows are plain arrays whose values follow the order of the column names in `head`.
  for (const [name, [head, ...data]] of Object.entries(tables)) {
    JsonTableMgr.setJson(name, { head, keys: ["id"], data });
  }
});
beforeEach(() => {
  heard = [];
  MyData.warnKey = {};
  MyData.user = Object.assign(new UserData(), {
    json: { quickBuyItemData: { [MoneyType.soldierAssault]: 2 } },
  });
});
afterAll(() => {
  vi.restoreAllMocks();
  MyData.user = null!;
});

test("Jumps and icons open the window in their table row, if the module is unlocked", () => {
  // Row 1 has open_id 0, which needs no unlocking; row 2 needs the locked module 99, and row 3
  // does not exist.
  for (const id of [1, 2, 3]) UIUtils.openView(id);
  expect(heard).toEqual([["DoorView", "2"]]);
  for (const id of [1, 2, 3]) UIUtils.openActiveView(id);
  // Icon 1 has a parentId, the text "0", so its order 2 is appended to the command. Icon 2 has no
  // row and stays silent, and icon 3 is refused by the icon service.
  expect(heard.slice(1)).toEqual([["ActivityView", "2"], "活动不存在"]);
});

test("A shortage shows a notice or leads to where the player can get more", () => {
  const { offer, warn, tell, offerQuietly } = Shortage;
  const { GOLD, soldierAssault } = MoneyType;
  // Item 8 has no row, which is logged; this swallows that one message.
  vi.spyOn(logger, "log").mockReturnValueOnce();
  expect([
    UIUtils.checkItemOrMoneyCount(GOLD, tell, 50),
    UIUtils.checkItemOrMoneyCount(7, tell, 5),
    UIUtils.checkItemOrMoneyCount(7, tell, 6, false),
    UIUtils.checkItemOrMoneyCount(8, tell, 1),
  ]).toEqual([true, true, false, false]);
  // Nothing is heard: two checks pass, the third has `show` off, and the unknown item is only
  // logged.
  expect(heard).toEqual([]);

  // Without a count the check always ends in a shortage, even though five keys are held.
  UIUtils.checkItemOrMoneyCount(7, offer);
  UIUtils.checkItemOrMoneyCount(7, offerQuietly);
  expect(heard).toEqual(["钥匙不足", ["ItemTipsView", 7, 5, 4], ["ItemTipsView", 7, 5, 4]]);

  heard = [];
  UIUtils.checkItemOrMoneyCount(GOLD, warn, 51);
  // With the dialog switched off for gold, the same shortage falls back to a toast.
  MyData.warnKey[GOLD] = true;
  UIUtils.checkItemOrMoneyCount(GOLD, warn, 51);
  expect(heard).toEqual([["ConfirmWarnView", { type: GOLD, isWarn: true }], "金币不足"]);

  heard = [];
  UIUtils.checkItemOrMoneyCount(soldierAssault, offer);
  // The limit is 3: with 2 bought the purchase is still offered, with 3 only the toast remains.
  MyData.user.json.quickBuyItemData![soldierAssault] = 3;
  UIUtils.checkItemOrMoneyCount(soldierAssault, offer);
  expect(heard).toEqual([["ShopBuyTipView", soldierAssault, 999, 2], "已达购买最大上限"]);
});

test("A question that the player has switched off is answered with yes at once", () => {
  const onConfirm = vi.fn();
  MyData.warnKey.door = true;
  UIUtils.openConfirmWarnView({ type: "door", isWarn: true, onConfirm });
  expect([onConfirm.mock.calls.length, heard]).toEqual([1, []]);
  // Without `isWarn` the stored choice is ignored, so the dialog opens although "door" is switched
  // off.
  UIUtils.openConfirmWarnView({ type: "door", onConfirm });
  expect(heard).toHaveLength(1);
});

test("Pictures without a real name are not loaded", () => {
  const loader = { url: "before" };
  for (const name of ["", "_png", "undefined_png", null]) UIUtils.setTexture(loader, name);
  expect(loader.url).toBe("before");
  UIUtils.setTexture(loader, "gold_png");
  expect(loader.url).toBe("gold_png");
});

test("Icons for stars, qualities, guilds, medals, money and camps have the right addresses", () => {
  expect([1, 5, 6, 0, 10].map(R.getStarIconURL)).toEqual([
    "ui://common/ui_icon_star_001",
    "ui://common/ui_icon_star_051",
    "ui://CommonPlus/StarMovie1",
    "ui://CommonPlus/StartMovie",
    "ui://CommonPlus/StartMovie",
  ]);
  expect([R.getItemQualityURL(4), R.getItemQualityURL(9)]).toEqual([
    "ui://common/ui_1_dj_di_orange",
    "ui://common/ui_1_dj_di_gray",
  ]);
  // Guild numbers are padded to two digits.
  expect([R.getGuildIcon(9), R.getGuildIcon(10)]).toEqual(["img_qz_09_png", "img_qz_10_png"]);
  expect([R.getMedalUIURL(0), R.getMedalUIURL()]).toEqual(["ui_icon_medal_0_png", undefined]);
  // Gold uses its fixed icon rather than the "gold" of its row, 7 takes "key" from its row, and 8
  // has neither.
  expect([R.getMoneyIcon(MoneyType.GOLD), R.getMoneyIcon(7), R.getMoneyIcon(8)]).toEqual([
    "ui_1_icon_gold_001_png",
    "key_png",
    undefined,
  ]);
  // An empty list of camps counts as 99, the number for all camps, whose sign is 010 below.
  expect([R.parseCardRace([]), R.parseCardRace([3])]).toEqual([99, 3]);
  expect([R.getCardRaceIconURL(2), R.getCardRaceIconURL(99), R.getCardRaceIconURL(7)]).toEqual([
    "ui_icon_zhenying1_middle_002_png",
    "ui_icon_zhenying1_middle_010_png",
    "",
  ]);
});
