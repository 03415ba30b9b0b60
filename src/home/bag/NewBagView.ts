import type { NewBagView as layout } from "#assets/ui/BagView/NewBagView.ts";
import { classIfLoaded, register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ItemTipsSourceType, ItemUseType } from "#declarations/items.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { openScreen } from "#home/navigation/ways.ts";
import type { ItemTap, List, ListRender } from "#kit/List.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { code } from "#schema/HP_proto.ts";
import { BagService } from "#services/items/BagService.ts";
import { getItemConfig } from "#services/items/itemTables.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";
import { UIUtils } from "#shell/ui/UIUtils.ts";
import { pageWindowOf } from "#shell/windows/fromLayout.ts";
import type { Flags } from "#shell/windows/Window.ts";
import { type BagEntry, entriesOf } from "./bagEntries.ts";
import { List1ItemRender } from "./List1ItemRender.ts";
import { List2ItemRender } from "./List2ItemRender.ts";

enum Page {
  equipment,
  items,
  medals,
  cores,
}

/** The text of an empty page, and where to get more: a row of `Jump` and its name. */
const sources: Record<Page, { words: string; jump: number; place: string }> = {
  [Page.equipment]: { words: "装备架空空的，出门探索搬几件回来吧", jump: 30, place: "前往探索" },
  [Page.items]: { words: "背包轻得能飘起来，出门探索装满它", jump: 30, place: "前往探索" },
  [Page.medals]: { words: "胸前还空着，探索路上的勋章在等你", jump: 30, place: "前往探索" },
  [Page.cores]: { words: "一枚核芯也没有，出门探索找找看", jump: 30, place: "前往探索" },
};

interface Medal {
  defId: number;
  tipsType?: number;
}

/** The title and red dot of each tab. */
const tabs: readonly [page: Page, title: number, redot: string][] = [
  [Page.equipment, 1201, "V_BAG_EQUIP"],
  [Page.items, 1202, "V_BAG_ITEM"],
  [Page.medals, 1204, "V_BAG_MEDAL"],
  [Page.cores, 1203, "V_BAG_CORE"],
];

/** Everything that the player has, by kind. The actions for each thing are in its tips. */
export class NewBagView extends pageWindowOf<typeof layout>("BagView/NewBagView", "SCREEN") {
  override destoryType = 1;
  itemSourceType = ItemTipsSourceType.bag;
  private shownPage = Page.equipment;
  /**
   * The page whose entries the lists show now. After a change of the tab, the lists follow a little later, and a tap
   * may come before that.
   */
  private listedPage = Page.equipment;

  override onInit(): void {
    super.onInit();
    this.tab3_1.title = lang(1203);
    this.tab3_2.title = lang(1207);
    this.list1.itemRenderer = List1ItemRender;
  }

  override onLoad(): void {
    const { updateItem } = GameEvent;
    const { ITEM_SELL_C, ITEM_USE_C, SYNC_SPECIAL_ITEM_INFO } = code;
    const changes = [updateItem, ITEM_SELL_C, ITEM_USE_C, SYNC_SPECIAL_ITEM_INFO];
    for (const event of [...changes, NetConst.GW_CLIENT_ITEM_SELECT])
      this.on(event, () => this.invalidateProperties());
    this.addClickListener(this.tab3_1, () => this.showCores(ItemTipsSourceType.bag));
    this.addClickListener(this.tab3_2, () => this.showCores(ItemTipsSourceType.common));
    for (const list of [this.list1, this.list2]) this.onDisplayEvent(list, "itemTap", this.itemonclick);
    this.addClickListener(this.nothing.btnGoto, () => UIUtils.openView(sources[this.pageIndex as Page].jump));
    for (const [page, title, redot] of tabs) this.setTabData(page, { title: lang(title), redot });
    // If the game has no cores, it has no page for them.
    this.frame.setTableVisible(Page.cores, Boolean(JsonTableMgr.get(ConfigType.itemShipin)?.size()));
    this.selectTab(Page.equipment);
    this.showCores(ItemTipsSourceType.bag);
  }

  // Pages

  override onPageSelected(): void {
    if (this.shownPage === Page.items) BagService.instance.isClickTab2 = true;
    if (this.shownPage === Page.cores) BagService.instance.isClickTab3 = true;
    this.shownPage = this.pageIndex;
    this.showCores(ItemTipsSourceType.bag);
  }

  /** Shows the player's cores, or all existing ones. In the latter case their tips offer no actions. */
  private showCores(source: ItemTipsSourceType): void {
    this.itemSourceType = source;
    this.tab3_1.selected = source === ItemTipsSourceType.bag;
    this.tab3_2.selected = !this.tab3_1.selected;
    this.invalidateProperties();
  }

  protected override commitProperties(flags: Flags): void {
    super.commitProperties(flags);
    BagService.updateBagItemRed();
    this.updateList();
  }

  private updateList(): void {
    const { pageIndex, list1, list2 } = this;
    this.listedPage = pageIndex;
    if (pageIndex === Page.cores) {
      const isBook = this.itemSourceType === ItemTipsSourceType.common;
      list1.gap = [12, isBook ? 2 : 22];
      this.fill(list1, isBook ? allCores() : entriesOf(pageIndex + 1));
    } else if (pageIndex === Page.medals) {
      this.fill(list2, freeMedals(), classIfLoaded("MedalItemRender2"));
    } else this.fill(list2, entriesOf(pageIndex + 1), List2ItemRender);
  }

  private fill(list: List, entries: readonly object[], renderer = list.itemRenderer as RenderClass): void {
    // The entries are removed first, because the cells of one page cannot show the entries of another.
    if (list.itemRenderer !== renderer) list.data = null;
    list.itemRenderer = renderer;
    list.data = entries;
    list.scrollPane!.scrollTo(0, 0);
    const { words, place } = sources[this.pageIndex as Page];
    this.nothing.visible = !entries.length;
    this.nothing.title = words;
    this.nothing.btnGoto.title = place;
  }

  private itemonclick({ data: { data } }: EngineEvent<ItemTap>): void {
    if (this.listedPage === Page.medals) {
      data.tipsType = 1;
      return openScreen(WindowType.MedalDetailView, { runeData: data, type: 1 });
    }
    const { itemID, count, uuid } = data as BagEntry;
    const usetype = getItemConfig(itemID)?.usetype;
    if (uuid) openScreen(WindowType.ItemTipsView, itemID, count, this.itemSourceType, null, null, uuid);
    else if (usetype === ItemUseType.OPTIONAL_PROPS)
      openScreen(WindowType.ItemOptionalView, itemID, count, ItemTipsSourceType.bag);
    else openScreen(WindowType.ItemTipsView, itemID, count, this.itemSourceType);
  }
}

type RenderClass = new (cell: any) => ListRender;

/** The medals that no hero wears. */
function freeMedals(): Medal[] {
  const service = serviceIfLoaded("NewMedalService");
  const typeOf = ({ defId }: Medal) => service?.getRuneConfigByDefId(defId)?.type ?? 0;
  return [...(service?.getMedalsByPart(0) ?? [])].sort((a, b) => typeOf(b) - typeOf(a));
}

/** All cores in the handbook, the newest first. */
function allCores(): BagEntry[] {
  return (JsonTableMgr.getList(ConfigType.itemShipin) ?? [])
    .filter(({ isShow }) => isShow)
    .map(({ id }): BagEntry => ({ type: 1, itemID: id, count: 0 }))
    .reverse();
}

register("NewBagView", NewBagView);
