import type { List } from "#kit/List.ts";
import type { GameWindow } from "#shell/windows/GameWindow.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { flyIn } from "./entrance.ts";
import { GainitemListItemRender } from "./GainitemListItemRender.ts";
import type { RewardCell } from "./rewardCells.ts";

/**
 * The fewer rewards there are, the larger they are shown: the highest number for a size, the columns, and the scale.
 */
const sizes: readonly [most: number, columns: number, scale: number][] = [
  [4, 4, 1.3],
  [5, 5, 1],
  [6, 3, 1.25],
  [8, 4, 1.25],
  [Infinity, 5, 1],
];

/**
 * Fills the list with rewards. List and window get the height that they need, as far as there is room on the screen.
 */
export function showRewards(window: GameWindow, list: List, cells: readonly RewardCell[]): void {
  const ui = window.ui!;
  list.itemRenderer = GainitemListItemRender;
  flyIn(list);
  const others = ui.height - list.height * list.scaleY;
  const [, columns, scale] = sizes.find(([most]) => cells.length <= most)!;
  list.columns = Math.min(columns, Math.max(1, cells.length));
  list.setScale(scale);
  list.data = cells;
  const [, top, , bottom] = list.scrollPane!.margin;
  const room = MyGame.inst.stageHeight - 60 - others;
  const height = Math.min((list.contentSize().height + top + bottom) * scale, room);
  list.setSize(ui.width / scale, height / scale);
  ui.height = others + height;
  window.onResize();
}
