/*
 * Tests item tips mostly from outside: windows are opened on a test stage, buttons are clicked and
 * the result is read from the screen, while the texts of sections are checked by calling
 * `sectionsOf` directly. Layouts and tables are loaded once for all tests, with two invented items
 * added. Each test starts with a new user and a spy on notices, and ends by closing windows and
 * restoring mocks. Tests that send requests replace them and so decide whether an answer comes.
 */
import { afterEach, beforeAll, beforeEach, expect, type MockInstance, test, vi } from "vitest";
import { attrType } from "#assets/tables/attrType.ts";
import { drop } from "#assets/tables/drop.ts";
import { equipment } from "#assets/tables/equipment.ts";
import { equipSuit } from "#assets/tables/equipSuit.ts";
import { item } from "#assets/tables/item.ts";
import { itemPiece } from "#assets/tables/itemPiece.ts";
import { Jump } from "#assets/tables/Jump.ts";
import { languageConfig } from "#assets/tables/languageConfig.ts";
import * as buttons from "#assets/ui/common/buttons.ts";
import * as cells from "#assets/ui/common/cells.ts";
import * as frames from "#assets/ui/common/frames.ts";
import * as layouts from "#assets/ui/ItemTipsView/tips.ts";
import * as dialogs from "#assets/ui/ItemTipsView/uses.ts";
import { register } from "#declarations/classes.ts";
import { Color } from "#declarations/Color.ts";
import { ItemTipsSourceType } from "#declarations/items.ts";
import { net } from "#net/net.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { UserData } from "#shell/start/UserData.ts";
import { setDebug } from "#shell/util/log.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, openWindow, passTime, useLayouts, useStage } from "#tests/useLayouts.ts";
import { holdItems } from "#tests/holdItems.ts";
import "../bag/ItemChooseView.ts";
import "../bag/ItemQuickTipsView.ts";
import { TipsViewSystem } from "../notices/TipsViewSystem.ts";
import { CommonListTipsView } from "./CommonListTipsView.ts";
import { sectionsOf } from "./itemSections.ts";
import { ItemTipsView } from "./ItemTipsView.ts";

const { common, bag, heroDetail, warn } = ItemTipsSourceType;

const newcomersBox = 20_110;
const purseBox = 20_101;
const choiceBox = 20_111;
const heroPieces = 110_405;
const randomPieces = 190_500;
const rifle = 40_108;
const special = 30_001;
const badge = 2004;

/**
 * An invented core. It has a price in `sales` on purpose: the bag must still offer only 分解 for it.
 */
const core = {
  id: 50_001,
  name: "core",
  text: "",
  img: "",
  color: 4,
  bagtype: 4,
  usetype: 6,
  sales: 10,
  way: [0],
};
/**
 * Has an `openType` for which `openings` has no entry, so the bag must show no button.
 */
const sleepingBox = { ...core, id: 50_002, bagtype: 2, usetype: 1, openType: 4 };

let told: MockInstance<typeof TipsViewSystem.show>;

beforeAll(() => {
  setDebug(false);
  useStage();
  useLayouts("common", buttons, cells, frames);
  useLayouts("CommonPlus");
  useLayouts("ItemTipsView", layouts, dialogs);
  const items = { ...item, rows: [...item.rows, core, sleepingBox] };
  useTables(items, attrType, drop, equipment, equipSuit, itemPiece, Jump, languageConfig);
  // The one row drives several tests: `drop` 5 gives the button 分解, `nextID` 0 disables 升级, and
  // `race` 2 is the camp that is compared with the hero's.
  JsonTableMgr.setJson("itemShipin", {
    head: ["id", "drop", "nextID", "race", "attr2"],
    keys: ["id"],
    data: [[core.id, 5, 0, 2, "201:50;202:300"]],
  });
  services.setup();
});
beforeEach(() => {
  told = vi.spyOn(TipsViewSystem, "show").mockImplementation(() => {});
  // A new user each time keeps the smithy level that one test writes away from the others. Tables
  // that a test sets with `setJson` are not reset here.
  MyData.user = Object.assign(new UserData(), { json: {}, cardMaxCount: 100 });
});
afterEach(async () => {
  // Windows close first, while the mocks are still in place.
  await closeWindows();
  vi.restoreAllMocks();
});

const open = (...args: unknown[]) => openWindow<ItemTipsView>("ItemTipsView", ...args);

const isOpen = (name: string) => FairyGUI.getOpenUI(name).length > 0;

function offered(tips: ItemTipsView): [title: string, enabled: boolean][] {
  // Index -1 is the place of a single button, 0 to 3 are those for several. Hidden places are
  // filtered out below.
  const places = [-1, 0, 1, 2, 3].map((index) => tips.getButtByIndex(index));
  return places.filter((place) => place?.visible).map((place) => [place!.title, place!.enabled]);
}

test("The buttons in an item's tips depend on its use and on where the tips were opened", async () => {
  const cases: [id: number, source: ItemTipsSourceType, titles: string[]][] = [
    [newcomersBox, bag, ["开启"]],
    [newcomersBox, common, []],
    [newcomersBox, warn, []],
    [sleepingBox.id, bag, []],
    [special, bag, ["查看"]],
    [20_005, bag, ["使用"]],
    [badge, bag, []],
    [heroPieces, bag, ["详情", "合成"]],
    [randomPieces, bag, ["查看概率", "合成"]],
    [rifle, bag, ["出售", "合成"]],
    [rifle, heroDetail, ["卸下", "更换"]],
    [core.id, bag, ["分解"]],
    [core.id, heroDetail, ["卸下", "升级", "更换"]],
  ];
  for (const [id, source, titles] of cases) {
    const tips = await open(id, 1, source, "1_1");
    // The id and the source are on both sides only so that a failure tells which case it was.
    expect([id, source, offered(tips).map(([title]) => title)]).toEqual([id, source, titles]);
  }
  // The second button is 升级, and it is disabled because the core's `nextID` is 0.
  expect(offered(await open(core.id, 1, heroDetail, "1_1"))[1]).toEqual(["升级", false]);
});

test("A box opens at once, or after the player has chosen a number or an item", async () => {
  // Stands in for a server that grants every request: it skips the first three arguments and calls
  // the callback with its owner at once.
  const granted = (...[, , , done, owner]: Parameters<typeof net.itemUse>) =>
    done?.call(owner, null as never);
  const use = vi.spyOn(net, "itemUse").mockImplementation(granted);
  const press = async (id: number, count: number) => {
    FairyGUI.click((await open(id, count, bag)).getButtByIndex(-1)!);
    await passTime();
    // Whatever is open after the click is the result. It is closed again so that the next press
    // starts from an empty screen.
    const [window, ...others] = FairyGUI.getOpenUIList();
    if (window) FairyGUI.close(window.className);
    await passTime();
    return [window?.className, others.length, use.mock.lastCall?.slice(0, 3)];
  };
  // A single box needs no question: the request goes out and no window is left.
  expect(await press(newcomersBox, 1)).toEqual([undefined, 0, [newcomersBox, 1, 0]]);
  // Forgets the first request, so that undefined in the next two results proves that nothing was
  // sent.
  use.mockClear();
  expect(await press(newcomersBox, 2)).toEqual(["ItemQuickTipsView", 0, undefined]);
  expect(await press(choiceBox, 1)).toEqual(["ItemChooseView", 0, undefined]);
  // This box opens one at a time, so a stack of three still sends a count of 1.
  expect(await press(purseBox, 3)).toEqual([undefined, 0, [purseBox, 1, 0]]);
});

test("Pieces for one hero are composed at once; for several heroes, the player is asked how many", async () => {
  const compose = vi.spyOn(net, "itemPieceCompose").mockImplementation(() => {});
  const press = async (count: number) => {
    holdItems({ [heroPieces]: count });
    const tips = await open(heroPieces, count, bag);
    FairyGUI.click(tips.getButtByIndex(1)!);
    await passTime();
    return [isOpen("ItemQuickTipsView"), compose.mock.calls.length, told.mock.lastCall?.[0]];
  };
  // The three counts fix the rule at 30 pieces for a hero: 29 are too few and bring a notice, 59
  // make one hero and are sent at once, 60 would make two and open the dialog. The call count and
  // the notice carry over from one press to the next.
  expect(await press(29)).toEqual([false, 0, "碎片不足"]);
  expect(await press(59)).toEqual([false, 1, "碎片不足"]);
  expect(await press(60)).toEqual([true, 1, "碎片不足"]);
});

test("Item tips stay open after a refused request, and do not open while their module is locked", async () => {
  // Never calls the callback, which is how a refused request looks to the tips.
  vi.spyOn(net, "itemUse").mockImplementation(() => {});
  FairyGUI.click((await open(newcomersBox, 1, bag)).getButtByIndex(-1)!);
  await passTime();
  expect(isOpen("ItemTipsView")).toBe(true);
  vi.spyOn(OpenService.instance, "checkOpen").mockReturnValue(false);
  await open(newcomersBox, 1, bag);
  expect(isOpen("ItemTipsView")).toBe(false);
});

test("The ways to get an item are unfolded in the bag, and folding them makes the window smaller", async () => {
  const tips = await open(rifle, 1, bag);
  const { height } = tips.ui!;
  const [head] = tips.listContent.children as any[];
  FairyGUI.click(head.waybtn);
  // 183 is the full height of the row with the ways, so the window shrinks by exactly that row.
  expect(tips.ui!.height).toBe(height - 183);
  FairyGUI.click(head.waybtn);
  expect(tips.ui!.height).toBe(height);
  // Outside the bag the rifle has no buttons either, so the window is lower than the folded one.
  expect((await open(rifle, 1, common)).ui!.height).toBeLessThan(height - 183);
});

test("Equipment tips show its values, the suit with the pieces that the hero wears, and the smithy's bonus", () => {
  // Flattens each section to its title followed by one string for each line, so that whole
  // sections can be compared.
  const lines = (...args: Parameters<typeof sectionsOf>) =>
    sectionsOf(...args).map(({ title, lines: list }) => [
      title,
      ...list.map(({ attrStr, num, suitDesc = "" }) => `${attrStr} ${num} ${suitDesc}`.trim()),
    ]);
  const [values, suit] = lines(rifle, common);
  expect(values![0]).toBe("基础属性");
  // Without a hero the suit is described in general, and the labels count from two pieces.
  expect(suit).toEqual(["黑豹套装（1/4件）", "血量 5% 2件", "防御 5% 3件", "攻击 7.5% 4件"]);

  const wearer = { EquipInfo: [rifle, 40_209, 40_301].map((equipId, part) => ({ part, equipId })) };
  const server = vi.spyOn(NewCardService.instance, "getCardServerDataById").mockReturnValue(wearer as never);
  // The bonus for two pieces is earned and counts as full. The other two are not, so they show the
  // one worn piece of this suit against the three or four required.
  expect(lines(rifle, heroDetail, "1_1")[1]).toEqual([
    "套装属性",
    "血量 5% 黑豹套装(2/2)",
    "防御 5% 黑豹套装(1/3)",
    "攻击 7.5% 黑豹套装(1/4)",
  ]);
  expect(server).toHaveBeenCalledWith("1_1");

  // Level 7 gives part 1 an attack of 250, and its `up_lv` 8 leads to the row in the table below.
  const enchanted = { head: ["lv", "up_lv", "attr_1"], keys: ["lv"], data: [[7, 8, { 1: 250 }]] };
  JsonTableMgr.setJson("itemEquipEnchant", enchanted);
  // An `enchant_pro` of 1000 is a tenth, so 250 gets a bonus of 25. The 40 becomes the second
  // line, without a bonus.
  JsonTableMgr.setJson("itemEquipEnchantUp", {
    head: ["lv", "enchant_pro", "attr_1"],
    keys: ["lv"],
    data: [[8, 1000, { 1: 40 }]],
  });
  MyData.user.json.itemEquipEnchant = { 1: 7 };
  // The smithy's section comes third, after the base values and the suit.
  const [, , smithy] = sectionsOf(rifle, common);
  expect(smithy!.lines.map(({ num }) => num)).toEqual(["250 [color=#FFA000](+25)[/color]", "40"]);
});

test("The tips of a core highlight its camp for a hero of the same camp", () => {
  const camp = (id?: string) => sectionsOf(core.id, heroDetail, id)[0]!;
  // Any hero that is looked up has camp 2, so the two results below can differ only by whether an
  // id is given.
  vi.spyOn(NewCardService.instance, "getCardDataById").mockReturnValue({ camp: 2 } as never);
  expect(camp("1_1")).toMatchObject({ color: Color.dark.text_quality_green, tag: 2, camp: 2 });
  expect(camp()).toMatchObject({ color: Color.dark.dark_text_quality_gray, tag: 1 });
});

test("Rows added to simple tips are placed below each other, and the tips grow with them", async () => {
  class Tips extends CommonListTipsView {}
  // The window is opened by name, so the class must be registered first.
  register("Tips", Tips);
  FairyGUI.open("Tips");
  await passTime();
  const [tips] = FairyGUI.getOpenUI("Tips") as Tips[];
  const rows = [tips!.addIconTitle(), tips!.addSplitLine(), tips!.addText("words ".repeat(60))];
  expect(rows.map(({ y }) => y)).toEqual([0, 142, 156]);
  expect(tips!.listContent.height).toBe(156 + rows[2]!.height);
  // Sixty words need several lines, which shows that the row grows with its text.
  expect(rows[2]!.height).toBeGreaterThan(100);
});
