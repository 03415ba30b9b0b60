import { EntityComponent } from "../engine/Entity.ts";

/** How a hero of the idle world moves and fights. Speeds are pixels in each tick. */
export class HeroData extends EntityComponent {
  /** Walking on. */
  speed1 = 0;
  /** Catching up, and rushing at a monster. */
  speed2 = 0;
  /** Falling back to its place: it walks backwards. */
  speed3 = 0;
  /** The usual skill, and the other one. */
  skills: readonly number[] = [];
}
