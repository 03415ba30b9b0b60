import { classNamed, register } from "#declarations/classes.ts";
import { fromLayout } from "#kit/renders/fromLayout.ts";
import type { FightReadyView as layout } from "#assets/ui/FightReady/FightReadyView.ts";
import { FightReadyTeamType, FightTypeEnum } from "#declarations/battle.ts";
import { Color } from "#declarations/Color.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { MyData } from "#shell/start/MyData.ts";
import { Common } from "#shell/util/Common.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { stayUntilFight } from "../fights/asking.ts";
import { FightService } from "../fights/FightService.ts";
import { lifeOf } from "./FightReadyCardRender.ts";
import { isLed, mayLeaveLesson } from "./lessons.ts";
import { buffsOf } from "./lineupBuffs.ts";
import { LineupPage } from "./LineupPage.ts";
import { enemyPowerText } from "./lineupPower.ts";
import { idsOf, LineupScreen } from "./LineupScreen.ts";
import {
  type FightReadyParams,
  heroSlots,
  isManned,
  type Lineup,
  type LineupCard,
  type LineupIds,
  ReadyType,
  type SlotMap,
} from "./records.ts";

const { HERO, ENEMY } = FightReadyTeamType;
const toMiddle = 170;

/**
 * Lets the player choose the lineup before a fight, or several lineups together. It passes the ids of the heroes to
 * whoever has opened it.
 */
export class FightReadyView extends fromLayout<typeof layout, LineupScreen>(LineupScreen) {
  private lineups: readonly Lineup[] = [];
  /** The player's side of each lineup. The board shows the present one. */
  private heroMaps: readonly SlotMap[] = [];
  private curLineupIndex = 0;

  constructor() {
    super(WindowType.FightReadyView);
    Object.assign(this.option, { fadein: undefined, fadeout: stayUntilFight });
    this.powerText = Common.parseBattle;
  }

  private get params(): FightReadyParams {
    return this.data ?? {};
  }

  override onInit(): void {
    super.onInit();
    this.board.on("dragged", ({ data }) => EventMgr.dispatch(GameEvent.fightReadyDraged, data), this);
    this.listLineup.itemRenderer = LineupPage;
    this.listLineup.on("itemTap", ({ data }) => this.selectLineup(data.index), this);
    this.btnBattle.on("touchTap", this.on_btnBattle, this);
    this.fastFightBtn.on("touchTap", this.on_fastFight, this);
    this.resolveHeroBtn.on("touchTap", this.hireHeroes, this);
  }

  override onLoad(): void {
    const { params } = this;
    const { fightType } = params;
    this.showLand(FightService.instance.getBattleSceneConfig(fightType).bg);
    this.lineups = params.lineup ?? [params];
    this.heroMaps = this.lineups.map(({ heroMap }) => ({ ...heroMap }));
    this.curLineupIndex = 0;
    this.listLineup.visible = this.lineups.length > 1;
    this.showButtons();
    this.offer(this.lineups[0].cards);
    this.showLineup();
    for (const event of [GameEvent.SUPER_BOSS_HIRE_UPDATE, GameEvent.CLIENT_NEW_DAY_UPDATE])
      this.on(event, this.onHired);
  }

  private offer(cards: Lineup["cards"]): void {
    const { fightType, onCardHp, showHp } = this.params;
    this.showCards(cards, fightType, {
      onIsLock: (card) => this.getCardIsLock(card) || Number(this.isLent(card)),
      onCardHp: showHp ? onCardHp : undefined,
    });
  }

  /**
   * Called when a hero was hired or has left. The others may have moved to other places, so heroes are identified by
   * their ids.
   */
  private onHired(): void {
    if (this.params.readyType !== ReadyType.stars) return;
    const cards = classNamed("SuperBossData").getHeroList();
    const lineup = this.board.entriesOf(HERO);
    for (const slot of heroSlots) {
      const card = cards.find(({ heroID }) => heroID === lineup[slot]?.card.defId);
      if (card) lineup[slot] = { card };
      else delete lineup[slot];
    }
    this.offer(cards);
    this.showHeroes(lineup, false);
  }

  private showButtons(): void {
    const { readyType = ReadyType.fight, onFastFight } = this.params;
    const isHiring = readyType === ReadyType.stars;
    const canSkip = this.stageIsRapid;
    this.ui.getController("readyType").selectedIndex = readyType;
    this.pages.beside = isHiring ? "hiredHeroes" : onFastFight ? "quickFight" : "nothing";
    this.fastFightBtn.grayed = !canSkip;
    const isNew = !FightService.instance.firstFastFight;
    this.fastTips.visible = readyType === ReadyType.quickHint && canSkip && isNew;
    this.ui.getTransition("hint")!.play();
  }

  /** Whether the player can skip the fight at his present stage. */
  private get stageIsRapid(): boolean {
    return (JsonTableMgr.getByKey(ConfigType.mainFb, MyData.user.barrierID)?.rapid ?? 0) > 0;
  }

  protected override on_btnBack(): void {
    if (mayLeaveLesson()) super.on_btnBack();
  }

  protected override on_btnWeapon(): void {
    if (mayLeaveLesson()) super.on_btnWeapon();
  }

  // Several lineups

  private selectLineup(index: number): void {
    if (index === this.curLineupIndex) return;
    this.heroMaps = this.currentHeroMaps();
    this.curLineupIndex = index;
    this.showLineup();
  }

  private currentHeroMaps(): SlotMap[] {
    return this.heroMaps.with(this.curLineupIndex, this.board.entriesOf(HERO));
  }

  private showLineup(): void {
    const { board, curLineupIndex } = this;
    const lineup = { ...this.heroMaps[curLineupIndex] };
    for (const slot of heroSlots) if (lineup[slot] && !this.mayStand(lineup[slot].card)) delete lineup[slot];
    this.showHeroes(lineup, true);
    const { enemyMap = {} } = this.lineups[curLineupIndex];
    // Without an enemy, the player's side is in the middle.
    board.ui.x = Object.keys(enemyMap).length ? 0 : toMiddle;
    board.showSide(ENEMY, enemyMap);
    // Updated at once. The usual update would come only after the first frame, which takes long with so many new
    // figures.
    this.commitProperties();
  }

  /** The number of another lineup that contains the hero; 0 if there is none. */
  private getCardIsLock({ id }: LineupCard): number {
    const stands = (lineup: SlotMap) => heroSlots.some((slot) => lineup[slot]?.card.id === id);
    return this.heroMaps.findIndex((lineup, index) => index !== this.curLineupIndex && stands(lineup)) + 1;
  }

  /** In the guild war, a hero may be in another team. In other modes, a lock only prevents its dismissal. */
  private isLent({ lock = 0 }: LineupCard): boolean {
    return this.params.fightType === FightTypeEnum.GUILD_WAR_PK && lock > 0;
  }

  // Which heroes can fight

  protected override onCardClick(card: LineupCard): void {
    const isUp = this.board.slotOf(card.id) !== undefined;
    if (isUp && isLed()) return;
    if (!isUp && this.isOverStars(card.star)) TipsViewSystem.show(lang(26_110));
    else super.onCardClick(card);
  }

  protected override refusalOf(card: LineupCard): string {
    const lineup = this.getCardIsLock(card);
    if (lineup) return lang(11_111, lineup);
    if (this.isLent(card)) return lang(4116);
    return this.isFallen(card) ? "英雄已阵亡" : super.refusalOf(card);
  }

  /** Some modes share a stored lineup but allow different heroes. */
  private mayStand(card: LineupCard): boolean {
    return this.choice.offers(card.id) && !this.isFallen(card);
  }

  private isFallen(card: LineupCard): boolean {
    const { showHp, onCardHp } = this.params;
    return !!showHp && !!onCardHp && lifeOf(card, onCardHp) <= 0;
  }

  private get curStar(): number {
    const starOf = ({ star, defId = 0 }: LineupCard) =>
      star || (JsonTableMgr.getByKey(ConfigType.hero, defId)?.star ?? 0);
    return this.board.heroesOf(HERO).reduce((sum, card) => sum + starOf(card), 0);
  }

  protected override get mostStars(): number {
    const { readyType, maxstar } = this.params;
    return readyType === ReadyType.stars && maxstar ? maxstar : Infinity;
  }

  private isOverStars(more = 0): boolean {
    return this.curStar + more > this.mostStars;
  }

  // Effects of a change

  protected override commitProperties(): void {
    if (!this.lineups.length) return;
    super.commitProperties();
    const { board, listLineup, curLineupIndex } = this;
    listLineup.data = this.currentHeroMaps().map(isManned);
    listLineup.selectedIndex = curLineupIndex;
    const enemies = board.heroesOf(ENEMY);
    this.strength.showEnemy(enemies, enemyPowerText(this.lineups[curLineupIndex].enemyPower, enemies));
    this.showBuffs();
    this.showStars();
  }

  private showBuffs(): void {
    const hasWeapon = Number(this.board.weapon?.card.id ?? 0) !== 0;
    for (const { render } of this.board.posSlotMap[HERO])
      for (const buff of render ? buffsOf(render.card!, hasWeapon) : []) render!.addBuff(buff);
  }

  private showStars(): void {
    const { maxstar } = this.params;
    if (!maxstar) return;
    const color = this.isOverStars() ? Color.dark.text_quality_red : 0xffffff;
    this.star.setVar("count1", this.curStar).setVar("count2", maxstar);
    this.star.color = color;
  }

  // Buttons to continue

  private on_btnBattle(): void {
    const ids = this.readyIds();
    if (!ids) return;
    EventMgr.dispatch(GameEvent.fightReadyDraged, [1, 1]);
    this.close();
    this.params.onBattle?.(ids);
  }

  private on_fastFight(): void {
    if (!mayLeaveLesson()) return;
    if (!this.stageIsRapid) return TipsViewSystem.show("首领关卡需要亲自战斗");
    const ids = this.readyIds();
    if (!ids) return;
    this.close();
    FightService.instance.firstFastFight = true;
    this.params.onFastFight?.(ids);
  }

  /**
   * The ids of the lineup, or of each lineup if there are several. If something is missing, the player is told and the
   * result is undefined.
   */
  private readyIds(): LineupIds | LineupIds[] | null {
    const lineups = this.currentHeroMaps();
    const unmanned = this.params.fightType === FightTypeEnum.JINGJI_DEFENSE ? 230 : 20_122;
    const refusal = this.isOverStars() ? lang(26_110) : lineups.every(isManned) ? "" : lang(unmanned);
    if (refusal) {
      TipsViewSystem.show(refusal);
      return null;
    }
    return lineups.length > 1 ? lineups.map(idsOf) : idsOf(lineups[0]);
  }

  private hireHeroes(): void {
    const { heroMap = {} } = this.lineups[this.curLineupIndex];
    if (Object.keys(heroMap).length) FairyGUI.open([WindowType.SuperBossBuyView]);
    else TipsViewSystem.show(lang(26_115));
  }

  /** The tutorial calls this with two places. The player moves the hero himself. */
  changeIndex(_from: number, _to: number): void {}
}

register(WindowType.FightReadyView, FightReadyView);
