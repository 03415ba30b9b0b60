import { Guild_proto, HP_proto } from "#schema/schema.ts";
import { Moment, onEnter } from "#server/core/answers.ts";
import { perPlayer } from "#server/core/Player.ts";

/** What each player is to the guilds. */
export const membershipOf = perPlayer(() => ({
  ...Guild_proto.GuildMemberInfo(),
  guildSkillIds: [1, 2, 3, 4, 5].map((type) => 10_000 * type + 1),
}));

onEnter((player) => {
  const { PlayerId: id, name, level: lv } = player.info;
  const guildMemberInfo = Object.assign(membershipOf(player), { id, name, lv });
  player.push(HP_proto.code.GUILD_MEMBER_SYNC_S, { guildMemberInfo });
}, Moment.guild);
