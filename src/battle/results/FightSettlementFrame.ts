/*
 * Binds the animation and the hero model of the shared result layout to their renderers, so that
 * `FightSettlementView` can drive them through its `frame`.
 */
import type { ResultFrame as layout } from "#assets/ui/FightSettlement/ResultFrame.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { HeroGraphRender } from "#home/widgets/HeroGraphRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";

/** The common part of all results. */
export class FightSettlementFrame extends renderOf<typeof layout, "movie" | "grapMode">() {
  movie = onChild(DBGraphRender);
  grapMode = onChild(HeroGraphRender);
}
