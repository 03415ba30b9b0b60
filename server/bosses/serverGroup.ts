import { NetConst } from "#net/older/NetConst.ts";
import { inform } from "#server/core/answers.ts";
import { residents } from "#server/core/players.ts";

/** The level of a world is the average of this many of the highest levels. */
const leaders = 50;

/** The trial server is alone in its group. The people of the town count as players of other servers. */
inform(NetConst.GW_CLIENT_QUERY_SERVER_GROUP_INFO, () => {
  const levels = residents()
    .map(({ info }) => info.level)
    .sort((a, b) => b - a)
    .slice(0, leaders);
  const m_nWorldLevel = Math.round(
    levels.reduce((sum, level) => sum + level, 0) / Math.max(1, levels.length),
  );
  return {
    jsonGroupInfo: { serverList: [{ m_nServerID: 1, m_strNameAlias: "英雄之城", m_nWorldLevel }] },
  };
});
