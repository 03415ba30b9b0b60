import type { ArenaButtonItem as layout } from "#assets/ui/ArenaView/ArenaMainView.ts";
import { endOfRound } from "#declarations/arena.ts";
import { day } from "#declarations/days.ts";
import { ShowItemType } from "#declarations/items.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import type { TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { DateUtils } from "#shell/util/DateUtils.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";

/** A row of the list of arenas, with the window that it opens. */
export interface ArenaWay {
  view: string;
  data: TableRow<"arenaInfo">;
}

const redDots: Readonly<Record<number, string>> = {
  1: "V_ARENAMAIN_ARMYFIGHT",
  2: "V_ARENAMAIN_ARMYFIGHT_FREE",
  3: "V_SKY_WAR",
};

/** The remaining time of the week, and when the rewards are given. That happens at the end of Friday. */
function arenaTime(): string {
  const left = endOfRound(MyData.serverTime) - MyData.serverTime;
  const rewards = left <= day ? "今晚发奖" : left > 5 * day ? "奖励已发" : "周五发奖";
  const week = DateUtils.getFormatBySecond(DateUtils.getWeekLastDay(), DateUtils.TIME_FORMAT_18);
  return `${rewards}，本周还剩${week}`;
}

/** The texts about the times of the arenas. */
const times: Readonly<Record<number, () => string>> = {
  1: arenaTime,
  2: () => "每周二,周四晚上9点半开启",
};

/** An arena in the list, with its rewards. */
export class ArenaButtonItem extends cellOf<typeof layout, ArenaWay>() {
  protected override createChildren(): void {
    this.rewardList.itemRenderer = ShowItemRender;
    // A tap on a reward must not open the arena.
    this.rewardList.on("touchTap", (event: EngineEvent) => event.stop(), this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { id, name, reward, moduleId } = this.data.data;
    const isOpen = OpenService.instance.checkOpen(moduleId);
    this.banner.url = `ui_1_textbanner_jsjj_00${id}_png`;
    this.nameTxt.text = name;
    this.rewardList.data = reward.map((itemID) => ({ type: ShowItemType.ItemType_2, itemID, count: 0 }));
    this.ui.grayed = !isOpen;
    this.pages.lock = isOpen ? "open" : "locked";
    this.lockTxt.text = OpenService.instance.getOpenTips(moduleId);
    this.timeTxt.visible = isOpen;
    RedMgr.register(redDots[id], this.ui, this, moduleId);
    this.showTime();
    TimerManager.ins().doTimer(1000, 0, this.showTime, this);
  }

  private showTime(): void {
    this.timeTxt.text = times[this.data!.data.id]?.() ?? "";
  }

  override dispose(): void {
    super.dispose();
    TimerManager.ins().remove(this.showTime, this);
    RedMgr.removeAll(this);
  }
}
