import { redNewType as Flag } from "#declarations/activities.ts";
import { findClass, register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { system } from "#engine/device.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { ActivityService } from "./ActivityService.ts";
import { hasPassGift } from "./offers/seasonPass.ts";
import { type Activity, ActivityRegistry } from "./registry/ActivityRegistry.ts";

type Row = TableRow<"activity">;
/** An activity, and the server's flag for its red dot. */
type Flagged = readonly [activity: number, flag: Flag];

const wonderful = 7;
const levelOfOnlineRewards = 6;

const rowOf = (id: number | string) => JsonTableMgr.getByKey(ConfigType.activity, id);

/**
 * The name of a page's class. It is the last part of the page's address, as in "ui://ActivityGroup/ActivChallenge".
 */
export const pageNameOf = ({ url }: { url: string }) => url.slice(url.lastIndexOf("/") + 1);

/**
 * The activities of the table `activity`. They run while the server lists them. Also finds the pages of their groups.
 */
export class NewActivityService extends ActivityRegistry {
  static get instance(): NewActivityService {
    return services.get(this);
  }

  /** The server's last list. */
  private listed: Record<number, unknown> = {};

  override onStart(): void {
    super.onStart();
    EventMgr.addEventListener(GameEvent.NEWREDINFOUPDATE, this.lightAll, this);
    EventMgr.addEventListener(GameEvent.LOADINGICON, this.onList, this);
  }

  /** Turns off the red dots of activities that have ended. */
  private onList(): void {
    const { listed } = this;
    if (listed === MyData.limitActivity) return;
    this.listed = MyData.limitActivity;
    for (const { activityId } of JsonTableMgr.getList(ConfigType.activity) ?? []) {
      const id = Number.parseInt(activityId, 10);
      if (id in listed && !this.CheckIsActivityOpen(id)) RedMgr.updateValue(`V_ACTIVE_${activityId}`, false);
    }
    this.lightAll();
  }

  protected override orderOf({ id }: Activity): number {
    return id;
  }

  getTrialTaskProgress(kind: number, gradeOrQuality?: number): number {
    return ActivityService.instance.getTrialTaskProgress(kind, gradeOrQuality);
  }

  /** Whether the server lists an activity. */
  CheckIsActivityOpen(id: number): boolean {
    return Boolean(MyData.limitActivity[id]);
  }

  /** The rows of a group whose activities are running. Each has a page of its own. */
  NewgetActivitylistBytype(group: number): Row[] {
    const members = (rowOf(group)?.subType ?? "").split(",").map(rowOf);
    return members
      .filter((row) => row !== undefined && this.isListed(row))
      .sort((a, b) => a!.id - b!.id) as Row[];
  }

  private isListed({ activityId, url }: Row): boolean {
    const server = Number.parseInt(activityId, 10);
    const isHidden = system() === "iOS" && ActivityService.instance.activityWithRecharge.includes(server);
    // The server's list may still contain an activity that has just ended.
    const { LeftTime: end = 0 } = MyData.limitActivity[server] ?? {};
    return url !== "0" && !isHidden && (end < 0 || end > MyData.serverTime);
  }

  /** The classes of these pages, in the same order. */
  NewgetActivityNameList(group: number): ReturnType<typeof findClass>[] {
    return this.NewgetActivitylistBytype(group).map((row) => findClass(pageNameOf(row)));
  }

  NewGetClassNameById(): ReturnType<typeof findClass>[] {
    return this.NewgetActivityNameList(wonderful);
  }

  /** The rewards for signing in during a month; 0 is January. */
  getMonthAward(month: number): TableRow<"activity202">[] {
    const rows: readonly TableRow<"activity202">[] = JsonTableMgr.getList(ConfigType.activity202) ?? [];
    return rows.filter((row) => Number(row.month) === month + 1);
  }

  // Red dots

  private light(...activities: Flagged[]): void {
    for (const [id, flag] of activities)
      if (this.CheckIsActivityOpen(id)) RedMgr.updateValue(`V_ACTIVE_${id}`, flag in MyData.redInfoNew);
  }

  private lightAll(): void {
    this.CheckActivity101Red();
    this.CheckJinCaiActivity();
    this.CheckSuperDiscount();
    this.light([315, Flag.activity315], [316, Flag.activity316], [212, Flag.activity212]);
    // The three free draws of ten
    RedMgr.updateValue("M_ACTIVE_211", Flag.activity211 in MyData.redInfoNew);
  }

  CheckActivity101Red(): void {
    this.light([101, Flag.activity101], [108, Flag.activity108], [106, Flag.activity106]);
  }

  CheckJinCaiActivity(): void {
    this.light(
      [202, Flag.activity202],
      [311, Flag.activity311],
      [312, Flag.activity312],
      [401, Flag.activity401],
    );
  }

  CheckSuperDiscount(): void {
    this.light(
      [302, Flag.activity302],
      [307, Flag.activity307],
      [304, Flag.activity304],
      [305, Flag.activity305],
    );
  }

  CheckReChargeRed(): void {
    this.light([302, Flag.activity302], [315, Flag.activity315]);
    const { getVipAwardIds = [] } = MyData.PlayerInfo ?? {};
    for (const dot of ["V_RECHARGE_2", "M_ACTIVE_6"])
      RedMgr.updateValue(dot, MyData.user.vip > getVipAwardIds.length);
    if (!MyData.hornerData) return;
    const waits = hasPassGift();
    for (const dot of ["V_WAR_BREAK_1", "M_ACTIVE_13"]) RedMgr.updateValue(dot, waits);
  }

  static onLineRewardRed(): void {
    const waits = Flag.online_reward in MyData.redInfoNew && MyData.user.level >= levelOfOnlineRewards;
    RedMgr.updateValue("M_ACTIVE_12", waits);
  }
}
register("NewActivityService", NewActivityService);
declare module "#declarations/classes.ts" {
  interface Classes {
    NewActivityService: typeof NewActivityService;
  }
}
