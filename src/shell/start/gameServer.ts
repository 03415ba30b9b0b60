import { isDevelopment, settings } from "#declarations/settings.ts";
import { log } from "#shell/util/log.ts";
import { MyData } from "./MyData.ts";

interface Options {
  domain?: string;
  port?: string;
  /** The address of the operator's gateway. It is used in any case. */
  wss?: string;
}

/**
 * The page's address may name another game server. Players may only use servers that the build knows, since the
 * account's token is sent there; developers may use any.
 */
export function takeGameServer({ domain, port, wss }: Options, trusting = isDevelopment): void {
  if (wss) MyData.serverWss = `wss://${wss}`;
  if (!domain && !port) return;
  const host = domain || MyData.serverDomain;
  if (!trusting && !settings.allowedServers.includes(host)) {
    log(`The game server "${host}" is not one of this build`);
    return;
  }
  MyData.serverDomain = host;
  if (port) MyData.serverPort = Number.parseInt(port, 10);
}
