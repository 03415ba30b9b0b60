import { campColors, darker, lighter } from "#assets/art/colors.ts";
import { skillEmblem } from "#assets/art/emblems.ts";
import { across, around, at, path, stroke } from "#assets/art/marks.ts";
import type { Picture } from "#assets/art/picture.ts";
import { type Sign, signs } from "#assets/art/signs.ts";
import { artifactUnLock } from "#assets/tables/artifactUnLock.ts";
import type { Sheets } from "./resources.ts";

const weapons: Sign[] = ["bomb", "rocket", "beast", "satellite", "core"];

/** The weapon in its own light, with room for its name on the left. */
function banner(sign: Sign, color: string): Picture {
  const rays = Array.from({ length: 9 }, (_, index) => {
    const turn = -2.6 + index * 0.42;
    const point = (angle: number) =>
      `${(400 + 420 * Math.cos(angle)).toFixed(0)} ${(56 + 420 * Math.sin(angle)).toFixed(0)}`;
    return `M400 56L${point(turn)} ${point(turn + 0.14)}z`;
  });
  const svg = `<defs>${across("b", [0, "#101a2e"], [0.5, darker(color, 0.6)], [1, darker(color, 0.35)])}${around("l", [0.5, 0.5, 0.5], [0, lighter(color, 0.4), 0.85], [1, color, 0])}
    <clipPath id="c"><rect width="524" height="106" rx="11"/></clipPath></defs><g clip-path="url(#c)"><rect width="524" height="106" fill="url(#b)"/>
    ${path(rays.join(""), "#fff", 'opacity=".1"')}<ellipse cx="400" cy="56" rx="120" ry="86" fill="url(#l)"/>
    ${at(343, -1, stroke(signs[sign], darker(color, 0.75), 9), 2.35)}${at(343, -1, stroke(signs[sign], "#fff", 4), 2.35)}</g>`;
  return { svg, width: 524, height: 106 };
}

export const sheets: Sheets = {
  superWeapons_png: Object.fromEntries(
    artifactUnLock.rows.flatMap(({ namePic, weaponPicture }, index) => {
      const [sign, color] = [weapons[index]!, campColors[index + 1]!];
      return [
        [namePic, skillEmblem(sign, color)],
        [weaponPicture, banner(sign, color)],
      ];
    }),
  ),
};
