import type { ActivityTimeMainView as layout } from "#assets/ui/ActivityTimeView/ActivityTimeMainView.ts";
import { findClass, register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { Children } from "#kit/layout/layout.ts";
import { onChild } from "#kit/renders/binding.ts";
import type { FairyRender } from "#kit/renders/FairyRender.ts";
import { GPageList } from "#kit/renders/GPageList.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { GameWindow } from "#shell/windows/GameWindow.ts";
import { WindowOptionType } from "#shell/windows/WindowOptionType.ts";

/** The pages that are there so far, by the ids of their activities. */
const pages: Readonly<Record<number, string>> = { 108: "LimitRecruitView" };

export interface ActivityTimeMainView extends Omit<Children<typeof layout>, "viewStack"> {}

/** Shows the page of an activity for a time. */
export class ActivityTimeMainView extends GameWindow {
  viewStack = onChild(GPageList);

  constructor() {
    super(WindowType.ActivityTimeMainView, ["ActivityTimeView", "RecruitmentView"], WindowOptionType.FULL);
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
