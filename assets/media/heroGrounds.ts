import { campColors } from "#assets/art/colors.ts";
import { around, at, down, path } from "#assets/art/marks.ts";
import type { Picture } from "#assets/art/picture.ts";
import { type Scene, scene, scenes } from "#assets/art/scenes.ts";
import type { Resources } from "./resources.ts";

/** The backgrounds of single heroes, by camp. */
export const heroPlaces = ["metropolis", "coast", "temple", "forest", "volcano", "moon"] as const;

/** A stone stage with light in the camp's colour. */
export function stageOf(color: string): Picture {
  const svg = `<defs>${around("g", [0.5, 0.5, 0.5], [0, color, 0.75], [0.55, color, 0.3], [1, color, 0])}${down("t", [0, "#5a6d95"], [1, "#34456b"])}${down("s", [0, "#26395c"], [1, "#111b30"])}</defs>
    <ellipse cx="210" cy="66" rx="210" ry="62" fill="url(#g)"/>${path("M50 62 V84 Q50 118 210 118 Q370 118 370 84 V62z", "url(#s)")}
    <ellipse cx="210" cy="62" rx="160" ry="38" fill="url(#t)"/><ellipse cx="210" cy="61" rx="142" ry="31" fill="none" stroke="${color}" stroke-width="4"/>
    <ellipse cx="210" cy="61" rx="112" ry="23" fill="${color}" opacity=".3"/>`;
  return { svg, width: 420, height: 128 };
}

const top = 200;

/** The part of a scene around its horizon. The sun or moon moves down if the edge would cut it. */
function view(source: Scene, seed: number): Picture {
  const [x, y, radius, color] = source.light!;
  const light = [x, Math.max(y, top + radius + 14), radius, color] as const;
  return { svg: at(0, -top, scene({ ...source, light }, seed).svg), width: 640, height: 790 };
}

export const resources: Resources = Object.fromEntries(
  heroPlaces.flatMap((place, index) => [
    [`ui_di_hero_00${index + 1}_jpg`, view(scenes[place], index + 1)],
    [`ui_di_hero_pan_00${index + 1}_png`, stageOf(campColors[index + 1]!)],
  ]),
);
