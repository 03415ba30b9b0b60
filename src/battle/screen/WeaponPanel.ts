import { FightReadyPosType } from "#declarations/battle.ts";
import type { ProgressBar } from "#kit/ProgressBar.ts";
import type { BattleScene } from "../replay/BattleScene.ts";

const moveTime = 200;
const ownSide = 1;

/** Shows the energy of the player's god weapon at a place where it is easy to see. */
export class WeaponPanel {
  constructor(
    private readonly bar: ProgressBar,
    private readonly scene: BattleScene,
  ) {
    bar.titleOf = (value) => `超级武器能量 ${value}%`;
  }

  update(): void {
    const { bar } = this;
    const weapon = this.scene.getHero(ownSide, FightReadyPosType.POS6);
    bar.visible = weapon !== undefined;
    const power = Math.min(weapon?.power ?? 0, 100);
    if (bar.value !== power) bar.moveTo(power, moveTime);
  }
}
