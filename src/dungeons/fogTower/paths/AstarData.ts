/** The grid of tiles in which paths are searched. */
export const AstarData = {
  /** The size of a tile in pixels. */
  TILE_W: 40,
  TILE_H: 60,
  TILE_COLS: 12,
  TILE_ROWS: 8,
  currNodeX: 0,
  currNodeY: 0,
};
