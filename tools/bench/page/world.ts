/** The page for measuring worlds. */
import { SkyWarWorldScene } from "#bosses/skyWar/SkyWarWorldScene.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UserData } from "#shell/start/UserData.ts";
import { HookWorldScene } from "#world/idle/HookWorldScene.ts";
import { compared, measure, stage, start } from "./measuring.ts";

/** In frames. */
const length = 900;

/** Makes random numbers the same in all runs. */
function rollAnew(): void {
  // A multiplicative generator: 7 becomes 7 * 48271 = 337897, which gives about 0.00016. Products
  // stay below 2^53, so they are exact, and the state never reaches 0, where it would stay.
  let state = 7;
  Math.random = () => (state = (state * 48_271) % 2_147_483_647) / 2_147_483_647;
}

/**
 * The random numbers restart and the user is replaced before the scene is created, so that each
 * call begins alike.
 */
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

/** The sky war with the highest possible number of players, who walk around. */
async function crowd() {
  rollAnew();
  MyData.user = Object.assign(new UserData(), { id: 1 });
  const scene = stage.addChild(new SkyWarWorldScene());
  scene.fit(1136);
  scene.createBoss(10_511, 50, 100);
  for (let id = 1; id <= 51; id++) {
    const names = { m_strNickname: `勇士${id}`, m_strUnionName: "山海会", m_nServerID: 1 };
    // Player 1 has the id of the user set above, and only he gets false here. The appearances run
    // from 1 to 10.
    scene.createPlayer({ m_nPlayerID: id, m_nAppearance: 1 + (id % 10), m_nTitle: 0, ...names }, id > 1);
  }
  const measured = await measure(length);
  scene.dispose();
  return measured;
}

const roam = () => compared(play);
const gather = () => compared(crowd);
// The bundle is an IIFE that hides its names, so what the tools evaluate in the page must be put
// on the window.
Object.assign(window, { bench: { play, crowd, roam, gather }, ready: start() });
