/** The page in which a fight of twelve heroes is measured. */
import { BattleScene } from "#battle/replay/BattleScene.ts";
import type { BattleReport } from "#declarations/BattleReport.ts";
import { compared, measure, stage, start } from "./measuring.ts";

/** The busiest part of a fight, in frames. */
const length = 900;

async function play(report: BattleReport) {
  const scene = stage.addChild(new BattleScene());
  scene.start(structuredClone(report));
  // What a player needs all the power for.
  scene.timeScale = 2;
  scene.startLoop();
  const measured = await measure(length, () => scene.isEnd);
  scene.dispose();
  return measured;
}

const fight = (report: BattleReport) => compared(() => play(report));

Object.assign(window, { bench: { play, fight }, ready: start() });
