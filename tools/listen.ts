import { once } from "node:events";
import type { AddressInfo, Server } from "node:net";

/** Opens a port that only this machine can reach, and returns the address to open. Port 0 means any free port. */
export async function listen(server: Server, port: number): Promise<string> {
  server.listen(port, "127.0.0.1");
  await once(server, "listening").catch((error: NodeJS.ErrnoException) => {
    if (error.code !== "EADDRINUSE") throw error;
    throw new Error(`Port ${port} is in use. Choose another one: PORT=${port + 1} npm start`);
  });
  return `http://127.0.0.1:${(server.address() as AddressInfo).port}/`;
}
