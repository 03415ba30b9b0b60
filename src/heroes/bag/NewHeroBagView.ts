/*
 * Shows four tabs in one window and refreshes them through flags. Taps, camp changes and events
 * mark items, count, cells or top, and commitProperties turns the marks into work. Heroes and
 * handbook share heroList, while pieces and skins have lists of their own. HeroBagService supplies
 * heroes, entries and dots; heroGroups keeps what was last shown and is handed to the detail
 * window. The camp filter and renderers are set up in onInit, and showTab, called at the end of
 * onLoad, depends on them.
 */
import type { NewHeroBagView as layout } from "#assets/ui/NewHeroBagView/NewHeroBagView.ts";
import { register } from "#declarations/classes.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { ItemTipsSourceType, ItemUseType } from "#declarations/items.ts";
import { ModuleId } from "#declarations/ModuleId.ts";
import { MoneyType } from "#declarations/MoneyType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { lockUntilOpen } from "#home/widgets/lockUntilOpen.ts";
import { TipsViewSystem } from "#home/notices/TipsViewSystem.ts";
import type { Button } from "#kit/Button.ts";
import type { ItemTap } from "#kit/List.ts";
import { net } from "#net/net.ts";
import { code } from "#schema/HP_proto.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { BagData } from "#services/items/BagData.ts";
import { BagService } from "#services/items/BagService.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { lang } from "#shell/start/lang.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { saveUnseen } from "#shell/util/unseen.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { HeroSkinItemRender, type SkinRow } from "../skins/HeroSkinItemRender.ts";
import { HeroSkinService } from "../skins/HeroSkinService.ts";
import { CampFilter } from "./CampFilter.ts";
import { type BookEntry, HeroBagService } from "./HeroBagService.ts";
import { type HeroListItem, HeroListItemRender } from "./HeroListItemRender.ts";
import { type Piece, PieceListItemRender } from "./PieceListItemRender.ts";
import { placesAtOnce, roomPrice } from "./roomPrice.ts";

/**
 * The values serve as indexes into tabs, as pages of the "type" controller, as offsets for the tab
 * titles and as the window's opening data, so their order must match all of these.
 */
enum Tab {
  heroes,
  pieces,
  handbook,
  skins,
}

/** The large cells, and the small ones that fit more heroes on the screen. */
const grids = {
  large: { columns: 3, gapX: 25, gapY: 10 },
  small: { columns: 4, gapX: -20, gapY: -45 },
};

/** The activity that gives skins. */
const skinGifts = 121;

/** The window with the player's heroes, the pieces of heroes, the handbook and the skins. */
export class NewHeroBagView extends windowOf<typeof layout>("NewHeroBagView/NewHeroBagView", "SCREEN", {
  packages: ["HeroSkin"],
}) {
  override destoryType = 1;
  private _curTabIndex = Tab.heroes;
  private camps!: CampFilter;
  /** The entries that the list of the present tab shows. */
  private heroGroups: readonly (HeroListItem | Piece)[] = [];
  /**
   * Built on the first visit to the skins tab and then kept, so the rows hold their places on
   * later refreshes.
   */
  private skins?: SkinRow[];

  private get tabs(): readonly Button[] {
    return [this.tab1, this.tab2, this.tab3, this.tab4];
  }

  override onInit(): void {
    super.onInit();
    this.heroList.itemRenderer = HeroListItemRender;
    this.pieceList.itemRenderer = PieceListItemRender;
    this.heroSkinList.itemRenderer = HeroSkinItemRender;
    this.camps = new CampFilter(this.campList, () => this.onCamp());
    this.btnSmall.title = lang(991);
    for (const [index, tab] of this.tabs.entries()) tab.title = lang(1205 + index);
    lockUntilOpen(this.tab4, ModuleId.HERO_SKIN);
  }

  override onLoad(): void {
    for (const [index, tab] of this.tabs.entries()) this.addClickListener(tab, () => this.onTab(index));
    this.addClickListener(this.addBtn, this.onClick);
    this.addClickListener(this.btnSmall, () => this.on_small(this.btnSmall.selected));
    this.addClickListener(this.editTeamBtn, this.onClickTeam);
    this.addClickListener(this.skinGiftBtn, () => openScreen("ActivityTimeMainView", skinGifts));
    this.addClickListener(this.milestoneBtn, () => openScreen(WindowType.HeroSkinMilestoneView, skinGifts));
    this.addClickListener(this.nothing.btnGoto, () => openScreen(WindowType.RecruitmentMainView));
    this.onDisplayEvent(this.heroList, "itemTap", this.onHero);
    this.onDisplayEvent(this.pieceList, "itemTap", this.onPiece);
    this.onDisplayEvent(this.heroSkinList, "itemTap", this.onClickSkinList);
    this.hear();
    this.tab3.visible = OpenService.instance.checkOpen(ModuleId.HERO_BOOK);
    // Runs after the visibility of the handbook tab is set, because it counts only visible tabs.
    this.closeRanks();
    this.showTab(Number(this.data ?? Tab.heroes));
  }

  /** Moves the visible tabs together, so that a hidden one leaves no gap. */
  private closeRanks(): void {
    const [first, second] = this.tabs;
    // The distance comes from the first two tabs, which keep their places. With tabs at 10, 130,
    // 250 and 370 and the third hidden, the fourth moves to 10 + 2 * 120 = 250.
    const pitch = second!.x - first!.x;
    const shown = this.tabs.filter(({ visible }) => visible);
    for (const [place, tab] of shown.entries()) tab.x = first!.x + place * pitch;
  }

  private hear(): void {
    // Only sets a mark; commitProperties then fetches and sorts the list again.
    const refill = () => this.invalidateProperties("items");
    const { heroLvUp, HERO_SKIN_INFO, CARD_UPDATE, updateItems, rechargeDataResult } = GameEvent;
    const { CARD_STAR_UP_C, PUSH_ITEM_UPDATE, CARD_AWARAD_S, PUSH_PLAYER_ATTR_CHANGE, CARD_INFO_SYNC_S } =
      code;
    for (const event of [heroLvUp, HERO_SKIN_INFO, CARD_UPDATE, updateItems]) this.on(event, refill);
    for (const event of [CARD_STAR_UP_C, PUSH_ITEM_UPDATE, CARD_AWARAD_S, CARD_INFO_SYNC_S])
      this.on(event, refill);
    // These can change the room for heroes, so only the counter is rewritten and the lists stay as
    // they are.
    for (const event of [PUSH_PLAYER_ATTR_CHANGE, rechargeDataResult])
      this.on(event, () => this.invalidateProperties("count"));
    // Bonds and dots change how a cell looks, not which heroes are listed, so redrawing the cells
    // is enough.
    for (const event of [GameEvent.HERO_YOKE_LIGHT, GameEvent.heroRedUpdate])
      this.on(event, () => this.invalidateProperties("cells"));
  }

  override addRed(): void {
    // These keys must match the ones HeroBagService passes to RedMgr.updateValue, or a tab's dot
    // won't follow its checks.
    RedMgr.register("V_HERO_BAG", this.tab1, this);
    RedMgr.register("V_HERO_PIECE", this.tab2, this);
    RedMgr.register("V_HERO_HERO_ICON", this.tab3, this);
    RedMgr.register("V_HERO_SKIN", this.tab4, this);
  }

  override onHide(): void {
    // isSmall lives in HeroBagService and HeroListItemRender reads it wherever it is used, so
    // leaving it on would shrink cards in other lists too.
    this.btnSmall.selected = false;
    this.on_small(false);
  }

  // Tabs and camps

  private onTab(tab: Tab): void {
    // Returns before showTab, so a tap on the closed skins tab changes nothing in the window.
    if (tab === Tab.skins && !OpenService.instance.checkOpen(ModuleId.HERO_SKIN, true)) return;
    this.showTab(tab);
  }

  private showTab(tab: Tab): void {
    this._curTabIndex = tab;
    for (const [index, button] of this.tabs.entries()) button.selected = index === tab;
    this.ui.getController("type").selectedIndex = tab;
    this.camps.always = tab === Tab.handbook;
    // The handbook starts at camp 1, the other tabs at camp 0, which stands for all camps.
    this.camps.select(tab === Tab.handbook ? 1 : 0);
    // Called directly because the lists must be refilled even if the camp number stays the same,
    // as between heroes and pieces.
    this.onCamp();
  }

  private onCamp(): void {
    // Camp 0 takes text 9001 and camp 3 takes 9004.
    this.campTxt.text = lang(9001 + this.camps.camp);
    this.invalidateProperties("items");
    this.invalidateProperties("top");
  }

  // What is shown

  protected override commitProperties(flags: Record<string, unknown>): void {
    if (flags.items) this.setHeroGroupInfo();
    if (flags.items || flags.count) this.updateGrid();
    if (flags.cells) this.heroList.invalidateData();
    // Scrolling comes after the lists have their new data, so a new tab or camp starts at the top.
    // Refills caused by events don't set this mark and leave the position alone.
    if (flags.top) for (const list of [this.heroList, this.pieceList]) list.scrollPane?.scrollTo(0, 0);
    // Runs on every commit, whatever the marks, so the camp dots follow both a change of tab and a
    // taken reward.
    this.refreshHeroCampRed();
  }

  private updateGrid(): void {
    // Despite its name, the text shows owned heroes against the limit: 48 heroes with room for 100
    // give "48/100".
    this.freeCount.text = `${NewCardService.instance.getCardsLength()}/${HeroBagService.inst.GetGridNum()}`;
  }

  private setHeroGroupInfo(): void {
    const { camp } = this.camps;
    // Skins have their own list and ignore the camp, so heroGroups and the empty notice below
    // aren't touched for them.
    if (this._curTabIndex === Tab.skins) return this.updateHeroSkin();
    const service = HeroBagService.inst;
    if (this._curTabIndex === Tab.pieces) {
      this.heroGroups = this.pieceList.data = piecesOf(camp);
    } else {
      const isBook = this._curTabIndex === Tab.handbook;
      // Two calls with literal arguments, because each overload accepts just 0 or just 1 and a
      // value of type 0 | 1 fits neither.
      this.heroGroups = isBook
        ? service.GetHeroGroupInfoByIndex(camp, 1)
        : service.GetHeroGroupInfoByIndex(camp, 0);
      this.heroList.data = this.heroGroups;
    }
    this.nothing.visible = !this.heroGroups.length;
    // Camp 0 covers the whole bag, so its message speaks of having no pieces at all.
    const noPieces = camp ? "这个阵营还没有英雄碎片" : "还没有英雄碎片，去招募碰碰运气吧";
    this.nothing.title = this._curTabIndex === Tab.pieces ? noPieces : "这个阵营还在等第一位英雄";
    this.nothing.btnGoto.title = "前往招募";
  }

  private updateHeroSkin(): void {
    const service = HeroSkinService.instance;
    // Active skins come first, then lower ids: with only 3 active, the ids 1, 2, 3 become 3, 1, 2.
    // The copy keeps the sort, which works in place, off the array that getList returned.
    this.skins ??= [...(JsonTableMgr.getList(ConfigType.Skin) ?? [])].sort(
      (a, b) => Number(service.checkIsActive(b.id)) - Number(service.checkIsActive(a.id)) || a.id - b.id,
    );
    this.milestoneDes.setVar("count", `${service.getHeroSkinPerpCount()}/${this.skins.length}`);
    const left = serviceNamed("ActivityService").getActivityLeftTime(skinGifts);
    this.skinGiftBtn.visible = left > 0;
    // Another tab may have left the notice visible, and setHeroGroupInfo returns before its own
    // update of it.
    this.nothing.visible = false;
    this.heroSkinList.data = this.skins;
  }

  private refreshHeroCampRed(): void {
    const isBook = this._curTabIndex === Tab.handbook;
    // The handbook's record holds a 1 for each camp with a reward waiting; the other tabs pass an
    // empty one that names no camp.
    this.camps.mark(isBook ? HeroBagService.inst.checkColHeroIconRed() : {});
  }

  private on_small(isSmall: boolean): void {
    // Set before the cells are invalidated, since they read it while redrawing.
    HeroBagService.inst.isSmall = isSmall;
    Object.assign(this.heroList.layout, grids[isSmall ? "small" : "large"]);
    this.heroList.invalidateData();
  }

  // Taps

  private onHero({ data }: EngineEvent<ItemTap>): void {
    const item = data.data as HeroListItem & BookEntry & { type?: number };
    // Cards of type 0 aren't heroes and have no details. Handbook entries carry no type, and the
    // strict comparison lets their undefined pass.
    if (item.type === 0) return;
    const isBook = this._curTabIndex === Tab.handbook;
    // While a reward waits, a tap claims it instead of opening the details. Once the id is in
    // cardsGetAwardIds, the next tap opens them.
    if (isBook && HeroBagService.inst.checkHeroIconRewardByHeroID(item.colId)) {
      net.activeHeroId(item.colId);
      return;
    }
    const { defId, id, colId } = item;
    const shown = isBook ? { id: "", isBag: false } : { id, isBag: true };
    openScreen(WindowType.NewHeroDetailView, {
      defId,
      colId,
      cards: this.heroGroups,
      isHeroYoke: !isBook,
      ...shown,
    });
  }

  private onPiece({ data }: EngineEvent<ItemTap>): void {
    const { itemID, count } = data.data as Piece;
    openScreen(WindowType.ItemTipsView, itemID, count, ItemTipsSourceType.bag);
  }

  private onClickSkinList({ data }: EngineEvent<ItemTap>): void {
    const { id: skinId } = data.data as SkinRow;
    openScreen(WindowType.HeroSkinPreviewView, { skinId });
    const { heroSkinIsNew } = HeroSkinService.instance;
    // The dot goes out only when the new skin itself is tapped; previews of other skins leave it
    // on.
    if (skinId !== heroSkinIsNew.skinId) return;
    // Must precede checkHeroBagToSKinRed, which derives the tab's dot from this field.
    heroSkinIsNew.isNew = false;
    saveUnseen("NewSkin", []);
    HeroBagService.inst.checkHeroBagToSKinRed();
    this.heroSkinList.invalidateData();
  }

  private onClick(): void {
    // A price of 0 means that no purchase is left. With a privilege value of 20 and 5 places at
    // once, that happens after 4 purchases.
    const num = roomPrice();
    if (!num) return TipsViewSystem.show("购买英雄携带数量上限次数已达到最大值");
    openScreen(WindowType.CostConfirmFrame, {
      num,
      iconType: MoneyType.DIADOM,
      callbackObj: this,
      content: `${lang(2001, num)}\n金条购买${placesAtOnce}个英雄携带数量上限？`,
      // Runs only on confirmation. The counter isn't touched here; it is rewritten when one of the
      // events that mark count arrives.
      callBackConfirm: () => net.upgradeCardMaxCount(() => TipsViewSystem.show(lang(20305))),
    });
  }

  private onClickTeam(): void {
    if (OpenService.instance.checkOpen(ModuleId.HERO, true))
      openScreen(WindowType.FightReadyPreviewView, { type: 1 });
  }
}
register("NewHeroBagView", NewHeroBagView);

/**
 * proMax comes from the same look-up that checkHeroBagPieceRed uses for the tab's dot. The count
 * is repeated as proValue because the cell's bars read that field.
 */
function piecesOf(camp: number): Piece[] {
  return BagService.instance.getPiece(ItemUseType.CARD_COMPOUND, camp).map((item) => ({
    type: 1,
    id: item.itemID,
    itemID: item.itemID,
    count: item.count,
    proMax: BagData.inst().GetPieceMaxNum(item.itemID),
    proValue: item.count,
  }));
}
