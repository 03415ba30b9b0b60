import { resources } from "#engine/resources/resources.ts";
import { WorkLine } from "#engine/resources/WorkLine.ts";
import { within } from "./timeLimit.ts";

const timeout = 10_000;

/** Loads what the player is waiting for before everything else, and only a few files at a time. */
export class AssetLoaderQueue {
  private readonly line: WorkLine;

  constructor(readonly maxNum = 10) {
    this.line = new WorkLine(maxNum);
  }

  /** Loads a resource when its turn comes. A smaller priority number comes first. */
  push(name: string, priority: number): Promise<any> {
    return this.line.run(priority, () => within(timeout, `Loading "${name}"`, resources.load(name)));
  }
}
