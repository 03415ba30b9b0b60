import type { BattleEvent, BattleReport } from "#declarations/BattleReport.ts";
import type { FightTypeEnum } from "#declarations/battle.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import type { Container } from "#engine/Container.ts";
import { BattleScene } from "./BattleScene.ts";

/** A fight that plays in a screen: `nextRound` gives what follows each round, so it never ends by itself. */
export interface Backdrop {
  type: FightTypeEnum;
  report: BattleReport;
  nextRound(): BattleEvent[];
}

/**
 * Lets a fight play behind a screen, as large as the place that it is given. It has no result. Whoever shows it calls its
 * `pause` and `resume` as the screen is covered and seen again, and `dispose` when the screen closes.
 */
export function playBehind(place: Container, { type, report, nextRound }: Backdrop): BattleScene {
  const scene = new BattleScene(type);
  scene.setSize(place.width, place.height);
  scene.touchable = false;
  scene.on(GameEvent.fightRoundupdate, () => report.eventArr.push(...nextRound()));
  place.addChild(scene);
  scene.start(report, type);
  scene.startLoop();
  return scene;
}
