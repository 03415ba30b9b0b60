/*
 * Buys items with consecutive numbers while the connection is lost at random moments, then checks
 * that the server carried out each number once and that the client heard as many answers. Line
 * replaces the WebSocket, and fake timers decide when anything happens.
 */
import { afterEach, expect, test, vi } from "vitest";
import { MyClient } from "#net/MyClient.ts";
import { HP_proto } from "#schema/schema.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { logger } from "#shell/util/log.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { answer } from "./core/answers.ts";
import { Line } from "./core/Line.ts";
import "./main.ts";

const { LOGIN_C, SHOP_BUY_ITEMS } = HP_proto.code;

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

test("whenever the connection is lost, every purchase is made, and made once", async () => {
  vi.useFakeTimers();
  vi.stubGlobal("WebSocket", Line);
  for (const kind of ["log", "info"] as const) vi.spyOn(logger, kind).mockReturnValue();
  vi.spyOn(FairyGUI, "open").mockReturnValue();
  Object.assign(MyData, { serverDomain: "localhost", serverPort: 1 });
  const client = new MyClient();
  client.login = (done) => client.rpc(LOGIN_C, { Puid: "hans" }, () => done(true));
  const made: number[] = [];
  answer(SHOP_BUY_ITEMS, (_player, { id }) => void made.push(id));
  const heard: unknown[] = [];
  client.addListen(SHOP_BUY_ITEMS, () => heard.push(0), client);
  let asked = 0;

  const enter = () => client.enter((failure) => failure && enter());
  enter();
  const losses = 300;
  for (let loss = 0; loss < losses; loss++) {
    // Each loss comes at another moment of the login or of the purchases.
    const end = Math.floor(Math.random() * 8 * Line.latency);
    for (let time = 0; time < end; time += 5) {
      // Numbers are only given out while the client is online, so each one belongs to a request
      // that was really handed over.
      if (client.isOnline() && Math.random() < 0.3) client.rpc(SHOP_BUY_ITEMS, { id: ++asked, count: 1 });
      await vi.advanceTimersByTimeAsync(5);
    }
    const lost = Line.latest;
    if (Math.random() < 0.8) lost.cut();
    else lost.dead = true;
    // Waits for a new line as well, since a client on a dead line may still count as online.
    while (lost === Line.latest || !client.isOnline()) await vi.advanceTimersByTimeAsync(10);
  }
  await vi.advanceTimersByTimeAsync(1000);
  expect(asked).toBeGreaterThan(losses);
  // After three purchases, this expects 1, 2, 3. A gap is a lost purchase and a repeated number a
  // double one. The comparison is numeric, because the default order puts 10 before 2.
  expect(made.toSorted((a, b) => a - b)).toEqual(Array.from({ length: asked }, (_, index) => index + 1));
  expect(heard).toHaveLength(asked);

  client.autoCnnSign = client.enableError = false;
  client.close();
  EventMgr.removeEvents(client);
});
