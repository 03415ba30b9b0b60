/*
 * Draws the pictures for the super weapons as SVG text when the module is loaded. The rows of
 * artifactUnLock drive most of it: a row's position picks its sign and colour from weaponLooks and
 * its drawing from stills, so the three lists must keep the same order, and the row's fields
 * supply the names of the pictures. The small pictures go into one sheet, while the large
 * backgrounds are separate resources.
 */
import { darker, energy, gold, good, lighter } from "#assets/art/colors.ts";
import { skillEmblem } from "#assets/art/emblems.ts";
import { across, around, at, circle, down, path, starPath, stroke } from "#assets/art/marks.ts";
import type { Picture } from "#assets/art/picture.ts";
import { type Sign, signs } from "#assets/art/signs.ts";
import { weaponLooks } from "#assets/art/superWeapons.ts";
import { artifactUnLock } from "#assets/tables/artifactUnLock.ts";
import type { Resources, Sheets } from "./resources.ts";
import { stills } from "./skeletons/superWeapons/weapons.ts";

/** The weapon in light of its colour, with room for its name on the left. */
function banner(weapon: string, color: string): Picture {
  // Nine thin triangles fan out from the point 400, 56, each 0.14 radians wide and 0.42 after the
  // previous one. The first points up and to the left and crosses the top edge near x = 307, so
  // the left part stays free for the name.
  const rays = Array.from({ length: 9 }, (_, index) => {
    const turn = -2.6 + index * 0.42;
    const point = (angle: number) =>
      `${(400 + 420 * Math.cos(angle)).toFixed(0)} ${(56 + 420 * Math.sin(angle)).toFixed(0)}`;
    return `M400 56L${point(turn)} ${point(turn + 0.14)}z`;
  });
  // The clip path rounds the corners and also cuts the rays, which reach 420 units and so far
  // beyond the banner. The weapon is drawn last, over the glow, with its origin 6 units below the
  // lower edge.
  const svg = `<defs>${across("b", [0, "#101a2e"], [0.5, darker(color, 0.6)], [1, darker(color, 0.35)])}${around("l", [0.5, 0.5, 0.5], [0, lighter(color, 0.4), 0.7], [1, color, 0])}
    <clipPath id="c"><rect width="524" height="106" rx="11"/></clipPath></defs><g clip-path="url(#c)"><rect width="524" height="106" fill="url(#b)"/>
    ${path(rays.join(""), "#fff", 'opacity=".1"')}<ellipse cx="370" cy="56" rx="130" ry="86" fill="url(#l)"/>${at(366, 112, weapon, 0.36)}</g>`;
  return { svg, width: 524, height: 106 };
}

/** The weapon on its tab. */
function tab(weapon: string, color: string): Picture {
  const svg = `<defs>${around("t", [0.5, 0.55, 0.65], [0, lighter(color, 0.1), 0.75], [1, "#101a2e", 0.2])}</defs>
    <rect width="104" height="76" rx="12" fill="url(#t)"/>${at(52, 73, weapon, 0.235)}`;
  return { svg, width: 104, height: 76 };
}

/** The icon of a bonus of the weapon's skill, for reached and missing ones. */
const milestone = (color: string): Picture => ({
  svg: path(starPath(14, 14, 13, 6.4), color, 'stroke="#0b1220" stroke-width="1.5"'),
  width: 28,
  height: 28,
});

/** A ball of light in a ring of steel. */
function core(sign: Sign, color: string): Picture {
  // The discs are stacked from large to small: radius 60 leaves a steel ring 10 wide around the
  // dark disc of 50, and the ball of 45 leaves a dark gap of 5. The sign is drawn twice, first
  // wide and dark and 2 units lower as its shadow. At scale 1.2 the offset of 35 brings the sign's
  // point 24, 24 to about 64, the middle.
  const svg = `<defs>${around("o", [0.4, 0.34, 0.7], [0, "#fff"], [0.3, lighter(color, 0.4)], [0.75, color], [1, darker(color, 0.5)])}${down("s", [0, "#a9b8dc"], [1, "#3c4d78"])}</defs>
    ${circle(64, 64, 60, "url(#s)")}${circle(64, 64, 50, "#101a2e")}${circle(64, 64, 45, "url(#o)")}
    ${path("M54 0 h20 l-4 18 h-12z M54 128 h20 l-4 -18 h-12z M0 54 v20 l18 -4 v-12z M128 54 v20 l-18 -4 v-12z", gold.light)}
    ${at(35, 37, stroke(signs[sign], darker(color, 0.6), 7), 1.2)}${at(35, 35, stroke(signs[sign], "#fff", 5), 1.2)}`;
  return { svg, width: 128, height: 128 };
}

/**
 * The size shared by the hall and the blueprint. The coordinates in both drawings are written for
 * 640 and don't follow a change here.
 */
const ground = { width: 640, height: 640 };

/** The background of the weapons: a hall with a stage that is lit from below. */
function hangar(): Picture {
  // Left edges of pillars that are 38 wide, mirrored around the middle at 320: 16 on the left
  // matches 586 + 38 = 624 on the right. They end at 452, where the floor begins.
  const pillars = [16, 110, 492, 586].map(
    (x) =>
      path(`M${x} 0 h38 v452 h-38z`, "#22345a") +
      path(`M${x} 0 h10 v452 h-10z`, "#1a2947") +
      path(`M${x + 16} 200 h6 v190 h-6z`, energy, 'opacity=".75"'),
  );
  // Each beam widens from 52 at the lamp to 260 at y = 560 and fades out on the way.
  const lamps = [190, 320, 450].map(
    (x) =>
      path(`M${x - 26} 70 L${x - 130} 560 H${x + 130} L${x + 26} 70z`, "url(#beam)") +
      path(`M${x - 30} 58 h60 l-6 14 h-48z`, "#41588a"),
  );
  // Distances from the middle, scaled by 0.45 at the back and 1.3 at the front, which gives the
  // floor its perspective. The seam for 110 runs from x = 369.5 to 463.
  const seams = [-420, -250, -110, 0, 110, 250, 420].map(
    (x) => `M${320 + x * 0.45} 452 L${320 + x * 1.3} 640`,
  );
  // Later shapes cover earlier ones: wall, pillars, floor, beams, then the stage. The side of the
  // stage spans x = 80 to 560 at y = 528, exactly the width of the ellipse on top with its radius
  // of 240, so the two have to change together.
  const svg = `<defs>${down("wall", [0, "#0d1629"], [1, "#2a3f6b"])}${down("floor", [0, "#34496f"], [1, "#131e36"])}${down("beam", [0, "#cfe6ff", 0.2], [1, "#cfe6ff", 0])}${down("side", [0, "#3d5384"], [1, "#0f1930"])}${around("light", [0.5, 0.5, 0.5], [0, "#bfe6ff", 0.95], [0.6, energy, 0.45], [1, energy, 0])}</defs>
    <rect width="640" height="460" fill="url(#wall)"/>${path("M0 150 H640 V158 H0z M0 300 H640 V308 H0z", "#0d1629", 'opacity=".6"')}${pillars.join("")}
    <rect y="452" width="640" height="188" fill="url(#floor)"/>${stroke(seams.join(" "), "#0d1629", 3, 'opacity=".5"')}${lamps.join("")}
    <ellipse cx="320" cy="540" rx="290" ry="74" fill="url(#light)" opacity=".55"/>${path("M80 528 V552 Q80 606 320 606 Q560 606 560 552 V528z", "url(#side)")}
    <ellipse cx="320" cy="528" rx="240" ry="52" fill="#3a4f80"/><ellipse cx="320" cy="527" rx="222" ry="45" fill="none" stroke="${gold.light}" stroke-width="4"/>
    <ellipse cx="320" cy="526" rx="176" ry="34" fill="#1c2b4d"/><ellipse cx="320" cy="526" rx="164" ry="30" fill="url(#light)" opacity=".7"/>`;
  return { svg, ...ground };
}

/** The lines of a blueprint around a locked weapon. */
function plan(color: string): Picture {
  const grid = Array.from({ length: 15 }, (_, index) => {
    // Hides the imported at within this callback. The first round gives a vertical line at x = 40
    // and a horizontal one at y = 60.
    const at = 40 * (index + 1);
    return `M${at} 60 V600 M0 ${at + 20} H640`;
  });
  const ticks = Array.from({ length: 48 }, (_, index) => {
    const angle = (index / 48) * 2 * Math.PI;
    const point = (radius: number) =>
      `${(320 + radius * Math.cos(angle)).toFixed(1)} ${(360 + radius * Math.sin(angle)).toFixed(1)}`;
    // The marks stand 7.5 degrees apart, just outside the circle of radius 222. Every fourth one
    // is longer, which makes 12 long marks.
    return `M${point(228)} L${point(index % 4 ? 236 : 246)}`;
  });
  const svg = `<defs>${around("p", [0.5, 0.55, 0.6], [0, color, 0.3], [1, darker(color, 0.7), 0.55])}</defs><rect width="640" height="640" fill="url(#p)"/>
    ${stroke(grid.join(" "), lighter(color, 0.4), 1.2, 'opacity=".2"')}${stroke(ticks.join(" "), lighter(color, 0.5), 3, 'opacity=".7"')}
    ${circle(320, 360, 222, "none", `stroke="${lighter(color, 0.5)}" stroke-width="3" opacity=".7"`)}${circle(320, 360, 150, "none", `stroke="${lighter(color, 0.5)}" stroke-width="2" stroke-dasharray="10 8" opacity=".5"`)}
    ${stroke("M320 96 V150 M320 570 V624 M44 360 H92 M548 360 H596", lighter(color, 0.5), 3, 'opacity=".7"')}`;
  return { svg, ...ground };
}

export const sheets: Sheets = {
  superWeapons_png: {
    ...Object.fromEntries(
      artifactUnLock.rows.flatMap(({ namePic, weaponPicture }, index) => {
        // The assertion only quiets the compiler: a row without a look would throw here while the
        // module loads.
        const { sign, color } = weaponLooks[index]!;
        return [
          [namePic, skillEmblem(sign, color)],
          [weaponPicture, banner(stills[index]!, color)],
          [`yeqian_04${index + 1}_png`, tab(stills[index]!, color)],
        ];
      }),
    ),
    ui_1_ryzq_jindutiao_dian_001_png: milestone(gold.light),
    ui_1_ryzq_jindutiao_dian_002_png: milestone("#41588a"),
    ui_icon_cjwq_heyuan_1_png: core("sword", "#ff6a4e"),
    ui_icon_cjwq_heyuan_2_png: core("heart", good),
    ui_icon_cjwq_heyuan_3_png: core("shield", "#4aa8ff"),
  },
};

/**
 * Inside the callback, banner is the row's field with a picture name and hides the function of
 * that name.
 */
export const resources: Resources = {
  ui_di_cjwu_dipan_001_jpg: hangar(),
  ...Object.fromEntries(
    artifactUnLock.rows.map(({ banner }, index) => [banner, plan(weaponLooks[index]!.color)]),
  ),
};
