/*
 * Shows the rewards and the state of signing up, and sends the player's request to sign up. While
 * it is shown, a timer reads the phase from the service each second and sets the button and the
 * notice from it, so nothing about the battle is stored here. `show` and `hide` belong together,
 * as they start and stop that timer.
 */
import type { BossLobby as layout } from "#assets/ui/CrossBoss/CrossBossMainView.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { DateFormats } from "#shell/util/DateFormats.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { CrossBossService, lastMinutes, Phase } from "./CrossBossService.ts";

const service = () => CrossBossService.instance;
const [rules, rulesOfPool] = [53, 59];
const inWords = 9;

/** The page before the battle. The player signs up here and sees the time left. */
export class BossLobby extends renderOf<typeof layout>() {
  protected override createChildren(): void {
    this.rewardList.itemRenderer = ShowItemRender;
    this.btnLeft.on("touchTap", () => openScreen("HelpTipsView", rules), this);
    this.btnRight.on("touchTap", () => openScreen("CrossBossSettingView"), this);
    this.helpBtn.on("touchTap", () => openScreen("HelpTipsView", rulesOfPool), this);
    this.btnBattle.on("touchTap", () => service().sendSignUpCrossBoss(), this);
  }

  show(): void {
    this.rewardList.data = service().getRewardListData();
    TimerManager.ins().doTimer(1000, 0, this.tick, this);
    this.tick();
  }

  hide(): void {
    TimerManager.ins().remove(this.tick, this);
  }

  private tick(): void {
    const phase = service().getCrossBossStatus();
    const { isSignUp } = service();
    // The button works only in the phase for signing up, and only for a player who hasn't done so.
    this.btnBattle.enabled = phase === Phase.signUp && !isSignUp;
    this.btnBattle.title = this.titleOf(phase, isSignUp);
    this.SignUpTimeText.text = this.noticeOf(phase);
  }

  private titleOf(phase: Phase, isSignUp: boolean): string {
    if (!service().getCrossBossIsOpen()) return "未开启";
    // Comes before the check for signing up, so that a player who took part also sees that it is
    // over.
    if (phase === Phase.over) return lang(26317);
    return lang(isSignUp ? 26118 : phase === Phase.battle ? 26117 : 26116);
  }

  private noticeOf(phase: Phase): string {
    const { crossBoss_info: info } = service();
    // Must come first, because the countdown at the end reads `info`.
    if (!info) return "活动未开放";
    if (!service().getCrossBossIsOpen()) return "每周1/3/5/7开放跨服首领挑战活动";
    if (phase === Phase.over) return "今日活动已结束";
    if (phase === Phase.battle) return lang(26325);
    // Signing up closes `lastMinutes` before the battle, so the countdown runs to that moment. If
    // that were 300 seconds, a battle 1000 seconds away would show 700. Below zero it stays at 0.
    const left = info.battle_time - lastMinutes - MyData.serverTime;
    return lang(26120, DateFormats.getFormatBySecond(Math.max(0, left), inWords));
  }

  protected override onUIRemoved(): void {
    super.onUIRemoved();
    this.hide();
  }
}
