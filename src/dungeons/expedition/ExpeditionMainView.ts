import type {
  ExpeditionMainView as layout,
  PrizeCell as cellLayout,
} from "#assets/ui/ExpeditionView/ExpeditionMainView.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { EngineEvent } from "#engine/Emitter.ts";
import { ShowItemBaseRender } from "#home/cells/ShowItemBaseRender.ts";
import { openScreen } from "#home/navigation/ways.ts";
import type { ItemTap } from "#kit/List.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import type { ShowItem } from "#services/lookups/dropTexts.ts";
import { lang } from "#shell/start/lang.ts";
import { TimerManager } from "#shell/util/TimerManager.ts";
import { windowOf } from "#shell/windows/fromLayout.ts";
import { ExpeditionMapView } from "./ExpeditionMapView.ts";
import { prizesOf } from "./prizes.ts";
import { expedition } from "./records.ts";

/** This shop accepts the currency from the boxes. */
const starShop = 8;
const help = 63;
/** In milliseconds: how long the map can't be touched while it slides into place. */
const layingOut = 800;

/** A small cell with an item that can be won. */
export class PrizeCell extends cellOf<typeof cellLayout, ShowItem | null, "cell">() {
  cell = onChild(ShowItemBaseRender);

  protected override dataChanged(): void {
    this.cell.data = this.data;
  }
}

/** The map of an expedition along the old road. The window is opened with the difficulty. */
export class ExpeditionMainView extends windowOf<typeof layout, "map">(
  "ExpeditionView/ExpeditionMainView",
  "FULL",
) {
  map = onChild(ExpeditionMapView);

  private get difficulty(): number {
    return Number(this.data ?? 1);
  }

  override onLoad(): void {
    this.titleTxt.text = lang(20_127, lang(20_123 + this.difficulty));
    this.rewardList.itemRenderer = PrizeCell;
    this.rewardList.data = prizesOf(this.difficulty);
    this.addClickListener(this.closebtn, () => this.close());
    this.addClickListener(this.shopbtn, () => openScreen(WindowType.ShopMainView, starShop));
    this.addClickListener(this.tipsbtn, () => openScreen(WindowType.HelpTipsView, help));
    this.onDisplayEvent(this.rewardList, "itemTap", ({ data: { data } }: EngineEvent<ItemTap>) =>
      openScreen(WindowType.ItemTipsView, data.itemID, data.count),
    );
    this.on(GameEvent.fightCloseUI, this.layOut);
    // The road is reset every week.
    this.on(GameEvent.CLIENT_NEW_DAY_UPDATE, this.layOut);
    this.whenOver(() => TimerManager.ins().remove(this.release, this));
  }

  override onShow(): void {
    // If the window was not opened from the choice of difficulties, the expedition starts now.
    if (expedition()?.difficulty === this.difficulty) this.layOut();
    else net.selectDifficulty(this.difficulty, this.layOut, this, () => this.close());
  }

  private layOut(): void {
    if (!this.stage || !expedition()) return;
    this.setTouchable(false);
    this.map.layOut(this.difficulty);
    TimerManager.ins().doTimer(layingOut, 1, this.release, this);
  }

  private release(): void {
    this.setTouchable(true);
  }

  private setTouchable(isTouchable: boolean): void {
    for (const button of [this.closebtn, this.shopbtn, this.tipsbtn]) button.touchable = isTouchable;
  }
}
register("ExpeditionMainView", ExpeditionMainView);
