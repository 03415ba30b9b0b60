import type { List } from "#kit/List.ts";
import type { GameWindow } from "#shell/windows/GameWindow.ts";

/** Changes the height of a dialog's list. The dialog grows or shrinks with it. */
export function setListHeight(dialog: GameWindow, list: List, height: number): void {
  dialog.ui!.height += height - list.height;
  dialog.onResize();
}

const [rowHeight, gap] = [100, 10];

/** The height of a list that shows at most `most` rows. A longer list scrolls. */
export const heightOfRows = (count: number, most: number, longest: number) =>
  count > most ? longest : rowHeight * count + gap * (count - 1);
