/*
 * Runs a client against scripted sockets in place of a server and checks what it sends, whom it
 * calls back and which windows it opens. A test usually opens the latest socket, lets some time
 * pass so that requests go out, and then answers by message id or by the serial of a sent frame.
 * Timers are faked, so `pass` moves the time of connections and heartbeats, while `frames.step`
 * moves the separate time of the game. Client, window list and sockets are made anew before each
 * test, but settings, event manager and `MyGame.inst` are shared.
 */
import { afterEach, beforeEach, expect, type MockInstance, test, vi } from "vitest";
import { GameEvent } from "#declarations/GameEvent.ts";
import { settings } from "#declarations/settings.ts";
import { faults } from "#engine/errors.ts";
import { frames } from "#engine/frames.ts";
import { Shape } from "#engine/Shape.ts";
import { Stage } from "#engine/Stage.ts";
import { ignoreSecondTap } from "#engine/touch.ts";
import { HP_proto } from "#schema/schema.ts";
import { Uint64 } from "#schema/Uint64.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyConfig } from "#shell/start/MyConfig.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { logger } from "#shell/util/log.ts";
import { standIn, standInService } from "#tests/standIn.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { decodeHooks } from "./codec/decodeHooks.ts";
import { encodeReply } from "./codec/server.ts";
import { MyClient } from "./MyClient.ts";
import { NetConst } from "./older/NetConst.ts";
import { FieldLists, replyList } from "./older/FieldLists.ts";
import { fieldListFile } from "./older/olderMessage.ts";
import { ScriptedSocket } from "#tests/ScriptedSocket.ts";

const { LOGIN_C, ROLE_CREATE_C, SHOP_C, SHOP_BUY_ITEMS, PUSH_SERVER_INFO, DRAW_C, USE_CDK_C } = HP_proto.code;
const { SEND_CHAT_C, ChampionFight_INFO_GUESS_C, SHOP_ORDER_C } = HP_proto.code;
const { HEART_BEAT } = HP_proto.sys;

class Notices {
  static show = vi.fn();
  static errorAt = vi.fn();
}
standIn("TipsViewSystem", Notices);
standInService("RecruitmentService", { careerWorking: false });

let client: MyClient;
let windows: string[];
let lines: MockInstance<typeof logger.log>;

beforeEach(() => {
  // The game's own timers run with its frames.
  frames.step(0);
  // The clock is replaced before the client exists, so that no timeout or interval of a test runs
  // in real time.
  vi.useFakeTimers();
  vi.stubGlobal("WebSocket", ScriptedSocket);
  ScriptedSocket.made = [];
  Object.assign(MyData, { serverDomain: "localhost", serverPort: 1 });
  lines = vi.spyOn(logger, "log").mockReturnValue();
  vi.spyOn(logger, "info").mockReturnValue();
  windows = [];
  // A target can be a name or an array of a name and its data. Both parts of an array land in
  // `windows`, which is why some tests expect an object after "ConfirmView". Closing takes out the
  // name and leaves the data.
  vi.spyOn(FairyGUI, "open").mockImplementation((target) => void windows.push(...[target].flat()));
  vi.spyOn(FairyGUI, "close").mockImplementation((name) => {
    windows = windows.filter((other) => other !== name);
  });
  client = new MyClient();
  // The login is an ordinary request here, so a test can accept it, refuse it or leave it
  // unanswered, and the client learns the result through `callback`.
  client.login = (callback) =>
    client.rpc(
      LOGIN_C,
      { Puid: "me", Token: "abc" },
      () => callback(true),
      () => callback(false),
    );
});

afterEach(() => {
  // The event manager outlives the test. Without this, listeners of an old client could still hear
  // the events of the next test.
  EventMgr.removeEvents(client);
  vi.clearAllTimers();
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  // The mocks in `Notices` are made once for the whole module. Their calls have to be forgotten,
  // or the exact counts in later tests would include earlier notices.
  vi.clearAllMocks();
});

const latest = () => ScriptedSocket.made.at(-1)!;
/**
 * The asynchronous variant also lets microtasks run between timers. `Connection` and `Entry`
 * report their end in microtasks, so a synchronous advance would return too early.
 */
const pass = (milliseconds: number) => vi.advanceTimersByTimeAsync(milliseconds);

async function connected(): Promise<ScriptedSocket> {
  client.connectServer();
  latest().open();
  await pass(1);
  return latest();
}

async function loggedIn(): Promise<ScriptedSocket> {
  const server = await connected();
  client.login(() => {});
  await pass(2);
  server.answer(LOGIN_C);
  return server;
}

/** The ids of the requests that a client has sent, without heartbeats and logins. */
const requests = ({ frames }: ScriptedSocket) =>
  frames.map(({ id }) => id).filter((id) => id !== HEART_BEAT && id !== LOGIN_C);

/** Waits for the next attempt to connect, opens its connection and answers the login. */
async function reconnected(): Promise<ScriptedSocket> {
  // Each attempt makes a new socket, so a change of the latest one shows that the client has tried
  // again, whatever delay it has chosen.
  const before = latest();
  while (latest() === before) await pass(1000);
  latest().open();
  await pass(5);
  latest().answer(LOGIN_C);
  await pass(5);
  return latest();
}

test("A reply reaches the decoder's hooks first, then its callback, then the listeners", async () => {
  const heard: unknown[] = [];
  const hear = (name: string) => (event: any) => heard.push(name, event.Status ?? event.params.Status);
  decodeHooks.add(ROLE_CREATE_C, hear("hook"));
  client.addListen(ROLE_CREATE_C, hear("listener"), client);
  const server = await connected();
  client.rpc(ROLE_CREATE_C, { RoleName: "me" }, hear("callback"));
  await pass(1);
  // The serial ties a reply to its request. When the same serial comes a second time, the callback
  // has been used up, and the reply is treated like a push that reaches the listener alone. The
  // first reply fills six places of `heard`, so the second begins at index 6.
  const [{ serial }] = server.frames;
  server.bring(ROLE_CREATE_C, serial, encodeReply(ROLE_CREATE_C, { Status: 7 }));
  expect(heard).toEqual(["hook", 7, "callback", 7, "listener", 7]);
  server.bring(ROLE_CREATE_C, serial);
  expect(heard.slice(6)).toEqual(["listener", 0]);
});

test("A refused request calls its error callback, or shows a notice if it has none", async () => {
  serviceNamed("RecruitmentService").careerWorking = true;
  const callback = vi.fn();
  const onError = vi.fn();
  // The same mock is both the listener and the callback for `DRAW_C`, so the last check covers
  // both: a refusal reaches neither of them.
  client.addListen(DRAW_C, callback, client);
  const server = await connected();
  client.rpc(SHOP_C, {}, callback, onError);
  client.rpc(DRAW_C, {}, callback);
  await pass(2);
  server.answer(SHOP_C, 5);
  expect(onError).toHaveBeenCalledWith(expect.objectContaining({ retCode: 5 }));
  expect(Notices.errorAt).not.toHaveBeenCalled();
  server.answer(DRAW_C, 7);
  expect(Notices.errorAt).toHaveBeenCalledExactlyOnceWith(7);
  expect(serviceNamed("RecruitmentService").careerWorking).toBe(false);
  expect(callback).not.toHaveBeenCalled();
});

test("A damaged frame or a callback that throws an error does not affect other frames", async () => {
  const error = vi.spyOn(faults, "report").mockReturnValue();
  const callback = vi.fn();
  const server = await connected();
  client.rpc(SHOP_C, { Type: 1 }, callback);
  client.rpc(SHOP_C, { Type: 2 }, () => {
    throw new Error("on purpose");
  });
  client.rpc(SHOP_C, { Type: 3 }, callback);
  await pass(3);
  // Three faults follow: a frame of five bytes, a reply whose body cannot be read, and a readable
  // reply whose callback throws. Each is reported once. The second report, `calls[1]`, has to name
  // the message id, so that a damaged reply can be traced. The third request is then answered as
  // usual.
  const damaged = new Uint8Array([10, 200]);
  server.onmessage!({ data: new ArrayBuffer(5) });
  server.bring(SHOP_C, server.frames[0].serial, damaged);
  server.bring(SHOP_C, server.frames[1].serial);
  expect(callback).not.toHaveBeenCalled();
  expect(error).toHaveBeenCalledTimes(3);
  expect(String(error.mock.calls[1])).toContain(String(SHOP_C));
  server.bring(SHOP_C, server.frames[2].serial);
  expect(callback).toHaveBeenCalledOnce();
});

test("Logs never contain accounts, tokens or gift codes", async () => {
  await connected();
  client.rpc(LOGIN_C, { Puid: "somebody", Token: "sesame" });
  client.rpc(USE_CDK_C, { cdkey: "sesame" });
  await pass(2);
  const written = lines.mock.calls.flat().join(" ");
  // This shows that the request was logged at all. Without it, the next check would also pass if
  // nothing had been written.
  expect(written).toContain(String(USE_CDK_C));
  expect(written).not.toMatch(/somebody|sesame/);
});

test("A push before the login reply does not run the login's callback", async () => {
  const server = await connected();
  const done = vi.fn();
  client.login(done);
  await pass(1);
  // The login goes out with serial 0, and neither message below is given a serial. So the id has
  // to decide whether a message is the answer to the login.
  expect(server.frames[0]).toMatchObject({ id: LOGIN_C, serial: 0 });
  server.bring(PUSH_SERVER_INFO);
  expect(done).not.toHaveBeenCalled();
  server.bring(LOGIN_C);
  expect(done).toHaveBeenCalledExactlyOnceWith(true);
});

test("After a lost connection, unanswered requests are sent again, and each caller gets one answer", async () => {
  const heard: string[] = [];
  // The name is sent as a value to make the two purchases differ. Equal ones would be merged while
  // the first is unanswered, as the next test shows.
  const ask = (id: number, name: string) =>
    client.rpc(
      id,
      { count: name } as object as never,
      () => heard.push(name),
      () => heard.push(`no ${name}`),
    );
  const server = await loggedIn();
  ask(SHOP_BUY_ITEMS, "first");
  ask(SHOP_BUY_ITEMS, "second");
  ask(DRAW_C, "draw");
  client.whileEntering(() => ask(SHOP_C, "entry"));
  await pass(5);
  // The server answers the first of two purchases.
  const [, , first, second, draw] = server.frames;
  server.bring(SHOP_BUY_ITEMS, first.serial);
  server.lose();
  expect(windows).toEqual(["NetReconnectUI"]);
  // A request made while the connection is down is refused rather than kept for later. Its error
  // callback comes after the call has returned, so `heard` is unchanged until time passes.
  ask(SHOP_C, "too late");
  expect(heard).toEqual(["first"]);
  await pass(0);
  expect(heard).toEqual(["first", "no too late"]);
  const again = await reconnected();
  expect(windows).toEqual([]);
  // The first purchase has been answered, and the query made while entering is not repeated. That
  // leaves the second purchase and the draw, which keep their old serials.
  expect(requests(again)).toEqual([SHOP_BUY_ITEMS, DRAW_C]);
  expect(again.frames.map(({ serial }) => serial)).toEqual(
    expect.arrayContaining([second.serial, draw.serial]),
  );
  again.answer(SHOP_BUY_ITEMS);
  again.answer(DRAW_C, 7);
  expect(heard).toEqual(["first", "no too late", "second", "no draw"]);
  expect(Notices.errorAt).not.toHaveBeenCalled();
  // A refusal counts as an answer too, so nothing is left to repeat after this second loss.
  again.lose();
  expect(requests(await reconnected())).toEqual([]);
});

test("An unanswered change is not sent twice, but other values, queries and chat lines are", async () => {
  const server = await loggedIn();
  const both = vi.fn();
  const buy = (id: number) => client.rpc(SHOP_BUY_ITEMS, { id, count: 1 }, both);
  // Putting something on, taking it off and putting it on again has to end as the player wants it.
  for (const id of [1, 1, 2, 2, 1]) buy(id);
  // The last argument chooses how repeats are treated. Two equal queries marked "question" both go
  // out, as do two equal chat lines marked "always". With "oneAtATime", the second draw is held
  // back although its values differ.
  for (const values of [{ Type: 1 }, { Type: 1 }]) client.rpc(SHOP_C, values, both, null, null, "question");
  for (const line of ["hi", "hi"]) client.sendMsg(SEND_CHAT_C, { m_strMsg: line }, "always");
  for (const Type of [1, 1])
    client.rpc(ChampionFight_INFO_GUESS_C, { LeftId: 3, RightId: 4, Type, Score: 0 });
  for (const drawType of [1, 2]) client.sendMsg(DRAW_C, { drawType }, "oneAtATime");
  await pass(5);
  expect(requests(server)).toEqual([
    SHOP_BUY_ITEMS,
    SHOP_BUY_ITEMS,
    SHOP_BUY_ITEMS,
    SHOP_C,
    SHOP_C,
    SEND_CHAT_C,
    SEND_CHAT_C,
    ChampionFight_INFO_GUESS_C,
    DRAW_C,
  ]);
  // The purchases 1, 1, 2, 2, 1 were sent as 1, 2, 1, since a repeat is dropped if it equals the
  // one before it. Three purchases and two queries make five callbacks, so a dropped repeat gets
  // none of its own. Once answered, the same purchase may be sent again as the tenth request.
  for (const { id, serial } of server.frames.slice(2)) server.bring(id, serial);
  expect(both).toHaveBeenCalledTimes(5);
  buy(1);
  await pass(1);
  expect(requests(server)).toHaveLength(10);
});

test("A second tap on a control waits for the first answer, and another control sends its own request", async () => {
  const server = await loggedIn();
  const open = vi.fn();
  const stage = new Stage();
  stage.addChild(MyGame.inst);
  for (const x of [0, 100]) {
    const button = MyGame.inst.addChild(new Shape(100, 100));
    button.setPosition(x, 0);
    button.on("touchTap", () => client.rpc(SHOP_C, { Type: 1 }, open, null, null, "question"));
  }
  // The buttons are 100 wide and stand at 0 and 100. So 50 hits the first one twice and 150 the
  // second one once, and three taps lead to two requests.
  for (const x of [50, 50, 150]) {
    stage.touches.begin(x, 50);
    stage.touches.end(x, 50);
  }
  await pass(1);
  expect(requests(server)).toEqual([SHOP_C, SHOP_C]);
  for (const { id, serial } of server.frames.slice(-2)) server.bring(id, serial);
  expect(open).toHaveBeenCalledTimes(2);

  // The answer to a second tap is told from the first one, which may have opened a window.
  const areAgain: boolean[] = [];
  // `isAgain` is read inside the callback, because it holds for the tap that the answer belongs
  // to. The second button was tapped before, so it is true there, and false again afterwards.
  open.mockImplementation(() => areAgain.push(stage.touches.isAgain));
  stage.touches.begin(150, 50);
  stage.touches.end(150, 50);
  await pass(1);
  const { id, serial } = server.frames.at(-1)!;
  server.bring(id, serial);
  expect([...areAgain, stage.touches.isAgain]).toEqual([true, false]);
  MyGame.inst.removeFromParent();
});

test("The second of two quick taps buys nothing, even after a fast answer, but a later tap does", async () => {
  const server = await loggedIn();
  const stage = new Stage();
  stage.addChild(MyGame.inst);
  const button = MyGame.inst.addChild(new Shape(100, 100));
  button.on("touchTap", () => {
    ignoreSecondTap();
    client.rpc(SHOP_ORDER_C, { GoodsId: "1" });
  });
  // Returns the number of orders sent so far, not those of the last tap. Every order is answered
  // at once, so the one missing after 150 milliseconds is not waiting for an answer:
  // `ignoreSecondTap` has stopped it. After 500 more, the count rises to 2.
  const ordersAfter = async (pause: number) => {
    frames.step(pause);
    stage.touches.begin(50, 50);
    stage.touches.end(50, 50);
    await pass(1);
    const orders = server.frames.filter(({ id }) => id === SHOP_ORDER_C);
    for (const { id, serial } of orders) server.bring(id, serial);
    return orders.length;
  };
  expect([await ordersAfter(1000), await ordersAfter(150), await ordersAfter(500)]).toEqual([1, 1, 2]);
  MyGame.inst.removeFromParent();
});

test("A group of requests ends when all are answered or refused, including those sent by callbacks", async () => {
  const server = await loggedIn();
  const done = vi.fn();
  client.untilAnswered(() => {
    client.rpc(SHOP_C, {}, () => client.rpc(DRAW_C, {}));
    client.sendMsg(ROLE_CREATE_C);
  }, done);
  await pass(5);
  server.answer(ROLE_CREATE_C, 3);
  // The callback of this answer sends the draw while the group is still open, so the group has to
  // wait for that one as well.
  server.answer(SHOP_C);
  await pass(1);
  expect(done).not.toHaveBeenCalled();
  server.answer(DRAW_C, 3);
  expect(done).toHaveBeenCalledOnce();
  // A group without requests ends at once. If the function throws, the caller gets the error, but
  // `done` is called all the same, so whoever waits for it is not stuck.
  client.untilAnswered(() => {}, done);
  expect(done).toHaveBeenCalledTimes(2);
  const fail = () => {
    throw new Error("no heroes");
  };
  expect(() => client.untilAnswered(fail, done)).toThrow("no heroes");
  expect(done).toHaveBeenCalledTimes(3);
});

test("The client connects again if the connection ends before the login or the login is not answered", async () => {
  (await loggedIn()).lose();
  await pass(1000);
  latest().open();
  // The connection is lost after opening but before the login, and the next attempt comes 5
  // seconds later. That one opens too, but its login stays unanswered, and after 15 seconds a
  // fourth socket replaces it.
  latest().lose();
  await pass(4999);
  expect(ScriptedSocket.made).toHaveLength(2);
  await pass(1);
  expect(ScriptedSocket.made).toHaveLength(3);
  latest().open();
  await pass(14_999);
  expect(ScriptedSocket.made).toHaveLength(3);
  await pass(1);
  expect(ScriptedSocket.made).toHaveLength(4);
  latest().open();
  await pass(5);
  latest().answer(LOGIN_C);
  // Nine seconds are less than the heartbeat's period of ten, so one heartbeat is seen, and its
  // missing answer has not closed the connection yet.
  await pass(9000);
  expect(ScriptedSocket.made).toHaveLength(4);
  expect(latest().frames.map(({ id }) => id)).toEqual([LOGIN_C, HEART_BEAT]);
  expect(windows).toEqual([]);
});

test("After 24 reported connection failures, the client asks the player what to do", async () => {
  (await loggedIn()).lose();
  let attempts = 0;
  while (windows[0] === "NetReconnectUI") {
    const before = latest();
    await pass(5000);
    // No new socket may have come in this step. Losing the old one again would count an attempt
    // that never took place.
    if (latest() === before) continue;
    latest().lose();
    attempts++;
  }
  // A failed opening is reported both as an error and as a close.
  expect(attempts).toBe(12);
  expect(windows).toEqual(["NetErrorUI"]);
});

test("After a login on another device, the client reconnects only when the player acts, not by a timer", async () => {
  const server = await loggedIn();
  // With both switches off, a loss opens no window and starts no reconnection by itself.
  client.autoCnnSign = client.enableError = false;
  server.lose();
  const refused = vi.fn<() => void>();
  const ask = () => client.rpc(SHOP_C, { Type: 1 }, null, refused);
  const timers = TimerManager.ins();
  timers.doTimer(5000, 1, ask);
  // The request is put off from inside a timer to the next frame. It still has to count as the
  // timer's doing and not as the player's, hence the second step of 50 milliseconds.
  timers.doTimer(5000, 1, () => timers.doNext(ask, {}));
  for (const time of [5000, 50]) frames.step(time);
  await pass(5000);
  expect([refused.mock.calls.length, windows]).toEqual([2, []]);
  ask();
  expect(windows).toEqual(["NetReconnectUI"]);
  const again = await reconnected();
  expect(client.isOnline()).toBe(true);

  // The same is true if the player only repeats what was not answered before.
  client.rpc(SHOP_BUY_ITEMS, { id: 1, count: 1 });
  client.autoCnnSign = client.enableError = false;
  again.lose();
  expect(windows).toEqual([]);
  // This equals the purchase that is still unanswered, so it adds no second request. It does show
  // that the player is acting, which starts the reconnection, and the purchase is then sent once.
  client.rpc(SHOP_BUY_ITEMS, { id: 1, count: 1 });
  expect(windows).toEqual(["NetReconnectUI"]);
  expect(requests(await reconnected())).toEqual([SHOP_BUY_ITEMS]);
});

test("A connection that was given up while opening is closed as soon as it opens", async () => {
  client.connectServer();
  const given = latest();
  const server = await connected();
  // The given-up socket is still connecting (0) and gets closed (3) when it opens. Its late events
  // must not touch the connection that has taken its place.
  expect(given.readyState).toBe(0);
  given.open();
  expect(given.readyState).toBe(3);
  given.lose();
  expect(client.isOnline()).toBe(true);
  // Replacing an open connection by a new one does not count as a loss.
  client.connectServer();
  await pass(2000);
  expect(server.readyState).toBe(3);
  expect(windows).toEqual([]);
  expect(ScriptedSocket.made).toHaveLength(3);
});

test("Connections are encrypted, except to this machine or if the settings allow it", () => {
  const addressOf = (host: string, change: () => void = () => {}) => {
    Object.assign(MyData, { serverDomain: host, serverPort: 8, serverWss: "wss://" });
    Object.assign(MyConfig, { wss: false });
    Object.assign(settings, { unencrypted: false, gatewayHost: "" });
    // The change comes after the defaults and before connecting, so each case differs from them in
    // what it names and nothing carries over from the case before.
    change();
    client.connectServer();
    return latest().url;
  };
  // The third host merely begins like a local address. The pattern in `isEncrypted` covers the
  // whole name, so this one is encrypted.
  expect([addressOf("127.0.0.1"), addressOf("localhost"), addressOf("127.0.0.1.example")]).toEqual([
    "ws://127.0.0.1:8",
    "ws://localhost:8",
    "wss://127.0.0.1.example:8",
  ]);
  expect(addressOf("localhost", () => (MyConfig.wss = true))).toBe("wss://localhost:8");
  expect(addressOf("game.example", () => (settings.unencrypted = true))).toBe("ws://game.example:8");
  const throughGateway = () => (MyData.serverWss = "wss://x");
  expect(addressOf("game.example", throughGateway)).toBe("wss://game.example:8");
  const withGateway = () => Object.assign(settings, { gatewayHost: "gate.example" }) && throughGateway();
  expect(addressOf("game.example", withGateway)).toBe("wss://gate.example/proxy_gate/?gameid=310001");
  // Puts the shared settings back to their defaults. `beforeEach` sets just domain and port, so a
  // gateway left here would change the addresses in later tests.
  addressOf("localhost");
});

test("Heartbeats distinguish a slow server, a lost connection and a page that was asleep", async () => {
  const server = await loggedIn();
  await pass(1);
  expect(server.frames.at(-1)).toMatchObject({ id: HEART_BEAT, body: new Uint8Array() });
  // An answer after 2.5 seconds is above the limit of 2 for a notice, but below the 5 at which the
  // client leaves the server.
  await pass(2500);
  server.answer(HEART_BEAT);
  expect(Notices.show).toHaveBeenCalledExactlyOnceWith("网络较差");
  await pass(7500);
  // The page wakes after ten minutes. Its timers run before it reads the answer.
  await pass(9500);
  vi.spyOn(performance, "now").mockReturnValueOnce(performance.now() + 600_000);
  // The answer comes 9.5 seconds after the heartbeat, within the last second of grace before the
  // connection is closed. The faked clock makes it look ten minutes late, and a time beyond the
  // period is taken for sleep, so no notice appears.
  server.answer(HEART_BEAT);
  await pass(500 + 1000);
  // The page has stood still for six seconds, as it does while it builds a large screen.
  vi.spyOn(performance, "now").mockReturnValueOnce(performance.now() + 6000);
  server.answer(HEART_BEAT);
  expect([windows, vi.mocked(Notices.show).mock.calls.length]).toEqual([[], 1]);
  // Nine seconds lead to the next heartbeat, and its answer then takes six. This time the checks
  // of the page ran on time, so the whole delay counts against the server: it exceeds 5 seconds,
  // and the client leaves.
  await pass(9000 + 6000);
  server.answer(HEART_BEAT);
  await pass(2000);
  expect(client.isOnline()).toBe(false);
  expect(windows).toEqual(["ConfirmView", expect.objectContaining({ content: "您的网络较差,已断开连接" })]);
  // The dialog closes after any choice.
  EventMgr.dispatch(`${GameEvent.closeUI}ConfirmView`);
  const next = await reconnected();
  // No heartbeat is answered on the new connection. After 9 seconds the grace of one second
  // begins, so the connection is still up here and closed by the next check.
  await pass(9000);
  expect(client.isOnline()).toBe(true);
  await pass(2000);
  expect(next.readyState).toBe(3);
  expect(windows).toContain("NetReconnectUI");
});

test("The question about a slow server covers the story, and closes when the game has reconnected", async () => {
  let data: unknown;
  vi.spyOn(FairyGUI, "getOpenUI").mockImplementation((name) =>
    windows.includes(name) ? [{ data } as never] : [],
  );
  const isAside = () => [client.coversGame, !MyGame.inst.guideLayer.visible];
  await loggedIn();
  client.slowServer.leave();
  // The mocked `getOpenUI` reads `data` when it is called, so the question is found with the data
  // it was opened with.
  data = windows.at(-1);
  expect(isAside()).toEqual([true, true]);
  client.sendMsg(SHOP_C);
  await reconnected();
  expect(windows).not.toContain("ConfirmView");
  // The mocked `close` merely changes the list and sends no event, so the test sends it. The story
  // becomes visible again after that.
  EventMgr.dispatch(`${GameEvent.closeUI}ConfirmView`);
  expect(isAside()).toEqual([false, false]);
});

test("A failed attempt to enter the game is reported within ten seconds and can be repeated", async () => {
  const failures: unknown[] = [];
  const enter = () => client.enter((failure) => failures.push(failure));
  enter();
  // The attempts fail in four ways: the connection is lost, it does not open within ten seconds,
  // the login is not answered, the login is refused. The complaint changes from connection to
  // login once the socket has opened.
  latest().lose();
  await pass(1);
  enter();
  await pass(10_000);
  enter();
  latest().open();
  await pass(10_000);
  enter();
  latest().open();
  await pass(1);
  latest().answer(LOGIN_C, 5);
  // The refusal has already ended the attempt and cleared its timer, so these ten seconds must not
  // add a fifth failure.
  await pass(10_000);
  expect(failures).toEqual(["连接服务器失败", "连接服务器失败", "登录失败", "登录失败"]);
  expect([ScriptedSocket.made.length, windows]).toEqual([4, []]);
  enter();
  latest().open();
  await pass(1);
  latest().answer(LOGIN_C);
  expect(failures.at(-1)).toBeUndefined();
  // The player is in the game now, so a loss starts a reconnection, unlike the losses during the
  // attempts above.
  latest().lose();
  expect(windows).toEqual(["NetReconnectUI"]);
});

test("Messages of the older set have a body only if a field list describes it", async () => {
  const { GW_CLIENT_CHANGE_HEAD: listed, GW_CLIENT_GMCODE: bare, CL_AOI: push } = NetConst;
  const file = fieldListFile({
    [listed]: {
      request: { nCopyID: "uint8", ids: ["uint16"] },
      reply: { players: [{ id: "uint64", name: "string" }] },
    },
    [push]: { reply: { event: "msg" } },
  });
  // Plays the server's side with field lists of its own, so the replies are not encoded by the
  // client that has to read them.
  const other = new FieldLists();
  other.add(file);
  client.addProtocol(file);
  const replies: unknown[] = [];
  const hear = ({ params }: any) => replies.push(params);
  client.addListen(push, hear, client);
  const server = await connected();
  client.rpc(listed, { nCopyID: 2, ids: [300] }, hear);
  client.rpc(bare, { orderStr: "x" }, hear);
  await pass(2);
  // The body holds 2 for `nCopyID`, then 1 as the length of `ids`, then 300 with its low byte
  // first: 44 + 1 * 256. The other message has no field list, so its values are left out of the
  // frame.
  expect(server.frames.map(({ id, body }) => [id, [...body]])).toEqual([
    [Number(listed), [2, 1, 44, 1]],
    [Number(bare), []],
  ]);

  const players = [{ id: new Uint64(1, 2), name: "a" }];
  server.bring(Number(listed), server.frames[0].serial, other.encode(replyList(Number(listed)), { players }));
  // Four bytes arrive, but no list describes them, so the callback is still called and gets
  // `undefined` as `params`.
  server.bring(Number(bare), server.frames[1].serial, new Uint8Array(4));
  server.bring(Number(push), 0, other.encode(replyList(Number(push)), { event: { info: 1 } }));
  expect(replies).toEqual([{ players }, undefined, { event: { info: 1 } }]);
});
