import { BagService } from "#services/items/BagService.ts";

/** For tests of the client: puts items into the player's bag, by their ids. */
export const holdItems = (counts: Readonly<Record<number, number>>): void =>
  BagService.instance.updateItems({
    value: 0,
    itemInfos: Object.entries(counts).map(([id, count]) => ({ itemID: Number(id), count })),
  });
