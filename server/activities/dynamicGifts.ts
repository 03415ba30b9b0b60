import { NetConst } from "#net/older/NetConst.ts";
import { answer, refuse, ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";

type Giver = (player: Player, gift: number) => void;
const givers = new Map<string, Giver>();

/** Handles requests for the gifts of activities with a configuration of their own. */
export function onDynamicGift(activity: number, giver: Giver): void {
  givers.set(String(activity), giver);
}

answer(NetConst.GW_CLIENT_GET_DYNAMIC_ACTVITY_GIFT, (player, { activityName, giftID }) => {
  (givers.get(activityName) ?? refuse(ReturnCode.failed))(player, giftID);
});
