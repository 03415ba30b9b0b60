import { type PrizedPlace as layout, rankPages } from "#assets/ui/common/ranks.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import type { RankItemInfo } from "#schema/ProfRank_proto.ts";
import { ShowItemRender } from "./ShowItemRender.ts";
import type { ShownItem } from "./showItems.ts";

/** A player in a ranking with rewards for its places. */
export interface Prized {
  /** Without a rank, the player is not in the ranking yet. */
  player: Pick<RankItemInfo, "Rank" | "Name" | "PlayerId" | "Level" | "head" | "picframe">;
  /** The player's result. */
  value: string;
  prize: readonly ShownItem[];
  /** Whether this is the player's own place, which is shown below the others. */
  isOwn?: boolean;
}

export class PrizedPlace extends cellOf<typeof layout, Prized | null, "face">() {
  face = onChild(FacePanel);

  protected override createChildren(): void {
    this.prizeList.itemRenderer = ShowItemRender;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { player, value, prize, isOwn } = this.data;
    const { Rank, Name, PlayerId, Level, head, picframe } = player;
    this.pages.rank = Rank > 0 ? rankPages[Math.min(Rank, rankPages.length) - 1]! : "other";
    this.pages.own = isOwn ? "yes" : "no";
    this.rankText.text = Rank > 0 ? String(Rank) : "未上榜";
    this.nameTxt.text = Name;
    this.valueTxt.text = value;
    this.prizeList.data = prize;
    this.face.setHead(head, true, PlayerId, Name);
    this.face.setLevel(Level);
    this.face.setFaceKuang(picframe);
  }
}
