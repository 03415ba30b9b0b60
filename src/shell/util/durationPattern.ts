import { prefix0 } from "./dates.ts";

/** From here on a number of seconds is a point in time and no duration. */
const firstPointInTime = 1_500_000_000;
const secondsToUtc8 = 28_800;

type Field = [letter: string, value: number];

/**
 * Writes a duration, or with mode 1 a date, by a pattern like "hh:mm:ss": days "d", hours "h", minutes "m", seconds "s",
 * for dates also "y" and "M". A letter alone writes the number as it is, a run of it with two digits.
 *
 * `needBreak` leaves out the zero units at both ends: "hh:mm:ss" writes 125 seconds as "02:05". Carry 1 counts days as
 * hours, carry 2 days and hours as minutes; otherwise a unit that the pattern lacks is lost.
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
  /** The run of the last zero unit before the first that counts. */
  let pending: RegExpExecArray | null = null;
  /** Where the zero units at the end begin, −1 for none. */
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
