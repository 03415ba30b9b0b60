/*
 * Checks the codec from both sides: the server's functions decode what the client encodes, and the
 * reverse. The first test compares message types with protobufjs; the others cover ids, hooks and
 * failures. Added hooks stay in the module's shared map for later tests.
 */
import { expect, test, vi } from "vitest";
import { faults } from "#engine/errors.ts";
import { filled, reflected } from "#tests/comparison.ts";
import { code, sys } from "#schema/HP_proto.ts";
import { decode, encode } from "#schema/encoding.ts";
import type { Message } from "#schema/message.ts";
import { decodeHooks } from "./decodeHooks.ts";
import { ReceiveMsg } from "./ReceiveMsg.ts";
import { replies } from "./replies.ts";
import { requests } from "./requests.ts";
import { SendMsg } from "./SendMsg.ts";
import { decodeRequest, encodeReply } from "./server.ts";

test("All requests and replies are encoded and decoded exactly as protobufjs does", () => {
  // The set checks a type once, even if several ids share it.
  const messages = new Set<Message>([...Object.values(requests), ...Object.values(replies)]);
  // Without a minimum, empty tables would let the loop pass without checking anything.
  expect(messages.size).toBeGreaterThan(400);
  for (const message of messages) {
    const record = filled(message);
    const body = encode(message, record);
    expect(body).toEqual(reflected(message).encode(record).finish());
    expect(decode(message, body)).toEqual(record);
  }
});

test("A request is encoded by its id, and the server can decode it", () => {
  const body = SendMsg.parseToByteArr({ protoID: code.SHOP_C, data: { Type: 1, ShopId: 3, shop: "x" } })!;
  expect(decodeRequest(code.SHOP_C, body)).toMatchObject({ Type: 1, ShopId: 3, ShopItemId: 0 });
  expect(SendMsg.parseToByteArr({ protoID: sys.HEART_BEAT, data: {} })).toBeNull();
  // `Number` turns the text into 327691, an id without a request type.
  expect(SendMsg.parseToByteArr({ protoID: "0x0005000b", data: { a: 1 } })).toBeNull();
});

test("Decode hooks get a record before the caller does, and a failing hook does not stop the others", () => {
  const report = vi.spyOn(faults, "report").mockReturnValue();
  const fed: number[] = [];
  // Hooks run in the order in which they were added, so this one has to come first to show that
  // the next still runs.
  decodeHooks.add(sys.ERROR_CODE, () => {
    throw new Error("no state yet");
  });
  decodeHooks.add(sys.ERROR_CODE, ({ ErrCode }) => fed.push(ErrCode));
  const record = ReceiveMsg.parseToJson(sys.ERROR_CODE, encodeReply(sys.ERROR_CODE, { ErrCode: 7 }));
  expect([fed, record!.ErrCode, report.mock.calls.length]).toEqual([[7], 7, 1]);
});

test("Replies without a type have no record, and damaged ones fail with their message id", () => {
  // A well-formed body: 8 announces field 1 as a varint, and 1 is its value.
  const body = Uint8Array.of(8, 1);
  expect(ReceiveMsg.parseToJson(code.GUILD_EXIT_C, body)).toBeUndefined();
  expect(ReceiveMsg.parseToJson(code.ACTIVITY_TASK_ACTIVITY_AWARD_ONE_KEY, body)).toBeUndefined();
  expect(ReceiveMsg.parseToJson(code.BUY_VIP_AWARD_C, body)).toEqual([]);
  expect(ReceiveMsg.emptyRecord(code.FRIEND_LIST_C).FriendItem).toEqual([]);
  // 18 announces field 2 with a length, here 9, but no bytes follow.
  expect(() => ReceiveMsg.parseToJson(code.GET_BAG_C, Uint8Array.of(18, 9))).toThrow(
    `message ${code.GET_BAG_C}`,
  );
});
