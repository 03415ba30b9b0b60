/*
 * Defines the look of each feature's background and draws it as a tall picture. The `places` table
 * gives a colour, a hall and a sign for each name, and `place` layers them: a wall in shades of
 * the colour, the hall, light, a large faint sign and a shadow at the bottom. Halls in the open
 * get a sun behind them, the others get beams of light in front. The position of a name in the
 * table serves as the seed that varies the light.
 */
import type { Air } from "#declarations/lands.ts";
import { lighter, mix } from "./colors.ts";
import { type Hall, hall } from "./halls.ts";
import { around, at, circle, down, path, stroke } from "./marks.ts";
import type { Picture } from "./picture.ts";
import { type Sign, signs } from "./signs.ts";

/** Each feature has a place. It has a colour, a kind of hall, a sign, and something that floats in the air. */
interface Place {
  /**
   * The wall, the hall, the light and the sign all take their tones from this one colour.
   */
  color: string;
  hall: Hall;
  sign: Sign;
  /**
   * Not part of the picture: `place` doesn't read it.
   */
  air: Air;
}

/** Includes places of later features, so that all places look different. */
export const places = {
  // Home and the player
  bag: { color: "#c98a4b", hall: "shelves", sign: "bag", air: "dust" },
  player: { color: "#5a86c8", hall: "banners", sign: "hero", air: "sparks" },
  mail: { color: "#7d9bc9", hall: "books", sign: "scroll", air: "dust" },
  friends: { color: "#4fb3a5", hall: "tavern", sign: "friend", air: "petals" },
  chat: { color: "#4a7fb0", hall: "tavern", sign: "megaphone", air: "sparks" },
  tasks: { color: "#b39a55", hall: "books", sign: "check", air: "dust" },
  tavern: { color: "#b8703a", hall: "tavern", sign: "tavern", air: "embers" },
  assistant: { color: "#38a9c4", hall: "screens", sign: "robot", air: "sparks" },
  // Heroes
  heroes: { color: "#4f74d9", hall: "banners", sign: "heroes", air: "dust" },
  promotion: { color: "#8a63d2", hall: "arches", sign: "up", air: "sparks" },
  inheritance: { color: "#4cb8e8", hall: "crystals", sign: "gem", air: "sparks" },
  training: { color: "#4c9a62", hall: "tents", sign: "school", air: "leaves" },
  recruitment: { color: "#9a5ce0", hall: "arches", sign: "portal", air: "sparks" },
  skins: { color: "#d56aa8", hall: "market", sign: "armor", air: "petals" },
  // Equipment
  forge: { color: "#e07a34", hall: "machines", sign: "smithy", air: "embers" },
  medals: { color: "#7f6cf0", hall: "machines", sign: "medal", air: "sparks" },
  hangar: { color: "#8f5a4c", hall: "machines", sign: "rocket", air: "embers" },
  cores: { color: "#2fb4d6", hall: "screens", sign: "core", air: "sparks" },
  blood: { color: "#c23b55", hall: "cave", sign: "water", air: "embers" },
  // Guild
  guild: { color: "#3f8f7c", hall: "banners", sign: "guild", air: "leaves" },
  league: { color: "#5b78a8", hall: "stands", sign: "flag", air: "dust" },
  guildWar: { color: "#a8503c", hall: "ruins", sign: "castle", air: "embers" },
  manor: { color: "#7ea24a", hall: "forest", sign: "mine", air: "leaves" },
  // Against players
  arena: { color: "#c9793f", hall: "stands", sign: "fight", air: "dust" },
  championship: { color: "#d9a93c", hall: "stands", sign: "cup", air: "petals" },
  throne: { color: "#a5487d", hall: "arches", sign: "crown", air: "sparks" },
  rankings: { color: "#6a8fd0", hall: "city", sign: "crown", air: "sparks" },
  // Bosses and dungeons
  worldBoss: { color: "#93404f", hall: "mountains", sign: "beast", air: "embers" },
  skyWar: { color: "#5fa0de", hall: "mountains", sign: "ship", air: "dust" },
  trials: { color: "#3f9f9a", hall: "ruins", sign: "gate", air: "leaves" },
  tower: { color: "#2f8a6a", hall: "machines", sign: "tower", air: "sparks" },
  fogTower: { color: "#c08a35", hall: "cave", sign: "mine", air: "dust" },
  space: { color: "#35a8a4", hall: "crystals", sign: "planet", air: "sparks" },
  treasure: { color: "#cfa041", hall: "cave", sign: "dice", air: "sparks" },
  expedition: { color: "#b98a4a", hall: "mountains", sign: "compass", air: "dust" },
  // Shops and events
  shop: { color: "#3fa98c", hall: "market", sign: "shop", air: "petals" },
  blackMarket: { color: "#7a3f6d", hall: "market", sign: "coins", air: "embers" },
  recharge: { color: "#4b62c4", hall: "crystals", sign: "gem", air: "sparks" },
  freeVip: { color: "#8b5fd6", hall: "stars", sign: "star", air: "sparks" },
  seasonPass: { color: "#c4513f", hall: "mountains", sign: "flag", air: "snow" },
  events: { color: "#d4664a", hall: "market", sign: "gift", air: "petals" },
  welfare: { color: "#58b36a", hall: "shelves", sign: "gift", air: "petals" },
  carnival: { color: "#e0574f", hall: "city", sign: "fireworks", air: "petals" },
  secondWeek: { color: "#6f5ae0", hall: "stands", sign: "fireworks", air: "sparks" },
  planets: { color: "#2f62c8", hall: "stars", sign: "planet", air: "sparks" },
  // The activities of a theme
  themeBoss: { color: "#b0413e", hall: "ruins", sign: "beast", air: "embers" },
  themeGifts: { color: "#c9558f", hall: "banners", sign: "gift", air: "petals" },
  themeLottery: { color: "#7a4fe0", hall: "crystals", sign: "ticket", air: "sparks" },
  themeRebate: { color: "#c08a2e", hall: "arches", sign: "coins", air: "dust" },
  themeShop: { color: "#2f8fb8", hall: "shelves", sign: "shop", air: "sparks" },
  themeScore: { color: "#4f68d8", hall: "stands", sign: "crown", air: "petals" },
  themeExchange: { color: "#3c9a6a", hall: "tents", sign: "exchange", air: "leaves" },
} satisfies Record<string, Place>;

/**
 * Works because `satisfies` checks the table but keeps its exact keys. A type annotation with
 * `Record<string, Place>` would widen this to `string`.
 */
export type PlaceName = keyof typeof places;

const [width, height] = [640, 1330];

/** The key of a place's picture in the resources. */
export const placeKey = (name: PlaceName) => `place_${name}_jpg`;
/**
 * Tests only the prefix, so a key can pass without belonging to an entry of `places`.
 */
export const isPlace = (key: string) => key.startsWith("place_");

/** The places in the open air, where the light comes from above and not through a roof. */
const outside: readonly Hall[] = [
  "city",
  "forest",
  "mountains",
  "ruins",
  "crystals",
  "stands",
  "tents",
  "stars",
];

export function place(name: PlaceName): Picture {
  // The cast widens the literal types of the table to `Place`, so that `inside` can be compared
  // with any hall in `outside`.
  const { color, hall: inside, sign } = places[name] as Place;
  // Counts from 1, so `bag` has 1 and `player` has 2. A new entry in the middle of the table
  // changes the seed of all places after it, and with it their light and the seed given to `hall`.
  // An entry at the end leaves the others as they are.
  const seed = Object.keys(places).indexOf(name) + 1;
  const wall = (share: number) => mix(color, "#0e172b", share);
  // The sun is painted before the hall, so the hall stands in front of it, while the beams are
  // painted after the hall and fall across it. Both helpers define a gradient named `l`, which
  // doesn't clash because a picture contains only one of them. The sign is enlarged 9 times, and
  // subtracting 24 × 9 puts its point 24, 24 at 320, 560. Its line grows too, from 2.4 to 21.6.
  const svg = `<defs>${down("w", [0, wall(0.42)], [0.45, wall(0.62)], [1, wall(0.82)])}${down("s", [0, "#0b1220", 0], [1, "#0b1220", 0.6])}</defs>
<rect width="${width}" height="${height}" fill="url(#w)"/>${outside.includes(inside) ? sun(color, seed) : ""}
<g opacity=".5">${hall(inside, wall(0.84), seed)}</g>${outside.includes(inside) ? "" : beams(color, seed)}
${at(320 - 24 * 9, 560 - 24 * 9, stroke(signs[sign], lighter(color, 0.55), 2.4, 'opacity=".16"'), 9)}
<rect y="820" width="${width}" height="${height - 820}" fill="url(#s)"/>`;
  return { svg, width, height };
}

function beams(color: string, seed: number): string {
  // The point at the top where the light enters, from 150 to 409. Seed 1 gives 233.
  const from = 150 + ((seed * 83) % 260);
  // A beam 2.6 times as wide at the bottom as at the top. Its lower left corner is at `x - from +
  // 190`, so `from` cancels out: the two beams end at 100 and 240 for any seed, and only their
  // upper ends move. With seed 1 the first runs from 143–239 at the top to 100–349.6 at the
  // bottom.
  const one = (x: number, wide: number) =>
    `M${x} 0h${wide}L${x + wide * 2.6 - from + 190} 980h${-wide * 2.6}z`;
  // Gradient positions are fractions of the filled shape. The rectangle below is as wide as the
  // picture, so `from / width` puts the middle of the glow exactly at `from` on the upper edge.
  const light = around("l", [from / width, 0, 0.8], [0, lighter(color, 0.5), 0.5], [1, color, 0]);
  return `<defs>${light}${down("b", [0, lighter(color, 0.65), 0.26], [1, color, 0])}</defs>
${path(one(from - 90, 96) + one(from + 50, 60), "url(#b)")}<rect width="${width}" height="760" fill="url(#l)"/>`;
}

function sun(color: string, seed: number): string {
  // The seed moves the sun only sideways, between 120 and 519. Seed 1 gives 217, and seed 5 gives
  // 205, because 485 wraps around at 400.
  const [x, y] = [120 + ((seed * 97) % 400), 250];
  const light = around(
    "l",
    [0.5, 0.5, 0.5],
    [0, lighter(color, 0.6), 0.7],
    [0.3, lighter(color, 0.3), 0.3],
    [1, color, 0],
  );
  // The glow has a radius of 420 and reaches past the sides of the picture. It fades to nothing at
  // its rim, so only the small disc has a clear outline.
  return `<defs>${light}</defs>${circle(x, y, 420, "url(#l)")}${circle(x, y, 58, lighter(color, 0.7), 'opacity=".5"')}`;
}
