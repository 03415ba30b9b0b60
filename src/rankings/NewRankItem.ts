/*
 * Fills one row of a ranking from its data: rank and its badge, name, score, head and, in the
 * ranking by power, a worship button. Each change of data runs through `dataChanged`, which hands
 * the same record on to the head and worship parts. A tap on the button goes through the shared
 * `powerWorship`, then an event tells the window to fetch fresh counts.
 */
import { rankPages } from "#assets/ui/common/ranks.ts";
import type { NewRankItem as layout } from "#assets/ui/RankView/NewRankView.ts";
import { RankType } from "#declarations/social.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { R } from "#shell/ui/R.ts";
import { powerWorship } from "./powerWorship.ts";
import { type Ranked, showValue, vacant } from "./showRanking.ts";

const isOfGuilds = (type: number) =>
  type >= RankType.GROUP_RANK_TYPE_LEGION_WAR_DAILY && type <= RankType.GROUP_RANK_TYPE_LEGION_WAR_TOTAL_HIST;

/** A player's place in a ranking. */
export class NewRankItem extends cellOf<typeof layout, Ranked | null, "face">() {
  face = onChild(FacePanel);

  protected override createChildren(): void {
    this.btnWorship.on("touchTap", this.worship, this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    // A row without a rank takes its place in the list, so index 2 becomes rank 3.
    const { ranktype, Name, Rank = this.index + 1, FightValue = 0 } = this.data;
    // Ranks past the last page share it: with 4 pages, rank 9 gives index 3. Ranks must start at
    // 1, as 0 would give index -1.
    this.pages.rank = rankPages[Math.min(Rank, rankPages.length) - 1]!;
    this.rankText.text = String(Rank);
    this.wenhao.visible = !Name;
    this.nameText.text = Name ?? vacant();
    showValue(this.fightValueText, ranktype, FightValue);
    this.showHead(this.data);
    this.showWorship(this.data);
  }

  // Worship

  private showWorship({ ranktype, Name, PlayerId, beWorshipNum }: Ranked): void {
    // A vacant place has no name, and so gets no button that would need a player's id.
    const isWorshipped = ranktype === RankType.RANK_TYPE_BATTLEPOWER && Name;
    this.pages.type = isWorshipped ? "worship" : "plain";
    if (!isWorshipped) return;
    this.numWorship.text = `被膜拜 ${beWorshipNum ?? 0} 次`;
    powerWorship.showOn(this.btnWorship, PlayerId!);
  }

  private worship(): void {
    powerWorship.give(this.data!.PlayerId!, () =>
      EventMgr.dispatch("REFRESHNEWRANKWORSHIPVIEW", powerWorship.info?.worshipIds.length),
    );
  }

  private showHead({ ranktype, Name, Level, head, picframe, PlayerId }: Ranked): void {
    this.face.setLevel(Level);
    this.face.setFaceKuang(picframe);
    // For a guild, `head` is the number of its icon, with 1 as the default.
    if (isOfGuilds(ranktype) && Name) {
      this.face.setHead("");
      this.face.setHeadIcon2(R.getGuildIcon(head ?? 1));
    } else this.face.setHead(head ?? "", Boolean(Name), PlayerId, Name);
  }
}
