import { FightReadyPosType, FightReadyTeamType } from "#declarations/battle.ts";
import { airOver } from "#declarations/lands.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { Enumcommon } from "#declarations/Enumcommon.ts";
import type { Button } from "#kit/Button.ts";
import type { Loader } from "#kit/Loader.ts";
import { onChild } from "#kit/renders/binding.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { CommonConfig } from "#shell/start/CommonConfig.ts";
import { lang } from "#shell/start/lang.ts";
import { GameWindow } from "#shell/windows/GameWindow.ts";
import { WindowOptionType } from "#shell/windows/WindowOptionType.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { lockUntilOpen } from "#home/widgets/lockUntilOpen.ts";
import type { ChoiceItem } from "./FightReadyCardRender.ts";
import { HeroChoice } from "./HeroChoice.ts";
import { inOrder, strongestTeam } from "./heroOrder.ts";
import { lineupCard } from "./lineupPower.ts";
import { type GivenHero, heroSlots, type LineupCard, type LineupIds, type SlotMap } from "./records.ts";
import { SlotBoard } from "./SlotBoard.ts";
import { Strength } from "./Strength.ts";
import { chooseWeapon, showWeapon } from "./superWeapon.ts";

const { HERO } = FightReadyTeamType;
const weaponSlot = FightReadyPosType.POS6;

export const idsOf = (lineup: SlotMap): LineupIds =>
  [...heroSlots, weaponSlot].map((slot) => String(lineup[slot]?.card.id || "0"));

/** Against other players, heroes with a contract fight as themselves. */
function isAmongPlayers(fightType = 0): boolean {
  const kinds: readonly number[] = CommonConfig.getData(Enumcommon.ID_22102) ?? [];
  return kinds.includes(fightType);
}

/** The common part of all lineup screens: the field with its heroes, their power, and the heroes to choose from. */
export abstract class LineupScreen extends GameWindow {
  board = onChild(SlotBoard);
  strength = onChild(Strength);
  choice = onChild(HeroChoice);
  declare bg: Loader;
  declare air: Loader;
  declare btnReturn: Button;
  declare btnWeapon: Button;

  constructor(name: string) {
    super(name, "FightReady", WindowOptionType.FULL);
  }

  override onInit(): void {
    super.onInit();
    const { board, choice } = this;
    board.on("changed", () => this.invalidateProperties(), this);
    choice.on("chosen", ({ data }) => this.onCardClick(data.card), this);
    choice.btnQuick.on("touchTap", this.on_btnQuick, this);
    lockUntilOpen(this.btnWeapon, ModuleId.GODWEAPON);
    this.btnWeapon.on("touchTap", this.on_btnWeapon, this);
    this.btnReturn.on("touchTap", this.on_btnBack, this);
  }

  /** The landscape of the fight. */
  protected showLand(picture: string): void {
    this.bg.url = picture;
    this.air.url = airOver(picture);
  }

  protected on_btnBack(): void {
    this.close();
  }

  protected on_btnWeapon(): void {
    if (OpenService.instance.checkOpen(ModuleId.GODWEAPON, true)) chooseWeapon(this.board);
  }

  /** Sets the heroes to choose from for a type of fight, by default all of the player's heroes. */
  protected showCards(
    cards: readonly GivenHero[] | undefined,
    fightType: number | undefined,
    more: Omit<ChoiceItem, "card">,
  ): void {
    const offered = (cards ?? NewCardService.instance.getNormalCards()).map(lineupCard);
    const constractType = isAmongPlayers(fightType) ? 1 : 2;
    // The list only draws what is visible, so the heroes on the field have to be set as well.
    for (const card of offered) card.constractType = constractType;
    this.choice.show(
      inOrder(offered).map((card) => ({ ...more, card })),
      (id) => this.board.slotOf(id) !== undefined,
    );
  }

  /** Replaces the player's present side. */
  protected showHeroes(lineup: SlotMap, animate: boolean): void {
    this.board.showSide(HERO, lineup, animate);
    this.strength.forget();
    this.choice.updateCardList();
  }

  protected onCardClick(card: LineupCard): void {
    const slot = this.board.slotOf(card.id);
    const refusal = slot ? "" : this.refusalOf(card);
    if (slot) this.board.downHero(HERO, slot.id);
    else if (refusal) TipsViewSystem.show(refusal);
    else this.putUp(card);
  }

  private putUp(card: LineupCard): void {
    this.board.upHero(HERO, { card }, this.board.getEmptyPosList()[0].id);
  }

  /** Why a hero cannot be added; undefined if he can. */
  protected refusalOf(_card: LineupCard): string {
    return this.board.getEmptyPosList().length ? "" : lang(8000);
  }

  /** Puts the strongest of the listed heroes on the field. The super weapon stays. */
  private on_btnQuick(): void {
    this.board.clearHeros(HERO);
    const cards = this.choice.cardList.map(({ card }) => card).filter((card) => !this.refusalOf(card));
    for (const card of strongestTeam(cards, this.mostStars)) this.putUp(card);
  }

  /** The highest total number of stars of the heroes. */
  protected get mostStars(): number {
    return Infinity;
  }

  /** Updates everything after a change of the lineup. */
  protected override commitProperties(): void {
    this.strength.showOwn(this.board.heroesOf(HERO), this.powerText);
    showWeapon(this.btnWeapon, this.board);
    this.choice.updateCardListSelection();
  }

  protected powerText: (power: number) => string = String;

  /** Not earlier: a closed lineup can be seen until its fight begins. */
  override onDestroy(): void {
    this.board.clear();
  }
}
