/** A stretch of text with one look. Values that are missing are those of the text field. */
export interface TextRun {
  text: string;
  color?: number;
  size?: number;
  bold?: boolean;
  italic?: boolean;
  underline?: boolean;
  /** The name that a tap on the run reports. */
  link?: string;
}

type Marks = Omit<TextRun, "text">;

interface Source {
  readonly text: string;
  /**
   * How many more letters may be read while looking for the ends of tags. Without this limit, a text with many
   * unclosed tags would be read to its end for each of them.
   */
  patience: number;
}

interface Tag {
  name: string;
  closes: boolean;
  marks: Marks;
  end: number;
}

const escapes: Record<string, string> = {
  "&": "&amp;",
  "<": "&lt;",
  ">": "&gt;",
  "[": "&#91;",
  "]": "&#93;",
  "{": "&#123;",
  "}": "&#125;",
};
const escaped = new Map(Object.entries(escapes).map(([letter, escape]) => [escape, letter]));

/** Escapes a text for use in marked-up text, so that it is shown exactly as it is. */
export function escapeMarkup(text: string): string {
  return text.replace(/[&<>[\]{}]/g, (letter) => escapes[letter]);
}

function unescape(text: string): string {
  return text.includes("&")
    ? text.replace(/&(?:amp|lt|gt|#\d+);/g, (escape) => escaped.get(escape) ?? escape)
    : text;
}

/** "#rrggbb" or a decimal number. */
export function parseColor(text: string): number | undefined {
  if (/^#[0-9a-f]{6}$/i.test(text)) return Number.parseInt(text.slice(1), 16);
  const color = /^\d+$/.test(text) ? Number(text) : -1;
  return color >= 0 && color <= 0xffffff ? color : undefined;
}

/** How often each letter may be read, on average. Correct texts need one reading. */
const readings = 10;
/** How many tags can be open at once. If there are more, the oldest are dropped. */
const deepest = 32;

/**
 * Splits marked-up text into runs. There are two notations, which can be mixed: "[color=#ff0000]", "[size=20]", "[b]",
 * "[i]", "[u]", "[url=…]" and "<font color=… size=…>", "<b>", "<i>", "<u>", "<a href=event:…>". Other brackets are
 * plain text. Every link is a run of its own. The time this takes is proportional to the length of the text.
 */
export function parseMarkup(text: string): TextRun[] {
  const runs: TextRun[] = [];
  const open: Tag[] = [];
  const source: Source = { text, patience: readings * text.length };
  let shown = 0;
  const finish = (end: number) => {
    if (end <= shown) return;
    const marks = Object.assign({}, ...open.map((tag) => tag.marks));
    runs.push({ text: unescape(text.slice(shown, end)), ...marks });
  };
  for (let at = 0; at < text.length; at++) {
    if (text[at] !== "[" && text[at] !== "<") continue;
    const tag = tagAt(source, at);
    if (!tag) continue;
    finish(at);
    if (!tag.closes) {
      open.push(tag);
      if (open.length > deepest) open.shift();
    } else {
      const index = open.findLastIndex((other) => other.name === tag.name);
      if (index >= 0) open.splice(index, 1);
    }
    shown = tag.end;
    at = tag.end - 1;
  }
  finish(text.length);
  return runs;
}

const simpleMarks: Record<string, Marks> = { b: { bold: true }, i: { italic: true }, u: { underline: true } };
const tagStart = /\[(\/?)(color|size|url|b|i|u)(?=[\]=])|<(\/?)(font|a|b|i|u)(?=[\s>])/y;

function tagAt(source: Source, start: number): Tag | null {
  const { text } = source;
  tagStart.lastIndex = start;
  const match = tagStart.exec(text);
  if (!match) return null;
  const square = text[start] === "[";
  const [slash, name] = square ? match.slice(1) : match.slice(3);
  const attributes = (square ? squareAttributes : angleAttributes)(source, tagStart.lastIndex, name);
  if (!attributes) return null;
  const { values, end } = attributes;
  const marks = slash ? {} : (simpleMarks[name] ?? marksOf(name, values));
  return marks && { name: square ? name : `<${name}`, closes: slash !== "", marks, end };
}

interface Attributes {
  values: Record<string, string>;
  end: number;
}

/** Reads "=value]". The value is stored under the name of the tag. */
function squareAttributes(source: Source, start: number, name: string): Attributes | null {
  const { text } = source;
  if (text[start] === "]") return { values: {}, end: start + 1 };
  const value = valueAt(source, start + 1, "]");
  return value && text[value.end] === "]" ? { values: { [name]: value.text }, end: value.end + 1 } : null;
}

const attributeStart = /\s*([\w-]*)\s*=?\s*/y;

/** Reads " name=value name=value>". */
function angleAttributes(source: Source, start: number): Attributes | null {
  const { text } = source;
  const values: Record<string, string> = {};
  for (let at = start; ;) {
    attributeStart.lastIndex = at;
    const [head, name] = attributeStart.exec(text)!;
    at += head.length;
    source.patience -= head.length;
    if (text[at] === ">") return { values, end: at + 1 };
    const value = head ? valueAt(source, at, ">") : null;
    if (!value) return null;
    values[name] = value.text;
    at = value.end;
  }
}

function marksOf(name: string, { color = "", size, url, href }: Record<string, string>): Marks | null {
  const marks: Marks = {};
  if (name === "url" || name === "a") marks.link = unescape(url ?? href ?? "").replace(/^event:/, "");
  const shade = parseColor(color);
  if (shade !== undefined) marks.color = shade;
  if (Number(size) > 0) marks.size = Number(size);
  // Without a valid value it is no tag, as in "[color=red herring]".
  const isText = (name === "color" || name === "size") && !Object.keys(marks).length;
  return isText ? null : marks;
}

/**
 * Reads a value. It may stand in quotes, or be JSON that contains the very signs that would otherwise end the value.
 */
function valueAt(source: Source, start: number, close: string): { text: string; end: number } | null {
  const { text } = source;
  if (source.patience <= 0) return null;
  const quote = text[start];
  if (quote === '"' || quote === "'") {
    const end = text.indexOf(quote, start + 1);
    source.patience -= (end < 0 ? text.length : end) - start;
    return end < 0 ? null : { text: text.slice(start + 1, end), end: end + 1 };
  }
  let depth = 0;
  let quoted = false;
  let plainEnd = -1;
  for (let at = start; at < text.length; at++) {
    if (source.patience-- <= 0) break;
    const letter = text[at];
    const ends = letter === close || (close === ">" && /\s/.test(letter));
    if (ends && plainEnd < 0) plainEnd = at;
    if (depth && letter === '"') quoted = !quoted;
    else if (quoted) at += letter === "\\" ? 1 : 0;
    else if (letter === "{") depth++;
    else if (letter === "}") depth--;
    else if (ends && depth <= 0) return { text: text.slice(start, at), end: at };
  }
  // The braces are never closed, so the value ends where it would end without them.
  return plainEnd < 0 ? null : { text: text.slice(start, plainEnd), end: plainEnd };
}
