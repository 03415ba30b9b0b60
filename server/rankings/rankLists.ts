import { NetConst } from "#net/older/NetConst.ts";
import { inform } from "#server/core/answers.ts";
import type { Given } from "#server/core/bodies.ts";
import type { Player } from "#server/core/Player.ts";
import { residents } from "#server/core/players.ts";

type RankList = Given<NetConst.GW_CLIENT_GET_RANK>;
/** The number of rows in a message. The player's own place is sent separately. */
const shown = 100;

const lists = new Map<number, (player: Player) => RankList>();

/** Rankings for features with the older messages. */
export function onRankList(type: number, list: (player: Player) => RankList): void {
  lists.set(type, list);
}

/** Lists the players by a value, starting with the highest. Players with 0 are left out. */
export function rankListOf(player: Player, scoreOf: (player: Player) => number): RankList {
  const ranked = ranking(scoreOf);
  return {
    m_nMyScore: scoreOf(player),
    m_nMyRank: ranked.indexOf(player) + 1,
    m_vecRank: ranked.slice(0, shown).map((one) => ({
      m_nPlayerID: one.info.PlayerId,
      m_strNickname: one.info.name,
      m_nScore: scoreOf(one),
      m_nLevel: one.info.level,
      m_nHead: one.info.head,
      m_nPicframeID: one.info.picframeID,
      m_nBattlePower: Number(one.info.combat),
    })),
  };
}

/** All players with a value above 0, starting with the highest. Among equals, the older account comes first. */
export const ranking = (scoreOf: (player: Player) => number): Player[] =>
  residents()
    .map((one) => ({ one, score: scoreOf(one) }))
    .filter(({ score }) => score > 0)
    .sort((a, b) => b.score - a.score)
    .map(({ one }) => one);

inform(
  NetConst.GW_CLIENT_GET_RANK,
  (player, { m_nType }) => lists.get(m_nType)?.(player) ?? { m_nMyScore: 0, m_nMyRank: 0, m_vecRank: [] },
);
