import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";

/** The limits for friends and blocked players, and the time for an action point. */
export const friendLimits = (): TableRow<"friend"> => JsonTableMgr.getList(ConfigType.friend)![0]!;
