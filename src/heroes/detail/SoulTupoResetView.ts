/*
 * Asks for confirmation before a training is reset for a fixed price in diamonds. The window's
 * data holds the card id and the training type, which select the text on loading and are passed to
 * NewCardService on confirmation. Cancelling closes the dialog without a request.
 */
import type { SoulTupoResetView as layout } from "#assets/ui/HeroCultivate/dialogs.ts";
import { register } from "#declarations/classes.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MoneyCostLabel } from "#home/widgets/MoneyCostLabel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";

/**
 * Used both for the cost shown and for the check before the reset, so the two stay equal.
 */
const price = 20;
const attack = 201;

/** Asks before a training is reset. The dialog closes when the server has answered. */
export class SoulTupoResetView extends windowOf<typeof layout, "txt_cost">(
  "HeroCultivate/SoulTupoResetView",
  "DIALOG",
) {
  txt_cost = onChild(MoneyCostLabel);

  override onLoad(): void {
    const limit = this.data.type === attack ? "攻击上限" : "生命上限";
    this.tipsTxt.text = `即将重制特训${limit}，重置将返还特训消耗的全部材料`;
    this.txt_cost.setItemData([0, MoneyType.DIADOM, price]);
    this.addClickListener(this.btn_cancel, () => this.close());
    this.addClickListener(this.btn_yes, this.onYes);
  }

  private onYes(): void {
    // Without enough diamonds the player gets a notice, no reset is requested and this handler
    // leaves the dialog open.
    if (!MyData.isEnoughDiamond(price)) return TipsViewSystem.show(lang(623));
    NewCardService.instance.onCardTrainReset(this.data.id, this.data.type);
  }
}
register("SoulTupoResetView", SoulTupoResetView);
