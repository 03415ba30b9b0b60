type Continue = () => void;
type OnResult = (next: Continue) => void;
type OnEvent = (event: any) => void;

/**
 * A link in the chain of callbacks that wait for the end of an action. The callbacks run one after the other. Each
 * decides when the next one runs.
 */
export class ActionLike {
  private resulted = false;
  private onResult?: OnResult;
  private onEvent?: OnEvent;
  private onResulter?: unknown;
  private prev?: ActionLike;
  private next?: ActionLike;

  /** Adds callbacks to the action. They run before those that were added earlier. */
  // oxlint-disable-next-line unicorn/no-thenable -- nobody awaits these
  then(onResult: OnResult, onEvent?: OnEvent, owner?: unknown): ActionLike {
    const link = new ActionLike();
    link.onResult = onResult;
    link.onEvent = onEvent;
    link.onResulter = owner;
    return this.then2(link);
  }

  /** Inserts a single link directly after this one. */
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

  /** Reports an event during the action to all callbacks. */
  $event(event: unknown): void {
    this.onEvent?.call(this.onResulter, event);
    this.next?.$event(event);
  }

  /** Cuts the chain here. The callbacks after this link are never called. */
  $stop(): void {
    this.prev?.$stop();
    if (this.next) this.next.prev = undefined;
    this.prev = undefined;
    this.next = undefined;
  }
}

/** The present action of a component. A new action replaces it, and the callbacks of the old one are never called. */
export class Action {
  curLike?: ActionLike;

  start(): ActionLike {
    this.stop();
    return (this.curLike = new ActionLike());
  }

  /** Ends the action, whether it was successful or not. */
  result(): void {
    const { curLike } = this;
    // Cleared first, because a callback may start the next action at once.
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
