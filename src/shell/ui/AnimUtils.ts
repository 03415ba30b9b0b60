import { AnimTypeListEnum } from "#declarations/screens.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { type EaseFunction, type Tween, ease, stopTweens, tween } from "#engine/Tween.ts";
import { FreePlaces } from "#kit/FreePlaces.ts";
import type { List } from "#kit/List.ts";

const { HorizontalMoveFade, VerticalMoveFade, GridPop, RTMoveFace, CrossHorizontalMove } = AnimTypeListEnum;

interface Look {
  x?: number;
  y?: number;
  alpha?: number;
  scaleX?: number;
  scaleY?: number;
}

interface Entrance {
  duration: number;
  /** Milliseconds between two items. */
  delay: number;
  ease: EaseFunction;
  /** The look of an item before it enters. */
  from: (item: DisplayObject) => Look;
}

/** The entrances for the items of a list. `CrossHorizontalMove` has none. */
const entrances: Partial<Record<AnimTypeListEnum, Entrance>> = {
  [HorizontalMoveFade]: {
    duration: 200,
    delay: 60,
    ease: ease.sineOut,
    from: (item) => ({ x: item.x - item.width, alpha: 0 }),
  },
  [VerticalMoveFade]: {
    duration: 150,
    delay: 60,
    ease: ease.sineOut,
    from: (item) => ({ y: item.y + item.height, alpha: 0 }),
  },
  [RTMoveFace]: {
    duration: 150,
    delay: 60,
    ease: ease.sineOut,
    from: (item) => ({ x: item.x - item.width, y: item.y + item.height, alpha: 0 }),
  },
  [GridPop]: {
    duration: 300,
    delay: 10,
    ease: ease.backOut,
    from: (item) => {
      item.setPivot(0.5, 0.5);
      return { scaleX: 0, scaleY: 0, alpha: 0.5 };
    },
  },
  [CrossHorizontalMove]: undefined,
};

interface Running {
  owner: unknown;
  /** The items, each with its final look. */
  items: { item: DisplayObject; look: Look }[];
}

export class AnimUtils {
  private static readonly lists = new Map<List, Running>();
  private static readonly iconPlaces = new Map<DisplayObject, { x: number; y: number }>();

  /**
   * Lets the items of a list enter one after another. `removeAnims` with the owner ends this, and a touch as well if
   * wanted.
   */
  static showListStartAnim(
    list: List | null | undefined,
    type: AnimTypeListEnum,
    owner?: unknown,
    duration?: number | null,
    delay?: number | null,
    easing?: EaseFunction | null,
    removeOnTouch = false,
  ): void {
    if (!list) return;
    this.removeAnim(list);
    const entrance = entrances[type];
    if (!entrance) return;
    const cells = list.children
      .filter((child) => !(child instanceof FreePlaces))
      .toSorted((a, b) => indexOf(a) - indexOf(b));
    const items = cells.map((item) => {
      const from = entrance.from(item);
      const look = lookOf(item, from);
      Object.assign(item, from);
      return { item, look };
    });
    const running = { owner, items };
    this.lists.set(list, running);
    for (const [index, { item, look }] of items.entries()) {
      tween<Required<Look>>(item)
        .wait(index * (delay ?? entrance.delay))
        .to(look, duration ?? entrance.duration, easing ?? entrance.ease);
    }
    const last = (items.length - 1) * (delay ?? entrance.delay) + (duration ?? entrance.duration);
    tween(list)
      .wait(last)
      .call(() => this.lists.get(list) === running && this.lists.delete(list));
    if (!removeOnTouch) return;
    list.listen("scroll", this.onTouch, this, { once: true });
    list.listen("touchBegin", this.onTouch, this, { once: true });
  }

  private static onTouch({ currentTarget }: EngineEvent): void {
    this.removeAnim(currentTarget as List);
  }

  /** Ends the entrances of an owner: all items get their final look at once. */
  static removeAnims(owner: unknown): void {
    for (const [list, running] of this.lists) if (running.owner === owner) this.removeAnim(list);
  }

  private static removeAnim(list: List): void {
    const running = this.lists.get(list);
    this.lists.delete(list);
    for (const { item, look } of running?.items ?? []) {
      stopTweens(item);
      Object.assign(item, look);
    }
  }

  /** Lets an icon float without end: up and back (mode 1), or to the left and back (mode 2). */
  static IconMoveEffect<Icon extends DisplayObject>(
    icon: Icon,
    distance = 15,
    duration = 500,
    easeOut = ease.sineOut,
    easeIn = ease.sineIn,
    mode = 1,
  ): Tween<DisplayObject> | undefined {
    if (!icon) return undefined;
    if (!this.iconPlaces.has(icon)) {
      this.iconPlaces.set(icon, { x: icon.x, y: icon.y });
      icon.listen("disposed", () => this.removeEffect(icon));
    }
    const { x, y } = this.iconPlaces.get(icon)!;
    stopTweens(icon);
    icon.setPosition(x, y);
    const [away, back] = mode === 2 ? [{ x: x - distance }, { x }] : [{ y: y - distance }, { y }];
    return tween<DisplayObject>(icon, 0).to(away, duration, easeOut).to(back, duration, easeIn);
  }

  /** Puts the icon back into its place. */
  static removeEffect(icon: DisplayObject): void {
    const place = this.iconPlaces.get(icon);
    if (!place) return;
    this.iconPlaces.delete(icon);
    stopTweens(icon);
    icon.setPosition(place.x, place.y);
  }
}

const indexOf = (cell: DisplayObject) => (cell as { index?: number }).index ?? 0;

/** The present values of the properties that another look names. */
function lookOf(item: DisplayObject, names: Look): Look {
  return Object.fromEntries(Object.keys(names).map((name) => [name, item[name as keyof Look]]));
}
