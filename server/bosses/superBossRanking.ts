import { superBossLevel } from "#assets/tables/superBossLevel.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { onRanking } from "#server/rankings/rankings.ts";

/** Each stage of the super boss has a ranking by the strongest lineup that has won it. */

interface Winners {
  heroes: number[];
  power: number;
}

const bestOf = perPlayer(() => new Map<number, Winners>());

export function keepLineup(player: Player, stage: number, heroes: number[], power: number): void {
  if (power > (bestOf(player).get(stage)?.power ?? 0)) bestOf(player).set(stage, { heroes, power });
}

for (const { ID } of superBossLevel.rows) {
  onRanking(
    ID,
    (player) => bestOf(player).get(ID)?.power ?? 0,
    (player) => ({ param: JSON.stringify(bestOf(player).get(ID)!.heroes) }),
  );
}
