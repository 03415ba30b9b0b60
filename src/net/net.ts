import { register } from "#declarations/classes.ts";
import { MyClient } from "./MyClient.ts";
import { regDataUpdateEvent } from "./pushes/pushes.ts";
import * as entry from "./requests/entry.ts";
import * as login from "./requests/login.ts";

/** Everything that the game asks of its server: `net.GetShopData(1, 51, ({ params }) => this.show(params))`. */
export const net = {
  regDataUpdateEvent,
  ...login,
  ...entry,
};

MyClient.inst.login = net.login;

register("net", net as never);
