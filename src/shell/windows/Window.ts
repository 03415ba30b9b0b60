import { Container } from "#engine/Container.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import { guarded } from "#engine/errors.ts";
import { frames } from "#engine/frames.ts";
import type { Stage } from "#engine/Stage.ts";
import type { Component } from "#kit/Component.ts";
import type { WindowOption } from "./WindowOptionType.ts";

/** In milliseconds: how long the player must have seen a gain before a tap closes it. */
const lookTime = 400;

export type Flags = Record<string, boolean>;

/** The part of the window manager that a window uses. */
export interface WindowKeeper {
  close(window: Window, force?: boolean): void;
}

/**
 * The life cycle of a window: load, show, hide and unload, each with a hook. Changed properties are collected and
 * committed together at the end of the frame.
 */
export class Window extends Container {
  override readonly tapPlace = { cameAt: 0 };
  option: WindowOption = { fulllsize: true };
  /** What closing does: 0 unloads the window, 1 keeps it for the next opening. */
  destoryType = 0;
  loading = false;
  /** Whether the window is fully open and not closing. */
  showed = false;
  /** Whether the window shows something that the player has gained. */
  protected staysUntilSeen = false;
  /** The name by which the window was opened. */
  className = "";
  $windowManager: WindowKeeper | null = null;
  ui: Component | null = null;

  private flags: Flags = {};
  private commitAsked = false;

  get zIndex(): number {
    return this.order;
  }
  set zIndex(value: number) {
    this.order = value;
  }

  override setStage(stage: Stage | null): void {
    const arrives = stage !== null && stage !== this.stage;
    super.setStage(stage);
    if (!arrives) return;
    this.tapPlace.cameAt = frames.now;
    frames.endOfFrame(() => this.invalidateProperties());
  }

  $showed(): void {
    this.showed = true;
  }

  /**
   * Whether a tap must not close the window yet: it is still opening, or the player has not had time to look at a
   * gain.
   */
  get isUnseen(): boolean {
    if (!this.showed || !this.stage) return true;
    const seenAt = this.stage.touches.guard.seenAt(this.tapPlace.cameAt);
    return this.staysUntilSeen && frames.now - seenAt < lookTime;
  }

  async load(): Promise<void> {}
  onLoad(): void {}
  async show(): Promise<void> {
    this.$onShow();
  }
  protected $onShow(): void {
    this.onShow();
  }
  onShow(): void {}
  async stop(): Promise<void> {}
  onStop(): void {}
  async hide(): Promise<void> {
    this.onHide();
  }
  onHide(): void {}
  async unload(): Promise<void> {}
  /** Called when the window is open and its opening effect has ended. */
  onOpen(): void {}
  onClose(): void {}
  setData(_data: unknown): void {}
  freeze(): void {}
  unfreeze(): void {}
  /** Gets all arguments with which the window was opened. */
  setWinData(..._args: any[]): void {}
  refursh(): void {}
  /** The first step of closing. */
  onUnload(): void {}
  onResize(): void {}
  onWindowLoad(): void {}
  onWindowUnload(): void {}

  override setSize(width: number, height: number): void {
    super.setSize(width, height);
    this.ui?.setSize(width, height);
    this.onResize();
  }

  close(force = true): void {
    if (this.$windowManager) return this.$windowManager.close(this, force);
    this.onHide();
    this.removeFromParent();
  }

  /** A window also takes touches on empty areas, unless its option says otherwise. */
  override hitTest(x: number, y: number): DisplayObject | null {
    const hit = super.hitTest(x, y);
    if (hit || this.option.overHit || !this.visible || !this.touchable) return hit;
    const { ui } = this;
    const area = ui ? ui.rectToStage() : this.rectToStage();
    const inside = x > area.x && y > area.y && x < area.x + area.width && y < area.y + area.height;
    return inside ? this : null;
  }

  invalidateProperties(key: string | number = ""): void {
    this.flags[key] = true;
    if (this.commitAsked || !this.stage) return;
    this.commitAsked = true;
    frames.endOfFrame(this._onCommitProperties, this);
  }

  protected _onCommitProperties(): void {
    this.commitAsked = false;
    // The window has closed since then. The changes wait until it is shown again.
    if (!this.stage) return;
    const { flags } = this;
    this.flags = {};
    guarded(`The commit of ${this.className}`, () => this.commitProperties(flags));
  }

  protected commitProperties(_flags: Flags): void {}
}
