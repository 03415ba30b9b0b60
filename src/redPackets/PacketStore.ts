import type { PacketMoneyRow, PacketTaskRow } from "#assets/tables/redPackets.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { PacketTarget, robsPerDay } from "#declarations/redPackets.ts";
import type { Reply } from "#net/messages.ts";
import type { NetConst } from "#net/older/NetConst.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import type { PlayerBlocks } from "#shell/start/UserData.ts";

export type Packet = Reply<NetConst.GW_CLIENT_RED_BAG_GET>["m_structNewRedBag"];

/** An entry in the player's records. */
export interface PacketNotice {
  m_strNotice: string;
}

/** The lists of packets. The server uses these numbers. */
export enum Whose {
  own,
  others,
}

/** The server's data about the player. A change always replaces all of it. */
interface PacketState {
  todayGotCount: number;
  flushCount: number;
  /** How often each tier was paid out. */
  exchangeList: Record<number, number>;
  /** The packets with gold bars that the player can rob. */
  robList?: Packet[];
  myRedBagList?: Packet[];
  myBullionList?: Packet[];
  gotRedBag?: number;
  gotBullion?: number;
}

/** The kinds of conditions for a tier. */
export enum Condition {
  gathered = 1,
  level,
  activity,
}

/** The tables and fields with the data of one kind of packets. */
interface Places {
  tasks: "redpackageTask" | "redpackageTask1";
  tiers: "redpackageMoney" | "redpackageMoney1";
  /** Fields of the player's `json`, and the lists inside them. */
  state: "redBagData" | "bullionData";
  own: "myRedBagList" | "myBullionList";
  gathered: "gotRedBag" | "gotBullion";
  records: "redBagRecord" | "bullionRecord";
}

/**
 * The base class for the data about one kind of red packets. There are packets with money and packets with gold bars.
 */
export abstract class PacketStore {
  /** Announcements about packets on the whole server, starting with the latest. */
  mainMsgList: readonly string[] = [];
  /** The packets of others that the player can rob. */
  abstract robList: Packet[];
  /** The index in its list of the packet that was requested last. */
  robIdx = -1;

  constructor(private readonly places: Places) {}

  /** Converts an amount to its text. */
  abstract worth(amount: number): string;
  /** The word for this kind of packets. */
  abstract get word(): string;
  /** Into how many parts of a yuan the tasks divide payments. */
  abstract readonly paidIn: number;
  /** How much must be gathered for one yuan or gold bar of a tier. */
  abstract readonly unit: number;
  /** The id of the text about the gathered amount. */
  abstract readonly gatheredText: number;
  /** Whether the player can still get a tier. */
  abstract isOnOffer(tier: number): boolean;

  /** Updates all red dots of this kind of packets. */
  abstract checkRed(): void;
  abstract checkRedCount(): void;
  abstract checkMoneyGet(): boolean;

  protected get json(): PlayerBlocks {
    return MyData.user?.json ?? {};
  }

  get state(): PacketState {
    return (this.json[this.places.state] ??= { todayGotCount: 0, flushCount: 0, exchangeList: {} });
  }

  get own(): Packet[] {
    return this.json[this.places.state]?.[this.places.own] ?? [];
  }
  set own(packets: Packet[]) {
    this.state[this.places.own] = packets;
  }

  get gathered(): number {
    return this.json[this.places.state]?.[this.places.gathered] ?? 0;
  }
  set gathered(amount: number) {
    this.state[this.places.gathered] = amount;
  }

  get records(): readonly PacketNotice[] {
    return this.json[this.places.records] ?? [];
  }

  getRedCount(): number {
    return robsPerDay - (this.json[this.places.state]?.todayGotCount ?? 0);
  }

  /** The player's packets. With `kind` 0 those that have not started yet, otherwise those that have. */
  getMyRedList(kind: number): Packet[] {
    return this.own.filter(({ createTime }) => (kind === 0 ? !createTime : createTime));
  }

  /** The index of a packet. Without an id, it is the one that was requested last. */
  placeIn(list: readonly Packet[], id = list[this.robIdx]?.id): number {
    return id === undefined ? -1 : list.findIndex((one) => String(one.id) === String(id));
  }

  upRecordList(record: PacketNotice): void {
    this.json[this.places.records] = [...this.records, record];
    EventMgr.dispatch(GameEvent.RED_PACKAGE_RECORD_UP);
  }

  // Tables

  taskOf({ type, number }: Packet): PacketTaskRow | undefined {
    return JsonTableMgr.getBy2Key(this.places.tasks, type, number);
  }

  /** The player's progress in a task and its target, both as they are shown. */
  progressOf({ type, target }: PacketTaskRow): [value: number, goal: number] {
    const { rmb, level, battlePower } = MyData.user;
    const fen = 100;
    if (type === PacketTarget.recharge) return [Math.floor(rmb / fen), target / this.paidIn];
    return [type === PacketTarget.level ? level : battlePower, target];
  }

  /** The seconds until the owner can take a packet. */
  secondsLeft(packet: Packet): number {
    return (this.taskOf(packet)?.need_time ?? 0) - (MyData.serverTime - packet.createTime);
  }

  get tiers(): readonly PacketMoneyRow[] {
    return JsonTableMgr.getList(this.places.tiers) ?? [];
  }

  /** The player's progress towards a condition. */
  valueOf(condition: Condition): number {
    const { level, jsonExt } = MyData.user;
    const values = {
      [Condition.gathered]: this.gathered,
      [Condition.level]: level,
      [Condition.activity]: jsonExt.weekActive ?? 0,
    };
    return values[condition];
  }

  /** Whether all conditions of a tier are met. */
  checkMoneyCondition(tier: number): boolean {
    const row = this.tiers.find(({ number }) => number === tier);
    return row?.conditions.every(([kind, value]) => this.valueOf(kind) >= value) ?? false;
  }
}

declare module "#shell/start/UserData.ts" {
  interface PlayerBlocks {
    redBagData?: PacketState;
    redBagRecord?: readonly PacketNotice[];
    bullionData?: PacketState;
    bullionRecord?: readonly PacketNotice[];
  }
}
