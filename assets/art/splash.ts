/*
 * Composes two pictures from ready parts: the loading screen, with heroes in front of the dusk
 * land, and the badge with wings, shield and crown. In both, parts are put together from back to
 * front, so the order of the strings decides what covers what.
 */
import { bust } from "./bust.ts";
import { gold, lighter } from "./colors.ts";
import { type Camp, heroLook } from "./heroLook.ts";
import { around, at, circle, down, path, starPath, stroke } from "./marks.ts";
import type { Picture } from "./picture.ts";
import { scene, scenes } from "./scenes.ts";
import { signs } from "./signs.ts";

/** The heroes on the first picture: number, place and size, from the last row to the first. */
const crowd = [
  [20303, 18, 330, 2.1],
  [60402, 352, 330, 2.1],
  [40305, 186, 250, 2.15],
  [50305, -66, 500, 2.5],
  [30505, 386, 500, 2.5],
  [10511, 118, 470, 3.2],
] as const;

/** Shown while the game loads. Its lower part is dark, for the bar and the words. */
export function loadingPicture(): Picture {
  const { svg, width, height } = scene(scenes.dusk, 4);
  const heroes = crowd.map(([hero, x, y, scale], index) => {
    // The first digit of a five-digit hero number is the camp: 20303 / 10000, rounded down, gives
    // 2.
    const look = heroLook(hero, Math.floor(hero / 10_000) as Camp);
    // Continues the clothes below the bust. It is placed behind the bust, whose lower edge would
    // otherwise end in the air.
    const body = path("M2 127H124V200H2z", lighter(look.cloth, 0.1));
    const portrait = body + bust(look, { ground: false }).svg;
    // The first three entries are the back rows. The opacity belongs to the whole group, so the
    // body doesn't shine through the bust.
    const haze = index < 3 ? 0.86 : 1;
    return `<g opacity="${haze}">${at(x, y, portrait, scale)}</g>`;
  });
  // These ids must differ from those that scene() already uses in the same picture. The night
  // reaches 94 percent after 30 percent of its height, at about y 847.
  const light = `<defs>${around("halo", [0.5, 0.5, 0.5], [0, "#ffe0a0", 0.75], [1, "#ff9a5a", 0])}${down("night", [0, "#0b1220", 0], [0.3, "#0b1220", 0.94], [1, "#0b1220"])}</defs>`;
  return {
    svg: `${svg}${light}${circle(320, 560, 400, "url(#halo)")}${heroes.join("")}<rect y="640" width="${width}" height="${height - 640}" fill="url(#night)"/>`,
    width,
    height,
  };
}

/** The badge over the game's name. */
export function logo(color: string): Picture {
  const wing = "M0 0Q-40 -64 -128 -74Q-122 -44 -98 -36Q-108 -14 -78 -10Q-80 12 -50 12Q-46 30 -12 30z";
  const feathers = `${path(wing, gold.light)}${path("M0 0Q-46 -30 -98 -36Q-108 -14 -78 -10Q-80 12 -50 12Q-46 30 -12 30z", gold.dark)}`;
  const shield = "M180 26L246 48V104Q246 162 180 188Q114 162 114 104V48z";
  // The same feathers are used twice, the second time mirrored. The offsets 128 and 232 add up to
  // the width of 360, so the wings are symmetrical around the shield at 180.
  const svg = `<defs>${down("face", [0, color], [1, "#16223a"])}</defs>${at(128, 96, feathers)}<g transform="translate(232 96) scale(-1 1)">${feathers}</g>
    ${at(0, 6, path(shield, "#0b1220", 'opacity=".5"'))}${path(shield, gold.light)}${path("M180 38L235 57V104Q235 153 180 175Q125 153 125 104V57z", "url(#face)")}${path("M180 38L235 57V104Q235 153 180 175z", "#000", 'opacity=".18"')}
    ${at(139, 66, stroke(signs.fight, "#fff6dc", 5), 1.7)}${path("M142 34L136 -2L160 14L180 -10L200 14L224 -2L218 34Q180 18 142 34z", gold.light)}${path("M180 -10L200 14L224 -2L218 34Q200 26 180 25z", gold.dark)}${circle(180, 14, 6, "#ff5a4e")}${path(starPath(180, 200, 13), gold.edge)}`;
  // The crown reaches up to y -10, so everything moves down by 14 to stay inside the picture.
  return { svg: at(0, 14, svg), width: 360, height: 230 };
}
