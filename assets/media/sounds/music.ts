/*
 * Turns short written scores into audio bytes. For each bar, music lays a held chord on one Track
 * and passes that track to accompany, which adds the rhythm part; then it walks through the tune
 * and puts the lead notes on the same timeline. Both turn scale steps into frequencies with pitch
 * and count time in seconds derived from the tempo. The echo is added last, once all notes are in
 * place.
 */
import { Track, type Voice } from "./Track.ts";
import { bass, bell, brass, drum, flute, pluck, shaker, snare, strings } from "./voices.ts";

/** A piece of music that is repeated endlessly. */
interface Song {
  /** Beats per minute. A bar has four beats. */
  tempo: number;
  /** The pitch of the first step of the scale. */
  key: number;
  /** The chord of each bar by its step in the major scale. */
  chords: readonly number[];
  /** One character per half beat: a step of the scale, "." if the last note continues, "_" for silence. */
  tune: string;
  lead: Voice;
  rhythm: "none" | "walk" | "fight";
}

const major = [0, 2, 4, 5, 7, 9, 11];

/**
 * Steps count from 1 and may leave the octave in both directions. Step 10 has index 9, so octave 1
 * and 4 semitones: key * 2 ** (1 + 4 / 12). Step 0 gives octave -1 and 11 semitones, just under
 * the key. This needs Math.floor, since truncation would leave a negative index into the scale.
 */
function pitch(key: number, step: number): number {
  const index = step - 1;
  const octave = Math.floor(index / 7);
  return key * 2 ** (octave + major[index - octave * 7] / 12);
}

export function music({ tempo, key, chords, tune, lead, rhythm }: Song): Uint8Array {
  const beat = 60 / tempo;
  // The chords alone set the length: 8 chords at tempo 80 make 8 * 4 * 0.75 = 24 seconds.
  const track = new Track(chords.length * 4 * beat, true);
  for (const [bar, chord] of chords.entries()) {
    const start = bar * 4 * beat;
    const steps = [chord, chord + 2, chord + 4];
    // The chord is held 0.4 beats into the next bar, so it still sounds while the next one slowly
    // rises.
    for (const step of steps) track.add(strings, start, 4.4 * beat, pitch(key / 2, step), 0.1);
    accompany(track, start, beat, steps, key, rhythm);
  }
  // Entries are split at white space, so a two-digit step such as 10 still takes one half beat.
  const notes = tune.split(/\s+/).filter(Boolean);
  for (const [index, note] of notes.entries()) {
    if (note === "." || note === "_") continue;
    let length = 1;
    // Past the last entry the lookup gives undefined, which ends the loop. In "6 . . . 8" the
    // first note gets length 4, so at tempo 80 it lasts 1.5 seconds plus 0.12, slightly into the
    // next note.
    while (notes[index + length] === ".") length++;
    track.add(lead, (index * beat) / 2, (length * beat) / 2 + 0.12, pitch(key, Number(note)), 0.34);
  }
  return track.echo(beat * 0.75, 0.35).file(0.55);
}

function accompany(
  track: Track,
  start: number,
  beat: number,
  steps: number[],
  key: number,
  rhythm: Song["rhythm"],
): void {
  const root = pitch(key / 4, steps[0]);
  if (rhythm === "fight") {
    for (let half = 0; half < 8; half++) {
      // The last half beat of each half bar (3 and 7) jumps up a fifth.
      track.add(bass, start + (half * beat) / 2, beat * 0.45, root * (half % 4 === 3 ? 1.5 : 1), 0.34);
      // The shaker is pure noise and ignores its pitch, hence the 0.
      track.add(shaker, start + (half * beat) / 2, 0.08, 0, half % 2 ? 0.12 : 0.06);
    }
    for (const at of [0, 1.5, 2]) track.add(drum, start + at * beat, 0.4, 62, 0.6);
    for (const at of [1, 3]) track.add(snare, start + at * beat, 0.25, 180, 0.28);
    return;
  }
  track.add(bass, start, 2 * beat, root, 0.3).add(bass, start + 2 * beat, 2 * beat, root * 1.5, 0.2);
  // Positions in steps, one per half beat. Chord 6 has the steps 6, 8 and 10, so its bar runs 6 8
  // 10 8 6 10 8 10.
  const order = [0, 1, 2, 1, 0, 2, 1, 2];
  for (const [half, index] of order.entries()) {
    track.add(pluck, start + (half * beat) / 2, 1.1, pitch(key, steps[index]), half % 4 ? 0.1 : 0.15);
  }
  if (rhythm === "none") return;
  for (const at of [0, 2]) track.add(drum, start + at * beat, 0.35, 58, 0.28);
  for (const at of [0.5, 1, 1.5, 2.5, 3, 3.5]) track.add(shaker, start + at * beat, 0.08, 0, 0.07);
}

/**
 * Spread first in a song, so that the song's own fields win, as the lead of city_3 does. Without
 * "as const" the rhythm would widen to string and no longer fit Song.
 */
const city = { lead: flute, rhythm: "none" } as const;

export const songs = {
  denglu: {
    tempo: 80,
    key: 261.6,
    chords: [6, 4, 1, 5, 6, 4, 5, 6],
    tune: "6 . . . 8 . 9 . 10 . . . 9 . 8 . 9 . . . 8 . 7 . 5 . . . . . _ _ 6 . . . 8 . 9 . 11 . . . 10 . 8 . 9 . 8 . 7 . 5 . 6 . . . . . . _",
    lead: bell,
    rhythm: "none",
  },
  city_1: {
    ...city,
    tempo: 96,
    key: 293.7,
    chords: [1, 6, 4, 5, 1, 6, 4, 1],
    tune: "3 . 5 . 6 . 5 . 3 . 2 . 3 . . _ 2 . 3 . 5 . 3 . 2 . 1 . 2 . . _ 3 . 5 . 8 . 6 . 5 . 3 . 5 . . _ 6 . 5 . 3 . 2 . 1 . . . . _ _ _",
  },
  city_2: {
    ...city,
    tempo: 88,
    key: 349.2,
    chords: [4, 1, 2, 5, 4, 1, 5, 1],
    tune: "6 . . 5 6 . 8 . 5 . . . 3 . _ _ 4 . . 3 4 . 6 . 5 . . . . . _ _ 6 . . 5 6 . 8 . 9 . . 8 5 . . . 4 . 3 . 2 . 5 . 1 . . . . . _ _",
  },
  city_3: {
    ...city,
    lead: bell,
    tempo: 92,
    key: 261.6,
    chords: [1, 5, 6, 3, 4, 1, 4, 5],
    tune: "10 . . . 9 . . . 8 . . . 7 . . . 6 . . . 5 . . . 6 . . . 7 . . . 8 . 10 . 12 . 10 . 9 . 7 . 5 . 7 . 8 . 6 . 4 . 6 . 5 . 7 . 9 . . _",
  },
  hook: {
    tempo: 112,
    key: 293.7,
    chords: [6, 4, 1, 5, 6, 4, 5, 5],
    tune: "6 . 6 . 8 . 6 . 5 . 6 . . . _ _ 3 . 5 . 6 . 5 . 2 . . . _ _ _ _ 6 . 6 . 8 . 10 . 9 . 8 . 6 . . _ 7 . 8 . 9 . 7 . 5 . . . . _ _ _",
    lead: pluck,
    rhythm: "walk",
  },
  fight_1: {
    tempo: 138,
    key: 220,
    chords: [6, 6, 4, 5, 6, 6, 4, 5],
    tune: "6 . 6 8 . 6 9 . 8 . 6 . 5 . 6 . 8 . 8 10 . 8 11 . 9 . 7 . 5 . . _ 6 . 6 8 . 6 9 . 10 . 9 . 8 . 6 . 8 . 10 . 11 . 10 . 9 . . . 7 . . _",
    lead: brass,
    rhythm: "fight",
  },
  fight_2: {
    tempo: 146,
    key: 246.9,
    chords: [6, 5, 4, 5, 6, 5, 4, 3],
    tune: "13 . 12 . 10 . . . 12 . 9 . 7 . . . 11 . 10 . 8 . . . 9 . 10 . 12 . . _ 13 . 12 . 10 . 13 . 14 . 12 . 9 . . . 11 . 10 . 8 . 11 . 10 . . . . . _ _",
    lead: brass,
    rhythm: "fight",
  },
  fight_3: {
    tempo: 128,
    key: 196,
    chords: [6, 4, 2, 3, 6, 4, 5, 6],
    tune: "6 . . 6 6 . 8 . 11 . . . 10 . 8 . 9 . . 9 9 . 11 . 12 . . . 10 . . _ 13 . . 12 10 . 8 . 11 . . 10 8 . 6 . 9 . 7 . 5 . 7 . 6 . . . . . _ _",
    lead: brass,
    rhythm: "fight",
  },
} satisfies Record<string, Song>;
