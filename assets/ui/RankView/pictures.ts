/*
 * Generates the ranking pictures as SVG. Each colour in grounds yields a row background and a
 * ribbon, so the order of that array decides which number a colour gets. The other pictures are
 * single signs, a chest and a base.
 */
import { chestPictures } from "#assets/art/chests.ts";
import { darker, gold, lighter, mix } from "#assets/art/colors.ts";
import { across, at, down, path, stroke } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { places } from "#assets/art/places.ts";
import { sign, signs } from "#assets/art/signs.ts";

/** The base for the hero of a king. */
function step(color: string): Picture {
  // The ellipse is centred at 90 and 22 with radii 80 and 20; its outline adds 2, so it just
  // touches the top edge and nothing is cut off.
  const svg = `<defs>${down("p", [0, mix(color, "#2a1424", 0.45)], [1, "#2a1424", 0])}</defs>${path("M14 22 H166 V110 H14z", "url(#p)")}<ellipse cx="90" cy="22" rx="80" ry="20" fill="${mix(color, "#26395c", 0.35)}" stroke="${color}" stroke-width="4"/>`;
  return { svg, width: 180, height: 112 };
}

/** The backgrounds of the rankings, from the top of the list to the bottom. */
const grounds = [places.rankings, places.recharge, places.guild, places.throne, places.arena];

function back({ color }: { color: string }): Picture {
  const [light, dark] = [mix(color, "#1b2a45", 0.3), mix(color, "#111b30", 0.78)];
  const crown = at(340, 26, stroke(signs.crown, lighter(color, 0.4), 3), 4);
  // The crown and the stripes reach past the rounded plate, so the clip path trims them. The
  // group's opacity multiplies with the stripes' own: 0.16 * 0.45 = 0.072.
  const svg = `<defs>${across("b", [0, light], [0.7, dark], [1, dark])}<clipPath id="c"><rect x="2" y="2" width="540" height="230" rx="16"/></clipPath></defs>
    <rect x="1" y="5" width="542" height="230" rx="17" fill="#000" opacity=".35"/><rect x="2" y="2" width="540" height="230" rx="16" fill="url(#b)"/>
    <g clip-path="url(#c)" opacity=".16">${crown}${path("M0 236 L180 0 H250 L70 236z M100 236 L280 0 H300 L120 236z", "#fff", 'opacity=".45"')}</g>
    <rect x="2" y="2" width="540" height="230" rx="16" fill="none" stroke="${mix(color, "#ffffff", 0.25)}" stroke-width="3"/>`;
  // Equal to the size of NewRankDifItem, so stretching does not distort it.
  return { svg, width: 544, height: 236 };
}

/** The ribbon behind the name of a ranking. */
function titleBack({ color }: { color: string }): Picture {
  // The right end is notched: the edge runs from x 248 in to 228 at half height and out again.
  const svg = `<defs>${across("t", [0, lighter(color, 0.12)], [1, darker(color, 0.25)])}</defs>${path("M2 2 H248 L228 23 L248 44 H2z", "url(#t)")}${path("M2 2 H248 L245 5 H2z", "#fff", 'opacity=".35"')}`;
  return { svg, width: 250, height: 46 };
}

const { boxReady } = chestPictures(gold.dark);

/**
 * The keys are the names that image paths end with. Numbers start at 1, so index 0 gives
 * rankitemback_1 and rankItemtitlebg_1. The two prefixes differ in capitals and must be used
 * exactly so.
 */
export const pictures: Pictures = {
  ...Object.fromEntries(grounds.map((ground, index) => [`rankitemback_${index + 1}`, back(ground)])),
  ...Object.fromEntries(grounds.map((ground, index) => [`rankItemtitlebg_${index + 1}`, titleBack(ground)])),
  boxReady: boxReady!,
  power: sign("fight", gold.light, 5.5),
  stage: sign("flag", gold.light, 5.5),
  step: step(gold.light),
  /** Stands for a place that nobody has yet. */
  unknown: sign("help", "#7f9fd6", 5),
};
