/*
 * A page lets the player choose a boss and a difficulty, shows the model and rewards of that pair,
 * and starts fights against it. Each update of the activity redraws everything from the current
 * record, keeping the chosen boss but moving on to the next difficulty that is not passed. The
 * boss and difficulty together give the target row, on which the rewards, the model and the fight
 * request depend. Below, boxes and a progress bar show the rewards for the total number of fights.
 */
import type { ActivChallenge as layout, ChallengeButton } from "#assets/ui/ActivityGroup/bossChallenge.ts";
import { ChallengeAward } from "#declarations/activities.ts";
import { register } from "#declarations/classes.ts";
import { Color } from "#declarations/Color.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ShowItemType } from "#declarations/items.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { HeroGraphRender } from "#home/widgets/HeroGraphRender.ts";
import { MoneyCostLabel } from "#home/widgets/MoneyCostLabel.ts";
import { onChild } from "#kit/renders/binding.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { BagService } from "#services/items/BagService.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { type Event, EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { R } from "#shell/ui/R.ts";
import { Shortage } from "#shell/ui/UIUtils.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { activityPageOf } from "../pages/ActivityPage.ts";
import { ActiveBossItem, type BossTap, bossTapped } from "./ActiveBossItem.ts";
import { ActiveBoxItemRender, type FightBox } from "./ActiveBoxItemRender.ts";
import { askChallenge, type Challenge, ofStage, presentChallenge } from "./stage.ts";

const help = 402;
/**
 * The position in this list is the difficulty, and also the distance of its row id from the boss's
 * first row.
 */
const difficulties = ["easy", "normal", "hard", "hell", "endless"] as const;
const bossPlaces = [0, 1, 2] as const;
/** In milliseconds: the time between two skills that the boss shows. */
const pause = 10_000;
const attacks = ["attack_1", "attack_2"] as const;
const size = 1.2;

/** Starts a fight. When the free fights of the day are used up, it costs gold bars. */
class FightButton extends renderOf<typeof ChallengeButton, "price">() {
  price = onChild(MoneyCostLabel);

  /**
   * Zero bars means a free fight. The label keeps the amount, and canPay later reads it from
   * there, so the price must be shown before the button is tapped.
   */
  showPrice(bars: number): void {
    this.pages.c1 = bars ? "paid" : "free";
    this.price.setItemData([ShowItemType.ItemType_1, MoneyType.DIADOM, bars]);
  }

  canPay(): boolean {
    return BagService.instance.checkEnough(MoneyType.DIADOM, this.price.value, true, Shortage.tell);
  }
}

type Row = TableRow<"activity402">;
type Renders = "comMode" | "btnFight" | "bossItem1" | "bossItem2" | "bossItem3";

/** The boss challenge: three bosses with five difficulties each, and a limited number of fights a day. */
export class ActivChallenge extends activityPageOf<typeof layout, Challenge, Renders>(
  "ActivityGroup/ActivChallenge",
) {
  comMode = onChild(HeroGraphRender);
  bossItem1 = onChild(ActiveBossItem);
  bossItem2 = onChild(ActiveBossItem);
  bossItem3 = onChild(ActiveBossItem);
  btnFight = onChild(FightButton);
  protected override readonly question = askChallenge;
  /** The first row of the chosen boss, and the chosen difficulty. */
  private boss?: Row;
  /**
   * Counted from 0, as in the list of difficulties.
   */
  private difficulty = 0;

  protected override createChildren(): void {
    this.attackList.itemRenderer = ActiveBoxItemRender;
    this.rewardCom.rewardList.itemRenderer = ShowItemRender;
    this.btnRank.on("touchTap", () => openScreen("ActivChallengeRank"), this);
    this.btnHelp.on("touchTap", () => openScreen(WindowType.HelpTipsView, help), this);
    this.btnFight.ui.on("touchTap", this.clickFight, this);
    this.ui.getController("btnXZ").on("changed", this.goXZ, this);
  }

  override onShow(): void {
    // Forgetting the boss makes each new showing start with the first one; redraws in between keep
    // the choice.
    this.boss = undefined;
    EventMgr.addEventListener(GameEvent.UPDATEACTIVITY402INFO, this.invalidateProperties, this);
    EventMgr.addEventListener(bossTapped, this.clickXZBOSS, this);
    super.onShow();
  }

  override onHide(): void {
    super.onHide();
    // Stops the timer for the boss's skills, which would otherwise go on for a hidden page.
    TimerManager.ins().removeAll(this);
  }

  protected override draw(): void {
    const record = presentChallenge()!;
    const { stageId, integral, rankId } = record;
    const rows = ofStage("activity402", stageId);
    // The boss is looked up again by id, because the record may now name another stage; if he is
    // not in it, the first row is taken.
    this.boss = rows.find(({ id }) => id === this.boss?.id) ?? rows[0]!;
    this.showBosses(rows);
    this.myScoreTxt.setVar("v", integral);
    this.myRankTxt.setVar("v", rankId > 0 ? rankId : "未上榜");
    this.showFights(record);
    this.updateActivityBox(record);
  }

  // Boss and difficulty

  private showBosses(rows: readonly Row[]): void {
    for (const place of bossPlaces) {
      // The rows must be sorted by boss and then by difficulty, five to a boss: the third boss
      // begins at row 2 * 5 = 10.
      const row = rows[place * difficulties.length]!;
      this[`bossItem${place + 1}` as "bossItem1"].setData(row, this.boss!.id, place + 1);
    }
    const passed = presentChallenge()!.passId;
    // The ids of a boss's rows must be consecutive: if the first is 101, the hard difficulty at
    // level 2 is 103.
    const isPassed = (level: number) => passed.includes(this.boss!.id + level);
    difficulties.forEach((_, level) => {
      // The first difficulty is always open, and each other one opens when the one before it is
      // passed.
      const isOpen = level === 0 || isPassed(level - 1);
      this[`difficulty${level}` as "difficulty0"].pages.lock = isOpen ? "open" : "locked";
    });
    // If all difficulties are passed, it begins again with the first.
    const next = difficulties.findIndex((_, level) => !isPassed(level));
    // With the first two passed, this chooses level 2. It also runs on redraws, so a difficulty
    // picked by hand lasts until the next one.
    this.choose(Math.max(0, next));
  }

  private clickXZBOSS({ params }: Event<BossTap>): void {
    // The event carries the boss's first row, which the sums of id and difficulty depend on.
    this.boss = params.info;
    this.showBosses(ofStage("activity402", params.info.stageId));
  }

  private get target(): Row {
    return JsonTableMgr.getByKey(ConfigType.activity402, this.boss!.id + this.difficulty)!;
  }

  /**
   * The controller has already switched when this is called, so a locked choice has to be taken
   * back.
   */
  private goXZ(): void {
    const wanted = this.ui.getController("btnXZ").selectedIndex;
    // For the first difficulty this row belongs to no earlier level of the boss and may not exist,
    // so the test for 0 below must come before its id is read.
    const before = JsonTableMgr.getByKey(ConfigType.activity402, this.boss!.id + wanted - 1)!;
    if (wanted === 0 || presentChallenge()!.passId.includes(before.id)) return this.choose(wanted);
    // Set silently, so that going back does not call this method again.
    this.ui.getController("btnXZ").setSilently(this.difficulty);
    TipsViewSystem.show(`请您先通关${before.diffcult}难度`);
  }

  private choose(difficulty: number): void {
    // Must be set first, because the target row used below is derived from it.
    this.difficulty = difficulty;
    this.ui.getController("btnXZ").setSilently(difficulty);
    this.rewardCom.rewardList.data = readDropText(this.target.passAward);
    this.updateBossMode();
  }

  private updateBossMode(): void {
    // The model joins two keys with an underscore: "12_5" gives card 12 and star row 5.
    const [cardId, starId] = this.target.model.split("_").map(Number);
    const card = JsonTableMgr.getByKey(ConfigType.card, cardId!);
    const star = JsonTableMgr.getByKey(ConfigType.cardStar, starId!);
    // If either row is missing, the boss shown before stays in place.
    if (!card || !star) return;
    this.comMode.load(star.skeleton);
    this.comMode.setScale(size);
    this.comMode.setAction("attack_2", 1);
    TimerManager.ins().doTimer(pause, 0, this.on_modeTick, this);
    this.imgBossCamp.url = R.getCardRaceBigIconURL(card.camp);
    this.lblBossName.text = card.name;
    this.lblBossName.color = Color.heroColor[star.star]!;
  }

  private on_modeTick(): void {
    this.comMode.setAction(attacks[Math.floor(attacks.length * Math.random())]!, 1);
  }

  // Fights

  private showFights({ stageId, fightNum }: Challenge): void {
    const { deilyNum, buyNum, buyCost } = JsonTableMgr.getByKey(ConfigType.activity402Base, stageId)!;
    const prices = readDropText(buyCost);
    // Negative while free fights are left. With 3 free fights a day, 1 fight gives -2, so 2 are
    // left; after 4 fights 1 is bought, and with 5 for sale 4 remain.
    const bought = fightNum - deilyNum;
    const isFree = bought < 0;
    const left = isFree ? -bought : buyNum - bought;
    this.leftTxt.text = `${isFree ? "剩余挑战次数:" : "剩余购买次数:"}${left}`;
    // Each further fight has its own price, taken by the number already bought; beyond the end of
    // the list the last price holds.
    this.btnFight.showPrice(isFree ? 0 : (prices[bought] ?? prices.at(-1)!).count);
    this.btnFight.ui.enabled = left > 0;
  }

  private clickFight(): void {
    if (!this.btnFight.canPay()) return;
    serviceNamed("FightService").activityFight_402(this.target.id);
  }

  private updateActivityBox({ stageId, allFightNum, getAwardIds }: Challenge): void {
    // The same table also holds the rewards for ranks, which the ranking window reads.
    const boxes = ofStage("activity402Award", stageId).filter(({ type }) => type === ChallengeAward.fights);
    this.attackList.data = boxes.map(({ id, params, award }): FightBox => ({
      id,
      award,
      cur: allFightNum,
      max: params,
      isGet: getAwardIds.includes(id),
    }));
    // The last box sets the full length of the bar, so the boxes must be in ascending order and
    // there must be at least one.
    this.progress.max = boxes.at(-1)!.params;
    // Fights beyond the last box do not overfill the bar: 60 fights with a maximum of 50 show as
    // 50.
    this.progress.value = Math.min(allFightNum, this.progress.max);
  }
}
register("ActivChallenge", ActivChallenge);
