import { BarrageType } from "#declarations/battle.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { Component } from "#kit/Component.ts";
import { net } from "#net/net.ts";
import { code } from "#schema/HP_proto.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { type Event, EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { services } from "#shell/start/services.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { BarrageMgr } from "./BarrageMgr.ts";

/** A comment that has not been shown yet. */
interface Waiting {
  str: string;
  color: number;
  size: number;
  /** The kind of fight to which it belongs. */
  systemId: number;
}

/** The bar for comments on a fight. */
interface Bar {
  type: number;
  ui: Component;
}

/** In milliseconds: how long a tap pauses the comments. */
const pause = 200;

/**
 * The player's comments on these are shown at once. For the others, the server sends them back like those of all
 * players.
 */
const shownAtOnce: readonly (number | undefined)[] = [BarrageType.barrage_11, BarrageType.barrage_21];

/**
 * The comments of players on public fights. They are stored by the kind of fight and only shown while the player
 * watches such a fight.
 */
export class BarrageService extends BaseService {
  static get instance(): BarrageService {
    return services.get(this);
  }

  /** Starts with the oldest comment. */
  barrageCacheArr: Waiting[] = [];
  /** Whether the player wants to see the comments on a kind of fight. */
  barrageStateByCopy: Record<number, boolean | undefined> = {};
  private bar?: Bar;

  override onInit(): void {
    EventMgr.addEventListener(GameEvent.SHOW_NEW_BARRAGE_MESSAGE, this.onPushed, this);
    EventMgr.addEventListener(GameEvent.STOP_BARRAGE, this.onHeld, this);
    EventMgr.addEventListener(GameEvent.CHANGE_BARRAGE_STATE, this.onSwitched, this);
    EventMgr.addEventListener(GameEvent.closeUI, this.onWindowClosed, this);
    EventMgr.addEventListener(GameEvent.windowListChanged, this.onWindowsChanged, this);
  }

  /** Shows comments as long as this bar is on the screen. */
  watch(bar: Bar): void {
    this.stop();
    this.bar = bar;
    this.getBarrageMessage(bar.type);
  }

  leave(bar: Bar): void {
    if (this.bar !== bar) return;
    this.stop();
    this.bar = undefined;
  }

  getBarrageState(type: number): boolean {
    return this.barrageStateByCopy[type] === true;
  }

  // Requests

  sendBarrageMessage(type: number, text: string): void {
    const onReply = () => {
      const stream = JsonTableMgr.getByKey(ConfigType.fightInfo, type)?.barrage;
      if (shownAtOnce.includes(stream)) this.add(type, [text]);
    };
    this.always(code.SEND_BARRAGE, { type, barrage: text }, null, onReply);
  }

  getBarrageMessage(type: number): void {
    this.question(code.GET_BARRAGE_DATA, { type }, null, ({ params }) =>
      this.addOfPlayers(type, params.barrages),
    );
  }

  private onPushed({ params: { type, barrage } }: Event<{ type: number; barrage: string }>): void {
    this.addOfPlayers(type, [barrage]);
  }

  // The stored comments

  private addOfPlayers(type: number, texts: readonly string[]): void {
    if (!lookOf(type)) return;
    BarrageMgr.inst.isGuide = false;
    this.add(type, texts);
  }

  private add(systemId: number, texts: readonly string[]): void {
    const look = lookOf(systemId);
    if (!look) return;
    this.barrageCacheArr.push(...texts.map((str) => ({ str, systemId, ...look })));
    this.begin(systemId);
  }

  isWaiting(type: number): boolean {
    return this.barrageCacheArr.some(({ systemId }) => systemId === type);
  }

  /** Shows the oldest stored comment on a kind of fight, if there is one. */
  showNext(type: number): void {
    const index = this.barrageCacheArr.findIndex(({ systemId }) => systemId === type);
    if (index < 0) return;
    const [{ str, color, size }] = this.barrageCacheArr.splice(index, 1);
    BarrageMgr.inst.addBarrageItem(str, type, color, size);
  }

  /** The kind of fight that the player is watching. */
  private get watched(): number | undefined {
    return this.bar?.ui.stage ? this.bar.type : undefined;
  }

  private begin(type: number): void {
    const isSeen = this.watched === type && !isCovered() && this.getBarrageState(type);
    if (isSeen && !BarrageMgr.inst._isShow) this.showNext(type);
  }

  // The movement of the comments

  private stop(): void {
    if (BarrageMgr.inst._isShow) BarrageMgr.inst.stopBarrage();
  }

  private onHeld(): void {
    TimerManager.ins().doTimer(pause, 1, this.goOn, this);
  }

  /** The fight may have ended during the pause. */
  private goOn(): void {
    const runner = BarrageMgr.inst;
    if (runner._isShow) runner.startBarrage(runner.showType);
  }

  private onSwitched({ params: [flag, type] }: Event<[flag: number, type: number]>): void {
    if (!flag) this.stop();
    this.barrageStateByCopy[type] = Boolean(flag);
    this.begin(type);
  }

  private onWindowsChanged(): void {
    if (this.watched && isCovered()) this.stop();
  }

  private onWindowClosed({ params: name }: Event<string>): void {
    if (name === WindowType.GuideGameView) return;
    this.stop();
    if (this.watched) this.begin(this.watched);
  }

  // Screens with other comments

  sendOpenWinByName(view: string): void {
    const row = broadcastOf(view);
    if (!row) return;
    const type = JsonTableMgr.getList(ConfigType.barrage)?.find(({ name }) => name === view)?.function;
    if (row.barrageType && type) this.barrageStateByCopy[type] ??= true;
    net.windowOperateSend();
  }

  sendCloseWinByName(view: string): void {
    if (!broadcastOf(view)) return;
    net.windowOperateSend();
    this.stop();
  }
}

/** Whether a dialog covers the fight. Comments must not cover the dialog. */
const isCovered = () => FairyGUI.getOpenUIListAtTopScreen().length > 0;

const broadcastOf = (view: string) =>
  JsonTableMgr.getList(ConfigType.broadcast)?.find(({ viewName }) => viewName === view);

/** The colour and size of comments on a kind of fight. Undefined if it has none. */
function lookOf(type: number): { color: number; size: number } | undefined {
  const row = JsonTableMgr.getList(ConfigType.barrage)?.find((one) => one.function === type);
  return row && { color: parseInt(row.color[1], 16), size: row.size[1] };
}

register("BarrageService", BarrageService);
declare module "#declarations/classes.ts" {
  interface Classes {
    BarrageService: typeof BarrageService;
  }
}
