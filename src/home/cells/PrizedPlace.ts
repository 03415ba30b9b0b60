import { type PrizedPlace as layout, rankPages } from "#assets/ui/common/ranks.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import type { RankItemInfo } from "#schema/ProfRank_proto.ts";
import { ShowItemRender } from "./ShowItemRender.ts";
import type { ShownItem } from "./showItems.ts";

/** Somebody in a ranking whose places bring something. */
export interface Prized {
  /** Without a rank he is not there yet. */
  player: Pick<RankItemInfo, "Rank" | "Name" | "PlayerId" | "Level" | "head" | "picframe">;
  /** What he has reached. */
  value: string;
  prize: readonly ShownItem[];
  /** It is the player's own place, below the others. */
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
