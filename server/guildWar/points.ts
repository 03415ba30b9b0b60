/*
 * Counts the points of guilds in the war from two sources: the stored score of holds that have
 * ended, and the running worth of holds still on the map. When a hold ends, the listener here
 * moves its worth into the score. Rankings, the rank list and the rewards all read the sum through
 * pointsOf, so they include holds that are still going on.
 */
import { legionWarDayRanking } from "#assets/tables/legionWarDayRanking.ts";
import { legionWarHeadRanking, type LegionWarRankingRow } from "#assets/tables/legionWarHeadRanking.ts";
import { Frame } from "#assets/tables/picframe.ts";
import { GuildWarType as Phase } from "#declarations/sharedWorlds.ts";
import { RankType } from "#declarations/social.ts";
import { everyGuild, type Guild, guildOf, perGuild } from "#server/guild/guilds.ts";
import { onRankList } from "#server/rankings/rankLists.ts";
import { onGuildRanking } from "#server/rankings/rankings.ts";
import { goodsIn } from "#server/services/goods.ts";
import { sendMail } from "#server/social/mail.ts";
import { giveFrame } from "#server/social/userInfo.ts";
import { onPhase } from "./calendar.ts";
import { contestants } from "./contributions.ts";
import { type Hold, holds, onHoldEnded, secondsHeld } from "./holds.ts";

/** The points of the guilds. A hold gives points when a player first takes it, and again for each hour. */

const hour = 3600;

/** The points in the present war, and in all wars. */
export const scoreOf = perGuild(() => ({ war: 0, ever: 0 }));

/**
 * With Integral 10 and a first capture, 7,300 seconds give 10 + 10 * 2 = 30, as started hours
 * don't count. A repeated capture has no bonus and gives 20. The time stops at the fatiguePeriod
 * of the row.
 */
const pointsFor = (hold: Hold): number =>
  hold.bonus + hold.row.Integral * Math.floor(secondsHeld(hold) / hour);

// The hold has already left the map here, so pointsHeld no longer counts it and nothing is counted
// twice.
onHoldEnded((hold) => {
  // The guild noted at the capture is used, because the owner may just have left it.
  const score = scoreOf(hold.guild);
  score.war += pointsFor(hold);
  score.ever += pointsFor(hold);
});

const pointsHeld = (guild: Guild): number =>
  [...holds.values()].reduce((sum, hold) => sum + (hold.guild === guild ? pointsFor(hold) : 0), 0);

export const pointsOf = (guild: Guild, since: "war" | "ever" = "war"): number =>
  scoreOf(guild)[since] + pointsHeld(guild);

onPhase(Phase.CROSS_LEGION_WAR_NOTICE, () => {
  for (const guild of everyGuild()) scoreOf(guild).war = 0;
});

/** The guilds with points, starting with the best. Dissolved guilds are left out. */
const standings = (): Guild[] =>
  [...contestants]
    .filter((guild) => guild.members.size && pointsOf(guild) > 0)
    .sort((a, b) => pointsOf(b) - pointsOf(a));

onGuildRanking(RankType.GROUP_RANK_TYPE_LEGION_WAR_DAILY, (guild) => pointsOf(guild));
onGuildRanking(RankType.GROUP_RANK_TYPE_LEGION_WAR_TOTAL_HIST, (guild) => pointsOf(guild, "ever"));

onRankList(RankType.GROUP_RANK_TYPE_LEGION_WAR_TOTAL, (player) => {
  const ranked = standings();
  const own = guildOf(player);
  // A guild that isn't in the standings has index -1, which becomes rank 0, the same as for a
  // player without a guild.
  return {
    m_nMyScore: own ? pointsOf(own) : 0,
    m_nMyRank: own ? ranked.indexOf(own) + 1 : 0,
    m_vecRank: ranked.map((guild) => ({
      m_nPlayerID: guild.id,
      m_strNickname: guild.name,
      m_nScore: pointsOf(guild),
      m_nLevel: guild.level,
      m_nHead: guild.flag,
      m_nPicframeID: 0,
      m_nBattlePower: 0,
    })),
  };
});

// Rewards

function reward(table: readonly LegionWarRankingRow[], letter: (rank: number) => object): void {
  for (const [index, guild] of standings().entries()) {
    const rank = index + 1;
    // The first row that reaches the rank wins, so rows must rise by rankMax, and the last must
    // cover the lowest rank.
    const row = table.find(({ rankMax }) => rank <= rankMax)!;
    const goods = goodsIn(row.drop);
    for (const member of guild.members) sendMail(member, { ...letter(rank), goods });
  }
}

onPhase(Phase.CROSS_LEGION_WAR_BATTLE_END, () =>
  reward(legionWarDayRanking.rows, (rank) => ({
    title: "军团战-每日排名奖励",
    text: `今天的争夺结束了，军团排在第${rank}名。\n盔甲先擦亮，奖励先收好。`,
  })),
);
onPhase(Phase.CROSS_LEGION_WAR_2_PHASE_END, () => {
  reward(legionWarHeadRanking.rows, (rank) => ({
    title: "军团战-总排名奖励",
    text: `这次军团战落幕了，军团的总排名是第${rank}名。\n并肩作战的感觉真好，这是您的那一份。`,
  }));
  for (const member of standings()[0]?.members ?? []) giveFrame(member, Frame.guildWar);
});
