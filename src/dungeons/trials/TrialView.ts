/*
 * Lists the adventures of the `duplicateInfo` table and opens the one that is tapped. The rows are
 * loaded and sorted each time the window loads, and emptied when it hides. A tap goes to `enter`,
 * which checks the lock first and then looks up the row's id in `ways`. A new adventure therefore
 * needs both a row in the table and an entry in `ways`; without the latter, the player only sees a
 * message.
 */
import type { TrialView as layout } from "#assets/ui/TrialView/TrialView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { tutorialStep } from "#home/navigation/tutorial.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { followModules } from "#home/widgets/lockUntilOpen.ts";
import type { ItemTap } from "#kit/List.ts";
import { RenderTransitionFadeIn } from "#kit/renders/plainRenders.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { Commander } from "#shell/start/Commander.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { SpaceCopyServices } from "../spaceCopy/SpaceCopyServices.ts";
import { TrialItemView } from "./TrialItemView.ts";
import { TrialService } from "./TrialService.ts";

/** Opens the adventures, by their ids in `duplicateInfo`. */
const ways: Readonly<Record<number, () => void>> = {
  1: () => openScreen(WindowType.TrialCopyView),
  2: () => openScreen(WindowType.NewTowerView),
  3: () => Commander.execute("openByCondition:ExpeditionMainViewNew"),
  4: () => Commander.execute("service:FogTowerServices"),
  5: () => SpaceCopyServices.instance.onSendData(),
  // Both methods are inherited from `HeroSpirits`. The request is sent only if the check of the
  // opening time succeeds.
  6: () => {
    if (TrialService.yingLingIsOpenByNowTime(true)) TrialService.ins.getYinglingFightInfo();
  },
  7: () => Commander.execute("openByCondition:VacantView"),
};

/** The tutorial step about the last adventure in the list. */
const lastRowStep = 10_902;

/** The list of all adventures, a page of the bottom bar. */
export class TrialView extends windowOf<typeof layout>("TrialView/TrialView", "SCREEN_NOTOP", {
  fulllsize: true,
  navigation: -1,
}) {
  override destoryType = 1;

  override onInit(): void {
    super.onInit();
    this.titleTxt.text = lang(20_300);
    this.copyList.itemRenderer = TrialItemView;
    this.copyList.on("itemTap", ({ data }: EngineEvent<ItemTap>) => enter(data.data), this);
  }

  override onLoad(): void {
    const isBack = Boolean(this.data);
    // Has to be set before the list gets its data, so that the new cells use it. A window that is
    // opened with data shows its entries without the fade.
    this.copyList.renderFadeIn = isBack ? null : RenderTransitionFadeIn("t0", 0.1);
    TrialService.updateYinglingFigtRed();
    const rows = JsonTableMgr.getList(ConfigType.duplicateInfo) ?? [];
    // `toSorted` makes a copy, so the order of the list that `JsonTableMgr` returned does not
    // change.
    this.copyList.data = rows.toSorted((a, b) => a.sort - b.sort);
    followModules(this, this.copyList);
    // The step points at the last entry, which may lie below the visible part. Otherwise the list
    // starts at the top.
    this.copyList.scrollToItem(tutorialStep() === lastRowStep ? rows.length - 1 : 0);
  }

  override onHide(): void {
    this.copyList.data = [];
  }
}

/** Opens an adventure, or says why it is locked. */
function enter({ id, moduleId }: TableRow<"duplicateInfo">): void {
  const modules = OpenService.instance;
  if (!modules.checkOpen(moduleId)) TipsViewSystem.show(modules.whyClosed(moduleId));
  else if (ways[id]) ways[id]();
  else TipsViewSystem.show(lang(20_167));
}

register("TrialView", TrialView);
