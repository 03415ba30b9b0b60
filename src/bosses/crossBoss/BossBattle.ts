/*
 * Draws the state of the running battle and passes the player's taps on. Callers hand in the
 * round, the ranking, the reward and the player's own record, which are kept here. A timer,
 * started by `show` and stopped by `hide`, compares the stored times with the server clock each
 * second and sets countdowns, buttons and the page from them. The command buttons don't change the
 * record themselves, so their effect shows only once `takeOwn` receives new values.
 */
import type {
  BossBattle as layout,
  CrossRankTextItem as lineLayout,
} from "#assets/ui/CrossBoss/CrossBossMainView.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { COPY_TYPE } from "#declarations/sharedWorlds.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import { ignoreSecondTap } from "#engine/touch.ts";
import { stopTweens, tween } from "#engine/Tween.ts";
import { kindOf, type ShownItem } from "#home/cells/showItems.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf, renderOf } from "#kit/renders/fromLayout.ts";
import { BagData } from "#services/items/BagData.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { R } from "#shell/ui/R.ts";
import { DateFormats } from "#shell/util/DateFormats.ts";
import { overLength } from "#shell/util/numberTexts.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { config, CrossBossService, Deed } from "./CrossBossService.ts";

/**
 * A line carries no place of its own: `showRanking` derives it from the order of the lines, so
 * they must arrive sorted.
 */
export interface RankLine {
  playerID: number;
  nickName: string;
  hurtTotal: number;
  /** The chance to win the great reward, in percent. */
  rate?: number;
}

/** What the player has done in the battle. Times are in seconds. */
interface OwnRecord {
  rank: number;
  /**
   * The server time from which the player can fight again. Zero, or a time that has passed, means
   * ready.
   */
  nextTime: number;
  hurtTotal: number;
  oneHurtMax: number;
  inspire: number;
  resurgence: number;
  /**
   * The server time at which each skill is ready again, by the number of the skill. A missing
   * entry means ready.
   */
  skillTime?: Readonly<Record<number, number>>;
}

/**
 * Every round starts from this same object, so it must never be changed in place.
 */
const newcomer: OwnRecord = {
  rank: 1,
  nextTime: 0,
  hurtTotal: 0,
  oneHurtMax: 0,
  inspire: 0,
  resurgence: 0,
};

const service = () => CrossBossService.instance;
const [own, others] = [0x00dc46, 0xffffff];
const longestName = 3;
const rules = 59;
const ownReports = 5;
const worldChat = 2;
const clock = 3;
const countTime = 200;

/**
 * Serves both as a line of the list and as the player's own line, which is why the place is part
 * of the data.
 */
class CrossRankTextItem extends cellOf<typeof lineLayout, RankLine & { rank: number }>() {
  protected override dataChanged(): void {
    const { data } = this;
    if (!data) return;
    const { rank, nickName, hurtTotal, rate = 0, playerID } = data;
    // Spreading splits the name by code points, so a character made of two UTF-16 units isn't cut
    // in half. A name of four characters shows its first three and dots, and one of three stays
    // whole.
    const letters = [...nickName];
    this.rankText.text = String(rank);
    this.nameText.text =
      letters.length > longestName ? `${letters.slice(0, longestName).join("")}...` : nickName;
    this.scoreText.text = overLength(hurtTotal);
    this.giftText.text = `${rate}%`;
    this.rankText.color = this.nameText.color = playerID === MyData.user.id ? own : others;
  }
}

/**
 * The parts of the screen around the battle: the ranking, the pool of gold bars, and the buttons for the player's
 * commands.
 */
export class BossBattle extends renderOf<typeof layout, "myRankItem" | "giftIcon">() {
  myRankItem = onChild(CrossRankTextItem);
  giftIcon = onChild(ShowItemRender);
  private own: OwnRecord = newcomer;
  private shownPool = 0;
  /** The time at which the round ends. */
  private endTime = 0;
  /**
   * Until `show` hands in the real check, the player counts as not reviving.
   */
  private isReviving: () => boolean = () => false;
  private greatReward: readonly ShownItem[] = [];

  protected override createChildren(): void {
    this.rankList.itemRenderer = CrossRankTextItem;
    const { guwuBtn, skill1Btn, skill2Btn } = this;
    Object.assign(guwuBtn, { title: "鼓舞", icon: "ui://CrossBoss/cheer" });
    const skills = JsonTableMgr.getList(ConfigType.crossBossCommandSkill) ?? [];
    // The buttons take the first two rows of the table by position, so it must have at least two.
    for (const [index, button] of [skill1Btn, skill2Btn].entries()) {
      const { id, name, icon } = skills[index]!;
      Object.assign(button, { title: name, icon });
      button.on("touchTap", () => service().sendOptCrossBoss(Deed.skill, id), this);
    }
    this.reliveBtn.icon = R.getMoneyIcon(MoneyType.DIADOM) ?? "";
    for (const control of [this.selectBtn, this.selectLoader])
      control.on("touchTap", () => this.foldRanking(control), this);
    guwuBtn.on("touchTap", this.cheer, this);
    this.btnBattle.on("touchTap", this.attack, this);
    this.reliveBtn.on("touchTap", () => service().sendOptCrossBoss(Deed.revive), this);
    this.chatBtn.on("touchTap", () => openScreen(WindowType.ChatView, worldChat), this);
    this.reportBtn.on("touchTap", () => service().sendGetReport(COPY_TYPE.CROSS_BOSS, ownReports), this);
    this.helpBtn.on("touchTap", () => openScreen("HelpTipsView", rules), this);
    // The cell's own tips are off because a tap opens the window with the great reward instead.
    this.giftIcon.enableTips = false;
    this.giftIcon.ui.on("touchTap", () => openScreen("CrossBossBigRewardView", this.greatReward), this);
  }

  /** The number of gold bars in the pool while it is counting up. */
  get pool(): number {
    return this.shownPool;
  }
  /**
   * The tween writes here at each step. The fraction is kept for the count and cut off only in the
   * text, so 1234.7 shows as 1234.
   */
  set pool(value: number) {
    this.shownPool = value;
    this.rewardText.setVar("count", Math.trunc(value));
  }

  /** `isReviving` returns whether the player's figure is on its way back to the battle. */
  show(isReviving: () => boolean): void {
    this.isReviving = isReviving;
    TimerManager.ins().doTimer(1000, 0, this.tick, this);
    // The timer first fires after a second, so this call keeps old texts from showing until then.
    this.tick();
  }

  /**
   * Must name the same method and owner as `show` did, or the timer would go on. Stopping the
   * tween leaves the pool at the number reached so far.
   */
  hide(): void {
    TimerManager.ins().remove(this.tick, this);
    stopTweens(this);
  }

  /** Clears the player's results for a new round. */
  beginRound(): void {
    this.own = newcomer;
    // The line stays hidden until a ranking contains the player.
    this.myRankItem.ui.visible = false;
  }

  takeOwn(record: Partial<OwnRecord>): void {
    // Fields that are missing in the record keep their values, while `skillTime` is replaced as a
    // whole. The copy also protects `newcomer`.
    this.own = { ...this.own, ...record };
    this.tick();
  }

  showCopy({
    reward,
    leftTime,
    rank,
  }: {
    reward: number;
    leftTime: number;
    rank?: readonly RankLine[];
  }): void {
    // Turns the remaining time into a fixed moment, so that late ticks cause no drift. With 300
    // seconds left at server time 1000, the end is 1300, and at 1060 the screen shows 240.
    this.endTime = MyData.serverTime + leftTime;
    // An earlier count must stop first, or two tweens would write the pool at once. The new one
    // starts from the number now shown.
    stopTweens(this);
    tween<BossBattle>(this).to({ pool: reward }, countTime);
    if (rank) this.showRanking(rank);
    this.tick();
  }

  showRanking(lines: readonly RankLine[]): void {
    const ranked = lines.map((line, index) => ({ ...line, rank: index + 1 }));
    this.rankList.data = ranked;
    const mine = ranked.find(({ playerID }) => playerID === MyData.user.id);
    // A player who isn't in the ranking keeps the line as it was, hidden or with the last known
    // place.
    if (!mine) return;
    this.myRankItem.data = mine;
    this.myRankItem.ui.visible = true;
  }

  showReward(items: readonly ShownItem[]): void {
    this.greatReward = items;
    const [best] = items;
    // An empty list clears what the reward window gets, but leaves the icon and its name.
    if (!best) return;
    this.giftIcon.data = best;
    this.giftNameTxt.text = BagData.inst().GetNameByTYPEandID(kindOf(best.type), best.itemID);
  }

  // Updates every second

  private tick(): void {
    const { serverTime } = MyData;
    const { own } = this;
    const left = this.endTime - serverTime;
    this.TimeText.text = left > 0 ? DateFormats.getFormatBySecond(left, clock) : "";
    // Cheering stays possible while the table has a row for the next level. At level 2, for
    // example, row 3 must exist.
    const step = JsonTableMgr.getByKey(ConfigType.crossBossFighting, own.inspire + 1);
    this.guwuBtn.enabled = step !== undefined;
    const reached = JsonTableMgr.getByKey(ConfigType.crossBossFighting, own.inspire);
    this.guwuAttrText.text = reached?.desc ?? "";
    this.attrPlate.visible = reached !== undefined;
    this.coolDown(this.skill1Btn, (own.skillTime?.[1] ?? 0) - serverTime);
    this.coolDown(this.skill2Btn, (own.skillTime?.[2] ?? 0) - serverTime);
    const rest = own.nextTime - serverTime;
    this.pages.state = rest > 0 ? "down" : "ready";
    // The texts below concern only a player who is down, so they are left alone otherwise.
    if (rest <= 0) return;
    this.reLiveTimeText.text = `${DateFormats.getFormatBySecond(rest, clock)}后复活`;
    const prices: number[] = CommonConfig.getData(Enumcommon.ID_50900);
    // The price depends on the number of revivals so far, and the last one holds for all further
    // ones. With prices 10, 20 and 50, one revival gives 20 and five give 50.
    this.reliveBtn.title = String(prices[own.resurgence] ?? prices.at(-1));
  }

  private foldRanking(tapped: DisplayObject): void {
    this.pages.rank = this.pages.rank === "shown" ? "folded" : "shown";
    // Without this, a double tap would fold the ranking and unfold it at once.
    ignoreSecondTap(tapped);
  }

  private coolDown(button: BossBattle["skill1Btn"], left: number): void {
    button.enabled = left <= 0;
    button.timeText.text = left > 0 ? DateFormats.getFormatBySecond(left, clock) : "";
  }

  // Commands of the player

  private cheer(): void {
    // Players who skip the hints cheer at once; the others first see a window for the next level.
    if (service().isSkipTips) service().sendOptCrossBoss(Deed.inspire);
    else openScreen("CrossBossTipView", this.own.inspire + 1);
  }

  private attack(): void {
    if (this.isReviving()) return TipsViewSystem.show("正在复活中");
    // Days count from 1 and the list from 0, so day 5 takes index 4. Without battle data the index
    // is -1, no group is found and nothing happens.
    const group = config().battleId[(service().crossBoss_info?.week_day ?? 0) - 1];
    if (group) serviceNamed("FightService").crossBossFight(group);
  }

  protected override onUIRemoved(): void {
    super.onUIRemoved();
    // Also covers a removal without a call of `hide`; otherwise the timer would keep updating a
    // removed screen.
    this.hide();
  }
}
