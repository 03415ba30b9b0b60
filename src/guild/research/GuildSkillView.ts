/*
 * Shows the research of one occupation per tab: its level, the six skill cells, the present
 * bonuses and the price of the next step. All of it is derived from the step that `reachedStep`
 * finds in the player's guild data, so the window keeps no progress of its own. `redraw` runs on
 * loading, on a tab change and on guild or resource events. Upgrading and resetting check their
 * conditions and then send a request, without touching the shown progress themselves.
 */
import type { GuildSkillView as layout } from "#assets/ui/Guild/GuildSkillView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { frames } from "#engine/frames.ts";
import { showResources } from "#home/bars/showResources.ts";
import type { ConfirmFrameData } from "#home/dialogs/CostConfirmFrame.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { PopupLabelService } from "#home/notices/PopupLabelService.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MoneyCostLabel } from "#home/widgets/MoneyCostLabel.ts";
import type { TextField } from "#engine/text/TextField.ts";
import type { Component } from "#kit/Component.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { Shortage, UIUtils } from "#shell/ui/UIUtils.ts";
import { pageWindowOf } from "#shell/windows/fromLayout.ts";
import { GuildService } from "../GuildService.ts";
import { isForMember } from "../membersOnly.ts";
import { GuildSkillItemRender, SkillState } from "./GuildSkillItemRender.ts";
import { gainsOf, lastLevel, nextStep, priceOf, progressOf, reachedStep, slotsOf } from "./research.ts";
import { firstBonus } from "../bonusTexts.ts";

const green = "#00FF00";
const upgradeStamp = 3;
/** In milliseconds: a second tap within this time is ignored. */
const sameTap = 200;

/** The research institute. A member researches skills that strengthen the heroes of an occupation. */
export class GuildSkillView extends pageWindowOf<typeof layout, "goldCost" | "coinCost">(
  "Guild/GuildSkillView",
  "FULL",
) {
  goldCost = onChild(MoneyCostLabel);
  coinCost = onChild(MoneyCostLabel);
  private readonly skills: GuildSkillItemRender[] = [];
  /**
   * Starts at minus infinity, so that the first tap can't fall within `sameTap`.
   */
  private lastTap = -Infinity;

  /**
   * Tabs count from 0 and occupations from 1, so the first tab reads the steps with ids from
   * 10,000 on.
   */
  private get occupation(): number {
    return this.pageIndex + 1;
  }

  /**
   * Looked up anew at each access, and undefined while the player's data holds no step for this
   * occupation.
   */
  private get reached() {
    return reachedStep(this.occupation);
  }

  override onInit(): void {
    super.onInit();
    // The children are named from `skill1`, but the cells are stored from index 0, which `redraw`
    // relies on when it pairs them with `slotsOf`.
    for (let slot = 1; slot <= 6; slot++) {
      const skill = new GuildSkillItemRender();
      skill.skinName = this.ui.child(`skill${slot}`) as Component;
      this.skills.push(skill);
    }
    this.goldCost.type = MoneyType.GOLD;
    this.coinCost.type = MoneyType.GUILD_HB;
  }

  override onLoad(): void {
    // If this check fails, no listener is attached and nothing is drawn.
    if (!isForMember(this)) return;
    this.addClickListener(this.btnUp, this.onUpgrade);
    this.addClickListener(this.btnReset, this.onReset);
    this.addClickListener(this.coinCost.ui, () =>
      openScreen(WindowType.ItemTipsView, MoneyType.GUILD_HB, MyData.NewGuildPlayerInfo.guildContribute),
    );
    // Resources matter as well as guild data, since the arrow on the next skill depends on what
    // the player can pay.
    for (const event of [GameEvent.unionInfoDataResult, GameEvent.resourceResult])
      this.on(event, this.redraw);
    showResources("GuildSkillView", [MoneyType.GUILD_HB, MoneyType.GOLD]);
    // The tab comes first, because `redraw` takes the occupation from the page index.
    this.selectTab(0);
    this.redraw();
  }

  override addRed(): void {
    for (let tab = 0; tab < 5; tab++)
      RedMgr.register(`V_GUILD_RESEARCH_${tab + 1}`, this.getTabObj(tab)!, this);
  }

  /** The research may have made the player's heroes stronger. */
  override onHide(): void {
    EventMgr.dispatch(GameEvent.Update_All_Card_Data);
  }

  override onPageSelected(): void {
    this.redraw();
  }

  private redraw(): void {
    GuildService.instance.checkResearchRedByType();
    const { reached, occupation } = this;
    if (!reached) return;
    const progress = progressOf(reached);
    // This is the level being researched, not the last finished one: step 10,016 ends level 1 and
    // so gives level 2 with nothing done.
    const { level, done } = progress;
    this.levelTxt.text = `${reached.desc1} ${level}重天[color=${green}]（${level}/${lastLevel}）[/color]`;
    for (const [index, step] of slotsOf(occupation, level).entries())
      this.skills[index]!.data = { step, state: stateOf(index, done) };
    // The gains are sorted by attribute, so their index is not the slot of a skill.
    for (const [index, { name, value }] of gainsOf(occupation, progress).entries())
      (this.ui.child(`attribute${index + 1}`) as TextField).text =
        `${name}  [color=${green}]+${value}[/color]`;
    const next = nextStep(reached);
    this.pages.end = next ? "no" : "yes";
    // After the last step there is no price, and the fields below keep their old values while the
    // `end` page is "yes".
    if (!next) return;
    const { coins, gold } = priceOf(next);
    this.nextTxt.text = `${next.desc2}   ${firstBonus(next.attr)}`;
    this.coinCost.value = coins;
    this.goldCost.value = gold;
  }

  private onUpgrade(): void {
    if (frames.now - this.lastTap <= sameTap) return;
    // Noted before the checks, so a tap that ends in a refusal also blocks the next one for
    // `sameTap`.
    this.lastTap = frames.now;
    // Undefined both at the end of the chain and when no step is known, so the two cases share one
    // message.
    const next = nextStep(this.reached);
    if (!next) return TipsViewSystem.show(lang(169));
    const { coins, gold } = priceOf(next);
    // Gold is checked first. If it is short, the guild coins aren't checked and no request goes
    // out.
    if (!UIUtils.checkItemOrMoneyCount(MoneyType.GOLD, Shortage.warn, gold)) return;
    if (!UIUtils.checkItemOrMoneyCount(MoneyType.GUILD_HB, Shortage.tell, coins)) return;
    net.upUnionSkill(this.occupation, () => PopupLabelService.instance.showSuccessEffect(upgradeStamp));
  }

  private onReset(): void {
    // Taken before the dialog opens, so that confirming resets this occupation even if another tab
    // has been selected since.
    const { reached, occupation } = this;
    if (!reached) return;
    openScreen(WindowType.CostConfirmFrame, {
      content: lang(742),
      iconType: MoneyType.DIADOM,
      num: resetPrice(reached.resetId),
      callBackConfirm() {
        // At level 0 nothing has been researched, so a message replaces the request.
        if (!reached.lv) return TipsViewSystem.show(lang(172));
        net.unionSkillReset(occupation, () => TipsViewSystem.show(lang(4001)));
      },
    } satisfies ConfirmFrameData);
  }
}
register("GuildSkillView", GuildSkillView);

/**
 * With two slots done, slots 0 and 1 are done, slot 2 is next and 3 to 5 are locked.
 */
const stateOf = (slot: number, done: number) =>
  slot < done ? SkillState.done : slot === done ? SkillState.next : SkillState.locked;

/** The price of a reset rises each time, up to the last price of the table. */
function resetPrice(id: number): number {
  // The number of resets so far is the index into the list. With the prices "50,100,200", the
  // first reset costs 50, the third 200, and later ones fall back to the last entry. A missing row
  // gives 0.
  const prices = JsonTableMgr.getByKey(ConfigType.guildSkillReset, id)?.cost.split(",") ?? ["0"];
  return Number(prices[MyData.NewGuildPlayerInfo.guildSkillResetNum] ?? prices.at(-1));
}
