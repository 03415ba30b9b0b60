import { Container } from "#engine/Container.ts";

/** A layer of a scene for the shadows. */
export class BattleShadowLayer extends Container {
  constructor(readonly scene: Container) {
    super();
  }
}

/** The kinds of steps in a round. */
export class RoundProcess {}
export class RoundActionProcess {}
export class SkillActionProcess extends RoundActionProcess {}
