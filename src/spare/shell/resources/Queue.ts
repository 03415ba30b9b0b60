import { faults } from "#engine/errors.ts";

/** Passes its items to a task one after another. While a task's promise is pending, the next items wait. */
export class Queue<Item = any> {
  readonly items: Item[] = [];
  /** Whether a new item starts the work. Earlier items go first. */
  enabled = true;
  /** Whether the next item follows at once if a task returned no promise. */
  autoNext = true;
  private isBusy = false;

  constructor(private readonly onTask: (item: Item) => unknown) {}

  push(item: Item): void {
    this.items.push(item);
    if (this.enabled) this.next();
  }

  /** Starts work on the first item. Returns 0 if there was none. An empty item is dropped and ends the run. */
  next(): 0 | 1 {
    let taken: 0 | 1 = 0;
    while (!this.isBusy) {
      const item = this.items.shift();
      if (!item) break;
      taken = 1;
      this.work(item);
      if (!this.autoNext) break;
    }
    return taken;
  }

  private work(item: Item): void {
    try {
      const result = this.onTask(item);
      if (!(result instanceof Promise)) return;
      this.isBusy = true;
      void result.catch(failed).then(() => {
        this.isBusy = false;
        this.next();
      });
    } catch (error) {
      failed(error);
    }
  }
}

function failed(error: unknown): void {
  faults.report("A task of a queue failed:", error);
}
