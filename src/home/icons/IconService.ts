import { classNamed, register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { HomeIconListType } from "#declarations/screens.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { ArrayCollection } from "#kit/ArrayCollection.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { RedConsts } from "#services/redDots/RedConsts.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { EventMgr, type EventName } from "#shell/start/EventMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { services } from "#shell/start/services.ts";
import { type HomeIcon, orderOf } from "./icons.ts";

const { listIcon0, listIcon1, listIcon4, listIcon8 } = HomeIconListType;

/**
 * The phases of the guild war. The activity has the number of the first phase. Only one of them has an icon at a time.
 */
const guildWarPhases = [601, 602, 603];

/** How many icons fit into the first list. */
const roomInFirst = 4;

/**
 * The icons from the table `iconInfo`. Each is added to the list at its position when its module opens or its activity
 * begins, and removed afterwards.
 */
export class IconService extends BaseService {
  static get instance(): IconService {
    return services.get(this);
  }

  private readonly lists = new Map<number, ArrayCollection<HomeIcon>>();
  private readonly icons = new Map<number, HomeIcon>();
  /** Activities that had already begun when the player entered the game. */
  private activteNoticeList: number[] = [];
  private setuped = false;
  /** The dots of all icons that were in the second list so far. */
  private readonly dotsOfSecond: string[] = [];

  override onStart(): void {
    const listen = <Params>(event: EventName, handler: (params: Params) => void) =>
      EventMgr.addEventListener(event, ({ params }) => handler(params), this);
    listen(GameEvent.ENTER_GAME, () => this.fill());
    listen(GameEvent.ACTIVITY_BEGIN, ({ id }: { id: number }) => {
      this.activteNoticeList.push(id);
      this.processNoticeList();
    });
    const onEnd = ({ id, position }: { id: number; position: number }) => this.delIcon(id, position);
    listen(GameEvent.ACTIVITY_END, onEnd);
    listen(GameEvent.ACTIVITY_ICON_END, onEnd);
    listen(GameEvent.GET_LIMITGIFT, (gift: number) => this.showLimitGiftIcon(gift));
    OpenService.instance.on("change", this.onModule, this);
  }

  /** Runs only once. After a reconnection the icons stay as they are. */
  private fill(): void {
    if (this.setuped) return;
    for (const row of JsonTableMgr.getList(ConfigType.iconInfo) ?? []) {
      if (row.autoOpen) this.addIcon(iconOf(row), row.position);
    }
    this.setuped = true;
    EventMgr.dispatch(GameEvent.LOADINGICON);
    this.processNoticeList();
  }

  private processNoticeList(): void {
    if (!this.setuped) return;
    for (const activity of this.activteNoticeList.splice(0)) {
      const isGuildWar = activity === guildWarPhases[0];
      const id = isGuildWar ? guildWarPhase() : activity;
      // Between two battles of the guilds there are phases without an icon.
      if (isGuildWar) this.endOtherPhases(id, listIcon4);
      const row = JsonTableMgr.getByKey(ConfigType.iconInfo, id);
      if (row) this.addIcon(iconOf(row), row.position, true);
    }
  }

  // Lists

  /**
   * The icons of a list, as a collection that reports changes. For the first list it is a copy with only the icons
   * that fit.
   */
  getIconListCollection(list: number): ArrayCollection<HomeIcon> {
    const icons = this.listOf(list);
    return list === listIcon0 ? new ArrayCollection(icons.source.slice(-roomInFirst)) : icons;
  }

  private listOf(list: number): ArrayCollection<HomeIcon> {
    let icons = this.lists.get(list);
    if (!icons) this.lists.set(list, (icons = new ArrayCollection()));
    return icons;
  }

  hasIcon(id: number): HomeIcon | undefined {
    return this.icons.get(id);
  }

  /** Whether the activity of an icon can be opened. If not, its own window says so. */
  checkIconShow(_id: number | string): boolean {
    return true;
  }

  // Coming and going

  /** Registers an icon, which is visible while its module is open. `notify` also informs the home screen. */
  addIcon(icon: HomeIcon, list: number, notify = false): void {
    EventMgr.dispatch(`${GameEvent.ICON_ADDED_AT}${icon.id}`);
    if (this.icons.has(icon.id)) return;
    this.icons.set(icon.id, icon);
    if (OpenService.instance.checkOpen(icon.openid)) this.showIcon(icon, list, notify);
  }

  private onModule({ data: [module, isOpen] }: EngineEvent<[number, boolean]>): void {
    for (const icon of this.icons.values()) {
      if (icon.openid !== module) continue;
      if (isOpen) this.showIcon(icon, icon.position);
      else this.hideIcon(icon.id, icon.position);
    }
  }

  showIcon(icon: HomeIcon, list: number, notify = false): void {
    const { id } = icon;
    if (guildWarPhases.includes(id)) this.endOtherPhases(id, list);
    const icons = this.listOf(list);
    const present = icons.source.findIndex((other) => other.id === id);
    if (present >= 0) icons.replaceItemAt(icon, present);
    else this.insert(icon, list);
    if (notify) EventMgr.dispatch(GameEvent.ACTIVITY_ICON_UPDATE, { id });
  }

  private endOtherPhases(present: number, list: number): void {
    for (const phase of guildWarPhases) if (phase !== present) this.delIcon(phase, list);
  }

  private insert(icon: HomeIcon, list: number): void {
    const icons = this.listOf(list);
    const next = icons.source.findIndex((other) => orderOf(list)(other, icon) >= 0);
    icons.addItemAt(icon, next < 0 ? icons.length : next);
    EventMgr.dispatch(`${GameEvent.ICON_SHOW_AT}${icon.id}`);
    if (list === listIcon1) this.lightSecond(`M_ACTIVE_${icon.id}`);
    if (list === listIcon0 || list === listIcon1) RedConsts.autoAddIconInfoRedMap(icon.id);
  }

  private lightSecond(dot: string): void {
    if (!this.dotsOfSecond.includes(dot)) this.dotsOfSecond.push(dot);
    RedConsts.addMap("M_ICON_LIST1", this.dotsOfSecond);
  }

  hideIcon(id: number, list: number): void {
    const icons = this.listOf(list);
    const index = icons.source.findLastIndex((icon) => icon.id === id);
    if (index < 0) return;
    EventMgr.dispatch(`${GameEvent.ICON_HIDE_AT}${id}`);
    icons.removeItemAt(index);
    if (list === listIcon0 || list === listIcon1) RedConsts.autoDeleteIconInfoRedMap(id);
  }

  delIcon(id: number, list: number, notify = true): void {
    this.hideIcon(id, list);
    this.icons.delete(id);
    if (notify) EventMgr.dispatch(GameEvent.ACTIVITY_ICON_UPDATE, { id });
  }

  // Limited gifts

  private showLimitGiftIcon(gift: number): void {
    const row = JsonTableMgr.getByKey(ConfigType.activityLimitGift, gift);
    if (row) this.showLimitGiftIconByType(row.type);
  }

  /** Shows the icon for a kind of gifts, or updates it if it is already there. */
  showLimitGiftIconByType(id: number): void {
    const icons = this.listOf(listIcon8);
    if (icons.source.some((icon) => icon.id === id)) return icons.refresh();
    this.delIcon(id, listIcon8, false);
    const row = JsonTableMgr.getByKey(ConfigType.iconInfo, id);
    if (row) this.addIcon({ ...iconOf(row), lockOpen: 0 }, row.position);
  }
}

function iconOf(row: TableRow<"iconInfo">): HomeIcon {
  const { id, name, icon, iconType, click, position, order: sort, showTime, openid, lockOpen } = row;
  return { id, name, icon, iconType, click, position, sort, showTime, openid, lockOpen };
}

function guildWarPhase(): number {
  return classNamed("GuildWarData").getGuildActiveId();
}

register("IconService", IconService);
declare module "#declarations/classes.ts" {
  interface Classes {
    IconService: typeof IconService;
  }
}
