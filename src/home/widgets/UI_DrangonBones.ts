/*
 * Collects changes of the icon and of the stage into one deferred `update`, which alone decides
 * whether the skeleton is loaded or disposed. The loader is created at the first update that has
 * both an icon and a stage.
 */
import { register } from "#declarations/classes.ts";
import type { Container } from "#engine/Container.ts";
import { frames } from "#engine/frames.ts";
import { Label } from "#kit/Label.ts";
import { DragonBonesLoader } from "#shell/skeleton/DragonBonesLoader.ts";

/** A label whose icon is a skeleton that plays without end while the label is on the stage. */
export class UI_DrangonBones extends Label {
  declare graph: Container;
  loader: DragonBonesLoader | null = null;
  private _icon = "";
  private _action = "";

  protected override onBuilt(): void {
    super.onBuilt();
    this.on("addedToStage", this.updateLater, this);
    this.on("removedFromStage", this.updateLater, this);
  }

  override get icon(): string {
    return this._icon;
  }
  override set icon(resource: string) {
    this._icon = resource;
    this.updateLater();
  }

  get action(): string {
    return this._action;
  }
  set action(name: string) {
    this._action = name;
    // Before there is a loader, the name just waits for `update`. An empty name is stored without
    // interrupting the present animation.
    if (name) this.loader?.play(name, null, 0);
  }

  private updateLater(): void {
    frames.beforeDraw(this.update, this);
  }

  private update(): void {
    // Icon and stage are read here, not when the change was announced, so the latest state counts.
    if (!this._icon || !this.stage) return void this.loader?.dispose();
    this.loader ??= this.graph.addChild(new DragonBonesLoader());
    this.loader.load(this._icon);
    this.loader.play(this._action, null, 0);
  }

  override dispose(): void {
    this.loader?.dispose();
    super.dispose();
  }
}

register("UI_DrangonBones", UI_DrangonBones);
