import { NetConst } from "#net/older/NetConst.ts";
import { answer, refuse, ReturnCode } from "#server/core/answers.ts";
import { obey } from "./commands.ts";

// The same commands as in the chat, but in a message of their own.
answer(NetConst.GW_CLIENT_GMCODE, (player, { orderStr }) => {
  if (!obey(player, orderStr)) refuse(ReturnCode.failed);
});

answer(NetConst.CL_TEST, (_player, { m_value1, m_value2 }) => ({ m_retVal: (m_value1 + m_value2) >>> 0 }));
