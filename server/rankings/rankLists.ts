import { NetConst } from "#net/older/NetConst.ts";
import { answer } from "#server/core/answers.ts";
import type { Given } from "#server/core/bodies.ts";
import type { Player } from "#server/core/Player.ts";

type RankList = Given<NetConst.GW_CLIENT_GET_RANK>;
const lists = new Map<number, (player: Player) => RankList>();

/** For the rankings of features that ask with the older message set. */
export function onRankList(type: number, list: (player: Player) => RankList): void {
  lists.set(type, list);
}

answer(
  NetConst.GW_CLIENT_GET_RANK,
  (player, { m_nType }) => lists.get(m_nType)?.(player) ?? { m_nMyScore: 0, m_nMyRank: 0, m_vecRank: [] },
);
