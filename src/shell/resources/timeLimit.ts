import { TimerManager } from "#shell/util/TimerManager.ts";

/** Something did not arrive in time. It may still arrive later. */
export class TooLate extends Error {}

/** Fails when the work takes longer than this many milliseconds; 0 waits for ever. */
export function within<Result>(limit: number, what: string, work: Promise<Result>): Promise<Result> {
  if (limit <= 0) return work;
  return new Promise((resolve, reject) => {
    const giveUp = () => reject(new TooLate(`${what} took longer than ${limit} ms`));
    TimerManager.ins().doTimer(limit, 1, giveUp);
    work.finally(() => TimerManager.ins().remove(giveUp)).then(resolve, reject);
  });
}
