import { NetConst } from "#net/older/NetConst.ts";
import { HP_proto } from "#schema/schema.ts";
import { isOpen } from "#server/services/modules.ts";
import type { SimulatedPlayer } from "./SimulatedPlayer.ts";

/** The module of the army souls' seats, and the lowest soul. The player gets its card when the seats open. */
const [seats, lowestSoul] = [212, 2030];
let hasSeat = false;

export async function takeSeat(player: SimulatedPlayer): Promise<void> {
  const { client, quietly, tried, account } = player;
  if (hasSeat || !isOpen(account, seats)) return;
  const soul = { nSoulID: lowestSoul };
  await quietly(client.ask(HP_proto.code.FUNCTION_GET_REWARD_C, { m_nOpenId: seats }));
  await quietly(client.ask(NetConst.GW_CLIENT_SOUL_PK_UPLELVL, soul));
  const upCardIndexArr = player.bestTeam();
  await tried(client.ask(NetConst.GW_CLIENT_SOUL_PK_BATTLE, { ...soul, nPlayerID: 0, upCardIndexArr }));
  hasSeat = await quietly(client.ask(NetConst.GW_CLIENT_SOUL_REWARD, soul));
}
