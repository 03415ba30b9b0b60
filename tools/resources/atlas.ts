import { type Picture, type Pictures, svgFile } from "#assets/art/picture.ts";

export type Frame = [x: number, y: number, width: number, height: number];

interface Atlas {
  svg: string;
  size: [width: number, height: number];
  frames: Record<string, Frame>;
}

const gap = 2;
const largest = 2048;

/** Puts all pictures onto one vector picture. Identical pictures share a place. */
export function makeAtlas(pictures: Pictures): Atlas {
  const different = new Map(Object.values(pictures).map((picture) => [picture.svg, picture]));
  const { places, size } = pack([...different.values()]);
  const marks = [...places].map(([picture, [x, y, width, height]], index) => {
    // An inner "svg" cuts off whatever a picture draws outside its area.
    return `<svg x="${x}" y="${y}" width="${width}" height="${height}">${ownIds(picture, index)}</svg>`;
  });
  const frames = Object.entries(pictures).map(([name, { svg }]) => [name, places.get(different.get(svg)!)!]);
  return {
    svg: svgFile({ svg: marks.join("\n"), width: size[0], height: size[1] }),
    size,
    frames: Object.fromEntries(frames),
  };
}

/** The ids of gradients and clips are valid in the whole file, so those of each picture have to be unique. */
function ownIds({ svg }: Picture, index: number): string {
  return svg.replace(/(\bid="|url\(#|href="#)/g, `$1${index.toString(36)}_`);
}

interface Packed {
  places: Map<Picture, Frame>;
  size: [width: number, height: number];
}

/** Tries several widths and takes the one with the smallest area. If two are equal, the wider one is taken. */
function pack(pictures: Picture[]): Packed {
  const sorted = pictures.toSorted((a, b) => b.height - a.height || b.width - a.width);
  const widest = Math.max(...pictures.map(({ width }) => width)) + 2 * gap;
  const area = pictures.reduce((sum, { width, height }) => sum + (width + gap) * (height + gap), 0);
  let best: Packed | undefined;
  for (let share = 0.8; share < 2.2; share += 0.1) {
    const width = Math.min(largest, Math.max(widest, Math.ceil(Math.sqrt(area) * share)));
    const packed = packInto(width, sorted);
    const better = !best || packed.size[0] * packed.size[1] < best.size[0] * best.size[1];
    if (better && packed.size[1] <= largest) best = packed;
  }
  if (!best || widest > largest)
    throw new Error(`its pictures need more than ${largest} × ${largest} pixels`);
  return best;
}

/** A horizontal part of the upper edge of the pictures that are already placed. */
interface Ledge {
  x: number;
  y: number;
  width: number;
}

function packInto(width: number, pictures: Picture[]): Packed {
  let skyline: Ledge[] = [{ x: gap, y: gap, width: width - gap }];
  const places: Packed["places"] = new Map();
  let bottom = 0;
  let right = 0;
  for (const picture of pictures) {
    const taken = { width: picture.width + gap, height: picture.height + gap };
    const spots = skyline.flatMap(({ x }) => {
      if (x + taken.width > width) return [];
      const below = skyline.filter((ledge) => ledge.x < x + taken.width && ledge.x + ledge.width > x);
      return [{ x, y: Math.max(...below.map((ledge) => ledge.y)) }];
    });
    const spot = spots.reduce((best, next) => (next.y < best.y ? next : best));
    places.set(picture, [spot.x, spot.y, picture.width, picture.height]);
    skyline = raise(skyline, { x: spot.x, y: spot.y + taken.height, width: taken.width });
    bottom = Math.max(bottom, spot.y + taken.height);
    right = Math.max(right, spot.x + taken.width);
  }
  return { places, size: [Math.ceil(right), Math.ceil(bottom)] };
}

/** Adds a ledge and removes or shortens those below it. */
function raise(skyline: Ledge[], added: Ledge): Ledge[] {
  const end = added.x + added.width;
  const rest = skyline.flatMap((ledge) => {
    const ledgeEnd = ledge.x + ledge.width;
    const left = { ...ledge, width: Math.min(ledgeEnd, added.x) - ledge.x };
    const after = { x: Math.max(ledge.x, end), y: ledge.y, width: ledgeEnd - Math.max(ledge.x, end) };
    return [left, after].filter((part) => part.width > 0);
  });
  return [...rest, added].toSorted((a, b) => a.x - b.x);
}
