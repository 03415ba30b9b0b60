/*
 * Lets the player put medals into five places for refining and, on a second page, pick an older
 * medal and see the price of its exchange. The two selections, chosen and selectedUID, are the
 * state of the window, and the kind, the price and the chance are derived from them on each read.
 * Actions change the selection and redraw, or send a request through NewMedalService. Events from
 * the server lead back to the same drawing methods, which also drop medals that are gone.
 */
import type { RefineSlot, SmithyRefineView as layout } from "#assets/ui/Smithy/SmithyRefineView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { MedalPosType, QualityType } from "#declarations/items.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import type { ResourceBarLayer } from "#home/bars/ResourceBarLayer.ts";
import { MedalItemRender } from "#home/cells/MedalItemRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import { MoneyCostLabel } from "#home/widgets/MoneyCostLabel.ts";
import type { View } from "#kit/layout/layout.ts";
import type { ItemTap } from "#kit/List.ts";
import { onChild } from "#kit/renders/binding.ts";
import { code } from "#schema/HP_proto.ts";
import { BagService } from "#services/items/BagService.ts";
import { readDropText } from "#services/lookups/dropTexts.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { R } from "#shell/ui/R.ts";
import { Shortage } from "#shell/ui/UIUtils.ts";
import { pageWindowOf } from "#shell/windows/fromLayout.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { MedalConfig, MedalService } from "../medals/MedalService.ts";
import { MedalPart, NewMedalService } from "../medals/NewMedalService.ts";
import { giftValue, SmithyService } from "./SmithyService.ts";

/**
 * The values are the positions of the tabs. They are compared with pageIndex and passed to
 * setTabData and setTableVisible, so the order must match the layout.
 */
enum Page {
  refine,
  exchange,
}

const fewest = 2;
/**
 * The id of the item that the resource bar shows next to gold on the page for refining.
 */
const stones = 20_031;
const helpOfRefining = 14;
/** The price of an exchange in gold bars. */
const usualPrice = 1000;
/**
 * Stands in for the price when the table has no row for the selection, for example when nothing is
 * selected. Its count of 0 lets refine get past the check of the price, so the player is told that
 * two medals are needed.
 */
const free = { type: 0, itemID: MoneyType.GOLD, count: 0 };

/** Makes a better medal from two to five of the same kind. It may fail. */
export class SmithyRefineView extends pageWindowOf<typeof layout, "cost" | "cost0">(
  "Smithy/SmithyRefineView",
  "FULL",
) {
  cost = onChild(MoneyCostLabel);
  cost0 = onChild(MoneyCostLabel);
  /** The ids of the selected medals, by their places. */
  private readonly chosen: (string | undefined)[] = Array(5).fill(undefined);
  /** The id of the older medal that is selected for an exchange, or 0. */
  private selectedUID = 0;

  private get slots(): View<typeof RefineSlot>[] {
    return [this.itemRefine0, this.itemRefine1, this.itemRefine2, this.itemRefine3, this.itemRefine4];
  }

  private get selectedIds(): string[] {
    // filter returns a new array without the gaps. Callers may sort it without moving medals
    // between the places, but its indexes are not those of the places.
    return this.chosen.filter((id) => id !== undefined);
  }

  /** The kind of the selected medals, or 0 if there are none. */
  private get selectedType(): number {
    // The first filled place decides the kind. An empty selection looks up an empty id, finds no
    // medal and ends in 0.
    const medal = NewMedalService.instance.getMedalsDataById(this.selectedIds[0] ?? "");
    return (medal && NewMedalService.instance.kindOf(medal)) ?? 0;
  }

  override onInit(): void {
    super.onInit();
    this.barExp.max = giftValue;
    this.giftBtn.icon = "item_1009_png";
    this.listProp.itemRenderer = MedalItemRender;
  }

  override onLoad(): void {
    // The places are emptied before the first refresh, so no selection is carried over from an
    // earlier load.
    this.chosen.fill(undefined);
    const { LOGINED, MedalUpdate, MedalListUpdate, MedalRefineExpUpdate } = GameEvent;
    for (const event of [code.RUNE_COMPOUND_C, code.RUNE_EXCHANGE_C, LOGINED]) this.on(event, this.refresh);
    for (const event of [MedalUpdate, MedalListUpdate]) this.on(event, this.showMedals);
    this.on(MedalRefineExpUpdate, this.showValue);
    for (const [index, slot] of this.slots.entries()) this.addClickListener(slot, () => this.choose(index));
    this.addClickListener(this.allRefineBtn, this.chooseAll);
    this.addClickListener(this.refineBtn, this.refine);
    this.addClickListener(this.giftBtn, this.takeGift);
    this.onDisplayEvent(this.listProp, "itemTap", ({ data }: EngineEvent<ItemTap>) =>
      this.chooseOlder(data.data.uniqueid),
    );
    // A tap on the selected older medal sets the selection to 0, which puts the medal back into
    // the list.
    this.addClickListener(this.itemExchangeItem, () => this.chooseOlder(0));
    this.addClickListener(this.helpBtn, () => openScreen(WindowType.HelpTipsView, helpOfRefining));
    this.refresh();
    // The tab for exchanges is only shown to players with older medals.
    this.frame.setTableVisible(
      Page.exchange,
      MedalService.instance.getMedals(MedalPosType.backpack).length > 0,
    );
  }

  override onShow(): void {
    SmithyService.ins().updateRefineRed();
    // Called by hand so that the resource bar and the selection are also set up when the window
    // appears, and not only when the player changes the tab.
    this.onPageSelected();
  }

  override addRed(): void {
    // SmithyService.updateRefineRed sets both dots. The first is on when the experience reaches
    // giftValue, the second when some kind has mostTogether medals that are not worn and the price
    // of refining them is covered.
    this.setTabData(Page.refine, { redot: "V_REFINE_1" });
    RedMgr.register("V_REFINE_2", this.allRefineBtn, this);
  }

  override onPageSelected(): void {
    const bar = MyGame.inst.resourceBarLayer as ResourceBarLayer;
    bar.showResources(WindowType.SmithyRefineView, [
      MoneyType.GOLD,
      this.pageIndex === Page.exchange ? MoneyType.DIADOM : stones,
    ]);
    // Must come before refresh, because showOlderMedals reads it. The medals chosen for refining
    // survive a change of the tab.
    this.selectedUID = 0;
    this.refresh();
  }

  // What is shown

  private refresh(): void {
    this.showValue();
    this.showMedals();
  }

  private showValue(): void {
    const value = NewMedalService.instance.getRefineExp();
    this.barExp.value = value;
    this.mc.visible = value >= giftValue;
  }

  /** Shows the selected medals. Medals that no longer exist are removed from the selection. */
  private showMedals(): void {
    const service = NewMedalService.instance;
    // This loop must run before terms is read. The kind and the number come from chosen, so a
    // medal that is gone would still count towards the price and the chance.
    for (const [index, slot] of this.slots.entries()) {
      const medal = service.getMedalsDataById(this.chosen[index] ?? "");
      if (!medal) this.chosen[index] = undefined;
      slot.icon = medal ? (R.getMedalIconURL(service.getMedalResourceId(medal)) ?? "") : "";
      slot.getController("cFull").page = medal ? "yes" : "no";
    }
    const { price, chance } = this.terms;
    this.cost.setItemData([price.type, price.itemID, price.count]);
    this.chanceTxt.text = chance === undefined ? "" : `精炼成功几率：${chance}%`;
    // The hint takes the place of the chance while the table has no row for the selection.
    this.hintTxt.visible = chance === undefined;
    if (this.pageIndex === Page.exchange) this.showOlderMedals();
  }

  /**
   * Looks up the price and the chance by the kind and the number of the selected medals.
   * showMedals and refine both use it, so the price that is checked is derived in the same way as
   * the one shown. Only the first entry of the cost is used.
   */
  private get terms() {
    const row = NewMedalService.instance.getCompoundDataByTypeAndNum(
      this.selectedType,
      this.selectedIds.length,
    );
    return { price: readDropText(row?.cost)[0] ?? free, chance: row?.pro };
  }

  private showOlderMedals(): void {
    const service = MedalService.instance;
    const medals = service.getMedals(MedalPosType.backpack).filter(({ uniqueid, data }) => {
      // A medal without a row in the table counts as color 0 and so drops out of the list.
      const { color = 0 } = MedalConfig.getMedalConfig(data.id) ?? {};
      return color >= QualityType.red && uniqueid !== this.selectedUID;
    });
    this.listProp.data = medals.map(({ uniqueid, data }) => ({ uniqueid, itemID: data.id }));
    this.empty.visible = !medals.length;
    // The selected medal was left out of the list above and is shown in its own place instead.
    const chosen = service.getMedal(this.selectedUID)?.data;
    this.itemExchangeItem.icon = R.getMeadlRandomIconURL(chosen?.id) ?? "";
    this.itemExchangeItem.getController("cFull").page = chosen ? "yes" : "no";
    this.exchangeTxt.text = MedalConfig.getMedalConfig(chosen?.id)?.name ?? "选择要兑换的勋章";
    const { switch_diamond: price = usualPrice } = JsonTableMgr.getByKey(ConfigType.medalCom, 1) ?? {};
    this.cost0.setItemData([0, MoneyType.DIADOM, price]);
  }

  private chooseOlder(medal: number): void {
    this.selectedUID = medal;
    this.showOlderMedals();
  }

  // What the player can do

  private choose(index: number): void {
    // With nothing selected the kind is 0, which does not narrow the list to one kind. Once a
    // medal is selected, only its kind is offered. Medals that already have a place are left out,
    // including the one in the tapped place.
    const medals = NewMedalService.instance.getMedalsByPartAndDefId(MedalPart.free, this.selectedType);
    const list = medals.map(({ id }) => id).filter((id) => !this.chosen.includes(id));
    // If the selection closes with an empty array, id is undefined and put empties the place.
    openScreen(WindowType.MedalSelectView, { list, onClose: ([id]: string[]) => this.put(index, id) });
  }

  private put(index: number, id: string | undefined): void {
    this.chosen[index] = id;
    // The window may have left the screen while the other one was open. The choice is stored
    // anyway, but nothing is drawn.
    if (this.stage) this.showMedals();
  }

  private chooseAll(): void {
    const { selectedIds } = this;
    const best = NewMedalService.instance.getAutoComposeMedalIds(selectedIds) ?? [];
    if (best.length < fewest) return TipsViewSystem.show("不满足一键放入条件");
    // Both lists are sorted because only the set of medals matters, not their places. With 1 and 3
    // selected and 1, 2 and 3 as the best, "1,3" differs from "1,2,3" and the places are filled
    // again.
    best.sort();
    if (String(best) === String(selectedIds.sort())) {
      return TipsViewSystem.show("已经放入满足条件的最优结果");
    }
    // Goes through all five places. Those beyond the end of best get undefined, which clears
    // medals left from the old selection.
    for (const index of this.chosen.keys()) this.chosen[index] = best[index];
    this.showMedals();
  }

  private refine(): void {
    const { price } = this.terms;
    if (!BagService.instance.checkEnough(price.itemID, price.count, true, Shortage.tell)) return;
    const { selectedIds } = this;
    if (selectedIds.length < fewest) TipsViewSystem.show("至少需要2个勋章才能开始精炼");
    else NewMedalService.instance.refine(selectedIds);
  }

  private takeGift(): void {
    if (NewMedalService.instance.getRefineExp() >= giftValue) NewMedalService.instance.refineGift();
    else TipsViewSystem.show("锻炼值不足");
  }
}
register("SmithyRefineView", SmithyRefineView);
