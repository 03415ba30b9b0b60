// For tests and benchmarks that compare the codec with the runtime's own.
import protobuf from "protobufjs/light.js";
import { Kind } from "#schema/kinds.ts";
import { type Field, Layout, type Message } from "#schema/message.ts";
import { Uint64 } from "#schema/Uint64.ts";

const root = new protobuf.Root();
const types = new Map<Layout, protobuf.Type>();

/** The runtime's own type for a message, with its generated code. */
export function reflected(message: Message): protobuf.Type {
  return typeOf(Layout.of(message).ready());
}

function typeOf(layout: Layout): protobuf.Type {
  const known = types.get(layout);
  if (known) return known;
  const type = new protobuf.Type(`Message${types.size}`);
  types.set(layout, type);
  root.add(type);
  for (const field of layout.fields) {
    const kind = field.layout ? typeOf(field.layout.ready()).name : Kind[field.kind];
    const rule = field.isRequired ? "required" : field.isList ? "repeated" : undefined;
    const options = field.isList ? { packed: false } : { default: field.fallback };
    type.add(new protobuf.Field(field.name, field.number, kind, rule, undefined, options));
  }
  return type;
}

/** A record with a value in every field, lists of `length` elements, and some negative and large numbers. */
export function filled<Record extends object>(message: Message<Record>, length = 2): Record {
  return fill(Layout.of(message).ready(), length) as Record;
}

function fill(layout: Layout, length: number): object {
  const members = layout.fields.map((field) => {
    const value = () => (field.layout ? fill(field.layout.ready(), 2) : scalar(field));
    return [field.name, field.isList ? Array.from({ length }, value) : value()];
  });
  return Object.fromEntries(members);
}

function scalar({ kind, number }: Field): unknown {
  switch (kind) {
    case Kind.bool:
      return true;
    case Kind.string:
      return `第${number}`;
    case Kind.bytes:
      return Uint8Array.of(number, 255);
    case Kind.double:
      return number + 0.5;
    case Kind.int64:
      return new Uint64(4000000000 + number, number);
    case Kind.uint32:
      return 4000000000 + number;
    default:
      return number % 5 ? 700 * number : -number;
  }
}
