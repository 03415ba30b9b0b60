/**
 * What the player hears of events, each a sound of `assets/media`, from the plainest to the rarest. Of what happens at
 * once only the rarest is heard.
 */
export const signals = [
  "dianji", // a tap
  "confirm", // the main action of a screen
  "close",
  "open",
  "tab",
  "light", // a light runs around the prizes of a draw
  "hop", // a figure on a board comes a cell further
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
  "hongbao2", // and is taken
  "draw_open",
  "star_up",
  "player_up",
  "draw_hero",
  "draw_legend",
  "fight_lose",
  "fight_win",
] as const;

export type Signal = (typeof signals)[number];
