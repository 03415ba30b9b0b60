/*
 * Draws the decorations of the event screen as SVG: the garland, three bursts from one function,
 * the podium and the bubble's tail. The garland and the bursts are computed once, when the module
 * loads.
 */
import { around, circle, path, stroke } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";

const colors = ["#ff6b5e", "#ffd36a", "#4fd2ff", "#3ecf8e", "#c77dff"];

/** Pennants on a string across the whole screen. */
function garland(): Picture {
  // The same curve as the string below. Its control point at 98 makes it hang to 54 in the middle,
  // and here x = 320 gives 10 + 44 = 54. Change both together, or the pennants leave the string.
  const hangs = (x: number) => 10 + 44 * (1 - ((x - 320) / 320) ** 2);
  const pennants = Array.from({ length: 13 }, (_, index) => {
    const x = 18 + index * 48;
    const [left, right] = [hangs(x), hangs(x + 30)];
    const color = colors[index % colors.length]!;
    const tip = `${x + 15} ${(left + right) / 2 + 36}`;
    // The second shape darkens the right half, like a fold.
    return (
      path(`M${x} ${left}L${x + 30} ${right}L${tip}z`, color) +
      path(`M${x + 15} ${(left + right) / 2}L${x + 30} ${right}L${tip}z`, "#0b1220", 'opacity=".18"')
    );
  });
  return { svg: stroke("M0 10Q320 98 640 10", "#e8d9b0", 3) + pennants.join(""), width: 640, height: 96 };
}

/** An exploded rocket: its rays get thinner outwards and end in sparks. */
function burst(color: string): Picture {
  const rays = Array.from({ length: 14 }, (_, index) => {
    const turn = (2 * Math.PI * index) / 14;
    const at = (radius: number) =>
      `${(75 + radius * Math.cos(turn)).toFixed(1)} ${(75 + radius * Math.sin(turn)).toFixed(1)}`;
    // Odd rays are longer. The spark lies 10 beyond the ray's end, and 75 + 68 + 4 = 147 stays
    // inside the 150 wide picture.
    const [x, y] = at(index % 2 ? 68 : 52)
      .split(" ")
      .map(Number) as [number, number];
    return stroke(`M${at(18)}L${at(index % 2 ? 58 : 42)}`, color, 3) + circle(x, y, 4, "#fff6d8");
  });
  return { svg: rays.join(""), width: 150, height: 150 };
}

/** The platform on which the hero stands. */
const podium: Picture = {
  svg: `<defs>${around("p", [0.5, 0.5, 0.5], [0, "#ffe6a3", 0.75], [0.6, "#ffb938", 0.3], [1, "#ffb938", 0])}</defs><ellipse cx="150" cy="36" rx="150" ry="36" fill="url(#p)"/><ellipse cx="150" cy="40" rx="104" ry="20" fill="#26395c"/><ellipse cx="150" cy="35" rx="104" ry="20" fill="#5a74b8"/><ellipse cx="150" cy="34" rx="92" ry="16" fill="#7d97d8"/>`,
  width: 300,
  height: 72,
};

/** The tail of a bubble. It points down to the box. */
const tail: Picture = {
  svg: path("M2 0H26L14 15z", "#17243e") + stroke("M1 2L14 16L27 2", "#ffd36a", 3),
  width: 28,
  height: 18,
};

export const pictures: Pictures = {
  garland: garland(),
  burstGold: burst("#ffd36a"),
  burstBlue: burst("#4fd2ff"),
  burstRed: burst("#ff8a76"),
  podium,
  tail,
};
