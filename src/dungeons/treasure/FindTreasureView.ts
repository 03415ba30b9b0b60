import type { FindTreasureView as layout } from "#assets/ui/FindTreasure/FindTreasureView.ts";
import { FindTreasureEvent } from "#declarations/boards.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { FacePanel } from "#home/widgets/FacePanel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { valueOf } from "#net/pushes/values.ts";
import { code } from "#schema/HP_proto.ts";
import type { TurnTableRet } from "#schema/TreasureHunt_proto.ts";
import { signal } from "#shell/sound/signal.ts";
import type { Event, ServerMessageEvent } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { error } from "#shell/util/log.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { eventIcon } from "./FindTreasureCube.ts";
import { FindTreasureMapDataMgr, type PathCell } from "./FindTreasureMapDataMgr.ts";
import { FindTreasureService, showGain, shownItems, showPrize } from "./FindTreasureService.ts";
import { TreasureMap } from "./TreasureMap.ts";

/** In milliseconds: the time for one step of the hero, and how long an event is shown. */
const MOVE_TIME = 500;
const DISPLAY_TIME = 1500;
const rollTime = 500;
const chargeLength = 5;

const { BUFF1, BUFF2, BUFF3, BUFF4, DRAW_AWARD } = FindTreasureEvent;

/** The texts about events in the panel. */
const news: Partial<Record<FindTreasureEvent, readonly [title: string, text: string]>> = {
  [BUFF1]: ["提升", "提升今日格子上寻宝币的数量20%，可以叠加"],
  [BUFF2]: ["赐予", "接下来的3次普通投掷，投到偶数，那么本次投掷免费"],
  [BUFF3]: ["冲锋", "向前冲5格，将获得沿途所有奖励（不包含事件）"],
  [BUFF4]: ["翻倍", "接下里的2次普通投掷，获得的奖励翻5倍（不包含事件）"],
};

/** The treasure board. The server throws the dice and moves the hero; this window then shows the movement. */
export class FindTreasureView extends windowOf<typeof layout, "map" | "head">(
  "FindTreasure/FindTreasureView",
  "FULL",
) {
  map = onChild(TreasureMap);
  head = onChild(FacePanel);
  override destoryType = 1;

  mapView: readonly PathCell[] = [];
  mapData = new Map<number, PathCell>();
  /** The cell on which the hero is shown. */
  mapIndex = 0;
  diceNum = 0;
  /** Whether data has arrived during a walk. It is shown at the end of the walk. */
  private isLate = false;
  private isCharging = false;

  private get service(): FindTreasureService {
    return FindTreasureService.instance;
  }
  private get timers(): TimerManager {
    return TimerManager.ins();
  }

  override onLoad(): void {
    this.on(GameEvent.Update_FindTreasure_Info, this.updateInfo);
    this.on(GameEvent.Update_FindTreasure_Map, this.updateMap);
    this.on(GameEvent.Get_FindTreasure_Dice_Num, this.updateDiceNum);
    this.on(GameEvent.Get_FindTreasure_Dice_Ret, this.onThrown);
    this.on(GameEvent.Get_FindTreasure_Dice_Count, this.updateView);
    this.on(GameEvent.ENTER_GAME, this.onNewLogin);
    this.on(code.TREASURE_HUNT_TURN_TABLE, this.onDrawn);
    const { btnBack, btnDice, btnSpecialDice, btnLunPan, btnDesc } = this;
    for (const button of [btnBack, btnDice, btnSpecialDice, btnLunPan, btnDesc, this.uiDiceInfo.btnAdd])
      this.addClickListener(button, this.onClickMainBtn);
    this.service.net_info();
  }

  override onHide(): void {
    this.breakOff();
    this.map.clear();
    this.mapView = [];
  }

  override onResize(): void {
    super.onResize();
    if (!this.mapSize) return;
    const { width, height } = this.mapSize;
    if (height === this.service.cubeLayerObj.height) return;
    this.service.cubeLayerObj = { width, height };
    if (this.mapView.length) this.updateInfo();
  }

  private onClickMainBtn({ currentTarget }: EngineEvent): void {
    const { service } = this;
    switch (currentTarget) {
      case this.btnBack:
        return this.close();
      case this.btnDesc:
        return openScreen(WindowType.FindTreasureDescView);
      case this.uiDiceInfo.btnAdd:
        if (service.diceOnSale <= 0) return TipsViewSystem.show("已超过今日购买");
        return openScreen(WindowType.FindTreasureBuyDiceView);
      case this.btnLunPan:
        if (!service.compasses) return TipsViewSystem.show("罗盘数量不足");
        return service.net_luckInfo();
      case this.btnDice:
        if (service.mayThrow()) service.net_dice(0);
        return;
      case this.btnSpecialDice:
        if (service.mayThrow(true)) openScreen(WindowType.FindTreasureChooseDiceView);
    }
  }

  // The state of the board

  private updateInfo(): void {
    if (this.isBusy()) return;
    this.map.placeHero();
    this.updateView();
    this.updateMap();
    this.tellGains();
  }

  /** Whether the hero is walking. The new data is then shown at the end of the walk. */
  private isBusy(): boolean {
    this.isLate = this.service.isMoving;
    return this.isLate;
  }

  private updateView(): void {
    const { service, uiUserInfo } = this;
    const { level, exp, buffPromote, isFreetimes, doubleTimes } = service;
    this.head.setData({ ...MyData.user, level: 0 });
    uiUserInfo.expProgress.max = service.getLvCfgById(level)?.exp ?? 0;
    uiUserInfo.expProgress.value = exp;
    uiUserInfo.labLevel.text = `寻宝等级：${level}`;
    this.uiDiceInfo.title = `x${service.diceCount}`;
    this.btnSpecialDice.title = `x${service.remoteDiceCount}`;
    this.labBuff.text = [
      `寻宝币加成：${10 * buffPromote}%`,
      `偶数免费次数：${isFreetimes}次`,
      `奖励5倍次数：${doubleTimes}次`,
    ].join("\n");
    this.btnLunPan.getController("c1").selectedIndex = service.compassStep;
    this.btnLunPan.labValue.text = String(service.compasses);
    this.btnLunPan.red.visible = service.compasses > 0;
  }

  private updateMap(): void {
    if (this.isBusy()) return;
    this.mapIndex = this.service.location;
    this.mapView = this.layPath();
    this.mapData = new Map(this.mapView.map((cell) => [cell.id, cell]));
    this.map.layOut(this.mapView, this.service.map, this.mapData.get(this.mapIndex)!);
  }

  /**
   * Extends the saved path to the new cells. If it does not contain the hero's cell, a new path is made from the first
   * cell.
   */
  private layPath(): PathCell[] {
    const { map, mapPath, location } = this.service;
    const paths = FindTreasureMapDataMgr.instance;
    const saved: unknown = valueOf(mapPath?.path ?? "");
    let path = Array.isArray(saved) ? paths.addMap(map, saved) : [];
    if (!paths.checkIdInMap(location, path)) path = paths.setData({ id: map[0]!.id, x: 0, y: 0 }, map.length);
    const text = JSON.stringify(path);
    if (text !== mapPath?.path) this.service.net_save(text);
    return path;
  }

  // A throw

  private updateDiceNum({ params: number }: Event<number>): void {
    // If the player has left the board and opened it again before the answer, there is no path yet.
    if (number <= 0 || !this.mapView.length) return;
    this.diceNum = number;
    this.service.isMoving = true;
    this.showDie();
    this.timers.doTimer(DISPLAY_TIME, 1, this.onRolled, this);
  }

  private onRolled(): void {
    this.hideEvent();
    this.walk(this.diceNum);
  }

  private onThrown(): void {
    this.updateView();
    // If the number of the die was lost with the connection, there is no walk.
    if (!this.service.isMoving) this.updateInfo();
  }

  private walk(count: number): void {
    this.timers.doTimer(MOVE_TIME, count, this.onMove, this, this.onMoveComplete, this);
  }

  private onMove(): void {
    const from = this.mapData.get(this.mapIndex);
    const to = this.mapData.get(++this.mapIndex);
    if (!from || !to) {
      error("没有对应的地图", this.mapIndex);
      return this.onNewLogin();
    }
    this.map.step(from, to, MOVE_TIME);
    const cube = this.map.cubeOf(to.id);
    if (this.isCharging && cube?.hasGoods) cube.removeItem();
  }

  private onMoveComplete(): void {
    if (this.service.isMoving) this.timers.doTimer(MOVE_TIME, 1, this.onArrived, this);
  }

  private onArrived(): void {
    const { service, map } = this;
    const cube = map.cubeOf(this.mapIndex);
    this.isCharging = false;
    map.wait();
    map.clearBehind(this.mapData.get(this.mapIndex)!.y);
    if (cube?.eventId === DRAW_AWARD) openScreen(WindowType.FindTreasureDrawView);
    else cube?.removeItem();
    if (cube?.eventId && cube.eventId !== BUFF3) this.updateEvent(cube.eventId);
    showGain(shownItems(service.rewardItem ?? []));
    service.rewardItem = null;
    if (service.chargeRet) return this.updateChargeRet();
    service.isMoving = false;
    if (this.isLate) this.updateInfo();
  }

  /** If the player has closed the lucky draw before the answer, the prize is shown here. */
  private onDrawn({ params }: ServerMessageEvent<TurnTableRet>): void {
    if (!FairyGUI.getOpenUI(WindowType.FindTreasureDrawView).length) showPrize(params.itemId);
  }

  /** Lets the hero charge forward. The items collected on the way are shown at the end. */
  private updateChargeRet(): void {
    this.updateEvent(BUFF3);
    this.timers.doTimer(DISPLAY_TIME, 1, this.onCharge, this);
  }

  private onCharge(): void {
    const { service } = this;
    this.hideEvent();
    service.rewardItem = service.chargeRet!.item;
    service.chargeRet = null;
    this.isCharging = true;
    this.walk(chargeLength);
  }

  /** The number of a die may be lost with the old connection, so the hero is shown where the server has put it. */
  private onNewLogin(): void {
    this.breakOff();
    this.service.net_info();
  }

  /** Stops a walk early. */
  private breakOff(): void {
    this.timers.removeAll(this);
    this.hideEvent();
    this.service.isMoving = this.isLate = this.isCharging = false;
    this.tellGains();
  }

  /** Shows rewards that were not shown after a walk, for example because the board was closed. */
  private tellGains(): void {
    const { rewardItem, chargeRet } = this.service;
    this.service.rewardItem = this.service.chargeRet = null;
    showGain(shownItems([...(rewardItem ?? []), ...(chargeRet?.item ?? [])]));
  }

  // The panel with the dice and the events

  private showDie(): void {
    this.showPanel("", "", "");
    this.aniDice.visible = true;
    signal("dice");
    this.timers.doTimer(rollTime, 1, this.showRoll, this);
  }

  private showRoll(): void {
    this.showPanel(`ui://FindTreasure/${this.diceNum}`, "", `向前移动${this.diceNum}步`);
  }

  private updateEvent(event: FindTreasureEvent): void {
    const told = news[event];
    if (!told) return;
    this.showPanel(eventIcon(event), ...told);
    this.timers.doTimer(DISPLAY_TIME, 1, this.hideEvent, this);
  }

  private showPanel(picture: string, title: string, text: string): void {
    this.timers.remove(this.hideEvent, this);
    this.pages.event = "shown";
    this.aniDice.visible = false;
    this.loaderEvent.url = picture;
    this.labEventTitle.text = title;
    this.labEventDesc.text = text;
  }

  private hideEvent(): void {
    this.pages.event = "none";
  }
}
register("FindTreasureView", FindTreasureView);
