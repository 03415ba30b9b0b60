import type { conditionRow, logRow, moneyCell, packetRow, targetRow } from "#assets/ui/RedPackage/dialogs.ts";
import type { PacketMoneyRow, PacketTaskRow } from "#assets/tables/redPackets.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import type { PacketTarget } from "#declarations/redPackets.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { UIUtils } from "#shell/ui/UIUtils.ts";
import { countDown } from "#shell/util/countDown.ts";
import { TimerUtils } from "#shell/util/TimerUtils.ts";
import { Condition, type Packet, type PacketNotice, type PacketStore } from "./PacketStore.ts";

/** The rows in the dialogs of both kinds of packets. Their data says to which kind they belong. */

export const kindWord = (type: number): string => lang(2619 + type);

/** In seconds: a packet already counts as ripe this long before it can be opened. */
const soon = 5;

export class PacketRow extends cellOf<
  ReturnType<typeof packetRow>,
  { store: PacketStore; packet: Packet }
>() {
  protected override dataChanged(): void {
    TimerUtils.removeTime(this.timeTxt);
    const { store, packet } = this.data ?? {};
    const task = packet && store!.taskOf(packet);
    if (!task) return;
    this.nameTxt.text = kindWord(task.type) + store!.word;
    this.countTxt.text = store!.worth(task.reward_number);
    const left = store!.secondsLeft(packet);
    if (!packet.createTime) this.timeTxt.text = lang(2624);
    else if (left <= soon) this.timeTxt.text = lang(2608);
    else countDown(this.timeTxt, { seconds: left, format: "shortClock" });
  }
}

export class LogRow extends cellOf<ReturnType<typeof logRow>, PacketNotice>() {
  protected override dataChanged(): void {
    if (!this.data) return;
    // An event with its amount and time. Other notices only have one line.
    const [what = "", amount = "", time = ""] = this.data.m_strNotice.split("\n");
    this.nameTxt.text = what;
    this.countTxt.text = amount;
    this.countTxt.color = amount.startsWith("-") ? 0xff5a4e : 0xffd36a;
    this.timeTxt.text = time;
  }
}

/** A task, or the head of a group of tasks that can be folded. */
export interface ShownTarget {
  store: PacketStore;
  task?: PacketTaskRow;
  kind?: PacketTarget;
  title?: string;
  isOpen?: boolean;
}

/** The two kinds of packets mark finished tasks in different ways. */
export abstract class TargetRow extends cellOf<ReturnType<typeof targetRow>, ShownTarget>() {
  /** Returns the progress as text with markup. */
  protected abstract mark(progress: string, isReached: boolean): string;

  protected override dataChanged(): void {
    if (!this.data) return;
    const { store, task, title = "", isOpen } = this.data;
    this.pages.kind = task ? "task" : "section";
    this.pages.fold = isOpen ? "open" : "closed";
    this.titleTxt.text = title;
    if (task) this.showTask(store, task);
  }

  private showTask(store: PacketStore, task: PacketTaskRow): void {
    const [value, goal] = store.progressOf(task);
    const progress = this.mark(`(${value}/${goal})`, value >= goal);
    this.targetTxt.text = task.des.replace("X", progress);
    this.countTxt.text = store.worth(task.reward_number);
  }
}

export class TierCell extends cellOf<
  ReturnType<typeof moneyCell>,
  { store: PacketStore; tier: PacketMoneyRow }
>() {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { store, tier } = this.data;
    const { number, money } = tier;
    const isOnOffer = store.isOnOffer(number);
    const max = money * store.unit;
    this.valTxt.text = store.worth(max);
    Object.assign(this.moneyBar, { max, value: Math.min(store.gathered, max) });
    this.newImg.visible = this.newTxt.visible = number === 1;
    this.ui.grayed = !isOnOffer;
    this.imgRed.visible = isOnOffer && store.checkMoneyCondition(number);
  }
}

/** For each kind of condition: its text, the text of its button, and the row of `Jump` that the button opens. */
const conditions: Record<number, readonly [text: number, button: number, jump?: number]> = {
  [Condition.level]: [2613, 2616, 30],
  [Condition.activity]: [2614, 2617, 191],
};
const toGather = 2615;

export class ConditionRow extends cellOf<
  ReturnType<typeof conditionRow>,
  { store: PacketStore; condition: readonly [kind: number, value: number] }
>() {
  protected override createChildren(): void {
    this.goBtn.on("touchTap", this.go, this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { store, condition } = this.data;
    const [kind, goal] = condition;
    const value = store.valueOf(kind);
    const [text, button] = conditions[kind] ?? [store.gatheredText, toGather];
    this.needTxt.text = lang(text, `${value}/${goal}`);
    Object.assign(this.bar, { min: 0, max: goal, value: Math.min(value, goal) });
    this.goBtn.title = lang(button);
    this.pages.type = value >= goal ? "reached" : "open";
  }

  private go(): void {
    EventMgr.dispatch(GameEvent.RED_PACKAGE_MONEY_GO);
    const [, , jump] = conditions[this.data.condition[0]] ?? [];
    if (jump) UIUtils.openView(jump);
  }
}
