import { Buf } from "#shell/resources/Buf.ts";
import { DataSerializer, type Field } from "#shell/resources/DataSerializer.ts";

/**
 * The content of "netProtoConfig.json": lists of fields by name. The name is the code of a message or the name of a
 * record.
 */
export type FieldListFile = readonly Readonly<Record<string, readonly Field[]>>[];

/** The name of the list for a message that the client sends. */
export const requestList = (code: number) => `0x${(code >>> 0).toString(16).padStart(8, "0")}`;
/** The name of the list for a reply or push. Its highest bit is set. */
export const replyList = (code: number) => requestList(code | 0x80000000);

interface Unframed {
  nServantName: string | number;
  data: Buf;
}

/** Writes and reads the bodies of the older message set: the fields of a list, one after another. */
export class FieldLists {
  private readonly names = new Set<string>();
  // The connection itself adds the frame around the body.
  private readonly serializer = new DataSerializer<Unframed>({
    serialize: ({ nServantName }, data) => ({ nServantName, data }),
    unserialize: (unframed) => unframed,
  });

  add(file: FieldListFile): void {
    for (const [name, fields] of file.flatMap((record) => Object.entries(record))) {
      this.names.add(name);
      this.serializer.addProtocol(name, fields);
    }
  }

  has(name: string): boolean {
    return this.names.has(name);
  }

  /** Returns nothing if there is no list of that name. */
  encode(name: string, data: object): Uint8Array | undefined {
    if (!this.has(name)) return undefined;
    const { data: body } = this.serializer.serialize({ nServantName: name, data })!;
    return body.getData().subarray(0, body.size());
  }

  decode(name: string, body: Uint8Array): any {
    const data = new Buf();
    // The serializer expects a return code first, but here that is part of the frame's header.
    data.writeUint32(0);
    data.writeBytes(body);
    data.setPos(0);
    return this.serializer.unserialize({ nServantName: name, data })!.data;
  }
}
