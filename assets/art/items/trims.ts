/*
 * Draws a piece of equipment and puts the decorations of its rank on top. `trims` pairs the base
 * drawing of each kind with an ordered list of details, and `equipmentOf` joins the base with the
 * first entries of that list. A higher rank keeps the details of the lower ones. The kinds and
 * their type come from the keys of `trims`, so a new entry there is enough to add a kind.
 */
import { gold, lighter } from "../colors.ts";
import { circle, path, stroke } from "../marks.ts";
import { armor, boots, helmet, rifle } from "./gear.ts";

/**
 * The decoration that each further rank adds to a piece of equipment, so that pieces of the same quality look
 * different.
 */
const trims = {
  rifle: {
    draw: rifle,
    // The order decides the rank: the first entry appears from rank 2, the last one at rank 4.
    // Later entries cover earlier ones.
    details: (color: string) => [
      path("M58 47 L66 41 L92 14 L90 30 L68 50z", lighter(color, 0.6)),
      stroke("M18 50 L27 66 M27 45 L36 60", gold.light, 6),
      `${circle(48, 47, 12, gold.dark)}${circle(48, 47, 7, "#fff")}`,
    ],
  },
  armor: {
    draw: armor,
    details: (color: string) => [
      path("M4 28 L28 4 L36 20 L12 42z M92 28 L68 4 L60 20 L84 42z", gold.light),
      `${circle(48, 50, 13, gold.dark)}${circle(48, 50, 8, "#4fd2ff")}`,
      path("M22 84 L34 78 L48 94 L62 78 L74 84 L48 96z", lighter(color, 0.6)),
    ],
  },
  helmet: {
    draw: helmet,
    details: (color: string) => [
      path("M12 46 L2 8 L28 26z M84 46 L94 8 L68 26z", gold.light),
      path("M48 0 L60 18 L48 38 L36 18z", lighter(color, 0.6)),
      path("M34 80 L48 95 L62 80 L58 70 H38z", gold.dark),
    ],
  },
  boots: {
    draw: boots,
    details: (color: string) => [
      path("M22 54 L2 34 L6 52 L0 54 L8 64 L4 68 L24 72z", gold.light),
      path("M58 57 L74 64 Q80 68 80 78 H60z", lighter(color, 0.6)),
      `${circle(33, 34, 12, gold.dark)}${circle(33, 34, 7, "#4fd2ff")}`,
    ],
  },
};

export type Equipment = keyof typeof trims;
/**
 * `Object.keys` is typed as plain strings, hence the cast. The order is that of the entries in
 * `trims`.
 */
export const equipmentKinds = Object.keys(trims) as Equipment[];

/** A piece of equipment of a rank from 1 to 4. */
export function equipmentOf(kind: Equipment, color: string, rank: number): string {
  const { draw, details } = trims[kind];
  // Rank 1 takes no details, and rank 3 takes `slice(0, 2)`, the first two. The rank must not be
  // below 1, because `slice` counts a negative end from the back: 0 would give two details. Above
  // 4 nothing more is added.
  return (
    draw(color) +
    details(color)
      .slice(0, rank - 1)
      .join("")
  );
}
