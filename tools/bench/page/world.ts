/** The page in which the idle world is measured. */
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { HookWorldScene } from "#world/idle/HookWorldScene.ts";
import { compared, measure, stage, start } from "./measuring.ts";

/** In frames. */
const length = 900;

/** The same chances for every run. */
function rollAnew(): void {
  let state = 7;
  Math.random = () => (state = (state * 48_271) % 2_147_483_647) / 2_147_483_647;
}

async function play() {
  rollAnew();
  MyData.user = Object.assign(new UserData(), { barrierID: 10, getResBarrierID: 10, battlePower: 5000 });
  const scene = stage.addChild(new HookWorldScene(640, 1136));
  scene.y = -200;
  scene.onLoad();
  const measured = await measure(length);
  scene.dispose();
  return measured;
}

Object.assign(window, { bench: { play, roam: () => compared(play) }, ready: start() });
