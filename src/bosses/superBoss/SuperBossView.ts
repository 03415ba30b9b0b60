/*
 * Shows the maps of the super boss four at a time, with page turning, the progress towards the
 * next star goal and the action points. The paging state is firstMap: showMaps gives each cell
 * firstMap plus its place, and the cell's dataChanged then decides how it looks. A tap on an open
 * map stores its number in SuperBossData and opens SuperCopyView with it. That screen dispatches
 * SUPER_BOSS_UPDATE_MAP when it hides, and refresh then redraws the maps, stars and points here.
 */
import type {
  SuperBossItem as itemLayout,
  SuperBossView as layout,
} from "#assets/ui/SuperBoss/SuperBossView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { onChild } from "#kit/renders/binding.ts";
import { upToGoal } from "#kit/ProgressBar.ts";
import { cellOf, renderOf } from "#kit/renders/fromLayout.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { showActionPoints } from "./actionPoints.ts";
import { SuperBossData } from "./SuperBossData.ts";

export const helpOfSuperBoss = 47;
/**
 * Must match the number of copy and hidden controls, because it is also the step of a page turn.
 */
const mapsOfPage = 4;

/** A map, given by its number. */
class SuperBossItem extends cellOf<typeof itemLayout, number>() {
  /** Says why the map is locked. Undefined if it is not. */
  openTips: string | undefined;

  protected override dataChanged(): void {
    const { data: map, ui } = this;
    const row = JsonTableMgr.getByKey(ConfigType.superBossMap, map);
    if (!row) return;
    const isReached = SuperBossData.getPreMapEnable(map);
    // A reached map with a limit of 30 is grey at 29 stars and opens at 30. A map that is not
    // reached is hidden whatever the stars are.
    const isOpen = isReached && SuperBossData.totalStar >= row.limit;
    ui.visible = isReached;
    ui.grayed = !isOpen;
    this.openTips = isOpen ? undefined : `英雄总星级达到：${row.limit}星`;
    this.picture.url = `SuperBoss/map${map}`;
    this.nameTxt.text = row.name;
    this.starTxt.text = `${SuperBossData.getCopyStars(map)}/${row.maxstar}`;
    this.pages.isBattle = SuperBossData.getMapAllSuccess(map) ? "passed" : "battle";
  }
}

/** The page with the maps of the super boss, the player's stars and the action points. */
export class SuperBossView extends renderOf<typeof layout, "copy0" | "copy1" | "copy2" | "copy3">() {
  copy0 = onChild(SuperBossItem);
  copy1 = onChild(SuperBossItem);
  copy2 = onChild(SuperBossItem);
  copy3 = onChild(SuperBossItem);
  /** The number of the first map shown. */
  private firstMap = 1;

  private get items(): SuperBossItem[] {
    return [this.copy0, this.copy1, this.copy2, this.copy3];
  }

  private get mapCount(): number {
    return JsonTableMgr.getList(ConfigType.superBossMap)?.length ?? 0;
  }

  protected override createChildren(): void {
    // The clamps stop a page turn from going below map 1 or past the last map. From map 5 the
    // buttons lead to 1 and to 9, if there are that many.
    const taps = [
      [this.helpBtn, () => openScreen(WindowType.HelpTipsView, helpOfSuperBoss)],
      [this.preBtn, () => this.turnTo(Math.max(this.firstMap - mapsOfPage, 1))],
      [this.nextBtn, () => this.turnTo(Math.min(this.firstMap + mapsOfPage, this.mapCount))],
      [this.rewardBtn, () => openScreen(WindowType.SuperBossRewardView)],
      [this.costTxt, () => openScreen(WindowType.SuperBossBuyPowerView)],
    ] as const;
    for (const [control, act] of taps) control.on("touchTap", act, this);
    // The handler keeps the cell, not a map number, so after a page turn a tap uses the cell's new
    // data.
    for (const item of this.items) item.ui.on("touchTap", () => this.onMap(item), this);
    this.rewardBtn.titleOf = upToGoal;
  }

  override onShow(): void {
    // Called for its effect, since the result is not used. It comes before refresh so that the
    // first drawing follows it.
    SuperBossData.getTopHeroStars();
    RedMgr.register("V_SUPER_BOSS_REWARD", this.imgRed, this);
    EventMgr.addEventListener(GameEvent.SUPER_BOSS_STAR_UP, this.showStars, this);
    EventMgr.addEventListener(GameEvent.SUPER_BOSS_ACTION_UP, this.showPower, this);
    const { SUPER_BOSS_UPDATE, SUPER_BOSS_UPDATE_MAP, CLIENT_NEW_DAY_UPDATE } = GameEvent;
    for (const event of [SUPER_BOSS_UPDATE, SUPER_BOSS_UPDATE_MAP, CLIENT_NEW_DAY_UPDATE])
      EventMgr.addEventListener(event, this.refresh, this);
    this.refresh();
  }

  /**
   * Drops the listeners that onShow has added for this view. onShow adds them again, so the two
   * must stay paired.
   */
  override onHide(): void {
    EventMgr.removeEvents(this);
  }

  private refresh(): void {
    this.showMaps();
    this.showStars();
    this.showPower();
  }

  private showPower(): void {
    showActionPoints(this);
  }

  private showStars(): void {
    this.rewardBtn.max = SuperBossData.getNextTarget();
    this.rewardBtn.value = Number(MyData.user.json.superBossMapInfo?.totalStar ?? 0);
  }

  private turnTo(map: number): void {
    this.firstMap = map;
    this.showMaps();
  }

  private showMaps(): void {
    const hidden = [this.hidden0, this.hidden1, this.hidden2, this.hidden3];
    for (const [index, item] of this.items.entries()) {
      const map = this.firstMap + index;
      item.ui.visible = map <= this.mapCount;
      if (item.ui.visible) item.data = map;
      // Read after the data is set, because dataChanged hides the cell of a map that is not
      // reached. The cover then takes its place. Past the last map both stay hidden.
      hidden[index]!.visible = map <= this.mapCount && !item.ui.visible;
    }
    // With firstMap at 5, going back depends on map 1 and going on depends on map 8, the last one
    // of the page.
    this.preBtn.visible = SuperBossData.getMapAllSuccess(this.firstMap - mapsOfPage);
    this.nextBtn.visible = SuperBossData.getMapAllSuccess(this.firstMap + mapsOfPage - 1);
  }

  private onMap({ data: map, openTips }: SuperBossItem): void {
    if (openTips) return TipsViewSystem.show(openTips);
    SuperBossData.mapId = map;
    openScreen("SuperCopyView", map);
  }
}
register("SuperBossView", SuperBossView);
