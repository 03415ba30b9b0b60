import type { Container } from "#engine/Container.ts";
import type { GameWindow } from "#shell/windows/GameWindow.ts";

/** The height of the frame below the last row. */
const foot = 24;

/** Makes tips as high as their contents need. */
export function fitToRows(tips: GameWindow & { listContent: Container }): void {
  const { listContent, ui } = tips;
  ui!.height = listContent.y + listContent.height + foot;
  tips.onResize();
}
