/*
 * Sells gold bars for money, and privileges for money or gold bars. Whatever costs money is
 * registered with `sell`, so the order and the waiting are handled there and only the delivery is
 * defined here. Privileges for gold bars have their own request, but both ways end in
 * `deliverRight`.
 */
import { rechargeRight, type RechargeRightRow } from "#assets/tables/rechargeRight.ts";
import { HP_proto } from "#schema/schema.ts";
import { answer, inform, refuse, ReturnCode } from "#server/core/answers.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { give, show, take } from "#server/services/goods.ts";
import { grantRight, holds, type Right } from "#server/services/rights.ts";
import { sell } from "./payments.ts";

/** How many gold bars one yuan buys. */
const rate = 10;
/** The factor for the first purchase of each amount. */
const first = 2;

/** The amounts in yuan for which gold bars are sold. */
const products = [6, 30, 68, 128, 328, 648].map((price, index) => ({
  ProductType: 0,
  ProductId: String(index + 1),
  ProductPrice: price,
  ProductName: `${rate * price}金条`,
  Gold: rate * price,
}));

const boughtBy = perPlayer(() => new Set<string>());

inform(HP_proto.code.FETCH_SHOP_LIST_C, (player) => ({
  ShopItems: products.map((product) => {
    return { ...product, Ratio: boughtBy(player).has(product.ProductId) ? 0 : first };
  }),
}));

for (const { ProductId, ProductPrice, Gold } of products) {
  sell(ProductId, {
    price: ProductPrice,
    // The record is read before the purchase is added to it, or the first one would never be
    // doubled. For 6 yuan the player gets 120 bars at first and 60 later.
    deliver(player) {
      const bought = boughtBy(player);
      show(player, give(player, `10000_1001_${bought.has(ProductId) ? Gold : first * Gold}`));
      bought.add(ProductId);
    },
  });
}

// Privileges, for money or gold bars

const leftOf = (player: Player, right: Right) => Number(!holds(player, right));

function deliverRight(player: Player, { id, drop }: RechargeRightRow): void {
  grantRight(player, id);
  show(player, give(player, drop));
}

for (const row of rechargeRight.rows) {
  const { id, pay, rmb: price } = row;
  const left = (player: Player) => leftOf(player, id);
  // A row with a `pay` id is sold for money under that id. A player who holds the privilege has 0
  // left, so the order is refused.
  if (pay) sell(pay, { price, left, deliver: (player) => deliverRight(player, row) });
}

answer(HP_proto.code.BUY_RECHARGE_RIGHT, (player, { id }) => {
  // Rows with a `pay` id are passed over, so a privilege sold for money cannot be had for gold
  // bars.
  const row = rechargeRight.rows.find((one) => one.id === id && !one.pay) ?? refuse(ReturnCode.failed);
  if (!leftOf(player, id)) refuse(ReturnCode.soldOut);
  take(player, row.zs);
  deliverRight(player, row);
});
