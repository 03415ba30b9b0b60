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
/** Windows that the player sees first, because they show the reason for the offer. */
const delay = 3000;
const isOver = ({ endTime }: ConditionData) => endTime <= MyData.serverTime;

/** Packs that are offered to the player for a limited time, for example after a new star or level. */
export class LimitGiftService extends BaseService {
  static get instance(): LimitGiftService {
    return services.get(this);
  }

  giftsData: Record<number, ConditionData> = {};
  /** The last offer that came while the player was looking at drawn heroes; 0 for none. */
  laterGift = 0;

  /** Whether offers have to wait, from the draw until its results are closed. */
  get isTenDraw(): boolean {
    return NoticeService.instance.holdsNews();
  }

  /**
   * The server sends all packs or, with `value` 1, new ones, which are shown to the player. On Apple's phones nothing
   * is sold here.
   */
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

  /** The packs whose offer has not ended. */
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

  /** When the first of these offers ends; 0 if there is none. */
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

/** Opens the offer as soon as nothing else is in the way, if it has not ended by then. */
function show(id: number): void {
  const { giftsData } = LimitGiftService.instance;
  if (giftsData[id]) NoticeService.instance.popupEach(WindowType.LimitGift2ActivityView, id);
}
