import type { BuildFailure } from "esbuild";

/** An error in the project's sources. The message names the file and the reason, so it is printed without a stack. */
export class Failure extends Error {
  constructor(
    readonly file: string,
    reason: string,
  ) {
    super(`${file}: ${reason}`);
  }
}

/** The errors of sources that could not be bundled. */
export function failuresOf({ errors, message }: BuildFailure): Failure[] {
  if (!errors?.length) return [new Failure("build", message)];
  return errors.map(
    ({ text, location }) => new Failure(location?.file ?? "build", inLine(location?.line, text)),
  );
}

export const inLine = (line: number | undefined, reason: string) =>
  line ? `line ${line}: ${reason}` : reason;

/** The text to print for an error. Only errors of the tools themselves are printed with their stack. */
export function reasonOf(error: unknown): string {
  if (error instanceof Failure) return error.message;
  return error instanceof Error ? (error.stack ?? error.message) : String(error);
}
