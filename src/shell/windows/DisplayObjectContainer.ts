import { Container } from "#engine/Container.ts";
import type { DisplayEvents } from "#engine/displayEvents.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import type { Listener } from "#engine/Emitter.ts";

type ListenOptions = Parameters<DisplayObject["listen"]>[3];

/**
 * A part of a scene that is not a window, such as a fight. It is created when it first comes to the stage. When it
 * leaves the stage, the listeners that it has added with its own methods are removed, and it cannot be used again.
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

  /** Puts itself on top of the parent's children, or at an index. */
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
