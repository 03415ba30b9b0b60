import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { yuan } from "./amounts.ts";
import { type Packet, PacketStore } from "./PacketStore.ts";

/**
 * In milliseconds: how often the player's own packets are checked, and how long the red dot for a ripe one stays on.
 */
const [pause, shown] = [2000, 5000];
/** In seconds: a packet already counts as ripe this long before it can be opened. */
const soon = 5;
/** The tier for new players. It is only paid out once. */
const newcomers = 1;

/** The data about the player's red packets with money. Amounts are in thousandths of a yuan. */
class CashPackets extends PacketStore {
  /** Whether the packets have windows of their own (1) or use those of the other kind. */
  packageType = 1;
  mainRedList: Packet[] = [];
  readonly paidIn = 100;
  readonly unit = 1000;
  readonly gatheredText = 2612;
  private hasFound = false;

  constructor() {
    super({
      tasks: "redpackageTask",
      tiers: "redpackageMoney",
      state: "redBagData",
      own: "myRedBagList",
      gathered: "gotRedBag",
      records: "redBagRecord",
    });
  }

  get packageName(): string {
    return this.packageType === 1 ? "RedPackage" : "RedOverseasPackage";
  }

  get robList(): Packet[] {
    return this.mainRedList;
  }
  set robList(packets: Packet[]) {
    this.mainRedList = packets;
  }

  get word(): string {
    return lang(2623);
  }

  worth(amount: number): string {
    return lang(2604, yuan(Math.floor(amount)));
  }

  upMyRed(packets: readonly Packet[]): void {
    this.own = [...this.own, ...packets];
    EventMgr.dispatch(GameEvent.RED_PACKAGE_RECORD_UP);
    this.checkRed();
  }

  /**
   * Replaces an opened packet by the new one in its place, or removes it. List 0 has the packets of others, list 1 the
   * player's own.
   */
  upMainList(packet: Packet, isThere = true, kind = 0, id?: Packet["id"]): void {
    const list = kind === 0 ? this.mainRedList : this.own;
    const index = this.placeIn(list, id);
    if (index < 0) return;
    if (!isThere) return void list.splice(index, 1);
    list[index] = packet;
    EventMgr.dispatch(GameEvent.RED_PACKAGE_RECORD_UP);
  }

  /** Whether a tier was already paid out. */
  hasGetMoney(tier = newcomers): boolean {
    return (this.state.exchangeList[tier] ?? 0) > 0;
  }

  isOnOffer(tier: number): boolean {
    return tier !== newcomers || !this.hasGetMoney();
  }

  /** Whether a tier can be paid out. Without an argument, checks the next one and sets its red dot. */
  checkMoneyGet(tier = -1): boolean {
    const next = this.hasGetMoney() ? newcomers + 1 : newcomers;
    if (tier < 0) {
      const isReached = this.checkMoneyCondition(next);
      RedMgr.updateValue("V_RED_MONEY", isReached);
      return isReached;
    }
    return tier >= next && this.checkMoneyCondition(tier);
  }

  checkRedCount(): void {
    RedMgr.updateValue("V_RED_0", this.getRedCount() > 0);
  }

  /** Checks the player's packets regularly until one is ripe. Starts again when they change. */
  checkRed(): void {
    this.hasFound = false;
    const timers = TimerManager.ins();
    if (!this.own.length) timers.remove(this.checkRedTime, this);
    else if (!timers.isExists(this.checkRedTime, this)) timers.doTimer(pause, 0, this.checkRedTime, this);
  }

  checkRedTime(): void {
    if (this.hasFound) return;
    if (!this.own.length) return TimerManager.ins().remove(this.checkRedTime, this);
    const isRipe = (packet: Packet) => this.taskOf(packet) && this.secondsLeft(packet) <= soon;
    this.hasFound = this.getMyRedList(1).some(isRipe);
    RedMgr.updateValue("V_RED_GET", this.hasFound);
    TimerManager.ins().doTimer(shown, 1, this.putOut, this);
  }

  private putOut(): void {
    RedMgr.updateValue("V_RED_GET", false);
  }
}

export const RedPData = new CashPackets();
register("RedPData", RedPData as never);
declare module "#declarations/classes.ts" {
  interface Classes {
    RedPData: typeof RedPData;
  }
}
