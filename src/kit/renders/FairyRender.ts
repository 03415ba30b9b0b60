import { Emitter } from "#engine/Emitter.ts";
import { frames } from "#engine/frames.ts";
import type { Component } from "../Component.ts";
import { packages } from "../packages.ts";
import { bindChildren } from "./binding.ts";
import { letGoOf } from "./keepers.ts";

/** What a render can be bound to: a component, the names of one to create, or its "ui://" address. */
export type Skin =
  | Component
  | { package: string; resource: string; userClass?: new () => Component }
  | string;

export type Flags = Record<string, boolean>;

/**
 * Fills one component and listens to it. `onShow` and `onHide` tell when the component comes and goes. The component's
 * children are fields of the render; a field that holds a render class becomes a render of the child of that name.
 * Changes are collected and shown together before the next drawing, in `commitProperties`.
 */
export class FairyRender extends Emitter {
  protected $skinName?: Skin;
  protected _ui?: Component;
  protected $data: any;
  private flags: Flags = {};
  private commitAsked = false;

  /** Lists and windows pass the component here, but bind it only afterwards. */
  constructor(_component?: Component) {
    super();
  }

  get ui(): Component {
    return this._ui!;
  }

  get asCom(): Component {
    return this._ui!;
  }

  /** An answer can arrive when the render has already lost its component. */
  get isOnStage(): boolean {
    return Boolean(this._ui?.stage);
  }

  get skinName(): Skin | undefined {
    return this.$skinName;
  }
  set skinName(skin: Skin | undefined) {
    if (skin === this.$skinName) return;
    this.$skinName = skin;
    this.$parseSkinName();
  }

  get data(): any {
    return this.$data;
  }
  set data(data: any) {
    this.$data = data;
    this.invalidateProperties();
  }

  protected $parseSkinName(): void {
    const component = componentOf(this.$skinName);
    if (component) this._ui = component;
    const { _ui: ui } = this;
    if (!ui) return;
    bindChildren(this, ui);
    this.createChildren();
    ui.on("addedToStage", this.onUIAdded, this);
    ui.on("removedFromStage", this.onUIRemoved, this);
    if (ui.stage) this.onUIAdded();
  }

  /** Called when the fields for the named children are set. */
  protected createChildren(): void {}

  /** Called when the component has come to the stage, before `onShow`. */
  protected childrenCreated(): void {}

  protected onUIAdded(): void {
    this.childrenCreated();
    this.$onShow();
    this.invalidateProperties();
  }

  protected onUIRemoved(): void {
    letGoOf(this);
  }

  protected $onShow(): void {
    this.onShow();
  }

  onShow(): void {}

  onHide(): void {}

  /** Unbinds the component without disposing it. */
  dispose(): void {
    this._ui?.off("addedToStage", this.onUIAdded, this);
    this._ui?.off("removedFromStage", this.onUIRemoved, this);
    this.onHide();
    this.onUIRemoved();
  }

  invalidateProperties(key: string | number = ""): void {
    this.flags[key] = true;
    if (this.commitAsked) return;
    this.commitAsked = true;
    frames.beforeDraw(this._onCommitProperties, this);
  }

  protected _onCommitProperties(): void {
    this.commitAsked = false;
    // Off the stage the keys are kept. Coming back to the stage asks for a commit anyway.
    if (!this.isOnStage) return;
    const { flags } = this;
    this.flags = {};
    this.commitProperties(flags);
  }

  protected commitProperties(_flags: Flags): void {}
}

function componentOf(skin: Skin | undefined): Component | undefined {
  if (!skin) return undefined;
  if (typeof skin === "string") return packages.create(skin);
  if ("resource" in skin) return packages.create(`${skin.package}/${skin.resource}`, skin.userClass);
  return skin;
}

/** Makes a render without a class of its own. `props` may contain render classes for children. */
export function createFairyRender<Props extends object>(skin: Skin, props: Props): FairyRender & Props {
  const render = Object.assign(new FairyRender(), props);
  render.skinName = skin;
  return render;
}
