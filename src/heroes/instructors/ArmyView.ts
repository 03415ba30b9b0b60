import type { ArmyView as layout } from "#assets/ui/Teacher/TeacherVisitPage.ts";
import { register } from "#declarations/classes.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { ArmyData } from "#pvp/armySouls/ArmyData.ts";
import type { EasyUI } from "#shell/windows/EasyUI.ts";
import { pageWindowOf } from "#shell/windows/fromLayout.ts";
import { pageClass, PageViews } from "#shell/windows/PageViews.ts";

const [souls, instructors] = [0, 1];
const classOf = (tab: number) => pageClass(["ArmySoulView", "TeacherVisitPage"][tab]!);

/** The window around the pages of the army souls and the instructors. It stays in memory after it closes. */
export class ArmyView extends pageWindowOf<typeof layout>("Teacher/ArmyView", "FULL", {
  packages: ["ArmySoul"],
}) {
  private readonly views = new PageViews(this);

  override destoryType = 1;

  override addRed(): void {
    this.setTabData(souls, { redot: "V_ARMY_0", forceVisible: !!classOf(souls) });
    this.setTabData(instructors, { redot: "M_TEACHER_PAGE", open: ModuleId.TEACHER, openType: 2 });
    this.frame.updateTab();
  }

  override onShow(): void {
    const wanted = Number(this.data) || souls;
    this.selectTab(classOf(wanted) ? wanted : instructors);
    this.onPageSelected();
    // The tab strip has already told the player why no page is open.
    if (!this.views.shown) this.close();
  }

  override onPageSelected(): void {
    const { pageIndex } = this;
    const PageOfTab = classOf(pageIndex);
    if (!PageOfTab || (pageIndex === instructors && !OpenService.instance.checkOpen(ModuleId.TEACHER)))
      return;
    if (pageIndex === souls && !(this.views.shown instanceof PageOfTab)) ArmyData.openArmySoul(false);
    this.views.show(PageOfTab);
  }

  /** The screen can also change its height while the window is open, as when a phone's browser shows its address bar. */
  override onResize(): void {
    super.onResize();
    this.views.shown?.onResize();
  }

  /** Returns the page on the screen. The tutorial looks for controls in it. */
  getCurView(): EasyUI | undefined {
    return this.views.shown;
  }

  override onHide(): void {
    this.views.hide();
  }

  override async unload(): Promise<void> {
    await this.views.unload();
    await super.unload();
  }
}
register("ArmyView", ArmyView);
