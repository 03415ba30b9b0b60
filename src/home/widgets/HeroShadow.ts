import { Img } from "#shell/resources/Img.ts";

/** The shadow below a hero. */
export class HeroShadow extends Img {
  constructor() {
    super();
    this.anchorX = 0.5;
    this.anchorY = 0.5;
    this.touchable = false;
    this.url = "battle_hero_shadow_png";
  }
}
