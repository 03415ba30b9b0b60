import { NetConst } from "#net/older/NetConst.ts";
import { inform } from "#server/core/answers.ts";
import type { Given } from "#server/core/bodies.ts";
import type { Player } from "#server/core/Player.ts";
import { residents } from "#server/core/players.ts";

type RankList = Given<NetConst.GW_CLIENT_GET_RANK>;
/** So many rows travel; the player's own place is told beside them. */
const shown = 100;

const lists = new Map<number, (player: Player) => RankList>();

/** For the rankings of features that ask with the older message set. */
export function onRankList(type: number, list: (player: Player) => RankList): void {
  lists.set(type, list);
}

/** The list of players by what each has, the best first. Nobody is ranked with nothing. */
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

/** Everybody who has something, the best first. Whoever was there earlier stands above his equals. */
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
