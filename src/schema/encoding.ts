import protobuf from "protobufjs/minimal.js";
import { type Field, Kind, Layout, type Message } from "./message.ts";
import { Uint64 } from "./Uint64.ts";

const { Reader, Writer } = protobuf;
type Reader = protobuf.Reader;
type Writer = protobuf.Writer;

/** Kept from one message to the next with the buffer that it has grown. It is away from here while it is in use. */
let spareWriter: Writer | undefined;

/** Members of the values that are no fields of the message are left out. */
export function encode(message: Message, values: object): Uint8Array {
  const writer = spareWriter ?? Writer.create();
  spareWriter = undefined;
  write(Layout.of(message), values, writer);
  const bytes = writer.finish();
  spareWriter = writer.reset();
  return bytes;
}

function write(layout: Layout, values: { readonly [name: string]: any }, writer: Writer): Writer {
  const { fields } = layout.ready();
  for (let place = 0; place < fields.length; place++) {
    const field = fields[place]!;
    const value = values[field.name];
    if (value === undefined || value === null) {
      if (field.isRequired) writeField(field, field.fallback, writer);
    } else if (!field.isList) {
      writeField(field, value, writer);
    } else {
      for (let i = 0; i < value.length; i++) writeField(field, value[i], writer);
    }
  }
  return writer;
}

function writeField(field: Field, value: any, writer: Writer): void {
  writer.uint32(field.tag);
  switch (field.kind) {
    case Kind.int32:
      writer.int32(value);
      break;
    case Kind.uint32:
      writer.uint32(value);
      break;
    case Kind.int64:
      writer.int64(value);
      break;
    case Kind.bool:
      writer.bool(value);
      break;
    case Kind.double:
      writer.double(value);
      break;
    case Kind.string:
      writer.string(typeof value === "string" ? value : String(value));
      break;
    case Kind.bytes:
      writer.bytes(value);
      break;
    case Kind.message:
      if (!value) throw new Error(`The message "${field.name}" is required`);
      write(field.layout!, value, writer.fork()).ldelim();
  }
}

/** Fields that the message does not know are skipped, and those that the bytes leave out have their defaults. */
export function decode<Record extends object>(message: Message<Record>, bytes: Uint8Array): Record {
  const reader = Reader.create(bytes);
  return read(Layout.of(message), reader, reader.len) as Record;
}

function read(layout: Layout, reader: Reader, end: number): object {
  const { byTag, highestNumber } = layout.ready();
  // By field number. A list that has its length from the start is quicker than one that grows.
  // oxlint-disable-next-line unicorn/no-new-array
  const values: unknown[] = new Array(highestNumber + 1);
  while (reader.pos < end) {
    const tag = readSmall(reader);
    const field = byTag[tag];
    if (!field) {
      reader.skipType(tag & 7);
      continue;
    }
    const value = readField(field, reader, end);
    if (!field.isList) values[field.number] = value;
    else if (values[field.number] === undefined) values[field.number] = [value];
    else (values[field.number] as unknown[]).push(value);
  }
  if (reader.pos > end) throw new RangeError("a field reaches past the end of its message");
  return layout.record(values);
}

function readField(field: Field, reader: Reader, end: number): unknown {
  switch (field.kind) {
    case Kind.int32:
      return reader.int32();
    case Kind.uint32:
      return reader.uint32();
    case Kind.int64: {
      const { low, high } = reader.int64();
      return new Uint64(low >>> 0, high);
    }
    case Kind.bool:
      return reader.bool();
    case Kind.double:
      return reader.double();
    case Kind.string:
      return reader.string();
    case Kind.bytes:
      return new Uint8Array(reader.bytes());
    case Kind.message: {
      const length = readSmall(reader);
      if (reader.pos + length > end)
        throw new RangeError("a message reaches past the end of the one around it");
      return read(field.layout!, reader, reader.pos + length);
    }
  }
}

/** Tags and lengths are mostly below 128 and then take one byte. */
function readSmall(reader: Reader): number {
  const byte = reader.buf[reader.pos]!;
  if (byte >= 128 || reader.pos >= reader.len) return reader.uint32();
  reader.pos++;
  return byte;
}
