import { bust } from "#assets/art/bust.ts";
import { type Camp, heroLook } from "#assets/art/heroLook.ts";
import { around, at, circle, down, path, stroke } from "#assets/art/marks.ts";
import type { Picture } from "#assets/art/picture.ts";
import { scene, scenes } from "#assets/art/scenes.ts";
import { eveningCity, titleScene } from "#assets/art/title.ts";
import type { Stance } from "#assets/media/skeletons/figure/stance.ts";
import { standing } from "#assets/media/skeletons/figure/still.ts";
import { speakers } from "#assets/tables/tutorial/speakers.ts";
import type { Resources } from "./resources.ts";

/** The pictures for new players. */

const lookOf = (hero: number) => heroLook(hero, Math.floor(hero / 10_000) as Camp);

/** The characters who talk to the player. The text covers the part below the chin. */
function half(hero: number): Picture {
  const { svg } = bust(lookOf(hero), { ground: false });
  return { svg: at(66, 0, svg, 2.5), width: 400, height: 386 };
}

// The comic about the day on which the sky broke

const figure = (hero: number, x: number, y: number, size: number, stance: Partial<Stance> = {}) =>
  `<g transform="translate(${x} ${y}) scale(${size} ${Math.abs(size)})">${standing(lookOf(hero), stance)}</g>`;

/** A panel of the comic with a white edge. Its content is cut at the edge. */
function panel(name: string, width: number, height: number, marks: string): Picture {
  const inner = `x="5" y="5" width="${width - 10}" height="${height - 10}" rx="6"`;
  const svg = `<clipPath id="${name}"><rect ${inner}/></clipPath><rect width="${width}" height="${height}" rx="10" fill="#f2f6ff"/>
<g clip-path="url(#${name})">${marks}</g>`;
  return { svg, width, height };
}

const title = titleScene().svg;
const wasteland = scene(scenes.dusk, 5).svg;

/** The rift in the sky. */
const rift = (x: number, y: number, size: number) =>
  at(
    x,
    y,
    `<defs>${around("rift", [0.5, 0.5, 0.5], [0, "#ffe3f2"], [0.25, "#ff5fa0", 0.9], [0.6, "#8a2be2", 0.5], [1, "#3a0f6a", 0])}</defs>
${circle(0, 0, 190, "url(#rift)")}${path("M-14 -150 L10 -60 L-8 -40 L22 30 L2 50 L16 150 L-18 60 L0 34 L-30 -30 L-10 -56z", "#fff")}`,
    size,
  );

/** The monsters that come out of it: eyes in the dark, above claws. */
const shadow = (x: number, y: number, size: number) =>
  at(
    x,
    y,
    `${path("M-130 90 Q-150 -40 -70 -90 L-92 -150 L-36 -108 Q0 -122 36 -108 L92 -150 L70 -90 Q150 -40 130 90z", "#150a26")}
${path("M-62 -44 L-18 -26 L-58 -16z M62 -44 L18 -26 L58 -16z", "#ff4a6a")}${path("M-40 20 L-28 44 L-14 20 L0 46 L14 20 L28 44 L40 20 Q0 6 -40 20z", "#ff9ab0")}`,
    size,
  );

const rays = (x: number, y: number) =>
  Array.from({ length: 14 }, (_, index) =>
    at(x, y, path("M-7 0 L-34 -700 H34 L7 0z", "#ffe6a3", 'opacity=".16"'), 1, index * 26),
  ).join("");

const dusk = (id: string) =>
  `<defs>${down(id, [0, "#2a0f4a", 0.85], [0.6, "#6a1f5a", 0.35], [1, "#1a0a2a", 0.6])}</defs><rect width="700" height="700" fill="url(#${id})"/>`;

const panels = {
  // A peaceful evening in the city
  30: panel("evening", 336, 147, at(-5, -156, eveningCity(), 0.462)),
  // The sky breaks
  31: panel("breaks", 190, 138, at(-60, -190, wasteland, 0.5) + dusk("d1") + rift(95, 62, 0.42)),
  // The beasts of the abyss
  29: panel(
    "beasts",
    606,
    234,
    at(0, -330, wasteland, 0.95) +
      dusk("d2") +
      rift(300, 40, 0.9) +
      shadow(120, 180, 0.8) +
      shadow(490, 176, 0.9) +
      shadow(305, 172, 1.05),
  ),
  // The heroes who fight against them
  28: panel(
    "stand",
    560,
    287,
    `<rect width="560" height="287" fill="#b4531e"/>${rays(280, 330)}${stroke("M-10 268 Q280 236 570 268 V300 H-10z", "#3a1c00", 8)}${path("M-10 268 Q280 236 570 268 V300 H-10z", "#5c2a0a")}` +
      figure(10506, 110, 262, 0.88) +
      figure(20509, 440, 262, -0.88) +
      figure(10510, 286, 274, 0.95, { arm: 215, reach: 0.9, blade: -100, foot: -24, farFoot: 22 }),
  ),
};

/** The tall picture, from the broken sky down to the city. */
function panorama(): Picture {
  const night = down("pf", [0, "#12061f"], [0.58, "#2a0f4a"], [0.8, "#1a1238"], [1, "#0e1736", 0]);
  const fade = `<defs>${night}</defs><rect width="640" height="1000" fill="url(#pf)"/>`;
  const svg = at(-55, 800, title) + fade + rift(330, 420, 1.5);
  return { svg, width: 640, height: 2200 };
}

export const resources: Resources = {
  ...Object.fromEntries(Object.values(speakers).map((hero) => [`half${hero}_png`, half(hero)])),
  ...Object.fromEntries(
    Object.entries(panels).map(([name, picture]) => [`guideCartoon${name}_png`, picture]),
  ),
  guidePanorama_jpg: panorama(),
};
