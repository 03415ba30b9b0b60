import type { Resources } from "./resources.ts";
import { effects } from "./sounds/effects.ts";
import { music, songs } from "./sounds/music.ts";

const tracks = Object.entries(songs).map(([name, song]) => [`${name}_mp3`, music(song)] as const);

/** All sounds. The names end in "_mp3", although the files have another format. */
export const resources: Resources = {
  ...Object.fromEntries(tracks),
  // The music of the home screen, if the player has not chosen one of the three tracks.
  city_mp3: new Map(tracks).get("city_1_mp3")!,
  ...Object.fromEntries(Object.entries(effects).map(([name, make]) => [`${name}_mp3`, make()])),
};
