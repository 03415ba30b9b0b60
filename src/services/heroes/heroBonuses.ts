import { ConfigType } from "#declarations/ConfigType.ts";
import type { NewCardData } from "#declarations/NewCardData.ts";
import type { CardInfo } from "#schema/Card_proto.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";
import { type Bonuses, bonusesIn, BonusSums, firstNumberOf } from "../attributes/bonuses.ts";
import { bloodBonuses } from "./bloodBonuses.ts";
import { suitBonuses } from "./equipmentSuits.ts";
import { activityBonuses, guardianBonuses, researchBonuses } from "./guildBonuses.ts";
import { getSkillPassiveConfigById, getStarConfigByStarId } from "./heroTables.ts";

/**
 * The bonuses that features give to a hero. In the game they come from the features' services, on the trial server
 * from its own records.
 */
export interface FeatureBonuses {
  bonds: Bonuses;
  freeVip: Bonuses;
  blood: Bonuses;
  /**
   * The bonuses of the guild: for the player's activity, for research on the hero's occupation, and from guardians.
   */
  activity: Bonuses;
  research: Bonuses;
  guardians: Bonuses;
}

const fromServices = (hero: CardInfo, occupation: number): FeatureBonuses => ({
  bonds: bondBonuses(hero),
  freeVip: freeVipBonuses(),
  blood: bloodBonuses(wornBloodWeapons(hero)),
  activity: activityBonuses(),
  research: researchBonuses(occupation),
  guardians: guardianBonuses(),
});

/** All bonuses of a hero except those of its growth and its own skills. */
export class HeroBonuses {
  readonly sums: BonusSums;
  private readonly guildActivity: Bonuses;
  private readonly guildResearch: Bonuses;

  /** `throne` contains the bonuses of the player's seat on the throne. */
  constructor(
    hero: CardInfo,
    { type, holdDatas }: NewCardData,
    throne: Bonuses,
    { bonds, freeVip, blood, activity, research, guardians }: FeatureBonuses = fromServices(hero, type),
  ) {
    this.guildActivity = activity;
    this.guildResearch = research;
    this.sums = new BonusSums();
    for (const bonus of suitBonuses(hero)) this.sums.add([bonus], true);
    this.sums
      .add([...equipmentBonuses(hero), ...medalBonuses(hero)], true)
      .add(bonds)
      .add(freeVip)
      .add(blood)
      .add(trainingBonuses(holdDatas))
      .add(medalSkillBonuses(hero), true)
      .add(guardians)
      .add(throne);
  }

  /** The bonus for the player's activity in the guild. It is always a plain value. */
  activity(attribute: number): number {
    return activityValue(this.guildActivity, attribute);
  }

  research(attribute: number): number {
    return researchValue(this.guildResearch, attribute);
  }
}

export function activityValue(bonuses: Bonuses, attribute: number): number {
  return bonuses.find(({ attrType }) => attrType === firstNumberOf(attribute))?.attrValue ?? 0;
}

/** A rate on a base attribute as a fraction; any other bonus as it is. */
export function researchValue(bonuses: Bonuses, attribute: number): number {
  const bonus = bonuses.find(({ attrType }) => attrType === firstNumberOf(attribute));
  if (!bonus) return 0;
  return bonus.attrType > 204 || bonus.attrAbs === 1 ? bonus.attrValue : bonus.attrValue / 1000;
}

export const equipmentBonuses = ({ EquipInfo }: CardInfo) =>
  EquipInfo.flatMap(({ equipId }) =>
    bonusesIn(JsonTableMgr.getByKey(ConfigType.equipment, equipId)?.attrAdd),
  );

export const medalBonuses = ({ RuneInfo }: CardInfo) =>
  RuneInfo.flatMap(({ AttributeData }) =>
    AttributeData.map(({ id, type, value }) => ({ attrType: id, attrAbs: type, attrValue: value })),
  );

export const medalSkillBonuses = ({ RuneInfo }: CardInfo) =>
  RuneInfo.flatMap(({ skillIds }) => skillIds).flatMap((id) => {
    const skill = JsonTableMgr.getByKey(ConfigType.runeSkill, id);
    return skill ? bonusesIn(getSkillPassiveConfigById(skill.skillId)?.attr) : [];
  });

export function bondBonuses({ DefId, StarDefId }: CardInfo): Bonuses {
  const star = getStarConfigByStarId(StarDefId)?.star ?? 0;
  return serviceIfLoaded("HeroYokeService")?.getYokeActiveAttrsByDefId(DefId, star) ?? [];
}

export const freeVipBonuses = (): Bonuses => serviceIfLoaded("FreeVipDevelopService")?.freeVipAttrs ?? [];

/** The bonuses of trainings are always plain values. */
export const trainingBonuses = (trainings: NewCardData["holdDatas"]) =>
  Object.values(trainings).flatMap(({ attr }) =>
    attr ? { attrType: attr.id ?? 0, attrAbs: 1, attrValue: attr.value ?? 0 } : [],
  );

export function wornBloodWeapons({ bloodEquipInfos }: CardInfo) {
  const service = serviceIfLoaded("BloodWeaponService");
  return service ? bloodEquipInfos.flatMap(({ id }) => service.getEquipById(id) ?? []) : [];
}
