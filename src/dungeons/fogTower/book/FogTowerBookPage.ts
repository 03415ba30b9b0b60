import type { FogTowerBookPage as layout } from "#assets/ui/FogTower/book.ts";
import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { openScreen } from "#home/navigation/ways.ts";
import type { Button } from "#kit/Button.ts";
import { GListItemRender } from "#kit/renders/GListItemRender.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { viewOf } from "#shell/windows/fromLayout.ts";
import { FogTowerConfig } from "../FogTowerConfig.ts";
import { FogTowerData } from "../FogTowerData.ts";
import { FogTowerBookItems } from "./FogTowerBookItem.ts";

const names = ["怪谈册", "珍玩册", "传奇册"];

/** The page with the books in which the player collects the finds of the fog tower. */
export class FogTowerBookPage extends viewOf<typeof layout>("FogTower/FogTowerBookPage") {
  override onInit(): void {
    super.onInit();
    this.typeList.itemRenderer = BookTab;
    this.typeList.data = FogTowerConfig.books;
    this.bookList.itemRenderer = FogTowerBookItems;
    this.typeList.on("itemTap", this.showBook, this);
  }

  override onLoad(): void {
    this.addClickListener(this.milestoneBtn, () => openScreen(WindowType.AchievementView));
    this.on(GameEvent.MAZE_BOOK_UPDATE, this.showBook);
    this.on(GameEvent.updateItem, this.showBook);
    this.on(GameEvent.CLIENT_NEW_DAY_UPDATE, this.showBook);
    this.typeList.selectedIndex = 0;
    this.showBook();
  }

  private showBook(): void {
    const index = this.typeList.selectedIndex;
    const book = FogTowerConfig.books[index]!;
    FogTowerData.checkBookRed();
    this.eachPowerTxt.text = String(FogTowerConfig.getBookScore(book));
    this.totalPowerTxt.text = String(FogTowerConfig.getBookTotalScore());
    this.typeImg.url = `ui://FogTower/ui_pf${index}`;
    this.bookList.data = FogTowerConfig.getBookList(book);
  }
}
register("FogTowerBookPage", FogTowerBookPage);

class BookTab extends GListItemRender<number> {
  protected override dataChanged(): void {
    if (!this.data) return;
    (this.ui as Button).title = names[this.data - 1]!;
    RedMgr.register(`V_FOGBOOK_${this.data}`, this.ui, this);
  }
}
