/*
 * Builds the table of pictures for the guild's windows: gifts drawn here, signs in chosen colours,
 * and the tables of the fortress, the league and the red packets. A key of the table is the last
 * part of a path such as "Guild/edit", so renaming a key breaks the layouts that use it.
 */
import { around, at, circle, down, stroke } from "#assets/art/marks.ts";
import { lighter, mix, qualityColors } from "#assets/art/colors.ts";
import { emptySign } from "#assets/art/emblems.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import { type Sign, sign, signs } from "#assets/art/signs.ts";
import { fortressPictures } from "./fortressPictures.ts";
import { leaguePictures } from "./leaguePictures.ts";
import { packetPictures } from "./packetPictures.ts";

/** A gift to the guild. It glows in the colour of its value. */
function gift(what: Sign, quality: number): Picture {
  // The `!` is not checked at run time, so `quality` has to be a valid index of `qualityColors`.
  const color = qualityColors[quality]!;
  const [width, height] = [168, 176];
  // The sign is doubled in size, and 168 / 2 - 48 = 36 centres it if it is 48 wide before that.
  const drawn = (shade: string, y: number, thick: number) =>
    at(width / 2 - 48, y, stroke(signs[what], shade, thick), 2);
  // SVG paints in the order of the text, so the dark, thicker sign comes first and lies 6 lower
  // than the white one as its shadow. The border of 3 reaches 1.5 beyond its rectangle, which is
  // why that starts at 2.
  const svg = `<defs>${around("g", [0.5, 0.5, 0.6], [0, mix(color, "#ffffff", 0.2)], [0.45, mix(color, "#16223a", 0.55)], [1, "#121d33"])}${down("s", [0, lighter(color, 0.5)], [1, color])}</defs>
    <rect x="2" y="2" width="${width - 4}" height="${height - 4}" rx="14" fill="url(#g)" stroke="${mix(color, "#22345a", 0.3)}" stroke-width="3"/>
    ${circle(width / 2, height / 2, 66, "#ffffff", 'opacity=".07"')}${drawn("#0b1220", 46, 7)}${drawn("#ffffff", 40, 4.5)}`;
  return { svg, width, height };
}

/**
 * The spreads come last, so a key repeated in one of the three tables would silently replace an
 * earlier picture.
 */
export const pictures: Pictures = {
  ui_icon_juntuangongxian_001: gift("gem", 2),
  ui_icon_juntuangongxian_002: gift("coins", 3),
  ui_icon_juntuangongxian_003: gift("chest", 4),
  edit: sign("edit", "#ffffff", 5),
  people: sign("heroes", "#9fb4d6", 4),
  activity: sign("fire", "#ffb648", 4.5),
  noGuild: emptySign("guild"),
  noLog: emptySign("scroll"),
  noApplicant: emptySign("friend"),
  ...fortressPictures,
  ...leaguePictures,
  ...packetPictures,
};
