import { GameEvent } from "#declarations/GameEvent.ts";
import { isDevelopment, settings } from "#declarations/settings.ts";
import { hasPage } from "#engine/node.ts";
import type { Button } from "#kit/Button.ts";
import { net } from "#net/net.ts";
import { code } from "#schema/HP_proto.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { deviceStorage } from "#shell/util/GameLocalStorage.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";

/** Where a page stood when a source was saved. */
interface Place {
  account: string;
  windows: (readonly [className: string, data?: unknown])[];
}

/** It ends with the tab. A browser that keeps no data of sites has none. */
function tabStorage(): Storage | null {
  try {
    return sessionStorage;
  } catch {
    return null;
  }
}
const storage = tabStorage();
const key = "placeAtSave";
const login = "LoginView";
const owner = {};

// For those who build the game: after a save the page comes back to its account and windows, and a new role begins with
// the debug words of the settings. A release has nothing of it.
if (isDevelopment && hasPage) {
  addEventListener("renew", keepPlace);
  const place = JSON.parse(storage?.getItem(key) ?? "null") as Place | null;
  if (place) comeBack(place);
  const speak = () => settings.newRoleWords.forEach((words) => net.sendWorldChat(words, 0));
  const onNewRole = () => EventMgr.once(GameEvent.ENTER_GAME, speak, owner);
  EventMgr.addEventListener(code.ROLE_CREATE_C, onNewRole, owner);
}

/**
 * A window comes back with what it was opened with, as far as that can be written down. A page that is saved for again
 * while it comes back keeps its place.
 */
function keepPlace(): void {
  if (!MyData.user || storage?.getItem(key)) return;
  const windows = FairyGUI.getOpenUIList().map(({ className, data }) => {
    try {
      return [className, JSON.parse(JSON.stringify(data))] as const;
    } catch {
      return [className] as const;
    }
  });
  const place: Place = { account: MyData.session, windows };
  storage?.setItem(key, JSON.stringify(place));
}

function comeBack({ account, windows }: Place): void {
  deviceStorage.write("lastLoginName", account);
  const enter = () =>
    FairyGUI.click((FairyGUI.getOpenUI(login)[0] as unknown as { btnLogin: Button }).btnLogin);
  EventMgr.once(`${GameEvent.showUI}${login}`, enter, owner);
  const open = () => {
    storage?.removeItem(key);
    for (const window of windows) if (!FairyGUI.isOpenUI(window[0])) FairyGUI.open(window);
  };
  EventMgr.once(GameEvent.ENTER_HOME, open, owner);
}
