/*
 * Hands the whole presentation to a SummonIngHero, which is created once with the window and gets
 * new data each time the window is shown.
 */
import type { SignSuccessView as layout } from "#assets/ui/ResonatingCrystal/HeroContractMainView.ts";
import { type Classes, classNamed, register } from "#declarations/classes.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import type { Component } from "#kit/Component.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

/** Presents the hero in its new form after the contract is signed. */
export class SignSuccessView extends windowOf<typeof layout>("ResonatingCrystal/SignSuccessView", "FULL", {
  packages: ["SummonIngView"],
}) {
  private entrance: InstanceType<Classes["SummonIngHero"]> | undefined;

  override onInit(): void {
    super.onInit();
    // The class is looked up by its registered name, so this module imports no more than its type.
    this.entrance = new (classNamed("SummonIngHero"))();
    this.entrance.skinName = this.ui.child("groupHero") as Component;
  }

  override onShow(): void {
    const { card, targetID } = this.data as { card: NewCardData; targetID: number };
    const { star, starMax } = card;
    // The hero id is that of the target, while the stars come from the signed card.
    this.entrance?.setData({
      card: { heroID: targetID, star, starMax },
      targetID,
      starType: 1,
      onClose: () => this.close(),
    });
  }
}
register("SignSuccessView", SignSuccessView);
