import type { ActivityTimeMainView as layout } from "#assets/ui/ActivityTimeView/ActivityTimeMainView.ts";
import { findClass, register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { onChild } from "#kit/renders/binding.ts";
import type { FairyRender } from "#kit/renders/FairyRender.ts";
import { GPageList } from "#kit/renders/GPageList.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

/** The pages that are there so far, by the ids of their activities. */
const pages: Readonly<Record<number, string>> = { 108: "LimitRecruitView" };

/** Shows the page of an activity for a time. */
export class ActivityTimeMainView extends windowOf<typeof layout, "viewStack">(
  "ActivityTimeView/ActivityTimeMainView",
  "FULL",
  { packages: ["RecruitmentView"] },
) {
  viewStack = onChild(GPageList);

  static offers(activity: string): boolean {
    return Number(activity) in pages;
  }

  override onLoad(): void {
    const id = Number(this.data);
    const name = pages[id];
    const page = name && findClass(name);
    if (!page) {
      TipsViewSystem.show("敬请期待!");
      return this.close();
    }
    this.frame.title.text = JsonTableMgr.getByKey(ConfigType.iconInfo, id)?.name ?? "";
    this.viewStack.itemRenderers = [page as new () => FairyRender];
    this.viewStack.itemURLs = [`ui://ActivityTimeView/${name}`];
  }

  override onShow(): void {
    this.viewStack.switchPage(0);
  }

  override onHide(): void {
    this.viewStack.onHide();
  }
}
register("ActivityTimeMainView", ActivityTimeMainView);
