/*
 * Asks whether to pay gold bars for a ticket that the player lacks, and starts the challenge if he
 * agrees and has enough. The price is worked out once on loading and used again for the check. The
 * choice not to be asked again is kept in ArenaService, where the opponents' rows read it.
 */
import type { ArmyTipsView as layout } from "#assets/ui/ArenaView/ArmyTipsView.ts";
import { register } from "#declarations/classes.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { BagService } from "#services/items/BagService.ts";
import { R } from "#shell/ui/R.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { ArenaService } from "./ArenaService.ts";
import { barsForTicket, challenge, ticketsHeld } from "./challenge.ts";

/** Offers to pay for a missing ticket. */
export class ArmyTipsView extends windowOf<typeof layout>("ArenaView/ArmyTipsView", "DIALOG") {
  private cost = 0;

  /**
   * Without an opponent there is nobody to challenge, so the window closes again.
   */
  override setWinData(opponent?: unknown): void {
    if (!opponent) this.close();
  }

  override onLoad(): void {
    // With 1 ticket needed and 0 held, 1 is missing. At 20 bars for a ticket, the cost is 20.
    const missing = ArenaService.ins.getNeedTicktCount() - ticketsHeld();
    this.cost = barsForTicket() * missing;
    this.barsIcon.url = R.getMoneyIcon(MoneyType.DIADOM) ?? "";
    this.ticketIcon.url = R.getMoneyIcon(MoneyType.jingjitiaozhanquan) ?? "";
    this.costTxt.setVar("count", this.cost);
    this.countTxt.setVar("price", missing);
    // Reset together with the button, so that both agree when the window opens.
    ArenaService.ins.SHOW = 0;
    this.dontAskBtn.selected = false;
    // Stored at the change itself, so the choice also holds if the player then cancels.
    this.dontAskBtn.on("changed", () => (ArenaService.ins.SHOW = this.dontAskBtn.selected ? 1 : 0), this);
    this.cancelBtn.on("touchTap", () => this.close(), this);
    this.okBtn.on("touchTap", this.pay, this);
  }

  /** The server takes the payment with the challenge. */
  private pay(): void {
    // If there are too few bars, the window stays open and no challenge is sent.
    if (!BagService.instance.checkEnough(MoneyType.DIADOM, this.cost, true)) return;
    challenge(this.data);
    this.close();
  }
}
register("ArmyTipsView", ArmyTipsView);
