import { Uint64 } from "./Uint64.ts";

/**
 * A message type of the schema: a function that states the message's fields.
 *
 *     export const ItemInfo = () => ({ itemID: required.int32(2), count: required.int32(3) });
 *
 * Called by itself it gives a record in which every field has its default. The codec calls it for two purposes: once to
 * learn the fields, and then for every decoded message to make its record from the values just read. So a record has its
 * final shape at once, which makes reading as quick as with generated code, and pages may forbid that.
 */
export type Message<Record extends object = object> = () => Record;

/** What may be given to encode a record: whatever has a default may be left out, and a number may stand for a text. */
export type Values<Record> = { readonly [Name in MessageName<Record>]: Value<Record[Name]> } & {
  readonly [Name in Exclude<keyof Record, MessageName<Record>>]?: Value<Record[Name]> | null;
};

/** The names of the messages that a record requires. */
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

export enum Kind {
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

interface Statement {
  readonly number: number;
  readonly kind: Kind;
  readonly isRequired: boolean;
  readonly isList: boolean;
  /** What a required field is written as when it has no value. */
  readonly fallback: unknown;
  /** Of a field that holds messages. */
  readonly layout: Layout | undefined;
}

export interface Field extends Statement {
  readonly name: string;
  /** Number and wire type, as they precede the value. */
  readonly tag: number;
}

/** What the codec knows of a message. It learns that at first use, because a run needs few of all messages. */
export class Layout {
  private static readonly known = new Map<Message, Layout>();

  /** In the order in which they are written. */
  fields: readonly Field[] = [];
  readonly byTag: (Field | undefined)[] = [];
  highestNumber = 0;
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
    const names = Object.keys(this.message());
    learning = undefined;
    this.fields = statements
      .map((field, index) => ({
        name: names[index]!,
        tag: (field.number << 3) | wireTypes[field.kind]!,
        ...field,
      }))
      .sort((a, b) => a.number - b.number);
    for (const field of this.fields) this.byTag[field.tag] = field;
    this.highestNumber = this.fields.at(-1)?.number ?? 0;
    this.learned = true;
  }

  /** The record whose fields have these values, by field number. */
  record(found: readonly unknown[]): object {
    const outer = values;
    values = found;
    const record = this.message();
    values = outer;
    return record;
  }
}

let learning: Statement[] | undefined;
const nothing: readonly unknown[] = [];
/** What the fields of the record that is being made have for values, by field number. */
let values = nothing;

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
  return (number: number, fallback: Value = zero): Value => {
    const value = values[number];
    if (value !== undefined) return value as Value;
    if (learning) learn(number, kind, label, { fallback });
    return fallback;
  };
}

function list<Value>(kind: Kind) {
  return (number: number): Value[] => {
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
 * Always written, with the default when no value is given. A message has no default and must be given; one that a faulty
 * body leaves out reads as an empty one.
 */
export const required = {
  ...scalars("required"),
  message<Record extends object>(number: number, message: Message<Record>): Record {
    const value = values[number];
    if (value !== undefined) return value as Record;
    if (!learning) return Layout.of(message).record(nothing) as Record;
    learn(number, Kind.message, "required", { layout: Layout.of(message) });
    return undefined as never;
  },
};

/** Written only when a value is given. */
export const optional = {
  ...scalars("optional"),
  message<Record extends object>(number: number, message: Message<Record>): Record | null {
    if (learning) learn(number, Kind.message, "optional", { layout: Layout.of(message) });
    return (values[number] as Record | undefined) ?? null;
  },
};

/** A list. */
export const repeated = {
  int32: list<number>(Kind.int32),
  int64: list<Uint64>(Kind.int64),
  string: list<string>(Kind.string),
  message<Record extends object>(number: number, message: Message<Record>): Record[] {
    if (learning) learn(number, Kind.message, "repeated", { layout: Layout.of(message) });
    return (values[number] as Record[] | undefined) ?? [];
  },
};
