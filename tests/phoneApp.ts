import type { Page } from "playwright-core";

/** The operator's address in the build for tests. */
export const operatorHost = "https://operator.test";

/**
 * Replaces the phone app's part of the page. The player is logged in, on a channel that first asks him to accept the
 * terms.
 */
const nativePart = `
  const answers = {
    zarvo_login: ["zarvo_loginResult", '{"uid":77,"token":"from the app","deviceId":"phone"}'],
    sendToNative: ["sendToVersion", "1.0.0_15"],
    sendToJavaGetBarHeight: ["sendToJsStateBarHeight", "0"],
  };
  globalThis.nativePart = {
    call(name, text) {
      if (name === "zarvo_setInfo") globalThis.role = text.split("|");
      if (name in answers) setTimeout(() => globalThis.fromNative(...answers[name]));
    },
  };`;

/** The role that was last reported to the phone app. */
export async function roleOf(page: Page): Promise<{ id: string; name: string; server: string }> {
  const [, id, name, , , server] = await page.evaluate<string[]>("globalThis.role");
  return { id, name, server };
}

const names = ["银河之心", "烈焰山谷", "极北之地"];

/** Lets a page run as in the phone app. The operator has three servers and knows where this player has played. */
export async function asPhoneApp(page: Page, player: number): Promise<void> {
  await page.addInitScript({ content: nativePart });
  const recent = new Set<number>();
  await page.route(`${operatorHost}/**`, async (route) => {
    const { searchParams } = new URL(route.request().url());
    const { port } = new URL(page.url());
    const servers = names.map((name, index) => ({
      sid: 30_001 + index,
      name,
      addr: "127.0.0.1",
      port: Number(port),
      status: index + 1,
      time: index,
    }));
    const form = new URLSearchParams(route.request().postData() ?? "");
    if (searchParams.get("method") === "login") recent.add(Number(form.get("server_id")));
    const replies: Record<string, object> = {
      channelLogin: { uid: player, puid: 7, pid: 36, pkId: 1, token: "from the operator" },
      getPlayServerList: {
        recent: servers.filter(({ sid }) => recent.has(sid)),
        lpage: servers,
        maxid: servers.length,
        notice: { id: 5, content: "新英雄降临！" },
      },
    };
    await route.fulfill({
      headers: { "Access-Control-Allow-Origin": "*" },
      json: { code: 0, msg: "", data: replies[searchParams.get("method")!] ?? {} },
    });
  });
}
