import { register } from "#declarations/classes.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { BarrageItem } from "./BarrageItem.ts";

/**
 * In this mode, the game shows its own comments during the tutorial. All other modes are kinds of fights with comments
 * of players.
 */
const tutorialMode = 1;

/** The length of a tick in milliseconds, and the number of ticks between two comments. */
const tick = 1000 / 30;
const ticksApart = 60;

const most = 11;
const mostOfTutorial = 6;

const lanes = { count: 7, top: 300, height: 60 };
const colors = [0xffd322, 0xff3737, 0xffffff, 0x00dc46];
const sizes = [24, 28, 30];
const green = 0x00ff00;

const comments = () => serviceNamed("BarrageService");
const oneOf = <Entry>(list: readonly Entry[]): Entry => list[Math.floor(Math.random() * list.length)]!;

/** Moves comments over the screen from right to left. */
export class BarrageMgr {
  private static instance?: BarrageMgr;

  static get inst(): BarrageMgr {
    return (this.instance ??= new BarrageMgr());
  }

  _isShow = false;
  isMoving = false;
  showType = tutorialMode;
  /** Whether only comments of the tutorial were shown so far. Then they do not end by themselves. */
  isGuide = true;

  private readonly live = new Set<BarrageItem>();
  private pool: BarrageItem[] = [];
  private ticks = 0;
  private lane = 0;

  startBarrage(mode = tutorialMode): void {
    this.showType = mode;
    this._isShow = this.isMoving = true;
    const timers = TimerManager.ins();
    if (!timers.isExists(this.onFrame, this)) timers.doFrame(1, 0, this.onFrame, this);
  }

  stopBarrage(): void {
    this.stopBarrageMove();
    this._isShow = false;
    for (const item of this.live) item.recycle();
    this.live.clear();
    this.pool = [];
  }

  /** Pauses the movement of the comments. */
  stopBarrageMove(): void {
    this.isMoving = false;
    TimerManager.ins().remove(this.onFrame, this);
  }

  /** Shows a comment. It is left out if there are too many already. */
  addBarrageItem(text: string, mode = tutorialMode, color = green, size = 24): void {
    this.showType = mode;
    if (!this._isShow) this.startBarrage(mode);
    if (this.live.size >= most) return;
    const isTutorial = mode === tutorialMode;
    const { guideLayer, stageWidth } = MyGame.inst;
    const item = this.pool.pop() ?? this.makeItem();
    item.touchable = !isTutorial;
    item.showItem(text, isTutorial ? oneOf(colors) : color, isTutorial ? oneOf(sizes) : size);
    const lane = ++this.lane % lanes.count;
    item.setPosition(stageWidth - 15 - Math.floor(100 * Math.random()), lanes.top + lane * lanes.height);
    this.live.add(guideLayer.addChild(item));
  }

  private makeItem(): BarrageItem {
    const item = new BarrageItem();
    item.on("touchTap", () => this.hold(item), this);
    return item;
  }

  /** Pauses the comments, so that the player can read them. The service continues them. */
  private hold({ text }: BarrageItem): void {
    if (!this.isMoving) return;
    this.stopBarrageMove();
    EventMgr.dispatch(GameEvent.STOP_BARRAGE, text);
  }

  private onFrame(elapsed: number): void {
    const passed = elapsed / tick;
    const before = Math.floor(this.ticks / ticksApart);
    this.ticks += passed;
    if (Math.floor(this.ticks / ticksApart) > before) this.addNext();
    for (const item of this.live) this.move(item, item.speed * passed);
  }

  private addNext(): void {
    if (this.showType !== tutorialMode) comments().showNext(this.showType);
    else if (this.live.size < mostOfTutorial)
      this.addBarrageItem(oneOf(CommonConfig.getData(Enumcommon.ID_190006) ?? []));
  }

  private move(item: BarrageItem, way: number): void {
    item.x -= way;
    if (item.x + item.width >= 0) return;
    this.live.delete(item);
    item.recycle();
    this.pool.push(item);
    if (!this.live.size && !this.isGuide && !comments().isWaiting(this.showType)) this.stopBarrage();
  }
}

register("BarrageMgr", BarrageMgr);
declare module "#declarations/classes.ts" {
  interface Classes {
    BarrageMgr: typeof BarrageMgr;
  }
}
