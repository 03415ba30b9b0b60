import type { redNewType } from "#declarations/activities.ts";
import { MyData } from "#shell/start/MyData.ts";
import { RedMgr } from "./RedMgr.ts";

/**
 * Turns a dot on or off after an answer of the server, together with the server's flag for it. Later checks read the
 * flag, and the server does not send it again.
 */
export function lightFlagged(flag: redNewType, dot: string, isLit: boolean): void {
  if (isLit) MyData.redInfoNew[flag] = 1;
  else delete MyData.redInfoNew[flag];
  RedMgr.updateValue(dot, isLit);
}
