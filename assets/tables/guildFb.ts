import { monster } from "./monster.ts";
import { monsterGroup } from "./monsterGroup.ts";
import { table } from "#declarations/tables.ts";

/** A boss that a whole guild fights. */
export interface GuildFbRow {
  id: number;
  /** 0 after the last one. */
  nextId: number;
  /** The rewards for ranges of places. Each is written "first,last|goods"; they are separated by ";". */
  rankAward: string;
  killAward: string;
  /** The reward for every attack. */
  hurtAward: string;
  unitId: number;
  hp: number;
  name: string;
  fightMap: number;
  cardId: number;
}

declare module "#declarations/tables.ts" {
  interface TableRows {
    guildFb: GuildFbRow;
  }
}

const bosses = 115;
const firstGroup = 20_001;
const firstCard = 10_101;
const [coin, gold] = [1042, 1002];

/** The life in millions of some bosses. Between two of them, it follows a power curve. */
const lives = [
  [1, 1],
  [10, 28],
  [50, 638],
  [100, 3130.5],
  [115, 4893],
] as const;

function lifeOf(boss: number): number {
  const next = Math.max(
    1,
    lives.findIndex(([at]) => at >= boss),
  );
  const [[from, life], [to, more]] = [lives[next - 1]!, lives[next]!];
  const share = Math.log(boss / from) / Math.log(to / from);
  return 500_000 * Math.round(2 * life * (more / life) ** share);
}

/** Grows evenly from the first boss to the last. */
const between = (boss: number, first: number, last: number) =>
  Math.round(first + ((last - first) * (boss - 1)) / (bosses - 1));

/** The first and the last place of a range, and the coins and diamonds for the first boss. */
const bands = [
  [1, 1, 300, 75_000],
  [2, 2, 250, 70_000],
  [3, 3, 200, 65_000],
  [4, 10, 150, 60_000],
  [11, 15, 100, 50_000],
  [16, 20, 50, 45_000],
] as const;
/** The factor between the rewards of the first and the last boss. */
const growth = { coins: 1450 / 300, gold: 2_925_000 / 75_000 };

const rankAwardOf = (boss: number) =>
  bands
    .map(([first, last, coins, diamonds]) => {
      const goods = [
        `10000_${coin}_${between(boss, coins, coins * growth.coins)}`,
        `10000_${gold}_${between(boss, diamonds, diamonds * growth.gold)}`,
      ];
      return `${first},${last}|${goods.join()}`;
    })
    .join(";");

const groups = new Map(monsterGroup.rows.map((row) => [row.group, row]));
const monsters = new Map(monster.rows.map((row) => [row.id, row]));

export const guildFb = table(
  "guildFb",
  ["id"],
  Array.from({ length: bosses }, (_, index): GuildFbRow => {
    const id = index + 1;
    const unitId = firstGroup + index;
    const leader = groups.get(unitId)!.monsterId.find(Boolean)!;
    return {
      id,
      nextId: id < bosses ? id + 1 : 0,
      unitId,
      hp: lifeOf(id),
      fightMap: 1,
      rankAward: rankAwardOf(id),
      killAward: `10000_${coin}_200,80000_8001_100`,
      hurtAward: `10000_${coin}_${between(id, 10, 108)},10000_${gold}_${between(id, 20_000, 118_000)}`,
      name: `实训首领${id}`,
      cardId: id === 1 ? firstCard : monsters.get(leader)!.heroID,
    };
  }),
);
