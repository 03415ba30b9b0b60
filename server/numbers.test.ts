/*
 * Sends requests from both message sets to a running server with extreme numbers in their fields
 * and checks that the player's stock never grows, apart from a list of expected rewards. Each
 * message becomes a pair of its id and a function that builds the request from one number. All
 * requests come from the same player, whose goods change along the way, so the amounts are read
 * again before each request.
 */
import { expect, test, vi } from "vitest";
import { item } from "#assets/tables/item.ts";
import { olderMessages } from "#assets/tables/netProtoConfig.ts";
import { ShowItemType } from "#declarations/items.ts";
import { requests } from "#net/codec/requests.ts";
import type { MessageId } from "#net/messages.ts";
import { NetConst } from "#net/older/NetConst.ts";
import type { Fields, OlderMessage } from "#net/older/olderMessage.ts";
import { Kind } from "#schema/kinds.ts";
import { Layout, type Message } from "#schema/message.ts";
import { code } from "#schema/HP_proto.ts";
import { handlerOf } from "#server/core/answers.ts";
import { accountOf } from "#server/core/players.ts";
import { outcome, TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { amountOf, give } from "#server/services/goods.ts";

const server = useServer();

/** The rewards of these requests do not depend on the numbers that the client sends. */
const rewards: readonly MessageId[] = [
  code.GET_PASS_AWARD,
  code.BUY_WAR_BREAK,
  code.GET_GUIDE_AWARD,
  code.MAIN_FB_FIGHT_C,
  code.MAIN_FB_ON_HOOK_C,
  code.MAIN_FB_QUICK_C,
  code.ACTIVITY_202_REWARD_C,
  NetConst.GW_CLIENT_VISIT_INSTRUCTOR,
];

type Fill = (number: number) => object;

/** Fills all numeric values of a request with the same number. */
const filled =
  (layout: Layout): Fill =>
  (number) =>
    Object.fromEntries(
      layout.ready().fields.map(({ name, kind, isList, layout: inner }) => {
        // Fields with a layout of their own are filled the same way, one level deeper. Byte fields
        // stay empty.
        const value = inner ? filled(inner)(number) : kind === Kind.bytes ? new Uint8Array() : number;
        return [name, isList ? [value] : value];
      }),
    );

/** The same for the older message set. Small fields get the lowest bits. */
const filledOlder =
  (fields: Fields): Fill =>
  (number) => {
    const valueOf = (type: Fields[string]): unknown => {
      if (Array.isArray(type)) return [valueOf(type[0])];
      if (typeof type === "object") return filledOlder(type as Fields)(number);
      // "uint8" gives "u" and "8", "int16" gives an empty string and "16". Other types don't
      // match, which leaves bits undefined.
      const [, unsigned, bits] = /^(u?)int(8|16|32)$/.exec(type as string) ?? [];
      if (!bits) return type === "string" ? String(number) : number;
      // Wraps the number as the field's width would: -1 becomes 255 as uint8 but stays -1 as int8,
      // and 1,000,000 becomes 64 in either.
      return Number(
        unsigned ? BigInt.asUintN(Number(bits), BigInt(number)) : BigInt.asIntN(Number(bits), BigInt(number)),
      );
    };
    return Object.fromEntries(Object.entries(fields).map(([name, type]) => [name, valueOf(type)]));
  };

const messages: readonly (readonly [id: MessageId, fill: Fill])[] = [
  ...Object.entries(requests).map(
    ([id, message]) => [Number(id), filled(Layout.of(message as Message))] as const,
  ),
  ...Object.entries(olderMessages as Readonly<Record<string, OlderMessage>>).map(
    ([id, { request = {} }]) => [id as NetConst, filledOlder(request)] as const,
  ),
];

test("No request makes a player richer through negative or huge numbers", async () => {
  const failed = vi.spyOn(console, "error");
  const client = await TestClient.join(server.port, "greedy");
  // The ids of the item table, and also 1001 to 1060.
  const things = [
    ...item.rows.map(({ id }) => id),
    ...Array.from({ length: 60 }, (_, index) => 1001 + index),
  ];
  const player = accountOf("greedy")!;
  // With a large stock, requests that cost something can get past the payment to the part that
  // gives goods.
  give(
    player,
    things.map((itemID) => ({ type: ShowItemType.ItemType_2, itemID, count: 90_000 })),
  );
  const richer = new Set<MessageId>();
  for (const number of [-1, 1_000_000, 2 ** 31 - 1])
    for (const [id, fill] of messages) {
      if (!handlerOf(Number(id)) || id === code.LOGIN_C) continue;
      const before = things.map((thing) => amountOf(player, thing));
      await outcome(client.ask(id, fill(number) as never));
      // The negated comparison also catches an amount that has become NaN, which a plain "greater
      // than" would miss.
      if (things.some((thing, index) => !(amountOf(player, thing) <= before[index]!))) richer.add(id);
    }
  const wrong = [...richer].filter((id) => !rewards.includes(id));
  // Shows a readable name in a failure where there is one for the number, otherwise the id itself.
  expect(wrong.map((id) => code[Number(id)] ?? id)).toEqual([]);
  expect(failed.mock.calls).toEqual([]);
});
