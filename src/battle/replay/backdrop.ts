import type { BattleEvent, BattleReport } from "#declarations/BattleReport.ts";
import type { FightTypeEnum } from "#declarations/battle.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import type { Container } from "#engine/Container.ts";
import { BattleScene } from "./BattleScene.ts";

/**
 * A fight in the background of a screen. `nextRound` returns the events after each round, so the fight never ends by
 * itself.
 */
export interface Backdrop {
  type: FightTypeEnum;
  report: BattleReport;
  nextRound(): BattleEvent[];
}

/**
 * Plays a fight behind a screen, in the size of the given place. There is no result. The caller uses `pause` and
 * `resume` when the screen is covered and uncovered, and `dispose` when it closes.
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
