import type { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import type { Button } from "#kit/Button.ts";

const opening = "ui_fulibaoxiang";

/** Lets the box of a ranking jump while one of its rewards can be taken. */
export function showRewardBox(button: Button, chest: DBGraphRender, isWaiting: boolean): void {
  button.alpha = isWaiting ? 0.1 : 1;
  chest.ui.visible = isWaiting;
  if (!isWaiting) return;
  chest.load(opening);
  chest.setAction(opening);
}
