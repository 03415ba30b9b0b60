/*
 * Checks two layers: Buf, which stores plain numbers and typed values, and DataSerializer, which
 * builds messages on it from field lists added under a name. Most message tests send data through
 * a frame format that adds no header, so the size of a frame is the size of its fields. Round
 * trips are compared as whole objects, and refusals by the text of their error.
 */
import { describe, expect, test, vi } from "vitest";
import { standIn } from "#tests/standIn.ts";
import { Buf } from "./Buf.ts";
import { DataSerializer } from "./DataSerializer.ts";

class Uint64 {
  constructor(
    readonly low: number,
    readonly high: number,
  ) {}
}
standIn("Uint64", Uint64);

/**
 * getData returns the whole block, for example 1024 bytes after 513 were written, so it is cut to
 * the used size.
 */
const written = (buf: Buf) => Array.from(buf.getData().subarray(0, buf.size()));
/**
 * Each field is named after its type, so two fields of one type would collide; items, levels and
 * weapon therefore get names of their own.
 */
const fieldsOf = (...types: string[]) => types.map((type) => ({ name: type, type }));

describe("A byte buffer", () => {
  test("grows in blocks and reads what was written, in both byte orders", () => {
    const buf = new Buf(512);
    // The 513th byte no longer fits into the 512 of the start, and a whole further block is added:
    // 1024, not 513.
    for (let count = 0; count < 513; count++) buf.writeUint8(count);
    expect([buf.getData().length, buf.size()]).toEqual([1024, 513]);
    for (const little of [true, false]) {
      const numbers = new Buf();
      numbers.little_endian = little;
      numbers.writeUint16(0x0102);
      numbers.writeInt32(-5);
      numbers.writeDouble(0.1);
      expect(written(numbers).slice(0, 2)).toEqual(little ? [2, 1] : [1, 2]);
      numbers.setPos(0);
      expect([numbers.readUint16(), numbers.readInt32(), numbers.readDouble()]).toEqual([0x0102, -5, 0.1]);
      // The reads have used up 2 + 4 + 8 = 14 bytes, which is all that was written, so one more
      // byte has to throw.
      expect(() => numbers.readUint8()).toThrow("readUint8 error");
    }
  });

  test("stores texts and values with their types, and refuses unsupported ones", () => {
    const text = new Buf();
    text.serialize("abc");
    expect(written(text)).toEqual([1, 4, 0, 0, 0, 0x61, 0x62, 0x63, 0]);
    // The emoji takes two UTF-16 units, and "7" is a key that looks like a list index; both must
    // survive the round trip.
    const value = { name: "雷霆😀", list: [1, "two", { three: 3 }], "7": 1 };
    const buf = new Buf();
    buf.serialize(value);
    expect(buf.unserialize()).toEqual(value);
    expect(() => buf.serialize([1, , 3])).toThrow("不连续"); // oxlint-disable-line no-sparse-arrays
    expect(() => buf.serialize(true)).toThrow("不支持的数据格式");
  });

  test("reads damaged or incomplete values as null", () => {
    expect(new Buf().unserialize()).toBeNull();
    for (const [bytes, value] of [
      [[7], null],
      [[2, 1, 1], null],
      [[14, 255, 255, 255, 255, 7, 7], null],
    ] as const) {
      // The bytes are written raw, past any check by serialize, and the answer has to be null
      // instead of an error.
      const buf = new Buf();
      buf.writeBytes(Uint8Array.from(bytes));
      expect(buf.unserialize()).toBe(value);
    }
  });
});

describe("Messages with field lists", () => {
  /** Frames that contain only the body, with a return code of 0 in front of the fields. */
  const frames = {
    serialize: (_record: unknown, body: Buf) => body,
    unserialize(frame: Buf) {
      // The return code must stand before the fields, so the frame is copied behind it into a new
      // buffer. Without the same byte order the copied numbers would be misread, and without
      // setPos(0) reading would begin at the end.
      const data = new Buf();
      data.little_endian = frame.little_endian;
      data.writeUint32(0);
      data.writeBytes(frame.getData().slice(0, frame.size()));
      data.setPos(0);
      return { nServantName: "hero", data };
    },
  };

  test("keep the values of all field types", () => {
    const serializer = new DataSerializer<Buf>(frames);
    serializer.addProtocol("item", fieldsOf("uint8", "string"));
    serializer.addProtocol("hero", [
      ...fieldsOf("int8", "uint16", "int32", "uint64", "string", "json", "msg", "CBytesBuffer"),
      { name: "items", type: "array", param: "item" },
      { name: "levels", type: "array", param: "uint32" },
      { name: "weapon", type: "object", param: "item" },
    ]);
    const item = { uint8: 200, string: "x".repeat(300) };
    // The 300 bytes need the longer size form, because one byte covers sizes up to 254. Uint8Array
    // wraps the values, so index 256 is stored as 0.
    const data = {
      int8: -3,
      uint16: 65535,
      int32: -70000,
      uint64: new Uint64(5, 6),
      string: "英雄",
      json: { a: [1] },
      msg: { b: [true, null] },
      CBytesBuffer: Uint8Array.from({ length: 300 }, (_, index) => index),
      items: [item, item],
      levels: [1, 2, 3],
      weapon: item,
    };
    for (const little of [true, false]) {
      const body = new Buf();
      body.little_endian = little;
      const frame = serializer.serialize({ nServantName: "hero", data }, body)!;
      expect(serializer.unserialize(frame)).toEqual({ nServantName: "hero", retCode: 0, data });
    }
  });

  test("store sizes in one, three or seven bytes", () => {
    const serializer = new DataSerializer<Buf>(frames);
    serializer.addProtocol("bytes", fieldsOf("CBytesBuffer"));
    const overhead = (size: number) => {
      const data = { CBytesBuffer: new Uint8Array(size) };
      return serializer.serialize({ nServantName: "bytes", data })!.size() - size;
    };
    // Both limits lie one below the largest number of their width: 255 would fit into one byte but
    // already costs three, and 65535 would fit into two but costs seven.
    expect([254, 255, 65534, 65535].map(overhead)).toEqual([1, 3, 3, 7]);
  });

  test("refuse numbers that do not fit and lists that are longer than the message", () => {
    const serializer = new DataSerializer<Buf>(frames);
    serializer.addProtocol("hero", [{ name: "levels", type: "array", param: "uint32" }]);
    const levels = [1, -1];
    expect(() => serializer.serialize({ nServantName: "hero", data: { levels } })).toThrow('field "levels"');
    const body = new Buf();
    // Read in little-endian order, 0, 0, 0, 2 is 2 × 16777216 = 33554432, yet only four bytes
    // follow, enough for a single uint32.
    body.writeBytes(Uint8Array.from([255, 255, 255, 0, 0, 0, 2, 1, 0, 0, 0]));
    expect(() => serializer.unserialize(body)).toThrow("promises 33554432 elements");
  });

  test("are undefined without a field list or a frame", () => {
    const serializer = new DataSerializer<null>({ serialize: vi.fn(), unserialize: () => null });
    expect(serializer.serialize({ nServantName: "none", data: {} })).toBeUndefined();
    expect(serializer.unserialize(null)).toBeUndefined();
  });
});
