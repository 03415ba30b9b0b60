import { energy } from "#assets/art/colors.ts";
import { fontOf, type Ink } from "#assets/art/digits.ts";
import { runningLight } from "#assets/art/lights.ts";
import { down, path } from "#assets/art/marks.ts";
import type { Picture, Pictures } from "#assets/art/picture.ts";
import type { ClipSource } from "#engine/FrameClip.ts";

const blood = "#5e0f08";

/**
 * The digits that float over fighters. Thanks to their colour and size, they can be told apart even at double speed.
 */
const inks: Record<string, Ink> = {
  BattleFont1: { top: "#ffffff", bottom: "#ffd9cf", outline: blood, slanted: true, size: 0.8 },
  // Damage with an advantage of the camp
  BattleFont2: { top: "#ffe1cc", bottom: "#ff7a3a", outline: blood, slanted: true, size: 0.94 },
  // Poison, and damage that ignores all defence
  BattleFont3: { top: "#f6ddff", bottom: "#c46bff", outline: "#3a1060", slanted: true, size: 0.8 },
  // Critical hits
  BattleFont4: { top: "#fff6b8", bottom: "#ffab1f", outline: blood, slanted: true, size: 1.16 },
  // Healing
  BattleFont5: { top: "#d4ffe0", bottom: "#3fdc83", outline: "#0b4a2c", slanted: true, size: 0.84 },
  // One more colour for damage in the idle world
  BattleFont6: { top: "#e2f7ff", bottom: "#6cc4ff", outline: "#0c2c54", slanted: true, size: 0.8 },
  // Fire
  BattleFont7: { top: "#ffe08a", bottom: "#ff5a2c", outline: blood, slanted: true, size: 0.8 },
};

/** Which sign the character "b" before a number shows depends on the font. */
const signs: Record<string, Record<string, string>> = { BattleFont1: { b: "r" }, BattleFont2: { b: "u" } };
const fonts = Object.entries(inks).map(([name, ink]) => fontOf(name, ink, "0123456789+-bg", signs[name]));

/**
 * A grey gradient like the light on a pipe. It is coloured where it is used. Bars change all the time, so the picture
 * has no fixed edges and is stretched as a whole.
 */
function fill(height: number): Picture {
  const width = 4;
  const svg = `<defs>${down("f", [0, "#fff"], [0.45, "#dcdcdc"], [0.55, "#b4b4b4"], [1, "#c8c8c8"])}</defs><rect width="${width}" height="${height}" fill="url(#f)"/>`;
  return { svg, width, height };
}

function track(height: number, width = 86): Picture {
  const svg = `<rect width="${width}" height="${height}" rx="4" fill="#070c18" opacity=".88"/>`;
  return { svg, width, height };
}

function column(width: number, height: number, color: string): Picture {
  const svg = `<rect width="${width}" height="${height}" rx="${width / 2}" fill="${color}"/>`;
  return { svg, width, height };
}

/** The bubble for the words of a fighter. */
const bubble: Picture = {
  width: 64,
  height: 64,
  slice: [38, 18, 20, 26],
  svg: `${path("M14 2 H50 Q62 2 62 14 V36 Q62 48 50 48 H34 L26 62 L22 48 H14 Q2 48 2 36 V14 Q2 2 14 2z", "#f4f8ff", 'stroke="#0b1220" stroke-width="3" stroke-linejoin="round"')}`,
};

const fullLight = runningLight("full", { width: 100, height: 22, margin: 6, round: 5 }, 8, 16);

export const pictures: Pictures = {
  ...Object.assign({}, ...fonts),
  ...fullLight.pictures,
  lifeTrack: track(15),
  lifeFill: fill(11),
  energyTrack: track(9),
  energyFill: fill(5),
  weaknessGround: track(46, 134),
  columnTrack: column(14, 92, "#070c18"),
  columnFill: column(8, 86, "#ffffff"),
  bubble,
};

export const clips: Record<string, ClipSource> = {
  /** The light around the bar of a fighter whose great skill is ready. */
  full: { ...fullLight.clip, color: energy },
};
