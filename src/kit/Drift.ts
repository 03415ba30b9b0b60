import { Container } from "#engine/Container.ts";
import { frames } from "#engine/frames.ts";
import { Picture } from "#engine/Picture.ts";
import type { Texture } from "#engine/pixi.ts";
import type { DriftOptions } from "./layout/source.ts";
import { enliven } from "./life.ts";

/** How far a picture drifts beyond an edge before it comes back at the opposite side. */
const beyond = 40;
/**
 * Pictures fade out this close to the upper and lower edge. Long phones repeat the pixels at the edge, which would turn the
 * pictures into stripes.
 */
const fading = 40;
/** The speed of swinging, in radians a second. */
const swinging = 0.9;

/** Evenly spread numbers from 0 to 1, for any number of pictures. */
const spread = (index: number, step: number) => (index * step) % 1;

/** A few pictures that drift through an area without end. Nearer ones are larger and faster. */
export class Drift extends Container {
  private time = 0;
  private readonly ways: { x: number; y: number; nearness: number }[] = [];

  constructor(
    texture: Texture,
    private readonly options: DriftOptions,
  ) {
    super();
    for (let index = 0; index < options.count; index++) {
      const nearness = 0.6 + 0.8 * spread(index, 0.618);
      this.ways.push({ x: spread(index, 0.7549), y: spread(index, 0.5698), nearness });
      const picture = this.addChild(new Picture(texture));
      picture.setPivot(0.5, 0.5);
      picture.setScale(nearness);
    }
    enliven(this, (isMoving) => {
      frames.untick(this.advance, this);
      if (isMoving) frames.tick(this.advance, this);
    });
  }

  private advance(elapsed: number): void {
    this.time += elapsed / 1000;
    const { time, ways, children, width, height, options } = this;
    const { speed, sway = 0, turn = 0, twinkle = 0, fades } = options;
    const [across, down] = [width + 2 * beyond, height + 2 * beyond];
    for (let index = 0; index < ways.length; index++) {
      const { x, y, nearness } = ways[index]!;
      const swing = Math.sin(time * swinging * nearness + index);
      const left = around(x * across + (speed[0] * time + sway * swing) * nearness, across);
      const top = around(y * down + speed[1] * time * nearness, down);
      const picture = children[index]!;
      picture.setPosition(left - beyond, top - beyond);
      if (turn) picture.rotation = index * 70 + turn * swing;
      const inside = Math.min(picture.y, height - picture.y) - (picture.height * nearness) / 2;
      picture.alpha =
        (1 - twinkle * (0.5 + 0.5 * Math.sin(time * 2.3 + index * 2))) *
        (fades ? top / down : 1) *
        Math.min(Math.max(inside / fading, 0), 1);
    }
  }
}

/** Brings a number into the range from 0 to `length` by adding or subtracting whole lengths. */
const around = (value: number, length: number) => value - Math.floor(value / length) * length;
