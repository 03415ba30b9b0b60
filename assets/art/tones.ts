/** The colours for the looks of heroes. */
export const skins = {
  pale: "#ffd9b8",
  fair: "#f2c29b",
  tan: "#d79e74",
  brown: "#a8714c",
  dark: "#8f5f43",
};
/**
 * Key names repeat across these tables with other values: `brown` is "#a8714c" among the skins and
 * "#6b3d22" here. A key therefore means nothing without its table.
 */
export const hairs = {
  black: "#2b2f3f",
  brown: "#6b3d22",
  blond: "#e0b050",
  white: "#c9d3e6",
  red: "#a63a3a",
  blue: "#3d6fb0",
  pink: "#d9689c",
  green: "#3f8f6b",
};
/**
 * The twelve keys here share no name with the other tables.
 */
export const accents = {
  gold: "#ffc94f",
  cream: "#efe0c2",
  crimson: "#c93d4e",
  teal: "#2fa896",
  navy: "#3a5bb0",
  plum: "#8a55b8",
  forest: "#4a8a4f",
  leather: "#a4683a",
  coal: "#3b435c",
  rose: "#ee8fae",
  sky: "#7fcdf5",
  orange: "#f2893a",
};
export const cloths = {
  night: "#2b3a58",
  slate: "#4c6088",
  earth: "#5d4436",
  olive: "#56613f",
  wine: "#5c3049",
  sand: "#b99f78",
  pine: "#27444e",
  ash: "#7c879f",
};
