import { gold } from "./colors.ts";
import { down, path, starPath, stroke } from "./marks.ts";
import type { Picture } from "./picture.ts";

const colors = {
  gold: ["#fff0b0", "#ffb52c", "#8a4706"],
  purple: ["#f0d4ff", "#b667ff", "#4a1f80"],
  red: ["#ffd0c8", "#ff5340", "#7a140c"],
  rainbow: ["#fff6c4", "#ff6ad5", "#3a2a80"],
  crown: [gold.edge, gold.dark, "#8a1c0c"],
  empty: ["#4a5a7c", "#2c3a58", "#121c30"],
} as const;

export type StarKind = keyof typeof colors;

/** A star of a hero or a stage. Higher ranks have other colours. A missing star is empty. */
export function star(kind: StarKind = "gold"): Picture {
  const [light, main, line] = colors[kind];
  const shape = starPath(20, 21, 15, 7.2);
  const svg = `<defs>${down("s", [0, light], [0.55, main])}</defs>${stroke(shape, line, 6)}${path(shape, "url(#s)")}${kind === "empty" ? "" : path("M20 6L15.8 15.2L5.7 16.4L20 21z", "#fff", 'opacity=".45"')}`;
  return { svg, width: 40, height: 40 };
}
