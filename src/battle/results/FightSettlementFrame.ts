import type { ResultFrame as layout } from "#assets/ui/FightSettlement/ResultFrame.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { HeroGraphRender } from "#home/widgets/HeroGraphRender.ts";
import type { Children } from "#kit/layout/layout.ts";
import { FairyRender } from "#kit/renders/FairyRender.ts";
import { onChild } from "#kit/renders/binding.ts";

export interface FightSettlementFrame extends Omit<Children<typeof layout>, "movie" | "grapMode"> {}

/** What the results of all fights share. */
export class FightSettlementFrame extends FairyRender {
  movie = onChild(DBGraphRender);
  grapMode = onChild(HeroGraphRender);
}
