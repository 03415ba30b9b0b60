import type { List } from "#kit/List.ts";
import type { GameWindow } from "#shell/windows/GameWindow.ts";

/** Gives the list of a dialog another height; the dialog grows along. */
export function setListHeight(dialog: GameWindow, list: List, height: number): void {
  dialog.ui!.height += height - list.height;
  dialog.onResize();
}

const [rowHeight, gap] = [100, 10];

/** The height of a list that shows its rows up to a number; a longer one scrolls. */
export const heightOfRows = (count: number, most: number, longest: number) =>
  count > most ? longest : rowHeight * count + gap * (count - 1);
