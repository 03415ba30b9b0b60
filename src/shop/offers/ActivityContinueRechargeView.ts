/*
 * Lists rewards for days with a payment, beside a hero and the remaining time. `refresh` asks the
 * server and `draw` fills the rows from the reply and the reward table. A payment, a new day and a
 * claimed reward lead back to `refresh`, so the rows show the server's state and are not changed
 * locally. The clock runs apart from this on its own timer.
 */
import { redNewType } from "#declarations/activities.ts";
import type { ActivityContinueRechargeView as layout } from "#assets/ui/ActivityContinueRecharge/ActivityContinueRechargeView.ts";
import { type Goal, GoalRow } from "#activities/pages/GoalRow.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { OfferStage } from "#home/widgets/OfferStage.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import type { HPGetActivity315InfoRet } from "#schema/Activity_proto.ts";
import { lightFlagged } from "#services/redDots/flags.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { DateUtils } from "#shell/util/DateUtils.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

const activity = 315;
const hero = 10303;
const rechargePage = 2;

/** Gives a further reward for each day on which the player has paid. */
export class ActivityContinueRechargeView extends windowOf<typeof layout, "best">(
  "ActivityContinueRecharge/ActivityContinueRechargeView",
  "FULL",
  { packages: ["ActivityTimeView"] },
) {
  best = onChild(OfferStage);

  override onInit(): void {
    super.onInit();
    this.itemList.itemRenderer = GoalRow;
  }

  override onLoad(): void {
    for (const event of [GameEvent.rechargeDataResult, GameEvent.CLIENT_NEW_DAY_UPDATE])
      this.on(event, this.refresh);
    this.addClickListener(this.rechargeBtn, () => openScreen(WindowType.RechargeView, rechargePage));
    this.best.showHero(hero);
    // The stage and the timer must be released with the window. Otherwise the timer would go on
    // calling `showTime` for a closed window.
    this.whenOver(() => this.best.unload());
    TimerManager.ins().doTimer(1000, 0, this.showTime, this);
    this.whenOver(() => TimerManager.ins().remove(this.showTime, this));
    // The first tick comes only after a second, so the time is shown once right away.
    this.showTime();
    this.refresh();
  }

  private refresh(): void {
    net.GetActivity315Info(this.draw, this);
  }

  private showTime(): void {
    // `LeftTime` is the end in seconds on the server's clock, despite its name. A negative value
    // means no end, and a missing activity counts as already over.
    const end = MyData.limitActivity[activity]?.LeftTime ?? 0;
    const left = Math.max(0, end - MyData.serverTime);
    this.timeTxt.text =
      end < 0 ? "剩余时间：永久" : lang(1180, DateUtils.getFormatBySecond(left, DateUtils.TIME_FORMAT_19));
  }

  private draw({ totalDay, awardIds }: HPGetActivity315InfoRet): void {
    // The reply can arrive after the window was closed.
    if (!this.stage) return;
    // The dot is lit while there are more paid days than rewards taken: with 3 days and 2 rewards
    // one is still open.
    lightFlagged(redNewType.activity315, "V_ACTIVE_315", totalDay > awardIds.length);
    this.itemList.data = (JsonTableMgr.getList(ConfigType.activity315) ?? []).map(
      ({ id, day, award }): Goal => ({
        title: `第${Math.min(totalDay, id)}/${day}天可领取`,
        award,
        reached: totalDay,
        max: day,
        isTaken: awardIds.includes(id),
        // Asks for the info again after the claim, which updates the row and the dot.
        claim: () => net.GetActivity315Award(id, this.refresh, this),
      }),
    );
  }
}
register("ActivityContinueRechargeView", ActivityContinueRechargeView);
