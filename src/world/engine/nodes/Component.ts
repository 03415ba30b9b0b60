import type { AnyClass } from "#declarations/classes.ts";

const hashes = new Map<AnyClass, number>();

/** The number of a class, given out at its first use. Components of one node run in the order of these. */
export function typeHash(type: AnyClass): number {
  let hash = hashes.get(type);
  if (!hash) hashes.set(type, (hash = hashes.size + 1));
  return hash;
}

/** Something that a node can do. The node calls the hooks; nobody else does. */
export class Component {
  /** Whether the component belongs to a node that is running. */
  loaded = false;
  node: any;

  /** Called when the component is given up. One that has it is kept for the next node that asks for its kind. */
  onRelease?(): void;

  protected onLoad(): void {}
  protected onStart(): void {}
  protected onUpdate(): void {}
  protected onStop(): void {}
  /** May be called twice, as `onStop`: when the node ends and when the component is taken off it. */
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
