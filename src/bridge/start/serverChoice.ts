/*
 * Finds the first server by runtime: native apps ask the platform directly, while mini-games fetch
 * a list, keep it on the platform for later readers and choose from it.
 */
import { runtime } from "#engine/device.ts";
import { MyConfig } from "#shell/start/MyConfig.ts";
import { chooseServer, type ServerEntry, timeOf } from "../operator/servers.ts";
import { platform } from "../platform.ts";

/** The server that the title shows at first. In a plain page there is no choice of servers. */
export async function firstServer(): Promise<ServerEntry | undefined> {
  if (runtime() === "qqgame") return serverOfMiniGame();
  if (runtime() !== "native") return undefined;
  const server = await platform.checkGameServices();
  return typeof server === "object" ? server : undefined;
}

async function serverOfMiniGame(): Promise<ServerEntry | undefined> {
  const { enterMiniGameData, loginData } = platform;
  const servers = await platform.getMiniGamePlayServerList!(enterMiniGameData!.type, loginData?.token);
  platform.MiniGamePlayServerList = servers;
  // isUnderMaintenance reads this flag, so it has to be set before that check.
  MyConfig.isWhiteList = Number(servers.whitelist) === 1;
  // toSorted returns a new array, so the list kept on the platform stays in its own order.
  const lpage = servers.lpage?.toSorted((a, b) => timeOf(a) - timeOf(b));
  const server = await chooseServer({ ...servers, lpage });
  if (server) {
    const { sid, name } = server;
    // Not awaited, so the choice does not wait for this report.
    void platform.submitData(40, { serverId: sid, uid: loginData?.uid, serverName: name, roleSex: 1 });
  }
  return server;
}
