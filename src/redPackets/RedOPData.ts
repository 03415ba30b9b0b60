import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { type Packet, PacketStore } from "./PacketStore.ts";

/** The number of places on the page with the player's own packets. */
const places = 8;

/** The data about the player's red packets with gold bars. */
class BullionPackets extends PacketStore {
  readonly paidIn = 1;
  readonly unit = 1;
  readonly gatheredText = 2701;

  constructor() {
    super({
      tasks: "redpackageTask1",
      tiers: "redpackageMoney1",
      state: "bullionData",
      own: "myBullionList",
      gathered: "gotBullion",
      records: "bullionRecord",
    });
  }

  get robList(): Packet[] {
    return this.json.bullionData?.robList ?? [];
  }
  set robList(packets: Packet[]) {
    this.state.robList = packets;
  }

  get word(): string {
    return lang(2700);
  }

  worth(amount: number): string {
    return String(Math.floor(amount));
  }

  /** Adds new packets of the player. */
  upMyRed(packets: readonly Packet[]): void {
    this.clearEmptyElment();
    this.own = [...this.own, ...packets];
    EventMgr.dispatch(GameEvent.RED_OVERSEA_PACKAGE_INFO_UP);
  }

  clearEmptyElment(): void {
    this.own = this.getMyRedList(1);
  }

  upRedList(packet: Packet, id?: Packet["id"]): void {
    const place = this.placeIn(this.robList, id);
    this.robList = this.robList.map((one, index) => (index === place ? packet : one));
  }

  /**
   * Replaces an opened packet. If the player has more packets than there are places, the last one moves to the free
   * place.
   */
  upMyRedList(packet: Packet, id?: Packet["id"]): void {
    const packets = [...this.own];
    const index = this.placeIn(packets, id);
    if (index < 0) return;
    const last = packets.length > places ? packets.pop()! : packet;
    if (index < packets.length) packets[index] = last;
    this.own = packets;
  }

  /** The picture of a packet by its quality. Size 1 is the big one. */
  getTypeImg(quality: number, size = 0): string {
    const number = [3, 4].includes(quality) ? quality - 1 : 1;
    return `ui_icon_hongbao_00${number}${size ? "_big" : ""}_hwb_png`;
  }

  /** Whether a tier can still be paid out. */
  hasGetMoney(tier: number): boolean {
    const row = this.tiers.find(({ number }) => number === tier);
    return row !== undefined && (!row.times || row.times > (this.state.exchangeList[tier] ?? 0));
  }

  isOnOffer(tier: number): boolean {
    return this.hasGetMoney(tier);
  }

  checkMoneyGet(): boolean {
    const isWaiting = this.tiers.some(
      ({ number }) => this.hasGetMoney(number) && this.checkMoneyCondition(number),
    );
    RedMgr.updateValue("V_RED_OVERSEA_MONEY", isWaiting);
    return isWaiting;
  }

  checkRedCount(): void {
    RedMgr.updateValue("V_RED_OVERSEA_0", this.getRedCount() > 0);
  }

  checkIsHave(): boolean {
    return this.getMyRedList(1).length > 0;
  }

  checkMyBullionCountRed(): void {
    RedMgr.updateValue("V_RED_OVERSEA_GET", this.checkIsHave());
  }

  checkRed(): void {
    if (!this.json.bullionData) return;
    this.checkRedCount();
    this.checkMoneyGet();
    this.checkMyBullionCountRed();
  }
}

export const RedOPData = new BullionPackets();
register("RedOPData", RedOPData as never);
declare module "#declarations/classes.ts" {
  interface Classes {
    RedOPData: typeof RedOPData;
  }
}
