import type { Component } from "#kit/Component.ts";
import { addPlug } from "#kit/plugs.ts";
import type { List } from "#kit/List.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import type { EasyUI } from "#shell/windows/EasyUI.ts";
import { GPlug_open } from "./GPlug_open.ts";

/**
 * Lets a control that is always seen look locked until its module opens, and for as long as what it leads to does not
 * exist yet. Its layout has a controller "lock" for that.
 */
export function lockUntilOpen(control: Component, module = 0, exists = true): void {
  const lock = control.getController("lock")!;
  const plug = addPlug(control, GPlug_open);
  plug.onOpen = (isOpen) => (lock.page = isOpen && exists ? "open" : "locked");
  plug.open = module;
  plug.onOpen(OpenService.instance.checkOpen(module));
}

/** Draws a list of ways anew when a module opens or closes, as at midnight, for as long as its window is shown. */
export function followModules(window: EasyUI, list: List): void {
  const modules = OpenService.instance;
  modules.on("change", list.invalidateData, list);
  window.whenOver(() => modules.off("change", list.invalidateData, list));
}
