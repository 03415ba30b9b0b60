/*
 * Draws the hall, the column of light and the closed cell as SVG text. The sizes equal the boxes
 * in which the layouts place them, so the pictures appear unscaled there.
 */
import { around, at, circle, down, path, stroke } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";

/** A stone hall around a light. */
const hall: Picture = (() => {
  // The shaft runs from x + 8 to x + 38, between a top 46 wide and a foot 54 wide. The second path
  // darkens its right 8 units. The fill "p" is a gradient defined in the svg below, so the pillar
  // only works inside it.
  const pillar = (x: number) =>
    path(`M${x} 40 h46 v18 h-8 v300 h12 v20 H${x - 4} v-20 h12 V58 h-8z`, "url(#p)") +
    path(`M${x + 30} 58 h8 v300 h-8z`, "#0b1220", 'opacity=".35"');
  // Smaller rings are thinner and brighter: radius 260 gets width 4 and opacity 0.25, radius 120
  // gets width 2 and 0.65. The factor 0.3 flattens them to lie on the floor.
  const rings = [260, 190, 120].map(
    (radius, index) =>
      `<ellipse cx="320" cy="440" rx="${radius}" ry="${radius * 0.3}" fill="none" stroke="#6fb4ff" stroke-width="${4 - index}" opacity="${0.25 + index * 0.2}"/>`,
  );
  // SVG paints in the order of the text, so the floor comes after the wall and the rings after the
  // floor. The pillars end at 378, where the floor begins.
  const svg = `<defs>${around("h", [0.5, 0.4, 0.8], [0, "#4a63a8"], [0.5, "#22325c"], [1, "#0e172c"])}${down("p", [0, "#4a5f92"], [1, "#22325a"])}${down("f", [0, "#2c3e6b"], [1, "#141f3a"])}</defs>
    <rect width="640" height="540" fill="url(#h)"/>${[20, 130, 464, 574].map(pillar).join("")}<path d="M0 378 H640 V540 H0z" fill="url(#f)"/>${rings.join("")}`;
  return { svg, width: 640, height: 540 };
})();

/**
 * The gradient "c" runs from left to right and is transparent at both ends, so the beam has no
 * hard edges.
 */
const column: Picture = {
  svg: `<defs><linearGradient id="c"><stop stop-color="#8fd0ff" stop-opacity="0"/><stop offset=".3" stop-color="#a8dcff" stop-opacity=".55"/><stop offset=".5" stop-color="#fff" stop-opacity=".8"/><stop offset=".7" stop-color="#a8dcff" stop-opacity=".55"/><stop offset="1" stop-color="#8fd0ff" stop-opacity="0"/></linearGradient>${around("g", [0.5, 0.5, 0.5], [0, "#fff", 0.8], [1, "#8fd0ff", 0])}</defs>
    <rect x="20" width="140" height="382" fill="url(#c)"/><ellipse cx="90" cy="380" rx="88" ry="20" fill="url(#g)"/>
    ${path("M90 70 L132 150 L90 300 L48 150z", "#6fb4ff", 'opacity=".75"')}${path("M90 70 L110 150 L90 300 L48 150z", "#d8efff", 'opacity=".8"')}${path("M48 150 H132", "none")}${stroke("M48 150 H132 M90 70 L72 150 L90 300 L110 150z", "#fff", 2, 'opacity=".7"')}`,
  width: 180,
  height: 400,
};

export const pictures: Pictures = {
  hall,
  column,
  /** A closed cell. */
  shut: {
    svg: `<rect x="3" y="2" width="98" height="97" rx="12" fill="#15213d" stroke="#35507f" stroke-width="3"/>${at(0, 0, stroke("M20 18 V84 M36 18 V84 M52 18 V84 M68 18 V84 M84 18 V84", "#2a3f69", 7))}${circle(52, 51, 0.1, "#fff")}`,
    width: 104,
    height: 104,
  },
};
