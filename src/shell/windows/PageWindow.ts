import { GameEvent } from "#declarations/GameEvent.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import type { Controller } from "#kit/Controller.ts";
import { EventMgr } from "#shell/start/EventMgr.ts";
import { GameWindow } from "./GameWindow.ts";
import { PageWindowFrame, type TabData } from "./PageWindowFrame.ts";
import type { Flags } from "./Window.ts";

const pageKey = 999;

/**
 * A window with tabs. The tabs are in its child "frame", and its controller "page" shows the content of the chosen
 * tab.
 */
export class PageWindow extends GameWindow {
  /** Holds the class of the tab strip until the view exists, then the strip itself. */
  frame = PageWindowFrame as unknown as PageWindowFrame;
  page: Controller | undefined;
  private index = 0;

  get pageIndex(): number {
    return this.index;
  }
  set pageIndex(index: number) {
    if (index === this.index) return;
    this.index = index;
    this.invalidateProperties(pageKey);
  }

  override onInit(): void {
    super.onInit();
    if (!this.ui) return;
    this.page = this.ui.getController("page");
    this.frame.on("select_tab", this.$onPageSelected, this);
  }

  protected override $onShow(): void {
    super.$onShow();
    const wanted = this.data?.pageIndex;
    if (wanted !== undefined) this.frame.selectTab(Number(wanted));
  }

  protected $onPageSelected(): void {
    this.pageIndex = this.frame.pageIndex;
    if (this.page) this.page.selectedIndex = this.pageIndex;
    this.invalidateProperties(pageKey);
    EventMgr.dispatch(GameEvent.VIEW_TAB_UPDATE, { idx: this.pageIndex, className: this.className });
  }

  protected override commitProperties(flags: Flags): void {
    super.commitProperties(flags);
    if (flags[pageKey]) this.onPageSelected();
  }

  /** Called to show the content for `pageIndex`. */
  onPageSelected(): void {}

  setTabData(index: number, data?: TabData): void {
    if (data) this.frame.updateTabData(index, data);
  }

  selectTab(index: number): void {
    this.frame.selectTab(index);
  }

  upTabShow(visible: boolean): void {
    this.frame.tabs.visible = visible;
  }

  getTabObj(index: number): DisplayObject | undefined {
    return this.frame.tabs.children[index];
  }
}
