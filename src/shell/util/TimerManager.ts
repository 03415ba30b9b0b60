import { _TimerHandler } from "#declarations/_TimerHandler.ts";
import { faults, nameOf } from "#engine/errors.ts";
import { frames } from "#engine/frames.ts";

type Method = (...args: any[]) => void;
/** The function that a timer calls, its owner, and the function to call after the last run. */
type Callbacks = [
  method: Method,
  methodObj?: unknown,
  complateMethod?: Method | null,
  complateMethodObj?: unknown,
];

/**
 * In milliseconds: after such a long delay, the actions of a timer no longer count as a reaction to the player's tap.
 */
const lull = 1000;

/**
 * The game's timers, driven by its frames. A timer is identified by its callback and the owner of that: each such pair
 * has one timer at most, and a new one replaces the old. A timer runs at most once a frame. It does not drift: one
 * that is late catches up frame by frame.
 */
export class TimerManager {
  private static instance?: TimerManager;

  static ins(): TimerManager {
    return (this.instance ??= new TimerManager());
  }

  /** The timers in the order in which they were created. */
  private _handlers: _TimerHandler[] = [];
  /** The timers that were not removed, by owner and callback. */
  private readonly live = new Map<unknown, Map<Method, _TimerHandler>>();
  private readonly idle: _TimerHandler[] = [];
  /** The start of the present frame, in whole milliseconds. */
  private _currTime = Math.floor(frames.now);
  private _currFrame = 0;
  private _timeScale = 1;
  private _haveremove = false;
  /**
   * Whether a slow timer is running right now, or one that it has started. Whatever happens meanwhile was not asked for
   * by the player.
   */
  isUnasked = false;

  private constructor() {
    frames.tick(this.onEnterFrame, this);
  }

  /**
   * Calls back every `delay` milliseconds, `count` times; with 0, until the timer is removed. The callback gets the
   * milliseconds since its last call.
   */
  doTimer(delay: number, count: number, ...callbacks: Callbacks): void {
    this.create(false, delay, count, callbacks);
  }

  /** The same, but the delay is a number of frames. */
  doFrame(delay: number, count: number, ...callbacks: Callbacks): void {
    this.create(true, delay, count, callbacks);
  }

  doNext(method: Method, methodObj?: unknown): void {
    this.create(true, 1, 1, [method, methodObj]);
  }

  /** Calls back two frames later. */
  doNext2(method: Method, methodObj?: unknown): void {
    this.create(true, 2, 1, [method, methodObj]);
  }

  private create(userFrame: boolean, delay: number, count: number, callbacks: Callbacks): void {
    const [method, methodObj, complateMethod, complateMethodObj] = callbacks;
    if (delay < 0 || count < 0 || !method) return;
    this.remove(method, methodObj);
    const handler = this.idle.pop() ?? new _TimerHandler();
    Object.assign(handler, { method, methodObj, complateMethod, complateMethodObj });
    handler.userFrame = userFrame;
    handler.delay = delay;
    handler.repeat = count === 0;
    handler.repeatCount = count;
    handler.isUnasked = (this.isUnasked && count > 0) || (!userFrame && delay >= lull);
    handler.exeTime = delay + (userFrame ? this._currFrame : this._currTime);
    handler.dealTime = this._currTime;
    this._handlers.push(handler);
    const own = this.live.get(methodObj);
    if (own) own.set(method, handler);
    else this.live.set(methodObj, new Map([[method, handler]]));
  }

  remove(method: Method, methodObj?: unknown): void {
    const handler = this.live.get(methodObj)?.get(method);
    if (handler) this.mark(handler);
  }

  /** Removes every timer of an object. */
  removeAll(methodObj: unknown): void {
    for (const handler of this.live.get(methodObj)?.values() ?? []) this.mark(handler);
  }

  isExists(method: Method, methodObj?: unknown): boolean {
    return this.live.get(methodObj)?.has(method) ?? false;
  }

  private mark(handler: _TimerHandler): void {
    if (handler.remove) return;
    handler.remove = true;
    this._haveremove = true;
    const own = this.live.get(handler.methodObj)!;
    own.delete(handler.method!);
    if (!own.size) this.live.delete(handler.methodObj);
  }

  setTimeScale(scale: number): void {
    this._timeScale = scale;
  }

  getFrameId(): number {
    return this._currFrame;
  }

  private onEnterFrame(): void {
    this._currFrame++;
    this._currTime = Math.floor(frames.now);
    // Timers that are started by callbacks still run in this frame if they are due. Timers started by those wait for
    // the next frame, otherwise a chain of timers would never end.
    let index = 0;
    for (const end = this._handlers.length; index < end; index++) this.visit(this._handlers[index]);
    for (const end = this._handlers.length; index < end; index++) this.visit(this._handlers[index]);
    this.isUnasked = false;
    if (this._haveremove) this.sweep();
  }

  private visit(handler: _TimerHandler): void {
    if (handler.remove) return;
    if ((handler.userFrame ? this._currFrame : this._currTime) < handler.exeTime) return;
    const elapsed = (this._currTime - handler.dealTime) * this._timeScale;
    this.isUnasked = handler.isUnasked;
    this.call(handler.method!, handler.methodObj, elapsed);
    handler.dealTime = this._currTime;
    handler.exeTime += handler.delay;
    if (handler.repeat || --handler.repeatCount > 0) return;
    if (handler.complateMethod) this.call(handler.complateMethod, handler.complateMethodObj);
    this.mark(handler);
  }

  private call(method: Method, owner: unknown, ...args: unknown[]): void {
    try {
      method.apply(owner, args);
    } catch (error) {
      faults.report(`A timer (${nameOf(owner)}) failed:`, error);
    }
  }

  private sweep(): void {
    this._haveremove = false;
    this._handlers = this._handlers.filter((handler) => {
      if (!handler.remove) return true;
      handler.clear();
      this.idle.push(handler);
      return false;
    });
  }

  // Countdowns

  private readonly countdowns = new Map<number, Method>();
  private lastCountdown = 0;

  /**
   * Counts seconds down to 0. The callback gets the count at once and then every second. It gets the first number
   * twice, since the first second has only begun. Returns the id that stops the countdown.
   */
  setCountdown(seconds: number, callback: (count: number) => void, owner?: unknown): number {
    const id = ++this.lastCountdown;
    let count = seconds;
    const tick = () => {
      if (count <= 0) this.clearCountdown(id);
      callback.call(owner, count--);
    };
    this.countdowns.set(id, tick);
    this.doTimer(1000, 0, tick, this);
    callback.call(owner, seconds);
    return id;
  }

  clearCountdown(id: number): void {
    const tick = this.countdowns.get(id);
    if (!tick) return;
    this.countdowns.delete(id);
    this.remove(tick, this);
  }
}
