import type {
  ActivityIconItem as iconLayout,
  ActivityTimeMainView as layout,
} from "#assets/ui/ActivityTimeView/ActivityTimeMainView.ts";
import { findClass } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { system } from "#engine/device.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { showResources } from "#home/bars/showResources.ts";
import type { ItemTap } from "#kit/List.ts";
import { onChild } from "#kit/renders/binding.ts";
import type { FairyRender } from "#kit/renders/FairyRender.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { GPageList } from "#kit/renders/GPageList.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { ResMgr } from "#shell/resources/ResMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";
import { DateUtils } from "#shell/util/DateUtils.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { ActivityService } from "../ActivityService.ts";
import { NewActivityService, pageNameOf } from "../NewActivityService.ts";
import { ActivityPage } from "./ActivityPage.ts";

/** An activity in the window, from the table `activity` or `iconInfo`. */
export interface Tab {
  id: number;
  name: string;
  icon: string;
  bg: string;
  url: string;
  /** The class of its page. */
  page: string;
  /** Its red dot. */
  red: string;
  /** The command with which the home screen opens it. */
  click: string;
}

/** A page that names additional currencies. */
interface WithMoney {
  money?: readonly number[];
}

/** The width for the time next to the money. */
const [besideLittle, besideMuch] = [270, 180];

/** All packages are loaded, because the pages use each other's cells and pictures. */
const packages = [
  "ActivityWonderfulView",
  "ActivityNonRechargeView",
  "ActivityBuyHeroGiftView",
  "ActivityGroup",
  "RankView",
  "Shop",
  "RecruitmentView",
  "ThemeBoss",
  "ActivityTheme",
];

/**
 * The running activities of a group of the table `activity`, and those from a list of icons that have pages of their
 * own.
 */
function tabsOf(group: number, list: number, wanted = 0): Tab[] {
  const rows = NewActivityService.instance.NewgetActivitylistBytype(group);
  const own = ActivityService.instance.getActivityListByType(list).map(({ id }) => id);
  const isOther =
    wanted > 0 && !own.includes(wanted) && ActivityService.instance.getActivityLeftTime(wanted) > 0;
  const others = (isOther ? [...own, wanted] : own)
    .map((id) => JsonTableMgr.getByKey(ConfigType.iconInfo, id))
    .filter((row) => row !== undefined);
  const tabOf = (
    { id, name, icon, bg, url, click }: Omit<Tab, "page" | "red">,
    page: string,
    red: string,
  ) => {
    return { id, name, icon, bg, url, click, page, red };
  };
  return [
    ...rows.map((row) => tabOf(row, pageNameOf(row), `V_ACTIVE_${row.activityId}`)),
    ...others.map((row) => tabOf(row, row.className, row.redid)),
  ].filter(({ page }) => isShown(page));
}

/** On Apple's phones, nothing may be sold outside Apple's own shop. */
function isShown(page: string): boolean {
  const found = findClass(page) as { isPaid?: boolean } | undefined;
  return found !== undefined && !(found.isPaid && system() === "iOS");
}

/** A window with several activities, each on its own page. The subclass determines which activities. */
export abstract class ActivityWindow extends windowOf<typeof layout, "viewStack">(
  "ActivityTimeView/ActivityTimeMainView",
  "FULL",
  {
    get packages() {
      return packages.filter((name) => ResMgr.getGroupKeys(name).length);
    },
  },
) {
  viewStack = onChild(GPageList);
  protected tabs: Tab[] = [];
  /** The activity for which the window was opened, and the part of its page. */
  protected wanted = 0;
  protected part = 0;
  private shown = -1;

  /** The window's row in the table `activity`, and the list of icons whose activities it also shows. */
  static readonly group: number = 0;
  static readonly list: number = 0;

  /** Whether the window has anything to show, or the page of a given activity. */
  static offers(activity: string): boolean {
    const page = JsonTableMgr.getByKey(ConfigType.iconInfo, activity)?.className;
    return Boolean(page && findClass(page)) || tabsOf(this.group, this.list).length > 0;
  }

  protected tabsNow(): Tab[] {
    const { group, list } = this.constructor as typeof ActivityWindow;
    return tabsOf(group, list, this.wanted);
  }

  override setWinData(activity?: number | string, part?: number | string): void {
    this.wanted = Number(activity ?? 0);
    this.part = Number(part ?? 0);
  }

  override onInit(): void {
    super.onInit();
    this.iconList.itemRenderer = ActivityIconItem;
    this.failure.btnGoto.title = "重试";
  }

  override onLoad(): void {
    this.addClickListener(this.closeBtn, () => this.close());
    this.addClickListener(this.failure.btnGoto, this.retry);
    this.onDisplayEvent(this.iconList, "itemTap", ({ data }: EngineEvent<ItemTap>) => this.onTab(data.index));
    this.on(GameEvent.NON_RECHARGE_CLOSE, this.onPageEnd);
    this.on("Activity403JumpShop", ({ params }) => this.jumpTo(params));
  }

  override onShow(): void {
    this.tabs = this.tabsNow();
    this.iconList.data = this.tabs;
    // The window may already be open with other activities.
    this.viewStack.clear();
    this.viewStack.itemRenderers = this.tabs.map(({ page }) => findClass(page) as new () => FairyRender);
    this.viewStack.itemURLs = this.tabs.map(({ url }) => url);
    const wanted = this.tabs.findIndex(({ id }) => id === this.wanted);
    this.empty.visible = !this.tabs.length;
    this.failure.visible = false;
    this.nameTxt.text = this.timeTxt.text = "";
    if (this.tabs.length) this.showPage(Math.max(0, wanted), this.part);
    TimerManager.ins().doTimer(1000, 0, this.showTime, this);
  }

  /** Called when the page's activity has ended, or if the page leads to another screen: closes the window. */
  protected onPageEnd(): void {
    this.close();
  }

  /** For windows that stay open: shows the activities that are still running. */
  private goOn(): void {
    this.setWinData(0);
    this.onShow();
  }

  protected onTab(index: number): void {
    if (index !== this.shown) this.showPage(index);
  }

  private jumpTo(page: string): void {
    const index = this.tabs.findIndex(({ click }) => click.split(":")[1] === page);
    if (index >= 0) this.onTab(index);
  }

  protected showPage(index: number, part = 0): void {
    const { id, bg, name } = this.tabs[index];
    this.shown = index;
    this.bg.url = bg;
    this.nameTxt.text = name;
    this.iconList.selectedIndex = index;
    this.iconList.scrollToItem(index);
    this.failure.visible = false;
    this.viewStack.switchPage(index, part ? { id, index: part } : id);
    const { page } = this.viewStack;
    page?.on("answer", this.onAnswer, this);
    const { money = [] } = (page ?? {}) as WithMoney;
    showResources(this.className, money);
    this.timeTxt.width = money.length > 2 ? besideMuch : besideLittle;
    this.showTime();
    serviceIfLoaded("DailyTaskService")?.CheckActivityRed();
  }

  /** If the server does not answer, the player can try again. */
  private onAnswer({ target, data: isKnown }: EngineEvent<boolean>): void {
    if (target === this.viewStack.page) this.failure.visible = !isKnown;
  }

  private retry(): void {
    this.failure.visible = false;
    (this.viewStack.page as ActivityPage).refresh();
  }

  /** A new week brings other activities. The page that is open reports its end by itself. */
  private followTabs(): void {
    const namesOf = (tabs: readonly Tab[]) => tabs.map(({ id, page }) => `${id} ${page}`).join();
    const [shown, tabs] = [this.tabs[this.shown], this.tabsNow()];
    if (!shown || !tabs.some(({ id }) => id === shown.id) || namesOf(tabs) === namesOf(this.tabs)) return;
    this.setWinData(shown.id);
    this.onShow();
  }

  /** Calculated again every second, so that it is correct at once after a phone has slept. */
  private showTime(): void {
    this.followTabs();
    const { page } = this.viewStack;
    if (!(page instanceof ActivityPage)) return void (this.timeTxt.text = "");
    const { endTime } = page;
    const left = endTime - MyData.serverTime;
    if (endTime < 0) this.timeTxt.text = "永久";
    else if (left > 0)
      this.timeTxt.text = lang(1180, DateUtils.getFormatBySecond(left, DateUtils.TIME_FORMAT_19));
    else if (page.onTimeUp() && this.showed) this.goOn();
  }

  override onHide(): void {
    TimerManager.ins().remove(this.showTime, this);
    this.viewStack.onHide();
    this.shown = -1;
  }
}

class ActivityIconItem extends cellOf<typeof iconLayout, Tab | null>() {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { icon, name, red } = this.data;
    this.ui.icon = icon === "0" ? "event_101_png" : icon;
    this.ui.title = name;
    RedMgr.register(red, this.ui, this);
  }
}
