import type { ActivityKillCubeView as layout } from "#assets/ui/ActivityWonderfulView/killCube.ts";
import { ActivityType } from "#declarations/activities.ts";
import { register } from "#declarations/classes.ts";
import { Color } from "#declarations/Color.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import { ease, stopTweens, tween } from "#engine/Tween.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { onChild } from "#kit/renders/binding.ts";
import type { Drop } from "#net/requests/rewards.ts";
import { getItemConfig } from "#services/items/itemTables.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import { Img } from "#shell/resources/Img.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { UIUtils } from "#shell/ui/UIUtils.ts";
import { DateUtils } from "#shell/util/DateUtils.ts";
import { Mathf } from "#shell/util/Mathf.ts";
import { getZeroHours } from "#shell/util/serverDays.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { ActivityService } from "../ActivityService.ts";
import { OneDraw } from "../draws/OneDraw.ts";
import { activityPageOf } from "../pages/ActivityPage.ts";
import { type CubeReward, KillCubeItem, KillCubeItemRender, KillCubeShotItem } from "./cells.ts";

interface KillCube {
  /** The places of the destroyed cubes, and of the rewards that were won. */
  killedCubes: Record<number, 1>;
  gotAwards: Record<number, 1>;
  round: number;
  /** The number of shots. */
  count: number;
  dailyRewardCount: number;
  dailyCostGold: number;
  accumulateCostGold: number;
}
interface Rules {
  common: { daily_cost: number; daily_drop: number; open_time: number };
  gift: ({ prize: [type: number, itemID: number, count: number][] } | null)[][];
  times: { score: number }[];
}
interface Shot {
  m_nAwardID: number;
  jsonDrop: Drop;
}

const shop = 304;
const rewardsInRow = 5;
const eases = [
  ease.quadIn,
  ease.quadOut,
  ease.cubicIn,
  ease.cubicOut,
  ease.quartIn,
  ease.quartOut,
  ease.circIn,
  ease.circOut,
];

type Cubes = "cube1" | "cube2" | "cube3" | "cube4" | "cube5" | "cube6" | "cube7" | "cube8" | "cube9";

/**
 * Nine cubes to shoot at. The player gets shots for spending gold bars, and each shot wins one of the round's rewards.
 */
export class ActivityKillCubeView extends activityPageOf<
  typeof layout,
  KillCube,
  Cubes | "shotItem" | "dayItem"
>("ActivityWonderfulView/ActivityKillCubeView") {
  cube1 = onChild(KillCubeItem);
  cube2 = onChild(KillCubeItem);
  cube3 = onChild(KillCubeItem);
  cube4 = onChild(KillCubeItem);
  cube5 = onChild(KillCubeItem);
  cube6 = onChild(KillCubeItem);
  cube7 = onChild(KillCubeItem);
  cube8 = onChild(KillCubeItem);
  cube9 = onChild(KillCubeItem);
  shotItem = onChild(KillCubeShotItem);
  dayItem = onChild(ShowItemRender);
  protected override readonly news = [GameEvent.JSON_INFO_KILL_CUBE, GameEvent.GET_DYNAMIC_ACTVITY_LIST];
  /** True from the tap until the cube is gone. */
  private careerFlagEffect = false;
  private readonly turn = new OneDraw("正在射击", () => this.invalidateProperties());
  private light?: Img;

  /** The server pushes the state by itself, so nothing is requested. */
  protected override readonly question = (take: (cube?: KillCube) => void, page: this) =>
    take.call(page, MyData.user.json.killCube);

  private get cubes(): KillCubeItem[] {
    const { cube1, cube2, cube3, cube4, cube5, cube6, cube7, cube8, cube9 } = this;
    return [cube1, cube2, cube3, cube4, cube5, cube6, cube7, cube8, cube9];
  }

  private get rules(): Rules | undefined {
    return ActivityService.instance.getDynamicActivityConfigById(ActivityType.ACTIVITY_212);
  }

  protected override createChildren(): void {
    this.tipsTxt.text = lang(28001);
    this.upperList.itemRenderer = this.lowerList.itemRenderer = KillCubeItemRender;
    this.dayItem.enableTips = false;
    for (const cube of this.cubes) cube.ui.on("touchTap", () => this.aimAt(cube), this);
    const next = () => this.aimAt(this.cubes.find((cube) => cube.isStanding) ?? this.cube1);
    this.shootBtn.on("touchTap", next, this);
    this.dayItem.ui.on("touchTap", this.onDailyReward, this);
    this.shopBtn.on("touchTap", () => UIUtils.openView(shop), this);
  }

  override onShow(): void {
    super.onShow();
    TimerManager.ins().doTimer(1000, 0, this.showWait, this);
  }

  override onHide(): void {
    super.onHide();
    TimerManager.ins().remove(this.showWait, this);
    // If the cube is still there, the shot was not sent to the server yet and costs nothing.
    this.careerFlagEffect = false;
    for (const cube of this.cubes) cube.blast.unload();
    this.endFlight();
    this.turn.leave();
  }

  // The present state

  protected override draw(state: KillCube): void {
    const { rules } = this;
    if (!rules || this.careerFlagEffect || this.turn.isBusy) return;
    this.drawDay(rules, state);
    this.drawShots(rules, state);
    this.cubes.forEach((cube, index) => cube.setData({ index: index + 1 }));
    const gifts = rules.gift[Math.min(state.round, rules.gift.length) - 1] ?? [];
    const rewards = gifts.flatMap((gift, index): CubeReward[] =>
      gift ? [{ itemData: ItemMgr.getItemDataListByDropList(gift.prize)[0]!, index: index + 1 }] : [],
    );
    this.upperList.data = rewards.filter(({ index }) => index <= rewardsInRow);
    this.lowerList.data = rewards.filter(({ index }) => index > rewardsInRow);
    this.showWait();
  }

  private drawDay({ common }: Rules, { dailyCostGold, dailyRewardCount }: KillCube): void {
    const [reward] = ItemMgr.getItemDataListByDrop(common.daily_drop);
    if (!reward) return;
    this.dayItem.data = { ...reward, count: dailyRewardCount };
    const { name, color: quality } = getItemConfig(reward.itemID)!;
    const color = Color.itemColor[quality - 1] ?? Color.white;
    this.dayTxt.text = lang(28002, common.daily_cost, color, `${name}*${reward.count}`);
    this.dayBar.max = common.daily_cost;
    this.dayBar.value = Math.min(dailyCostGold, common.daily_cost);
  }

  private drawShots({ times }: Rules, { count, accumulateCostGold: spent }: KillCube): void {
    const next = (times.find(({ score }) => score > spent) ?? times.at(-1))?.score ?? 0;
    this.shotItem.countTxt.text = `弹药 ${count}`;
    this.costTxt.setVar("cur", spent);
    this.costTxt.setVar("max", next);
  }

  /** Seconds until the first shot is allowed. */
  private get wait(): number {
    const { beginTime = 0 } = ActivityService.instance.getActivityById(ActivityType.ACTIVITY_212) ?? {};
    return getZeroHours(beginTime, (this.rules?.common.open_time ?? 1) - 1) - MyData.serverTime;
  }

  private showWait(): void {
    const { wait } = this;
    this.pages.shooting = wait > 0 ? "waits" : "open";
    if (wait > 0) this.waitTxt.text = DateUtils.getFormatBySecond(wait);
    this.dayRed.visible = wait <= 0 && (MyData.user.json.killCube?.dailyRewardCount ?? 0) > 0;
  }

  // Shooting

  private aimAt(cube: KillCubeItem): void {
    if (this.careerFlagEffect || this.turn.holdsUp()) return;
    const { ui } = cube;
    const { joint } = this.shotItem;
    const [x, y] = [joint.x - ui.x - ui.width / 2, joint.y - ui.y - ui.height / 2];
    this.shotItem.aim((Math.atan2(y, x) * 180) / Math.PI - 90);
    if (this.wait > 0) return TipsViewSystem.show("未开启射击");
    if (!MyData.user.json.killCube?.count) return TipsViewSystem.show("无射击次数！");
    if (!cube.isStanding) return;
    this.careerFlagEffect = true;
    this.shotItem.fire(() => {
      this.shotItem.rest();
      cube.explode(() => this.shoot(cube));
    });
  }

  private shoot(cube: KillCubeItem): void {
    this.careerFlagEffect = false;
    this.turn.begin((refused) => {
      const onShot = ({ params }: { params: Shot }) => this.onShot(cube, params);
      // The player also sees the reward if he has left the page meanwhile.
      const answer = {};
      EventMgr.once(GameEvent.ACTIVITY_KILLCUBE_SHOT, onShot, answer);
      ActivityService.instance.shootCube(this.cubes.indexOf(cube) + 1, () => {
        EventMgr.removeEvents(answer);
        refused();
      });
    });
  }

  private onShot(cube: KillCubeItem, { m_nAwardID: reward, jsonDrop }: Shot): void {
    this.turn.keep(() => openScreen(WindowType.GainitemView, jsonDrop));
    if (!this.isOnStage) return this.turn.end();
    const list = reward > rewardsInRow ? this.lowerList : this.upperList;
    const cells = list.data as readonly CubeReward[];
    const cell = list.cellAt(cells.findIndex(({ index }) => index === reward));
    if (cell) this.fly(cube.ui, cell, () => this.turn.end());
    else this.turn.end();
  }

  /** A light flies from a cube to its reward. */
  private fly(from: DisplayObject, to: DisplayObject, onEnd: () => void): void {
    const place = (one: DisplayObject) => {
      const { x, y } = one.toStage(one.width / 2, one.height / 2);
      return this.ui.fromStage(x, y);
    };
    const light = (this.light = this.ui.addChild(new Img(false)));
    const goal = place(to);
    light.anchorX = light.anchorY = 0.5;
    light.url = "ui_xmmf_dj_png";
    light.touchable = light.visible = false;
    light.setPosition(place(from).x, place(from).y);
    const wait = Mathf.randomRange(0, 500);
    const way = eases[Math.floor(Math.random() * eases.length)]!;
    tween(light)
      .wait(wait)
      .call(() => (light.visible = true))
      .to({ x: goal.x }, 500, way);
    tween(light)
      .wait(wait)
      .to({ y: goal.y }, 500)
      .call(() => {
        this.endFlight();
        onEnd();
      });
  }

  private endFlight(): void {
    const { light } = this;
    this.light = undefined;
    if (!light) return;
    stopTweens(light);
    light.dispose();
  }

  private onDailyReward(): void {
    if (this.wait > 0) TipsViewSystem.show("未开启领奖");
    else if (!MyData.user.json.killCube?.dailyRewardCount) TipsViewSystem.show("每日奖励次数不足");
    else ActivityService.instance.receiveCubeReward();
  }
}
register("ActivityKillCubeView", ActivityKillCubeView);
declare module "#shell/start/UserData.ts" {
  interface PlayerBlocks {
    killCube?: KillCube;
  }
}
