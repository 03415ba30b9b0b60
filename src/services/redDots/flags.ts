import type { redNewType } from "#declarations/activities.ts";
import { MyData } from "#shell/start/MyData.ts";
import { RedMgr } from "./RedMgr.ts";

/**
 * Lights a dot for which the server has a flag, or puts it out, as an answer has just told. The flag goes along: the server
 * need not say it once more, and a later look at the dots reads it.
 */
export function lightFlagged(flag: redNewType, dot: string, isLit: boolean): void {
  if (isLit) MyData.redInfoNew[flag] = 1;
  else delete MyData.redInfoNew[flag];
  RedMgr.updateValue(dot, isLit);
}
