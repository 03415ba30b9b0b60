/*
 * Sells room for more heroes in lots of five places, charging by how many lots the player has
 * already bought.
 */
import { vipRight } from "#assets/tables/vipRight.ts";
import { HP_proto } from "#schema/schema.ts";
import { answer, refuse, ReturnCode } from "#server/core/answers.ts";
import { take } from "#server/services/goods.ts";
import { tellPlayer } from "#server/services/player.ts";

const placesAtOnce = 5;
/** The privileges with the number of places that can be bought. */
const canBeBought = 102;

const prices = vipRight.rows.find(({ id }) => id === 504)!.price.split(",");

answer(HP_proto.code.CARD_GRID_BUY_C, (player) => {
  const { info, json } = player;
  // A privilege value of 20 allows 20 / 5 = 4 purchases, so the fifth is refused.
  if (info.buyCardGridNum >= json.privilegeData[canBeBought] / placesAtOnce) refuse(ReturnCode.failed);
  take(player, prices[info.buyCardGridNum] ?? prices.at(-1)!);
  info.buyCardGridNum++;
  info.cardMaxCount += placesAtOnce;
  tellPlayer(player);
});
