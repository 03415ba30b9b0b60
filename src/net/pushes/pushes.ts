/*
 * Connects the push handlers in one call: decoded records are first given to the places that store
 * them, and then the listeners are added, which can rely on that data. Calling it twice would
 * register the handlers of this folder again.
 */
import { updateValue } from "./attributes/updateValue.ts";
import { listenToChat } from "./chatPushes.ts";
import { keepDecoded } from "./decoded.ts";
import { listenToGuild } from "./guildPushes.ts";
import { handOverDecoded } from "./handedOver.ts";
import { listenToOffers } from "./offerPushes.ts";
import { listenToOlderPushes } from "./olderPushes.ts";
import { listenToPlayer } from "./playerPushes.ts";
import { listenToRedDots } from "./redDotPushes.ts";
import { listenToTasks } from "./taskPushes.ts";

/** Starts handling what the server sends. Called once, before any service exists. */
export function regDataUpdateEvent(): void {
  keepDecoded();
  handOverDecoded();
  listenToPlayer();
  updateValue.regUserJsonValueEvent();
  listenToChat();
  listenToRedDots();
  listenToGuild();
  listenToTasks();
  listenToOffers();
  listenToOlderPushes();
}
