/*
 * Turns messages into binary bodies and back, led by field lists registered under the messages'
 * names. Serializing writes the fields in list order into a Buf and passes it to the frame layer;
 * unserializing lets that layer open the frame, then reads a return code and the fields. The body
 * holds neither names nor types of fields, so both ends need equal lists in equal order,
 * registered before the messages are handled.
 */
import { decode, encode } from "@msgpack/msgpack";
import { classNamed } from "#declarations/classes.ts";
import { checkFit } from "#shell/util/fits.ts";
import { error, log } from "#shell/util/log.ts";
import { Buf } from "./Buf.ts";

export interface Field {
  name: string;
  type: string;
  /** For lists and records: the protocol or type of their content. */
  param?: string;
}

interface Message {
  nServantName: string | number;
  retCode?: number;
  data?: any;
}

/** Wraps bodies into frames. When unwrapping, it returns the body positioned at its start. */
interface FrameLayer<Frame> {
  serialize(record: Message, body: Buf): Frame;
  unserialize(input: Frame): (Message & { data: Buf }) | null | undefined;
}

interface Words {
  low: number;
  high: number;
}
interface Type {
  write(body: Buf, value: any, param?: string): void;
  read(body: Buf, param?: string): any;
}

/** Writes and reads messages by lists of fields, each stored under the message's name. */
export class DataSerializer<Frame = unknown> {
  private readonly protocols = new Map<string, readonly Field[]>();

  constructor(private readonly stream: FrameLayer<Frame>) {}

  /**
   * Names are kept as text, so 7 and "7" mean the same message. A second call for a name replaces
   * its list.
   */
  addProtocol(name: string | number, fields: readonly Field[]): void {
    this.protocols.set(String(name), fields);
  }

  serialize(record: Message, body = new Buf()): Frame | undefined {
    const fields = this.protocols.get(String(record.nServantName));
    if (!fields) {
      log(`unkown protocol ${record.nServantName}`);
      return undefined;
    }
    this.writeFields(body, fields, record.data);
    return this.stream.serialize(record, body);
  }

  unserialize(input: Frame): Message | undefined {
    const record = this.stream.unserialize(input);
    if (!record) {
      error("unkown server message");
      return undefined;
    }
    // Received bodies begin with this code, while serialize writes only the fields. It must be
    // read first, or the fields would be read from four bytes too early.
    const retCode = record.data.readUint32();
    // A message without a field list is still returned, with empty data and the rest of its body
    // unread.
    const data = this.readFields(record.data, this.protocols.get(String(record.nServantName)) ?? []);
    return Object.assign(record as Message, { retCode, data });
  }

  private writeFields(body: Buf, fields: readonly Field[], data: any): void {
    for (const { name, type, param } of fields) {
      // For a list, checkFit gets each element with the element's type, since "array" says nothing
      // about the content.
      if (type === "array") for (const value of data[name]) checkFit(name, param!, value);
      else checkFit(name, type, data[name]);
      this.typeOf(type).write(body, data[name], param);
    }
  }

  private readFields(body: Buf, fields: readonly Field[]): Record<string, unknown> {
    return Object.fromEntries(
      fields.map(({ name, type, param }) => [name, this.typeOf(type).read(body, param)]),
    );
  }

  private typeOf(name: string): Type {
    // Only own keys count, so a name such as "toString" leads to the error below and not to an
    // inherited function.
    const type = Object.hasOwn(this.types, name) ? this.types[name] : undefined;
    if (!type) throw new Error(`There is no field type "${name}"`);
    return type;
  }

  /** An element of a list is either a record of a protocol or a value of a type. */
  private elementOf(param: string): Type {
    // The lookup happens at each use, so protocols can refer to ones added later. A protocol wins
    // over a type of the same name. A plain type gets no param from its list, so a list of lists
    // needs a protocol in between.
    const fields = this.protocols.get(param);
    if (!fields) return this.typeOf(param);
    return {
      write: (body, value) => this.writeFields(body, fields, value),
      read: (body) => this.readFields(body, fields),
    };
  }

  private readonly types: Record<string, Type> = {
    int8: { write: (body, value) => body.writeInt8(value), read: (body) => body.readInt8() },
    uint8: { write: (body, value) => body.writeUint8(value), read: (body) => body.readUint8() },
    int16: { write: (body, value) => body.writeInt16(value), read: (body) => body.readInt16() },
    uint16: { write: (body, value) => body.writeUint16(value), read: (body) => body.readUint16() },
    int32: { write: (body, value) => body.writeInt32(value), read: (body) => body.readInt32() },
    uint32: { write: (body, value) => body.writeUint32(value), read: (body) => body.readUint32() },
    int64: { write: writeWords, read: readWords },
    uint64: { write: writeWords, read: readWords },
    string: { write: writeText, read: readText },
    json: {
      write: (body, value) => writeText(body, JSON.stringify(value)),
      read: (body) => JSON.parse(readText(body) || "{}"),
    },
    CBytesBuffer: { write: writeSized, read: readSized },
    msg: {
      write: (body, value) => writeSized(body, encode(value)),
      read: (body) => {
        const bytes = readSized(body);
        return bytes.length ? decode(bytes) : null;
      },
    },
    array: {
      write: (body, values: unknown[], param) => {
        const element = this.elementOf(param!);
        writeSize(body, values.length);
        for (const value of values) element.write(body, value);
      },
      read: (body, param) => {
        const element = this.elementOf(param!);
        // Each element is taken to need at least one byte: a length of 300 with 20 bytes left is
        // refused.
        const length = readSize(body);
        // Otherwise a damaged length would allocate room for millions of elements before the end is noticed.
        if (length > body.left) throw new Error(`A list promises ${length} elements in ${body.left} bytes`);
        return Array.from({ length }, () => element.read(body));
      },
    },
    object: {
      write: (body, value, param) => this.elementOf(param!).write(body, value),
      read: (body, param) => this.elementOf(param!).read(body),
    },
  };
}

/**
 * Writes a size below 255 as one byte. Larger ones follow a byte 255 as two bytes, still larger ones after three bytes
 * 255 as four.
 */
function writeSize(body: Buf, size: number): void {
  // In little-endian order 254 is fe, 300 is ff 2c 01, and 65535 is ff ff ff ff ff 00 00. A size
  // of 255 already needs the longer form, because ff is the marker.
  if (size < 0xff) {
    body.writeUint8(size);
    return;
  }
  body.writeUint8(0xff);
  body.writeUint16(Math.min(size, 0xffff));
  if (size >= 0xffff) body.writeUint32(size);
}

function readSize(body: Buf): number {
  let size = body.readUint8();
  // The markers send the reader on to the wider number: ff to two bytes, ffff to four. If too few
  // bytes are left, the marker itself counts as the size.
  if (size === 0xff && body.left >= 2) size = body.readUint16();
  if (size === 0xffff && body.left >= 4) size = body.readUint32();
  return size;
}

function writeSized(body: Buf, bytes: Uint8Array): void {
  writeSize(body, bytes.length);
  body.writeBytes(bytes);
}

function readSized(body: Buf): Uint8Array {
  return body.readBytes(readSize(body));
}

/**
 * The size of a text is written in another way: first a byte that says how many bytes the length takes (0, 1 or 2 for
 * 1, 2 or 4), then the length.
 */
function writeText(body: Buf, text: string): void {
  // Unlike Buf.writeString, this adds no closing 0 and writes a surrogate pair as one character of
  // four bytes.
  const bytes = new TextEncoder().encode(text);
  const { length } = bytes;
  const form = length < 0xff ? 0 : length < 0xffff ? 1 : 2;
  body.writeUint8(form);
  if (form === 0) body.writeUint8(length);
  else if (form === 1) body.writeUint16(length);
  else body.writeUint32(length);
  body.writeBytes(bytes);
}

function readText(body: Buf): string {
  const form = body.readUint8();
  // Any form other than 1 or 2 is read like 0, with a length of one byte.
  const length = form === 2 ? body.readUint32() : form === 1 ? body.readUint16() : body.readUint8();
  return new TextDecoder().decode(body.readBytes(length));
}

function writeWords(body: Buf, value: Words | string | number): void {
  const { low, high } =
    typeof value === "string"
      ? classNamed("Uint64").parseUInt64(value)
      : typeof value === "number"
        ? classNamed("Uint64").Create(value)
        : value;
  // The order of the halves follows the byte order, so that the eight bytes form one 64-bit
  // number: low 1 and high 0 give 01 and seven zero bytes, or in big-endian order seven zero bytes
  // and 01.
  for (const word of body.little_endian ? [low, high] : [high, low]) body.writeUint32(word);
}

function readWords(body: Buf): Words {
  const words = [body.readUint32(), body.readUint32()] as const;
  const [low, high] = body.little_endian ? words : [words[1], words[0]];
  return new (classNamed("Uint64"))(low, high);
}
