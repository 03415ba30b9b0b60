/*
 * Decides whether troops or morale may be bought, works out the price and hands over to a shared
 * question. The present counts come from reserveOf, so recovery since the last message is
 * included. A request is sent only after the player confirms and the money check passes; the new
 * numbers reach the service as a separate push.
 */
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { ResourceBarLayer } from "#home/bars/ResourceBarLayer.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { Shortage, UIUtils } from "#shell/ui/UIUtils.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { reserveOf } from "./reserves.ts";
import { SkyWarService } from "./SkyWarService.ts";

/** Sells troops and morale to players who don't want to wait. */

const { ConfirmView } = WindowType;
const { DIADOM } = MoneyType;

const moneyBar = () => MyGame.inst.resourceBarLayer as ResourceBarLayer | undefined;
const hideMoney = () => moneyBar()?.hideResources(ConfirmView);

/** Asks whether the player wants to spend gold bars. Meanwhile their number is shown at the top. */
function offer(title: string, price: number, gain: string, buy: () => void): void {
  moneyBar()?.showResourcesNow(ConfirmView, [DIADOM]);
  // Listening for the window's closing hides the money again after confirming as well as
  // cancelling.
  EventMgr.once(`${GameEvent.closeUI}${ConfirmView}`, hideMoney, offer);
  // The balance is checked on confirming, not when the question appears.
  const onConfirm = () => UIUtils.checkItemOrMoneyCount(DIADOM, Shortage.warn, price) && buy();
  openScreen(ConfirmView, { title, content: `是否花费${price}金条${gain}？`, onConfirm });
}

export function buyTroops(): void {
  const { instance } = SkyWarService;
  const { BUY_TROOPS_VALUE: goal, BUY_TROOPS_COST: cost } = instance;
  const { count } = reserveOf("troops");
  if (!instance.userData) return;
  if (instance.userData.ingMineId) return TipsViewSystem.show("必须搬离领地才能购买兵力");
  if (count >= goal) return TipsViewSystem.show(`兵力已超过${goal}无法继续购买`);
  // Only the missing part is paid for, rounded down. With a goal of 40 that costs 200 in full, a
  // player with 12 troops lacks 28 at 5 each and pays 140.
  const price = Math.floor((goal - count) * (cost / goal));
  offer("购买兵力", price, `将兵力恢复到${goal}`, () => instance.net_buyTroops());
}

export function buyMorale(): void {
  const { instance } = SkyWarService;
  const { BUY_ENERGY_VALUE: gain, BUY_ENERGY_COST } = instance;
  if (!instance.userData) return;
  if (reserveOf("energy").count >= gain) return TipsViewSystem.show(`士气已超过${gain}无法继续购买`);
  const prices = BUY_ENERGY_COST.split(",").map(Number);
  // Purchases beyond the end of the list keep the last price. With three prices, a player who has
  // bought 3 times gets index 2.
  const price = prices[Math.min(instance.userData.buyEnergtNum, prices.length - 1)]!;
  offer("购买士气", price, `提升${gain}士气`, () => instance.net_buyEnergy());
}
