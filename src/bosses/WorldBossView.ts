import type { WorldBossView as layout } from "#assets/ui/ActivityWonderfulView/worldBoss.ts";
import { findClass, register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import type { TextField } from "#engine/text/TextField.ts";
import { onChild } from "#kit/renders/binding.ts";
import type { FairyRender } from "#kit/renders/FairyRender.ts";
import { GPageList } from "#kit/renders/GPageList.ts";
import { pageWindowOf } from "#shell/windows/fromLayout.ts";
import { CrossBossService } from "./crossBoss/CrossBossService.ts";

interface Page {
  name: string;
  title: string;
  from: string;
  redot: string;
  open?: ModuleId;
}

const pages: readonly Page[] = [
  { name: "SoldierAssaultView", title: "世界首领", from: "ActivityWonderfulView", redot: "V_SOLDIER" },
  {
    name: "CrossBossMainView",
    title: "跨服首领",
    from: "CrossBoss",
    redot: "V_CROSSBOSS_VIEW",
    open: ModuleId.CROSS_BOSS,
  },
  {
    name: "SuperBossView",
    title: "超凡首领",
    from: "SuperBoss",
    redot: "V_SUPER_BOSS",
    open: ModuleId.SUPER_BOSS,
  },
];

const [worldBoss, crossBoss] = [0, 1];
/**
 * The height of the window's foot, and that of its tabs. Only the page of the world boss makes room for the tabs by
 * itself.
 */
const [foot, tabsHeight] = [106, 84];

/** The window with the world boss, the boss of all servers, and the super boss. The argument is the page to open. */
export class WorldBossView extends pageWindowOf<typeof layout, "viewContent">(
  "ActivityWonderfulView/WorldBossView",
  "FULL",
  { packages: ["CrossBoss", "SuperBoss", "Home"] },
) {
  viewContent = onChild(GPageList);
  private firstPage = 0;

  /** In a command, the number is a text. */
  override setWinData(page?: number | string): void {
    this.firstPage = Number(page) || 0;
  }

  override onInit(): void {
    super.onInit();
    this.viewContent.itemRenderers = pages.map(({ name }) => findClass(name) as new () => FairyRender);
    this.viewContent.itemURLs = pages.map(({ name, from }) => `ui://${from}/${name}`);
  }

  override onShow(): void {
    for (const [index, { redot, open }] of pages.entries()) this.setTabData(index, { redot, open });
    this.on(GameEvent.CROSSBOSS_BEGIN, this.onCrossBoss);
    this.on(GameEvent.CROSSBOSS_END, this.onCrossBoss);
    this.selectTab(this.firstPage);
    this.showTabs(false);
    this.showPage();
  }

  /** Hides the tabs while the player takes part in a battle. Returns whether he does. */
  private followBattle(): boolean {
    const service = CrossBossService.instance;
    const isInBattle = service.isOpen && service.isSignUp;
    this.showTabs(!isInBattle);
    if (isInBattle) service.isOpenCrossBossView = true;
    service.checkCrossBossRed();
    return isInBattle;
  }

  private onCrossBoss(): void {
    if (this.pageIndex === crossBoss) this.followBattle();
  }

  /** Shows or hides the tabs together with the line below them. */
  showTabs(isShown: boolean): void {
    const { tabs, ui } = this.frame;
    tabs.visible = isShown;
    ui.child("line")!.visible = isShown;
  }

  override onPageSelected(): void {
    if (this.viewContent.selectedIndex !== this.pageIndex) this.showPage();
  }

  private showPage(): void {
    const isBehindTabs = this.pageIndex === worldBoss && this.frame.tabs.visible;
    this.viewContent.ui.height = this.ui.height - foot - (isBehindTabs ? tabsHeight : 0);
    this.viewContent.switchPage(this.pageIndex);
    (this.ui.frame.child("title") as TextField).text = pages[this.pageIndex]!.title;
    if (this.pageIndex === crossBoss && this.followBattle()) CrossBossService.instance.sendEnterCopy();
  }

  override onHide(): void {
    this.viewContent.clear();
  }
}
register("WorldBossView", WorldBossView);
