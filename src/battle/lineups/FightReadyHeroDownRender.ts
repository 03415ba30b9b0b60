import type { UI_FightReadyHeroLeftDown as layout } from "#assets/ui/FightReady/slots.ts";
import type { Children } from "#kit/layout/layout.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { R } from "#shell/ui/R.ts";
import { shownHero } from "#home/cells/HeroItemRender.ts";
import type { LineupCard } from "./records.ts";

export interface FightReadyHeroDownRender extends Children<typeof layout> {}

/** The camp and the level at the feet of a hero in a lineup. */
export class FightReadyHeroDownRender extends GListItemRender {
  setCard({ id, defId = 0, camp, constractType = 1, level, resonancelevel }: LineupCard): void {
    const hero = shownHero(id ?? undefined, defId, constractType);
    this.iconRace.url = R.getCardRaceIconURL(hero === defId ? camp! : getConfigByDefId(hero)!.camp);
    this.labelLv.setVar("value", resonancelevel || level || "?");
  }
}
