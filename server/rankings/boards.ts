import { redNewType } from "#declarations/activities.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { RankType } from "#declarations/social.ts";
import type { CardInfo } from "#schema/Card_proto.ts";
import { HP_proto } from "#schema/schema.ts";
import { inform } from "#server/core/answers.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { heroesOf, onHeroes } from "#server/heroes/heroes.ts";
import { withLentLevel } from "#server/heroes/resonanceCells.ts";
import { isOpen } from "#server/services/modules.ts";
import { powerOf } from "#server/services/power.ts";
import { allowWorship, timesWorshipped, Worship } from "#server/social/worship.ts";
import { chaptersOf } from "#server/world/world.ts";
import { firstRow, onGuildRanking, onRanking, rankedPlayers } from "./rankings.ts";

/** The rankings that don't belong to another feature. */

onRanking(
  RankType.RANK_TYPE_BATTLEPOWER,
  ({ info }) => Number(info.combat),
  (player) => ({ beWorshipNum: timesWorshipped(player, Worship.power) }),
);
allowWorship(Worship.power, {
  ranking: () => rankedPlayers(RankType.RANK_TYPE_BATTLEPOWER),
  isOpen: (player) => isOpen(player, ModuleId.RANK),
  redDot: redNewType.fightValueDianZan,
});

onRanking(RankType.RANK_TYPE_BARRIER, (player) => chaptersOf(player).ingFbId - 1);

interface Best {
  hero: CardInfo;
  power: number;
}

/**
 * The strongest hero of each camp, and with key 0 the strongest of all. Computed again when the player's heroes have
 * changed.
 */
const bestOf = perPlayer((): { byCamp: Map<number, Best> | null } => ({ byCamp: null }));
onHeroes((player) => void (bestOf(player).byCamp = null));

function findBest(player: Player): Map<number, Best> {
  const byCamp = new Map<number, Best>();
  for (const hero of heroesOf(player).byId.values()) {
    const power = powerOf(player, hero);
    for (const camp of [0, getConfigByDefId(hero.DefId)!.camp])
      if (power > (byCamp.get(camp)?.power ?? 0)) byCamp.set(camp, { hero, power });
  }
  return byCamp;
}

function bestHero(player: Player, camp: number): Best | undefined {
  const kept = bestOf(player);
  kept.byCamp ??= findBest(player);
  return kept.byCamp.get(camp);
}

/** The number of the ranking for a camp's heroes. */
export const boardOfCamp = (camp: number) => 11 + camp;
/** The ranking of the last camp has a second number. */
const lastCampAgain = 19;
const campBoards = [
  ...[1, 2, 3, 4, 5, 6].map((camp) => [boardOfCamp(camp), camp] as const),
  [lastCampAgain, 6] as const,
];

/** The owner of the best hero of all. The client never requests the list of this ranking. */
const bestHeroBoard = 110;

for (const [type, camp] of [...campBoards, [bestHeroBoard, 0] as const])
  onRanking(
    type,
    (player) => bestHero(player, camp)?.power ?? 0,
    (player) => {
      const { DefId, LvDefId } = withLentLevel(player, bestHero(player, camp)!.hero);
      return { param: [camp, DefId, LvDefId].join("_") };
    },
  );

const guildPowerBoard = 18;
onGuildRanking(guildPowerBoard, ({ power }) => power);

/** With this number, the client shows the owner of the best hero together with the first players of all rankings. */
const bestHeroNumber = 21;

inform(HP_proto.code.GET_RANK_FIRST_DATA_C, () => ({
  RankItemInfo: [
    ...[RankType.RANK_TYPE_BATTLEPOWER, RankType.RANK_TYPE_BARRIER, RankType.RANK_TYPE_TOWER].flatMap(
      firstRow,
    ),
    ...campBoards.flatMap(([type]) => firstRow(type)),
    ...firstRow(guildPowerBoard),
    ...firstRow(bestHeroBoard).map((row) => ({ ...row, rankType: bestHeroNumber })),
  ],
}));
