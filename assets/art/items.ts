/*
 * Turns the drawing functions for goods, equipment and tokens into named pictures of 96 × 96.
 * Three tables hold the choices: drawings that still wait for a colour, finished drawings with a
 * fixed colour, and currencies by id. The last two are drawn once while the module loads, and the
 * currencies reuse some of the single things, so that table has to come after them. The exported
 * functions then give the entries their names, and those names are what the rest of the program
 * has to ask for.
 */
import { qualityColors } from "./colors.ts";
import * as gear from "./items/gear.ts";
import * as goods from "./items/goods.ts";
import { coin, diamond, token } from "./items/tokens.ts";
import { equipmentKinds, equipmentOf } from "./items/trims.ts";
import type { Pictures } from "./picture.ts";
import type { Sign } from "./signs.ts";

type Colored = (color: string) => string;

/**
 * Fixes the sign now and leaves the colour open, so drawings with a sign fit into the same table
 * as those without one. signed(goods.book, "star") becomes a function that takes just a colour,
 * like goods.potion.
 */
const signed =
  (draw: (color: string, sign: Sign) => string, sign: Sign): Colored =>
  (color) =>
    draw(color, sign);

/** Things that exist in all qualities. The colour shows the quality. */
const byQuality = {
  ticket: signed(goods.ticket, "star"),
  drawTicket: signed(goods.ticket, "hero"),
  fightTicket: signed(goods.ticket, "fight"),
  bossTicket: signed(goods.ticket, "skull"),
  refreshTicket: signed(goods.ticket, "refresh"),
  book: signed(goods.book, "star"),
  skillBook: signed(goods.book, "power"),
  guildBook: signed(goods.book, "guild"),
  scroll: signed(goods.scroll, "star"),
  contract: signed(goods.scroll, "edit"),
  map: signed(goods.scroll, "compass"),
  heroFragment: signed(goods.fragment, "hero"),
  gearFragment: signed(goods.fragment, "sword"),
  coreFragment: signed(goods.fragment, "core"),
  artifactFragment: signed(goods.fragment, "rocket"),
  heroCard: signed(goods.card, "hero"),
  medal: signed(goods.medal, "star"),
  medalFight: signed(goods.medal, "fight"),
  potion: goods.potion,
  vial: goods.vial,
  chest: goods.chest,
  giftBox: goods.giftBox,
  pouch: goods.pouch,
  key: goods.key,
  gem: goods.gem,
  crystal: goods.crystal,
  stone: goods.stone,
  ingot: goods.ingot,
  battery: goods.battery,
  rifle: gear.rifle,
  blade: gear.blade,
  helmet: gear.helmet,
  armor: gear.armor,
  boots: gear.boots,
  core: gear.core,
  chip: gear.chip,
  ring: gear.ring,
} satisfies Record<string, Colored>;

/** All items of the bag with a quality. The names consist of the kind and the quality, from 1 (green) to 6. */
export type ItemKind = keyof typeof byQuality;

/**
 * Index 0 lies below the qualities of the items, which start at 1. It serves here as a plain
 * silver.
 */
const silver = qualityColors[0];
/**
 * The empty first place skips index 0, so green is quality 1 and pink is quality 6. Changing the
 * order of qualityColors also recolours the single things and the currencies.
 */
const [, green, blue, purple, orange, red, pink] = qualityColors;
const bronze = "#d98a52";
const cyan = "#3cc8e8";

/** Things that only exist once, each in its own colour. */
const single = {
  coin: coin(),
  diamond: diamond(),
  playerExp: token("seal", blue, "levelUp"),
  heroExp: token("seal", green, "hero"),
  bagOfCoins: goods.pouch(orange),
  letter: goods.letter(red),
  redPacket: goods.redPacket("#e8402f"),
  meat: goods.food("#c96a3d"),
  apple: goods.fruit(red),
  peach: goods.fruit("#ff9aa8"),
  hourglass: goods.hourglass(orange),
  feather: goods.feather(cyan),
  rose: goods.flower(red),
  speaker: goods.speaker(blue),
  nameCard: goods.nameCard(blue),
  dice: goods.dice(purple),
  ui_icon_dj_wenhao: goods.card(silver, "help"),
  heart: goods.heart(red),
  trophy: goods.trophy(orange),
  bomb: gear.bomb("#5b6f9e"),
  shovel: gear.shovel(silver),
} satisfies Record<string, string>;

/** The currencies by their ids. Each has its own shape and colour. */
const currencies: Record<number, string> = {
  1001: goods.ingot(orange), // gold bars
  1002: single.diamond,
  1004: single.playerExp,
  1014: single.heroExp,
  5: goods.crystal(purple),
  8: token("seal", orange, "star"),
  9: goods.fragment(cyan, "portal"),
  105: goods.battery(green),
  106: goods.battery(red),
  112: token("seal", pink, "heart"),
  1010: token("coin", bronze, "cup"),
  1015: token("plate", cyan, "target"),
  1018: token("badge", blue, "hero"),
  1019: goods.scroll(pink, "friend"),
  1020: token("plate", purple, "market"),
  1023: token("coin", cyan, "up"),
  1025: token("seal", orange, "crown"),
  1026: token("coin", blue, "planet"),
  1028: token("badge", bronze, "medal"),
  1031: token("plate", cyan, "cup"),
  1032: token("coin", green, "refresh"),
  1035: token("seal", silver, "cup"),
  1036: token("badge", orange, "flag"),
  1039: token("plate", red, "crown"),
  1040: goods.letter(purple),
  1042: token("badge", green, "guild"),
  2000: token("badge", red, "medal"),
  2001: goods.gem(purple),
  2002: token("coin", green, "compass"),
  2004: token("badge", orange, "fight"),
  2005: goods.stone(green),
  2007: token("coin", silver, "wheel"),
  2008: token("coin", orange, "wheel"),
  2009: token("plate", purple, "portal"),
  2010: token("plate", bronze, "spirit"),
  2011: goods.fruit(green),
  2012: goods.vial(green),
  2013: token("plate", pink, "heart"),
  2014: goods.ticket(cyan, "refresh"),
  2015: token("seal", pink, "star"),
  2016: goods.ticket(red, "flag"),
  2017: goods.ingot(silver),
  2018: goods.battery(orange),
  2019: token("badge", green, "levelUp"),
  2020: goods.fragment(purple, "scroll"),
  2021: goods.potion(red),
  2022: goods.potion(green),
  2024: goods.stone(orange),
  2027: gear.chip(red),
  2028: gear.chip(orange),
  2029: gear.chip(green),
  2030: gear.chip(blue),
  2031: gear.chip(purple),
  2033: goods.vial(cyan),
  2065: token("seal", orange, "vip"),
  2066: token("plate", silver, "robot"),
  2068: goods.ticket(green, "sword"),
  2069: goods.ticket(purple, "portal"),
  2070: goods.ticket(blue, "school"),
  2071: goods.ticket(green, "book"),
  2072: single.shovel,
  2073: single.bomb,
  2100: goods.crystal(cyan),
  2101: token("seal", red, "hero"),
  10450: goods.ticket(purple, "book"),
  20001: goods.scroll(blue, "levelUp"),
  20002: goods.scroll(orange, "crown"),
  20003: goods.ticket(blue, "target"),
  20004: goods.scroll(green, "edit"),
  20005: goods.scroll(purple, "edit"),
  20006: goods.ticket(orange, "hero"),
  20008: goods.ticket(pink, "spirit"),
  20009: goods.scroll(red, "crown"),
  20010: goods.card(red, "exchange"),
  20011: goods.ticket(orange, "cup"),
  20012: token("coin", silver, "market"),
  20013: token("coin", orange, "market"),
  20043: goods.fragment(red, "water"),
  20061: token("badge", cyan, "beast"),
};
// Each theme takes two ids in a row, the odd one in silver and the even one in orange: sun has
// 2201 and 2202, fire has 2207 and 2208. The order of the list therefore decides the ids, and a
// new theme belongs at the end. An entry for one of these ids in the table above would be
// overwritten.
for (const [theme, sign] of (["sun", "moon", "leaf", "fire"] as const).entries()) {
  currencies[2201 + 2 * theme] = token("plate", silver, sign);
  currencies[2202 + 2 * theme] = token("plate", orange, sign);
}
// Position decides both id and colour: "star" is 10001 in silver, "heart" is 10002 in green, and
// "cup" is 10007 in pink. An eighth sign would find no colour at index 7.
for (const [index, sign] of (
  ["star", "heart", "lantern", "gift", "fireworks", "flag", "cup"] as const
).entries()) {
  currencies[10001 + index] = token("seal", qualityColors[index], sign);
}

/**
 * Wraps plain marks without changing their names. The size has to match the 96 × 96 on which the
 * items are drawn.
 */
const pictures = (marks: Record<string, string>): Pictures =>
  Object.fromEntries(Object.entries(marks).map(([name, svg]) => [name, { svg, width: 96, height: 96 }]));

/**
 * Makes six pictures for each kind, with the quality as the index of the colour: "book" gives
 * "book1" in green up to "book6" in pink. An empty list gives an empty object.
 */
const inQualities = (kinds: readonly ItemKind[]): Pictures =>
  pictures(
    Object.fromEntries(
      kinds.flatMap((kind) =>
        [1, 2, 3, 4, 5, 6].map((quality) => [`${kind}${quality}`, byQuality[kind](qualityColors[quality])]),
      ),
    ),
  );

/**
 * Compares the export names of the gear module with the keys of byQuality, so a kind must have the
 * same name in both. If just one of them were renamed, the kind would move from gearPictures to
 * goodsPictures. The bomb and the shovel are exported there too, but drop out here because they
 * have no qualities.
 */
const gearKinds = Object.keys(gear).filter((kind) => kind in byQuality) as ItemKind[];

/** The currency with an id, like "money1010". */
export const moneyPictures = (): Pictures =>
  pictures(Object.fromEntries(Object.entries(currencies).map(([id, svg]) => [`money${id}`, svg])));

/** Things without qualities have names like "speaker". The others have the quality at the end, like "book3". */
export const goodsPictures = (): Pictures => ({
  ...pictures(single),
  ...inQualities((Object.keys(byQuality) as ItemKind[]).filter((kind) => !gearKinds.includes(kind))),
});

/** The second rank of a quality, like "rifle3_2". The first rank is the plain "rifle3". */
const rankedEquipment = (): Pictures =>
  pictures(
    Object.fromEntries(
      equipmentKinds.flatMap((kind) =>
        [1, 2, 3, 4, 5].flatMap((quality) =>
          [2, 3, 4].map((rank) => [
            `${kind}${quality}_${rank}`,
            equipmentOf(kind, qualityColors[quality]!, rank),
          ]),
        ),
      ),
    ),
  );

/**
 * The two sets can't overwrite each other, as ranked names contain an underscore. Quality 3 of the
 * rifle gives "rifle3" and then "rifle3_2" to "rifle3_4". Ranked pictures stop at quality 5, so
 * quality 6 has just the plain one.
 */
export const gearPictures = (): Pictures => ({ ...inQualities(gearKinds), ...rankedEquipment() });
