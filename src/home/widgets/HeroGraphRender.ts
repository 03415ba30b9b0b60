/*
 * Passes each request on to one `CardUIModel`, which is created by the first load and reused by
 * later ones. The other setters act only on an existing model, so scale, action and direction have
 * to follow a load.
 */
import { FairyRender } from "#kit/renders/FairyRender.ts";
import { CardUIModel } from "./CardUIModel.ts";
import type { ModelRecord } from "./heroModels.ts";

/** Shows a hero's model in an empty place of a layout. */
export class HeroGraphRender extends FairyRender {
  /** The name of the skeleton, if one was requested by name. */
  resource = "";
  model: CardUIModel | null = null;

  load(resource: string): void {
    this.resource = resource;
    this.ownModel().load(resource);
  }

  loadByData(record: ModelRecord): void {
    this.ownModel().loadByData(record);
  }

  loadByData2(record: ModelRecord): void {
    this.ownModel().loadByData2(record);
  }

  loadByData3(record: ModelRecord): void {
    this.ownModel().loadByData3(record);
  }

  private ownModel(): CardUIModel {
    // A model that was disposed elsewhere is replaced by a new one, which does not receive the
    // scale or action set on the old one.
    if (this.model && !this.model.disposed) return this.model;
    this.ui.removeChildren();
    return (this.model = this.ui.addChild(new CardUIModel()));
  }

  setScale(scale: number): void {
    this.model?.setScale(scale, scale);
  }

  unload(): void {
    this.model?.unload();
  }

  setAction(name: string, playCount = 0, unique = true): void {
    this.model?.setAction(name, playCount, unique);
  }

  setDirection(direction: number): void {
    this.model?.setDirection(direction);
  }

  override dispose(): void {
    super.dispose();
    // A load after this would create a new model.
    this.model?.dispose();
    this.model = null;
  }
}
