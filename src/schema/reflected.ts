import protobuf from "protobufjs/light.js";
import { Kind, Layout, type Message } from "./message.ts";

const root = new protobuf.Root();
const types = new Map<Layout, protobuf.Type>();

/** The runtime's own type for a message, with the code that it generates. Tests and benchmarks compare ours with it. */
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
