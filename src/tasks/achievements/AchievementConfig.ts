/*
 * Finds the milestones of a tab and the tasks of a milestone in the tables. Both look-ups go
 * through kept, which searches once for each key and then answers from a map.
 */
import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";

export type MilestoneRow = TableRow<typeof ConfigType.milestone>;
export type MilestoneTaskRow = TableRow<typeof ConfigType.milestoneTask>;

/** Look-ups in the tables of milestones. The results are cached. */
export class AchievementConfig {
  private static readonly byTab = new Map<number, readonly MilestoneRow[]>();
  private static readonly byMilestone = new Map<number, readonly MilestoneTaskRow[]>();

  static getTabListByType(tab: number): readonly MilestoneRow[] {
    return kept(this.byTab, tab, () => JsonTableMgr.getTypeList(ConfigType.milestone, "tab", tab));
  }

  static getTasksById(milestone: number): readonly MilestoneTaskRow[] {
    return kept(this.byMilestone, milestone, () =>
      JsonTableMgr.getTypeList(ConfigType.milestoneTask, "milestoneID", milestone),
    );
  }
}

function kept<Row>(
  known: Map<number, readonly Row[]>,
  key: number,
  find: () => readonly Row[] | undefined,
): readonly Row[] {
  // A key without rows is stored as an empty array, so it isn't searched again. Callers share the
  // stored array and must sort a copy.
  const rows = known.get(key) ?? find() ?? [];
  known.set(key, rows);
  return rows;
}
