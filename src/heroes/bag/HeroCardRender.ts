import type { HeroCard as layout, HeroCardBody } from "#assets/ui/common/heroCards.ts";
import { QualityType } from "#declarations/items.ts";
import { Effect } from "#home/widgets/Effect.ts";
import type { Children, View } from "#kit/layout/layout.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import type { CardRow } from "#services/heroes/heroTables.ts";
import { R } from "#shell/ui/R.ts";

/** What a card shows, wherever its hero comes from. */
export interface CardLook {
  row: CardRow;
  /** From 0 on. */
  quality: number;
  head: number;
  star: number;
  effScale?: number;
}

/** The middle of the card, where its light plays. */
const lightAt = [80, 107] as const;
const legend = 2;

// oxlint-disable-next-line no-unused-vars
export interface HeroCardRender<Item> extends Children<typeof layout> {}

/** The base of the cells that show heroes as large cards. The rarest ones shine. */
export abstract class HeroCardRender<Item> extends GListItemRender<Item> {
  private light: Effect | null = null;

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

  private shine(quality: number, isLegend: boolean, scale = 1): void {
    this.removeLight();
    if (quality < QualityType.orange) return;
    this.light = new Effect(`hero_eff_${isLegend ? QualityType.colorful : quality}`, -1);
    this.light.setPosition(...lightAt);
    this.light.setScale(scale);
    // Below the red dot.
    this.light.addToParent(this.ui, this.ui.children.indexOf(this.imgRed));
  }

  protected removeLight(): void {
    this.light?.destroy();
    this.light = null;
  }

  protected override onUIRemoved(): void {
    super.onUIRemoved();
    this.removeLight();
  }

  override dispose(): void {
    this.removeLight();
    super.dispose();
  }
}
