import type { FindTreasureCube as layout } from "#assets/ui/FindTreasure/board.ts";
import { FindTreasureEvent } from "#declarations/boards.ts";
import { register } from "#declarations/classes.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import type { Elem, ElemIndex } from "#schema/TreasureHunt_proto.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { ObjectPool } from "#shell/resources/ObjectPool.ts";
import { R } from "#shell/ui/R.ts";
import { FindTreasureService } from "./FindTreasureService.ts";

const { EMPTY, HERO_EXP, ITEMS, FORK_ROAD } = FindTreasureEvent;

/** The picture of an event, for its cell and for messages about it. */
export const eventIcon = (event: number): string => `ui://FindTreasure/event_${event}`;

/** A cell of the path. It is taken from the object pool and returned to it. */
export class FindTreasureCube extends renderOf<typeof layout>() {
  cubeId = 0;
  posX = 0;
  posY = 0;
  /** The server's data about the cell. */
  cubeData: readonly ElemIndex[] = [];
  eventId: FindTreasureEvent | null = null;

  constructor() {
    super();
    this.skinName = "ui://FindTreasure/FindTreasureCube";
  }

  setStyle(style: number, variant: number): void {
    this.cube.url = `ui://FindTreasure/cube_${style}_${variant}`;
  }

  setPos(x: number, y: number): void {
    this.posX = x;
    this.posY = y;
    const place = FindTreasureService.instance.convertXY(x, y);
    this.ui.setPosition(place.x, place.y);
  }

  /** Sets the event of the cell. The first cell of the path has none. */
  setEventId({ id, elem }: Elem): void {
    this.cubeData = elem;
    this.eventId = (id && elem[0]?.tiggerId) || null;
    this.showIcon(this.iconOf(this.eventId));
  }

  private iconOf(event: FindTreasureEvent | null): string | undefined {
    if (!event || event === EMPTY || event === FORK_ROAD) return undefined;
    if (event === ITEMS) return moneyIcon(this.cubeData[0]!.items[0]?.id);
    if (event !== HERO_EXP) return eventIcon(event);
    return moneyIcon(readDropText(FindTreasureService.instance.getEventCfgById(event)?.reward)[0]?.itemID);
  }

  private showIcon(url: string | undefined): void {
    this.icon.url = url;
    this.shadow.visible = Boolean(url);
  }

  /** Whether items are on the cell. A charge collects them on its way, but does not start other events. */
  get hasGoods(): boolean {
    return this.eventId === HERO_EXP || this.eventId === ITEMS;
  }

  /** Hides the picture after the item was taken. */
  removeItem(): void {
    this.showIcon(undefined);
  }

  removeToPool(): void {
    this.removeItem();
    this.cube.url = "";
    this.cubeData = [];
    this.eventId = null;
    this.posX = this.posY = 0;
    this.ui.removeFromParent();
    ObjectPool.push(this);
  }
}
register("FindTreasureCube", FindTreasureCube);
declare module "#declarations/classes.ts" {
  interface Classes {
    FindTreasureCube: typeof FindTreasureCube;
  }
}

const moneyIcon = (id: number | undefined) => (id ? R.getMoneyIcon(id) : undefined);
