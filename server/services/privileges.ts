import { heroConfig } from "#assets/tables/heroConfig.ts";
import { privilegesAt } from "#assets/tables/vip/privileges.ts";
import { Const_proto } from "#schema/schema.ts";
import { Moment, onEnter } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { onChange, tell } from "./money.ts";
import { tellPlayer } from "./player.ts";

/** What the player's VIP level is worth. */
function grant({ info, json }: Player): void {
  json.privilegeData = privilegesAt(info.VipLevel);
  info.cardMaxCount = heroConfig.rows[0]!.bagNum + json.privilegeData[101] + 5 * info.buyCardGridNum;
}

onEnter(grant, Moment.server);
onChange(Const_proto.UpdatePlayerAttrType.UPDATE_VIP_LEVEL_UPDATE, (player) => {
  grant(player);
  const { UPDATE_PRIVILEGE_VALUE } = Const_proto.UpdatePlayerAttrType;
  tell(player, UPDATE_PRIVILEGE_VALUE, JSON.stringify(player.json.privilegeData));
  tellPlayer(player);
});
