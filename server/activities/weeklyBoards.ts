/*
 * Runs one contest a week and ranks the players by how often they did its deed in that week. The
 * contest follows from the clock alone, and the scores are read from the deed counts, so neither
 * is stored here. After requests and on a new day, due task rewards are mailed and a changed
 * record is told to the client. Places are rewarded just before the week ends, while the old
 * contest and its counts still hold.
 */
import { activityLoopTrial } from "#assets/tables/activityLoopTrial.ts";
import { activityLoopTrialRank } from "#assets/tables/activityLoopTrialRank.ts";
import { iconInfo } from "#assets/tables/iconInfo.ts";
import type { Deed } from "#assets/tables/taskType.ts";
import { ActivityType, weeklyContests } from "#declarations/activities.ts";
import { endOfWeek, day, monday } from "#declarations/days.ts";
import { RankType } from "#declarations/social.ts";
import { Const_proto } from "#schema/schema.ts";
import { afterEach, Moment, onEnter } from "#server/core/answers.ts";
import { onNewDay, perWeek } from "#server/core/days.ts";
import type { Player } from "#server/core/Player.ts";
import { at, justBefore, now } from "#server/core/time.ts";
import { onRankList, ranking, rankListOf } from "#server/rankings/rankLists.ts";
import { goodsIn } from "#server/services/goods.ts";
import { tell } from "#server/services/money.ts";
import { opened } from "#server/services/player.ts";
import { sendMail } from "#server/social/mail.ts";
import { countsOf } from "#server/tasks/deeds.ts";

/**
 * The weekly contests. Each week another one runs: the player who does something most often wins. There are also some
 * tasks.
 */

const week = 7 * day;

interface Contest {
  id: number;
  board: number;
  deed: Deed;
  /** The field of the player's record with the count and the rewarded tasks. */
  block: string;
}

/**
 * Each id in `weeklyContests` needs an entry here, because `presentContest` relies on finding one.
 */
const contests: readonly Contest[] = [
  {
    id: ActivityType.NON_RECHARGE_MONEY,
    board: RankType.RANK_TYPE_GET_GOLD,
    deed: "shop51",
    block: "getGoldActivityTask",
  },
  {
    id: ActivityType.NON_RECHARGE_EXPEDITION,
    board: RankType.RANK_TYPE_REMOTE_BATTLE,
    deed: "expeditionWins",
    block: "remoteBattleActivityTask",
  },
  {
    id: ActivityType.NON_RECHARGE_TAVERN,
    board: RankType.RANK_TYPE_PUB,
    deed: "tavernTasks",
    block: "pubActivityTask",
  },
  {
    id: ActivityType.NON_RECHARGE_SPEED,
    board: RankType.RANK_TYPE_QUICK_HOOK,
    deed: "quickExploration",
    block: "quickHookBattleActivityTask",
  },
];

/** The contest of this week. The week in which the server was opened is 1. */
export function presentContest(): Contest {
  // Both dates are taken back to their Mondays, so the difference is a whole number of weeks. The
  // opening week gives 1 + 0 = 1 and so starts with the second entry of the cycle, if there are
  // several.
  const number = 1 + (monday(now()) - monday(opened)) / week;
  const id = weeklyContests[number % weeklyContests.length];
  return contests.find((contest) => contest.id === id)!;
}

const countOf = (player: Player, { deed }: Contest) => countsOf(player, "thisWeek").get(deed) ?? 0;
const nameOf = ({ id }: Contest) => iconInfo.rows.find((row) => row.id === id)!.name;

// The boards of all contests are registered once, including those that do not run this week.
for (const contest of contests)
  onRankList(contest.board, (player) => rankListOf(player, (one) => countOf(one, contest)));

// Tasks

const rewardedOf = perWeek(() => new Set<number>());

/** These tasks need no claim. Their rewards are sent as soon as they are done. */
function rewardTasks(player: Player): void {
  const contest = presentContest();
  const rewarded = rewardedOf(player);
  for (const { id, event_id, num, task, drop } of activityLoopTrial.rows) {
    // One call can reward several tasks: with goals of 5 and 10 and a count of 12, both are
    // mailed. The set of rewarded ids keeps later calls from sending them again.
    if (event_id !== contest.id || countOf(player, contest) < num || rewarded.has(id)) continue;
    rewarded.add(id);
    const text = `本周目标“${task.replace("%0", String(num))}”已经完成。\n奖励先到，排名还在等您。`;
    sendMail(player, { title: `${nameOf(contest)}-目标奖励`, text, goods: drop });
  }
}

/**
 * Covers all contests, not just the present one, each under its own block. A contest must have at
 * least one task, since the first one gives the key for the count.
 */
const recordOf = (player: Player) =>
  Object.fromEntries(
    contests.map((contest) => {
      const tasks = activityLoopTrial.rows.filter(({ event_id }) => event_id === contest.id);
      const rewarded = tasks.filter(({ id }) => rewardedOf(player).has(id));
      const idMap = Object.fromEntries(rewarded.map(({ id }) => [id, 1]));
      return [contest.block, { [tasks[0]!.task_type]: countOf(player, contest), idMap }];
    }),
  );

onEnter((player) => void (player.json.commonTask = recordOf(player)), Moment.server);

function tellRecord(player: Player): void {
  // Rewards come first, so that the record built next already contains the newly rewarded tasks.
  rewardTasks(player);
  // Both records come from `recordOf` with the same order of keys, so equal content gives equal
  // text and nothing is sent.
  const [before, present] = [player.json.commonTask, recordOf(player)].map((record) =>
    JSON.stringify(record),
  );
  if (before === present) return;
  player.json.commonTask = JSON.parse(present!);
  tell(player, Const_proto.UpdatePlayerAttrType.UPDATE_COMMON_TASK, present!);
}
afterEach(tellRecord);
onNewDay(tellRecord);

// Places

function rewardPlaces(): void {
  const contest = presentContest();
  for (const [index, player] of ranking((one) => countOf(one, contest)).entries()) {
    const place = index + 1;
    // Takes the first row whose limit is not below the place, so the rows must be in rising order
    // and the last must cover every place. With limits of 1, 3 and 10, place 2 gets the row with
    // 3.
    const { drop } = activityLoopTrialRank.rows.find(({ rankMax }) => place <= rankMax)!;
    const text = `一周的较量结束了，您排在第[color=#ffd36a]${place}[/color]名。\n奖励随信送到，下周换个花样再来。`;
    sendMail(player, { title: `${nameOf(contest)}-排名奖励`, text, goods: goodsIn(drop) });
  }
}

/** With a new week all counts start at 0. */
function waitForTheEnd(): void {
  const end = endOfWeek(now());
  // At the end itself `presentContest` would already give the next contest. The second timer then
  // plans the following week.
  justBefore(end, rewardPlaces);
  at(end, waitForTheEnd);
}
waitForTheEnd();
