import { register } from "#declarations/classes.ts";
import { dailyCopies } from "#declarations/dailyDeeds.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { net } from "#net/net.ts";
import { code } from "#schema/HP_proto.ts";
import { attemptsOf } from "#services/lookups/attempts.ts";
import { RedData } from "#services/redDots/RedData.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed, services } from "#shell/start/services.ts";
import { HeroSpirits } from "../spirits/HeroSpirits.ts";
import { CopyState, type DailyCopy, TrialConfig } from "./TrialConfig.ts";

/** Whether the player has the level and the power that a difficulty asks for. */
export const isMatched = ({ limitLv, power }: DailyCopy) =>
  limitLv <= MyData.user.level && power <= MyData.user.battlePower;

/** Attempts are spent and come back with the day, and the player grows. */
const redDotEvents = [
  GameEvent.PLAYER_UPDATE_NUMDATA,
  GameEvent.playerLevelDataResult,
  GameEvent.playerDataResult,
  code.DAILY_FB_SYNC_S,
];

/** The daily copies. The hero spirits have their part of the service in the class below. */
export class TrialService extends HeroSpirits {
  static get ins(): TrialService {
    return services.get(this);
  }

  override onStart(): void {
    const update = () => RedData.hasStart && TrialService.checkDailyCopyRed();
    for (const event of redDotEvents) EventMgr.addEventListener(event, update, this);
  }

  /**
   * Fights a difficulty, or sweeps one that is cleared. An attempt that costs something is left to the copies' window,
   * which asks first; with `isAsked` off the player has agreed.
   */
  static fight(copy: DailyCopy, isAsked = true): void {
    const { isFree, price } = attemptsOf(dailyCopies[copy.type]!);
    if (isAsked && MyData.user.level < copy.limitLv) return TipsViewSystem.show(lang(73));
    if (isAsked && !isFree) return EventMgr.dispatch("trialBuyClick", copy);
    if (!isFree && price > MyData.getDiamond()) return TipsViewSystem.show(lang(103));
    if (copy.state === CopyState.cleared) return this.sweep(copy);
    if (copy.state === CopyState.next) return serviceNamed("FightService").dailyTrial(copy);
    const isYoung = MyData.user.level < copy.limitLv;
    TipsViewSystem.show(isYoung ? `等级达到${copy.limitLv}级开启!` : "上一个副本还未通关!");
  }

  private static sweep({ id }: DailyCopy): void {
    net.dailySweep(id, (_code, drop) => {
      TipsViewSystem.show(lang(20_168));
      EventMgr.dispatch("trialUpShow");
      openScreen(WindowType.GainitemView, drop);
    });
  }

  /** A copy has its red dot while something can be done there for nothing. */
  static checkDailyCopyRed(): void {
    for (const [type, copy] of Object.entries(dailyCopies)) {
      const isOpen = TrialConfig.getTrialCopyList(Number(type)).some(
        (one) => one.state === CopyState.cleared || (one.state === CopyState.next && isMatched(one)),
      );
      RedMgr.updateValue(`V_COPY_DAILY_${type}`, isOpen && attemptsOf(copy).isFree);
    }
  }
}
register("TrialService", TrialService);
declare module "#declarations/classes.ts" {
  interface Classes {
    TrialService: typeof TrialService;
  }
}
