import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { NewCardData } from "#declarations/NewCardData.ts";
import { ClientSettingType } from "#declarations/player.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { CardInfo, HPCardHoldInfo } from "#schema/Card_proto.ts";
import type { HPCardHoldIntensifyRet, HPCardHoldResetRet } from "#schema/CardOpr_proto.ts";
import { code } from "#schema/HP_proto.ts";
import type { CardAwardInfo } from "#schema/Player_proto.ts";
import * as ak from "#shell/ak.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { type Bonus, bonusesIn, BonusSums } from "../attributes/bonuses.ts";
import { getCardEquipSuitMap, getCardEquipSuitPart } from "./equipmentSuits.ts";
import { activityBonuses, guardianBonuses, researchBonuses } from "./guildBonuses.ts";
import { fightPower, type HeroAttributes } from "./HeroAttributes.ts";
import { activityValue, freeVipBonuses, researchValue } from "./heroBonuses.ts";
import { attributesAt, attributesOf, describeHero } from "./heroRecord.ts";
import { growthOf, signalGrowth } from "./heroSignals.ts";
import * as tables from "./heroTables.ts";
import { firstNodeOf, getCardTrainCost } from "./heroTraining.ts";
import { neighbour } from "./neighbours.ts";

type HeroAdditions = Pick<NewCardData, "id" | "lock" | "looking" | "gemLevel" | "gemType">;

/**
 * The player's heroes: as the server describes them, and as all screens read them. When something about a hero changes,
 * its record is made anew in place, so whoever holds the record has the present state.
 */
export class NewCardService extends BaseService {
  static get instance(): NewCardService {
    return services.get(this);
  }

  /** By the hero's id; the network layer enters and removes them. */
  readonly cardServerDatas = new Map<string, CardInfo>();
  /** By the same ids, in the order in which the heroes came. */
  readonly cards = new Map<string, NewCardData>();

  /** The last word about the handbook, and its entries by id: heroes ever owned, and rewards taken. */
  cardsAwardInfo: CardAwardInfo | undefined;
  cardsAwardIds: Record<number, number> = {};
  cardsGetAwardIds: Record<number, number> = {};

  /** What the player's seat on the throne gives, by attribute. */
  sealkingAttr: Record<number, Bonus> = {};

  // Questions that the tables answer
  getConfigByDefId = tables.getConfigByDefId;
  getLevelConfigByLvId = tables.getLevelConfigByLvId;
  getStarConfigByStarId = tables.getStarConfigByStarId;
  getStepsConfigByStepId = tables.getStepsConfigByStepId;
  getPowerCountConfigById = tables.getPowerCountConfigById;
  getSkillPassiveConfigById = tables.getSkillPassiveConfigById;
  getCardCurrentMaxLevel = tables.getCardCurrentMaxLevel;
  getCardMaxLevel = tables.getCardMaxLevel;
  getCardMaxStepByDefId = tables.getCardMaxStepByDefId;
  getCardStarCfgByStar = tables.getCardStarCfgByStar;
  getMinStepIdByStar = tables.getMinStepIdByStar;
  getCardStepIdByLevel = tables.getCardStepIdByLevel;
  getCardSkillsByStarAndStep = tables.getCardSkillsByStarAndStep;
  getCardTrainCost = getCardTrainCost;
  getCardEquipSuitPart = getCardEquipSuitPart;
  getCardEquipSuitMap = getCardEquipSuitMap;

  get cardConfig() {
    return ak.JsonTableMgr.get(ConfigType.card);
  }

  override onInit(): void {
    const listen = (event: string | number, handler: () => void) =>
      ak.EventMgr.addEventListener(event, handler, this);
    listen(code.PLAYER_INFO_SYNC_S, this.updatePlayerInfo);
    listen(code.HERO_YOKE_INFO, this.updateCardData);
    listen(GameEvent.LOGINED, this.setCardFightState);
    listen(GameEvent.Update_All_Card_Data, this.updateCardData);
    listen(GameEvent.Update_Resonance_Cell, this.updateResonatingCrystalCardData);
    listen(GameEvent.UPDATE_SEALKING, this.updateSealKingAttr);
  }

  // The records

  /** Takes a hero that has come or changed. */
  getServerCardInfo({ Id }: CardInfo): void {
    this.updateCardById(Id);
  }

  updateCardById(id: string): void {
    const hero = this.cardServerDatas.get(id);
    if (!hero) return;
    const known = this.cards.get(id);
    const before = known && growthOf(known);
    const record = known ?? new NewCardData();
    if (!describeHero(record, hero, Object.values(this.sealkingAttr))) {
      ak.error(`The hero ${id} is unknown to the tables:`, hero);
      return;
    }
    this.cards.set(id, record);
    if (before) signalGrowth(before, record);
    ak.EventMgr.dispatch(GameEvent.CARD_UPDATE, { id, defId: hero.DefId });
  }

  /** Takes what is told of heroes beside their records: whether they are locked, their core and their chip. */
  takeAdditions(heroes: readonly HeroAdditions[]): void {
    for (const { id, lock, looking, gemLevel, gemType } of heroes) {
      const record = this.cards.get(id);
      if (!record) continue;
      const before = growthOf(record);
      Object.assign(record, { lock, looking, gemLevel, gemType });
      signalGrowth(before, record);
      ak.EventMgr.dispatch(GameEvent.CARD_UPDATE, { id, defId: record.defId });
    }
  }

  updateCardData(): void {
    for (const id of this.cards.keys()) this.updateCardById(id);
  }

  /** Heroes that have left a cell lose its level, those in cells get the present one. */
  updateResonatingCrystalCardData(): void {
    const crystal = neighbour("ResonatingCrystalServices");
    if (!crystal) return;
    const changed = new Set([
      ...crystal.cardsInCell,
      ...Object.values(crystal.cells).map(({ cardId }) => cardId),
    ]);
    crystal.cardsInCell.length = 0;
    for (const id of changed) this.updateCardById(id);
  }

  // Heroes

  getCards(): NewCardData[] {
    return [...this.cards.values()];
  }

  /** Those that can fight. */
  getNormalCards(): NewCardData[] {
    return this.getCards().filter(({ type }) => type);
  }

  getCardsLength(): number {
    return this.getNormalCards().length;
  }

  getCardDataById(id: string): NewCardData | undefined {
    return this.cards.get(id);
  }

  getCardServerDataById(id: string): CardInfo | undefined {
    return this.cardServerDatas.get(id);
  }

  isBagById(id: string): boolean {
    return this.cardServerDatas.has(id);
  }

  getCardByDefId(hero: number): NewCardData | undefined {
    return this.getCards().find(({ defId }) => defId === hero);
  }

  getMaxCardLevel(): number {
    return Math.max(0, ...this.getCards().map(({ level }) => level));
  }

  /** Heroes of a kind and star to offer as material. */
  getComposeCardIdByDefId(hero: number, star: number, count: number, excluded: readonly string[]): string[] {
    return this.pick(count, excluded, (card) => card.defId === hero && card.star === star);
  }

  /** The same by camp; 0 is any camp, and a card that is no hero fits every one. */
  getComposeCardIdByCampAndStar(
    camp: number,
    star: number,
    count: number,
    excluded: readonly string[],
  ): string[] {
    return this.pick(
      count,
      excluded,
      (card) => card.star === star && (!camp || !card.type || card.camp === camp),
    );
  }

  private pick(count: number, excluded: readonly string[], fits: (card: NewCardData) => boolean): string[] {
    return this.getCards()
      .filter((card) => fits(card) && !excluded.includes(card.id))
      .slice(0, count)
      .map(({ id }) => id);
  }

  // Attributes and fight power

  /** A base attribute, if asked for with the next step already taken or with one more bonus. */
  getCardBaseAttr(id: string, attribute: number, withNextStep = false, extra?: Bonus | null): number {
    return this.attributesOf(id, withNextStep, extra)?.base(attribute) ?? 0;
  }

  getCardSpecialAttr(id: string, attribute: number, extra?: Bonus | null): number {
    return this.attributesOf(id, false, extra)?.special(attribute) ?? 0;
  }

  private attributesOf(id: string, withNextStep: boolean, extra?: Bonus | null): HeroAttributes | undefined {
    const record = this.cards.get(id);
    const hero = this.cardServerDatas.get(id);
    if (!record || !hero) return undefined;
    return attributesOf(record, hero, Object.values(this.sealkingAttr), withNextStep, extra);
  }

  getCardPowerCount(id: string): number {
    return this.cards.get(id)?.power ?? 0;
  }

  /** The same for heroes that nobody owns, as the handbook shows them. */
  getCardBaseAttrToView(hero: number, step: number, star: number, level: number, attribute: number): number {
    return attributesAt(hero, step, star, level)?.base(attribute) ?? 0;
  }

  getCardSpecialAttrToView(hero: number, step: number, star: number, attribute: number): number {
    return attributesAt(hero, step, star, 0)?.special(attribute) ?? 0;
  }

  getCardPowerCountToView(hero: number, step: number, star: number, level: number): number {
    const attributes = attributesAt(hero, step, star, level);
    return attributes ? fightPower((attribute) => attributes.value(attribute)) : 0;
  }

  // Single bonuses, for the screens of the features that give them

  getFreeVipAttr(attribute: number, kind: number): number {
    return new BonusSums().add(freeVipBonuses()).get(attribute, kind);
  }

  getGuildActiveAttr(attribute: number): number {
    return activityValue(activityBonuses(), attribute);
  }

  getGuildSkillAttr({ DefId }: CardInfo, attribute: number): number {
    return researchValue(researchBonuses(this.getConfigByDefId(DefId)?.type ?? 0), attribute);
  }

  getGuildGuardsAttrById(attribute: number, kind: number): number {
    return new BonusSums().add(guardianBonuses()).get(attribute, kind);
  }

  // The throne

  updatePlayerInfo(): void {
    const seat: number = MyData.PlayerInfo?.sealkingId ?? 0;
    const row = seat > 0 && seat <= 10 ? ak.JsonTableMgr.getByKey(ConfigType.ThroneRank, seat) : undefined;
    this.sealkingAttr = Object.fromEntries(bonusesIn(row?.SkillId).map((bonus) => [bonus.attrType, bonus]));
  }

  updateSealKingAttr(): void {
    this.updatePlayerInfo();
    this.updateCardData();
  }

  // Lineups

  /** Marks the heroes that stand in a saved lineup of any kind of fight. */
  setCardFightState(): void {
    const fighting = new Set(
      (ak.JsonTableMgr.getList(ConfigType.fightType) ?? []).flatMap(({ id }) =>
        (MyData.getSetting(`${ClientSettingType.FIGHT_LINEUP}_${id}`) ?? "").split(","),
      ),
    );
    for (const card of this.getCards()) card.isFight = fighting.has(card.id) ? 1 : 0;
    ak.EventMgr.dispatch("CardFightStateChanged");
  }

  // Training

  onCardTrainLevelUp(cardId: string, holdType: number, count: number): void {
    this.rpc(code.CHIP_INTENSIFY, { cardId, holdType, nums: count > 1 ? 1 : 0 });
  }

  onCardTrainLevelUpRet({ cardId, holdType, holdId, holdLv, attr }: HPCardHoldIntensifyRet): void {
    this.replaceHold(cardId, { holdId, holdLv, holdType, attr });
  }

  onCardTrainReset(cardId: string, holdType: number): void {
    this.rpc(code.CHIP_RESET, { cardId, holdType });
  }

  onCardTrainResetRet({ cardId, holdType, attr }: HPCardHoldResetRet): void {
    const isKnown = this.replaceHold(cardId, { holdId: firstNodeOf(holdType), holdLv: 0, holdType, attr });
    if (isKnown) ak.FairyGUI.close(WindowType.SoulTupoResetView);
  }

  private replaceHold(id: string, hold: HPCardHoldInfo): boolean {
    const hero = this.cardServerDatas.get(id);
    if (!hero) return false;
    hero.cardHold = [...hero.cardHold.filter(({ holdType }) => holdType !== hold.holdType), hold];
    this.updateCardById(id);
    return true;
  }

  // The handbook

  getCardAwardInfo(info: CardAwardInfo): void {
    this.cardsAwardInfo = info;
    for (const [ids, known] of [
      [info.cardIds, this.cardsAwardIds],
      [info.getAwardIds, this.cardsGetAwardIds],
    ] as const) {
      // As texts, like the lists that they are compared with.
      ids.sort((one, other) => (String(one) < String(other) ? -1 : 1));
      for (const id of ids) known[id] = id;
    }
  }

  /** The handbook entry of a hero, 0 for none. */
  getCardColIdByDefId(hero: number): number {
    const rows = ak.JsonTableMgr.getList(ConfigType.cardCollection) ?? [];
    return rows.find(({ cardId }) => cardId === hero)?.id ?? 0;
  }
}

register("NewCardService", NewCardService);
declare module "#declarations/classes.ts" {
  interface Classes {
    NewCardService: typeof NewCardService;
  }
}
