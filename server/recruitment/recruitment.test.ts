/*
 * Plays the recruitment through the real client and server code in one process, joined by `Line`
 * in place of a WebSocket. The setup logs in and creates a role, and the long test then repeats
 * ten draws through the result window, with random taps, refusals and a cut connection, before it
 * compares the heroes on both sides. The remaining tests call `payDraws` directly on players of
 * their own and check what is left in the bag.
 */
import { afterAll, beforeAll, expect, test, vi } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { card } from "#assets/tables/card.ts";
import { draw } from "#assets/tables/draw.ts";
import { SUMMON_TYPE } from "#declarations/heroes.ts";
import { frames } from "#engine/frames.ts";
import type { Stage } from "#engine/Stage.ts";
import { MyClient } from "#net/MyClient.ts";
import { net } from "#net/net.ts";
import { isDrawing } from "#recruitment/RecruitmentService.ts";
import { SummonIngView } from "#recruitment/result/SummonIngView.ts";
import { DrawType } from "#schema/Const_proto.ts";
import { HP_proto } from "#schema/schema.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { MyData } from "#shell/start/MyData.ts";
import { logger } from "#shell/util/log.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { passTime } from "#tests/useLayouts.ts";
import { everybody } from "#server/core/everybody.ts";
import { Line } from "#tests/Line.ts";
import { Player } from "#server/core/Player.ts";
import { amountOf, bagOf, give } from "#server/services/goods.ts";
import { heroesOf } from "#server/heroes/heroes.ts";
import { tellPlayer } from "#server/services/player.ts";
import { progressOf } from "#server/tasks/deeds.ts";
import { payDraws } from "./recruitment.ts";
import "#server/main.ts";
import "#heroes/bag/HeroBagService.ts";

const { LOGIN_C, ROLE_CREATE_C } = HP_proto.code;

let stage: Stage;
/**
 * Errors are collected instead of printed, and the long test checks them at its end.
 */
const errors: string[] = [];

beforeAll(async () => {
  for (const kind of ["log", "info"] as const) vi.spyOn(logger, kind).mockReturnValue();
  vi.spyOn(logger, "error").mockImplementation((text) => void errors.push(String(text)));
  Line.latency = 0;
  // Must be in place before the client enters, since it opens its connection then.
  vi.stubGlobal("WebSocket", Line);
  stage = await useGame("SummonIngView");
  Object.assign(MyData, { serverDomain: "localhost", serverPort: 1 });
  net.regDataUpdateEvent();
  const client = MyClient.inst;
  // Replaces the client's own login with a bare request, so no login window or account is needed.
  client.login = (done) => client.rpc(LOGIN_C, { Puid: "recruiter" }, () => done(true));
  await new Promise<void>((done) => client.enter(() => done()));
  await new Promise<void>((done) => client.rpc(ROLE_CREATE_C, { RoleName: "rita" }, () => done()));
  await vi.waitUntil(() => NewCardService.instance.getCardsLength());
});
afterAll(() => {
  MyClient.inst.autoCnnSign = MyClient.inst.enableError = false;
  MyClient.inst.close();
});

const { NORMAL_10 } = SUMMON_TYPE;
const chance = (limit: number) => Math.floor(Math.random() * limit);
const answers = async () => vi.waitUntil(() => !isDrawing(), { interval: 1, timeout: 10_000 });
const starOf = (id: number) => card.rows.find((row) => row.id === id)!.initStar;

/** The player looks at the results and taps at random moments until all cards are shown. */
async function lookAt(view: SummonIngView): Promise<void> {
  do {
    // Runs 1 to 40 frames of 40 ms, so the tap lands at a different point of the animation each
    // time.
    for (let frame = chance(40); frame >= 0; frame--) frames.step(40);
    if (!view.isPlaying) return;
    stage.touches.begin(320, 1120);
    stage.touches.end(320, 1120);
    await passTime(40);
  } while (view.isPlaying);
}

test("In 1,000 draws with random taps, no hero is lost or doubled", { timeout: 60_000 }, async () => {
  const player = everybody()[0]!;
  // This is the server's live map, so it shows the new heroes later. The ids in `before` are a
  // copy and stay as they are.
  const owned = heroesOf(player).byId;
  const before = new Set(owned.keys());
  give(player, "30000_20004_1000");
  // Enough for the 1,000 drawn heroes and the few the player starts with.
  const room = 1060;
  Object.assign(player.info, { buyCardGridNum: 200, cardMaxCount: room });
  tellPlayer(player);
  net.randomCard(NORMAL_10, ({ ShowItems }) => FairyGUI.open(["SummonIngView", ShowItems, NORMAL_10, []]));
  await answers();
  await passTime(100);
  const view = FairyGUI.getOpenUI("SummonIngView")[0] as SummonIngView;
  await lookAt(view);
  // The first ten draws were made above, so 99 rounds bring the total to 1,000.
  for (let time = 1; time < 100; time++) {
    expect(view.btnAgain.touchable).toBe(true);
    if (time % 10 === 0) {
      // Only the server knows that there is no more room.
      player.info.cardMaxCount = 0;
      FairyGUI.click(view.btnAgain);
      await answers();
      // A refused draw must stop the continuation and leave the button usable. The click after
      // this block then makes the real draw of the round.
      expect([view.isContinue, view.btnAgain.touchable]).toEqual([false, true]);
      player.info.cardMaxCount = room;
    }
    FairyGUI.click(view.btnAgain);
    // A request on a lost connection is answered on the next one.
    if (time === 50) setTimeout(() => Line.latest.cut());
    await answers();
    expect(view.cardData).toHaveLength(10);
    await lookAt(view);
  }
  const drawn = [...owned.values()].filter(({ Id }) => !before.has(Id));
  expect(drawn).toHaveLength(1000);
  const known = NewCardService.instance.getCards().map(({ id }) => id);
  // A hero missing on the client or listed twice there would make the sorted ids differ.
  expect(known.toSorted()).toEqual([...owned.keys()].toSorted());
  // A refused or repeated request that took tickets would change this amount.
  expect(bagOf(player).get(20_004)).toBe(10);
  // Every second series of ten draws gives no good hero.
  expect(progressOf(player, "plainTens")).toBeGreaterThan(10);
  for (const star of [1, 2, 3, 4, 5]) {
    const rows = draw.rows.filter((row) => row.type === DrawType.ORDINARY && row.star === star);
    const rate = rows.reduce((sum, row) => sum + Number(row.rate), 0);
    const count = drawn.filter(({ DefId }) => starOf(DefId) === star).length;
    // The results are random, so five standard deviations are allowed, plus one. For a rate of 0.1
    // the expected count is 100 and the difference must stay below about 48.4. For a rate of 0 the
    // count must be exactly 0.
    expect(Math.abs(count - 1000 * rate)).toBeLessThan(5 * Math.sqrt(1000 * rate * (1 - rate)) + 1);
  }
  // The animations are made by the build, so they are missing here. Everything else must work without them.
  expect(errors.filter((text) => !text.startsWith("The skeleton"))).toEqual([]);
});

// Both lists hold the amounts of 20005, 20008 and gold bars (1001), before and after. In the
// second case, 5 tickets pay half of the draws and 5 × 200 bars the rest, which leaves 200 of
// 1200. In the third, 3 tickets and 7 × 200 bars leave 3600.
test.each([
  ["ten tickets of one kind", [12, 3, 5000], [2, 3, 5000]],
  ["gold bars for the missing contracts", [5, 0, 1200], [0, 0, 200]],
  ["gold bars for the missing contracts, as the player was asked", [3, 12, 5000], [0, 12, 3600]],
  ["tickets of the other kind, where gold bars are too few", [3, 12, 1000], [3, 2, 1000]],
  ["everything together", [3, 4, 700], [0, 0, 100]],
  ["gold bars alone, for the price of nine", [0, 3, 1800], [0, 3, 0]],
  ["too little", [0, 0, 1799], [0, 0, 1799]],
])("Payment for ten high draws: %s", (_, had, left) => {
  const player = new Player(99, "payer");
  // Removes what a new player starts with, so that the amounts are exactly those of the case.
  bagOf(player).clear();
  const kinds = [20_005, 20_008, 1001];
  for (const [index, id] of kinds.entries()) {
    if (had[index]) give(player, `${id === 1001 ? 10_000 : 30_000}_${id}_${had[index]}`);
  }
  const pay = () => payDraws(player, DrawType.ADVANCED, 10);
  // Equal lists mark a case that must be refused. The last check then also proves that nothing was
  // taken.
  if (String(had) === String(left)) expect(pay).toThrow();
  else pay();
  expect(kinds.map((id) => amountOf(player, id))).toEqual(left);
});

test("Ten high draws for gold bars are half price once, after the player has unlocked the offer", () => {
  const player = new Player(98, "saver");
  bagOf(player).clear();
  give(player, "10000_1001_10000");
  // The steps share one player and depend on their order: level 1 is too low for the offer, the
  // first payment at level 15 uses it up, and the next one costs the full price again.
  const prices = [1, 15, 15].map((level) => {
    player.info.level = level;
    const before = amountOf(player, 1001);
    payDraws(player, DrawType.ADVANCED, 10);
    return before - amountOf(player, 1001);
  });
  expect(prices).toEqual([1800, 900, 1800]);
});
