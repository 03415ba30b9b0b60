import type { Picture, Pictures } from "#assets/art/picture.ts";
import { emptySign } from "#assets/art/emblems.ts";
import { pouch, ticket } from "#assets/art/items/goods.ts";

const thing = (svg: string): Picture => ({ svg, width: 96, height: 96 });

export const pictures: Pictures = {
  ticket: thing(ticket("#e0559a", "star")),
  noTicket: emptySign("ticket"),
  bag1: thing(pouch("#c9793f")),
  bag2: thing(pouch("#8f6cf0")),
  bag3: thing(pouch("#e8402f")),
};
