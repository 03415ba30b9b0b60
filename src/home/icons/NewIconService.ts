import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { runtime, system } from "#engine/device.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceIfLoaded, services } from "#shell/start/services.ts";
import { type HomeIcon, orderOf } from "./icons.ts";

type Row = TableRow<"activity">;

/** Entries that are never shown. */
const neverListed = [36, 37];
/**
 * On Apple's phones, nothing may be sold outside Apple's own shop: these entries, and activities that sell something,
 * are hidden.
 */
const notOnIOS = [1, 2, 3, 5, 7, 41];
const activitiesNotOnIOS = [106, 110, 202, 302, 303, 304, 305, 307, 309, 310, 311, 312, 314, 315];

/** The icons of the home screen, from the table `activity` and the activities that the server reports as running. */
export class NewIconService extends BaseService {
  static get instance(): NewIconService {
    return services.get(this);
  }

  private lists: Record<number, HomeIcon[]> = {};

  override onStart(): void {
    EventMgr.addEventListener(GameEvent.ENTER_GAME, this.sort, this);
  }

  /** Creates all lists again. */
  sort(): void {
    this.lists = {};
    for (const row of JsonTableMgr.getList(ConfigType.activity) ?? []) {
      if (row.sort) for (const endTime of endTimesOf(row)) this.add(row, endTime);
    }
    for (const [list, icons] of Object.entries(this.lists)) icons.sort(orderOf(Number(list)));
    EventMgr.dispatch(GameEvent.LOADINGICON);
  }

  private add({ id, name, icon, iconType, click, position, sort }: Row, showTime: number): void {
    const icons = (this.lists[position] ??= []);
    icons.push({ id, name, icon, iconType, click, position, sort, showTime });
  }

  /** The icons that are allowed at the player's level, in order. */
  getIconListCollection(list: number): HomeIcon[] {
    const allowed = ({ id }: HomeIcon) =>
      JsonTableMgr.getByKey(ConfigType.activity, id)!.levelLimit <= MyData.user.level;
    return (this.lists[list] ?? []).toReversed().filter(allowed).sort(orderOf(list));
  }

  removeIcon(list: number, id: number): void {
    this.lists[list] = (this.lists[list] ?? []).filter((icon) => icon.id !== id);
  }
}

/** The end times of all the server's activities that belong to an entry: −1 for never; nothing if none is running. */
function endTimesOf({ id, activityId }: Row): number[] {
  const isIOS = system() === "iOS";
  if (activityId === "0") {
    const isLeftOut = neverListed.includes(id) || (isIOS && notOnIOS.includes(id)) || isMissedGift(id);
    return isLeftOut ? [] : [-1];
  }
  if (isIOS && activitiesNotOnIOS.includes(Number(activityId))) return [];
  const [server] = activityId.split("_");
  const running = MyData.limitActivity[Number(server)];
  return running ? [running.LeftTime] : [];
}

/** The rows 33 to 35 are the gifts 1 to 3 of the mini-game platform. Each is shown until it was taken. */
function isMissedGift(id: number): boolean {
  const gift = id - 32;
  if (gift < 1 || gift > 3) return false;
  const taken = serviceIfLoaded("ActivityQQService")?.giftData;
  return runtime() !== "qqgame" || Boolean(taken?.[gift]);
}

register("NewIconService", NewIconService);
declare module "#declarations/classes.ts" {
  interface Classes {
    NewIconService: typeof NewIconService;
  }
}
