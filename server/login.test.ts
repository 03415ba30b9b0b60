/*
 * Connects the game's own network code to a server in the same process and follows one player from
 * the first login into the game. Then the server is replaced by an empty one on the same port, and
 * the client has to find its way back without help from the test.
 */
import { afterAll, beforeAll, expect, test, vi } from "vitest";
import { WebSocket } from "ws";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MyClient } from "#net/MyClient.ts";
import { net } from "#net/net.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyConfig } from "#shell/start/MyConfig.ts";
import { MyData } from "#shell/start/MyData.ts";
import { logger } from "#shell/util/log.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";

type Server = Awaited<ReturnType<(typeof import("./main.ts"))["start"]>>;
let server: Server;

/** A server that knows nobody. */
async function newServer(port?: number): Promise<Server> {
  // The server keeps its players in module variables. Without this reset, the import would return
  // the loaded modules with their old players. The client's modules, imported above, keep their
  // state.
  vi.resetModules();
  return (await import("./main.ts")).start(port);
}

const inGame = () => new Promise<void>((resolve) => EventMgr.once(GameEvent.LOGINED, () => resolve(), {}));

beforeAll(async () => {
  vi.stubGlobal("WebSocket", WebSocket);
  for (const kind of ["log", "info"] as const) vi.spyOn(logger, kind).mockReturnValue();
  MyConfig.openGuide = false;
  net.regDataUpdateEvent();
  server = await newServer();
  Object.assign(MyData, { serverDomain: "127.0.0.1", serverPort: server.port, session: "hans" });
});
afterAll(() => {
  // Switched off before closing, so that the client does not take the close for a loss and connect
  // again.
  MyClient.inst.autoCnnSign = MyClient.inst.enableError = false;
  MyClient.inst.close();
  server.end();
});

test("a new player makes a role, enters with everything, and comes back after losses", async () => {
  const opened = vi.spyOn(FairyGUI, "open").mockReturnValue();
  const success = await new Promise((resolve) => net.cnnlogin(() => net.login(resolve)));
  expect(success).toBe(true);
  expect(opened).toHaveBeenCalledWith("CreateRole");
  net.register("Hans");
  await inGame();
  expect(MyData.user).toMatchObject({ id: MyData.playerID, nickname: "Hans", level: 1 });

  // The new server has no role for this account, and the test does not register again. So the
  // client must do that by itself for the name to return.
  server.end();
  server = await newServer(server.port);
  await inGame();
  expect(MyData.user.nickname).toBe("Hans");
});
