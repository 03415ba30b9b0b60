import type { TeacherTalentItem as layout } from "#assets/ui/Teacher/TeacherMainView.ts";
import { register } from "#declarations/classes.ts";
import type { Children } from "#kit/layout/layout.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";

interface Talent {
  id: number;
  name: string;
  icon: string;
  cur: number;
  max: number;
}

export interface TeacherTalentItem extends Omit<Children<typeof layout>, "lock"> {}

/** A talent with its level and the cap of the stage. */
export class TeacherTalentItem extends GListItemRender<Talent | undefined> {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { name, icon, cur, max } = this.data;
    this.icon.url = icon;
    this.name.text = name;
    this.title.setVar("cur", cur);
    this.title.setVar("max", max);
    this.ui.getController("cLock")!.page = max <= 0 ? "locked" : "open";
  }
}
register("TeacherTalentItem", TeacherTalentItem);
