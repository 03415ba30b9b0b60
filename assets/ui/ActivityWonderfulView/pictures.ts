/*
 * Draws the pictures of this folder as SVG text and collects them in one table. Layouts name a
 * picture by the folder and its key, as worldBoss.ts does with "ActivityWonderfulView/fightLight",
 * so a renamed key must change there too.
 */
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { emptySign } from "#assets/art/emblems.ts";
import { pouch, ticket } from "#assets/art/items/goods.ts";
import { around, path } from "#assets/art/marks.ts";
import { sign } from "#assets/art/signs.ts";

/**
 * Gives the ticket and the bags one common size of 96 by 96.
 */
const thing = (svg: string): Picture => ({ svg, width: 96, height: 96 });

/** The light under the button that begins a fight. */
const fightLight: Picture = {
  svg: `<defs>${around("f", [0.5, 0.5, 0.5], [0, "#ffb347", 0.9], [1, "#ff6a00", 0])}</defs>${path("M0 0H360V110H0z", "url(#f)")}`,
  width: 360,
  height: 110,
};

/** The place of a cube, and below it the carriage of the cannon. */
const cubePlace: Picture = {
  svg: `<path d="M50 2 L98 26 L50 50 L2 26z" fill="#1c1440" opacity=".75"/><path d="M50 8 L86 26 L50 44 L14 26z" fill="none" stroke="#7a5fd0" stroke-width="3"/>`,
  width: 100,
  height: 52,
};
/**
 * The wheels just fit the width: with radius 22 and half of the stroke, 2, they reach from 24 - 24
 * = 0 to 136 + 24 = 160. A larger wheel would be cut off.
 */
const carriage: Picture = {
  svg: `<path d="M34 20 Q80 -8 126 20 L140 74 H20z" fill="#33456b" stroke="#18223a" stroke-width="4"/><path d="M40 26 Q80 2 120 26 L124 38 H36z" fill="#5a73a6"/>
  ${[24, 136].map((x) => `<circle cx="${x}" cy="68" r="22" fill="#c9923c" stroke="#5d3a10" stroke-width="4"/><circle cx="${x}" cy="68" r="9" fill="#5d3a10"/>`).join("")}
  <rect x="40" y="46" width="80" height="38" rx="12" fill="#121a30" stroke="#ffcf5e" stroke-width="3"/>`,
  width: 160,
  height: 94,
};

export const pictures: Pictures = {
  ticket: thing(ticket("#e0559a", "star")),
  noTicket: emptySign("ticket"),
  bag1: thing(pouch("#c9793f")),
  bag2: thing(pouch("#8f6cf0")),
  bag3: thing(pouch("#e8402f")),

  fightLight,
  cubePlace,
  carriage,
  log: sign("scroll", "#cfe0ff"),
  firsts: sign("medal", "#ffd36a"),
  ranking: sign("ranking", "#9fe6ff"),
  supplies: sign("chest", "#ffb38a"),
  lottery: sign("ticket", "#ff9bd0"),
  noKills: emptySign("skull"),
};
