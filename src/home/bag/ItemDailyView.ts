/*
 * Shows the uses of one special box as taken, waiting or ready, and requests those that are ready.
 * The window's data is the uuid of the box, and refresh looks the box up anew each time instead of
 * keeping a copy. Each waiting cell with a known time runs its own countdown; when it ends, the
 * cell dispatches an event that makes the window refresh all cells. The states are thus worked out
 * in one place, the cell's dataChanged.
 */
import type { ItemDailyItem as itemLayout, ItemDailyView as layout } from "#assets/ui/ItemTipsView/uses.ts";
import { register } from "#declarations/classes.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import { code } from "#schema/HP_proto.ts";
import type { SpecialItemInfo } from "#schema/Item_proto.ts";
import { BagData } from "#services/items/BagData.ts";
import { BagService } from "#services/items/BagService.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { DateUtils } from "#shell/util/DateUtils.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { heightOfRows, setListHeight } from "./listHeight.ts";

/** The event for a use of the box that has become ready. */
const useCameUp = "UpdateSpecialItemData";

/** The kind of request that takes all uses that are ready. */
const TAKE = 1;

/**
 * The request names the box and not a single use, so the button and a tap on any ready cell do the
 * same.
 */
const takeReady = (uuid: string) => net.specialItemUse(uuid, TAKE);

/** One use of the box: what it gives, and its number. */
interface Use {
  items: string;
  index: number;
  info: SpecialItemInfo;
}

/** A box that is opened in several uses. Shows what each use gives, and when. */
export class ItemDailyView extends windowOf<typeof layout>("ItemTipsView/ItemDailyView", "DIALOG") {
  override onLoad(): void {
    this.listItems.itemRenderer = ItemDailyItemRender;
    this.on(code.SYNC_SPECIAL_ITEM_INFO, this.refresh);
    this.on(useCameUp, this.refresh);
    this.addClickListener(this.btnGet, () => takeReady(this.data));
    this.refresh();
  }

  private refresh(): void {
    const service = BagService.instance;
    const info = service.specialItems.get(this.data);
    const row = info && service.getSpecialItemConfig(info.defId);
    // The box is used up.
    if (!row) return this.close();
    // The award column holds one part per use, separated by semicolons: three parts give the uses
    // 0, 1 and 2.
    const uses = row.award.split(";").map((items, index): Use => ({ items, index, info }));
    const { listItems } = this;
    this.frame.title.text = BagData.inst().GetNameById(row.id) ?? "";
    this.labDesc.text = row.desc;
    setListHeight(this, listItems, heightOfRows(uses.length, 5, 468));
    listItems.data = uses;
    // The number of uses taken is also the index of the next one: after two uses, the list scrolls
    // to index 2, the third.
    listItems.scrollToItem(info.useNum, true, true);
    this.btnGet.enabled = service.checekSpecialItemState(info.uuid);
  }
}

class ItemDailyItemRender extends cellOf<typeof itemLayout, Use | null | undefined>() {
  /**
   * Whole seconds until this use is ready, counted down by onSecond. It is 0 when no time is
   * known.
   */
  private left = 0;

  protected override createChildren(): void {
    this.list.itemRenderer = ShowItemRender;
    this.ui.on("touchTap", () => this.pages.type === "ready" && takeReady(this.data!.info.uuid), this);
  }

  protected override dataChanged(): void {
    // A cell can get new data while its countdown runs, so the old timer has to go first, even if
    // the new data is empty.
    this.stop();
    const { data } = this;
    if (!data) return;
    const { items, index, info } = data;
    this.list.data = ItemMgr.getItemDataListByDropStr(items);
    const time = BagService.instance.getSpecialItemsTime(info.uuid, index);
    // The time is in seconds and the clock in milliseconds. Rounding up keeps a started second: a
    // time of 1000 at 940.2 leaves 60, not 59.
    this.left = time ? Math.ceil(time - DateUtils.now() / 1000) : 0;
    // An undefined time means that the use is still locked, and a time in the future that it is
    // waiting. A negative time marks a taken use if useNum has passed its index; what remains is
    // ready.
    const isWaiting = time === undefined || (time > 0 && this.left > 0);
    const isTaken = time !== undefined && time < 0 && info.useNum > index;
    this.pages.type = isTaken ? "taken" : isWaiting ? "waiting" : "ready";
    if (!isWaiting) return;
    this.showLeft();
    // The timer ticks once for each second left and then calls onDue. A locked use has nothing to
    // count, so it starts none and changes with the next refresh.
    if (this.left > 0) TimerManager.ins().doTimer(1000, this.left, this.onSecond, this, this.onDue, this);
  }

  /** Shows no time if earlier uses have to be taken first. */
  private showLeft(): void {
    const { left } = this;
    this.labWait.text = left > 0 ? `${DateUtils.getFormatBySecond(left, 1)}\n可领取` : "未解锁";
  }

  private onSecond(): void {
    this.left--;
    // At 0 the text stays as it is, because showLeft would switch to the words for a locked use.
    if (this.left > 0) this.showLeft();
  }

  private onDue(): void {
    // The cell does not change its own page here: the window hears this event and gives all cells
    // new data.
    EventMgr.dispatch(useCameUp);
  }

  private stop(): void {
    TimerManager.ins().removeAll(this);
  }

  protected override onUIRemoved(): void {
    super.onUIRemoved();
    // A cell that has left the display must not go on ticking or dispatch the event.
    this.stop();
  }
}

register("ItemDailyView", ItemDailyView);
