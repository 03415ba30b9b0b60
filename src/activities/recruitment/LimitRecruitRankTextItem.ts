/*
 * Draws a row of the limited ranking, along with the small prize cell that the reward window also
 * uses. The rank comes from the cell's position in the list and not from its data, so the list
 * must be in the order of places.
 */
import type { RankRow as layout, SmallItem } from "#assets/ui/ActivityTimeView/LimitRecruitView.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { framed, plainCell } from "#home/cells/plainCell.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { lang } from "#shell/start/lang.ts";
import { itemOf, type Place } from "./limitedRecruitment.ts";

/** A small cell for a prize. */
export const PrizeItem = plainCell<typeof SmallItem>()((item: ReturnType<typeof itemOf>) =>
  framed(ShowItemRender, item),
);

/** A place in the limited recruitment: its player, or the score that is needed for it. */
export class LimitRecruitRankTextItem extends cellOf<typeof layout, Place | null, "face">() {
  face = onChild(FacePanel);

  protected override createChildren(): void {
    this.rewardList.itemRenderer = PrizeItem;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { player, prize, score } = this.data;
    this.rankText.text = String(this.index + 1);
    // The first three places have pages of their own, and all later ones share page 3: index 7
    // shows the rank "8" on page 3.
    this.ui.getController("rankText").selectedIndex = Math.min(this.index, 3);
    this.rewardList.data = prize.map(itemOf);
    this.nameText.text = player?.m_strNickname ?? lang(4504, score);
    this.scoreText.text = player ? String(player.m_nScore) : "";
    this.ui.getController("holder").selectedIndex = player ? 0 : 1;
    // A free place shows the score it needs in the name field and the second page of holder; there
    // is nobody to fill the face with.
    if (!player) return;
    const { m_nLevel: level, m_nHead: head, m_nPicframeID: picframeID, m_nPlayerID: id } = player;
    this.face.setData({ level, head, picframeID });
    this.face.setHead(head, true, id, player.m_strNickname);
  }
}
