/*
 * Pins the wire format of messages from both sides. Encoding is compared byte for byte with fixed
 * hex text, while decoding is fed hand-written bodies, including reordered, repeated, unknown and
 * truncated ones. The tests also cover what happens after a failure, because the encoder keeps one
 * writer between calls.
 */
import { expect, test } from "vitest";
import { decode, encode } from "./encoding.ts";
import { type Message, required } from "./message.ts";
import * as schema from "./schema.ts";
import { Uint64 } from "./Uint64.ts";

const hex = (bytes: Uint8Array) => Array.from(bytes, (byte) => byte.toString(16).padStart(2, "0")).join(" ");
/**
 * Needs at least one byte: an empty text would split into one empty piece and give a single 0
 * byte, so empty bodies are passed as `new Uint8Array()`.
 */
const bytes = (text: string) => Uint8Array.from(text.split(" "), (byte) => parseInt(byte, 16));

const { AllianceBattle_proto, CsBattle_proto, DrawOpr_proto, EquipNewOpr_proto, EquipOpr_proto } = schema;
const { Activity_proto, Battle_proto, GameTitle_proto, MultiElite_proto } = schema;
const { Champion_proto, Player_proto, SealKing_proto, Shop_proto, WarBreakLv2_proto } = schema;

// The bytes have to be exactly what the server expects.
test.each<[encoded: string, message: Message, values: object]>([
  // Required fields are always written. Optional ones are written if a value is given, even if it is 0.
  [
    "08 01 10 01 18 00 20 00 2a 01 30",
    DrawOpr_proto.HPDraw,
    { drawType: 1, isFree: 1, campId: 0, cardId: "0" },
  ],
  ["08 02 18 03", EquipNewOpr_proto.HPEquipCompound, { CompoundType: 2, part: 3, EquipId: null }],
  [
    "08 01 10 b1 09 20 05",
    EquipNewOpr_proto.HPEquipCompound,
    { CompoundType: 1, EquipId: 1201, compoundNum: 5 },
  ],
  ["08 00 18 00", Activity_proto.HPActivitySevenDayInfo, {}],
  ["22 00", Activity_proto.HPSuperGifts, {}],
  ["38 00", SealKing_proto.HPPushSealKingInfo, {}],
  ["08 00 10 00 18 01", WarBreakLv2_proto.HPGetPassAward, { isGetAll: 1 }],
  ["", DrawOpr_proto.HPDrawRefresh, { unknown: 1 }],
  // Defaults other than 0.
  ["08 01 12 00", CsBattle_proto.OPCSRegisterGS, {}],
  ["08 00 10 01 18 00 20 00 2a 00 32 00", AllianceBattle_proto.AFUnit, {}],
  ["", Battle_proto.HPSkipArenaFight, {}],
  ["08 01", Battle_proto.HPSkipArenaFight, { version: 1 }],
  ["10 00", MultiElite_proto.MultiEliteBattleResult, {}],
  // A number may be given for a text or a 64-bit value. Negative numbers take ten bytes.
  ["08 b5 10 12 02 31 35 18 01", EquipNewOpr_proto.HPEquipDress, { EquipId: 2101, CardId: 15, Type: 1 }],
  ["08 80 80 80 80 10", EquipOpr_proto.HPEquipLock, { EquipId: 2 ** 32 }],
  ["08 80 80 80 80 10", EquipOpr_proto.HPEquipLock, { EquipId: new Uint64(0, 1) }],
  ["08 ff ff ff ff ff ff ff ff ff 01", EquipOpr_proto.HPEquipLock, { EquipId: -1 }],
  ["08 ff ff ff ff ff ff ff ff ff 01", GameTitle_proto.GameTitleUseResp, { id: -1 }],
  // Fields are written in the order of their numbers, and each element of a list separately.
  ["10 03 10 00 18 07", DrawOpr_proto.HPInfiniteDrawRet, { num: 7, RewardInfo: [3, 0] }],
])("The encoded bytes of a message are exactly: %s", (encoded, message, values) => {
  // Each tag is the field number times 8 plus the wire type, so 2a is field 5 with a length before
  // its content. Numbers are stored seven bits at a time, lowest first: 2101 is 16 * 128 + 53,
  // which gives b5 10.
  expect(hex(encode(message, values))).toBe(encoded);
});

test("A number that does not fit is refused with the name of its field", () => {
  const Fields = () => ({ id: required.int32(1), count: required.uint32(2), money: required.int64(3) });
  // The largest values of both 32-bit types must still pass. The time in milliseconds is far
  // beyond 32 bits, but fits the 64-bit field and comes back as a Uint64.
  const most = { id: 2 ** 31 - 1, count: 2 ** 32 - 1, money: Date.UTC(2026, 0) };
  expect(decode(Fields, encode(Fields, most))).toMatchObject({ ...most, money: Uint64.Create(most.money) });
  // Only the named field gets a bad value. The others are missing and are written as their
  // defaults, so the error can come from that field alone.
  for (const [name, value] of [
    ["id", Date.UTC(2026, 0)],
    ["id", 0.5],
    ["id", NaN],
    ["count", -1],
    ["money", 1.5],
  ] as const)
    expect(() => encode(Fields, { [name]: value })).toThrow(`"${name}" is of the type`);
});

test("Missing fields are read as their defaults, and unknown fields are skipped", () => {
  expect(decode(Champion_proto.AFUnit, new Uint8Array()).Group).toBe(Champion_proto.FightGroup.GROUP_32);
  expect(decode(SealKing_proto.PushFightReport, bytes("0a 02 08 01")).battleInfo.infos).toBe("");

  const item = decode(Shop_proto.ShopItemInfo, bytes("08 05"));
  expect(item).toMatchObject({ Id: 5, ItemInfo: { ItemId: 0 }, BuyPrice: null, LeftTimes: -1 });
  // Calling a message function yields a record of its defaults, which must match what decoding
  // fills in for missing fields.
  expect(Shop_proto.ShopItemInfo()).toEqual({ ...item, Id: 0 });
});

// All bodies carry the same content as 10 03 10 00 18 07. List elements add up wherever they
// stand, whereas for a single field the last value wins, so 7 replaces 5. The tag 7a is field 15
// with a length, and its one byte is skipped.
test.each([
  ["a list in two parts", "10 03 18 07 10 00"],
  ["fields in another order", "18 07 10 03 10 00"],
  ["a field twice", "18 05 10 03 10 00 18 07"],
  ["an unknown field before the others", "7a 01 00 10 03 10 00 18 07"],
])("A message with %s is read correctly", (_, body) => {
  expect(decode(DrawOpr_proto.HPInfiniteDrawRet, bytes(body))).toMatchObject({ num: 7, RewardInfo: [3, 0] });
});

test("64-bit values are read in full, also negative ones", () => {
  // Gold takes five bytes, the last being 16 shifted by 28 bits, hence 2^32. Coin has all 64 bits
  // set: its low word is read as 4294967295 and its high word stays -1, which add up to -1.
  const { Gold, Coin } = decode(
    Player_proto.PlayerInfo,
    bytes("10 80 80 80 80 10 18 ff ff ff ff ff ff ff ff ff 01"),
  );
  expect([Number(Gold), Number(Coin), String(Coin)]).toEqual([2 ** 32, -1, "-1"]);
});

test("A body that ends too early or whose parts overlap is refused", () => {
  const { CardInfo, HPCardInfoSync } = schema.Card_proto;
  const body = encode(HPCardInfoSync, { CardInfos: [{ Id: "15", DefId: 1 }], isDel: 0 });
  expect(() => decode(HPCardInfoSync, body.subarray(0, 9))).toThrow(RangeError);
  // The outer part claims three bytes, but the text inside it needs two bytes after its own tag
  // and length, so it would end one byte too late.
  expect(() => decode(HPCardInfoSync, bytes("0a 03 0a 02 31 35 10 00"))).toThrow(RangeError);
  expect(() => decode(CardInfo, bytes("0a"))).toThrow(RangeError);
  expect(CardInfo()).toEqual(decode(CardInfo, new Uint8Array()));
});

test("A missing required message is an error, and encoding still works afterwards", () => {
  const { HPPushChat } = schema.Chat_proto;
  expect(() => encode(HPPushChat, {})).toThrow('"ChatMsg" is required');
  // The failed call had already written a tag. Its writer must not be reused, or that leftover
  // byte would appear before 08 0c.
  expect(hex(encode(GameTitle_proto.GameTitleUseResp, { id: 12 }))).toBe("08 0c");
});
