/**
 * Keeps binary data in a byte array that grows in whole blocks, and reads and writes it at one
 * shared position. Values must be read in the order and with the byte order in which they were
 * written, after the position has been set back. On top of the plain numbers, bytes and texts,
 * serialize and unserialize handle nested values with a tag byte before each, so their reader
 * needs no field list.
 */
type Kind = "Int8" | "Uint8" | "Int16" | "Uint16" | "Int32" | "Uint32" | "Float32" | "Float64";

/** The mark before each value in the self-describing form. */
enum Tag {
  Null = 0,
  Text = 1,
  Number = 2,
  List = 14,
  Record = 15,
}

/** A growing buffer of bytes with one position for reading and writing. */
export class Buf {
  /** The byte order of all numbers of more than one byte. */
  little_endian = true;
  private bytes: Uint8Array<ArrayBuffer>;
  private view: DataView;
  private length = 0;
  private point = 0;

  constructor(private readonly blockSize = 512) {
    this.bytes = new Uint8Array(blockSize);
    this.view = new DataView(this.bytes.buffer);
  }

  /**
   * Storage grows to a multiple of the block size: 600 bytes with blocks of 512 give 1024. Only
   * the written part is copied, and the view must be renewed because it stays bound to the old
   * array.
   */
  private makeRoom(size: number): void {
    if (size < this.bytes.length) return;
    const larger = new Uint8Array(Math.ceil(size / this.blockSize) * this.blockSize);
    larger.set(this.bytes.subarray(0, this.length));
    this.bytes = larger;
    this.view = new DataView(larger.buffer);
  }

  /**
   * Moving beyond the end makes the buffer longer. Moving back keeps its length, so earlier bytes
   * can be read or overwritten without losing the rest.
   */
  setPos(position: number): void {
    this.makeRoom(position);
    this.point = position;
    this.length = Math.max(this.length, position);
  }

  getPos(): number {
    return this.point;
  }

  size(): number {
    return this.length;
  }

  /** The whole storage. Only the first `size()` bytes are valid. */
  getData(): Uint8Array<ArrayBuffer> {
    return this.bytes;
  }

  /** How many bytes are left to read. */
  get left(): number {
    return this.length - this.point;
  }

  // Numbers

  private write(kind: Kind, width: number, value: number): void {
    // The start is kept because setPos already moves the position behind the value. It must run
    // before the view is used, since growing exchanges the view.
    const start = this.point;
    this.setPos(start + width);
    this.view[`set${kind}`](start, value, this.little_endian);
  }

  private read(kind: Kind, width: number, name: string): number {
    // The check comes before the move, so a failed read leaves the position where it was.
    if (width > this.left) throw new Error(`${name} error`);
    this.point += width;
    return this.view[`get${kind}`](this.point - width, this.little_endian);
  }

  writeInt8(value: number): void {
    this.write("Int8", 1, value);
  }
  writeUint8(value: number): void {
    this.write("Uint8", 1, value);
  }
  writeInt16(value: number): void {
    this.write("Int16", 2, value);
  }
  writeUint16(value: number): void {
    this.write("Uint16", 2, value);
  }
  writeInt32(value: number): void {
    this.write("Int32", 4, value);
  }
  writeUint32(value: number): void {
    this.write("Uint32", 4, value);
  }
  writeFloat(value: number): void {
    this.write("Float32", 4, value);
  }
  writeDouble(value: number): void {
    this.write("Float64", 8, value);
  }

  readInt8(): number {
    return this.read("Int8", 1, "readInt8");
  }
  readUint8(): number {
    return this.read("Uint8", 1, "readUint8");
  }
  readInt16(): number {
    return this.read("Int16", 2, "readInt16");
  }
  readUint16(): number {
    return this.read("Uint16", 2, "readUint16");
  }
  readInt32(): number {
    return this.read("Int32", 4, "readInt32");
  }
  readUint32(): number {
    return this.read("Uint32", 4, "readUint32");
  }
  readFloat(): number {
    return this.read("Float32", 4, "readFloat");
  }
  readDouble(): number {
    return this.read("Float64", 8, "readDouble");
  }

  // Bytes and texts

  writeBytes(bytes: Uint8Array): void {
    const start = this.point;
    this.setPos(start + bytes.length);
    this.bytes.set(bytes, start);
  }

  readBytes(count: number, name = "readBytes"): Uint8Array<ArrayBuffer> {
    if (count > this.left) throw new Error(`${name} error`);
    this.point += count;
    return this.bytes.slice(this.point - count, this.point);
  }

  /** The text and a closing 0. Each half of a surrogate pair is written as a character of its own. */
  writeString(text: string): void {
    this.writeBytes(encode(text));
  }

  /**
   * The count is in bytes, not characters. A closing 0 within it stays in the text as a character
   * with code 0.
   */
  readString(count: number): string {
    return decode(this.readBytes(count, "readString"));
  }

  /** The same with the length in front, which includes the closing 0. */
  writeUint32String(text: string): void {
    const bytes = encode(text);
    // For "abc" the length is 4, followed by three letters and the 0, eight bytes in all.
    this.writeUint32(bytes.length);
    this.writeBytes(bytes);
  }

  readUint32String(): string {
    try {
      return this.readString(this.readUint32());
    } catch {
      throw new Error("readUint32String error");
    }
  }

  // Self-describing values

  /** Writes a number, a text, a list or a record. */
  serialize(value: unknown): true {
    // null passes as an empty record and comes back as one; undefined, booleans and functions
    // throw. What was written before the error stays in the buffer.
    if (typeof value === "number") {
      this.writeUint8(Tag.Number);
      this.writeDouble(value);
    } else if (typeof value === "string") {
      this.writeUint8(Tag.Text);
      this.writeUint32String(value);
    } else if (Array.isArray(value)) this.serializeList(value);
    else if (typeof value === "object") this.serializeRecord(value ?? {});
    else throw new Error("不支持的数据格式");
    return true;
  }

  private serializeList(list: unknown[]): void {
    this.writeUint8(Tag.List);
    this.writeUint32(list.length);
    for (const item of list) {
      // The loop also visits the holes of a sparse array, as undefined, so they fail here too.
      if (item === undefined || item === null) throw new Error("包含的数组存在不连续");
      this.serialize(item);
    }
    // The format also allows lists with named entries, but none are written.
    this.writeUint32(0);
  }

  private serializeRecord(record: object): void {
    const entries = Object.entries(record);
    this.writeUint8(Tag.Record);
    this.writeUint32(0);
    this.writeUint32(entries.length);
    for (const [key, value] of entries) {
      this.writeUint32String(key);
      this.serialize(value);
    }
  }

  /** Reads a value, by default from the start. Damaged data gives null. */
  unserialize(fromStart = true): any {
    if (fromStart) {
      if (!this.length) return null;
      this.setPos(0);
    }
    try {
      // At a nested level, a failure or an unknown tag gives null for that value alone, and the
      // container reads on from wherever the position stopped.
      const tag = this.readUint8();
      if (tag === Tag.Number) return this.readDouble();
      if (tag === Tag.Text) return this.readKey();
      if (tag === Tag.List) return this.unserializeList();
      if (tag === Tag.Record) return this.unserializeRecord();
      return null;
    } catch {
      return null;
    }
  }

  private readKey(): string {
    // Removes the closing 0 that readUint32String leaves in, and any other character 0 in the
    // text.
    return this.readUint32String().replaceAll("\0", "");
  }

  private unserializeList(): unknown[] {
    const list = this.entries(() => this.unserialize(false));
    // Consumes the count of named entries so that the position ends behind the list. Without this,
    // the next value would be read from four bytes too early.
    this.readUint32();
    return list;
  }

  private unserializeRecord(): object {
    const byNumber = this.entries(() => [this.readUint32(), this.unserialize(false)] as const);
    const byName = this.entries(() => [this.readKey(), this.unserialize(false)] as const);
    return Object.fromEntries([...byNumber, ...byName]);
  }

  /** Damaged data can claim billions of entries, so reading stops at the end of the buffer. */
  private entries<Entry>(read: () => Entry): Entry[] {
    const entries: Entry[] = [];
    for (let count = this.readUint32(); count > 0 && this.left > 0; count--) entries.push(read());
    return entries;
  }
}

function encode(text: string): Uint8Array {
  const bytes: number[] = [];
  for (let index = 0; index < text.length; index++) {
    const unit = text.charCodeAt(index);
    // Each UTF-16 unit takes one to three bytes: é (0xe9) becomes c3 a9 and € (0x20ac) becomes e2
    // 82 ac.
    if (unit <= 0x7f) bytes.push(unit);
    else if (unit <= 0x7ff) bytes.push(0xc0 | (unit >> 6), 0x80 | (unit & 0x3f));
    else bytes.push(0xe0 | (unit >> 12), 0x80 | ((unit >> 6) & 0x3f), 0x80 | (unit & 0x3f));
  }
  bytes.push(0);
  return Uint8Array.from(bytes);
}

function decode(bytes: Uint8Array): string {
  let text = "";
  let index = 0;
  // Strips the top bit of a following byte. Past the end, undefined & 0x7f gives 0, so a character
  // that is cut off does not throw here.
  const next = () => bytes[index++] & 0x7f;
  while (index < bytes.length) {
    const lead = bytes[index++];
    let code = lead;
    if (lead >= 0xf0) code = ((lead & 0x07) << 18) | (next() << 12) | (next() << 6) | next();
    else if (lead >= 0xe0) code = ((lead & 0x1f) << 12) | (next() << 6) | next();
    else if (lead >= 0x80) code = ((lead & 0x3f) << 6) | next();
    // The halves of a surrogate pair arrive as two codes and form the pair again once they stand
    // side by side in the string.
    text += String.fromCodePoint(code);
  }
  return text;
}
