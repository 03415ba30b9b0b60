import { afterAll, expect, test, vi } from "vitest";
import { GameEvent } from "#declarations/GameEvent.ts";
import { code } from "#schema/HP_proto.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { turnActivity } from "#server/activities/calendar.ts";
import { accountOf, act } from "#server/core/players.ts";
import { moveClock } from "#server/core/time.ts";
import { heroOf, removeHeroes } from "#server/heroes/heroes.ts";
import "#server/main.ts";
import { give } from "#server/services/goods.ts";
import { Line } from "#tests/Line.ts";

type Page = typeof import("#tests/page.ts");

const account = "anna";
/** A hero, medals with the stones to refine five of them, and a box that opens four times within two hours. */
const goods = "60000_10302_1,70000_1_7,30000_20031_5,90000_30003_1";
const [uses, filling] = [4, 2 * 3600];

afterAll(() => void vi.unstubAllGlobals());

/** What a page knows of things that can be used up. */
async function known({ litDots }: Page) {
  const { serviceNamed } = await import("#shell/start/services.ts");
  const idsIn = (records: ReadonlyMap<string, unknown>) => [...records.keys()].toSorted();
  return {
    heroes: idsIn(serviceNamed("NewCardService").cards),
    medals: idsIn(serviceNamed("NewMedalService").medals),
    boxes: idsIn(serviceNamed("BagService").specialItems),
    hasFreeSpin: litDots().includes("V_ACTIVE_403_1"),
  };
}

test("After a lost connection, a page knows what was used up, like one that logs in anew", async () => {
  vi.stubGlobal("WebSocket", Line);
  Line.latency = 0;
  turnActivity(403, true);
  const page: Page = await import("#tests/page.ts");
  await page.enterCity(account, "安娜");
  const player = accountOf(`108_1_${account}`)!;
  give(player, goods);
  moveClock(filling);
  await page.run(1000);
  const { heroes, medals, boxes, hasFreeSpin } = await known(page);
  expect([medals.length, boxes.length, hasFreeSpin]).toEqual([7, 2, true]);

  // The server still carries out some requests, but nothing reaches the page any more.
  const line = Line.latest;
  line.dead = true;
  removeHeroes(player, [heroOf(player, heroes[0]!)]);
  act(player, code.RUNE_COMPOUND_C, { runeIds: medals.slice(0, 5) });
  for (let use = 0; use < uses; use++) act(player, code.USE_SPECIAL_ITEM, { uuid: boxes[1]!, useType: 1 });
  act(player, code.ACTIVITY_403_DRAW, { num: 1 });

  // The next connection is lost as well, in the middle of the login.
  EventMgr.once(code.RUNE_SYNC_S, () => Line.latest.cut(), {});
  const onBack = vi.fn();
  EventMgr.once(GameEvent.LOGINED, onBack, {});
  line.cut();
  while (!onBack.mock.calls.length) await page.run(1000);
  const after = await known(page);
  expect(after.heroes).toEqual(heroes.slice(1));
  page.leave();

  vi.resetModules();
  const newPage: Page = await import("#tests/page.ts");
  await newPage.enterCity(account);
  expect(after).toEqual(await known(newPage));
  newPage.leave();
});
