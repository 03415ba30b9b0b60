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
import { MyGame } from "#shell/windows/MyGame.ts";

/** The state of the page when a source file was saved. */
interface Place {
  account: string;
  windows: (readonly [className: string, data?: unknown])[];
}

/** The storage ends with the tab. Some browsers do not allow any storage. */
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

// For development: when a source file is saved, the page reloads and returns to the same account and windows. New
// roles get the debug words of the settings. A release contains none of this.
if (isDevelopment && hasPage) {
  addEventListener("renew", keepPlace);
  const place = JSON.parse(storage?.getItem(key) ?? "null") as Place | null;
  if (place) comeBack(place);
  const speak = () => settings.newRoleWords.forEach((words) => net.sendWorldChat(words, 0));
  const onNewRole = () => EventMgr.once(GameEvent.ENTER_GAME, speak, owner);
  EventMgr.addEventListener(code.ROLE_CREATE_C, onNewRole, owner);
}

/**
 * Stores the open windows with their arguments, as far as these can be written as JSON. If the next save comes while
 * the page is still returning, the stored state is kept.
 */
function keepPlace(): void {
  if (!MyData.user || storage?.getItem(key)) return;
  // A change of the server has also cut the connection, and the page says so.
  const chosen = FairyGUI.getOpenUIList().filter(({ option }) => option.layer !== MyGame.inst.loadingLayer);
  const windows = chosen.map(({ className, data }) => {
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
