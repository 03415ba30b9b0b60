import type { TransitionStep, TransitionValues } from "./source.ts";

/** A child goes softly from one look to the other and back: a light that comes and goes, a thing that bobs. */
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
