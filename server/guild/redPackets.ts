/*
 * Lets players buy red packets for their guild, whose members can each open them once for a random
 * gift. The shop calls `offer`, which puts the packet in the guild's list, adds to the buyer's
 * total and plans the removal. Opening changes the same list, and after each change all members
 * get it anew. Two timers let the town's people give and open packets under the same daily
 * counters.
 */
import { randomUUID } from "node:crypto";
import { GuildRedpacket } from "#assets/tables/GuildRedpacket.ts";
import type { HPGetGuildRedBagRet_RedBagInfo as Packet } from "#schema/Guild_proto.ts";
import type { Values } from "#schema/message.ts";
import { HP_proto } from "#schema/schema.ts";
import { Uint64 } from "#schema/Uint64.ts";
import { answer, inform, refuse, ReturnCode } from "#server/core/answers.ts";
import { everybody } from "#server/core/everybody.ts";
import { perDay } from "#server/core/days.ts";
import type { Player } from "#server/core/Player.ts";
import { act } from "#server/core/players.ts";
import { at, now } from "#server/core/time.ts";
import { inhabitants, often } from "#server/inhabitants/inhabitants.ts";
import { contentsOf, drawn, give, show } from "#server/services/goods.ts";
import { sell } from "#server/shop/payments.ts";
import { type Guild, guildOf, ownGuild, perGuild } from "./guilds.ts";
import { rule } from "./rules.ts";

const [mostSent, mostOpened] = [rule(14), rule(15)];

type Opener = NonNullable<Packet["getAwardMemberInfo"]>[number];
/**
 * A packet as the server keeps it. `most` is the number of members who can open it, and `bestLuck`
 * is the highest luck among the openers so far.
 */
interface Given {
  packet: Values<Packet> & { uuid: string };
  openers: (Values<Opener> & { playerId: number })[];
  most: number;
  bestLuck: number;
}

/** The packets in each guild, and how much each member has paid in total. */
const packetsOf = perGuild(() => ({
  given: [] as Given[],
  paid: new Map<Player, { yuan: number; count: number }>(),
}));
const dayOf = perDay(() => ({ sent: 0, opened: 0 }));

/**
 * The openers are kept beside the packet and only joined to it here, so a new opener shows up in
 * the next list without changing the packet.
 */
const listOf = (guild: Guild) => ({
  redBagInfo: packetsOf(guild).given.map(({ packet, openers }) => ({
    ...packet,
    getAwardMemberInfo: openers,
  })),
});

function tellAll(guild: Guild): void {
  for (const member of guild.members) member.push(HP_proto.code.GUILD_RED_BAG_DATA, listOf(guild));
}

function offer(player: Player, { ID, GetTime, SusTime, cost }: (typeof GuildRedpacket.rows)[number]): void {
  // Counted before the guild is looked up, so an order uses up one of the day's packets even if
  // the buyer has left.
  dayOf(player).sent++;
  // If the buyer has left the guild after the order, the buyer only gets the own part.
  const guild = guildOf(player);
  if (!guild) return;
  const { given, paid } = packetsOf(guild);
  const { PlayerId, name, head, picframeID } = player.info;
  const endTime = now() + Number(SusTime);
  const packet = {
    uuid: randomUUID(),
    id: Number(ID),
    endTime: Uint64.Create(endTime),
    highPlayerId: 0,
    sendPlayerId: PlayerId,
    sendPlayerName: name,
    sendPlayerHead: head,
    sendPlayerPicframe: picframeID,
  };
  const one: Given = { packet, openers: [], most: Number(GetTime), bestLuck: 0 };
  // The newest packet comes first.
  given.unshift(one);
  const { yuan, count } = paid.get(player) ?? { yuan: 0, count: 0 };
  paid.set(player, { yuan: yuan + Number(cost), count: count + 1 });
  // The timer holds on to this very list and this very object. The list must therefore be changed
  // in place, and `one` must stay the same object, or `indexOf` would not find it.
  at(endTime, () => {
    given.splice(given.indexOf(one), 1);
    tellAll(guild);
  });
  tellAll(guild);
}

for (const row of GuildRedpacket.rows)
  sell(row.GoodsID, {
    price: Number(row.cost),
    goods: contentsOf(Number(row.Drop)),
    // With a limit of 3 and one packet sent today, 2 are left. Players without a guild get 0,
    // which closes the sale to them.
    left: (player) => (guildOf(player) ? mostSent - dayOf(player).sent : 0),
    deliver: (player) => offer(player, row),
  });

inform(HP_proto.code.GUILD_RED_BAG_DATA, (player) => listOf(ownGuild(player)));

answer(HP_proto.code.GUILD_RED_BAG_AWARD, (player, { uuid }) => {
  const guild = ownGuild(player);
  const one = packetsOf(guild).given.find(({ packet }) => packet.uuid === uuid);
  const { PlayerId: playerId, name, head, picframeID: picfram } = player.info;
  // An expired packet and a fully opened one give the same answer. All refusals come before the
  // daily count and the gift, so a refused request uses up nothing.
  if (!one || one.openers.length >= one.most) return refuse(ReturnCode.soldOut);
  if (one.openers.some((opener) => opener.playerId === playerId)) refuse(ReturnCode.alreadyTaken);
  if (dayOf(player).opened >= mostOpened) refuse(ReturnCode.noMoreToday);
  dayOf(player).opened++;
  const { GetDrop } = GuildRedpacket.rows.find(({ ID }) => Number(ID) === one.packet.id)!;
  const goods = drawn(Number(GetDrop));
  const ShowItems = give(player, goods);
  one.openers.push({ playerId, name, head, picfram, RewardInfo: { ShowItems } });
  // The rarer the item, the more luck the player had.
  const luck = 1 / (goods[0]!.rate ?? 1);
  // Only the first item drawn counts. A rate of 0.2 gives a luck of 5, and a missing rate gives 1.
  // As the best starts at 0, the first opener takes the lead, and a later equal draw does not
  // replace the leader.
  if (luck > one.bestLuck) {
    one.bestLuck = luck;
    // Only the inner packet is replaced. The entry around it stays the same object, which the
    // removal at expiry needs.
    one.packet = { ...one.packet, highPlayerId: playerId };
  }
  show(player, ShowItems);
  tellAll(guild);
});

// The rows come in the order of each member's first packet, not by amount: a later payment keeps
// the member's place in the map.
inform(HP_proto.code.GUILD_RED_BAG_RANK, (player) => ({
  guildRedBagRankInfo: [...packetsOf(ownGuild(player)).paid].map(([{ info }, { yuan, count }]) => ({
    playerId: info.PlayerId,
    name: info.name,
    head: info.head,
    picfram: info.picframeID,
    totalRmb: yuan,
    value: count,
  })),
}));

// From time to time, someone of the town gives a packet to a guild with an online player. The people also open the
// packets of others.

often(240, () => {
  // Players without a guild add nothing, and the set keeps a guild with several such players from
  // being handled twice.
  const guilds = new Set(everybody().flatMap((player) => guildOf(player) ?? []));
  for (const guild of guilds) {
    const givers = [...guild.members].filter((one) => inhabitants().includes(one) && !dayOf(one).sent);
    // With nobody to choose from, the index is 0 and the result undefined, which the next
    // condition catches.
    const giver = givers[Math.floor(Math.random() * givers.length)];
    if (giver && packetsOf(guild).given.length < 3)
      offer(giver, GuildRedpacket.rows[Math.random() < 0.8 ? 0 : 1]!);
  }
});

often(12, (inhabitant) => {
  const guilds = new Set(everybody().flatMap((player) => guildOf(player) ?? []));
  for (const guild of guilds) {
    const members = [...guild.members].filter((one) => one !== inhabitant && inhabitants().includes(one));
    const member = members[Math.floor(Math.random() * members.length)];
    // The last two places are left free: a packet for 10 gets no more openers from here once it
    // has 8.
    const isFor = ({ openers, most }: Given) =>
      openers.length < most - 2 && !openers.some(({ playerId }) => playerId === member?.info.PlayerId);
    const one = packetsOf(guild).given.find(isFor);
    // The limit is checked beforehand because `act` sends the normal request, which would be
    // refused.
    if (member && one && dayOf(member).opened < mostOpened)
      act(member, HP_proto.code.GUILD_RED_BAG_AWARD, { uuid: one.packet.uuid });
  }
});
