/*
 * Builds the tips of one item from rows and carries out the actions of its buttons. `setWinData`
 * stores what the window is about, `onLoad` decides whether it is shown at all, and `showRows`
 * builds the rows from the stored state. The actions open another screen or send a request. After
 * a use that leaves some of the item, the count is read again and all rows are rebuilt.
 */
import { register } from "#declarations/classes.ts";
import { type EquipType, ItemQuickType, ItemTipsSourceType, ItemUseType } from "#declarations/items.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ignoreSecondTap } from "#engine/touch.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { Button } from "#kit/Button.ts";
import { net } from "#net/net.ts";
import { BagData } from "#services/items/BagData.ts";
import { BagService } from "#services/items/BagService.ts";
import { getItemConfig } from "#services/items/itemTables.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { lang } from "#shell/start/lang.ts";
import { UIUtils } from "#shell/ui/UIUtils.ts";
import { Common } from "#shell/util/Common.ts";
import { CommonBaseListTipeView } from "./CommonBaseListTipeView.ts";
import { chooseEquipment, hasHeroRoom } from "./heroes.ts";
import { buttonsOf, heroPoolOf } from "./itemButtons.ts";
import { sectionsOf } from "./itemSections.ts";
import { ItemTipsManger } from "./ItemTipsManger.ts";
import type { ItemTipsButtonRender } from "./rows/controlRows.ts";

/** From this quality on, descriptions have several colours. */
const colorful = 6;

/** Shows an item, the actions for it, and where to get more. */
export class ItemTipsView extends CommonBaseListTipeView {
  itemID = 0;
  count = 0;
  sourceType = ItemTipsSourceType.common;
  /** The hero who wears the item, and the part where it is worn. */
  cardId?: string;
  equType?: EquipType;
  /** The identity of a box with several uses. */
  uuId?: string;
  /**
   * Whether the places to get the item are unfolded. The window keeps this itself, because the
   * rows are replaced on each rebuild.
   */
  private isClickWay = false;
  private buttonRow: ItemTipsButtonRender | null = null;

  override setWinData(
    itemID: number,
    count: number,
    sourceType?: ItemTipsSourceType | null,
    cardId?: string | null,
    equType?: EquipType | null,
    uuId?: string,
  ): void {
    this.itemID = Number(itemID);
    this.count = count;
    // With `||`, a source of 0 counts as common too, not only a missing one.
    this.sourceType = sourceType || ItemTipsSourceType.common;
    this.cardId = cardId ?? undefined;
    this.equType = equType ?? undefined;
    this.uuId = uuId;
    // Tips opened from the bag start with the places unfolded.
    this.isClickWay = this.sourceType === ItemTipsSourceType.bag;
  }

  override onLoad(): void {
    // If the tips are not open to the player yet, or the item has its own dialog, the window
    // closes as soon as it has loaded.
    if (OpenService.instance.checkOpen(ModuleId.ITEM_TIPS) && !this.isChoice) this.showRows();
    else this.close();
  }

  /** Boxes with a choice are opened in a dialog of their own. */
  private get isChoice(): boolean {
    const isChoice = getItemConfig(this.itemID)?.usetype === ItemUseType.OPTIONAL_PROPS;
    // From any other source, such a box gets ordinary tips.
    return isChoice && [ItemTipsSourceType.bag, ItemTipsSourceType.heroDetail].includes(this.sourceType);
  }

  /** The button at an index, counted from 0. The tutorial points at it. */
  getButtByIndex(index: number): Button | undefined {
    // Index 0 is `but1`. The cast only satisfies the types, and the result is undefined if the
    // item has no buttons.
    return this.buttonRow?.[`but${index + 1}` as "but1"];
  }

  // Rows

  private showRows(): void {
    const { itemID, sourceType } = this;
    // `showRest` calls this method again on a filled window, so the old rows must go first.
    this.removeRows();
    const head = this.addItemTipsTopRender();
    head.setData(itemID, this.count);
    for (const { title, color, tag, camp, lines } of sectionsOf(itemID, sourceType, this.cardId)) {
      this.addItemTipsIconRender().setData(title, color, tag, camp);
      for (const line of lines) this.addItemTipsAttrRender().setData(line);
    }
    this.addDescription();
    this.addButtons();
    this.addWays(head.waybtn);
    // Rows get their positions only here, so this has to follow the last added row.
    this.resizeFit();
  }

  private addDescription(): void {
    const { text, color } = getItemConfig(this.itemID) ?? {};
    if (!text) return;
    this.addItemTipsSplitLineRender();
    // A quality of 6 is parsed for colours, while 5 is shown as it stands. `color!` holds because
    // a text was found, so the item has a row in the table.
    this.addItemTipsTextRender().setData(color! >= colorful ? Common.parseTipByColor(text) : text);
  }

  private addButtons(): void {
    const buttons = buttonsOf(this);
    // Setting null also drops the row of an earlier build, which has been disposed of.
    this.buttonRow = buttons.length ? this.addItemTipsButtonRender() : null;
    this.buttonRow?.setData(buttons, this);
  }

  private addWays(button: Button): void {
    const ways = ItemTipsManger.inst().getItemWayById(this.itemID);
    // The button sits in the head row, but it only makes sense if there are places to unfold.
    button.visible = ways.length > 0;
    if (!ways.length) return;
    const row = this.addItemTipsWayRender();
    row.setData(ways);
    row.isOpen = this.isClickWay;
    const onTap = () => {
      // Window and row change together, so that a rebuild shows the same state. `resizeFit` then
      // moves the rows and adapts the window to the new height.
      row.isOpen = this.isClickWay = !this.isClickWay;
      ignoreSecondTap(button);
      this.resizeFit();
    };
    // The head is new on each build, so its button never collects listeners from earlier builds.
    button.on("touchTap", onTap, this);
  }

  // The actions of the buttons. After a refusal, the tips stay open.

  private closeLater = () => this.close();

  private openQuick(action: ItemQuickType): void {
    this.close();
    openScreen(WindowType.ItemQuickTipsView, this.itemID, action);
  }

  openSeveral(): void {
    // With a count of 2 or more the quick window opens, while a single item is used directly.
    if (this.count > 1) this.openQuick(ItemQuickType.USE);
    else this.openOne();
  }

  openOne(): void {
    net.itemUse(this.itemID, 1, 0, this.closeLater);
  }

  choose(): void {
    openScreen(WindowType.ItemChooseView, this.itemID);
    this.close();
  }

  showUses(): void {
    openScreen(WindowType.ItemDailyView, this.uuId);
    this.close();
  }

  use(): void {
    // An item with a `useway` only leads to another view, and nothing is sent. Otherwise one is
    // used and `showRest` follows.
    const way = getItemConfig(this.itemID)!.useway;
    if (way) {
      UIUtils.openView(way);
      this.close();
    } else net.itemUse(this.itemID, 1, 0, this.showRest, this);
  }

  private showRest(): void {
    // The count is read from the bag, not reduced by one. If 2 are left, the rows are rebuilt with
    // 2; at 0 the window closes.
    this.count = BagService.instance.getItemCount(this.itemID);
    if (this.count > 0) this.showRows();
    else this.close();
  }

  compose(): void {
    const { itemID, count } = this;
    // Every use type but `CARRIER_COMPOUND` is treated as pieces of heroes, which need room.
    // `hasHeroRoom` opens its own dialog when there is none.
    const isHero = ItemTipsManger.inst().getUsetypeById(itemID) !== ItemUseType.CARRIER_COMPOUND;
    if (isHero && !hasHeroRoom(1)) return;
    // If one hero takes 50 pieces, 100 open the quick window, 50 to 99 compose one at once, and
    // fewer only give a message.
    if (ItemTipsManger.inst().isMoreOnePiecehz(itemID, count)) this.openQuick(ItemQuickType.COMPOUND);
    else if (BagService.instance.getItemCount(itemID) < BagData.inst().GetPieceMaxNum(itemID))
      TipsViewSystem.show(lang(46));
    else net.itemPieceCompose(itemID, 1, this.closeLater);
  }

  showHero(): void {
    const defId = ItemTipsManger.inst().getHeroID(this.itemID);
    // The id is 0 for pieces of a random hero, and then nothing opens.
    if (defId) openScreen(WindowType.NewHeroDetailView, { defId, id: null, isBag: false });
  }

  showChances(): void {
    openScreen(WindowType.DrawCardPreviewView, { type: 0, dropId: heroPoolOf(this.itemID) });
  }

  sell(): void {
    this.openQuick(ItemQuickType.SELL);
  }

  resolve(): void {
    this.openQuick(ItemQuickType.RESOLVE);
  }

  forge(): void {
    openScreen(WindowType.NewSmithyView);
  }

  takeOff(): void {
    // This needs the `cardId` given to `setWinData`. The window closes at once, without waiting
    // for the answer.
    net.cardUnwearEqu(this.itemID, this.cardId!);
    this.close();
  }

  change(): void {
    // This needs the part given to `setWinData`.
    chooseEquipment(this.equType!);
    this.close();
  }

  upgrade(): void {
    openScreen(WindowType.ShipinUpgradeView, { cardId: this.cardId, shipinId: this.itemID });
    this.close();
  }
}

register("ItemTipsView", ItemTipsView);
