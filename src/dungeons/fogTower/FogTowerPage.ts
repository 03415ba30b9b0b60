import type { FogToweMapPage as layout } from "#assets/ui/FogTower/FogToweMapPage.ts";
import { FogTowerEventType, FogTowerType as Operation } from "#declarations/boards.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { ClientSettingType } from "#declarations/player.ts";
import { ShopType } from "#declarations/shops.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { PopupLabelService } from "#home/notices/PopupLabelService.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { onChild } from "#kit/renders/binding.ts";
import { fromLayout } from "#kit/renders/fromLayout.ts";
import { BagService } from "#services/items/BagService.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import type { Event } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { countDown } from "#shell/util/countDown.ts";
import { TimerUtils } from "#shell/util/TimerUtils.ts";
import { Utils } from "#shell/util/Utils.ts";
import { GameView, type WindowLoader } from "#shell/windows/EasyUI.ts";
import { FogTowerData } from "./FogTowerData.ts";
import { excuteEvent } from "./map/deeds.ts";
import { Hero } from "./map/Hero.ts";
import { MazeMap } from "./map/MazeMap.ts";
import { AStarMgr } from "./paths/AStarMgr.ts";
import { type Cell, cellAt, EXIT_CELL, ownMaze, type Place, placeOf } from "./records.ts";

const entry: Place = { x: 0, y: 0 };
/** Left, below, right, above: the cells from which the hero can dig. */
const beside = [
  [-1, 0],
  [0, 1],
  [1, 0],
  [0, -1],
] as const;
const breath = 100;

const ownHoes = () => BagService.instance.getItemCount(MoneyType.chanzi);
const ownBombs = () => BagService.instance.getItemCount(MoneyType.zhadan);
const freeHoes = () => ({ count: 0, nextAddTime: 0, ...MyData.user.jsonExt.mazeHoe });
const resetsLeft = () => CommonConfig.getData(Enumcommon.ID_15403) - (ownMaze()?.resetCount ?? 0);
const offer = (item: number) => openScreen(WindowType.ShopBuyTipView, item, ShopType.VIRTUAL_SHOP, 0);

/** The page with the maze of the present floor. The player digs there, and the hero walks. */
export class FogTowerPage extends fromLayout<typeof layout, GameView, "mapView">(GameView) {
  mapView = onChild(MazeMap);
  private hero!: Hero;
  /** Identifies the floor that is drawn. */
  private floor = "";
  /** The cell that was tapped last, and the tool chosen for it. */
  private tapped = entry;
  private tool = Operation.DIG;
  /** The cell to which the hero was sent. It is cleared when the cell has changed. */
  private goal = "";
  /** What the hero does when it arrives. */
  private deed?: () => void;

  constructor(loader: WindowLoader) {
    super(loader, null, undefined, { fulllsize: true, overHit: true });
  }

  override onInit(): void {
    super.onInit();
    this.create("FogTower", "FogToweMapPage");
    const { groupBtn } = this.mapView;
    this.mapView.onTap = (place) => this.itemClick(place);
    this.hero = new Hero(this.mapView, (place) => this.mapView.updateMask(cellAt(place)));
    groupBtn.boomBtn.on("touchTap", () => this.useTool(Operation.BOMB), this);
    groupBtn.chanziBtn.on("touchTap", () => this.useTool(Operation.DIG), this);
    this.txtChanzi.on("touchTap", () => this.leaveTools(() => offer(MoneyType.chanzi)), this);
    this.txtBoom.on("touchTap", () => this.leaveTools(() => offer(MoneyType.zhadan)), this);
    this.taskBtn.on("touchTap", () => this.leaveTools(() => openScreen(WindowType.FogTowerTaskView)), this);
    this.resetBtn.on("touchTap", () => this.leaveTools(askForReset), this);
  }

  override onLoad(): void {
    this.on(GameEvent.MAZE_EVENT_UPDATE, this.onCells);
    this.on(GameEvent.MAZE_OPEN_UPDATE, ({ params }) => this.mapView.play("ui_eff_roundMiss", params));
    this.on(GameEvent.MAZE_ANSWER_UPDATE, ({ params }) => openScreen(WindowType.FogTowerAnswerView, params));
    this.on(GameEvent.MAZE_UPDATE, this.onMaze);
    this.on(GameEvent.CLIENT_NEW_DAY_UPDATE, this.onMaze);
    this.on(GameEvent.MAZE_ITEM_UPDATE, this.upInfo);
    this.on(GameEvent.updateItem, this.upInfo);
    this.updateView(savedPlace());
  }

  override onHide(): void {
    TimerManager.ins().removeAll(this);
    this.hero.stop();
    this.savePlace();
  }

  // The floor

  private updateView(place: Place): void {
    const maze = ownMaze();
    const row = JsonTableMgr.getByKey(ConfigType.shadiaorefresh, maze?.stage);
    this.floor = floorNow();
    this.mapView.draw(row?.earth.pic ?? "tukuai_1");
    this.mapView.bgImg.url = `${row?.pic ?? "ui_shadiao_bg1"}_jpg`;
    this.hero.showHero(place);
    this.mapView.updateMask(cellAt(place), true);
    this.stageTxt.text = maze ? `第${Utils.numToString(maze.stage)}层` : "";
    this.upInfo();
  }

  /**
   * Called when the server has sent the whole maze again. On a new floor the hero starts at the entry, otherwise it
   * stays.
   */
  private onMaze(): void {
    if (floorNow() === this.floor) {
      this.mapView.update();
      return this.upInfo();
    }
    TimerManager.ins().removeAll(this);
    this.goal = "";
    FogTowerData.puzzleInfos = {};
    this.updateView(entry);
    this.hero.drop();
    this.mapView.play("ui_eff_shaodiaoshow", cellAt(entry), 60);
    this.savePlace();
  }

  private savePlace(): void {
    const maze = ownMaze();
    if (!maze) return;
    const { x, y } = this.hero.place;
    const place = `${maze.season},${x},${y}`;
    if (MyData.getSetting(ClientSettingType.SHA_DIAO) !== place)
      MyData.saveSetting(ClientSettingType.SHA_DIAO, place);
  }

  private onCells({ params: text }: Event<string>): void {
    for (const [key, { event }] of Object.entries<Cell>(JSON.parse(text))) {
      const isEmpty = event === FogTowerEventType.NOTHING;
      if (isEmpty) this.showFind(key);
      this.mapView.updateItemMap(key);
      if (key !== this.goal) continue;
      this.goal = "";
      if (isEmpty) this.moveTo(placeOf(key), false);
    }
  }

  /** Shows that digging has brought something useful. */
  private showFind(key: string): void {
    const { x, y } = this.mapView.toStage(key);
    PopupLabelService.iconMoveEffect(CommonConfig.getData(Enumcommon.ID_15408), x, y);
  }

  private upInfo(): void {
    const { count, nextAddTime } = freeHoes();
    this.bindChanziTxt.title = String(count);
    this.txtChanzi.title = String(ownHoes());
    this.txtBoom.title = String(ownBombs());
    this.mapView.groupBtn.chanziCount.text = String(this.hoesForCell());
    this.resetTxt.text = `重置次数：[color=#00DC46]${resetsLeft()}[/color]`;
    const wait = nextAddTime - MyData.serverTime;
    this.timeGroup.visible = count < CommonConfig.getData(Enumcommon.ID_15401) && wait > 0;
    TimerUtils.removeTime(this.timeTxt);
    if (this.timeGroup.visible)
      countDown(this.timeTxt, { seconds: wait, format: "words", onEnd: () => this.upInfo() });
  }

  private hoesForCell(): number {
    const row = JsonTableMgr.getByKey(ConfigType.shadiaorefresh, ownMaze()?.stage);
    return row?.earth.cost[0]?.[2] ?? 1;
  }

  // Taps

  private leaveTools(then: () => void): void {
    this.mapView.hideTools();
    then();
  }

  private itemClick(place: Place): void {
    const { mapView } = this;
    const key = cellAt(place);
    this.tapped = place;
    if (mapView.offersTools) mapView.hideTools();
    else if (mapView.isFogged(key)) return;
    else if (FogTowerData.getEnable(key)) this.moveTo(place);
    else mapView.offerTools(place);
  }

  private useTool(tool: Operation.DIG | Operation.BOMB): void {
    this.mapView.hideTools();
    if (tool === Operation.BOMB && ownBombs() < 1) return offer(MoneyType.zhadan);
    if (tool === Operation.DIG && ownHoes() + freeHoes().count < this.hoesForCell())
      return offer(MoneyType.chanzi);
    this.tool = tool;
    this.moveTo(this.tapped);
  }

  // Ways

  /**
   * Sends the hero to a cell, where it does what the cell's event needs. If the cell has to be dug, the hero stops
   * beside it.
   */
  private moveTo(place: Place, runHere = true): void {
    const { hero } = this;
    if (hero.isWalking) return;
    const key = cellAt(place);
    const { x, y } = hero.place;
    const deed = FogTowerData.getEventDoType(key);
    this.goal = key;
    TimerManager.ins().remove(this.onMoveStop, this);
    if (key === cellAt(hero.place)) {
      if (runHere) this.run(deed, key);
    } else if (FogTowerData.getEnable(key)) {
      this.walk(AStarMgr.inst.find(x, y, place.x, place.y), deed, key);
    } else if (Math.abs(place.x - x) + Math.abs(place.y - y) === 1) {
      this.run(this.tool, key);
    } else {
      const ways = beside.flatMap(([right, down]) => {
        const way = AStarMgr.inst.find(x, y, place.x + right, place.y + down);
        return way?.length ? [way] : [];
      });
      this.walk(ways.sort((a, b) => a.length - b.length)[0], this.tool, key);
    }
  }

  private walk(way: Place[] | null | undefined, deed: Operation | 0, key: string): void {
    if (!way?.length) return TipsViewSystem.show("请先清空四周土层");
    this.deed = () => this.run(deed, key);
    this.hero.walk(way, () => TimerManager.ins().doTimer(breath, 1, this.onMoveStop, this));
  }

  private onMoveStop(): void {
    this.savePlace();
    this.deed?.();
  }

  private run(deed: Operation | 0, key: string): void {
    if (!deed) return;
    if (deed === Operation.GO_NEXT && !ownMaze()?.findKey)
      return TipsViewSystem.show("先找到这一层的钥匙，才能打开出口");
    if (deed === Operation.DIG || deed === Operation.BOMB) this.hero.dig(placeOf(key));
    excuteEvent(deed, key, this.mapView, () => this.stage && this.upInfo());
  }
}
register("FogTowerPage", FogTowerPage as never);

/** Identifies a floor. The value also changes with a reset. */
function floorNow(): string {
  const maze = ownMaze();
  return maze ? [maze.season, maze.resetCount, maze.stage].join() : "";
}

/**
 * The hero's saved place. If it can't be reached from the entry, it belongs to another floor, and the hero starts at
 * the entry.
 */
function savedPlace(): Place {
  const [season, x, y] = (MyData.getSetting(ClientSettingType.SHA_DIAO) ?? "").split(",").map(Number);
  if (season !== ownMaze()?.season || x === undefined || y === undefined) return entry;
  const place = { x, y };
  const isThere = cellAt(place) !== EXIT_CELL && FogTowerData.getEnable(cellAt(place));
  return isThere && AStarMgr.inst.find(0, 0, x, y)?.length ? place : entry;
}

function askForReset(): void {
  if (resetsLeft() <= 0) TipsViewSystem.show("重置次数不足");
  else openScreen(WindowType.FogTowerResetView, true);
}
