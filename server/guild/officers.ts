/*
 * Handles the requests with which leaders and deputies run a guild: settings, notice, name, ranks
 * and removals. A handler first gets the guild through `guildLedBy` with the rank it needs, then
 * makes its checks, and only then changes the guild and tells the members. Rank changes and
 * removals share one request, which picks its action from a table by number.
 */
import { guildFlag } from "#assets/tables/guildFlag.ts";
import { HP_proto } from "#schema/schema.ts";
import { answer, inform, notBefore, refuse, ReturnCode } from "#server/core/answers.ts";
import { perDay } from "#server/core/days.ts";
import type { Player } from "#server/core/Player.ts";
import { playerOf } from "#server/core/players.ts";
import { now } from "#server/core/time.ts";
import { take } from "#server/services/goods.ts";
import {
  type Guild,
  guildLedBy,
  leaveGuild,
  Logged,
  memberRecord,
  membershipOf,
  ownGuild,
  ownRecord,
  perGuild,
  Rank,
  renameGuild,
  tellGuild,
  tellMember,
} from "./guilds.ts";
import { checkGuildName, checkNotice } from "./names.ts";
import { rule, ruleText } from "./rules.ts";

const hour = 3600;
/**
 * The price stays text because `take` gets it in that form. The waits are in hours in the table
 * and in seconds here, so 24 becomes 86,400.
 */
const [renamePrice, renameWait, removalsPerDay, leaderWait] = [
  ruleText(12),
  rule(13) * hour,
  rule(17),
  rule(19) * hour,
];

// The guild's notice

inform(HP_proto.code.GUILD_GET_INFO_C, ownRecord);
inform(HP_proto.code.GUILD_MEMBER_LIST_C, (player) => ({
  guildMemberInfo: [...ownGuild(player).members].map(memberRecord),
  value: 0,
}));
inform(HP_proto.code.GUILD_RECORD_LIST_C, (player) => ({ guildRecordInfo: ownGuild(player).log, value: 0 }));

// Settings

answer(HP_proto.code.GUILD_CHANGE_SET_C, (player, { autoJoin, joinLv, flag }) => {
  // A new flag needs the leader, while a request without one is open to deputies too.
  const guild = guildLedBy(player, flag ? Rank.leader : Rank.deputy);
  if (flag && !guildFlag.rows.some(({ id }) => id === flag)) refuse(ReturnCode.failed);
  guild.takesEverybody = autoJoin === 1;
  // A level of 0 keeps the present one, and the result is at least 1.
  guild.joinLv = Math.max(1, joinLv || guild.joinLv);
  guild.flag = flag || guild.flag;
  tellGuild(guild);
});

answer(HP_proto.code.GUILD_CHANGE_NOTICE_C, (player, { notice }) => {
  const guild = guildLedBy(player);
  guild.notice = checkNotice(notice);
  guild.note(Logged.noticeChanged, player, notice);
  tellGuild(guild);
});

/**
 * The time 0 stands for a guild that has not been renamed yet.
 */
const renamedAt = perGuild(() => ({ time: 0 }));

answer(HP_proto.code.GUILD_CHANGE_NAME_C, (player, { name }) => {
  const guild = guildLedBy(player, Rank.leader);
  checkGuildName(name);
  // The name and the wait are checked before the payment, so a refusal here costs nothing.
  notBefore(renamedAt(guild).time + renameWait);
  take(player, renamePrice);
  renamedAt(guild).time = now();
  renameGuild(guild, name);
  tellGuild(guild);
});

// Members

function setRank(guild: Guild, member: Player, pos: Rank): void {
  // This must be read before the rank is overwritten. Higher ranks have higher numbers, and the
  // log gets "1" for a rise or "0" for a fall, followed by the new rank.
  const isRaised = pos > membershipOf(member).pos;
  membershipOf(member).pos = pos;
  guild.note(Logged.rankChanged, member, String(Number(isRaised)), String(pos));
  tellMember(member);
}

const removalsOf = perDay(() => ({ count: 0 }));

/** What officers can do with a member, by the numbers in the request: the new ranks, and the removal. */
const operations: Record<number, (guild: Guild, player: Player, member: Player) => void> = {
  [Rank.member]: (guild, _player, member) => setRank(guild, member, Rank.member),
  [Rank.deputy](guild, _player, member) {
    // The member is not yet a deputy here, because the request handler refuses a rank that stays
    // the same.
    if (guild.deputies.length >= guild.levelRow.vicePresidentMax) refuse(ReturnCode.deputiesFull);
    setRank(guild, member, Rank.deputy);
  },
  [Rank.leader](guild, player, member) {
    notBefore(guild.founded + leaderWait);
    // The old leader becomes a plain member, not a deputy, and steps down first, so the guild does
    // not have two leaders.
    setRank(guild, player, Rank.member);
    setRank(guild, member, Rank.leader);
  },
  4(_guild, player, member) {
    // The limit counts per officer, not per guild.
    if (removalsOf(player).count >= removalsPerDay) refuse(ReturnCode.noMoreToday);
    removalsOf(player).count++;
    leaveGuild(member);
  },
};
const removal = 4;

answer(HP_proto.code.GUILD_MEMBER_OPR_C, (player, { playerId, opType }) => {
  const guild = guildLedBy(player, opType === removal ? Rank.deputy : Rank.leader);
  const member = playerOf(playerId);
  if (!guild.members.has(member)) refuse(ReturnCode.noSuchPlayer);
  // Officers can only manage members of lower ranks, and the rank must really change.
  const { pos } = membershipOf(member);
  // This also stops officers from choosing themselves, since their own rank is not lower. A deputy
  // can therefore remove plain members only.
  if (pos >= membershipOf(player).pos || pos === opType) refuse(ReturnCode.notAllowed);
  (operations[opType] ?? refuse(ReturnCode.failed))(guild, player, member);
  tellGuild(guild);
});
