import { noise, sine, type Voice } from "./Track.ts";

/** The instruments of the music and the sounds. */

const attack = (time: number, seconds: number) => Math.min(1, time / seconds);

/** A plucked string. */
export const pluck: Voice = (time, pitch) =>
  attack(time, 0.004) *
  (sine(time * pitch) * Math.exp(-time * 3.2) +
    0.45 * sine(time * pitch * 2) * Math.exp(-time * 5) +
    0.2 * sine(time * pitch * 3) * Math.exp(-time * 8));

/** A small bell. */
export const bell: Voice = (time, pitch) =>
  attack(time, 0.003) *
  Math.exp(-time * 2.6) *
  sine(time * pitch + 0.28 * Math.exp(-time * 5) * sine(time * pitch * 3.01));

/** A soft sound of glass. It is short, because players hear it all the time. */
export const chime: Voice = (time, pitch) =>
  attack(time, 0.008) *
  Math.exp(-time * 14) *
  (sine(time * pitch) + 0.18 * sine(time * pitch * 2) * Math.exp(-time * 20));

/** A flute with a slight vibrato. */
export const flute: Voice = (time, pitch) => {
  const bend = 0.006 * sine(time * 5) * Math.min(1, time * 2);
  return (
    attack(time, 0.06) * (sine(time * pitch + bend * 8) + 0.18 * sine(time * pitch * 2) + 0.015 * noise())
  );
};

/** Strings that slowly get louder. */
export const strings: Voice = (time, pitch) =>
  attack(time, 0.5) *
  (sine(time * pitch) +
    0.8 * sine(time * pitch * 1.004) +
    0.3 * sine(time * pitch * 2.003) +
    0.12 * sine(time * pitch * 3));

export const bass: Voice = (time, pitch) =>
  attack(time, 0.008) *
  Math.exp(-time * 2.2) *
  (sine(time * pitch) + 0.35 * sine(time * pitch * 2) + 0.15 * sine(time * pitch * 3));

/** Brass, for the battle's tunes. */
export const brass: Voice = (time, pitch) => {
  const bright = attack(time, 0.05) * Math.exp(-time * 1.5);
  return (
    attack(time, 0.025) *
    Math.exp(-time * 1.2) *
    (sine(time * pitch) +
      bright * (0.6 * sine(time * pitch * 2) + 0.4 * sine(time * pitch * 3) + 0.25 * sine(time * pitch * 4)))
  );
};

export const drum: Voice = (time, pitch) =>
  Math.exp(-time * 13) * sine(pitch * time + pitch * 0.09 * (1 - Math.exp(-time * 30))) +
  0.2 * noise() * Math.exp(-time * 90);

export const snare: Voice = (time, pitch) =>
  0.7 * noise() * Math.exp(-time * 20) + 0.4 * sine(time * pitch) * Math.exp(-time * 24);

export const shaker: Voice = (time) => noise() * attack(time, 0.008) * Math.exp(-time * 55);

/** The sound of moving air, for blades, arrows and wind. The pitch decides how long it lasts. */
export const rush = (): Voice => {
  let smooth = 0;
  return (time, pitch) => {
    const openness = Math.min(0.9, 0.08 + 0.7 * Math.exp(-(((time * pitch - 1) * 1.6) ** 2)));
    smooth += (noise() - smooth) * openness;
    return smooth * Math.exp(-(((time * pitch - 1) * 1.3) ** 2));
  };
};

/** A tone that slides from its pitch to another one. */
export const slide =
  (to: number, seconds: number, shape: Voice = sine1): Voice =>
  (time, pitch) => {
    const share = Math.min(1, time / seconds);
    const turns = time * pitch + ((to - pitch) * share * time) / 2;
    return shape(turns, 1) * attack(time, 0.004) * Math.exp((-time * 2.5) / seconds);
  };

const sine1: Voice = (turns) => sine(turns) + 0.3 * sine(turns * 2);

/** The deep sound of an explosion. */
export const rumble = (): Voice => {
  let low = 0;
  return (time, pitch) => {
    low += (noise() - low) * (0.05 + 0.6 * Math.exp(-time * 14));
    return (
      low * 1.8 * Math.exp(-time * pitch) +
      0.8 * sine(time * 52 + 2.4 * Math.exp(-time * 9)) * Math.exp(-time * pitch * 1.2)
    );
  };
};
