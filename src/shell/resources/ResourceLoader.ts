import { Emitter } from "#engine/Emitter.ts";
import { resources } from "#engine/resources/resources.ts";
import { AssetAdapter } from "./AssetAdapter.ts";
import { within } from "./timeLimit.ts";
import { hold } from "./useCounts.ts";

/**
 * Loads a resource, a list or a group as one operation. A newer operation replaces the running one. The promise of the
 * replaced one never settles, so no clean-up may wait for it. It sends "loaded" and "failed".
 */
export class ResourceLoader extends Emitter {
  /** An operation fails after this many milliseconds; 0 waits for ever. */
  timeout = 0;
  /** The result of the last single load. */
  data: any;
  private operation = 0;
  private release: (() => void) | null = null;

  /** With `direct` the resources are loaded at once and not in the order of their priority. */
  constructor(
    private readonly direct = false,
    private readonly markResource = true,
  ) {
    super();
  }

  /** Loads one resource and keeps it in use until the next operation. */
  async load(name: string): Promise<any> {
    this.unload();
    if (!name) return undefined;
    return this.run(name, this.get(name), (asset) => {
      this.data = asset;
      // Files that are loaded by their address stay in memory anyway.
      if (this.markResource && !name.includes(".")) this.release = hold(name);
    });
  }

  async loadList(names: readonly string[]): Promise<any[]> {
    this.unload();
    if (!names.length) return [];
    return this.run(names.join(), Promise.all(names.map((name) => this.get(name))));
  }

  /** The members of a group, or nothing if there is no such group. */
  async loadGroup(name: string): Promise<any[] | undefined> {
    const keys = resources.keysOf(name);
    return keys && this.loadList(keys);
  }

  private get(name: string): Promise<any> {
    return this.direct ? resources.load(name) : AssetAdapter.instance.getResAsync(name);
  }

  private run<Result>(
    what: string,
    work: Promise<Result>,
    accept?: (result: Result) => void,
  ): Promise<Result> {
    const operation = ++this.operation;
    return new Promise((resolve, reject) => {
      const isCurrent = () => operation === this.operation;
      within(this.timeout, `Loading "${what}"`, work).then(
        (result) => {
          if (!isCurrent()) return;
          accept?.(result);
          resolve(result);
          this.emit("loaded");
        },
        (reason) => {
          if (!isCurrent()) return;
          reject(reason);
          this.emit("failed");
        },
      );
    });
  }

  /** Cancels the running operation and releases the resource of the last one. */
  unload(): void {
    this.operation++;
    this.release?.();
    this.release = null;
    this.data = undefined;
  }
}
