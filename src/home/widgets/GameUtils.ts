import { unfitName } from "#bridge/start/nameRule.ts";
import { Color } from "#declarations/Color.ts";
import { escapeMarkup, parseMarkup } from "#engine/text/markup.ts";
import type { TextField } from "#engine/text/TextField.ts";
import { R } from "#shell/ui/R.ts";

/** A cell of a row of stars. */
export interface Star {
  icon: string;
  /** How many stars the row shows; from 10 on one cell stands for all. */
  star: number;
}

const specialPattern = {
  pattern: unfitName,
  /** What is not shown of other players' texts. */
  pattern2: /[`@#^&*()=|'[\]<>/￥…—‘]/g,
};

/** Rows of stars, names, and the bars and captions of several screens. */
export const GameUtils = {
  /** Gold stars up to five; from six on as many of the next colour. Nothing without a star. */
  parseStarList(stars: number): Star[] | undefined {
    if (!(stars > 0)) return undefined;
    if (stars >= 10) return [{ icon: "", star: stars }];
    const count = ((stars - 1) % 5) + 1;
    const icon = R.getStarTypeIconURL(Math.floor((stars - 1) / 5));
    return Array.from({ length: count }, () => ({ icon, star: count }));
  },

  /** Whether a name may not be used. */
  checkNameStr(name: string): boolean {
    return specialPattern.pattern.test(name);
  },

  filterString(text: string): string {
    return text.replace(specialPattern.pattern2, "*");
  },

  /**
   * How full a bar with chests is, from 0 to 1. All stretches between two chests are equally long, and one more follows
   * the last, up to twice its value.
   */
  getBoxProgressPercent(thresholds: readonly number[], value: number): number {
    if (!thresholds.length) return 0;
    const ends = [...thresholds, 2 * thresholds.at(-1)!];
    const index = ends.findIndex((end) => value < end);
    if (index < 0) return 1;
    const start = index ? ends[index - 1] : 0;
    return (index + (value - start) / (ends[index] - start)) / ends.length;
  },

  /** Makes a caption smaller until it fits its width. */
  setTextAutoSize(field: TextField): void {
    if (field.text) field.setScale(Math.min(1, field.width / field.textWidth));
  },

  /** Turns a caption into a green link. */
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
