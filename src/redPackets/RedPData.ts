import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { yuan } from "./amounts.ts";
import { type Packet, PacketStore } from "./PacketStore.ts";

/** Milliseconds between two looks at the player's own packets, and for how long the dot of a ripe one is lit. */
const [pause, shown] = [2000, 5000];
/** A packet is as good as ripe so many seconds before. */
const soon = 5;
/** The tier for newcomers is paid out once. */
const newcomers = 1;

/** The player's red packets with money. Amounts are thousandths of a yuan. */
class CashPackets extends PacketStore {
  /** The packets have windows of their own, or those of the other family. */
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

  /** Puts what came of a packet into its place, or takes it out of its list: 0 is that of the others, 1 the player's own. */
  upMainList(packet: Packet, isThere = true, kind = 0, id?: Packet["id"]): void {
    const list = kind === 0 ? this.mainRedList : this.own;
    const index = this.placeIn(list, id);
    if (index < 0) return;
    if (!isThere) return void list.splice(index, 1);
    list[index] = packet;
    EventMgr.dispatch(GameEvent.RED_PACKAGE_RECORD_UP);
  }

  /** Whether a tier has been paid out. */
  hasGetMoney(tier = newcomers): boolean {
    return (this.state.exchangeList[tier] ?? 0) > 0;
  }

  isOnOffer(tier: number): boolean {
    return tier !== newcomers || !this.hasGetMoney();
  }

  /** Whether a tier can be had; without a number the next one, which has a red dot. */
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

  /** Watches the own packets until one is ripe, then again when they have changed. */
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
