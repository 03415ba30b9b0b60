import { at, path, starPath, stroke } from "#assets/art/marks.ts";
import type { Picture } from "#assets/art/picture.ts";
import { star, type StarKind } from "#assets/art/stars.ts";

interface Shine {
  scale?: number;
  /** The index of the star that lights up, and its brightness up to 1. */
  shining?: number;
  shine?: number;
}

/** A row of stars, as it stands below a picture. */
export function starRow(
  count: number,
  kind: StarKind,
  { scale = 1, shining = -1, shine = 0 }: Shine = {},
): Picture {
  const pitch = 17 * scale;
  const glow = `<g opacity="${shine}">${path(starPath(20, 21, 15, 7.2), "#fff")}${stroke("M20 0 V42 M-1 21 H41", "#fff", 2.4)}</g>`;
  const marks = Array.from({ length: count }, (_, index) =>
    at(index * pitch, 0, star(kind).svg + (index === shining ? glow : ""), 0.55 * scale),
  );
  return {
    svg: marks.join(""),
    width: Math.ceil(pitch * (count - 1) + 22 * scale),
    height: Math.ceil(23 * scale),
  };
}
