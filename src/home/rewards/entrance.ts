import { frames } from "#engine/frames.ts";
import type { List } from "#kit/List.ts";
import { ListItemFading } from "#shell/ui/ListItemFading.ts";

/**
 * Lets the rewards fly in one after another. Those that are only visible after scrolling are in place from the
 * beginning.
 */
export function flyIn(list: List): void {
  const began = frames.now;
  list.renderFadeIn = (cell) => {
    if (frames.now > began + 500) return;
    ListItemFading.MovieClipFadein(cell);
    cell.getTransition("fly")?.play({ delay: 30 + 100 * cell.index });
  };
}
