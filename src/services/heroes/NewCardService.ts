import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { NewCardData } from "#declarations/NewCardData.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { CardInfo, HPCardHoldInfo } from "#schema/Card_proto.ts";
import type { HPCardHoldIntensifyRet, HPCardHoldResetRet } from "#schema/CardOpr_proto.ts";
import { code } from "#schema/HP_proto.ts";
import type { CardAwardInfo } from "#schema/Player_proto.ts";
import * as ak from "#shell/ak.ts";
import type { EventName } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceIfLoaded, services } from "#shell/start/services.ts";
import { bonusesIn } from "../attributes/bonuses.ts";
import { getCardEquipSuitMap, getCardEquipSuitPart, getEquipSuitCountByLevel } from "./equipmentSuits.ts";
import { getGuildSkillById, getGuildSkillIdByType } from "./guildBonuses.ts";
import { describeHero, updateCardEquip } from "./heroRecord.ts";
import { lineupOf } from "./HeroRecords.ts";
import { growthOf, signalGrowth } from "./heroSignals.ts";
import * as tables from "./heroTables.ts";
import { firstNodeOf, getCardTrainCost } from "./heroTraining.ts";
import { HeroValues } from "./HeroValues.ts";

type HeroAdditions = Pick<NewCardData, "id" | "lock" | "looking" | "gemLevel" | "gemType">;

/**
 * The player's heroes. When a hero changes, its record for screens is updated in place, so that all who hold the
 * record see the present state.
 */
export class NewCardService extends HeroValues {
  static get instance(): NewCardService {
    return services.get(this);
  }

  /**
   * The last record of the handbook, and its entries by id: heroes that the player has ever owned, and rewards that
   * were taken.
   */
  cardsAwardInfo: CardAwardInfo | undefined;
  cardsAwardIds: Record<number, number> = {};
  cardsGetAwardIds: Record<number, number> = {};

  // Look-ups in the tables
  getConfigByDefId = tables.getConfigByDefId;
  getLevelConfigByLvId = tables.getLevelConfigByLvId;
  getStarConfigByStarId = tables.getStarConfigByStarId;
  getStepsConfigByStepId = tables.getStepsConfigByStepId;
  getPowerCountConfigById = tables.getPowerCountConfigById;
  getSkillPassiveConfigById = tables.getSkillPassiveConfigById;
  getSkillActiveConfigById = tables.getSkillActiveConfigById;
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
  getEquipSuitCountByLevel = getEquipSuitCountByLevel;
  getGuildSkillIdByType = getGuildSkillIdByType;
  getGuildSkillById = getGuildSkillById;

  get cardConfig() {
    return ak.JsonTableMgr.get(ConfigType.card);
  }

  override onInit(): void {
    const listen = (event: EventName, handler: () => void) =>
      ak.EventMgr.addEventListener(event, handler, this);
    listen(code.PLAYER_INFO_SYNC_S, this.updatePlayerInfo);
    listen(code.HERO_YOKE_INFO, this.updateCardData);
    listen(GameEvent.LOGINED, this.initCardState);
    listen(GameEvent.Update_All_Card_Data, this.updateCardData);
    listen(GameEvent.Update_Resonance_Cell, this.updateResonatingCrystalCardData);
    listen(GameEvent.UPDATE_SEALKING, this.updateSealKingAttr);
  }

  // The records

  updateCardEquip = updateCardEquip;

  /** Called when a hero is new or has changed. */
  getServerCardInfo({ Id }: CardInfo): void {
    this.updateCardById(Id);
  }

  updateCardById(id: string): void {
    const hero = this.cardServerDatas.get(id);
    if (!hero) return;
    const known = this.cards.get(id);
    const before = known && growthOf(known);
    const record = known ?? new NewCardData();
    if (!describeHero(record, hero, this.throne)) {
      ak.error(`The hero ${id} is unknown to the tables:`, hero);
      return;
    }
    this.cards.set(id, record);
    if (before) signalGrowth(before, record);
    ak.EventMgr.dispatch(GameEvent.CARD_UPDATE, { id, defId: hero.DefId });
  }

  /** Takes data that are not part of the heroes' records: whether they are locked, their core and their chip. */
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

  /** Updates the levels of heroes in resonance cells, and of those that have left one. */
  updateResonatingCrystalCardData(): void {
    const crystal = serviceIfLoaded("ResonatingCrystalServices");
    if (!crystal) return;
    const changed = new Set([
      ...crystal.cardsInCell,
      ...Object.values(crystal.cells).map(({ cardId }) => cardId),
    ]);
    crystal.cardsInCell.length = 0;
    for (const id of changed) this.updateCardById(id);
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

  /** Marks the heroes that are in a saved lineup for any kind of fight. */
  setCardFightState(): void {
    const rows = ak.JsonTableMgr.getList(ConfigType.fightType) ?? [];
    const fighting = new Set(rows.flatMap(({ id }) => lineupOf(id)));
    this.initCardFightState();
    for (const card of this.getCards()) if (fighting.has(card.id)) card.isFight = 1;
    ak.EventMgr.dispatch("CardFightStateChanged");
  }

  initCardState = this.setCardFightState;

  initCardFightState(): void {
    for (const card of this.getCards()) card.isFight = 0;
  }

  // Training

  onCardTrainLevelUp(cardId: string, holdType: number, count: number): void {
    const values = { cardId, holdType, nums: count > 1 ? 1 : 0 };
    // Each tap trains the hero by one step, so every request has to be sent.
    this.always(code.CHIP_INTENSIFY, values);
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
      // Sorted as texts, like the lists with which they are compared.
      ids.sort((one, other) => (String(one) < String(other) ? -1 : 1));
      for (const id of ids) known[id] = id;
    }
  }

  /** The handbook entry of a hero; 0 if there is none. */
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
