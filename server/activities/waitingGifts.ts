import { item } from "#assets/tables/item.ts";
import type { Player } from "#server/core/Player.ts";
import { sendLeft } from "./leftRewards.ts";

interface Gifts {
  /** The items of each gift that can be claimed. An empty `dropMap` means that it was claimed. */
  gift: ({ dropMap: Record<number, number> } | null)[];
}

const kinds = new Map(item.rows.map(({ id, itemtype }) => [id, itemtype]));

/** Sends rewards that the player has reached but not claimed by mail at the end of an activity. */
export function sendWaitingGifts(player: Player, name: string, { gift: gifts }: Gifts): void {
  const goods = gifts.flatMap((gift) =>
    Object.entries(gift?.dropMap ?? {}).map(([id, count]) => `${kinds.get(Number(id))}_${id}_${count}`),
  );
  for (const gift of gifts) if (gift) gift.dropMap = {};
  sendLeft(player, name, goods.join());
}
