import { MoneyType } from "#declarations/MoneyType.ts";
import { addPurse } from "#server/services/money.ts";
import { membershipOf, tellMember } from "./guilds.ts";

addPurse(MoneyType.GUILD_HB, {
  amount: (player) => membershipOf(player).guildContribute,
  change(player, by) {
    membershipOf(player).guildContribute += by;
    tellMember(player);
  },
});
