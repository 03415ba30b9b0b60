/*
 * Tests a shared world with two real clients on a test server and a small set of made-up rules.
 * The first client enters alone, the second is turned away once and then joins, and finally the
 * first one disconnects. After each step, the events that each client received are compared.
 */
import { expect, test } from "vitest";
import { COPY_EVENT, COPY_OPT, type COPY_TYPE } from "#declarations/sharedWorlds.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { Refusal, refuse, ReturnCode } from "#server/core/answers.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { SharedCopy } from "./SharedCopy.ts";

const { EVENT_AOI_ADD, EVENT_AOI_PLAYERINFO, EVENT_AOI_REMOVE, EVENT_COPY_INFO } = COPY_EVENT;
const nCopyID = 77;
const closed = new Set<string>();

const server = useServer();

/**
 * Every callback returns something easy to recognize. admit turns a player away by throwing, and
 * operation 3 doubles its number.
 */
const copy = new SharedCopy(nCopyID as COPY_TYPE, {
  admit: ({ account }) => void (closed.has(account) && refuse(ReturnCode.noMoreToday)),
  copyInfo: () => ({ fsm: 2 }),
  ownInfo: ({ account }) => ({ account }),
  lookOf: ({ info }) => ({ name: info.name }),
  operations: { 3: (_player, data) => data * 2 },
});

test("A player who enters a shared world gets its state, and the others see him come and go", async () => {
  const [anna, ben] = [await TestClient.join(server.port, "anna"), await TestClient.join(server.port, "ben")];
  // Takes all pushes off the list, so each call returns only the events since the last one.
  const heard = ({ pushes }: TestClient) =>
    pushes.splice(0).flatMap(({ id, record }) => (id === Number(NetConst.CL_AOI) ? [record.event] : []));
  const enter = (client: TestClient) => client.ask(NetConst.GW_CLIENT_ENTER_COPY, { nCopyID });
  const operate = (client: TestClient, nOpt: number) =>
    client.ask(NetConst.GW_CLIENT_OPT_COPY, { nCopyID, nOpt, nData: 4 });
  const settled = async (client: TestClient) => {
    // The request serves as a marker: once it is answered, earlier pushes have arrived. Its result
    // doesn't matter, so a refusal is ignored.
    await client.ask(NetConst.GW_CLIENT_GMCODE, {} as never).catch(() => {});
    return heard(client);
  };
  // Operations are refused until the player has entered.
  await expect(operate(anna, 3)).rejects.toThrow();
  await enter(anna);
  const ids = await settled(anna).then((news) => {
    expect(news.map(({ event }) => event)).toEqual([EVENT_COPY_INFO, EVENT_AOI_PLAYERINFO, EVENT_AOI_ADD]);
    expect(news[1].info).toEqual({ account: "anna" });
    return news[2].info.map(({ m_nPlayerID }: { m_nPlayerID: number }) => m_nPlayerID);
  });
  closed.add("ben");
  await expect(enter(ben)).rejects.toThrow(new Refusal(ReturnCode.noMoreToday));
  closed.clear();
  await enter(ben);
  // The newcomer gets both players, himself included, while those already there get just the new
  // one.
  expect((await settled(ben))[2].info).toHaveLength(2);
  expect(await settled(anna)).toMatchObject([{ event: EVENT_AOI_ADD, info: [{}] }]);
  expect((await operate(ben, 3)).jsonData).toBe(8);
  expect((await operate(ben, COPY_OPT.COMMON.QUERY_COPY_INFO)).jsonData).toEqual({ fsm: 2 });
  anna.socket.close();
  await anna.closed;
  // Anna was alone when she entered, so the only id in her list is her own.
  expect(await settled(ben)).toEqual([{ event: EVENT_AOI_REMOVE, info: ids[0] }]);
  expect(copy.players.size).toBe(1);
});
