import { ConfigType } from "#declarations/ConfigType.ts";
import type { HPGetActivity402DataRet } from "#schema/Activity_proto.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { ActivityGroupService } from "../draws/ActivityGroupService.ts";

/** Data for all pages of the boss challenge: the player's record, and the rows of his stage. */

export type Challenge = HPGetActivity402DataRet;

type Table = "activity402" | "activity402Award" | "activity402Shop" | "activity402Gift";

/** The rows of a stage, in order. */
export const ofStage = <Name extends Table>(name: Name, stage: number): TableRow<Name>[] =>
  (JsonTableMgr.getList(ConfigType[name]) ?? []).filter(
    ({ stageId }) => stageId === stage,
  ) as TableRow<Name>[];

/** Requests the player's record. The server also pushes it after every change. */
export function askChallenge(
  answered: (record: Challenge) => void,
  owner: unknown,
  refused?: () => void,
): void {
  ActivityGroupService.instance.net_402Info(({ params }) => answered.call(owner, params), owner, refused);
}

/** The last record, no matter whether it was requested or pushed. */
export const presentChallenge = (): Challenge | null => MyData.Activity402Info;
