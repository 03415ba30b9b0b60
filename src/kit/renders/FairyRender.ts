import { Emitter } from "#engine/Emitter.ts";
import { frames } from "#engine/frames.ts";
import type { Component } from "../Component.ts";
import { packages } from "../packages.ts";
import { bindChildren } from "./binding.ts";
import { letGoOf } from "./keepers.ts";

/** What a render can be bound to: a component, a component to make, or its "ui://" address. */
export type Skin =
  | Component
  | { package: string; resource: string; userClass?: new () => Component }
  | string;

export type Flags = Record<string, boolean>;

/**
 * A small view over one component: it fills it, listens to it and is told when it comes and goes. The component's
 * children are fields of the render; a field that holds a render class becomes a render of the child of that name.
 * Changes are collected and shown once before the next drawing, in `commitProperties`.
 */
export class FairyRender extends Emitter {
  protected $skinName?: Skin;
  protected _ui?: Component;
  protected $data: any;
  private flags: Flags = {};
  private commitAsked = false;

  /** Lists and windows construct a render with its component and bind it afterwards. */
  constructor(_component?: Component) {
    super();
  }

  get ui(): Component {
    return this._ui!;
  }

  get asCom(): Component {
    return this._ui!;
  }

  /** An answer may come to a render whose component has gone. */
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

  /** The named children have become fields. */
  protected createChildren(): void {}

  /** The component has come to the stage; `onShow` follows. */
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

  /** Lets go of the component, which lives on. */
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
    // Off the stage the keys wait for the next arrival, which asks for a commit itself.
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

/** A render without a class of its own: `props` may hold render classes for children. */
export function createFairyRender<Props extends object>(skin: Skin, props: Props): FairyRender & Props {
  const render = Object.assign(new FairyRender(), props);
  render.skinName = skin;
  return render;
}
