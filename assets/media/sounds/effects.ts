import { Track } from "./Track.ts";
import { bell, brass, pluck, rumble, rush, slide, snare } from "./voices.ts";

/** Notes one after the other. */
function run(pitches: readonly number[], gap: number, voice = bell, length = 0.5): Track {
  const track = new Track(pitches.length * gap + length);
  for (const [index, pitch] of pitches.entries()) track.add(voice, index * gap, length, pitch, 0.5);
  return track;
}

const c = 523.25;
const chord = [c, c * 1.26, c * 1.5, c * 2];

/** Short sounds by their names. */
export const effects = {
  /** A tap on a button. */
  dianji: () => new Track(0.09).add(pluck, 0, 0.09, 780, 0.8).add(pluck, 0.012, 0.07, 1170, 0.3).file(0.4),
  sound_error: () => new Track(0.32).add(pluck, 0, 0.16, 233, 0.7).add(pluck, 0.13, 0.19, 175, 0.8).file(0.5),
  gongxihuode: () =>
    run(chord, 0.09, bell, 0.9)
      .add(bell, 0.36, 0.9, c * 3, 0.4)
      .echo(0.12, 0.4)
      .file(0.6),
  hongbao1: () => run([1568, 2093, 1760, 2349, 2637], 0.055, bell, 0.4).echo(0.08, 0.3).file(0.45),
  hongbao2: () => run([1047, 1319, 1568, 2093, 2637, 3136], 0.07, bell, 0.5).echo(0.1, 0.35).file(0.5),
  fight_win: () =>
    run([c * 0.75, c * 0.75, c * 0.75, c], 0.13, brass, 1.1)
      .add(brass, 0.39, 1.1, c * 1.26, 0.4)
      .add(brass, 0.39, 1.1, c * 1.5, 0.4)
      .add(bell, 0.5, 0.9, c * 2, 0.3)
      .echo(0.12, 0.35)
      .file(0.6),
  fight_lose: () =>
    run([c / 2, c * 0.446, c * 0.42, c / 3], 0.3, brass, 1.2)
      .add(rumble(), 0.9, 1.1, 5, 0.5)
      .file(0.5),
  /** A draw opens. */
  draw_open: () =>
    new Track(1)
      .add(rush(), 0, 0.7, 3, 0.8)
      .add(slide(1047, 0.6), 0.05, 0.6, 262, 0.3)
      .add(bell, 0.6, 0.4, c * 2, 0.3)
      .echo(0.1, 0.35)
      .file(0.5),
  draw_card: () => new Track(0.2).add(rush(), 0, 0.14, 10, 0.7).add(pluck, 0.08, 0.12, 880, 0.5).file(0.4),
  /** A rare hero enters. */
  draw_hero: () =>
    run(chord, 0.07, brass, 1)
      .add(bell, 0.28, 0.9, c * 3, 0.4)
      .echo(0.12, 0.4)
      .file(0.6),
  /** A hero's great skill begins. */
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
  skill_thunder: () =>
    new Track(0.8)
      .add(snare, 0, 0.12, 900, 0.9)
      .add(snare, 0.07, 0.1, 700, 0.6)
      .add(rumble(), 0.05, 0.75, 5, 0.9)
      .file(0.6),
  skill_heal: () => run([659, 784, 988, 1319], 0.08, bell, 0.7).echo(0.1, 0.5).file(0.45),
} satisfies Record<string, () => Uint8Array>;
