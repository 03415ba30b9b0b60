import { ActivityType, weeklyContests } from "#declarations/activities.ts";
import { type AnyClass, classNamed, findClass } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { day, monday } from "#declarations/days.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { guarded } from "#engine/errors.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr, type EventName, type ServerMessageEvent } from "#shell/start/EventMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { DateUtils } from "#shell/util/DateUtils.ts";
import { createProxy } from "#shell/util/records.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { ownEnds } from "./ownEnds.ts";
import { notNow, presentRound } from "./timeWindow.ts";

/** An activity of the table `iconInfo`, or one with a configuration from the server. */
export interface Activity extends Partial<TableRow<"iconInfo">> {
  id: number;
  conf?: any;
  /** In seconds. */
  beginTime?: number;
  endTime?: number;
  rankData?: unknown;
}

const guildWar = ActivityType.GUILD_WAR;
const guildWarPhases = [601, 602, 603];
const guildWarData = () => classNamed("GuildWarData");

/** Seconds until the end of the game's week, which does not depend on the player's time zone. */
const leftOfWeek = (now: number) => monday(now) + 7 * day - now;

/** Icons of whole groups. They disappear together with the last activity of a list. */
const groups = [
  { list: 2, icon: { id: ActivityType.TIMELIMIT, position: 0 } },
  { list: 3, icon: { id: ActivityType.WONDERFUL, position: 0 } },
  { list: 7, icon: { id: ActivityType.SUPERDISCOUNT, position: 1 } },
];

/** The running activities by id, and the end of each. */
export class ActivityRegistry extends BaseService {
  activityMap: Record<number, Activity> = {};
  /** The parts of activities, by the id of the activity to which they belong. */
  readonly activityParentMaps: Record<string, Activity[]> = {};
  /** Whether the table was read today. */
  created = false;
  /** The activities that the server has announced. They are kept while their modules are closed. */
  private readonly announced = new Map<number, Activity>();
  private readonly endedGroups = new Set<number>();

  override onStart(): void {
    const listen = (event: EventName, handler: (event: any) => void) =>
      EventMgr.addEventListener(event, handler, this);
    listen(GameEvent.ENTER_GAME, this.onEnterGame);
    listen(GameEvent.ACTIVITY_END, this.activityEndHandler);
    listen(GameEvent.CLIENT_NEW_DAY_UPDATE, this.freshAllActivity);
    listen(NetConst.GW_CLIENT_GET_DYNAMIC_ACTVITY_LIST, this.getDynamicActivity);
  }

  protected onEnterGame(): void {
    this.onCreate();
    const timers = TimerManager.ins();
    if (!timers.isExists(this.checkEndTime, this)) timers.doTimer(1000, 0, this.checkEndTime, this);
    OpenService.instance.on("change", this.changeOpen, this);
  }

  /** Adds the activities that have begun with the new day. */
  protected freshAllActivity(): void {
    const read = () => {
      this.created = false;
      this.onCreate();
    };
    TimerManager.ins().doNext(read, this);
    // The client's clock may reach the new day a moment after the server's notice.
    TimerManager.ins().doTimer(2000, 1, () => read(), this);
  }

  onCreate(): void {
    if (this.created) return;
    this.created = true;
    for (const row of JsonTableMgr.getList(ConfigType.iconInfo) ?? [])
      if (row.openType) this.updateActivity(row.id, createProxy(row));
  }

  // Coming and going

  updateActivity(id: number, record: Activity): void {
    const activity = id === guildWar ? guildWarData().parseActive(record) : record;
    activity.endTime ||= this.getActivityEndTime(id);
    this.activityMap[id] = activity;
    if (activity.parentId) this.updateParent(activity);
    const isPart = Number(activity.parentId) > 0;
    EventMgr.dispatch(GameEvent.ACTIVITY_BEGIN, { id: isPart ? Number(activity.parentId) : id });
  }

  /** An activity with parts runs as long as one of its parts. */
  updateParent(child: Activity): void {
    const parentId = child.parentId!;
    const { beginTime = 0, endTime = 0 } = child;
    const parent = this.activityMap[Number(parentId)];
    const row = JsonTableMgr.getByKey(ConfigType.iconInfo, parentId);
    if (parent) {
      if (endTime > (parent.endTime ?? 0)) parent.endTime = endTime;
      if (parent.beginTime && beginTime && beginTime < parent.beginTime) parent.beginTime = beginTime;
    } else if (row) {
      const times = { beginTime: child.beginTime, endTime: child.endTime };
      this.activityMap[row.id] = Object.assign(createProxy(row), { conf: row, ...times });
    }
    const parts = (this.activityParentMaps[parentId] ??= []);
    if (!parts.some(({ id }) => id === child.id)) parts.push(child);
  }

  /** Each configuration is sent as text. An activity without a configuration has ended. */
  protected getDynamicActivity(event: ServerMessageEvent<{ jsonActivity?: Record<string, string> }>): void {
    for (const [id, text] of Object.entries(event.params?.jsonActivity ?? {})) {
      const record = text ? JSON.parse(text) : {};
      const position = JsonTableMgr.getByKey(ConfigType.iconInfo, id)?.position;
      if (record.conf)
        this.updateDynamicActivity({ ...record, id: Number(id), conf: JSON.parse(record.conf) });
      else {
        this.announced.delete(Number(id));
        if (position !== undefined) end({ id: Number(id), position });
      }
    }
  }

  updateDynamicActivity({ id, conf, beginTime, endTime, rankData }: Activity): void {
    const row = JsonTableMgr.getByKey(ConfigType.iconInfo, id);
    const record = { id, conf, beginTime, endTime, rankData: row ? rankData : null };
    const activity = row ? Object.assign(createProxy(row), record) : record;
    this.announced.set(id, activity);
    this.updateActivity(id, activity);
  }

  delActivityBy(id: number): Record<number, Activity> {
    delete this.activityMap[id];
    return this.activityMap;
  }

  /** Every second. */
  protected checkEndTime(): void {
    if (!MyData.user) return;
    for (const activity of Object.values(this.activityMap)) {
      const { id } = activity;
      if (this.activityMap[id] !== activity || !(this.getActivityLeftTime(id) <= 0)) continue;
      this.delActivityBy(id);
      // The phases of the guild war follow each other. The icon of the present phase stays.
      const isPresentPhase = guildWarPhases.includes(id) && guildWarPhase(this.activityMap) === id;
      if (!isPresentPhase) end(activity);
    }
  }

  protected activityEndHandler({ params }: { params?: { id?: number } }): void {
    if (params?.id) this.delActivityBy(params.id);
    for (const { list, icon } of groups) {
      if (this.endedGroups.has(list) || this.getActivityListByType(list).length) continue;
      this.endedGroups.add(list);
      EventMgr.dispatch(GameEvent.ACTIVITY_ICON_END, icon);
    }
  }

  /** Adds and removes activities when their modules open and close. */
  protected changeOpen({ data: [module, isOpen] }: EngineEvent<readonly [number | string, boolean]>): void {
    if (!Number(module)) return;
    for (const row of JsonTableMgr.getList(ConfigType.iconInfo) ?? []) {
      if (row.openid !== Number(module)) continue;
      const record = row.openType ? createProxy(row) : this.announced.get(row.id);
      if (isOpen && record) this.updateActivity(row.id, record);
      else if (!isOpen && this.activityMap[row.id]) end(this.activityMap[row.id]);
    }
  }

  // Questions

  getActivityById(id: number): Activity | undefined {
    return this.activityMap[Number(id)];
  }

  /** In seconds; 0 or less if the activity is not running, 1 if it has no end. */
  getActivityLeftTime(id: number): number {
    let left = notNow;
    // An activity whose time can't be read must not keep the others from their lists.
    guarded(`Reading the time of the activity ${id}`, () => (left = this.readLeftTime(id)));
    return left;
  }

  private readLeftTime(id: number): number {
    if (!MyData.user) return notNow;
    const own = ownEnds[id];
    if (own) return own.left();
    const activity = this.getActivityById(id);
    if (!activity) return notNow;
    if (weeklyContests.includes(Number(id)))
      return this.getNonRechargeId() === Number(id) ? leftOfWeek(MyData.serverTime) : notNow;
    if (!activity.beginTime || !activity.endTime) {
      const round = presentRound(activity);
      if (typeof round === "number") return round;
      Object.assign(activity, round);
    }
    return activity.endTime! - MyData.serverTime;
  }

  /** The end that was already known at the beginning: from the last record, 1 for none, −1 if it is not known yet. */
  getActivityEndTime(id: number): number {
    const own = ownEnds[id];
    const present = this.getActivityById(id);
    if (own && MyData.user) return own.end();
    if (!MyData.user || !present) return notNow;
    if (present.endTime) return present.endTime;
    const round = presentRound(present);
    return typeof round === "number" ? round : round.endTime;
  }

  /** The contest that runs this week. */
  getNonRechargeId(): number {
    return weeklyContests[DateUtils.getWeeksByBeginDate() % weeklyContests.length];
  }

  protected runs({ id, openid }: Activity): boolean {
    return OpenService.instance.checkOpen(openid) && this.getActivityLeftTime(id) > 0;
  }

  protected orderOf({ order = 0 }: Activity): number {
    return order;
  }

  /** The running activities from a list of icons, in its order. */
  getActivityListByType(position: number): Activity[] {
    return Object.values(this.activityMap)
      .filter((activity) => activity.position === position && this.runs(activity))
      .sort((a, b) => this.orderOf(a) - this.orderOf(b));
  }

  getClassNameById(id: number): AnyClass | null {
    return findClass(JsonTableMgr.getByKey(ConfigType.iconInfo, id)?.className ?? "") ?? null;
  }

  getActivityNameList(position = 3): (AnyClass | null)[] {
    return this.getActivityListByType(position).map(({ id }) => this.getClassNameById(id));
  }

  getActivityParentMapInfos(parentId: number | string): Activity[] {
    return this.activityParentMaps[parentId] ?? [];
  }

  getActivitysDatasByParent(parentId: number | string): Activity[] {
    return this.getActivityParentMapInfos(parentId).filter(
      ({ id }) => this.activityMap[id] && this.runs(this.activityMap[id]),
    );
  }

  getDynamicActivityConfigById(id: number): any {
    return this.getActivityById(id)?.conf;
  }
}

const end = (activity: Activity) => EventMgr.dispatch(GameEvent.ACTIVITY_END, activity);

const guildWarPhase = (activities: Record<number, Activity>) =>
  activities[guildWar] ? guildWarData().getGuildActiveId() : 0;
