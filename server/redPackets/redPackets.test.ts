/*
 * Plays both kinds of packets through clients connected to one server, with the clock moved by
 * hand. The first test runs once for each entry of `families`: two accounts rob other players, are
 * robbed by townspeople and open their own packets, and running tallies are then compared with the
 * player records on the server. The second test gathers bullion until it can pay for an exchange.
 * Within each test the steps build on each other, so their order matters.
 */
import { afterAll, expect, test } from "vitest";
import { redpackageTask, redpackageTask1 } from "#assets/tables/redPackets.ts";
import { robsPerDay } from "#declarations/redPackets.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { ReturnCode } from "#server/core/answers.ts";
import type { Player } from "#server/core/Player.ts";
import { accountOf, act } from "#server/core/players.ts";
import { outcome, TestClient } from "#tests/TestClient.ts";
import { moveClock, now } from "#server/core/time.ts";
import { inhabitants } from "#server/inhabitants/inhabitants.ts";
import { start } from "#server/main.ts";
import { amountOf } from "#server/services/goods.ts";
import type { Packet } from "./PacketFamily.ts";

const server = await start();
afterAll(() => server.end());

const families = {
  cash: {
    list: NetConst.GW_CLIENT_RED_BAG_CLEAN,
    refresh: NetConst.GW_CLIENT_RED_BAG_FLUSH,
    open: NetConst.GW_CLIENT_RED_BAG_GET,
    block: "redBagData",
    gathered: "gotRedBag",
    tasks: redpackageTask,
  },
  bullion: {
    list: NetConst.GW_CLIENT_BULLION_CLEAN,
    refresh: NetConst.GW_CLIENT_BULLION_FLUSH,
    open: NetConst.GW_CLIENT_BULLION_GET,
    block: "bullionData",
    gathered: "gotBullion",
    tasks: redpackageTask1,
  },
} as const;

const [own, others] = [0, 1];
const hoursOfLuck = 8;

test.for(Object.entries(families))(
  "Owners and robbers of %s packets together get exactly what was in them",
  async ([name, { list, refresh, open, block, gathered, tasks }]) => {
    // Each family has its own accounts, such as cash1 and bullion1, so neither case starts with
    // packets the other has opened.
    const accounts = [`${name}1`, `${name}2`];
    const clients = await Promise.all(accounts.map((account) => TestClient.join(server.port, account)));
    const worthOf = ({ type, number }: Packet) =>
      tasks.rows.find((row) => row.type === type && row.number === number)!.reward_number;
    const packetsOf = async (client: TestClient, m_nRedBagType: number) =>
      (await client.ask(list, { m_nRedBagType })).m_vecRedBag;

    // The clock passes a midnight.
    await clients[0]!.say("s_time_900");
    const owned = new Set<number>();
    for (const client of clients) {
      await client.say("s_add_10000_1004_900000");
      // Two forced robberies per player. `takeAll` uses them up first, and the end of the test
      // expects none to be left.
      await client.say(`s_add_30000_${MoneyType.forceRobot}_2`);
      const packets = await packetsOf(client, own);
      // The others have not started yet.
      expect(packets.filter(({ createTime }) => createTime)).toHaveLength(6);
      expect(packets.length).toBeGreaterThan(6);
      // Ids are stored as numbers and converted the same way before each lookup, since a Set would
      // not match equal values of different types.
      for (const { id } of packets) owned.add(Number(id));
    }

    /** When a packet has been ripe for a long time, the people of the town rob it. */
    const robPlayers = (robbers: readonly Player[]) => {
      for (const robber of robbers) {
        const { m_vecRedBag } = act(robber, list, { m_nRedBagType: others });
        const known = m_vecRedBag.find(({ id }) => owned.has(Number(id)));
        if (known && known.createTime < now() - hoursOfLuck * 3600)
          act(robber, open, { m_nRedBagId: known.id, m_nIsForce: 0 });
      }
    };

    const got = clients.map(() => 0);
    const robbed = clients.map(() => 0);
    let [collected, lost] = [0, 0];
    async function takeAll(client: TestClient, index: number, type: number): Promise<void> {
      for (const packet of await packetsOf(client, type)) {
        // The first two successful robberies are forced. A refused one leaves `robbed` unchanged,
        // so the next packet is tried with force again.
        const m_nIsForce = Number(type === others && robbed[index]! < 2);
        const values = { m_nRedBagId: packet.id, m_nIsForce };
        // A refusal is normal here, for example for a packet that is not ripe or after the daily
        // limit. The packet is skipped, and the next round lists it again if it is still there.
        const reply = await client.ask(open, values).catch(() => undefined);
        if (!reply) continue;
        got[index]! += reply.m_nCount;
        if (type === others) {
          robbed[index]!++;
          continue;
        }
        collected++;
        lost += packet.gotCount;
        // The owner receives what robbers left. `gotCount` comes from the list read before
        // opening; it is still right because no robbing runs while own packets are opened.
        expect(reply.m_nCount + packet.gotCount).toBe(worthOf(packet));
        expect(packet.gotPlayer.reduce((sum, { gotCount }) => sum + gotCount, 0)).toBe(packet.gotCount);
      }
    }

    for (let hour = 0; hour < 30; hour += 3) {
      moveClock(3 * 3600);
      // The clock is moved before this check, so at hour 9 it has advanced 12 hours, more than the
      // 8 that `robPlayers` waits for.
      if (hour === 9) robPlayers(inhabitants().slice(0, 30));
      // Owners hold back for the first three rounds. If they opened their packets at once, the
      // townspeople could find nothing to rob.
      const types = hour < 9 ? [others] : [own, others];
      for (const type of types)
        await Promise.all(clients.map((client, index) => takeAll(client, index, type)));
    }

    expect(collected).toBe(owned.size);
    // Without this, the sums above would also hold if nobody had been robbed.
    expect(lost).toBeGreaterThan(0);
    for (const [index, account] of accounts.entries()) {
      const player = accountOf(account)!;
      expect(player.json[block][gathered]).toBe(got[index]);
      // The 30 hours touch two calendar days, so the daily limit is reached twice. Forced
      // robberies count towards it as well.
      expect(robbed[index]).toBe(2 * robsPerDay);
      expect(amountOf(player, MoneyType.forceRobot)).toBe(0);
      const refreshed = () => outcome(clients[index]!.ask(refresh, {}));
      expect([await refreshed(), await refreshed()]).toEqual([0, ReturnCode.noMoreToday]);
    }
  },
);

test("Gathered bullion can be exchanged for gold bars, as often as each tier allows", async () => {
  const client = await TestClient.join(server.port, "miser");
  await client.say("s_add_10000_1004_900000");
  const player = accountOf("miser")!;
  const change = (m_nId: number) => outcome(client.ask(NetConst.GW_CLIENT_BULLION_EXCHANGE, { m_nId }));
  expect(await change(1)).toBe(ReturnCode.notYet);
  // One exchange costs 30. With at least 60 gathered, a second one could still be paid, so its
  // refusal can only come from the limit of the tier.
  while (player.json.bullionData.gotBullion < 60) {
    moveClock(8 * 3600);
    for (const { id } of player.json.bullionData.myBullionList)
      await outcome(client.ask(NetConst.GW_CLIENT_BULLION_GET, { m_nRedBagId: id, m_nIsForce: 0 }));
  }
  const before = amountOf(player, MoneyType.DIADOM);
  const { gotBullion } = player.json.bullionData;
  // The awaits run from left to right: the first exchange succeeds, the second meets the limit,
  // and 99 is not a known tier.
  expect([await change(1), await change(1), await change(99)]).toEqual([
    0,
    ReturnCode.soldOut,
    ReturnCode.failed,
  ]);
  expect(amountOf(player, MoneyType.DIADOM)).toBe(before + 30);
  // Only the successful exchange may have been charged and counted; the two refused ones leave the
  // record as it was.
  expect(player.json.bullionData).toMatchObject({ gotBullion: gotBullion - 30, exchangeList: { 1: 1 } });
});
