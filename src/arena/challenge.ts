import type { ArenaChallengeData } from "#declarations/ArenaChallengeData.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { BagService } from "#services/items/BagService.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { ArenaService } from "./ArenaService.ts";

/** Starts the fight. The server takes the payment. */
export function challenge({ rank, MonsterId, m_nPlayerID }: ArenaChallengeData): void {
  serviceNamed("FightService").jingji(rank, MonsterId, m_nPlayerID, ArenaService.ins.Jump);
}

export const ticketsHeld = (): number => BagService.instance.getItemCount(MoneyType.jingjitiaozhanquan);

/** The price of a missing ticket in gold bars. */
export const barsForTicket = (): number => JsonTableMgr.getList(ConfigType.arenaConfig)![0].zs;
