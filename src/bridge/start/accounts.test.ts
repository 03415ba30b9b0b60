/*
 * Checks the account login, the search for an app update and the maintenance message against
 * replaced platform and network calls. Each test starts as a native app, and spies are restored
 * after it. Plain assignments, such as those to settings and http.fetch, are not undone by that.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { settings } from "#declarations/settings.ts";
import { pretend } from "#engine/device.ts";
import { http } from "#engine/http.ts";
import { logInAccount } from "#shell/start/accountLogin.ts";
import { MyConfig } from "#shell/start/MyConfig.ts";
import { setDebug } from "#shell/util/log.ts";
import { platform } from "../platform.ts";
import { HotLoadingUI } from "./HotLoadingUI.ts";
import { openingText } from "./maintenance.ts";

setDebug(false);
beforeEach(() => pretend({ runtime: "native" }));
afterEach(() => void vi.restoreAllMocks());

const account = { uid: 5, pid: 36 };
const unreached = "网络中断，请检查网络重启游戏或者联系客服!";
const refused = "登录失败，请重启游戏或者联系客服!";

// Each row lists the operator's answers in order and the complaint expected at the end. In these
// rows 1 and 3 lead to a second attempt, while -1 and 77 end the login at once.
test.each([
  [[account], undefined],
  [[3, account], undefined],
  [[-1], unreached],
  [[1, -1], unreached],
  [[1, 3], refused],
  [[77], refused],
])("The account login handles the operator's answers %j", async (answers, complaint) => {
  vi.spyOn(platform, "initSdk").mockResolvedValue({});
  vi.spyOn(platform, "sdkLogin3").mockResolvedValue({});
  const login = vi.spyOn(platform, "channelLogin");
  for (const answer of answers) login.mockResolvedValueOnce(answer as never);
  const alert = vi.spyOn(platform, "alert").mockImplementation(() => {});
  expect(await logInAccount()).toBe(!complaint);
  expect(alert.mock.calls.flat()).toEqual(complaint ? [complaint] : []);
  // Shows that no attempt is made beyond the listed answers.
  expect(login).toHaveBeenCalledTimes(answers.length);
});

test("A build for mini-games logs in with the account of the messaging app", async () => {
  // Without a pretended runtime, the one in settings can take effect. It is emptied again at the
  // end for the tests that follow.
  pretend({ runtime: undefined });
  settings.runtime = "qqgame";
  vi.spyOn(platform, "initSdk").mockImplementation((done) => done?.(true));
  vi.spyOn(platform, "sdkLogin").mockResolvedValue(account);
  platform.enterMiniGame = async () => ({ type: 1, cdn_url: "https://files.test", loading_img_url: "" });
  expect(await logInAccount()).toBe(true);
  expect(platform.loginData).toBe(account);
  expect(MyConfig.resDir).toBe("https://files.test");
  settings.runtime = "";
});

// 1.0.9 becomes 10009 and 1.0.10 becomes 10010, so the second is newer although it sorts first as
// text. A fourth part and the suffix in 1.0.0_15 do not count. The last rows fail on the protocol,
// the host and the JSON.
test.each([
  ["1.0.9", { version: "1.0.10", remoteUrl: "https://files.test/app/" }, true],
  ["1.2.3", { version: "1.2.3.9", remoteUrl: "https://files.test/app/" }, false],
  ["", { version: "0.0.1", remoteUrl: "https://files.test/app/" }, true],
  ["1.0.0_15", { version: "1.0.0", remoteUrl: "https://files.test/app/" }, false],
  ["1.0.0", { version: "2.0", remoteUrl: "http://files.test/app/" }, false],
  ["1.0.0", { version: "2.0", remoteUrl: "https://elsewhere.test/app/" }, false],
  ["1.0.0", "<html>", false],
])("Whether app version %s is updated by the version file %j", async (version, file, isUpdate) => {
  settings.fileHost = "https://files.test";
  http.fetch = async () => new Response(typeof file === "string" ? file : JSON.stringify(file));
  HotLoadingUI.appVer = version;
  expect(await HotLoadingUI.findUpdate()).toBe(isUpdate);
  if (version === "1.0.9") expect(HotLoadingUI.remoteUrl).toBe("https://files.test/app/10010/");
});

test("The message for a server under maintenance says when it opens", () => {
  // Date counts months from 0, so 2 stands for March and 11 for December.
  expect(openingText(new Date(2024, 2, 3, 9, 5))).toBe("当前服务器将在3月3号 9点5分开启");
  expect(openingText(new Date(2024, 11, 13, 0, 0))).toBe("当前服务器将在12月13号 0点00分开启");
});
