import { HeroShadow } from "#home/widgets/HeroShadow.ts";
import { EntityComponent } from "../Entity.ts";

/** The shadow at a unit's feet. */
export class Shadow extends EntityComponent {
  private readonly picture = new HeroShadow();

  /** As large as the figure that throws it. */
  set scale(factor: number) {
    this.picture.setScale(factor);
  }

  protected override onLoad(): void {
    this.node.addChild(this.picture);
  }
}
