import { TimerManager } from "#shell/util/TimerManager.ts";

/** Fails when the work takes longer than so many milliseconds; 0 waits for ever. */
export function within<Result>(limit: number, what: string, work: Promise<Result>): Promise<Result> {
  if (limit <= 0) return work;
  return new Promise((resolve, reject) => {
    const giveUp = () => reject(new Error(`${what} took longer than ${limit} ms`));
    TimerManager.ins().doTimer(limit, 1, giveUp);
    work.finally(() => TimerManager.ins().remove(giveUp)).then(resolve, reject);
  });
}
