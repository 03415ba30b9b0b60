/*
 * Checks the price of attacks, the ranges of rewards and which guild bosses count as beaten. The
 * tests put the player's state straight into MyData, which the functions read again at every call,
 * so a new state needs no further step.
 */
import { beforeEach, expect, test } from "vitest";
import { useGame } from "#tests/useGame.ts";
import { MyData } from "#shell/start/MyData.ts";
import { partly } from "#tests/partly.ts";
import { attempts, bandFor, bossNumbered, isDead } from "./bosses.ts";

await useGame();

/** Sets how many free and paid attacks the player has made today. The limits are two free and three paid ones. */
function attacked(free: number, paid: number) {
  const NumData = [
    { type: 17, num: free },
    { type: 18, num: paid },
  ];
  MyData.PlayerInfo = partly({ NumData });
  return attempts();
}

beforeEach(() => {
  // These are the limits that the expectations count with: one free attack made leaves 2 - 1 = 1,
  // and one paid attack leaves 3 - 1 = 2.
  MyData.user = { json: { privilegeData: { 111: 2, 112: 3 } } } as never;
});

test("Attacks on a guild boss are free at first, and then each bought one costs more", () => {
  expect(attacked(1, 0)).toMatchObject({ isFree: true, freeLeft: 1, isOver: false });
  expect(attacked(2, 0)).toMatchObject({ isFree: false, price: 50 });
  expect(attacked(2, 1)).toMatchObject({ paidLeft: 2, price: 80, isOver: false });
  expect(attacked(2, 3)).toMatchObject({ isOver: true });
  // The player may get more free attacks after buying some.
  expect(attacked(1, 3)).toMatchObject({ isFree: true, freeLeft: 1, left: 1, isOver: false });
});

test("Rewards for a guild boss are given by ranges of places, and end at place 20", () => {
  const boss = bossNumbered(1);
  // Place 20 still belongs to the band that it ends, while 25 lies behind the last band and finds
  // none.
  expect([12, 20, 25].map((place) => bandFor(boss, place)?.last)).toEqual([15, 20, undefined]);
});

test("A guild boss without health counts as beaten, like all bosses before it", () => {
  const present = (fbId: number, hp: number) => {
    MyData.myUnionFBInfo = partly({ fbId, hp });
    return [5, 6, 7].map(isDead);
  };
  // Boss 5 is beaten because of its lower number, boss 6 depends on the health, and boss 7 has not
  // been reached.
  expect(present(6, 100)).toEqual([true, false, false]);
  expect(present(6, 0)).toEqual([true, true, false]);
});
