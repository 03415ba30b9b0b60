import type { Picture, Pictures } from "#assets/art/picture.ts";
import { emptySign } from "#assets/art/emblems.ts";
import { pouch, ticket } from "#assets/art/items/goods.ts";
import { around, path } from "#assets/art/marks.ts";
import { sign } from "#assets/art/signs.ts";

const thing = (svg: string): Picture => ({ svg, width: 96, height: 96 });

/** Lies under the button that begins a fight. */
const fightLight: Picture = {
  svg: `<defs>${around("f", [0.5, 0.5, 0.5], [0, "#ffb347", 0.9], [1, "#ff6a00", 0])}</defs>${path("M0 0H360V110H0z", "url(#f)")}`,
  width: 360,
  height: 110,
};

export const pictures: Pictures = {
  ticket: thing(ticket("#e0559a", "star")),
  noTicket: emptySign("ticket"),
  bag1: thing(pouch("#c9793f")),
  bag2: thing(pouch("#8f6cf0")),
  bag3: thing(pouch("#e8402f")),

  fightLight,
  log: sign("scroll", "#cfe0ff"),
  firsts: sign("medal", "#ffd36a"),
  ranking: sign("ranking", "#9fe6ff"),
  supplies: sign("chest", "#ffb38a"),
  lottery: sign("ticket", "#ff9bd0"),
  noKills: emptySign("skull"),
};
