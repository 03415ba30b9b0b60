import type {
  FogTowerBookItem as layout,
  FogTowerBookItems as pageLayout,
} from "#assets/ui/FogTower/book.ts";
import { FogTowerType } from "#declarations/boards.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { plainCell } from "#home/cells/plainCell.ts";
import { openScreen } from "#home/navigation/ways.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { BagService } from "#services/items/BagService.ts";
import { getItemConfig } from "#services/items/itemTables.ts";
import { R } from "#shell/ui/R.ts";
import type { BookEntry } from "../FogTowerConfig.ts";
import { FogTowerServices } from "../FogTowerServices.ts";
import { ownFinds } from "../records.ts";

/** A find in its book. Each copy from the bag activates it or raises its level. */
export class FogTowerBookItem extends cellOf<typeof layout, BookEntry | null>() {
  protected override createChildren(): void {
    this.activeBtn.on("touchTap", this.raise, this);
    this.iconImg.on("touchTap", () => openScreen(WindowType.ItemTipsView, this.data!.collection, 0), this);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { id, collection, level: highest } = this.data;
    const { level, score } = ownFinds()[id] ?? { level: 0, score: 0 };
    const isFull = level >= highest;
    this.nameTxt.text = getItemConfig(collection)?.name ?? "";
    this.iconImg.url = R.getItemIconURLById(collection) ?? "";
    this.lvTxt.text = `Lv：${level}`;
    this.scoreTxt.text = `评分：${score}`;
    this.maxTxt.visible = isFull;
    const isInBag = BagService.instance.getItemCount(collection) > 0;
    this.pages.states = isInBag && !isFull ? "ready" : level > 0 ? "active" : "unknown";
    this.activeBtn.title = level > 0 ? "升级" : "激活";
  }

  private raise(): void {
    FogTowerServices.ins().mazeOpt(FogTowerType.MAP_LEVELUP, "", this.data!.id);
  }
}

/** A page of a book. */
export const FogTowerBookItems = plainCell<typeof pageLayout>()((finds: readonly BookEntry[]) => ({
  "*itemList": { itemRender: FogTowerBookItem, data: finds },
}));
