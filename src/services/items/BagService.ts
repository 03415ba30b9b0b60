import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ItemBagType, ShowItemType } from "#declarations/items.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { NetConst } from "#net/older/NetConst.ts";
import type {
  HPItemInfoSync,
  HPPushItemInfo,
  ItemInfo,
  SpecialItemInfo,
  SpecialItemInfoSync,
} from "#schema/Item_proto.ts";
import * as ak from "#shell/ak.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { serviceIfLoaded, services } from "#shell/start/services.ts";
import { Shortage, UIUtils } from "#shell/ui/UIUtils.ts";
import { RedData } from "../redDots/RedData.ts";
import { RedMgr } from "../redDots/RedMgr.ts";
import { EquipmentLists } from "./EquipmentLists.ts";
import * as tables from "./itemTables.ts";
import * as rewards from "./rewards.ts";
import { timeOfUse } from "./schedule.ts";

/** What the player has gained: the counts by kind and id, and how it is shown. */
export interface DropRecord {
  dropType: number;
  [kind: number]: Record<number, number>;
}

enum DropType {
  gain,
  idleIncome,
  draw,
  monthCard,
  rightAnswer,
  wrongAnswer,
}

// The parts of other features that items need, and that may be missing

/**
 * The player's items. All counts are looked up here. The network layer passes the server's messages on to this
 * service.
 */
export class BagService extends BaseService {
  static get instance(): BagService {
    return services.get(this);
  }

  /** All items, not sorted. */
  items: ItemInfo[] = [];
  /** The index of each item in the list. */
  private readonly itemMap = new Map<number, number>();
  /** Items that can be used several times, at set times, by the identity of each. */
  readonly specialItems = new Map<string, SpecialItemInfo>();
  private equipment = new EquipmentLists();

  /** Gains that are shown when the window before them closes. Other features may add to them. */
  gainItemData: DropRecord[] = [];
  isOpenGaintView = false;

  /** Whether the preview of a box shows heroes in full size. */
  isNeedBig = true;
  /** Whether the player has seen the bag's tabs of items and cores. */
  isClickTab2 = false;
  isClickTab3 = false;

  getItemConfig = tables.getItemConfig;
  getPieceConfig = tables.getPieceConfig;
  getHeroConfig = tables.getHeroConfig;
  getEquipConfig = tables.getEquipConfig;
  getSpecialItemConfig = tables.getSpecialItemConfig;
  parseDropItemList = rewards.parseDropItemList;
  parseDropItemArr = rewards.parseDropItemArr;
  createGoodsArr = rewards.createGoodsArr;

  override onInit(): void {
    ak.EventMgr.addEventListener(GameEvent.dropDataResult, ({ params }) => this.onDrop(params), this);
  }

  // Updates from the server

  /**
   * Replaces the whole bag. This is also how changes arrive after a lost connection, so an event is sent for each
   * changed item.
   */
  updateItems({ itemInfos }: HPItemInfoSync): void {
    const before = this.items.map(({ itemID, count }) => ({ itemID, count }));
    this.items = itemInfos;
    this.itemMap.clear();
    this.equipment = new EquipmentLists();
    for (const [index, { itemID }] of itemInfos.entries()) this.itemMap.set(itemID, index);
    for (const item of itemInfos) this.updateEquip(item);
    ak.EventMgr.dispatch(GameEvent.updateItems, itemInfos);
    if (before.length) this.tellChanges(before);
  }

  private tellChanges(before: readonly ItemInfo[]): void {
    const counts = new Map(before.map(({ itemID, count }) => [itemID, count]));
    const gone = before.filter(({ itemID }) => !this.itemMap.has(itemID));
    const changed = this.items.filter(({ itemID, count }) => count !== (counts.get(itemID) ?? 0));
    for (const item of [...gone.map(({ itemID }) => ({ itemID, count: 0 })), ...changed])
      ak.EventMgr.dispatch(GameEvent.updateItem, item);
  }

  /**
   * Takes new counts. For an item that is gone, two events are sent: one with the item as it was, and one with the
   * server's entry.
   */
  updateItemFrom({ itemInfo }: HPPushItemInfo): void {
    for (const entry of itemInfo) {
      const held = this.recordOf(entry.itemID);
      if (held) held.count = entry.count;
      else this.itemMap.set(entry.itemID, this.items.push(entry) - 1);
      if (held && !entry.count) this.delItem(entry.itemID);
      this.updateEquip(entry);
      ak.EventMgr.dispatch(GameEvent.updateItem, entry);
      serviceIfLoaded("HeroBagService")?.updateItemRedByUseType(entry.itemID);
      RedData.itemUpdate(entry.itemID);
    }
  }

  /** The last item moves to the index of the removed one. */
  private delItem(id: number): void {
    const index = this.itemMap.get(id);
    if (index !== undefined) {
      const item = this.items[index]!;
      const last = this.items.pop()!;
      if (last !== item) {
        this.items[index] = last;
        this.itemMap.set(last.itemID, index);
      }
      this.itemMap.delete(id);
      item.count = 0;
      this.updateEquip(item);
      ak.EventMgr.dispatch(GameEvent.updateItem, item);
    }
    RedData.itemUpdate(id, true);
  }

  private updateEquip(item: ItemInfo): void {
    if (this.equipment.update(item)) ak.EventMgr.dispatch(GameEvent.equipUpdate);
  }

  updateSpecialItem({ type, itemInfo }: SpecialItemInfoSync): void {
    for (const item of itemInfo) {
      if (type === 0) this.specialItems.set(item.uuid, item);
      else this.specialItems.delete(item.uuid);
    }
  }

  /** Shows what was gained. */
  onDrop(drop: DropRecord | null | undefined): void {
    switch (drop?.dropType) {
      case DropType.gain:
      case DropType.monthCard:
        this.gainItemData.push(drop);
        if (this.isOpenGaintView) return;
        this.isOpenGaintView = true;
        ak.FairyGUI.open([WindowType.GainitemView, this.gainItemData.shift()]);
        return;
      case DropType.idleIncome:
        ak.FairyGUI.open([WindowType.HookGainitemView, drop]);
        return;
      case DropType.draw:
        if (drop[2]) ak.FairyGUI.open([WindowType.SummonIngView, eachOf(drop[2]), 0]);
        return;
      case DropType.rightAnswer:
      case DropType.wrongAnswer:
        ak.EventMgr.dispatch(GameEvent.MAZE_ANSWER_RESULT, drop);
    }
  }

  // Items

  private recordOf(id: number): ItemInfo | undefined {
    return this.items[this.itemMap.get(id) ?? -1];
  }

  getItemCount(id: number): number {
    return this.recordOf(id)?.count ?? 0;
  }

  getItem(id: number): ItemInfo | undefined {
    return this.getItemCount(id) > 0 ? this.recordOf(id) : undefined;
  }

  getItems(): readonly ItemInfo[] {
    return this.items;
  }

  /** Whether the player has enough of an item or currency. If not, `showTip` shows how to get more. */
  checkEnough(id: number, amount: number, showTip = false, tipMode: Shortage = Shortage.offer): boolean {
    const row = tables.getItemConfig(id);
    if (!row) {
      ak.log(`道具报错：${id}`);
      return false;
    }
    const isMoney = row.itemtype === ShowItemType.ItemType_1;
    const isEnough = isMoney
      ? !!serviceIfLoaded("MoneyService")?.isEnough(id, amount)
      : this.getItemCount(id) >= amount;
    if (!isEnough && showTip) this.showShortage(id, tipMode);
    return isEnough;
  }

  private showShortage(id: number, tipMode: Shortage): void {
    if (id === MoneyType.DIADOM) serviceIfLoaded("ActivityService")?.openFirstRechargeView();
    const usual = id < 100 ? Shortage.warn : Shortage.offer;
    UIUtils.checkItemOrMoneyCount(
      id === 99 ? MoneyType.BIND_DIAMON : id,
      tipMode === Shortage.tell ? tipMode : usual,
    );
  }

  // Hero pieces

  /** The pieces of a use type and a camp; 0 means any camp. */
  getPiece(useType: number, race = 0): ItemInfo[] {
    const fits = ({ itemID }: ItemInfo) => {
      const row = tables.getItemConfig(itemID);
      const piece = row?.bagtype === ItemBagType.CARD_DEBRIS ? tables.getPieceConfig(itemID) : undefined;
      return !!piece && (!useType || row!.usetype === useType) && (!race || piece.race === race);
    };
    return this.items.filter(fits).sort(this.pieceSort);
  }

  /** Pieces that are enough for a hero come first, then better ones. */
  pieceSort = (a: ItemInfo, b: ItemInfo): number => {
    const [first, second] = [a, b].map(({ itemID, count }) => {
      const color = tables.getItemConfig(itemID)?.color;
      const needed = tables.getPieceConfig(itemID)?.heroCostNum;
      return color === undefined || needed === undefined ? undefined : { color, isPlenty: count > needed };
    });
    if (!first || !second) return 0;
    return (
      Number(second.isPlenty) - Number(first.isPlenty) || second.color - first.color || a.itemID - b.itemID
    );
  };

  // Equipment

  /** Whether the bag contains better equipment for a part than `worn` (0 if nothing is worn). */
  getPowerTips(part: number, worn: number): boolean {
    return (this.equipment.of(part)[0] ?? 0) > worn;
  }

  getEquipCountMapByPart(part: number): Record<number, number> {
    return Object.fromEntries(this.equipment.of(part).map((id) => [id, this.getItemCount(id)]));
  }

  /** Whether a core can be upgraded. */
  getStrengthByType(core: number): boolean {
    return Boolean(ak.JsonTableMgr.getByKey(ConfigType.itemShipin, core)?.nextID);
  }

  // Special items

  /** When a use will be ready; see `timeOfUse`. */
  getSpecialItemsTime(uuid: string, use: number): number | undefined {
    const item = this.specialItems.get(uuid);
    const row = item && tables.getSpecialItemConfig(item.defId);
    return row && timeOfUse(row, item, use, ak.time_milli());
  }

  /** Whether the next use is ready. An item without any uses left also counts as ready. */
  checekSpecialItemState(uuid: string): boolean {
    const time = this.getSpecialItemsTime(uuid, this.specialItems.get(uuid)?.useNum ?? 0);
    return time !== undefined && Math.ceil(time - ak.time()) <= 0;
  }

  /** Tests the connection to the server: sends a text and two numbers, and logs the answer. */
  sendTest(m_strMsg: string, m_value1: number, m_value2: number): void {
    const values = { m_strMsg, m_value1, m_value2 };
    this.rpc(NetConst.CL_TEST, values, null, ({ params }) => ak.log(params.m_retVal));
  }

  // Red dots of the bag

  static updateBagItemRed(): void {
    const service = this.instance;
    const canUse = ({ itemID }: ItemInfo) => {
      const row = tables.getItemConfig(itemID);
      return row?.bagtype === ItemBagType.ITEM && tables.isUsable(row);
    };
    RedMgr.updateValue(
      "V_BAG_ITEM",
      service.items.some(canUse) ||
        [...service.specialItems.keys()].some((uuid) => service.checekSpecialItemState(uuid)),
    );
  }

  static updateBagCoreRed(): void {
    const service = this.instance;
    const canCompose = service.items.some(({ itemID, count }) => {
      if (tables.getItemConfig(itemID)?.bagtype !== ItemBagType.CARRIER) return false;
      return count >= (tables.getPieceConfig(itemID)?.heroCostNum ?? Infinity);
    });
    if (canCompose && !RedMgr.getTips("V_BAG_CORE")) service.isClickTab3 = false;
    RedMgr.updateValue("V_BAG_CORE", canCompose);
  }

  static updateBagMainRed(): void {
    this.updateBagItemRed();
    this.updateBagCoreRed();
    RedMgr.updateValue("M_BTN_BAG", RedMgr.getTips("V_BAG_ITEM") || RedMgr.getTips("V_BAG_CORE"));
  }
}

/** Repeats every id as often as its count says. */
function eachOf(counts: Record<number, number>): number[] {
  return Object.entries(counts).flatMap(([id, count]) => Array<number>(count).fill(Number(id)));
}

register("BagService", BagService);
declare module "#declarations/classes.ts" {
  interface Classes {
    BagService: typeof BagService;
  }
}
