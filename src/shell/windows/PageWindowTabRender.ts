/*
 * Keeps a tab button in step with its data and with the module it depends on. New data ends the
 * old listening, starts listening for the new module and checks its state at once, so the button
 * is right now and also when the module opens later. Removing the view ends the listening too.
 */
import { classIfLoaded } from "#declarations/classes.ts";
import type { TextField } from "#engine/text/TextField.ts";
import type { Loader } from "#kit/Loader.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";
import type { TabData } from "./PageWindowFrame.ts";

/** One tab button. It is hidden or locked until its module opens. Its data set the red dot, the icon and the title. */
export class PageWindowTabRender extends GListItemRender<TabData> {
  /**
   * The module that is being listened to, or 0. PageWindowFrame merges new values into the same
   * data object, so the old `open` is already overwritten when the listener has to be removed.
   */
  private heardModule = 0;

  constructor() {
    super();
    // Bound once, so that listening and its removal pass the same function.
    this.onOpen = this.onOpen.bind(this);
    this.onTap = this.onTap.bind(this);
  }

  protected override createChildren(): void {
    this.ui.on("touchTap", this.onTap, this);
  }

  private onTap(event: unknown): void {
    this.data.click?.call(this.data.thisObj, event);
  }

  protected override dataChanged(): void {
    const { data, ui } = this;
    if (!data) return;
    this.removeOpenListen();
    if (data.open) {
      this.heardModule = data.open;
      serviceIfLoaded("OpenService")?.listenOpen(data.open, this.onOpen, this);
      this.onOpen();
    }
    if (data.redot) classIfLoaded("RedMgr")?.register(data.redot, ui, this);
    const icon = ui.child("icon") as Loader | undefined;
    const title = ui.child("title") as TextField | undefined;
    if (data.icon && icon) icon.url = data.icon;
    if (data.title && title) title.text = data.title;
    // Comes after `onOpen`, so that it overrides the visibility set there.
    if (data.forceVisible !== undefined) ui.visible = data.forceVisible;
  }

  private onOpen(): void {
    const { open, openType } = this.data;
    if (!open) return;
    // Without the service the module counts as open.
    const isOpen = serviceIfLoaded("OpenService")?.checkOpen(open) ?? true;
    if (openType !== 2) return void (this.ui.visible = isOpen);
    const lock = this.ui.getController("lock");
    if (lock) lock.page = isOpen ? "open" : "locked";
  }

  removeOpenListen(): void {
    if (this.heardModule) serviceIfLoaded("OpenService")?.removeListen(this.heardModule, this.onOpen, this);
    this.heardModule = 0;
  }

  override dispose(): void {
    this.ui.off("touchTap", this.onTap, this);
    super.dispose();
  }

  protected override onUIRemoved(): void {
    super.onUIRemoved();
    this.removeOpenListen();
  }
}
