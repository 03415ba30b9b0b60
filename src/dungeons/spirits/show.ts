/*
 * Builds a battle report in memory from the performance table and the loaded ranking, for the
 * replay to play like a real one. The table rows of the current battle are the cast: the last is
 * the spirit, and those before it are attackers, whose places go to the heroes of ranked players
 * as far as these are known. The result holds a first round and `nextRound`, which makes further
 * rounds from the same units, so the fight never has to end.
 */
import type { HeroicConfigRow } from "#assets/tables/heroicConfig.ts";
import type { HeroicPerformRow } from "#assets/tables/heroicPerform.ts";
import type { Backdrop } from "#battle/replay/backdrop.ts";
import type { BattleEvent, HurtEntry, ReportUnit } from "#declarations/BattleReport.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import type { HeroSpirits, ShownHero } from "./HeroSpirits.ts";

/**
 * Makes the fight in the background: the first players of the ranking against the spirit of the day. Its result does
 * not matter.
 */

const endlessLife = 999_999_999_999;
/**
 * The numbers of the two teams, used in the attack events and for the winner.
 */
const [players, spirits] = [1, 2];
/** The position of the spirit and the number of its size. */
const [spiritPlace, spiritLook] = [3, 3];
const spiritLevel = 100;

const cardOf = (hero: number) => JsonTableMgr.getByKey(ConfigType.card, hero);
const skillsOf = (hero: number) => (cardOf(hero)?.skills ?? "").split(",").map(Number);

/** Reads a text like "10511_1051106": a hero and its star. */
const heroOf = ({ model }: HeroicPerformRow): ShownHero => {
  // The example above gives hero 10511 with star 1051106. The level is always 1 here, and
  // `getShowReport` raises it for the spirit.
  const [hero, star] = model.split("_").map(Number);
  return [hero!, star!, 1];
};

function unitOf([heroID, starID, level]: ShownHero, pos: number): ReportUnit {
  const [atkSkillID, skillID] = skillsOf(heroID);
  const race = cardOf(heroID)?.camp ?? 0;
  return {
    heroID,
    starID,
    level,
    pos,
    race,
    atkSkillID,
    skillID,
    power: 50,
    hp: endlessLife,
    hpMax: endlessLife,
  };
}

type Service = Pick<
  HeroSpirits,
  "heroicBattleId" | "weaknesRace" | "weaknesOccupation" | "yinglingHurtRank" | "yinglingShowArr"
>;

export function getShowReport(service: Service): Backdrop {
  const rows = JsonTableMgr.getList(ConfigType.heroicPerform) ?? [];
  const cast = rows.filter(({ type }) => type === service.heroicBattleId);
  // Needs at least one row for the current battle. The level and look come after the spread
  // because they replace or extend what `unitOf` returns.
  const spirit = { ...unitOf(heroOf(cast.at(-1)!), spiritPlace), level: spiritLevel, look: spiritLook };
  const attackers = cast.slice(0, -1).map((row, place) => {
    const hero = service.yinglingShowArr[place];
    // The name is taken only together with the hero, so a player's name never stands above a hero
    // from the table. With two known heroes, places 0 and 1 show players and the rest keep their
    // rows.
    const ranked = hero && service.yinglingHurtRank?.RankInfo[place];
    return { name: ranked ? ranked.Name : row.name, unit: unitOf(hero ?? heroOf(row), place) };
  });
  const roleArr1 = attackers.map(({ unit }) => unit);
  const rules = JsonTableMgr.getList(ConfigType.heroicConfig)![0]!;
  const nextRound = () => constructEventArr(roleArr1, spirit, rules);
  const type = FightTypeEnum.YING_LING_ZHAN_CHANG;
  const preView = {
    type,
    nameArr: attackers.map(({ name }) => name),
    weaknesRace: rules.race.indexOf(service.weaknesRace),
    careerWeakness: rules.occupation.indexOf(service.weaknesOccupation),
  };
  const report = { roleArr1, roleArr2: [spirit], eventArr: nextRound(), winTeamID: players, preView };
  return { type, report, nextRound };
}

/** Makes one round: all players strike the spirit, then it strikes one of them or all. */
function constructEventArr(
  attackers: readonly ReportUnit[],
  spirit: ReportUnit,
  { randomDamage: [least, most] }: Pick<HeroicConfigRow, "randomDamage">,
): BattleEvent[] {
  const hitOn = (place: number): HurtEntry => [
    place,
    Math.floor(Math.random() * (most - least + 1) + least),
    0,
    0,
    0,
  ];
  const blows = attackers.flatMap(({ atkSkillID, pos }): BattleEvent[] => [
    ["line"],
    ["atk", atkSkillID!, players, pos, spirits, [hitOn(spiritPlace)]],
    ["line"],
  ]);
  const all = attackers.map(({ pos }) => pos);
  // `one` is a position, not an index, and needs at least one attacker.
  const one = all[Math.floor(Math.random() * all.length)]!;
  const [skill, targets] = Math.random() < 0.5 ? [spirit.atkSkillID!, [one]] : [spirit.skillID!, all];
  // The number of events doesn't depend on chance: five attackers give 15, and the spirit's part
  // adds 4, so each round has 19.
  return [
    ...blows,
    ["line"],
    ["atk", skill, spirits, spiritPlace, players, targets.map(hitOn)],
    ["line"],
    ["round", 0],
  ];
}
