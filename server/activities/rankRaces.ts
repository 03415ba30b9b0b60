import { awardBase } from "#assets/tables/awardBase.ts";
import { activity109, activity112, type RaceRow } from "#assets/tables/rankRaces.ts";
import type { Deed } from "#assets/tables/taskType.ts";
import { HP_proto } from "#schema/schema.ts";
import { inform, refuse, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { everyGuild } from "#server/guild/guilds.ts";
import { firstRow, onRanking, rankedPlayers, rankingFor } from "#server/rankings/rankings.ts";
import { sendMail } from "#server/social/mail.ts";
import { countIn } from "#server/tasks/deeds.ts";
import { activityRun } from "./calendar.ts";
import { joinedByTown } from "./townRuns.ts";

/** Races in rankings. The places at the end of the activity decide about the rewards. */

const { code } = HP_proto;

/** The mail of each ranking. */
const letters: Readonly<Record<number, number>> = {
  8: 42,
  18: 59,
  12: 53,
  13: 54,
  14: 55,
  15: 56,
  16: 57,
  17: 58,
  53: 60,
  54: 61,
  55: 62,
};
const guilds = 18;

/** The players who get the reward of each place: one player, or all members of a guild. */
const placesOf = (type: number): Iterable<Player>[] =>
  type === guilds
    ? everyGuild().map(({ members }) => members)
    : rankedPlayers(type).map((player) => [player]);

function reward({ type, awardBaseType }: RaceRow): void {
  const bands = awardBase.rows.filter((row) => row.type === awardBaseType);
  const last = Number(bands.at(-1)!.params);
  for (const [index, players] of placesOf(type).slice(0, last).entries()) {
    const { awards: goods } = bands.find(({ params }) => index < Number(params))!;
    for (const player of players) sendMail(player, { template: letters[type]!, values: [index + 1], goods });
  }
}

// Races about values that players and guilds have reached

activityRun(109, { onEnd: () => activity109.rows.forEach(reward) });

// Races about what players do during the race

/** What each ranking counts. */
const deeds: Readonly<Record<number, Deed>> = { 53: "highDraws", 54: "quickExploration", 55: "tavernTasks" };
const run = activityRun(112, { onEnd: () => activity112.rows.forEach(reward) });
const countsOf = run.perRun(() => new Map<Deed, number>());
const countOf = countIn(countsOf);
for (const [type, deed] of Object.entries(deeds)) onRanking(Number(type), (player) => countOf(player, deed));

inform(code.ACTIVITY_112_FRIST_DATA, () => {
  run.mustBeOn();
  return { RankItemInfo: activity112.rows.flatMap(({ type }) => firstRow(type)), value: 0 };
});

inform(code.ACTIVITY_112_RANK_DATA, (player, { rankType }) => {
  run.mustBeOn();
  if (!(rankType in deeds)) refuse(ReturnCode.failed);
  return { ...rankingFor(player, rankType), Version: 0 };
});

/** People of the town with a higher level also do more. */
joinedByTown(run, (inhabitant) => {
  const { level } = inhabitant.info;
  const mostToday = { highDraws: level / 8, quickExploration: 2 + level / 20, tavernTasks: 6 + level / 12 };
  for (const [deed, most] of Object.entries(mostToday) as [Deed, number][]) {
    const times = Math.floor((most + 1) * Math.random());
    countsOf(inhabitant).set(deed, countOf(inhabitant, deed) + times);
  }
});
