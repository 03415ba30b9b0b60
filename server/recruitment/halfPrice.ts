import { day } from "#declarations/days.ts";
import { open } from "#assets/tables/open.ts";
import { UpdatePlayerAttrType as Change } from "#schema/Const_proto.ts";
import type { Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { tell } from "#server/services/money.ts";
import { opened } from "#server/services/player.ts";
import { constant } from "#server/services/constants.ts";

/** Ten high draws for half the gold bars. The player gets a few of them in each period of some days. */

const [period, draws] = [constant(80_001) * day, constant(80_002)];
const { level } = open.rows.find(({ id }) => id === 76)!;

interface HalfPrice {
  randomCardHalfPriceHight10: number;
  randomCardHalfPriceHight10Time: number;
}

/** How many were used in the present period. */
function usedBy({ json }: Player): number {
  const began = now() - ((now() - opened) % period);
  const used: HalfPrice | undefined = json.randomCardHalfPrice;
  return used && used.randomCardHalfPriceHight10Time >= began ? used.randomCardHalfPriceHight10 : 0;
}

export const hasHalfPrice = (player: Player) => player.info.level >= level && usedBy(player) < draws;

export function useHalfPrice(player: Player): void {
  const used: HalfPrice = {
    randomCardHalfPriceHight10: usedBy(player) + 1,
    randomCardHalfPriceHight10Time: now(),
  };
  player.json.randomCardHalfPrice = used;
  tell(player, Change.UPDATE_RANDOMCARDHALFPRICE, JSON.stringify(used));
}
