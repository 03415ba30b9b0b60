import { MoneyType } from "#declarations/MoneyType.ts";
import { Guild_proto, HP_proto } from "#schema/schema.ts";
import { Moment, onEnter } from "#server/core/answers.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { addPurse } from "#server/services/money.ts";

/** What each player is to the guilds. */
export const membershipOf = perPlayer(() => ({
  ...Guild_proto.GuildMemberInfo(),
  guildSkillIds: [1, 2, 3, 4, 5].map((type) => 10_000 * type + 1),
}));

function send(player: Player): void {
  const { PlayerId: id, name, level: lv } = player.info;
  const guildMemberInfo = Object.assign(membershipOf(player), { id, name, lv });
  player.push(HP_proto.code.GUILD_MEMBER_SYNC_S, { guildMemberInfo });
}
onEnter(send, Moment.guild);

addPurse(MoneyType.GUILD_HB, {
  amount: (player) => membershipOf(player).guildContribute,
  change(player, by) {
    membershipOf(player).guildContribute += by;
    send(player);
  },
});
