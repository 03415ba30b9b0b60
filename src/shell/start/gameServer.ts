import { isDevelopment, settings } from "#declarations/settings.ts";
import { log } from "#shell/util/log.ts";
import { MyData } from "./MyData.ts";

interface Options {
  domain?: string;
  port?: string;
  /** Asks for the operator's gateway, whatever it says. */
  wss?: string;
}

/**
 * The page's address may name another game server: any one for developers, else one that the build knows. The account's
 * token is sent there.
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
