import { type Font, fonts } from "./fonts.ts";
import type { TextRun } from "./markup.ts";

/** What all lines of a text have in common. */
export interface Script {
  font: Font;
  /** The distance between two lines, on top of their own height. */
  lineSpacing: number;
  letterSpacing: number;
}

/** The part of a run that stands on one line. */
export interface Piece {
  run: TextRun;
  text: string;
  font: Font;
  x: number;
  width: number;
}

export interface Line {
  pieces: Piece[];
  top: number;
  width: number;
  /** The height of the line's letters. The line itself is higher by the factor `lineHeight`. */
  size: number;
}

export interface Lines {
  lines: Line[];
  width: number;
  height: number;
}

/** The height of a line and the distance from its top to the baseline, for letters of height 1. */
export const lineHeight = 1.2;
export const baseline = 0.98;

/** Breaks runs into lines no wider than `room`; a line always takes at least one letter. */
export function breakLines(runs: readonly TextRun[], script: Script, room = Infinity): Lines {
  const lines: Line[] = [];
  let top = 0;
  for (const paragraph of paragraphsOf(runs)) {
    for (const pieces of breakParagraph(paragraph, script, room)) {
      const size = pieces.reduce((most, { font }) => Math.max(most, font.size), 0) || script.font.size;
      const last = pieces.at(-1);
      lines.push({ pieces, top, width: last ? last.x + last.width : 0, size });
      top += size * lineHeight + script.lineSpacing;
    }
  }
  const width = lines.reduce((most, line) => Math.max(most, line.width), 0);
  return { lines, width, height: lines.length ? top - script.lineSpacing : 0 };
}

function paragraphsOf(runs: readonly TextRun[]): TextRun[][] {
  const paragraphs: TextRun[][] = [[]];
  for (const run of runs) {
    run.text.split(/\r\n|\r|\n/).forEach((text, index) => {
      if (index) paragraphs.push([]);
      if (text) paragraphs.at(-1)!.push({ ...run, text });
    });
  }
  return paragraphs;
}

function breakParagraph(runs: TextRun[], script: Script, room: number): Piece[][] {
  const whole = piecesOf(runs, script);
  const last = whole.at(-1);
  if (!last || last.x + last.width <= room) return [whole];
  return breaksOf(runs, script, room).map(([start, end]) => piecesOf(runs, script, start, end));
}

/** A word together with its punctuation: closing signs never begin a line, opening signs never end one. */
const words =
  /[（《「『【〔“‘([{]*(?:[\u2e80-\uff60\uffa0-\uffff]|[^\s\u2e80-\uff60\uffa0-\uffff]+)?[，。、；：？！）》」』】〕”’…—～％,.;:?!)\]}%]*\s*/gu;

/** Where each line begins and ends in the text of the runs. */
function breaksOf(runs: TextRun[], script: Script, room: number): [start: number, end: number][] {
  const text = runs.map((run) => run.text).join("");
  const edges = edgesOf(runs, script);
  const lines: [number, number][] = [];
  let start = 0;
  const endLine = (end: number) => {
    lines.push([start, text.slice(0, end).trimEnd().length]);
    start = end;
  };
  for (const { index, 0: word } of text.matchAll(words)) {
    const end = index + word.trimEnd().length;
    if (edges[end] - edges[start] <= room) continue;
    if (index > start) endLine(index);
    // A word that is longer than a line is broken at any letter.
    let at = index;
    for (const letter of word.trimEnd()) {
      if (edges[at + letter.length] - edges[start] > room && at > start) endLine(at);
      at += letter.length;
    }
  }
  if (start < text.length) endLine(text.length);
  return lines;
}

/** The left edge of each letter, if all runs stood on one line. */
function edgesOf(runs: TextRun[], script: Script): number[] {
  const edges = [0];
  let x = 0;
  for (const run of runs) {
    const font = fontOf(run, script);
    for (const letter of run.text) {
      x += fonts.widthOf(letter, font) + script.letterSpacing;
      for (let unit = 0; unit < letter.length; unit++) edges.push(x);
    }
  }
  return edges;
}

/** The pieces of the runs between two positions in their joined text, side by side. */
function piecesOf(runs: TextRun[], script: Script, start = 0, end = Infinity): Piece[] {
  const pieces: Piece[] = [];
  let x = 0;
  let passed = 0;
  for (const run of runs) {
    const text = run.text.slice(Math.max(0, start - passed), Math.max(0, end - passed));
    passed += run.text.length;
    if (!text) continue;
    const font = fontOf(run, script);
    const width = fonts.widthOf(text, font) + script.letterSpacing * text.length;
    pieces.push({ run, text, font, x, width });
    x += width;
  }
  return pieces;
}

function fontOf({ size, bold, italic }: TextRun, { font }: Script): Font {
  if (!size && !bold && !italic) return font;
  return {
    family: font.family,
    size: size ?? font.size,
    bold: bold ?? font.bold,
    italic: italic ?? font.italic,
  };
}

/** Removes letters from the end of a line until "…" fits behind them. */
export function shorten(line: Line, script: Script, room: number): void {
  const last = line.pieces.at(-1);
  if (!last) return;
  const runs = line.pieces.map(({ run, text }) => ({ ...run, text }));
  for (let letters = [...last.text]; ; letters.pop()) {
    runs[runs.length - 1].text = `${letters.join("").trimEnd()}…`;
    line.pieces = piecesOf(runs, script);
    const end = line.pieces.at(-1)!;
    line.width = end.x + end.width;
    if (line.width <= room || !letters.length) return;
  }
}
