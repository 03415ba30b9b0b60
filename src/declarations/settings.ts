import defaults from "../../settings.json" with { type: "json" };

/**
 * What differs between the builds of the game. The defaults play on one machine; the build puts the values of
 * `settings.local.json` and of the environment's `GAME_SETTINGS` (JSON) over them. All of it can be read by players.
 */
export interface Settings {
  /** The distribution channel that the build is for. */
  channel: string;
  /** The web channel of a browser build, "uc" or none. */
  webType: string;
  /** Hosts with their scheme, as "https://api.example". Without one nothing is sent or fetched there. */
  operatorHost: string;
  logHost: string;
  /** Holds the version files of the hot update. */
  fileHost: string;
  /** The resource root of the web channel "uc". */
  channelResources: string;
  /** The operator's websocket gateway, without a scheme. */
  gatewayHost: string;
  /** The game server until another one is chosen. An empty host and the port 0 are the page's own. */
  gameServer: { host: string; port: number };
  /** Whether the operator's game servers take no encrypted connections. This machine is always reached without. */
  unencrypted: boolean;
  /** Further hosts that the page's address may name as the game server. */
  allowedServers: readonly string[];
  /** For builds of testers: by whom the game server's recharge tool is used. Without it, nothing is simulated. */
  rechargeUser: string;
  /** While the game is being built: the debug words that each new role begins with, as "s_add_30000_20008_10". */
  newRoleWords: readonly string[];
  /** Where players who have paid much reach the customer service. */
  supportContact: string;
}

export const settings: Settings = defaults;

/** Whether testers may use options that are not for players. The build writes the answer into the script. */
export const isDevelopment = process.env.NODE_ENV !== "production";
