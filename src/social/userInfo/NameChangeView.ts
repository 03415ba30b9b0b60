/*
 * Lets the player enter a new name and pay for it. A tap on confirm runs the local checks, then
 * the slower text check, and only then sends the request. The first fault found is shown as a tip
 * and ends the attempt, with the window still open. The player's data changes only in the callback
 * of the request.
 */
import type { NameChangeView as layout } from "#assets/ui/UserInfo/NameChangeView.ts";
import { textRefusal } from "#bridge/start/nameCheck.ts";
import { register } from "#declarations/classes.ts";
import { Color } from "#declarations/Color.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { GameUtils } from "#home/widgets/GameUtils.ts";
import { net } from "#net/net.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { SetUpData } from "./SetUpData.ts";

const white = 0xffffff;

/** Changes the player's name. The first changes are free. */
export class NameChangeView extends windowOf<typeof layout>("UserInfo/NameChangeView", "TIPS") {
  private cost = 0;

  override onInit(): void {
    super.onInit();
    this.btnConfirm.on("touchTap", () => void this.confirm(), this);
    this.btnCancel.on("touchTap", () => this.close(), this);
  }

  override onLoad(): void {
    // Read on each load, because the price depends on how many changes were made. The button and
    // the check of the diamonds then use the same value.
    this.cost = SetUpData.inst.nameCost;
    this.btnConfirm.icon = R.getMoneyIcon(MoneyType.DIADOM) ?? "";
    this.btnConfirm.title = String(this.cost);
    this.btnConfirm.titleColor = MyData.isEnoughDiamond(this.cost) ? white : Color.dark.text_unpass;
  }

  private async confirm(): Promise<void> {
    // Kept in a constant, so the name that is sent is the one that was checked, even if the player
    // types on during the wait.
    const name = this.nametxt.text;
    // The awaited check runs only if the local ones find no fault.
    const fault = this.faultOf(name) ?? (await textRefusal(name));
    if (fault) TipsViewSystem.show(fault);
    else this.change(name);
  }

  /** Says in words for the player what is wrong with a name. Undefined if it is fine. */
  private faultOf(name: string): string | undefined {
    // Counts UTF-16 units: names of 2 to 6 units pass, and a character outside the basic plane,
    // such as an emoji, takes two.
    if (name.length < 2 || name.length > 6) return lang(98);
    if (GameUtils.checkNameStr(name)) return "不可输入特殊字符";
    if (name === MyData.user.nickname) return "这就是你现在的名字";
    return MyData.isEnoughDiamond(this.cost) ? undefined : "金条不足";
  }

  private change(name: string): void {
    // The server only sends this number with the login, but the price of the next change depends on it.
    const changes = (MyData.user.json.modifNicknameCount ?? 0) + 1;
    net.changeNickname(name, () => {
      this.close();
      TipsViewSystem.show(lang(123));
      MyData.user.nickname = name;
      MyData.user.json.modifNicknameCount = changes;
      // Comes after the name and the count are stored, so that listeners read the new values.
      EventMgr.dispatch(GameEvent.changeName);
    });
  }
}

register("NameChangeView", NameChangeView);
