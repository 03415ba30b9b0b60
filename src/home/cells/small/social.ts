/*
 * Fills rows with a name and a count, a single text, or a title with a progress bar.
 */
import type { ProgressBar } from "#kit/ProgressBar.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { plainCell, titleCell } from "./plainCell.ts";

/** Rows and choices of the guild and the goals. */

export const RedInventItem = plainCell()(({ name, count }: { name: string; count: number }) => ({
  nameTxt: name,
  countTxt: count,
}));

// Guild

// Goals

export const AchievementTypeItem = titleCell(({ text1 }: { text1: string }) => text1);

export class AchievementProgressItem extends GListItemRender<{
  title: string;
  progress: { count: number; max: number };
} | null> {
  /**
   * With `declare` the class creates no fields of its own, which could otherwise overwrite
   * children already assigned to the instance.
   */
  declare title: { text: string };
  declare taskProgressBar: ProgressBar;

  protected override dataChanged(): void {
    // Without an item the last title and progress stay visible.
    if (!this.data) return;
    const { title, progress } = this.data;
    this.title.text = title;
    this.taskProgressBar.max = progress.max;
    this.taskProgressBar.value = progress.count;
  }
}
