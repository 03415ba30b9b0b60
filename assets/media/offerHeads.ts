/*
 * Composes wide banners for offer pages, one for each entry of `heads`. `head` layers a landscape,
 * rays of light and a dark veil inside a rounded frame, then puts heroes and goods in front. Two
 * clips divide the work: one holds the land inside the frame, the other lets the figures rise
 * above it but still trims them at the bottom. The entry's key becomes part of the resource name.
 */
import { bust } from "#assets/art/bust.ts";
import { gold } from "#assets/art/colors.ts";
import { heroLook } from "#assets/art/heroLook.ts";
import { chest, gem, giftBox, ingot, pouch, scroll } from "#assets/art/items/goods.ts";
import { across, at, path } from "#assets/art/marks.ts";
import type { Picture } from "#assets/art/picture.ts";
import { scene, scenes } from "#assets/art/scenes.ts";
import type { Resources } from "./resources.ts";

/** The pictures above pages with offers: a land, heroes and goods. The text is on the left. */
interface Head {
  land: keyof typeof scenes;
  /** One or several heroes side by side. */
  heroes?: readonly number[];
  /** From left to right. */
  goods?: readonly string[];
}

const [width, height] = [604, 212];
/** Heroes may reach beyond the edge of the land. */
const top = 26;
/**
 * The horizontal centre of both the heroes and the rays, right of the space for the text.
 */
const middle = 448;

const heads: Record<string, Head> = {
  day: { land: "desert", heroes: [10_407], goods: [scroll("#ff8a3c", "sun"), giftBox("#e2574c")] },
  card: { land: "moon", heroes: [30_505], goods: [ingot("#ffb938"), scroll("#4a8fe0", "calendar")] },
  fund: { land: "snow", heroes: [30_405], goods: [] },
  week: { land: "coast", heroes: [20_403], goods: [giftBox("#3fa98c"), chest("#4a8fe0")] },
  month: { land: "crystal", heroes: [40_511], goods: [chest("#8f6cf0"), giftBox("#e0559a")] },
  newcomer: { land: "meadow", heroes: [10_201], goods: [giftBox("#ff8a3c"), scroll("#3ecf8e", "hero")] },
  sale: { land: "volcano", heroes: [20_510], goods: [pouch("#c4513f"), chest("#ff8a3c")] },
  server: { land: "metropolis", heroes: [10_405], goods: [giftBox("#4aa8ff"), gem("#4fd2ff")] },
  everybody: { land: "forest", heroes: [50_402, 30_504, 10_510], goods: [] },
  days: { land: "dusk", heroes: [30_508], goods: [ingot("#ffb938"), scroll("#3ecf8e", "calendar")] },
  total: { land: "temple", heroes: [30_511], goods: [ingot("#ffb938"), chest("#ff8a3c")] },
  // The pages of a theme. They add the theme's hero themselves
  themeGifts: { land: "lanterns" },
  themeRebate: { land: "temple" },
  themeShop: { land: "desert" },
};

function head({ land, heroes = [], goods = [] }: Head, seed: number): Picture {
  const size = heroes.length > 1 ? 1.3 : 1.6;
  const people = heroes.map((id, index) => {
    // Spreads the heroes evenly around `middle`: three stand at 336, 448 and 560, and a single one
    // exactly at 448.
    const x = middle + (index - (heroes.length - 1) / 2) * 112;
    // The offsets treat a bust as 128 units wide and high, so `x` is its centre and its lower edge
    // stays 3 above the bottom. A single hero at 1.6 starts at y 4.2, above the land's edge at 26.
    return at(x - 64 * size, height - 3 - 128 * size, bust(heroLook(id), { ground: false }).svg, size);
  });
  const [left, right] = goods;
  // Only the first two goods are shown. A missing one stays undefined here and is filtered out
  // before the parts are joined.
  const things = [left && at(328, 124, left, 0.85, -6), right && at(506, 122, right, 0.9, 6)];
  const rays = Array.from({ length: 14 }, (_, index) => {
    // A turn of 0 points straight up, and growing turns go clockwise. The first ray runs from 448
    // 110 to 406 -308 and 490 -308. The gradient fades out at radius 300, so the ends at 420 are
    // not seen.
    const end = (turn: number) =>
      `${(middle + 420 * Math.sin(turn)).toFixed(0)} ${(110 - 420 * Math.cos(turn)).toFixed(0)}`;
    const turn = (2 * Math.PI * index) / 14;
    return `M${middle} 110L${end(turn - 0.1)} ${end(turn + 0.1)}z`;
  });
  const edge = `x="2" y="${top}" width="${width - 4}" height="${height - top - 2}" rx="16"`;
  // The clip `foot` begins at y -60, so it never cuts a head, and only its lower corners are
  // round.
  const svg = `<defs><clipPath id="edge"><rect ${edge}/></clipPath><clipPath id="foot">${path(`M0 -60H${width}V${height - 18}Q${width} ${height - 2} ${width - 18} ${height - 2}H18Q0 ${height - 2} 0 ${height - 18}z`, "#fff")}</clipPath>
    <radialGradient id="rays" gradientUnits="userSpaceOnUse" cx="${middle}" cy="110" r="300"><stop stop-color="#fff6d0" stop-opacity=".7"/><stop offset="1" stop-color="#fff6d0" stop-opacity="0"/></radialGradient>
    ${across("veil", [0, "#0b1220", 0.82], [0.35, "#0b1220", 0.55], [0.62, "#0b1220", 0])}</defs>
    <g clip-path="url(#edge)">${at(0, -330, scene(scenes[land], seed).svg, 0.95)}${path(rays.join(""), "url(#rays)")}<rect width="${width}" height="${height}" fill="url(#veil)"/></g>
    <rect ${edge} fill="none" stroke="${gold.dark}" stroke-width="3"/><g clip-path="url(#foot)">${people.join("")}${things.filter(Boolean).join("")}</g>`;
  return { svg, width, height };
}

/**
 * The seed comes from the position in `heads`, so an entry inserted in the middle changes the
 * seeds of those after it.
 */
export const resources: Resources = Object.fromEntries(
  Object.entries(heads).map(([name, source], index) => [`offer_head_${name}_png`, head(source, index + 1)]),
);
