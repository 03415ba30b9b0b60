/*
 * Lets the player choose cores from the bag and spend them on raising the core a hero wears. The
 * choice lives in the fed map; a tap on the list opens the count dialog, whose event replaces one
 * entry and redraws list, bar and button through showFeed. Sending the upgrade changes nothing in
 * the view by itself. The card event afterwards lets updateNext move on to the new core or close
 * the window, and a bag update rebuilds the view with an empty choice.
 */
import type {
  ShipinUpgradeView as layout,
  FeedCell as FeedCellLayout,
} from "#assets/ui/HeroCultivate/cores.ts";
import type { ItemShipinRow } from "#assets/tables/itemShipin.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { EquipType, ItemBagType } from "#declarations/items.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { EquipItemRender } from "#home/cells/EquipItemRender.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { plainCell } from "#home/cells/plainCell.ts";
import { goExploring, openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { ItemTap } from "#kit/List.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { BagService } from "#services/items/BagService.ts";
import { getItemConfig } from "#services/items/itemTables.ts";
import type { Event } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

interface WornCore {
  cardId: string;
  shipinId: number;
}

/** A kind of core in the bag: how many are left, and whether some are chosen. */
interface Feed {
  itemID: number;
  count: number;
  selected: boolean;
}

const coreRow = (id: number): ItemShipinRow | undefined => JsonTableMgr.getByKey(ConfigType.itemShipin, id);

const FeedCell = plainCell<typeof FeedCellLayout>()(({ itemID, count, selected }: Feed) => ({
  ":frame": EquipItemRender,
  frame: { itemID, count },
  "@selected": selected ? 1 : 0,
}));

/** Raises the core of a hero by consuming other cores. */
export class ShipinUpgradeView extends windowOf<typeof layout, "icon1" | "icon2">(
  "HeroCultivate/ShipinUpgradeView",
  "DIALOG",
) {
  icon1 = onChild(ShowItemRender);
  icon2 = onChild(ShowItemRender);
  /** How many of each kind are chosen. */
  private readonly fed = new Map<number, number>();

  /**
   * Has to return the stored object itself, because updateNext writes the new core id through it.
   */
  private get worn(): WornCore {
    return this.data;
  }

  override onLoad(): void {
    this.list.itemRenderer = FeedCell;
    this.onDisplayEvent(this.list, "itemTap", this.onClickList);
    this.addClickListener(this.btnUp, this.onCliskBtn);
    this.on(GameEvent.SHIPIN_SELECT_COUNT, this.onUpdate);
    this.on(GameEvent.CARD_UPDATE, this.updateNext);
    // After a reconnection the bag arrives later than the heroes.
    this.on(GameEvent.updateItems, this.updateView);
    this.addClickListener(this.empty.btnGoto, goExploring);
    this.updateView();
  }

  private updateView(): void {
    const { shipinId } = this.worn;
    const row = coreRow(shipinId);
    // A core without a table row leaves the view and the current choice untouched.
    if (!row) return;
    // The choice is dropped on a rebuild, since the needed experience or the bag may have changed.
    this.fed.clear();
    this.icon1.data = { itemID: shipinId, type: 1, count: 0 };
    this.icon2.data = { itemID: row.nextID, type: 1, count: 0 };
    this.name1.text = getItemConfig(shipinId)?.name ?? "";
    this.name2.text = getItemConfig(row.nextID)?.name ?? "";
    // The maximum has to be set before showFeed runs, as isFull reads it back from the bar.
    this.bar.max = row.needExp;
    this.expTxt.setVar("max", row.needExp);
    this.showFeed();
  }

  private showFeed(): void {
    const feed = feedable();
    // The cells show what is left after the choice: 10 in the bag with 3 chosen appear as 7 and
    // selected.
    this.list.data = feed.map(({ itemID, count }): Feed => {
      const fed = this.fed.get(itemID) ?? 0;
      return { itemID, count: count - fed, selected: fed > 0 };
    });
    this.pages.type = feed.length ? "some" : "none";
    // The bar is filled before the button is updated, because isFull compares the bar's value with
    // its maximum. In the opposite order the button would follow the previous choice.
    this.bar.value = this.getCurExp();
    this.expTxt.setVar("value", this.bar.value);
    this.btnUp.enabled = this.isFull;
  }

  private getCurExp(): number {
    // Adds up experience times number for the chosen kinds: 3 cores of 20 and 1 of 50 give 110. A
    // kind without a table row adds 0, and an empty choice gives 0.
    return [...this.fed].reduce((sum, [id, count]) => sum + (coreRow(id)?.exp ?? 0) * count, 0);
  }
  private get isFull(): boolean {
    return this.bar.value >= this.bar.max;
  }

  private onClickList({ data }: EngineEvent<ItemTap>): void {
    const { itemID, count } = data.data as Feed;
    // Once the bar is full, a kind not yet chosen is refused, while a chosen one can still be
    // opened to lower its number.
    if (this.isFull && !this.fed.get(itemID)) return TipsViewSystem.show(lang(2019));
    const { value: curExp, max: maxExp } = this.bar;
    openScreen(WindowType.ShipinUpGradeCountTips, { itemID, count, curExp, maxExp });
  }

  private onUpdate({ params: { itemID, count } }: Event<{ itemID: number; count: number }>): void {
    // The event carries the total for this kind, so it replaces the entry instead of adding to it.
    this.fed.set(itemID, count);
    this.showFeed();
  }

  private onCliskBtn(): void {
    if (!this.isFull) return TipsViewSystem.show(lang(467));
    // The pairs are sorted by item id once and then split, so that equal positions in both lists
    // belong to the same item. A choice of 3 of item 7 and 1 of item 12 is sent as [7, 12] and [3,
    // 1].
    const fed = [...this.fed].sort(([one], [other]) => one - other);
    net.cardLookingUp(
      this.worn.cardId,
      fed.map(([id]) => id),
      fed.map(([, count]) => count),
      () => TipsViewSystem.show(lang(126)),
    );
  }

  /** After the upgrade, shows the new core. Closes if that one can't be raised. */
  private updateNext(): void {
    const { cardId, shipinId } = this.worn;
    const looking = NewCardService.instance.getCardDataById(cardId)?.looking ?? 0;
    // Card updates that leave this core as it was end here, so they don't clear the player's
    // choice.
    if (looking === shipinId) return;
    if (!coreRow(looking)?.nextID) return this.close();
    // The new id must be stored before the rebuild, because updateView reads the core from the
    // window's data.
    this.worn.shipinId = looking;
    this.updateView();
  }
}
register("ShipinUpgradeView", ShipinUpgradeView);

/** The cores in the bag, from the lowest quality to the highest. */
function feedable() {
  // Colour decides first and the id breaks ties: colour 3 with id 5001 ranks as 30005001. This
  // works as long as ids stay below 1e7. The assertion on the config relies on the filter below,
  // which removes items without one before the sort.
  const rankOf = ({ itemID }: { itemID: number }) => getItemConfig(itemID)!.color * 1e7 + itemID;
  // The filter creates a new array, so sorting doesn't reorder the list that getItems returned.
  return BagService.instance
    .getItems()
    .filter(({ itemID }) => {
      const row = getItemConfig(itemID);
      return row?.bagtype === ItemBagType.CARRIER && row.position === EquipType.looking;
    })
    .sort((one, other) => rankOf(one) - rankOf(other));
}
