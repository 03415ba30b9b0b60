/*
 * Runs the page of the limited recruitment. onShow draws what is known and asks for the ranking;
 * its arrival dispatches LIMITRECRUIT_UPDATE, which runs updateView again. updateView fills the
 * hero, the player's counts, the score bar, the ranking and the remaining time, each from
 * ActivityService, so the page itself remembers just the hero it has loaded. Paid draws pass
 * through draw, which checks tickets and room before the service sends them.
 */
import type { LimitRecruitView as layout } from "#assets/ui/ActivityTimeView/LimitRecruitView.ts";
import { ActivityType } from "#declarations/activities.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ShopType } from "#declarations/shops.ts";
import { SkillItemRenderData } from "#declarations/SkillItemRenderData.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { SkillItemRender } from "#home/cells/SkillItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { hasHeroRoom } from "#home/tips/heroes.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { GameUtils } from "#home/widgets/GameUtils.ts";
import { HeroGraphRender } from "#home/widgets/HeroGraphRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import { amountOf } from "#services/money/accounts.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { R } from "#shell/ui/R.ts";
import { SkillConfig } from "#shell/util/SkillConfig.ts";
import { countDown } from "#shell/util/countDown.ts";
import { TimerUtils } from "#shell/util/TimerUtils.ts";
import { pageOf } from "#shell/windows/fromLayout.ts";
import { ActivityService } from "../ActivityService.ts";
import { LimitRecruitBoxItem } from "./LimitRecruitBoxItem.ts";
import { LimitRecruitRankTextItem } from "./LimitRecruitRankTextItem.ts";
import { drawsUntilCertain, type LimitedConf } from "./limitedRecruitment.ts";

const activity = ActivityType.LIMITRECRUIT;
const rules = 26;
const goldBars = 1001;
/**
 * These are the option numbers that sendRecruitLimitActivity sends to the server, not the numbers
 * of draws.
 */
const [once, tenTimes] = [1, 2];
/** The position of the mark for the score: at the top of the bar, and how far below that at its start. */
const bar = { top: 58, length: 338 };
const places = [0, 1, 2, 3] as const;

type Renders = "heroGraph" | "light" | `skillItem${(typeof places)[number]}`;
/**
 * The limited recruitment: the player draws for one hero. His score opens boxes and gives him a place in the ranking.
 */
export class LimitRecruitView extends pageOf<typeof layout, Renders>("ActivityTimeView/LimitRecruitView") {
  heroGraph = onChild(HeroGraphRender);
  light = onChild(DBGraphRender);
  skillItem0 = onChild(SkillItemRender);
  skillItem1 = onChild(SkillItemRender);
  skillItem2 = onChild(SkillItemRender);
  skillItem3 = onChild(SkillItemRender);
  /**
   * The hero now on show, 0 before the first. It spares reloading the same model and tells the
   * skill window whose skill was tapped.
   */
  private _heroId = 0;

  get money(): number[] {
    return [ActivityService.instance.getLimitItemId(), goldBars];
  }

  private get conf(): LimitedConf | undefined {
    return ActivityService.instance.getDynamicActivityConfigById(activity);
  }

  private get progress() {
    // Stands in until the server's data has come, so that the texts and the bar start from 0.
    const none = { activityScore: 0, activityTimes: 0, activityDayTimes: 0 };
    return ActivityService.instance.getLimityRecruitServerData() ?? none;
  }

  protected override createChildren(): void {
    this.score.rewardsList.itemRenderer = LimitRecruitBoxItem;
    this.rankList.itemRenderer = LimitRecruitRankTextItem;
    this.helpBtn.on("touchTap", () => openScreen(WindowType.HelpTipsView, rules), this);
    this.freeBtn.on("touchTap", () => ActivityService.instance.sendRecruitLimitActivity(once), this);
    this.singleBtn.on("touchTap", () => this.draw(once), this);
    this.continuousBtn.on("touchTap", () => this.draw(tenTimes), this);
    for (const place of places) {
      const cell = this[`skillItem${place}`];
      // The cell is passed and not its data, because the skills are filled in later; showSkill
      // reads them at the tap. Its type counts from 1, so skillItem0 sends 1.
      cell.ui.on("touchTap", () => this.showSkill(cell, place + 1), this);
    }
  }

  override onShow(): void {
    // The listener must be there before the ranking is requested below, as the answer is announced
    // through this event. onHide removes it again.
    EventMgr.addEventListener(GameEvent.LIMITRECRUIT_UPDATE, this.updateView, this);
    this.bg.url = "ui_di_xshd_xianshizhaomu_jpg";
    if (!this.conf) return;
    // Everything except the ranking is already known.
    this.updateView();
    ActivityService.instance.sendGetLimitRecruitRank();
  }

  override onHide(): void {
    EventMgr.removeEvents(this);
  }

  private updateView(): void {
    const { conf } = this;
    if (!conf) return this.showTime();
    // The bar fills from the bottom up, so the first four boxes are listed in reverse, with the
    // first one last. toReversed makes a new array and leaves the order in the configuration
    // alone, which setProgress relies on.
    this.score.rewardsList.data = conf.gift.slice(0, 4).toReversed();
    this.setHeroData(conf);
    this.setMyData(conf);
    this.setProgress(conf);
    // This has to follow setMyData: both write scoreTxt, and the score from the ranking is to
    // replace the one from the progress once it is there.
    this.setRankList();
    this.showTime();
  }

  // The hero

  private setHeroData({ common }: LimitedConf): void {
    const [hero] = ItemMgr.getItemDataListByDrop(common.special);
    const row = hero && JsonTableMgr.getByKey(ConfigType.hero, hero.itemID);
    // updateView runs on every update, so without this test the models would be loaded and their
    // animations restarted each time. An empty drop or an unknown hero leaves the page as it is.
    if (!row || row.id === this._heroId) return;
    this._heroId = row.id;
    this.heroName.text = row.name;
    this.iconJob.url = R.getCardRaceBigIconURL(row.race);
    this.light.load("ui_1_zm_dizuo_003");
    this.light.setAction("wait");
    this.heroGraph.load(row.dragonBones);
    this.heroGraph.setScale(1.3);
    const { activeSkill, passiveSkill1, passiveSkill2, passiveSkill3, normalSkill, star } = row;
    // A five-star hero without a third passive skill fills the fourth cell with a skill whose id
    // is built from his normal skill: normalSkill 123 gives 12342. Other heroes show
    // passiveSkill3, or an empty place.
    const isSixth = !passiveSkill3 && star === 5;
    const skills = [
      activeSkill,
      passiveSkill1,
      passiveSkill2,
      isSixth ? 100 * normalSkill + 42 : passiveSkill3,
    ];
    for (const place of places) this.updateSkill(this[`skillItem${place}`], skills[place]!);
  }

  private updateSkill(cell: SkillItemRender, id: number): void {
    const skill = id ? SkillConfig.getSkill(id) : undefined;
    // The id 0 is not looked up at all. The cell is hidden then, as it is for an id without a
    // skill.
    cell.ui.visible = Boolean(skill);
    if (skill) cell.data = new SkillItemRenderData(id, Number(skill.skillLv), skill.icon);
  }

  private showSkill({ data }: SkillItemRender, type: number): void {
    openScreen(WindowType.SkillTipsView, { skillID: data?.id ?? 0, heroID: this._heroId, type });
  }

  // The player

  private setMyData({ common }: LimitedConf): void {
    const { activityScore, activityTimes, activityDayTimes } = this.progress;
    this.scoreTxt.text = lang(4501, activityScore);
    this.score.progTxt.text = String(activityScore);
    // Page 0 offers the free draw while today's draws are below freetimes; page 1 is for paid
    // draws.
    this.ui.getController("free").selectedIndex = activityDayTimes < common.freetimes ? 0 : 1;
    const icon = R.getMoneyIcon(ActivityService.instance.getLimitItemId()) ?? "";
    this.singleBtn.icon = this.continuousBtn.icon = icon;
    this.singleBtn.cost.text = "1";
    this.continuousBtn.cost.text = "10";
    const left = drawsUntilCertain(activityTimes, common.times1dropgroup.length);
    // When no draws are left until the certain one, a text takes the place of the number 0.
    this.countText.setVar("count", left ? String(left) : lang(20_144));
  }

  private setProgress({ gift }: LimitedConf): void {
    const needed = gift.map(({ score }) => score);
    const share = GameUtils.getBoxProgressPercent(needed, this.progress.activityScore);
    // The share can exceed 1 once the score has passed the last box, so both the bar and the mark
    // are capped.
    this.score.progBar.value = Math.min(100 * share, 100);
    // The y axis points down, so a higher score means a smaller y: a share of 0 gives 396, 0.5
    // gives 227 and 1 gives 58.
    this.score.barImg.y = bar.top + bar.length * (1 - Math.min(share, 1));
    this.score.progTxt.y = this.score.barImg.y;
  }

  private setRankList(): void {
    const service = ActivityService.instance;
    // Until the first answer the ranking is left alone, and scoreTxt keeps the score from the
    // progress.
    if (!service.limitRecruitRankData) return;
    // getLimitRankList also works out myLimitRank, so it has to run before that is read below.
    this.rankList.data = service.getLimitRankList();
    const { myLimitRank: rank } = service;
    this.rankTxt.text = rank ? String(rank) : "";
    this.myRankTxt.text = lang(rank ? 4502 : 4503);
    this.scoreTxt.text = lang(4501, service.limitRecruitRankData.m_nMyScore);
  }

  private showTime(): void {
    const left = ActivityService.instance.getActivityLeftTime(activity);
    // A finished activity has no time to count down, so the player is told and the timer on the
    // text is removed.
    if (left > 0) return countDown(this.timeTxt, { seconds: left, format: "wholeDays" });
    TipsViewSystem.show(lang(416));
    TimerUtils.removeTime(this.timeTxt);
  }

  // Draws

  private draw(option: number): void {
    const service = ActivityService.instance;
    const isTen = option === tenTimes;
    const { cost, cost10 } = this.conf?.common ?? {};
    // The amount is the third value of the first cost entry; without one, ten draws cost 10 and a
    // single one costs 1.
    const price = isTen ? (cost10?.[0]?.[2] ?? 10) : (cost?.[0]?.[2] ?? 1);
    const ticket = service.getLimitItemId();
    // With 7 tickets and a price of 10, the window for buying tickets opens and nothing is sent.
    // The player has to tap again after buying.
    if (Number(amountOf(ticket)) < price)
      return openScreen(WindowType.ShopBuyTipView, ticket, ShopType.VIRTUAL_SHOP, 0);
    // There must be room for as many heroes as the draw can bring, so ten draws need ten free
    // places even if some cards turn out to be something else.
    if (hasHeroRoom(isTen ? 10 : 1)) service.sendRecruitLimitActivity(option);
  }
}
register("LimitRecruitView", LimitRecruitView);
