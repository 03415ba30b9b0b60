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
export interface Sale {
  /** In yuan. */
  price: number;
  goods?: Goods;
  /** What the payment does besides. It may be made on another day than the order, whose time in seconds is given. */
  deliver?(player: Player, ordered: number): void;
  /** How often the player can buy it now; without it any number of times. */
  left?(player: Player): number;
}

const sales = new Map<string, Sale>();

/** Adds to what is sold for money, by the id of the goods. */
export function sell(goodsId: string | number, sale: Sale): void {
  const id = String(goodsId);
  if (sales.has(id)) throw new Error(`Two offers have the goods id ${id}`);
  sales.set(id, sale);
}

type Hearer = (player: Player, price: number) => void;
const hearers: Hearer[] = [];

/** For what counts payments, whatever was bought: the price is in yuan. */
export function onPayment(hear: Hearer): void {
  hearers.push(hear);
}

/** Seconds that a payment takes here. */
const usualTime = 1;

const ordersOf = perPlayer(() => ({ count: 0, underWay: new Set<string>(), nextTakes: usualTime }));

/** All payments that are being made. What was ordered before something ends counts for it. */
const underWay = new Set<() => void>();
beforeEnds(() => underWay.forEach((finish) => finish()));

/** Lets the player's next payment take so many seconds, or fail with 0. */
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

/** What the player has paid, with all that counts it. */
export function tellRecharge(player: Player): void {
  const { info, json } = player;
  const values = [info.VipLevel, info.Recharge, info.vipExp, json.recharge ?? {}, json.rightMap ?? {}];
  tell(player, Const_proto.UpdatePlayerAttrType.UPDATE_RECHARGE_DATA, JSON.stringify(values));
}

const recharged = 1;

/** Delivers what was paid for, whether the player is there or not. */
function settle(player: Player, goodsId: string, { price, goods, deliver }: Sale, ordered: number): void {
  deliver?.(player, ordered);
  if (goods) show(player, give(player, goods));
  for (const hear of hearers)
    guarded(`What counts a payment of ${player.account}`, () => hear(player, price));
  tellRecharge(player);
  player.push(HP_proto.code.DATA_NOTIFY_S, { Type: recharged, Value: Number(goodsId) });
  if (isHere(player)) followUp(player);
}
