import { card } from "#assets/tables/card.ts";
import { cardStar } from "#assets/tables/cardStar.ts";
import { cardSteps } from "#assets/tables/cardSteps.ts";
import { attackId } from "#assets/tables/heroes/skillIds.ts";
import { lineup } from "#assets/tables/lineup.ts";
import { monster } from "#assets/tables/monster.ts";
import { monsterGroup } from "#assets/tables/monsterGroup.ts";
import { powerCount } from "#assets/tables/powerCount.ts";
import { skillActive, type SkillActiveRow } from "#assets/tables/skillActive.ts";
import { skillPassive } from "#assets/tables/skillPassive.ts";
import { FightUtils } from "#battle/fights/FightUtils.ts";
import type { ReportSouls } from "#declarations/BattleReport.ts";
import { type FightTypeEnum } from "#declarations/battle.ts";
import { ClientSettingType } from "#declarations/player.ts";
import type { ArtifactInfo } from "#schema/Artifact_proto.ts";
import type { CardInfo } from "#schema/Card_proto.ts";
import { type Bonuses, bonusesIn, BonusSums } from "#services/attributes/bonuses.ts";
import { fightPower, type Growth, HeroAttributes } from "#services/heroes/HeroAttributes.ts";
import {
  getCardSkillsByStarAndStep,
  getCardStarCfgByStar,
  getCardStepIdByLevel,
  getConfigByDefId,
  getStarConfigByStarId,
  getStepsConfigByStepId,
} from "#services/heroes/heroTables.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { heroesOf } from "#server/heroes/heroes.ts";
import { skinOf } from "#server/heroes/heroSkins.ts";
import { attributesOf, type OwnedHero, ownedHero } from "#server/services/power.ts";
import { refinedDamage, weaponBonuses, weaponsOf } from "#server/superWeapons/superWeapons.ts";
import { type Combatant, type Strength, weaponSlot } from "./Fighter.ts";
import type { Side } from "./Fight.ts";

useTables(card, cardStar, cardSteps, lineup, powerCount, skillPassive);

const magic = attackId("staff");
const firstWeapon = 1_000_000;
const bossLook = 3;
/** How much stronger a boss is than a hero of the same level: together with other monsters, and alone. */
const bossAmongOthers = { hp: 2.5, atk: 1.2 };
const bossAlone = { hp: 12, atk: 2 };

const skills = new Map(skillActive.rows.map((row) => [row.id, row]));
const monsters = new Map(monster.rows.map((row) => [row.id, row]));
const groups = new Map(monsterGroup.rows.map((row) => [row.group, row]));

/** A hero of a side, without the bonuses of the camps. */
interface Recruit {
  pos: number;
  growth: Growth;
  skinID?: number;
  /** Attributes that only count in fights. */
  trained?: Bonuses;
  attributesWith(more: Bonuses): HeroAttributes;
  look?: number;
  /** Factors for its life and attack. */
  might?: { hp: number; atk: number };
  hp?: number;
}

type Training = (player: Player, hero: CardInfo, type: FightTypeEnum | undefined) => Bonuses;
const trainings: Training[] = [];

/** Adds a function that returns attributes for a player's heroes in fights. Screens don't show these attributes. */
export function addTraining(training: Training): void {
  trainings.push(training);
}

type Form = (player: Player, hero: CardInfo, type: FightTypeEnum) => number | undefined;
const forms: Form[] = [];

/**
 * Adds a function that lets a player's hero fight as another one. It returns the number of the other hero. The level
 * and the star are kept.
 */
export function addForm(form: Form): void {
  forms.push(form);
}

// Making sides

/** The seven ids of the lineup that the player has stored for a kind of fight. */
export function storedLineup(player: Player, type: FightTypeEnum): string[] {
  const stored: string = player.json.clientSetting?.[`${ClientSettingType.FIGHT_LINEUP}_${type}`] ?? "";
  return stored.split(",");
}

/** Whether the player's lineup for a kind of fight contains any hero. */
export const hasLineup = (player: Player, type: FightTypeEnum): boolean =>
  storedLineup(player, type).some((id) => heroesOf(player).byId.has(id));

/** Makes a player's side from the stored lineup for a kind of fight. Without a lineup it is empty. */
export const sideOfPlayer = (player: Player, type: FightTypeEnum): Side =>
  sideOfIds(player, storedLineup(player, type), type);

/**
 * Makes a player's side from the seven ids of a lineup. `left` contains the remaining life of wounded heroes by id.
 */
export function sideOfIds(
  player: Player,
  ids: readonly (string | number)[],
  type?: FightTypeEnum,
  left: Readonly<Record<string, number>> = {},
): Side {
  const { byId } = heroesOf(player);
  const heroes = ids.slice(0, weaponSlot).map(String);
  const members = heroes.flatMap((id, pos): Member[] => {
    // Ignores an id that is used twice.
    const own = heroes.indexOf(id) === pos ? byId.get(id) : undefined;
    if (!own || left[id] === 0) return [];
    const hero = inForm(player, own, type);
    const trained = trainings.flatMap((training) => training(player, hero, type));
    const skinID = hero === own ? skinOf(player, id) : 0;
    return [{ pos, owned: ownedHero(player, hero), skinID, trained, hp: left[id] }];
  });
  const leader = leaderOf(player, ids[weaponSlot]);
  const souls = soulsOf(player);
  const source = JSON.stringify([leader, souls, members]);
  const kept = sidesOf(player);
  const last = kept.get(type);
  if (last?.source === source) return last.side;
  const side = { ...ownSide(leader, members.map(recruited)), souls };
  kept.set(type, { source, side });
  return side;
}

/** The army souls that strengthen a player's heroes, in the form of reports. */
function soulsOf({ json }: Player): ReportSouls | undefined {
  const { souls = {}, soul } = json.armySoul ?? {};
  return Object.keys(souls).length ? { souls: { ...souls }, soul } : undefined;
}

/** A player's hero in its slot, with all data on which its strength depends. */
interface Member {
  pos: number;
  owned: OwnedHero;
  skinID: number;
  trained: Bonuses;
  hp?: number;
}

const recruited = ({ owned, ...member }: Member): Recruit => ({
  ...member,
  growth: growthOf(owned.hero),
  attributesWith: (shared) => attributesOf(owned, shared),
});

/**
 * The last side of each player for each kind of fight. Computing the strength of heroes takes much longer than
 * collecting the data for it. While the data is the same, the stored side is used.
 */
const sidesOf = perPlayer(() => new Map<FightTypeEnum | undefined, { source: string; side: Side }>());

/** A hero that fights for a player who does not own it. */
interface Hireling {
  hero: number;
  star: number;
  level: number;
  /** Additional attributes. */
  trained?: Bonuses;
}

/** Makes a side from hired heroes by slot, with the player's super weapon. */
export function sideOfHired(
  player: Player,
  hired: readonly (Hireling | undefined)[],
  weapon?: string | number,
): Side {
  const recruits = hired.flatMap((one, pos) =>
    one ? { ...recruit(pos, one.hero, one.star, one.level), trained: one.trained } : [],
  );
  return ownSide(leaderOf(player, weapon), recruits);
}

/** The player's data on a side, with the chosen super weapon. */
function leaderOf(player: Player, weaponId?: string | number) {
  const { name: nickname, head, level, picframeID = 0 } = player.info;
  const weapon = weaponsOf(player).get(Number(weaponId));
  return {
    team: { nickname, head, level, picframeID },
    weapon,
    added: weapon && weaponBonuses(player, weapon),
  };
}

/** Makes a side from heroes that fight for a player, with the player's super weapon. */
function ownSide({ team, weapon, added }: ReturnType<typeof leaderOf>, recruits: readonly Recruit[]): Side {
  const { combatants, power } = train(recruits, added);
  const striking = weapon && weaponOf(weapon, combatants);
  return {
    team: { ...team, battlePower: power },
    combatants: striking ? [...combatants, striking] : combatants,
  };
}

/** Makes a side from a group of monsters. `left` contains the remaining life of wounded ones by slot. */
export function sideOfMonsters(group: number, left?: Readonly<Record<number, number>>): Side {
  const { name, lv, monsterId } = groups.get(group) ?? { name: "", lv: 1, monsterId: [] };
  const isAlone = monsterId.filter(Boolean).length === 1;
  const recruits = monsterId.flatMap((id, pos) => {
    const row = monsters.get(id);
    if (!row || left?.[pos] === 0) return [];
    const might = row.look === bossLook ? (isAlone ? bossAlone : bossAmongOthers) : undefined;
    return { ...recruit(pos, row.heroID, row.star, row.lv), look: row.look, might, hp: left?.[pos] };
  });
  const { combatants, power } = train(recruits);
  return { team: { nickname: name, head: 0, level: lv, battlePower: power }, combatants };
}

/** Returns a side whose heroes have some changed attributes. */
export const withStrength = (side: Side, change: (strength: Strength) => Partial<Strength>): Side => ({
  ...side,
  combatants: side.combatants.map((one) => ({
    ...one,
    strength: { ...one.strength, ...change(one.strength) },
  })),
});

/** Makes a side from heroes that nobody owns, in the order of the slots. */
export function sideOfHeroes(heroes: readonly number[], star: number, level: number): Side {
  const recruits = heroes.flatMap((hero, pos) => (hero ? recruit(pos, hero, star, level) : []));
  const { combatants, power } = train(recruits);
  return { team: { nickname: "", head: 0, level, battlePower: power }, combatants };
}

// Strength

/** A hero for a fight, in its own form or in that of another hero with the same star and level. */
function inForm(player: Player, hero: CardInfo, type: FightTypeEnum | undefined): CardInfo {
  const form = type && forms.map((formOf) => formOf(player, hero, type)).find(Boolean);
  if (!form) return hero;
  const { star } = getStarConfigByStarId(hero.StarDefId)!;
  const [StarDefId, StepsDefId] = [
    getCardStarCfgByStar(form, star)!.id,
    getCardStepIdByLevel(form, hero.LvDefId)!.id,
  ];
  return { ...hero, DefId: form, StarDefId, StepsDefId };
}

function growthOf({ DefId, StarDefId, StepsDefId, LvDefId: level }: CardInfo): Growth {
  const [card, star] = [getConfigByDefId(DefId)!, getStarConfigByStarId(StarDefId)!];
  return { card, star, step: getStepsConfigByStepId(StepsDefId)!, level };
}

/** A hero that nobody owns. */
function recruit(pos: number, hero: number, star: number, level: number): Recruit {
  const card = getConfigByDefId(hero)!;
  const growth = {
    card,
    level,
    star: getCardStarCfgByStar(hero, star)!,
    step: getCardStepIdByLevel(hero, level)!,
  };
  const attributesWith = (shared: Bonuses) => {
    const sums = new BonusSums().add(shared);
    return new HeroAttributes(growth, { sums, activity: () => 0, research: () => 0 });
  };
  return { pos, growth, attributesWith };
}

/** Adds the bonuses for the camps of the side, and those of the super weapon. */
function train(
  recruits: readonly Recruit[],
  added: Bonuses = [],
): { combatants: Combatant[]; power: number } {
  const earned = FightUtils.getRaceGroupByHeroIds(recruits.map(({ growth }) => growth.card.id));
  const shared = earned.flatMap(({ id }) => bonusesIn(lineup.rows.find((row) => row.id === id)!.attr));
  let power = 0;
  const combatants = recruits.map(
    ({ pos, growth, skinID = 0, trained = [], look, might, hp, attributesWith }): Combatant => {
      const own = attributesWith([]);
      power += fightPower((attribute) => own.value(attribute));
      const [attack, skill] = getCardSkillsByStarAndStep(growth.star.id, growth.step.id);
      const isMagic = attack!.skillId === magic;
      const { card, star, level } = growth;
      return {
        unit: { heroID: card.id, skinID, starID: star.id, pos, level, race: card.camp, look },
        strength: strengthOf(attributesWith([...shared, ...added, ...trained]), isMagic, might),
        hp,
        attack: skills.get(attack!.skillId)!,
        skill: skills.get(skill!.skillId)!,
        isMagic,
      };
    },
  );
  return { combatants, power };
}

function strengthOf(attributes: HeroAttributes, isMagic: boolean, might = { hp: 1, atk: 1 }): Strength {
  const rate = (attribute: number) => attributes.special(attribute) / 100;
  return {
    atk: Math.floor(attributes.base(201) * might.atk),
    hp: Math.floor(attributes.base(202) * might.hp),
    def: attributes.base(203),
    speed: attributes.base(204),
    hit: rate(211),
    dodge: rate(212),
    crit: rate(213),
    critDam: rate(214),
    critRes: rate(225),
    ctrlHit: rate(215),
    ctrlDodge: rate(216),
    dam: rate(217),
    res: rate(218),
    cure: rate(219),
    cured: rate(220),
    damKind: rate(isMagic ? 222 : 221),
    resP: rate(223),
    resM: rate(224),
  };
}

/** The attack of a super weapon is the sum of the attacks of all heroes. */
function weaponOf(owned: ArtifactInfo, heroes: readonly Combatant[]): Combatant | undefined {
  const number = owned.Id - firstWeapon + 1;
  const skill = weaponSkill(number, owned.skillId - 1000 * number);
  if (!skill || !heroes.length) return undefined;
  const atk = heroes.reduce((sum, { strength }) => sum + strength.atk, 0);
  const level = Math.max(1, owned.levelId % 10_000);
  return {
    unit: { heroID: owned.Id, pos: weaponSlot, level, race: 0 },
    strength: { ...heroes[0]!.strength, atk, hp: 100, speed: Infinity },
    attack: skill,
    skill,
    isMagic: false,
    addedEffect: refinedDamage(owned),
  };
}

const highestWeaponSkill = 12;

function weaponSkill(weapon: number, level: number): SkillActiveRow | undefined {
  const reached = Math.min(Math.max(level, 1), highestWeaponSkill);
  return skills.get(10_000 * weapon + 99 + reached);
}
