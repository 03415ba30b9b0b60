/*
 * Draws the two kinds of row on a ranking's screen: a place with its holder, and the reward for a
 * range of places. Both cells take their content from data and share pageOf, which picks the look
 * of a row by its rank. A cell whose data is null returns early and keeps what it showed before.
 */
import type { ChallengeAwardRankItem as awardLayout } from "#assets/ui/ActivityTimeView/rankRaces.ts";
import type { NewRankItem as placeLayout } from "#assets/ui/RankView/NewRankView.ts";
import { rankPages } from "#assets/ui/common/ranks.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { R } from "#shell/ui/R.ts";

/** A place in a ranking. */
export interface Place {
  rank: number;
  /** What the ranking counts. */
  counts: "战力" | "次数";
  isOfGuild: boolean;
  /** The player or guild on this place, if there is one. */
  holder?: { name: string; value: number; level: number; head?: number; frame?: number; player?: number };
}

/**
 * Ranks count from 1, and those past the end of rankPages share its last page: with four pages,
 * rank 9 gives index 3. Rank 0 would read index -1 and find nothing.
 */
const pageOf = (rank: number) => rankPages[Math.min(rank, rankPages.length) - 1]!;

export class ChallengeRankItem extends cellOf<typeof placeLayout, Place | null, "face">() {
  face = onChild(FacePanel);

  protected override dataChanged(): void {
    if (!this.data) return;
    const { rank, counts, isOfGuild, holder } = this.data;
    this.pages.type = "plain";
    this.pages.rank = pageOf(rank);
    this.rankText.text = String(rank);
    this.wenhao.visible = !holder;
    this.nameText.text = holder?.name ?? lang(4301);
    this.fightValueText.setVar("name", counts).setVar("value", holder?.value ?? 0);
    this.face.setLevel(holder?.level);
    this.face.setFaceKuang(holder?.frame);
    // For a guild, head is the number of a flag and not a portrait, so it has to go through
    // showFlag.
    if (isOfGuild) this.showFlag(holder?.head);
    else this.face.setHead(holder?.head ?? "", Boolean(holder), holder?.player ?? 0, holder?.name);
  }

  private showFlag(flag: number | undefined): void {
    this.face.setHead("");
    if (flag) this.face.setHeadIcon2(R.getGuildIcon(flag));
  }
}

/** The reward for a range of places. */
export class ChallengeAwardRankItem extends cellOf<typeof awardLayout, TableRow<"awardBase"> | null>() {
  protected override createChildren(): void {
    this.rewardList.itemRenderer = ShowItemRender;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { id, type, params, awards } = this.data;
    const before = JsonTableMgr.getByKey(ConfigType.awardBase, id - 1);
    // The row holds just the last rank of its range, so the first one comes from the row with the
    // previous id, if that has the same type. After a row that ends at 5, params "10" gives
    // "6-10"; after one that ends at 3, params "4" gives the single rank "4". Ids must therefore
    // follow the ranks without gaps.
    const first = before?.type === type ? Number(before.params) + 1 : 1;
    const isSingle = first === Number(params);
    this.pages.rank = isSingle ? pageOf(first) : "other";
    this.pages.color = first === 1 ? "best" : "plain";
    this.rankText.text = isSingle ? params : `${first}-${params}`;
    this.rewardList.data = readDropText(awards);
  }
}
