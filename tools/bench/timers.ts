import { frames } from "#engine/frames.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";

const count = 10_000;
/** The number of frames in a row, and the number of rows. */
const [length, rows] = [50, 20];
/** Between 1 and 5 seconds, so that some timers are due in each frame. */
const periods = Array.from({ length: count }, (_, index) => 1000 + ((index * 7919) % 4000));

/** The milliseconds of one run in the fastest row. The other rows were interrupted by other programs. */
function measure(run: () => void): number {
  const taken = Array.from({ length: rows }, () => {
    const start = performance.now();
    for (let round = 0; round < length; round++) run();
    return performance.now() - start;
  });
  return Math.min(...taken) / length;
}

/** Compares a frame with 10,000 timers with a plain loop that checks each due time and calls back. */
export async function ratios() {
  let calls = 0;
  const callback = () => calls++;

  const bare = periods.map((period) => ({ period, due: period }));
  let now = 0;
  const theirs = measure(() => {
    now += 33;
    for (const timer of bare) {
      if (now < timer.due) continue;
      timer.due += timer.period;
      callback();
    }
  });

  const timers = TimerManager.ins();
  for (const [index, period] of periods.entries()) timers.doTimer(period, 0, callback, bare[index]);
  const ours = measure(() => frames.step(33));
  for (const owner of bare) timers.removeAll(owner);
  frames.step(33);

  return [{ name: "a frame with 10,000 timers", ours, theirs, unit: "ms", aim: 3 }];
}
