import { ConfigType } from "#declarations/ConfigType.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { NoticeService } from "../notices/NoticeService.ts";
import { HomeIconRender, type IconEntry } from "./HomeIconRender.ts";

/** The dots of entries that belong to no activity of the server. */
const fixedDots: Readonly<Record<number, string>> = {
  1: "M_ACTIVE_6",
  3: "M_ACTIVE_1",
  5: "M_ACTIVE_5",
  7: "M_ACTIVE_2",
  8: "M_ACTIVE_3",
  33: "M_ACTIVE_QQ_1",
  34: "M_ACTIVE_QQ_2",
  35: "M_ACTIVE_QQ_3",
  41: "M_ACTIVE_13",
};

/** An icon of the table `activity`. */
export class HomeLimitIconRender extends HomeIconRender {
  protected override redOf({ id = 0 }: IconEntry): string | undefined {
    const activity = JsonTableMgr.getByKey(ConfigType.activity, id)?.activityId;
    return activity && activity !== "0" ? `V_ACTIVE_${activity}` : fixedDots[id];
  }
}

/** An icon that shows the name of its module until that opens. A tap then lists all requirements. */
export class HomeLimitIconRender2 extends HomeIconRender {
  protected override moduleOf({ open }: IconEntry): number | undefined {
    return open;
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const module = this.data?.open;
    if (module && !OpenService.instance.checkOpen(module))
      this.ui.title = JsonTableMgr.getByKey(ConfigType.open, module)!.text;
  }

  protected override onTap(): void {
    const { data } = this;
    if (!data) return;
    if (OpenService.instance.checkOpen(data.open)) this.follow(data.click);
    else NoticeService.instance.notice(OpenService.instance.whyClosed(data.open));
  }
}
