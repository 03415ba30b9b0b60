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
import { countDown } from "#shell/util/countDown.ts";
import { TimerUtils } from "#shell/util/TimerUtils.ts";
import { FogTowerData } from "../FogTowerData.ts";
import { cellAt, MAZE_COLUMNS, MAZE_ROWS, ownMaze, type Place, placeOf } from "../records.ts";

export const cellSize = 100;
const dark = 0.5;
/** The highest position of the tools, below the head of the page. */
const highestTools = 88;
const edge = 8;
const boss = "sd_bossbj";

const oneOf = (picture: string) => `ui://FogTower/${picture}${Mathf.random(1, 3)}`;

/** The cells of a floor with what is on them, and the fog above. */
export class MazeMap extends renderOf<typeof layout, "hero" | "bossMc">() {
  hero = onChild(DBGraphRender);
  bossMc = onChild(DBGraphRender);
  onTap?: (place: Place) => void;
  /** The cells by their keys, like "column,row". */
  private readonly cells = new Map<string, View<typeof mapItem>>();
  private readonly fogs = new Map<string, View<typeof cloudItem>>();
  private readonly fogged = new Set<string>();
  private lit: string[] = [];

  protected override createChildren(): void {
    // The order matters: the fog of each row covers the lower edge of the row behind it.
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

  /** Draws a new floor from the player's data. */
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

  /** Draws the changes on the same floor. */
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
      countDown(cell.timeTxt, { seconds: left, format: "minutes", onEnd: () => this.onMineReady(key) });
    this.updateMask(key, atOnce);
  }

  private onMineReady(key: string): void {
    this.updateItemMap(key);
    FogTowerData.checkRewardRed();
  }

  /** Lights up the cells around the hero. */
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

  /** Removes the fog around an open cell. Cells with steel, a guarded gift or a boss keep the fog around them. */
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

  /** Shows the boss from afar until the fog above it is gone. */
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

  /** Lets the player choose a tool for a cell. Steel can only be bombed. */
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

  /** Plays an animation once on a cell. */
  play(clip: string, key: string, y = 50): void {
    const effect = new Effect(clip, 1);
    const place = this.fogs.get(key);
    if (!place) return;
    effect.setPosition(place.x + 50, place.y + y);
    effect.addToParent(this.cloudView);
  }

  /** Returns the middle of a cell in coordinates of the stage. */
  toStage(key: string): Place {
    return this.cells.get(key)!.toStage(cellSize / 2, cellSize / 2);
  }
}

const secondsLeft = (cell: string) => (FogTowerData.getCollectInfo(cell)?.time ?? 0) - MyData.serverTime;

const around = ({ x, y }: Place) =>
  FogTowerData.rounds.map(([right, down]) => cellAt({ x: x + right, y: y + down }));
