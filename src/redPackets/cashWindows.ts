/*
 * Holds the dialogs for tasks, own packets, records, payouts and friends of the money packets. The
 * task dialog is one list of foldable sections, rebuilt from the set of open kinds after a tap on
 * a section. The friends dialog counts packets in RedPData's list of others. The remaining dialogs
 * take their content from shared classes and add RedPData as their store.
 */
import type {
  RedInventItem as friendLayout,
  RPInventView as inviteLayout,
  RPTargetView as targetsLayout,
} from "#assets/ui/RedPackage/RedPackageView.ts";
import { register } from "#declarations/classes.ts";
import type { PacketTarget } from "#declarations/redPackets.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { ignoreSecondTap } from "#engine/touch.ts";
import { plainCell } from "#home/cells/plainCell.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { ItemTap } from "#kit/List.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { dialogOver } from "./dialogOver.ts";
import { OwnPacketsView, PayoutView, RecordsView } from "./dialogs.ts";
import { RedPackageConfig, shownGoals } from "./packetTasks.ts";
import { RedPData } from "./RedPData.ts";
import { kindWord, type ShownTarget, TargetRow } from "./rows.ts";

/** The dialogs of the red packets with money. */

const [reached, open] = [0x00aa0f, 0x5f6473];

class RedTargetItem extends TargetRow {
  /**
   * Colours both text fields as a whole and returns the progress unchanged, unlike the gold bar
   * row, which puts the colour into the text.
   */
  protected mark(progress: string, isReached: boolean): string {
    this.targetTxt.color = this.countTxt.color = isReached ? reached : open;
    return progress;
  }
}

/** Lists the tasks that give packets. There are three kinds, which can be folded. */
export class RPTargetView extends windowOf<typeof targetsLayout>(
  `${RedPData.packageName}/RPTargetView`,
  "DIALOG",
) {
  /**
   * The kinds whose tasks are shown. `draw` reads it and `fold` changes it, so a change is not
   * visible until `draw` runs.
   */
  private open = new Set<PacketTarget>();

  override onInit(): void {
    super.onInit();
    this.targetList.itemRenderer = RedTargetItem;
    this.targetList.on("itemTap", this.fold, this);
  }

  override onLoad(): void {
    // Each load starts with just the first shown kind unfolded. Without any goals the set is
    // simply empty.
    this.open = new Set(shownGoals().slice(0, 1));
    this.draw();
  }

  private draw(): void {
    // Each kind gives a section row, followed by its tasks if it is open. With three kinds and
    // only the first open, holding 4 tasks, the list has 1 + 4 + 1 + 1 = 7 rows.
    this.targetList.data = shownGoals().flatMap((kind): ShownTarget[] => {
      const isOpen = this.open.has(kind);
      // Kinds count from 1, but the task lists from 0.
      const tasks = isOpen ? RedPackageConfig.getTaskList()[kind - 1]! : [];
      const section = { store: RedPData, title: kindWord(kind) + RedPData.word, kind, isOpen };
      return [section, ...tasks.map((task) => ({ store: RedPData, task }))];
    });
  }

  private fold({ data }: EngineEvent<ItemTap>): void {
    const { kind }: ShownTarget = data.data;
    // Task rows carry no kind, so a tap on one of them folds nothing.
    if (!kind) return;
    // `delete` returns true if the kind was open, which has then closed it. Otherwise the kind is
    // added, so one line does both directions.
    if (!this.open.delete(kind)) this.open.add(kind);
    ignoreSecondTap(data.cell);
    this.draw();
  }
}
register("RPTargetView", RPTargetView);

/**
 * The address is put together when the class is defined. A later change of `packageType` in
 * RedPData doesn't affect it.
 */
export class RPTaskView extends dialogOver(OwnPacketsView, `${RedPData.packageName}/RPTaskView`) {
  protected readonly store = RedPData;
}
register("RPTaskView", RPTaskView);

export class RPLogView extends dialogOver(RecordsView, `${RedPData.packageName}/RPLogView`) {
  protected readonly store = RedPData;
}
register("RPLogView", RPLogView);

export class RPMoneyView extends dialogOver(PayoutView, `${RedPData.packageName}/RPMoneyView`) {
  protected readonly store = RedPData;
  protected readonly help = 24;

  /**
   * Sends no request and ignores the chosen tier: the button just shows a text.
   */
  protected payOut(): void {
    TipsViewSystem.show(lang(2610));
  }
}
register("RPMoneyView", RPMoneyView);

/**
 * Turns one entry of the friends list into the texts of its row.
 */
const RedInventItem = plainCell<typeof friendLayout>()((friend: { name: string; count: number }) => ({
  nameTxt: friend.name,
  countTxt: `${friend.count}个红包`,
}));

/** Lists the friends whose packets can be robbed now. */
export class RPInventView extends windowOf<typeof inviteLayout>(
  `${RedPData.packageName}/RPInventView`,
  "DIALOG",
) {
  override onLoad(): void {
    const counts = new Map<string, number>();
    // Packets from players who are not friends are skipped. Three packets from one friend become a
    // single entry with the count 3.
    for (const { createPlayer, createPlayerName: name } of RedPData.robList)
      if (MyData.friendIdArr.includes(createPlayer)) counts.set(name, (counts.get(name) ?? 0) + 1);
    this.friendsList.itemRenderer = RedInventItem;
    // A Map keeps its order of insertion, so friends appear in the order of their first packet in
    // the list.
    this.friendsList.data = [...counts].map(([name, count]) => ({ name, count }));
    // The page names are strings, not booleans: "yes" shows the page for an empty list.
    this.pages.empty = counts.size ? "no" : "yes";
  }
}
register("RPInventView", RPInventView);
