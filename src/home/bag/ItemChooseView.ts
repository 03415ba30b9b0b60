import type { ItemChooseItem as itemLayout, ItemChooseView as layout } from "#assets/ui/ItemTipsView/uses.ts";
import { register } from "#declarations/classes.ts";
import { Color } from "#declarations/Color.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { ItemTipsManger } from "#home/tips/ItemTipsManger.ts";
import type { Children } from "#kit/layout/layout.ts";
import { onChild } from "#kit/renders/binding.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { net } from "#net/net.ts";
import { getItemConfig } from "#services/items/itemTables.ts";
import type { ShowItem } from "#services/lookups/dropTexts.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import { GameWindow } from "#shell/windows/GameWindow.ts";
import { WindowOptionType } from "#shell/windows/WindowOptionType.ts";
import { heightOfRows, setListHeight } from "./listHeight.ts";

/** One of the things in a box. */
interface Choice extends ShowItem {
  /** The box, and the place of the thing in it. */
  id: number;
  index: number;
  onConfirm(): void;
}

export interface ItemChooseView extends Children<typeof layout> {}

/** Opens a box of which the player takes one thing. */
export class ItemChooseView extends GameWindow {
  constructor() {
    super(WindowType.ItemChooseView, "ItemTipsView", WindowOptionType.DIALOG);
  }

  override onLoad(): void {
    const id = Number(this.data);
    const onConfirm = () => this.close();
    const choices = ItemMgr.getItemDataListByDropID(getItemConfig(id)?.containItem ?? 0).map(
      (entry, index): Choice => ({ ...entry, id, index, onConfirm }),
    );
    setListHeight(this, this.listItems, heightOfRows(choices.length, 7, 710));
    this.listItems.itemRenderer = ItemChooseItemRender;
    this.listItems.data = choices;
  }
}

export interface ItemChooseItemRender extends Omit<Children<typeof itemLayout>, "itemCom"> {}

export class ItemChooseItemRender extends GListItemRender<Choice | null | undefined> {
  itemCom = onChild(ShowItemRender);

  protected override createChildren(): void {
    this.btnView.on("touchTap", this.showHero, this);
    this.btnSelected.on("touchTap", this.choose, this);
  }

  protected override dataChanged(): void {
    const { data } = this;
    const row = data && getItemConfig(data.itemID);
    if (!row) return;
    this.itemCom.data = data;
    this.itemName.text = row.name;
    this.itemName.color = Color.getColoryByType(row.color - 1);
    this.itemDesc.text = row.text;
    this.ui.getController("type")!.page = this.hero ? "hero" : "item";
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
    net.itemUse(id, 1, index);
    onConfirm();
  }
}

register("ItemChooseView", ItemChooseView);
