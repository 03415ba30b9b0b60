import { BuffSide, superBossBuff, type SuperBossBuffRow } from "#assets/tables/superBossBuff.ts";
import type { SuperBossLevelRow } from "#assets/tables/superBossLevel.ts";
import { StarTask } from "#assets/tables/superBossStarTask.ts";
import type { BattleReport } from "#declarations/BattleReport.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { fight } from "#server/battle/battles.ts";
import type { Side } from "#server/battle/Fight.ts";
import { type Strength, weaponSlot } from "#server/battle/Fighter.ts";
import { sideOfMonsters, withStrength } from "#server/battle/sides.ts";
import type { Player } from "#server/core/Player.ts";

/** A fight against the super boss. It has three waves. The surviving heroes continue in the next wave. */

interface Waves {
  reports: BattleReport[];
  isWon: boolean;
  /** The effects that were active when the boss appeared. */
  buffs: SuperBossBuffRow[];
}

/** The attributes of these effects, in the form that fights need. */
const strengths: Record<number, keyof Strength> = { 212: "dodge", 213: "crit", 217: "dam", 218: "res" };

const oneOf = <Item>(items: readonly Item[]): Item => items[Math.floor(Math.random() * items.length)]!;

function withBuff(side: Side, { debuffType, BUFF }: SuperBossBuffRow): Side {
  const key = strengths[debuffType]!;
  return withStrength(side, (strength) => ({ [key]: strength[key] + BUFF / 10_000 }));
}

export function fightWaves(player: Player, hired: Side, groups: readonly number[]): Waves {
  const buffs = [BuffSide.heroes, BuffSide.boss].map((side) =>
    oneOf(superBossBuff.rows.filter(({ bufftype }) => bufftype === side)),
  );
  const reports: BattleReport[] = [];
  let own = hired;
  for (const group of groups) {
    const isBoss = group === groups.at(-1);
    const enemies = sideOfMonsters(group);
    const [ours, theirs] = isBoss ? [withBuff(own, buffs[0]!), withBuff(enemies, buffs[1]!)] : [own, enemies];
    const { report, isWon, left, energy } = fight(player, FightTypeEnum.SUPER_BOSS, theirs, undefined, {
      own: ours,
    });
    reports.push(report);
    if (!isWon) return { reports, isWon, buffs };
    own = { ...own, combatants: survivors(own, left[0], energy) };
  }
  return { reports, isWon: true, buffs };
}

type BySlot = Readonly<Record<number, number>>;

/** With the remaining life and energy. */
const survivors = ({ combatants }: Side, life: BySlot, energy: BySlot) =>
  combatants.flatMap((one) => {
    const { pos } = one.unit;
    if (pos === weaponSlot) return one;
    return life[pos] ? { ...one, hp: life[pos], power: energy[pos] } : [];
  });

// Stars

/** Whether a won fight has met the condition of a star. */
const tests: Record<StarTask, (facts: ReturnType<typeof factsOf>, value: number) => boolean> = {
  [StarTask.win]: () => true,
  [StarTask.mostFallen]: ({ fallen }, value) => fallen <= value,
  [StarTask.mostRounds]: ({ rounds }, value) => rounds <= value,
  [StarTask.mostHeroes]: ({ heroes }, value) => heroes <= value,
  [StarTask.leastLife]: ({ life }, value) => life >= value,
};

function factsOf(reports: readonly BattleReport[]) {
  const heroesIn = ({ roleArr1 }: BattleReport) => roleArr1.filter(({ pos }) => pos !== weaponSlot);
  const fighters = heroesIn(reports[0]!);
  const standing = (reports.at(-1)!.endHp ?? []).filter(({ hp }) => hp > 0);
  const sum = (entries: readonly number[]) => entries.reduce((total, entry) => total + entry, 0);
  return {
    heroes: fighters.length,
    fallen: fighters.length - standing.length,
    rounds: sum(reports.map(({ rounds = 0 }) => rounds)),
    /** The remaining life of all heroes together, in percent. */
    life: (100 * sum(standing.map(({ hp }) => hp))) / sum(fighters.map(({ hpMax }) => hpMax)),
  };
}

/** The conditions of the difficulty that a won fight has met, by their numbers. */
export function tasksMet(
  { conditions }: SuperBossLevelRow,
  difficulty: number,
  { reports, isWon }: Waves,
): number[] {
  if (!isWon) return [];
  const facts = factsOf(reports);
  return conditions
    .slice(0, difficulty)
    .flatMap(([task, value], index) => (tests[task as StarTask](facts, value) ? index + 1 : []));
}
