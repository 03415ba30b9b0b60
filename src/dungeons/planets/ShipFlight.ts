import { middleOf, rowHeight } from "#assets/ui/ExpeditionViewnew/places.ts";
import { rowOf, topRow } from "#declarations/planets.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import { ease, stopTweens, tween } from "#engine/Tween.ts";
import type { List } from "#kit/List.ts";
import type { Spot } from "./course.ts";

/** How many degrees the ship tilts towards the side to which it flies. */
const lean = 26;
/** How many rows are visible above the ship. */
const ahead = 2;

/** The position of a planet on the whole map. */
const pointOf = ([planet, place]: Spot) => ({
  x: middleOf(rowOf(planet), place),
  y: rowHeight * (topRow - rowOf(planet) + 0.5),
});

/** Moves the ship over the map and scrolls the map with it. */
export class ShipFlight {
  isFlying = false;
  private from = { x: 0, y: 0, scroll: 0 };
  private to = this.from;
  private flown = 0;

  constructor(
    private readonly ship: DisplayObject,
    private readonly chart: List,
  ) {}

  /** The progress of the flight, from 0 to 1. */
  get way(): number {
    return this.flown;
  }
  set way(way: number) {
    this.flown = way;
    const { from, to, ship, chart } = this;
    const between = (name: keyof typeof from) => from[name] + (to[name] - from[name]) * way;
    chart.scrollPane!.posY = between("scroll");
    ship.setPosition(
      between("x") - ship.width / 2,
      chart.y + between("y") - between("scroll") - ship.height / 2,
    );
  }

  /** Scrolls to the row of a planet, so that the next rows are visible too. */
  lookAt(planet: number): void {
    this.chart.scrollPane!.scrollTo(0, this.scrollFor(planet), true);
  }

  private scrollFor(planet: number): number {
    const top = rowHeight * (topRow - rowOf(planet) - ahead);
    return Math.min(Math.max(0, top), this.chart.scrollPane!.maxY);
  }

  /** Starts a flight. With `wait`, the ship first rests, so that the player sees where it starts. */
  fly(from: Spot, to: Spot, wait: number, arrived: () => void): void {
    const { ship } = this;
    this.isFlying = ship.visible = true;
    this.from = { ...pointOf(from), scroll: this.scrollFor(from[0]) };
    this.to = { ...pointOf(to), scroll: this.scrollFor(to[0]) };
    this.way = ship.rotation = 0;
    const side = Math.sign(this.to.x - this.from.x);
    tween(ship)
      .wait(wait)
      .to({ rotation: lean * side }, 500)
      .wait(1250)
      .to({ rotation: 0 }, 500);
    tween<ShipFlight>(this)
      .wait(wait + 500)
      .to({ way: 1 }, 1250, ease.sineInOut)
      .wait(500)
      .call(() => {
        this.stop();
        arrived();
      });
  }

  stop(): void {
    stopTweens(this);
    stopTweens(this.ship);
    this.isFlying = this.ship.visible = false;
  }
}
