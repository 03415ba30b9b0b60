interface Work {
  priority: number;
  start: () => void;
}

/**
 * Runs only a few tasks at a time. Smaller priority numbers go first; equal ones go in the order in which they were
 * added.
 */
export class WorkLine {
  private readonly waiting: Work[] = [];
  private running = 0;

  constructor(private readonly most: number) {}

  run<Result>(priority: number, work: () => Promise<Result>): Promise<Result> {
    return new Promise((resolve, reject) => {
      const start = () => {
        work()
          .finally(() => {
            this.running--;
            this.next();
          })
          .then(resolve, reject);
      };
      const index = this.waiting.findLastIndex((other) => other.priority <= priority);
      this.waiting.splice(index + 1, 0, { priority, start });
      this.next();
    });
  }

  private next(): void {
    if (this.running >= this.most) return;
    const work = this.waiting.shift();
    if (!work) return;
    this.running++;
    work.start();
  }
}
