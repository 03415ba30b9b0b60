import type { DisplayObject } from "#engine/DisplayObject.ts";
import { frames } from "#engine/frames.ts";
import type { Component } from "#kit/Component.ts";
import type { Controller } from "#kit/Controller.ts";
import { FairyRender } from "#kit/renders/FairyRender.ts";
import { serviceIfLoaded } from "#shell/start/services.ts";
import { PageWindowTabRender } from "./PageWindowTabRender.ts";

/** The data of a tab. */
export interface TabData {
  /** The module that has to be open before the tab is shown and can be chosen. */
  open?: number;
  /** With 2 the tab is shown even if its module is closed. */
  openType?: number;
  redot?: string;
  icon?: string;
  title?: string;
  /** Shows or hides the tab regardless of its module. */
  forceVisible?: boolean;
  click?: (event: unknown) => void;
  thisObj?: object;
}

/** Milliseconds between two changes of the tab. Anything faster is an accidental tap. */
const pause = 100;

/** The strip of tabs on a window's frame. It sends "select_tab" when another tab was chosen and may be shown. */
export class PageWindowFrame extends FairyRender {
  declare tabs: Component;
  tabRenders: PageWindowTabRender[] = [];
  pageIndex = 0;
  private _preTime = -Infinity;
  /** The distance between two tabs in the layout. */
  private gap: number | undefined;
  private tabIndex: Controller | undefined;
  private childTabIndex: Controller | undefined;

  override onShow(): void {
    this.tabIndex = this.ui.getController("tabIndex");
    this.childTabIndex = this.tabs.getController("tabIndex");
    for (const render of this.tabRenders) render.dispose();
    const buttons = this.buttons();
    const [first, second] = buttons;
    this.gap ??= second ? second.x - first.x - first.width : 0;
    this.tabRenders = buttons.map((button) => {
      button.on("visibleChanged", this.updateTab, this);
      const render = new PageWindowTabRender();
      render.skinName = button as Component;
      render.data = {};
      return render;
    });
    this.childTabIndex?.on("changed", this.onTabIndexChange, this);
    this.updateTab();
  }

  private buttons(): DisplayObject[] {
    return this.tabs.children.filter((child) => child.name !== "tabs");
  }

  private onTabIndexChange(): void {
    const { childTabIndex } = this;
    if (!childTabIndex) return;
    if (frames.now - this._preTime < pause) return void childTabIndex.setSilently(this.pageIndex);
    this._preTime = frames.now;
    this.selectTab(childTabIndex.selectedIndex);
  }

  selectTab(index: number): void {
    if (index === this.pageIndex) return this.selectTabIndex(index);
    const module = this.getTabData(index)?.open;
    if (module && serviceIfLoaded("OpenService")?.checkOpen(module, true) === false)
      return this.selectTabIndex(this.pageIndex);
    this.pageIndex = index;
    this.selectTabIndex(index);
    const button = this.buttons()[index];
    if (button) this.tabs.scrollPane?.scrollToSee(button, true);
    this.emit("select_tab");
  }

  selectTabIndex(index: number): void {
    if (this.tabIndex) this.tabIndex.selectedIndex = index;
    this.childTabIndex?.setSilently(index);
  }

  updateTabData(index: number, data: TabData): void {
    const render = this.tabRenders[index];
    if (render) render.data = Object.assign(render.data, data);
  }

  getTabData(index: number): TabData | undefined {
    return this.tabRenders[index]?.data;
  }

  setTableVisible(index: number, visible: boolean): void {
    this.updateTabData(index, { forceVisible: visible });
    this.updateTab();
  }

  /** Places the visible tabs without holes. The strip can be scrolled only if they do not fit. */
  updateTab(): void {
    let x = 0;
    for (const button of this.buttons()) {
      if (!button.visible) continue;
      button.x = x;
      x += button.width + this.gap!;
    }
    const pane = this.tabs.scrollPane;
    if (!pane) return;
    pane.settle();
    pane.touchable = pane.maxX > 0;
  }
}
