/*
 * Fetches the ranking and fills the list, the player's own row and the podium from one answer. The
 * rows of the list and the own row share one cell class, so the own row is put together from the
 * user's data in the same shape as an entry of the answer.
 */
import type { RankRow as rowLayout } from "#assets/ui/HeavenZone/cells.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import type { HPProfRankingListRet, RankItemInfo } from "#schema/ProfRank_proto.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import type { Heavenstage } from "./Heavenstage.ts";

const starBoard = 21;
const rows = 20;

/**
 * The head and its frame are optional; the cell and the podium use head 0 in place of one that is
 * not given.
 */
type Ranked = Pick<RankItemInfo, "Rank" | "Level" | "PlayerId" | "Name" | "FightValue"> & {
  head?: number | null;
  picframe?: number | null;
};

/** A player in the ranking. */
export class bloodRankItem extends cellOf<typeof rowLayout, Ranked | null, "face">() {
  face = onChild(FacePanel);

  protected override dataChanged(): void {
    const { data } = this;
    if (!data) return;
    const { Rank, Level, head, picframe, PlayerId, Name, FightValue } = data;
    // Ranks 1 to 3 select pages 0 to 2. Others, including 0 for a player without a rank, select
    // page 3.
    this.ui.getController("rank").selectedIndex = Rank >= 1 && Rank <= 3 ? Rank - 1 : 3;
    this.rankText.text = Rank ? String(Rank) : "未上榜";
    this.face.setData({ level: Level, head: head ?? 0, picframeID: picframe });
    this.face.setHead(head ?? 0, true, PlayerId, Name);
    this.nameText.text = Name;
    this.labStar.text = String(FightValue);
  }
}

/** The fourth page of the dungeon's window: the ranking by stars. */
export class RankingPage {
  constructor(private readonly view: Heavenstage) {}

  updateRankList(): void {
    net.getRank(starBoard, ({ params }) => this.onShowRankData(params as HPProfRankingListRet), this);
  }

  private onShowRankData({ RankInfo, SelfRank, selfScore }: HPProfRankingListRet): void {
    const { view } = this;
    // The window may have been closed in the meantime.
    if (!view.stage) return;
    // One entry at most is cut off: 21 entries become 20, while 20 or fewer stay as they are.
    const shown = RankInfo.length > rows ? RankInfo.slice(0, -1) : RankInfo;
    view.rankList.data = shown;
    view.noRankTxt.visible = !shown.length;
    // The answer gives only rank and score for the player. With no SelfRank the rank becomes 0,
    // which the cell shows as not ranked.
    const { level, head, nickname, picframeID, id } = MyData.user;
    view.myRank.data = {
      Level: level,
      head: Number(head),
      Name: nickname,
      picframe: picframeID,
      PlayerId: id,
      Rank: SelfRank ?? 0,
      FightValue: selfScore ?? 0,
    };
    this.showModels(shown);
  }

  private showModels(ranked: readonly Ranked[]): void {
    // A head without a row in the table gives an undefined figure instead of an error.
    const figureOf = (head?: number | null) => JsonTableMgr.getByKey(ConfigType.head, head ?? 0)?.dragonBone;
    // Takes the first three entries in the order of the answer, since nothing is sorted here. With
    // fewer players the podium gets a shorter list.
    this.view.podium.show(
      ranked.slice(0, 3).map(({ PlayerId: id, Name: name, head }) => ({ id, name, figure: figureOf(head) })),
    );
  }
}
