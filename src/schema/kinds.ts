import type protobuf from "protobufjs/minimal.js";
import { Uint64 } from "./Uint64.ts";

/** The type of a field. */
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

/** The wire type of each kind. It is part of the tag before a field's value. */
export const wireTypes = [0, 0, 0, 0, 1, 2, 2, 2];

export function readScalar(kind: Kind, reader: protobuf.Reader): unknown {
  switch (kind) {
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
    case Kind.message:
      throw new TypeError("a message is no scalar");
  }
}
