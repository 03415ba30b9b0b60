/*
 * Builds a wide panel from a sign and one colour, which is made lighter or darker for the light,
 * the ground and the edge. `things` is SVG text in the panel's own coordinates. It is painted
 * after the sparks and inside the clip path, so the round corners cut it too. It must not define
 * the ids `l`, `f` or `c` again.
 */
import { darker, lighter, mix } from "./colors.ts";
import { around, at, down, path, starPath, stroke } from "./marks.ts";
import type { Picture } from "./picture.ts";
import { type Sign, signs } from "./signs.ts";

const [width, height] = [604, 300];
/**
 * Each entry is x, y and the outer size of a spark. The inner size is 0.3 of it, so 8 gives 2.4.
 */
const sparks = [
  [40, 50, 8],
  [250, 38, 6],
  [300, 120, 5],
  [70, 150, 5],
  [560, 40, 7],
  [575, 170, 5],
] as const;

/**
 * The picture above the goals of an activity. It has a light in the activity's colour for a hero or some objects, and
 * a large faint sign behind the text.
 */
export function eventStage(sign: Sign, color: string, things = ""): Picture {
  // The edge is drawn after the clipped group, so that neither the sign nor `things` can cover it.
  const edge = mix(color, "#ffffff", 0.3);
  return {
    svg: `<defs>${around("l", [0.28, 0.55, 0.75], [0, lighter(color, 0.15)], [0.5, darker(color, 0.4)], [1, darker(color, 0.72)])}${down("f", [0, "#fff", 0.34], [1, "#fff", 0.04])}<clipPath id="c"><rect x="2" y="2" width="${width - 4}" height="${height - 4}" rx="18"/></clipPath></defs>
      <rect x="2" y="2" width="${width - 4}" height="${height - 4}" rx="18" fill="url(#l)"/><g clip-path="url(#c)">
      ${path("M110 0 L230 0 L330 300 L10 300z", "#fff", 'opacity=".07"')}${path("M60 0 L120 0 L100 300 L-60 300z", "#fff", 'opacity=".05"')}
      ${at(360, 22, stroke(signs[sign], "#fff", 3, 'opacity=".13"'), 5.2)}
      <ellipse cx="168" cy="262" rx="138" ry="26" fill="url(#f)"/><ellipse cx="168" cy="262" rx="112" ry="18" fill="#000" opacity=".28"/>
      ${sparks.map(([x, y, size]) => path(starPath(x, y, size, size * 0.3, 4), "#fff", 'opacity=".55"')).join("")}${things}</g>
      <rect x="2" y="2" width="${width - 4}" height="${height - 4}" rx="18" fill="none" stroke="${edge}" stroke-width="3"/>`,
    width,
    height,
  };
}
