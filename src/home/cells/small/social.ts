import { lang } from "#shell/start/lang.ts";
import { escapeMarkup } from "#engine/text/markup.ts";
import type { ProgressBar } from "#kit/ProgressBar.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { DateUtils } from "#shell/util/DateUtils.ts";
import { error } from "#shell/util/log.ts";
import { plainCell, titleCell } from "./plainCell.ts";

/** Rows and choices of the guild and the goals. */

export const RedInventItem = plainCell()(({ name, count }: { name: string; count: number }) => ({
  nameTxt: name,
  countTxt: count,
}));

// Guild

interface Donation {
  /** In seconds. */
  time: number;
  nickname: string;
  exp: number;
}

/** A line of the donations; the server sends it as JSON. */
export const GuildWarDonateItem = plainCell()((text: string) => {
  const donation = readDonation(text);
  if (!donation) return {};
  const { time, nickname, exp } = donation;
  return {
    timeTxt: DateUtils.dateFormat("MM-dd h:m", time, false, 1),
    contTxt: lang(4147, escapeMarkup(nickname), exp),
  };
});

function readDonation(text: string): Donation | null {
  try {
    return JSON.parse(text);
  } catch (reason) {
    error(`A donation is not valid JSON: ${text}`, reason);
    return null;
  }
}

// Goals

export const AchievementTypeItem = titleCell(({ text1 }: { text1: string }) => text1);

export class AchievementProgressItem extends GListItemRender<{
  title: string;
  progress: { count: number; max: number };
} | null> {
  declare title: { text: string };
  declare taskProgressBar: ProgressBar;

  protected override dataChanged(): void {
    if (!this.data) return;
    const { title, progress } = this.data;
    this.title.text = title;
    this.taskProgressBar.max = progress.max;
    this.taskProgressBar.value = progress.count;
  }
}
