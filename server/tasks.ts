import { HP_proto, type Task_proto } from "#schema/schema.ts";
import { onEnter } from "./core/answers.ts";
import { perPlayer } from "./core/Player.ts";

/** The kinds of task lists that everybody has: daily, weekly and achievements. */
const lists = [1, 2, 3];

export const tasksOf = perPlayer(() => ({
  lists: lists.map((taskType): Task_proto.TaskBaseInfo => ({ taskType, activeValue: 0, awardIds: [] })),
  tasks: [] as Task_proto.TaskData[],
}));

onEnter((player) => {
  const { lists, tasks } = tasksOf(player);
  player.push(HP_proto.code.TASK_BASE_SYNC_S, { TaskBaseInfo: lists });
  player.push(HP_proto.code.TASK_INFO_SYNC_S, { TaskData: tasks });
});
