/*
 * Draws a storey of steel rooms beside a lift shaft, and two separate pictures to lay over it: a
 * lit lamp and the cabin. The three functions share the colours and the glow but no state, and may
 * be called in any order. The shaft is 214 - 22 = 192 wide, which is also the width of the cabin
 * picture, so the two must change together.
 */
import { darker, lighter } from "./colors.ts";
import { around, at, circle, down, path, stroke } from "./marks.ts";
import type { Picture } from "./picture.ts";

/**
 * The secret base under the town. It has steel floors along the shaft of a lift, and the shaft continues from floor to
 * floor.
 */

const [width, height] = [640, 204];
const [steel, lamp] = ["#2f565c", "#5fffb8"];
/** The shaft, and the rails in it. */
const [from, to] = [22, 214];
/**
 * The rails stand 14 inside the walls of the shaft, at x 36 and 200. The crossed braces use the
 * same two values as their ends.
 */
const rails = [from + 14, to - 14];

const each = <Item>(items: readonly Item[], draw: (item: Item) => string) => items.map(draw).join("");

/**
 * The id comes from x alone, as in g60 or g96, so two glows in one picture need different x
 * values.
 */
const glow = (x: number, y: number, radius: number, strength: number) =>
  `<defs>${around(`g${x}`, [0.5, 0.5, 0.5], [0, lamp, strength], [0.4, lamp, strength * 0.3], [1, lamp, 0])}</defs>${circle(x, y, radius, `url(#g${x})`)}`;

const bolt = (x: number, y: number) => circle(x, y, 3, lighter(steel, 0.2));

export function baseFloor(): Picture {
  const seams = [300, 404, 508, 612];
  // The top of the floor slab, y 188. Seams end on it and the lower bolts sit 12 above it.
  const slab = height - 16;
  // The braces start 10 above the picture and end 10 below it. They cross both edges at the same
  // x, about 50.6 for the one from the left rail, so the zigzag carries on when storeys are
  // stacked. The slab comes after the shaft and runs across it, hiding the lowest 16 units.
  const svg = `<defs>${down("w", [0, "#14343a"], [0.6, "#1c474d"], [1, "#10292e"])}${down("s", [0, lighter(steel, 0.35)], [0.3, steel], [1, darker(steel, 0.4)])}</defs>
    <rect width="${width}" height="${height}" fill="url(#w)"/>
    ${path(
      each(seams, (x) => `M${x} 34h3V${slab}h-3z`),
      "#0d2429",
    )}${path("M214 62H640v3H214z", "#0d2429")}
    ${stroke("M214 16H640", "#0b1f23", 12)}${stroke("M214 13H640", "#3d6b70", 6)}${stroke("M214 30H640", "#24484e", 5)}
    ${each(seams, (x) => bolt(x - 8, 48) + bolt(x + 12, 48) + bolt(x - 8, slab - 12) + bolt(x + 12, slab - 12))}
    <rect x="${from}" width="${to - from}" height="${height}" fill="#06151a"/>
    ${stroke(`M${rails[0]} -10L${rails[1]} ${height / 2}L${rails[0]} ${height + 10}M${rails[1]} -10L${rails[0]} ${height / 2}L${rails[1]} ${height + 10}`, "#12313a", 7)}
    ${each(rails, (x) => stroke(`M${x} 0V${height}`, steel, 12) + stroke(`M${x - 3} 0V${height}`, lighter(steel, 0.35), 3))}
    ${path(`M0 0H${from}V${height}H0z`, "#10292e")}${stroke(`M${from} 0V${height}M${to} 0V${height}`, "#0a1c20", 4)}
    <rect y="${slab}" width="${width}" height="16" fill="url(#s)"/>${path(`M0 ${slab}H${width}v2H0z`, "#a9d8cc", 'opacity=".6"')}
    ${path(
      each(
        Array.from({ length: 13 }, (_, index) => index * 34 + 218),
        (x) => `M${x + 10} ${slab + 5}h14l-8 8h-14z`,
      ),
      "#d9b23c",
      'opacity=".55"',
    )}`;
  return { svg, width, height };
}

/** The lamp of a won floor, and the one of the floor with the lift. */
export function lampOn(): Picture {
  const svg = `${glow(60, 40, 58, 0.7)}${path("M46 26h28v18H46z", "#dcffee")}${path("M42 20h36v8H42z", "#7ea39f")}`;
  return { svg, width: 120, height: 100 };
}

/** The cabin of the lift, lit from inside, with a person in it. */
export function cabin(): Picture {
  const light = `<defs>${down("i", [0, "#d8ffec"], [0.35, "#8af0c4"], [1, "#2a8f70"])}</defs>`;
  // The glow comes first and shows only around the cabin, since the solid walls cover its middle.
  // The bright panel at the top of the window lies over the gradient.
  const svg = `${light}${glow(96, 100, 96, 0.55)}${stroke("M84 0V14M108 0V14", "#9fc4bd", 4)}${path("M22 12H170L180 28H12z", "#8fb5b0")}
    ${path("M18 28H174V182H18z", "#49747a")}${path("M30 38H162V176H30z", "url(#i)")}${path("M30 38H162V52H30z", "#f2fff9", 'opacity=".8"')}
    ${stroke("M30 108H50M142 108H162", "#2a6f62", 5)}${path("M12 176H180V190H12z", "#9cc4be")}${at(0, 0, path("M12 186H180v4H12z", "#3d6468"))}`;
  return { svg, width: 192, height: 192 };
}
