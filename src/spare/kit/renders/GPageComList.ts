import { faults } from "#engine/errors.ts";
import { FairyRender } from "#kit/renders/FairyRender.ts";

/** A page that loads its own package before it can be shown. */
interface LoadingPage extends FairyRender {
  load(): Promise<unknown>;
}

/** Shows one page at a time. Each page has a package of its own; it is made at the first visit and kept. */
export class GPageComList extends FairyRender {
  readonly pages: (LoadingPage | undefined)[] = [];
  protected _itemRenderers: (new () => LoadingPage)[] = [];
  protected _index = -1;
  protected _pageData: any;

  set itemRenderers(renderers: (new () => LoadingPage)[]) {
    this._itemRenderers = renderers;
  }

  get selectedIndex(): number {
    return this._index;
  }
  set selectedIndex(index: number) {
    this.switchPage(index);
  }

  get page(): LoadingPage | undefined {
    return this.pages[this._index];
  }

  switchPage(index: number, data?: any): void {
    if (!this._ui || index === this._index) return;
    const { page } = this;
    if (page?.ui) {
      page.ui.visible = false;
      page.onHide();
    }
    this._index = index;
    this._pageData = data;
    this.onUpdatePage();
  }

  protected onUpdatePage(): void {
    const index = this._index;
    const present = this.pages[index];
    if (present?.ui) {
      present.ui.visible = true;
      present.data = this._pageData;
      present.onShow();
    }
    const PageRender = this._itemRenderers[index];
    if (present || !PageRender) return;
    const page = new PageRender();
    page.data = this._pageData;
    this.pages[index] = page;
    page.load().then(
      () => this.onPageLoaded(index, page),
      (error: unknown) => {
        faults.report("子界面《加载》失败", error);
        // Dropped, so that the next visit loads it again.
        if (this.pages[index] === page) this.pages[index] = undefined;
        if (this._index === index) this._index = -1;
      },
    );
  }

  private onPageLoaded(index: number, page: LoadingPage): void {
    if (this.pages[index] !== page || !this._ui?.stage || !page.ui) return;
    this._ui.addChild(page.ui);
    page.ui.visible = index === this._index;
  }

  override onHide(): void {
    for (const page of this.pages) page?.dispose();
    this.pages.length = 0;
    this._index = -1;
  }
}
