import type { HeroCard as layout, HeroCardBody } from "#assets/ui/common/heroCards.ts";
import { QualityType } from "#declarations/items.ts";
import { LitRender } from "#home/cells/LitRender.ts";
import type { Children, View } from "#kit/layout/layout.ts";
import type { CardRow } from "#services/heroes/heroTables.ts";
import { R } from "#shell/ui/R.ts";

/** What a card shows. The hero may be owned, an entry of the handbook or on offer. */
interface CardLook {
  row: CardRow;
  /** Starts at 0. */
  quality: number;
  head: number;
  star: number;
  effScale?: number;
}

/** The middle of the card, where its light effect plays. */
const lightAt = [80, 107] as const;
const legend = 2;

// oxlint-disable-next-line no-unused-vars
export interface HeroCardRender<Item> extends Children<typeof layout> {}

/** The base class of the cells that show heroes as large cards. The rarest heroes have a light effect. */
export abstract class HeroCardRender<Item> extends LitRender<Item> {
  protected get body(): View<typeof HeroCardBody> {
    return this.bagItem;
  }

  protected draw({ row, quality, head, star, effScale }: CardLook): void {
    const { body, ui } = this;
    ui.getController("color")!.selectedIndex = quality;
    body.heroLoader.url = R.getCardHeadURL(head);
    body.posIcon.url = row.type ? R.getHeroLocation(row.location) : "";
    body.raceIcon.url = R.getCardRaceIconURL(row.camp);
    body.nameTxt.text = row.name;
    body.nameTxt.color = R.getHeroNameColor(quality);
    this.imgStar.url = R.getStarIconURL(star);
    this.starTxt.text = star > 10 ? String(star - 10) : "";
    this.shine(quality, row.isPaticle === legend, effScale);
  }

  private shine(quality: number, isLegend: boolean, scale?: number): void {
    // Removed first, because the light is one of the children counted below.
    this.removeLight();
    if (quality < QualityType.orange) return;
    const name = `hero_eff_${isLegend ? QualityType.colorful : quality}`;
    // The light lies below the red dot.
    this.showLight(name, lightAt, this.ui.children.indexOf(this.imgRed), scale);
  }
}
