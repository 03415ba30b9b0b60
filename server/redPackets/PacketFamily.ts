import type { PacketTaskRow } from "#assets/tables/redPackets.ts";
import { headStart, PacketTarget, refreshesPerDay, robsPerDay } from "#declarations/redPackets.ts";
import type { ModuleId } from "#declarations/ModuleId.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import type { NetConst } from "#net/older/NetConst.ts";
import type { Const_proto } from "#schema/schema.ts";
import { Uint64 } from "#schema/Uint64.ts";
import { afterEach, Moment, notBefore, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import type { Given } from "#server/core/bodies.ts";
import { onNewDay, perDay } from "#server/core/days.ts";
import { isHere } from "#server/core/everybody.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { playerOf } from "#server/core/players.ts";
import { shuffled } from "#server/core/shuffled.ts";
import { dateText, now } from "#server/core/time.ts";
import { take } from "#server/services/goods.ts";
import { isOpen } from "#server/services/modules.ts";
import { tell } from "#server/services/money.ts";
import { circleOf } from "#server/social/friends.ts";

/** A packet in the form of the messages. `gotCount` is what others have taken. The rest belongs to the owner. */
export type Packet = Given<NetConst.GW_CLIENT_RED_BAG_GET>["m_structNewRedBag"];

interface Rules {
  tasks: readonly PacketTaskRow[];
  /** The number of places in the list of packets that can be robbed. */
  places: number;
  /** How much a player has paid, in the unit of the tasks. */
  paidBy(player: Player): number;
  amountText(amount: number): string;
  module: ModuleId;
  /** The fields in the player's record, and the pushes about their changes. */
  block: { name: string; change: Change; of(player: Player): object };
  records: { name: string; push: NetConst.CL_RED_BAG_NOTICE | NetConst.CL_BULLION_NOTICE };
  created: NetConst.CL_RED_BAG_CREATE | NetConst.CL_BULLION_CREATE;
}

type Change = Const_proto.UpdatePlayerAttrType;

/** How many packets of a player ripen at the same time. The others have to wait. */
const ripening = 6;
/**
 * The part of a packet that a robbery takes is between these values, and mostly small. A forced one takes twice as
 * much. Half of the packet is safe.
 */
const [least, most] = [0.03, 0.15];
const safe = 0.5;
const kept = { notices: 20, records: 50 };
/** In seconds: how much the client's clock may be ahead. */
const grace = 1;

/** One kind of red packets: what players earn and collect, and what they rob from each other. */
export class PacketFamily {
  readonly notices: string[] = [];
  readonly stateOf = perPlayer(() => ({
    own: [] as Packet[],
    /** The packets of others in the player's list. */
    listed: [] as Packet[],
    rewarded: new Set<PacketTaskRow>(),
    gathered: 0,
    /** How often each tier was paid out. */
    exchanged: {} as Record<number, number>,
  }));
  readonly dayOf = perDay(() => ({ robs: 0, refreshes: 0 }));
  /** The packets that have started and were not collected. */
  readonly started = new Set<Packet>();
  private readonly rows: ReadonlyMap<string, PacketTaskRow>;
  private made = 0;

  constructor(private readonly rules: Rules) {
    this.rows = new Map(rules.tasks.map((row) => [`${row.type}_${row.number}`, row]));
    onEnter((player) => {
      // The people of the town get their packets elsewhere.
      if (player.session) this.reward(player);
      this.keepState(player);
    }, Moment.server);
    onNewDay((player) => this.tellState(player));
    afterEach((player) => {
      const m_structRedBag = this.reward(player);
      if (!m_structRedBag.length) return;
      player.push(rules.created, { m_structRedBag });
      this.tellState(player);
    });
  }

  private keepState(player: Player): object {
    const { name, of } = this.rules.block;
    return (player.json[name] = of(player));
  }

  tellState(player: Player): void {
    tell(player, this.rules.block.change, JSON.stringify(this.keepState(player)));
  }

  /** The client adds the content of the answer itself. So the new state is sent after the answer. */
  tellAfterReply(player: Player): void {
    player.session?.afterReply(() => this.tellState(player));
  }

  // A player's own packets

  /** Gives packets for everything that the player has reached since the last time. */
  private reward(player: Player): Packet[] {
    if (!isOpen(player, this.rules.module)) return [];
    const { own, rewarded } = this.stateOf(player);
    const due = this.tasksOf(player).filter((row) => !rewarded.has(row));
    const packets = due.map((row) => this.make(player, row));
    for (const row of due) rewarded.add(row);
    own.push(...packets);
    this.startNext(own);
    return packets;
  }

  /** The tasks that a player has done. */
  tasksOf = (player: Player): PacketTaskRow[] =>
    this.rules.tasks.filter((row) => this.hasReached(player, row));

  private hasReached(player: Player, { type, target }: PacketTaskRow): boolean {
    const { level, combat } = player.info;
    const reached = {
      [PacketTarget.recharge]: () => this.rules.paidBy(player),
      [PacketTarget.level]: () => level,
      [PacketTarget.power]: () => Number(combat),
    };
    return reached[type]() >= target;
  }

  make({ info }: Player, { type, number }: PacketTaskRow): Packet {
    return {
      id: Uint64.Create(++this.made),
      type,
      number,
      gotCount: 0,
      gotTimes: 0,
      forceTimes: 0,
      createTime: 0,
      createPlayer: info.PlayerId,
      createPlayerName: info.name,
      serverID: info.serverID || 1,
      serverName: "S1",
      head: info.head,
      picframeID: info.picframeID,
      gotPlayer: [],
    };
  }

  start(packet: Packet, time = now()): void {
    packet.createTime = time;
    this.started.add(packet);
  }

  private startNext(own: readonly Packet[]): void {
    const free = ripening - own.filter(({ createTime }) => createTime).length;
    for (const packet of own.filter(({ createTime }) => !createTime).slice(0, Math.max(0, free)))
      this.start(packet);
  }

  rowOf = ({ type, number }: Packet): PacketTaskRow => this.rows.get(`${type}_${number}`)!;

  /** The seconds since others can rob a packet. Negative if they still have to wait. */
  ripeFor = (packet: Packet): number => now() - packet.createTime - this.rowOf(packet).need_time - headStart;

  // The content of packets

  /**
   * Opens a packet. Returns its content and the next packet in its place. If there is none, the time of creation is
   * missing.
   */
  open(player: Player, id: number, isForced: boolean) {
    const { own, listed } = this.stateOf(player);
    const isIt = (packet: Packet) => Number(packet.id) === id;
    const index = own.findIndex(isIt);
    const opened =
      index < 0 ? this.rob(player, listed.findIndex(isIt), isForced) : this.collect(player, index);
    this.stateOf(player).gathered += opened.count;
    return opened;
  }

  private collect(player: Player, index: number) {
    const { own } = this.stateOf(player);
    const packet = own[index]!;
    if (!packet.createTime) refuse(ReturnCode.notYet);
    notBefore(now() - this.ripeFor(packet) - headStart - grace);
    const count = this.rowOf(packet).reward_number - packet.gotCount;
    this.note(player, "领取了自己的红包", count);
    this.started.delete(packet);
    own.splice(index, 1);
    const waiting = own.findIndex(({ createTime }) => !createTime);
    if (waiting < 0) return { count, next: gone(packet) };
    const [next] = own.splice(waiting, 1) as [Packet];
    own.splice(index, 0, next);
    this.start(next);
    return { count, next };
  }

  private rob(player: Player, index: number, isForced: boolean) {
    const { listed } = this.stateOf(player);
    const packet = listed[index];
    const day = this.dayOf(player);
    if (day.robs >= robsPerDay) refuse(ReturnCode.noMoreToday);
    if (!packet || !this.canRob(player, packet)) return refuse(ReturnCode.packetEmpty);
    notBefore(now() - this.ripeFor(packet) - grace);
    if (isForced) take(player, `30000_${MoneyType.forceRobot}_1`);
    const { reward_number: worth } = this.rowOf(packet);
    const part = worth * (least + (most - least) * Math.random() ** 3) * (isForced ? 2 : 1);
    const count = Math.min(Math.max(1, Math.round(part)), this.leftIn(packet));
    const { PlayerId: playerId, name: playerName, serverID } = player.info;
    const taker = { gotCount: count, robTime: now(), playerId, playerName, serverID, serverName: "S1" };
    packet.gotPlayer.push(taker);
    packet.gotCount += count;
    packet.gotTimes++;
    packet.forceTimes += Number(isForced);
    day.robs++;
    this.tellOf(player, packet, count);
    const [next] = this.othersFor(player);
    if (next) listed[index] = next;
    else listed.splice(index, 1);
    return { count, next: next ?? gone(packet) };
  }

  private leftIn = (packet: Packet): number =>
    Math.floor(this.rowOf(packet).reward_number * safe) - packet.gotCount;

  /** Each player can only take something from a packet once. */
  private canRob({ info }: Player, packet: Packet): boolean {
    const isKnown = packet.gotPlayer.some(({ playerId }) => playerId === info.PlayerId);
    return this.started.has(packet) && this.leftIn(packet) > 0 && !isKnown;
  }

  // Packets of others

  /** The packets that a player can rob. New ones replace those that are gone. */
  listFor(player: Player): Packet[] {
    const state = this.stateOf(player);
    const there = state.listed.filter((packet) => this.canRob(player, packet));
    const others = this.othersFor(player);
    return (state.listed = [...there, ...others].slice(0, this.rules.places));
  }

  refresh(player: Player): Packet[] {
    const day = this.dayOf(player);
    if (day.refreshes >= refreshesPerDay) refuse(ReturnCode.noMoreToday);
    day.refreshes++;
    const state = this.stateOf(player);
    const others = this.othersFor(player);
    return (state.listed = [...others, ...state.listed].slice(0, this.rules.places));
  }

  /** Packets that are not in the player's list yet. Those of friends come first, then those of online players. */
  private othersFor(player: Player): Packet[] {
    const { listed } = this.stateOf(player);
    const { friends } = circleOf(player);
    const distance = (owner: Player) => (friends.has(owner) ? 0 : isHere(owner) ? 1 : 2);
    const others = shuffled([...this.started])
      .filter(({ createPlayer }) => createPlayer !== player.info.PlayerId)
      .filter((packet) => !listed.includes(packet) && this.canRob(player, packet))
      .sort((a, b) => distance(playerOf(a.createPlayer)) - distance(playerOf(b.createPlayer)));
    // A new list always contains a packet that can be opened.
    const ripe = others.find((packet) => this.ripeFor(packet) >= 0);
    return ripe ? [ripe, ...others.filter((packet) => packet !== ripe)] : others;
  }

  // Notices

  private tellOf(robber: Player, { createPlayer, createPlayerName }: Packet, count: number): void {
    const { name } = robber.info;
    this.note(robber, `抢到${createPlayerName}的红包`, count);
    const owner = playerOf(createPlayer);
    this.note(owner, `${name}抢了你的红包`, -count);
    this.tellState(owner);
    this.notices.unshift(`${name}抢到${createPlayerName}的红包，获得${this.rules.amountText(count)}`);
    this.notices.splice(kept.notices);
  }

  /** Makes a line with the event, the amount and the time. */
  private note(player: Player, what: string, count: number): void {
    const amount = `${count < 0 ? "-" : "+"}${this.rules.amountText(Math.abs(count))}`;
    const record = { m_strNotice: [what, amount, dateText(now()).slice(5, 16)].join("\n") };
    const { name, push } = this.rules.records;
    player.json[name] = [...(player.json[name] ?? []), record].slice(-kept.records);
    player.push(push, record);
  }
}

const gone = (packet: Packet): Packet => ({ ...packet, createTime: 0 });
