import { component, drift, holder, image, loader, shape } from "#kit/layout/layout.ts";
import { swing } from "#kit/layout/movements.ts";

/** The island and the path over it. */

const wide = 1188;
/** Pieces stand so far apart that they overlap a little: the last pixels of a picture let through what lies below. */
const [high, overlap] = [2311, 2];
const ground = (x: number) =>
  loader([x - overlap, 0, wide + 2 * overlap, high], { url: "bg_bh_jpg", sizing: "stretch" });

/** A piece of the island, between two others of which the player sees the shores. */
export const FindTreasureBg = component({
  size: [3 * wide, high],
  pivot: [0.5, 0.5],
  passive: true,
  children: { left: ground(0), centre: ground(wide), right: ground(2 * wide) },
});

/** A cell of the path, around its middle, with what is to be won there. It gives way under the hero. */
export const FindTreasureCube = component({
  size: [0, 0],
  passive: true,
  children: {
    cube: loader([-50, -44, 100, 106], { sizing: "none" }),
    shadow: image("FindTreasure/shadow", [-36, 2, 72, 24], { pivot: [0.5, 0.5] }),
    icon: loader([-40, -60, 80, 80]),
  },
  transitions: {
    press: [
      { child: "cube", for: 90, to: { y: 8 }, ease: "quadOut" },
      { child: "cube", at: 90, for: 220, to: { y: 0 }, ease: "backOut" },
    ],
    life: [swing("icon", 1100, { y: 2 }, { y: -5 }), swing("shadow", 1100, { scale: 1 }, { scale: 0.84 })],
  },
});

// What stands beside the path, on its foot

const standing = (name: string, [width, height]: readonly [number, number] = [120, 120]) =>
  image(`FindTreasure/${name}`, [-width / 2, 12 - height, width, height], { pivot: [0.5, 0.94] });
const still = (name: string) =>
  component({ size: [0, 0], passive: true, children: { picture: standing(name) } });

/** It moves in the wind, or with the waves. */
const moving = (name: string, angle: number, time: number, size?: readonly [number, number]) =>
  component({
    size: [0, 0],
    passive: true,
    children: { picture: standing(name, size) },
    transitions: {
      life: [swing("picture", time, { rotation: -angle }, { rotation: angle })],
    },
  });

export const Palm = moving("palm", 1.6, 2600, [212, 206]);
export const Bush = moving("bush", 1.2, 1900);
export const Blossoms = moving("blossoms", 1.2, 2100);
export const Fern = moving("fern", 2.5, 1700);
export const Buoy = moving("buoy", 7, 1500);
export const Boulder = still("boulder");
export const Barrels = still("barrels");
export const Parasol = still("parasol");
export const Starfish = still("starfish");
export const Reef = still("reef");

/**
 * The path moves under the hero, who stands near the foot of the screen. Shadows of clouds pass over everything that lies
 * on the ground.
 */
export const Board = component({
  size: [640, 1136],
  passive: true,
  clipped: true,
  children: {
    // Until the ground is loaded.
    meadow: shape([0, 0, 640, 1330], { color: "#8ecb6b" }),
    bgLayer: holder([0, 0, 0, 0]),
    clouds: drift([0, 0, 640, 1330], { src: "FindTreasure/cloudShadow", count: 3, speed: [26, 9] }),
    cubeLayer: holder([0, 0, 0, 0]),
    heroShadow: image("FindTreasure/shadow", [0, 0, 72, 24], { pivot: [0.5, 0.5] }),
    hero: holder([0, 0, 0, 0]),
  },
});
