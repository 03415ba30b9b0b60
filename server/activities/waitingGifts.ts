import { item } from "#assets/tables/item.ts";
import type { Player } from "#server/core/Player.ts";
import { sendLeft } from "./leftRewards.ts";

interface Gifts {
  /** What waits to be claimed of each gift, by item; an empty map was claimed. */
  gift: ({ dropMap: Record<number, number> } | null)[];
}

const kinds = new Map(item.rows.map(({ id, itemtype }) => [id, itemtype]));

/** What a player has reached in an activity and did not claim comes by mail when it ends. */
export function sendWaitingGifts(player: Player, name: string, { gift: gifts }: Gifts): void {
  const goods = gifts.flatMap((gift) =>
    Object.entries(gift?.dropMap ?? {}).map(([id, count]) => `${kinds.get(Number(id))}_${id}_${count}`),
  );
  for (const gift of gifts) if (gift) gift.dropMap = {};
  sendLeft(player, name, goods.join());
}
