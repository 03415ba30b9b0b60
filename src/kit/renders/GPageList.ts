import type { Component } from "../Component.ts";
import { Loader } from "../Loader.ts";
import { FairyRender } from "./FairyRender.ts";

type PageClass = new (component?: any) => FairyRender;

/**
 * Shows one page at a time. If the pages have addresses, the view is a loader, and the page is made anew at each
 * visit. Otherwise the pages use the children of the view's own component.
 */
export class GPageList extends FairyRender {
  readonly pages: (FairyRender | undefined)[] = [];
  protected _itemRenderers: PageClass[] = [];
  protected _itemURL: string[] = [];
  protected _itemDatas: any[] = [];
  protected _index = -1;
  protected _pageData: any;

  set itemRenderers(renderers: PageClass[]) {
    this._itemRenderers = renderers;
  }
  set itemURLs(addresses: string[]) {
    this._itemURL = addresses;
  }
  set itemDatas(datas: any[]) {
    this._itemDatas = datas;
  }

  get selectedIndex(): number {
    return this._index;
  }
  set selectedIndex(index: number) {
    this.switchPage(index);
  }

  get page(): FairyRender | undefined {
    return this.pages[this._index];
  }

  switchPage(index: number, data?: any): void {
    if (index === this._index) {
      if (this.pages[index]) this.pages[index].data = data;
    } else {
      if (this.loader) this.pages[index] = undefined;
      this.page?.onHide();
    }
    this._pageData = data ?? this._itemDatas[index];
    this._index = index;
    this.onUpdatePage();
  }

  private get loader(): Loader | null {
    const host: unknown = this._ui;
    return host instanceof Loader ? host : null;
  }

  protected onUpdatePage(): void {
    const index = this._index;
    const present = this.pages[index];
    if (present) {
      present.data = this._pageData;
      present.onShow();
      return;
    }
    const PageRender = this._itemRenderers[index];
    const { loader } = this;
    if (loader && (!PageRender || this._itemURL[index])) {
      // The page fills the view, even if the layout fits pictures there in another way.
      loader.setUp({ sizing: "stretch" }).url = PageRender ? this._itemURL[index] : "";
    }
    if (!PageRender) return;
    // The layout may let touches through, since it expects a picture, but a page has to take them.
    if (loader) loader.touchable = true;
    const page = new PageRender();
    page.data = this._pageData;
    page.skinName = loader?.component ?? (this._ui as Component);
    this.pages[index] = page;
  }

  setPageOnHide(index: number): void {
    this.pages[index]?.onHide();
  }

  override onHide(): void {
    for (const page of this.pages) page?.dispose();
  }

  /** Removes all pages, so that others can take their places. */
  clear(): void {
    this.onHide();
    this.pages.length = 0;
    this._index = -1;
  }
}
