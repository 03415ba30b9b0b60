/*
 * Builds the market's pictures as SVG strings from shared drawing helpers. Shapes are painted in
 * the order they are written, so the background comes first and the awning last. Each width and
 * height repeats the box that the view gives the picture, and has to change together with it.
 */
import { darker, gold } from "#assets/art/colors.ts";
import { chest, gem, pouch } from "#assets/art/items/goods.ts";
import { prizeLight } from "#assets/art/plates.ts";
import { around, at, circle, down, path, stroke } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";

/**
 * Shared by the shelves, the lantern caps and the counter, so one change recolours them all.
 */
const wood = "#6b4530";
const cloth = "#7a3f6d";

/**
 * The x is the middle and y the top of the lamp body: lantern(62, 28) fills x 49 to 75 and y 28 to
 * 64, on a cord from the top edge. The halo uses the gradient "g", so the surrounding SVG must
 * define it, as stall does.
 */
const lantern = (x: number, y: number) =>
  `${circle(x, y + 20, 62, "url(#g)")}${stroke(`M${x} 0 V${y}`, "#1a1326", 3)}<rect x="${x - 13}" y="${y}" width="26" height="36" rx="9" fill="#ffb457"/>${path(`M${x - 13} ${y + 8} h26 v5 h-26z M${x - 13} ${y + 23} h26 v5 h-26z`, "#c9622a")}<rect x="${x - 9}" y="${y - 5}" width="18" height="7" rx="3" fill="${wood}"/>`;

/** A stall in a dark lane. Nobody asks where its goods come from. */
const stall: Picture = {
  svg: `<defs>${down("n", [0, "#0d0a1a"], [0.75, "#2b1c3f"], [1, "#1a1228"])}${around("g", [0.5, 0.5, 0.5], [0, "#ffc878", 0.6], [1, "#ff9a3a", 0])}</defs>
  <rect width="288" height="272" rx="16" fill="url(#n)"/>
  ${path("M24 60 h74 v150 h-74z M190 60 h74 v150 h-74z", "#0a0714", 'opacity=".6"')}
  ${path("M20 130 h82 v8 h-82z M186 130 h82 v8 h-82z M20 204 h82 v8 h-82z M186 204 h82 v8 h-82z", wood)}
  ${at(32, 74, chest("#7f4fb0"), 0.6)}${at(34, 148, pouch("#5f7a4a"), 0.58)}${at(198, 72, gem("#4fd2ff"), 0.6)}${at(198, 148, chest("#b0562f"), 0.58)}
  ${lantern(62, 28)}${lantern(226, 28)}
  ${[0, 1, 2, 3, 4, 5].map((flap) => path(`M${flap * 48} 0 h48 v22 q-24 22 -48 0z`, flap % 2 ? cloth : darker(cloth, 0.45))).join("")}`,
  width: 288,
  height: 272,
};

/**
 * The lighter top covers the first 18 of the body's 62 units, so it has to be drawn after the
 * body.
 */
const counter: Picture = {
  svg: `<defs>${down("t", [0, "#9a6236"], [1, wood])}</defs><rect width="288" height="62" rx="10" fill="${darker(wood, 0.45)}"/><rect width="288" height="18" rx="8" fill="url(#t)"/><rect x="6" width="276" height="3" rx="1.5" fill="#fff" opacity=".3"/>
  ${circle(40, 40, 9, gold.light)}${circle(56, 44, 9, "#c9d6ea")}${circle(250, 42, 9, gold.light)}`,
  width: 288,
  height: 62,
};

/**
 * The keys are the last part of the image paths, such as "QuarterBoxView/lit".
 */
export const pictures: Pictures = { stall, counter, lit: prizeLight(170, 154) };
