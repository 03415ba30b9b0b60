import type { Box } from "#kit/layout/source.ts";
import { creature, type Limb, type Move } from "../monsters/creature.ts";
import type { SkeletonSource } from "../sheet.ts";

/** A part of a weapon, drawn at its position. The origin is on the ground below the weapon's middle. */
export interface Piece {
  box: Box;
  /** The point around which it rotates. */
  joint?: readonly [x: number, y: number];
  svg: string;
  /** Makes the part move all the time. */
  limb?: Omit<Limb, "bone" | "always">;
  glow?: boolean;
}

/**
 * From the lowest to the highest. "trunk" contains the others; "head" moves back and "jaw" opens with each shot;
 * "flash" is visible during a shot.
 */
export type Pieces = { trunk: Piece; head: Piece; jaw: Piece } & Record<string, Piece>;

/** The demonstration of a weapon: it charges and fires three times, again and again. */
const show: Move = {
  length: 110,
  loops: true,
  hits: [50, 60, 70],
  keys: [
    [18, { y: -10, high: 1.02, head: 3 }],
    [36, { y: 2, x: -8, turn: -1, head: -5, jaw: 8 }],
    [46, { y: 4, x: -14, turn: -1.5, head: -8, jaw: 20 }],
    [50, { y: 0, x: 8, turn: 0.5, head: 2, jaw: 22 }],
    [56, { x: -8, turn: -1, head: -6, jaw: 18 }],
    [60, { x: 8, turn: 0.5, head: 2, jaw: 22 }],
    [66, { x: -8, turn: -1, head: -6, jaw: 18 }],
    [70, { x: 10, turn: 0.5, head: 3, jaw: 22 }],
    [84, { x: 0, y: -6, turn: 0, head: 0, jaw: 6 }],
    [96, { jaw: 0, y: 0 }],
  ],
};

/** Makes the skeleton of a weapon for a whole screen, with the given scale. */
export function weaponFigure(pieces: Pieces, height: number, size: number): SkeletonSource {
  const all = Object.entries(pieces);
  const jointOf = (name: string) => pieces[name === "flash" ? "head" : name]!.joint ?? [0, 0];
  return creature({
    height,
    size,
    fallen: { y: 30, turn: 14 },
    bones: all
      .filter(([name]) => name !== "trunk" && name !== "flash")
      .map(([name]) => ({ name, parent: "trunk", x: jointOf(name)[0], y: jointOf(name)[1] })),
    slots: all.map(([name, { glow }]) => ({
      name,
      picture: name,
      glow,
      ...(name === "flash" ? { bone: "head", alpha: 0 } : { bone: name }),
    })),
    limbs: all.flatMap(([bone, { limb }]) => (limb ? { bone, ...limb, always: true } : [])),
    parts: Object.fromEntries(
      all.map(([name, { box, svg }]) => {
        const [x, y, width, height] = box;
        const [jointX, jointY] = jointOf(name);
        const picture = `<g transform="translate(${-x} ${-y})">${svg}</g>`;
        return [name, { width, height, joint: [jointX - x, jointY - y] as const, svg: picture }];
      }),
    ),
    moves: { attack: show },
  });
}
