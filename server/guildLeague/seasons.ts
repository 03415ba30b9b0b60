import { guildGradingAward } from "#assets/tables/guildGradingAward.ts";
import { guildGradingIntegral } from "#assets/tables/guildGradingIntegral.ts";
import { day, firstOfMonth, nextMonth } from "#declarations/days.ts";
import { LeagueAward } from "#declarations/guildLeague.ts";
import { HP_proto } from "#schema/schema.ts";
import { inform } from "#server/core/answers.ts";
import { perPlayer } from "#server/core/Player.ts";
import { residents } from "#server/core/players.ts";
import { at, now } from "#server/core/time.ts";
import { everyGuild, type Guild, perGuild } from "#server/guild/guilds.ts";
import { rule, ruleText } from "#server/guild/rules.ts";
import { sendMail } from "#server/social/mail.ts";

/** The season of the league: the results of the guilds and their rewards. */

const firstScore = 1000;
const lowestGrade = guildGradingIntegral.rows.length;
/** The mails with the rewards. */
const [forPlace, forGrade, forSeason] = [38, 39, 40];

const gradeOf = (score: number) => guildGradingIntegral.rows.find(({ minIntegral }) => minIntegral <= score)!;

/** `best` is the highest grade of the guild in this season. */
export const standingOf = perGuild(() => ({
  score: firstScore,
  best: lowestGrade,
  played: 0,
  won: 0,
  streak: 0,
  longestStreak: 0,
}));

/** How many points each member has won by attacks in this season. */
export const seasonOf = perPlayer(() => ({ points: 0 }));

const awardOf = (type: LeagueAward, grading: number): string =>
  guildGradingAward.rows.find((row) => row.type === type && row.grading === grading)!.award;

// Matches

/** How much a match changes the score: the lowest and highest value for a win, and those for a defeat. */
const gains = ruleText(40)
  .split(",")
  .map((text) => text.split("_").map(Number) as [number, number]);

export function countMatch(guild: Guild, isWon: boolean): void {
  const standing = standingOf(guild);
  const [least, most] = gains[isWon ? 0 : 1]!;
  standing.score += least + Math.floor(Math.random() * (most - least + 1));
  standing.played++;
  standing.won += Number(isWon);
  standing.streak = isWon ? standing.streak + 1 : 0;
  standing.longestStreak = Math.max(standing.longestStreak, standing.streak);
  for (const { id } = gradeOf(standing.score); standing.best > id;) {
    standing.best--;
    const goods = awardOf(LeagueAward.firstReach, standing.best);
    for (const member of guild.members)
      sendMail(member, { template: forGrade, values: [standing.best], goods });
  }
}

// The end of a season

/** The guilds that have played in this season, starting with the best. */
export const ranked = (): Guild[] =>
  everyGuild()
    .filter((guild) => standingOf(guild).played)
    .sort((a, b) => standingOf(b).score - standingOf(a).score);

function rewardPlaces({ members }: Guild, group: number): void {
  const rows = guildGradingAward.rows.filter(
    ({ type, grading }) => type === LeagueAward.place && grading === group,
  );
  const fighters = [...members]
    .filter((member) => seasonOf(member).points)
    .sort((a, b) => seasonOf(b).points - seasonOf(a).points);
  for (const [index, member] of fighters.entries()) {
    const row = rows.find(({ params }) => Number(params.split("_").at(-1)) > index);
    if (row) sendMail(member, { template: forPlace, values: [index + 1], goods: row.award });
  }
}

function endSeason(): void {
  for (const [index, guild] of ranked().entries()) {
    const { id, group } = gradeOf(standingOf(guild).score);
    const goods = awardOf(LeagueAward.grade, id);
    for (const member of guild.members) sendMail(member, { template: forSeason, values: [index + 1], goods });
    rewardPlaces(guild, group);
  }
  for (const player of residents()) seasonOf(player).points = 0;
  for (const guild of everyGuild())
    beginSeason(guild, firstScore + (standingOf(guild).score - firstScore) / 2);
}

/** After the season, guilds keep half of their points above the start value. */
export function beginSeason(guild: Guild, score: number): void {
  const fresh = { played: 0, won: 0, streak: 0, longestStreak: 0 };
  Object.assign(standingOf(guild), fresh, { score: Math.floor(score), best: gradeOf(score).id });
}

function waitForEnd(): void {
  const intoMonth = (rule(41) - 1) * day;
  const next = [firstOfMonth(now()), nextMonth(now())].find((month) => month + intoMonth > now())!;
  at(next + intoMonth, () => {
    endSeason();
    waitForEnd();
  });
}
waitForEnd();

inform(HP_proto.code.GUILD_INTEGRAL_RANK_C, () => ({
  rankInfo: ranked().map((guild, index) => ({
    guildId: guild.id,
    name: guild.name,
    level: guild.level,
    flag: guild.flag,
    presidentName: guild.leader.info.name,
    memberNum: guild.members.size,
    memberMax: guild.levelRow.memberMax,
    integral: standingOf(guild).score,
    rankId: index + 1,
  })),
}));
