/*
 * Adds a package with one picture per letter of a number font, then looks the font up under its
 * short name and its address.
 */
import { expect, test } from "vitest";
import { numberFont } from "#assets/art/digits.ts";
import { numberFonts } from "#engine/text/NumberText.ts";
import { blankTexture } from "#engine/textures.ts";
import type { PictureFrame } from "./layout/source.ts";
import { packages } from "./packages.ts";

test("Adding a package also adds its number fonts", () => {
  const letters = Object.keys(numberFont("damage"));
  const frame: PictureFrame = { frame: [0, 0, 1, 1] };
  // "panel" has no colon, so it must not become a letter.
  const pictures = Object.fromEntries([...letters, "panel"].map((name) => [name, frame]));
  packages.add({ name: "Numbers", components: {}, pictures }, () => blankTexture(30, 50));
  expect(Object.keys(numberFonts.get("damage")!).toSorted()).toEqual(
    [..."0123456789+-xk%.,/:bgur万亿"].toSorted(),
  );
  // Both names must share one object, since each added letter replaces the record under both.
  expect(numberFonts.get("ui://Numbers/damage")).toBe(numberFonts.get("damage"));
});
