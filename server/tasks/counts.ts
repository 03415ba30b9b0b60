import { type Deed, taskType } from "#assets/tables/taskType.ts";
import { Const_proto } from "#schema/schema.ts";
import { afterEach, Moment, onEnter } from "#server/core/answers.ts";
import { onNewDay } from "#server/core/days.ts";
import type { Player } from "#server/core/Player.ts";
import { tell } from "#server/services/money.ts";
import { countsOf, progressOf } from "./deeds.ts";
import { claimedToday } from "./tasks.ts";

/** What is counted for tasks also travels in the player's record: activities and lists of advice read it there. */

const { UPDATE_ACHIEVEMENT_TASK_DATA, UPDATE_DAILY_TASK_DATA } = Const_proto.UpdatePlayerAttrType;

const today = (player: Player, deed: Deed) => countsOf(player, "today").get(deed) ?? 0;

interface Block {
  /** Its name in the record, and the change that tells of it. */
  name: string;
  change: Const_proto.UpdatePlayerAttrType;
  read(player: Player): object;
}

const blocks: Block[] = [
  {
    name: "achievementTask",
    change: UPDATE_ACHIEVEMENT_TASK_DATA,
    read: (player) =>
      Object.fromEntries(taskType.rows.map(({ task_type }) => [task_type, progressOf(player, task_type)])),
  },
  {
    name: "dailyTask",
    change: UPDATE_DAILY_TASK_DATA,
    read: (player) => ({
      ...Object.fromEntries(taskType.rows.map(({ task_type }) => [task_type, today(player, task_type)])),
      idMap: Object.fromEntries([...claimedToday(player)].map((id) => [id, 1])),
    }),
  },
];

/** For a feature that reckons with a block of its own. It is read after each request, and told when it has changed. */
export function addBlock(block: Block): void {
  blocks.push(block);
}

onEnter((player) => {
  for (const { name, read } of blocks) player.json[name] = structuredClone(read(player));
}, Moment.server);

function tellCounts(player: Player): void {
  for (const { name, change, read } of blocks) {
    const [before, now] = [player.json[name], read(player)].map((block) => JSON.stringify(block));
    // Whoever has not entered the game yet gets everything then.
    if (!before || before === now) continue;
    player.json[name] = JSON.parse(now!);
    tell(player, change, now!);
  }
}
afterEach(tellCounts);
onNewDay(tellCounts);
