/*
 * Makes short sounds from notes, with one function per name, so nothing is computed until a
 * function is called. A recipe fills a `Track`, directly or through `run`, may add an echo, and
 * ends with `file`, which returns the bytes and so has to come last. `file` scales the loudest
 * sample to its argument: volumes within a recipe only balance its notes, while that number sets
 * the level of the sound. The check at the end demands an entry for each `Signal` and allows
 * further names.
 */
import type { Signal } from "#declarations/signals.ts";
import { Track, type Voice } from "./Track.ts";
import { bell, brass, chime, pluck, rumble, rush, shaker, slide, snare } from "./voices.ts";

/** Plays notes one after the other. */
function run(pitches: readonly number[], gap: number, voice: Voice = bell, length = 0.5): Track {
  // The track ends together with the last note: two notes with a gap of 0.05 and a length of 0.2
  // need 0.25 seconds. What a caller adds beyond this end is cut off, since the track does not
  // loop.
  const track = new Track((pitches.length - 1) * gap + length);
  for (const [index, pitch] of pitches.entries()) track.add(voice, index * gap, length, pitch, 0.5);
  return track;
}

/** All signals are in G major, which fits the keys of the city's music. */
const [d, e, g, a, b] = [293.7, 329.6, 392, 440, 493.9];
/**
 * Twice the pitch is one octave up, so `high(high(d))` is 1174.8.
 */
const high = (pitch: number) => pitch * 2;
/**
 * Rises from 392 through 493.9 and 587.4 to 784.
 */
const chord = [g, b, high(d), high(g)];

/** Short sounds, by their names. */
export const effects = {
  dianji: () => new Track(0.12).add(chime, 0, 0.12, high(g), 0.8).file(0.3),
  confirm: () => run([high(g), high(high(d))], 0.05, chime, 0.2).file(0.36),
  open: () =>
    run([high(d), high(g)], 0.06, chime, 0.24)
      .add(rush(), 0, 0.24, 8, 0.25)
      .file(0.26),
  close: () =>
    run([high(g), high(d)], 0.05, chime, 0.2)
      .add(rush(), 0, 0.2, 10, 0.2)
      .file(0.22),
  tab: () => run([high(a), high(e)], 0.025, chime, 0.11).file(0.28),
  /** Four steps. They are as long as the pause until the sound is repeated. */
  light: () =>
    [g, b, g, a]
      .reduce((track, pitch, step) => track.add(chime, 0.08 * step, 0.07, high(pitch), 0.5), new Track(0.34))
      .file(0.26),
  hop: () => new Track(0.2).add(pluck, 0, 0.16, g, 0.6).add(chime, 0.03, 0.14, high(d), 0.3).file(0.3),
  // The gaps shrink from 0.11 to 0.06 seconds, so the knocks come faster and faster.
  dice: () =>
    [0, 0.11, 0.2, 0.27, 0.33]
      .reduce(
        (track, at) => track.add(shaker, at, 0.07, 0, 0.6).add(pluck, at, 0.08, a, 0.25),
        new Track(0.5),
      )
      .file(0.36),
  refuse: () => run([e, d], 0.09, pluck, 0.18).file(0.34),
  sound_error: () => run([e, d, a / 2], 0.11, pluck, 0.24).file(0.45),
  put_on: () =>
    new Track(0.36)
      .add(shaker, 0, 0.1, 0, 0.5)
      .add(pluck, 0, 0.2, d, 0.6)
      .add(chime, 0.06, 0.3, high(a), 0.5)
      .file(0.42),
  take_off: () =>
    new Track(0.26)
      .add(pluck, 0, 0.2, a, 0.5)
      .add(pluck, 0.07, 0.19, d, 0.5)
      .add(shaker, 0.07, 0.08, 0, 0.3)
      .file(0.34),
  // Four times the pitch is two octaves up.
  coins: () =>
    run(
      [d, g, e, g, d].map((pitch) => pitch * 4),
      0.075,
      chime,
      0.26,
    ).file(0.26),
  level_up: () => run([g, b, high(d)], 0.07, bell, 0.5).file(0.4),
  star_up: () =>
    run([...chord, high(b)], 0.075, bell, 0.9)
      .add(brass, 0.3, 0.8, g, 0.25)
      .echo(0.12, 0.4)
      .file(0.5),
  player_up: () =>
    run([d, g, b, high(d)], 0.11, brass, 0.9)
      .add(bell, 0.44, 0.8, high(g), 0.4)
      .echo(0.12, 0.35)
      .file(0.5),
  gongxihuode: () =>
    run(chord, 0.09, bell, 0.9)
      .add(bell, 0.36, 0.8, high(high(d)), 0.35)
      .echo(0.12, 0.4)
      .file(0.5),
  hongbao1: () =>
    run([high(d), high(g), high(a), high(b)], 0.06, chime, 0.4)
      .echo(0.08, 0.3)
      .file(0.42),
  hongbao2: () =>
    run([high(g), high(b), high(high(d)), high(high(g))], 0.07, chime, 0.5)
      .echo(0.1, 0.35)
      .file(0.42),
  // The last note of `run` starts at 3 × 0.13 = 0.39. The two added brass notes start there too
  // and make a chord with it that lasts to the end of the track.
  fight_win: () =>
    run([d, d, d, g], 0.13, brass, 1.1)
      .add(brass, 0.39, 1.1, b, 0.4)
      .add(brass, 0.39, 1.1, high(d), 0.4)
      .add(bell, 0.5, 0.9, high(g), 0.3)
      .echo(0.12, 0.35)
      .file(0.6),
  // The pitches fall from 329.6 to 164.8, one octave in total.
  fight_lose: () =>
    run([e, d, b / 2, e / 2], 0.3, brass, 1.2)
      .add(rumble(), 0.9, 1.1, 5, 0.5)
      .file(0.5),
  // The bell enters at 0.6, shortly before the slide ends at 0.65, so no pause is heard between
  // them.
  draw_open: () =>
    new Track(1)
      .add(rush(), 0, 0.7, 3, 0.4)
      .add(slide(high(g), 0.6), 0.05, 0.6, g / 2, 0.3)
      .add(bell, 0.6, 0.4, high(g), 0.3)
      .echo(0.1, 0.35)
      .file(0.45),
  draw_card: () =>
    new Track(0.22).add(rush(), 0, 0.14, 10, 0.4).add(chime, 0.08, 0.14, high(a), 0.5).file(0.34),
  draw_hero: () => run(chord, 0.07, brass, 1).add(bell, 0.28, 0.9, high(b), 0.4).echo(0.12, 0.4).file(0.55),
  // The seventh note of `run` starts at 6 × 0.08 = 0.48, together with the first bell.
  draw_legend: () =>
    run([d, ...chord, high(b), high(high(d))], 0.08, brass, 1.2)
      .add(bell, 0.48, 1.1, high(g), 0.5)
      .add(bell, 0.56, 1, high(high(d)), 0.4)
      .add(rush(), 0, 0.9, 2, 0.5)
      .echo(0.14, 0.45)
      .file(0.6),
  /** The start of a hero's special skill. */
  yingxiongdazhao: () =>
    new Track(1)
      .add(rush(), 0, 0.8, 2.2, 1.2)
      .add(brass, 0.28, 0.7, 220, 0.35)
      .add(brass, 0.28, 0.7, 330, 0.3)
      .add(brass, 0.28, 0.7, 440, 0.25)
      .file(0.65),

  skill_blade: () => new Track(0.34).add(rush(), 0, 0.3, 9, 1).add(bell, 0.1, 0.24, 2600, 0.16).file(0.5),
  skill_shot: () => new Track(0.26).add(snare, 0, 0.2, 150, 0.8).add(rumble(), 0, 0.26, 16, 0.5).file(0.5),
  skill_arrow: () => new Track(0.32).add(pluck, 0, 0.1, 196, 0.5).add(rush(), 0.02, 0.3, 6.5, 0.9).file(0.45),
  skill_magic: () =>
    new Track(0.6)
      .add(slide(1400, 0.45), 0, 0.45, 500, 0.4)
      .add(bell, 0.16, 0.44, 1568, 0.25)
      .echo(0.07, 0.5)
      .file(0.5),
  skill_blast: () => new Track(0.9).add(rumble(), 0, 0.9, 4.5, 1).file(0.65),
  // The second, softer crack follows after 0.07 seconds, and the rumble fills the rest up to 0.8.
  skill_thunder: () =>
    new Track(0.8)
      .add(snare, 0, 0.12, 900, 0.9)
      .add(snare, 0.07, 0.1, 700, 0.6)
      .add(rumble(), 0.05, 0.75, 5, 0.9)
      .file(0.6),
  skill_heal: () => run([659, 784, 988, 1319], 0.08, bell, 0.7).echo(0.1, 0.5).file(0.45),
} satisfies Record<Signal, () => Uint8Array> & Record<string, () => Uint8Array>;
