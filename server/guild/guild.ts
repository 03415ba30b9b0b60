/*
 * Books what players earn for their guild and as its members. Coins live in the membership record,
 * while incoming goods feed the guild's experience or its activity. Both paths change the state
 * kept in guilds.ts first and push it to the clients afterwards.
 */
import { GuildPoints, ShowItemType } from "#declarations/items.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import type { Player } from "#server/core/Player.ts";
import { onGive } from "#server/services/goods.ts";
import { addPurse } from "#server/services/money.ts";
import { guildOf, membersDayOf, membershipOf, tellGuild, tellMember } from "./guilds.ts";

/** The coins, activity and experience that players earn for their guild and as its members. */

addPurse(MoneyType.GUILD_HB, {
  amount: (player) => membershipOf(player).guildContribute,
  change(player, by) {
    const member = membershipOf(player);
    member.guildContribute += by;
    // Spending comes in as a negative amount and lowers only the balance: 50 earned and 20 spent
    // leave 30 coins, but totals of 50.
    if (by > 0) {
      member.totalContribute += by;
      membersDayOf(player).dayContribute += by;
    }
    tellMember(player);
  },
});

function beActive(player: Player, points: number): void {
  membershipOf(player).allActiveValue += points;
  membersDayOf(player).dayActiveValue += points;
  tellMember(player);
}

onGive(ShowItemType.ItemType_8, (player, id, count) => {
  const guild = guildOf(player);
  if (!guild) return;
  if (id === GuildPoints.experience) guild.gain(count);
  if (id === GuildPoints.activity) {
    guild.active += count;
    beActive(player, count);
  }
  tellGuild(guild);
});
