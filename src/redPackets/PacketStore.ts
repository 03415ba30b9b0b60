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

/** A line of the player's records. */
export interface PacketNotice {
  m_strNotice: string;
}

/** The lists of packets, by the server's numbers. */
export enum Whose {
  own,
  others,
}

/** What the server tells of the player, and changes as a whole. */
interface PacketState {
  todayGotCount: number;
  flushCount: number;
  /** How often each tier was taken. */
  exchangeList: Record<number, number>;
  /** The packets with gold bars that can be robbed. */
  robList?: Packet[];
  myRedBagList?: Packet[];
  myBullionList?: Packet[];
  gotRedBag?: number;
  gotBullion?: number;
}

/** What a condition of a tier asks for. */
export enum Condition {
  gathered = 1,
  level,
  activity,
}

/** Where a family keeps what it knows. */
interface Places {
  tasks: "redpackageTask" | "redpackageTask1";
  tiers: "redpackageMoney" | "redpackageMoney1";
  /** Blocks of the player's `json`, and the lists inside. */
  state: "redBagData" | "bullionData";
  own: "myRedBagList" | "myBullionList";
  gathered: "gotRedBag" | "gotBullion";
  records: "redBagRecord" | "bullionRecord";
}

/** What the player has in one family of red packets: those with money, or those with gold bars. */
export abstract class PacketStore {
  /** What happened in the whole town, the latest first. */
  mainMsgList: readonly string[] = [];
  /** The packets of others that can be robbed. */
  abstract robList: Packet[];
  /** The place of the packet that was asked for last, in its list. */
  robIdx = -1;

  constructor(private readonly places: Places) {}

  /** An amount as it is shown. */
  abstract worth(amount: number): string;
  /** What the family calls its packets. */
  abstract get word(): string;
  /** The parts of a yuan in which the tasks state a recharge. */
  abstract readonly paidIn: number;
  /** What is gathered for a yuan or gold bar of a tier. */
  abstract readonly unit: number;
  /** The text that says how much was gathered. */
  abstract readonly gatheredText: number;
  /** Whether a tier is still there to be had. */
  abstract isOnOffer(tier: number): boolean;

  /** Looks at all red dots of the family. */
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

  /** The own packets that wait for their turn, or those that have been started. */
  getMyRedList(kind: number): Packet[] {
    return this.own.filter(({ createTime }) => (kind === 0 ? !createTime : createTime));
  }

  /** Where a packet stands. Without its number it is the one that was asked for last. */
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

  /** How far the player is with a task, and its goal, both as they are shown. */
  progressOf({ type, target }: PacketTaskRow): [value: number, goal: number] {
    const { rmb, level, battlePower } = MyData.user;
    const fen = 100;
    if (type === PacketTarget.recharge) return [Math.floor(rmb / fen), target / this.paidIn];
    return [type === PacketTarget.level ? level : battlePower, target];
  }

  /** Seconds until its owner may collect a packet. */
  secondsLeft(packet: Packet): number {
    return (this.taskOf(packet)?.need_time ?? 0) - (MyData.serverTime - packet.createTime);
  }

  get tiers(): readonly PacketMoneyRow[] {
    return JsonTableMgr.getList(this.places.tiers) ?? [];
  }

  /** How far the player is with a condition of a tier. */
  valueOf(condition: Condition): number {
    const { level, jsonExt } = MyData.user;
    const values = {
      [Condition.gathered]: this.gathered,
      [Condition.level]: level,
      [Condition.activity]: jsonExt.weekActive ?? 0,
    };
    return values[condition];
  }

  /** Whether all conditions of a tier hold. */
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
