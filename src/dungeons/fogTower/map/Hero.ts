import { TimerManager } from "#shell/util/TimerManager.ts";
import { stopTweens, tween } from "#engine/Tween.ts";
import type { Place } from "../records.ts";
import { cellSize, type MazeMap } from "./MazeMap.ts";

const size = 0.4;
const skeleton = "hero_sd";
/**
 * The length of a tick, and half the way that the hero walks in it. The hero has arrived at a point when it is nearer
 * than `reach`.
 */
const [tick, step, reach] = [17, 2.5, 4];
/** On a slow phone, up to this many missed ticks are caught up at once. */
const mostTicks = 4;
const middle = 320;
/** The height from which the hero drops onto a new floor. */
const sky = -250;

const pointOf = ({ x, y }: Place): Place => ({ x: cellSize * x - 25, y: cellSize * y - 60 });

/** The hero with its lantern in the maze. It stands on a cell or walks along a path. */
export class Hero {
  /** The cell on which the hero stands, or the last one it has reached. */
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

  /** Puts the hero on a cell and scrolls it into view. */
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

  /** Lets the hero drop onto the floor from above. */
  drop(): void {
    const { hero } = this.map;
    const { y } = hero;
    stopTweens(hero);
    tween<typeof hero>(hero).set({ y: sky }).to({ y }, 200);
  }

  /** Lets the hero strike at a cell beside it. */
  dig(place: Place): void {
    const { hero } = this.map;
    if (place.x !== this.place.x) hero.setscaleX = Math.sign(place.x - this.place.x) * size;
    hero.setAction("attack_1", 1, () => !this.isWalking && hero.setAction("wait"));
  }

  /** Lets the hero walk from cell to cell. The first cell is the one where it stands. */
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

  /** Stops the hero. It stays on the last cell that it has reached. */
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

  /** Scrolls the map with the hero when it walks on from the middle of the screen. */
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
