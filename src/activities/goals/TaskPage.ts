import type { ActivityTaskRow } from "#assets/tables/activityTasks.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { TaskState } from "#declarations/tasks.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import type { ClassOf, Layout } from "#kit/layout/layout.ts";
import { onChild } from "#kit/renders/binding.ts";
import { fromLayout } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import type { HPGetTaskActivityInfoRet } from "#schema/Activity_proto.ts";
import type { TaskData } from "#schema/Task_proto.ts";
import { ActivityPage } from "../pages/ActivityPage.ts";
import type { Goal } from "../pages/GoalRow.ts";

/** An activity that consists of tasks. Its page shows a hero. */
abstract class TaskPage extends ActivityPage<HPGetTaskActivityInfoRet> {
  protected override readonly question = net.GetOneActivityInfo;
  /** Tasks that are done in a dialog above the page count at once. */
  protected override readonly news = [GameEvent.REFRESH_TASKLIST];
  graphHero = onChild(DBGraphRender);

  protected override get asked(): readonly unknown[] {
    return [this.activityId];
  }

  override onShow(): void {
    super.onShow();
    this.graphHero.load(this.row!.dragonBone);
    this.graphHero.setAction("wait");
  }

  /** The rows of the activity's table, with the server's data for each. */
  protected goalsOf(
    rows: readonly ActivityTaskRow[],
    tasks: readonly TaskData[],
    titleOf = ({ name }: ActivityTaskRow) => name,
  ): Goal[] {
    const known = new Map(tasks.map((task) => [task.taskId, task]));
    return rows.map((row) => ({
      title: titleOf(row),
      award: row.reward,
      max: row.param,
      way: row.oldTaskId,
      reached: known.get(row.id)?.schedule ?? 0,
      isTaken: known.get(row.id)?.state === TaskState.claimed,
      claim: () => this.claim(net.GetOneActivityReward, this.activityId, row.id),
    }));
  }
}

/** The base class of such a page, used like `activityPageOf`. The layout needs a child "graphHero". */
export const taskPageOf = <L extends Layout>(address: string): ClassOf<L, TaskPage, "graphHero"> =>
  fromLayout<L, TaskPage, "graphHero">(TaskPage, () => address.split("/"));
