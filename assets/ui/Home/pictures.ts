/*
 * Draws the pictures of the home screen as SVG and gathers them in one map. Layouts refer to an
 * entry as "Home/" and its key. Bars, plates and shades are drawn here, while the city, the
 * buildings and the signs come from the shared art modules. `groundTop` is exported because the
 * city must place the ground at the same height at which its picture is cut.
 */
import { building, buildings } from "#assets/art/buildings.ts";
import { cityGround, cityMountains, citySky, cloud, hills } from "#assets/art/city.ts";
import { gold, ground, lighter, magic } from "#assets/art/colors.ts";
import { down } from "#assets/art/marks.ts";
import { type Picture, type Pictures, shown } from "#assets/art/picture.ts";
import { type ButtonColors, buttonColors } from "#assets/art/plates.ts";
import { sign, type Sign } from "#assets/art/signs.ts";

/**
 * `from` and `to` are the opacities at the top and at the bottom. The colour changes only
 * downwards, so 8 pixels of width are enough for a bar of any width.
 */
const fade = (from: number, to: number): Picture => ({
  svg: `<defs>${down("f", [0, ground.ink, from], [1, ground.ink, to])}</defs><rect width="8" height="120" fill="url(#f)"/>`,
  width: 8,
  height: 120,
  slice: [3, 0, 3, 0],
});

/** The bottom bar. Its upper edge is light. */
function bar(): Picture {
  // The light edge is 3 pixels high with a dark line of 2 below it. They keep this height because
  // the bar is used at its full 118.
  const svg = `<defs>${down("b", [0, "#26395c"], [0.18, "#1a2843"], [1, "#0b1220"])}</defs><rect width="16" height="118" fill="url(#b)"/><rect width="16" height="3" fill="#5a7fc0"/><rect y="3" width="16" height="2" fill="#000" opacity=".4"/>`;
  return { svg, width: 16, height: 118, slice: [4, 0, 4, 0] };
}

/** The raised button of a page in the bottom bar. */
function raised({ light, dark, edge, foot }: ButtonColors): Picture {
  // The coloured shape runs down to 140 in a picture 136 high, so its lower outline is cut off and
  // the button seems to grow out of the bar.
  const svg = `<defs>${down("r", [0, light], [0.4, dark], [1, foot])}</defs>
<path d="M0 136V20q0 -19 19 -19H73q19 0 19 19V136z" fill="#000" opacity=".35"/>
<path d="M2 140V20q0 -17 17 -17H73q17 0 17 17V140z" fill="url(#r)" stroke="${edge}" stroke-width="3"/><path d="M20 8H72" stroke="#fff" stroke-width="2" opacity=".5" stroke-linecap="round"/>`;
  return { svg, width: 92, height: 136 };
}

function vipPlate(): Picture {
  const svg = `<defs><linearGradient id="v"><stop stop-color="#7b4ff0"/><stop offset="1" stop-color="#f0559a"/></linearGradient></defs>
<rect y="2" width="48" height="32" rx="11" fill="#000" opacity=".35"/><rect x="1" y="1" width="46" height="30" rx="10" fill="url(#v)" stroke="${lighter(magic, 0.55)}" stroke-width="2"/>`;
  // The slices of 14 are wider than the corner radius of 11, so the corners keep their shape. From
  // 48 to 82 only the middle grows, from 20 to 54.
  return { svg, width: 48, height: 34, slice: [14, 14, 14, 14] };
}

/** A channel's colour behind its name in the chat. */
const tag = (): Picture => ({
  svg: `<rect width="30" height="24" rx="7" fill="#fff"/>`,
  width: 30,
  height: 24,
  slice: [9, 9, 9, 9],
});

/** The signs of the bottom bar. They are coloured where they are used. */
const pages: Sign[] = ["home", "hero", "bag", "fight", "tower", "cup", "guild"];

/**
 * Keeps the literal type of the names, so `draw` accepts exactly the names in the list.
 */
const named = <Name extends string>(names: readonly Name[], draw: (name: Name) => Picture): Pictures =>
  Object.fromEntries(names.map((name) => [name, draw(name)]));

/** The top of the ground's picture. Above it is only sky. */
export const groundTop = hills - 40;

/**
 * Buildings, plates and signs share one set of keys. A later entry replaces an earlier one of the
 * same name without an error.
 */
export const pictures: Pictures = {
  sky: shown(citySky(), 0.6),
  mountains: shown(cityMountains(), 0.7),
  ground: shown(cityGround(), 0.8, groundTop),
  cloud: shown(cloud(), 0.8),
  ...named(buildings, (name) => shown(building(name), 200 / 240)),

  topShade: fade(0.85, 0),
  bar: bar(),
  raisedGold: raised(buttonColors.gold),
  raisedBlue: raised(buttonColors.blue),
  vipPlate: vipPlate(),
  tag: tag(),
  ...named(pages, (name) => sign(name)),
  power: sign("fight", gold.light, 5.5),
  menu: sign("menu", "#ffe1a0"),
  story: sign("book", "#ffe1a0"),
  module: sign("unlock", "#ffe1a0"),
  bond: sign("heart", "#ff9ab0"),
  gift: sign("gift", "#ffd36a"),
  fold: sign("up", "#ffe1a0", 6),
  unfold: sign("down", "#ffe1a0", 6),
};
