/*
 * Follows one text from the natural size of its pictures to a set size, using blank pictures of
 * known widths.
 */
import { expect, test } from "vitest";
import { blankTexture } from "../textures.ts";
import { numberFonts, NumberText } from "./NumberText.ts";

test("A number made of pictures places them side by side, and its text may contain a variable", () => {
  numberFonts.set("test", { 1: blankTexture(10, 40), 2: blankTexture(30, 40), "-": blankTexture(20, 40) });
  const text = Object.assign(new NumberText(), { font: "test", letterSpacing: 2, text: "-{count=12}?" });
  const places = () => text.children.map((letter) => [letter.x, letter.width]);
  expect(places()).toEqual([
    [0, 20],
    [22, 10],
    [34, 30],
  ]);
  // "?" has no picture and is left out, so the width is 20 + 2 + 10 + 2 + 30 = 64.
  expect([text.width, text.height]).toEqual([64, 40]);
  text.fontSize = 20;
  text.align = "right";
  text.setSize(100, 30);
  text.setVar("count", 1).flushVars();
  // Size 20 halves the pictures but not the spacing: 10 + 2 + 5 = 17, so the line starts at 100 -
  // 17 = 83.
  expect(places()).toEqual([
    [83, 10],
    [95, 5],
  ]);
  expect(text.children[0].y).toBe(5);
});
