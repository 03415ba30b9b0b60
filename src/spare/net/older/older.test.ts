/*
 * Tests the older protocol from its framing up to a connection. The first test writes bodies
 * around the size limits and reads them back. The second stacks the serializers, operations on
 * fields on headers, beneath a connection with a scripted socket, and follows messages out and
 * replies in.
 */
import { afterEach, expect, test, vi } from "vitest";
import { ScriptedSocket } from "#tests/ScriptedSocket.ts";
import { Buf } from "#shell/resources/Buf.ts";
import { DataSerializer, type Field } from "#shell/resources/DataSerializer.ts";
import { logger } from "#shell/util/log.ts";
import { ConverSerializer } from "./ConverSerializer.ts";
import { HeadSerializer } from "./HeadSerializer.ts";
import { ServerConnection } from "./ServerConnection.ts";

afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

function bufferOf(bytes: Uint8Array): Buf {
  const buffer = new Buf();
  buffer.writeBytes(bytes);
  // Writing moves the position to the end, so it is set back for reading.
  buffer.setPos(0);
  return buffer;
}

test.each([
  [0, [[0, 0]]],
  [200, [[0, 200]]],
  [300, [[0, 255, 300]]],
  [65534, [[0, 255, 65534]]],
  [
    65535,
    [
      [1, 255, 65534],
      [0, 1],
    ],
  ],
])("A body of %i bytes is sent in chunks, each with a header", (length, chunks) => {
  // The pattern repeats every 251 bytes, which does not divide the chunk length, so a chunk joined
  // at the wrong place would show.
  const body = Uint8Array.from({ length }, (_, index) => index % 251);
  const heads = new HeadSerializer();
  const frame = heads.serialize({ nSerialNo: 5, nServantName: "0x00050001" }, bufferOf(body));
  frame.setPos(0);
  for (const [flag, size, longSize] of chunks) {
    expect([frame.readUint32(), frame.readUint8(), frame.readUint32()]).toEqual([0xc0074346, 0, 5]);
    expect([frame.readUint32(), frame.readUint32(), frame.readUint16()]).toEqual([0x50001, 0, flag]);
    expect(frame.readUint8()).toBe(size);
    if (longSize !== undefined) expect(frame.readUint16()).toBe(longSize);
    // The short size is 255 when a long one follows, so the long one counts if present.
    frame.readBytes(longSize ?? size);
  }
  expect(frame.left).toBe(0);
  frame.setPos(0);
  const { data, ...message } = heads.unserialize(frame)!;
  expect(message).toEqual({ nServantName: 0x50001, nSerialNo: 5 });
  expect(Buffer.compare(data.readBytes(data.left), body)).toBe(0);
  // One byte further on, the magic number no longer matches. For the empty body only 19 bytes are
  // left, too few for a header.
  frame.setPos(1);
  expect(heads.unserialize(frame)).toBeUndefined();
});

test("Operations are sent as messages, and replies arrive as lists of results", () => {
  vi.stubGlobal("WebSocket", ScriptedSocket);
  vi.spyOn(logger, "log").mockReturnValue();
  const lists: Record<string, Field[]> = {
    "0x00050003": [{ name: "text", type: "string" }],
    "0x80050003": [{ name: "count", type: "uint16" }],
  };
  const fields = new DataSerializer<Buf>(new HeadSerializer());
  const operations = new ConverSerializer(fields);
  for (const [code, list] of Object.entries(lists)) {
    // Both need the lists: one to encode the fields, the other to match values to names by their
    // order.
    fields.addProtocol(Number(code), list);
    operations.addProtocol(code, list);
  }
  const code = [{ code: "-3", newcode: "12" }];
  operations.addProtocol2("chat/worldChat", { servant: "0x00050003", code });

  const connection = new ServerConnection(operations);
  const results: unknown[] = [];
  connection.on("data", ({ data }) => results.push(data));
  connection.connect("localhost", 1);
  const server = ScriptedSocket.made.at(-1)!.open();
  connection.send(["chat/worldChat", "hello"]);
  // An unknown operation gives no frame, so only the first message reaches the socket.
  connection.send(["nobody/knows"]);
  expect(server.sent).toHaveLength(1);
  expect(new TextDecoder().decode(server.sent[0])).toContain("hello");

  // 0 is not listed and becomes 1, 12 is translated to -3, and the unlisted 13 leaves the result
  // code out of the list.
  for (const retCode of [0, 12, 13]) {
    const body = new Buf();
    body.writeUint32(retCode);
    body.writeUint16(9);
    const frame = new HeadSerializer().serialize({ nServantName: 0x80050003 }, body);
    // `slice` copies just the used bytes, so `buffer` holds the frame and nothing more.
    server.onmessage!({ data: frame.getData().slice(0, frame.size()).buffer });
  }
  expect(results).toEqual([
    ["chat/worldChat", 1, 9],
    ["chat/worldChat", -3, 9],
    ["chat/worldChat", 9],
  ]);
  // 3 is the closed state of a WebSocket. No close event is sent, so `checkSocket` has to notice
  // it.
  server.readyState = 3;
  connection.checkSocket();
  expect(connection.host).toBe("");
});
