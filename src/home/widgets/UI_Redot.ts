import { register } from "#declarations/classes.ts";
import { Component } from "#kit/Component.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";

/** A red dot that is turned on and off by its key while it is on the stage. */
export class UI_Redot extends Component {
  private _redot = "";

  get redot(): string {
    return this._redot;
  }
  set redot(key: string) {
    this.setRedot(key);
  }

  setRedot(key: string): void {
    if (key === this._redot) return;
    this._redot = key;
    this.off("addedToStage", this.onAdded, this);
    this.off("removedFromStage", this.onRemoved, this);
    if (!key) return this.onRemoved();
    this.on("addedToStage", this.onAdded, this);
    this.on("removedFromStage", this.onRemoved, this);
    if (this.stage) this.onAdded();
  }

  private onAdded(): void {
    RedMgr.register(this._redot, this, this);
  }

  private onRemoved(): void {
    RedMgr.removeAll(this);
  }
}

register("UI_Redot", UI_Redot);
