import type { Buf } from "#shell/resources/Buf.ts";
import type { Field } from "#shell/resources/DataSerializer.ts";
import { log } from "#shell/util/log.ts";

/** An operation of the older client: its message and its own result codes. */
export interface Operation {
  /** The code of the message. */
  servant?: string;
  /** The result codes with the matching return codes of the server. */
  code?: readonly { code: string | number; newcode: string | number }[];
  /** 1 if the reply is given as a whole record and not as single values. */
  olddata?: number;
}

interface Message {
  nServantName: string | number;
  retCode?: number;
  data?: any;
}

interface Stream<Frame> {
  serialize(record: Message, buffer?: Buf): Frame | undefined;
  unserialize(frame: Frame): Message | undefined;
}

const replyBit = 0x80000000;

/** Converts lists of an operation's name and values into messages, and replies into such lists. */
export class ConverSerializer<Frame> {
  private readonly fields = new Map<string | number, readonly Field[]>();
  private readonly operations = new Map<string, Operation>();
  /** The names of the operations, by the codes of their messages and replies. */
  private readonly names = new Map<number, string>();

  constructor(private readonly stream: Stream<Frame>) {}

  addProtocol(key: string, fields: readonly Field[]): void {
    this.fields.set(/^(\d+|0x[\da-f]+)$/i.test(key) ? Number(key) : key, fields);
  }

  addProtocol2(name: string, operation: Operation): void {
    const servant = Number(operation.servant);
    this.operations.set(name, operation);
    this.names.set(servant, name);
    this.names.set(servant + replyBit, name);
  }

  /** Returns nothing for an unknown operation. */
  serialize(
    [name, ...values]: readonly [name: string, ...values: unknown[]],
    buffer?: Buf,
  ): Frame | undefined {
    const operation = this.operations.get(name);
    if (!operation) return undefined;
    const nServantName = Number(operation.servant);
    const fields = this.fields.get(nServantName) ?? [];
    const data = Object.fromEntries(fields.map((field, index) => [field.name, values[index]]));
    return this.stream.serialize({ nServantName, data }, buffer);
  }

  /** Returns the operation's name, its result code if it has such codes, and the values of the reply. */
  unserialize(frame: Frame): unknown[] | undefined {
    const reply = this.stream.unserialize(frame);
    if (!reply) return undefined;
    const servant = Number(reply.nServantName);
    const { retCode = 0, data } = reply;
    log(`0x${servant.toString(16)}`, retCode, data);
    const name = this.names.get(servant);
    if (name === undefined) return undefined;
    const operation = this.operations.get(name)!;
    if (operation.olddata === 1) return [name, data];
    const values = (this.fields.get(servant) ?? []).map((field) => data[field.name]);
    return [name, ...resultOf(operation, retCode), ...values];
  }
}

function resultOf({ code: codes = [] }: Operation, retCode: number): number[] {
  if (!codes.length) return [];
  const known = codes.findLast(({ newcode }) => Number(newcode) === retCode);
  if (known) return [Number(known.code)];
  return retCode === 0 ? [1] : [];
}
