/*
 * Shows one boss of the week at a time, lets the player leaf through the others and starts
 * challenges against today's. A choice of boss or new info from the service only marks the model
 * or the state as outdated, and commitProperties() then redraws the marked parts. While the page
 * is visible, timers fetch the boss info, move the boss and count down to midnight. onHide() ends
 * the timers and listeners and forgets the chosen boss, so the next visit begins with today's.
 */
import type { SoldierAssaultView as layout } from "#assets/ui/ActivityWonderfulView/worldBoss.ts";
import { register } from "#declarations/classes.ts";
import { Color } from "#declarations/Color.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { midnight, secondsUntil } from "#declarations/days.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ClientSettingType } from "#declarations/player.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { showResources } from "#home/bars/showResources.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { HeroGraphRender } from "#home/widgets/HeroGraphRender.ts";
import { MoneyCostBar } from "#home/widgets/MoneyCostBar.ts";
import { MoneyCostLabel } from "#home/widgets/MoneyCostLabel.ts";
import { onChild } from "#kit/renders/binding.ts";
import type { Flags } from "#kit/renders/FairyRender.ts";
import { renderOf } from "#kit/renders/fromLayout.ts";
import { BagService } from "#services/items/BagService.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { R } from "#shell/ui/R.ts";
import { Shortage, UIUtils } from "#shell/ui/UIUtils.ts";
import { DateFormats } from "#shell/util/DateFormats.ts";
import { overLength } from "#shell/util/numberTexts.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { looksOf, rules } from "./bosses.ts";
import { SoldierAssaultService } from "./SoldierAssaultService.ts";

const fights = () => serviceNamed("FightService");
const service = () => SoldierAssaultService.instance;

/** In milliseconds: how often the boss moves and speaks, and how long its text is shown. */
const glance = 10_000;
const speech = 3000;
const speeches = [792, 793, 794, 795, 796];
/** The size of the boss depends on the room above its feet, up to this size. */
const [size, roomForSize] = [1.5, 650];
const fullBar = 100_000;
const helpOfBoss = 29;
/** The numbers of time formats. */
const inWords = 11;

/**
 * Needs at least one item. Math.random() stays below 1, so with 5 items the index runs from 0 to
 * 4.
 */
const oneOf = <Item>(items: readonly Item[]): Item => items[Math.floor(Math.random() * items.length)]!;

/** The page with the boss of each day of the week. Only today's boss can be challenged. */
export class SoldierAssaultView extends renderOf<typeof layout, "comMode" | "lblCost" | "barCost">() {
  comMode = onChild(HeroGraphRender);
  lblCost = onChild(MoneyCostLabel);
  barCost = onChild(MoneyCostBar);
  /**
   * −1 while no boss is chosen; commitProperties() draws nothing then.
   */
  private bossIndex = -1;

  protected override createChildren(): void {
    this.listDrop.itemRenderer = ShowItemRender;
    this.btnEffect.glowing = true;
    this.lblCost.disabledBar = true;
    const dialogs = [
      [this.btnDaily, "SoldierAssaultDialyView"],
      [this.btnHistory, "SoldierAssaultHistoryView"],
      [this.btnKill, "KillRank"],
      [this.btnGift, "ArmySoulDailyGiftView"],
      [this.btnLottery, "LotteryMainView"],
    ] as const;
    // The index is read at the tap, so a dialog opens for the boss that is shown at that time.
    for (const [button, view] of dialogs) button.on("touchTap", () => openScreen(view, this.bossIndex), this);
    this.btnHelp.on("touchTap", () => openScreen("HelpTipsView", helpOfBoss), this);
    this.btnPrev.on("touchTap", () => this.selectBoss(this.bossIndex - 1), this);
    this.btnNext.on("touchTap", () => this.selectBoss(this.bossIndex + 1), this);
    this.btnOut.on("touchTap", () => fights().soldierAssaultLineup(this.group), this);
    this.btnFight.on("touchTap", this.onFight, this);
    this.ckAutoFight.on("changed", this.saveAuto, this);
  }

  /**
   * The id of the shown boss in the table, as the line-up and the fight expect it. Only valid once
   * a boss has been chosen.
   */
  private get group(): number {
    return rules().battleId[this.bossIndex]!;
  }

  override onShow(): void {
    const { useItem, openTimes } = rules();
    showResources(WindowType.WorldBossView, [useItem]);
    EventMgr.addEventListener("SOLDIER_ASSAULT_BOSS_INFO", this.onBoss, this);
    EventMgr.addEventListener(GameEvent.updateItem, this.showTickets, this);
    EventMgr.addEventListener(GameEvent.ARMY_SOUL_DAILY_GIFT_UPDATE, this.showTickets, this);
    RedMgr.register("V_BTN_HISTORY_SKILL", this.btnHistory, this);
    RedMgr.register("V_ARMY_DAILY", this.btnGift, this);
    this.des.text = lang(1223, openTimes);
    this.lblCost.setItemData([0, useItem, 1]);
    this.barCost.itemCode = useItem;
    const isAuto = MyData.getSetting(ClientSettingType.SOLDIER_ASSAULT_AUTO) === "1";
    this.ckAutoFight.selected = isAuto;
    this.pages.cAuto = isAuto ? "yes" : "no";
    this.talk("");
    // A boss that is already known is drawn without waiting for the reply to the request below.
    if (service().curBoss >= 0) this.onBoss();
    service().requestBossInfo();
    // This timer is registered for the service and not for the page, so onHide() has to remove it
    // separately.
    TimerManager.ins().doTimer(glance, 0, service().requestBossInfo, service());
    TimerManager.ins().doTimer(glance, 0, this.act, this);
  }

  override onHide(): void {
    showResources(WindowType.WorldBossView, []);
    EventMgr.removeEvents(this);
    TimerManager.ins().removeAll(this);
    TimerManager.ins().remove(service().requestBossInfo, service());
    // Makes onBoss() choose today's boss on the next visit, whichever one was shown last.
    this.bossIndex = -1;
  }

  private saveAuto(): void {
    const isAuto = this.ckAutoFight.selected;
    this.pages.cAuto = isAuto ? "yes" : "no";
    // onShow() compares the stored text with "1", so both places have to keep to this form.
    MyData.saveSetting(ClientSettingType.SOLDIER_ASSAULT_AUTO, isAuto ? "1" : "0");
  }

  // The choice of the boss

  /** If the player was looking at today's boss, the page follows to the next one at midnight. */
  private onBoss(): void {
    const { curBoss } = service();
    // cWeek still holds the result of the last drawing, and that is what counts here: the service
    // has already replaced its info, so after midnight it no longer knows the boss the player was
    // looking at as today's.
    const isFollowing = this.bossIndex < 0 || this.pages.cWeek === "today";
    if (isFollowing && this.bossIndex !== curBoss) this.selectBoss(curBoss);
    else this.invalidateProperties("state");
  }

  private selectBoss(index: number): void {
    const last = rules().battleId.length - 1;
    // Ignores steps beyond either end. With 7 bosses, 0 to 6 are accepted, while −1 and 7 change
    // nothing.
    if (index < 0 || index > last) return;
    // The dot on the history button belongs to the shown boss, so it is set anew with each choice.
    // A boss without stored history turns it off.
    service().getBtnHistoryRedByBossID(index);
    this.bossIndex = index;
    this.btnPrev.visible = index > 0;
    this.btnNext.visible = index < last;
    this.invalidateProperties("model");
    this.invalidateProperties("state");
  }

  protected override commitProperties({ model, state }: Flags): void {
    // A redraw can be due before any boss is known, or after onHide() has reset the index.
    if (this.bossIndex < 0) return;
    if (model) this.showModel();
    if (state) this.showState();
  }

  private showModel(): void {
    const { hero, star } = looksOf(this.bossIndex);
    // Without an entry in the hero tables, the previous figure and name stay.
    if (!hero || !star) return;
    this.comMode.load(star.dragonBones);
    // With 325 above the feet, the scale is 1.5 × 0.5 = 0.75. From 650 on, it stays at 1.5.
    this.comMode.setScale(size * Math.min(1, this.comMode.ui.y / roomForSize));
    this.comMode.setAction("attack_2", 1);
    this.imgBossCamp.url = R.getCardRaceIconURL(hero.camp);
    this.lblBossName.text = hero.name;
    this.lblBossName.color = Color.heroColor[star.star]!;
    this.showTickets();
  }

  private showState(): void {
    const boss = service().getBossInfo(this.bossIndex);
    // The service only has info about today's boss, so having any is the test for today.
    const isToday = boss !== undefined;
    this.pages.cWeek = isToday ? "today" : `day${this.bossIndex}`;
    this.pages.cOnAuto = isToday && service().autoFighting ? "yes" : "no";
    this.lblBossLv.setVar("count", boss?.lv ?? 1);
    this.btnFight.enabled = this.btnOut.enabled = this.btnEffect.visible = isToday;
    this.showTickets();
    this.showDrops(boss?.lv ?? 1);
    // Removed in each case, so that a switch from today's boss to another one ends the countdown.
    TimerManager.ins().remove(this.countDown, this);
    if (!boss) {
      // If today's index is 2, boss 5 opens in 3 days and gets text 806 with that number. Boss 1
      // gives −1, its day has passed, and text 807 is shown.
      const days = this.bossIndex - service().curBoss;
      this.lblTimeopen.text = days < 0 ? lang(807) : lang(806, days);
      return;
    }
    const [hp, max] = [Number(boss.hp), Number(boss.maxhp)];
    const title = `${overLength(hp)} / ${overLength(max)}`;
    // The bar shows the share of the health on a fixed scale: 30 of 120 gives 25,000 of 100,000.
    // The real numbers appear only in the title.
    Object.assign(this.pgbBossHP, { max: fullBar, value: (fullBar * hp) / max, title });
    TimerManager.ins().doTimer(1000, 0, this.countDown, this);
    // Fills in the time right away instead of leaving the old text until the first tick.
    this.countDown();
  }

  private countDown(): void {
    // Counts by the server's time, so a wrong clock on the device does not shift the end of the
    // day.
    const left = secondsUntil("00:00", MyData.serverTime);
    this.lblTimeleft.setVar("count", DateFormats.getFormatBySecond(left, inWords));
  }

  private showDrops(level: number): void {
    const levels = JsonTableMgr.getList(ConfigType.assaultChallenge) ?? [];
    // Both ends of a range belong to it. With ranges 1–10 and 11–20, level 20 takes the second
    // row; level 35 fits none and takes the last row.
    const row = levels.find(({ sectionLv: [from, to] }) => from <= level && level <= to) ?? levels.at(-1);
    this.listDrop.data = ItemMgr.getItemDataListByDrop(row!.killDrop[this.bossIndex]!);
  }

  private showTickets(): void {
    const { useItem } = rules();
    const tickets = BagService.instance.getItemCount(useItem);
    const { barCost } = this;
    barCost.min = tickets ? 1 : 0;
    barCost.max = tickets;
    // Keeps the chosen number as far as the tickets allow: 5 chosen with 3 tickets become 3, none
    // chosen becomes 1, and without tickets it is 0. onFight() relies on this 0 to notice that
    // tickets are missing.
    barCost.value = Math.min(barCost.value || 1, tickets);
    // Tickets alone are not enough for the dot, as other days' bosses cannot be challenged.
    this.redFight.visible = tickets > 0 && service().getBossInfo(this.bossIndex) !== undefined;
  }

  // Movements and words of the boss

  private act(): void {
    this.comMode.setAction(oneOf(["attack_1", "attack_2"]), 1);
    this.talk(lang(oneOf(speeches)));
    // The text is gone well before the next call, as speech is shorter than glance.
    TimerManager.ins().doTimer(speech, 1, this.fallSilent, this);
  }

  private fallSilent(): void {
    this.talk("");
  }

  private talk(words: string): void {
    this.lblTalk.text = words;
    // An empty text also hides the plate behind it, so no blank bubble remains.
    this.lblTalk.visible = this.talkPlate.visible = words !== "";
  }

  // Challenges

  private get isOpen(): boolean {
    // Turns times such as "10:30:00" into seconds since midnight, here 37,800. All three parts are
    // needed: a missing one gives NaN, and the comparison below is then false.
    const [from, to] = [rules().openTimes, rules().endTimes].map((time) => {
      const [hours, minutes, seconds] = time.split(":").map(Number);
      return 3600 * hours! + 60 * minutes! + seconds!;
    });
    const passed = MyData.serverTime - midnight(MyData.serverTime);
    // The first and the last second both count as open.
    return from! <= passed && passed <= to!;
  }

  private onFight(): void {
    const { useItem, openTimes } = rules();
    // The opening hours are checked before the tickets, so outside of them the player is not
    // offered any to obtain.
    if (!this.isOpen) return TipsViewSystem.show(lang(808, openTimes));
    const count = this.barCost.value;
    if (!count) return void UIUtils.checkItemOrMoneyCount(useItem, Shortage.offer);
    // The request to the server sits in the callback, so worldBossFight() determines when it is
    // sent.
    fights().worldBossFight(this.group, () => {
      // With the box ticked and 5 chosen, a single request covers all 5 challenges and only the
      // rewards are shown. Otherwise the defaults of fight() apply: one challenge, with its battle
      // shown.
      if (this.ckAutoFight.selected) service().fight(count, 0);
      else service().fight();
    });
  }
}
register("SoldierAssaultView", SoldierAssaultView);
