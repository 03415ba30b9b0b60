/*
 * Reports and pays tasks that are grouped into milestones. Progress comes from `progressOf`, while
 * the claimed ids and those already announced are kept for each player. A login pushes the full
 * list, and later requests push what has changed since, with a notice when a task is newly
 * finished. Claims go through `claims`, which checks and records them before the reward is given.
 */
import { milestone } from "#assets/tables/milestone.ts";
import { milestoneTask, type MilestoneTaskRow } from "#assets/tables/milestoneTask.ts";
import { Const_proto, HP_proto, type Milestone_proto } from "#schema/schema.ts";
import { afterEach, answer, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { give, show } from "#server/services/goods.ts";
import { isOpen } from "#server/services/modules.ts";
import { tell } from "#server/services/money.ts";
import { stateOf, TaskState } from "#declarations/tasks.ts";
import { progressOf } from "./deeds.ts";
import { Told } from "./Told.ts";

const milestones = new Map(milestone.rows.map((row) => [row.id, row]));
/**
 * A task's `type` serves as its id: here, in the pushed data and in claims.
 */
const tasks = new Map(milestoneTask.rows.map((row) => [row.type, row]));
const module = 205;

const claimedBy = perPlayer(() => ({ tasks: new Set<number>(), milestones: new Set<number>() }));
/** The finished tasks that were already sent to the player. */
const reachedBy = perPlayer(() => new Set<number>());
const toldOf = perPlayer(() => new Told<Milestone_proto.MilestoneData>(({ id }) => id));

function dataOf(
  player: Player,
  { type: id, task_type, num }: MilestoneTaskRow,
): Milestone_proto.MilestoneData {
  // Capped at the goal: with a goal of 20, a count of 25 is sent as 20, and further deeds no
  // longer change the data.
  const schedule = Math.min(num, progressOf(player, task_type));
  return { id, schedule, state: stateOf(claimedBy(player).tasks.has(id), schedule, num) };
}

const changesFor = (player: Player) =>
  toldOf(player).changesIn(milestoneTask.rows.map((row) => dataOf(player, row)));

const tellAwards = (player: Player) =>
  player.push(HP_proto.code.PUSH_MILESTONE_AWARD, { awardIds: [...claimedBy(player).milestones] });

onEnter((player) => {
  if (!player.session) return;
  // Must come before `changesFor`, which then returns the whole list for the new session instead
  // of the differences.
  toldOf(player).forget();
  const milestoneDatas = changesFor(player);
  // The result isn't needed. The call records what is already finished at login, so that
  // `afterEach` doesn't announce it as new.
  newlyReached(player, milestoneDatas);
  player.push(HP_proto.code.PUSH_ALL_MILESTONE_DATA, { milestoneDatas });
  tellAwards(player);
});

afterEach((player) => {
  const milestoneData = changesFor(player);
  if (!milestoneData.length) return;
  player.push(HP_proto.code.PUSH_MILESTONE_DATA, { milestoneData });
  // All new ids are recorded, but the notice names just the last: if 3 and 4 are reached together,
  // it is 4.
  const [reached] = newlyReached(player, milestoneData).slice(-1);
  if (reached && isOpen(player, module))
    tell(player, Const_proto.UpdatePlayerAttrType.UPDATE_MILESTONETASK_FINISH, reached);
});

function newlyReached(player: Player, changed: readonly Milestone_proto.MilestoneData[]): number[] {
  const known = reachedBy(player);
  const finished = changed.filter(({ state }) => state === TaskState.finished).map(({ id }) => id);
  const reached = finished.filter((id) => !known.has(id));
  for (const id of reached) known.add(id);
  return reached;
}

/**
 * By the type of the request: a task, or a milestone whose tasks are all claimed. Returns the reward if it can be
 * claimed.
 */
const claims: Readonly<Record<number, (player: Player, id: number) => string | undefined>> = {
  1(player, id) {
    const row = tasks.get(id);
    if (!row || dataOf(player, row).state !== TaskState.finished) return undefined;
    claimedBy(player).tasks.add(id);
    return row.drop;
  },
  2(player, id) {
    const claimed = claimedBy(player);
    const parts = milestoneTask.rows.filter(({ milestoneID }) => milestoneID === id);
    // `every` is true for an empty list, so without the check of the length an id without tasks
    // would count as complete.
    const isDue = parts.length && parts.every(({ type }) => claimed.tasks.has(type));
    if (!isDue || claimed.milestones.has(id)) return undefined;
    claimed.milestones.add(id);
    tellAwards(player);
    return milestones.get(id)!.drop;
  },
};

// An unknown type ends like a claim that isn't due: both give undefined and are refused.
answer(HP_proto.code.GET_MILESTONE_AWARD, (player, { type, id }) => {
  show(player, give(player, claims[type]?.(player, id) ?? refuse(ReturnCode.failed)));
});
