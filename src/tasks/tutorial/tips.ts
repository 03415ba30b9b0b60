import type { GuideGameView as layout } from "#assets/ui/Guide/GuideGameView.ts";
import type { View } from "#kit/layout/layout.ts";

/** The space around the text of a tip, and the height of the shadow below its panel. */
const [besides, above, foot] = [26, 20, 8];

/** Shows a tip. Its panel gets the size of the text. */
export function writeTips({ tipsImg, tipsTxt, talkGroup }: View<typeof layout>, words: string): void {
  tipsTxt.text = words;
  tipsImg.setSize(tipsTxt.textWidth + 2 * besides, tipsTxt.height + 2 * above + foot);
  talkGroup.visible = true;
}

export function moveTips({ tipsImg, tipsTxt }: View<typeof layout>, x: number, y: number): void {
  tipsImg.setPosition(x, y);
  tipsTxt.setPosition(x + (tipsImg.width - tipsTxt.width) / 2, y + above);
}
