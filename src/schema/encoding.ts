import protobuf from "protobufjs/minimal.js";
import { checkFit } from "#shell/util/fits.ts";
import { Kind } from "./kinds.ts";
import { type Field, Layout, type Message } from "./message.ts";

const { Reader, Writer } = protobuf;
type Writer = protobuf.Writer;

/**
 * The writer is reused for the next message, because its buffer has already grown. It is undefined while it is in use.
 */
let spareWriter: Writer | undefined;

/** Encodes a message. Values that are not fields of the message are left out. */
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

/** Messages contain thousands of numbers. Only those that the quick comparisons doubt are checked. */
function writeField(field: Field, value: any, writer: Writer): void {
  writer.uint32(field.tag);
  switch (field.kind) {
    case Kind.int32:
      if (value !== (value | 0)) checkFit(field.name, "int32", value);
      writer.int32(value);
      break;
    case Kind.uint32:
      if (value !== value >>> 0) checkFit(field.name, "uint32", value);
      writer.uint32(value);
      break;
    case Kind.int64:
      if (!Number.isSafeInteger(value)) checkFit(field.name, "int64", value);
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

/** Decodes a message. Unknown fields are skipped, and missing ones get their defaults. */
export function decode<Record extends object>(message: Message<Record>, bytes: Uint8Array): Record {
  const reader = Reader.create(bytes);
  return Layout.of(message).read(reader, reader.len) as Record;
}
