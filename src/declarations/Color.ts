const common = {
  text_window_tab_up: 0xffffff,
};

const light = {
  window: 0x5f6474,
  text: 0x5f6473,
  text_title: 0x000000,
  text_title_1: 0x000000,
  text_title_2: 0x000000,
  text_title_3: 0x000000,
  text_hight: 0x1e418d,
  text_hight_1: 0x000000,
  text_hight_2: 0x000000,
  text_hight_3: 0x000000,
  text_quality_red: 0xff3737,
  text_quality_green: 0x00aa0f,
  text_quality_blue: 0x0073ff,
  text_quality_white: 0x909090,
  text_quality_purple: 0x0b90ff,
  text_quality_orange: 0xffa000,
  text_button_up: 0x69512c,
  text_button_disabled: 0x464646,
  text_button_down: 0x69512c,
  text_button_up_cold: 0x314f76,
  text_button_up_red: 0x82281e,
  text_pass: 0x8ca5c8,
  text_unpass: 0xf11918,
  text_money: 0x000000,
  text_disabled: 0x000000,
};

const dark = {
  text: 0x96beff,
  text_title: 0x000000,
  text_title_1: 0x000000,
  text_title_2: 0x000000,
  text_title_3: 0x000000,
  text_hight: 0x00d242,
  text_hight_1: 0x000000,
  text_hight_2: 0x000000,
  text_hight_3: 0x000000,
  text_add: 0x9bb4dc,
  text_sub: 0x898989,
  text_quality_red: 0xfe7676,
  text_quality_green: 0x00dc46,
  text_quality_white: 0xc8c8c8,
  text_quality_blue: 0x00d2ff,
  text_quality_purple: 0xeb8eff,
  text_quality_orange: 0xffd322,
  text_quality_red_rainbow: 0xf0337f,
  text_button_up: 0x7ba9ee,
  dark_text_bigtab_up: 0x1e4678,
  dark_text_bigtab_down: 0x598fd7,
  dark_text_quality_gray: 0xc8c8c8,
  text_quality_red_light: 0xff3737,
  text_quality_green_light: 0x00aa0f,
  text_quality_white_light: 0x909090,
  text_quality_blue_light: 0x0073ff,
  text_quality_purple_light: 0xb900ff,
  text_quality_orange_light: 0xffa000,
  text_quality_red_rainbow_light: 0xff3787,
  text_pass: 0x8ca5c9,
  text_pass_s: 0x00ff01,
  text_pass_m: 0x00aa0f,
  text_unpass: 0xf11919,
  text_unpass_s: 0x898988,
  text_money: 0xffffff,
  text_disabled: 0x000000,
  dark_text_title: 0xd7cd96,
  dark_text_tip_text: 0xd9e6f6,
};

/** Short names for the quality colours. The plain names are for dark backgrounds. */
const quality = {
  red: dark.text_quality_red,
  green: dark.text_quality_green,
  white: dark.text_quality_white,
  blue: dark.text_quality_blue,
  purple: dark.text_quality_purple,
  orange: dark.text_quality_orange,
  rainbow: dark.text_quality_red_rainbow,
  red_Light: dark.text_quality_red_light,
  green_Light: dark.text_quality_green_light,
  white_Light: dark.text_quality_white_light,
  blue_Light: dark.text_quality_blue_light,
  purple_Light: dark.text_quality_purple_light,
  orange_Light: dark.text_quality_orange_light,
  rainbow_Light: dark.text_quality_red_rainbow_light,
};

const { red, green, white, blue, purple, orange, rainbow } = quality;

/**
 * The game's text colours: `light` for light backgrounds, `dark` for dark ones. A value of 0 means that the text stays
 * black.
 */
export const Color = {
  common,
  light,
  dark,
  ...quality,

  /** By the quality of an item, 0 to 6. */
  itemColor: [white, green, blue, purple, orange, red, rainbow],
  itemColorLight: [
    quality.white_Light,
    quality.green_Light,
    quality.blue_Light,
    quality.purple_Light,
    quality.orange_Light,
    quality.red_Light,
    quality.rainbow_Light,
  ],
  /** By the quality of a hero, 0 to 13. */
  heroColor: [dark.dark_text_tip_text, green, blue, purple, orange, red, ...Array<number>(8).fill(rainbow)],

  /** The colour of an item of this quality; 0 for an unknown quality. */
  getColoryByType(quality: number): number {
    return Color.itemColor[quality] ?? 0;
  },

  /** A colour in the form for marked-up text: "#00dc46". */
  parseColorStr(color: number): string {
    return "#" + color.toString(16).padStart(6, "0");
  },
};
