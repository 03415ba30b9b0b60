/*
 * Hands what the player types and switches during a fight to BarrageService, which stores and
 * shows the comments. setWinData names the fight and makes this the bar that the service watches,
 * until dispose withdraws it. Typed text passes an asynchronous check before it is sent; the
 * switch travels as a game event.
 */
import type { CommentBar as layout } from "#assets/ui/FightView/FightView.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { longestComment } from "#declarations/social.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { log } from "#shell/util/log.ts";
import { isBlank } from "#shell/util/texts.ts";
import { readableByOthers } from "../typedText.ts";
import { BarrageService } from "./BarrageService.ts";

const [nothingWritten, refused] = [248, 20128];

/** The bar with which the player comments on a fight and turns comments on or off. */
export class BarrageMainView extends renderOf<typeof layout>() {
  type = FightTypeEnum.SUPER_BOSS;
  /** Whether the last comment is still being checked. */
  private isChecking = false;

  protected override createChildren(): void {
    this.btnSend.on("touchTap", () => void this.send(), this);
    this.btnHide.on("touchTap", this.onSwitch, this);
  }

  setWinData(type = FightTypeEnum.SUPER_BOSS, _point?: number): void {
    this.type = type;
    // The service reads `type` from this bar at once to request the earlier comments, so it must
    // be set before this call.
    BarrageService.instance.watch(this);
    this.btnHide.selected = !BarrageService.instance.getBarrageState(type);
  }

  private async send(): Promise<void> {
    if (this.isChecking) return;
    // Splitting by code points keeps an emoji made of two UTF-16 units whole when the text is
    // shortened.
    const letters = [...this.textInput.text.trim()];
    if (isBlank(this.textInput.text)) return TipsViewSystem.show(lang(nothingWritten));
    if (letters.length > longestComment) TipsViewSystem.show("输入字符不能大于30个字符串");
    this.isChecking = true;
    try {
      const text = await readableByOthers(letters.slice(0, longestComment).join(""));
      // Cleared only after the check has answered, so a check that throws leaves the text for
      // another try.
      this.textInput.text = "";
      if (text) BarrageService.instance.sendBarrageMessage(this.type, text);
      else TipsViewSystem.show(lang(refused));
    } catch (reason) {
      log("The comment could not be checked:", reason);
      TipsViewSystem.show(lang(refused));
    } finally {
      this.isChecking = false;
    }
  }

  private onSwitch(): void {
    // A selected button means that comments are off, hence the reversed flag.
    EventMgr.dispatch(GameEvent.CHANGE_BARRAGE_STATE, [this.btnHide.selected ? 0 : 1, this.type]);
  }

  override dispose(): void {
    this.btnSend.offAll(this);
    this.btnHide.offAll(this);
    // Has no effect if another bar is being watched by now, so that bar's comments go on.
    BarrageService.instance.leave(this);
    super.dispose();
  }
}

register("BarrageMainView", BarrageMainView);
declare module "#declarations/classes.ts" {
  interface Classes {
    BarrageMainView: typeof BarrageMainView;
  }
}
