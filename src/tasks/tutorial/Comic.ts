import type { GuideGameView as layout } from "#assets/ui/Guide/GuideGameView.ts";
import { ease, stopTweens, tween } from "#engine/Tween.ts";
import type { View } from "#kit/layout/layout.ts";
import type { Loader } from "#kit/Loader.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { type Entrance, entrances } from "./entrances.ts";
import type { Step } from "./GuideDates.ts";

type Story = Exclude<Step["extra"], 0>;

const usualTime = 800;
/** The positions of the panels are for a screen of this height. On taller screens, all panels move down to the middle. */
const usualHeight = 1136;
/** The positions from which panels move in. */
const starts: Record<Entrance[0], Partial<Record<"x" | "y", number>>> = {
  left: { x: -640 },
  right: { x: 1280 },
  below: { y: 1600 },
};

/** A page of a comic whose panels appear one after the other. */
export class Comic {
  private story: Story = {};
  /** The index of the next panel. */
  private index = 0;

  constructor(private readonly ui: View<typeof layout>) {}

  private get places(): Loader[] {
    const { cartoon0, cartoon1, cartoon2, cartoon3, cartoon4, cartoon5, cartoon6, cartoon7 } = this.ui;
    return [cartoon0, cartoon1, cartoon2, cartoon3, cartoon4, cartoon5, cartoon6, cartoon7];
  }

  begin(story: Story): void {
    this.story = story;
    this.index = 0;
    this.ui.getController("c2").selectedIndex = story.cartoonIdx ?? 0;
    this.ui.cartoonGroup.visible = true;
    this.showNext();
  }

  end(): void {
    TimerManager.ins().remove(this.onTime, this);
    for (const place of this.places) {
      stopTweens(place);
      place.url = "";
    }
    this.ui.cartoonGroup.visible = this.ui.onTxt.visible = false;
  }

  /** Shows the next panel. Returns false if all are shown. */
  showNext(): boolean {
    const { oder = [], playTime = [], time = usualTime } = this.story;
    const number = oder[this.index];
    const place = this.places[this.index];
    if (number === undefined || !place) return false;
    place.url = `guideCartoon${number}_png`;
    const entrance = entrances[number];
    if (entrance) {
      const [from, x] = entrance;
      const y = entrance[2] + (this.ui.height - usualHeight) / 2;
      place.setPosition(starts[from].x ?? x, starts[from].y ?? y);
      place.alpha = 0.5;
      const duration = playTime[this.index]! > 0 ? playTime[this.index]! : usualTime;
      tween<Loader>(place).to({ x, y, alpha: 1 }, duration, ease.cubicOut);
    }
    this.index++;
    this.ui.onTxt.visible = this.index === oder.length;
    if (this.index < oder.length) TimerManager.ins().doTimer(time, 1, this.onTime, this);
    return true;
  }

  private onTime(): void {
    this.showNext();
  }
}
