import { refuse, ReturnCode } from "#server/core/answers.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { give, show } from "#server/services/goods.ts";
import { sell } from "./payments.ts";

/** A pack that can be bought, or taken for free, a limited number of times. */
interface Pack {
  id: number;
  /** In yuan, 0 for a free one. */
  price: number;
  goodsId: string;
  reward: string;
  limit: number;
}

/** The packs of an activity, with what each player has bought. The counts are reset when the packs are renewed. */
export class Shelf {
  private readonly boughtBy = perPlayer(() => ({ end: 0, counts: new Map<number, number>() }));

  constructor(
    readonly packs: readonly Pack[],
    /** The time at which the packs that are sold now are renewed or end. */
    private readonly endOf: (player: Player, time: number) => number,
    /** Calls a function when a player gets a pack. */
    private readonly onPack?: (player: Player) => void,
  ) {
    for (const pack of packs.filter(({ price }) => price)) {
      const { goodsId, price, reward: goods } = pack;
      const left = (player: Player) => this.left(player, pack);
      sell(goodsId, { price, goods, left, deliver: (player, ordered) => this.count(player, pack, ordered) });
    }
  }

  bought(player: Player): Map<number, number> {
    const bought = this.boughtBy(player);
    const end = this.endOf(player, now());
    if (bought.end !== end) Object.assign(bought, { end, counts: new Map() });
    return bought.counts;
  }

  left(player: Player, { id, limit }: Pack): number {
    return this.endOf(player, now()) > now() ? limit - (this.bought(player).get(id) ?? 0) : 0;
  }

  /** Orders from before the renewal don't count any more. */
  private count(player: Player, { id }: Pack, ordered = now()): void {
    const counts = this.bought(player);
    if (this.endOf(player, ordered) > now()) counts.set(id, (counts.get(id) ?? 0) + 1);
    this.onPack?.(player);
  }

  /** Gives a pack without a payment, if it is free. */
  claim(player: Player, id: number): void {
    const pack = this.packs.find((one) => one.id === id && !one.price) ?? refuse(ReturnCode.failed);
    if (this.left(player, pack) <= 0) refuse(ReturnCode.alreadyTaken);
    this.count(player, pack);
    show(player, give(player, pack.reward));
  }

  hasFree(player: Player): boolean {
    return this.packs.some((pack) => !pack.price && this.left(player, pack) > 0);
  }
}
