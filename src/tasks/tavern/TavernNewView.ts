/*
 * Shows the player's intelligence tasks and lets the player refresh them or collect all finished
 * ones. Opening the window only sends a request; the tasks arrive later with the
 * GETEXPEDITIONINFO_DATA event, are sorted, stored and drawn. A refresh runs through up to three
 * stages: the price check, a question if good tasks would be lost, and the request, whose success
 * asks for the list again. Ticket count, free refreshes and score are read anew at every drawing,
 * so nothing but the sorted tasks is kept here.
 */
import type { PrivilegeButton, TavernNewView as layout } from "#assets/ui/TavernNewView/TavernNewView.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { system } from "#engine/device.ts";
import { showResources } from "#home/bars/showResources.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import type { Button } from "#kit/Button.ts";
import { onChild } from "#kit/renders/binding.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import type { VoyageItem } from "#schema/Voyage_proto.ts";
import { BagService } from "#services/items/BagService.ts";
import { Vip } from "#services/lookups/Vip.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { Shortage, UIUtils } from "#shell/ui/UIUtils.ts";
import { callInvalidate200 } from "#shell/util/deferredCalls.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { ExplorationData } from "#world/chapter/ExplorationData.ts";
import { collectOneByOne, rowOf, TaskListItem, TaskState } from "./TaskListItem.ts";

const rules = 4;
/** The price of a paid refresh. */
const refreshPrice = 30;
/** Before tasks of this quality or better are replaced, the player is asked. */
const preciousQuality = 4;
/** In milliseconds: how long the button for a refresh stays disabled. */
const refreshPause = 500;

/** Finished tasks come first, then offered ones, then running ones. In each group, the best come first. */
const ranks = [TaskState.done, TaskState.ready, TaskState.running];
/**
 * Returns a new array and leaves the given one alone. Equal states give a difference of 0, so the
 * higher VoyageId decides: of two finished tasks, 5002 stands before 1003. A state that is missing
 * in `ranks` would get index -1 and come before the finished ones.
 */
export const inOrder = (tasks: readonly VoyageItem[]): VoyageItem[] =>
  tasks.toSorted((a, b) => ranks.indexOf(a.State) - ranks.indexOf(b.State) || b.VoyageId - a.VoyageId);

/**
 * Taken from the keys of `net.refreshExpeditions`, so a kind without a matching request does not
 * compile.
 */
type Refresh = keyof typeof net.refreshExpeditions;

/**
 * Both rights are needed: having just one of them still counts as lacking the privilege.
 */
const lacksPrivilege = () => !Vip.getRechargeRight(3) || !Vip.getRechargeRight(4);

class Privileges extends renderOf<typeof PrivilegeButton, "light">() {
  light = onChild(DBGraphRender);

  override onShow(): void {
    this.light.load("ui_qingbaotequan");
    this.light.setAction("ui_qingbaotequan");
  }
}

/** The window of the intelligence tasks. The player sends heroes out for some hours and gets a reward. */
export class TavernNewView extends windowOf<typeof layout, "powerBtn">(
  "TavernNewView/TavernNewView",
  "DIALOG",
) {
  powerBtn = onChild(Privileges);
  /**
   * Kept in display order. Empty until the first answer, so the question before a refresh is
   * skipped until then.
   */
  private tasks: VoyageItem[] = [];

  override onLoad(): void {
    this.taskList.itemRenderer = TaskListItem;
    this.labelCost.url = R.getMoneyIcon(MoneyType.XUANSHANGJIFEN) ?? "";
    this.refreshBtn0.title = lang(7004);
    this.refreshBtn1.title = lang(85);
    this.refreshBtn0.enabled = this.refreshBtn1.enabled = true;
    this.addClickListener(this.powerBtn.ui, this.openPrivileges);
    this.addClickListener(this.helpBtn, () => openScreen(WindowType.HelpTipsView, rules));
    this.addClickListener(this.refreshBtn0, this.refreshFree);
    this.addClickListener(this.refreshBtn1, this.refreshPaid);
    this.addClickListener(this.reciveBtn, this.collectAll);
    this.on("GETEXPEDITIONINFO_DATA", ({ params }) => this.take(params));
    // Both events can change the numbers without bringing new tasks, so they redraw from the
    // stored list and go through the deferred call instead of drawing at once.
    const redraw = () => callInvalidate200(this.redraw, this);
    for (const event of [GameEvent.pubDataResult, GameEvent.CLIENT_NEW_DAY_UPDATE]) this.on(event, redraw);
    // The numbers do not depend on the task list, so they are filled in before the answer arrives.
    this.showNumbers();
  }

  override onShow(): void {
    net.getExpeditionInfo();
    this.powerBtn.ui.visible = system() !== "iOS";
    // The dot needs all three: a visible button, a missing right, and a player who has not opened
    // the privileges yet. On iOS the button is hidden, so the dot is off there too.
    const isNew = this.powerBtn.ui.visible && lacksPrivilege() && !ExplorationData.tavernBtnState;
    RedMgr.updateValue("V_PRIVILEGE", isNew);
  }

  override addRed(): void {
    RedMgr.register("V_PRIVILEGE", this.powerBtn.ui, this);
  }

  // What is shown

  private take(tasks: readonly VoyageItem[]): void {
    this.tasks = inOrder(tasks);
    this.redraw();
  }

  private redraw(): void {
    // An answer or a deferred redraw can come when the window is not on the stage. `take` has
    // stored the tasks by then, so only the drawing is skipped.
    if (!this.stage) return;
    this.taskList.data = this.tasks;
    this.emptyTxt.visible = !this.tasks.length;
    this.reciveBtn.enabled = this.tasks.some(({ State }) => State === TaskState.done);
    this.showNumbers();
  }

  private showNumbers(): void {
    const { qingbaoshuaxinjuan: ticket, DIADOM, XUANSHANGJIFEN } = MoneyType;
    const hasTicket = BagService.instance.getItemCount(ticket) > 0;
    // The page of the controller decides which refresh button is visible. Without `Stateinfo` the
    // comparison is false and the paid one is shown.
    this.pages.c1 = MyData.Stateinfo?.voyageTimes > 0 ? "free" : "paid";
    this.refreshBtn1.icon = R.getMoneyIcon(hasTicket ? ticket : DIADOM) ?? "";
    // With at least one ticket the button shows the ticket icon and 1, otherwise the gold bar icon
    // and 30. `refreshPaid` makes the same choice, so the two must change together.
    this.refreshBtn1.cost.text = String(hasTicket ? 1 : refreshPrice);
    const max = ExplorationData.inst.getjifenMax();
    Object.assign(this.progress, { max, value: MyData.user.offerScore });
    showResources(WindowType.TavernNewView, [XUANSHANGJIFEN, ticket, DIADOM]);
  }

  private openPrivileges(): void {
    if (system() === "iOS") return TipsViewSystem.show("情报特权暂未开放");
    // After the player has seen the privileges, their red dot stays off.
    ExplorationData.tavernBtnState = true;
    RedMgr.updateValue("V_PRIVILEGE", false);
    openScreen("TaskVIPView");
  }

  // New tasks

  private refreshFree(): void {
    // The pause starts after the confirmation here, so a player who declines can tap again at
    // once.
    this.askAbout(() => {
      this.rest(this.refreshBtn0);
      this.refresh("free");
    });
  }

  private refreshPaid(): void {
    this.rest(this.refreshBtn1);
    const hasTicket = BagService.instance.getItemCount(MoneyType.qingbaoshuaxinjuan) > 0;
    // A held ticket ends the check early, so gold bars are neither compared nor warned about.
    // Without one, 29 gold bars fall short of 30 and the player is told instead of asked.
    const isPaid = hasTicket || UIUtils.checkItemOrMoneyCount(MoneyType.DIADOM, Shortage.warn, refreshPrice);
    // The kind is settled at the tap and stays the same while the question is open.
    if (isPaid) this.askAbout(() => this.refresh(hasTicket ? "ticket" : "goldBars"));
  }

  /** Asks the player if a refresh would replace good tasks that were not started. */
  private askAbout(onConfirm: () => void): void {
    // Only offered tasks count. A running or finished task of high quality does not lead to a
    // question.
    const isPrecious = (task: VoyageItem) =>
      task.State === TaskState.ready && rowOf(task).quality >= preciousQuality;
    const content = "有紫色或以上的情报任务未接取，是否继续";
    if (!this.tasks.some(isPrecious)) onConfirm();
    else openScreen(WindowType.ConfirmView, { title: "提示", content, onConfirm });
  }

  private rest(button: Button): void {
    button.enabled = false;
    TimerManager.ins().doTimer(refreshPause, 1, () => (button.enabled = true));
  }

  private refresh(kind: Refresh): void {
    net.refreshExpeditions[kind](({ success }) => {
      // The callback brings no tasks. The new ones are requested and reach `take` through the
      // event.
      if (success) net.getExpeditionInfo();
      else TipsViewSystem.show("刷新失败，请重试");
    });
  }

  private collectAll(): void {
    // Goes through `collectOneByOne` so that it cannot start while the reward of a single task is
    // still being collected.
    collectOneByOne(net.GetExpeditionTaskRewardAll);
  }
}
register(WindowType.TavernNewView, TavernNewView);
