import { afterAll, beforeAll } from "vitest";
import { start } from "#server/main.ts";

/** For tests: the trial server. It runs until all tests of the file are done. */
export function useServer(): { readonly port: number } {
  let server: Awaited<ReturnType<typeof start>>;
  beforeAll(async () => void (server = await start()));
  afterAll(() => server.end());
  return {
    get port() {
      return server.port;
    },
  };
}
