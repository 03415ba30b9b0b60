import { EntityComponent } from "../engine/Entity.ts";

/** The speeds and skills of a hero in the idle world. Speeds are in pixels per tick. */
export class HeroData extends EntityComponent {
  /** The normal walking speed. */
  speed1 = 0;
  /** The speed for catching up and for rushing at a monster. */
  speed2 = 0;
  /** The speed for falling back to its place. The hero then walks backwards. */
  speed3 = 0;
  /** The usual skill, and a second one. */
  skills: readonly number[] = [];
}
