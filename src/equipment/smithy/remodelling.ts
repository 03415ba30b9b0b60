import { lang } from "#shell/start/lang.ts";

/** Remodelling raises the equipment of all heroes. Each part has a track, which bears its number, and a level of its own. */
export type Levels = Readonly<Record<number, number | undefined>> | null | undefined;

/** The tracks in the order of the screen: clothes, shoes, weapons, head. */
export const tracks = [3, 2, 1, 4] as const;
export type Track = (typeof tracks)[number];

export const levelOf = (levels: Levels, track: Track) => Number(levels?.[track] ?? 0);

/** The place in the order of the track that is raised next: the lowest one, the first of equals. */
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
