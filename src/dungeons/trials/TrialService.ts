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

/** Whether the player has the level and the power for a difficulty. */
export const isMatched = ({ limitLv, power }: DailyCopy) =>
  limitLv <= MyData.user.level && power <= MyData.user.battlePower;

/** These events arrive when the attempts or the player's strength change. */
const redDotEvents = [
  GameEvent.PLAYER_UPDATE_NUMDATA,
  GameEvent.playerLevelDataResult,
  GameEvent.playerDataResult,
  code.DAILY_FB_SYNC_S,
];

/** The service of the daily copies. Its base class contains the part about the hero spirits. */
export class TrialService extends HeroSpirits {
  static get ins(): TrialService {
    return services.get(this);
  }

  override onStart(): void {
    const update = () => RedData.hasStart && TrialService.checkDailyCopyRed();
    for (const event of redDotEvents) EventMgr.addEventListener(event, update, this);
  }

  /**
   * Fights a difficulty, or sweeps it if it is cleared. If the attempt has a price, the window of the copies asks the
   * player first. `isAsked` is false after the player has agreed.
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

  /** A copy has a red dot while the player has a free attempt that can be used. */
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
