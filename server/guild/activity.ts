/*
 * Lets members trade their activity for levels, pays the daily wage and halves the activity of
 * guilds at midnight. A member's level is activeId in his membership, which doubles as the
 * position of his row in guildMemberActive, and the rise, the wage and the bonuses all read it.
 * Whether the wage was taken is kept in the member's record for the day.
 */
import { guildMemberActive } from "#assets/tables/guildMemberActive.ts";
import { guildPay } from "#assets/tables/guildPay.ts";
import { day, midnight } from "#declarations/days.ts";
import { TaskType } from "#schema/Const_proto.ts";
import { HP_proto } from "#schema/schema.ts";
import { answer, refuse, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { at, now } from "#server/core/time.ts";
import { give, show } from "#server/services/goods.ts";
import { countPower } from "#server/services/player.ts";
import { addBonuses } from "#server/services/power.ts";
import { rewardUnasked } from "#server/tasks/tasks.ts";
import { bonusesIn } from "#services/attributes/bonuses.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import {
  everyGuild,
  guildOf,
  membersDayOf,
  membershipOf,
  ownGuild,
  Rank,
  tellGuild,
  tellMember,
} from "./guilds.ts";
import { rule } from "./rules.ts";

/**
 * The activity of members. Tasks for the guild give activity, which raises the member's level and with it the daily
 * wage.
 */

for (const type of [TaskType.GUILD_DAILY, TaskType.GUILD_WEEK])
  rewardUnasked(type, (player) => guildOf(player) !== undefined);

const levelOf = (player: Player) => guildMemberActive.rows[membershipOf(player).activeId]!;

/** Whether a player has enough activity for the next level. */
export function canRise(player: Player): boolean {
  // The last level has no nextId above zero, so members there cannot rise, however much activity
  // they have.
  const { nextId, exp } = levelOf(player);
  return nextId > 0 && membershipOf(player).allActiveValue >= exp;
}

answer(HP_proto.code.ACTIVE_UP, (player) => {
  ownGuild(player);
  if (!canRise(player)) refuse(ReturnCode.notYet);
  const member = membershipOf(player);
  // The price is read before activeId goes up, so it is that of the old level, while the award
  // below is that of the new one. Activity beyond the price is kept: 70 with a price of 30 leaves
  // 40.
  member.allActiveValue -= levelOf(player).exp;
  member.activeId++;
  show(player, give(player, levelOf(player).award));
  tellMember(player);
  // The power depends on the row of the present level, so it must be counted after the rise.
  countPower(player);
});

// The bonuses of the level hold only while the player is in a guild.
addBonuses("activity", (player) => (guildOf(player) ? bonusesIn(levelOf(player).attr) : []));

const wages = new Map(guildPay.rows.map(({ id, award }) => [id, readDropText(award)]));
/** The additional wage of officers, in thousandths. */
const shares: Readonly<Record<Rank, number>> = {
  [Rank.member]: 1000,
  [Rank.deputy]: rule(49),
  [Rank.leader]: rule(48),
};

answer(HP_proto.code.GUILD_DAY_AWARD, (player) => {
  const { level } = ownGuild(player);
  const { activeId, pos } = membershipOf(player);
  const today = membersDayOf(player);
  if (today.isGetDayAward) refuse(ReturnCode.alreadyTaken);
  today.isGetDayAward = 1;
  // The ids of the wages join both levels: guild level 2 and member level 3 give 2003.
  const wage = wages.get(1000 * level + activeId)!;
  // The share applies to the whole wage, so 1000 leaves it as it is. A share of 1250 would turn 30
  // into 37, since fractions are dropped.
  const share = shares[pos];
  show(
    player,
    give(
      player,
      wage.map((entry) => ({ ...entry, count: Math.floor((share * entry.count) / 1000) })),
    ),
  );
  tellMember(player);
});

/** The activity of a guild falls every day. */
const calmDown = () =>
  at(midnight(now()) + day, () => {
    for (const guild of everyGuild()) {
      // Halves are rounded down, so 199 becomes 99 and 1 becomes 0.
      guild.active = Math.floor(guild.active / 2);
      tellGuild(guild);
    }
    // Sets the timer for the following midnight. Without this call the activity would fall only
    // once after a start.
    calmDown();
  });
calmDown();
