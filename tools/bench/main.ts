// Compares the speed of important parts with the same work done without the game's code: npm run bench [NAME …]. Each
// file of this folder runs in a process of its own, one after another.
import { execFile } from "node:child_process";
import { readdirSync } from "node:fs";
import { fileURLToPath, pathToFileURL } from "node:url";
import { promisify } from "node:util";

/** A result. `aim` is the highest acceptable ratio of ours to theirs. */
export interface Ratio {
  name: string;
  ours: number;
  theirs: number;
  unit: string;
  aim: number;
}

const mark = "ratios:";
const [first = "", file = ""] = process.argv.slice(2);

if (first === "--one") {
  const { ratios } = (await import(pathToFileURL(file).href)) as { ratios(): Promise<Ratio[]> };
  console.log(mark + JSON.stringify(await ratios()));
  process.exit();
}

const folder = fileURLToPath(new URL(".", import.meta.url));
const chosen = process.argv.slice(2);
const names = readdirSync(folder)
  .filter((name) => name.endsWith(".ts") && name !== "main.ts" && !name.endsWith(".test.ts"))
  .filter((name) => !chosen.length || chosen.includes(name.slice(0, -3)));

const rows: Ratio[] = [];
for (const name of names) {
  try {
    const options = [
      "--import",
      "tsx",
      "--expose-gc",
      fileURLToPath(import.meta.url),
      "--one",
      folder + name,
    ];
    const { stdout } = await promisify(execFile)(process.execPath, options, { maxBuffer: 1e8 });
    rows.push(...(JSON.parse(stdout.slice(stdout.lastIndexOf(mark) + mark.length)) as Ratio[]));
  } catch (error) {
    console.error(`${name}: ${(error as { stderr?: string }).stderr || (error as Error).message}`);
    process.exitCode = 1;
  }
}

const width = Math.max(...rows.map(({ name }) => name.length), 4);
const line = (...cells: string[]) =>
  console.log(cells.map((cell, index) => (index ? cell.padStart(10) : cell.padEnd(width))).join("  "));
line("what", "ours", "bare", "unit", "ratio", "aim", "");
for (const { name, ours, theirs, unit, aim } of rows) {
  const ratio = ours / theirs;
  line(
    name,
    ours.toFixed(3),
    theirs.toFixed(3),
    unit,
    ratio.toFixed(2),
    aim.toFixed(2),
    ratio > aim ? "too slow" : "",
  );
}
