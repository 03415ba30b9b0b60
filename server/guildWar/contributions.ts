import { GuildWarType as Phase } from "#declarations/sharedWorlds.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { inform } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { everyGuild, type Guild, guildOf, ownGuild, perGuild } from "#server/guild/guilds.ts";
import { constant } from "#server/services/constants.ts";
import { isIn, onPhase } from "./calendar.ts";

/** Before a war, donations of members decide which guilds qualify for the battle. */

const needed = constant(5604);
const leastLevel = constant(5605);
const logLength = 100;

interface Contribution {
  time: number;
  nickname: string;
  exp: number;
}

const contributionsOf = perGuild(() => ({ total: 0, log: [] as Contribution[] }));

/** The guilds that take part in this war. */
export const contestants = new Set<Guild>();

/** During the preparation, donations also count for the war. */
export function contribute(player: Player, points: number): void {
  const guild = guildOf(player);
  if (!guild || !isIn(Phase.CROSS_LEGION_WAR_1_PHASE_BEGIN, Phase.CROSS_LEGION_WAR_1_PHASE_END)) return;
  const contributions = contributionsOf(guild);
  contributions.total += points;
  contributions.log.unshift({ time: now(), nickname: player.info.name, exp: points });
  contributions.log.splice(logLength);
}

onPhase(Phase.CROSS_LEGION_WAR_NOTICE, () => {
  contestants.clear();
  for (const guild of everyGuild()) Object.assign(contributionsOf(guild), { total: 0, log: [] });
});

onPhase(Phase.CROSS_LEGION_WAR_2_PHASE_BEGIN, () => {
  for (const guild of everyGuild())
    if (guild.level >= leastLevel && contributionsOf(guild).total >= needed) contestants.add(guild);
});

/** Returns the player's guild. Refuses the request if it does not take part. */
export function contestantOf(player: Player): Guild | undefined {
  const guild = guildOf(player);
  return guild && contestants.has(guild) ? guild : undefined;
}

inform(NetConst.GW_CLIENT_GET_LEGION_WAR_DONATE, (player, { nOpt: withLog }) => {
  const { total, log } = contributionsOf(ownGuild(player));
  return { nTotal: total, vecLog: withLog ? log.map((entry) => JSON.stringify(entry)) : [] };
});
