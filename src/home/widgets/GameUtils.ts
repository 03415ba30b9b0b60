import { unfitName } from "#bridge/start/nameRule.ts";
import { Color } from "#declarations/Color.ts";
import { escapeMarkup, parseMarkup } from "#engine/text/markup.ts";
import type { TextField } from "#engine/text/TextField.ts";
import { R } from "#shell/ui/R.ts";

/** One cell in a row of stars. */
export interface Star {
  icon: string;
  /** The number of stars in the row. From 10 on, a single cell shows all of them. */
  star: number;
}

const specialPattern = {
  pattern: unfitName,
  /** Characters that are removed from other players' texts. */
  pattern2: /[`@#^&*()=|'[\]<>/￥…—‘]/g,
};

/** Helpers for rows of stars, names, bars and captions. */
export const GameUtils = {
  /**
   * Gold stars up to five. From six on, the stars above five are shown in the next colour. Undefined without any star.
   */
  parseStarList(stars: number): Star[] | undefined {
    if (!(stars > 0)) return undefined;
    if (stars >= 10) return [{ icon: "", star: stars }];
    const count = ((stars - 1) % 5) + 1;
    const icon = R.getStarTypeIconURL(Math.floor((stars - 1) / 5));
    return Array.from({ length: count }, () => ({ icon, star: count }));
  },

  /** Whether a name is not allowed. */
  checkNameStr(name: string): boolean {
    return specialPattern.pattern.test(name);
  },

  filterString(text: string): string {
    return text.replace(specialPattern.pattern2, "*");
  },

  /**
   * How full a bar with boxes is, from 0 to 1. The distances between two boxes are equal, and one more follows the
   * last box, up to twice its value.
   */
  getBoxProgressPercent(thresholds: readonly number[], value: number): number {
    if (!thresholds.length) return 0;
    const ends = [...thresholds, 2 * thresholds.at(-1)!];
    const index = ends.findIndex((end) => value < end);
    if (index < 0) return 1;
    const start = index ? ends[index - 1] : 0;
    return (index + (value - start) / (ends[index] - start)) / ends.length;
  },

  /** Reduces the size of a caption until it fits. */
  setTextAutoSize(field: TextField): void {
    if (field.text) field.setScale(Math.min(1, field.width / field.textWidth));
  },

  /** Makes a caption look like a link, in green. */
  setLinkStyleText(field: TextField | null | undefined, text?: string): void {
    if (!field) return;
    const shown = text || (field.rich ? plainTextOf(field.text) : field.text);
    field.rich = true;
    field.text = `[url=event:][u]${escapeMarkup(shown)}[/u][/url]`;
    field.color = Color.light.text_quality_green;
  },
};

const plainTextOf = (marked: string) =>
  parseMarkup(marked)
    .map(({ text }) => text)
    .join("");
