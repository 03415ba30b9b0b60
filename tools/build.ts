// Builds the whole game into build/: node tools/run.mjs tools/build.ts
import { Failure } from "./failure.ts";
import { Resources } from "./resources/Resources.ts";

try {
  const started = performance.now();
  await new Resources().update();
  console.log(`Built in ${((performance.now() - started) / 1000).toFixed(1)} s`);
} catch (error) {
  console.error(error instanceof Failure ? error.message : error);
  process.exitCode = 1;
}
