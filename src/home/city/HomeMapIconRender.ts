import type { MapBuilding as layout } from "#assets/ui/Home/city.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { Commander } from "#shell/start/Commander.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { leadsSomewhere, tellStillToCome } from "#shell/windows/stillToCome.ts";
import { NoticeService } from "../notices/NoticeService.ts";
import { lockUntilOpen } from "../widgets/lockUntilOpen.ts";

export interface Building {
  /** The module that has to be open. It also gives the building its name. */
  open?: number;
  /** The command for a tap. Without one, the feature does not exist yet. */
  click?: string;
  /** Whether windows above the home screen are closed first. */
  closeHome?: boolean;
  /** Whether a tap on the closed building names only the first requirement, instead of all levels and days. */
  tellsFirst?: boolean;
}

/** A building of the home city, which leads to a feature. */
export class HomeMapIconRender extends cellOf<typeof layout, Building>() {
  protected override createChildren(): void {
    this.ui.on("touchTap", this.onTap, this);
  }

  protected override dataChanged(): void {
    const { open, click } = this.data;
    const module = JsonTableMgr.getByKey(ConfigType.open, open ?? 0);
    if (module) this.ui.title = module.text;
    lockUntilOpen(this.ui, open, Boolean(click) && leadsSomewhere(click));
  }

  private onTap(): void {
    const { open, click, closeHome, tellsFirst } = this.data;
    const modules = OpenService.instance;
    if (!modules.checkOpen(open, tellsFirst)) {
      if (!tellsFirst) NoticeService.instance.notice(modules.whyClosed(open));
      return;
    }
    if (closeHome) FairyGUI.closeAll(MyGame.inst.uiLayer2);
    if (click) Commander.execute(click);
    else tellStillToCome();
  }
}
