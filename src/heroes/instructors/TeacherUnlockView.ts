/*
 * Presents an instructor by name and animated figure until the player taps. TeacherService queues
 * it on TEACHER_UNLOCK with the teacherID, from which the table row is found.
 */
import type { TeacherUnlockView as layout } from "#assets/ui/Teacher/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

/** Presents a new instructor. */
export class TeacherUnlockView extends windowOf<typeof layout, "model">(
  "Teacher/TeacherUnlockView",
  "FULL_TIPS",
  { sound: "draw_hero" },
) {
  model = onChild(DBGraphRender);

  override onLoad(): void {
    const row = JsonTableMgr.getByKey(ConfigType.teacherTal, this.data.teacherID);
    // An instructor without a table row has neither name nor figure, so the window closes at once.
    if (!row) return this.close();
    this.lblName.text = row.teacherName;
    this.model.load(row.dragonBones);
    this.model.setAction("wait");
    this.closeOnTap();
  }
}
register("TeacherUnlockView", TeacherUnlockView);
