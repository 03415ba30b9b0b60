/*
 * Shows the floors of the tower around the present one, the sweeps left and the bar with the next
 * reward. The rows read the price of a sweep from static fields of TowerData, so `count` has to
 * write these before the rows are drawn. Server events lead either to `count` or to `onProgress`,
 * which redraws the list at once or first scrolls up to the next floor. The screen itself keeps no
 * progress.
 */
import type { NewTowerView as layout } from "#assets/ui/TowerView/NewTowerView.ts";
import { register } from "#declarations/classes.ts";
import { towerSweep } from "#declarations/dailyDeeds.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { RankType } from "#declarations/social.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { onChild } from "#kit/renders/binding.ts";
import { RankServices } from "#rankings/RankServices.ts";
import { code } from "#schema/HP_proto.ts";
import { attemptsOf } from "#services/lookups/attempts.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { TowerAwardBar } from "./TowerAwardBar.ts";
import { presentFloor, TowerData, TowerDeed } from "./TowerData.ts";
import { TowerItemView } from "./TowerItemView.ts";
import { TowerServices } from "./TowerServices.ts";

const help = 6;
/** In milliseconds: how long the lift rides to the next floor. */
const ride = 500;

/** The secret base. The player fights its floors one after the other and can sweep the cleared ones. */
export class NewTowerView extends windowOf<typeof layout, "arwardBar">(
  "TowerView/NewTowerView",
  "SCREEN_NOTOP",
  { packages: ["ExplorationView"], fulllsize: true },
) {
  override destoryType = 1;
  arwardBar = onChild(TowerAwardBar);

  override onInit(): void {
    super.onInit();
    this.towerList.itemRenderer = TowerItemView;
  }

  override onLoad(): void {
    this.addClickListener(this.helpBtn, () => openScreen(WindowType.HelpTipsView, help));
    this.addClickListener(this.rankBtn, () => RankServices.openRank(RankType.RANK_TYPE_TOWER));
    this.addClickListener(this.rewardBtn, () => openScreen("TowerRewardView"));
    this.addClickListener(this.btnClose, () => openScreen(WindowType.TrialView, true));
    this.on(code.TRIAL_TOWER_REACH_AWARD_C, () => this.arwardBar.update());
    for (const event of [GameEvent.trialTowerUpShow, GameEvent.PLAYER_UPDATE_NUMDATA])
      this.on(event, this.count);
    this.on(GameEvent.towerDataResult, this.onProgress);
    RedMgr.register("V_TOWER_REWARD", this.arwardBar, this);
    // Comes before `showFloors`, because the new rows need the price that it stores.
    this.count();
    this.showFloors();
  }

  override onActivate(): void {
    // Rewards may have been claimed in a dialog above this screen, so the bar is read again on
    // return. The check skips activations before the screen is shown.
    if (this.showed) this.arwardBar.update();
  }

  private showFloors(): void {
    const { list, idx } = TowerData.inst.getTowerList();
    this.towerList.data = list;
    // Puts the floor after the present one at the top. With floors 12 to 2 and floor 4 present,
    // `idx` is 8, and row 7 is floor 5. At the top of the tower the index stays at 0.
    this.towerList.scrollToItem(Math.max(0, idx - 1), false, true);
    this.arwardBar.update();
  }

  /** Shows how many sweeps are left. */
  private count(): void {
    const { isFree, freeLeft, paidLeft, price } = attemptsOf(towerSweep);
    TowerData.buyCost = price;
    TowerData.isCostJT = !isFree;
    this.countTxt.text = isFree ? lang(29_212, freeLeft) : lang(29_213, paidLeft);
    // The rows are the same, but their price and red dot may have changed.
    this.towerList.invalidateData();
    TowerServices.ins.checkFreeCountRed();
  }

  private onProgress(): void {
    TowerData.checkRed();
    // There is no ride after a fight, or when no higher floor is left to ride to.
    if (TowerData.battleType === TowerDeed.fight || presentFloor() >= TowerData.inst.towerMax)
      this.showFloors();
    else this.rideUp();
    // These features also depend on cleared floors.
    serviceIfLoaded("NewGodWeaponService")?.checekGodWeaponRed();
    // A service that is not loaded is skipped and not loaded for this.
    serviceIfLoaded("DailyTaskService")?.checkRed();
    EventMgr.dispatch(GameEvent.achievementTaskDataResult);
  }

  private rideUp(): void {
    // The list still holds the old floors, while `idx` belongs to the new ones, hence 2 and not 1.
    // When floor 5 follows 4, row 6 of the old list (12 to 2) is floor 6, and so is row 7 of the
    // new one (13 to 3). The redraw after the ride therefore doesn't jump.
    this.towerList.scrollToItem(Math.max(0, TowerData.inst.getTowerList().idx - 2), true, true);
    TimerManager.ins().doTimer(ride, 1, this.showFloors, this);
  }
}
register("NewTowerView", NewTowerView);
