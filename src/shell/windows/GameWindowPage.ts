/*
 * Loads a package on demand, builds a view from it and keeps that view as large as its parent.
 * load() fetches the resource group unless it is already there, then onInit() sets the skin and
 * hands over to onLoad(). The resize listener comes and goes with the view, and dispose() ends in
 * unload() and onUnload().
 */
import { frames } from "#engine/frames.ts";
import { disposeAll } from "#kit/renders/binding.ts";
import { FairyRender } from "#kit/renders/FairyRender.ts";
import { ResMgr } from "#shell/resources/ResMgr.ts";
import { ResourceLoader } from "#shell/resources/ResourceLoader.ts";
import { MyGame } from "./MyGame.ts";
import { addPackage } from "./uiPackages.ts";

/** A page of a screen with tabs. It has a package of its own, which is loaded when the page is first shown. */
export class GameWindowPage extends FairyRender {
  loadTimeout = 8000;
  protected _renders: object[] = [];
  private loader: ResourceLoader | null = null;

  constructor(
    readonly packageName: string,
    readonly viewName: string,
  ) {
    super();
  }

  async load(): Promise<void> {
    if (!ResMgr.isGroupLoaded(this.packageName)) {
      this.loader ??= new ResourceLoader();
      this.loader.timeout = this.loadTimeout;
      await this.loader.loadGroup(this.packageName);
    }
    this.onInit();
  }

  protected onInit(): void {
    addPackage(this.packageName);
    this.skinName = { package: this.packageName, resource: this.viewName };
    this.onLoad();
  }

  onLoad(): void {}
  onUnload(): void {}

  protected override onUIAdded(): void {
    super.onUIAdded();
    MyGame.inst.listen("resize", this.onResize, this);
  }

  protected override onUIRemoved(): void {
    super.onUIRemoved();
    MyGame.inst.unlisten("resize", this.onResize, this);
  }

  protected override $onShow(): void {
    super.$onShow();
    this.onResize();
  }

  onResize(): void {
    // Without a view, or with one that has no parent, there is no size to take over and nothing
    // happens.
    const host = this._ui?.parent;
    if (host) this.ui.setSize(host.width, host.height);
  }

  unload(): void {
    this.loader?.unload();
    this.loader = null;
    const { _ui: ui } = this;
    this._ui = undefined;
    // The field is already cleared, so onResize() finds no view from here on, while the view
    // itself lives until the frame ends.
    if (ui) frames.endOfFrame(() => ui.dispose());
    disposeAll(this._renders);
  }

  override dispose(): void {
    super.dispose();
    this.unload();
    this.onUnload();
  }
}
