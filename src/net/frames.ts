/** One message of the game's websocket, in either direction. */
export interface Frame {
  id: number;
  /** 0 means success; requests have 0. */
  retCode: number;
  /** The number of a request, which its reply repeats. Pushes have 0. */
  serial: number;
  body: Uint8Array;
}

/** A header is six signed 32-bit words, the highest byte first. */
export const headerSize = 24;

enum Word {
  id = 0,
  length = 4,
  nonce = 8,
  fixed = 12,
  retCode = 16,
  serial = 20,
}

/** This word is the same in all frames. */
const fixedWord = 0x48435231;

/** Writes a frame at the start of `target`, which has to be large enough. Returns the part that was written. */
export function writeFrame(
  { id, retCode, serial, body }: Frame,
  nonce = 0,
  target = new Uint8Array(headerSize + body.length),
): Uint8Array<ArrayBuffer> {
  const header = new DataView(target.buffer);
  header.setInt32(Word.id, id);
  header.setInt32(Word.length, body.length);
  header.setInt32(Word.nonce, nonce);
  header.setInt32(Word.fixed, fixedWord);
  header.setInt32(Word.retCode, retCode);
  header.setInt32(Word.serial, serial);
  target.set(body, headerSize);
  return target.subarray(0, headerSize + body.length);
}

/** Reads a frame. Its body shares the memory of the message. Returns nothing if the header is incomplete. */
export function readFrame(message: Uint8Array): Frame | undefined {
  if (message.length < headerSize) return undefined;
  const header = new DataView(message.buffer, message.byteOffset, headerSize);
  return {
    id: header.getInt32(Word.id),
    retCode: header.getInt32(Word.retCode),
    serial: header.getInt32(Word.serial),
    body: message.subarray(headerSize),
  };
}
