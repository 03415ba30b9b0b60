/*
 * Draws a shield for each grade of the guild league and numbers them from the highest down.
 * `gradeGroups` supplies the groups and their scores, `looks` the colour, sign and optional wings
 * of each group, and `emblem` combines them with a row of stars. The two lists are matched by
 * position, so they must keep the same order, and each group needs a look.
 */
import { circle, down, path, stroke, at } from "#assets/art/marks.ts";
import { darker, gold, lighter } from "#assets/art/colors.ts";
import type { Picture } from "#assets/art/picture.ts";
import { type Sign, signs } from "#assets/art/signs.ts";
import { star } from "#assets/art/stars.ts";
import { gradeGroups } from "#assets/tables/guildGradingIntegral.ts";
import type { Sheets } from "./resources.ts";

/** The shields of the grades in the league of the guilds. */

interface Look {
  color: string;
  sign: Sign;
  wings?: string;
}

/** From the highest group down to the lowest. */
const looks: readonly Look[] = [
  { color: "#e0463c", sign: "crown", wings: gold.light },
  { color: "#e0862a", sign: "cup", wings: "#ffe6a3" },
  { color: "#9a5ce0", sign: "power", wings: "#dcc4ff" },
  { color: "#2f86d6", sign: "fight" },
  { color: "#d9a21c", sign: "star" },
  { color: "#8fa3bf", sign: "shield" },
  { color: "#5c5f70", sign: "sword" },
];

const shield = "M90 22 L142 38 V92 Q142 140 90 166 Q38 140 38 92 V38z";
const wing = "M44 62 Q14 58 2 30 Q0 62 14 76 Q6 78 4 76 Q10 98 26 104 Q20 108 16 107 Q26 124 46 126z";

function emblem({ color, sign, wings }: Look, steps: number): Picture {
  const both = (marks: string) => `${marks}<g transform="translate(180 0) scale(-1 1)">${marks}</g>`;
  // Called twice below: a dark copy at y 92, then a white one at 88, which leaves a shadow under
  // the sign.
  const mark = (shade: string, y: number, width: number) =>
    at(90 - 34, y - 34, stroke(signs[sign], shade, width), 1.42);
  // Keeps the row centred on x 90. Three stars start at 48, 76 and 104; with 0 steps the row is
  // empty.
  const row = Array.from({ length: steps }, (_, index) =>
    at(90 - 14 * steps + 28 * index, 150, star("gold").svg, 0.7),
  );
  const svg = `<defs>${down("g", [0, lighter(color, 0.35)], [1, darker(color, 0.3)])}${down("w", [0, lighter(wings ?? color, 0.3)], [1, darker(wings ?? color, 0.3)])}</defs>
    ${wings ? both(path(wing, "url(#w)", `stroke="${darker(wings, 0.5)}" stroke-width="2.5"`)) : ""}
    ${at(0, 6, path(shield, "#000", 'opacity=".35"'))}${path(shield, "url(#g)", `stroke="${lighter(color, 0.55)}" stroke-width="5"`)}
    ${path("M90 30 V158 Q46 134 46 92 V43z", "#fff", 'opacity=".12"')}${circle(90, 88, 40, "#0b1220", 'opacity=".28"')}
    ${mark(darker(color, 0.6), 92, 5)}${mark("#fff", 88, 4.2)}${row.join("")}`;
  return { svg, width: 180, height: 182 };
}

/**
 * The first score of a group gets the most stars: three scores give 3, 2, 1. A group with a single
 * score gets none. `flatMap` joins the groups, so the numbers of the pictures run on from one
 * group to the next.
 */
const emblems = gradeGroups.flatMap(([, scores], group) =>
  scores.map((_, index) => emblem(looks[group]!, scores.length > 1 ? scores.length - index : 0)),
);

export const sheets: Sheets = {
  leagueGrades_png: Object.fromEntries(
    emblems.map((picture, index) => [`dan_level_${index + 1}_png`, picture]),
  ),
};
