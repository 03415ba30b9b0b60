/*
 * Draws the bars that offer the next reward for cleared stages, and a short tip about changed
 * income. Both bars work alike: `update` picks a row from `ExplorationData`, keeps it in `reward`
 * and draws it, and a tap compares that kept row with the cleared stages before it sends a claim.
 * After the reply, `update` runs again and moves on to the next row. The first `update` has to
 * come from the owner, since creating the children only connects the tap. The tip is filled with
 * `setData` and shown with `open`.
 */
import type { AwardBar, LevelTips, LevelTipsRow, RewardFlag } from "#assets/ui/ExplorationView/parts.ts";
import { classNamed } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ShowItemType } from "#declarations/items.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { ignoreSecondTap } from "#engine/touch.ts";
import { ShowItemBaseRender } from "#home/cells/ShowItemBaseRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { upToGoal } from "#kit/ProgressBar.ts";
import { onChild } from "#kit/renders/binding.ts";
import { renderOf, cellOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { cleared, dropsOf, ExplorationData, type ReachRow, shownRow } from "./ExplorationData.ts";

/** The two kinds of rewards for cleared stages. The values are used in the requests. */
export enum ReachReward {
  /**
   * `flag` gets the value 2 from its place after `usual`, so a new member between them would
   * change what is sent.
   */
  usual = 1,
  flag,
}

/** The next reward for cleared stages. A tap claims it, or lists all of them if it can't be claimed yet. */
export class ExplorationBossAwardBar extends renderOf<typeof AwardBar>() {
  private reward?: ReachRow;

  protected override createChildren(): void {
    this.listReward.itemRenderer = ShowItemBaseRender;
    this.listReward.touchable = false;
    this.ui.on("touchTap", this.onTap, this);
  }

  private onTap(): void {
    // Without a row the goal is `Infinity`, which no number of cleared stages reaches, so the tap
    // opens the list and sends no claim.
    const [reached] = this.reward ?? [Infinity];
    if (cleared() < reached) openScreen(WindowType.ExplorationBossAwardView);
    else net.getResFromHookAchievement(reached, ReachReward.usual, this.update, this);
  }

  update(): void {
    // The field is set even when there is no row, so a tap can't claim an old reward again. What
    // was drawn before then stays.
    const reward = (this.reward = shownRow(ExplorationData.inst.GetAwardlistInfo()));
    if (!reward) return;
    const [reached] = reward;
    ignoreSecondTap(this.ui, reached);
    // The count is capped at the goal: with 17 cleared stages and a goal of 15, it shows 15 of 15.
    this.lblProgress.text = lang(20237, Math.min(cleared(), reached), reached);
    this.imgRed.visible = cleared() >= reached;
    this.listReward.data = dropsOf(reward);
  }
}

/** The next of the rarer rewards. */
export class ExplorationBossRewardFlag extends renderOf<typeof RewardFlag, "frame">() {
  frame = onChild(ShowItemBaseRender);
  private reward?: ReachRow;

  protected override createChildren(): void {
    this.ui.on("touchTap", this.onTap, this);
  }

  private onTap(): void {
    const [reached] = this.reward ?? [Infinity];
    if (cleared() < reached) return TipsViewSystem.show(`通过${reached}关可领取奖励`);
    // The stage is passed on by value, because `update` has replaced `this.reward` by the time
    // `onClaimed` compares it with `firstFlag`.
    net.getResFromHookAchievement(reached, ReachReward.flag, () => this.onClaimed(reached), this);
  }

  private onClaimed(reached: number): void {
    EventMgr.dispatch(GameEvent.GETMAINFBREWARDFLAG);
    this.update();
    if (reached === firstFlag) tutorial()?.enterGuide(flagLesson);
  }

  update(): void {
    const reward = (this.reward = shownRow(ExplorationData.inst.GetRewardFlaglistInfo()));
    // Only the first drop of the row is shown. A row without drops leaves the bar as it was.
    const [drop] = reward ? dropsOf(reward) : [];
    if (!reward || !drop) return;
    const [reached] = reward;
    ignoreSecondTap(this.ui, reached);
    Object.assign(this.progress, { max: reached, value: cleared(), titleOf: upToGoal });
    // Uses the same comparison as `onTap`. For a goal of 15, 14 cleared stages give "waiting" and
    // 15 give "ready".
    this.pages.c1 = cleared() < reached ? "waiting" : "ready";
    this.frame.data = drop;
    this.descTxt.setVar("v1", reached).setVar("v2", nameOf(drop.type, drop.itemID));
  }
}

/** After this reward, the tutorial continues. */
const [firstFlag, flagLesson] = [15, 30_201];
/**
 * Looked up at each call, so the class isn't needed when this module loads.
 */
const tutorial = () => classNamed("GuideMgr").inst;

const tables: Readonly<Record<number, { name: string }>> = {
  [ShowItemType.ItemType_4]: ConfigType.rune,
  [ShowItemType.ItemType_5]: ConfigType.bloodBaseEquip,
};

/**
 * Heroes come from the card table and get their initial stars in front: `initStar` 5 gives "5星"
 * and the name. Types 4 and 5 have their own tables, and other types are looked up as items. An
 * unknown id gives an empty string.
 */
function nameOf(type: number, id: number): string {
  if (type !== ShowItemType.ItemType_3)
    return JsonTableMgr.getByKey(tables[type] ?? ConfigType.item, id)?.name ?? "";
  const hero = JsonTableMgr.getByKey(ConfigType.card, id);
  return hero ? `${hero.initStar}星${hero.name}` : "";
}

type Change = readonly [before: number, after: number];

class LevelTipsCell extends cellOf<typeof LevelTipsRow, Change | null>() {
  protected override dataChanged(): void {
    // A row of [20, 24] is shown as "20/m" and "24/m".
    const [before, after] = this.data ?? [];
    this.value1.setVar("value", `${before}/m`);
    this.value2.setVar("value", `${after}/m`);
  }
}

/** Shows for a moment how the income has changed. */
export class ExplorationLevelTips extends renderOf<typeof LevelTips>() {
  protected override createChildren(): void {
    this.ui.list.itemRenderer = LevelTipsCell;
  }

  /**
   * Only fills the tip. It stays hidden until `open` is called.
   */
  setData(rows: readonly Change[], title: string): void {
    this.ui.list.data = rows;
    this.ui.title.text = title;
  }

  open(): void {
    this.ui.visible = true;
    // The tip hides itself when the transition ends, so the caller needs `close` only to end it
    // early.
    this.ui.getTransition("t0")!.play({ done: () => this.onFade() });
  }

  close(): void {
    // Stopped before hiding, so that the transition doesn't go on playing on a hidden tip.
    this.ui.getTransition("t0")!.stop();
    this.ui.visible = false;
  }

  private onFade(): void {
    this.ui.visible = false;
  }
}
