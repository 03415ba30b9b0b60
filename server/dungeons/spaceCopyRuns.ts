import { braidConfig } from "#assets/tables/braidConfig.ts";
import { braidPass } from "#assets/tables/braidPass.ts";
import { day, midnight } from "#declarations/days.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { Braid_proto } from "#schema/schema.ts";
import { getStarConfigByStarId } from "#services/heroes/heroTables.ts";
import { firstPower, fullPower } from "#server/battle/Fighter.ts";
import { sideOfIds, sideOfMonsters } from "#server/battle/sides.ts";
import { perPeriod } from "#server/core/days.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";

/**
 * The progress of each player in the space copy: what lasts for ever, and the present run, which ends after some days.
 */

type Soldier = Braid_proto.BraidSoldier;

/** The bar of a hero's energy shows twice the value that fights use. */
const barPerPower = 2;
export const fullBar = barPerPower * fullPower;
/** The energy for a hero's skill, on this scale. */
export const charge = (share: number) => share * fullPower;

export const rules = braidConfig.rows.find(({ id }) => id === 1)!;
const passes = new Map(braidPass.rows.map((row) => [row.id, row]));
export const lastPass = braidPass.rows.at(-1)!.id;

/** What the player keeps after a run: the highest won floor and the supplies. */
export const recordOf = perPlayer(() => ({
  maxFloor: 0,
  supplies: new Map<number, number>(),
  /** The questions that were already asked. None is repeated before all were asked. */
  asked: new Set<number>(),
}));

const beginOfCycle = (seconds: number) => {
  const today = midnight(seconds);
  const days = Math.round((today - midnight(0)) / day);
  return today - (days % rules.reset) * day;
};
export const endOfCycle = (seconds: number) => beginOfCycle(seconds) + rules.reset * day;

interface Explorer extends Soldier {
  /** The id of the player's hero. */
  id: string;
}

/** An offer that a merchant has left behind: how many there are, and how many were bought. */
interface Offer {
  count: number;
  createTime: number;
  buyedCount: number;
}

const freshRun = (player: Player) => {
  const floor = Math.max(1, recordOf(player).maxFloor - rules.reduce);
  return {
    /** The floor on which the run started. */
    floor,
    heroes: [] as Explorer[],
    ...at(floor, 0),
    kills: 0,
    claimed: new Set<number>(),
    /** How often each supply was used and bought. */
    used: new Map<number, number>(),
    bought: new Map<number, number>(),
    /** What beaten monsters have left behind, by monster. */
    quizzes: new Map<number, number>(),
    boxes: new Map<number, number>(),
    offers: new Map<number, Offer>(),
  };
};
export type Run = ReturnType<typeof freshRun>;

export const runOf = perPeriod(beginOfCycle)(freshRun);

// Monsters

export const passOf = ({ copyId }: Pick<Run, "copyId">) => passes.get(copyId)!;
const groupsOf = (copyId: number) => passes.get(copyId)!.monster.split(",").map(Number);
export const isAtBoss = ({ copyId, monsterId }: Run) => monsterId === groupsOf(copyId).at(-1);
export const isStanding = ({ monsters }: Run) => monsters.some(({ hp }) => hp > 0);

/** Makes a monster with all its units at full life. */
function at(copyId: number, place: number) {
  const monsterId = groupsOf(copyId)[place]!;
  const monsters = sideOfMonsters(monsterId).combatants.map(({ unit, strength: { hp } }): Soldier => ({
    seqId: unit.pos + 1,
    defId: unit.heroID,
    lv: unit.level,
    star: starOf(unit.starID!),
    hp,
    maxHp: hp,
    power: barPerPower * firstPower,
  }));
  return { copyId, monsterId, monsters };
}

export function moveOn(run: Run): void {
  const { copyId, monsterId } = run;
  const next = isAtBoss(run) ? at(copyId + 1, 0) : at(copyId, groupsOf(copyId).indexOf(monsterId) + 1);
  Object.assign(run, next);
}

// Heroes

const starOf = (starId: number) => getStarConfigByStarId(starId)!.star;

/** Makes the side of one hero with its present strength. Lost life and used energy are kept. */
export function sideOfHero(player: Player, hero: Explorer) {
  const side = sideOfIds(player, [hero.id], FightTypeEnum.SPACE_BATTLE);
  const [combatant] = side.combatants;
  // A hero that the player no longer owns counts as dead.
  if (!combatant) hero.hp = 0;
  else {
    const { unit, strength } = combatant;
    const share = hero.maxHp ? hero.hp / hero.maxHp : 1;
    Object.assign(hero, { defId: unit.heroID, lv: unit.level, star: starOf(unit.starID!) });
    Object.assign(hero, { maxHp: strength.hp, hp: Math.ceil(strength.hp * share) });
  }
  const own = combatant && { ...combatant, hp: hero.hp, power: hero.power / barPerPower };
  return { ...side, combatants: own ? [own] : [] };
}

export function enlist(player: Player, ids: readonly string[]): Explorer[] {
  const heroes = ids.map((id, index): Explorer => ({
    ...Braid_proto.BraidSoldier(),
    id,
    seqId: index + 1,
    power: barPerPower * firstPower,
  }));
  for (const hero of heroes) sideOfHero(player, hero);
  return heroes;
}

export function comeBack(hero: Explorer, life: number, energy: number): void {
  hero.hp = life;
  hero.power = life ? Math.min(fullBar, barPerPower * energy) : 0;
}
