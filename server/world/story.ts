import { chapter } from "#assets/tables/chapter.ts";
import { chapterTask, type ChapterTaskRow } from "#assets/tables/chapterTask.ts";
import { type ChapterTask_proto, HP_proto } from "#schema/schema.ts";
import { afterEach, answer, onEnter, refuse, ReturnCode } from "#server/core/answers.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { give, show } from "#server/services/goods.ts";
import { progressOf } from "#server/tasks/deeds.ts";
import { Told } from "#server/tasks/Told.ts";
import { stateOf, TaskState } from "#declarations/tasks.ts";

/** The ids of claimed tasks, and of chapters whose reward and big reward were claimed. */
const storyOf = perPlayer(() => ({
  tasks: new Set<number>(),
  chapters: new Set<number>(),
  big: new Set<number>(),
}));
const toldOf = perPlayer(() => new Told<ChapterTask_proto.ChapterTaskData>(({ id }) => id));

function dataOf(player: Player, { id, task_type, num }: ChapterTaskRow) {
  const schedule = progressOf(player, task_type);
  return { id, schedule, state: stateOf(storyOf(player).tasks.has(id), schedule, num) };
}

/** The player's present chapter. It lasts until its big reward is claimed too. */
function chapterOf(player: Player): number {
  const { chapters, big } = storyOf(player);
  const last = chapter.rows[chapters.size - 1];
  return last && last.reward !== "0" && !big.has(last.id) ? last.id : chapters.size + 1;
}

const tasksOf = (id: number) => chapterTask.rows.filter(({ taskType }) => taskType === id);

function tellRewards(player: Player): void {
  const { chapters, big } = storyOf(player);
  player.push(HP_proto.code.PUSH_CHAPTER_TASK_AWARD, { dropIds: [...chapters], awardIds: [...big] });
}

/** The tasks of the present chapter that have changed since they were last sent. */
const changesFor = (player: Player) =>
  toldOf(player).changesIn(tasksOf(chapterOf(player)).map((row) => dataOf(player, row)));

onEnter((player) => {
  const chapterTaskData = chapterTask.rows.map((row) => dataOf(player, row));
  player.push(HP_proto.code.PUSH_ALL_CHAPTER_TASK_DATA, { chapterTaskData });
  tellRewards(player);
  changesFor(player);
});

afterEach((player) => {
  const chapterTaskData = changesFor(player);
  if (chapterTaskData.length) player.push(HP_proto.code.PUSH_CHAPTER_TASK_DATA, { chapterTaskData });
});

/**
 * By the type of the request: a task, the reward of a chapter, or its big reward. Returns the reward if it can be
 * claimed.
 */
const claims: Readonly<Record<number, (player: Player, id: number) => string | undefined>> = {
  1(player, id) {
    const row = tasksOf(chapterOf(player)).find((task) => task.id === id);
    if (!row || dataOf(player, row).state !== TaskState.finished) return undefined;
    storyOf(player).tasks.add(id);
    return row.reward;
  },
  2(player, id) {
    const { tasks, chapters } = storyOf(player);
    const isDue =
      id === chapterOf(player) && !chapters.has(id) && tasksOf(id).every((task) => tasks.has(task.id));
    if (!isDue) return undefined;
    chapters.add(id);
    return chapter.rows[id - 1]?.drop;
  },
  3(player, id) {
    const { chapters, big } = storyOf(player);
    const row = chapter.rows[id - 1];
    if (!row || row.reward === "0" || !chapters.has(id) || big.has(id)) return undefined;
    big.add(id);
    return row.reward;
  },
};

answer(HP_proto.code.GET_CHAPTER_TASK_AWARD, (player, { type, id }) => {
  const reward = claims[type]?.(player, id) ?? refuse(ReturnCode.failed);
  show(player, give(player, reward));
  if (type > 1) tellRewards(player);
});
