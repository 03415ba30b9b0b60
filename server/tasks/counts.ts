import { type Deed, taskType } from "#assets/tables/taskType.ts";
import { Const_proto } from "#schema/schema.ts";
import { afterEach, Moment, onEnter } from "#server/core/answers.ts";
import { onNewDay } from "#server/core/days.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { tell } from "#server/services/money.ts";
import { chancesOf } from "./chances.ts";
import { changesOf, countsOf, progressOf } from "./deeds.ts";
import { claimedToday } from "./tasks.ts";
// Imported first, because the daily limits depend on the player's privileges.
import "#server/services/privileges.ts";

/** Sends the counts for tasks in the player's record, where activities and the assistant read them. */

const { UPDATE_ACHIEVEMENT_TASK_DATA, UPDATE_DAILY_TASK_DATA } = Const_proto.UpdatePlayerAttrType;

const today = (player: Player, deed: Deed) => countsOf(player, "today").get(deed) ?? 0;

interface Block {
  /** The name of the field in the record, and the push about its changes. */
  name: string;
  change: Const_proto.UpdatePlayerAttrType;
  /** The player's progress for some actions and nothing else. Only computed when one of them may have changed. */
  counts?(player: Player): object;
  /** The other values of the field. They are computed after each request. */
  state?(player: Player): object;
}

const blocks: Block[] = [
  {
    name: "achievementTask",
    change: UPDATE_ACHIEVEMENT_TASK_DATA,
    counts: (player) =>
      Object.fromEntries(taskType.rows.map(({ task_type }) => [task_type, progressOf(player, task_type)])),
  },
  {
    name: "dailyTask",
    change: UPDATE_DAILY_TASK_DATA,
    counts: (player) =>
      Object.fromEntries(taskType.rows.map(({ task_type }) => [task_type, today(player, task_type)])),
    state: (player) => ({
      idMap: Object.fromEntries([...claimedToday(player)].map((id) => [id, 1])),
      left: chancesOf(player),
    }),
  },
];

/** Adds a field that a feature computes by itself. The player gets a push when it has changed. */
export function addBlock(block: Block): void {
  blocks.push(block);
}

const textOf = (player: Player, { counts, state }: Block) =>
  JSON.stringify({ ...state?.(player), ...counts?.(player) });

onEnter((player) => {
  for (const block of blocks) player.json[block.name] = JSON.parse(textOf(player, block));
}, Moment.server);

/** The values from which each field was last computed. */
const sourcesOf = perPlayer(() => new Map<Block, string>());

function tellCounts(player: Player): void {
  const sources = sourcesOf(player);
  const changes = changesOf(player);
  for (const block of blocks) {
    const { name, change, state } = block;
    const source = `${changes} ${JSON.stringify(state?.(player))}`;
    if (sources.get(block) === source) continue;
    sources.set(block, source);
    const text = textOf(player, block);
    if (text === JSON.stringify(player.json[name])) continue;
    player.json[name] = JSON.parse(text);
    tell(player, change, text);
  }
}
afterEach(tellCounts);
onNewDay(tellCounts);
