/*
 * Runs the operator's requests against a replaced http.fetch, which records every form in asked
 * and replies with what the test put in answers, or else with an empty success. A test therefore
 * sets its answers first, calls the code, and then compares what was sent, what was returned or
 * what reached the phone app. Account, settings and player data are shared by the tests; the first
 * two are set anew before each one.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { SdkStep } from "#declarations/player.ts";
import { settings } from "#declarations/settings.ts";
import { native } from "#engine/device.ts";
import { http } from "#engine/http.ts";
import { setDebug } from "#shell/util/log.ts";
import { GameLocalStorage } from "#shell/util/GameLocalStorage.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { platform } from "../platform.ts";
import { account, getSearchMap } from "./account.ts";
import { inviteAddress } from "./page.ts";
import { pay } from "./payment.ts";
import { submitData } from "./reports.ts";
import { formBody } from "./requests.ts";
import { channelLogin } from "./login.ts";
import { getPlayServerList, login, type ServerEntry } from "./servers.ts";

/** The requests to the operator: the method, or "log", with the form. */
let asked: [method: string, form: Record<string, string>][] = [];
/**
 * The reply for each method, computed from the form, so that it can depend on the token or the
 * page.
 */
let answers: Record<string, (form: Record<string, string>) => object> = {};

const server = (sid: number, time: number | string = 0): ServerEntry => ({
  sid,
  name: `server ${sid}`,
  addr: "game.test",
  port: 80,
  status: 2,
  time,
});

setDebug(false);

beforeEach(() => {
  asked = [];
  answers = {};
  // With a record in place, getPlayInfo does not read the page's address.
  account.play = { uid: 5, puid: 6, token: "old" };
  settings.operatorHost = settings.logHost = "https://operator.test";
  http.fetch = async (address, init) => {
    const method = new URL(address).searchParams.get("method") ?? "log";
    const form = Object.fromEntries(new URLSearchParams(String(init!.body)));
    asked.push([method, form]);
    return new Response(JSON.stringify(answers[method]?.(form) ?? { code: 0, msg: "", data: {} }));
  };
});
afterEach(() => void vi.restoreAllMocks());

const methods = () => asked.map(([method]) => method);

test("The first step is reported before later ones, and names cannot shift the phone app's fields", async () => {
  const call = vi.spyOn(native, "call");
  await submitData(SdkStep.STEP_ENTER_GAME, { roleId: 7, roleName: "a|b\nc", roleLevel: 3 });
  await submitData(SdkStep.STEP_LOAD_COMP, {});
  // The first call sends two records, type 10 ahead of its own 70 and with the same role; the
  // second call adds just its 20.
  expect(asked.map(([, { type, role_name }]) => [type, role_name])).toEqual([
    ["10", "a|b\nc"],
    ["70", "a|b\nc"],
    ["20", ""],
  ]);
  expect(call).toHaveBeenCalledTimes(1);
  // A bar left in the name would give 16 fields and move all those after it by one. For the app
  // the bar and the line break become spaces, while the form above keeps the name as it is.
  const fields = call.mock.calls[0][1].split("|");
  expect([fields.length, ...fields.slice(0, 4)]).toEqual([15, "70", "7", "a b c", "3"]);
});

test("Options are read from the page's address, even if it is malformed", () => {
  // Of a repeated key the last value counts, and an empty value is kept.
  expect(getSearchMap("?uid=5&token=&uid=6")).toEqual({ uid: "6", token: "" });
  // "%26" becomes "&" before the split, so the name ends at "a"; "b" and "flag" have no equals
  // sign and are dropped.
  expect(getSearchMap("?name=a%26b&flag")).toEqual({ name: "a" });
  // The lone "%" makes decoding fail, so the whole address is split undecoded.
  expect(getSearchMap("?rate=100%&uid=5")).toEqual({ rate: "100%", uid: "5" });
});

test("Form fields are sent in alphabetical order, and those without a value are sent empty", () => {
  expect(formBody({ token: "t", page: 1, page_size: 10, name: undefined })).toBe(
    "name=&page=1&page_size=10&token=t",
  );
});

test("An invitation link contains only the ids of the player and the server", () => {
  const page = { origin: "https://game.test", pathname: "/play/" } as Location;
  expect(inviteAddress(7, 12, page)).toBe("https://game.test/play/?invitePlayerID=7&inviteServerID=12");
});

test("An invitation is shared with the device's own dialog, or else copied to the clipboard", async () => {
  const share = vi.fn(async () => {});
  const copy = vi.spyOn(platform, "copyToClipboard").mockResolvedValue(true);
  vi.stubGlobal("document", { title: "英雄之城" });
  vi.stubGlobal("location", { origin: "https://game.test", pathname: "/" });
  vi.stubGlobal("navigator", { share });
  MyData.user = Object.assign(new UserData(), { id: 7, serverID2: 12 });
  const url = "https://game.test/?invitePlayerID=7&inviteServerID=12";
  await platform.share();
  // The share dialog gives an AbortError when the player dismisses it. That is his choice, so
  // nothing is copied, unlike after the NotAllowedError below or without a share function.
  share.mockRejectedValueOnce(new DOMException("", "AbortError"));
  await platform.share();
  expect([share.mock.lastCall, copy.mock.calls]).toEqual([[{ title: "英雄之城", url }], []]);
  share.mockRejectedValueOnce(new DOMException("", "NotAllowedError"));
  await platform.share();
  vi.stubGlobal("navigator", {});
  await platform.share();
  expect(copy.mock.calls).toEqual([[url], [url]]);
  // Restoring the mocks after each test does not bring back stubbed globals.
  vi.unstubAllGlobals();
});

test("Without an operator, the channel login fails and nothing is sent", async () => {
  settings.operatorHost = settings.logHost = "";
  await submitData(SdkStep.STEP_LOAD_COMP, {});
  expect([await channelLogin(), methods()]).toEqual([-1, []]);
});

test("A request with an expired token is repeated once with the current one", async () => {
  // The account still holds "old" at first, so the repeated request is refused as well and code 91
  // reaches the caller. Once the account has "new", the repeat succeeds although the caller still
  // passes "old".
  answers.getPlayServerList = ({ token }) =>
    token === "old" ? { code: 91 } : { code: 0, data: { maxid: 1 } };
  await expect(getPlayServerList("old")).rejects.toMatchObject({ code: 91 });
  expect(methods()).toEqual(["getPlayServerList", "getPlayServerList"]);
  account.play!.token = "new";
  expect(await getPlayServerList("old")).toEqual({ maxid: 1 });
});

// Each row gives the server lists, the marked server (0 for none) and the expected one. In the
// first, times have to be compared as numbers, since the text "900" sorts after "1000"; of the two
// servers at 1000, the earlier entry wins.
test.each([
  ["the last one played", { recent: [server(5, "900"), server(7, "1000"), server(6, 1000)] }, 0, 7],
  ["the newest one for a new player", { lpage: [server(1), server(2), server(3)] }, 0, 3],
  ["the one the player changes to", { recent: [server(7, 2), server(5, 1)] }, 5, 5],
  ["the one the player changes to, on another page", { recent: [server(7)] }, 20_025, 20_025],
  ["the last one, if the other is gone", { recent: [server(7)] }, 20_099, 7],
])("The login selects a server: %s", async (_what, servers, marked, expected) => {
  GameLocalStorage.saveCommon(GameLocalStorage.changeRole, marked);
  answers.getPlayServerList = () => ({ code: 0, data: servers });
  // The form arrives as text, so the page is compared with "2". Server 20025 is found only there,
  // and 20099 nowhere, which leads back to server 7.
  answers.getServerList = ({ page }) => ({ code: 0, data: page === "2" ? [server(20_025)] : [] });
  const isNewUser = !("recent" in servers);
  expect(await login()).toMatchObject({ sid: expected, proxy: "game.test", isNewUser });
});

test("A purchase is ordered first, and paid only if the operator accepts the order", async () => {
  const call = vi.spyOn(native, "call");
  answers.addOrder = () => ({ code: 5 });
  await pay({ productId: "gem", cpOrderId: "1" });
  expect(call).not.toHaveBeenCalled();
  answers.addOrder = () => ({ code: 0, data: { cpOrderId: "2", goods_id: "g" } });
  await pay({ productId: "gem", cpOrderId: "1", amount: 6 });
  // The order id is the operator's "2", not the caller's "1". Missing values stay as empty fields,
  // so that the others keep their positions.
  expect(call.mock.calls).toEqual([["zarvo_pay", "||||2|6|g|||1|||||"]]);
});
