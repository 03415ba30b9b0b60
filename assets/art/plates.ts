/*
 * Draws the surfaces of an interface as SVG strings, from buttons and panels to bars, flags and
 * full backgrounds. Colours and radii are set into a small drawing, and where a surface may be
 * stretched, slice names the widths at the left, top, right and bottom that keep their size while
 * the middle grows. Corners, shadows and thick edges have to lie inside these widths, and opposite
 * widths must add up to less than the picture. Plates without slice are meant for their own
 * proportions. No state is kept between calls, and gradient ids are unique only within one
 * picture.
 */
import { bad, darker, gold, good, ground, lighter, mix, qualityColors } from "./colors.ts";
import { across, around, down } from "./marks.ts";
import type { Picture } from "./picture.ts";
import { type Sign, sign } from "./signs.ts";

/**
 * The surfaces of the interface: panels, buttons, tabs and bars. Their edges stay the same when they are stretched.
 */

const edges = (size: number): Picture["slice"] => [size, size, size, size];

/**
 * The face runs from light at the top to dark, and edge is the line around it.
 */
export interface ButtonColors {
  light: string;
  dark: string;
  edge: string;
  /**
   * The colour of the strip that shows below the face. A round plate takes the same colours but
   * leaves this one out.
   */
  foot: string;
}

/**
 * The satisfies check demands all four colours of each entry but keeps the exact names, so a
 * misspelt name is still an error where the colours are looked up.
 */
export const buttonColors = {
  gold,
  blue: { light: "#6cb0f2", dark: "#2d6dbd", edge: "#a6d2ff", foot: "#173f73" },
  green: { light: "#62dc9f", dark: "#1f9a62", edge: "#b9f7d6", foot: "#0e5334" },
  red: { light: "#ff8a76", dark: "#d63a2c", edge: "#ffc9bf", foot: "#7c170f" },
  steel: { light: "#45679d", dark: "#263d66", edge: "#86a8dc", foot: "#0f1a31" },
} satisfies Record<string, ButtonColors>;

/** A raised button with a thicker lower edge. */
export function buttonPlate({ light, dark, edge, foot }: ButtonColors, round = 13): Picture {
  const [width, height] = [64, 72];
  // The face ends at 63 and the foot behind it at 69, so 6 units of the foot show as the thick
  // lower edge.
  const face = height - 10;
  // The two stops at 0.47 and 0.53 are close together, which makes a sharp change across the
  // middle instead of a smooth one. The edge line is inset by 2.25, so with half its width of 1.25
  // its outer side falls on 1, just where the face begins.
  const svg = `<defs>${down("f", [0, light], [0.47, mix(light, dark, 0.4)], [0.53, dark], [1, mix(light, dark, 0.55)])}</defs>
<rect x="2" y="9" width="${width - 4}" height="${height - 12}" rx="${round}" fill="#000" opacity=".32"/>
<rect x="1" y="6" width="${width - 2}" height="${height - 9}" rx="${round}" fill="${foot}"/>
<rect x="1" y="1" width="${width - 2}" height="${face}" rx="${round}" fill="url(#f)"/>
<rect x="2.25" y="2.25" width="${width - 4.5}" height="${face - 2.5}" rx="${round - 1}" fill="none" stroke="${edge}" stroke-width="2.5"/>
<path d="M${round} 6 H${width - round}" stroke="#fff" stroke-width="2" opacity=".45" stroke-linecap="round"/>`;
  // With a round of 13 the sides keep 18 each and leave 28 of 64 to stretch. In height 30 and 26
  // are kept and 16 of 72 stretches. The sides follow round, because a corner cut by the stretched
  // part would be distorted.
  return { svg, width, height, slice: [round + 5, 30, round + 5, 26] };
}

/** A dark steel surface for things that belong together. */
export function panel({ line = ground.line, round = 16, glow = false } = {}): Picture {
  const size = 72;
  const svg = `<defs>${down("p", [0, "#22345a"], [1, "#17243e"])}</defs>
<rect x="1" y="5" width="${size - 2}" height="${size - 6}" rx="${round}" fill="#000" opacity=".35"/>
<rect x="2" y="2" width="${size - 4}" height="${size - 8}" rx="${round}" fill="url(#p)" stroke="${line}" stroke-width="${glow ? 3 : 2}"/>
<path d="M${round + 2} 5 H${size - round - 2}" stroke="#fff" stroke-width="1.5" opacity=".16"/>`;
  // The lower width has 6 more than the others for the shadow under the face. Both heights
  // together are 2 × round + 18 and must stay below 72, so round has to be less than 27.
  return { svg, width: size, height: size, slice: [round + 6, round + 6, round + 6, round + 12] };
}

/** A hollow in a panel, for lists, inputs and numbers. */
export function hollow({ round = 12, alpha = 0.55, line = "#2c4169" } = {}): Picture {
  const size = 48;
  // The dark line is near the top, where raised plates have a white one, and this makes the
  // surface look sunken.
  const svg = `<rect x="1" y="1" width="46" height="46" rx="${round}" fill="#0a1122" fill-opacity="${alpha}" stroke="${line}" stroke-width="2"/>
<path d="M${round} 4 H${size - round}" stroke="#000" stroke-width="2" opacity=".4"/>`;
  // The default of 12 keeps 16 on each side and leaves 16 of 48 to stretch. From a round of 20 on,
  // nothing would be left.
  return { svg, width: size, height: size, slice: edges(round + 4) };
}

/** A card for goods, heroes or tasks. A selected one has a golden edge. */
export function card(line = "#46639a", top = "#2a3f69"): Picture {
  const size = 64;
  const svg = `<defs>${down("c", [0, top], [1, "#17243e"])}</defs>
<rect x="1" y="4" width="62" height="59" rx="15" fill="#000" opacity=".4"/>
<rect x="2" y="2" width="60" height="57" rx="14" fill="url(#c)" stroke="${line}" stroke-width="2.5"/>
<path d="M16 5 H48" stroke="#fff" stroke-width="1.5" opacity=".18"/>`;
  // The lower width is 4 larger, since the face ends at 59 and the shadow goes on to 63.
  return { svg, width: size, height: size, slice: [20, 20, 20, 24] };
}

/**
 * The three face colours are the top, middle and bottom of the gradient. A new entry becomes a
 * valid metal for ribbon without further changes.
 */
const ribbonColors = {
  gold: { face: ["#ffd069", "#f8ac36", "#e8821c"], edge: "#ffe9b4", shade: "#9c4f08" },
  steel: { face: ["#4d6da6", "#35528a", "#243a66"], edge: "#a9c6f2", shade: "#101c36" },
} as const;

/** The ribbon behind a dialog's title. */
export function ribbon(metal: keyof typeof ribbonColors): Picture {
  const [width, height] = [120, 76];
  const { face, edge, shade } = ribbonColors[metal];
  const svg = `<defs>${down("r", [0, face[0]], [0.5, face[1]], [1, face[2]])}</defs>
<path d="M0 40 L24 5 H96 L120 40 L96 75 H24z" fill="#000" opacity=".35"/>
<path d="M0 36 L24 1 H96 L120 36 L96 71 H24z" fill="url(#r)"/>
<path d="M7 36 L27 6 H93 L113 36" fill="none" stroke="${edge}" stroke-width="2.5" opacity=".9"/>
<path d="M10 40 L28 66 H92 L110 40" fill="none" stroke="${shade}" stroke-width="2" opacity=".5"/>`;
  // The slanted ends are 24 wide and fit into the fixed 34, so a longer title stretches only the
  // straight part. In height, the strip from 30 to 46 would stretch, and the points of the ribbon
  // at 36 lie in it.
  return { svg, width, height, slice: [34, 30, 34, 30] };
}

/** A tab that is connected to the line below it. */
export function tab(chosen: boolean): Picture {
  const [top, bottom, line] = chosen ? ["#ffc957", "#e8861c", "#ffe6a3"] : ["#2a3f69", "#1a2843", "#46639a"];
  const svg = `<defs>${down("t", [0, top], [1, bottom])}</defs>
<path d="M1.5 60 V15 q0 -13.5 13.5 -13.5 H45 q13.5 0 13.5 13.5 V60z" fill="url(#t)" stroke="${line}" stroke-width="2.5"/>
<path d="M16 5.5 H44" stroke="#fff" stroke-width="1.5" opacity="${chosen ? 0.6 : 0.18}"/>`;
  // Only the top has round corners, which need 18 and 20. The bottom is straight, so 12 is enough
  // there.
  return { svg, width: 60, height: 60, slice: [18, 20, 18, 12] };
}

/** The background of a progress bar. */
export function barTrack(): Picture {
  const svg = `<defs>${down("t", [0, "#0f1a30"], [0.55, "#18264a"], [1, "#3d568a"])}</defs>
<rect x="1" y="1" width="30" height="22" rx="11" fill="url(#t)" stroke="#5f7fb8" stroke-width="2"/>`;
  // The radius of 11 is half the height of 22, so the ends are half circles. They fit into the 12
  // kept on each side, and 8 of the 32 units stretch along the bar.
  return { svg, width: 32, height: 24, slice: [12, 11, 12, 11] };
}

/**
 * The ends are half circles of radius 8 inside fixed widths of 9. Two of these need 18 units, so a
 * shorter bar has no room for both ends at their own size.
 */
export function barFill(color: string): Picture {
  const svg = `<defs>${down("b", [0, lighter(color, 0.45)], [0.45, color], [1, darker(color, 0.28)])}</defs>
<rect width="24" height="16" rx="8" fill="url(#b)"/><path d="M8 4 H16" stroke="#fff" stroke-width="2.5" opacity=".55" stroke-linecap="round"/>`;
  return { svg, width: 24, height: 16, slice: [9, 7, 9, 7] };
}

/** A rounded background for a name or an amount. */
export function pill(line = ground.line, alpha = 0.8): Picture {
  const svg = `<rect x="1" y="1" width="42" height="38" rx="19" fill="#0b1220" fill-opacity="${alpha}" stroke="${line}" stroke-width="2"/>`;
  // The ends are half circles here too: radius 19 in a height of 38. A strip of 4 stretches each
  // way.
  return { svg, width: 44, height: 40, slice: [20, 18, 20, 18] };
}

/** A cell in the colour of a quality. Qualities start at 0. */
export function cellPlate(quality: number): Picture {
  const color = qualityColors[quality];
  const size = 104;
  // The quality colour is strongest in a glow above the middle and again in the frame, while the
  // outer part is nearly black for any quality. Qualities from 4 up also get bright corner pieces,
  // which come last and so cover the frame.
  const svg = `<defs>${around("q", [0.5, 0.36, 0.78], [0, mix(color, "#1b2a45", 0.35)], [0.5, mix(color, "#16223a", 0.74)], [1, "#111b2f"])}</defs>
<rect x="1" y="3" width="102" height="100" rx="14" fill="#000" opacity=".45"/>
<rect x="2" y="1.5" width="100" height="99" rx="13" fill="url(#q)"/>
<path d="M4 78 L100 30 V50 L4 96z" fill="#fff" opacity=".06"/>
<rect x="3.5" y="3" width="97" height="96" rx="12" fill="none" stroke="${color}" stroke-width="4"/>
<rect x="6.5" y="6" width="91" height="90" rx="9" fill="none" stroke="#0a1020" stroke-width="2" opacity=".75"/>
${quality >= 4 ? `<path d="M4 20 V14 q0 -10 10 -10 H20z M100 20 V14 q0 -10 -10 -10 H84z M4 82 V88 q0 10 10 10 H20z M100 82 V88 q0 10 -10 10 H84z" fill="${lighter(color, 0.45)}"/>` : ""}`;
  // The corner pieces reach 20 units in from the edges, so 24 keeps them whole when the cell is
  // stretched.
  return { svg, width: size, height: size, slice: edges(24) };
}

/** Only the frame, to be placed above a hero's picture. */
export function cellFrame(color: string): Picture {
  const svg = `<rect x="2.5" y="2.5" width="59" height="59" rx="13" fill="none" stroke="${color}" stroke-width="4"/>
<rect x="5.5" y="5.5" width="53" height="53" rx="10" fill="none" stroke="#0a1020" stroke-width="2" opacity=".6"/>`;
  return { svg, width: 64, height: 64, slice: edges(18) };
}

/** The light above a prize during a draw. It reaches a little beyond the frame. */
export function prizeLight(width: number, height: number): Picture {
  // The frame is inset by this much on each side, so the size passed in must be 36 larger than the
  // frame: 136 for a frame of 100. The light fades out within that margin.
  const glow = 18;
  const svg = `<defs>${around("l", [0.5, 0.5, 0.5], [0.45, gold.light, 0.85], [1, gold.dark, 0])}</defs><rect width="${width}" height="${height}" fill="url(#l)"/>
    <rect x="${glow}" y="${glow}" width="${width - 2 * glow}" height="${height - 2 * glow}" rx="18" fill="none" stroke="${gold.edge}" stroke-width="7"/>`;
  return { svg, width, height };
}

export function redDot(): Picture {
  const svg = `<defs>${around("d", [0.35, 0.3, 0.8], [0, "#ff9b8f"], [0.55, "#ff3b30"], [1, "#c41f16"])}</defs>
<circle cx="13" cy="14.5" r="11" fill="#000" opacity=".4"/><circle cx="13" cy="13" r="10.5" fill="url(#d)" stroke="#fff" stroke-width="2.5"/>`;
  return { svg, width: 26, height: 28 };
}

/**
 * Both states have the same size and box; the tick is added and the edge colour changed, so
 * switching moves nothing around it.
 */
export function checkBox(on: boolean): Picture {
  const mark = `<path d="M11 23 L20 32 L35 13" fill="none" stroke="${good}" stroke-width="6" stroke-linecap="round" stroke-linejoin="round"/>`;
  const svg = `<rect x="2" y="2" width="42" height="42" rx="10" fill="#0f1a31" stroke="${on ? good : "#9db8e8"}" stroke-width="3"/>${on ? mark : ""}`;
  return { svg, width: 46, height: 46 };
}

/** A flag in the corner of a card: discounts, "new", "in the lineup". */
export function flag(color = bad): Picture {
  // Three corners are round and the lower left one is square.
  const svg = `<defs>${down("g", [0, lighter(color, 0.25)], [1, darker(color, 0.12)])}</defs>
<path d="M1.5 11 q0 -9.5 9.5 -9.5 H37 q9.5 0 9.5 9.5 V23 q0 9.5 -9.5 9.5 H1.5z" fill="url(#g)" stroke="#fff" stroke-opacity=".75" stroke-width="2"/>`;
  return { svg, width: 48, height: 34, slice: [14, 14, 14, 14] };
}

/** The background of messages that rise in the middle of the screen. */
export function toastPlate(): Picture {
  const fade = `${across("h", [0, "#0b1220", 0], [0.2, "#0b1220", 0.92], [0.8, "#0b1220", 0.92], [1, "#0b1220", 0])}
${across("l", [0, gold.light, 0], [0.5, gold.light, 0.9], [1, gold.light, 0])}`;
  // Both lines are in one path, which gives it a box 54 high. A single level line has a box
  // without height, and SVG paints no gradient that is measured by such a box.
  const svg = `<defs>${fade}</defs><rect width="400" height="56" fill="url(#h)"/><path d="M0 1 H400 M0 55 H400" stroke="url(#l)" stroke-width="2"/>`;
  return { svg, width: 400, height: 56 };
}

/** A round button with a sign. */
export function roundPlate({ light, dark, edge }: ButtonColors): Picture {
  const svg = `<defs>${down("o", [0, light], [1, dark])}</defs><circle cx="30" cy="32" r="27" fill="#000" opacity=".35"/>
<circle cx="30" cy="29" r="27" fill="url(#o)" stroke="${edge}" stroke-width="3"/><path d="M16 14 q14 -11 28 0" stroke="#fff" stroke-width="2.5" fill="none" opacity=".5" stroke-linecap="round"/>`;
  // There is no slice, because stretching would turn the circle into an oval.
  return { svg, width: 60, height: 62 };
}

/** A square background for the signs at the edge of the home screen. */
export function signPlate(): Picture {
  const svg = `<defs>${down("s", [0, "#31508a"], [1, "#182641"])}</defs><rect x="2" y="5" width="60" height="59" rx="18" fill="#000" opacity=".4"/>
<rect x="2" y="2" width="60" height="59" rx="18" fill="url(#s)" stroke="#6f93d0" stroke-width="2.5"/><path d="M18 6 H46" stroke="#fff" stroke-width="2" opacity=".22"/>`;
  return { svg, width: 64, height: 66, slice: [24, 24, 24, 26] };
}

/** The background of full screens: deep blue with a light from above. */
export function screenGround(): Picture {
  // The centre of the light is at a tenth of the height, so the screen is brightest near the top
  // and darkens downwards.
  const svg = `<defs>${around("n", [0.5, 0.1, 0.95], [0, "#35528a"], [0.42, "#18263f"], [1, "#0b1220"])}</defs>
<rect width="160" height="284" fill="url(#n)"/>`;
  // Only the rim is fixed, because a stretched rim would be transparent.
  return { svg, width: 160, height: 284, slice: edges(2) };
}

/** An empty place for equipment, with its sign. */
export const place = (marks: Sign): Picture => ({
  svg: `<rect x="3" y="2" width="90" height="90" rx="14" fill="#0f1a30" fill-opacity=".88" stroke="#46639a" stroke-width="2.5"/><g opacity=".55" transform="translate(19 18) scale(1.2)">${sign(marks, "#8fb2ea").svg}</g>`,
  width: 96,
  height: 96,
});

/** A sheet of paper for coloured text. */
export const paper: Picture = {
  svg: `<defs>${down("p", [0, "#fbf2dd"], [1, "#e9d9b5"])}</defs><rect x="1" y="3" width="46" height="44" rx="9" fill="#000" opacity=".35"/>
    <rect x="1.5" y="1.5" width="45" height="43" rx="9" fill="url(#p)" stroke="#c9ad74" stroke-width="2"/>`,
  width: 48,
  height: 48,
  slice: [12, 12, 12, 14],
};
