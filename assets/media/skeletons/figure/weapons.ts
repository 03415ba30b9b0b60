/*
 * Builds the SVG pictures of a weapon in the hero's colour. `armsOf` picks a builder from a table,
 * and the builder returns the picture together with its tip. The `joint` of a picture is the point
 * that lies in the hand, and the tip is measured from there, with y growing downward, so a
 * negative y is above the hand. Sword, shield and bow go through helper functions, which draw the
 * same shape for another length or pull.
 */
import { darker, gold, lighter } from "#assets/art/colors.ts";
import type { HeroLook, Weapon } from "#assets/art/heroLook.ts";
import type { Part, Parts } from "../sheet.ts";

/**
 * The materials keep these colours for every hero. The hero's own colour reaches the drawings
 * through the argument of the builders.
 */
const wood = "#8a5a34";
const woodLight = "#b27a48";
const steel = "#dfe9fb";
const steelShade = "#93a9d0";
const iron = "#4d5f88";
const ironLight = "#8799c4";

interface Arms {
  /** Points to the right, starting at the hand. */
  weapon: Part;
  /** The tip, relative to the hand. Magic collects there, and projectiles start there. */
  tip: readonly [x: number, y: number];
  /** Further pictures, like a drawn bow or a shield for the other hand. */
  more?: Parts;
}

export function armsOf({ weapon, color }: HeroLook): Arms {
  return arms[weapon](color);
}

/**
 * The entries are functions because the colour is known only at the call. This also allows them to
 * use `shield`, a const that gets its value further down: it is read when `armsOf` runs, so
 * `armsOf` must not be called while this module is still loading.
 */
const arms: Record<Weapon, (color: string) => Arms> = {
  // The tip does not follow from the length. With 92 the drawn point is 102 from the joint, 14
  // beyond the tip at 88; the shorter blade below keeps that gap with 84 and 70. Change both
  // numbers together.
  sword: (color) => ({ weapon: sword(color, 92), tip: [88, 0] }),
  shield: (color) => ({ weapon: sword(color, 74), tip: [70, 0], more: { shield: shield(color) } }),
  axe: (color) => ({
    tip: [72, -8],
    weapon: {
      width: 110,
      height: 66,
      joint: [24, 40],
      svg: `<path d="M6 40 H100" stroke="${wood}" stroke-width="9" stroke-linecap="round"/>
        <path d="M14 40 h22" stroke="${darker(color)}" stroke-width="11"/>
        <path d="M72 36 Q66 14 52 6 Q80 -4 104 8 Q98 18 96 36z" fill="${steel}"/>
        <path d="M52 6 Q80 -4 104 8 L101 14 Q80 4 57 10z" fill="#fff"/>
        <path d="M72 46 L76 62 L92 62 L96 46z" fill="${steelShade}"/><path d="M70 34 h28 v14 h-28z" fill="${color}"/>`,
    },
  }),
  // Joint 70 plus tip 118 gives 188, exactly the x of the drawn point.
  spear: (color) => ({
    tip: [118, 0],
    weapon: {
      width: 190,
      height: 36,
      joint: [70, 18],
      svg: `<path d="M4 18 H150" stroke="${wood}" stroke-width="8" stroke-linecap="round"/>
        <path d="M56 18 h30" stroke="${woodLight}" stroke-width="9"/>
        <path d="M146 18 L152 4 L188 18 L152 32z" fill="${steel}"/><path d="M146 18 H188 L152 32z" fill="${steelShade}"/>
        <path d="M146 18 Q138 34 122 32 Q130 24 128 18 Q130 10 122 4 Q138 4 146 18z" fill="${color}"/>`,
    },
  }),
  // Joint 64 plus tip 88 gives 152, inside the orb, whose centre is at 150.
  staff: (color) => ({
    tip: [88, 0],
    weapon: {
      width: 170,
      height: 44,
      joint: [64, 22],
      svg: `<path d="M4 22 H132" stroke="${wood}" stroke-width="9" stroke-linecap="round"/>
        <path d="M52 22 h24" stroke="${gold.light}" stroke-width="10"/>
        <path d="M126 22 Q132 2 158 4 M126 22 Q132 42 158 40" stroke="${gold.light}" stroke-width="7" stroke-linecap="round" fill="none"/>
        <circle cx="150" cy="22" r="15" fill="${color}"/><circle cx="150" cy="22" r="15" fill="#fff" opacity=".25"/>
        <circle cx="145" cy="17" r="5" fill="#fff" opacity=".9"/>`,
    },
  }),
  // Both pictures have the same size and joint, so the grip stays in place when one replaces the
  // other.
  bow: (color) => ({
    tip: [34, 0],
    // The far hand holds it, and the near hand draws the string.
    weapon: bow(color, 0),
    more: { bowDrawn: bow(color, 40) },
  }),
  // Seen from the corner of the picture, the tip is at (74, 14), inside the steel muzzle.
  pistol: (color) => ({
    tip: [58, -14],
    weapon: {
      width: 78,
      height: 48,
      joint: [16, 28],
      svg: `<path d="M8 14 H32 L25 46 H4z" fill="${iron}"/><path d="M3 4 H68 V23 H3z" fill="${ironLight}"/>
        <path d="M3 15 H68 V23 H3z" fill="${iron}"/><path d="M30 4 h22 v8 h-22z" fill="${color}"/>
        <path d="M64 2 h12 v18 h-12z" fill="${steel}"/><path d="M32 23 q2 12 -7 13" stroke="${iron}" stroke-width="4" fill="none"/>`,
    },
  }),
  rifle: (color) => ({
    tip: [102, -12],
    weapon: {
      width: 152,
      height: 58,
      joint: [44, 30],
      svg: `<path d="M2 14 L40 8 V28 L6 42z" fill="${wood}"/><path d="M36 7 H106 V28 H36z" fill="${ironLight}"/>
        <path d="M36 19 H106 V28 H36z" fill="${iron}"/><path d="M102 10 H144 V22 H102z" fill="${iron}"/>
        <path d="M136 7 h14 v18 h-14z" fill="${steel}"/><path d="M46 26 L61 26 L54 52 L41 52z" fill="${iron}"/>
        <path d="M76 28 h16 l-4 28 h-14z" fill="${darker(color, 0.2)}"/><path d="M48 0 h32 v8 h-32z" fill="${iron}"/>
        <path d="M66 11 h34 v7 h-34z" fill="${color}"/>`,
    },
  }),
};

function sword(color: string, length: number): Part {
  // The blade starts at x = 26, and this is its point. For a length of 92 it is 118, so the
  // picture is 120 wide and the blade narrows from 102 on.
  const end = 26 + length;
  return {
    width: end + 2,
    height: 36,
    joint: [16, 18],
    svg: `<path d="M4 18 H26" stroke="${wood}" stroke-width="9" stroke-linecap="round"/>
      <path d="M26 9 H${end - 16} L${end} 18 L${end - 16} 27 H26z" fill="${steel}"/>
      <path d="M26 18 H${end} L${end - 16} 27 H26z" fill="${steelShade}"/>
      <path d="M25 3 h8 v30 h-8z" fill="${gold.light}"/><circle cx="29" cy="18" r="5" fill="${color}"/>`,
  };
}

/**
 * Later shapes cover earlier ones: the gold shape stays visible as a rim, and the darker half lies
 * over the left of the coloured face.
 */
const shield = (color: string): Part => ({
  width: 62,
  height: 76,
  joint: [28, 36],
  svg: `<path d="M31 2 Q46 10 60 10 Q62 52 31 74 Q0 52 2 10 Q16 10 31 2z" fill="${gold.light}"/>
    <path d="M31 9 Q43 15 54 16 Q54 48 31 66 Q8 48 8 16 Q19 15 31 9z" fill="${color}"/>
    <path d="M31 9 V66 Q8 48 8 16 Q19 15 31 9z" fill="${darker(color, 0.25)}"/>
    <path d="M31 24 l6 12 -6 14 -6 -14z" fill="${gold.edge}"/>`,
});

/** A bow. The origin is the grip. `pull` is how far the string is drawn. */
function bow(color: string, pull: number): Part {
  // The x at which the string is held. At pull 0 it is 52, level with the string's ends, so the
  // string is straight; at 40 it is 12. The feathers reach 8 further left, so a pull above 44
  // would leave the picture.
  const middle = 52 - pull;
  // Only a drawn bow has an arrow. Its back end follows the string, while its head stays at 98.
  const arrow = pull
    ? `<path d="M${middle} 66 H86" stroke="${woodLight}" stroke-width="5"/><path d="M82 57 L98 66 L82 75z" fill="${steel}"/>
      <path d="M${middle} 66 l-8 -7 h10 l8 7 -8 7 h-10z" fill="${lighter(color, 0.4)}"/>`
    : "";
  // The ends of the bow move back by 6 when it is drawn. The string's ends are derived from the
  // same value and stay attached.
  const bend = pull ? 52 : 58;
  return {
    width: 100,
    height: 132,
    joint: [68, 66],
    svg: `<path d="M${bend - 6} 6 L${middle} 66 L${bend - 6} 126" stroke="#f4f8ff" stroke-width="2.5" fill="none"/>${arrow}
      <path d="M${bend - 8} 4 Q${bend + 2} 22 66 34 Q74 66 66 98 Q${bend + 2} 110 ${bend - 8} 128" stroke="${woodLight}" stroke-width="9" stroke-linecap="round" fill="none"/>
      <path d="M68 52 Q71 66 68 80" stroke="${color}" stroke-width="12" fill="none"/>`,
  };
}
