import type { ArmyView as layout } from "#assets/ui/Teacher/TeacherVisitPage.ts";
import { findClass, register } from "#declarations/classes.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { ArmyData } from "#pvp/armySouls/ArmyData.ts";
import type { EasyUI, GameView, WindowLoader } from "#shell/windows/EasyUI.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { pageWindowOf } from "#shell/windows/fromLayout.ts";

type PageClass = new (loader: WindowLoader) => GameView;

const [souls, instructors] = [0, 1];
/** By tab: the classes by name, since the pages belong to different features. */
const pageClasses = ["ArmySoulView", "TeacherVisitPage"];

const classOf = (tab: number) => findClass(pageClasses[tab] as never) as PageClass | undefined;

/** The window around the army souls and the instructors. It is kept when it closes, and its pages with it. */
export class ArmyView extends pageWindowOf<typeof layout>("Teacher/ArmyView", "FULL", {
  packages: ["ArmySoul"],
}) {
  private readonly parts: (GameView | undefined)[] = [];
  private shown: GameView | undefined;

  constructor() {
    super();
    this.destoryType = 1;
  }

  override addRed(): void {
    this.setTabData(souls, { redot: "V_ARMY_0", forceVisible: !!classOf(souls) });
    this.setTabData(instructors, { redot: "M_TEACHER_PAGE", open: ModuleId.TEACHER, openType: 2 });
    this.frame.updateTab();
  }

  override onShow(): void {
    const wanted = Number(this.data) || souls;
    this.selectTab(classOf(wanted) ? wanted : instructors);
    this.onPageSelected();
    // The strip has said what the player is still missing.
    if (!this.shown) this.close();
  }

  override onPageSelected(): void {
    const { pageIndex } = this;
    const PageOfTab = classOf(pageIndex);
    if (!PageOfTab || (pageIndex === instructors && !OpenService.instance.checkOpen(ModuleId.TEACHER)))
      return;
    const page = (this.parts[pageIndex] ??= new PageOfTab(new FairyGUI(this.packageName)));
    if (page === this.shown) return;
    if (pageIndex === souls) ArmyData.openArmySoul(false);
    this.shown?.onHide();
    for (const other of this.parts) other?.removeFromParent();
    this.shown = page;
    this.addChild(page);
    void page.show();
  }

  /** The page on the screen: the tutorial looks for controls in it. */
  getCurView(): EasyUI | undefined {
    return this.shown;
  }

  /** The page stays in the window, which may still be moving out. */
  override onHide(): void {
    this.shown?.onHide();
    this.shown = undefined;
  }

  override async unload(): Promise<void> {
    for (const page of this.parts.splice(0)) await page?.unload();
    await super.unload();
  }
}
register("ArmyView", ArmyView);
