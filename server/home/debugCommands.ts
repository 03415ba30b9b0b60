import { NetConst } from "#net/older/NetConst.ts";
import { answer, refuse, ReturnCode } from "#server/core/answers.ts";

// No command is known so far.
answer(NetConst.GW_CLIENT_GMCODE, () => refuse(ReturnCode.failed));
