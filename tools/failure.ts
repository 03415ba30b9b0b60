/** A fault in the project's sources. Its message names the file and the reason; nobody needs its stack. */
export class Failure extends Error {
  constructor(
    readonly file: string,
    reason: string,
  ) {
    super(`${file}: ${reason}`);
  }
}
