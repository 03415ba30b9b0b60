import type { Component } from "#kit/Component.ts";
import { AlignType } from "#declarations/screens.ts";
import { InputField } from "#engine/text/InputField.ts";
import { stopTweens } from "#engine/Tween.ts";
import { letSleep } from "#kit/life.ts";
import { disposeAll } from "#kit/renders/binding.ts";
import { stick } from "#kit/sticking.ts";
import { letGoOf } from "#kit/renders/keepers.ts";
import { signal } from "#shell/sound/signal.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { EasyUI } from "./EasyUI.ts";
import { FairyGUI } from "./FairyGUI.ts";
import { MyGame } from "./MyGame.ts";
import { addPackage } from "./uiPackages.ts";
import type { WindowOption } from "./WindowOptionType.ts";

/** Milliseconds after which a window that is covered by another one is drawn as a still picture, to save power. */
const freezeDelay = 2000;

/**
 * The base class of almost all screens. The view comes from the first of its packages. `onLoad` runs each time the
 * window is shown, `onShow` two frames later, and `commitProperties` at most once a frame after data have changed.
 */
export class GameWindow extends EasyUI {
  readonly packageName: string[];
  status: "null" | "show" | "hide" = "null";
  actionShow = false;
  private hasFocus = true;
  private frozen = false;
  private heightBefore = 0;

  constructor(
    readonly viewName: string,
    packageName: string | readonly string[],
    option: WindowOption,
  ) {
    const names = [...[packageName].flat(), ...(option.defaultPackage ?? [])];
    super(new FairyGUI(names), option.layer ?? MyGame.inst.uiLayer2, undefined, option);
    this.packageName = names;
    this.listen("windowFocusIn", this.$onActivate, this);
    this.listen("windowFocusOut", this.$onDeactivate, this);
  }

  override get data(): any {
    return super.data;
  }
  override set data(data: any) {
    super.data = data;
    this.invalidateProperties();
  }

  get activated(): boolean {
    return this.hasFocus;
  }

  protected $onActivate(): void {
    this.hasFocus = true;
    letSleep(this, false);
    this.unfreeze();
    this.onActivate();
  }

  protected $onDeactivate(): void {
    this.hasFocus = false;
    // Otherwise the page's input element would lie above the covering window.
    if (InputField.current && this.contains(InputField.current)) InputField.current.blur();
    letSleep(this, true);
    this.freeze();
    this.onDeactivate();
  }

  onActivate(): void {}
  onDeactivate(): void {}

  override async unload(): Promise<void> {
    disposeAll(this._renders);
    this._renders = [];
    await super.unload();
  }

  override onInit(): void {
    super.onInit();
    this.zIndex += this.option.zIndex ?? 0;
    for (const name of this.packageName) {
      if (!addPackage(name)) return this.close();
    }
    this.create(this.packageName[0], this.viewName);
    this.wireFrame();
    this.onResize();
    this.heightBefore = this.ui?.height ?? 0;
    if (!this.option.fulllsize) this.ui?.on("sizeChanged", this.onGrown, this);
  }

  /**
   * When a dialog grows or shrinks with its content, its head or foot stays in place, so that the control that was
   * just tapped does not move away.
   */
  private onGrown(): void {
    const { ui } = this;
    if (!ui) return;
    const [top, foot] = [ui.y, ui.y + this.heightBefore];
    this.heightBefore = ui.height;
    this.onResize();
    if (!this.showed || this.option.align !== AlignType.CENTER) return;
    ui.y = this.option.keepsFoot ? Math.max(ui.y, foot - ui.height) : Math.min(ui.y, top);
  }

  /** Lets the frame grow with the view, and its close button close the window. */
  private wireFrame(): void {
    const { ui } = this;
    const frame = ui?.child("frame") as Component | undefined;
    if (!ui || !frame) return;
    stick(frame, ui, ["width", "height"], true);
    for (const name of ["btnClose", "txtClose"]) {
      frame.child?.(name)?.on("touchTap", () => this.close(false), this);
    }
  }

  /**
   * For windows that only show something: a tap anywhere closes the window, but not before the player has had time to
   * see it.
   */
  protected closeOnTap(): void {
    this.staysUntilSeen = true;
    this.isPassing = true;
    this.addClickListener(this, () => {
      if (!this.isUnseen) this.close();
    });
  }

  protected override $onShow(): void {
    super.$onShow();
    this.addRed();
    this.invalidateProperties();
  }

  override async show(): Promise<void> {
    this.actionShow = true;
    if (this.status === "hide") return never();
    await super.show();
    if (this.hasLeft) return never();
    const { ui, option, status } = this;
    if (option.sound && status !== "show") signal(option.sound);
    this.status = "show";
    MyGame.inst.listen("resize", this.onResize, this);
    // Closing the window stops the effect, and then this promise never settles.
    if (option.fadein && ui) await new Promise<void>((done) => option.fadein!(ui, done));
  }

  protected override get hasLeft(): boolean {
    return this.status === "hide" || super.hasLeft;
  }

  override async hide(): Promise<void> {
    if (this.option.sound && this.status === "show") signal("close");
    this.actionShow = false;
    this.loader.stop();
    this.loading = false;
    this.status = "hide";
    MyGame.inst.unlisten("resize", this.onResize, this);
    letGoOf(this);
    EventMgr.removeEvents(this);
    this.$onHide();
    const { ui, option } = this;
    if (ui) stopTweens(ui);
    if (option.fadeout && ui?.stage) await new Promise<void>((done) => option.fadeout!(ui, done));
    await super.hide();
    this.status = "null";
  }

  runAction(_action: unknown): void {}

  protected $onHide(): void {
    this.unfreeze();
    // A window that could not be loaded was never shown.
    if (this.setuped) this.onHide();
  }

  // Covered by another window

  override freeze(): void {
    TimerManager.ins().doTimer(freezeDelay, 1, this.freezeNow, this);
  }

  private freezeNow(): void {
    if (!this.parent || !this.ui || this.frozen) return;
    this.frozen = true;
    this.ui.view.cacheAsTexture({ antialias: false });
    this.listen("touchBegin", this.unfreeze, this, { capture: true });
    MyGame.inst.listen("resize", this.freezeAnew, this);
  }

  /** Called when the still picture no longer fits, or is lost. */
  private freezeAnew(): void {
    this.unfreeze();
    this.freeze();
  }

  override unfreeze(): void {
    TimerManager.ins().remove(this.freezeNow, this);
    if (!this.frozen) return;
    this.frozen = false;
    this.unlisten("touchBegin", this.unfreeze, this, true);
    MyGame.inst.unlisten("resize", this.freezeAnew, this);
    if (this.ui && !this.ui.disposed) this.ui.view.cacheAsTexture(false);
  }
}

/** For a step that was cancelled: the promise never settles, so that nothing continues after it. */
function never(): Promise<never> {
  return new Promise(() => {});
}
