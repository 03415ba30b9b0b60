import { spawn } from "node:child_process";
import { readFileSync } from "node:fs";
import { stripVTControlCharacters } from "node:util";
import { root } from "./paths.ts";

/** Runs a command of an installed package. Its output is shown only if it fails. */
export async function run(name: string, command: string, ...options: string[]): Promise<boolean> {
  const started = performance.now();
  const child = spawn(process.execPath, [root + binary(command), ...options], {
    cwd: root,
  });
  let output = "";
  for (const stream of [child.stdout, child.stderr]) stream.on("data", (text) => (output += text));
  const code = await new Promise((resolve) => child.on("close", resolve));
  const seconds = ((performance.now() - started) / 1000).toFixed(1);
  console.log(
    code === 0 ? `${name}: ${seconds} s` : `${name} failed:\n${stripVTControlCharacters(output).trim()}\n`,
  );
  return code === 0;
}

function binary(command: string): string {
  const folder = command === "tsc" ? "typescript" : command;
  const { bin } = JSON.parse(readFileSync(`${root}node_modules/${folder}/package.json`, "utf8"));
  return `node_modules/${folder}/${typeof bin === "string" ? bin : bin[command]}`;
}

/** All checks that do not run the game. Each one reports its faults, whatever the others find. */
export const checks = (): Promise<boolean>[] => [
  run("types", "tsc", "--noEmit"),
  run("lint", "oxlint"),
  run("formatting", "oxfmt", "--check"),
  run("names", "tsx", "tools/names.ts"),
];
