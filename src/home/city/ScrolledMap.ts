import type { Component } from "#kit/Component.ts";
import type { DisplayObject } from "#engine/DisplayObject.ts";
import { FairyRender } from "#kit/renders/FairyRender.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import type { CardUIModel } from "../widgets/CardUIModel.ts";
import { type Building, HomeMapIconRender } from "./HomeMapIconRender.ts";
import { letHeroesStroll, type Road, sendHome } from "./strollers.ts";

/** The buildings, by the names of their places on the map. */
export type Buildings = Readonly<Record<string, Building & { red?: string }>>;

/** How far the two layers behind the ground move while the map is scrolled from one end to the other. */
const sway = { bg2: 500, bg3: 600 };

/** The heroes appear after this many milliseconds, when everything else is shown. */
const arrival = 1200;

/** A map with buildings that lead to features. It fills the height of the screen and is scrolled sideways. */
export abstract class ScrolledMap extends FairyRender {
  protected abstract readonly buildings: Buildings;
  protected abstract readonly road: Road;
  declare bg2: DisplayObject;
  declare bg3: DisplayObject;
  private readonly icons: HomeMapIconRender[] = [];
  private readonly strollers: CardUIModel[] = [];

  /** The component that clips the map. */
  protected get frame(): Component {
    return this.ui.parent as Component;
  }

  protected override createChildren(): void {
    for (const [name, building] of Object.entries(this.buildings)) {
      const icon = new HomeMapIconRender();
      icon.skinName = this.ui.child(name) as Component;
      icon.data = building;
      this.icons.push(icon);
    }
    this.frame.on("scroll", this.onScroll, this);
  }

  override onShow(): void {
    this.addRed();
    this.onScroll();
    TimerManager.ins().doTimer(arrival, 1, this.fillRoad, this);
  }

  protected override onUIRemoved(): void {
    super.onUIRemoved();
    TimerManager.ins().removeAll(this);
    sendHome(this.strollers.splice(0));
  }

  private fillRoad(): void {
    this.strollers.push(...letHeroesStroll(this.ui, this.road));
  }

  addRed(): void {
    for (const [name, { red, open }] of Object.entries(this.buildings))
      RedMgr.register(red, this.ui.child(name), this, open);
  }

  /** Fits the map to the height. Buildings are scaled down less than the land, so that they are still easy to tap. */
  setSize(_width: number, height: number): void {
    const scale = height / this.ui.height;
    this.ui.setScale(scale);
    for (const { ui } of this.icons) ui.setScale(2 - scale);
    this.onScroll();
  }

  changeScroll(isOn = true): void {
    this.frame.scrollPane!.touchable = isOn;
  }

  private onScroll(): void {
    const { posX, maxX } = this.frame.scrollPane!;
    const share = maxX ? posX / maxX - 0.5 : 0;
    const { bg2, bg3 } = this;
    bg2.x = sway.bg2 * share;
    bg3.x = (bg2.width - bg3.width) / 2 + sway.bg3 * share;
  }
}
