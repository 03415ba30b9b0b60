import { constant } from "#assets/tables/common.ts";
import { textOf } from "#assets/tables/item.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { Const_proto } from "#schema/schema.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { at, now } from "#server/core/time.ts";
import { take } from "#server/services/goods.ts";
import { tell } from "#server/services/money.ts";

/** The free hoes of the fog tower. The player gets them back one by one. */

const most = constant(15_401);
const seconds = constant(15_402);

interface Hoes {
  count: number;
  /** When the player gets the next one. 0 means never. */
  nextAddTime: number;
}

const waits = perPlayer(() => ({ isPlanned: false }));

/** The player's present free hoes. At first the player has the highest number. */
export function hoesOf({ jsonExt }: Player): Hoes {
  const hoes: Hoes = (jsonExt.mazeHoe ??= { count: most, nextAddTime: 0 });
  while (hoes.nextAddTime && hoes.nextAddTime <= now()) {
    hoes.count++;
    hoes.nextAddTime = hoes.count < most ? hoes.nextAddTime + seconds : 0;
  }
  return hoes;
}

export function tellHoes(player: Player): void {
  const hoes = hoesOf(player);
  tell(player, Const_proto.UpdatePlayerAttrType.UPDATE_MAZE_HOE, JSON.stringify(hoes));
  const wait = waits(player);
  if (!hoes.nextAddTime || wait.isPlanned) return;
  wait.isPlanned = true;
  at(hoes.nextAddTime, () => {
    wait.isPlanned = false;
    tellHoes(player);
  });
}

/**
 * Takes free hoes first, then those from the bag. If there are too few together, refuses the request and takes none.
 */
export function takeHoes(player: Player, count: number): void {
  const hoes = hoesOf(player);
  const free = Math.min(hoes.count, count);
  if (free < count) take(player, textOf(MoneyType.chanzi, count - free));
  if (!free) return;
  hoes.count -= free;
  hoes.nextAddTime ||= now() + seconds;
  tellHoes(player);
}
