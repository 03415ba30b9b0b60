/*
 * Draws one floor of the tower and handles its two actions, the fight on the present floor and the
 * sweep of a cleared one. The price and whether it applies come from TowerData, where the screen
 * stores them before it redraws its rows. A fight and a paid sweep note themselves in
 * `TowerData.battleType`, from which the screen chooses how to show new progress.
 */
import type { TowerItemView as layout } from "#assets/ui/TowerView/NewTowerView.ts";
import { towerSweep } from "#declarations/dailyDeeds.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { system } from "#engine/device.ts";
import { frames } from "#engine/frames.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { HeroGraphRender } from "#home/widgets/HeroGraphRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import { attemptsOf, colorOfBars } from "#services/lookups/attempts.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { type Floor, presentFloor, TowerData, TowerDeed } from "./TowerData.ts";

/**
 * In milliseconds: the shortest time between two taps that start a fight, and the time between two attacks of the
 * figure on the floor.
 */
const [haste, blows] = [800, 10_000];
const size = 0.5;
const place = [82, 190] as const;

/** A floor of the secret base. */
export class TowerItemView extends cellOf<typeof layout, Floor, "heroGraph">() {
  heroGraph = onChild(HeroGraphRender);
  /**
   * Starts one pause in the past, so that the first tap counts even at time 0.
   */
  private foughtAt = -haste;

  protected override createChildren(): void {
    this.bgImg.url = "ui_di_sybl_001_jpg";
    this.listReward.itemRenderer = ShowItemRender;
    this.fastBtn.on("touchTap", this.sweep, this);
    for (const control of [this.battleBtn, this.touchloder]) control.on("touchTap", this.fight, this);
  }

  protected override dataChanged(): void {
    // The cell may have shown the present floor before. Its timer has to stop first, even if the
    // cell is now empty.
    TimerManager.ins().remove(this.strike, this);
    if (!this.data) return;
    const { id, firstAward, model } = this.data;
    const present = presentFloor();
    this.pages.towerState = id > present ? "ahead" : id === present ? "present" : "cleared";
    this.txtLv.text = lang(20_173, id);
    this.itemcost.text = String(TowerData.buyCost);
    this.itemcost.color = colorOfBars(TowerData.buyCost);
    this.listReward.data = readDropText(firstAward);
    this.costGroup.visible = TowerData.isCostJT;
    this.imgRed.visible = !TowerData.isCostJT;
    // A floor ahead shows no figure, so one left from an earlier floor is removed.
    if (id > present) return this.heroGraph.unload();
    this.heroGraph.loadByData({ heroID: model });
    this.heroGraph.setScale(size);
    // Has to follow `loadByData`, since the position is set on the model itself.
    this.heroGraph.model!.setPosition(...place);
    // Only the figure on the present floor attacks, and it repeats this until the timer is
    // removed.
    if (id === present) TimerManager.ins().doTimer(blows, 0, this.strike, this);
  }

  private strike(): void {
    this.heroGraph.setAction("attack_2", 1);
  }

  private fight(): void {
    // A tap 500 milliseconds after a fight began is refused. Refused taps don't set `foughtAt`, so
    // they don't lengthen the wait.
    if (frames.now - this.foughtAt < haste) return TipsViewSystem.show("你的操作太频繁了");
    // Cleared floors can't be fought again, only swept.
    if (this.data.id < presentFloor()) return;
    this.foughtAt = frames.now;
    TowerData.battleType = TowerDeed.fight;
    serviceNamed("FightService").towerBattle(this.data);
  }

  private sweep(): void {
    // Whether a sweep is free is looked up again at the tap, as the row may have been drawn
    // earlier. Without enough diamonds, no request is sent.
    if (!attemptsOf(towerSweep).isFree) {
      if (!MyData.isEnoughDiamond(TowerData.buyCost)) return offerGoldBars();
      TowerData.battleType = TowerDeed.paidSweep;
    }
    net.towerMop(this.data.id, (_code, drop) => {
      EventMgr.dispatch("trialTowerUpShow");
      openScreen(WindowType.GainitemView, drop);
    });
  }

  protected override onUIRemoved(): void {
    super.onUIRemoved();
    // Without this, the timer would go on moving a figure that is no longer on the screen.
    TimerManager.ins().remove(this.strike, this);
  }
}

function offerGoldBars(): void {
  if (system() === "iOS") TipsViewSystem.show(lang(5003));
  else openScreen(WindowType.RechargeView, 2);
}
