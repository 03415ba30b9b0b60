import type { BuildFailure } from "esbuild";

/** A fault in the project's sources. Its message names the file and the reason; nobody needs its stack. */
export class Failure extends Error {
  constructor(
    readonly file: string,
    reason: string,
  ) {
    super(`${file}: ${reason}`);
  }
}

/** What is wrong with the sources that could not be bundled. */
export function failuresOf({ errors, message }: BuildFailure): Failure[] {
  if (!errors?.length) return [new Failure("build", message)];
  return errors.map(
    ({ text, location }) => new Failure(location?.file ?? "build", inLine(location?.line, text)),
  );
}

export const inLine = (line: number | undefined, reason: string) =>
  line ? `line ${line}: ${reason}` : reason;

/** What to print of an error: only a fault of the tools themselves needs its stack. */
export function reasonOf(error: unknown): string {
  if (error instanceof Failure) return error.message;
  return error instanceof Error ? (error.stack ?? error.message) : String(error);
}
