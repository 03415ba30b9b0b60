import type { TransitionStep, TransitionValues } from "./source.ts";

/** A child moves softly from one look to the other and back, like a light that pulses or a thing that bobs. */
export const swing = <const Name extends string>(
  child: Name,
  time: number,
  from: TransitionValues,
  to: TransitionValues,
  again = 1,
): TransitionStep & { child: Name } => ({
  child,
  for: time,
  from,
  to,
  ease: "sineInOut",
  again,
  mirrored: true,
});
