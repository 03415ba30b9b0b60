/*
 * Prints both figures of each result, then ours divided by theirs.
 */
import { ratios } from "#tools/bench/kit.ts";
for (const r of await ratios())
  console.log(r.name, r.ours.toFixed(3), r.theirs.toFixed(3), (r.ours / r.theirs).toFixed(3));
