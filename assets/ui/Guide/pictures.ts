/*
 * Draws the pictures of the tutorial as SVG strings and sizes, and reuses the finger from a
 * skeleton effect at a smaller scale.
 */
import { gold } from "#assets/art/colors.ts";
import { at, down, path } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { finger } from "#assets/media/skeletons/effects/things.ts";

/** The frame around the thing to tap. */
function hole(): Picture {
  // The inset shrinks the square at both sides and tightens its corners by the same amount. With
  // inset 5 and stroke 10, the square is 70 wide and the stroke covers 0 to 10, so it just reaches
  // the border of the picture without being cut.
  const frame = (inset: number, color: string, width: number, opacity: number) =>
    `<rect x="${inset}" y="${inset}" width="${80 - 2 * inset}" height="${80 - 2 * inset}" rx="${20 - inset}" fill="none" stroke="${color}" stroke-width="${width}" opacity="${opacity}"/>`;
  // Later frames lie on top, so the thin bright edge must come last.
  const svg = frame(5, gold.dark, 10, 0.28) + frame(7, gold.dark, 5, 0.6) + frame(8, gold.edge, 2.5, 1);
  return { svg, width: 80, height: 80, slice: [24, 24, 24, 24] };
}

/** The panel for speech, across the lower part of the screen. */
function talk(): Picture {
  const svg = `<defs>${down("t", [0, "#22345a", 0.97], [1, "#101a2e", 0.98])}</defs>
<rect width="64" height="144" fill="url(#t)"/><rect width="64" height="4" fill="${gold.dark}"/><rect y="4" width="64" height="2" fill="#fff" opacity=".18"/>`;
  return { svg, width: 64, height: 144, slice: [4, 8, 4, 8] };
}

const { svg: hand, width, height } = finger;

/**
 * The drawing and its size share the factor 0.82; changing just one would crop the finger or leave
 * empty space.
 */
export const pictures: Pictures = {
  hole: hole(),
  talk: talk(),
  more: { svg: path("M2 2 H26 L14 18z", gold.light), width: 28, height: 20 },
  finger: { svg: at(0, 0, hand, 0.82), width: width * 0.82, height: height * 0.82 },
};
