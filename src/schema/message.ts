import type protobuf from "protobufjs/minimal.js";
import { Kind, readScalar, wireTypes } from "./kinds.ts";
import { Uint64 } from "./Uint64.ts";

type Reader = protobuf.Reader;

/**
 * A message type of the schema: a function that defines the message's fields.
 *
 *     export const ItemInfo = () => ({ itemID: required.int32(2), count: required.int32(3) });
 *
 * Calling it directly returns a record with the default of every field. The codec calls it once to learn the fields,
 * and then for each message that it decodes: the fields are read while the record is created. This way the record has
 * its final shape from the beginning, and decoding is as fast as with generated code, which some pages do not allow.
 */
export type Message<Record extends object = object> = () => Record;

/**
 * The values from which a record is encoded. Fields with a default may be left out, and a number may be given for a
 * text.
 */
export type Values<Record> = { readonly [Name in MessageName<Record>]: Value<Record[Name]> } & {
  readonly [Name in Exclude<keyof Record, MessageName<Record>>]?: Value<Record[Name]> | null;
};

/** The names of the required fields that contain messages. */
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

interface Statement {
  readonly number: number;
  readonly kind: Kind;
  readonly isRequired: boolean;
  readonly isList: boolean;
  /** The value to write if a required field has none. */
  readonly fallback: unknown;
  /** The layout of the message that the field contains. */
  readonly layout: Layout | undefined;
}

export interface Field extends Statement {
  readonly name: string;
  /** The number and wire type, in the form in which they precede the value. */
  readonly tag: number;
}

/**
 * The codec's description of a message. It is made when the message is first used, because a run needs only few of
 * them.
 */
export class Layout {
  private static readonly known = new Map<Message, Layout>();

  /** The fields in the order in which they are written. */
  fields: readonly Field[] = [];
  readonly byTag: (Field | undefined)[] = [];
  private learned = false;

  private constructor(private readonly message: Message) {}

  static of(message: Message): Layout {
    let layout = this.known.get(message);
    if (!layout) this.known.set(message, (layout = new Layout(message)));
    return layout;
  }

  /** Makes sure that the fields are known. */
  ready(): this {
    if (!this.learned) this.learn();
    return this;
  }

  private learn(): void {
    const statements: Statement[] = (learning = []);
    const names = Object.keys(this.make(nothing));
    learning = undefined;
    this.fields = statements
      .map((field, index) => ({
        name: names[index]!,
        tag: (field.number << 3) | wireTypes[field.kind]!,
        ...field,
      }))
      .sort((a, b) => a.number - b.number);
    for (const field of this.fields) this.byTag[field.tag] = field;
    this.learned = true;
  }

  /**
   * Reads a record from the next part of a body, up to `end`. Usually the fields come in the order of the definition
   * and can be read while the record is created. If one comes in another place or is unknown, all fields are collected
   * first.
   */
  read(reader: Reader, end: number): object {
    const start = reader.pos;
    const record = this.make(nothing, reader, end);
    if (reader.pos === end) return record;
    reader.pos = start;
    return this.make(this.gather(reader, end));
  }

  /** The values of the fields by number. Unknown fields are skipped. */
  private gather(reader: Reader, end: number): unknown[] {
    const { byTag } = this.ready();
    const found: unknown[] = [];
    while (reader.pos < end) {
      const tag = reader.uint32();
      const field = byTag[tag];
      if (!field) {
        reader.skipType(tag & 7);
        continue;
      }
      const { number, kind, layout, isList } = field;
      const value = layout ? readMessage(layout, reader, end) : readScalar(kind, reader);
      if (isList) ((found[number] ??= []) as unknown[]).push(value);
      else found[number] = value;
    }
    if (reader.pos > end) throw new RangeError("a field reaches past the end of its message");
    return found;
  }

  /** Creates a record from these values, or from a body up to `end`. Missing fields get their defaults. */
  make(found: readonly unknown[], reader?: Reader, end = 0): object {
    const outerValues = values;
    const outerBody = body;
    const outerEnd = bodyEnd;
    values = found;
    body = reader;
    bodyEnd = end;
    try {
      return this.message();
    } finally {
      values = outerValues;
      body = outerBody;
      bodyEnd = outerEnd;
    }
  }
}

let learning: Statement[] | undefined;
const nothing: readonly unknown[] = [];
/** The values for the record that is being created, by field number. */
let values = nothing;
/**
 * The body from which the fields are read instead, in the order of the definition, and the end of the record in it.
 */
let body: Reader | undefined;
let bodyEnd = 0;

/** Whether the next value in the body belongs to this field. If so, moves past its tag. */
function comes(reader: Reader, tag: number): boolean {
  const { buf, pos } = reader;
  if (pos >= bodyEnd) return false;
  if (tag < 128) {
    if (buf[pos] !== tag) return false;
    reader.pos = pos + 1;
    return true;
  }
  if (reader.uint32() === tag) return true;
  reader.pos = pos;
  return false;
}

const messageTag = (number: number) => (number << 3) | wireTypes[Kind.message]!;

/** Reads the message of a field, if the next value in the body belongs to this field. */
function messageIn(reader: Reader, number: number, message: Message): object | undefined {
  return comes(reader, messageTag(number)) ? readMessage(Layout.of(message), reader, bodyEnd) : undefined;
}

/** The same for a list of messages. */
function messagesIn(reader: Reader, number: number, message: Message): object[] {
  const tag = messageTag(number);
  const all: object[] = [];
  if (!comes(reader, tag)) return all;
  const layout = Layout.of(message);
  do all.push(readMessage(layout, reader, bodyEnd));
  while (comes(reader, tag));
  return all;
}

function readMessage(layout: Layout, reader: Reader, end: number): object {
  const length = reader.uint32();
  if (reader.pos + length > end) throw new RangeError("a message reaches past the end of the one around it");
  return layout.read(reader, reader.pos + length);
}

function learn(
  number: number,
  kind: Kind,
  label: "required" | "optional" | "repeated",
  rest: Partial<Statement>,
): void {
  const [isRequired, isList] = [label === "required", label === "repeated"];
  learning!.push({ number, kind, isRequired, isList, fallback: null, layout: undefined, ...rest });
}

function scalar<Value>(label: "required" | "optional", kind: Kind, zero: Value) {
  const wireType = wireTypes[kind]!;
  return (number: number, fallback: Value = zero): Value => {
    if (body) return comes(body, (number << 3) | wireType) ? (readScalar(kind, body) as Value) : fallback;
    const value = values[number];
    if (value !== undefined) return value as Value;
    if (learning) learn(number, kind, label, { fallback });
    return fallback;
  };
}

function list<Value>(kind: Kind) {
  const wireType = wireTypes[kind]!;
  return (number: number): Value[] => {
    if (body) {
      const all: Value[] = [];
      while (comes(body, (number << 3) | wireType)) all.push(readScalar(kind, body) as Value);
      return all;
    }
    const value = values[number];
    if (value !== undefined) return value as Value[];
    if (learning) learn(number, kind, "repeated", {});
    return [];
  };
}

const zero64 = new Uint64();
const noBytes = new Uint8Array();

function scalars(label: "required" | "optional") {
  return {
    int32: scalar(label, Kind.int32, 0),
    uint32: scalar(label, Kind.uint32, 0),
    int64: scalar(label, Kind.int64, zero64),
    bool: scalar(label, Kind.bool, false),
    double: scalar(label, Kind.double, 0),
    string: scalar(label, Kind.string, ""),
    bytes: scalar(label, Kind.bytes, noBytes),
  };
}

/**
 * Required fields are always written, with the default if no value is given. A message has no default and must be
 * given. If a faulty body lacks one, an empty message is read.
 */
export const required = {
  ...scalars("required"),
  message<Record extends object>(number: number, message: Message<Record>): Record {
    const value = body ? messageIn(body, number, message) : values[number];
    if (value) return value as Record;
    if (!learning) return Layout.of(message).make(nothing) as Record;
    learn(number, Kind.message, "required", { layout: Layout.of(message) });
    return undefined as never;
  },
};

/** Optional fields are written only if a value is given. */
export const optional = {
  ...scalars("optional"),
  message<Record extends object>(number: number, message: Message<Record>): Record | null {
    if (learning) learn(number, Kind.message, "optional", { layout: Layout.of(message) });
    const value = body ? messageIn(body, number, message) : values[number];
    return (value as Record | undefined) ?? null;
  },
};

/** Lists. */
export const repeated = {
  int32: list<number>(Kind.int32),
  int64: list<Uint64>(Kind.int64),
  string: list<string>(Kind.string),
  message<Record extends object>(number: number, message: Message<Record>): Record[] {
    if (learning) learn(number, Kind.message, "repeated", { layout: Layout.of(message) });
    return ((body ? messagesIn(body, number, message) : values[number]) as Record[] | undefined) ?? [];
  },
};
