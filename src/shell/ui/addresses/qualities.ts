import { QualityType } from "#declarations/items.ts";

const { white, green, blue, purple, orange, red, colorful } = QualityType;

const starIcons = [1, 21, 31, 41, 51].map(
  (number) => `ui://common/ui_icon_star_${String(number).padStart(3, "0")}`,
);
const starKinds = [starIcons[0], "ui://common/ui_dj_icon_star_002", "ui://common/ui_dj_icon_star_003"];

const nameColors: Record<number, number> = {
  [white]: 0xa0a0a0,
  [green]: 0x00dc46,
  [blue]: 0x00d2ff,
  [purple]: 0xeb8eff,
  [orange]: 0xffd322,
  [red]: 0xfe7676,
  [colorful]: 0xfe7676,
};

/** The colours of names on a light background. */
const darkNameColors: Record<number, number> = {
  [white]: 0x909090,
  [green]: 0x00aa0f,
  [blue]: 0x0073ff,
  [purple]: 0xb900ff,
  [orange]: 0xe98401,
  [red]: 0xff3737,
  [colorful]: 0xff3737,
};

/** The picture of a number of stars. Up to 5 it is still, from 6 to 9 it moves. */
export function getStarIconURL(stars: number): string {
  if (stars >= 6 && stars <= 9) return `ui://CommonPlus/StarMovie${stars - 5}`;
  return starIcons[stars - 1] ?? "ui://CommonPlus/StartMovie";
}

export function getStarTypeIconURL(kind: number): string {
  return starKinds[kind] ?? "";
}

/** The background of an item's cell. */
export function getItemQualityURL(quality: number): string {
  return `ui://common/ui_1_dj_di_${QualityType[quality] ?? "gray"}`;
}

/** Qualities above the highest one have its colour. */
export function getHeroNameColor(quality: number): number {
  return nameColors[Math.min(quality, QualityType.colorful)] ?? nameColors[white];
}

export function getHeroNameColorLight(quality: number): number {
  return darkNameColors[quality] ?? darkNameColors[white];
}

/** The colour for marked-up text. */
export function getHeroNameColorToUbb(quality: number): string {
  return getHeroNameColor(quality).toString(16).padStart(6, "0");
}

export function getHeroNameColorBannerBG(quality: number): string {
  const number = { [purple]: 3, [orange]: 2, [red]: 1 }[quality];
  return number ? `ui_1_huodeyingxiong_di_00${number}_png` : "";
}
