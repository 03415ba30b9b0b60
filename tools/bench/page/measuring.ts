/** Helps pages to compare a scene with the plain pictures of which it consists. */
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
  // From here on, frames are run by hand.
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
  // Only a few pixels: without a graphics card, drawing them would take longer than everything that is measured.
  renderer.resize(8, 8);
}

/** Gives files time to load. */
const rest = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/** How many milliseconds of script each frame of a scene has taken, and the highest number of visible pictures. */
interface Measured {
  taken: number[];
  textures: Texture[];
}

/** Only every fourth frame is drawn and measured, since most machines draw slowly here. */
const drawn = 4;

/** Runs this many frames, or fewer if the scene ends earlier. */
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

/** The same pictures in the same number, each moved in every frame by the plain library. */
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

const runs = 15;

/**
 * The shortest time of each frame. All runs do the same work, so longer times come from interruptions by other
 * programs.
 */
export const least = (all: number[][]) =>
  all[0]!.map((_, frame) => Math.min(...all.map((taken) => taken[frame] ?? Infinity)));

/** The time that 95 of 100 frames do not exceed: for a scene, and for its plain pictures. */
export async function compared(play: () => Promise<Measured>): Promise<[number, number]> {
  const plays: Measured[] = [];
  const bare: number[][] = [];
  // Alternately, so that other load affects both equally.
  while (plays.length < runs) {
    plays.push(await play());
    bare.push(bareFrames(plays[0]!.textures, 100));
  }
  return [most(least(plays.map(({ taken }) => taken))), most(least(bare))];
}
