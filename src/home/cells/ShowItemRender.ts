/*
 * Adds taps to the cell of ShowItemBaseRender. Each new entry binds the frame's tap to showTips,
 * which asks tipsOf for a window with its arguments and opens it. The entry is read at the time of
 * the tap, so a reused cell describes what it shows now.
 */
import { ItemUseType, ShowItemType } from "#declarations/items.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { getItemConfig } from "#services/items/itemTables.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { FairyGUI, type OpenTarget } from "#shell/windows/FairyGUI.ts";
import { ShowItemBaseRender } from "./ShowItemBaseRender.ts";
import { kindOf, type ShownItem } from "./showItems.ts";

/** The same cell, but a tap shows the tips of its entry. */
export class ShowItemRender<Item extends ShownItem = ShownItem> extends ShowItemBaseRender<Item> {
  /** If this is turned off before the first entry, the cell does not listen to taps at all. */
  enableTips = true;

  protected override dataChanged(): void {
    super.dataChanged();
    if (this.data && this.enableTips) this.frame?.on("touchTap", this.showTips, this);
  }

  showTips(event: EngineEvent): void {
    // This comes before the event is stopped, so that a tap on a grey cell goes on to what lies
    // below.
    if (this.ui.grayed) return;
    event.stop();
    const tips = this.data && !this.data.hideTips && tipsOf(this.data);
    if (tips) FairyGUI.open(tips);
  }

  override dispose(): void {
    super.dispose();
    this.frame?.off("touchTap", this.showTips, this);
  }
}

/** The window with the tips for an entry. */
function tipsOf({ type, itemID, count, level, id, cardStar, data }: ShownItem): OpenTarget | undefined {
  switch (kindOf(type)) {
    case ShowItemType.ItemType_1:
      return [WindowType.ItemTipsView, itemID, count];
    case ShowItemType.ItemType_4:
      return data ? [WindowType.MedalDetailView, data] : [WindowType.Medalshowview, itemID];
    case ShowItemType.ItemType_3: {
      const hero = { id: null, defId: itemID };
      // Without a level, the entry is only a kind of hero, so neither id nor stars are passed.
      return [
        WindowType.HeroManagementHeroInfo,
        level ? { ...hero, id: id || null, level, star: cardStar } : hero,
      ];
    }
    case ShowItemType.ItemType_6:
      // Here the count is the number of stars, not an amount.
      return [WindowType.HeroManagementHeroInfo, { id: null, defId: itemID, star: count }];
    case ShowItemType.ItemType_5:
      return [WindowType.BloodEquipTipsView, serviceNamed("BloodWeaponService").getBloodDataToView(itemID)];
  }
  // Kinds without a case above are looked up as items; an id without a row opens nothing.
  const row = getItemConfig(itemID);
  if (!row) return undefined;
  const isChoice = row.usetype === ItemUseType.OPTIONAL_PROPS;
  return [isChoice ? WindowType.ItemOptionalView : WindowType.ItemTipsView, itemID, count];
}
