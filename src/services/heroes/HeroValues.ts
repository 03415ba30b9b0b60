/*
 * Answers questions about a hero's numbers in three ways: the finished value for an owned hero,
 * the value at a chosen growth for the handbook, and the share of a single source. Owned heroes
 * are looked up by id in the two maps inherited from HeroRecords, and the throne's bonuses come
 * from `sealkingAttr`, which NewCardService fills. The fight power of an owned hero is read from
 * its record, whereas the attributes are computed afresh at each call.
 */
import type { CardInfo } from "#schema/Card_proto.ts";
import { type Bonus, type Bonuses, BonusSums } from "../attributes/bonuses.ts";
import { bloodBonuses } from "./bloodBonuses.ts";
import { suitBonuses } from "./equipmentSuits.ts";
import { activityBonuses, guardianBonuses, researchBonuses } from "./guildBonuses.ts";
import { fightPower, type HeroAttributes, skillBonuses } from "./HeroAttributes.ts";
import * as sources from "./heroBonuses.ts";
import { attributesAt, attributesOf } from "./heroRecord.ts";
import { HeroRecords } from "./HeroRecords.ts";
import { getConfigByDefId } from "./heroTables.ts";

/** Computes the attributes and the fight power of the player's heroes, and what each source adds to them. */
export abstract class HeroValues extends HeroRecords {
  /** The bonuses of the player's seat on the throne, by attribute. */
  sealkingAttr: Record<number, Bonus> = {};

  /**
   * Built from the map at each read, so a new seat counts in the next calculation. Numbers already
   * stored in a record, such as its power, stay as they are until that hero is updated.
   */
  protected get throne(): Bonuses {
    return Object.values(this.sealkingAttr);
  }

  /** A base attribute. `withNextStep` adds the next step, `extra` one more bonus. */
  getCardBaseAttr(id: string, attribute: number, withNextStep = false, extra?: Bonus | null): number {
    return this.attributesOf(id, withNextStep, extra)?.base(attribute) ?? 0;
  }

  getCardSpecialAttr(id: string, attribute: number, extra?: Bonus | null): number {
    return this.attributesOf(id, false, extra)?.special(attribute) ?? 0;
  }

  private attributesOf(id: string, withNextStep: boolean, extra?: Bonus | null): HeroAttributes | undefined {
    const record = this.cards.get(id);
    const hero = this.cardServerDatas.get(id);
    // Both records are needed. A hero whose kind the tables do not know has a server record but
    // none for screens, and its attributes come out as 0.
    if (!record || !hero) return undefined;
    // The bare name calls the imported function, not this method.
    return attributesOf(record, hero, this.throne, withNextStep, extra);
  }

  getCardPowerCount(id: string): number {
    // The power was stored when the record was last updated. Cards that are no heroes have none,
    // so they give 0.
    return this.cards.get(id)?.power ?? 0;
  }

  /** The same for heroes that the player does not own, for the handbook. */
  getCardBaseAttrToView(hero: number, step: number, star: number, level: number, attribute: number): number {
    return attributesAt(hero, step, star, level)?.base(attribute) ?? 0;
  }

  getCardSpecialAttrToView(hero: number, step: number, star: number, attribute: number): number {
    // The percentages do not depend on the level, so 0 is passed for it.
    return attributesAt(hero, step, star, 0)?.special(attribute) ?? 0;
  }

  getCardPowerCountToView(hero: number, step: number, star: number, level: number): number {
    const attributes = attributesAt(hero, step, star, level);
    // `value` sends 211 to 225 to `special` and the others to `base`, so one function serves both
    // loops of `fightPower`.
    return attributes ? fightPower((attribute) => attributes.value(attribute)) : 0;
  }

  // Additions to an attribute from all sources except the hero's own skills and its guild: plain values, and rates

  getAttrAddValue(hero: CardInfo, attribute: number): number {
    return this.allOf(hero)?.get(attribute, 1) ?? 0;
  }

  getAttrAddRate(hero: CardInfo, attribute: number): number {
    return this.allOf(hero)?.get(attribute, 2) ?? 0;
  }

  /**
   * Gathers the bonuses anew at each call. Without a record for screens the result is undefined,
   * which both callers turn into 0.
   */
  private allOf(hero: CardInfo): BonusSums | undefined {
    const record = this.cards.get(hero.Id);
    return record && new sources.HeroBonuses(hero, record, this.throne).sums;
  }

  // Additions from single sources, of kind 1 or 2

  getCardSkillAttrAdd(_hero: number, step: number, star: number, attribute: number, kind: number): number {
    // `skillBonuses` takes the star first, the reverse of the order here. Both are numbers, so the
    // type checker would not notice a swap.
    return sumIn(skillBonuses(star, step), attribute, kind, true);
  }

  getCardRuneSkillAttrId(hero: CardInfo, attribute: number, kind: number): number {
    return sumIn(sources.medalSkillBonuses(hero), attribute, kind, true);
  }

  getCardEquipAttrValueByAttrId(hero: CardInfo, attribute: number, kind: number): number {
    const worn = [...sources.equipmentBonuses(hero), ...sources.medalBonuses(hero)];
    return sumIn(worn, attribute, kind, true);
  }

  getCardSuitRateByAttrType(hero: CardInfo, attribute: number): number {
    // Kind 2 is fixed here, so plain values from suits are left out.
    return sumIn(suitBonuses(hero), attribute, 2, true);
  }

  getCardYokeAttr(hero: CardInfo, attribute: number, kind: number): number {
    return sumIn(sources.bondBonuses(hero), attribute, kind);
  }

  getFreeVipAttr(attribute: number, kind: number): number {
    return sumIn(sources.freeVipBonuses(), attribute, kind);
  }

  getBloodEquipAttr(hero: CardInfo, attribute: number, kind: number): number {
    return sumIn(bloodBonuses(sources.wornBloodWeapons(hero)), attribute, kind);
  }

  getCardTrainAttr(id: string, attribute: number): number {
    // An unknown id is treated like a hero without training.
    return sumIn(sources.trainingBonuses(this.cards.get(id)?.holdDatas ?? {}), attribute, 1);
  }

  getSealkingAttr(attribute: number, kind: number): number {
    return sumIn(this.throne, attribute, kind);
  }

  getGuildGuardsAttrById(attribute: number, kind: number): number {
    return sumIn(guardianBonuses(), attribute, kind);
  }

  getGuildActiveAttr(attribute: number): number {
    return sources.activityValue(activityBonuses(), attribute);
  }

  getGuildSkillAttr({ DefId }: CardInfo, attribute: number): number {
    // Research is chosen by the hero's type. A hero that the tables do not know is looked up as
    // type 0.
    return sources.researchValue(researchBonuses(getConfigByDefId(DefId)?.type ?? 0), attribute);
  }
}

/** With `meansBothLives`, a bonus for life counts for both of its numbers. */
const sumIn = (source: Bonuses, attribute: number, kind: number, meansBothLives = false) =>
  new BonusSums().add(source, meansBothLives).get(attribute, kind);
