import { afterAll, expect, test, vi } from "vitest";
import { Skin } from "#assets/tables/Skin.ts";
import { day, midnight } from "#declarations/days.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { DrawType } from "#schema/Const_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { followUp } from "#server/core/answers.ts";
import { Line } from "#tests/Line.ts";
import { accountOf, act } from "#server/core/players.ts";
import { Replies } from "#server/core/Replies.ts";
import { moveClock, now } from "#server/core/time.ts";
import "#server/main.ts";
import { giveSkin } from "#server/heroes/heroSkins.ts";
import { amountOf, give, take } from "#server/services/goods.ts";
import { redDotsOf } from "#server/services/redDots.ts";
import { tellOfFreeGold } from "#server/shop/shop.ts";

const morning = 10 * 3600;
const account = "anna";
/** The client adds its platform and server to the name of the account. */
const player = () => accountOf(`108_1_${account}`)!;
const say = (m_strMsg: string) =>
  act(player(), code.SEND_CHAT_C, { m_strMsg, m_nType: 0, m_nChannle: 0, m_nChatObjId: 0, m_sShareData: [] });

const storage = "#shell/util/GameLocalStorage.ts";

afterAll(() => {
  vi.doUnmock(storage);
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

/** Opens a second page, logs in there and returns its red dots. The first page continues undisturbed. */
async function dotsOfNewLogin(): Promise<string[]> {
  const { session, replies } = player();
  const told = [...redDotsOf(player())];
  Object.assign(player(), { session: null, replies: new Replies() });
  vi.resetModules();
  const page = await import("#tests/page.ts");
  // An advertisement may open by itself.
  await page.enterCity(account, "", ["Home", "AdvertisingView"]);
  page.leave();
  player().session!.player = null;
  Object.assign(player(), { session, replies });
  redDotsOf(player()).clear();
  for (const dot of told) redDotsOf(player()).add(dot);
  return page.litDots();
}

/** The dots of a red packet with money are on for a few seconds only, and the last dot is not visible. */
const leftOut = ["V_RED_GET", "V_RED_1", "M_ACTIVITY_SUMMARY"];

test("The red dots of an open page always match those of a new login", async () => {
  // Only the test moves the clock. It begins in the morning.
  vi.spyOn(Date, "now").mockReturnValue(Date.now());
  moveClock(midnight(now()) + day + morning - now());
  vi.stubGlobal("WebSocket", Line);
  Line.latency = 0;
  // Both pages run on the same device.
  const device = await import("#shell/util/GameLocalStorage.ts");
  vi.doMock(storage, () => device);
  const page = await import("#tests/page.ts");
  await page.enterCity(account, "安娜", page.allScreens());

  const differing = async () => {
    // The server reports changes after the next message of the page, for example a heartbeat.
    followUp(player());
    tellOfFreeGold();
    await page.run(6000);
    const [own, wanted] = [page.litDots(), await dotsOfNewLogin()];
    const without = (dots: string[], known: string[]) =>
      dots.filter((dot) => !known.includes(dot) && !leftOut.includes(dot));
    return { lit: without(own, wanted), dark: without(wanted, own) };
  };
  const none = { lit: [], dark: [] };

  for (const word of ["s_add_10000_1004_2000000", "s_stage_120"]) say(word);
  for (const drawType of [DrawType.ORDINARY, DrawType.ADVANCED])
    act(player(), code.DRAW_C, { drawType, isTen: 0, isFree: 1, campId: 0, cardId: "0", isDiamond: 0 });
  giveSkin(player(), Skin.rows.at(-1)!.id);
  expect(await page.tourCity()).toContain("ArenaMainView");
  expect(await differing()).toEqual(none);
  // The player has not looked at the new things yet.
  expect(page.litDots()).toEqual(expect.arrayContaining(["V_HERO_SKIN", "V_CHANGE_HEAD"]));

  // The next day, and a new week.
  for (const days of [1, 5]) {
    moveClock(midnight(now()) + days * day - now());
    expect(await differing()).toEqual(none);
  }

  const gold = `10000_${MoneyType.GOLD}_${amountOf(player(), MoneyType.GOLD)}`;
  take(player(), gold);
  expect(await differing()).toEqual(none);
  give(player(), gold);
  expect(await differing()).toEqual(none);
});
