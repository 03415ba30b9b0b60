type Continue = () => void;
type OnResult = (next: Continue) => void;
type OnEvent = (event: any) => void;

/**
 * One link of the chain that waits for a piece of work. When the work ends, the links run one after another, and each says
 * when the next one may.
 */
export class ActionLike {
  private resulted = false;
  private onResult?: OnResult;
  private onEvent?: OnEvent;
  private onResulter?: unknown;
  private prev?: ActionLike;
  private next?: ActionLike;

  /** Hangs callbacks on the work, before those that hang there already. */
  // oxlint-disable-next-line unicorn/no-thenable -- nobody awaits these
  then(onResult: OnResult, onEvent?: OnEvent, owner?: unknown): ActionLike {
    const link = new ActionLike();
    link.onResult = onResult;
    link.onEvent = onEvent;
    link.onResulter = owner;
    return this.then2(link);
  }

  /** Puts a link without followers directly behind this one. */
  then2(link: ActionLike): ActionLike {
    const { next } = this;
    link.prev = this;
    link.next = next;
    if (next) next.prev = link;
    this.next = link;
    return link;
  }

  $result(): void {
    if (this.resulted) return;
    this.resulted = true;
    const { onResult, onResulter } = this;
    if (!onResult) return this.$next();
    onResult.call(onResulter, () => {
      this.onResult = undefined;
      this.onResulter = undefined;
      this.$next();
    });
  }

  private $next(): void {
    const { next } = this;
    this.next = undefined;
    next?.$result();
  }

  /** Tells the whole chain of something that happens while the work goes on. */
  $event(event: unknown): void {
    this.onEvent?.call(this.onResulter, event);
    this.next?.$event(event);
  }

  /** Cuts the chain here: whoever waits behind this link is forgotten. */
  $stop(): void {
    this.prev?.$stop();
    if (this.next) this.next.prev = undefined;
    this.prev = undefined;
    this.next = undefined;
  }
}

/** The present piece of work of a component. New work takes its place, and whoever waited for the old is forgotten. */
export class Action {
  curLike?: ActionLike;

  start(): ActionLike {
    this.stop();
    return (this.curLike = new ActionLike());
  }

  /** The work has ended, well or not. */
  result(): void {
    const { curLike } = this;
    // Whoever is told may start the next work at once.
    this.curLike = undefined;
    curLike?.$result();
  }

  event(event: unknown): void {
    this.curLike?.$event(event);
  }

  stop(): void {
    this.curLike?.$stop();
    this.curLike = undefined;
  }
}
