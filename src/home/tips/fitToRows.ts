import type { Container } from "#engine/Container.ts";
import type { GameWindow } from "#shell/windows/GameWindow.ts";

/** What the frame has below the last row. */
const foot = 24;

/** Makes tips as high as what they hold. */
export function fitToRows(tips: GameWindow & { listContent: Container }): void {
  const { listContent, ui } = tips;
  ui!.height = listContent.y + listContent.height + foot;
  tips.onResize();
}
