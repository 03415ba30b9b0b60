/*
 * Draws the choices of a box, with one cell class for items and one for heroes, and opens the
 * details of a choice on a long press. Both classes hand their current data to `explain`, which
 * picks the screen by the range of the id. The hero cell reads `isNeedBig` from BagService
 * whenever its data changes, so the flag must be set before the list is filled. It also owns a
 * running light, which is removed before each redraw and on disposal.
 */
import type { HeroChoice, HeroChoiceCell as layout } from "#assets/ui/ItemTipsView/uses.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ShowItemBaseRender } from "#home/cells/ShowItemBaseRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { Effect } from "#home/widgets/Effect.ts";
import { onLongPress } from "#kit/gestures.ts";
import type { View } from "#kit/layout/layout.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { BagService } from "#services/items/BagService.ts";
import type { ShowItem } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { R } from "#shell/ui/R.ts";

/** The choices of a box. A tap chooses one, and a long press shows its tips. */

type Choice = ShowItem | null | undefined;

/** The ids of heroes are between those of items. */
function explain(choice: Choice, firstItem: number): void {
  if (!choice) return;
  const { itemID, count } = choice;
  // 10405 counts as a hero from either cell. 110405 is an item for the item cell, whose limit is
  // 100000, but a hero for the hero cell, whose limit is 1000000.
  if (itemID > 9999 && itemID < firstItem)
    openScreen(WindowType.HeroManagementHeroInfo, { id: itemID, index: itemID });
  else openScreen(WindowType.ItemTipsView, itemID, count);
}

export class ItemOptionalItemRender extends ShowItemBaseRender {
  protected override createChildren(): void {
    // The data is read at the time of the press, because the cell may have been given another
    // choice since it was created.
    onLongPress(this.ui, () => explain(this.data as Choice, 100_000), { after: 500 });
  }
}

/** The scale of a card if there are many, and the height that stays free below it. */
export const smallCard = { scale: 0.7, spare: 0.3 * 214 };

/** From this quality on, a light runs around the card. */
const brightest = 4;

export class ItemOptionalHeroItemRender extends cellOf<typeof layout, Choice>() {
  private light: Effect | null = null;

  protected override createChildren(): void {
    onLongPress(this.ui, () => explain(this.data, 1_000_000), { after: 700 });
  }

  protected override dataChanged(): void {
    // Comes before the early returns, so a cell that becomes empty or gets a lesser hero does not
    // keep the old light.
    this.removeLight();
    const row = this.data && JsonTableMgr.getByKey(ConfigType.hero, this.data.itemID);
    if (!row) return;
    const { color, head, job, name, race, star } = row;
    const card: View<typeof HeroChoice> = this.bagItem;
    const scale = BagService.instance.isNeedBig ? 1 : smallCard.scale;
    for (const part of [card, this.chosen]) part.setScale(scale);
    card.ground.url = R.getItemQualityURL(color);
    card.lvl.text = "Lv.1";
    card.icon.url = R.getCardHeadURL(head);
    card.location.url = R.getCardJobIconURL(job);
    card.race.url = R.getCardRaceIconURL(race);
    card.heroName.text = name;
    card.heroName.color = R.getHeroNameColor(color);
    card.imgStar.url = R.getStarIconURL(star);
    // Above ten stars the number counts from ten: 13 is written as 3. Up to ten, the picture alone
    // is shown.
    card.lblStar.text = star > 10 ? String(star - 10) : "";
    if (color < brightest) return;
    // As a child of the card, the light is scaled along with it.
    this.light = new Effect(`hero_eff_${color}`, -1).addToParent(card);
    this.light.setPosition(82, 107);
  }

  private removeLight(): void {
    this.light?.destroy();
    // Forgetting the light keeps a later call, such as the one from `dispose`, from destroying it
    // twice.
    this.light = null;
  }

  override dispose(): void {
    this.removeLight();
    super.dispose();
  }
}
