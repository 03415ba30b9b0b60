import { guarded } from "#engine/errors.ts";
import { Const_proto, HP_proto } from "#schema/schema.ts";
import { answer, followUp, refuse, ReturnCode } from "#server/core/answers.ts";
import { isHere } from "#server/core/everybody.ts";
import { beforeEnds } from "#server/core/days.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { later, now } from "#server/core/time.ts";
import { give, type Goods, show } from "#server/services/goods.ts";
import { tell } from "#server/services/money.ts";

/** Something that is sold for money. */
interface Sale {
  /** In yuan. */
  price: number;
  goods?: Goods;
  /**
   * Called after the payment. This may be on another day than the order, so `ordered` has the time of the order in
   * seconds.
   */
  deliver?(player: Player, ordered: number): void;
  /** How many more times the player can buy it now. Undefined means any number. */
  left?(player: Player): number;
}

const sales = new Map<string, Sale>();

/** Adds something that is sold for money. The key is the id of the goods. */
export function sell(goodsId: string | number, sale: Sale): void {
  const id = String(goodsId);
  if (sales.has(id)) throw new Error(`Two offers have the goods id ${id}`);
  sales.set(id, sale);
}

type Hearer = (player: Player, price: number) => void;
const hearers: Hearer[] = [];

/** Calls a function after each payment, whatever was bought. The price is in yuan. */
export function onPayment(hear: Hearer): void {
  hearers.push(hear);
}

/** In seconds: how long a payment takes on this server. */
const usualTime = 1;

const ordersOf = perPlayer(() => ({ count: 0, underWay: new Set<string>(), nextTakes: usualTime }));

/** All payments that are in progress. Orders from before the end of an activity still count for it. */
const underWay = new Set<() => void>();
beforeEnds(() => underWay.forEach((finish) => finish()));

/** Lets the player's next payment take this many seconds. With 0 it fails. */
export function planPayment(player: Player, seconds: number): void {
  ordersOf(player).nextTakes = seconds;
}

answer(HP_proto.code.SHOP_ORDER_C, (player, { GoodsId }) => {
  const sale = sales.get(GoodsId) ?? refuse(ReturnCode.failed);
  const orders = ordersOf(player);
  if (orders.underWay.has(GoodsId)) refuse(ReturnCode.paymentUnderWay);
  if (sale.left && sale.left(player) <= 0) refuse(ReturnCode.soldOut);
  const seconds = orders.nextTakes;
  orders.nextTakes = usualTime;
  if (!seconds) refuse(ReturnCode.paymentFailed);
  orders.underWay.add(GoodsId);
  const ordered = now();
  const finish = () => {
    if (!underWay.delete(finish)) return;
    orders.underWay.delete(GoodsId);
    settle(player, GoodsId, sale, ordered);
  };
  underWay.add(finish);
  later(seconds, finish);
  return { succ: true, OrderSerial: `${player.info.PlayerId}-${++orders.count}`, GoodsId };
});

/** Counts a payment and calls all functions about payments. */
export function tellRecharge(player: Player): void {
  const { info, json } = player;
  const values = [info.VipLevel, info.Recharge, info.vipExp, json.recharge ?? {}, json.rightMap ?? {}];
  tell(player, Const_proto.UpdatePlayerAttrType.UPDATE_RECHARGE_DATA, JSON.stringify(values));
}

const recharged = 1;

/** Delivers the goods after the payment, even if the player is offline. */
function settle(player: Player, goodsId: string, { price, goods, deliver }: Sale, ordered: number): void {
  deliver?.(player, ordered);
  if (goods) show(player, give(player, goods));
  for (const hear of hearers)
    guarded(`What counts a payment of ${player.account}`, () => hear(player, price));
  tellRecharge(player);
  player.push(HP_proto.code.DATA_NOTIFY_S, { Type: recharged, Value: Number(goodsId) });
  if (isHere(player)) followUp(player);
}
