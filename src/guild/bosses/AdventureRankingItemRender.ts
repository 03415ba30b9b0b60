/*
 * Draws one member's line in a boss's damage ranking. AdventureRanking sorts the hits and adds the
 * beaten boss's number to each. That number selects the page, and with it the row also looks up
 * the boss to show a damage bar and the rewards for its rank.
 */
import type { AdventureRankingItemRender as layout } from "#assets/ui/Guild/GuildAdventureView.ts";
import { rankPages } from "#assets/ui/common/ranks.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import type { GuildFbRankData } from "#schema/Guild_proto.ts";
import { overLength } from "#shell/util/numberTexts.ts";
import { bandFor, bossNumbered } from "./bosses.ts";

interface Hit extends GuildFbRankData {
  /** The beaten boss. Undefined means the present one. */
  beaten?: number;
}

/** A member with the damage to a boss. */
export class AdventureRankingItemRender extends cellOf<typeof layout, Hit, "face">() {
  face = onChild(FacePanel);

  protected override createChildren(): void {
    this.rewardList.itemRenderer = ShowItemRender;
  }

  protected override dataChanged(): void {
    const { guildMemberInfo, hurt, beaten } = this.data;
    const { id, name, head, lv, picframe } = guildMemberInfo;
    this.pages.rank = rankPages[Math.min(this.index, rankPages.length - 1)]!;
    // The rank is the place in the list, not rankId, so the list must arrive sorted. Index 0 shows
    // "1".
    this.rankText.text = String(this.index + 1);
    this.face.setHead(head, true, id, name);
    this.face.setFaceKuang(picframe);
    this.face.setLevel(lv);
    this.nameTxt.text = name;
    this.pages.view = beaten ? "beaten" : "present";
    const damage = overLength(Number(hurt));
    this.hurtTxt.text = damage;
    // A row for the present boss ends here, leaving the bar and rewards unset.
    if (!beaten) return;
    const boss = bossNumbered(beaten);
    Object.assign(this.hurtBar, { max: boss.hp, value: Number(hurt), title: damage });
    // The band is looked up by rank, which starts at 1, so index 2 asks for rank 3. A rank outside
    // the bands gets an empty list, which also clears rewards from earlier data.
    this.rewardList.data = bandFor(boss, this.index + 1)?.items ?? [];
  }
}
