/*
 * Collects the pictures of the start screens. Most come from the shared plate and sign functions
 * and differ only in colour or state; the shade, the lamps and the glint are drawn here.
 */
import { bad, gold, good, ground } from "#assets/art/colors.ts";
import { circle, down, path } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import {
  barFill,
  barTrack,
  buttonColors,
  buttonPlate,
  checkBox,
  hollow,
  panel,
  pill,
  signPlate,
  tab,
} from "#assets/art/plates.ts";
import { sign } from "#assets/art/signs.ts";

/** A shade at the lower edge of the scene. It makes the texts there readable. */
function shade(): Picture {
  const ink = ground.ink;
  // Clear at the top, 0.72 dense at 45 percent and 0.94 at the bottom. The scene shows it 400
  // high, so the 0.72 is reached after 180.
  const svg = `<defs>${down("s", [0, ink, 0], [0.45, ink, 0.72], [1, ink, 0.94])}</defs><rect width="8" height="200" fill="url(#s)"/>`;
  // The shade does not change from left to right, so a width of 8 is enough to stretch.
  return { svg, width: 8, height: 200 };
}

/**
 * A faint disc of radius 11 behind a solid one of 7 makes the lamp seem to glow.
 */
const lamp = (color: string): Picture => ({
  svg: circle(12, 12, 11, color, 'opacity=".3"') + circle(12, 12, 7, color),
  width: 24,
  height: 24,
});

/** This package is loaded before the common pictures, so it needs its own copies. */
export const pictures: Pictures = {
  shade: shade(),
  buttonGold: buttonPlate(buttonColors.gold),
  buttonBlue: buttonPlate(buttonColors.blue),
  panel: panel(),
  hollow: hollow(),
  pill: pill("#5a7fc0", 0.72),
  tabOff: tab(false),
  tabOn: tab(true),
  barTrack: barTrack(),
  barGold: barFill(gold.dark),
  glint: { svg: path("M4 0 H60 L56 6 H0z", "#fff"), width: 60, height: 6 },
  checkOff: checkBox(false),
  checkOn: checkBox(true),
  signPlate: signPlate(),
  notice: sign("megaphone", "#ffe1a0"),
  exchange: sign("exchange", "#9fc4ff"),
  lampFresh: lamp("#4fd2ff"),
  lampNormal: lamp(good),
  lampBusy: lamp("#ffa63a"),
  lampMaintenance: lamp(bad),
};
