import { breakLines, lineHeight, type Lines, type Script, shorten } from "./lines.ts";
import type { TextRun } from "./markup.ts";

/**
 * How a text fits into its field. "shrink" uses smaller letters, "cut" ends the text with "…"; both use as many lines
 * as there is room for. "height" breaks lines at the field's width and grows downwards. "none" makes the field as
 * large as the text.
 */
export type Fit = "none" | "height" | "shrink" | "cut";

export interface FittedLines extends Lines {
  /** By what the size of the letters is multiplied. */
  scale: number;
}

/** The smallest scale that "shrink" uses. */
const leastScale = 0.5;

/** Breaks runs into lines that fit into a box; a width or height of 0 is no limit. */
export function fitLines(
  runs: readonly TextRun[],
  script: Script,
  fit: Fit,
  box: { width: number; height: number },
): FittedLines {
  const width = (fit !== "none" && box.width) || Infinity;
  if (fit === "none" || fit === "height") return { ...breakLines(runs, script, width), scale: 1 };
  const height = box.height || Infinity;
  if (height < 2 * script.font.size) runs = inOneLine(runs);
  const lines = { ...breakLines(runs, script, width), scale: 1 };
  const least = fit === "shrink" ? leastScale : 1;
  while (lines.scale > least && !fits(lines, script, width, height)) {
    lines.scale -= 0.05;
    Object.assign(lines, breakLines(runs, script, width / lines.scale));
  }
  if (!fits(lines, script, width, height)) cutOff(lines, script, width, height);
  return lines;
}

/**
 * With room for a single line, breaks become spaces. Otherwise a player's name that begins with breaks could not be
 * seen.
 */
const inOneLine = (runs: readonly TextRun[]): TextRun[] =>
  runs.map((run, index) => {
    const text = run.text.replace(/\s*[\r\n]\s*/g, " ");
    return { ...run, text: index ? text : text.trimStart() };
  });

function fits(
  { lines, width, scale }: FittedLines,
  script: Script,
  roomWidth: number,
  roomHeight: number,
): boolean {
  // Letters drawn together can be slightly wider than when measured one by one.
  return width * scale <= roomWidth + 1 && linesWithin(roomHeight / scale, lines, script) === lines.length;
}

/** How many lines fit. The first one always counts; the last one needs no distance to a next line. */
function linesWithin(height: number, lines: Lines["lines"], script: Script): number {
  const room = height + (lineHeight - 1) * script.font.size;
  const count = lines.findIndex(({ top, size }, index) => index > 0 && top + size * lineHeight > room);
  return count < 0 ? lines.length : count;
}

function cutOff(fitted: FittedLines, script: Script, width: number, height: number): void {
  const { lines, scale } = fitted;
  lines.length = linesWithin(height / scale, lines, script);
  const last = lines.at(-1)!;
  shorten(last, script, width / scale);
  fitted.width = Math.max(...lines.map((line) => line.width));
  fitted.height = last.top + last.size * lineHeight;
}
