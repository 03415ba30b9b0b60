/*
 * Sets the player's privileges and card limit on entry.
 */
import { heroConfig } from "#assets/tables/heroConfig.ts";
import { privilegesAt } from "#assets/tables/vip/privileges.ts";
import { Moment, onEnter } from "./core/answers.ts";

// What the player's VIP level is worth.
onEnter(({ info, json }) => {
  json.privilegeData = privilegesAt(info.VipLevel);
  // Reads the privileges stored just above, so the order matters. A buyCardGridNum of 2 adds 10
  // places.
  info.cardMaxCount = heroConfig.rows[0]!.bagNum + json.privilegeData[101] + 5 * info.buyCardGridNum;
}, Moment.server);
