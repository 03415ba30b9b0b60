/*
 * Draws an activity page from a server reply that names just a row of the activity table; the
 * item, its texts and its pictures all come from local tables, and the owned amount from the bag.
 * Because the bag changes without a new reply, item updates invalidate the page while it listens.
 * A tap on the guide button goes another way: it requests the info again, stores it in `MyData`
 * and only then opens the shop window.
 */
import type { TimeDropActivityView as layout } from "#assets/ui/ActivityTimeView/timeDrop.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ShowItemType } from "#declarations/items.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import type { HPActivity203InfoRet } from "#schema/Activity_proto.ts";
import { BagService } from "#services/items/BagService.ts";
import { getItemConfig } from "#services/items/itemTables.ts";
import { readEntry } from "#services/lookups/dropTexts.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { overLength } from "#shell/util/numberTexts.ts";
import { ifStillHere } from "#shell/windows/ifStillHere.ts";
import { activityPageOf } from "../pages/ActivityPage.ts";

/**
 * Shows what the idle world drops while the activity is running, and leads to the shop where the player can exchange
 * it.
 */
export class TimeDropActivityView extends activityPageOf<
  typeof layout,
  HPActivity203InfoRet,
  "floor" | "frame"
>("ActivityTimeView/TimeDropActivityView") {
  /**
   * The page's request; its reply is what `draw` receives.
   */
  protected override readonly question = net.GetTimelimiteInfo;
  floor = onChild(DBGraphRender);
  frame = onChild(ShowItemRender);

  override get money(): readonly number[] {
    return [MoneyType.GOLD, MoneyType.DIADOM];
  }

  protected override createChildren(): void {
    this.hintTxt.text = lang(1137);
    this.ownTxt.text = lang(1138);
    this.floor.load("ui_1_zm_dizuo_003");
    this.guideBtn.on("touchTap", this.openShop, this);
  }

  override onShow(): void {
    super.onShow();
    // The count in `draw` is read from the bag and not from the reply, so a change of items has to
    // invalidate the page itself.
    EventMgr.addEventListener(GameEvent.updateItem, this.invalidateProperties, this);
  }

  protected override draw({ cfgId }: HPActivity203InfoRet): void {
    const row = JsonTableMgr.getByKey(ConfigType.activity203, cfgId);
    // Without a row for `cfgId` nothing is touched, and the page keeps what it showed before.
    if (!row) return;
    const { itemID } = readEntry(row.award);
    // The award has to name an item that is in the item tables, as its picture and name are read
    // without a check.
    const item = getItemConfig(itemID)!;
    // The frame gets a count of 0, since the owned amount has its own text, `countTxt`.
    this.frame.data = { type: ShowItemType.ItemType_2, itemID, count: 0 };
    this.spoil.url = this.icon.url = R.getItemIconURL(item.img);
    this.nameTxt.text = item.name;
    this.countTxt.text = overLength(BagService.instance.getItemCount(itemID));
  }

  private openShop(): void {
    // The opener is wrapped at the moment of the tap, before the request goes out, so that a late
    // reply is judged against the place where the player tapped.
    const open = ifStillHere(() => openScreen(WindowType.LimiteShopMainView));
    net.GetTimelimiteInfo((info) => {
      // The info is stored before the window opens, so the window can already find it in `MyData`.
      MyData.Activity203info = info;
      open();
    });
  }
}
register("TimeDropActivityView", TimeDropActivityView);
