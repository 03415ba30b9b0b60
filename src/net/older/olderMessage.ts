import type { Field } from "#shell/resources/DataSerializer.ts";
import type { Uint64 } from "#schema/Uint64.ts";
import { type FieldListFile, replyList, requestList } from "./FieldLists.ts";

interface Scalars {
  int8: number;
  uint8: number;
  int16: number;
  uint16: number;
  int32: number;
  uint32: number;
  int64: Uint64;
  uint64: Uint64;
  string: string;
  /** Sent as JSON text. */
  json: any;
  /** Sent as MessagePack. */
  msg: any;
}

/** A type by its name, a record by its fields, or a list with its one kind of element. */
type FieldType = keyof Scalars | Fields | readonly [keyof Scalars | Fields];

export interface Fields {
  readonly [name: string]: FieldType;
}

/** The type of a message's values, derived from its fields. */
export type ValuesOf<Type> = Type extends keyof Scalars
  ? Scalars[Type]
  : Type extends readonly [infer Element]
    ? ValuesOf<Element>[]
    : { -readonly [Name in keyof Type]: ValuesOf<Type[Name]> };

/** The bodies of a message. Without `request`, no values are sent; without `reply`, the answer's body is not read. */
export interface OlderMessage {
  readonly request?: Fields;
  /** Also used for pushes. */
  readonly reply?: Fields;
}

/** Converts the messages into the file that the game loads. */
export function fieldListFile(messages: Readonly<Record<string, OlderMessage>>): FieldListFile {
  const file: Record<string, Field[]>[] = [];

  function add(list: string, fields: Fields): string {
    file.push({
      [list]: Object.entries(fields).map(([name, type]) => fieldOf(`${list}.${name}`, name, type)),
    });
    return list;
  }

  function fieldOf(list: string, name: string, type: FieldType): Field {
    if (typeof type === "string") return { name, type };
    if (!isList(type)) return { name, type: "object", param: add(list, type) };
    const [element] = type;
    return { name, type: "array", param: typeof element === "string" ? element : add(list, element) };
  }

  for (const [code, { request, reply }] of Object.entries(messages)) {
    if (request) add(requestList(Number(code)), request);
    if (reply) add(replyList(Number(code)), reply);
  }
  return file;
}

const isList = (type: Fields | readonly unknown[]): type is readonly [keyof Scalars | Fields] =>
  Array.isArray(type);
