import { ConfigType } from "#declarations/ConfigType.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";

/** How many friends and blocked players there may be, and how fast action points grow. */
export const friendLimits = (): TableRow<"friend"> => JsonTableMgr.getList(ConfigType.friend)![0]!;
