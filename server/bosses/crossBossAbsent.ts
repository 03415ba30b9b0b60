import { crossBossFighting } from "#assets/tables/crossBossFighting.ts";
import { FightTypeEnum } from "#declarations/battle.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { COPY_TYPE } from "#declarations/sharedWorlds.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { sideOfIds, storedLineup } from "#server/battle/sides.ts";
import { answer, refuse, ReturnCode } from "#server/core/answers.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { act, attempt } from "#server/core/players.ts";
import { now } from "#server/core/time.ts";
import { constant } from "#server/services/constants.ts";
import { isOpen } from "#server/services/modules.ts";

/** Players who are offline can let their heroes fight the boss of all servers. */

const mostRevivals = constant<readonly number[]>(50_900).length;
const [inspire, revive] = [1, 2];

/** The player's settings: whether to sign up automatically, and how often to pay in a battle during an absence. */
export const wishesOf = perPlayer(() => ({ autoApply: 0, inspire: 0, resurgence: 0 }));

answer(NetConst.GW_CLIENT_CROSSBOSS_SET_OFFLINE, (player, { m_nAutoApply, m_nInspire, m_nResurgence }) => {
  if (!isOpen(player, ModuleId.CROSS_BOSS)) refuse(ReturnCode.notYet);
  if (m_nInspire > crossBossFighting.rows.length || m_nResurgence > mostRevivals) refuse(ReturnCode.failed);
  Object.assign(wishesOf(player), {
    autoApply: Number(m_nAutoApply > 0),
    inspire: m_nInspire,
    resurgence: m_nResurgence,
  });
});

interface Fighter {
  inspire: number;
  resurgence: number;
  nextTime: number;
}

/** Lets the player's heroes attack as often as possible. Without enough money, there is no cheering and no revival. */
export function standIn(player: Player, fighter: Readonly<Fighter>): void {
  const wishes = wishesOf(player);
  const use = (m_nOpt: number) =>
    attempt(() => act(player, NetConst.GW_CLIENT_CROSSBOSS_OPT, { m_nOpt, m_nSkillId: 0 }));
  const m_nUpHeroId = [FightTypeEnum.CROSS_BOSS, FightTypeEnum.HOOK_BATTLE]
    .map((type) => storedLineup(player, type))
    .find((ids) => sideOfIds(player, ids).combatants.length);
  if (!m_nUpHeroId) return;
  attempt(() => act(player, NetConst.GW_CLIENT_ENTER_COPY, { nCopyID: COPY_TYPE.CROSS_BOSS }));
  while (fighter.inspire < wishes.inspire && use(inspire));
  if (fighter.nextTime > now() && fighter.resurgence < wishes.resurgence) use(revive);
  if (fighter.nextTime <= now())
    attempt(() => act(player, NetConst.GW_CLIENT_CROSSBOSS_BATTLE, { m_nUpHeroId }));
}
