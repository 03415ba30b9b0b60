import { redpackageMoney1 } from "#assets/tables/redPackets.ts";
import { NetConst } from "#net/older/NetConst.ts";
import type { TestClient } from "#tests/TestClient.ts";

const [own, others] = [0, 1];

/**
 * Collects the red packets that are ready, takes from those of others, and claims the gold bars that he has gathered.
 */
export async function openRedPackets(client: TestClient): Promise<void> {
  for (const m_nRedBagType of [own, others]) {
    const { m_vecRedBag } = await client.ask(NetConst.GW_CLIENT_BULLION_CLEAN, { m_nRedBagType });
    for (const { id: m_nRedBagId } of m_vecRedBag)
      await client.ask(NetConst.GW_CLIENT_BULLION_GET, { m_nRedBagId, m_nIsForce: 0 }).catch(() => {});
  }
  for (const { number: m_nId } of redpackageMoney1.rows)
    await client.ask(NetConst.GW_CLIENT_BULLION_EXCHANGE, { m_nId }).catch(() => {});
}
