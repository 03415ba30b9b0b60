/*
 * Gathers the request functions of the modules into one object and publishes it as soon as this
 * module is loaded. The client gets its login function from it, and other code can look it up as
 * "net". If two modules export the same name, the one spread later wins.
 */
import { register } from "#declarations/classes.ts";
import { MyClient } from "./MyClient.ts";
import { regDataUpdateEvent } from "./pushes/pushes.ts";
import * as activities from "./requests/activities.ts";
import * as arena from "./requests/arena.ts";
import * as battles from "./requests/battles.ts";
import * as chat from "./requests/chat.ts";
import * as draws from "./requests/draws.ts";
import * as entry from "./requests/entry.ts";
import * as expeditions from "./requests/expeditions.ts";
import * as guild from "./requests/guild.ts";
import * as heroes from "./requests/heroes.ts";
import * as items from "./requests/items.ts";
import * as login from "./requests/login.ts";
import * as rankings from "./requests/rankings.ts";
import * as retired from "./requests/retired.ts";
import * as shops from "./requests/shops.ts";
import * as social from "./requests/social.ts";
import * as spare from "./requests/spare.ts";
import * as tasks from "./requests/tasks.ts";

/** All requests to the game server: `net.GetShopData(1, 51, ({ params }) => this.show(params))`. */
export const net = {
  regDataUpdateEvent,
  ...login,
  ...entry,
  ...battles,
  ...expeditions,
  ...arena,
  ...rankings,
  ...chat,
  ...social,
  ...guild,
  ...shops,
  ...tasks,
  ...activities,
  ...items,
  ...heroes,
  ...draws,
  ...spare,
  ...retired,
};

// The client has this function only once this module has run.
MyClient.inst.login = net.login;

register("net", net as never);
declare module "#declarations/classes.ts" {
  interface Classes {
    /**
     * `typeof net` follows the spread modules, so a new request needs no entry here.
     */
    net: typeof net;
  }
}
