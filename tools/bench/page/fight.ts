/** The page in which a fight of twelve heroes is measured beside the bare pictures that it consists of. */
import { frames } from "#engine/frames.ts";
import { Container, Sprite, type Texture } from "#engine/pixi.ts";
import { resources } from "#engine/resources/resources.ts";
import { Stage } from "#engine/Stage.ts";
import { BattleScene } from "#battle/replay/BattleScene.ts";
import type { BattleReport } from "#declarations/BattleReport.ts";
import type { TableJson } from "#shell/start/JsonTable.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { addPackage } from "#shell/windows/uiPackages.ts";

const stage = new Stage();
const frameTime = 1000 / 60;
let isDrawn = true;

async function start(): Promise<void> {
  // Frames run by hand from here on.
  window.requestAnimationFrame = () => 0;
  await stage.show(document.body);
  resources.stage = stage;
  const renderer = stage.renderer!;
  const render = renderer.render.bind(renderer);
  renderer.render = (what) => isDrawn && render(what);
  for (const name of ["preload", "config", "default"]) {
    await resources.loadManifest(`resource/${name}.res.json`, "resource/");
  }
  await resources.loadGroup("BattleUI");
  addPackage("BattleUI");
  await resources.loadGroup("json_table_merge");
  for (const key of resources.keysOf("json_table_merge")!) {
    const tables = resources.get(key) as Record<string, TableJson>;
    for (const [name, table] of Object.entries(tables)) JsonTableMgr.setJson(name, table);
  }
  MyGame.inst.open(stage);
}

/** What loads has time to do so. */
const rest = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/** The busiest part of a fight, in frames, of which one in four is drawn and measured: most machines draw slowly here. */
const [length, drawn] = [900, 4];

/** Plays a fight and gives the milliseconds of script that its frames take, and the most pictures that were seen. */
async function play(report: BattleReport): Promise<{ taken: number[]; textures: Texture[] }> {
  const scene = stage.addChild(new BattleScene());
  scene.start(structuredClone(report));
  // What a player needs all the power for.
  scene.timeScale = 2;
  scene.startLoop();
  const { gl } = stage.renderer!;
  const taken: number[] = [];
  let textures: Texture[] = [];
  for (let count = 0; count < length && !scene.isEnd; count++) {
    isDrawn = count % drawn === 0;
    const begin = performance.now();
    frames.step(frameTime);
    if (!isDrawn) continue;
    taken.push(performance.now() - begin);
    gl.finish();
    const shown = spritesIn(stage.view);
    if (shown.length > textures.length) textures = shown;
    await rest(0);
  }
  scene.dispose();
  return { taken, textures };
}

function spritesIn(object: Container): Texture[] {
  if (!object.visible) return [];
  const own = object instanceof Sprite && object.texture.width > 1 ? [object.texture] : [];
  return [...own, ...object.children.flatMap((child) => spritesIn(child as Container))];
}

/** The same number of the same pictures, each moved in every frame by the bare library. */
function bareFrames(textures: Texture[], count: number): number[] {
  const bare = new Container();
  for (const texture of textures) bare.addChild(new Sprite(texture));
  isDrawn = true;
  const taken = Array.from({ length: count }, (_, step) => {
    const begin = performance.now();
    bare.children.forEach((sprite, index) => {
      sprite.position.set((index * 37 + step) % 640, (index * 91) % 1136);
      sprite.rotation = step / 100;
    });
    stage.renderer!.render(bare);
    const time = performance.now() - begin;
    stage.renderer!.gl.finish();
    return time;
  });
  bare.destroy({ children: true });
  return taken;
}

/** The time within which 95 of 100 frames are done. */
const most = (taken: number[]) => taken.toSorted((a, b) => a - b)[Math.floor(taken.length * 0.95)]!;

const runs = 3;

/** Every run does the same work; what another program took away in one of them does not count. */
const least = (all: number[][]) =>
  all[0]!.map((_, frame) => Math.min(...all.map((taken) => taken[frame] ?? Infinity)));

async function fight(report: BattleReport): Promise<[number, number]> {
  const fights = [];
  while (fights.length < runs) fights.push(await play(report));
  const { textures } = fights[0]!;
  const bare = Array.from({ length: runs }, () => bareFrames(textures, 100));
  return [most(least(fights.map(({ taken }) => taken))), most(least(bare))];
}

Object.assign(window, { bench: { play, fight }, ready: start() });
