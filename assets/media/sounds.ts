import type { Resources } from "./resources.ts";
import { effects } from "./sounds/effects.ts";
import { music, songs } from "./sounds/music.ts";

const tracks = Object.entries(songs).map(([name, song]) => [`${name}_mp3`, music(song)] as const);

/** All that is heard. Names end in "_mp3", whatever the file is. */
export const resources: Resources = {
  ...Object.fromEntries(tracks),
  // The home city's music as long as none of the three is chosen.
  city_mp3: new Map(tracks).get("city_1_mp3")!,
  ...Object.fromEntries(Object.entries(effects).map(([name, make]) => [`${name}_mp3`, make()])),
};
