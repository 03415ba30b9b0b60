/*
 * Builds the SVG markup of one fortress house as a string and hands it to `house`, which makes the
 * picture. Each entry of `draw` joins its shapes from back to front, because SVG paints later
 * shapes over earlier ones; moving a piece within a template changes what it covers. The entries
 * are functions, so nothing is drawn until `fortressHouse` calls the one asked for. The type and
 * the list of names both come from the keys of `draw`, so a new entry is enough to add a house.
 */
import { darker, gold, lighter } from "./colors.ts";
import {
  area,
  block,
  cone,
  door,
  flag,
  floor,
  house,
  middle,
  plaster,
  roof,
  shieldSign,
  stone,
  tower,
  tree,
  windows,
  wood,
} from "./houses.ts";
import { around, at, circle, path, starPath, stroke } from "./marks.ts";
import type { Picture } from "./picture.ts";

/** The houses of a guild's fortress. They are built like those of the city, in slate and green. */

const slate = "#6f86a0";
/**
 * The shaded half of the tent and of the shop's awning are derived from this with `darker`, so
 * they follow a change here.
 */
const banner = "#2fa58a";
/**
 * The league and the treasury have roof colours of their own and don't follow a change here.
 */
const tile = "#2f7f78";
const timber = "#b98a58";

/** A house that is not built yet: a frame of beams, with stones beside it. */
const scaffold = (color: string) =>
  `${block(middle, floor, 80, 26, stone)}${stroke("M46 186V96M86 198V84M120 206V76M154 198V84M194 186V96M46 96L120 76L194 96M46 140L120 126L194 140M46 186L120 126M194 186L120 126", wood, 7)}${path("M40 96L120 72L200 96L196 108L120 86L44 108z", color)}${at(30, 206, path("M0 0h26v14H0z M14 -14h26v14H14z M28 0h26v14H28z", lighter(stone, 0.1)))}${stroke("M176 212L196 168", wood, 5)}${path("M188 164h20l-2 10h-20z", "#d8e0ee")}`;

/**
 * `satisfies` checks the entries but keeps their exact keys, which a `Record<string, ...>`
 * annotation would widen to plain strings. The treasury places its pillars by their distance from
 * x 120: at 60 and 180 the foot is at 194 - 60 × 0.26 = 178.4, at 88 and 152 at 185.68. In the
 * research dome, the gradient's name `d` and `url(#d)` have to stay the same.
 */
const draw = {
  /** The watch on the border: a platform on beams with a telescope. */
  patrol: () =>
    `${stroke("M62 206L92 96M178 206L148 96M84 214L100 96M156 214L140 96M72 176H168M78 150H162", wood, 9)}${block(middle, 118, 62, 26, timber)}${stroke("M62 84V102M178 84V102M120 100V118", wood, 6)}${roof(middle, 78, 74, 40, tile)}${stroke("M112 98L160 78", "#e6ecf8", 11)}${stroke("M108 100L122 94", gold.dark, 13)}${flag(120, 22, banner, 18)}${tree(36, 212, 0.8)}${shieldSign(120, 168, "eye", "#2d6dbd")}`,

  /** The hall of the league, with two war flags in front. */
  league: () =>
    `${block(middle, floor, 90, 70, slate)}${windows(middle, 168, 90, 1, 3)}${door(middle, floor, 70, "#2a2436")}${roof(middle, 146, 102, 54, "#b8433a")}${stroke("M40 190V52M200 190V52", "#e6ecf8", 6)}${path("M43 52h46l-10 20 10 22H43z", "#ff5a4e")}${path("M197 52h-46l10 20 -10 22h46z", "#3f8fe0")}${shieldSign(120, 128, "fight", "#b8433a")}`,

  /** The research of the guild: a dome with a turning ring. */
  research: () =>
    `${block(middle, floor, 88, 58, slate)}${windows(middle, 178, 88, 1, 4)}${door(middle, floor, 60)}${block(middle, 156, 62, 14, lighter(slate, 0.2))}<defs>${around("d", [0.35, 0.3, 0.8], [0, "#d8fbff"], [0.5, "#4fc4dc"], [1, "#1d5f86"])}</defs>${path("M66 138a54 54 0 0 1 108 0a54 20 0 0 1 -108 0z", "url(#d)")}<ellipse cx="120" cy="100" rx="74" ry="18" fill="none" stroke="${gold.light}" stroke-width="6" transform="rotate(-14 120 100)"/>${circle(50, 116, 8, "#fff2c0")}${shieldSign(120, 178, "laboratory", "#1d5f86")}`,

  /** The training ground: tents, a straw man and a target. */
  training: () =>
    `${path("M18 200 L84 216 L60 108z", "#e6d3aa")}${path("M84 216 L128 200 L60 108z", "#b99b68")}${path("M44 207L64 212L62 158z", "#3a2f26")}${path("M122 196 L182 212 L160 92z", banner)}${path("M182 212 L226 196 L160 92z", darker(banner, 0.28))}${path("M146 203L168 208L161 148z", "#17332f")}${flag(60, 108, "#ff5a4e", 26)}${flag(160, 92, "#ffb938", 26)}${stroke("M112 222V168M96 184H128", wood, 7)}${circle(112, 160, 12, "#e8c88a")}${path("M98 176h28l-4 26h-20z", "#e8c88a")}${shieldSign(206, 176, "skull", "#a8403a")}`,

  // The awning is two slanted strips that meet at x 120, between y 180 and 204. The right one
  // mirrors the left at 240 - x, so 20 becomes 220 and 30 becomes 210; a corner changed on one
  // side needs the same change on the other. The windows come before the awning and the door after
  // it, so the awning can cover a window but not the door.
  shop: () =>
    `${block(middle, floor, 86, 80, plaster)}${windows(middle, 156, 86, 1, 3)}${area(
      [
        [20, 178],
        [120, 204],
        [120, 180],
        [30, 156],
      ],
      banner,
    )}${area(
      [
        [220, 178],
        [120, 204],
        [120, 180],
        [210, 156],
      ],
      darker(banner, 0.25),
    )}${door(middle, floor, 50, "#7a4a2a")}${roof(middle, 136, 98, 52, tile)}${at(26, 196, path("M0 0h26v20H0z M24 6h22v14H24z", timber))}${circle(46, 198, 7, "#ffb938")}${shieldSign(120, 122, "shop", tile)}`,

  /** The treasury for donations: a vault with a great coin. */
  donation: () =>
    `${block(middle, floor, 92, 18, stone)}${block(middle, 196, 78, 66, lighter(stone, 0.12))}${[60, 88, 152, 180].map((x) => path(`M${x - 7} ${194 - Math.abs(x - 120) * 0.26}v-58h14v58z`, x < 120 ? "#f2efe6" : "#b9bccb")).join("")}${roof(middle, 134, 96, 52, "#c9922e")}${circle(120, 168, 26, gold.edge)}${circle(120, 166, 24, gold.light)}${circle(120, 166, 16, gold.dark)}${path(starPath(120, 166, 13), "#fff2c0")}${at(20, 206, `${circle(8, 4, 8, gold.light)}${circle(22, 6, 8, gold.dark)}${circle(15, -6, 8, "#fff2c0")}`)}`,

  /** A pavilion with lanterns and red packets. */
  redPackets: () =>
    `${block(middle, floor, 90, 14, stone)}${stroke("M44 188V120M196 188V120M120 206V132", "#a83a2c", 10)}${path("M14 128Q66 122 120 96Q174 122 226 128Q186 146 120 150Q54 146 14 128z", "#c8402f")}${path("M120 96Q174 122 226 128Q186 146 120 150z", "#96281c")}${path("M48 100Q92 96 120 70Q148 96 192 100Q160 112 120 114Q80 112 48 100z", "#d8543e")}${circle(120, 66, 8, gold.light)}${[70, 170].map((x) => `${stroke(`M${x} 142V152`, gold.light, 3)}<ellipse cx="${x}" cy="166" rx="15" ry="14" fill="#ff5a3e"/>${path(`M${x - 6} 153h12v5h-12zM${x - 6} 175h12v5h-12z`, gold.light)}`).join("")}${at(104, 152, `${path("M0 0h34v46H0z", "#e0352a")}${path("M0 0h34v12q-17 12 -34 0z", "#ff7a5a")}${circle(17, 16, 6, gold.light)}`)}`,

  /** The guardian: a statue between burning bowls. */
  guardian: () =>
    `${block(middle, floor, 88, 16, stone)}${block(middle, 198, 46, 30, lighter(stone, 0.1))}${path("M92 164q-6 -40 12 -52q-10 -26 16 -34q26 8 16 34q18 12 12 52q-28 10 -56 0z", "#8fd0c0")}${path("M120 78q26 8 16 34q18 12 12 52q-14 6 -28 7z", "#4f9a8c")}${path("M60 150Q40 100 70 74Q74 112 98 124zM180 150Q200 100 170 74Q166 112 142 124z", "#bfeee2")}${stroke("M120 166V60", gold.light, 6)}${path("M120 40l10 22h-20z", gold.light)}${circle(111, 98, 3, "#0f3a34")}${circle(129, 98, 3, "#0f3a34")}${[40, 200].map((x) => `${path(`M${x - 14} 176h28l-6 22h-16z`, "#5b667c")}${path(`M${x} 138q16 20 10 38h-20q-8 -16 10 -38z`, "#ff9a3a")}${path(`M${x} 152q8 12 4 24h-8q-4 -12 4 -24z`, "#ffe08a")}`).join("")}`,

  // The colour goes to the strip along the top of the frame; the beams and stones have fixed
  // colours.
  toBuild: () => scaffold(tile),
  toClear: () =>
    `${path("M24 196L40 120L66 130L72 92L108 104L112 206z", slate)}${path("M112 206L108 104L132 128L150 110L168 140L196 146L214 194L140 214z", darker(slate, 0.25))}${path("M66 190V158q12 -16 24 0V198z", "#18212f")}${windows(middle, 168, 70, 1, 1)}${at(160, 206, path("M0 0l10 -18 18 -4 14 16 -6 8z", lighter(stone, 0.1)))}${tree(36, 214, 0.7)}${path("M120 128q20 -10 30 8q-16 16 -34 8z M60 130q-14 8 -10 22q16 -2 18 -14z", "#4fae74")}`,

  /** The castle above the other houses. */
  headquarters: () =>
    `${tower(42, 186, 22, 92, slate)}${tower(198, 186, 22, 92, darker(slate, 0.12))}${cone(42, 96, 28, 44, tile)}${cone(198, 96, 28, 44, darker(tile, 0.12))}${block(middle, floor, 74, 96, lighter(slate, 0.12))}${windows(middle, 150, 74, 1, 3, 18)}${door(middle, floor, 66, "#2a2018")}${block(middle, 120, 42, 46, lighter(slate, 0.22))}${windows(middle, 104, 42, 1, 1, 18)}${roof(middle, 76, 54, 52, tile)}${flag(120, 24, banner, 24)}${flag(42, 54, "#ffb938", 22)}${flag(198, 54, "#ffb938", 22)}${path("M92 128v34l12 -8 12 12V134z", banner)}${shieldSign(150, 150, "guild", banner)}`,
} satisfies Record<string, () => string>;

export type FortressHouse = keyof typeof draw;
/**
 * `Object.keys` returns plain strings, hence the assertion. The names come in the order in which
 * the entries are written. `toBuild` and `toClear` are among them, so a caller that wants finished
 * houses only has to leave them out.
 */
export const fortressHouses = Object.keys(draw) as FortressHouse[];
/**
 * Draws anew on each call and keeps no result. A name from outside the type, such as unchecked
 * data, finds no function and throws.
 */
export const fortressHouse = (name: FortressHouse): Picture => house(draw[name]());
