import { rankPages } from "#assets/ui/common/ranks.ts";
import type { KingEachRankItem as layout } from "#assets/ui/KingRank/KingEachRankView.ts";
import { CardItemRender2 } from "#home/cells/CardItemRender2.ts";
import { FacePanel, openPlayer } from "#home/widgets/FacePanel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import type { RankItemInfo } from "#schema/ProfRank_proto.ts";
import { MyData } from "#shell/start/MyData.ts";
import { vacant } from "./showRanking.ts";

/** The hero for which a player is ranked. It is stored in a text of the row. */
export function heroOf({ param }: RankItemInfo): { defId: number; level: number } | undefined {
  const [, defId, level] = (param ?? "").split("_").map(Number);
  return defId ? { defId, level: level ?? 0 } : undefined;
}

/** Used instead of the player's own row if the player is not ranked. */
export const notRanked = 1;

/** A place in the ranking of a camp. Null means that it is free. */
export class KingEachRankItem extends cellOf<
  typeof layout,
  RankItemInfo | typeof notRanked | null,
  "hero" | "face"
>() {
  hero = onChild(CardItemRender2);
  face = onChild(FacePanel);
  /** Whether the ranking contains heroes of all camps. Its rows show the owners and not the heroes. */
  static isOfAll = false;

  protected override createChildren(): void {
    this.ui.on("touchTap", this.open, this);
  }

  protected override dataChanged(): void {
    const { data } = this;
    const row = data === notRanked ? null : data;
    const rank = row?.Rank ?? this.index + 1;
    const hero = row ? heroOf(row) : undefined;
    this.pages.rank = data === notRanked ? "none" : rankPages[Math.min(rank, rankPages.length) - 1]!;
    this.pages.type = KingEachRankItem.isOfAll ? "player" : "hero";
    this.rankText.text = String(rank);
    this.nameText.text = row?.Name ?? (data === notRanked ? MyData.user.nickname : vacant());
    this.powerText.text = String(row?.FightValue ?? 0);
    this.hero.data = hero ? { id: "", ...hero } : null;
    this.face.setData({ level: row?.Level, head: row?.head ?? "", picframeID: row?.picframe });
    this.wenhao.visible = !hero;
  }

  private open(): void {
    const { data } = this;
    if (data && data !== notRanked) openPlayer(data.PlayerId, data.Name);
  }
}
