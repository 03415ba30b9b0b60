import type { TeacherUnlockView as layout } from "#assets/ui/Teacher/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import type { Children } from "#kit/layout/layout.ts";
import { onChild } from "#kit/renders/binding.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { GameWindow } from "#shell/windows/GameWindow.ts";
import { WindowOptionType } from "#shell/windows/WindowOptionType.ts";

export interface TeacherUnlockView extends Omit<Children<typeof layout>, "model"> {}

/** Greets a new instructor. */
export class TeacherUnlockView extends GameWindow {
  model = onChild(DBGraphRender);

  constructor() {
    super(WindowType.TeacherUnlockView, "Teacher", WindowOptionType.FULL_TIPS);
  }

  override onLoad(): void {
    const row = JsonTableMgr.getByKey(ConfigType.teacherTal, this.data.teacherID);
    if (!row) return this.close();
    this.lblName.text = row.teacherName;
    this.model.load(row.dragonBones);
    this.model.setAction("wait");
    this.addClickListener(this, () => this.close());
  }
}
register("TeacherUnlockView", TeacherUnlockView);
