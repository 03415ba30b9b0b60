import { frames } from "#engine/frames.ts";
import type { List } from "#kit/List.ts";
import { ListItemFading } from "#shell/ui/ListItemFading.ts";

/** Rewards fly in one after the other. Those that the player scrolls to later are there already. */
export function flyIn(list: List): void {
  const began = frames.now;
  list.renderFadeIn = (cell) => {
    if (frames.now > began + 500) return;
    ListItemFading.MovieClipFadein(cell);
    cell.getTransition("fly")?.play({ delay: 30 + 100 * cell.index });
  };
}
