import { NetConst } from "#net/older/NetConst.ts";
import { inform } from "#server/core/answers.ts";
import { worldLevel } from "#server/services/player.ts";

/** The trial server is alone in its group. The people of the town count as players of other servers. */
inform(NetConst.GW_CLIENT_QUERY_SERVER_GROUP_INFO, () => ({
  jsonGroupInfo: {
    serverList: [{ m_nServerID: 1, m_strNameAlias: "英雄之城", m_nWorldLevel: worldLevel() }],
  },
}));
