import type { ItemFrame as layout } from "#assets/ui/common/cells.ts";
import { QualityType } from "#declarations/items.ts";
import type { TextField } from "#engine/text/TextField.ts";
import type { Loader } from "#kit/Loader.ts";
import { packages } from "#kit/packages.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { R } from "#shell/ui/R.ts";
import { CellLight } from "./CellLight.ts";

type Text = string | number | null | undefined;
type Address = string | null | undefined;
type Align = TextField["align"];

export interface FrameItem {
  star?: number;
  /** The quality, counted from 0. */
  color?: number;
  icon?: Address;
  top?: Text;
  topAlign?: Align;
  bottom?: Text;
  /** The pictures in the upper corners. */
  left?: Address;
  right?: Address;
  isGray?: boolean | number;
  /** The light around the frame. */
  effectID?: number;
}

/**
 * The framed picture that all cells contain: quality, stars, captions, and signs in its corners. Unchanged parts are
 * not set again.
 */
export class FrameItemRender extends cellOf<typeof layout, FrameItem | null | undefined>() {
  private readonly light = new CellLight();

  protected override dataChanged(): void {
    const data = this.data ?? {};
    this.setStar(data.star);
    this.setQuality(data.color);
    this.setIcon(data.icon);
    this.setTop(data.top, data.topAlign);
    this.setBottom(data.bottom);
    this.setLeft(data.left);
    this.setRight(data.right);
    this.setGray(data.isGray);
    this.setEffect(data.effectID);
  }

  /** Above ten stars, a single star shows the number above ten. */
  setStar(count?: number): void {
    this.imgStar.url = count ? R.getStarIconURL(count) : "";
    this.lblStar.text = count && count > 10 ? String(count - 10) : "";
    this.turnTo("stars", count ? 1 : 0);
  }

  /** An unknown quality has a grey background. */
  setQuality(quality?: number): void {
    this.color.url = R.getItemQualityURL(quality!);
    if (this.rim) this.rim.texture = packages.texture(`common/rim_${QualityType[quality!] ?? "gray"}`);
  }

  setGray(isGray?: boolean | number): void {
    this.icon.grayed = Boolean(isGray);
  }

  setIcon(address: Address): void {
    show(this.icon, address);
    this.turnTo("picture", isPortrait(address) ? 1 : 0);
  }

  setTop(text: Text, align?: Align, color?: number): void {
    write(this.labelTop, text, align, color);
  }

  setBottom(text: Text, align?: Align, color?: number): void {
    write(this.labelBottom, text, align, color);
  }

  setLeft(address: Address): void {
    show(this.iconLeft, address);
  }

  setRight(address: Address): void {
    show(this.iconRight, address);
  }

  setIconAndStarVisible(isVisible: boolean): void {
    for (const child of [this.iconLeft, this.imgStar, this.lblStar]) child.visible = isVisible;
  }

  setEffect(number?: number): void {
    this.light.show(this.ui, number);
  }

  private turnTo(controller: string, index: number): void {
    const found = this.ui.getController(controller);
    if (found) found.selectedIndex = index;
  }

  override dispose(): void {
    this.setEffect();
    super.dispose();
  }
}

/** The addresses are put together from tables. One that was made from a missing value shows nothing. */
function show(loader: Loader, address: Address): void {
  loader.url = !address || /^(undefined|null)?_png$/.test(address) ? "" : address;
}

const isPortrait = (address: Address) => /^hero_?\d/.test(address ?? "");

function write(label: TextField, text: Text, align: Align = "right", color = 0xffffff): void {
  label.text = String(text ?? "");
  label.align = align;
  label.color = color;
}
