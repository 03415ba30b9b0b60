/*
 * Puts the guild card, the activity card, the task list and the daily wage on one page. A commit
 * marks the two cards for their own redraw, filters the tasks, works out the wage and then calls
 * checkZongBu. All figures come from MyData and the tables at that moment, so a change shows up
 * only after the page is invalidated.
 */
import type { ActivityPage as layout } from "#assets/ui/Guild/activity.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { MoneyCostLabel } from "#home/widgets/MoneyCostLabel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { TaskType } from "#schema/Const_proto.ts";
import type { GuildInfo } from "#schema/Guild_proto.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { GuildCard } from "../GuildCard.ts";
import { guildRule } from "../guildRules.ts";
import { GuildService } from "../GuildService.ts";
import { ActivityCard } from "./ActivityCard.ts";
import { GuildTaskItemRender } from "./GuildTaskItemRender.ts";

/** The rules for the officers' share of the wage, by rank. The shares are in thousandths. */
const shares: Readonly<Record<number, number>> = { 2: 49, 3: 48 };

/** The page with the tasks for the guild, the level of activity that they raise, and the wage. */
export class ActivityPage extends renderOf<typeof layout, "guild" | "activity" | "costM">() {
  guild = onChild(GuildCard);
  activity = onChild(ActivityCard);
  costM = onChild(MoneyCostLabel);

  protected override createChildren(): void {
    this.taskList.itemRenderer = GuildTaskItemRender;
    Object.assign(this.costM, { isCost: false, disabledBar: true });
    this.btnGetGZ.on("touchTap", () => GuildService.instance.getGuildGongZi(), this);
  }

  protected override commitProperties(): void {
    const guild = MyData.myUnionInfo;
    // The steps below read fields of both records without further checks.
    if (!MyData.NewGuildPlayerInfo || !guild) return;
    this.guild.invalidateProperties();
    this.activity.invalidateProperties();
    this.setHuoYueTask();
    this.showWage(guild);
    GuildService.instance.checkZongBu();
  }

  private setHuoYueTask(): void {
    // Daily tasks come before weekly ones, and the filter keeps that order.
    const tasks = [TaskType.GUILD_DAILY, TaskType.GUILD_WEEK].flatMap((type) =>
      MyData.getTaskDataInfoByType(type),
    );
    this.taskList.data = tasks.filter(({ taskId }) => {
      const row = JsonTableMgr.getByKey(ConfigType.task, taskId);
      // Tasks without a table row are dropped too. A player whose level equals limitLv sees the
      // task.
      return row && row.limitLv <= MyData.user.level;
    });
  }

  private showWage({ level }: GuildInfo): void {
    const { activeId, pos, isGetDayAward } = MyData.NewGuildPlayerInfo;
    // The key joins both levels: guild level 20 with activity level 50 gives 20050.
    const row = JsonTableMgr.getByKey(ConfigType.guildPay, 1000 * level + activeId);
    const [wage] = readDropText(row?.award);
    // If no wage is found, costM keeps its earlier type and value.
    if (wage) {
      // Ranks outside the table get 1000 thousandths, the plain wage. A share of 1200 turns a wage
      // of 20 into 24.
      const share = shares[pos] ? Number(guildRule(shares[pos])) : 1000;
      this.costM.type = wage.itemID;
      // Fractions are dropped: 1100 thousandths of 15 is 16.5, shown as 16.
      this.costM.value = Math.floor((share * wage.count) / 1000);
    }
    const isTaken = isGetDayAward === 1;
    this.btnGetGZ.enabled = !isTaken;
    this.btnGetGZ.title = isTaken ? "已领取" : "领取";
  }
}
