/*
 * Runs the cells that hold a question, a puzzle or a task. A question is stored in the maze when
 * the client asks for it; answering removes it and completes the cell. A task is added when its
 * cell is collected, measured after each request as the progress since it was given, and paid once
 * when claimed. Both are kept in the maze record, so a new season drops them.
 */
import { shadiaoanswer } from "#assets/tables/shadiaoanswer.ts";
import { shadiaotask } from "#assets/tables/shadiaotask.ts";
import { type Deed, taskType } from "#assets/tables/taskType.ts";
import { FogTowerType as Operation } from "#declarations/boards.ts";
import { day } from "#declarations/days.ts";
import { dropOf } from "#net/requests/rewards.ts";
import type { MazeTask } from "#dungeons/fogTower/records.ts";
import { Const_proto } from "#schema/schema.ts";
import { afterEach, refuse, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { contentsOf, show, showIfLost } from "#server/services/goods.ts";
import { tell } from "#server/services/money.ts";
import { progressOf } from "#server/tasks/deeds.ts";
import { shuffled } from "./fogTowerFloors.ts";
import { consolation, lootOf } from "./fogTowerLoot.ts";
import { complete, eventAt, gather, mazeOf, onOperation } from "./fogTowerMaze.ts";

/** The questions, puzzles and tasks of the fog tower. */

const { UPDATE_DROP_DATA, UPDATE_MAZE_ANSWER, UPDATE_MAZE_TASK } = Const_proto.UpdatePlayerAttrType;

// Questions

/** The kinds of drops, which tell the client whether the answer was right. */
const [right, wrong] = [4, 5];

/** Returns the question of a cell. It stays the same until it is answered. */
export function askQuestion(player: Player, cell: string): void {
  const maze = mazeOf(player);
  // Called just for its check: the cell must be reachable and hold an open event for ANSWER.
  eventAt(maze, cell, Operation.ANSWER);
  const { question, answers } = shuffled(shadiaoanswer.rows)[0]!;
  // `??=` keeps a question that was already asked, with its order of answers, so asking again
  // can't draw another one.
  const quiz = (maze.posAnswer[cell] ??= { [question]: shuffled(answers) });
  tell(player, UPDATE_MAZE_ANSWER, JSON.stringify({ [cell]: quiz }));
}

/**
 * The table has the right answer first. As the stored answers are shuffled, ANSWER compares texts,
 * not numbers.
 */
const rightAnswers = new Map(shadiaoanswer.rows.map(({ question, answers }) => [question, answers[0]]));

/** The answer is given by its number, starting at 1. */
onOperation(Operation.ANSWER, (player, cell, choice) => {
  const maze = mazeOf(player);
  const event = eventAt(maze, cell, Operation.ANSWER);
  const [question, answers] = Object.entries(maze.posAnswer[cell] ?? refuse(ReturnCode.failed))[0]!;
  // Choice 2 means answers[1]. 0 or a number past the end finds nothing and is refused, and the
  // question stays open.
  const chosen = answers[choice - 1] ?? refuse(ReturnCode.failed);
  const isRight = chosen === rightAnswers.get(question);
  // A wrong answer uses up the cell too. It earns the same score, but only the consolation goods.
  delete maze.posAnswer[cell];
  complete(player, cell, event);
  const earned = gather(player, isRight ? lootOf(event, maze.stage, player) : consolation(maze.stage));
  const drop = { dropType: isRight ? right : wrong, ...dropOf(earned) };
  tell(player, UPDATE_DROP_DATA, JSON.stringify(drop));
  showIfLost(player, earned);
});

onOperation(Operation.PUZZLE, (player, cell) => {
  const maze = mazeOf(player);
  const event = eventAt(maze, cell, Operation.PUZZLE);
  complete(player, cell, event);
  show(player, gather(player, lootOf(event, maze.stage, player)));
});

// Tasks

const tasks = new Map(shadiaotask.rows.map((row) => [row.id, row]));
const deeds = new Map(taskType.rows.map((row) => [row.type, row.task_type]));
const deedOf = (task: number): Deed => deeds.get(tasks.get(task)!.taskId)!;

/** How often the player had already done it when the task was given. */
const beginnings = new WeakMap<MazeTask, number>();

const tellTasks = (player: Player, changed: Record<string, MazeTask>) =>
  tell(player, UPDATE_MAZE_TASK, JSON.stringify(changed));

/** Gives the player a new task for a day. It is one that the player doesn't have, if possible. */
export function addTask(player: Player): void {
  const { posTask } = mazeOf(player);
  // Tasks that are finished or out of time don't count, so they can be given again.
  const running = new Set(Object.values(posTask).flatMap((task) => (isRunning(task) ? task.id : [])));
  const others = shadiaotask.rows.filter(({ id }) => !running.has(id));
  const { id } = shuffled(others.length ? others : shadiaotask.rows)[0]!;
  const task: MazeTask = { id, process: 0, time: now() + day, rewarded: 0 };
  // Keys count up from "1". This needs old tasks to stay in posTask, or a new one could overwrite
  // another.
  const key = String(Object.keys(posTask).length + 1);
  posTask[key] = task;
  beginnings.set(task, progressOf(player, deedOf(id)));
  tellTasks(player, { [key]: task });
}

/**
 * False once the goal is met or the day is over. Progress then stays as it is, so a finished task
 * can still be claimed later.
 */
const isRunning = ({ id, process, time }: MazeTask) => process < tasks.get(id)!.progress && time > now();

/** After each request, the progress of tasks may have changed. */
afterEach((player) => {
  const changed: Record<string, MazeTask> = {};
  // Reads the record directly, because mazeOf would refuse players who have no maze.
  for (const [key, task] of Object.entries<MazeTask>(player.json.maze?.posTask ?? {})) {
    if (!isRunning(task)) continue;
    // With 10 at the start, 17 now and a goal of 5, `done` is 7 and `process` is 5.
    const done = progressOf(player, deedOf(task.id)) - beginnings.get(task)!;
    const process = Math.min(done, tasks.get(task.id)!.progress);
    // Changes the record in place, as `beginnings` finds the start by the object itself.
    if (process !== task.process) changed[key] = Object.assign(task, { process });
  }
  if (Object.keys(changed).length) tellTasks(player, changed);
});

onOperation(Operation.TASK, (player, key) => {
  const { posTask } = mazeOf(player);
  const task = Object.hasOwn(posTask, key) ? posTask[key]! : refuse(ReturnCode.failed);
  const { progress, reward } = tasks.get(task.id)!;
  if (task.rewarded) refuse(ReturnCode.alreadyTaken);
  if (task.process < progress) refuse(ReturnCode.notYet);
  task.rewarded = 1;
  tellTasks(player, { [key]: task });
  show(player, gather(player, contentsOf(reward)));
});
