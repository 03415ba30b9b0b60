import type { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import type { Button } from "#kit/Button.ts";

const opening = "ui_fulibaoxiang";

/** The box of a ranking's rewards jumps while one of them waits for the player. */
export function showRewardBox(button: Button, chest: DBGraphRender, isWaiting: boolean): void {
  button.alpha = isWaiting ? 0.1 : 1;
  chest.ui.visible = isWaiting;
  if (!isWaiting) return;
  chest.load(opening);
  chest.setAction(opening);
}
