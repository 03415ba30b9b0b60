import { HeroShadow } from "#home/widgets/HeroShadow.ts";
import { EntityComponent } from "../Entity.ts";

/** The shadow below a unit. */
export class Shadow extends EntityComponent {
  private readonly picture = new HeroShadow();

  /** The same scale as that of the figure. */
  set scale(factor: number) {
    this.picture.setScale(factor);
  }

  protected override onLoad(): void {
    this.node.addChild(this.picture);
  }
}
