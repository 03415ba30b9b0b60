/*
 * Lets the player pick one thing from a box and, in the bag, how many boxes to open for it.
 * setWinData has to come before onLoad, which reads the item and count to choose between the hero
 * list and the item list. From then on, the selection and the layout go through the list getter,
 * which follows boxType. The step buttons change curNum within 1 and count, and onSure sends the
 * box, the chosen item and that number in one request.
 */
import type { ItemOptionalView as layout } from "#assets/ui/ItemTipsView/uses.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import type { ItemTipsSourceType } from "#declarations/items.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { hasHeroRoom } from "#home/tips/heroes.ts";
import type { List } from "#kit/List.ts";
import { net } from "#net/net.ts";
import { BagService } from "#services/items/BagService.ts";
import { getItemConfig } from "#services/items/itemTables.ts";
import type { ShowItem } from "#services/lookups/dropTexts.ts";
import { ItemMgr } from "#services/lookups/ItemMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { R } from "#shell/ui/R.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { listenToSteps } from "../widgets/listenToSteps.ts";
import { ItemOptionalHeroItemRender, ItemOptionalItemRender, smallCard } from "./optionalCells.ts";

/** The value of the column `dropType` for boxes with heroes. */
const heroBox = 4;

/** The highest number of heroes that are shown in full size. */
const mostLargeCards = 9;

// The height of what is below the choices, and of the gap above it
const [foot, sureHeight, countsHeight] = [26, 92, 80];

/**
 * A box from which one thing is chosen, for one or several boxes at once. Outside the bag it only shows the contents.
 */
export class ItemOptionalView extends windowOf<typeof layout>("ItemTipsView/ItemOptionalView", "DIALOG") {
  itemId = 0;
  count = 0;
  isBag = false;
  boxType: "items" | "heroes" = "items";
  /** How many boxes to open. */
  curNum = 1;

  override setWinData(itemId: number, count: number, sourceType?: ItemTipsSourceType): void {
    // Without a source type isBag becomes false, which hides the confirm button and the count
    // controls. The number starts again at 1 on each call.
    Object.assign(this, { itemId, count, isBag: Boolean(sourceType), curNum: 1 });
  }

  override onLoad(): void {
    const row = getItemConfig(this.itemId);
    const isHeroBox = JsonTableMgr.getByKey(ConfigType.drop, row?.extra ?? 0)?.dropType === heroBox;
    // Has to be set before showChoices, because the list getter depends on it.
    this.boxType = isHeroBox ? "heroes" : "items";
    this.frame.title.text = row?.name ?? "";
    this.titleLoader.url = row ? R.getItemIconURL(row.img) : "";
    this.itemText.text = row?.text ?? "";
    this.btnSure.title = lang(1166);
    this.btnSure.visible = this.isBag;
    this.showChoices(ItemMgr.getItemDataListByDrop(row?.extra ?? 0));
    this.showCounts();
    const { cutTenBtn, cutOneBtn, addOneBtn, addTenBtn } = this;
    listenToSteps(this, [cutTenBtn, cutOneBtn, addOneBtn, addTenBtn], (step) => this.change(step));
    this.addClickListener(this.btnSure, this.onSure);
  }

  private get list(): List {
    return this.boxType === "heroes" ? this.heroList : this.itemList;
  }

  private showChoices(entries: ShowItem[]): void {
    const { heroList, itemList, list } = this;
    // Up to 9 heroes are shown large in 3 columns; from 10 on, small cards in 4 columns with
    // negative gaps, so that their cells overlap.
    const isSmall = list === heroList && entries.length > mostLargeCards;
    // This flag is in the shared service, so it outlives the window and has to be set anew at each
    // opening.
    BagService.instance.isNeedBig = !isSmall;
    heroList.columns = isSmall ? 4 : 3;
    Object.assign(heroList.layout, isSmall ? { gapX: -25, gapY: -45 } : { gapX: 20, gapY: 30 });
    heroList.itemRenderer = ItemOptionalHeroItemRender;
    itemList.itemRenderer = ItemOptionalItemRender;
    for (const each of [heroList, itemList]) each.visible = each === list;
    // Nothing is selected at first, so change and onSure refuse until the player has picked
    // something.
    list.clearSelection();
    // The entries are copied, so hideTips is not set on the objects that ItemMgr returned.
    list.data = entries.map((entry) => ({ ...entry, hideTips: true }));
    this.fitList(isSmall ? smallCard.spare : 0);
  }

  /** Makes the list as high as the choices need, as far as there is room on the screen. */
  private fitList(spare: number): void {
    const { list, hollow, isBag, ui } = this;
    // Only the second and fourth numbers of the margin are taken, since just the height is worked
    // out here.
    const [, top, , bottom] = list.scrollPane!.margin;
    // For several boxes in the bag this is 26 + 80 + 92 = 198, for a single one 118, and outside
    // the bag 26.
    const below = foot + (this.isForSeveral ? countsHeight : 0) + (isBag ? sureHeight : 0);
    // On a stage 1280 high, with the list at 200 and 198 below it, 1280 - 40 - 200 - 198 leaves
    // 842 for the list.
    const room = MyGame.inst.stageHeight - 40 - list.y - below;
    // The spare height of small cards is taken off the content. Choices that need more than the
    // room get a list of just that height.
    hollow.height = list.height = Math.min(list.contentSize().height - spare + top + bottom, room);
    ui!.height = list.y + list.height + below;
    this.onResize();
  }

  // How many boxes

  private get isForSeveral(): boolean {
    return this.isBag && this.count > 1;
  }

  private showCounts(): void {
    this.pages.count = this.isForSeveral ? "many" : "one";
    // The number starts at 1, so it cannot go down yet. Ten more are offered only from 10 boxes
    // on.
    this.cutOneBtn.enabled = this.cutTenBtn.enabled = false;
    this.addOneBtn.enabled = true;
    this.addTenBtn.enabled = this.count > 9;
    this.numTxt.text = String(this.curNum);
  }

  private change(step: number): void {
    if (!this.chosen) return TipsViewSystem.show(lang(1171));
    const wanted = this.curNum + step;
    // Reaching a limit counts like passing it. With 25 boxes, 20 plus 10 gives 25 and turns off
    // both add buttons; 5 minus 10 gives 1 and turns off both cut buttons. A step that ends
    // between the limits turns all four on.
    const [isMost, isLeast] = [step > 0 && wanted >= this.count, step < 0 && wanted <= 1];
    this.curNum = isMost ? this.count : isLeast ? 1 : wanted;
    this.numTxt.text = String(this.curNum);
    this.addOneBtn.enabled = this.addTenBtn.enabled = !isMost;
    this.cutOneBtn.enabled = this.cutTenBtn.enabled = !isLeast;
    if (isMost) TipsViewSystem.show(lang(1170));
    if (isLeast) TipsViewSystem.show(lang(1169));
  }

  private get chosen(): ShowItem | undefined {
    return this.list.getDataAt(this.list.selectedIndex);
  }

  private onSure(): void {
    const { chosen, curNum } = this;
    if (!chosen) return TipsViewSystem.show(lang(1171));
    // Heroes need free places for the whole number of boxes. If there are too few, the window
    // stays open with the choice intact.
    if (this.boxType === "heroes" && !hasHeroRoom(curNum)) return;
    net.itemOptional(this.itemId, chosen.itemID, curNum);
    this.close();
  }
}

register("ItemOptionalView", ItemOptionalView);
