import { GameEvent } from "#declarations/GameEvent.ts";
import { frames } from "#engine/frames.ts";
import { ease, stopTweens, tween } from "#engine/Tween.ts";
import { code } from "#schema/HP_proto.ts";
import { amountOf } from "#services/money/accounts.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { callInvalidate } from "#shell/util/deferredCalls.ts";
import { awaitsFirstWin } from "../navigation/tutorial.ts";
import { showsRewards } from "../rewards/rewardWindows.ts";

/** How many milliseconds a number needs to count up after a gain. */
const countTime = 500;

const changes = [
  GameEvent.resourceResult,
  GameEvent.updateItem,
  GameEvent.updateItems,
  // Coins of the guild are part of the member's record.
  GameEvent.unionInfoDataResult,
  GameEvent.windowListChanged,
];

/**
 * The player's money as the bars show it. Spent money disappears at once. A gain is added only when the player has
 * looked at the rewards and the coins have flown to the bar. The event `moneyShown` reports all changes.
 */
export class ShownMoney {
  static readonly inst = new ShownMoney();

  private readonly counters = new Map<number, Counter>();
  /** When the coins reach the bar, on the engine's clock. */
  private arrival = 0;
  private isHeld = false;

  private constructor() {
    for (const event of changes) EventMgr.addEventListener(event, this.onChange, this);
    EventMgr.addEventListener(code.PLAYER_INFO_SYNC_S, this.beginAnew, this);
  }

  amountOf(currency: number): number {
    let counter = this.counters.get(currency);
    if (!counter) this.counters.set(currency, (counter = new Counter(currency)));
    return Math.floor(counter.value);
  }

  /** Delays gains by this many milliseconds, until the coins have reached the bar. */
  waitForCoins(time: number): void {
    this.arrival = frames.now + time;
    callInvalidate(this.follow, this);
  }

  /** Holds gains back from the tap that pays for a draw until the player has seen the result. */
  holdGains(isHeld: boolean): void {
    this.isHeld = isHeld;
    callInvalidate(this.follow, this);
  }

  /**
   * During a draw, the price is followed by the prize. The remaining money is known only between the two, so it has to
   * be shown at once.
   */
  private onChange(): void {
    if (this.isHeld) this.follow();
    else callInvalidate(this.follow, this);
  }

  private follow(): void {
    const delay =
      this.isHeld || showsRewards() || awaitsFirstWin() ? Infinity : Math.max(0, this.arrival - frames.now);
    for (const counter of this.counters.values()) counter.follow(delay);
  }

  /** Another player may have logged in. */
  private beginAnew(): void {
    for (const counter of this.counters.values()) stopTweens(counter);
    this.counters.clear();
    EventMgr.dispatch(GameEvent.moneyShown);
  }
}

/** The shown amount of one currency. */
class Counter {
  private shown: number;
  /** The amount to which it counts up. */
  private goal: number;

  constructor(private readonly currency: number) {
    this.shown = this.goal = awaitsFirstWin() ? 0 : this.owned;
  }

  private get owned(): number {
    return Number(amountOf(this.currency));
  }

  get value(): number {
    return this.shown;
  }
  set value(value: number) {
    if (value === this.shown) return;
    this.shown = value;
    EventMgr.dispatch(GameEvent.moneyShown);
  }

  /** Changes to the player's present amount, after a delay if it is a gain. */
  follow(delay: number): void {
    const { owned } = this;
    const isGain = owned > this.shown;
    const goal = isGain && delay === Infinity ? this.shown : owned;
    if (goal === this.goal) return;
    this.goal = goal;
    stopTweens(this);
    if (goal > this.shown) tween<Counter>(this).wait(delay).to({ value: goal }, countTime, ease.quadOut);
    else this.value = goal;
  }
}
