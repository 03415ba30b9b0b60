/** Where faults of callbacks end. The shell puts its logger here. */
export const faults = {
  report(message: string, error: unknown): void {
    console.error(message, error);
  },
};

/** Calls a callback that belongs to somebody else: its fault is reported once and stops nothing. */
export function guarded(what: string, call: () => void): void {
  try {
    call();
  } catch (error) {
    faults.report(`${what} failed:`, error);
  }
}

/** A short name for an owner in a log line. */
export function nameOf(owner: unknown): string {
  if (owner === undefined || owner === null) return "nobody";
  if (typeof owner === "function") return owner.name;
  return (owner as object).constructor?.name ?? "object";
}
