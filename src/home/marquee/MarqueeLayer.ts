import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { Container } from "#engine/Container.ts";
import { packages } from "#kit/packages.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { MarqueeView } from "./MarqueeView.ts";

const place = 124;

/** The layer of the scrolling notices, above the windows. */
export class MarqueeLayer extends Container {
  private strip: MarqueeView | null = null;

  constructor() {
    super();
    this.on("addedToStage", () => EventMgr.addEventListener(GameEvent.ENTER_GAME, this.start, this));
  }

  /** Called when the player has entered the game, also after a reconnection. */
  start(): void {
    if (!this.strip) {
      this.strip = packages.create("common/MarqueeView", MarqueeView);
      this.strip.y = place;
      MyGame.inst.on("resize", this.rise, this);
      this.rise();
    }
    this.addChild(this.strip);
    this.strip.onShow();
  }

  /** Moves the strip to the upper edge, where it covers nothing. On a long screen that is above the game area. */
  private rise(): void {
    const strip = this.strip!;
    strip.anchorY = place + Math.min(MyGame.inst.headroom, strip.height);
  }
}

register("MarqueeLayer", MarqueeLayer);
