/*
 * Shows one task with its progress and reward, and a button that leads to where it can be done.
 * dataChanged joins the task's state with its table row and stores the row's oldTaskType, which go
 * later uses as the target.
 */
import type { GuildTaskItemRender as layout } from "#assets/ui/Guild/activity.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { TaskState } from "#declarations/tasks.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { lockUntilOpen } from "#home/widgets/lockUntilOpen.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import type { TaskData } from "#schema/Task_proto.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { leadsSomewhere } from "#shell/windows/stillToCome.ts";

/** A task that raises the player's activity. */
export class GuildTaskItemRender extends cellOf<typeof layout, TaskData | null>() {
  /**
   * Zero means that the task leads nowhere, and the button is hidden.
   */
  private way = 0;

  protected override createChildren(): void {
    this.btnGo.on("touchTap", this.go, this);
  }

  protected override dataChanged(): void {
    const row = this.data && JsonTableMgr.getByKey(ConfigType.task, this.data.taskId);
    if (!row) return;
    const { schedule, state } = this.data!;
    // The part before the first underscore is the target: "5_2" gives "5", which fills the name
    // and the count, as in "(3/5)".
    const [aim] = row.param.split("_");
    this.txt1.text = row.name.replace("%0", aim!);
    this.txt2.text = `(${schedule}/${aim})`;
    // Only the first reward item is counted; without one the text is "+0".
    this.txt3.text = `+${readDropText(row.reward)[0]?.count ?? 0}`;
    // Every state other than running appears as finished.
    this.pages.state = state === TaskState.running ? "running" : "finished";
    this.way = row.oldTaskType;
    this.btnGo.visible = this.way > 0;
    const way = JsonTableMgr.getByKey(ConfigType.taskType, this.way);
    if (way) lockUntilOpen(this.btnGo, way.open_id, leadsSomewhere(way.jump));
  }

  private go(): void {
    // The lobby stays open unless the guide reports success.
    if (serviceNamed("DailyTaskService").guideAchievementById(this.way))
      FairyGUI.close(WindowType.GuildLobbyView);
  }
}
