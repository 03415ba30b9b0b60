import { superBossLevel } from "#assets/tables/superBossLevel.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { SuperBossOptType } from "#declarations/sharedWorlds.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { Chance } from "#server/battle/Chance.ts";
import { storedLineup } from "#server/battle/sides.ts";
import { weaponSlot } from "#server/battle/Fighter.ts";
import type { Player } from "#server/core/Player.ts";
import { act } from "#server/core/players.ts";
import { inhabitants, often, onSettled } from "#server/inhabitants/inhabitants.ts";
import { isOpen } from "#server/services/modules.ts";
import { chaptersOf } from "#server/world/world.ts";
import { mayAttack } from "./superBoss.ts";
import { campOf, hiredSide } from "./superBossCamp.ts";
import { recordOf, winStages } from "./superBossProgress.ts";
import { keepLineup } from "./superBossRanking.ts";

/** The progress of the town's people against the super boss. */

const seed = 604;
const positions = ["1", "2", "3", "4", "5", "6"];

/** Hires heroes for a whole lineup. Those with the fewest stars are preferred, because the stars are limited. */
function hireTeam(player: Player): void {
  const { arrHero, refreshHero } = campOf(player);
  while (arrHero.length < weaponSlot && refreshHero.length)
    act(player, NetConst.GW_CLIENT_SUPERBOSS_HIRE_HERO_OPT, {
      nOpt: SuperBossOptType.OPT_HIRE,
      nHeroIndex: refreshHero.length,
      nBlSkillIndex: 0,
    });
}

const lineupOf = (player: Player) => [
  ...positions,
  storedLineup(player, FightTypeEnum.HOOK_BATTLE)[weaponSlot] ?? "0",
];

/** The stages that they have won before the first player came. */
onSettled(() => {
  const chance = new Chance(seed);
  for (const player of inhabitants()) {
    if (!isOpen(player, ModuleId.SUPER_BOSS)) continue;
    hireTeam(player);
    const { side, heroes } = hiredSide(player, lineupOf(player));
    const passed = chaptersOf(player).ingFbId * (0.7 + 0.3 * chance.next());
    const won = superBossLevel.rows.filter(({ barrierLimit }) => barrierLimit < passed);
    winStages(player, won.length, () => 1 + Math.floor(3 * chance.next()));
    for (const { ID } of won) keepLineup(player, ID, heroes, Number(side.team.battlePower));
  }
});

/** From time to time, one of them tries the next stage. */
often(60, (player) => {
  if (!isOpen(player, ModuleId.SUPER_BOSS)) return;
  const next = superBossLevel.rows.find((row) => !recordOf(player, row).star);
  if (!next || !mayAttack(player, next)) return;
  hireTeam(player);
  act(player, NetConst.GW_CLIENT_SUPERBOSS_STAGE_BATTLE, {
    m_nMapId: next.nap,
    m_nStageId: next.ID,
    m_nDifficulty: 1,
    m_nUpHeroId: lineupOf(player),
  });
});
