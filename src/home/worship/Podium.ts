import type { Podium as layout, PodiumPlace as placeLayout } from "#assets/ui/CommonPlus/podium.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { CardUIModel } from "#home/widgets/CardUIModel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import type { Worship } from "./Worship.ts";

/** One of the first three players of a ranking. */
export interface Winner {
  id: number;
  name: string;
  /** The skeleton of his figure, for rankings without worship. */
  figure?: string | null;
}

/** The first player is shown larger. */
const sizes = [0.7, 0.5, 0.5] as const;

class PodiumPlace extends renderOf<typeof placeLayout>() {}

/** Shows the first three players of a ranking with their figures. The player can worship them. */
export class Podium extends renderOf<typeof layout, "place1" | "place2" | "place3">() {
  place1 = onChild(PodiumPlace);
  place2 = onChild(PodiumPlace);
  place3 = onChild(PodiumPlace);
  /** Called when the player taps the button to worship somebody. */
  onWorship: (player: number) => void = () => {};
  private winners: readonly (Winner | undefined)[] = [];
  private worship?: Worship;
  private models: CardUIModel[] = [];
  private readonly figures: (string | undefined)[] = [];

  protected override createChildren(): void {
    this.models = [this.figure1, this.figure2, this.figure3].map((holder, index) => {
      const model = holder.addChild(new CardUIModel());
      model.setScale(sizes[index], sizes[index]);
      // If a figure cannot be shown, the next one loads all the same.
      for (const end of ["loaded", "failed"] as const) model.on(end, () => this.showFigure(index + 1), this);
      return model;
    });
    for (const [index, { worshipBtn }] of this.places.entries())
      worshipBtn.on("touchTap", () => this.onWorship(this.winners[index]!.id), this);
  }

  private get places(): PodiumPlace[] {
    return [this.place1, this.place2, this.place3];
  }

  /** Places without a winner show a question mark. Without `worship`, there are no buttons. */
  show(winners: readonly (Winner | undefined)[], worship?: Worship): void {
    Object.assign(this, { winners, worship });
    this.leftTxt.visible = Boolean(worship);
    if (worship) this.leftTxt.setVar("value", worship.leftText);
    for (const [index, place] of this.places.entries()) {
      const winner = winners[index];
      place.pages.state = !winner ? "empty" : worship ? "taken" : "named";
      if (!winner) continue;
      place.nameTxt.text = winner.name;
      if (!worship) continue;
      place.countTxt.setVar("value", worship.entryOf(winner.id)?.beWorshipTimes ?? 0);
      worship.showOn(place.worshipBtn, winner.id);
    }
    this.showFigure(0);
  }

  /** The figures load one after another. */
  private showFigure(index: number): void {
    const model = this.models[index];
    if (!model) return;
    const winner = this.winners[index];
    const star = this.worship?.entryOf(winner?.id)?.cardStarId;
    const ofHero = star ? JsonTableMgr.getByKey(ConfigType.cardStar, star)?.dragonBones : undefined;
    const figure = ofHero ?? winner?.figure ?? undefined;
    const isNew = figure !== this.figures[index];
    this.figures[index] = figure;
    if (isNew && figure) {
      model.load(figure);
      return model.setAction("wait");
    }
    if (!figure) model.unload();
    this.showFigure(index + 1);
  }
}
