/*
 * Fills one talent cell each time its data changes, and leaves the cell as it was when the data is
 * undefined.
 */
import type { TeacherTalentItem as layout } from "#assets/ui/Teacher/TeacherMainView.ts";
import { register } from "#declarations/classes.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";

interface Talent {
  id: number;
  name: string;
  icon: string;
  cur: number;
  max: number;
}

/** A talent with its level and the limit of the present stage. */
export class TeacherTalentItem extends cellOf<typeof layout, Talent | undefined, "lock">() {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { name, icon, cur, max } = this.data;
    this.icon.url = icon;
    this.name.text = name;
    this.title.setVar("cur", cur);
    this.title.setVar("max", max);
    // A limit of 0 means that the stage allows no level yet, so the talent shows as locked.
    this.pages.cLock = max <= 0 ? "locked" : "open";
  }
}
register("TeacherTalentItem", TeacherTalentItem);
