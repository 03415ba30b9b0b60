/** Small parts of SVG that the drawing functions share. */

type Stop = readonly [at: number, color: string, alpha?: number];

const stops = (all: readonly Stop[]) =>
  all
    .map(([at, color, alpha]) => {
      const opacity = alpha === undefined ? "" : ` stop-opacity="${alpha}"`;
      return `<stop offset="${at}" stop-color="${color}"${opacity}/>`;
    })
    .join("");

/** A gradient from top to bottom, to fill with `url(#ID)`. */
export const down = (id: string, ...all: Stop[]) =>
  `<linearGradient id="${id}" x2="0" y2="1">${stops(all)}</linearGradient>`;

/** A gradient from left to right. */
export const across = (id: string, ...all: Stop[]) =>
  `<linearGradient id="${id}">${stops(all)}</linearGradient>`;

/** A gradient from a middle outwards. */
export const around = (id: string, [x, y, radius]: readonly [number, number, number], ...all: Stop[]) =>
  `<radialGradient id="${id}" cx="${x}" cy="${y}" r="${radius}">${stops(all)}</radialGradient>`;

export const path = (d: string, fill: string, more = "") =>
  `<path d="${d}" fill="${fill}"${more && ` ${more}`}/>`;

/** A line with round ends. */
export const stroke = (d: string, color: string, width: number, more = "") =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"${more && ` ${more}`}/>`;

export const circle = (x: number, y: number, radius: number, fill: string, more = "") =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}"${more && ` ${more}`}/>`;

/** Moves, scales and turns some marks: `at(10, 20, marks, 0.5, 45)`. */
export function at(x: number, y: number, marks: string, scale = 1, turn = 0): string {
  const more = `${scale === 1 ? "" : ` scale(${scale})`}${turn ? ` rotate(${turn})` : ""}`;
  return `<g transform="translate(${x} ${y})${more}">${marks}</g>`;
}

/** The outline of a star with any number of points around a middle. */
export function starPath(x: number, y: number, outer: number, inner = outer * 0.45, points = 5): string {
  const corners = Array.from({ length: points * 2 }, (_, index) => {
    const radius = index % 2 ? inner : outer;
    const turn = (Math.PI * index) / points;
    return `${(x + radius * Math.sin(turn)).toFixed(1)} ${(y - radius * Math.cos(turn)).toFixed(1)}`;
  });
  return `M${corners.join("L")}z`;
}

/** A soft line through all points. */
export function curve(points: readonly (readonly [x: number, y: number])[]): string {
  const at = (index: number) => points[Math.min(Math.max(index, 0), points.length - 1)]!;
  const turns = points.slice(1).map(([x, y], index) => {
    const [[ax, ay], [bx, by], [dx, dy]] = [at(index - 1), at(index), at(index + 2)];
    const first = `${Math.round(bx + (x - ax) / 6)} ${Math.round(by + (y - ay) / 6)}`;
    const second = `${Math.round(x - (dx - bx) / 6)} ${Math.round(y - (dy - by) / 6)}`;
    return `C${first} ${second} ${x} ${y}`;
  });
  return `M${at(0).join(" ")}${turns.join("")}`;
}
