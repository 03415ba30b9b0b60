import { headStart, robsPerDay } from "#declarations/redPackets.ts";
import type { NetConst } from "#net/older/NetConst.ts";
import type { Player } from "#server/core/Player.ts";
import { act, playerOf } from "#server/core/players.ts";
import { now } from "#server/core/time.ts";
import { inhabitants, often, onSettled } from "#server/inhabitants/inhabitants.ts";
import type { Packet, PacketFamily } from "./PacketFamily.ts";

/**
 * The people of the town always have some packets that are ripe or will be soon. They also rob packets of players who
 * don't collect them.
 */

const inTown = 40;
/** In seconds: when the new packets of a person are ripe. Some of them already are. */
const [ripeSince, ripeIn] = [-600, 600];
/** In seconds: how long the owner waits before collecting a packet. */
const patience = 1800;
/** In seconds: how long an online player has time to collect a packet before the people rob it. */
const courtesy = 900;

const anyOf = <Entry>(entries: readonly Entry[]) => entries[Math.floor(Math.random() * entries.length)];

export function peoplePlay(packets: PacketFamily, open: Parameters<typeof request>[0]): void {
  const isOfTown = ({ createPlayer }: Packet) => inhabitants().includes(playerOf(createPlayer));
  const openOne = (player: Player, packet: Packet) => request(open, player, packet);

  function keepGoing(): void {
    const ofTown = [...packets.started].filter(isOfTown);
    const left = ofTown.filter((packet) => packets.ripeFor(packet) > patience);
    for (const packet of left) openOne(playerOf(packet.createPlayer), packet);
    for (let count = ofTown.length - left.length; count < inTown; count++) startOne();
  }

  function startOne(): void {
    const somebody = anyOf(inhabitants())!;
    const row = anyOf(packets.tasksOf(somebody));
    if (!row) return;
    const packet = packets.make(somebody, row);
    packets.stateOf(somebody).own.push(packet);
    const wait = ripeSince + (ripeIn - ripeSince) * Math.random();
    packets.start(packet, Math.round(now() + wait - row.need_time - headStart));
  }

  const isLeftLying = (packet: Packet) => packets.ripeFor(packet) >= (isOfTown(packet) ? 0 : courtesy);

  function robSomebody(robber: Player): void {
    if (packets.dayOf(robber).robs >= robsPerDay) return;
    const packet = anyOf(packets.listFor(robber).filter(isLeftLying));
    if (packet) openOne(robber, packet);
  }

  onSettled(() => {
    keepGoing();
    for (let index = 0; index < 10; index++) robSomebody(anyOf(inhabitants())!);
  });
  often(10, (inhabitant) => {
    keepGoing();
    robSomebody(inhabitant);
  });
}

type Open = NetConst.GW_CLIENT_RED_BAG_GET | NetConst.GW_CLIENT_BULLION_GET;
const request = (open: Open, player: Player, { id }: Packet) =>
  act(player, open, { m_nRedBagId: id, m_nIsForce: 0 });
