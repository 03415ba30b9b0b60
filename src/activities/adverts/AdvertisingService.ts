import { NewActivityService } from "#activities/NewActivityService.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { day, midnight } from "#declarations/days.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { system } from "#engine/device.ts";
import { IconService } from "#home/icons/IconService.ts";
import { isBeforeStep } from "#home/navigation/tutorial.ts";
import { NoticeService } from "#home/notices/NoticeService.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { leadsSomewhere } from "#shell/windows/stillToCome.ts";

export type Advert = TableRow<"advertising">;

/** The module of all adverts. */
const adverts = 700;
const seasonPass = 50;
/**
 * Settings of the player: the login day on which he has turned off the adverts, and the end times of adverts that
 * expire.
 */
const [silentDay, ends] = ["AdvertisingView", "AdvertisingsTime"];

/** The command of an advert, depending on its type. */
const commandOf = ({ type, jump_id }: Advert): string | undefined =>
  type === 1
    ? JsonTableMgr.getByKey(ConfigType.Jump, jump_id)?.jump
    : JsonTableMgr.getByKey(ConfigType.iconInfo, jump_id)?.click;

/**
 * Whether the server still has the offer to which a command leads. Offers that belong to no activity are always
 * available.
 */
function isRunning(command: string | undefined): boolean {
  const row = JsonTableMgr.getList(ConfigType.activity)?.find(({ click }) => click === command);
  const activity = Number.parseInt(row?.activityId ?? "0", 10);
  return !activity || NewActivityService.instance.CheckIsActivityOpen(activity);
}

const anyOf = (rows: readonly Advert[]) => rows[Math.floor(Math.random() * rows.length)];

/** Advertises a feature or offer when the player enters the game, and others when they become available. */
export class AdvertisingService extends BaseService {
  static get instance(): AdvertisingService {
    return services.get(this);
  }

  override onStart(): void {
    EventMgr.once(GameEvent.ENTER_GAME, this.onEnter, this);
  }

  private onEnter(): void {
    if (system() === "iOS" || isBeforeStep(Enumcommon.ID_190002)) return;
    if (OpenService.instance.checkOpen(adverts)) this.check();
    else OpenService.instance.onceOpen(adverts, this.check, this);
  }

  private check(): void {
    if (this.checkLoginWarnStatus()) return;
    const shown = this.getShowCfgs();
    if (shown.length) this.show(anyOf(shown)!);
    else FairyGUI.close(WindowType.AdvertisingView);
    for (const { open_id } of this.rows) {
      if (open_id && !OpenService.instance.checkOpen(open_id))
        OpenService.instance.onceOpen(open_id, ({ data: isOpen }) => isOpen && this.onModule(open_id), this);
    }
  }

  private onModule(module: number): void {
    const shown = this.checkLoginWarnStatus() ? [] : this.getShowCfgs();
    const advert = shown.find(({ open_id }) => open_id === module) ?? anyOf(shown);
    if (advert) this.show(advert);
  }

  private show(advert: Advert): void {
    if (!FairyGUI.isOpenUI(WindowType.AdvertisingView))
      NoticeService.instance.popup(WindowType.AdvertisingView, { index: 0, cfgs: [advert] });
  }

  // Available adverts

  private get rows(): readonly Advert[] {
    return JsonTableMgr.getList(ConfigType.advertising) ?? [];
  }

  /** The adverts that can be shown now. */
  getShowCfgs(): Advert[] {
    const own = this.rows.filter(({ isParent }) => isParent);
    return own.map((row) => this.inPlaceOf(row)).filter((advert) => advert !== undefined);
  }

  /**
   * The advert itself or, if it has expired, the first of its successors that has not. If one of them is closed, there
   * is none.
   */
  private inPlaceOf(row: Advert): Advert | undefined {
    if (this.isOpen(row) && !this.isOver(row)) return row;
    let next = this.followerOf(row);
    while (next && this.isOpen(next) && this.isOver(next)) next = this.followerOf(next);
    return next && this.isOpen(next) ? next : undefined;
  }

  private followerOf({ advertising }: Advert): Advert | undefined {
    return advertising ? JsonTableMgr.getByKey(ConfigType.advertising, advertising) : undefined;
  }

  private isOpen(advert: Advert): boolean {
    const { type, jump_id, open_id } = advert;
    const command = commandOf(advert);
    if (!OpenService.instance.checkOpen(open_id) || !leadsSomewhere(command) || !isRunning(command))
      return false;
    return type === 1 || (type === 2 && IconService.instance.checkIconShow(jump_id));
  }

  private isOver({ id, vip }: Advert): boolean {
    const { user, serverTime } = MyData;
    const end = this.ends[id];
    if (end !== undefined && end <= serverTime) return true;
    if (id === seasonPass && user.json.honorWarFlag?.isAdvanced) return true;
    return vip > 0 && user.vip >= vip;
  }

  // The player's settings for adverts

  private get ends(): Record<number, number> {
    return JSON.parse(MyData.getSetting(ends) || "{}");
  }

  /** The end of an advert is counted from the first time that it is shown. */
  saveAdvertisingsTime(shown: readonly Advert[]): void {
    const known = this.ends;
    const fresh = shown.filter((advert) => advert.day && known[advert.id] === undefined);
    if (!fresh.length) return;
    const tomorrow = midnight(MyData.serverTime) + day;
    for (const advert of fresh) known[advert.id] = tomorrow + advert.day * day;
    MyData.saveSetting(ends, JSON.stringify(known));
  }

  /** Whether the player has turned off the adverts for today. */
  checkLoginWarnStatus(): boolean {
    return MyData.getSetting(silentDay) === String(MyData.user.loginDays);
  }

  silence(): void {
    MyData.saveSetting(silentDay, String(MyData.user.loginDays));
  }
}
register("AdvertisingService", AdvertisingService);
declare module "#declarations/classes.ts" {
  interface Classes {
    AdvertisingService: typeof AdvertisingService;
  }
}
