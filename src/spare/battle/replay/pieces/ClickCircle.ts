import { Container } from "#engine/Container.ts";
import { tween } from "#engine/Tween.ts";
import { Img } from "#shell/resources/Img.ts";

const time = 200;

/** A ring that expands once where the player has tapped. */
export class ClickCircle extends Container {
  constructor() {
    super();
    const ring = this.addChild(new Img());
    ring.url = "dianji_png";
    ring.setPosition(-37, -37);
    tween<ClickCircle>(this)
      .to({ scaleX: 2, scaleY: 2 }, time)
      .to({ alpha: 0 }, time)
      .call(this.removeFromParent, this);
  }
}
