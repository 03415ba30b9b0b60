import { EngineEvent } from "#engine/Emitter.ts";
import type { Hero } from "../units/Hero.ts";

/** What kind of action a fighter does. */
export enum SkillKind {
  attack,
  skill,
  /** The answer to a hit. */
  counter,
}

/** "use_skill": a fighter begins an action. "unit_skill_over": all of its hits and effects are done. */
export class BattleSkillEvent extends EngineEvent<null> {
  constructor(
    type: "use_skill" | "unit_skill_over",
    readonly skillID: number,
    readonly user: Hero,
    readonly targets: readonly Hero[],
    readonly skillType: SkillKind = SkillKind.attack,
  ) {
    super(type, user, null);
  }
}
