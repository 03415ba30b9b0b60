import { lighter } from "#assets/art/colors.ts";
import type { BoneKeys, Key, SlotKeys } from "#engine/skeleton/format.ts";
import type { Part, Parts } from "../sheet.ts";
import type { Action, Sweep } from "./actions.ts";

/**
 * The trail of a blade, and the flash at the tip of a weapon. The flash starts at a muzzle, or surrounds the tip of a
 * magic weapon.
 */
export const lightParts = (color: string, gathers: boolean): Parts => ({
  sweep: sweepPart,
  flash: {
    width: 64,
    height: 56,
    joint: [gathers ? 32 : 12, 28],
    svg: `<path d="M8 28 L22 18 L20 2 L34 14 L52 6 L46 22 L63 28 L46 34 L52 50 L34 42 L20 54 L22 38z" fill="${lighter(color, 0.3)}"/>
      <path d="M12 28 L26 21 L34 19 L50 28 L34 37 L26 35z" fill="#fff"/>`,
  },
});

/** Drawn small, because it is shown at twice its size. */
const sweepPart: Part = {
  width: 84,
  height: 132,
  joint: [10, 66],
  svg: `<path d="M2 4 Q78 8 82 72 Q80 108 46 130 Q66 98 58 68 Q48 24 2 4z" fill="#fff"/>
    <path d="M20 18 Q58 30 64 74 Q66 96 56 116 Q72 94 71 70 Q64 28 20 18z" fill="#fff" opacity=".5"/>`,
};

/** The frames at which an action's lights are visible. */
export function lightSlots({ sweeps, flashes }: Action): Record<string, SlotKeys> {
  return {
    ...(sweeps && { sweep: { alpha: sweeps.flatMap(({ frame }) => glimpse(frame, frame, 5)) } }),
    ...(flashes && { flash: { alpha: flashes.flatMap(([from, to]) => glimpse(from, to, 3)) } }),
  };
}

/** The opacity of something that appears, is brightest at a frame and fades. */
const glimpse = (from: number, brightest: number, fading: number): Key[] => [
  [from - 0.5, 0, from === brightest ? "hold" : "quadIn"],
  [brightest, 1],
  [brightest + fading, 0],
];

/** The trail appears at its position at once and grows a little while it fades. */
export function sweepBone({ sweeps }: Action): Record<string, BoneKeys> {
  if (!sweeps) return {};
  const keys = (value: (sweep: Sweep) => number): Key[] =>
    sweeps.map((sweep) => [sweep.frame - 0.5, value(sweep), "hold"]);
  const growing = (share: (sweep: Sweep) => number): Key[] =>
    sweeps.flatMap((sweep): Key[] => {
      const full = (sweep.size ?? 1) * share(sweep);
      return [
        [sweep.frame - 0.5, full * 1.7],
        [sweep.frame + 5, full * 2.1, "hold"],
      ];
    });
  return {
    sweep: {
      x: keys(({ x = 0 }) => x),
      y: keys(({ y = 0 }) => y),
      rotation: keys(({ turn = 0 }) => turn),
      scaleX: growing(() => 1),
      scaleY: growing(({ flat = 1, upwards }) => (upwards ? -flat : flat)),
    },
  };
}
