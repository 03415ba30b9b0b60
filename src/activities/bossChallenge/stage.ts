import { ConfigType } from "#declarations/ConfigType.ts";
import type { HPGetActivity402DataRet } from "#schema/Activity_proto.ts";
import { JsonTableMgr, type TableRow } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { ActivityGroupService } from "../draws/ActivityGroupService.ts";

/** What the pages of the boss challenge share: the record of the player, and the rows of his stage. */

export type Challenge = HPGetActivity402DataRet;

type Table = "activity402" | "activity402Award" | "activity402Shop" | "activity402Gift";

/** The rows that belong to a stage, in their order. */
export const ofStage = <Name extends Table>(name: Name, stage: number): TableRow<Name>[] =>
  (JsonTableMgr.getList(ConfigType[name]) ?? []).filter(
    ({ stageId }) => stageId === stage,
  ) as TableRow<Name>[];

/** Asks how far the player is. The server says so unasked as well, whenever it changes. */
export function askChallenge(
  answered: (record: Challenge) => void,
  owner: unknown,
  refused?: () => void,
): void {
  ActivityGroupService.instance.net_402Info(({ params }) => answered.call(owner, params), owner, refused);
}

/** What the server has told last, whether it was asked or not. */
export const presentChallenge = (): Challenge | null => MyData.Activity402Info;
