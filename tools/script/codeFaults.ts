import type { Failure } from "../failure.ts";
import type { Resources } from "../resources/Resources.ts";
import { findKnown, nameFaults } from "./nameFaults.ts";
import { sourceFaults, sources } from "./sourceFaults.ts";

/** What is wrong with the game's code although it can be compiled. */
export async function codeFaults(resources: Resources): Promise<Failure[]> {
  const files = [...sources()];
  // Names of what could not be made would all be told as well.
  const names = resources.isWhole ? nameFaults(await findKnown(resources), files) : [];
  return [...sourceFaults(files), ...names];
}
