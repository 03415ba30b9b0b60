import { prefix0 } from "./dates.ts";

/** Numbers from here on are points in time and not durations, in seconds. */
const firstPointInTime = 1_500_000_000;
const secondsToUtc8 = 28_800;

type Field = [letter: string, value: number];

/**
 * Writes a duration, or with mode 1 a date, by a pattern like "hh:mm:ss". The letters are "d" for days, "h" hours, "m"
 * minutes and "s" seconds, for dates also "y" and "M". A single letter writes the plain number; a repeated letter
 * writes two digits.
 *
 * `needBreak` leaves out zero units at both ends: 125 seconds as "hh:mm:ss" give "02:05". Carry 1 adds days to the
 * hours; carry 2 adds days and hours to the minutes. Without carry, units that the pattern does not contain are lost.
 */
export function dateFormat(pattern: string, value: number, needBreak = false, mode = 0, carry = 0): string {
  const isDate = mode === 1;
  const text = isDate ? writeYear(pattern, value) : pattern;
  const fields = isDate ? fieldsOfDate(value) : fieldsOfDuration(value, carry);
  if (needBreak) return writeWithoutZeroEnds(text, fields);
  return fields.reduce((written, [letter, count]) => written.replace(runOf(letter), writer(count)), text);
}

const runOf = (letter: string) => new RegExp(`${letter}+`);
const writer = (count: number) => (run: string) => prefix0(count, Math.min(run.length, 2));

function writeYear(pattern: string, seconds: number): string {
  const year = String(new Date(seconds * 1000).getFullYear());
  return pattern.replace(runOf("y"), (run) => year.slice(-run.length));
}

function fieldsOfDate(seconds: number): Field[] {
  const date = new Date(seconds * 1000);
  return [
    ["M", date.getMonth() + 1],
    ["d", date.getDate()],
    ["h", date.getHours()],
    ["m", date.getMinutes()],
    ["s", date.getSeconds()],
  ];
}

function fieldsOfDuration(value: number, carry: number): Field[] {
  const seconds = Math.floor(value < firstPointInTime ? value : value + secondsToUtc8);
  let days = Math.floor(seconds / 86_400);
  let hours = Math.floor(seconds / 3600) % 24;
  let minutes = Math.floor(seconds / 60) % 60;
  if (carry) {
    hours += 24 * days;
    days = 0;
  }
  if (carry === 2) {
    minutes += 60 * hours;
    hours = 0;
  }
  return [
    ["d", days],
    ["h", hours],
    ["m", minutes],
    ["s", seconds % 60],
  ];
}

function writeWithoutZeroEnds(pattern: string, fields: Field[]): string {
  let text = pattern;
  let begun = false;
  /** The match of the last zero unit before the first unit that is not zero. */
  let pending: RegExpExecArray | null = null;
  /** Where the zero units at the end begin; −1 if there are none. */
  let end = -1;
  for (const [letter, count] of fields) {
    const run = runOf(letter).exec(text);
    if (!run) continue;
    if (!begun && !count) {
      pending = run;
      continue;
    }
    if (!begun && pending) text = text.slice(run.index);
    begun = true;
    end = count ? -1 : text.search(runOf(letter));
    text = text.replace(runOf(letter), writer(count));
  }
  if (begun) return end < 0 ? text : text.slice(0, end);
  if (!pending) return text;
  return text.slice(pending.index).replace(pending[0], writer(0));
}
