import protobuf from "protobufjs/minimal.js";
import { Uint64 } from "./Uint64.ts";

const { Reader, Writer } = protobuf;
type Reader = protobuf.Reader;
type Writer = protobuf.Writer;

/**
 * A message type of the schema: a function that states the message's fields.
 *
 *     export const ItemInfo = () => ({ itemID: required.int32(2), count: required.int32(3) });
 *
 * Called by itself it gives a record in which every field reads as its default. The codec calls it for two purposes: once
 * to learn the fields, and then for every decoded message to make its record from the values just read. So a record has
 * its final shape at once, which makes reading as quick as with generated code, and pages may forbid that.
 */
export type Message<Record extends object = object> = () => Record;

/** What may be given to encode a record: whatever has a default may be left out, and a number may stand for a text. */
export type Values<Record> = { readonly [Name in MessageName<Record>]: Value<Record[Name]> } & {
  readonly [Name in Exclude<keyof Record, MessageName<Record>>]?: Value<Record[Name]> | null;
};

/** The required messages of a record. */
type MessageName<Record> = {
  [Name in keyof Record]: Record[Name] extends Scalar | readonly unknown[] | null ? never : Name;
}[keyof Record];

type Scalar = number | boolean | string | Uint64 | Uint8Array;

type Value<Field> = Field extends string | Uint64
  ? Field | number
  : Field extends Scalar | null
    ? Field
    : Field extends readonly (infer Element)[]
      ? readonly Value<Element>[]
      : Values<Field>;

enum Kind {
  int32,
  uint32,
  int64,
  bool,
  double,
  string,
  bytes,
  message,
}

const wireTypes = [0, 0, 0, 0, 1, 2, 2, 2];

interface Field {
  readonly number: number;
  readonly kind: Kind;
  readonly isRequired: boolean;
  readonly isList: boolean;
  /** What a required field is written as when it has no value. */
  readonly fallback: unknown;
  /** Of a field that holds messages. */
  readonly layout: Layout | undefined;
}

interface NamedField extends Field {
  readonly name: string;
  /** Number and wire type, as they precede the value. */
  readonly tag: number;
}

/** What the codec knows of a message. It learns the fields at first use, because a run needs few of all messages. */
class Layout {
  readonly message: Message;
  /** In the order in which they are written. */
  fields: readonly NamedField[] | undefined = undefined;
  readonly byTag: (NamedField | undefined)[] = [];
  highestNumber = 0;

  constructor(message: Message) {
    this.message = message;
  }
}

const layouts = new Map<Message, Layout>();

function layoutOf(message: Message): Layout {
  const known = layouts.get(message);
  if (known) return known;
  const layout = new Layout(message);
  layouts.set(message, layout);
  return layout;
}

let learning: Field[] | undefined;
const noValues: readonly unknown[] = [];
/** What the fields of the message that is being made hold, by number. */
let values = noValues;

function scalar<Value>(kind: Kind, zero: Value, isRequired: boolean) {
  return (number: number, fallback: Value = zero): Value => {
    if (learning) learning.push({ number, kind, isRequired, isList: false, fallback, layout: undefined });
    const value = values[number];
    return value === undefined ? fallback : (value as Value);
  };
}

function list<Value>(kind: Kind) {
  return (number: number): Value[] => {
    if (learning)
      learning.push({ number, kind, isRequired: false, isList: true, fallback: null, layout: undefined });
    const value = values[number];
    return value === undefined ? [] : (value as Value[]);
  };
}

function learnMessage(number: number, message: Message, isRequired: boolean, isList: boolean): void {
  const layout = layoutOf(message);
  learning!.push({ number, kind: Kind.message, isRequired, isList, fallback: null, layout });
}

const zero64 = new Uint64();
const noBytes = new Uint8Array();

function scalars(isRequired: boolean) {
  return {
    int32: scalar(Kind.int32, 0, isRequired),
    uint32: scalar(Kind.uint32, 0, isRequired),
    int64: scalar(Kind.int64, zero64, isRequired),
    bool: scalar(Kind.bool, false, isRequired),
    double: scalar(Kind.double, 0, isRequired),
    string: scalar(Kind.string, "", isRequired),
    bytes: scalar(Kind.bytes, noBytes, isRequired),
  };
}

/** Always written: a value that is not given as its default. A message has none and must be given. */
export const required = {
  ...scalars(true),
  message<Record extends object>(number: number, message: Message<Record>): Record {
    if (learning) learnMessage(number, message, true, false);
    const value = values[number];
    return value === undefined ? blank(message) : (value as Record);
  },
};

/** Written when a value is given. */
export const optional = {
  ...scalars(false),
  message<Record extends object>(number: number, message: Message<Record>): Record | null {
    if (learning) learnMessage(number, message, false, false);
    const value = values[number];
    return value === undefined ? null : (value as Record);
  },
};

/** A list, written element by element. */
export const repeated = {
  int32: list<number>(Kind.int32),
  int64: list<Uint64>(Kind.int64),
  string: list<string>(Kind.string),
  message<Record extends object>(number: number, message: Message<Record>): Record[] {
    if (learning) learnMessage(number, message, false, true);
    const value = values[number];
    return value === undefined ? [] : (value as Record[]);
  },
};

/** The record of a required message that a body has left out. */
function blank<Record extends object>(message: Message<Record>): Record {
  const outer = [learning, values] as const;
  learning = undefined;
  values = noValues;
  const record = message();
  [learning, values] = outer;
  return record;
}

function fieldsOf(layout: Layout): readonly NamedField[] {
  if (layout.fields) return layout.fields;
  learning = [];
  const names = Object.keys(layout.message());
  const fields = learning.map((field, index): NamedField => {
    const tag = (field.number << 3) | wireTypes[field.kind]!;
    return { name: names[index]!, tag, ...field };
  });
  learning = undefined;
  for (const field of fields) layout.byTag[field.tag] = field;
  fields.sort((a, b) => a.number - b.number);
  layout.highestNumber = fields.at(-1)?.number ?? 0;
  layout.fields = fields;
  return fields;
}

/** Kept from one message to the next with the buffer that it has grown. It is away from here while it is in use. */
let spareWriter: Writer | undefined;

export function encode(message: Message, record: object): Uint8Array {
  const writer = spareWriter ?? Writer.create();
  spareWriter = undefined;
  write(layoutOf(message), record, writer);
  const bytes = writer.finish();
  spareWriter = writer.reset();
  return bytes;
}

function write(layout: Layout, record: { [name: string]: any }, writer: Writer): Writer {
  for (const field of fieldsOf(layout)) {
    const value = record[field.name];
    if (value === undefined || value === null) {
      if (field.isRequired) writeField(field, field.fallback, writer);
    } else if (field.isList) {
      for (let i = 0; i < value.length; i++) writeField(field, value[i], writer);
    } else {
      writeField(field, value, writer);
    }
  }
  return writer;
}

function writeField(field: NamedField, value: any, writer: Writer): void {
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

export function decode<Record extends object>(message: Message<Record>, bytes: Uint8Array): Record {
  const reader = Reader.create(bytes);
  try {
    return read(layoutOf(message), reader, reader.len) as Record;
  } finally {
    values = noValues;
  }
}

function read(layout: Layout, reader: Reader, end: number): object {
  fieldsOf(layout);
  const found: unknown[] = new Array(layout.highestNumber + 1);
  while (reader.pos < end) {
    const tag = reader.uint32();
    const field = layout.byTag[tag];
    if (!field) {
      reader.skipType(tag & 7);
      continue;
    }
    const value = readField(field, reader, end);
    if (!field.isList) found[field.number] = value;
    else if (found[field.number] === undefined) found[field.number] = [value];
    else (found[field.number] as unknown[]).push(value);
  }
  if (reader.pos > end) throw new RangeError("a field reaches past the end of its message");
  values = found;
  return layout.message();
}

function readField(field: NamedField, reader: Reader, end: number): unknown {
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
      const length = reader.uint32();
      if (reader.pos + length > end)
        throw new RangeError("a message reaches past the end of the one around it");
      return read(field.layout!, reader, reader.pos + length);
    }
  }
}
