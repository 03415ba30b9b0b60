import { Shape } from "#engine/Shape.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { MyGame } from "./MyGame.ts";

/** Milliseconds in which a second tap still means what the first one has closed. */
const lateTap = 500;

const shield = new Shape(0, 0, 0x000000, 0);

/** For whoever closes under the player's finger: a late tap does not reach what has lain below. */
export function holdLateTaps(): void {
  const { stage, stageWidth, stageHeight, topLayer, x, y } = MyGame.inst;
  // On a long phone the stage reaches beyond the game area.
  shield.setPosition(-x, -y);
  shield.setSize(stage?.width ?? stageWidth, stage?.height ?? stageHeight);
  topLayer.addChild(shield);
  TimerManager.ins().doTimer(lateTap, 1, takeAway);
}

function takeAway(): void {
  shield.removeFromParent();
}
