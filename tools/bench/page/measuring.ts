/** For pages in which scenes are measured beside the bare pictures that they consist of. */
import { frames } from "#engine/frames.ts";
import { Container, Sprite, type Texture } from "#engine/pixi.ts";
import { resources } from "#engine/resources/resources.ts";
import { Stage } from "#engine/Stage.ts";
import type { TableJson } from "#shell/start/JsonTable.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { addPackage } from "#shell/windows/uiPackages.ts";

export const stage = new Stage();
const frameTime = 1000 / 60;
let isDrawn = true;

export async function start(): Promise<void> {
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
  for (const name of ["common", "BattleUI"]) {
    await resources.loadGroup(name);
    addPackage(name);
  }
  await resources.loadGroup("json_table_merge");
  for (const key of resources.keysOf("json_table_merge")!) {
    const tables = resources.get(key) as Record<string, TableJson>;
    for (const [name, table] of Object.entries(tables)) JsonTableMgr.setJson(name, table);
  }
  MyGame.inst.open(stage);
}

/** What loads has time to do so. */
const rest = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/** What the frames of a scene have taken, in milliseconds of script, and the most pictures that were seen. */
interface Measured {
  taken: number[];
  textures: Texture[];
}

/** One frame in four is drawn and measured: most machines draw slowly here. */
const drawn = 4;

/** Runs so many frames, or fewer if the scene is over before. */
export async function measure(length: number, isOver: () => boolean = () => false): Promise<Measured> {
  const { gl } = stage.renderer!;
  const taken: number[] = [];
  let textures: Texture[] = [];
  for (let count = 0; count < length && !isOver(); count++) {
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

const most = (taken: number[]) => taken.toSorted((a, b) => a - b)[Math.floor(taken.length * 0.95)]!;

const runs = 5;

/** Every run does the same work; what another program took away in one of them does not count. */
export const least = (all: number[][]) =>
  all[0]!.map((_, frame) => Math.min(...all.map((taken) => taken[frame] ?? Infinity)));

/** The time within which 95 of 100 frames are done: those of a scene, and those of its bare pictures. */
export async function compared(play: () => Promise<Measured>): Promise<[number, number]> {
  const plays: Measured[] = [];
  while (plays.length < runs) plays.push(await play());
  const { textures } = plays[0]!;
  const bare = Array.from({ length: runs }, () => bareFrames(textures, 100));
  return [most(least(plays.map(({ taken }) => taken))), most(least(bare))];
}
