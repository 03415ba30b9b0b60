import { readdirSync } from "node:fs";
import { createServer, type IncomingMessage, type Server } from "node:http";
import type { AddressInfo } from "node:net";
import type { Duplex } from "node:stream";
import { type WebSocket, WebSocketServer } from "ws";
import { Session } from "#server/core/Session.ts";

const longestMessage = 64 * 1024;

// Loads all files of the features, which add their answers.
for (const file of readdirSync(new URL(".", import.meta.url), { recursive: true }) as string[]) {
  const [, name] = /^((?!core)\w+[\\/]\w+)\.ts$/.exec(file) ?? [];
  if (name) await import(/* @vite-ignore */ `./${name.replace("\\", "/")}.ts`);
}

(await import("./inhabitants/inhabitants.ts")).settle();

/** Runs the trial game server on the port of an HTTP server. Returns the function that ends it. */
export function attach(http: Server): () => void {
  const sockets = new WebSocketServer({
    noServer: true,
    maxPayload: longestMessage,
    // Otherwise a client that sends thousands of messages at once would be served before all others.
    allowSynchronousEvents: false,
  });
  const onUpgrade = (request: IncomingMessage, socket: Duplex, head: Buffer) => {
    // Logins are not checked. So only this machine may connect, and no page that was opened from another address.
    const { origin } = request.headers;
    const isOwnPage = !origin || (URL.canParse(origin) && isThisMachine(new URL(origin).hostname));
    if (!isOwnPage || !isThisMachine(request.socket.remoteAddress)) return socket.destroy();
    sockets.handleUpgrade(request, socket, head, (client: WebSocket) => new Session(client));
  };
  http.on("upgrade", onUpgrade);
  return () => {
    http.off("upgrade", onUpgrade);
    for (const client of sockets.clients) client.terminate();
  };
}

const isThisMachine = (address = "") => /^((::ffff:)?127(\.\d+){3}|\[?::1\]?|localhost)$/.test(address);

/** Runs the trial game server by itself, on a free port unless one is given. */
export async function start(port = 0): Promise<{ port: number; end: () => void }> {
  const http = createServer();
  const detach = attach(http);
  await new Promise<void>((resolve) => http.listen(port, "127.0.0.1", resolve));
  const end = () => {
    detach();
    http.close();
  };
  return { port: (http.address() as AddressInfo).port, end };
}
