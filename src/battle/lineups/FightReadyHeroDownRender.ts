/*
 * Fills the camp icon and the level label of a hero's cell from its lineup card.
 */
import type { UI_FightReadyHeroLeftDown as layout } from "#assets/ui/FightReady/slots.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { R } from "#shell/ui/R.ts";
import { shownHero } from "#home/cells/HeroItemRender.ts";
import type { LineupCard } from "./records.ts";

/** The camp and the level at the feet of a hero in a lineup. */
export class FightReadyHeroDownRender extends cellOf<typeof layout, any>() {
  setCard({ id, defId = 0, camp, constractType = 1, level, resonancelevel }: LineupCard): void {
    const hero = shownHero(id ?? undefined, defId, constractType);
    // If the hero shown is not the one in `defId`, the card's `camp` may not fit, so the shown
    // hero's row decides.
    this.iconRace.url = R.getCardRaceIconURL(hero === defId ? camp! : getConfigByDefId(hero)!.camp);
    // A `resonancelevel` of 0 gives way to `level`: 0 and 40 show 40.
    this.labelLv.setVar("value", resonancelevel || level || "?");
  }
}
