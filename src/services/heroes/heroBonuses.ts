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

/** What features know of a hero. In the game their services tell it, on the trial server their own records. */
export interface FeatureBonuses {
  bonds: Bonuses;
  freeVip: Bonuses;
  blood: Bonuses;
  /** By the player's activity in his guild, by its research on the hero's occupation, and by its guardians. */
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

/** Everything beside its growth and its own skills that raises a hero's attributes, summed once for all of them. */
export class HeroBonuses {
  readonly sums: BonusSums;
  private readonly guildActivity: Bonuses;
  private readonly guildResearch: Bonuses;

  /** `throne` is what the player's seat gives. */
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

  /** By the player's activity in the guild: a plain value whatever its kind. */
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

/** A fraction for a rate on a base attribute, else the value as it stands. */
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

/** What a training gives is always a plain value. */
export const trainingBonuses = (trainings: NewCardData["holdDatas"]) =>
  Object.values(trainings).flatMap(({ attr }) =>
    attr ? { attrType: attr.id ?? 0, attrAbs: 1, attrValue: attr.value ?? 0 } : [],
  );

export function wornBloodWeapons({ bloodEquipInfos }: CardInfo) {
  const service = serviceIfLoaded("BloodWeaponService");
  return service ? bloodEquipInfos.flatMap(({ id }) => service.getEquipById(id) ?? []) : [];
}
