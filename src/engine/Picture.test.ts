/*
 * Checks the size, scale and geometry that a picture ends up with, using a blank sheet because the
 * pixels do not matter. A picture that is merely stretched is drawn by a sprite; stretched fixed
 * edges, partial fills and tiles need a mesh, whose vertices and texture coordinates are then
 * compared.
 */
import { expect, test } from "vitest";
import { Picture } from "./Picture.ts";
import { type Mesh, type MeshGeometry, Sprite } from "./pixi.ts";
import { blankTexture, partOf, partsOf } from "./textures.ts";

const sheet = blankTexture(256, 256);

/**
 * The values lie flat as x, y, x, y, so axis 0 picks x or u and axis 1 picks y or v. Without
 * vertices the result is empty, where `Math.min` would give Infinity.
 */
function range(values: ArrayLike<number>, axis: number): number[] {
  const own = Array.from(values).filter((_, index) => index % 2 === axis);
  return own.length ? [Math.min(...own), Math.max(...own)] : [];
}

/** The area that the picture covers, and the part of the texture that it shows there. */
function drawn(picture: Picture) {
  const { positions, uvs } = (picture.view as Mesh<MeshGeometry>).geometry;
  return { x: range(positions, 0), y: range(positions, 1), u: range(uvs, 0), v: range(uvs, 1) };
}

test("A picture has the size of its texture until another size is set", () => {
  const picture = new Picture(partOf(sheet, [0, 0, 40, 20]));
  expect([picture.width, picture.height]).toEqual([40, 20]);
  picture.texture = partOf(sheet, [40, 0, 60, 30]);
  expect([picture.width, picture.height]).toEqual([60, 30]);

  picture.setSize(120, 90);
  picture.texture = partOf(sheet, [0, 0, 40, 20]);
  expect([picture.width, picture.height]).toEqual([120, 90]);
  expect(picture.view).toBeInstanceOf(Sprite);
  // 120 / 40 is 3 and 90 / 20 is 4.5. The picture's own scale multiplies these, so -1 and 2 then
  // give -3 and 9.
  expect([picture.view.scale.x, picture.view.scale.y]).toEqual([3, 4.5]);
  picture.setScale(-1, 2);
  expect([picture.width, picture.view.scale.x, picture.view.scale.y]).toEqual([120, -3, 9]);
});

test("Fixed edges of a picture keep their width, and shrink together if there is too little room", () => {
  const picture = new Picture(partOf(sheet, [0, 0, 40, 40], [10, 10, 10, 10]));
  expect(picture.view).toBeInstanceOf(Sprite);
  picture.color = 0xff0000;
  picture.setSize(100, 40);
  const xs = () => [
    ...new Set(
      (picture.view as Mesh<MeshGeometry>).geometry.positions.filter((_: number, i: number) => i % 2 === 0),
    ),
  ];
  expect(xs()).toEqual([0, 10, 90, 100]);
  expect(picture.view.tint).toBe(0xff0000);
  picture.setSize(10, 40);
  // The edges want 20 pixels and get 10, so each shrinks to 5. The middle column has no width
  // left, and the Set merges its two sides.
  expect(xs()).toEqual([0, 5, 10]);
});

test("A partly filled picture shows that part of its texture without stretching it", () => {
  const picture = new Picture(partOf(sheet, [0, 0, 100, 100]));
  picture.fillAmount = 0.25;
  picture.fillMethod = "right";
  expect(drawn(picture)).toEqual({ x: [0, 25], y: [0, 100], u: [0, 0.25], v: [0, 1] });
  picture.fillMethod = "up";
  // y grows downwards, so a quarter filled from the bottom covers 75 to 100.
  expect(drawn(picture)).toEqual({ x: [0, 100], y: [75, 100], u: [0, 1], v: [0.75, 1] });
  picture.fillMethod = "round";
  expect(drawn(picture)).toMatchObject({ x: [50, 100], y: [0, 50] });
  picture.fillMethod = "left";
  picture.fillAmount = 0;
  expect(drawn(picture).x).toEqual([]);
  expect(picture.width).toBe(100);
});

test("A tiled picture repeats its texture at its own size and cuts off the last tile", () => {
  const picture = new Picture(partOf(sheet, [0, 0, 40, 40]));
  picture.tiled = true;
  picture.setSize(100, 40);
  // 100 / 40 is 2.5, which takes three tiles of two triangles, 6 indices each; the last is 20
  // pixels wide.
  expect((picture.view as Mesh<MeshGeometry>).geometry.indices.length / 6).toBe(3);
  expect(drawn(picture).x).toEqual([0, 100]);
});

test("A picture sheet returns its parts by name", () => {
  const part = partsOf(sheet, { bar: { frame: [8, 16, 32, 64], slice: [4, 0, 4, 0] } });
  expect(part("bar")).toMatchObject({ width: 32, height: 64, defaultBorders: { left: 4 } });
  expect(part("bar")).toBe(part("bar"));
  expect(part("bar")!.source).toBe(sheet.source);
  // Plain objects inherit this name, yet it is no part of the sheet.
  expect(part("toString")).toBeUndefined();
});
