/*
 * Lets each member donate to the guild once a day, in one of three sizes with their own price and
 * gains.
 */
import { HP_proto } from "#schema/schema.ts";
import { answer, refuse, ReturnCode } from "#server/core/answers.ts";
import { give, show, take } from "#server/services/goods.ts";
import { contribute } from "#server/guildWar/contributions.ts";
import { onChances } from "#server/tasks/chances.ts";
import { did } from "#server/tasks/deeds.ts";
import { guildOf, Logged, membersDayOf, ownGuild, tellMember } from "./guilds.ts";
import { ruleText } from "./rules.ts";

/** The price and the effect of each donation, by its number. */
const donations: Readonly<Record<number, readonly [price: string, gains: string]>> = {
  1: [ruleText(1), ruleText(4)],
  2: [ruleText(2), ruleText(5)],
  3: [ruleText(3), ruleText(6)],
};

// Gives 1 while today's donation is open and 0 afterwards.
onChances("donations", (player) => guildOf(player) && Number(!membersDayOf(player).donateState));

answer(HP_proto.code.GUILD_DONATE_C, (player, { type }) => {
  const guild = ownGuild(player);
  const today = membersDayOf(player);
  const [price, gains] = donations[type] ?? refuse(ReturnCode.failed);
  if (today.donateState) refuse(ReturnCode.noMoreToday);
  // The payment comes before the mark, so a member who cannot pay may still donate later that day.
  take(player, price);
  // The number of the donation serves as the mark. All valid numbers are above zero, so it counts
  // as set.
  today.donateState = type;
  guild.note(Logged.donated, player, String(type));
  did(player, "donations");
  contribute(player, type);
  show(player, give(player, gains));
  tellMember(player);
});
