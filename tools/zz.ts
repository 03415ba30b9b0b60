/*
 * Measures three times in a row, so differences between runs show.
 */
import { ratios } from "#tools/bench/net.ts";
for (let i = 0; i < 3; i++) for (const r of await ratios()) console.log(r, r.ours / r.theirs);
