/** The colours that pictures share. The colours of texts are in the layouts. */
export const ground = {
  ink: "#0b1220",
  deep: "#101a2e",
  steel: "#1b2a45",
  light: "#26395c",
  line: "#3f5a8c",
};
export const gold = { light: "#ffd56b", dark: "#ff9416", edge: "#ffe6a3", foot: "#a8540a", ink: "#3a1c00" };
export const good = "#3ecf8e";
export const bad = "#ff5a4e";
export const energy = "#4fd2ff";
export const magic = "#b06cff";

/** By quality, from 0 (white) to 6 (colourful). */
export const qualityColors = [
  "#c3cede",
  "#55c878",
  "#4aa8ff",
  "#b06cff",
  "#ffa63a",
  "#ff5656",
  "#ff6ad5",
] as const;

/** By camp, from 1 to 6. */
export const campColors: Record<number, string> = {
  1: "#ff7a45",
  2: "#45b7ff",
  3: "#5fd068",
  4: "#c77dff",
  5: "#ffd24a",
  6: "#8fa3bf",
};

/** A colour between two others. With `share` 0 it is the first, with 1 the second. */
export function mix(from: string, to: string, share: number): string {
  const mixed = [1, 3, 5].map((at) => Math.round(channel(from, at) * (1 - share) + channel(to, at) * share));
  return `#${mixed.map((value) => value.toString(16).padStart(2, "0")).join("")}`;
}

export const lighter = (color: string, share = 0.3) => mix(color, "#ffffff", share);
export const darker = (color: string, share = 0.3) => mix(color, "#060a14", share);

const channel = (color: string, at: number) => Number.parseInt(color.slice(at, at + 2), 16);
