import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { Container } from "#engine/Container.ts";
import { packages } from "#kit/packages.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MarqueeView } from "./MarqueeView.ts";

/** The layer of the scrolling notices, above the windows. */
export class MarqueeLayer extends Container {
  private strip: MarqueeView | null = null;

  constructor() {
    super();
    this.on("addedToStage", () => EventMgr.addEventListener(GameEvent.ENTER_GAME, this.start, this));
  }

  /** The player has entered the game, for the first time or again. */
  start(): void {
    this.strip ??= packages.create("common/MarqueeView", MarqueeView);
    this.strip.y = 124;
    this.addChild(this.strip);
    this.strip.onShow();
  }
}

register("MarqueeLayer", MarqueeLayer);
