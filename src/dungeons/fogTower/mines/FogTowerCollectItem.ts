/*
 * Shows one mine with its yield, floor and kind, and either a running countdown or a finished
 * state. Taking the yield asks the server first, then marks the mine as rewarded in the shared
 * data and dispatches MAZE_COLLECT_UP, on which the reward page rebuilds its lists.
 */
import type { FogTowerCollectItem as layout } from "#assets/ui/FogTower/mines.ts";
import { FogTowerEventType, FogTowerType } from "#declarations/boards.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { countDown } from "#shell/util/countDown.ts";
import { TimerUtils } from "#shell/util/TimerUtils.ts";
import { FogTowerData } from "../FogTowerData.ts";
import { FogTowerServices } from "../FogTowerServices.ts";
import { ownMaze } from "../records.ts";
import type { ListedMine } from "../rules/mines.ts";

/** A mine. When its time is over, the player can take what it has produced. */
export class FogTowerCollectItem extends cellOf<typeof layout, ListedMine | null, "item">() {
  item = onChild(ShowItemRender);

  protected override createChildren(): void {
    this.getBtn.on("touchTap", this.take, this);
  }

  protected override dataChanged(): void {
    // This comes before the check for data, so that an emptied cell doesn't keep the countdown of
    // its former mine.
    TimerUtils.removeTime(this.timeTxt);
    if (!this.data) return;
    const { key, event, time, rewarded, dropMap } = this.data;
    const kind = event || FogTowerEventType.DIAMOND;
    // The key "3|4,2" gives floor "3".
    const [floor] = key.split("|");
    this.item.data = FogTowerData.getRewards(dropMap, false);
    this.nameTxt.text = `第${floor}层 ${JsonTableMgr.getByKey(ConfigType.shadiaotype, kind)?.name ?? ""}`;
    // An emptied mine counts as finished, whatever its time says.
    const left = rewarded ? 0 : time - MyData.serverTime;
    if (left <= 0) return this.showEnd();
    this.getBtn.visible = false;
    this.stateTxt.text = "采集中";
    this.timeBar.pages.c1 = "counting";
    const max = FogTowerData.getCollectTime(ownMaze()?.stage ?? 1, kind);
    // The bar shows the time that has passed: with a `max` of 3600 and 600 seconds left, it stands
    // at 3000. The rest is worked out anew on each call, since `left` is fixed when the cell is
    // drawn.
    const onSecond = () => Object.assign(this.timeBar, { max, value: max - (time - MyData.serverTime) });
    countDown(this.timeTxt, { seconds: left, format: "words", onSecond, onEnd: () => this.showEnd() });
  }

  /** Shows that the mine is finished, and whether the player has already emptied it. */
  private showEnd(): void {
    const isTaken = !!this.data?.rewarded;
    this.timeBar.pages.c1 = "done";
    // Both values are set, because the bar may still hold those of a running mine.
    Object.assign(this.timeBar, { max: 100, value: 100 });
    this.timeTxt.text = "已完成";
    this.stateTxt.text = isTaken ? "已领取" : "";
    this.getBtn.visible = !isTaken;
  }

  private take(): void {
    // The key is kept from before the request, as the cell may show another mine when the reply
    // comes.
    const { key } = this.data!;
    FogTowerServices.ins().mazeOpt(FogTowerType.REWARD_MOUNT, key, 0, () => {
      const mine = ownMaze()?.posMountInfo[key];
      if (!mine) return;
      // The mine must be marked before the event is dispatched, because the listeners read the
      // list again at once.
      FogTowerData.updateCollect(key, { ...mine, rewarded: 1 });
      TipsViewSystem.show("奖励领取成功");
      EventMgr.dispatch(GameEvent.MAZE_COLLECT_UP);
    });
  }
}
