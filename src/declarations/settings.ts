import defaults from "../../settings.json" with { type: "json" };

/**
 * Settings that differ between builds of the game. With the defaults, the game runs on one machine. The build replaces
 * them by the values in `settings.local.json` and in the environment's `GAME_SETTINGS` (JSON). Players can read all of
 * them.
 */
export interface Settings {
  /** The distribution channel that the build is for. */
  channel: string;
  /** "qqgame" in a build for that messaging app's mini-games. If it is empty, the game finds out where it runs. */
  runtime: string;
  /** The web channel of a browser build: "uc" or empty. */
  webType: string;
  /** Hosts with their scheme, such as "https://api.example". If one is empty, nothing is sent to it. */
  operatorHost: string;
  logHost: string;
  /** The host of the version files for the hot update. */
  fileHost: string;
  /** The resource root of the web channel "uc". */
  channelResources: string;
  /** The operator's websocket gateway, without a scheme. */
  gatewayHost: string;
  /** The game server that is used until another one is chosen. An empty host and port 0 mean those of the page. */
  gameServer: { host: string; port: number };
  /**
   * Whether the operator's game servers accept only unencrypted connections. Connections to this machine are never
   * encrypted.
   */
  unencrypted: boolean;
  /** Other game servers that the page's address may name. */
  allowedServers: readonly string[];
  /** For test builds: the user of the game server's recharge tool. Without it, payments are not simulated. */
  rechargeUser: string;
  /** For development: debug words that are run for each new role, such as "s_add_30000_20008_10". */
  newRoleWords: readonly string[];
  /** The contact of customer service for players who have paid a lot. */
  supportContact: string;
}

export const settings: Settings = defaults;

/** Whether options for testers are allowed. The build writes the value into the script. */
export const isDevelopment = process.env.NODE_ENV !== "production";
