import type { Board as layout } from "#assets/ui/FindTreasure/board.ts";
import { ease, stopTweens, tween } from "#engine/Tween.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { packages } from "#kit/packages.ts";
import { onChild } from "#kit/renders/binding.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import type { Elem } from "#schema/TreasureHunt_proto.ts";
import { signal } from "#shell/sound/signal.ts";
import { error } from "#shell/util/log.ts";
import { ObjectPool } from "#shell/resources/ObjectPool.ts";
import type { FindTreasureBg } from "./FindTreasureBg.ts";
import type { FindTreasureCube } from "./FindTreasureCube.ts";
import type { PathCell } from "./FindTreasureMapDataMgr.ts";
import { FindTreasureService } from "./FindTreasureService.ts";
import { sceneryOf } from "./scenery.ts";

const hero = { skeleton: "hero_sd", scale: 0.4, x: 320, hop: 30 };
/** The number of the pictures for cells. The fourth style is joined planks. */
const style = 4;
const variants = 3;
/** How many rows stay visible behind the hero. */
const rowsBehind = 3;

/** Chooses the picture of a cell. It is always the same for a cell, and differs from those of its neighbours. */
const variantOf = (id: number) => 1 + Math.floor(((id * 0.618) % 1) * variants);

/** The island with the path. The island moves, and the hero stays in the middle. */
export class TreasureMap extends renderOf<typeof layout, "hero">() {
  hero = onChild(DBGraphRender);
  private readonly cubes = new Map<number, FindTreasureCube>();
  private grounds: FindTreasureBg[] = [];
  private isWalking = false;

  private get service(): FindTreasureService {
    return FindTreasureService.instance;
  }

  /** Puts the hero in its fixed place on the screen. */
  placeHero(): void {
    const { height } = this.service.cubeLayerObj;
    const y = 0.75 * height - 10;
    this.hero.load(hero.skeleton);
    this.hero.x = hero.x;
    this.hero.y = y;
    this.hero.setScale(hero.scale);
    this.heroShadow.setPosition(hero.x - this.heroShadow.width / 2, y - this.heroShadow.height / 2);
    this.wait();
  }

  wait(): void {
    this.isWalking = false;
    this.hero.setAction("wait");
  }

  cubeOf(id: number): FindTreasureCube | undefined {
    return this.cubes.get(id);
  }

  /** Lays out the path again, with the hero on one of its cells. */
  layOut(path: readonly PathCell[], cells: readonly Elem[], under: PathCell): void {
    this.clear();
    const known = new Map(cells.map((cell) => [cell.id, cell]));
    for (const place of path) this.addCube(place, known.get(place.id));
    this.lookAt(under);
    this.addGrounds(path.at(-1)!.y);
    this.addPlants(path, under.y);
    this.clearBehind(under.y);
  }

  private addCube({ id, x, y }: PathCell, cell: Elem | undefined): void {
    const cube = ObjectPool.pop("FindTreasureCube");
    cube.setStyle(style, variantOf(id));
    cube.setPos(x, y);
    cube.cubeId = id;
    if (cell) cube.setEventId(cell);
    else error("设置地图事件错误", id);
    // Lower cells cover higher ones.
    this.cubeLayer.addChildAt(cube.ui, 0);
    this.cubes.set(id, cube);
  }

  private addGrounds(lastRow: number): void {
    const { bgObj, cubeObj, cubeLayerObj: area } = this.service;
    const count = Math.ceil((lastRow * cubeObj.height) / bgObj.height) + 1;
    for (let index = 0; index < count; index++) {
      const y = area.height / 2 - bgObj.height * index;
      if (this.isPassed(y)) continue;
      const ground = ObjectPool.pop("FindTreasureBg");
      ground.setPos(area.width / 2, y);
      this.bgLayer.addChild(ground.ui);
      this.grounds.push(ground);
    }
  }

  private isPassed(groundY: number): boolean {
    return groundY > 2 * this.service.bgObj.height - this.bgLayer.y;
  }

  private addPlants(path: readonly PathCell[], heroRow: number): void {
    for (const { name, x, y } of sceneryOf(path, heroRow)) {
      const plant = this.bgLayer.addChild(packages.create(`FindTreasure/${name}`));
      const place = this.service.convertXY(x, y);
      plant.setPosition(place.x, place.y + this.service.cubeObj.height / 3);
    }
  }

  /** Moves the map so that a cell is under the hero. */
  private lookAt(cell: PathCell): void {
    for (const layer of this.layers) {
      stopTweens(layer);
      layer.setPosition(...this.offsetOf(cell));
    }
  }

  private get layers() {
    return [this.cubeLayer, this.bgLayer];
  }

  private offsetOf({ x, y }: PathCell): [x: number, y: number] {
    const { width, height } = this.service.cubeObj;
    return [-x * width, y * height];
  }

  /** Moves the map by one cell while the hero hops. The new cell sinks a little when the hero lands. */
  step(from: PathCell, to: PathCell, time: number): void {
    if (!this.isWalking) this.hero.setAction("walk");
    this.isWalking = true;
    signal("hop");
    this.cubes.get(to.id)?.ui.getTransition("press")?.play({ delay: time });
    const [x, y] = this.offsetOf(to);
    for (const layer of this.layers) {
      stopTweens(layer);
      tween(layer).to({ x, y }, time, ease.sineInOut);
    }
    if (to.y === from.y) this.hero.setScale(hero.scale, to.x < from.x);
    const { ui } = this.hero;
    stopTweens(ui);
    tween(ui)
      .to({ y: -hero.hop }, time / 2, ease.sineOut)
      .to({ y: 0 }, time / 2, ease.sineIn);
  }

  /** Removes everything far behind a row. */
  clearBehind(row: number): void {
    for (const [id, cube] of this.cubes) {
      if (cube.posY >= row - rowsBehind) continue;
      cube.removeToPool();
      this.cubes.delete(id);
    }
    const passed = this.grounds.filter(({ posY }) => this.isPassed(posY));
    for (const ground of passed) ground.removeToPool();
    this.grounds = this.grounds.filter((ground) => !passed.includes(ground));
  }

  clear(): void {
    for (const piece of [...this.cubes.values(), ...this.grounds]) piece.removeToPool();
    this.cubes.clear();
    this.grounds = [];
    for (const plant of Array.from(this.bgLayer.children)) plant.dispose();
    for (const layer of [...this.layers, this.hero.ui]) {
      stopTweens(layer);
      layer.setPosition(0, 0);
    }
  }
}
