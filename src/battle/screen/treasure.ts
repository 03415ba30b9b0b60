import type { TierTreasure } from "#assets/ui/FightView/FightView.ts";
import { classNamed } from "#declarations/classes.ts";
import { Color } from "#declarations/Color.ts";
import type { View } from "#kit/layout/layout.ts";
import { Common } from "#shell/util/Common.ts";
import { numToChinese } from "#shell/util/texts.ts";

/** The treasure for an amount of damage: its number, counted from 0, and the damage for the next one. */
export function tierOf(damage: number, thresholds: readonly number[]): [tier: number, threshold: number] {
  const next = thresholds.findIndex((threshold) => damage < threshold);
  const tier = next < 0 ? thresholds.length - 1 : next;
  return [tier, thresholds[tier]!];
}

/** Shows how far the player has got with his damage to a theme boss. */
export function showTreasure(panel: View<typeof TierTreasure>, damage: number): void {
  const hurt = classNamed("ThemeBossData").getComCfgs()?.hurt;
  panel.visible = Boolean(hurt?.length);
  if (!hurt?.length) return;
  const [tier, threshold] = tierOf(damage, hurt);
  const color = Color.dark.text_quality_green;
  panel.tier.setVar("count", numToChinese(tier + 1) ?? tier + 1);
  panel.hurt.text = `[color=${color}]${Common.overLength(damage)}[/color]/${Common.overLength(threshold)}`;
}
