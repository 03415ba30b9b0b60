/*
 * Shows one expedition of the tavern and handles its three buttons. The server's VoyageItem gives
 * the state and the end time, while texts, cost and duration come from its table row. New data
 * redraws the cell and starts a timer only for a running task. Taps pass through onTap, which
 * drops quick repeats, and finished requests load the expeditions again instead of changing the
 * cell here.
 */
import type { TaskListItem as layout } from "#assets/ui/TavernNewView/TavernNewView.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MoneyCostLabel } from "#home/widgets/MoneyCostLabel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import type { VoyageItem } from "#schema/Voyage_proto.ts";
import { readEntry } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { DateUtils } from "#shell/util/DateUtils.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ExplorationData } from "#world/chapter/ExplorationData.ts";

/**
 * These names are also the page names of the controller c2, which dataChanged looks up by number,
 * so a renamed state needs the same change in the layout. Counting starts at 1, unlike in the
 * TaskState of the daily tasks.
 */
export enum TaskState {
  ready = 1,
  running,
  done,
}

/**
 * The id must have a row, because callers read its fields without a check.
 */
export const rowOf = ({ VoyageId }: VoyageItem): TableRow<"expedition"> =>
  JsonTableMgr.getByKey(ConfigType.expedition, VoyageId)!;

/** The price in gold bars for each started hour. */
const hourPrice = 10;
/**
 * A started hour costs as much as a full one: 3601 seconds make 2 hours and cost 20, while 0
 * seconds cost nothing.
 */
export const speedPrice = (seconds: number) => hourPrice * Math.ceil(seconds / DateUtils.SECOND_PER_HOUR);

/** In milliseconds: a second tap within this time is ignored. */
const tapPause = 500;
const hours = ({ time }: TableRow<"expedition">) => time / DateUtils.SECOND_PER_HOUR;

/** Claims rewards of one task or of all tasks. Does nothing while the last request is running. */
export function collectOneByOne(ask: (onDone: () => void, owner: null, onRefused: () => void) => void): void {
  // The lock lives in the shared instance, so a claim from one cell also blocks those from other
  // cells.
  const { inst } = ExplorationData;
  if (inst.tavernReceiveState) return TipsViewSystem.show("情报任务正在完成中");
  inst.tavernReceiveState = true;
  // Must run after success and refusal alike. If a refusal did not release the lock, later claims
  // would only show the message above.
  const over = () => (inst.tavernReceiveState = false);
  const onDone = () => {
    over();
    net.getExpeditionInfo();
  };
  ask(onDone, null, over);
}

/** A task that is offered, running or finished. */
export class TaskListItem extends cellOf<typeof layout, VoyageItem | null, "frame" | "labelCost">() {
  frame = onChild(ShowItemRender);
  labelCost = onChild(MoneyCostLabel);
  /**
   * The time of the last accepted tap, shared by the three buttons. The initial 0 lets the first
   * tap through.
   */
  private tapped = 0;

  protected override createChildren(): void {
    this.pickUpBtn.title = lang(994);
    this.receiveBtn.title = lang(1155);
    this.refreshBtn.title = lang(20061);
    this.refreshBtn.icon = R.getMoneyIcon(MoneyType.DIADOM) ?? "";
    this.labelCost.disabledBar = true;
    // The bar fills with the time passed but its title shows the time left: with 600 of 3600
    // seconds passed, it formats 3000.
    this.timeBar.titleOf = (passed, time) => DateUtils.getFormatBySecond(time - passed);
    this.pickUpBtn.on("touchTap", () => this.onTap(this.accept), this);
    this.refreshBtn.on("touchTap", () => this.onTap(this.speedUp), this);
    this.receiveBtn.on("touchTap", () => this.onTap(this.collect), this);
  }

  protected override dataChanged(): void {
    // Comes before the check for data, since a timer left from the former task would call
    // countDown on an empty cell.
    TimerManager.ins().removeAll(this);
    const { data } = this;
    if (!data) return;
    const row = rowOf(data);
    this.NameTxt.text = row.name;
    this.frame.data = readEntry(row.reward);
    this.pages.c1 = String(row.quality) as typeof this.pages.c1;
    this.pages.c2 = TaskState[data.State] as keyof typeof TaskState;
    this.labelCost.setItemData([0, MoneyType.XUANSHANGJIFEN, readEntry(row.cost).count]);
    this.heroesTxt.text = `×${row.cardNum}`;
    this.hoursTxt.text = lang(10, hours(row));
    // The other states need neither the bar nor the price for speeding up.
    if (data.State !== TaskState.running) return;
    this.timeBar.max = row.time;
    TimerManager.ins().doTimer(DateUtils.MS_PER_SECOND, 0, this.countDown, this);
    // Draws the bar at once instead of waiting for the first second to pass.
    this.countDown();
  }

  private countDown(): void {
    const left = this.data!.Endtime - MyData.serverTime;
    // With exactly 0 seconds left the bar is still drawn, full and at price 0. After that the
    // timer ends and these values stay.
    if (left < 0) return TimerManager.ins().removeAll(this);
    this.timeBar.value = this.timeBar.max - left;
    this.refreshBtn.cost.text = String(speedPrice(left));
  }

  /**
   * A hidden cell would otherwise go on counting. Only dataChanged starts the timer again.
   */
  override onHide(): void {
    TimerManager.ins().removeAll(this);
  }

  private onTap(action: (task: VoyageItem) => void): void {
    const now = DateUtils.now();
    if (!this.data || now - this.tapped < tapPause) return;
    // Ignored taps do not move this time. After a tap at 0 ms, one at 400 is dropped and one at
    // 600 passes.
    this.tapped = now;
    // The methods are handed over unbound, so call gives them their `this`.
    action.call(this, this.data);
  }

  private accept(task: VoyageItem): void {
    openScreen(WindowType.TavernTaskView, task);
  }

  private speedUp({ TaskId }: VoyageItem): void {
    net.SpeedUpExpeditionTask(TaskId, () => net.getExpeditionInfo());
  }

  private collect({ TaskId }: VoyageItem): void {
    // Passes the callbacks and the owner on, in the order in which collectOneByOne supplies them.
    collectOneByOne((...answers) => net.GetExpeditionTaskReward(TaskId, ...answers));
  }
}
