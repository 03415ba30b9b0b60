/*
 * Offers six buttons, one for each face, and throws a remote die with the chosen one. The window
 * closes only once the throw has been requested.
 */
import type { FindTreasureChooseDiceView as layout } from "#assets/ui/FindTreasure/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { FindTreasureService } from "./FindTreasureService.ts";

/** Lets the player choose the number that a remote die shows. */
export class FindTreasureChooseDiceView extends windowOf<typeof layout>(
  "FindTreasure/FindTreasureChooseDiceView",
  "DIALOG",
) {
  override onLoad(): void {
    const { btnDice1, btnDice2, btnDice3, btnDice4, btnDice5, btnDice6 } = this;
    // The index starts at 0 but faces start at 1. The shift matters because net_dice takes 0 as an
    // ordinary die.
    for (const [index, button] of [btnDice1, btnDice2, btnDice3, btnDice4, btnDice5, btnDice6].entries())
      this.addClickListener(button, () => this.onFace(index + 1));
  }

  private onFace(face: number): void {
    const service = FindTreasureService.instance;
    // When the throw is refused, mayThrow has already told the player why or opened the lucky
    // draw.
    if (!service.mayThrow(true)) return;
    service.net_dice(face);
    this.close();
  }
}
register("FindTreasureChooseDiceView", FindTreasureChooseDiceView);
