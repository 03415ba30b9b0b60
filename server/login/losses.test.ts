import { afterEach, expect, test, vi } from "vitest";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MyClient } from "#net/MyClient.ts";
import { afterLoginOrCreateRole } from "#net/requests/entry.ts";
import { HP_proto } from "#schema/schema.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { logger } from "#shell/util/log.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { answer } from "#server/core/answers.ts";
import { Line } from "#server/core/Line.ts";
import "#server/main.ts";

const { LOGIN_C, SHOP_BUY_ITEMS } = HP_proto.code;

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

test("whenever the connection is lost, every purchase is made once, its buyer hears one answer, and each login enters once", async () => {
  vi.useFakeTimers();
  vi.stubGlobal("WebSocket", Line);
  for (const kind of ["log", "info"] as const) vi.spyOn(logger, kind).mockReturnValue();
  vi.spyOn(FairyGUI, "open").mockReturnValue();
  Object.assign(MyData, { serverDomain: "localhost", serverPort: 1 });
  const client = MyClient.inst;
  let entered = 0;
  const late: number[] = [];
  client.login = (done) =>
    client.rpc(LOGIN_C, { Puid: "hans" }, () => {
      if (entered > 1) late.push(entered);
      entered = 0;
      done(true);
      afterLoginOrCreateRole();
    });
  EventMgr.addEventListener(GameEvent.ENTER_GAME, () => entered++, client);
  const made: number[] = [];
  answer(SHOP_BUY_ITEMS, (_player, { id }) => void made.push(id));
  const answers = new Map<number, string[]>();
  let asked = 0;
  const buy = () => {
    const id = ++asked;
    const heard: string[] = [];
    answers.set(id, heard);
    client.rpc(
      SHOP_BUY_ITEMS,
      { id, count: 1 },
      () => heard.push("bought"),
      () => heard.push("refused"),
    );
  };

  const enter = () => client.enter((failure) => failure && enter());
  enter();
  const losses = 1000;
  for (let loss = 0; loss < losses; loss++) {
    // Each loss comes at another moment of the login or of the purchases.
    const end = Math.floor(Math.random() * 8 * Line.latency);
    for (let time = 0; time < end; time += 5) {
      if (Math.random() < 0.3) buy();
      await vi.advanceTimersByTimeAsync(5);
    }
    const lost = Line.latest;
    if (Math.random() < 0.8) lost.cut();
    else lost.dead = true;
    if (loss % 10 === 0) buy();
    while (lost === Line.latest || !client.isOnline()) await vi.advanceTimersByTimeAsync(10);
  }
  await vi.advanceTimersByTimeAsync(1000);
  expect(asked).toBeGreaterThan(losses);
  const bought = [...answers].filter(([, heard]) => heard[0] === "bought").map(([id]) => id);
  expect([...answers.values()].filter((heard) => heard.length !== 1)).toEqual([]);
  expect(made.toSorted((a, b) => a - b)).toEqual(bought);
  expect([late, entered]).toEqual([[], 1]);

  client.autoCnnSign = client.enableError = false;
  client.close();
  EventMgr.removeEvents(client);
}, 120_000);
