/*
 * Lets players list, found, join, leave and dissolve guilds. The handlers check rank, level,
 * waiting time and room first, because a refusal ends the request and must come before any change.
 * Memberships and applicants themselves live in guilds.ts, and after a change the affected guild
 * or its officers get a push.
 */
import { guildFlag } from "#assets/tables/guildFlag.ts";
import { redNewType } from "#declarations/activities.ts";
import { HP_proto } from "#schema/schema.ts";
import { answer, inform, notBefore, refuse, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { playerOf } from "#server/core/players.ts";
import { now } from "#server/core/time.ts";
import { take } from "#server/services/goods.ts";
import { light, onRedDot } from "#server/services/redDots.ts";
import {
  endGuild,
  enterGuild,
  everyGuild,
  foundGuild,
  type Guild,
  guildLedBy,
  guildNumbered,
  guildOf,
  guildRecord,
  leaveGuild,
  memberRecord,
  membershipOf,
  ownGuild,
  Rank,
  tellGuild,
} from "./guilds.ts";
import { checkGuildName, checkNotice } from "./names.ts";
import { rule, ruleText } from "./rules.ts";

const mostListed = 100;
const [playerLevel, founderVip, price, wait] = [rule(16), rule(8), ruleText(7), rule(21)];
/** In seconds: how long the leader and the members must wait after a guild is dissolved. */
const waitAfterEnd = 12 * 3600;

/** Refuses players who are in a guild or have just left one. */
function checkFree(player: Player): void {
  if (guildOf(player)) refuse(ReturnCode.inGuild);
  if (player.info.level < playerLevel) refuse(ReturnCode.notYet);
  notBefore(membershipOf(player).lastExitTime + wait);
}

inform(HP_proto.code.GUILD_GET_LIST_C, (player, { index, num }) => {
  // Places are given before the page is cut out, so they hold on later pages: index 100 starts
  // with place 101.
  const listed = everyGuild().map((guild, place) => guildRecord(guild, player, place + 1));
  return { guildInfo: listed.slice(index, index + Math.min(num, mostListed)), value: 0 };
});

answer(HP_proto.code.GUILD_CREATE_C, (player, { name, notice, isAutoJoin, joinLv, flag }) => {
  checkFree(player);
  if (player.info.VipLevel < founderVip) refuse(ReturnCode.notYet);
  if (!guildFlag.rows.some(({ id }) => id === flag)) refuse(ReturnCode.failed);
  checkGuildName(name);
  checkNotice(notice);
  // Payment follows the checks, so a request that they refuse costs nothing.
  take(player, price);
  const guild = foundGuild(player, name, flag);
  // A missing or zero level becomes 1. The push comes after this, or the members would get the
  // guild without its notice.
  Object.assign(guild, { notice, takesEverybody: isAutoJoin === 1, joinLv: Math.max(1, joinLv ?? 1) });
  tellGuild(guild);
  return { value: 0 };
});

// Applications

const hasApplications = (player: Player): boolean => {
  const guild = guildOf(player);
  return Boolean(guild?.applicants.size) && membershipOf(player).pos >= Rank.deputy;
};
onRedDot(redNewType.guild_applist, hasApplications);

/** Officers get a push about new applicants. */
function tellOfficers({ members }: Guild): void {
  for (const member of members)
    if (member.session) light(member, redNewType.guild_applist, hasApplications(member));
}

answer(HP_proto.code.GUILD_APPLY_C, (player, { guildId }) => {
  const guild = guildNumbered(guildId);
  checkFree(player);
  if (guild.isFull) refuse(ReturnCode.guildFull);
  if (player.info.level < guild.joinLv) refuse(ReturnCode.notYet);
  // An open guild admits at once and needs no list. Otherwise the applicants form a set, so
  // applying twice leaves one entry.
  if (guild.takesEverybody) {
    enterGuild(player, guild);
    tellGuild(guild);
  } else {
    if (guild.applicants.size >= mostListed) refuse(ReturnCode.applicationsFull);
    guild.applicants.add(player);
    tellOfficers(guild);
  }
  return { guildInfo: guildRecord(guild, player, 0) };
});

const applications = ({ applicants }: Guild) => ({
  guildMemberInfo: [...applicants].map(memberRecord),
  value: 0,
});

inform(HP_proto.code.GUILD_APPLY_LIST_C, (player) => applications(guildLedBy(player)));

const accept = 1;

answer(HP_proto.code.GUILD_APPLY_OPR_C, (player, { playerId, OprType }) => {
  const guild = guildLedBy(player);
  const applicant = playerOf(playerId);
  // Another officer may have answered already, or the player may have joined another guild.
  if (guild.applicants.has(applicant) && OprType === accept) {
    // A refusal here skips the deletion below, so the application stays for when there is room
    // again.
    if (guild.isFull) refuse(ReturnCode.guildFull);
    enterGuild(applicant, guild);
    tellGuild(guild);
  }
  // Every answer other than acceptance counts as a rejection. After an acceptance this does
  // nothing, as enterGuild has already removed all applications.
  guild.applicants.delete(applicant);
  tellOfficers(guild);
  player.push(HP_proto.code.GUILD_APPLY_LIST_C, applications(guild));
});

// Leaving and dissolving

answer(HP_proto.code.GUILD_EXIT_C, (player) => {
  const guild = ownGuild(player);
  // A guild must keep its leader, since guildRecord reads the leader's name.
  if (guild.leader === player) refuse(ReturnCode.notAllowed);
  leaveGuild(player);
  tellGuild(guild);
});

answer(HP_proto.code.GUILD_DISSOLVE_C, (player) => {
  // checkFree adds the usual wait to the exit time, so it is subtracted here. With a wait of 1,800
  // seconds, now + 41,400 is stored and players are free at now + 43,200.
  endGuild(guildLedBy(player, Rank.leader), now() + waitAfterEnd - wait);
});
