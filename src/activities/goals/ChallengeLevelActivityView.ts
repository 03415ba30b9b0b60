import type { ChallengeLevelActivityView as layout } from "#assets/ui/ActivityTimeView/goalPages.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import type { HPGetTaskActivityInfoRet } from "#schema/Activity_proto.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { activityPageOf } from "../pages/ActivityPage.ts";
import { GoalRow } from "../pages/GoalRow.ts";
import { goalsOf } from "./taskGoals.ts";

/** The race of a player's first days: each of some levels brings a reward. */
export class ChallengeLevelActivityView extends activityPageOf<
  typeof layout,
  HPGetTaskActivityInfoRet,
  "graphHero"
>("ActivityTimeView/ChallengeLevelActivityView") {
  protected override readonly question = net.GetOneActivityInfo;
  protected override readonly news = ["REFRESH_TASKLIST"];
  graphHero = onChild(DBGraphRender);

  protected override get asked(): readonly unknown[] {
    return [this.activityId];
  }

  protected override createChildren(): void {
    this.itemList.itemRenderer = GoalRow;
    this.hintTxt.text = lang(1157);
  }

  override onShow(): void {
    super.onShow();
    this.graphHero.load(this.row!.dragonBone);
    this.graphHero.setAction("wait");
  }

  protected override draw({ taskData }: HPGetTaskActivityInfoRet): void {
    const rows = JsonTableMgr.getList(ConfigType.activity104) ?? [];
    const { level } = MyData.user;
    const next = rows.find(({ param }) => param > level);
    this.levelTxt.text = `${level}级`;
    this.nextTxt.text = next ? `再升${next.param - level}级可领取下一份` : "全部等级已经达成";
    this.itemList.data = goalsOf(rows, taskData, (task) =>
      this.claim(net.GetOneActivityReward, this.activityId, task),
    );
  }
}
register("ChallengeLevelActivityView", ChallengeLevelActivityView);
