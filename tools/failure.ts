/** A fault in the project's sources. Its message names the file and the reason; nobody needs its stack. */
export class Failure extends Error {
  constructor(
    readonly file: string,
    reason: string,
  ) {
    super(`${file}: ${reason}`);
  }
}

/** What to print of an error: only a fault of the tools themselves needs its stack. */
export function reasonOf(error: unknown): string {
  if (error instanceof Failure) return error.message;
  return error instanceof Error ? (error.stack ?? error.message) : String(error);
}
