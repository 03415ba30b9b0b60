/*
 * Fills a list with tasks, using a renderer class found by its name. Missing tasks give an empty
 * list.
 */
import { classNamed } from "#declarations/classes.ts";
import type { List } from "#kit/List.ts";
import { FairyRender } from "#kit/renders/FairyRender.ts";

/** The tasks of one achievement. */
export class AchievementBoxItem extends FairyRender {
  declare list: List;

  setTask(tasks?: readonly object[] | null): void {
    this.list.itemRenderer = classNamed("AchievementTaskItem");
    this.list.data = tasks ?? [];
  }
}
