import { component, drift, holder, image, loader, shape } from "#kit/layout/layout.ts";
import { swing } from "#kit/layout/movements.ts";

/** The island with the path. */

const wide = 1188;
/** Neighbouring pictures overlap a little. Otherwise the background would shine through at their edges. */
const [high, overlap] = [2311, 2];
const ground = (x: number) =>
  loader([x - overlap, 0, wide + 2 * overlap, high], { url: "bg_bh_jpg", sizing: "stretch" });

/** A piece of the island. To its left and right follow two more pieces, so that the player sees their shores. */
export const FindTreasureBg = component({
  size: [3 * wide, high],
  pivot: [0.5, 0.5],
  passive: true,
  children: { left: ground(0), centre: ground(wide), right: ground(2 * wide) },
});

/** A cell of the path with its prize. Its origin is the middle of the cell. The cell sinks a little under the hero. */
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

// Things beside the path. Their origin is at their foot

const standing = (name: string, [width, height]: readonly [number, number] = [120, 120]) =>
  image(`FindTreasure/${name}`, [-width / 2, 12 - height, width, height], { pivot: [0.5, 0.94] });
const still = (name: string) =>
  component({ size: [0, 0], passive: true, children: { picture: standing(name) } });

/** A picture that sways in the wind or with the waves. */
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
 * The hero stays near the lower edge of the screen, and the path moves under him. Shadows of clouds pass over the
 * ground and everything on it.
 */
export const Board = component({
  size: [640, 1136],
  passive: true,
  clipped: true,
  children: {
    // Visible until the picture of the ground is loaded.
    meadow: shape([0, 0, 640, 1330], { color: "#8ecb6b" }),
    bgLayer: holder([0, 0, 0, 0]),
    clouds: drift([0, 0, 640, 1330], { src: "FindTreasure/cloudShadow", count: 3, speed: [26, 9] }),
    cubeLayer: holder([0, 0, 0, 0]),
    heroShadow: image("FindTreasure/shadow", [0, 0, 72, 24], { pivot: [0.5, 0.5] }),
    hero: holder([0, 0, 0, 0]),
  },
});
