/**
 * The sounds for events of the game, from the most common to the rarest. Each is a file in `assets/media`. If several
 * events happen at once, only the rarest sound is played.
 */
export const signals = [
  "dianji", // a tap
  "confirm", // the main action of a screen
  "close",
  "open",
  "tab",
  "light", // a light runs around the prizes of a draw
  "hop", // a figure on a board moves to the next cell
  "dice", // a die rolls
  "refuse",
  "take_off",
  "put_on",
  "coins",
  "draw_card",
  "level_up",
  "sound_error",
  "gongxihuode", // a reward
  "hongbao1", // a gift of money opens
  "hongbao2", // the gift is taken
  "draw_open",
  "star_up",
  "player_up",
  "draw_hero",
  "draw_legend",
  "fight_lose",
  "fight_win",
] as const;

export type Signal = (typeof signals)[number];
