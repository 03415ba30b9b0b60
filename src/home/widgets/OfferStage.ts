import type { OfferStage as layout } from "#assets/ui/common/offerStage.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import type { ShowItem } from "#services/lookups/dropTexts.ts";
import { R } from "#shell/ui/R.ts";
import { DBGraphRender } from "./DBGraphRender.ts";
import { HeroGraphRender } from "./HeroGraphRender.ts";

/** The scale of the hero. All models are already scaled by 1.25, so he is shown at 1.5 times his original size. */
const size = 1.2;

/** Shows the best piece of an offer: a hero in his own landscape, with name and stars, or a thing. */
export class OfferStage extends renderOf<typeof layout, "hero" | "chest" | "thing">() {
  hero = onChild(HeroGraphRender);
  chest = onChild(DBGraphRender);
  thing = onChild(ShowItemRender);

  showHero(id: number): void {
    const row = getConfigByDefId(id);
    if (!row) return;
    this.standOn(row.camp);
    this.pages.kind = "hero";
    this.camp.url = R.getCardRaceBigIconURL(row.camp);
    this.nameTxt.text = row.name;
    this.stars.url = R.getStarIconURL(row.initStar);
    this.hero.loadByData2({ defId: id });
    this.hero.setScale(size);
  }

  showThing(item: ShowItem): void {
    this.standOn(0);
    this.pages.kind = "thing";
    this.thing.data = item;
  }

  /** Shows the content of a pack above the animation of its box. */
  showPack(item: ShowItem, chest: string): void {
    this.showThing(item);
    this.pages.kind = "pack";
    this.chest.load(chest);
  }

  private standOn(camp: number): void {
    this.land.url = `offer_stage_${camp}_png`;
    this.pedestal.url = `ui_di_hero_pan_00${camp || 5}_png`;
  }

  unload(): void {
    this.hero.unload();
  }
}
