import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { system } from "#engine/device.ts";
import { isInTutorial } from "#home/navigation/tutorial.ts";
import { NoticeService } from "#home/notices/NoticeService.ts";
import type {
  HPPushConditionGift,
  HPPushConditionGift_ConditionData as ConditionData,
} from "#schema/Player_proto.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";

const changed = "updateLimitGift";
/** What a pack is offered for is seen first. */
const delay = 3000;
const isOver = ({ endTime }: ConditionData) => endTime <= MyData.serverTime;

/** The packs that the player is offered for a while, as for a new star or level. */
export class LimitGiftService extends BaseService {
  static get instance(): LimitGiftService {
    return services.get(this);
  }

  giftsData: Record<number, ConditionData> = {};
  /** The last offer that came while drawn heroes were looked at, 0 for none. */
  laterGift = 0;

  /** Offers wait from the draw on until its results are closed. */
  get isTenDraw(): boolean {
    return NoticeService.instance.holdsNews();
  }

  /** The server names all packs, or with `value` 1 new ones, which are shown. Apple's phones sell nothing here. */
  updateGiftData({ conditionData, value }: HPPushConditionGift): void {
    if (system() === "iOS") return;
    if (!value) this.giftsData = {};
    for (const gift of conditionData) {
      if (isOver(gift)) continue;
      this.giftsData[gift.conditionGiftId] = gift;
      if (value && !isInTutorial()) this.announce(gift.conditionGiftId);
    }
    EventMgr.dispatch(changed);
  }

  private announce(id: number): void {
    if (this.isTenDraw) this.laterGift = id;
    else TimerManager.ins().doTimer(delay, 1, () => show(id));
  }

  openLaterGift(): void {
    const { laterGift } = this;
    this.laterGift = 0;
    if (laterGift) show(laterGift);
  }

  /** The packs that are still offered. */
  getGiftsData(): Record<number, ConditionData> {
    for (const gift of Object.values(this.giftsData).filter(isOver)) {
      delete this.giftsData[gift.conditionGiftId];
      EventMgr.dispatch(changed);
    }
    return this.giftsData;
  }

  getFirstGiftData(): ConditionData | undefined {
    return Object.values(this.getGiftsData())[0];
  }

  getConfigById(id: number): TableRow<"conditionGift"> | undefined {
    return JsonTableMgr.getByKey(ConfigType.conditionGift, id);
  }

  get giftCount(): number {
    return Object.keys(this.giftsData).length;
  }

  /** When the first of them ends, 0 for none. */
  get endTime(): number {
    return this.giftCount ? Math.min(...Object.values(this.giftsData).map(({ endTime }) => endTime)) : 0;
  }
}
register("LimitGiftService", LimitGiftService);
declare module "#declarations/classes.ts" {
  interface Classes {
    LimitGiftService: typeof LimitGiftService;
  }
}

/** As soon as nothing else stands in the way, and only while it is offered. */
function show(id: number): void {
  const { giftsData } = LimitGiftService.instance;
  if (giftsData[id]) NoticeService.instance.popup(WindowType.LimitGift2ActivityView, id);
}
