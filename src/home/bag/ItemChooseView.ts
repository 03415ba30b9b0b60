/*
 * Lists the contents of a box and sends the player's pick to the server. The window gets the box
 * id as its data and turns each drop entry into a choice that also carries that id, its position
 * and a callback that closes the window. A cell can therefore complete the pick without a
 * reference to the window.
 */
import type { ItemChooseItem as itemLayout, ItemChooseView as layout } from "#assets/ui/ItemTipsView/uses.ts";
import { register } from "#declarations/classes.ts";
import { Color } from "#declarations/Color.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { ItemTipsManger } from "#home/tips/ItemTipsManger.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import { getItemConfig } from "#services/items/itemTables.ts";
import type { ShowItem } from "#services/lookups/dropTexts.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { heightOfRows, setListHeight } from "./listHeight.ts";

/** One of the things in a box. */
interface Choice extends ShowItem {
  /** The box, and the index of the thing in it. */
  id: number;
  /**
   * Counts from 0 in the order of the drop list and goes into the use request unchanged, so the
   * entries must not be reordered before they are numbered.
   */
  index: number;
  onConfirm(): void;
}

/** Opens a box from which the player takes one thing. */
export class ItemChooseView extends windowOf<typeof layout>("ItemTipsView/ItemChooseView", "DIALOG") {
  override onLoad(): void {
    const id = Number(this.data);
    const onConfirm = () => this.close();
    // An item without a table row falls back to drop id 0. Each entry is copied, so the added
    // fields do not end up on the objects of ItemMgr.
    const choices = ItemMgr.getItemDataListByDropID(getItemConfig(id)?.containItem ?? 0).map(
      (entry, index): Choice => ({ ...entry, id, index, onConfirm }),
    );
    setListHeight(this, this.listItems, heightOfRows(choices.length, 7, 710));
    this.listItems.itemRenderer = ItemChooseItemRender;
    this.listItems.data = choices;
  }
}

class ItemChooseItemRender extends cellOf<typeof itemLayout, Choice | null | undefined, "itemCom">() {
  itemCom = onChild(ShowItemRender);

  protected override createChildren(): void {
    this.btnView.on("touchTap", this.showHero, this);
    this.btnSelected.on("touchTap", this.choose, this);
  }

  protected override dataChanged(): void {
    const { data } = this;
    const row = data && getItemConfig(data.itemID);
    // Without data, or for an item that has no table row, the cell stops here and keeps its
    // previous content.
    if (!row) return;
    this.itemCom.data = data;
    this.itemName.text = row.name;
    // The color in the table is one higher than the type that the lookup takes: a 3 in the table
    // asks for type 2.
    this.itemName.color = Color.getColoryByType(row.color - 1);
    this.itemDesc.text = row.text;
    this.pages.type = this.hero ? "hero" : "item";
  }

  /** The hero whose pieces these are, 0 for none. */
  private get hero(): number {
    return this.data ? ItemTipsManger.inst().getHeroID(this.data.itemID) : 0;
  }

  private showHero(): void {
    openScreen(WindowType.NewHeroDetailView, { id: null, defId: this.hero, isBag: false });
  }

  private choose(): void {
    const { id, index, onConfirm } = this.data!;
    // One box is used per pick, and the index tells which thing is taken from it.
    net.itemUse(id, 1, index);
    // The window closes as soon as the request is sent, without waiting for an answer.
    onConfirm();
  }
}

register("ItemChooseView", ItemChooseView);
