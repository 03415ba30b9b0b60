/*
 * Draws a list of level goals, with the player's level and the distance to the next goal above it.
 * The base page from `taskPageOf` asks the server for the task data. `draw` joins that answer to
 * the table's rows through `goalsOf`, and `GoalRow` renders each result.
 */
import type { ChallengeLevelActivityView as layout } from "#assets/ui/ActivityTimeView/goalPages.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import type { HPGetTaskActivityInfoRet } from "#schema/Activity_proto.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { GoalRow } from "../pages/GoalRow.ts";
import { taskPageOf } from "./TaskPage.ts";

/** The race for levels in the player's first days. Certain levels have rewards. */
export class ChallengeLevelActivityView extends taskPageOf<typeof layout>(
  "ActivityTimeView/ChallengeLevelActivityView",
) {
  override get money(): readonly number[] {
    return [MoneyType.GOLD, MoneyType.DIADOM];
  }

  protected override createChildren(): void {
    this.itemList.itemRenderer = GoalRow;
    this.hintTxt.text = lang(1157);
  }

  protected override draw({ taskData }: HPGetTaskActivityInfoRet): void {
    const rows = JsonTableMgr.getList(ConfigType.activity104) ?? [];
    const { level } = MyData.user;
    // The comparison is strict, so a level just reached is no longer next. At level 26 with goals
    // at 15, 25 and 35 this finds 35, and the text asks for 9 more levels. The first match wins,
    // so the rows must ascend by `param`.
    const next = rows.find(({ param }) => param > level);
    this.levelTxt.text = `${level}级`;
    this.nextTxt.text = next ? `再升${next.param - level}级可领取下一份` : "全部等级已经达成";
    this.itemList.data = this.goalsOf(rows, taskData, ({ desc }) => desc);
  }
}
register("ChallengeLevelActivityView", ChallengeLevelActivityView);
