// Builds the game into build/: node tools/run.mjs tools/build.ts [--release]
import { mkdirSync, rmSync, writeFileSync } from "node:fs";
import { dirname } from "node:path";
import { reasonOf } from "./failure.ts";
import { GameBuild } from "./GameBuild.ts";
import { root } from "./paths.ts";

const started = performance.now();
const build = new GameBuild(process.argv.includes("--release"));
const failures = await build.update();
// The build is ended before the failures are looked at, because process.exit below would skip it.
await build.end();
if (failures.length) {
  console.error(failures.map(reasonOf).join("\n"));
  process.exit(1);
}
// Reached only without failures, so a failed build leaves the previous folder as it was. Emptying
// it removes files that are no longer built.
rmSync(`${root}build`, { recursive: true, force: true });
for (const [path, content] of build.files) {
  mkdirSync(dirname(`${root}build/${path}`), { recursive: true });
  writeFileSync(`${root}build/${path}`, content);
}
console.log(`Built in ${((performance.now() - started) / 1000).toFixed(1)} s`);
