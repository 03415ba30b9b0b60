import { isle } from "./adventures.ts";
import { growth, type Look } from "./growth.ts";
import { around, at, circle, down, path, stroke } from "./marks.ts";
import type { Picture } from "./picture.ts";
import { chance } from "./scenes.ts";

/** The space copy: isles in a dream of turquoise and rose. */

const [width, height] = [640, 1330];
const [turquoise, rose] = ["#2a8fa8", "#f7b4cc"];

const cloud = (x: number, y: number, size: number, alpha: number) =>
  at(x, y, path("M0 0q4 -30 40 -26q22 -34 62 -14q40 -10 48 40z", "#ffffff", `opacity="${alpha}"`), size);

/** Covers the ground of a floor, which is only visible a little. */
export function dreamSky(): Picture {
  const next = chance(5);
  const clouds = Array.from({ length: 9 }, (_, index) =>
    cloud(next() * 620 - 90, 130 + index * 118, 0.7 + next() * 0.9, 0.16 + next() * 0.2),
  );
  const sky = down(
    "s",
    [0, "#10506a", 0.94],
    [0.3, turquoise, 0.84],
    [0.58, "#8fd0d0", 0.8],
    [0.8, rose, 0.84],
  );
  const light = around("l", [0.5, 0.5, 0.5], [0, "#fff4f8", 0.75], [1, "#fff4f8", 0]);
  const svg = `<defs>${sky}${light}</defs><rect width="${width}" height="${height}" fill="url(#s)"/>
    ${circle(320, 330, 300, "url(#l)")}${clouds.join("")}`;
  return { svg, width, height };
}

/** The positions of a floor's monsters. The boss is last. */
export const footholds = [
  [140, 556],
  [500, 556],
  [120, 372],
  [520, 372],
  [320, 250],
] as const;

/** The five isles, and the path of light that leads up to the boss. */
export function dreamIsles(): Picture {
  const look: Look = { color: "#ff9ac4", haze: "#ffffff", share: 0.1 };
  const land = footholds.map(([x, y], index) => {
    const size = index === 4 ? 1.5 : 1.08;
    const plants =
      index === 4
        ? growth("crystals", x - 92, y + 2, 74, look) +
          growth("crystals", x + 96, y + 2, 58, { ...look, color: "#5fe0e8" })
        : growth(index % 2 ? "blossoms" : "crystals", x + (index % 2 ? 64 : -66), y, 38, look);
    return (
      at(x, y + 4, isle(index % 2 ? "#48c4a8" : "#3fbfa4", index % 2 ? "#a87aa8" : "#9a6a9e"), size) + plants
    );
  });
  const way =
    "M190 590Q320 640 450 590M560 540Q640 470 570 400M90 400Q40 480 90 540M470 370Q420 300 380 290M170 370Q220 300 262 290";
  const svg = `${stroke(way, "#ffffff", 16, 'opacity=".16"')}${stroke(way, "#fffbe0", 4, 'opacity=".85" stroke-dasharray="1 15"')}${land.join("")}`;
  return { svg, width, height: 660 };
}

/** The crystal around the boss, as long as its guards are alive. */
export function seal(): Picture {
  const crystal = "M80 4L138 62L126 176L80 216L34 176L22 62z";
  const svg = `<defs>${around("g", [0.5, 0.5, 0.5], [0, "#ff9ad0", 0.7], [1, "#ff9ad0", 0])}${down("c", [0, "#f7d6ff"], [0.5, "#b48af0"], [1, "#5a4ab0"])}</defs>
    ${circle(80, 112, 108, "url(#g)")}${path(crystal, "url(#c)", 'opacity=".92"')}
    ${path("M80 4L138 62L80 84z", "#ffffff", 'opacity=".35"')}${path("M80 4L22 62L80 84z", "#ffffff", 'opacity=".6"')}${path("M80 84L138 62L126 176L80 216z", "#2c2068", 'opacity=".28"')}
    ${stroke(crystal, "#ffffff", 3, 'opacity=".8"')}`;
  return { svg, width: 160, height: 220 };
}
