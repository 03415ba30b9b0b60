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

/** The picture of an event, on its cell and wherever it is told of. */
export const eventIcon = (event: number): string => `ui://FindTreasure/event_${event}`;

/** A cell of the path. It comes from the pool and returns there. */
export class FindTreasureCube extends renderOf<typeof layout>() {
  cubeId = 0;
  posX = 0;
  posY = 0;
  /** What the server says of the cell. */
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

  /** Shows what happens on the cell. Nothing does where the path begins. */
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

  /** Whether something lies here. A charge picks it up in passing, but passes by what happens on a cell. */
  get hasGoods(): boolean {
    return this.eventId === HERO_EXP || this.eventId === ITEMS;
  }

  /** What was to be won is taken. */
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
