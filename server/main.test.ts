/*
 * Talks to the server over real connections and checks logins, limits, replies, repeated requests,
 * damaged data, floods and the origin of pages. Most tests use a TestClient, whose "ask" settles
 * with the reply or the refusal and whose "pushes" collect what the server sends unasked. Accounts
 * outlive the test that made them, so the tests use different names, and the one about unused
 * accounts relies on "ida" from the test before it.
 */
import { once } from "node:events";
import { connect } from "node:net";
import { WebSocket } from "ws";
import { afterEach, expect, test, vi } from "vitest";
import { faults } from "#engine/errors.ts";
import { writeFrame } from "#net/frames.ts";
import { NetConst } from "#net/older/NetConst.ts";
import { fieldListFile } from "#net/older/olderMessage.ts";
import { HP_proto } from "#schema/schema.ts";
import { answer, Refusal, refuse, ReturnCode } from "#server/core/answers.ts";
import { olderLists } from "#server/core/bodies.ts";
import { accountOf, addAccount, playerOf } from "#server/core/players.ts";
import { TestClient } from "#tests/TestClient.ts";
import { useServer } from "#tests/useServer.ts";
import { inhabitants } from "#server/inhabitants/inhabitants.ts";
import { bagOf } from "#server/services/goods.ts";

const { LOGIN_C, RENAME_C, ROLE_CREATE_C, SET_SETTING_C, SHOP_C } = HP_proto.code;
const { PUSH_SERVER_INFO, PLAYER_INFO_SYNC_S, ASSEMBLE_FINISH_S, PLAYER_KICKOUT_S } = HP_proto.code;

const server = useServer();
afterEach(() => vi.restoreAllMocks());

const join = (account: string) => TestClient.join(server.port, account);

test("A new account creates a role, enters the game, and finds its settings again at the next login", async () => {
  const client = await TestClient.connect(server.port);
  // Nobody has logged in on this connection yet, so there is no player to keep the setting for.
  await expect(client.ask(SET_SETTING_C, { key: "6", value: "1" })).rejects.toThrow(Refusal);
  const first = await client.ask(LOGIN_C, { Puid: "anna" });
  expect(first.RoleItemId).toBe(0);
  // An account without a role is not let into the game, so nothing may be pushed to it yet.
  expect(client.pushes).toEqual([]);
  await client.ask(ROLE_CREATE_C, { RoleItemId: 1, RoleName: "Anna" });
  await client.ask(SET_SETTING_C, { key: "6", value: "1|1" });
  // Entering starts after the reply to ROLE_CREATE_C. The request for the setting in between gives
  // these messages time to arrive, and their first and last ones are fixed.
  expect(client.pushes[0].id).toBe(PUSH_SERVER_INFO);
  expect(client.pushes.at(-1)!.id).toBe(ASSEMBLE_FINISH_S);
  client.socket.close();
  await client.closed;

  const again = await TestClient.connect(server.port);
  const second = await again.ask(LOGIN_C, { Puid: "anna" });
  expect(second).toMatchObject({ PlayerId: first.PlayerId, RoleItemId: 1 });
  // The player's data follows the reply to the login. Messages keep their order, so once this
  // later request is answered, the data has arrived.
  await again.ask(HP_proto.sys.HEART_BEAT, {});
  const info = again.pushed(PLAYER_INFO_SYNC_S)!.PlayerInfos;
  expect([info.name, info.logoutTime > 0]).toEqual(["Anna", true]);
  expect(JSON.parse(info.json).clientSetting).toMatchObject({ "6": "1|1" });

  const other = await TestClient.connect(server.port);
  await other.ask(LOGIN_C, { Puid: "bert" });
  // A name that is taken without a role would be lost to everybody.
  await expect(other.ask(RENAME_C, { newName: "Cora" })).rejects.toThrow(new Refusal(ReturnCode.notLoggedIn));
  // "Anna" has a fitting length, so only the other player who bears the name can be the reason for
  // the refusal.
  await expect(other.ask(ROLE_CREATE_C, { RoleName: "Anna" })).rejects.toThrow(
    new Refusal(ReturnCode.nameTaken),
  );
});

test("Settings are limited in length and number", async () => {
  const client = await join("berta");
  const keep = (key: string, value: string) => client.ask(SET_SETTING_C, { key, value });
  // Seven entries of 12 characters and six commas make 90 characters, which must be accepted.
  const lineup = Array(7).fill("300000_12345").join();
  await keep("1000_101", lineup);
  await expect(keep("1000_101", "a".repeat(60_000))).rejects.toThrow("1");
  await expect(keep("a".repeat(60_000), "1")).rejects.toThrow("1");
  // Refusals are expected here, so the outcomes are collected instead of failing at the first one.
  const texts = await Promise.allSettled(
    Array.from({ length: 100 }, (_, key) => keep(`text${key}`, "字".repeat(2000))),
  );
  // The last text that is granted has the index 7. Everything from the ninth on is refused,
  // although each text alone is short enough.
  expect(texts.map(({ status }) => status).lastIndexOf("fulfilled")).toBe(7);
  const outcomes = await Promise.allSettled(Array.from({ length: 1000 }, (_, key) => keep(`${key}`, "1")));
  const granted = outcomes.filter(({ status }) => status === "fulfilled").length;
  // Small settings still fit after the large texts were refused, but their number has an end, too.
  expect([granted > 100, granted < 1000]).toEqual([true, true]);
  // A key that is already stored can still be written when there is no room for new ones.
  await keep("1000_101", lineup);

  const count = (windowsType: number) =>
    client.ask(HP_proto.code.SET_WINDOWS_DATA, { windowsType, windowsNum: 1 });
  const counted = await Promise.allSettled(Array.from({ length: 1000 }, (_, type) => count(type)));
  expect(counted.at(-1)!.status).toBe("rejected");
});

test("A second login of an account closes the first connection", async () => {
  const first = await join("cora");
  const second = await join("cora");
  // The server pushes the reason before it closes the connection, so the reason is there once the
  // closing is complete.
  await first.closed;
  expect(first.pushed(PLAYER_KICKOUT_S)).toEqual({ Reason: 1 });
  expect(second.pushed(PLAYER_INFO_SYNC_S)!.PlayerInfos.name).toBe("cora");
});

test("Requests get their reply, refusal or error, and those without a handler get an empty record", async () => {
  const { HEART_BEAT: listed, GW_CLIENT_TEST_BUY: bare } = NetConst;
  // The reply needs a wider field than the request: 200 fits into a uint8, but 200 * 1000 doesn't.
  olderLists.add(fieldListFile({ [listed]: { request: { n: "uint8" }, reply: { n: "uint32" } } }));
  answer(listed, (player, { n }) => {
    player.push(PLAYER_KICKOUT_S, { Reason: n });
    return { n: n * 1000 };
  });
  answer(HP_proto.sys.DATA_WRAPPER, () => refuse(7));
  // Unlike a refusal, this error is a fault of the server. It must be reported once, while the
  // client just hears a refusal.
  answer(HP_proto.sys.KEY_EXCHANGE, () => {
    throw new Error("on purpose");
  });
  const client = await join("dora");
  const error = vi.spyOn(faults, "report").mockReturnValue();
  expect(await client.ask(listed, { n: 200 })).toEqual({ n: 200_000 });
  expect(client.pushed(PLAYER_KICKOUT_S)).toEqual({ Reason: 200 });
  await expect(client.ask(HP_proto.sys.DATA_WRAPPER, {})).rejects.toMatchObject({ code: 7 });
  await expect(client.ask(HP_proto.sys.KEY_EXCHANGE, {})).rejects.toThrow(Refusal);
  expect(error).toHaveBeenCalledOnce();
  expect(await client.ask(HP_proto.sys.ERROR_CODE, {})).toMatchObject({ HpCode: 0 });
  const warn = vi.spyOn(console, "warn").mockReturnValue();
  // Three requests cause a single warning: the unknown number causes none, and the known one
  // without a handler only the first time.
  for (const id of [123_456_789, bare, bare]) expect(await client.ask(id, {})).toEqual({});
  expect(warn).toHaveBeenCalledExactlyOnceWith(expect.stringContaining("GW_CLIENT_TEST_BUY"));
});

test("A repeated request gets the stored reply and its shown gains, and is not carried out twice", async () => {
  const { USE_CDK_C, SHOW_ITEM_S } = HP_proto.code;
  const old = await join("ella");
  // Copies the bag, so that a later change doesn't alter the state it is compared with.
  const bag = () => Object.fromEntries(bagOf(accountOf("ella")!));
  const before = bag();
  // Keeps the bytes of the request, to send exactly the same ones again from other connections.
  const sent = vi.spyOn(old.socket, "send");
  // The paused socket reads no more, so the answer is lost to this client although the server
  // carries out the request. That is also why nothing awaits it.
  old.socket.pause();
  void old.ask(USE_CDK_C, { cdkey: "HERO666" });
  // The changed bag is the only sign that the request was carried out.
  await vi.waitFor(() => expect(bag()).not.toEqual(before));
  const after = bag();
  // The page goes on counting its requests after each loss, and loses the first answer to the repeated one, too.
  for (const serial of [100, 200]) {
    const client = await TestClient.connect(server.port);
    Object.assign(client, { serial });
    await client.ask(LOGIN_C, { Puid: "ella" });
    client.socket.send(sent.mock.lastCall![0] as Uint8Array);
    // Its reply comes after everything that the repeated request caused, so the pushes can be read
    // afterwards.
    await client.ask(HP_proto.sys.HEART_BEAT, {});
    const news = client.pushes.map(({ id }) => id).filter((id) => [SHOW_ITEM_S, USE_CDK_C].includes(id));
    // The first repetition brings the gains and the reply, the second one only the reply. The bag
    // stays the same both times.
    expect(news).toEqual(serial === 100 ? [SHOW_ITEM_S, USE_CDK_C] : [USE_CDK_C]);
    expect(bag()).toEqual(after);
  }
});

test("A client that sends damaged data or disconnects suddenly does not disturb others", async () => {
  vi.spyOn(console, "warn").mockReturnValue();
  vi.spyOn(faults, "report").mockReturnValue();
  const witness = await join("fay");
  // Too few bytes, a large block of bytes, and text instead of binary data. Each must end its own
  // connection, so "gus" joins anew every time.
  for (const nonsense of [new Uint8Array(5), new Uint8Array(100_000), "text"]) {
    const client = await join("gus");
    client.socket.send(nonsense);
    await client.closed;
  }
  const damaged = await join("gus");
  // The frame around it is well formed, so the damage only shows when the body is read. The
  // connection breaks off right after it.
  damaged.socket.send(writeFrame({ id: SHOP_C, retCode: 0, serial: 9, body: new Uint8Array([10, 200]) }));
  damaged.socket.terminate();
  // These connections never become WebSockets. The first one sends no valid request, and the
  // second one leaves before the blank line that ends its headers.
  for (const start of ["nonsense\r\n\r\n", "GET / HTTP/1.1\r\nUpgrade: websocket\r\n"]) {
    const socket = connect(server.port, "127.0.0.1");
    await once(socket, "connect");
    socket.write(start);
    socket.destroy();
  }
  await damaged.closed;
  // The witness was connected all the time and must still get answers.
  expect(await witness.ask(HP_proto.sys.HEART_BEAT, {})).toBeDefined();
});

test("A client that floods the server does not block others, and one that never reads is disconnected", async () => {
  const { HEART_BEAT } = HP_proto.sys;
  const [eager, witness] = [await join("hal"), await join("ida")];
  let answered = 0;
  // All 500 requests are sent without waiting for a reply. The witness asks after them, and must
  // be answered before half of them are.
  const questions = Array.from({ length: 500 }, () => eager.ask(HEART_BEAT, {}).then(() => answered++));
  await witness.ask(HEART_BEAT, {});
  expect(answered).toBeLessThan(250);
  await Promise.all(questions);

  const player = accountOf("hal")!;
  // The client stops reading, so 40 messages of a million characters pile up on the server, until
  // it gives up the connection and the player has no session.
  eager.socket.pause();
  for (let count = 0; count < 40; count++)
    player.push(HP_proto.code.PUSH_SERVER_INFO, { serverName: "x".repeat(1_000_000) });
  await expect.poll(() => player.session).toBeNull();
});

test("Unused accounts are removed when there are too many, and ids never collide with the town's people", async () => {
  const client = await TestClient.connect(server.port);
  // Far above the 300 characters that the name of an account may have.
  await expect(client.ask(LOGIN_C, { Puid: "x".repeat(60_000) })).rejects.toThrow(Refusal);
  // Stays connected without a role. It is older than the accounts below, but one with a session is
  // passed over when room is made.
  const waiting = await TestClient.connect(server.port);
  await waiting.ask(LOGIN_C, { Puid: "waiting" });
  for (let count = 0; count < 600; count++) await client.ask(LOGIN_C, { Puid: `empty${count}` });
  // Only 500 accounts without a role are kept, so after 600 more the oldest, "empty0", is gone and
  // "empty599" is there. "ida" has a role and doesn't count.
  const known = ["ida", "waiting", "empty0", "empty599"].map((name) => accountOf(name) !== undefined);
  expect(known).toEqual([true, true, false, true]);
  // Without the check, these accounts would get the numbers of the town's people.
  const [neighbour] = inhabitants();
  // Adds as many accounts as the neighbour's number, enough for a simple count to run into it.
  // They are added directly, so no older ones are deleted to make room.
  for (let id = 0; id < neighbour!.info.PlayerId; id++) addAccount(`newcomer${id}`);
  expect(playerOf(neighbour!.info.PlayerId)).toBe(neighbour);
});

test("Only pages from this machine can connect to the server", async () => {
  const answerTo = async (origin: string) => {
    const socket = new WebSocket(`ws://127.0.0.1:${server.port}`, { origin });
    // A refused connection emits an error, which makes "once" reject. The catch turns this into
    // "shut" as well.
    const [event] = await Promise.race([
      once(socket, "open").then(() => ["open"]),
      once(socket, "close").then(() => ["shut"]),
    ]).catch(() => ["shut"]);
    socket.terminate();
    return event;
  };
  // The port doesn't matter, but the host has to match as a whole: the fourth one merely begins
  // with the local address. Browsers send "null" for pages without an origin of their own, such as
  // sandboxed frames.
  const origins = [
    "http://localhost:8080",
    "http://127.0.0.1",
    "https://evil.example",
    "http://127.0.0.1.evil.example",
    "null",
  ];
  expect(await Promise.all(origins.map(answerTo))).toEqual(["open", "open", "shut", "shut", "shut"]);
});
