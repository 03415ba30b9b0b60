import type { Failure } from "../failure.ts";
import type { Resources } from "../resources/Resources.ts";
import { findKnown, nameFaults } from "./nameFaults.ts";
import { requestFaults } from "./requestFaults.ts";
import { sourceFaults, sources } from "./sourceFaults.ts";

/** Errors in the game's code that the compiler does not find. */
export async function codeFaults(resources: Resources): Promise<Failure[]> {
  const files = [...sources()];
  // If some resources could not be built, their names would all be reported as missing.
  const names = resources.isWhole ? nameFaults(await findKnown(resources), files) : [];
  return [...sourceFaults(files), ...requestFaults(files, [...sources("server")]), ...names];
}
