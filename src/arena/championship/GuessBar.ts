import type { GuessBar as layout } from "#assets/ui/ArenaView/championMatch.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { MyClient } from "#net/MyClient.ts";
import type { AFJCUnit } from "#schema/Champion_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { MyData } from "#shell/start/MyData.ts";
import { DateUtils } from "#shell/util/DateUtils.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { ArenaService } from "../ArenaService.ts";
import { championship, final, sidesOf } from "./sides.ts";

/** The match about which players can guess now. */
function openMatch(): AFJCUnit | undefined {
  const { myJingCaiUnit, Round32 } = championship() ?? {};
  return myJingCaiUnit?.LeftId && !Round32?.[final]?.WinId ? myJingCaiUnit : undefined;
}

/** Lets the player guess who will win, until the time is over. */
export class GuessBar extends renderOf<typeof layout>() {
  /** Called when the server has answered a guess, and when the time is over. */
  onNews: () => void = () => {};
  private timer = 0;

  protected override createChildren(): void {
    for (const [index, button] of [this.btnLeft, this.btnRight].entries())
      button.on("touchTap", () => this.guess(index), this);
    this.myJcBtn.on("touchTap", () => openScreen("ChampionJCView"), this);
  }

  /** Updates the bar. Returns the match if it can still be shown. */
  show(): AFJCUnit | undefined {
    this.stop();
    this.pages.guess = "closed";
    this.guessTxt.text = "";
    const match = openMatch();
    if (match?.Type) this.guessTxt.text = "本轮已竞猜";
    else if (match && MyData.championJCTime) return this.countDown() ? match : undefined;
    return match;
  }

  private countDown(): boolean {
    const left = Math.ceil(Number(MyData.championJCTime) / 1000 - MyData.serverTime);
    if (left <= 0) {
      MyData.championJCTime = null;
      this.guessTxt.text = "本轮竞猜已结束";
      return false;
    }
    this.pages.guess = "open";
    this.enableButtons();
    this.timer = TimerManager.ins().setCountdown(left, this.showTime, this);
    return true;
  }

  private showTime(left: number): void {
    if (left > 0) this.guessTxt.text = `竞猜倒计时:${DateUtils.getFormatBySecond(left, 12)}`;
    else this.onNews();
  }

  private enableButtons(): void {
    const isAsked = MyClient.inst.underWay(code.ChampionFight_INFO_GUESS_C).length > 0;
    this.btnLeft.enabled = this.btnRight.enabled = !isAsked;
  }

  /** The guess only counts when the server has accepted it. */
  private guess(index: number): void {
    const match = openMatch();
    if (!match) return;
    const { type } = sidesOf(match)[index]!;
    ArenaService.ins.sendChampionGuess(match.LeftId, match.RightId, type, 0, () => this.onNews());
    this.enableButtons();
  }

  stop(): void {
    TimerManager.ins().clearCountdown(this.timer);
  }
}
