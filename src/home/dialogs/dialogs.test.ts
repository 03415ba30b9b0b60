import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { item } from "#assets/tables/item.ts";
import { languageConfig } from "#assets/tables/languageConfig.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { pretend } from "#engine/device.ts";
import type { Stage } from "#engine/Stage.ts";
import type { Button } from "#kit/Button.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { MoneyService } from "#services/money/MoneyService.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { UIUtils } from "#shell/ui/UIUtils.ts";
import { FairyGUI, type OpenTarget } from "#shell/windows/FairyGUI.ts";
import { closeWindows, passTime } from "#tests/useLayouts.ts";
import { TipsViewSystem } from "../notices/TipsViewSystem.ts";
import "./AlertView.ts";
import "./ConfirmView.ts";
import "./ConfirmWarnView.ts";
import "./CostConfirmFrame.ts";
import { HeroLineDownView } from "./HeroLineDownView.ts";
import "./TipsFrameView.ts";

let stage: Stage;
const owner = {};
/** The player's amount of each currency. */
let purse: Record<number, number> = {};

beforeAll(async () => {
  stage = await useGame();
  useTables(item, languageConfig, { name: "Jump", keys: ["id"], rows: [] });
});
beforeEach(() => {
  vi.spyOn(MoneyService.instance, "isEnough").mockImplementation((id, amount) => (purse[id] ?? 0) >= amount);
  vi.spyOn(TipsViewSystem, "show").mockImplementation(() => {});
  MyData.warnKey = {};
  purse = {};
  MyData.user = Object.assign(new UserData(), { json: { clientSetting: {} } });
});
afterEach(async () => {
  await closeWindows();
  vi.restoreAllMocks();
  pretend({ system: undefined });
});

async function open(name: string, data: object): Promise<void> {
  FairyGUI.open([name, data]);
  await passTime();
}

const shown = () => FairyGUI.getOpenUIList().map(({ className }) => className);

async function tap(button: string): Promise<void> {
  FairyGUI.click(FairyGUI.getOpenUIList().at(-1)!.ui!.child(button)!);
  await passTime();
}

async function tapOutside(): Promise<void> {
  await passTime();
  stage.touches.begin(10, 10);
  stage.touches.end(10, 10);
  await passTime();
}

test("A confirmation runs the function of the chosen answer, and a tap outside only closes it", async () => {
  const [onConfirm, onCancel] = [vi.fn(), vi.fn()];
  const question = { title: "?", content: "?", onConfirm, onCancel, thisObj: owner };
  await open("ConfirmView", question);
  await tapOutside();
  expect([shown(), onConfirm.mock.calls.length, onCancel.mock.calls.length]).toEqual([[], 0, 0]);
  await open("ConfirmView", question);
  await tap("btnCancel");
  await open("ConfirmView", question);
  await tap("btnConfirm");
  expect([shown(), onCancel.mock.contexts, onConfirm.mock.contexts]).toEqual([[], [owner], [owner]]);
});

test("An answer that opens another question leaves that one open", async () => {
  const next = { content: "really?" };
  await open("ConfirmView", { content: "?", onConfirm: () => FairyGUI.open(["ConfirmView", next]) });
  await tap("btnConfirm");
  expect(FairyGUI.getOpenUI("ConfirmView")[0].data).toBe(next);
  await tap("btnConfirm");
  expect(shown()).toEqual([]);
});

test("A message dialog is as high as its text, and a tap outside does not close it", async () => {
  await open("AlertView", { text: "short" });
  const height = () => FairyGUI.getOpenUI("AlertView")[0].ui!.height;
  const plain = height();
  await open("AlertView", { text: "a long message ".repeat(60) });
  expect(height()).toBeGreaterThan(plain + 100);
  await open("AlertView", { text: "short" });
  expect(height()).toBe(plain);
  await tapOutside();
  expect(shown()).toEqual(["AlertView"]);
});

test("Ticking the box of a warning turns it off, even if the player then cancels", async () => {
  const onConfirm = vi.fn();
  const warning = { type: "Shop", isWarn: true, content: "?", onConfirm };
  UIUtils.openConfirmWarnView(warning);
  await passTime();
  await tap("btnWarn");
  await tap("btnCancel");
  expect([MyData.warnKey, onConfirm.mock.calls.length]).toEqual([{ Shop: true }, 0]);
  UIUtils.openConfirmWarnView(warning);
  expect([shown(), onConfirm.mock.calls.length]).toEqual([[], 1]);
});

test.each<[type: number, system: "iOS" | "Android", target?: OpenTarget]>([
  [MoneyType.GOLD, "iOS", "BuyMoneyView"],
  [MoneyType.CARD_EXP, "Android", "BuyMoneyView"],
  [MoneyType.DIADOM, "Android", ["RechargeView", 2]],
  [MoneyType.DIADOM, "iOS"],
  [MoneyType.StarCoin, "Android"],
])("Missing currency %i leads players on %s to %j", async (type, system, target) => {
  pretend({ system });
  await open("ConfirmWarnView", { type });
  const opened = vi.spyOn(FairyGUI, "open").mockImplementation(() => {});
  await tap("btnConfirm");
  expect([shown(), opened.mock.calls]).toEqual([[], target ? [[target]] : []]);
});

test("A price that the player cannot pay keeps the confirmation open", async () => {
  const callBackConfirm = vi.fn();
  const shortage = vi.spyOn(UIUtils, "checkItemOrMoneyCount").mockReturnValue(false);
  await open("CostConfirmFrame", { content: "?", num: 50, callBackConfirm, callbackObj: owner });
  await tap("btnConfirm");
  expect([shown(), shortage.mock.calls.length]).toEqual([["CostConfirmFrame"], 1]);
  purse = { [MoneyType.DIADOM]: 50 };
  await tap("btnConfirm");
  expect([shown(), callBackConfirm.mock.contexts]).toEqual([[], [owner]]);
  await open("CostConfirmFrame", { content: "?", num: 0 });
  const button = FairyGUI.getOpenUI("CostConfirmFrame")[0].ui!.child("btnConfirm") as Button;
  expect(button.title).toBe("免费");
});

const [token, gold] = [20005, MoneyType.DIADOM];

test.each([
  [0, { [token]: 10 }, "确定花费　　1继续？", 2],
  [0, { [gold]: 90 }, "当前　　不足。花费　　2继续？", 1],
  [0, {}, "当前　　不足。花费　　2继续？", "the way to the token"],
  [1, { [token]: 10 }, "当前　　不足。花费", 0],
  [1, {}, "当前　　不足。花费", "道具不足"],
  [2, {}, "当前　　不足。花费　  　2继续？", 1],
])("A choice of prices of kind %i with %j asks %s and results in %s", async (type, owned, text, answer) => {
  purse = owned;
  const answers: unknown[] = [];
  vi.mocked(TipsViewSystem.show).mockImplementation((toast) => void answers.push(toast));
  vi.spyOn(UIUtils, "checkItemOrMoneyCount").mockImplementation((id) => {
    answers.push(id === token && "the way to the token");
    return false;
  });
  const money = { money1: [30000, token, 10], money2: [10000, gold, 90] };
  const content = ["当前|不足。花费|2继续？", "确定花费|1继续？"];
  const onConfirm = ({ costType }: { costType: number }) => answers.push(costType);
  await open("TipsFrameView", { type, content, ...money, onConfirm });
  expect(FairyGUI.getOpenUI("TipsFrameView")[0].ui!.child("content")).toMatchObject({ text });
  await tap("btnConfirm");
  expect([answers, shown().length]).toEqual([[answer], typeof answer === "number" ? 0 : 1]);
});

test("A hero can be removed from its lineups, except from those where it stands alone", async () => {
  vi.spyOn(MyData, "saveSetting").mockImplementation((key, value) => {
    MyData.user.json.clientSetting![key] = value;
  });
  MyData.user.json.clientSetting = { "1000_1": "0,7,0,0,0,0,9", "1000_2": "8,7,0,0,0,0,0" };
  const list = [1, 2, 3].map((id) => ({ id, desc: `fight ${id}`, jumpId: "0" }));
  await open("HeroLineDownView", { card: { id: 7 }, list });
  await tap("btnConfirm");
  expect(MyData.user.json.clientSetting).toEqual({ "1000_1": "0,7,0,0,0,0,9", "1000_2": "8,0,0,0,0,0,0" });
  expect(TipsViewSystem.show).toHaveBeenCalledWith("fight 1只有该英雄上阵不能自动下阵");
  expect((FairyGUI.getOpenUI("HeroLineDownView")[0] as HeroLineDownView).listType.data).toEqual([list[0]]);
});
