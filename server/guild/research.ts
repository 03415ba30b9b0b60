/*
 * Lets guild members raise the research of an occupation step by step, or reset it for a price.
 * The reached steps are ids in the membership, one for each occupation, and the tables link each
 * id to its next step and its reset. Both requests find the entry through `researchOf`, pay, write
 * the new id in place and then count the player's power again.
 */
import { guildSkill, guildSkillReset } from "#assets/tables/guildSkill.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { HP_proto } from "#schema/schema.ts";
import { answer, refuse, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { give, take } from "#server/services/goods.ts";
import { countPower } from "#server/services/player.ts";
import { addBonuses } from "#server/services/power.ts";
import { researchBonuses } from "#services/heroes/guildBonuses.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { guildOf, membershipOf, ownGuild, tellMember } from "./guilds.ts";

const steps = new Map(guildSkill.rows.map((row) => [row.id, row]));
const resets = new Map(guildSkillReset.rows.map((row) => [row.id, row]));

/** The field of the record for an occupation's research, and the reached step. */
function researchOf(player: Player, occupation: number) {
  ownGuild(player);
  const ids = membershipOf(player).guildSkillIds;
  // The id holds the occupation above the last four digits: 30005 belongs to occupation 3.
  const index = ids.findIndex((id) => Math.floor(id / 10_000) === occupation);
  // An unknown occupation gives the index -1, so the lookup falls back to id 0 and is refused if
  // the table has no such step.
  return { ids, index, reached: steps.get(ids[index] ?? 0) ?? refuse(ReturnCode.failed) };
}

answer(HP_proto.code.GUILD_SKILL_UP, (player, { type }) => {
  const { ids, index, reached } = researchOf(player, type);
  // The last step is refused here, as its next id leads to no row.
  const next = steps.get(reached.nextId) ?? refuse(ReturnCode.failed);
  take(player, next.cost);
  ids[index] = next.id;
  tellMember(player);
  countPower(player);
});

answer(HP_proto.code.GUILD_SKILL_RESET, (player, { type }) => {
  const { ids, index, reached } = researchOf(player, type);
  const { cost, resetRes } = resets.get(reached.resetId) ?? refuse(ReturnCode.failed);
  const membership = membershipOf(player);
  const { totalContribute } = membership;
  const prices = cost.split(",").map(Number);
  // With prices "0,50,100", the first reset is free, the second costs 50, and all from the third
  // on cost 100. The counter is shared by all occupations.
  const price = prices[membership.guildSkillResetNum] ?? prices.at(-1)!;
  if (price) take(player, `10000_${MoneyType.DIADOM}_${price}`);
  membership.guildSkillResetNum++;
  ids[index] = 10_000 * type + 1;
  give(player, resetRes);
  // The returned coins were already counted when they were earned.
  Object.assign(membership, { totalContribute });
  tellMember(player);
  countPower(player);
});

useTables(guildSkill);
// Research counts only while the player is in a guild.
addBonuses("research", (player, { DefId }) =>
  guildOf(player) ? researchBonuses(getConfigByDefId(DefId)!.type, membershipOf(player).guildSkillIds) : [],
);
