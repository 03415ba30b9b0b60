import type { EngineEvent } from "#engine/Emitter.ts";
import type { ItemTap, List } from "#kit/List.ts";
import { GameWindow } from "#shell/windows/GameWindow.ts";
import type { WindowOption } from "#shell/windows/WindowOptionType.ts";

/** The base class of windows with a list of tabs. The record of the chosen tab is passed to the child "content". */
export class CommonBgWindow extends GameWindow {
  declare tabList?: List;
  declare content?: { data: unknown };

  constructor(
    viewName: string,
    packages: string | readonly string[],
    option: WindowOption,
    private readonly tabs: readonly object[],
  ) {
    super(viewName, packages, option);
  }

  override onLoad(): void {
    if (!this.tabList) return;
    if (this.tabs.length) this.tabList.data = this.tabs;
    this.onDisplayEvent(this.tabList, "itemTap", this.onTab);
  }

  private onTab({ data: { data } }: EngineEvent<ItemTap>): void {
    if (this.content) this.content.data = data;
  }
}
