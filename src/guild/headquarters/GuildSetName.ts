/*
 * Takes a new guild name and sends it for a price in diamonds. Loading the dialog fixes the price,
 * which the button shows and confirm checks. A name passes the local check first and then the
 * awaited textRefusal; the dialog closes in the callback of the request.
 */
import type { GuildSetName as layout } from "#assets/ui/Guild/texts.ts";
import { textRefusal } from "#bridge/start/nameCheck.ts";
import { register } from "#declarations/classes.ts";
import { Color } from "#declarations/Color.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { net } from "#net/net.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { faultOfName, longestName } from "../guildNames.ts";
import { priceIn } from "../guildRules.ts";

/** Changes the name of the player's guild. */
export class GuildSetName extends windowOf<typeof layout>("Guild/GuildSetName", "DIALOG") {
  /**
   * Read once in onLoad, so the price shown and the price checked are the same.
   */
  private price = 0;

  override onInit(): void {
    super.onInit();
    this.btnCancel.on("touchTap", () => this.close(), this);
    this.btnConfirm.on("touchTap", () => void this.confirm(), this);
  }

  override onLoad(): void {
    this.price = priceIn(12);
    this.nametxt.text = "";
    this.nametxt.maxLength = longestName();
    this.btnConfirm.icon = R.getMoneyIcon(MoneyType.DIADOM) ?? "";
    this.btnConfirm.title = String(this.price);
    // Too few diamonds only change the colour. The button still works, and faultOfName receives
    // the price.
    this.btnConfirm.titleColor = MyData.isEnoughDiamond(this.price) ? Color.white : Color.dark.text_unpass;
  }

  private async confirm(): Promise<void> {
    const name = this.nametxt.text;
    // The awaited check runs only if the local one finds no fault. The dialog may be closed
    // meanwhile; without a stage no name is sent.
    const fault = faultOfName(name, this.price) ?? (await textRefusal(name));
    if (fault) TipsViewSystem.show(fault);
    else if (this.stage) net.changeUnionName(name, () => this.close());
  }
}

register("GuildSetName", GuildSetName);
