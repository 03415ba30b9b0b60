/*
 * Plays the game's own client code against a server in the same process, from a first login to a
 * restart that forgets the account. The setup fills the tables before it sets up the services,
 * then starts the server and hands its port to the client through MyData. The one test then goes
 * through a single story in which each step builds on the state that the previous one left in the
 * client.
 */
import { readdirSync } from "node:fs";
import { afterAll, beforeAll, expect, test, vi } from "vitest";
import { WebSocket } from "ws";
import { GameEvent } from "#declarations/GameEvent.ts";
import type { TableSource } from "#declarations/tables.ts";
import { MyClient } from "#net/MyClient.ts";
import { net } from "#net/net.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { useTables } from "#services/heroes/useTables.ts";
import { BagService } from "#services/items/BagService.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyConfig } from "#shell/start/MyConfig.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { logger } from "#shell/util/log.ts";
import { standIn } from "#tests/standIn.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";

const refusals = { errorAt: vi.fn(), show: vi.fn() };
standIn("TipsViewSystem", Object.assign(class {}, refusals));

type Server = Awaited<ReturnType<(typeof import("#server/main.ts"))["start"]>>;
let server: Server;

/** Loads a server without any accounts. */
async function newServer(port?: number): Promise<Server> {
  // Without the reset, the import would return the modules that are already loaded, with their
  // accounts. The client modules imported above keep their instances.
  vi.resetModules();
  return (await import("#server/main.ts")).start(port);
}

async function loadTables(): Promise<void> {
  const folder = new URL("../../assets/tables/", import.meta.url);
  // Takes "card.ts" but not "card.test.ts", because \w matches no second dot.
  for (const file of readdirSync(folder).filter((name) => /^\w+\.ts$/.test(name))) {
    const module = await import(/* @vite-ignore */ new URL(file, folder).pathname);
    useTables(...Object.values<TableSource<any>>(module).filter((source) => source?.rows && source.keys));
  }
}

/**
 * The listener is attached as soon as this is called. Call it without an await after the request,
 * or the event may already be over.
 */
const inGame = () => new Promise<void>((resolve) => EventMgr.once(GameEvent.LOGINED, () => resolve(), {}));

beforeAll(async () => {
  vi.stubGlobal("WebSocket", WebSocket);
  for (const kind of ["log", "info", "warn"] as const) vi.spyOn(logger, kind).mockReturnValue();
  await loadTables();
  MyConfig.openGuide = false;
  net.regDataUpdateEvent();
  services.setup();
  server = await newServer();
  Object.assign(MyData, {
    serverDomain: "127.0.0.1",
    serverPort: server.port,
    session: "hans",
    wasHome: true,
  });
});
afterAll(() => {
  MyClient.inst.autoCnnSign = MyClient.inst.enableError = false;
  MyClient.inst.close();
  server.end();
});

test("A new player creates a role, gets his data, and must log in again after a restart of the server", async () => {
  const opened = vi.spyOn(FairyGUI, "open").mockReturnValue();
  const error = vi.spyOn(logger, "error");
  expect(await new Promise((resolve) => net.cnnlogin(() => net.login(resolve)))).toBe(true);
  expect(opened).toHaveBeenCalledExactlyOnceWith("CreateRole");
  // One character is too short, ten are too long, and "<b>" has a fitting length but unfit
  // characters. Each has to cause one call of errorAt.
  for (const name of ["H", "Hans Huber", "<b>"]) net.register(name);
  net.register("Hans");
  await inGame();
  expect(refusals.errorAt).toHaveBeenCalledTimes(3);

  const bag = BagService.instance;
  const heroes = NewCardService.instance;
  expect({ ...MyData }).toMatchObject({
    user: { id: MyData.playerID, nickname: "Hans", level: 1, barrierID: 1, unionID: 0 },
    DailyFbInfo: { length: 6 },
    trailTowerInfo: { ingId: 1 },
    endLessTowerInfo: { ingTowerId: 1 },
    DrawInfo: { ordinaryFree: 1 },
    taskBaseInfo: { 1: { activeValue: 0 } },
  });
  expect(heroes.cards.size).toBe(8);
  expect(bag.getItemCount(20_004)).toBe(10);
  // Using the item adds five pieces, from 10 to 15. The count is only read once the reply has
  // arrived.
  await new Promise<void>((resolve) => net.itemUse(20_110, 1, 0, () => resolve()));
  expect(bag.getItemCount(20_004)).toBe(15);

  // The old server has to give up the port first, since the client looks for the new one at the
  // same address. The new server knows no "hans" with a role, so the client must ask the player to
  // log in again.
  server.end();
  server = await newServer(server.port);
  const forgotten = ["AlertView", { text: expect.stringContaining("请重新登录"), type: 1 }];
  await expect.poll(() => opened.mock.calls.at(-1)![0], { timeout: 20_000 }).toEqual(forgotten);
  // Flattening removes one level only, so the alert, which is opened with an array as its single
  // argument, stays whole.
  expect(opened.mock.calls.flat()).toEqual(["CreateRole", expect.anything(), "NetReconnectUI", forgotten]);
  expect(error).not.toHaveBeenCalled();
});
