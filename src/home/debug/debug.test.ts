/*
 * The command helpers are tested directly, and the command window is driven through its buttons as
 * a player would use it. The game and its tables are loaded once. Before each test there is a new
 * user, an empty list of toasts and debug mode, and spies replace the log and the toasts. Tests
 * that would reach the network also replace the chat, the connection state or the HTTP request,
 * and then compare the recorded calls.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { card } from "#assets/tables/card.ts";
import { cardStar } from "#assets/tables/cardStar.ts";
import { item } from "#assets/tables/item.ts";
import { settings } from "#declarations/settings.ts";
import { http } from "#engine/http.ts";
import { MyClient } from "#net/MyClient.ts";
import { net } from "#net/net.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { logger, setDebug } from "#shell/util/log.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { closeWindows, passTime } from "#tests/useLayouts.ts";
import "../dialogs/ConfirmView.ts";
import { TipsViewSystem } from "../notices/TipsViewSystem.ts";
import { commandFor, counterpart, faultOf, findThings } from "./commands.ts";
import type { NewGMorderView } from "./NewGMorderView.ts";
import "./NewGMorderView.ts";

/**
 * The spy reads this variable at each call, so the new array of the next test is filled without
 * leftovers.
 */
let toasts: string[] = [];

beforeAll(async () => {
  await useGame("GMorder");
  useTables(card, cardStar, item, { name: "bloodBaseEquip", keys: ["id"], rows: [] });
});
beforeEach(() => {
  toasts = [];
  setDebug(true);
  vi.spyOn(logger, "log").mockImplementation(() => {});
  vi.spyOn(TipsViewSystem, "show").mockImplementation((text) => void toasts.push(text));
  // The id 5 returns as `playerid:5` in the recharge request below. A new object for each test
  // keeps a changed `gmtype` from reaching the next one.
  MyData.user = Object.assign(new UserData(), { id: 5, jsonExt: { gmtype: 1 } });
});
afterEach(async () => {
  // Windows close while the spies are still in place, so messages during closing do not reach the
  // real log or toasts.
  await closeWindows();
  vi.restoreAllMocks();
});

/**
 * Gives undefined if the window refused to open, which the first test relies on.
 */
async function open(): Promise<NewGMorderView | undefined> {
  FairyGUI.open("NewGMorderView");
  await passTime();
  return FairyGUI.getOpenUI("NewGMorderView")[0] as NewGMorderView | undefined;
}

test("The command window only opens for game masters, and only in debug mode", async () => {
  setDebug(false);
  expect(await open()).toBeUndefined();
  setDebug(true);
  MyData.user.jsonExt.gmtype = 0;
  expect(await open()).toBeUndefined();
  MyData.user.jsonExt.gmtype = 1;
  expect(await open()).toBeDefined();
});

test("The search finds things by a part of their id or name, and accepts any characters", () => {
  // Ids match by a part, so "1001" can find more than one thing; the full label picks the right
  // one.
  const bars = findThings("1001").find(({ label }) => label === "金条 :1001")!;
  expect(commandFor(bars)).toBe("s_add_10000_1001_100");
  const [{ id, name }] = card.rows;
  // Several cards may share a name, so the id at the end of the label decides. A card is given
  // once, an item 100 times.
  expect(commandFor(findThings(name).find(({ label }) => label.endsWith(`:${id}`))!)).toBe(
    `s_add_60000_${id}_1`,
  );
  // "(" would be an invalid regular expression, but the search compares plain text. Empty text
  // returns early, because every name contains it.
  expect([
    findThings("("),
    findThings(""),
    counterpart("1001"),
    counterpart("金条"),
    counterpart("???"),
  ]).toEqual([[], [], "金条", "1001", undefined]);
});

test("Commands are checked before they are sent", () => {
  const { id, star, maxStar } = card.rows[0]!;
  const hero = (stars: number, count = 1, defId = id) => `s_addCard_${defId}_${count}_1_${stars}`;
  // "s_add_10000_" splits into the two values "10000" and "", but `add` takes three. A count of 0
  // is refused before the card is looked up, while the unknown id 99 passes the number check and
  // fails at the lookup.
  const faults: [command: string, fault: string | undefined][] = [
    ["s_add_10000_1001_5", undefined],
    ["s_add_10000_", "GM命令错误"],
    ["hello", "GM命令错误"],
    [hero(star), undefined],
    [hero(maxStar), undefined],
    [hero(maxStar + 1), "卡牌星级错误"],
    [hero(star, 0), "GM命令错误"],
    [hero(star, 1, 99), "卡牌ID错误"],
  ];
  // The command is compared along with its fault, so that a failure names the command.
  for (const [command, fault] of faults) expect([command, faultOf(command)]).toEqual([command, fault]);
});

test("A command stays in its field while offline, and the last one returns with the window", async () => {
  const send = vi.spyOn(net, "sendWorldChat").mockImplementation(() => {});
  const online = vi.spyOn(MyClient.inst, "isOnline").mockReturnValue(false);
  const window = (await open())!;
  window.txtinput_gmcode.text = "s_add_10000_1001_5";
  FairyGUI.click(window.btn_send);
  expect([window.txtinput_gmcode.text, toasts.length, send.mock.calls]).toEqual([
    "s_add_10000_1001_5",
    1,
    [],
  ]);
  online.mockReturnValue(true);
  FairyGUI.click(window.btn_send);
  // The single recorded call also proves that the click while offline was not queued and sent
  // later.
  expect([window.txtinput_gmcode.text, send.mock.calls]).toEqual(["", [["s_add_10000_1001_5", 0]]]);
  FairyGUI.close("NewGMorderView");
  await passTime();
  expect((await open())!.txtinput_gmcode.text).toBe("s_add_10000_1001_5");
});

test("A recharge is simulated for the user named in the build's settings, and is not offered without one", async () => {
  const ask = vi.spyOn(http, "get").mockResolvedValue("");
  expect((await open())!.btn_recharge3.visible).toBe(false);
  FairyGUI.close("NewGMorderView");
  await passTime();
  Object.assign(settings, { rechargeUser: "abcd" });
  // Port 19701 is in the table of `recharge.ts` and leads to 9801; a port that is not listed there
  // would give 9800.
  Object.assign(MyData, { serverDomain: "game.example", serverPort: 19701 });
  const window = (await open())!;
  FairyGUI.click(window.btn_recharge);
  expect(toasts).toEqual(["ID错误"]);
  FairyGUI.click(window.btn_recharge3);
  await passTime();
  FairyGUI.click(FairyGUI.getOpenUI("ConfirmView")[0].ui!.child("btnConfirm")!);
  // The order number is random, so the pattern accepts any digits there.
  expect(ask.mock.calls[0]![0]).toMatch(
    /^http:\/\/game\.example:9801\/recharge\?user=abcd&params=playerid:5;rechargeNum:1;platform:GM;goodsId:3;orderSerial:GMTools_\d+$/,
  );
  // The settings are shared, and restoring the mocks does not undo an assignment.
  Object.assign(settings, { rechargeUser: "" });
});
