import { around, circle, down, path, starPath } from "#assets/art/marks.ts";
import type { Picture } from "#assets/art/picture.ts";

const sparks = [
  [28, 30, 9],
  [122, 22, 7],
  [18, 96, 6],
  [132, 84, 9],
] as const;

/** Stands for a hero who has not been drawn yet: a dark shape in the light of the gate. */
export const unknownHero: Picture = {
  svg: `<defs>${around("g", [0.5, 0.5, 0.5], [0, "#c9a6ff", 0.95], [0.5, "#8f5cf0", 0.5], [1, "#8f5cf0", 0])}${down("s", [0, "#2c1c66"], [1, "#150f38"])}</defs>${circle(74, 84, 74, "url(#g)")}
    ${path("M74 38Q104 38 104 72Q104 92 90 102Q126 110 130 158H18Q22 110 58 102Q44 92 44 72Q44 38 74 38z", "url(#s)")}
    ${path("M60 70Q60 56 75 56Q90 56 90 69Q90 78 80 83V92H70V78Q80 74 80 69Q80 65 75 65Q70 65 70 70z M70 96H80V106H70z", "#d9c8ff")}
    ${sparks.map(([x, y, size]) => path(starPath(x, y, size, size * 0.25, 4), "#fff", 'opacity=".8"')).join("")}`,
  width: 148,
  height: 170,
};
