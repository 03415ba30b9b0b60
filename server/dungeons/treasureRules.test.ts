/*
 * Checks the treasure board by handing requests straight to the server's handlers, with no network
 * between. A test makes a player, moves the clock or gives dice, then compares the answers with
 * the expected counts and items. Where a result depends on chance, the cells ahead of the hero are
 * overwritten, the throw is fixed to one cell, or Math.random is replaced for a while.
 */
import { expect, test, vi } from "vitest";
import { FindTreasureEvent } from "#declarations/boards.ts";
import { midnight } from "#declarations/days.ts";
import { code } from "#schema/HP_proto.ts";
import type { Elem } from "#schema/TreasureHunt_proto.ts";
import type { Player } from "#server/core/Player.ts";
import { act, addAccount } from "#server/core/players.ts";
import type { Session } from "#server/core/Session.ts";
import { moveClock, now } from "#server/core/time.ts";
import "#server/main.ts";
import { amountOf, give } from "#server/services/goods.ts";
import { giveDice } from "./treasure.ts";

const { EMPTY, HERO_EXP, BUFF1, BUFF2, BUFF3, BUFF4, DRAW_AWARD, SPECIAL_DICE, REWARD_BOX1 } =
  FindTreasureEvent;
const [bars, coins, heroExp] = [1001, 1002, 1014];
const hour = 3600;

function withRole(account: string): Player {
  const player = addAccount(account);
  player.info.genTime = now();
  return player;
}
const boardOf = (player: Player) => act(player, code.PUSH_TREASURE_HUNT_INFO, {});
/**
 * With isRemote 1 the hero goes exactly one cell, while 0 leaves the number to Math.random.
 */
const roll = (player: Player, isRemote = 0) => act(player, code.TREASURE_HUNT_DICE, { isRemote });

test("Dice come at midnight and noon, and a limited number can be bought each day", () => {
  const player = withRole("saver");
  const buy = (count: number) => act(player, code.TREASURE_HUNT_BUY_DICE, { count });
  // Sets the clock to one in the morning, so that the next twelve hours pass noon but no midnight.
  moveClock(midnight(now()) + 25 * hour - now());
  const begun = boardOf(player).diceCount!;
  moveClock(12 * hour);
  expect(boardOf(player).diceCount).toBe(begun + 5);
  give(player, `10000_${bars}_200`);
  const before = amountOf(player, bars);
  expect(buy(3)).toMatchObject({ diceCount: begun + 8, boughtDice: 3 });
  expect(amountOf(player, bars)).toBe(before - 60);
  // Three are bought already, so three more would make six, above the five that a day allows.
  for (const count of [3, 0, -3]) expect(() => buy(count), `${count} more`).toThrow();
  moveClock(12 * hour);
  // The supply at midnight adds 5 and the purchase 5, so begun + 8 becomes begun + 18. The
  // purchases of the day before no longer count.
  expect(buy(5)).toMatchObject({ diceCount: begun + 18, boughtDice: 5 });
  moveClock(2 * 24 * hour);
  // Two days bring four supplies of 5, but these fill the stock only up to 30.
  expect(boardOf(player)).toMatchObject({ diceCount: 30, boughtDice: 0 });
  giveDice(player, 5);
  moveClock(24 * hour);
  expect(boardOf(player).diceCount, "what is more than the supply is kept").toBe(35);
});

test("Each kind of cell on the treasure board has its own effect", () => {
  const player = withRole("walker");
  const pushed = new Map<number, any>();
  player.session = { push: (id: number, record: object) => pushed.set(id, record) } as unknown as Session;
  giveDice(player, 10);
  /** The next cells, starting with the one in front of the hero. */
  const lay = (...events: FindTreasureEvent[]) => {
    // Works on the server's own cells, which the answer contains, so the change holds for the next
    // throw. The cells must already exist that far ahead of the hero.
    const { map, location } = boardOf(player);
    for (const [index, tiggerId] of events.entries())
      (map as Elem[]).find(({ id }) => id === location! + 1 + index)!.elem = [
        { index: 0, tiggerId, items: [] },
      ];
  };
  const found = (id: number, quantity: number) => [{ id, type: 10_000, quantity }];

  lay(HERO_EXP, BUFF1, EMPTY, SPECIAL_DICE, BUFF4);
  expect(roll(player, 1).item).toEqual(found(heroExp, 50_000));
  expect(roll(player, 1)).toMatchObject({ item: [], buffPromote: 2 });
  // The empty cell holds 500 coins, and the two steps of the bonus add a tenth each: 500 × 1.2 =
  // 600.
  expect(roll(player, 1).item).toEqual(found(coins, 600));
  expect(roll(player, 1)).toMatchObject({ remoteDiceCount: 8 });
  expect(roll(player, 1)).toMatchObject({ doubleTimes: 2, diceCount: 15, exp: 25 });

  const random = vi.spyOn(Math, "random").mockReturnValue(0);
  lay(HERO_EXP, REWARD_BOX1, BUFF2, EMPTY, EMPTY);
  // The multiplier of BUFF4 is five: 5 × 50,000 = 250,000. One of its two uses is then left.
  expect(roll(player)).toMatchObject({ item: found(heroExp, 250_000), doubleTimes: 1, diceCount: 14 });
  expect(roll(player).item, "chests are not multiplied").toHaveLength(2);
  expect(roll(player)).toMatchObject({ isFreetimes: 3, diceCount: 12 });
  // On a die with six sides, 0.2 × 6 = 1.2 falls into the second part, which is a 2.
  random.mockReturnValue(0.2);
  expect(roll(player), "an even number is free").toMatchObject({ isFreetimes: 2, diceCount: 12 });
  random.mockRestore();

  lay(BUFF3, HERO_EXP, SPECIAL_DICE, EMPTY, HERO_EXP, BUFF4);
  const { location, remoteDiceCount } = boardOf(player);
  // One step reaches the charge, which carries the hero five cells further, onto BUFF4. The cells
  // between give their goods, two times 50,000 and 600 coins.
  expect(roll(player, 1)).toMatchObject({ location: location! + 6, item: [], doubleTimes: 2 });
  expect(pushed.get(code.TREASURE_HUNT_ROLL_POINT)).toEqual({ rollPoint: 1 });
  expect(pushed.get(code.TREASURE_HUNT_CHARGE).item).toEqual([
    ...found(heroExp, 100_000),
    ...found(coins, 600),
  ]);
  expect(boardOf(player).remoteDiceCount, "events on the way do not happen").toBe(remoteDiceCount! - 1);

  const draw = () => act(player, code.TREASURE_HUNT_TURN_TABLE, {}).itemId;
  expect(draw).toThrow();
  lay(DRAW_AWARD);
  roll(player, 1);
  // The list is requested before the draw, because arguments are evaluated after the expression
  // they are passed to.
  expect(act(player, code.TREASURE_HUNT_TURN_TABLE_INFO, {}).itemId).toContain(draw());
  expect(draw, "once").toThrow();
});

test("Fifty throws earn a lucky compass, whose rewards stay the same until one is chosen", () => {
  const player = withRole("sailor");
  giveDice(player, 100);
  const offer = () => act(player, code.TREASURE_HUNT_LUCKY_COMPASS_INFO, {}).items!;
  const choose = (awardId: number) => act(player, code.TREASURE_HUNT_LUCKY_COMPASS, { awardId });
  for (let count = 0; count < 49; count++) roll(player, 2);
  expect(offer).toThrow();
  roll(player, 2);
  const offered = offer();
  expect(offer()).toEqual(offered);
  expect(new Set(offered.map(({ id }) => id)).size).toBe(4);
  // Rewards are chosen by their index, so the four offered have the numbers 0 to 3.
  expect(() => choose(4)).toThrow();
  const { id, quantity } = offered[3]!;
  const before = amountOf(player, id!);
  expect(choose(3)).toMatchObject({ compassTimes: 0 });
  expect(amountOf(player, id!)).toBe(before + quantity!);
  expect(() => choose(3)).toThrow();
});
