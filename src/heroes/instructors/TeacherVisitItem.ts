import type { TeacherVisitItem as layout } from "#assets/ui/Teacher/TeacherVisitPage.ts";
import { register } from "#declarations/classes.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { type Instructor, TeacherUtils } from "./TeacherUtils.ts";

interface Portrait {
  id: number;
  name: string;
  photo: number;
  teacher: Instructor | undefined;
  /** Whom the last visit met. */
  selected: boolean;
  red: boolean;
}

/** The portrait of an instructor; a dark shape as long as the player does not know them. */
export class TeacherVisitItem extends cellOf<typeof layout, Portrait>() {
  protected override dataChanged(): void {
    const { name, photo, teacher, selected, red } = this.data;
    this.icon.url = TeacherUtils.getTeacherPhoto(photo);
    this.icon.silhouette = !teacher;
    this.icon.alpha = teacher ? 1 : 0.5;
    this.lblName.text = name;
    this.pages.activited = teacher ? "yes" : "no";
    if (teacher) {
      this.lblHeart.text = String(teacher.satisfaction);
      this.lblLevel.setVar("value", teacher.level);
    }
    this.setSelect(selected);
    this.imgRed.visible = red;
  }

  setSelect(isSelected: boolean): void {
    this.pages.cSelect = isSelected ? "yes" : "no";
  }

  /** The light passes. */
  slide(): void {
    this.ui.getTransition("slide")!.play();
  }

  stopSlide(): void {
    this.ui.getTransition("slide")!.stop(true);
  }

  /** The light has stopped here. */
  celebrate(done: () => void): void {
    this.ui.getTransition("select")!.play(done);
  }
}
register("TeacherVisitItem", TeacherVisitItem);
