import type { TeacherVisitItem as layout } from "#assets/ui/Teacher/TeacherVisitPage.ts";
import { register } from "#declarations/classes.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { type Instructor, TeacherUtils } from "./TeacherUtils.ts";

interface Portrait {
  id: number;
  name: string;
  photo: number;
  teacher: Instructor | undefined;
  /** Whether the last visit met this instructor. */
  selected: boolean;
  red: boolean;
}

/** The portrait of an instructor. It is a dark shape while the instructor is locked. */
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

  /** Plays when the light passes the portrait. */
  slide(): void {
    this.ui.getTransition("slide")!.play();
  }

  stopSlide(): void {
    this.ui.getTransition("slide")!.stop(true);
  }

  /** Plays when the light has stopped at this portrait. */
  celebrate(done: () => void): void {
    this.ui.getTransition("select")!.play(done);
  }
}
register("TeacherVisitItem", TeacherVisitItem);
