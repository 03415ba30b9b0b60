/*
 * Shows one boss either as the present fight, with its remaining health and attack buttons, or as
 * beaten, with the final ranking. Both modes pass through look, which runs on loading and again
 * after events about the guild, the player's numbers or the boss. The present fight's ranking is
 * already in the client's data, while a beaten boss's is requested and arrives later as an event.
 * Attacks are checked against the remaining attempts and diamonds, then handed to FightService.
 */
import type { AdventureRanking as layout } from "#assets/ui/Guild/GuildAdventureView.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { CardItemRender2 } from "#home/cells/CardItemRender2.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { onChild } from "#kit/renders/binding.ts";
import type { GuildFbRankData } from "#schema/Guild_proto.ts";
import { code } from "#schema/HP_proto.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { R } from "#shell/ui/R.ts";
import { overLength } from "#shell/util/numberTexts.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { GuildService } from "../GuildService.ts";
import { AdventureRankingItemRender } from "./AdventureRankingItemRender.ts";
import { attempts, bossNumbered, isDead, presentFight } from "./bosses.ts";
import { isForMember } from "../membersOnly.ts";

/** The window of one boss, with the damage of each member and the buttons to attack it. */
export class AdventureRanking extends windowOf<typeof layout, "hero">("Guild/AdventureRanking", "DIALOG") {
  hero = onChild(CardItemRender2);

  private boss = 0;
  private heroId = 0;
  /** Whether the boss can be attacked. For earlier bosses, only the result is shown. */
  private isPresent = false;

  /**
   * Takes the arguments that GuildAdventureItemRender gives to openScreen. The third is 0 for the
   * present boss and 1 for a beaten one. onLoad reads these fields, so they must be set before it
   * runs.
   */
  override setWinData(boss: number, hero: number, view: 0 | 1): void {
    Object.assign(this, { boss, heroId: hero, isPresent: view === 0 });
  }

  override onInit(): void {
    super.onInit();
    this.listRank.itemRenderer = AdventureRankingItemRender;
    this.rankName.text = lang(200);
    this.hurtName.text = lang(205);
    this.btnFightPaid.icon = this.btnMopPaid.icon = R.getMoneyIcon(MoneyType.DIADOM) ?? "";
  }

  override onLoad(): void {
    // Nothing is filled in or listened to if the membership check fails.
    if (!isForMember(this)) return;
    this.hero.data = { defId: this.heroId, level: this.boss };
    for (const button of [this.btnFight, this.btnFightPaid]) this.addClickListener(button, this.fight);
    for (const button of [this.btnMop, this.btnMopPaid]) this.addClickListener(button, this.sweep);
    this.addClickListener(this.btnAward, () => openScreen("AdventureRankingAwardView", this.boss));
    const { unionInfoDataResult, PLAYER_UPDATE_NUMDATA } = GameEvent;
    for (const event of [unionInfoDataResult, PLAYER_UPDATE_NUMDATA, code.GUILD_GET_FB_INFO_C])
      this.on(event, this.look);
    // The ranking answers a request and carries the boss it was asked for. Comparing the ids keeps
    // a late answer for another boss from replacing this list.
    this.on(
      GameEvent.GETGUILDFBHURTRANK,
      ({ params: { id, data } }) => id === this.boss && this.showRanking(data),
    );
    this.look();
  }

  /**
   * Refreshes the window for its mode. isPresent can turn from true to false here but never back,
   * so a boss that dies while the window is open moves to the beaten page.
   */
  private look(): void {
    // The boss may have been beaten since the window was opened.
    if (isDead(this.boss)) this.isPresent = false;
    this.pages.view = this.isPresent ? "present" : "beaten";
    // The request returns no list here: showRanking runs later, when GETGUILDFBHURTRANK arrives.
    // The health bar and attempts are skipped, as they belong to the present fight.
    if (!this.isPresent) return GuildService.instance.sendGetGuildFBHurtRank(this.boss);
    const present = presentFight();
    // If the present fight is missing or has moved to another boss, the contents stay as they are,
    // so that boss's health and ranking don't appear under this one.
    if (!present || present.fbId !== this.boss) return;
    // The remaining health comes from the fight and the full health from the boss's table row.
    // With 250 left of 1000, the title is "25.00%".
    const [left, whole] = [Number(present.hp), bossNumbered(this.boss).hp];
    Object.assign(this.hpBar, { max: whole, value: left, title: `${((100 * left) / whole).toFixed(2)}%` });
    this.showRanking(present.guildFbRankData);
    this.showAttempts();
  }

  /**
   * Fills the list and the player's own line, for both modes. An empty list switches to the empty
   * page, and a player without a hit gets rank 0 and damage 0.
   */
  private showRanking(hits: readonly GuildFbRankData[]): void {
    const beaten = this.isPresent ? undefined : this.boss;
    // The rows number themselves by their place in the list, so they must be ordered by rankId.
    // Sorting a copy leaves the received array in its old order.
    const sorted = [...hits].sort((a, b) => a.rankId - b.rankId);
    this.listRank.data = sorted.map((hit) => ({ ...hit, beaten }));
    const own = hits.find(({ guildMemberInfo }) => guildMemberInfo.id === MyData.user.id);
    this.rankTxt.text = String(own?.rankId ?? 0);
    this.myHurtTxt.text = overLength(Number(own?.hurt ?? 0));
    this.pages.empty = hits.length ? "no" : "yes";
    // The player can only sweep a boss after attacking it once.
    for (const button of [this.btnMop, this.btnMopPaid]) button.enabled = own !== undefined;
  }

  /**
   * Free and paid attempts have separate pairs of buttons, and one pair is visible at a time. The
   * paid pair carries the price in its titles even while hidden.
   */
  private showAttempts(): void {
    const { isFree, freeLeft, paidLeft, price } = attempts();
    this.countTxt.text = isFree ? `剩余免费次数：${freeLeft}` : `剩余购买次数：${paidLeft}`;
    this.btnFight.visible = this.btnMop.visible = isFree;
    this.btnFightPaid.visible = this.btnMopPaid.visible = !isFree;
    this.btnFightPaid.title = this.btnMopPaid.title = String(price);
  }

  // Attacks

  private get mayAttack(): boolean {
    // Reading this getter can show a message, so it should be read once per tap. Having no
    // attempts left is tested before the price, so a player without attempts isn't told about
    // missing diamonds.
    const { isOver, isFree, price } = attempts();
    if (isOver) TipsViewSystem.show("您没有挑战次数了");
    else if (!isFree && !MyData.isEnoughDiamond(price)) TipsViewSystem.show(lang(623));
    else return true;
    return false;
  }

  private fight(): void {
    if (!this.mayAttack) return;
    serviceNamed("FightService").hitUnionBoss(this.boss);
    this.close();
  }

  private sweep(): void {
    // Unlike a fight, a sweep leaves the window open, so the listeners from onLoad can still
    // refresh it.
    if (this.mayAttack) serviceNamed("FightService").mopUnionBoss(this.boss);
  }
}
register("AdventureRanking", AdventureRanking);
