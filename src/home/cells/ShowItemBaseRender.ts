import { ShowItemType } from "#declarations/items.ts";
import type { FrameClip } from "#engine/FrameClip.ts";
import type { Component } from "#kit/Component.ts";
import type { Loader } from "#kit/Loader.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { getItemConfig } from "#services/items/itemTables.ts";
import { CardItemRender2 } from "./CardItemRender2.ts";
import { CellLight } from "./CellLight.ts";
import { FrameItemRender } from "./FrameItemRender.ts";
import { kindOf, type ShownItem, wayOf } from "./showItems.ts";

const usualMarks = ["ui://common/ui_dj_jiaobiao_di", "ui://common/ui_text_dj_jiaobiao_yueka"];

/** A cell for an entry of any kind: item, currency, hero, medal or blood weapon. */
export class ShowItemBaseRender<Item extends ShownItem = ShownItem> extends GListItemRender<
  Item | null | undefined
> {
  /** The render for the present kind of entry. It is kept until the kind changes. */
  render: GListItemRender | null = null;
  declare frame?: Component;
  declare markLoader1?: Loader;
  declare markLoader2?: Loader;
  /** The frame, which all renders of the cell share. */
  private frameRender: FrameItemRender | null = null;
  private readonly lights = new CellLight();

  /** The light around the cell, if there is one. */
  get light(): FrameClip | null {
    return this.lights.clip;
  }

  protected override dataChanged(): void {
    const { data } = this;
    if (data) {
      const [type, recordOf] = wayOf(data);
      this.renderAs(type).data = recordOf(data);
    } else if (this.render) this.render.data = null;
    this.isShowLight(data ? lightOf(data) : 0);
    this.showMarks(data?.isMark);
    this.ui.data = data;
  }

  private renderAs(type: new (component?: any) => GListItemRender): GListItemRender {
    if (this.render?.constructor === type) return this.render;
    this.render?.dispose();
    const { ui, frame } = this;
    if (frame && !this.frameRender) {
      this.frameRender = new FrameItemRender();
      this.frameRender.skinName = frame;
    }
    this.render = Object.assign(new type(ui), { frame: this.frameRender });
    this.render.skinName = ui;
    return this.render;
  }

  private showMarks(marks: readonly string[] = []): void {
    for (const [index, loader] of [this.markLoader1, this.markLoader2].entries()) {
      if (loader) loader.url = index < marks.length ? marks[index] || usualMarks[index] : "";
    }
  }

  /** Shows a light around the cell. Each number is a colour; 0 means no light. */
  isShowLight(effect = 0): void {
    this.lights.show(this.ui, effect);
  }

  getGray(isGray: boolean): void {
    this.ui.grayed = isGray;
  }

  setNoCountText(isVisible = false): void {
    const text = this.frame?.child("labelBottom");
    if (text) text.visible = isVisible;
  }

  setCountText(value: unknown, color?: number): void {
    this.frameRender?.setTop(String(value), "right", color);
  }

  setBottomCountText(value: unknown, color?: number): void {
    this.frameRender?.setBottom(String(value), "right", color);
  }

  /** Shows a hero of an older reward, where 2 is the kind for heroes. Other kinds are not changed. */
  setType2Data(
    id: number,
    type: number,
    star: number,
    camp: number,
    level = 0,
    skinID?: number,
    skinEffectiveTime?: number,
  ): void {
    if (type !== 2) return;
    const heroID = this.data?.itemID;
    const hero = { defId: id, id, heroID, star, camp, level, skinID, skinEffectiveTime };
    this.renderAs(CardItemRender2).data = hero;
  }

  override dispose(): void {
    super.dispose();
    this.isShowLight();
    this.render?.dispose();
    this.render = null;
  }
}

function lightOf({ type, itemID, effect }: ShownItem): number {
  const isItem = [ShowItemType.ItemType_1, ShowItemType.ItemType_2].includes(kindOf(type));
  return effect || (isItem && getItemConfig(itemID)?.effect) || 0;
}
