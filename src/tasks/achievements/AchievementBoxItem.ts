/*
 * Shows the tasks of one achievement as a list; each call of setTask replaces the former tasks,
 * and null empties it.
 */
import type { List } from "#kit/List.ts";
import { FairyRender } from "#kit/renders/FairyRender.ts";
import { above } from "#shell/start/above.ts";

/** The tasks of one achievement. */
export class AchievementBoxItem extends FairyRender {
  declare list: List;

  setTask(tasks?: readonly object[] | null): void {
    this.list.itemRenderer = above("AchievementTaskItem");
    this.list.data = tasks ?? [];
  }
}
