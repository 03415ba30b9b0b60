/*
 * Shows an overview of the progress on tab 0 and a list of milestones on the others. showTab is
 * the one place where the entries are fetched and sorted. Later changes, a new count or an
 * unfolded milestone, replace the entries in the same collection with changed copies, so their
 * order stays. Both the opening of a tab and an update from the server end in commitProperties,
 * which fills the page of the current tab.
 */
import type { AchievementView as layout } from "#assets/ui/AchievementView/AchievementView.ts";
import type { AchievementProgressItem as progressLayout } from "#assets/ui/AchievementView/cells.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { plainCell, titleCell } from "#home/cells/plainCell.ts";
import { ArrayCollection } from "#kit/ArrayCollection.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import type { ItemTap } from "#kit/List.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { AchievementItem } from "./AchievementItem.ts";
import { AchievementService, type MilestoneEntry } from "./AchievementService.ts";
import { GainAchievementItem } from "./GainAchievementItem.ts";

type TabRow = TableRow<typeof ConfigType.milestoneType>;
type TabProgress = ReturnType<AchievementService["getAchievementTypePercentList"]>[number];

const AchievementTypeItem = titleCell(({ text1 }: TabRow) => text1);
/**
 * A count above 0 is coloured, while 0 of 12 is plain "0/12".
 */
const AchievementProgressItem = plainCell<typeof progressLayout>()(
  ({ id, title, progress: { count, max } }: TabProgress) => ({
    "sign.url": `ui://AchievementView/tab${id}`,
    titleText: title,
    countText: count ? `[color=#ffd36a]${count}[/color]/${max}` : `0/${max}`,
    "progressBar.max": max,
    "progressBar.value": count,
  }),
);

/** The window with the milestones by topic, and an overview of the progress. */
export class AchievementView extends windowOf<typeof layout>("AchievementView/AchievementView", "FULL") {
  /** The open tab. 0 is the overview. */
  private tab = 0;
  /** The id of the milestone whose tasks are shown, or 0. */
  private unfolded = 0;
  /**
   * The same collection as in detailList.data. showTab sets both together, because replaceAll
   * would otherwise not reach the list.
   */
  private entries = new ArrayCollection<MilestoneEntry>();

  override onInit(): void {
    super.onInit();
    this.typeList.itemRenderer = AchievementTypeItem;
    this.allList.itemRenderer = AchievementProgressItem;
    this.gainList.itemRenderer = GainAchievementItem;
    // The cell reports its tap to the window, since only the window can close the milestone that
    // was open before.
    this.detailList.itemRenderer = (_index, cell) =>
      Object.assign(new AchievementItem(cell), { onOpen: (entry: MilestoneEntry) => this.unfold(entry) });
    this.typeList.on("itemTap", ({ data }: EngineEvent<ItemTap>) => this.showTab(data.data.id), this);
  }

  override onLoad(): void {
    this.on(GameEvent.MILESTONE_UPDATE, this.invalidateProperties);
    this.typeList.data = this.tabs;
    // The first row is marked while tab 0 is shown, so the row with id 0 has to come first in the
    // table.
    this.typeList.selectedIndex = 0;
    this.showTab(0);
  }

  override addRed(): void {
    // The cells are found by their index, so this loop must go through the same rows, in the same
    // order, as typeList.data. The names are those that checkAchievementRed updates.
    for (const [index, { id }] of this.tabs.entries())
      RedMgr.register(`V_ACHIEVEMENT_${id}`, this.typeList.cellAt(index), this);
  }

  private get tabs(): readonly TabRow[] {
    return JsonTableMgr.getList(ConfigType.milestoneType) ?? [];
  }

  private showTab(tab: number): void {
    this.tab = tab;
    this.unfolded = 0;
    this.pages.type = tab ? "detail" : "overview";
    const entries = AchievementService.ins().getAchievementDetailList(tab);
    this.detailList.data = this.entries = new ArrayCollection(entries);
    // The position belongs to the former tab, so the new list starts at the top.
    this.detailList.scrollPane!.posY = 0;
    this.commitProperties();
  }

  protected override commitProperties(): void {
    if (this.tab) this.showMilestones();
    else this.showOverview();
  }

  private showOverview(): void {
    const service = AchievementService.ins();
    const { max, count } = service.getAchievementProgressByType(0);
    Object.assign(this.allProgressBar, { max, value: count });
    this.allList.data = service.getAchievementTypePercentList();
    const gained = service.getGainAchievementList();
    this.gainList.data = gained;
    // The note for an empty list is shown only while no decoration was gained.
    this.nullGroup.visible = !gained.length;
  }

  /**
   * Updates the counts without sorting again, so that a claimed milestone does not move while the player taps. It is
   * sorted when the tab is opened again.
   */
  private showMilestones(): void {
    const service = AchievementService.ins();
    // The copies keep isOpen and the order of the tasks, so an update neither folds the open
    // milestone nor moves a task that was just claimed.
    this.entries.replaceAll(
      this.entries.source.map((entry) => ({ ...entry, count: service.countClaimed(entry.tasks) })),
    );
  }

  /** Shows or hides the tasks of a milestone. Only one milestone can be open. */
  private unfold({ row, isOpen }: MilestoneEntry): void {
    // With milestone 12 open, a tap on 15 stores 15 and so closes 12. Another tap on 15 stores 0,
    // which leaves all of them closed.
    this.unfolded = isOpen ? 0 : row.id;
    const entries = this.entries.source.map((entry) => ({
      ...entry,
      isOpen: entry.row.id === this.unfolded,
    }));
    this.entries.replaceAll(entries);
    // This is -1 after a milestone was closed, and then the list doesn't scroll.
    const index = entries.findIndex((entry) => entry.isOpen);
    // The rows only get their new heights in the next frame.
    if (index >= 0)
      TimerManager.ins().doNext2(() => this.stage && this.detailList.scrollToItem(index, true), this);
  }
}

register("AchievementView", AchievementView);
