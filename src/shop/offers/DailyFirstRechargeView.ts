/*
 * Shows the reward for today's payment and the progress towards the prize for several paying days.
 * The player's recharge record names a series, and the table row of that series gives the amounts,
 * days and rewards. Events only mark the window as out of date. `commitProperties` then draws it
 * from the record, so several events in one frame cost one drawing.
 */
import type { DailyFirstRechargeView as layout } from "#assets/ui/EverydayRecharge/DailyFirstRechargeView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import type { DailyRecharge } from "#declarations/shops.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { OfferStage } from "#home/widgets/OfferStage.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import { readDropText, type ShowItem } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { countDown } from "#shell/util/countDown.ts";
import { Utils } from "#shell/util/Utils.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

const day = 86_400;
const vipPage = 1;

/**
 * Table rows name a drop by its id, and the items themselves are in the drop table.
 */
const contentsOf = (drop: number): ShowItem[] =>
  readDropText(JsonTableMgr.getByKey(ConfigType.drop, drop)?.dropAward);

/** Shows the reward for each day on which the player pays, and the one for a certain number of such days. */
export class DailyFirstRechargeView extends windowOf<typeof layout, "best">(
  "EverydayRecharge/DailyFirstRechargeView",
  "DIALOG",
) {
  best = onChild(OfferStage);

  override onInit(): void {
    super.onInit();
    this.dailyList.itemRenderer = ShowItemRender;
  }

  override onLoad(): void {
    // A payment changes the amounts, and a new day changes what counts as today's.
    for (const event of [GameEvent.rechargeDataResult, GameEvent.CLIENT_NEW_DAY_UPDATE])
      this.on(event, () => this.invalidateProperties());
    this.addClickListener(this.getBtn, () => net.dailyRechargeReward(1));
    this.addClickListener(this.buyBtn, () => {
      openScreen(WindowType.RechargeView, vipPage);
      this.close();
    });
    this.whenOver(() => this.best.unload());
  }

  protected override commitProperties(): void {
    const record: DailyRecharge | undefined = MyData.user.json.recharge;
    const row = JsonTableMgr.getByKey(ConfigType.fristRechargeDaily, record?.seriesID);
    // Without a record or a matching row the window is left as it is.
    if (record && row) this.draw(record, row);
  }

  private draw(record: DailyRecharge, row: TableRow<"fristRechargeDaily">): void {
    const { dailyPay, dailyPayReward, seriesDailyPayDay: days, seriesDailyPayBeginTime: begin } = record;
    const { pay, continuedDay, drop } = row;
    // The amount is tested first, so the reward flag counts only once today's payment is high
    // enough.
    this.pages.type = dailyPay < pay ? "running" : dailyPayReward ? "taken" : "reached";
    // Ten units of the record make one gold bar: with 60 needed and 20 paid, 4 are missing. Paying
    // more than needed shows 0, not a negative number.
    this.goldTxt.text = `今日再充${Math.max(0, pay - dailyPay) / 10}金条即可领取`;
    // One list has a place for each day needed and the other a mark for each day paid.
    this.placeList.numItems = continuedDay;
    this.dayList.numItems = days;
    this.progressTxt.text = `${days}/${continuedDay}`;
    this.greatTxt.setVar("day", Utils.numToString(continuedDay));
    this.dailyList.data = contentsOf(drop);
    this.showPrize(row);
    // The series ends `Day` days after its begin, in seconds: 7 days are 604800. The text "${0}"
    // is passed as it stands, in plain quotes, so the placeholder remains for the countdown to
    // fill.
    countDown(this.timeTxt, {
      seconds: begin + row.Day * day - MyData.serverTime,
      text: lang(1227, "${0}"),
      format: "words",
    });
  }

  private showPrize({ finalDrop, type }: TableRow<"fristRechargeDaily">): void {
    // Only the first item of the final drop is shown. If the drop is empty, the stage keeps what
    // it had.
    const [prize] = contentsOf(finalDrop);
    if (!prize) return;
    // For type 1 the item's id serves as the id of a hero. Other types show the item itself.
    if (type === 1) this.best.showHero(prize.itemID);
    else this.best.showThing(prize);
  }
}
register("DailyFirstRechargeView", DailyFirstRechargeView);
