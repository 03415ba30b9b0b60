/*
 * Shows the heroes a player can earn by three tasks, with a button for each task and a last button
 * for the hero of all of them. onLoad draws the large hero, the countdown and the state of the
 * tasks, and then connects the taps. A tap on a task takes its reward if it is ready and otherwise
 * leads to the place where it can be finished. After a reward is taken, updateConditionInfo draws
 * the tasks again; taking the last one reports the end of the activity and closes the window.
 */
import type { ActivityTimeRecruitmentView as layout } from "#assets/ui/ActivityTimeRecruitment/ActivityTimeRecruitmentView.ts";
import { ActivityType } from "#declarations/activities.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ShowItemType } from "#declarations/items.ts";
import { SkillItemRenderData } from "#declarations/SkillItemRenderData.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { HeroStarRender } from "#home/cells/HeroStarRender.ts";
import { ShowItemBaseRender } from "#home/cells/ShowItemBaseRender.ts";
import { SkillItemRender } from "#home/cells/SkillItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { hasHeroRoom } from "#home/tips/heroes.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { GameUtils } from "#home/widgets/GameUtils.ts";
import { HeroGraphRender } from "#home/widgets/HeroGraphRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { Commander } from "#shell/start/Commander.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { R } from "#shell/ui/R.ts";
import { SkillConfig } from "#shell/util/SkillConfig.ts";
import { countDown } from "#shell/util/countDown.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import {
  areAllOffered,
  dotOf,
  isReady,
  isTaken,
  last,
  lightHeroes,
  type Task,
  tasks,
} from "./firstHeroes.ts";

/**
 * This is the key of the row in activityCreateRoleHero. The countdown does not use it, but the
 * time field of that row.
 */
const duration = 259_200;
const { HERORECRUIT: activity, MONTHLYCARD: monthlyCard } = ActivityType;

type Renders = "graphHero" | "light" | `hero${Task}` | `skillItem${0 | 1 | 2 | 3}`;
/** The player gets a hero for each of three tasks of the first days, and a fourth one for all of them. */
export class ActivityTimeRecruitmentView extends windowOf<typeof layout, Renders>(
  "ActivityTimeRecruitment/ActivityTimeRecruitmentView",
  "DIALOG",
) {
  graphHero = onChild(HeroGraphRender);
  light = onChild(DBGraphRender);
  hero1 = onChild(ShowItemBaseRender);
  hero2 = onChild(ShowItemBaseRender);
  hero3 = onChild(ShowItemBaseRender);
  skillItem0 = onChild(SkillItemRender);
  skillItem1 = onChild(SkillItemRender);
  skillItem2 = onChild(SkillItemRender);
  skillItem3 = onChild(SkillItemRender);

  /**
   * Nearly everything in the window reads this row, so a table without it would break the window
   * on opening.
   */
  private get plan() {
    return JsonTableMgr.getByKey(ConfigType.activityCreateRoleHero, duration)!;
  }

  /** The hero that is shown large: the one for all tasks, or the last one that can be taken. */
  private get featured(): number {
    return areAllOffered() ? this.plan.heroID : this.plan.heroID2;
  }

  override addRed(): void {
    // The buttons and the dots are matched by task number, so btnAct1 to btnAct3 must keep their
    // names in the layout.
    for (const task of tasks) RedMgr.register(dotOf(task), this[`btnAct${task}`], this);
    RedMgr.register(dotOf(last), this.btnRecive, this);
  }

  override onLoad(): void {
    this.btnRecive.title = lang(1155);
    this.btnTxt.title = lang(1148);
    this.tipsTxt.text = lang(1149);
    this.updateCard();
    this.updateActivityTime();
    this.updateConditionInfo();
    for (const task of tasks) {
      const { ui } = this[`hero${task}`];
      this.addClickListener(this[`btnAct${task}`], () => this.click_Act(task));
      this.addClickListener(ui, () => showHero(this.plan[`heroID${task}`]));
    }
    // The featured hero is worked out at the tap and not when the handler is added, so the detail
    // page follows the rewards offered at that moment.
    for (const button of [this.btnTip, this.btnTxt])
      this.addClickListener(button, () => showHero(this.featured));
    this.addClickListener(this.btnRecive, this.click_recive);
    this.addClickListener(this.graphHero.ui, () => this.graphHero.setAction("atk", 1));
    // The tasks are also drawn again when this event reports a result, not just after the window's
    // own requests.
    this.on(GameEvent.getHeroActivityResult, this.updateConditionInfo);
  }

  private updateCard(): void {
    const hero = JsonTableMgr.getByKey(ConfigType.hero, this.featured)!;
    this.imgcamp.url = R.getCardRaceBigIconURL(hero.race);
    this.heroName.text = hero.name;
    this.starList.itemRenderer = HeroStarRender;
    this.starList.data = GameUtils.parseStarList(hero.star) ?? [];
    this.light.load("ui_1_zm_dizuo_001");
    this.light.setAction("wait");
    this.light.setScale(0.6);
    this.graphHero.load(hero.dragonBones);
    this.graphHero.setScale(0.95);
    this.graphHero.setDirection(1);
    const { activeSkill, passiveSkill1, passiveSkill2, passiveSkill3 } = hero;
    // The position in this list decides the cell: the active skill goes to skillItem0, the passive
    // ones to skillItem1 to skillItem3.
    [activeSkill, passiveSkill1, passiveSkill2, passiveSkill3].forEach((id, place) =>
      this.showSkill(this[`skillItem${place as 0 | 1 | 2 | 3}`], id),
    );
  }

  private showSkill(cell: SkillItemRender, id: number): void {
    const skill = SkillConfig.getSkill(id);
    // A hero can have fewer than four skills. An id without a skill hides its cell, which then
    // gets neither data nor a tap handler.
    cell.ui.visible = Boolean(skill);
    if (!skill) return;
    cell.data = new SkillItemRenderData(id, Number(skill.skillLv), skill.icon);
    // updateCard runs once, from onLoad, so a cell gets this handler once. Calling it again for a
    // new hero would add a handler for the new skill beside the old one.
    this.addClickListener(cell.ui, () => openScreen(WindowType.SkillTipsView, { skillID: id }));
  }

  private updateActivityTime(): void {
    countDown(this.timeTxt, {
      seconds: MyData.user.genTime + this.plan.time - MyData.serverTime,
      format: "days",
      onEnd: () => (this.timeTxt.text = ""),
    });
  }

  private updateConditionInfo(): void {
    const { barrierID } = MyData.user;
    this.pages.offer = areAllOffered() ? "all" : "two";
    // The stage in barrierID itself does not count yet: with barrierID 8 and con1 10 the text is
    // built from 7 and 10.
    this.conditionTxt1.text = `${lang(1151, barrierID - 1)}/${this.plan.con1}`;
    this.conditionTxt2.text = lang(1152);
    this.conditionTxt3.text = lang(1153);
    for (const task of tasks) {
      // Page 1 of these controllers marks a reward that has been taken, page 0 one that has not.
      this.ui.getController(`recive${task}`)!.selectedIndex = isTaken(task) ? 1 : 0;
      // The title tells what a tap will do, so it must follow the same isReady test as click_Act.
      this[`btnAct${task}`].title = isReady(task) ? lang(1155) : this.wayTo(task);
      this[`hero${task}`].data = {
        type: ShowItemType.ItemType_3,
        itemID: this.plan[`heroID${task}`],
        count: 1,
      };
    }
    const isLast = isReady(last);
    this.btnRecive.visible = isLast;
    // The last button and the hints share the space: the group and the tip are hidden exactly when
    // the last reward is ready.
    this.receiveGroup.visible = this.tipsTxt.visible = !isLast;
    lightHeroes();
  }

  private wayTo(task: Task): string {
    // The second task shows its progress in days, such as "1/2" after one login day of two; the
    // other two show a fixed text.
    return { 1: lang(14_011), 2: `${MyData.user.loginDays}/${this.plan.con2}`, 3: lang(1156) }[task];
  }

  private click_Act(task: Task): void {
    if (isReady(task)) return this.take(task, this.updateConditionInfo);
    // Waiting for another login day has no screen to go to, so the window stays open and tells how
    // many days are missing: con2 3 and loginDays 1 give 2.
    if (task === 2) return TipsViewSystem.show(lang(1154, this.plan.con2 - MyData.user.loginDays));
    this.close();
    if (task === 1) openScreen(WindowType.ExplorationView);
    else Commander.execute(JsonTableMgr.getByKey(ConfigType.iconInfo, monthlyCard)!.click);
  }

  private click_recive(): void {
    if (isReady(last)) this.take(last, this.endActivity);
  }

  private take(reward: number, onTaken: () => void): void {
    // Nothing is sent unless there is room for one more hero. The window is handed over with
    // onTaken, because the callers pass plain methods that need it as their this.
    if (hasHeroRoom(1)) net.getHeroActivityReward(reward, onTaken, this);
  }

  private endActivity(): void {
    const record = serviceNamed("ActivityService").getActivityById(activity);
    // The event carries the position of the activity, which is known only from its record. Without
    // a record the window just closes.
    if (record) EventMgr.dispatch(GameEvent.ACTIVITY_END, { id: activity, position: record.position });
    this.close();
  }
}
register("ActivityTimeRecruitmentView", ActivityTimeRecruitmentView);

/**
 * The constant stands below the class that uses it. That works because the view calls it from tap
 * handlers, long after the module has been evaluated. The id is null because the hero shown is a
 * definition and not one the player owns.
 */
const showHero = (defId: number) =>
  openScreen(WindowType.NewHeroDetailView, { id: null, defId, isBag: false });
