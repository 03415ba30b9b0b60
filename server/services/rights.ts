import { day, midnight } from "#declarations/days.ts";
import { rechargeRight } from "#assets/tables/rechargeRight.ts";
import { HP_proto } from "#schema/schema.ts";
import { onEnter } from "#server/core/answers.ts";
import { perPlayer, type Player } from "#server/core/Player.ts";
import { now } from "#server/core/time.ts";

/** Privileges that can be bought separately, by their ids in the table `rechargeRight`. */
export enum Right {
  contracts = 1,
  exploration,
  firstTask,
  thirdTask,
}

const forEver = 2 ** 31 - 1;

/** When each player's privileges end, in seconds. */
const endsOf = perPlayer(() => new Map<Right, number>());

export const holds = (player: Player, right: Right): boolean => (endsOf(player).get(right) ?? 0) > now();

function send(player: Player): void {
  const held = [...endsOf(player)].filter(([id]) => holds(player, id));
  const rechargeRightData = held.map(([id, endTime]) => ({ id, endTime }));
  player.push(HP_proto.code.PUSH_RECHARGE_RIGHT, { rechargeRightData });
}
onEnter(send);

const hearers: { right: Right; hear(player: Player): void }[] = [];

/** Adds a function that is called when a player gets this privilege. */
export function onRight(right: Right, hear: (player: Player) => void): void {
  hearers.push({ right, hear });
}

/** A limited privilege ends at midnight, so that nothing changes during a day. */
export function grantRight(player: Player, right: Right): void {
  const { reset } = rechargeRight.rows.find(({ id }) => id === right)!;
  endsOf(player).set(right, reset ? midnight(now()) + reset * day : forEver);
  send(player);
  for (const hearer of hearers) if (hearer.right === right) hearer.hear(player);
}
