import type { Component } from "#kit/Component.ts";
import { addPlug } from "#kit/plugs.ts";
import type { List } from "#kit/List.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import type { EasyUI } from "#shell/windows/EasyUI.ts";
import { GPlug_open } from "./GPlug_open.ts";

/**
 * Makes a visible control look locked until its module opens. If its feature does not exist yet, it stays locked. The
 * control's layout needs a controller "lock".
 */
export function lockUntilOpen(control: Component, module = 0, exists = true): void {
  const lock = control.getController("lock")!;
  const plug = addPlug(control, GPlug_open);
  plug.onOpen = (isOpen) => (lock.page = isOpen && exists ? "open" : "locked");
  plug.open = module;
  plug.onOpen(OpenService.instance.checkOpen(module));
}

/** Updates a list of links when a module opens or closes, for example at midnight, as long as its window is shown. */
export function followModules(window: EasyUI, list: List): void {
  const modules = OpenService.instance;
  modules.on("change", list.invalidateData, list);
  window.whenOver(() => modules.off("change", list.invalidateData, list));
}
