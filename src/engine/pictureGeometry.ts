import { MeshGeometry } from "./pixi.ts";

/** The direction in which the drawn part of a picture grows; "round" goes clockwise from the top, like a cool-down. */
export type FillMethod = "right" | "left" | "up" | "down" | "round";

/** A stretch of one axis: where it is drawn, and which part of the texture (0 to 1) it shows. */
interface Stretch {
  from: number;
  to: number;
  textureFrom: number;
  textureTo: number;
}

interface Axis {
  size: number;
  /** The texture's length along this axis. */
  natural: number;
  /** The lengths at both ends that are not stretched. */
  ends: readonly [number, number];
}

interface PictureForm {
  x: Axis;
  y: Axis;
  tiled: boolean;
  fillMethod?: FillMethod;
  fillAmount: number;
}

/**
 * Writes the corners of a picture that is more than a stretched rectangle: with fixed edges, tiled, or drawn only in
 * part.
 */
export function writeGeometry(geometry: MeshGeometry, form: PictureForm): void {
  const { x, y, fillMethod: method, fillAmount: amount } = form;
  if (method === "round") {
    writeFan(geometry, x.size, y.size, amount);
    return;
  }
  const columns = cut(stretches(x, form.tiled), x.size, amount, method === "left", method === "right");
  const rows = cut(stretches(y, form.tiled), y.size, amount, method === "up", method === "down");
  writeGrid(geometry, columns, rows);
}

function stretches({ size, natural, ends: [near, far] }: Axis, tiled: boolean): Stretch[] {
  if (tiled && natural > 0) {
    return Array.from({ length: Math.ceil(size / natural) }, (_, index) => {
      const from = index * natural;
      const to = Math.min(from + natural, size);
      return { from, to, textureFrom: 0, textureTo: (to - from) / natural };
    });
  }
  if (!near && !far) return [{ from: 0, to: size, textureFrom: 0, textureTo: 1 }];
  // If both ends together are longer than the picture, they shrink.
  const shrink = Math.min(1, size / (near + far));
  const places = [0, near * shrink, size - far * shrink, size];
  const texture = [0, near / natural, 1 - far / natural, 1];
  return [0, 1, 2].map((index) => ({
    from: places[index],
    to: places[index + 1],
    textureFrom: texture[index],
    textureTo: texture[index + 1],
  }));
}

/**
 * Keeps what lies in the drawn part of an axis. The part grows from the end (backwards), from the start (forwards), or
 * covers the whole axis.
 */
function cut(all: Stretch[], size: number, amount: number, backwards: boolean, forwards: boolean): Stretch[] {
  const first = backwards ? size * (1 - amount) : 0;
  const last = forwards ? size * amount : size;
  return all.flatMap((stretch) => {
    const from = Math.max(stretch.from, first);
    const to = Math.min(stretch.to, last);
    if (from >= to) return [];
    const textureAt = (place: number) =>
      stretch.textureFrom +
      ((place - stretch.from) / (stretch.to - stretch.from)) * (stretch.textureTo - stretch.textureFrom);
    return { from, to, textureFrom: textureAt(from), textureTo: textureAt(to) };
  });
}

function writeGrid(geometry: MeshGeometry, columns: Stretch[], rows: Stretch[]): void {
  const positions: number[] = [];
  const uvs: number[] = [];
  const indices: number[] = [];
  for (const row of rows) {
    for (const column of columns) {
      const first = positions.length / 2;
      positions.push(column.from, row.from, column.to, row.from, column.to, row.to, column.from, row.to);
      const { textureFrom: left, textureTo: right } = column;
      uvs.push(left, row.textureFrom, right, row.textureFrom, right, row.textureTo, left, row.textureTo);
      indices.push(first, first + 1, first + 2, first, first + 2, first + 3);
    }
  }
  write(geometry, positions, uvs, indices);
}

function writeFan(geometry: MeshGeometry, width: number, height: number, amount: number): void {
  const corners = [1 / 8, 3 / 8, 5 / 8, 7 / 8].filter((turn) => turn < amount);
  const uvs = [0.5, 0.5];
  for (const turn of [0, ...corners, amount]) {
    const x = Math.sin(turn * 2 * Math.PI);
    const y = -Math.cos(turn * 2 * Math.PI);
    const reach = 0.5 / Math.max(Math.abs(x), Math.abs(y));
    uvs.push(0.5 + x * reach, 0.5 + y * reach);
  }
  const positions = uvs.map((value, index) => value * (index % 2 ? height : width));
  const indices: number[] = [];
  for (let index = 2; index < uvs.length / 2; index++) indices.push(0, index - 1, index);
  write(geometry, positions, uvs, indices);
}

function write(geometry: MeshGeometry, positions: number[], uvs: number[], indices: number[]): void {
  geometry.uvs = new Float32Array(uvs);
  geometry.indices = new Uint32Array(indices);
  geometry.positions = new Float32Array(positions);
}
