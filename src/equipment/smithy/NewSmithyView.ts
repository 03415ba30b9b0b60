/*
 * Lets the player pick a part, a piece and a number, and sends the request to compose them. Nearly
 * every change ends in `redraw`, which fetches the rows and the material again and sets the number
 * to the most that both material and gold allow. `setCount` then brings the number, the price and
 * the button into line. Composing a whole part at once takes another path: a plan is worked out
 * here and handed to a dialog that asks for confirmation.
 */
import type { NewSmithyView as layout } from "#assets/ui/Smithy/NewSmithyView.ts";
import { register } from "#declarations/classes.ts";
import { Color } from "#declarations/Color.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import type { TextField } from "#engine/text/TextField.ts";
import type { ResourceBarLayer } from "#home/bars/ResourceBarLayer.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MoneyCostLabel } from "#home/widgets/MoneyCostLabel.ts";
import type { ItemTap } from "#kit/List.ts";
import { onChild } from "#kit/renders/binding.ts";
import { net } from "#net/net.ts";
import { code } from "#schema/HP_proto.ts";
import { BagService } from "#services/items/BagService.ts";
import { getEquipConfig, getItemConfig } from "#services/items/itemTables.ts";
import { MoneyService } from "#services/money/MoneyService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { Shortage } from "#shell/ui/UIUtils.ts";
import { pageWindowOf } from "#shell/windows/fromLayout.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { planCompose } from "./recipes.ts";
import { CompositeItem, SelectedEquipItem } from "./smithyCells.ts";
import { type ComposeRow, SmithyService } from "./SmithyService.ts";

/**
 * The first argument of cardEquCompose for one kind of piece. SmithyAutoComposeView sends 2 there
 * for a whole part.
 */
const single = 1;
const composing = 0;

const goldOf = () => Number(MoneyService.instance.getMoneyValue(MoneyType.GOLD));

type Wrapped = "frame" | "frontItem" | "rearItem" | "cost";
/** Composes equipment. Three pieces and gold make the next better one. */
export class NewSmithyView extends pageWindowOf<typeof layout, Wrapped>("Smithy/NewSmithyView", "FULL") {
  frontItem = onChild(CompositeItem);
  rearItem = onChild(ShowItemRender);
  cost = onChild(MoneyCostLabel);
  private rows: ComposeRow[] = [];
  /**
   * An index into `rows`, not an item id. It survives a redraw, so it may then point to another
   * piece, or to none if the list has become shorter.
   */
  private chosen = 0;
  /** How many pieces the player wants to make, and for how many the materials are enough. */
  private _count = 0;
  /**
   * The limit set by the material alone. Gold is left out, so addBtn can go beyond what the player
   * can pay.
   */
  private _maxCount = 0;

  /**
   * The controller counts from 0 and the parts from 1.
   */
  private get part(): number {
    return this.ui.getController("index").selectedIndex + 1;
  }

  private get row(): ComposeRow | undefined {
    return this.rows[this.chosen];
  }

  override onInit(): void {
    super.onInit();
    this.propList.itemRenderer = SelectedEquipItem;
    // The old index means nothing in another part's list, so the choice goes back to the first
    // row.
    this.ui.getController("index").on("changed", () => this.choose(0), this);
  }

  override onLoad(): void {
    for (const event of [code.PUSH_ITEM_UPDATE, GameEvent.updateItems]) this.on(event, this.redraw);
    this.on(GameEvent.resourceResult, this.onMoney);
    this.onDisplayEvent(this.propList, "itemTap", ({ data }: EngineEvent<ItemTap>) =>
      this.choose(data.index),
    );
    this.addClickListener(this.reduceBtn, () => this.setCount(Math.max(0, this._count - 1)));
    this.addClickListener(this.addBtn, () => this.setCount(Math.min(this._maxCount, this._count + 1)));
    this.addClickListener(this.levelUpBtn, this.compose);
    this.addClickListener(this.btnAuto, this.composeAll);
    this.redraw();
  }

  override onShow(): void {
    SmithyService.ins().updateSmithyRed();
    const bar = MyGame.inst.resourceBarLayer as ResourceBarLayer;
    bar.showResources(WindowType.NewSmithyView, [MoneyType.GOLD]);
  }

  override addRed(): void {
    this.setTabData(composing, { redot: "V_SMITHY_COMMPONENT" });
    const buttons = [this.weaponBtn, this.ringBtn, this.helmetBtn, this.armorBtn];
    // The position gives the name of the red dot: weaponBtn has number 1 and armorBtn number 4, so
    // the order of the buttons matters.
    for (const [index, button] of buttons.entries())
      RedMgr.register(`V_SMITHY_COMMPONENT_${index + 1}`, button, this);
  }

  override onPageSelected(): void {
    this.redraw();
  }

  private choose(index: number): void {
    this.chosen = index;
    this.redraw();
  }

  private redraw(): void {
    const service = SmithyService.ins();
    service.smithyBreakType = this.pageIndex;
    this.rows = service.getEquipArrayByType(this.part);
    const { row } = this;
    // Marks the chosen row before the list gets the rows below.
    if (row) row.select = 1;
    service.selectedEquipConfig = (row && getEquipConfig(row.itemID)) ?? null;
    this.propList.data = this.rows;
    // Without a row this asks for undefined. The result is read without a check, so the service
    // must return an object even then.
    const material = service.getEquipCompositeById(row?.itemID);
    this.frontItem.data = material;
    this.rearItem.data = row ?? null;
    showName(this.frontTxt, material.itemID);
    showName(this.rearTxt, row?.itemID);
    // With 10 pieces of material and needNum 3, the limit is 3. If the gold pays for just 2, the
    // number starts at 2, but the player can still raise it to 3.
    this._maxCount = row ? Math.floor((material.count ?? 0) / row.needNum) : 0;
    this.setCount(row ? Math.min(this._maxCount, Math.floor(goldOf() / row.needGold)) : 0);
  }

  /** The player may have got gold in the meantime. The selected number stays. */
  private onMoney(): void {
    // A redraw would set the number to the highest possible one again. At 0 there is no selection
    // to lose, and the new gold may make composing possible.
    if (!this._count) this.redraw();
  }

  private setCount(count: number): void {
    // Must come first, because `price` below multiplies by this field.
    this._count = count;
    this.countText.text = String(count);
    this.cost.setItemData([0, MoneyType.GOLD, this.price]);
    this.levelUpBtn.enabled = count > 0;
    this.levelUpBtn.grayed = !count;
  }

  private get price(): number {
    return (this.row?.needGold ?? 0) * this._count;
  }

  private compose(): void {
    const { row, _count: count } = this;
    if (!row || !count) return TipsViewSystem.show(lang(95));
    // Needed although redraw already looked at the gold, since addBtn is limited by the material
    // alone.
    if (!BagService.instance.checkEnough(MoneyType.GOLD, this.price, true, Shortage.warn)) return;
    net.cardEquCompose(single, row.itemID, 0, count, this.onComposed, this);
  }

  private onComposed(): void {
    // The answer can arrive after the view has left the display, when there is nothing to redraw.
    if (!this.stage) return;
    this.redraw();
    this.ui?.getTransition("made")?.play();
  }

  private composeAll(): void {
    const { part } = this;
    const { map, cost } = planCompose(BagService.instance.getEquipCountMapByPart(part), goldOf());
    // A cost of 0 means that the plan contains nothing to compose, so the dialog isn't opened.
    if (!cost) return TipsViewSystem.show("不满足合成条件");
    openScreen(WindowType.SmithyAutoComposeView, { map, cost, part });
  }
}
register("NewSmithyView", NewSmithyView);

/**
 * Item colours in the table start at 1 and getColoryByType is given one less, so 5 becomes 4. An
 * unknown item gets an empty name and type 0.
 */
function showName(label: TextField, id = 0): void {
  const row = getItemConfig(id);
  label.text = row?.name ?? "";
  label.color = Color.getColoryByType((row?.color ?? 1) - 1);
}
