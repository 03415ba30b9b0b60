import { Buf } from "#shell/resources/Buf.ts";

const magic = 0xc0074346;
const headerSize = 20;
const longestChunk = 0xfffe;

export interface Head {
  nSerialNo: number;
  /** The code of the message. */
  nServantName: number;
  /** Whether more chunks of the same body follow. */
  more: boolean;
  /** How many bytes of the chunk follow this header. */
  size: number;
}

type HeadWriter = (frame: Buf, head: Head) => void;
/** Returns nothing if the bytes are no header. */
type HeadReader = (frame: Buf) => Head | undefined;

/** The older framing: the body is split into chunks, each with a header of its own. */
export class HeadSerializer {
  constructor(
    private readonly writeHead: HeadWriter = writeDefaultHead,
    private readonly readHead: HeadReader = readDefaultHead,
  ) {}

  serialize(record: { nSerialNo?: number; nServantName: number | string }, body?: Buf | null): Buf {
    const bytes = body ? body.getData().subarray(0, body.size()) : new Uint8Array();
    const frame = new Buf();
    let start = 0;
    do {
      const chunk = bytes.subarray(start, start + longestChunk);
      start += chunk.length;
      this.writeHead(frame, {
        nSerialNo: record.nSerialNo ?? 0,
        nServantName: Number(record.nServantName),
        more: start < bytes.length,
        size: chunk.length,
      });
      frame.writeBytes(chunk);
    } while (start < bytes.length);
    return frame;
  }

  /**
   * Reads the message whose frame begins at the buffer's position. The body is returned positioned at its start.
   * Returns nothing if the frame has another format.
   */
  unserialize(frame: Buf): { nServantName: number; nSerialNo: number; data: Buf } | undefined {
    const data = new Buf();
    let head: Head | undefined;
    let more = true;
    while (more && frame.left >= headerSize) {
      head = this.readHead(frame);
      if (!head) return undefined;
      data.writeBytes(frame.readBytes(head.size));
      more = head.more && head.size === longestChunk;
    }
    if (!head?.nServantName) return undefined;
    data.setPos(0);
    return { nServantName: head.nServantName, nSerialNo: head.nSerialNo, data };
  }
}

function writeDefaultHead(frame: Buf, { nSerialNo, nServantName, more, size }: Head): void {
  frame.writeUint32(magic);
  frame.writeUint8(0); // version
  frame.writeUint32(nSerialNo);
  frame.writeUint32(nServantName);
  frame.writeUint32(0); // checksum
  frame.writeUint16(more ? 1 : 0);
  frame.writeUint8(Math.min(size, 0xff));
  if (size >= 0xff) frame.writeUint16(size);
}

function readDefaultHead(frame: Buf): Head | undefined {
  if (frame.readUint32() !== magic) return undefined;
  frame.readUint8();
  const nSerialNo = frame.readUint32();
  const nServantName = frame.readUint32();
  frame.readUint32();
  const more = frame.readUint16() !== 0;
  const size = frame.readUint8();
  return { nSerialNo, nServantName, more, size: size === 0xff ? frame.readUint16() : size };
}
