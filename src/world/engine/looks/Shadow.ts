import { HeroShadow } from "#home/widgets/HeroShadow.ts";
import { EntityComponent } from "../Entity.ts";

/** The shadow at a unit's feet. */
export class Shadow extends EntityComponent {
  protected override onLoad(): void {
    this.node.addChild(new HeroShadow());
  }
}
