/** Reports errors of callbacks. The shell puts its logger here. */
export const faults = {
  report(message: string, error: unknown): void {
    console.error(message, error);
  },
};

/** Calls a callback of somebody else. If it throws, the error is reported and the caller goes on. */
export function guarded(what: string, call: () => void): void {
  try {
    call();
  } catch (error) {
    faults.report(`${what} failed:`, error);
  }
}

/** A short name of a listener's owner, for log lines. */
export function nameOf(owner: unknown): string {
  if (owner === undefined || owner === null) return "nobody";
  if (typeof owner === "function") return owner.name;
  return (owner as object).constructor?.name ?? "object";
}
