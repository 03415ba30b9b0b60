/*
 * Two dialogs of the lottery: the winning places with the tickets each one needs, and the player's
 * own ticket numbers with the winning ones. Both take the info last stored in `MyData` when they
 * load and ask the server for nothing. They don't listen for news, so an open dialog keeps the
 * numbers it was opened with.
 */
import type {
  ActivJuanShopGiftMingE as placesLayout,
  ActivJuanShopGiftMingEItem as placeLayout,
  ActivJuanShopGiftMyNumber as numbersLayout,
  ActivJuanShopGiftMyNumberItem as numberLayout,
} from "#assets/ui/ActivityWonderfulView/lottery.ts";
import { register } from "#declarations/classes.ts";
import { plainCell } from "#home/cells/plainCell.ts";
import type { HPGetActivity316Info as Info } from "#schema/Activity_proto.ts";
import { MyData } from "#shell/start/MyData.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { green, lotteryRules } from "./lotteryRules.ts";

/**
 * Null as long as no info has been stored. Both dialogs must cope with that.
 */
const infoNow = (): Info | null => MyData.Activity316info;
const notDrawn = 1;

/** An additional winner, the number of tickets needed for it, and how many of them are missing. */
interface Place {
  place: number;
  tickets: number;
  left: number;
}

const ActivJuanShopGiftMingEItem = plainCell<typeof placeLayout>()(({ place, tickets, left }: Place) => ({
  num1: `第${green(place)}个名额：`,
  num2: `需购买${green(tickets)}个抽奖券`,
  num3: `全服再购买${green(left)}个抽奖券开启`,
  "@c1": Number(left > 0),
}));

/** Lists how many tickets the server has to buy for each additional winner. */
export class ActivJuanShopGiftMingE extends windowOf<typeof placesLayout>(
  "ActivityWonderfulView/ActivJuanShopGiftMingE",
  "DIALOG",
) {
  override onLoad(): void {
    const sold = infoNow()?.totalLottery ?? 0;
    const { tickets: all, step } = lotteryRules();
    this.restnum.text = `剩余抽奖券：${green(all - sold)}`;
    this.totalbuynum.text = `当前全服已购买抽奖券：${green(sold)}`;
    this.itemList.itemRenderer = ActivJuanShopGiftMingEItem;
    // One row per step. With 1000 tickets and a step of 100 there are 10 rows, from place 2 at 100
    // tickets to place 11 at 1000. With 250 sold, the row for 300 tickets still lacks 50, and rows
    // already passed stop at 0.
    this.itemList.data = Array.from({ length: Math.ceil(all / step) }, (_, index): Place => {
      const tickets = (index + 1) * step;
      return { place: index + 2, tickets, left: Math.max(0, tickets - sold) };
    });
  }
}
register("ActivJuanShopGiftMingE", ActivJuanShopGiftMingE);

const ActivJuanShopGiftMyNumberItem = plainCell<typeof numberLayout>()((code: number) => ({ code }));

/** Lists the player's tickets and those that have won. */
export class ActivJuanShopGiftMyNumber extends windowOf<typeof numbersLayout>(
  "ActivityWonderfulView/ActivJuanShopGiftMyNumber",
  "DIALOG",
) {
  override onLoad(): void {
    // Without info the dialog looks as it does before the draw: no winners and no tickets.
    const { state = notDrawn, inAwardData = [], playerLottery = [] } = infoNow() ?? {};
    const winners = inAwardData.map(({ lotteryId }) => green(lotteryId)).join();
    // The state is tested first, because an empty winner list means "nobody won" only after the
    // draw. Joining no winners gives an empty text, which is falsy and lets the last message
    // through.
    this.listcode.text = state === notDrawn ? "还未开奖" : winners || "本期无人中奖";
    this.itemList.itemRenderer = ActivJuanShopGiftMyNumberItem;
    this.itemList.data = playerLottery;
    this.empty.visible = !playerLottery.length;
  }
}
register("ActivJuanShopGiftMyNumber", ActivJuanShopGiftMyNumber);
