/*
 * Fills one card of the draw results as a hero, pieces of a hero or another item, and manages its
 * two light effects. `setData` comes first: it drops the old lights, stores the card and takes the
 * hero or the item path, which share `showLook` for heroes and their pieces. The tap handler and
 * `flopEfft` read the stored card later, so the light of a turned card depends on data set before.
 * Both lights are created here and destroyed when the card is refilled or its component is
 * removed.
 */
import type { SummonIngCardItem as layout } from "#assets/ui/SummonIngView/cards.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { QualityType } from "#declarations/items.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { Effect } from "#home/widgets/Effect.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { type CardRow, getConfigByDefId } from "#services/heroes/heroTables.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { R } from "#shell/ui/R.ts";
import type { DrawnCard } from "./drawnCards.ts";

const legend = 2;
/**
 * Returns the hero of some pieces, whose id is the hero's id plus this number. Round numbers mean pieces of random
 * heroes.
 */
const firstPiece = 100_000;
/**
 * For example, 110_025 gives hero 10_025, while 110_100 is divisible by 100 and gives undefined,
 * as does an id outside the range.
 */
const heroOfPiece = (item: number) =>
  item >= 110_000 && item <= 190_000 && item % 100 ? item - firstPiece : undefined;

/** The quality that decides about the frame of a hero. */
const qualityOf = ({ initStar, isPaticle }: CardRow) =>
  initStar >= 4 && isPaticle === legend ? QualityType.colorful : initStar - 1;

/** A card with a drawn hero, pieces of a hero, or an item. */
export class SummonIngCardItem extends renderOf<typeof layout>() {
  summonCardData: DrawnCard | null = null;
  private aura: Effect | null = null;
  /**
   * Kept apart from `aura` so that it can be cleared alone while the hero's own light stays.
   */
  private glow: Effect | null = null;

  protected override createChildren(): void {
    this.ui.on("touchTap", this.explain, this);
  }

  setData(card?: DrawnCard): void {
    // Comes before the check for an empty card, so a place that is no longer used loses its lights
    // too.
    this.removeLights();
    this.summonCardData = card ?? null;
    if (!card) return;
    if (card.heroID) this.showHero(getConfigByDefId(card.heroID));
    else this.showItem(card);
  }

  private showHero(row: CardRow | undefined): void {
    if (!row) return;
    this.showLook(row);
    this.numTxt.text = "";
    this.itemicon.visible = false;
    this.posIcon.url = R.getHeroLocation(row.location);
    this.nameTxt.text = row.name;
    // From four stars on, the clip follows the frame: a hero with four stars that isn't a legend
    // has quality 3 and gets `hero_eff_3`.
    if (row.initStar < 4) return;
    this.aura = light(`hero_eff_${qualityOf(row)}`, 82, 107);
    this.aura.addToParent(this.ui);
  }

  /** Shows the parts that heroes and their pieces have in common. */
  private showLook(row: CardRow): void {
    const { initStar } = row;
    this.ui.getController("c1").selectedIndex = qualityOf(row);
    this.heroLoader.url = R.getCardHeadURL(row.head);
    this.raceIcon.url = R.getCardRaceIconURL(row.camp);
    this.imgStar.url = R.getStarIconURL(initStar);
    // Above ten stars the rest is written as a number: 13 gives "3", while 10 leaves the text
    // empty.
    this.starTxt.text = initStar > 10 ? String(initStar - 10) : "";
    this.nameTxt.color = R.getHeroNameColor(initStar - 1);
    this.pages.kind = "hero";
  }

  private showItem({ id = 0, count }: DrawnCard): void {
    const row = JsonTableMgr.getByKey(ConfigType.item, id);
    if (!row) return;
    const hero = getConfigByDefId(heroOfPiece(id) ?? 0);
    if (hero) this.showLook(hero);
    else {
      // Colors in the table are one higher than the pages: color 3 selects page 2. A color of 0
      // stays on page 0 instead of becoming -1.
      this.ui.getController("c1").selectedIndex = Math.max(0, row.color - 1);
      this.pages.kind = "item";
      this.heroLoader.url = R.getItemIconURL(row.img);
      // The card object is reused for later draws, so pictures of an earlier hero have to be
      // emptied.
      for (const part of [this.raceIcon, this.imgStar]) part.url = "";
      this.starTxt.text = "";
      this.nameTxt.color = R.getHeroNameColor(QualityType.white);
    }
    this.posIcon.url = "";
    this.itemicon.visible = true;
    this.nameTxt.text = row.name;
    this.numTxt.text = `x${count}`;
  }

  private explain(): void {
    // An empty card has neither id, so a tap does nothing. The hero is checked first because
    // `cardOf` can give hero cards an `id` as well.
    const { heroID, id, count } = this.summonCardData ?? {};
    if (heroID) openScreen(WindowType.HeroManagementHeroInfo, { id: null, defId: heroID, isHideEquip: 1 });
    else if (id) openScreen(WindowType.ItemTipsView, id, count);
  }

  // Lights

  /** The best cards keep their light as long as they are shown. */
  flopEfft(): void {
    // Without this, a second call would lose the reference to the running effect, and nothing
    // could destroy it.
    this.clearFlopEff();
    if ((this.summonCardData?.star ?? 0) < 5) return;
    this.glow = light("flop_card_eff", 80, 107);
    this.glow.glowing = true;
    this.glow.addToParent(this.ui);
  }

  clearFlopEff(): void {
    this.glow?.destroy();
    this.glow = null;
  }

  private removeLights(): void {
    this.clearFlopEff();
    this.aura?.destroy();
    this.aura = null;
  }

  protected override onUIRemoved(): void {
    super.onUIRemoved();
    this.removeLights();
  }
}

function light(clip: string, x: number, y: number): Effect {
  const effect = new Effect(clip, -1);
  effect.setPosition(x, y);
  return effect;
}
