import { component, image } from "#kit/layout/layout.ts";

/** Small things that fall from the upper edge, each at its own place and speed. */
const places = [30, 96, 158, 232, 300, 372, 430, 498, 552, 604];

const drifting = (pictureOf: (index: number) => string, depth: number, slowness: number) =>
  component({
    size: [640, 20],
    passive: true,
    children: Object.fromEntries(
      places.map((x, index) => [
        `${index}`,
        image(`FightSettlement/${pictureOf(index)}`, [x, -30, 20, 20], { pivot: [0.5, 0.5], alpha: 0 }),
      ]),
    ),
    transitions: {
      sink: places.map((_, index) => ({
        child: `${index}`,
        at: (index * 430) % 1700,
        for: (2400 + ((index * 510) % 1500)) * slowness,
        again: 400,
        from: { x: 0, y: 0, rotation: 0, alpha: 1 },
        to: { x: ((index * 37) % 60) - 30, y: depth, rotation: index % 2 ? 540 : -400, alpha: 0 },
        ease: "linear",
      })),
    },
  });

/** After a victory. */
export const Scraps = drifting((index) => `scrap${index % 4}`, 620, 1);
/** After a defeat. */
export const Ash = drifting(() => "ash", 330, 2);
