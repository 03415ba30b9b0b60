/*
 * Holds the three pages of the arena together and passes the server's data on to them. The pages
 * send requests through ArenaService, whose replies come back as events that this window hears and
 * hands to the right page. Listeners are added first on loading, then the first page is filled and
 * the countdown starts. A change of tab makes the chosen page load its data again.
 */
import type { ArmyFightView as layout } from "#assets/ui/ArenaView/ArmyFightView.ts";
import { endOfRound } from "#declarations/arena.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { onChild } from "#kit/renders/binding.ts";
import type { HPArenaDefenderListSyncS, HPArenaRankingListRet } from "#schema/Arena_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import type { Event } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { DateUtils } from "#shell/util/DateUtils.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { pageWindowOf } from "#shell/windows/fromLayout.ts";
import { ArenaService } from "./ArenaService.ts";
import { ChallengePage } from "./ChallengePage.ts";
import { RankingPage } from "./RankingPage.ts";
import { RewardPage } from "./RewardPage.ts";

/**
 * The values are compared with `pageIndex`, so their order must be that of the tabs. `daily` (2)
 * and `weekly` (3) share one RewardPage.
 */
enum Page {
  challenge,
  ranking,
  daily,
  weekly,
}

/** The window of the arena, with pages for the challenges, the ranking and the rewards. */
export class ArmyFightView extends pageWindowOf<typeof layout, "challenge" | "ranking" | "rewards">(
  "ArenaView/ArmyFightView",
  "DIALOG",
  { fulllsize: true },
) {
  challenge = onChild(ChallengePage);
  ranking = onChild(RankingPage);
  rewards = onChild(RewardPage);

  override onLoad(): void {
    const { challenge, ranking } = this;
    this.on(GameEvent.ARENA_UPDATE_MYDATA, challenge.showStanding, challenge);
    // The same message can also be pushed without a request, so it is heard beside the event for
    // the reply.
    this.on(code.SEE_ARENA_INFO_C, challenge.showStanding, challenge);
    this.on(GameEvent.ARENA_UPDATE_ENEMY, ({ params }: Event<HPArenaDefenderListSyncS>) =>
      challenge.showOpponents(params.Defender),
    );
    this.on(GameEvent.ARENA_UPDATE_RANK, ({ params }: Event<HPArenaRankingListRet>) => ranking.show(params));
    this.on(GameEvent.CLIENT_NEW_DAY_UPDATE, this.onPageSelected);
    this.on(GameEvent.fightComplete, challenge.refresh, challenge);
    this.on(GameEvent.fightRpcComplete, challenge.refresh, challenge);
    // Tickets are items, and a changed number of them changes the price on each row. Redrawing the
    // rows is enough here, without a new request.
    for (const event of [GameEvent.updateItem, GameEvent.updateItems])
      this.on(event, challenge.enemyList.invalidateData, challenge.enemyList);
    this.on(GameEvent.MAIL_UPDATE, () => ArenaService.ins.getArmyRecordRed());
    // Must be added before `getArmyRecordRed` is called below, because that method gives its
    // result only through this event.
    this.on(GameEvent.ARMYFIGHT_RECORD_RED, ({ params }: Event<boolean>) => {
      challenge.recordBtn.imgRed!.visible = params;
    });
    this.selectTab(Page.challenge);
    // Page 0 is selected, so this refreshes the challenges and sends their requests.
    this.onPageSelected();
    this.countDown();
    ArenaService.ins.getArmyRecordRed();
    ArenaService.ins.getArmyDianZanRed();
  }

  override addRed(): void {
    RedMgr.register("V_ARMYFIGHT_DIANZAN", this.getTabObj(Page.ranking), this);
  }

  override onPageSelected(): void {
    const { pageIndex } = this;
    // Index 2 reaches the last branch and shows the daily rewards, since 2 is not `Page.weekly`.
    // Index 3 shows the weekly ones.
    if (pageIndex === Page.challenge) this.challenge.refresh();
    else if (pageIndex === Page.ranking) this.ranking.refresh();
    else this.rewards.show(pageIndex === Page.weekly);
  }

  /** A round ends with Friday on the server. */
  private countDown(): void {
    const timers = TimerManager.ins();
    const show = () => {
      // Half a day before the round ends, half a day is left. Once it has ended, `endOfRound`
      // gives the end of the next round, so the countdown starts again from seven days.
      const left = DateUtils.getFormatBySecond(endOfRound(MyData.serverTime) - MyData.serverTime, 12);
      this.challenge.timeTxt.setVar("time", left);
      this.rewards.timeTxt.setVar("time", left);
    };
    // Fills the texts at once instead of after the first second.
    show();
    timers.doTimer(1000, 0, show, this);
    // The timer is found by the same function and owner that started it. If it stayed, it would go
    // on writing to the pages of a closed window.
    this.whenOver(() => timers.remove(show, this));
  }
}
register("ArmyFightView", ArmyFightView);
