/*
 * Keeps the guardians of each guild, which members raise by gifts and which strengthen all members
 * in return. A gift of the kind upType has its price, wage, gain and daily limit at the same
 * position in four lists read from the rules. The gain goes to the guardian through raise, which
 * moves it to the next row as long as canRise allows. The people of the town send the same request
 * as players do.
 */
import { GuildGuardskills } from "#assets/tables/GuildGuardskills.ts";
import { HP_proto } from "#schema/schema.ts";
import { answer, inform, notBefore, refuse, ReturnCode } from "#server/core/answers.ts";
import { now } from "#server/core/time.ts";
import { act } from "#server/core/players.ts";
import { often, onSettled } from "#server/inhabitants/inhabitants.ts";
import { give, take } from "#server/services/goods.ts";
import { countPower } from "#server/services/player.ts";
import { addBonuses } from "#server/services/power.ts";
import { guardianBonuses } from "#services/heroes/guildBonuses.ts";
import { useTables } from "#services/heroes/useTables.ts";
import {
  everyGuild,
  type Guild,
  guildOf,
  membersDayOf,
  membershipOf,
  onGuildRecord,
  ownGuild,
  perGuild,
  tellGuild,
  tellMember,
} from "./guilds.ts";
import { rule, ruleText } from "./rules.ts";
// Imported first, because the guilds of the town must exist.
import "./townGuilds.ts";

/**
 * The ids and the numbers in this table are text, so they are converted wherever they are compared
 * or added.
 */
const rows = new Map(GuildGuardskills.rows.map((row) => [Number(row.ID), row]));
const parts = (id: number, separator = ";") => ruleText(id).split(separator);
const [prices, wages] = [parts(42), parts(43)];
const [gains, limits] = [parts(44).map(Number), parts(47, ",").map(Number)];
/** In seconds: how long a member must wait between two gifts. */
const wait = rule(45);

/** The guardians of each guild, with the ids of their rows, their numbers and their experience. */
export const guardiansOf = perGuild(() =>
  parts(46, ",").map((text) => {
    // Each text joins a type and the id of the first row: "3_7" would give type 3 and id 7.
    const [type, id] = text.split("_").map(Number) as [number, number];
    return { type, id, exp: 0 };
  }),
);
onGuildRecord((guild) => ({ guildAttrUpInfo: guardiansOf(guild) }));

type Guardian = ReturnType<typeof guardiansOf>[number];

/**
 * The guild's level and activity must both reach the bounds of the present row. The activity is
 * only compared here, not spent.
 */
const canRise = ({ level, active }: Guild, { id }: Guardian): boolean => {
  const { nextid, condition1, condition2 } = rows.get(id)!;
  return nextid !== "0" && level >= Number(condition1) && active >= Number(condition2);
};

useTables(GuildGuardskills);
addBonuses("guardians", (player) => {
  const guild = guildOf(player);
  return guild ? guardianBonuses(guardiansOf(guild)) : [];
});

function raise(guild: Guild, guardian: Guardian, exp: number): void {
  guardian.exp += exp;
  // One gift can pass several levels. Both conditions are tested anew for each row, and when the
  // guild may not rise further, the experience stays with the guardian.
  while (canRise(guild, guardian) && guardian.exp >= Number(rows.get(guardian.id)!.exp)) {
    // The price must be subtracted before the id changes, because it belongs to the old row. With
    // 70 experience and a price of 50, 20 remain for the next level.
    guardian.exp -= Number(rows.get(guardian.id)!.exp);
    guardian.id = Number(rows.get(guardian.id)!.nextid);
  }
}

inform(HP_proto.code.GUILD_ATTR_UP_TIME, (player) => {
  ownGuild(player);
  return { time: membershipOf(player).guildArrtUpTime };
});

answer(HP_proto.code.GUILD_ATTR_UP, (player, { type, upType }) => {
  const guild = ownGuild(player);
  const guardian = guardiansOf(guild).find((one) => one.type === type);
  const given = membersDayOf(player).guildArrtUpNums.find((one) => one.type === upType);
  if (!guardian || !given) return refuse(ReturnCode.failed);
  if (!canRise(guild, guardian)) refuse(ReturnCode.notYet);
  const membership = membershipOf(player);
  // Refuses the gift until the waiting time after the member's last one is over.
  notBefore(membership.guildArrtUpTime);
  const limit = limits[upType]!;
  // A negative limit means any number of gifts a day.
  if (limit >= 0 && given.num >= limit) refuse(ReturnCode.noMoreToday);
  take(player, prices[upType]!);
  given.num++;
  // If the rules set no wait, this stores 0 instead of a time.
  membership.guildArrtUpTime = wait && now() + wait;
  // raise changes the guardian in place, so the old id is kept to notice a new level.
  const { id } = guardian;
  raise(guild, guardian, gains[upType]!);
  give(player, wages[upType]!);
  tellMember(player);
  tellGuild(guild);
  // The bonuses reach every member, so a new level changes the power of all, not just of the
  // giver.
  if (guardian.id !== id) for (const one of guild.members) countPower(one);
  return { type, upType };
});

// The people of the town

/** Large guilds have already raised their guardians. In small guilds that would make beginners too strong. */
onSettled(() => {
  // Guilds up to level 2 get nothing. Level 4 gives 20 * 8 = 160 experience and level 5 gives 540,
  // as far as canRise lets the guardian use it.
  for (const guild of everyGuild())
    for (const guardian of guardiansOf(guild)) raise(guild, guardian, 20 * Math.max(0, guild.level - 2) ** 3);
});

often(50, (inhabitant) => {
  const guild = guildOf(inhabitant);
  const guardian = guild && guardiansOf(guild).find((one) => canRise(guild, one));
  // An inhabitant gives at most one gift of the first kind a day.
  if (!guardian || membersDayOf(inhabitant).guildArrtUpNums[0]!.num) return;
  // The price is handed over first, so that the request below can pay it.
  give(inhabitant, prices[0]!);
  act(inhabitant, HP_proto.code.GUILD_ATTR_UP, { type: guardian.type, upType: 0 });
});
