import { Container } from "#engine/Container.ts";

/** A layer of a scene for shadows alone. */
export class BattleShadowLayer extends Container {
  constructor(readonly scene: Container) {
    super();
  }
}

/** The kinds of steps that a round consists of. */
export class RoundProcess {}
class RoundActionProcess {}
export class SkillActionProcess extends RoundActionProcess {}
