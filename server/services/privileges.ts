import { heroConfig } from "#assets/tables/heroConfig.ts";
import { addedPrivileges } from "#assets/tables/vip/freePrivileges.ts";
import { privilegesAt } from "#assets/tables/vip/privileges.ts";
import { Const_proto } from "#schema/schema.ts";
import { Moment, onEnter } from "#server/core/answers.ts";
import { onNewDay } from "#server/core/days.ts";
import type { Player } from "#server/core/Player.ts";
import { onChange, tell } from "./money.ts";
import { tellPlayer } from "./player.ts";
import { holds, onRight, Right } from "./rights.ts";

const { UPDATE_PRIVILEGE_VALUE, UPDATE_VIP_LEVEL_UPDATE } = Const_proto.UpdatePlayerAttrType;
const freeExplorations = 109;
const moreExplorations = 2;

/** Updates the player's privileges: those of his paid and his free VIP level, and those that he has bought. */
function grant(player: Player): void {
  const { info, json } = player;
  json.privilegeData = privilegesAt(info.VipLevel);
  for (const [privilege, worth] of addedPrivileges(json.poorVIP.level))
    json.privilegeData[privilege] += worth;
  if (holds(player, Right.exploration)) json.privilegeData[freeExplorations] += moreExplorations;
  info.cardMaxCount = heroConfig.rows[0]!.bagNum + json.privilegeData[101] + 5 * info.buyCardGridNum;
}

/** Has to be called after a change of any of these. */
export function tellPrivileges(player: Player): void {
  grant(player);
  tell(player, UPDATE_PRIVILEGE_VALUE, JSON.stringify(player.json.privilegeData));
  tellPlayer(player);
}

onEnter(grant, Moment.server);
onNewDay(tellPrivileges);
onChange(UPDATE_VIP_LEVEL_UPDATE, tellPrivileges);
onRight(Right.exploration, tellPrivileges);
