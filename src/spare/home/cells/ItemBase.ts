/*
 * Fills an item icon by setting the pages of its component's controllers and the contents of a few
 * named children. The kind decides which table `setItemData` reads; the row found there is kept,
 * and `setType`, `setStar` and `showPiece` fall back on it later. Controllers and children that a
 * component lacks are skipped, so differently built components can share this code.
 */
import { ConfigType } from "#declarations/ConfigType.ts";
import { BagType, ItemUseType } from "#declarations/items.ts";
import type { TextField } from "#engine/text/TextField.ts";
import type { Component } from "#kit/Component.ts";
import type { Loader } from "#kit/Loader.ts";
import type { ProgressBar } from "#kit/ProgressBar.ts";
import { getConfigByDefId } from "#services/heroes/heroTables.ts";
import { getEquipConfig, getItemConfig, getPieceConfig } from "#services/items/itemTables.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { overLength } from "#shell/util/numberTexts.ts";
import type { EasyUI } from "#shell/windows/EasyUI.ts";

enum Kind {
  item = 1,
  hero,
  currency,
}

interface Parts {
  icon?: Loader;
  number?: TextField;
  numberDown?: TextField;
  numberOut?: TextField;
  progress?: ProgressBar;
}

/** An icon that is controlled only by the controllers of its component. */
export class ItemBase {
  id = 0;
  private row: any;
  private readonly parts: Parts;

  constructor(
    readonly ui: Component,
    private readonly owner: Pick<EasyUI, "setLoaderUrl">,
    private kind: Kind,
  ) {
    // Only direct children are found, by name and once, so a child added later is not seen.
    this.parts = Object.fromEntries(ui.children.map((child) => [child.name, child]));
  }

  // Switches

  setGou = this.switch("gou");
  setDark = this.switch("dark");
  isShowProgressBar = this.switch("progressBar");
  isShowPiece = this.switch("piece");
  isshowLock = this.switch("lock");
  isshowreddot = this.switch("red");
  isshowLight = this.switch("light");

  /**
   * The fields above call this before `parts` is set, so it may only return a function. The arrow
   * keeps `this`, so a switch can also be passed on as a callback.
   */
  private switch(controller: string) {
    return (isOn: boolean) => this.turnTo(controller, isOn ? 1 : 0);
  }

  /**
   * An undefined index becomes 0, the first page, so a missing star or camp resets its controller.
   */
  private turnTo(controller: string, index = 0): void {
    const found = this.ui.getController(controller);
    if (found) found.selectedIndex = Number(index);
  }

  setColor2(color: number): void {
    this.turnTo("color", color);
  }

  /** Without a camp, the one of the item's row is shown. */
  setType(camp?: number): void {
    // A camp of 0 also counts as missing. Without a row the controller goes to page 0.
    this.turnTo("type", camp || this.row?.race);
  }

  setStar(star?: number): void {
    this.turnTo("star", star || this.row?.star);
  }

  setStar2(star: number): void {
    this.turnTo("star", star);
  }

  // What is shown

  setItemType(kind: Kind): void {
    this.kind = kind;
  }

  /**
   * The kind has to be set before, since it selects both the table and the way the picture is
   * named.
   */
  setItemData(id: number, race?: number, star?: number): void {
    this.id = id;
    const row = (this.row = this.rowOf(id));
    this.setIcons2(
      this.kind === Kind.hero ? `hero${row?.head}` : this.kind === Kind.item ? row?.img : row?.icon,
    );
    this.turnTo("color", row?.color);
    if (this.kind === Kind.hero) {
      // A hero's own row is not used for these two; without an argument the controller keeps its
      // page.
      if (race) this.turnTo("type", race);
      if (star) this.turnTo("star", star);
      return;
    }
    const marks = this.kind === Kind.item ? marksOf(id) : undefined;
    if (this.kind === Kind.item) this.showPiece();
    // For currencies there are no marks, so both controllers go back to page 0.
    this.turnTo("star", marks?.star);
    this.turnTo("type", marks?.race);
  }

  private rowOf(id: number): any {
    if (this.kind === Kind.item) return getItemConfig(id);
    return this.kind === Kind.hero ? getConfigByDefId(id) : JsonTableMgr.getByKey(ConfigType.Resource, id);
  }

  showPiece(): void {
    this.isShowPiece(this.row?.bagtype === BagType.piece);
  }

  setGemData(number: number): void {
    this.setIcons2(`baoshi_${number}`);
  }

  setIcons2(name?: string): void {
    // No name gives an empty address instead of "undefined_png".
    this.setIconSrc2(name ? `${name}_png` : "");
  }

  setIconSrc2(address: string): void {
    if (this.parts.icon) this.owner.setLoaderUrl(this.parts.icon, address);
  }

  /** Shows any hero with a given star. For numbers above 100, the star is the rest. */
  setGlobalImg(race: number, signedStar: number): void {
    const star = Math.abs(signedStar);
    // 103 shows star 3 with the picture hero_6, while -4 shows star 4 with hero_4.
    const shown = star > 100 ? star - 100 : star;
    this.setIcons2(`hero_${star > 100 ? 6 : star}`);
    this.turnTo("type", race);
    this.turnTo("star", shown);
  }

  seticonGray(isEnabled: boolean): void {
    if (this.parts.icon) this.parts.icon.grayed = !isEnabled;
  }

  // Numbers

  setNumber(number: number, isDown = false): void {
    // Only the lower text is shortened; the other one shows the number in full.
    this.setNumber2(isDown ? overLength(number) : String(number), isDown);
  }

  setNumber2(text: string, isDown = false): void {
    const { number, numberDown } = this.parts;
    const shown = isDown ? numberDown : number;
    if (shown) shown.text = text;
    // The two texts exclude each other, so switching to one hides the other, whose old text
    // remains.
    if (number) number.visible = !isDown;
    if (numberDown) numberDown.visible = isDown;
  }

  setnumberOut(text: string): void {
    if (this.parts.numberOut) this.parts.numberOut.text = text;
  }

  setProgressInfo(value: number, max: number): void {
    // `max` is assigned before `value`, so the bar never gets a new value while it still has the
    // old maximum.
    if (this.parts.progress) Object.assign(this.parts.progress, { max, value });
  }

  clear(): void {
    // The kind is reset too. `setItemType` has to come before the next `setItemData`, or `rowOf`
    // would read the Resource table.
    Object.assign(this, { id: 0, kind: 0, row: undefined });
    const { number, numberDown, numberOut } = this.parts;
    for (const text of [number, numberDown, numberOut]) if (text) text.text = "";
    this.setIconSrc2("");
    for (const name of ["color", "gou", "type", "star", "dark", "progressBar", "piece", "lock"])
      this.turnTo(name);
  }

  clear2(): void {
    this.clear();
  }
}

/** The star and camp for an item, depending on its tab in the bag. */
function marksOf(id: number): { star?: number; race?: number } | undefined {
  const row = getItemConfig(id);
  switch (row?.bagtype) {
    case BagType.equip:
      // Equipment shows its quality as stars and has no camp.
      return { star: getEquipConfig(id)?.quality };
    case BagType.piece:
      return getPieceConfig(id);
    case BagType.bauble:
      // Baubles with this use take star and camp from the piece table; the others have only a
      // star.
      return row.usetype === ItemUseType.CARRIER_COMPOUND
        ? getPieceConfig(id)
        : { star: JsonTableMgr.getByKey(ConfigType.itemShipin, id)?.star };
  }
  return undefined;
}
