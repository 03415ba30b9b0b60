import { EngineEvent } from "#engine/Emitter.ts";
import type { Hero } from "../units/Hero.ts";

/** The kinds of a fighter's actions. */
export enum SkillKind {
  attack,
  skill,
  /** A counter-attack after a hit. */
  counter,
}

/** "use_skill": a fighter begins an action. "unit_skill_over": all its hits and effects have ended. */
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
