/*
 * Shows the damage ranking with the player's own place, and starts the recorded fight of a ranked
 * player. The window reads the ranking from TrialService and draws itself again when an event
 * reports a new one. A tap on a row's watch button requests the recording; its arrival is another
 * event, on which the window closes and hands the report to the fight service.
 */
import type {
  YinglingFightHurtRankView as layout,
  YinglingRankHurtItemRender as rowLayout,
} from "#assets/ui/YinglingFight/ranking.ts";
import type { BattleReport } from "#declarations/BattleReport.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import type { RankItemInfo } from "#schema/ProfRank_proto.ts";
import type { Event } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { TrialService } from "../trials/TrialService.ts";
import { medalOf, showOwnPlace } from "./places.ts";

/** A player with the damage of today. The player's best fight can be watched. */
class YinglingRankHurtItemRender extends cellOf<typeof rowLayout, RankItemInfo, "playerIcon">() {
  playerIcon = onChild(FacePanel);

  protected override createChildren(): void {
    // The player is read at the time of the tap, since a list cell can be given other data later.
    // The answer comes back as YINGLING_WATCH, which the window handles.
    this.btnWatch.on("touchTap", () => TrialService.ins.yinglingFightWatch(this.data.PlayerId), this);
  }

  protected override dataChanged(): void {
    const { Rank, Name, FightValue, PlayerId, head, picframe } = this.data;
    // Places without a medal show their number instead.
    const medal = medalOf(Rank);
    this.pages.isLoader = medal ? "medal" : "number";
    this.rankLoader.url = medal;
    this.rankTxt.text = String(Rank);
    this.playerIcon.setHead(head, true, PlayerId, Name);
    this.playerIcon.setFaceKuang(picframe);
    this.playerIcon.setLevel(0);
    this.nameTxt.text = Name;
    this.hurtTxt.setVar("hurt", FightValue);
  }
}

/** The ranking by damage to the spirit of the day. */
export class YinglingFightHurtRankView extends windowOf<typeof layout, "myPlayerIcon">(
  "YinglingFight/YinglingFightHurtRankView",
  "DIALOG",
) {
  myPlayerIcon = onChild(FacePanel);

  override onInit(): void {
    super.onInit();
    this.hurtList.itemRenderer = YinglingRankHurtItemRender;
  }

  override onLoad(): void {
    this.on(GameEvent.YINGLING_WATCH, this.watch);
    // The event carries no ranking. It only marks the window as outdated, and commitProperties
    // then reads the new ranking from the service.
    this.on(GameEvent.YINGLING_HURT_RANK, this.invalidateProperties);
  }

  protected override commitProperties(): void {
    // Until a ranking has arrived, the defaults give an empty list, place 0 and a score of 0.
    const { RankInfo = [], SelfRank = 0, selfScore = 0 } = TrialService.ins.yinglingHurtRank ?? {};
    const { user } = MyData;
    this.myPlayerIcon.setData({ ...user, level: 0 });
    this.myNameTxt.text = user.nickname;
    this.myHurtTxt.setVar("hurt", selfScore);
    showOwnPlace(this, SelfRank);
    // If the player is not among the shown places, the server appends his row. It is left out, because its place would
    // be wrong.
    const rows = RankInfo.filter(({ PlayerId }, index) => PlayerId !== user.id || index + 1 === SelfRank);
    // Places are counted anew from the position in the list. With SelfRank 3 the own row at index
    // 2 stays, since 2 + 1 is 3. With SelfRank 80 and the own row at index 50, 51 differs from 80
    // and the row is dropped.
    this.hurtList.data = rows.map((row, index) => ({ ...row, Rank: index + 1 }));
    this.pages.empty = rows.length ? "no" : "yes";
  }

  /**
   * Two events are nested: the params of the outer one are the network reply, whose own params
   * hold the report.
   */
  private watch({ params: reply }: Event<Event<{ jsonInfo: BattleReport }>>): void {
    // Records that the fight was started from the ranking.
    TrialService.ins.yinglingWatch = true;
    this.close();
    const report = reply.params.jsonInfo;
    serviceNamed("FightService").startFight({
      type: FightTypeEnum.YING_LING_ZHAN_CHANG,
      report,
      drop: null,
      info: null,
    });
  }
}
register("YinglingFightHurtRankView", YinglingFightHurtRankView);
