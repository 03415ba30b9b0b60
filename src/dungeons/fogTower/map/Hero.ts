import { TimerManager } from "#shell/util/TimerManager.ts";
import { stopTweens, tween } from "#engine/Tween.ts";
import type { Place } from "../records.ts";
import { cellSize, type MazeMap } from "./MazeMap.ts";

const size = 0.4;
const skeleton = "hero_sd";
/** A tick takes two steps. What is nearer than `reach` is there. */
const [tick, step, reach] = [17, 2.5, 4];
/** A slow phone makes up for so many ticks at once. */
const mostTicks = 4;
const middle = 320;
/** From how high he drops onto a new floor. */
const sky = -250;

const pointOf = ({ x, y }: Place): Place => ({ x: cellSize * x - 25, y: cellSize * y - 60 });

/** The hero in the maze, with his lantern: he stands on a cell, or walks along a way. */
export class Hero {
  /** The cell that he stands on, or has passed last. */
  place: Place = { x: 0, y: 0 };
  private way: Place[] = [];
  private target: Place = this.place;
  private onEnd?: () => void;

  constructor(
    private readonly map: MazeMap,
    private readonly onStep: (place: Place) => void,
  ) {}

  get isWalking(): boolean {
    return !!this.onEnd;
  }

  /** Stands him on a cell, in the sight of the player. */
  showHero(place: Place): void {
    const { hero, ui } = this.map;
    this.stop();
    this.place = place;
    hero.load(skeleton);
    hero.setAction("wait");
    hero.setScale(size);
    this.moveTo(pointOf(place));
    this.map.upMapBlack(place);
    ui.scrollPane!.scrollTo(cellSize * (place.x - 3), 0);
  }

  /** He falls through the ceiling. */
  drop(): void {
    const { hero } = this.map;
    const { y } = hero;
    stopTweens(hero);
    tween<typeof hero>(hero).set({ y: sky }).to({ y }, 200);
  }

  /** Swings at a cell beside him. */
  dig(place: Place): void {
    const { hero } = this.map;
    if (place.x !== this.place.x) hero.setscaleX = Math.sign(place.x - this.place.x) * size;
    hero.setAction("attack_1", 1, () => !this.isWalking && hero.setAction("wait"));
  }

  /** Walks from cell to cell, the first of which is the one that he stands on. */
  walk(way: Place[], onEnd: () => void): void {
    stopTweens(this.map.hero);
    this.moveTo(pointOf(this.place));
    this.way = way;
    this.onEnd = onEnd;
    this.map.ui.touchable = false;
    this.map.hero.setAction("walk");
    this.next();
    TimerManager.ins().doTimer(tick, 0, this.onTick, this);
  }

  /** Stops where he is: on the cell that he has reached last. */
  stop(): void {
    TimerManager.ins().remove(this.onTick, this);
    stopTweens(this.map.hero);
    this.way = [];
    this.onEnd = undefined;
    this.map.ui.touchable = true;
  }

  private next(): void {
    const next = this.way.shift();
    if (!next) return this.arrive();
    this.target = next;
    this.onStep(next);
    this.map.upMapBlack(this.place);
  }

  private arrive(): void {
    const { onEnd } = this;
    this.stop();
    this.map.hero.setAction("wait");
    this.map.upMapBlack(this.place);
    onEnd?.();
  }

  private onTick(elapsed: number): void {
    const ticks = Math.min(mostTicks, Math.max(1, Math.round(elapsed / tick)));
    for (let count = 0; count < ticks && this.isWalking; count++) this.takeSteps();
  }

  private takeSteps(): void {
    const { hero } = this.map;
    const { x, y } = pointOf(this.target);
    const [dx, dy] = [x - hero.x, y - hero.y];
    if (Math.abs(dx) > reach) {
      const side = Math.sign(dx);
      hero.setscaleX = side * size;
      this.scrollAlong(side);
      this.moveTo({ x: hero.x + 2 * step * side, y: hero.y });
    } else if (Math.abs(dy) > reach) {
      this.moveTo({ x, y: hero.y + 2 * step * Math.sign(dy) });
    } else {
      this.moveTo({ x, y });
      this.place = { x: this.target.x, y: this.target.y };
      this.next();
    }
  }

  /** The map moves with him once he is past the middle of the screen. */
  private scrollAlong(side: number): void {
    const pane = this.map.ui.scrollPane!;
    const seenAt = this.map.hero.ui.x + this.map.hero.x - pane.posX;
    const posX = pane.posX + 2 * step * side;
    if ((seenAt - middle) * side > 0 && posX > 0 && posX < pane.maxX) pane.posX = posX;
  }

  private moveTo({ x, y }: Place): void {
    const { hero, lantern } = this.map;
    hero.x = x;
    hero.y = y;
    lantern.setPosition(hero.ui.x + x, hero.ui.y + y - 40);
  }
}
