import { refuse, ReturnCode } from "#server/core/answers.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";
import { give, show } from "#server/services/goods.ts";
import { sell } from "./payments.ts";

/** Something that is sold for money, or free, a few times. */
interface Pack {
  id: number;
  /** In yuan, 0 for a free one. */
  price: number;
  goodsId: string;
  reward: string;
  limit: number;
}

/** The packs of an activity, with what each player has bought of them until they come anew. */
export class Shelf {
  private readonly boughtBy = perPlayer(() => ({ end: 0, counts: new Map<number, number>() }));

  constructor(
    readonly packs: readonly Pack[],
    /** When what is sold at a time comes anew, or ends. */
    private readonly endOf: (player: Player, time: number) => number,
    /** For what follows when a player gets a pack. */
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

  /** What was ordered before they came anew does not count any more. */
  private count(player: Player, { id }: Pack, ordered = now()): void {
    const counts = this.bought(player);
    if (this.endOf(player, ordered) > now()) counts.set(id, (counts.get(id) ?? 0) + 1);
    this.onPack?.(player);
  }

  /** What is free needs no payment. */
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
