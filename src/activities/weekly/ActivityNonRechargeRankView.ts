/*
 * Shows a ranking that was fetched beforehand: the window sends no request and reads what
 * `ActivityNonRechargeService` holds when it loads. The same row class serves the list and the
 * player's own line. List rows get their rank from their position in the reply, while the own line
 * is put together from `MyData.user` and the place and score in the ranking. A rank of 0 stands
 * for no place.
 */
import type {
  ActivityNonRechargeRankView as layout,
  NonRechargeRankItem as rowLayout,
} from "#assets/ui/ActivityNonRechargeView/contest.ts";
import { rankPages } from "#assets/ui/common/ranks.ts";
import { register } from "#declarations/classes.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { ActivityNonRechargeService, scoreLabel, type WeeklyRanking } from "./ActivityNonRechargeService.ts";

/**
 * An entry of the reply plus its rank, which counts from 1. The head is widened because the own
 * line takes it from `MyData.user` and not from the reply.
 */
interface Ranked extends Omit<WeeklyRanking["m_vecRank"][number], "m_nHead"> {
  m_nHead: number | string;
  rank: number;
}

class NonRechargeRankItem extends cellOf<typeof rowLayout, Ranked | null, "face">() {
  face = onChild(FacePanel);

  protected override dataChanged(): void {
    if (!this.data) return;
    const { rank, m_nPlayerID: id, m_strNickname: name, m_nHead: head, m_nLevel: level } = this.data;
    // Ranks past the last special page share that page, so with 4 pages rank 9 reads index 3. Rank
    // 0 reads index -1, which is undefined and becomes "none" below.
    const place = rankPages[Math.min(rank, rankPages.length) - 1];
    this.pages.rank = place ?? "none";
    this.rankText.text = String(rank);
    this.face.setData({ level, head, picframeID: this.data.m_nPicframeID });
    this.face.setHead(head, true, id, name);
    this.nameTxt.text = name;
    this.powerTxt.setVar("value", String(this.data.m_nBattlePower));
    // The label depends on the type requested last, not on the row, so all rows agree with the
    // ranking that the service holds.
    this.labelTxt.text = scoreLabel();
    this.scoreTxt.text = String(this.data.m_nScore);
  }
}

/** The ranking of the contest that was requested last. */
export class ActivityNonRechargeRankView extends windowOf<typeof layout, "myRankItem">(
  "ActivityNonRechargeView/ActivityNonRechargeRankView",
  "DIALOG",
) {
  myRankItem = onChild(NonRechargeRankItem);

  override onInit(): void {
    super.onInit();
    this.rankList.itemRenderer = NonRechargeRankItem;
    this.ownTxt.text = lang(1192);
    this.myRankItem.pages.own = "yes";
  }

  override onLoad(): void {
    const ranking = ActivityNonRechargeService.instance.nonRechargeRankData;
    // Before a ranking has arrived the list is empty, `nobody` is shown, and the own line falls
    // back to score 0 and rank 0.
    const ranked = ranking?.m_vecRank ?? [];
    // The reply has to be sorted already, as the entry at index 1 simply becomes rank 2.
    this.rankList.data = ranked.map((entry, index) => ({ ...entry, rank: index + 1 }));
    this.rankList.scrollToItem(0);
    this.nobody.visible = !ranked.length;
    const { id, nickname, head, level, picframeID, battlePower } = MyData.user;
    this.myRankItem.data = {
      m_nPlayerID: Number(id),
      m_strNickname: nickname,
      m_nHead: head,
      m_nLevel: level,
      m_nPicframeID: Number(picframeID),
      m_nBattlePower: Number(battlePower),
      m_nScore: ranking?.m_nMyScore ?? 0,
      rank: ranking?.m_nMyRank ?? 0,
    };
  }
}
register("ActivityNonRechargeRankView", ActivityNonRechargeRankView);
