import { Container } from "#engine/Container.ts";
import type { DisplayEvents } from "#engine/displayEvents.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import type { Listener } from "#engine/Emitter.ts";

type ListenOptions = Parameters<DisplayObject["listen"]>[3];

/**
 * A piece of a scene that is no window, as a fight. It is made when it first comes to the stage; when it leaves, what it
 * listens to through itself ends, and it is spent.
 */
export class DisplayObjectContainer extends Container {
  private tracked: {
    target: DisplayObject;
    type: keyof DisplayEvents;
    listener: Listener;
    owner: unknown;
    capture: boolean;
  }[] = [];
  private isMade = false;

  /** With `autoRemove` false, leaving the stage ends nothing. */
  constructor(readonly autoRemove = true) {
    super();
    this.listen("addedToStage", this.onAddedToStage, this);
  }

  onInit(): void {}
  onShow(): void {}
  onDestroy(): void {}

  /** Lies on top of the parent's children, or at an index. */
  addToParent(parent: Container, index = parent.children.length): this {
    return parent.addChildAt(this, index);
  }

  override on<Type extends keyof DisplayEvents>(
    type: Type,
    listener: Listener<DisplayEvents[Type]>,
    owner: unknown = this,
    options?: ListenOptions,
  ): this {
    this.onDisplayEvent(this, type, listener, owner, options);
    return this;
  }

  override off(type: keyof DisplayEvents, listener: Listener, owner: unknown = this, capture = false): this {
    this.offDisplayEvent(this, type, listener, owner, capture);
    return this;
  }

  onDisplayEvent(
    target: DisplayObject,
    type: keyof DisplayEvents,
    listener: Listener,
    owner: unknown = this,
    options?: ListenOptions,
  ): void {
    target.listen(type, listener, owner, options);
    this.tracked.push({ target, type, listener, owner, capture: options?.capture ?? false });
  }

  offDisplayEvent(
    target: DisplayObject,
    type: keyof DisplayEvents,
    listener: Listener,
    owner: unknown = this,
    capture = false,
  ): void {
    target.unlisten(type, listener, owner, capture);
    const index = this.tracked.findIndex(
      (other) =>
        other.target === target &&
        other.type === type &&
        other.listener === listener &&
        other.owner === owner &&
        other.capture === capture,
    );
    if (index >= 0) this.tracked.splice(index, 1);
  }

  destroy(): void {
    this.removeFromParent();
  }

  private onAddedToStage(): void {
    if (this.autoRemove) this.listen("removedFromStage", this.onRemoveFromStage, this);
    if (this.isMade) return;
    this.isMade = true;
    this.onInit();
  }

  private onRemoveFromStage(): void {
    this.unlisten("addedToStage", this.onAddedToStage, this);
    this.unlisten("removedFromStage", this.onRemoveFromStage, this);
    for (const { target, type, listener, owner, capture } of this.tracked)
      target.unlisten(type, listener, owner, capture);
    this.tracked = [];
    this.onDestroy();
  }
}
