import type { cloudItem, mapItem, MazeView as layout } from "#assets/ui/FogTower/FogToweMapPage.ts";
import { FogTowerEventType as Event } from "#declarations/boards.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { stopTweens, tween } from "#engine/Tween.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { Effect } from "#home/widgets/Effect.ts";
import type { View } from "#kit/layout/layout.ts";
import { packages } from "#kit/packages.ts";
import { onChild } from "#kit/renders/binding.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { R } from "#shell/ui/R.ts";
import { Mathf } from "#shell/util/Mathf.ts";
import { TimerUtils } from "#shell/util/TimerUtils.ts";
import { FogTowerData } from "../FogTowerData.ts";
import { cellAt, MAZE_COLUMNS, MAZE_ROWS, ownMaze, type Place, placeOf } from "../records.ts";

export const cellSize = 100;
const dark = 0.5;
/** The tools do not reach into the head of the page. */
const highestTools = 88;
const edge = 8;
const [minutes, boss] = [3, "sd_bossbj"];

const oneOf = (picture: string) => `ui://FogTower/${picture}${Mathf.random(1, 3)}`;

/** The cells of a floor with what lies there, and the fog over them. */
export class MazeMap extends renderOf<typeof layout, "hero" | "bossMc">() {
  hero = onChild(DBGraphRender);
  bossMc = onChild(DBGraphRender);
  onTap?: (place: Place) => void;
  /** By their keys. */
  private readonly cells = new Map<string, View<typeof mapItem>>();
  private readonly fogs = new Map<string, View<typeof cloudItem>>();
  private readonly fogged = new Set<string>();
  private lit: string[] = [];

  protected override createChildren(): void {
    // Row by row: each bank of fog hides the foot of those behind it.
    for (let y = 0; y < MAZE_ROWS; y++) for (let x = 0; x < MAZE_COLUMNS; x++) this.addCell({ x, y });
  }

  private addCell(place: Place): void {
    const cell = packages.create("FogTower/mapItem") as View<typeof mapItem>;
    const fog = packages.create("FogTower/cloudItem") as View<typeof cloudItem>;
    for (const item of [cell, fog]) item.setPosition(place.x * cellSize, place.y * cellSize);
    cell.bgImg.url = oneOf("ui_shadiao_tyd");
    cell.on("touchTap", () => this.onTap?.(place), this);
    this.cells.set(cellAt(place), this.mapView.addChild(cell));
    this.fogs.set(cellAt(place), this.cloudView.addChild(fog));
  }

  /** Shows a floor as the player's record has it. */
  draw(soil: string): void {
    for (const [key, cell] of this.cells) {
      const fog = this.fogs.get(key)!;
      cell.floorImg.url = oneOf(`${soil}_`);
      fog.maskImg.url = oneOf("ui_shadiao_yun");
      fog.getTransition("lift")!.stop();
      fog.getTransition("lift")!.time = 0;
      fog.visible = true;
      this.fogged.add(key);
    }
    this.hideTools();
    this.showBoss();
    for (const key of this.cells.keys()) this.updateItemMap(key, true);
  }

  /** Shows what has become of the same floor. */
  update(): void {
    for (const key of this.cells.keys()) this.updateItemMap(key);
  }

  isFogged(cell: string): boolean {
    return this.fogged.has(cell);
  }

  // The ground

  updateItemMap(key: string, atOnce = false): void {
    const cell = this.cells.get(key);
    if (!cell) return;
    const record = FogTowerData.getEventInfo(key);
    const left = record?.collected ? secondsLeft(key) : 0;
    const isThere = !!record?.event && (!record.collected || left > 0);
    const row = isThere ? JsonTableMgr.getByKey(ConfigType.shadiaotype, record.event) : undefined;
    const isExit = record?.event === Event.EXIT_POINT;
    cell.floorImg.visible = !record;
    cell.itemImg.url = R.getMazeRes(row?.resource) ?? "";
    cell.lockImg.visible = isExit;
    cell.pages.c1 = left > 0 ? "collecting" : isExit && ownMaze()?.findKey ? "unlocked" : "plain";
    TimerUtils.removeTime(cell.timeTxt);
    if (left > 0)
      TimerUtils.updateTime(left, "", cell.timeTxt, minutes, true, () => this.onMineReady(key), this);
    this.updateMask(key, atOnce);
  }

  private onMineReady(key: string): void {
    this.updateItemMap(key);
    FogTowerData.checkRewardRed();
  }

  /** Lights the cells around the hero. */
  upMapBlack(place: Place): void {
    const near = around(place).filter((key) => this.cells.has(key));
    for (const key of this.lit) if (!near.includes(key)) this.shade(key, dark);
    for (const key of near) if (!this.lit.includes(key)) this.shade(key, 0);
    this.lit = near;
  }

  private shade(key: string, alpha: number): void {
    const { blackImg } = this.cells.get(key)!;
    stopTweens(blackImg);
    tween(blackImg).to({ alpha }, 160);
  }

  // The fog

  /** Lifts the fog around an open cell. Whoever guards something keeps it. */
  updateMask(key: string, atOnce = false): void {
    const record = FogTowerData.getEventInfo(key);
    if (!record) return;
    const { x, y } = placeOf(key);
    if (!record.collected) {
      if (record.event === Event.STEEL || record.event === Event.GIFT_2) return;
      if (record.event === Event.BOSS && !FogTowerData.checkRoundIsOpen(x + 1, y + 1)) return;
      if (record.event === Event.EXIT_POINT) return this.lift(key, atOnce);
    }
    for (const near of around({ x, y })) this.lift(near, atOnce);
  }

  private lift(key: string, atOnce: boolean): void {
    if (!this.fogged.delete(key)) return;
    const fog = this.fogs.get(key)!;
    if (atOnce) fog.visible = false;
    else fog.getTransition("lift")!.play(() => (fog.visible = false));
    if (key === FogTowerData.getBossInfo()) this.bossMc.ui.visible = false;
  }

  /** The boss is seen from afar until the fog over him is lifted. */
  private showBoss(): void {
    const key = FogTowerData.getBossInfo();
    this.bossMc.ui.visible = !!key;
    if (!key) return;
    const { x, y } = placeOf(key);
    this.bossMc.load(boss);
    this.bossMc.setAction(boss);
    this.bossMc.x = x * cellSize + this.cloudView.x + 50;
    this.bossMc.y = y * cellSize + 200;
  }

  // Tools

  get offersTools(): boolean {
    return this.groupBtn.visible;
  }

  /** Lets the player choose what a cell is dug with. Steel gives way to bombs only. */
  offerTools(place: Place): void {
    const { groupBtn, choiceImg } = this;
    const [x, y] = [this.mapView.x + place.x * cellSize, this.mapView.y + place.y * cellSize];
    const isSteel = !!FogTowerData.getEventInfo(cellAt(place));
    groupBtn.chanziBtn.visible = groupBtn.chanziCount.visible = !isSteel;
    const { posX, viewWidth } = this.ui.scrollPane!;
    const last = posX + viewWidth - groupBtn.width - edge;
    const left = Math.min(Math.max(x + (isSteel ? 15 : -20), posX + edge), last);
    groupBtn.setPosition(left, Math.max(highestTools, y - 40));
    choiceImg.setPosition(x - 7, y - 7);
    groupBtn.visible = choiceImg.visible = true;
    groupBtn.getTransition("t0")!.play();
  }

  hideTools(): void {
    this.groupBtn.visible = this.choiceImg.visible = false;
  }

  // What happens on a cell

  /** Plays a clip on a cell, for a moment. */
  play(clip: string, key: string, y = 50): void {
    const effect = new Effect(clip, 1);
    const place = this.fogs.get(key);
    if (!place) return;
    effect.setPosition(place.x + 50, place.y + y);
    effect.addToParent(this.cloudView);
  }

  /** Where the middle of a cell is on the stage. */
  toStage(key: string): Place {
    return this.cells.get(key)!.toStage(cellSize / 2, cellSize / 2);
  }
}

const secondsLeft = (cell: string) => (FogTowerData.getCollectInfo(cell)?.time ?? 0) - MyData.serverTime;

const around = ({ x, y }: Place) =>
  FogTowerData.rounds.map(([right, down]) => cellAt({ x: x + right, y: y + down }));
