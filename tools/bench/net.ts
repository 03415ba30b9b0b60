/*
 * Times 1,000 round trips in two ways within one process: through the game's client to the trial
 * server, and through a bare socket to an echo. Both connections are opened and the client is
 * logged in before the timing starts, so only requests and replies count. Afterwards everything is
 * closed.
 */
import { once } from "node:events";
import type { AddressInfo } from "node:net";
import { WebSocket, WebSocketServer } from "ws";
import { MyClient } from "#net/MyClient.ts";
import { HP_proto } from "#schema/schema.ts";
import { start } from "#server/main.ts";
import { MyData } from "#shell/start/MyData.ts";
import { setDebug } from "#shell/util/log.ts";

const requests = 1000;
const rounds = 100;

async function timeOf(run: () => Promise<void>): Promise<number> {
  const started = performance.now();
  await run();
  return performance.now() - started;
}

/**
 * Sends each request after the reply to the previous one. Compares the whole way to the trial server with a plain
 * echo.
 */
export async function ratios() {
  setDebug(false);
  Object.assign(globalThis, { WebSocket });

  const echo = new WebSocketServer({ port: 0, host: "127.0.0.1" });
  echo.on("connection", (socket) => socket.on("message", (message) => socket.send(message)));
  // The port is chosen by the system, so it is known only once the echo listens.
  await once(echo, "listening");
  const bare = new WebSocket(`ws://127.0.0.1:${(echo.address() as AddressInfo).port}`);
  await once(bare, "open");
  const message = new Uint8Array(32);
  const askEcho = () =>
    new Promise<void>((done) => {
      let left = requests;
      // The first message is sent below, and each reply but the last sends another. With 1,000
      // requests, the 1,000th reply brings the counter to 0 and ends the run.
      bare.onmessage = () => (--left ? bare.send(message) : done());
      bare.send(message);
    });

  const server = await start();
  Object.assign(MyData, { serverDomain: "127.0.0.1", serverPort: server.port });
  const client = MyClient.inst;
  await new Promise((open) => client.connectServer(open));
  const askServer = () =>
    new Promise<void>((done) => {
      let left = requests;
      const ask = () => client.rpc(HP_proto.sys.HEART_BEAT, {}, next);
      // Counts down after the test, unlike the echo, because the first call only starts the run.
      // Calls 1 to 1,000 each send a request, and call 1,001, made by the last reply, finds 0.
      const next = () => (left-- ? ask() : done());
      next();
    });
  await new Promise((done) => client.rpc(HP_proto.code.LOGIN_C, { Puid: "bench" }, done));

  // Measured alternately, and only the fastest runs count, because other programs use the machine as well.
  let theirs = Infinity;
  let ours = Infinity;
  for (let round = 0; round < rounds; round++) {
    theirs = Math.min(theirs, await timeOf(askEcho));
    ours = Math.min(ours, await timeOf(askServer));
  }
  // Cleared before closing, so that both are already off when the connection ends.
  client.autoCnnSign = client.enableError = false;
  client.close();
  client.stopHearBeat();
  server.end();
  bare.terminate();
  echo.close();
  return [{ name: "1,000 requests in a row", ours, theirs, unit: "ms", aim: 1.5 }];
}
