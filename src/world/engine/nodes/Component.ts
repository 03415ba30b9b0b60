import type { AnyClass } from "#declarations/classes.ts";

const hashes = new Map<AnyClass, number>();

/**
 * Returns the number of a class. Classes get their numbers when they are first used. The components of a node run in
 * the order of these numbers.
 */
export function typeHash(type: AnyClass): number {
  let hash = hashes.get(type);
  if (!hash) hashes.set(type, (hash = hashes.size + 1));
  return hash;
}

/** The base class of components. Only the node calls the methods that start with `on` and `$`. */
export class Component {
  /** Whether the component belongs to a node that is running. */
  loaded = false;
  node: any;

  /** Called when the component is removed. Components with this method are kept, and a later node can reuse them. */
  onRelease?(): void;

  protected onLoad(): void {}
  protected onStart(): void {}
  protected onUpdate(): void {}
  protected onStop(): void {}
  /** This and `onStop` may be called twice: when the node ends and when the component is removed. */
  protected onUnload(): void {}

  $onLoad(): void {
    this.loaded = true;
    this.onLoad();
  }

  $onStart(): void {
    this.onStart();
  }

  $onUpdate(): void {
    this.onUpdate();
  }

  $onStop(): void {
    this.onStop();
  }

  $onUnload(): void {
    this.loaded = false;
    this.onUnload();
  }
}
