import { lang } from "#shell/start/lang.ts";

/**
 * Remodelling makes the equipment of all heroes stronger. Each kind of equipment has a track with a level. The number
 * of the track is that of the kind.
 */
export type Levels = Readonly<Record<number, number | undefined>> | null | undefined;

/** The tracks in the order of the screen: clothes, shoes, weapons, head. */
export const tracks = [3, 2, 1, 4] as const;
export type Track = (typeof tracks)[number];

export const levelOf = (levels: Levels, track: Track) => Number(levels?.[track] ?? 0);

/** The index of the track that is raised next. It is the first one with the lowest level. */
export function nextTrack(levels: Levels): number {
  const all = tracks.map((track) => levelOf(levels, track));
  return all.indexOf(Math.min(...all));
}

const names: Record<Track, number> = { 1: 681, 2: 683, 3: 684, 4: 682 };
export const trackName = (track: Track) => lang(names[track]);

declare module "#shell/start/UserData.ts" {
  interface PlayerBlocks {
    itemEquipEnchant?: Levels;
  }
}
