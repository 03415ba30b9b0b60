/** The page for measuring a fight of twelve heroes. */
import { BattleScene } from "#battle/replay/BattleScene.ts";
import type { BattleReport } from "#declarations/BattleReport.ts";
import { compared, measure, stage, start } from "./measuring.ts";

/** The length of the busiest part of a fight, in frames. */
const length = 900;

async function play(report: BattleReport) {
  const scene = stage.addChild(new BattleScene());
  scene.start(structuredClone(report));
  // Double speed needs the most power.
  scene.timeScale = 2;
  scene.startLoop();
  const measured = await measure(length, () => scene.isEnd);
  scene.dispose();
  return measured;
}

const fight = (report: BattleReport) => compared(() => play(report));

Object.assign(window, { bench: { play, fight }, ready: start() });
